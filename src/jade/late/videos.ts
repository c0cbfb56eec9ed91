import { RUVE_ADAPTER } from '../../page/ads';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { save } from '../../record/save';
import { game, state } from '../../record/state';
import type { WeeklyAdBonus } from '../../services/fields';
import { isWorkshopOpen, openDianShiChengJin } from '../../workshop/door';
import { regamble } from './stall';

const running = new Set<string>();

/** Plays a rewarded video. The reward is given if it was watched to the end and the same game is still open. */
async function watch(placement: string, refusal: string, reward: () => void): Promise<void> {
  if (!state) {
    toast('请先进入游戏');
    return;
  }
  if (running.has(placement)) return;
  running.add(placement);
  try {
    const result = await RUVE_ADAPTER.showRewardedAd({ placement });
    if (result.completed && result.owner === state) reward();
    else toast(refusal);
  } finally {
    running.delete(placement);
  }
}

/** Adds one to this week's count; a new week starts at one. */
const oneMore = (bonus: WeeklyAdBonus | undefined): WeeklyAdBonus => {
  const week = game().day;
  return { week, n: (bonus?.week === week ? bonus.n : 0) + 1 };
};

/** Rewarded video: one more stone can be bought this week. */
export const gambleExtra = (): Promise<void> =>
  watch('gamble_extra', '广告未完成，本次没有加次数', () => {
    const record = game();
    record.gambleAdBonus = oneMore(record.gambleAdBonus);
    const { n } = record.gambleAdBonus;
    record.stats.gambleAdExtra = (record.stats.gambleAdExtra || 0) + 1;
    pushLog('赌石', `📺 看广告 · 本周购石次数 +1（本周累计 +${n} 次）`);
    settled();
    toast(`本周赌石购石次数 +1（本周累计 +${n}）`);
    // The stone workshop shares this weekly limit.
    if (isWorkshopOpen()) openDianShiChengJin();
  });

/** Rewarded video: replaces the stones on the stall. */
export const gambleReroll = (): Promise<void> =>
  watch('gamble_reroll', '广告未完成，这次没换', () => {
    const record = game();
    record.rerollAdBonus = oneMore(record.rerollAdBonus);
    record.stats.rerollAds = (record.stats.rerollAds || 0) + 1;
    save();
    regamble();
    pushLog('赌石', `📺 看广告 · 摊主又给换了一摊料（本周累计 +${record.rerollAdBonus.n} 次）`);
    toast('摊主又换了一摊料');
  });
