import { isRecord } from '../record/shape';
import type { GameState } from '../record/state';
import type { WorkshopJewel } from './fields';

const MAX_COLLECTION_PIECES = 30;

type Piece = Partial<Pick<WorkshopJewel, 'id' | 'value' | 'createdAt'>> | null;

/**
 * Keeps the thirty most valuable of the finished pieces, the newer one of two that are worth the same. A piece that
 * has just been made can be kept in any case: it takes the last place.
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

/** The same for a save that is being loaded. */
export function pruneDsCollection({ dsGoldV2 }: GameState): void {
  const { collection } = isRecord(dsGoldV2) ? dsGoldV2 : {};
  if (Array.isArray(collection)) pruneCollection(collection);
}
