import type { WorkshopState, WorkshopStone } from '../../fields';

/** Saves the material in hand as its venue's record if it is the most valuable one. Returns whether it is. */
export function noteVenueRecord({ ledger }: WorkshopState, { venue, material }: WorkshopStone): boolean {
  if (!material || (ledger[venue]?.value ?? -1) >= material.value) return false;
  const { kind, color, value } = material;
  ledger[venue] = { kind, color, value };
  return true;
}
