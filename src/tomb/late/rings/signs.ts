import { pick, random } from '../../../core/chance';
import type { Three } from '../../fields';
import { RINGS, type RingDef, type RingSymbol, type TierId } from './rings.table';

/** Draws whether a ring shows a good, plain or bad sign, by a tomb's chances. */
export function tierRoll({ g, p }: { g: number; p: number }): TierId {
  const drawn = random();
  return drawn < g ? 'G' : drawn < g + p ? 'P' : 'B';
}

/** Draws one of a ring's signs of this tier. */
export const sym = (ring: RingDef, tier: TierId): RingSymbol =>
  pick(ring.items.filter((sign) => sign.tier === tier)) ?? ring.items[0];

export const tiersOf = (signs: Three<RingSymbol>): Three<TierId> =>
  signs.map(({ tier }) => tier) as Three<TierId>;

/** Number of signs of this tier. */
export const count = (tiers: readonly TierId[], tier: TierId): number =>
  tiers.filter((one) => one === tier).length;

/** Angles at which the rings rest with the drawn signs at their markers. */
export const wheelTargets = ({ last }: { last: Three<RingSymbol> | null }): Three<number> =>
  RINGS.map(({ items }, ring) => {
    const place = items.findIndex(({ id }) => id === last?.[ring]?.id);
    return place > 0 ? (-place * 2 * Math.PI) / items.length : 0;
  }) as Three<number>;
