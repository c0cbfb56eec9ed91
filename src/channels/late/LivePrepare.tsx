import { fmtMoney } from '../../core/money';
import { dayActLeft } from '../../events/quotas';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { withCachedNetWorth } from '../../items/price/net-worth';
import { isRealWorld } from '../../money/realworld';
import { Bar, Button, ButtonRow, Casket, EmptyNote, Growing, InTurn, Photo, Sheet } from '../../page/parts';
import { game } from '../../record/state';
import { STAGE_BACKGROUND } from './LiveRoom';
import { LIVE_COSTS } from './live.table';
import { buyLiveCert, buyLiveShill, buyLiveTraffic, TRAFFIC_A_WEEK, trafficUsed } from './live-account';
import { liveGoods } from './live-goods';
import {
  fmtHot,
  type GuestCandidate,
  guestFollowers,
  liveGuestCandidates,
  viewersFromFollowers,
} from './live-guests';
import { liveChanged } from './live-redraw';
import { leavePreparation, livePickGuest, livePickItem, liveStart } from './live-run';
import type { LiveShow } from './live-show';
import { liveReserveOf } from './live-value';

interface Props {
  show: LiveShow;
}

/** The page before a show: the item, a guest, and what can be bought for the channel. */
export function LivePrepare({ show }: Props) {
  const { cash, rep } = game();
  const left = dayActLeft('live');
  return (
    <div class="live-prepare">
      <InTurn first={1}>
        <div class="live-sign" style={STAGE_BACKGROUND}>
          <h1>🎬 直播中控台</h1>
          <p>
            <span>💰 {fmtMoney(cash)}</span>
            <span>⭐ {rep}</span>
            <span>📅 剩 {left} 场</span>
          </p>
        </div>
        <Goods show={show} />
        <Guests show={show} />
        {isRealWorld() && (
          <Sheet>
            <p class="tip">
              平台费按成交金额分段累进，超出档位的部分才适用较高费率；认证每段减 1 个百分点，最低
              3%。劳务费另计，成交款打烊到账。
            </p>
          </Sheet>
        )}
        <Fittings />
      </InTurn>
      <div class="live-foot">
        {left <= 0 && <p>本周直播次数已用完，下周再来。</p>}
        <ButtonRow>
          <Button kind="lacquer" onClick={leavePreparation}>
            返回经营
          </Button>
          <Button kind="primary" big disabled={!show.item || left <= 0} onClick={liveStart}>
            🔴 开播卖货
          </Button>
        </ButtonRow>
      </div>
    </div>
  );
}

const SORTS = ['价格·默认', '价格·低→高', '价格·高→低'] as const;
const FOLDED = 5;
const GOODS_PER_PAGE = 25;

/** How the list of goods is sorted and folded. Kept until the page is closed, not saved. */
const list = { sort: 0, folded: false, shown: GOODS_PER_PAGE };

/** Changes how the list of goods is shown. */
function look(change: Partial<typeof list>): void {
  Object.assign(list, change);
  liveChanged();
}

function Goods({ show }: Props) {
  const all = liveGoods(list.sort);
  if (!all.length) return <EmptyNote>仓库空空如也，先去收点货再来开播吧。</EmptyNote>;
  const { folded, shown, sort } = list;
  // Prices all rows here: a row drawn in a later frame would compute the net worth again.
  const rows = withCachedNetWorth(() =>
    all.slice(0, folded ? FOLDED : shown).map((item) => ({
      item,
      price: item.known ? `起拍 ${fmtMoney(liveReserveOf(item))}` : '未鉴定',
    })),
  );
  const hidden = all.length - rows.length;
  return (
    <>
      <Bar title="📦 上架商品">
        <Button kind="lacquer" onClick={() => look({ sort: (sort + 1) % SORTS.length })}>
          {SORTS[sort]}
        </Button>
        <Button kind="lacquer" onClick={() => look({ folded: !folded })}>
          {folded ? '▾ 展开' : '▴ 折叠'}
        </Button>
      </Bar>
      <p class="screen-note">{all.length} 件 · 点选上架</p>
      <div class="live-goods">
        <Growing list={rows} first={3} step={2}>
          {({ item, price }) => <Ware key={item.id} item={item} price={price} picked={item === show.item} />}
        </Growing>
        {folded && hidden > 0 && <p>已折叠，仅显示前 5 件，点右上「展开」查看全部。</p>}
      </div>
      {!folded && hidden > 0 && (
        <Button kind="lacquer" wide onClick={() => look({ shown: shown + GOODS_PER_PAGE })}>
          显示更多（还有 {hidden} 件）
        </Button>
      )}
    </>
  );
}

const Ware = ({ item, price, picked }: { item: Item; price: string; picked: boolean }) => (
  <button
    type="button"
    class={picked ? 'live-ware menu-item on' : 'live-ware menu-item'}
    aria-pressed={picked}
    onClick={() => livePickItem(item.id)}
  >
    <Casket src={itemImg(item)} small>
      {picked && <span class="live-tick">✓</span>}
    </Casket>
    <b class="cut">{item.name}</b>
    <small>{price}</small>
  </button>
);

function Guests({ show }: Props) {
  const candidates = liveGuestCandidates();
  const invited = candidates.find(({ id }) => id === show.guest);
  return (
    <>
      <Bar title="🎤 直播嘉宾" />
      <p class="screen-note">好感达「热恋」可邀请 · 身份越高越带热度</p>
      {candidates.length ? (
        <div class="live-guests">
          {candidates.map((guest) => (
            <Guest key={guest.id} guest={guest} invited={guest === invited} />
          ))}
        </div>
      ) : (
        <Sheet>
          <p class="tip">
            尚无可邀请的嘉宾——去「家族 · 情感」把伴侣好感培养到热恋（≥50），TA 就会来给你撑场。
          </p>
        </Sheet>
      )}
      {invited && <GuestNote guest={invited} />}
    </>
  );
}

function GuestNote({ guest: { name, prof } }: { guest: GuestCandidate }) {
  const fame = guestFollowers(prof);
  return (
    <p class="screen-note">
      🎤 {name}（{prof.label}） 出席：开播热度 +{fmtHot(fame)}、围观 +{fmtHot(viewersFromFollowers(fame))}
      ，并持续拉高人气。
    </p>
  );
}

const Guest = ({ guest, invited }: { guest: GuestCandidate; invited: boolean }) => (
  <button
    type="button"
    class={invited ? 'sheet live-partner menu-item on' : 'sheet live-partner menu-item'}
    aria-pressed={invited}
    onClick={() => livePickGuest(guest.id)}
  >
    <Photo src={guest.img} name={guest.name} />
    <span>
      <b>
        {guest.name} {guest.gender}
      </b>
      <small>
        <span>{guest.tier} ·</span> <span>{guest.prof.label}</span>
      </small>
      <small>♥ {guest.aff}</small>
      {invited && <em class="chop good">已邀请</em>}
    </span>
  </button>
);

function Fittings() {
  const { live, cash } = game();
  const spent = trafficUsed() >= TRAFFIC_A_WEEK;
  const dear = (cost: number, done: boolean) => !done && cash < cost;
  return (
    <>
      <Bar title="🛠 直播间运营" />
      <p class="screen-note">一次性投入 · 长期生效</p>
      <div class="btn-row live-fittings">
        <Button kind="brass" dear={dear(LIVE_COSTS.shill, live.hired)} onClick={buyLiveShill}>
          {live.hired ? '✓ 已雇托儿' : `雇托儿 ${fmtMoney(LIVE_COSTS.shill)}`}
        </Button>
        <Button kind="brass" dear={dear(LIVE_COSTS.traffic, spent)} onClick={buyLiveTraffic}>
          {spent ? '本周流量已用完' : `买流量 ${fmtMoney(LIVE_COSTS.traffic)}`}
        </Button>
        <Button kind="brass" dear={dear(LIVE_COSTS.cert, live.certified)} onClick={buyLiveCert}>
          {live.certified ? '✓ 已认证' : `认证 ${fmtMoney(LIVE_COSTS.cert)}`}
        </Button>
      </div>
    </>
  );
}
