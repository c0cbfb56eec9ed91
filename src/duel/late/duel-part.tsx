import './duel.css';
import { cloneElement, isValidElement } from 'preact';
import { useLayoutEffect, useMemo } from 'preact/hooks';
import { attempt } from '../../core/attempt';
import { $, draw, withRenderCache } from '../../page/draw';
import { isShown, showOverlay } from '../../page/overlay';
import { Growing, Icon, Over } from '../../page/parts';
import { toast } from '../../page/toast';
import { viewChanged } from '../../record/changed';
import { save, saveView } from '../../record/save';
import { state } from '../../record/state';
import { gateEnter } from '../gate';
import { doubaoSyncHeld, meta, run } from '../record';
import { renderCrew, renderPicker } from './casket/casket';
import { dismiss, notice, view } from './desk';
import { renderFinal } from './end/final';
import { settle } from './end/settle';
import { closeDoubao } from './exit';
import { renderBattle } from './hand/battle';
import { renderChoose } from './hand/choose';
import { renderResult } from './hand/result';
import { renderStake } from './hand/stake';
import { renderLobby } from './lobby/lobby';
import { prerenderMatch } from './lobby/prerender';
import { refuseGate } from './lobby/seat';
import { renderTut } from './lobby/tutorial';
import { openTutorial } from './lobby/ways';
import { enterMusic } from './music';
import { Close, type Page } from './parts';
import { schedulePictureFit, watchFrames } from './picture-fit';
import { playFeedback } from './result-stage';

/** Opens the duel: on the open match, the first time on the tutorial, else in the lobby. */
export function openDoubao(): void {
  if (!state || state.ending) {
    toast('请在经营中的存档里进入斗宝');
    return;
  }
  const refusal = gateEnter();
  if (refusal) {
    refuseGate(refusal);
    return;
  }
  const record = meta();
  if (attempt('押品校正', doubaoSyncHeld)) save();
  enterMusic();
  view.notice = '';
  if (settle()) view.page = 'final';
  else if (run()) view.page = 'run';
  else if (record.seenTut) view.page = 'lobby';
  else {
    record.seenTut = true;
    view.page = 'tut';
    view.tut = 0;
    saveView();
  }
  Object.assign(view, { note: null, report: null });
  showOverlay('dbOverlay', table, closeDoubao);
}

/** Opens the match that keeps the week from ending. */
export function backToMatch(): void {
  openDoubao();
  notice('请先完成或结束这场斗宝，再打烊进入下周');
}

/** Prerenders the hidden first page before the duel is opened: the lobby, or the tutorial for a newcomer. */
export function prerenderLobby(): void {
  if (!state || isShown('dbOverlay')) return;
  const first = meta().seenTut ? renderLobby : renderTut;
  withRenderCache(() => draw('dbOverlay', <Table page={first()} />));
}

watchFrames((note) => {
  if (note === view.fitNote) return;
  view.fitNote = note;
  viewChanged();
});

function pageNow(): Page {
  if (view.report) return renderFinal(view.report);
  const match = run();
  if (view.page === 'run' && match && match.phase !== 'finished') {
    const pages = { pick: renderChoose, bet: renderBattle, result: renderResult, stake: renderStake };
    return pages[match.phase](match);
  }
  const { last } = meta();
  if (view.page === 'final' && last) return renderFinal(last);
  if (view.page === 'pick') return renderPicker();
  if (view.page === 'crew') return renderCrew();
  if (view.page === 'tut') return renderTut();
  return renderLobby();
}

let shown = '';

function table() {
  const page = pageNow();
  // Move the focus off a page before it is removed: removing the focused element would cause a second layout.
  if (page.name !== shown && document.activeElement?.closest('#dbOverlay .duel')) {
    $('dbOverlay')?.focus({ preventScroll: true });
  }
  shown = page.name;
  return <Shown page={page} />;
}

/** Runs after every render: checks card images, prerenders a match from the lobby, plays a pending result animation. */
function drawn(page: string): void {
  schedulePictureFit();
  if (page === 'lobby') prerenderMatch((place, next) => draw(place, <Table page={next} />));
  if (!view.feedbackArmed) return;
  view.feedbackArmed = false;
  attempt('斗宝动效', playFeedback);
}

/** Renders the first two parts of a new page at once (one is the result, if any), the others over the next frames. */
function Parts({ body }: { body: Page['body'] }) {
  const parts = useMemo(
    () =>
      body.props.children.flatMap((part, place) =>
        (Array.isArray(part) ? part : [part])
          .filter(isValidElement)
          .map((one) => cloneElement(one, { key: one.key ?? place })),
      ),
    [body],
  );
  return (
    <Growing list={parts} first={2} step={2}>
      {(part) => part}
    </Growing>
  );
}

function Shown({ page }: { page: Page }) {
  useLayoutEffect(() => drawn(page.name));
  return <Table page={page} />;
}

const Table = ({ page: { name, label, body, foot } }: { page: Page }) => (
  <div class={`duel at-${name}`} role="dialog" aria-modal="true" aria-label="斗宝">
    <header class="d-head">
      <span class="d-house">
        琅嬛
        <br />
        浮世
      </span>
      <div>
        <h1>
          斗宝<small>千金暗局</small>
        </h1>
        <p>{label}</p>
      </div>
      <button type="button" title="玩法说明" onClick={openTutorial}>
        <Icon name="guide" />
      </button>
      <button type="button" title="暂离斗宝" onClick={closeDoubao}>
        <Icon name="x" />
      </button>
    </header>
    {/* The key keeps the scroll position within a page, and resets it on another one. */}
    <main key={name} class="d-cloth">
      {view.fitNote && <p class="db-note">{view.fitNote}</p>}
      <Parts body={body} />
    </main>
    <footer class="d-rail">
      {foot}
      {view.notice && (
        <p key={view.notice} class="d-notice" role="status">
          {view.notice}
        </p>
      )}
    </footer>
    {view.note && (
      <Over label={view.note.title} close={dismiss} kind="d-veil">
        <section class="panel">
          <div class="panel-head">
            <h2 class={view.note.title.length > 9 ? 'long' : undefined}>{view.note.title}</h2>
          </div>
          <div class="panel-body d-sheet">{view.note.body}</div>
          <div class="panel-foot">{view.note.buttons ?? <Close />}</div>
        </section>
      </Over>
    )}
  </div>
);
