// Navigation between the duel's pages.

import { run } from '../../record';
import { render, resetPrep, view } from '../desk';
import { startMatch } from './seat';

export function toLobby(): void {
  view.page = 'lobby';
  render();
}

export function openTutorial(): void {
  view.page = 'tut';
  view.tut = 0;
  render();
}

/** Returns to the open match. */
export function resume(): void {
  view.page = 'run';
  render();
}

/** Opens the page for choosing items. */
export function prepare(): void {
  if (run()) return;
  resetPrep();
  view.page = 'pick';
  render();
}

/** Starts a practice match. */
export function practise(): void {
  if (run()) return;
  resetPrep();
  startMatch(true);
}
