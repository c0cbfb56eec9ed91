import { clamp } from '../core/chance';
import { own } from '../record/shape';
import { type GameState, state } from '../record/state';
import { CONTACTS } from './contacts.table';
import { BACKGROUNDS, type Perks } from './origins.table';

/** The perks of the player's origin. */
export const bgPerks = (): Perks => BACKGROUNDS[state?.bg ?? '']?.perks ?? {};

/** Replaces an unknown origin with the laid-off worker. */
export function repairOrigin(save: GameState): void {
  if (!own(BACKGROUNDS, save.bg)) save.bg = 'xiagang';
}

/** How much the player's chance of losing risky goods is lowered, 0 to 0.9. */
export function blackSafeBonus(): number {
  const friend = (state?.contacts?.ma?.friend ?? 0) >= 1 ? (CONTACTS.ma?.blackSafe ?? 0) : 0;
  return clamp((bgPerks().blackSafe ?? 0) + friend, 0, 0.9);
}

/** The chance that risky goods are seized. */
export const caughtChance = (base?: number): number => clamp((base || 0.5) - blackSafeBonus(), 0.02, 0.2);
