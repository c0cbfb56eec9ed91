// The ways between the lobby, the lessons, the casket and the table.

import { run } from '../../record';
import { render, resetPrep, view } from '../desk';
import { startMatch } from './seat';

export function toLobby(): void {
  view.page = 'lobby';
  render();
}

/** Leads to the first step of the tutorial. */
export function openTutorial(): void {
  view.page = 'tut';
  view.tut = 0;
  render();
}

/** Back to the open match. */
export function resume(): void {
  view.page = 'run';
  render();
}

/** To the pieces: a casket is filled. */
export function prepare(): void {
  if (run()) return;
  resetPrep();
  view.page = 'pick';
  render();
}

/** Straight to a match for practice. */
export function practise(): void {
  if (run()) return;
  resetPrep();
  startMatch(true);
}
