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
  /** whole: the body has its own paper, edge to edge. asks: the body has the decision; the button only leads back. */
  shape?: 'whole' | 'asks';
}

/** State of the result dialog that the whole game shares, and the queue of results waiting for it. */
export const results = {
  /** Whether a result was drawn and not closed since. */
  open: false,
  /** First in, first out; no two with the same title. */
  waiting: [] as Result[],
};

/** Click handler of the open dialog's button. */
let press: (() => void) | undefined;

/**
 * Shows the result of an action. A result that answers a tap appears at once; one that the game reports by itself is
 * queued while another dialog is open.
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
    // Something else hid the dialog, so the player can't close it any more: drops the queue behind it.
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

/** Whether the result dialog is open; if so, events are only stored as pending. */
export const isFeedbackOpen = (): boolean => isShown('fbOverlay');

/** Closes the dialog, then shows the next pending world event or, without one, the next queued result. */
export function closeFeedback(): void {
  closeFeedbackSilently();
  if (showPendingEvent() || !results.waiting.length) return;
  // Deferred, so that the closed dialog's `afterClose` runs first.
  setTimeout(() => {
    if (!isFeedbackOpen()) showNextResult();
  });
}

/** Hides the dialog without showing a pending event or queued result. */
export function closeFeedbackSilently(): void {
  hideOverlay('fbOverlay');
  results.open = false;
}

/** Shows the first queued result, replacing an open one. */
export function showNextResult(): void {
  const next = results.waiting.shift();
  if (next) showResult(next);
}

/** Closes the dialog and clears the queue, because another game begins. */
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

/** Renders an empty dialog while hidden, so that the first real result appears as quickly as later ones. */
export function prerenderResult(): void {
  if (!results.open) draw('fbOverlay', <Paper title="" body={BLANK} label=" " close={closeFeedback} />);
}

/** Placeholder with the parts of a typical result: a picture, three figures, a bar and a note. */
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
  // The key makes a long paper start at its top, however far the last one was scrolled.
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

/** Crest of the grand style; a crown icon until the picture has loaded. */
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

/** Whether the open dialog has a single control, apart from the close button in its head. */
const hasOneButton = (): boolean =>
  $('fbOverlay')?.querySelectorAll('button:not(.panel-x), input, select, textarea').length === 1;

/** Overlays that can cover the result dialog. */
const COVERING_OVERLAYS = '.layer-fest.show, .layer-guide.show, .layer-ask.show';

/** Lets Enter and Escape press the dialog's only button, unless the key has been held since before it opened. */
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

/** Records the time of every tap before any button handles it. */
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
