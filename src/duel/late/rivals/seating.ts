import { clamp } from '../../../core/chance';
import { game } from '../../../record/state';
import type { DuelHeldItem } from '../../fields';
import { meta } from '../../record';
import { hashSeed, rng, toSeed } from '../draw';
import { themes } from '../hand/score';
import { OPPS } from './opponents.table';

/** The names of the four circles of collectors. */
export const TIER_NAME = ['市井场', '行家场', '大藏家', '顶级局'];

/** The five themes of the present week: the same at every table. */
export const themesNow = (): number[] => themes((game().day * 2_654_435_761 + 199_990) % 2 ** 32);

/** Who may sit at a table: whoever has still an heirloom to lose, first those of its own circle. */
function oppPool(tier: number): number[] {
  const { heir } = meta();
  const all = OPPS.map((_, place) => place);
  const own = all.filter((place) => OPPS[place]?.tier === tier);
  const open = (place: number): boolean => heir[OPPS[place]?.id as string] !== true;
  return [own.filter(open), all.filter(open), own].find((list) => list.length) as number[];
}

/** The opponent whom this week brings to a table. */
export function weekOpp(table: number): number {
  const { day, player } = game();
  const tier = clamp(table + 1, 1, 4);
  const pool = oppPool(tier);
  const seed = hashSeed(player || '') ^ Math.imul(day || 1, 0x9e3779b1) ^ (tier * 40_503) ^ 0x9e3779b9;
  return pool[Math.floor(rng({ seed: toSeed(seed) }) * pool.length)] as number;
}

export const oppName = (id: string, otherwise = id): string =>
  OPPS.find((row) => row.id === id)?.name ?? otherwise;

/** What an opponent keeps of the player's, the oldest first. */
export const heldOf = (id: string): readonly DuelHeldItem[] => meta().held[id] ?? [];
