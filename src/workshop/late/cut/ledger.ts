import type { WorkshopState, WorkshopStone } from '../../fields';

/** Notes the material in hand as the best of its venue, if it is. Answers whether. */
export function noteVenueRecord({ ledger }: WorkshopState, { venue, material }: WorkshopStone): boolean {
  if (!material || (ledger[venue]?.value ?? -1) >= material.value) return false;
  const { kind, color, value } = material;
  ledger[venue] = { kind, color, value };
  return true;
}
