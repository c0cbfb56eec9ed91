import { vi } from 'vitest';
import { play } from '../../items/items.fixture';
import { rwApplyMoneyTables } from '../../money/money-tables';
import type { AdResult } from '../../page/ads';
import { type GameState, game } from '../../record/state';
import type { WorkshopState, WorkshopStone } from '../fields';
import { rollStone } from './buy/offers';
import { model } from './model';

/** Mocks the workshop's random numbers: these in order, then always the last one. */
export function draws(...values: number[]): void {
  const left = [...values];
  fixLuck(() => (left.length > 1 ? left.shift() : left[0]) ?? 0);
}

/** Mocks the workshop's random numbers with a seeded generator, as good as the device's. */
export function seededLuck(seed: number): void {
  let x = seed;
  fixLuck(() => {
    x = (x + 0x6d2b79f5) | 0;
    let t = Math.imul(x ^ (x >>> 15), x | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  });
}

function fixLuck(next: () => number): void {
  vi.spyOn(crypto, 'getRandomValues').mockImplementation((words) => {
    (words as unknown as Uint32Array)[0] = next() * 2 ** 32;
    return words;
  });
}

/** A game with a workshop, and enough money and reputation for everything. */
export function workshop(changes: Partial<GameState> = {}): WorkshopState {
  play({ cash: 1e12, rep: 100, ...changes });
  rwApplyMoneyTables();
  return model();
}

/** Puts a stone with these properties into the player's hand. */
export function hold(record: WorkshopState, changes: Partial<WorkshopStone> = {}): WorkshopStone {
  const s: WorkshopStone = { ...rollStone('nanqi', 100_000, 0), grade: 0, potential: 80, ...changes };
  record.stones.push(s);
  record.active = s.id;
  return s;
}

/** The result of a video that was watched to the end. */
export const video = (rewardId: string): AdResult => ({
  completed: true,
  rewardId,
  owner: game(),
  placement: 'dianshi_recut',
});
