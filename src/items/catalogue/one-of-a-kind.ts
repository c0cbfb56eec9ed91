import { rand } from '../../core/chance';
import { dimStates } from '../condition';
import { DIMS } from '../dims.table';
import type { Dims, Item } from '../item';
import { sealItem } from '../make';

/** A table row for a one-of-a-kind treasure. */
export interface TreasureRow {
  name: string;
  cat: string;
  era: string;
  /** Maximum value, in the regular economy. */
  value: number;
  img: string;
  /** One short line about it. */
  sub: string;
}

/** Minimum value of such a piece when it is created. */
export const tierFloorValue = (value: number): number => Math.max(1, Math.round((Number(value) || 0) * 0.7));

/** Draws the value of a new piece, between its minimum and its maximum. */
export function tierRollValue(value: number): number {
  const most = Math.max(1, Math.round(Number(value) || 0));
  const least = tierFloorValue(value);
  return least < most ? Math.round(rand(least, most)) : most;
}

/** All dimensions in their best state, and already read by the player. */
const flawless = (): Dims =>
  Object.fromEntries(
    DIMS.map((dim) => {
      const best = dimStates(dim).find(({ tone }) => tone === 'good')?.id ?? null;
      return [dim, { trueState: best, playerState: best, seen: true, rel: 1 }];
    }),
  );

/** The fields that depend on how the player got the piece. */
type Origin = Pick<Item, 'id' | 'tombGrade' | 'source' | 'tags'> & Partial<Item>;

/** Creates the piece: genuine, known and flawless. `worth` is called twice, for `trueValue` and `genuineValue`. */
export function makeTreasure(row: TreasureRow, origin: Origin, worth: () => number): Item {
  const { name, cat, era, value, img, sub } = row;
  return sealItem<Item>({
    name,
    cat,
    era,
    authentic: true,
    known: true,
    relic: true,
    cond: 1,
    trueValue: worth(),
    genuineValue: worth(),
    fakeValue: 0,
    actualPrice: 0,
    buy: 0,
    risky: false,
    traits: [],
    tombDetail: sub,
    tombName: '',
    type: { name, cat, xs: true, era: [era], minV: tierFloorValue(value), maxV: value, art: img },
    dims: flawless(),
    clueUsed: {},
    ...origin,
  });
}
