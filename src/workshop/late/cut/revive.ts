import { refuse } from '../../../core/refusal';
import { isRealWorld } from '../../../money/realworld';
import { canPlayVideos } from '../../../page/ads';
import type { WorkshopState, WorkshopStone } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { heldCount, stoneById } from '../stone';
import { claim, type Receipt } from '../videos';

/** Number of videos after which a stone is revived for free. */
export const recutFreeAfter = (): number => RUVE_CONFIG.ads.recut.freeAfter ?? 1;

/** Number of further videos until reviving this stone is free. */
export function recutLeft(record: WorkshopState, id: string): number {
  const s = stoneById(record, id);
  return !s || s.recutFree ? 0 : Math.max(0, recutFreeAfter() - (s.recutAds ?? 0));
}

/** Whether a cut can be undone: for free if `left` (see `recutLeft`) is 0, else only where videos are available. */
export const canUndo = (left: number): boolean => !left || canPlayVideos();

/** Real-world economy: whether a failed stone can be revived, which happens once and needs a free slot. */
export function realRecutAllowed260(record: WorkshopState, id: string): boolean {
  const s = stoneById(record, id);
  return (
    isRealWorld() &&
    s?.status === 'failed' &&
    !s.recutUsed260 &&
    heldCount(record) < RUVE_CONFIG.maxHeldStones
  );
}

/** Undoes a cut: the stone is uncut again, keeps its stats, and its next cut can't fail. */
export function revive(record: WorkshopState, id: string, receipt?: Receipt): WorkshopStone {
  const s = stoneById(record, id);
  if (isRealWorld()) {
    if (!s || !realRecutAllowed260(record, id)) {
      return refuse('仅切垮且未重切的原石可获一次机会；请保留持石空位');
    }
    claim(record, receipt);
    s.recutUsed260 = true;
  } else {
    if (s?.status !== 'failed' && s?.status !== 'material') return refuse('这块原石现在不能重切');
    if (!s.recutFree) {
      claim(record, receipt);
      s.recutAds = (s.recutAds ?? 0) + 1;
      s.recutFree = s.recutAds >= recutFreeAfter();
    }
  }
  record.active = s.id;
  return Object.assign(s, {
    revives: (s.revives ?? 0) + 1,
    revived: true,
    material: null,
    jadeFromHidden: false,
    hiddenAt: 0,
    status: 'raw',
    guaranteedCut: true,
  } as const);
}
