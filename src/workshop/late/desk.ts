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

/** What a good cut is celebrated with. */
export interface Win {
  title: string;
  sub: string;
  note: string;
  tier?: 'mid';
}

/** What the workshop remembers while it is played, and no save keeps. Everything on its page goes by it. */
export const desk = perGame(() => ({
  open: false,
  pane: 'stone' as 'stone' | 'pick' | 'finished',
  /** The stone on sale and the way it is sold. */
  choice: 0,
  tierKey: 'rough' as TierKey,
  /** The direction to nourish, the antique to feed, the form to carve. */
  axis: 0,
  antiqueId: '',
  craft: -1,
  /** The line under the nourishing card. */
  feedback: '',
  finished: null as FinishedPiece | null,
  /** A cut, a carver or a video is at it: nothing else begins, and nobody leaves. */
  busy: false,
  sheet: null as DeskSheet | null,
  /** The list that hangs open. */
  menu: '',
  /** The street around the bench: it gathers, the saw runs, the stone lies open. */
  scene: '' as '' | 'gathered' | 'sawing' | 'open',
  win: null as Win | null,
  /** A nourishing button is held down. */
  held: false,
  /** The stone picture drawn last. */
  lastArt: '',
  /** What is said above the cuts that were tried last. */
  aboveTried: '',
}));

const leaving: (() => void)[] = [];

/** What ends when a sheet comes up or the player leaves. */
export const onBenchInterrupt = (step: () => void): void => void leaving.push(step);

export function interruptBench(): void {
  for (const step of leaving) step();
}

/** Shows a sheet over the bench; without buttons of its own it has one that closes it. */
export function showSheet(title: string, body: ComponentChildren, buttons?: ComponentChildren): void {
  interruptBench();
  Object.assign(desk, { sheet: { title, body, buttons }, menu: '' });
  viewChanged();
}

/** Takes the sheet away, and with it whoever stood around the stone. */
export function hideSheet(): void {
  Object.assign(desk, { sheet: null, scene: '' });
  viewChanged();
}

/** The player closes the sheet. */
export function cancel(): void {
  SFX.click();
  hideSheet();
}

/** What the player is told of a failure: a rule's own words, never a program's. */
export function errorMessageFor(error: unknown): string {
  if (error instanceof Refusal) return error.message;
  console.error('[点石成金]', error);
  return '这一步没能办成，请再试一次。';
}

/** A control of the workshop: it does nothing while something is going on, and what is refused stands on a sheet. */
export const tap = (step: () => unknown) => async (): Promise<void> => {
  if (desk.busy) return;
  desk.menu = '';
  try {
    await step();
  } catch (error) {
    showSheet('暂时无法操作', errorMessageFor(error));
  }
};
