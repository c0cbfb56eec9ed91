import {
  STONE_ORIGINS,
  STONE_TIERS,
  type StoneOrigin,
  type StoneTier,
} from '../items/catalogue/rough-stones.table';
import { state } from '../record/state';
import { STONE_PNG } from './stones.table';

/** The mines available at the player's current reputation. */
export const unlockedOrigins = (): StoneOrigin[] =>
  STONE_ORIGINS.filter(({ minRep }) => minRep <= (state?.rep ?? 0));

/** The kind of rough stone with this key, else the covered one. */
export const getTier = (key: string): StoneTier =>
  STONE_TIERS.find((tier) => tier.key === key) ?? STONE_TIERS[0];

/** Preloads the images of stones, so that a cut stone shows its jade at once. */
export function preloadStones(): void {
  for (const path of Object.values(STONE_PNG)) new Image().src = path;
}
