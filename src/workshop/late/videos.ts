import { refuse } from '../../core/refusal';
import { isRealWorld } from '../../money/realworld';
import { type AdResult, gameAdLeft260 } from '../../page/ads';
import { state } from '../../record/state';
import type { WorkshopState } from '../fields';
import { type AdKind, RUVE_CONFIG, type WorkshopAdPlacement } from './config.table';
import { stoneById } from './stone';

export type Receipt = AdResult | null | undefined;

/** The id of a video that hasn't paid yet. Who pays for it notes it with `claim`, and it pays no second time. */
export function realReward260({ rewardIds }: WorkshopState, receipt: Receipt): string {
  if (!receipt?.completed || !receipt.rewardId) return refuse('尚未收到有效的广告奖励');
  if (rewardIds.includes(receipt.rewardId)) refuse('此广告奖励已领取');
  return receipt.rewardId;
}

/** Takes a video as payment. */
export function claim(record: WorkshopState, receipt: Receipt): void {
  record.rewardIds.push(realReward260(record, receipt));
}

const placementOf = (kind: string): WorkshopAdPlacement | undefined => RUVE_CONFIG.ads[kind as AdKind];

/** What a video has opened for good, in this record or in the game's. */
export const isAdUnlocked = ({ unlockedAds }: WorkshopState, kind: string): boolean =>
  !!(unlockedAds[kind] || state?.unlockedAdsDs?.[kind]);

/** How many more videos the player may watch for this. */
export function adLeft(record: WorkshopState, kind: string): number {
  if (isRealWorld()) return gameAdLeft260(`dianshi_${kind}`);
  const placement = placementOf(kind);
  if (!placement) return 0;
  return placement.unlimited || isAdUnlocked(record, kind) ? Infinity : 1;
}

/** Opens something for good. */
export function unlockAd(record: WorkshopState, kind: string, receipt: Receipt): true {
  if (!placementOf(kind)?.unlockOnce) refuse('该广告位不支持解锁');
  realReward260(record, receipt);
  if (isAdUnlocked(record, kind)) refuse('已经解锁过了');
  claim(record, receipt);
  if (state) state.unlockedAdsDs = { ...state.unlockedAdsDs, [kind]: true };
  record.unlockedAds[kind] = true;
  return true;
}

/** Whether "一养到底" needs no video now: it is open for good, or in the real world one has paid for the next run. */
export const isAutofeedUnlocked = (record: WorkshopState): boolean =>
  isRealWorld() ? (record.autoCredits260 ?? 0) > 0 : isAdUnlocked(record, 'autofeed');

/** In the real world a video pays for one run of nourishing. */
export function grantAuto260(record: WorkshopState, receipt: Receipt): void {
  claim(record, receipt);
  record.autoCredits260 = (record.autoCredits260 ?? 0) + 1;
}

/** After so many videos a stone can be cut fifty times at once, as often as the player likes. */
export const multicutFreeAfter = (): number => RUVE_CONFIG.ads.multicut.freeAfter ?? 1;

export const isMulticutFree = (record: WorkshopState, id: string): boolean =>
  !!stoneById(record, id)?.multicutFree;

/** How many videos are still missing. */
export function multicutLeft(record: WorkshopState, id: string): number {
  const s = stoneById(record, id);
  return !s || s.multicutFree ? 0 : Math.max(0, multicutFreeAfter() - (s.multicutAds ?? 0));
}

/** Counts a video towards it. */
export function unlockMulticut(
  record: WorkshopState,
  id: string,
  receipt?: Receipt,
): { unlocked: boolean; left: number } {
  const s = stoneById(record, id);
  if (!s) return refuse('这块原石已不在手里');
  if (!s.multicutFree) {
    claim(record, receipt);
    s.multicutAds = (s.multicutAds ?? 0) + 1;
    s.multicutFree = s.multicutAds >= multicutFreeAfter();
  }
  return { unlocked: s.multicutFree, left: multicutLeft(record, id) };
}
