import { guard } from '../core/guard';
import { invFull } from '../items/room';
import { gameAdFailure260, KXAdsExtra, onSponsorReward, RUVE_ADAPTER } from '../page/ads';
import { hideOverlay } from '../page/overlay';
import { toast } from '../page/toast';

/** Treasures that are never given away as a thank-you. */
export const SPONSOR_RELIC_NAMES: readonly string[] = [
  '华佗青囊书',
  '兰亭集序',
  '秦十二金人',
  '九龙宝剑',
  '北京人头盖骨',
  '传国玉玺',
  '华夏九鼎',
  '鎏金·金粟宝幢',
  '青铜·辟邪镇',
  '越窑·涤尘秘色盏',
  '鎏金·岁月漏',
  '千手·观世音像',
];

export const closeSponsorModal = (): void => hideOverlay('sponsorOverlay');

/** "确认赞助": one video, and a gift for whoever saw it to the end. */
export async function sponsorConfirm(): Promise<void> {
  closeSponsorModal();
  if (invFull()) {
    toast('请先给仓库留一个空位再领取赞助谢礼');
    return;
  }
  const result = await RUVE_ADAPTER.showRewardedAd({ placement: 'sponsor' });
  if (result.completed) onSponsorReward(true, result);
  else gameAdFailure260(result);
}

/** "周转": a video for cash, whatever the warehouse holds. */
export function sponsorTurnover(): void {
  closeSponsorModal();
  const claim = KXAdsExtra.turnoverClaim;
  // The dialog's mask has to be gone before the video covers the screen.
  if (claim) setTimeout(() => guard('周转', claim), 200);
  else toast('当前环境暂无广告');
}
