import type { ComponentChildren } from 'preact';
import { SFX } from '../../page/sounds/sfx';
import { settled, viewChanged } from '../../record/changed';
import { perGame } from '../../record/state';
import type { DuelResult } from '../fields';
import { ALL_CATS } from './casket/picker';
import { settle } from './end/settle';

/** A dialog over the page. The next `render()` closes it. */
export interface Note {
  title: string;
  body: ComponentChildren;
  /** Replaces the default button "知道了". */
  buttons?: ComponentChildren;
}

/** The duel's view state; not saved. */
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
  /** Warning that this device displays card images wrongly (see `picture-fit.ts`). */
  fitNote: '',
  /** A match result, shown in place of the page until the next `render()`. */
  report: null as DuelResult | null,
  /** Whether the next render plays the result animation. */
  feedbackArmed: false,
}));

/** Redraws the page, and closes an open dialog or match result. */
export function render(): void {
  Object.assign(view, { note: null, report: null });
  viewChanged();
}

/** Call after each move: saves the match, and pays it out if it has ended. */
export function played(): void {
  if (settle()) view.page = 'final';
  render();
  settled();
}

/** Opens a dialog over the page. */
export function sheet(title: string, body: ComponentChildren, buttons?: ComponentChildren): void {
  view.note = { title, body, buttons };
  viewChanged();
}

export function dismiss(): void {
  view.note = null;
  viewChanged();
}

/** Shows a match result in place of the page. */
export function showReport(report: DuelResult): void {
  Object.assign(view, { note: null, report });
  viewChanged();
}

let fading: ReturnType<typeof setTimeout> | undefined;

/** Shows a one-line message for 2.4 seconds, even if the page is redrawn meanwhile. */
export function notice(text: string): void {
  view.notice = text;
  if (text.includes('不足')) SFX.fail();
  viewChanged();
  clearTimeout(fading);
  fading = setTimeout(() => {
    view.notice = '';
    viewChanged();
  }, 2400);
}

/** Clears the selection for a new match. */
export function resetPrep(): void {
  Object.assign(view, { selected: [], advisors: [], pageNo: 0, cat: ALL_CATS });
}
