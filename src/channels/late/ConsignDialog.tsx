import { fmtPercent } from '../../core/figures';
import { fmtMoney } from '../../core/money';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { CHANNEL_BAND, RW_CHANNEL_BAND } from '../../items/price/bands';
import { bandClamp, SINGLE_NET_CAP_NW } from '../../items/price/caps';
import { itemSellPrice } from '../../items/price/sell-price';
import { isRealWorld } from '../../money/realworld';
import type { IconName } from '../../page/icons.table';
import { showOverlay } from '../../page/overlay';
import { Button, Casket, Icon, Panel } from '../../page/parts';
import { viewChanged } from '../../record/changed';
import { own } from '../../record/shape';
import { game } from '../../record/state';
import { auctionQuote258, venueOf, venueRate } from '../auction-quote';
import { AUC_BID_JITTER, estAuction, exposureChance, PREVIEW_WEEKS, proposedReserve } from '../auction-terms';
import { AUCTION_VENUES } from '../auction-venues.table';
import { consignPanelDark } from '../back-rooms';
import { closeConsign, confirmConsign, order } from './consign';
import './consign.css';

const SIGNS: Record<string, IconName> = { public: 'bazaar', fine: 'museum', night: 'lantern' };

/** Opens the consignment form for an item that the auction house accepts. */
export function showConsignDialog(item: Item): void {
  const { auctionVenue = 'fine', rep } = game();
  const last = own(AUCTION_VENUES, auctionVenue);
  const remembered = last && rep >= last.repReq ? auctionVenue : 'fine';
  order._csIt = item;
  consignPanelDark(false);
  pickVenue(item.forged ? 'night' : remembered);
  showOverlay('consignOverlay', () => order._csIt && <OrderForm item={order._csIt} />, closeConsign);
}

/** Selects a venue and suggests a reserve price for it. */
function pickVenue(key: string): void {
  if (!order._csIt) return;
  order._csVenue = key;
  order.csReserve = String(proposedReserve(order._csIt, key));
  viewChanged();
}

/** Selects a venue and remembers it for the next order. */
function csPickVenue(key: string): void {
  game().auctionVenue = key;
  pickVenue(key);
}

function csSetReserve(value: number): void {
  order.csReserve = String(Math.max(0, Math.round(value)));
  viewChanged();
}

const CAPPED = `单件净利受身家规模硬顶（不超过身家 ${fmtPercent(SINGLE_NET_CAP_NW)}），`;

/** Formats a range of two estimates. */
const between = (low: number, high: number): string =>
  low === high ? fmtMoney(low) : `${fmtMoney(low)} ~ ${fmtMoney(high)}`;

function OrderForm({ item }: { item: Item }) {
  const { _csVenue: key } = order;
  const { price, capped } = itemSellPrice(item);
  const estimate = estAuction(item, key, 0);
  const [worst, best] = AUC_BID_JITTER.map((jitter) => auctionQuote258(item, key, 0, jitter)) as [
    Quote,
    Quote,
  ];
  const nets = [worst, best].map(({ net }) => bandClamp(net, 'auction', price)) as [number, number];
  const book = (item.forged && item.genuineValue) || item.trueValue || 0;
  const [low, high] = (isRealWorld() ? RW_CHANNEL_BAND : CHANNEL_BAND).auction;
  const keys = item.forged ? ['night'] : Object.keys(AUCTION_VENUES);
  return (
    <Panel
      title="送拍委托"
      foot={
        <>
          <Warnings item={item} />
          <div class="order-foot">
            <Button onClick={closeConsign}>取消</Button>
            <Button kind="primary" big onClick={confirmConsign}>
              {`确认委托（${PREVIEW_WEEKS}周预展后开拍）`}
            </Button>
          </div>
        </>
      }
    >
      <div class="order-form">
        <div class="order-part">
          <div class="order-item">
            <Casket src={itemImg(item)} small />
            <div class="grow">
              <h3 class={item.name.length > 8 ? 'long' : undefined}>「{item.name}」</h3>
              <p>
                {item.era}　·　可售估值 <b>{fmtMoney(price)}</b>
              </p>
            </div>
          </div>
          {book > price * 1.5 && (
            <p class="order-note">
              账面真值 {fmtMoney(book)}　·　{capped && CAPPED}实际到手以可售估值为准
            </p>
          )}
          <h4>选择场次</h4>
          <div class="venues">
            {keys.map((one) => (
              <Venue key={one} venue={one} />
            ))}
          </div>
        </div>
        <div class="order-part">
          <h4>
            保留价<small>（未达则流拍，仅收图录费）</small>
          </h4>
          <div class="reserve">
            <label class={order.csReserve.length > 6 ? 'long' : undefined}>
              <span>¥</span>
              <input
                id="csReserve"
                inputMode="numeric"
                aria-label="保留价"
                maxLength={12}
                value={order.csReserve}
                onInput={({ currentTarget }) => {
                  order.csReserve = currentTarget.value.replace(/\D/g, '');
                  currentTarget.value = order.csReserve;
                  viewChanged();
                }}
              />
            </label>
            <Button onClick={() => csSetReserve(Number(item.buy) || 0)}>按成本</Button>
            <Button onClick={() => csSetReserve(estimate * 0.6)}>估价6成</Button>
            <Button onClick={() => csSetReserve(estimate)}>估价全额</Button>
          </div>
          <Ruler
            direct={price}
            low={worst.hammer}
            high={best.hammer}
            reserve={Number(order.csReserve) || 0}
            top={
              Math.max(price, ...keys.map((one) => auctionQuote258(item, one, 0, AUC_BID_JITTER[1]).hammer)) *
              1.1
            }
          />
          <div class="order-net">
            <p>
              <span>直接出货参考价</span>
              <b>
                {fmtMoney(price)}
                <small>（即时到账）</small>
              </b>
            </p>
            <p class="after">
              <span>扣佣后到手约</span>
              <b class={nets[1] >= 1_000_000 ? 'long' : undefined}>{between(...nets)}</b>
            </p>
          </div>
        </div>
        <p class="order-note">
          当前场次佣金基准 {fmtPercent(venueRate(venueOf(key)))}（落槌超 2 万部分费率更低）
          {`　·　${PREVIEW_WEEKS}周预展后开拍。`}倍率由八维品相决定，拍卖成交净收入为出货价的 {low}~{high}{' '}
          倍；品相影响竞价。
        </p>
        <p class="order-note">
          {item.forged ? '夜场暗拍以真货行价开拍——行家掌眼，且拍且珍惜。' : '拍卖行只收真品；'}
          佣金随与王经理交情递减，落槌越高超额部分费率越低。保留价设过高可能流拍（仅收图录费）。
        </p>
      </div>
    </Panel>
  );
}

/** Warnings about the risks, shown next to the confirm button. */
const Warnings = ({ item }: { item: Item }) => (
  <div class="order-risks">
    {item.forged && (
      <p class="order-note bad">
        ⚠ 伪造品仅限夜场暗拍：行家掌眼，约 {fmtPercent(exposureChance(item))}{' '}
        概率被当场识破——一旦流拍，此物被打上「流拍」标签、价格暴跌，且夜场从此不再收它。造假等级越高越难被识破。
      </p>
    )}
    {item.risky && <p class="order-note bad">⚠ 此物来路不明，严打期送拍有被查扣罚没之险。</p>}
  </div>
);

type Quote = ReturnType<typeof auctionQuote258>;

const DESC_LENGTH = 14;

function Venue({ venue: key }: { venue: string }) {
  const venue = venueOf(key);
  const { name, repReq, desc } = venue;
  const closed = game().rep < repReq;
  const chosen = key === order._csVenue;
  return (
    <button
      type="button"
      class={`venue ${key}${chosen ? ' on' : ''}`}
      title={desc}
      aria-pressed={chosen}
      disabled={closed}
      onClick={() => csPickVenue(key)}
    >
      <i>
        <Icon name={SIGNS[key] ?? 'auction'} />
      </i>
      <b>{name}</b>
      {closed && <span class="bad">（声望≥{repReq}）</span>}
      <span>{desc.length > DESC_LENGTH ? `${desc.slice(0, DESC_LENGTH)}…` : desc}</span>
      <em>佣金 {fmtPercent(venueRate(venue))}</em>
    </button>
  );
}

interface RulerProps {
  direct: number;
  low: number;
  high: number;
  reserve: number;
  top: number;
}

/** A price scale with the direct sale price, the range of expected hammer prices and the reserve. */
function Ruler({ direct, low, high, reserve, top }: RulerProps) {
  const at = (sum: number) => `${Math.min(99, (sum / top) * 100)}%`;
  return (
    <div class="price-ruler">
      <div class="ruler-top">
        <i style={{ flexBasis: `calc(${at(direct)} - 28px)` }} />
        <span>直接出货</span>
        <span class="good">预估落槌 {between(low, high)}</span>
      </div>
      <div class="brass">
        <i
          class="bids"
          style={{ left: at(low), width: `${(Math.max(high - low, top / 60) / top) * 100}%` }}
        />
        <i class="pin" style={{ left: at(direct) }} />
        <i class="pin own" style={{ left: at(reserve) }} />
      </div>
      <div class="ruler-foot">
        <i style={{ flexBasis: `calc(${at(reserve)} - 40px)` }} />
        <span>保留价 {fmtMoney(reserve)}</span>
      </div>
    </div>
  );
}
