import { clamp } from '../../../core/chance';
import { game } from '../../../record/state';
import type { DuelHeldItem } from '../../fields';
import { meta } from '../../record';
import { hashSeed, rng, toSeed } from '../draw';
import { themes } from '../hand/score';
import { OPPS } from './opponents.table';

/** Names of the four tiers of opponents. */
export const TIER_NAME = ['市井场', '行家场', '大藏家', '顶级局'];

/** Ids of this week's five themes, the same at every table. */
export const themesNow = (): number[] => themes((game().day * 2_654_435_761 + 199_990) % 2 ** 32);

/** Possible opponents at a table: those of its tier with an heirloom left, else all with one left, else the tier. */
function oppPool(tier: number): number[] {
  const { heir } = meta();
  const all = OPPS.map((_, place) => place);
  const own = all.filter((place) => OPPS[place]?.tier === tier);
  const open = (place: number): boolean => heir[OPPS[place]?.id as string] !== true;
  return [own.filter(open), all.filter(open), own].find((list) => list.length) as number[];
}

/** This week's opponent at a table, as an index into `OPPS`. */
export function weekOpp(table: number): number {
  const { day, player } = game();
  const tier = clamp(table + 1, 1, 4);
  const pool = oppPool(tier);
  const seed = hashSeed(player || '') ^ Math.imul(day || 1, 0x9e3779b1) ^ (tier * 40_503) ^ 0x9e3779b9;
  return pool[Math.floor(rng({ seed: toSeed(seed) }) * pool.length)] as number;
}

export const oppName = (id: string, otherwise = id): string =>
  OPPS.find((row) => row.id === id)?.name ?? otherwise;

/** The player's items that an opponent keeps, the oldest first. */
export const heldOf = (id: string): readonly DuelHeldItem[] => meta().held[id] ?? [];
