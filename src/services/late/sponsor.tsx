import { attempt } from '../../core/attempt';
import { today } from '../../core/clock';
import { invFull } from '../../items/room';
import { canPlayVideos, gameAdFailure260, KXAdsExtra, RUVE_ADAPTER } from '../../page/ads';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Button, Line, Panel } from '../../page/parts';
import { toast } from '../../page/toast';
import { game, state } from '../../record/state';
import { onSponsorReward } from './gift';
import { openRankModal } from './ranks';
import './thanks.css';

/** Opens the sponsor dialog, which explains the rewarded videos and what they bring. */
export function openSponsorModal(): void {
  if (state) showOverlay('sponsorOverlay', () => <Sponsor />, closeSponsorModal);
}

function Sponsor() {
  const { gratitudeDate, gratitudeDay, gratitudeTotal, sponsorToday } = game();
  const videos = canPlayVideos();
  return (
    <Panel
      title="赞助小店"
      foot={
        <div class="sp-btns">
          {videos && (
            <Button id="sponsorConfirm" kind="primary" big wide onClick={sponsorConfirm}>
              确认赞助
            </Button>
          )}
          <div class="btn-row">
            <Button id="sponsorCancel" onClick={closeSponsorModal}>
              取消
            </Button>
            <Button id="sponsorRank" onClick={openGratitude}>
              感恩榜
            </Button>
            {KXAdsExtra.turnoverClaim && (
              <Button id="sponsorTurnover" onClick={sponsorTurnover}>
                周转
              </Button>
            )}
          </div>
        </div>
      }
    >
      <p class="sponsor-word phrases">
        {videos
          ? '看完一段广告，就是帮了小店的忙。店里回您一件真品，八项都验过，直接放进仓库。'
          : '赞助要看一段广告，这里放不了，得在手机应用里看。'}
      </p>
      <Line
        icon="medal"
        label="今天的感恩勋章"
        value={`${(gratitudeDate === today() && gratitudeDay) || 0} 枚`}
      />
      <Line icon="star" label="一共攒下" value={`${gratitudeTotal || 0} 枚`} />
      {videos && (
        <Line
          icon="gift"
          label="本周收过的谢礼"
          note="每周头一件最好，后面的一件比一件轻"
          value={`${sponsorToday || 0} 件`}
        />
      )}
    </Panel>
  );
}

export const closeSponsorModal = (): void => hideOverlay('sponsorOverlay');

function openGratitude(): void {
  closeSponsorModal();
  openRankModal('gratitude');
}

/** The button "确认赞助": a rewarded video, and a gift if it is watched to the end. */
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

/** The button "周转": a rewarded video for cash, even with a full warehouse. */
export function sponsorTurnover(): void {
  closeSponsorModal();
  const claim = KXAdsExtra.turnoverClaim;
  // The dialog's mask has to be gone before the video covers the screen.
  if (claim) setTimeout(() => attempt('周转', claim), 200);
  else toast('当前环境暂无广告');
}
