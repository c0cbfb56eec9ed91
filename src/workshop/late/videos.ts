import { refuse } from '../../core/refusal';
import { isRealWorld } from '../../money/realworld';
import { type AdResult, gameAdLeft260 } from '../../page/ads';
import { state } from '../../record/state';
import type { WorkshopState } from '../fields';
import { type AdKind, RUVE_CONFIG, type WorkshopAdPlacement } from './config.table';
import { stoneById } from './stone';

export type Receipt = AdResult | null | undefined;

/** Returns the id of a video reward, or refuses one that was used. `claim` marks it as used. */
export function realReward260({ rewardIds }: WorkshopState, receipt: Receipt): string {
  if (!receipt?.completed || !receipt.rewardId) return refuse('尚未收到有效的广告奖励');
  if (rewardIds.includes(receipt.rewardId)) refuse('此广告奖励已领取');
  return receipt.rewardId;
}

/** Marks a video reward as used. */
export function claim(record: WorkshopState, receipt: Receipt): void {
  record.rewardIds.push(realReward260(record, receipt));
}

const placementOf = (kind: string): WorkshopAdPlacement | undefined => RUVE_CONFIG.ads[kind as AdKind];

/** Whether a video has unlocked this permanently, in the workshop's record or in the game's. */
export const isAdUnlocked = ({ unlockedAds }: WorkshopState, kind: string): boolean =>
  !!(unlockedAds[kind] || state?.unlockedAdsDs?.[kind]);

/** How many more videos the player may watch for this. */
export function adLeft(record: WorkshopState, kind: string): number {
  if (isRealWorld()) return gameAdLeft260(`dianshi_${kind}`);
  const placement = placementOf(kind);
  if (!placement) return 0;
  return placement.unlimited || isAdUnlocked(record, kind) ? Infinity : 1;
}

/** Unlocks a feature permanently by a video. */
export function unlockAd(record: WorkshopState, kind: string, receipt: Receipt): true {
  if (!placementOf(kind)?.unlockOnce) refuse('该广告位不支持解锁');
  realReward260(record, receipt);
  if (isAdUnlocked(record, kind)) refuse('已经解锁过了');
  claim(record, receipt);
  if (state) state.unlockedAdsDs = { ...state.unlockedAdsDs, [kind]: true };
  record.unlockedAds[kind] = true;
  return true;
}

/** Whether "一养到底" needs no video now: unlocked, or paid for by a video in the real-world economy. */
export const isAutofeedUnlocked = (record: WorkshopState): boolean =>
  isRealWorld() ? (record.autoCredits260 ?? 0) > 0 : isAdUnlocked(record, 'autofeed');

/** Real-world economy: grants one `autofeed` run for a video. */
export function grantAuto260(record: WorkshopState, receipt: Receipt): void {
  claim(record, receipt);
  record.autoCredits260 = (record.autoCredits260 ?? 0) + 1;
}

/** Number of videos that unlock unlimited rounds of trial cuts for a stone. */
export const multicutFreeAfter = (): number => RUVE_CONFIG.ads.multicut.freeAfter ?? 1;

export const isMulticutFree = (record: WorkshopState, id: string): boolean =>
  !!stoneById(record, id)?.multicutFree;

/** Number of further videos until this stone's trial cuts are unlocked. */
export function multicutLeft(record: WorkshopState, id: string): number {
  const s = stoneById(record, id);
  return !s || s.multicutFree ? 0 : Math.max(0, multicutFreeAfter() - (s.multicutAds ?? 0));
}

/** Counts a video towards unlocking a stone's trial cuts. */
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
