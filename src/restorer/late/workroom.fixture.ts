import { afterEach } from 'vitest';
import { condition, piece, play } from '../../items/items.fixture';
import type { GameState } from '../../record/state';
import { applyDamage } from '../damage';
import { setLuck } from '../luck';
import { ui } from './ui';

/** Mocks the random numbers: these in order, then always the last one. */
export const draw = (...numbers: number[]): void =>
  setLuck(() => (numbers.length > 1 ? numbers.shift() : numbers[0]) as number);

/**
 * A genuine porcelain bowl, worth 10,000 before it was damaged; `ratio` is the share left intact. Its condition doesn't
 * affect the price.
 */
export function hurtBowl(ratio: number, changes = {}) {
  draw(0.5);
  const bowl = piece({ dims: condition('plain'), tags: [], valueSettled: true, ...changes });
  applyDamage(bowl, ratio);
  return bowl;
}

/** A shop in the real-world economy, with cash but no reputation. */
export function workroom(changes: Partial<GameState> = {}): GameState {
  Object.assign(ui, { master: 'chen', mode: 'std', plan: 'stabilize', autoPlanFor316: '' });
  return play({ cash: 100_000, rep: 0, realWorld: true, market: 1, day: 10, ...changes });
}

afterEach(() => setLuck());
