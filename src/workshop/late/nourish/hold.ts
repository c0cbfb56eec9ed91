import { now } from '../../../core/clock';
import { fmtMoney } from '../../../core/money';
import { SFX } from '../../../page/sounds/sfx';
import { changed, viewChanged } from '../../../record/changed';
import { cancelDeferredSave } from '../../../record/save';
import { RUVE_CONFIG } from '../config.table';
import { probabilities } from '../cut/cut';
import { desk, errorMessageFor, onBenchInterrupt } from '../desk';
import { model } from '../model';
import { stone } from '../stone';
import { nourish } from './nourish';

/** Delay before the second step, and before each further one, in ms. */
const FIRST_REPEAT_MS = 450;
const NEXT_REPEAT_MS = 140;

/** A nourishing button that is held down. */
interface Hold {
  axis: number;
  pointer: number;
  stone: string;
  first: boolean;
  timer?: ReturnType<typeof setTimeout>;
}

let hold: Hold | null = null;
/** Clicks before this time are ignored: they belong to the end of a hold. */
let suppressUntil = 0;
let steps = 0;

const nameOf = (axis: number): string => RUVE_CONFIG.stats[axis] ?? '';

function sound(): void {
  if (steps++ % 3 === 0) SFX.stoneLight();
}

export function stopHold(): void {
  if (!hold) return;
  clearTimeout(hold.timer);
  hold = null;
  suppressUntil = now() + FIRST_REPEAT_MS;
  desk.held = false;
  removeEventListener('pointermove', followFinger);
  removeEventListener('pointerup', liftFinger);
  removeEventListener('pointercancel', liftFinger);
}

onBenchInterrupt(stopHold);

/** Ends the hold, then redraws and saves. */
export function endHoldAndSave(): void {
  if (!hold) return;
  stopHold();
  changed();
}

const liftFinger = ({ pointerId }: PointerEvent): void => {
  if (pointerId === hold?.pointer) endHoldAndSave();
};

function followFinger({ pointerId, clientX: x, clientY: y }: PointerEvent): void {
  if (!hold || pointerId !== hold.pointer) return;
  const place = document
    .querySelector(`#dsOverlay .ds-nourish[data-axis="${hold.axis}"]`)
    ?.getBoundingClientRect();
  if (!place || x < place.left || x > place.right || y < place.top || y > place.bottom) endHoldAndSave();
}

/** Starts a hold on `pointerdown`. */
export function press(event: PointerEvent, axis: number): void {
  const button = event.currentTarget as HTMLButtonElement;
  if (button.disabled || desk.busy || desk.sheet || !desk.open || event.button > 0) return;
  event.preventDefault();
  const s = stone(model());
  if (hold || !s) return;
  hold = { axis, pointer: event.pointerId, stone: s.id, first: true };
  suppressUntil = now() + FIRST_REPEAT_MS;
  // Saving waits until the hold ends.
  cancelDeferredSave();
  addEventListener('pointermove', followFinger);
  addEventListener('pointerup', liftFinger);
  addEventListener('pointercancel', liftFinger);
  tickHold();
}

/** One step of a hold. */
function tickHold(): void {
  if (!hold) return;
  const record = model();
  const gone = !desk.open || desk.busy || desk.sheet || document.hidden;
  if (gone || stone(record)?.id !== hold.stone) {
    endHoldAndSave();
    return;
  }
  const { axis, first } = hold;
  try {
    const { gain, cost } = nourish(record, axis);
    sound();
    desk.feedback = `${nameOf(axis)}+${gain.toFixed(3)} · 本次消耗 ${fmtMoney(cost)}`;
    desk.held = true;
    hold.first = false;
    hold.timer = setTimeout(tickHold, first ? FIRST_REPEAT_MS : NEXT_REPEAT_MS);
  } catch (error) {
    stopHold();
    desk.feedback = errorMessageFor(error);
    changed();
    return;
  }
  viewChanged();
}

const percent6 = (p = 0): string => `${(p * 100).toFixed(6)}%`;

/** Click handler: nourishes once, for the keyboard and for web views without pointer events. */
export function nourishOnce(event: MouseEvent, axis: number): void {
  if (event.detail && (hold || now() < suppressUntil)) return;
  const record = model();
  const s = stone(record);
  const before = s ? probabilities(s) : [];
  const { gain } = nourish(record, axis);
  const after = s ? probabilities(s) : [];
  desk.axis = axis;
  sound();
  // The outcome that the stat is for: more 冰种 (index 5), or fewer failures (index 0).
  const place = axis === 0 ? 5 : axis === 2 ? 0 : undefined;
  const change =
    place === undefined
      ? '温养已落定。'
      : `${place ? '冰种' : '切垮'} ${percent6(before[place])} → ${percent6(after[place])}`;
  desk.feedback = `${nameOf(axis)}+${gain.toFixed(3)}；${change}`;
  changed();
}
