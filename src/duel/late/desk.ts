import type { ComponentChildren } from 'preact';
import { SFX } from '../../page/sounds/sfx';
import { settled, viewChanged } from '../../record/changed';
import { perGame } from '../../record/state';
import type { DuelResult } from '../fields';
import { ALL_CATS } from './casket/picker';
import { settle } from './end/settle';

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

/** Draws the page as it stands now; what lay over it is gone. */
export function render(): void {
  Object.assign(view, { note: null, report: null });
  viewChanged();
}

/** After a move: the match is stored, and paid out if that was its end. */
export function played(): void {
  if (settle()) view.page = 'final';
  render();
  settled();
}

/** Lays a question or a report over the page. */
export function sheet(title: string, body: ComponentChildren, buttons?: ComponentChildren): void {
  view.note = { title, body, buttons };
  viewChanged();
}

export function dismiss(): void {
  view.note = null;
  viewChanged();
}

/** Shows a result over the present page. */
export function showReport(report: DuelResult): void {
  Object.assign(view, { note: null, report });
  viewChanged();
}

let fading: ReturnType<typeof setTimeout> | undefined;

/** One line for a moment, whatever is drawn meanwhile. */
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

/** Another casket is to be filled. */
export function resetPrep(): void {
  Object.assign(view, { selected: [], advisors: [], pageNo: 0, cat: ALL_CATS });
}
