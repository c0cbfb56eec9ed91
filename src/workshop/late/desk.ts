import type { ComponentChildren } from 'preact';
import { Refusal } from '../../core/refusal';
import type { TierKey } from '../../items/catalogue/rough-stones.table';
import { SFX } from '../../page/sounds/sfx';
import { viewChanged } from '../../record/changed';
import { perGame } from '../../record/state';
import type { FinishedPiece } from './carve/carve';

export interface DeskSheet {
  title: string;
  body: ComponentChildren;
  buttons?: ComponentChildren;
}

/** Texts of the celebration after a good cut. */
export interface Win {
  title: string;
  sub: string;
  note: string;
  tier?: 'mid';
}

/** The workshop's UI state, which isn't saved. Its page is drawn from this and the record. */
export const desk = perGame(() => ({
  open: false,
  pane: 'stone' as 'stone' | 'pick' | 'finished',
  /** Index of the chosen stone on sale, and the chosen tier. */
  choice: 0,
  tierKey: 'rough' as TierKey,
  /** The chosen stat to nourish, antique to feed, and craft (-1 for none). */
  axis: 0,
  antiqueId: '',
  craft: -1,
  /** The line under the nourishing card. */
  feedback: '',
  finished: null as FinishedPiece | null,
  /** A cut, a carving or a video is running: no other action can start, and the player can't leave. */
  busy: false,
  sheet: null as DeskSheet | null,
  /** Id of the open drop-down list. */
  menu: '',
  /** Stage of the cutting scene: the onlookers gather, the saw runs, the stone is open. */
  scene: '' as '' | 'gathered' | 'sawing' | 'open',
  win: null as Win | null,
  /** A nourishing button is held down. */
  held: false,
  /** Key of the stone picture drawn last. */
  lastArt: '',
  /** Message above the last trial cuts. */
  aboveTried: '',
}));

const leaving: (() => void)[] = [];

/** Registers a callback for when a sheet opens or the player leaves. */
export const onBenchInterrupt = (step: () => void): void => void leaving.push(step);

export function interruptBench(): void {
  for (const step of leaving) step();
}

/** Shows a sheet over the bench; by default it has a single button, which closes it. */
export function showSheet(title: string, body: ComponentChildren, buttons?: ComponentChildren): void {
  interruptBench();
  Object.assign(desk, { sheet: { title, body, buttons }, menu: '' });
  viewChanged();
}

/** Closes the sheet and ends the cutting scene. */
export function hideSheet(): void {
  Object.assign(desk, { sheet: null, scene: '' });
  viewChanged();
}

/** The player closes the sheet. */
export function cancel(): void {
  SFX.click();
  hideSheet();
}

/** Returns the error message for the player: a `Refusal`'s own, or a general one for anything unexpected. */
export function errorMessageFor(error: unknown): string {
  if (error instanceof Refusal) return error.message;
  console.error('[点石成金]', error);
  return '这一步没能办成，请再试一次。';
}

/** Wraps a click handler: does nothing while `desk.busy`, and shows errors on a sheet. */
export const tap = (step: () => unknown) => async (): Promise<void> => {
  if (desk.busy) return;
  desk.menu = '';
  try {
    await step();
  } catch (error) {
    showSheet('暂时无法操作', errorMessageFor(error));
  }
};
