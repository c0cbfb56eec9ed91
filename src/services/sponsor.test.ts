// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { freshRecord } from '../game/fresh';
import { onSponsorReward, RUVE_ADAPTER } from '../page/ads';
import { setState } from '../record/state';
import { sponsorConfirm } from './sponsor';

it('thanks only for a video that was seen to its end, and needs a place for the gift', async () => {
  document.body.innerHTML = '<div id="sponsorOverlay" class="show"></div><div id="toast"></div>';
  const record = freshRecord({ player: '甲' } as Parameters<typeof freshRecord>[0]);
  setState(record);
  const asked = vi.fn();
  const thanks = vi.fn();
  let completed = false;
  RUVE_ADAPTER.showRewardedAd.extend(() => async ({ placement }) => {
    asked(placement);
    return completed
      ? { completed, rewardId: '1', owner: record, placement }
      : { completed: false, reason: 'ad-cancelled' };
  });
  onSponsorReward.extend(() => thanks);
  const told = () => document.getElementById('toast')?.textContent;

  await sponsorConfirm();
  expect([thanks.mock.calls.length, told()]).toEqual([0, '广告未完成或暂时没有填充，本次未发奖、未扣次数。']);
  completed = true;
  await sponsorConfirm();
  expect(thanks).toHaveBeenCalledTimes(1);
  record.inv.length = 16;
  await sponsorConfirm();
  expect([asked.mock.calls.length, told()]).toEqual([2, '请先给仓库留一个空位再领取赞助谢礼']);
  expect(document.getElementById('sponsorOverlay')?.className).toBe('');
});
