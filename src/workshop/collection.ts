import { isRecord } from '../record/shape';
import type { GameState } from '../record/state';

const KEPT = 30;

/** Keeps the workshop's thirty most valuable finished pieces, the newer one of two that are worth the same. */
export function pruneDsCollection(save: GameState): void {
  const workshop: { collection?: unknown } = isRecord(save.dsGoldV2) ? save.dsGoldV2 : {};
  if (!Array.isArray(workshop.collection) || workshop.collection.length <= KEPT) return;
  workshop.collection = workshop.collection
    .sort((a, b) => (b?.value || 0) - (a?.value || 0) || (b?.createdAt || 0) - (a?.createdAt || 0))
    .slice(0, KEPT);
}
