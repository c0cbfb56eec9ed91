import { state } from './state';

const LINES_KEPT = 300;

/** Adds a line to the shop's journal, which keeps the newest 300. */
export function pushLog(tag: string, text: string): void {
  if (!state) return;
  state.log.push({ tag, text, day: state.day });
  if (state.log.length > LINES_KEPT) state.log.shift();
}
