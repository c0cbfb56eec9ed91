import { extendable } from '../core/extendable';
import { getConsent } from '../host/consent';
import type { GameState } from '../record/state';
import { toast } from './toast';

/** What came of one rewarded video. */
export type AdResult =
  | { completed: true; rewardId: string; owner: GameState; placement: string }
  | { completed: false; reason: string };

/** The one channel for rewarded videos. */
export const RUVE_ADAPTER = {
  /** Asks for one video. Without a channel in the app there is none. */
  showRewardedAd: extendable(
    async (_request: { placement: string }): Promise<AdResult> => ({
      completed: false,
      reason: getConsent() === 'granted' ? 'no-ad-sdk' : 'consent-required',
    }),
  ),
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

/** Gives the thank-you gift for a completed video. */
export const onSponsorReward = extendable((_ok: boolean, _result: AdResult): void => {});

/** Rewards beside the gift, there when the app can play videos for them. */
export const KXAdsExtra: {
  turnoverClaim?: () => void;
  /** One more stone this week, and three other stones on the stall. */
  gambleExtra?: () => void;
  gambleReroll?: () => void;
} = {};
