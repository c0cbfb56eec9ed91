import type { ComponentChildren } from 'preact';
import { SFX } from '../../page/sounds/sfx';
import { save } from '../../record/save';
import { perGame } from '../../record/state';
import type { DuelResult } from '../fields';
import { ALL_CATS } from './casket/picker';

/** A question or a report that lies over the page. The next drawing of the page takes it away. */
export interface Note {
  title: string;
  body: ComponentChildren;
  /** In place of "知道了". */
  buttons?: ComponentChildren;
}

/** What the player is looking at. No save keeps it. */
export const view = perGame(() => ({
  page: 'lobby' as 'lobby' | 'tut' | 'pick' | 'crew' | 'run' | 'final',
  table: 0,
  selected: [] as string[],
  advisors: [] as string[],
  pageNo: 0,
  cat: ALL_CATS,
  tut: 0,
  note: null as Note | null,
  notice: '',
  /** What is wrong with this device's pictures. */
  fitNote: '',
  /** The last result, shown over the page until something else is drawn. */
  report: null as DuelResult | null,
  /** The next drawing plays what a hand has brought. */
  feedbackArmed: false,
}));

let paint = (_plain: boolean): void => {};

/** Says how the page is drawn. */
export const paintWith = (next: typeof paint): void => {
  paint = next;
};

/** Draws what lies over the page, and leaves the page itself. */
export const paintAgain = (): void => paint(true);

/** Draws the page as it stands now; what lay over it is gone. */
export function render(): void {
  view.note = null;
  view.report = null;
  paint(false);
}

/** After a move: the match is stored, then shown. */
export function played(): void {
  save();
  render();
}

/** Lays a question or a report over the page. */
export function sheet(title: string, body: ComponentChildren, buttons?: ComponentChildren): void {
  view.note = { title, body, buttons };
  paintAgain();
}

export function dismiss(): void {
  view.note = null;
  paintAgain();
}

/** Shows a result over the present page. */
export function showReport(result: DuelResult): void {
  view.note = null;
  view.report = result;
  paint(true);
}

let fading: ReturnType<typeof setTimeout> | undefined;

/** One line for a moment, whatever is drawn meanwhile; with it, the page too if that has `changed`. */
export function notice(text: string, changed = false): void {
  view.notice = text;
  if (text.includes('不足')) SFX.fail();
  if (changed) render();
  else paint(true);
  clearTimeout(fading);
  fading = setTimeout(() => {
    view.notice = '';
    paint(true);
  }, 2400);
}

/** Another casket is to be filled. */
export function resetPrep(): void {
  Object.assign(view, { selected: [], advisors: [], pageNo: 0, cat: ALL_CATS });
}
