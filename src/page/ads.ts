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

/** Outcome of one rewarded video. */
export type AdResult =
  | { completed: true; rewardId: string; owner: GameState; placement: string }
  | { completed: false; reason: string };

/** How long to wait for the phone app's answer before cancelling the request, in ms. */
const AD_TIMEOUT_MS = 180_000;

/** The request waiting for the phone app's answer. */
let pending: { id: string; end: (refusal?: string) => void } | null = null;

declare global {
  interface Window {
    /** Called by the phone app with the outcome of a video. */
    onGameReward260?: (id: string, ok: boolean, reason?: string) => void;
  }
}

// Ignores the answer to any other request: it is late, a duplicate, or from before a page reload.
page().onGameReward260 = (answered, ok, reason) => {
  if (pending?.id === answered) pending.end(ok === true ? undefined : reason || 'ad-cancelled');
};

/** Whether the phone app can play videos; if not, no screen offers one. */
export const canPlayVideos = (): boolean => !!androidBridge().showRewardAdFor;

/** Videos still allowed today for this reward: unlimited. The daily counts are statistics only. */
export const gameAdLeft260 = (_placement: string): number => Infinity;

/** Returns the reason why no video can be played now, if there is one. */
function refusalOf(placement: string): string | undefined {
  if (pending) return 'already-playing';
  if (getConsent() !== 'granted') return 'consent-required';
  if (gameAdLeft260(placement) <= 0) return 'daily-limit';
  return canPlayVideos() ? undefined : 'no-ad-sdk';
}

/** Has the phone app play one video. Resolves with the reason of a failure, or undefined once watched to the end. */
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

/** Counts a video in the statistics, and awards its gratitude medal. */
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

/** Extension point: runs after every video that was watched to the end, as each earns a gratitude medal. */
export const onMedalEarned = extendable((): void => {});

/** The single entry point for rewarded videos. */
export const RUVE_ADAPTER = {
  /** Plays one video. Only the game that asked for it (`owner`) may get the reward. */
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
    // Runs after the caller has paid the reward, so that reward and medal are stored in one write.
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

/** Tells the player why a video paid no reward. */
export function gameAdFailure260(result: AdResult): void {
  if (result.completed) return;
  toast(REFUSALS[result.reason] ?? '广告未完成或暂时没有填充，本次未发奖、未扣次数。');
}

/**
 * Plays a video and pays its reward, but only if it was watched to the end and the same game is still open. The reward
 * is saved before anything else can happen.
 */
export async function playVideoForReward(placement: string, pay: () => void): Promise<void> {
  const result = await RUVE_ADAPTER.showRewardedAd({ placement });
  if (!result.completed) gameAdFailure260(result);
  else if (result.owner === state) pay();
}

/** Video rewards besides the gift; set only if the phone app can play videos. */
export const KXAdsExtra: {
  /** Cash, a little more for each video of the day. */
  turnoverClaim?: () => void;
  /** A tip sheet about the black market's goods. */
  blackBrief?: () => void;
  /** `gambleExtra`: one more stone this week. `gambleReroll`: three other stones on the stall. */
  gambleExtra?: () => void;
  gambleReroll?: () => void;
} = {};
