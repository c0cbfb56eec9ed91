import { rand } from '../../core/chance';
import { dimStates } from '../condition';
import { DIMS } from '../dims.table';
import type { Dims, Item } from '../item';
import { sealItem } from '../make';

/** What a table says of a treasure of which there is only one. */
export interface TreasureRow {
  name: string;
  cat: string;
  era: string;
  /** The most that it is worth, in the regular economy. */
  value: number;
  img: string;
  /** One short line about it. */
  sub: string;
}

/** The least that such a piece is worth when it is made. */
export const tierFloorValue = (value: number): number => Math.max(1, Math.round((Number(value) || 0) * 0.7));

/** What a new one is worth: anything from its least to its most. */
export function tierRollValue(value: number): number {
  const most = Math.max(1, Math.round(Number(value) || 0));
  const least = tierFloorValue(value);
  return least < most ? Math.round(rand(least, most)) : most;
}

/** Every dimension in its best state, and read. */
const flawless = (): Dims =>
  Object.fromEntries(
    DIMS.map((dim) => {
      const best = dimStates(dim).find(({ tone }) => tone === 'good')?.id ?? null;
      return [dim, { trueState: best, playerState: best, seen: true, rel: 1 }];
    }),
  );

/** What tells one road to such a piece from the others. */
type Origin = Pick<Item, 'id' | 'tombGrade' | 'source' | 'tags'> & Partial<Item>;

/** Makes the piece: genuine, known and flawless. `worth` is asked for each of its two values. */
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
