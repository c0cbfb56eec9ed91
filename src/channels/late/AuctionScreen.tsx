import { fmtPercent } from '../../core/figures';
import { fmtMoney } from '../../core/money';
import { dayActLeft, dayActMax } from '../../events/quotas';
import { itemImg } from '../../items/catalogue/picture';
import { draw } from '../../page/draw';
import { Bar, Button, Casket, EmptyNote, Sheet } from '../../page/parts';
import { game } from '../../record/state';
import { auctionCommission, managerFriendship, venueOf } from '../auction-quote';
import { backRooms } from '../back-rooms';
import type { Consignment } from '../fields';
import { showYearbook } from './Yearbook';
import './auction.css';

/** Tells how the commission falls with a better friendship with the manager. */
function friendHint(): string {
  const friend = managerFriendship();
  if (friend >= 3) return '已是熟人最低价';
  const next = fmtPercent(auctionCommission(friend + 1));
  return friend ? `交情再进一步可降至 ${next}` : `结交拍卖行经理「王经理」可降至 ${next}，交情越深越低`;
}

/** Draws the auction house: its terms, and the player's lots in preview. */
export function renderAuction(): void {
  const { consign, auctionLog } = game();
  const left = dayActLeft('auction');
  draw(
    'auctionBody',
    <>
      <Sheet>
        <h3 class="house-sign">拍卖行</h3>
        <p class="house-terms">
          佣金基准 {fmtPercent(auctionCommission())}（落槌超 2 万部分费率更低）　·　{friendHint()}
        </p>
        <p class="house-terms">
          每周可委托上拍上限 {dayActMax('auction')} 次，本周剩余 <b class={left ? 'mid' : 'bad'}>{left}</b>{' '}
          次　·　在仓库点「拍卖」送拍。
        </p>
        <Button icon="medal" wide onClick={showYearbook}>
          拍卖年鉴（{auctionLog.length}）
        </Button>
        <BackDoors />
      </Sheet>
      {consign.length ? (
        <>
          <Bar title="我的委托" count="预展中" />
          {consign.map((lot) => lot?.item && <Lot key={lot.id} {...lot} />)}
        </>
      ) : (
        <EmptyNote icon="auction">暂无委托。</EmptyNote>
      )}
      <p class="screen-note">
        拍卖行只受理你的委托上拍（仅出货），不参与竞买。把仓库里确属真品的藏品点「拍卖」即可——尖货（高真值）在精品场/夜场可能拍出远超直接出货的天价。
      </p>
    </>,
  );
}

/** The buttons to the private and the night auction. */
const BackDoors = () => (
  <div class="back-doors">
    {backRooms.openPrivateAuction && (
      <Button icon="ticket" kind="brass" onClick={backRooms.openPrivateAuction}>
        私密竞拍{game().privAuction.active && ' · 等你落槌'}
      </Button>
    )}
    {backRooms.openNightAuction && (
      <Button icon="lantern" kind="brass" onClick={backRooms.openNightAuction}>
        夺宝夜拍
      </Button>
    )}
  </div>
);

/** An item in preview. Its calendar has one leaf for each week until the sale. */
const Lot = ({ item, venue, reserve, daysLeft }: Consignment) => (
  <section class="sheet preview">
    <Casket src={itemImg(item)} small />
    <div class="grow">
      <h3>
        {item.name} <small class="dim">{item.era}</small>
      </h3>
      <p>
        {venueOf(venue).name}　·　保留价 {fmtMoney(reserve || 0)}
      </p>
    </div>
    <div class="weeks-to-go">
      <b class={`week-leaf left${daysLeft}`}>{daysLeft}</b>
      距开拍 {daysLeft} 周
    </div>
  </section>
);
