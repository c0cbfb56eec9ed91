import { attempt } from '../core/attempt';
import { today } from '../core/clock';
import { extendable } from '../core/extendable';
import { newId } from '../core/ids';
import { androidBridge, page } from '../host/app';
import { getConsent } from '../host/consent';
import { kxStoreFlush } from '../host/storage';
import { saveNow } from '../record/save';
import { isRecord } from '../record/shape';
import { type GameState, state } from '../record/state';
import { toast } from './toast';

/** What came of one rewarded video. */
export type AdResult =
  | { completed: true; rewardId: string; owner: GameState; placement: string }
  | { completed: false; reason: string };

/** After this time without an answer the request is withdrawn. */
const AD_TIMEOUT_MS = 180_000;

/** The request that waits for the phone app's answer. */
let pending: { id: string; end: (refusal?: string) => void } | null = null;

declare global {
  interface Window {
    /** The phone app's answer to a video. */
    onGameReward260?: (id: string, ok: boolean, reason?: string) => void;
  }
}

// An answer to another request comes too late, or a second time; or the page that asked is gone.
page().onGameReward260 = (answered, ok, reason) => {
  if (pending?.id === answered) pending.end(ok === true ? undefined : reason || 'ad-cancelled');
};

/** Whether the phone app can play videos at all; without it no screen offers one. */
export const canPlayVideos = (): boolean => !!androidBridge().showRewardAdFor;

/** How many more videos this reward may be had for today. The day's counts are statistics only. */
export const gameAdLeft260 = (_placement: string): number => Infinity;

/** Why there can't be a video now. */
function refusalOf(placement: string): string | undefined {
  if (pending) return 'already-playing';
  if (getConsent() !== 'granted') return 'consent-required';
  if (gameAdLeft260(placement) <= 0) return 'daily-limit';
  return canPlayVideos() ? undefined : 'no-ad-sdk';
}

/** Has the phone app play one video. Answers with what went wrong, or nothing when it was seen to its end. */
function playVideo(id: string): Promise<string | undefined> {
  return new Promise((resolve) => {
    const end = (refusal?: string) => {
      clearTimeout(timer);
      pending = null;
      resolve(refusal);
    };
    const timer = setTimeout(() => {
      attempt('撤回广告', () => androidBridge().cancelRewardAdFor?.(id));
      end('ad-timeout');
    }, AD_TIMEOUT_MS);
    pending = { id, end };
    try {
      androidBridge().showRewardAdFor?.(id);
    } catch (error) {
      console.error('[广告]', error);
      end('bridge-error');
    }
  });
}

/** Counts a video, and earns its medal. */
function countVideo(record: GameState, placement: string): void {
  const date = today();
  const last = isRecord(record.adStats) ? record.adStats : undefined;
  const counts = last?.date === date && isRecord(last.counts) ? last.counts : {};
  counts[placement] = (counts[placement] || 0) + 1;
  record.adStats = { date, counts, total: (last?.total || 0) + 1 };
  record.gratitudeDay = (record.gratitudeDate === date ? record.gratitudeDay || 0 : 0) + 1;
  record.gratitudeDate = date;
  record.gratitudeTotal = (record.gratitudeTotal || 0) + 1;
}

/** What follows a medal of gratitude. */
export const onMedalEarned = extendable((): void => {});

/** The one channel for rewarded videos. */
export const RUVE_ADAPTER = {
  /** Plays one video. Its reward belongs to the game that asked for it, and to no other. */
  showRewardedAd: extendable(async ({ placement }: { placement: string }): Promise<AdResult> => {
    const reason = refusalOf(placement);
    if (reason) return { completed: false, reason };
    const owner = state;
    const rewardId = newId('ad');
    const refusal = owner && (await playVideo(rewardId));
    if (!owner || owner !== state || window.__kxSlotSwitching) {
      return { completed: false, reason: 'save-changed' };
    }
    if (refusal) return { completed: false, reason: refusal };
    countVideo(owner, placement);
    // By then the reward is paid: it and the medal are stored in one write.
    setTimeout(() => {
      if (owner !== state) return;
      saveNow();
      kxStoreFlush();
    });
    attempt('感恩勋章', onMedalEarned);
    return { completed: true, rewardId, owner, placement };
  }),
};

const REFUSALS: Readonly<Record<string, string>> = {
  'daily-limit': '今天该奖励次数已用完，明天再来。',
  'no-ad-sdk': '当前环境没有可用的激励视频，不会模拟发奖。',
  'consent-required': '请先同意隐私政策，再使用广告。',
  'already-playing': '已有一条广告正在处理中，请稍候。',
  'save-changed': '存档已切换，本次奖励未发到其他存档。',
  'ad-timeout': '广告请求超时，本次未发奖、未扣次数。',
};

/** Tells the player why a video brought nothing. */
export function gameAdFailure260(result: AdResult): void {
  if (result.completed) return;
  toast(REFUSALS[result.reason] ?? '广告未完成或暂时没有填充，本次未发奖、未扣次数。');
}

/**
 * Plays a video and pays its reward: only when it was seen to its end, and to the game that asked. The reward
 * is in the store before anything else can happen.
 */
export async function playVideoForReward(placement: string, pay: () => void): Promise<void> {
  const result = await RUVE_ADAPTER.showRewardedAd({ placement });
  if (!result.completed) gameAdFailure260(result);
  else if (result.owner === state) pay();
}

/** Rewards beside the gift. They are there when the phone app can play videos for them. */
export const KXAdsExtra: {
  /** Cash, a little more for each video of the day. */
  turnoverClaim?: () => void;
  /** The tip sheet on the black stall. */
  blackBrief?: () => void;
  /** One more stone this week, and three other stones on the stall. */
  gambleExtra?: () => void;
  gambleReroll?: () => void;
} = {};
