import type { ComponentChildren } from 'preact';
import { now } from '../core/clock';
import { $, draw } from './draw';
import { modalMood } from './effects/feel';
import { FX } from './effects/fx';
import { lastTap, tapped, wasTappedRecently } from './last-tap';
import { hideOverlay, isShown, showOverlay } from './overlay';
import { Button, Icon } from './parts';
import { showPendingEvent } from './pending';
import { ResultCard } from './ResultCard';
import { SFX } from './sounds/sfx';

interface Result {
  title: string;
  body?: ComponentChildren;
  label?: string;
  afterClose?: () => void;
  /** The grand style, for the most expensive purchases. */
  noble?: boolean;
  /** whole: the body brings a paper of its own, from edge to edge. asks: it brings the decision, and the button only leads back. */
  shape?: 'whole' | 'asks';
}

/** The result dialog shared by the whole game, and those that wait for it. */
export const results = {
  /** One was drawn and not closed since. */
  open: false,
  /** First in, first out; no two with the same title. */
  waiting: [] as Result[],
};

/** What the button of the dialog on show does. */
let press: (() => void) | undefined;

/**
 * Tells the player what came of an action. What he asked for by a tap shows at once; what the
 * game reports by itself waits while another dialog is open.
 */
export function feedbackModal(
  title: string,
  body?: ComponentChildren,
  label?: string,
  afterClose?: () => void,
  noble?: boolean,
  shape?: Result['shape'],
): void {
  const result = { title, body, label, afterClose, noble, shape };
  const shown = isFeedbackOpen();
  if (results.open && !shown && $('fbOverlay')) {
    // Something else hid the dialog, so nobody can close it: nothing may wait behind it.
    results.open = false;
    results.waiting = [];
  }
  const busy = shown || results.open || results.waiting.length > 0;
  if (!busy || wasTappedRecently()) {
    showResult(result);
    return;
  }
  results.waiting = [...results.waiting.filter((other) => other.title !== title), result];
}

/** Whether the result dialog is on show; events that find it so only store themselves. */
export const isFeedbackOpen = (): boolean => isShown('fbOverlay');

/** Closes the dialog. World events that wait get their turn first, then the next dialog. */
export function closeFeedback(): void {
  closeFeedbackSilently();
  if (showPendingEvent() || !results.waiting.length) return;
  // Later, so that what the closed dialog does afterwards comes first.
  setTimeout(() => {
    if (!isFeedbackOpen()) showNextResult();
  });
}

/** Hides the dialog and lets nothing follow. */
export function closeFeedbackSilently(): void {
  hideOverlay('fbOverlay');
  results.open = false;
}

/** Shows the first dialog that waits, in place of an open one. */
export function showNextResult(): void {
  const next = results.waiting.shift();
  if (next) showResult(next);
}

/** Closes the dialog and forgets those that wait: another game begins. */
export function dropResults(): void {
  results.waiting = [];
  closeFeedbackSilently();
}

function showResult({ title, body, label, afterClose, noble, shape }: Result): void {
  if (!$('fbOverlay')) return;
  results.open = true;
  const close = () => {
    closeFeedback();
    afterClose?.();
  };
  press = close;
  showOverlay(
    'fbOverlay',
    () => <Paper title={title} body={body} label={label} noble={noble} shape={shape} close={close} />,
    () => hasOneButton() && close(),
  );
  sound(title);
}

/** Draws a dialog without a word unseen, so that the first result comes as quickly as all others. */
export function prerenderResult(): void {
  if (!results.open) draw('fbOverlay', <Paper title="" body={BLANK} label=" " close={closeFeedback} />);
}

/** As many results have it: a picture, three figures, a bar and a note. */
const BLANK = (
  <ResultCard
    art="assets/cust_normal.webp"
    cat=" "
    seal=" "
    sealCls="up"
    rows={['', ' ', '  '].map((label) => ({ label, value: '' }))}
    barPct={0}
    note=" "
  />
);

const Paper = ({ title, body, label, noble, shape, close }: Result & { close: () => void }) => (
  // A long paper begins at its head, however far the last one was read.
  <div
    key={shape && title}
    data-about={title}
    class={`panel${noble ? ' noble' : ''}${shape === 'whole' ? ' whole' : ''}`}
    style={{ backgroundImage: noble ? 'url(assets/noble/noble_bg.jpg)' : undefined }}
  >
    <div class="panel-head">
      {noble && <Crest />}
      <h2 id="fbTitle" class={title.length > 9 ? 'long' : undefined}>
        {title}
      </h2>
      {noble && (
        <button type="button" id="fbCloseX" class="panel-x" title="关闭" onClick={close}>
          <Icon name="x" />
        </button>
      )}
    </div>
    <div class="result-paper">
      <div id="fbBody">{body}</div>
      <Button id="fbClose" kind={shape === 'asks' ? 'paper' : 'primary'} big onClick={close}>
        {label || '知道了'}
      </Button>
    </div>
  </div>
);

/** The crest of the grand style; a drawn crown until the picture is there. */
const Crest = () => (
  <span class="crest">
    <img
      src="assets/noble/noble_crest.webp"
      alt=""
      onError={(event) => {
        event.currentTarget.hidden = true;
      }}
    />
    <Icon name="crown" />
  </span>
);

function sound(title: string): void {
  const mood = modalMood(title);
  if (mood === 'win') {
    SFX.success();
    FX.celebrate({ big: /[🎉🏮🏛🏠🏅]/u.test(title) });
  } else if (mood === 'bad') SFX.fail();
  else if (mood === 'ok') SFX.coin();
}

/** Whether there is nothing to choose in the dialog on show. */
const hasOneButton = (): boolean =>
  $('fbOverlay')?.querySelectorAll('button:not(.panel-x), input, select, textarea').length === 1;

/** What lies over a result dialog. */
const COVERING_OVERLAYS = '.layer-fest.show, .layer-guide.show, .layer-ask.show';

/** Enter and Escape press the one button there is, and nothing that comes up under a key still held. */
function watchKeys(): void {
  let held = false;
  const stop = (event: KeyboardEvent) => {
    event.preventDefault();
    event.stopPropagation();
  };
  const keydown = (event: KeyboardEvent) => {
    if (held && event.repeat) return stop(event);
    held = false;
    if (event.key !== 'Enter' && event.key !== 'Escape') return;
    if (!isFeedbackOpen() || document.querySelector(COVERING_OVERLAYS) || !hasOneButton()) return;
    held = true;
    stop(event);
    if (!event.repeat) press?.();
  };
  document.addEventListener('keydown', keydown, true);
}

/** Remembers every touch before any button acts on it. */
export function watchTaps(): void {
  watchKeys();
  const mark = () => {
    lastTap.at = now();
  };
  document.addEventListener(
    'click',
    () => {
      mark();
      tapped();
    },
    true,
  );
  document.addEventListener('touchstart', mark, { capture: true, passive: true });
}
