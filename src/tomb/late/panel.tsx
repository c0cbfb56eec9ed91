import { viewChanged } from '../../record/changed';
import './panel.css';
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks';
import { fmtMoney } from '../../core/money';
import { draw } from '../../page/draw';
import { FX } from '../../page/effects/fx';
import { hideOverlay, isShown, showOverlay } from '../../page/overlay';
import { Icon, Over } from '../../page/parts';
import { prerender } from '../../page/prerender';
import { toast } from '../../page/toast';
import { save } from '../../record/save';
import { state } from '../../record/state';
import type { RogueRun } from '../fields';
import { pickTwoRoutes } from './between/offers';
import { viewEncounter, viewPact, viewPick, viewShop } from './between/view-between';
import { viewRoute } from './between/view-fork';
import { desk, type PaperSheet, rgSheetClose } from './desk';
import { toolbar, type View } from './frame';
import { Guide, rgTutStart } from './guide';
import { hasClueAccess } from './map/clues';
import { rgShowResult } from './map/reveal';
import { resumeRun } from './pack/end';
import { viewOver } from './pack/view-over';
import { newRun } from './prepare/start';
import { prepare, viewPrep } from './prepare/view-prep';
import { GATE, gateOK, stateOf } from './record';
import { predrawRings } from './rings/bronze';
import { drawAtRest } from './rings/Compass';
import { keepPanelFitting, rgLayoutFix, visibleScreen } from './rings/fit';
import { rgAnimate, stopTurning } from './rings/turning';
import { viewTable } from './rings/view-room';
import { tomb } from './rows';
import { enterRogueAudio, leaveRogueAudio, markTapSilent, playTapIfSilent, sfx, tombSfx } from './sound';
import { stage } from './stage';

/** Opens the expeditions, if the player may enter the tombs or already has a run, clues or finds there. */
export function rgOpen(): void {
  const s = stateOf();
  if (!s) return;
  if (!s.rg && !hasClueAccess(s) && !gateOK()) {
    toast(`需要声望 ${GATE.rep} 与现金 ${fmtMoney(GATE.cash)}`);
    return;
  }
  prepare();
  openPanel();
}

/** Screen size measured when the panel was opened. */
let opened: ReturnType<typeof visibleScreen> | undefined;

export function openPanel(): void {
  const s = stateOf();
  if (!s) return;
  opened = visibleScreen();
  tombSfx('open');
  hideOverlay('tombOverlay');
  enterRogueAudio();
  resumeRun();
  desk.sheet = null;
  desk.way = null;
  desk.tut = null;
  showOverlay('rgOverlay', () => <Shell run={stateOf()?.rg} />, closePanel);
  void predrawRings(() => {
    const run = stateOf()?.rg;
    if (run) drawAtRest(run);
  });
  if (!s.rgGuideClues1) rgTutStart();
}

/** Prerenders an expedition's first views while idle. The compass is left out; it is drawn when the panel opens. */
export function prerenderTombs(): void {
  if (!state || !gateOK()) return;
  const t = tomb(null);
  const run: RogueRun = { ...newRun(t.id), routeOffer: pickTwoRoutes() };
  const compassless = () => ({ ...viewTable(run, t), scene: null });
  for (const view of [viewPrep, () => viewRoute({ ...run, phase: 'route' }, t), compassless, null]) {
    prerender('rgOverlay', () => {
      if (state && !isShown('rgOverlay')) draw('rgOverlay', view && <Still {...view()} />);
    });
  }
}

const Still = ({ name, head, scene, body, foot }: View) => (
  <div class="rg-shell ahead" data-view={name}>
    {toolbar()}
    {head}
    {scene && <section class="rg-scene">{scene}</section>}
    <main class="rg-body">{body}</main>
    {foot}
  </div>
);

/** Closes the panel. A run keeps its state. */
export function closePanel(): void {
  tombSfx('close');
  stopTurning();
  resumeRun();
  desk.sheet = null;
  desk.tut = null;
  hideOverlay('rgOverlay');
  draw('rgOverlay', null);
  leaveRogueAudio();
}

export const rgClose = closePanel;

stage.register({
  tombSfx,
  closePanel,
  turnRings: (run: RogueRun, done: () => void) =>
    rgAnimate(run, () => {
      done();
      viewChanged();
    }),
});

/** Returns the current view: the preparation, or the current phase of the run. */
function viewNow(run: RogueRun | null | undefined): View {
  if (!run) return viewPrep();
  const t = tomb(run.tombId);
  if (run.over) return viewOver(run, t);
  const views = { route: viewRoute, pick: viewPick, pact: viewPact, shop: viewShop, enc: viewEncounter };
  return (views[run.phase as keyof typeof views] ?? viewTable)(run, t);
}

/** Opens a room's result by itself, once. */
function showRoomResultOnce(run: RogueRun): void {
  if (run.phase !== 'settle' || run.resultSeen !== false) return;
  run.resultSeen = true;
  save();
  const result = run.lastResult;
  sfx(result?.dead || !(result?.item || result?.relic) ? 'bad' : 'good');
  // One frame later, so that the room itself responds to the tap first.
  requestAnimationFrame(() => {
    if (run.phase !== 'settle') return;
    rgShowResult();
    if (result?.relic) FX.celebrate({ big: true });
  });
}

/** CSS variables for the lamp's flame and the light around it. */
const light = ({ lamp }: RogueRun): Record<string, string> => {
  const share = Math.max(0, Math.min(1, lamp / 100));
  return {
    // Without oil there is no flame, only smoke.
    '--fl': lamp > 0 ? (0.42 + 0.62 * share).toFixed(2) : '0',
    '--smoke': lamp > 0 ? '0' : '0.5',
    '--reach': (0.6 + 0.66 * share).toFixed(2),
    '--gloom': Math.max(0, (0.66 - share) / 0.66).toFixed(2),
  };
};

/** Whether a view has been shown for a frame. A new view draws only its first parts, to respond quickly. */
function useSettled(name: string): boolean {
  const [settled, settle] = useState('');
  useEffect(() => {
    if (settled !== name) requestAnimationFrame(() => settle(name));
  }, [name]);
  return settled === name;
}

function Shell({ run }: { run: RogueRun | null | undefined }) {
  const { name, head, scene, body, foot } = viewNow(run);
  const shell = useRef<HTMLDivElement>(null);
  // The first word is the view's name, the others its state.
  const [view = name] = name.split(' ');
  const settled = useSettled(view);
  useLayoutEffect(() => rgLayoutFix(undefined, opened), []);
  useLayoutEffect(() => {
    if (run) showRoomResultOnce(run);
    for (const [key, value] of Object.entries(run ? light(run) : {})) {
      shell.current?.style.setProperty(key, value);
    }
  });
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard presses the buttons within
    <div
      ref={shell}
      class="rg-shell"
      data-view={name}
      role="dialog"
      aria-modal="true"
      aria-label="组队探墓"
      onPointerDown={(event) => event.stopPropagation()}
      onClickCapture={markTapSilent}
      onClick={({ target }) => {
        if (!(target as Element).closest('button')) return;
        playTapIfSilent();
        // Some phones block audio until the first touch, so start it here.
        if (isShown('rgOverlay')) enterRogueAudio();
      }}
    >
      <i class="rg-night" />
      {toolbar()}
      {head}
      {scene && <section class="rg-scene">{(settled || view === 'table') && scene}</section>}
      <main key={view} class="rg-body scrolls">
        {settled && body}
      </main>
      {foot}
      {desk.sheet && <Paper {...desk.sheet()} />}
      {desk.tut !== null && <Guide page={desk.tut} />}
    </div>
  );
}

const Paper = ({ title, kind, body }: PaperSheet) => (
  <Over id="rgSheet" label={title} close={rgSheetClose} kind={kind}>
    <section class="rg-sheet on-paper">
      <header class="signboard">
        <h2 class={title.length > 11 ? 'long' : undefined}>{title}</h2>
        <button type="button" aria-label="关闭弹窗" onClick={rgSheetClose}>
          <Icon name="x" />
        </button>
      </header>
      <div class="rg-sheet-body scrolls">{body}</div>
    </section>
  </Over>
);

keepPanelFitting();
