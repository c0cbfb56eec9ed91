import { isRecord } from '../record/shape';
import type { GameState } from '../record/state';
import type { WorkshopJewel } from './fields';

const MAX_COLLECTION_PIECES = 30;

type Piece = Partial<Pick<WorkshopJewel, 'id' | 'value' | 'createdAt'>> | null;

/**
 * Keeps the 30 most valuable pieces; of two with the same value, the newer one. The piece with `keepId`, which has just
 * been made, always stays: if need be in the last place.
 */
export function pruneCollection(list: Piece[], keepId?: string): void {
  if (list.length <= MAX_COLLECTION_PIECES) return;
  const places = new Map(list.map((piece, place) => [piece, place]));
  const place = (piece: Piece): number => places.get(piece) ?? 0;
  list.sort(
    (a, b) =>
      (b?.value || 0) - (a?.value || 0) || (b?.createdAt || 0) - (a?.createdAt || 0) || place(a) - place(b),
  );
  const kept = keepId && list.slice(MAX_COLLECTION_PIECES).find((piece) => piece?.id === keepId);
  if (kept) list[MAX_COLLECTION_PIECES - 1] = kept;
  list.length = MAX_COLLECTION_PIECES;
}

/** Prunes the collection of a save that is being loaded. */
export function pruneDsCollection({ dsGoldV2 }: GameState): void {
  const { collection } = isRecord(dsGoldV2) ? dsGoldV2 : {};
  if (Array.isArray(collection)) pruneCollection(collection);
}
