import type { ComponentChildren } from 'preact';
import { consignPanelDark } from '../../channels/back-rooms';
import { fmtPercent } from '../../core/figures';
import { fmtMoney } from '../../core/money';
import { isRareItem } from '../../items/catalogue/exclusive';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { rwPriceBandOf } from '../../items/price/sell-price';
import { rareConfirmText } from '../../items/rare-confirm';
import { inStock } from '../../items/stock';
import { appConfirm } from '../../page/confirm';
import { draw } from '../../page/draw';
import { feedbackModal } from '../../page/feedback';
import { hideOverlay, showOverlay } from '../../page/overlay';
import { Button, Casket, EmptyNote, Growing, Icon } from '../../page/parts';
import { FX } from '../../page/sounds/fx';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { changed } from '../../record/changed';
import { game, perGame } from '../../record/state';
import { PRIV_AUC_REQ_REP, PRIV_TERMS } from '../../warehouse/private-terms';
import { privAuctionTidy } from '../private-end';
import { Mates } from './Mates';
import {
  companionName,
  finishPrivAuction,
  getPrivAuctionCompanions,
  type Offered,
  type PrivEnd,
  privateRefusal,
  privateStock,
  privSpeak,
  type Raise,
  startPrivateAuction,
} from './private';
import { PRIV_ACTS, PRIV_BUYER_TASTE, PRIV_BUYERS, type PrivAct, type PrivBuyerRow } from './private.table';
import './private.css';

/** What the room shows besides the record. */
const room = perGame(
  (): {
    page: 'terms' | 'entry' | 'table' | 'end';
    /** What may be offered, as it was when the player came in. */
    stock: Offered[];
    /** The piece under the lamp, and who will come along. */
    item: Item | null;
    comp: string | null;
    /** The raises still to be seen; the record is ahead of them. */
    raises: Raise[];
    said: string;
    end: PrivEnd | null;
  } => ({ page: 'entry', stock: [], item: null, comp: null, raises: [], said: '', end: null }),
);

/** Opens the private auction: its terms on the first visit, the table if it is running, else the way in. */
export function openPrivateAuction(): void {
  privAuctionTidy();
  const { privAuction } = game();
  Object.assign(room, { raises: [], said: '', end: null });
  if (!privAuction.seen) room.page = 'terms';
  else if (privAuction.active) sitDown();
  else if (!enter()) return;
  consignPanelDark(true);
  renderPrivateAuctionCore();
  showOverlay('consignOverlay');
  SFX.page();
}

function closeRoom(): void {
  room.raises = [];
  hideOverlay('consignOverlay');
  SFX.close();
  if (room.page === 'table') toast('座位给你留着，过了这周就散');
}

function sitDown(): void {
  const { itemId } = game().privAuction;
  Object.assign(room, { page: 'table', item: (itemId && inStock(itemId)) || null });
}

/** Why the door stays shut. */
function turnedAway(): string | undefined {
  const { rep, cash, day, privAuction } = game();
  const fee = PRIV_TERMS.PRIV_AUC_FEE;
  if (rep < PRIV_AUC_REQ_REP) {
    return `守门的没认出你。私密竞拍要声望 ${PRIV_AUC_REQ_REP}，你眼下 ${Math.floor(rep)}。`;
  }
  if (privAuction.lastDay === day) return '这周的场子已经散了，下周再来。';
  if (cash < fee) return `进门先交保证金 ${fmtMoney(fee)}，柜上只有 ${fmtMoney(cash)}。`;
  return undefined;
}

/** Lets the player choose what to bring, or tells him why he can't. */
function enter(): boolean {
  const why = turnedAway();
  if (why) {
    hideOverlay('consignOverlay');
    feedbackModal('私密竞拍', why);
    return false;
  }
  const stock = privateStock();
  const open = stock.find(({ refusal }) => !refusal);
  const comp = getPrivAuctionCompanions().some(({ id }) => id === room.comp) ? room.comp : null;
  Object.assign(room, { page: 'entry', stock, item: open?.item ?? null, comp });
  return true;
}

function readTerms(): void {
  game().privAuction.seen = true;
  changed();
  if (game().privAuction.active) sitDown();
  else if (!enter()) return;
  renderPrivateAuctionCore();
}

/** Takes a piece to the private auction, once the player has agreed to the deposit. */
export function initPrivateAuction(itemId: string): void {
  const item = inStock(itemId);
  const refusal = item && privateRefusal(item);
  if (!item || refusal) {
    if (refusal) toast(refusal);
    return;
  }
  const terms = `保证金 ${fmtMoney(PRIV_TERMS.PRIV_AUC_FEE)}，成交流拍都不退。关门开拍？`;
  appConfirm(
    isRareItem(item) ? rareConfirmText(item, '卖出', terms) : `带「${item.name}」进去。\n\n${terms}`,
    () => {
      const late = inStock(itemId) === item ? privateRefusal(item) : '东西不在库里了';
      if (late) {
        toast(late);
        return;
      }
      const raises = startPrivateAuction(item, room.comp);
      Object.assign(room, { page: 'table', item, said: '' });
      watch(raises);
    },
    undefined,
    { yes: '关门开拍', no: '再想想' },
  );
}

let pace: ReturnType<typeof setTimeout> | undefined;

/** Shows the raises one after the other. A tap anywhere shows the last one. */
function watch(raises: Raise[]): void {
  clearTimeout(pace);
  room.raises = raises;
  const each = Math.min(460, 2200 / raises.length);
  const show = () => {
    renderPrivateAuctionCore();
    if (!room.raises.length) return;
    SFX.bid();
    if (room.raises.length > 1) {
      pace = setTimeout(() => {
        room.raises = room.raises.slice(1);
        show();
      }, each);
    } else {
      room.raises = [];
      renderPrivateAuctionCore();
    }
  };
  show();
}

function hurry(event: Event): void {
  if (room.raises.length < 2) return;
  event.stopPropagation();
  clearTimeout(pace);
  watch(room.raises.slice(-1));
}

const rowOf = (id: string | null | undefined): PrivBuyerRow | undefined =>
  PRIV_BUYERS.find((row) => row.id === id);

function speak(act: PrivAct): void {
  const { left, raises } = privSpeak();
  room.said = left ? act.fails.replace('{name}', rowOf(left)?.name ?? '') : act.works;
  if (left) SFX.leave();
  watch(raises);
}

function knock(): void {
  const end = finishPrivAuction();
  Object.assign(room, { page: 'end', end, raises: [] });
  renderPrivateAuctionCore();
  if (end.sold) {
    SFX.sell();
    FX.gold(end.famous ? 40 : 24);
  } else SFX.fail();
}

/** Draws the room as it stands. */
export function renderPrivateAuctionCore(): void {
  const { page, item } = room;
  draw(
    'consignOverlay',
    <div class={`lamp-room on-${page}`} onClickCapture={hurry}>
      <Scene item={item} />
      <header class="room-title">
        <h1>私密竞拍{item && page !== 'terms' && <small class="cut">{item.name}</small>}</h1>
        {page !== 'end' && (
          <button type="button" title="收起" onClick={closeRoom}>
            <Icon name="x" />
          </button>
        )}
      </header>
      {page === 'terms' && <Terms />}
      {page === 'entry' && <Entry />}
      {page === 'table' && <Table />}
      {page === 'end' && <Ending />}
    </div>,
  );
}

/** Who leads now, as far as the player has seen it. */
const standing = (): { lead: string | null; bid: number } => room.raises[0] ?? game().privAuction;

/** Three round the table and one who got no chair; before the doors close all four are waiting. */
function seats(): { row: PrivBuyerRow; score?: number; out: boolean }[] {
  const { buyers } = game().privAuction;
  if (room.page === 'terms' || room.page === 'entry') return PRIV_BUYERS.map((row) => ({ row, out: false }));
  const seated = buyers.flatMap(({ id, score, out }) => {
    const row = rowOf(id);
    return row ? [{ row, score, out }] : [];
  });
  const missing = PRIV_BUYERS.filter(({ id }) => !buyers.some((buyer) => buyer.id === id));
  return [...seated, ...missing.map((row) => ({ row, out: true }))];
}

const ROOM = 'assets/priv_auction_bg.jpg';

function Scene({ item }: { item: Item | null }) {
  const lead = room.page === 'table' || room.page === 'end' ? standing().lead : null;
  return (
    <div class="table-scene">
      <img src={ROOM} alt="" />
      {seats().map(({ row, out }, place) => (
        <span
          key={row.id}
          class={`sitter chair${place}${row.id === lead ? ' leads' : ''}${out ? ' gone' : ''}`}
        >
          <img src={row.img} alt="" />
        </span>
      ))}
      <img class="table-top" src={ROOM} alt="" />
      <i class="lamp-beam" />
      {item && (
        <span key={item.id} class="lamp-piece">
          <Casket src={itemImg(item)} alt={item.name} />
        </span>
      )}
    </div>
  );
}

/** The cards before the buyers: what each looks at, and how well the piece suits him. */
const PlaceCards = () => (
  <div class="place-cards">
    {seats().map(({ row, score, out }) => (
      <div
        key={row.id}
        class={`place-card${row.id === standing().lead && score !== undefined ? ' leads' : ''}${out ? ' gone' : ''}`}
      >
        <b>{row.name}</b>
        <span>{PRIV_BUYER_TASTE[row.id]?.tag}</span>
        {score !== undefined && (
          <>
            <u class={score >= 0.75 ? 'suits' : score >= 0.5 ? '' : 'poor'}>
              <i style={{ width: fmtPercent(score) }} />
            </u>
            <em>{out ? '走了' : `合意 ${fmtPercent(score)}`}</em>
          </>
        )}
        {score === undefined && out && <em>没有入座</em>}
      </div>
    ))}
  </div>
);

function Terms() {
  const fee = fmtMoney(PRIV_TERMS.PRIV_AUC_FEE);
  return (
    <div class="room-paper">
      <h2>这屋里的规矩</h2>
      <p>一周开一场，一场只上一件。东西得验明了，铺子里能卖到 {fmtMoney(PRIV_TERMS.PRIV_AUC_MIN_VAL)}。</p>
      <p>进门交保证金 {fee}，成交流拍都不退。</p>
      <p>买主四位，坐得下三位。各人只看两样，对了路子，出手就大。</p>
      <p>没人加价了，你还能开三回口。有时候再涨一截，有时候把领先的说走。什么时候落槌，你定。</p>
      <Button kind="primary" big wide onClick={readTerms}>
        明白了
      </Button>
    </div>
  );
}

function Entry() {
  const { stock, item, comp } = room;
  if (!stock.length) {
    return (
      <div class="room-paper">
        <EmptyNote>
          仓库里没有够格的东西。要验明的真品或仿品，能卖到 {fmtMoney(PRIV_TERMS.PRIV_AUC_MIN_VAL)}。
        </EmptyNote>
        <Button wide onClick={closeRoom}>
          回去
        </Button>
      </div>
    );
  }
  return (
    <>
      <PlaceCards />
      <h2 class="room-ask at-pieces">带哪一件进去</h2>
      <div class="piece-strip">
        <Growing list={[...stock]} first={6} step={8}>
          {({ item: one, price, refusal }) => (
            <button
              type="button"
              key={one.id}
              class={one === item ? 'on' : refusal ? 'shut' : undefined}
              title={one.name}
              aria-pressed={one === item}
              onClick={() => choose(one)}
            >
              <Casket src={itemImg(one)} small />
              {fmtMoney(price)}
            </button>
          )}
        </Growing>
      </div>
      <Mates
        people={getPrivAuctionCompanions()}
        chosen={comp}
        onPick={(id) => {
          room.comp = id;
          renderPrivateAuctionCore();
        }}
      />
      <div class="room-foot">
        <Button kind="primary" big disabled={!item} onClick={() => item && initPrivateAuction(item.id)}>
          <span class="sign">入场</span>
          <small>保证金 {fmtMoney(PRIV_TERMS.PRIV_AUC_FEE)}</small>
        </Button>
      </div>
    </>
  );
}

function choose(item: Item): void {
  const refusal = privateRefusal(item);
  if (refusal) {
    toast(refusal);
    return;
  }
  room.item = item;
  SFX.click();
  renderPrivateAuctionCore();
}

/** In the real world the room knows what condition is worth. */
function Band({ item }: { item: Item }) {
  const band = rwPriceBandOf(item);
  if (!band) return null;
  return (
    <p class="room-band">
      八维定价 · 底价 {fmtMoney(band.base)} → 最高 {fmtMoney(band.max)}（当前 {fmtMoney(band.now)}）
    </p>
  );
}

const BidBoard = ({ sum, children }: { sum?: number; children: ComponentChildren }) => (
  <div class="standing-bid">
    <p>{children}</p>
    {sum !== undefined && <strong key={sum}>{fmtMoney(sum)}</strong>}
  </div>
);

const COUNT = ['', '就剩一位', '两位', '三位'];

function Table() {
  const { heat, actsLeft, comp, buyers, turn } = game().privAuction;
  const { lead, bid } = standing();
  const leader = rowOf(lead);
  const busy = room.raises.length > 1;
  const left = buyers.filter(({ out }) => !out).length;
  return (
    <>
      {room.item && <Band item={room.item} />}
      <PlaceCards />
      <p class="room-said">{room.said}</p>
      {leader ? (
        <BidBoard sum={bid}>
          <b>{leader.name}</b> {leader.raises[(turn - room.raises.length + 9) % leader.raises.length]}
        </BidBoard>
      ) : (
        <BidBoard>
          {!left ? '椅子都空了。' : left < buyers.length ? '剩下的都摇头。' : '底价喊了两遍，没人抬头。'}
        </BidBoard>
      )}
      <div class="room-heat">
        场上热度<b>+{heat}%</b>
        <span>
          <i style={{ width: `${Math.min(100, heat * 1.7)}%` }} />
        </span>
        {comp && `${companionName(comp)}在座`}
      </div>
      <div class={busy ? 'room-acts wait' : 'room-acts'}>
        {PRIV_ACTS.map((act) => (
          <Button key={act.id} disabled={!leader || actsLeft < 1} onClick={() => speak(act)}>
            <Icon name={act.icon} />
            {act.name}
          </Button>
        ))}
      </div>
      <p class="room-left">
        {busy
          ? '点一下，直接看最后的价'
          : (leader &&
              actsLeft > 0 &&
              `${COUNT[left]}不出声了。还能开口 ${actsLeft} 次；没人接话，领先的就走。`) ||
            (leader ? '该说的都说了。' : '')}
      </p>
      <div class={busy ? 'room-foot wait' : 'room-foot'}>
        <Button kind="primary" big onClick={knock}>
          {leader && <Icon name="hammer" />}
          <span class="sign">{leader ? '落槌' : '散场'}</span>
        </Button>
      </div>
    </>
  );
}

const WHY = {
  nobody: '东西怎么拿来的，怎么拿回去。',
  exposed: '有人把东西翻过来，看了两眼，搁下了：「仿的。」椅子一把接一把往后挪。',
  gone: '东西已经不在你库里，这一槌不作数。',
};

function Ending() {
  const { end, item } = room;
  if (!end) return null;
  const { lead, comp } = game().privAuction;
  return (
    <>
      <PlaceCards />
      {end.sold ? (
        <BidBoard sum={end.bid}>
          <b>{rowOf(lead)?.name}</b> 得「{item?.name}」
        </BidBoard>
      ) : (
        <BidBoard>
          <span class="room-sign">流拍</span>
        </BidBoard>
      )}
      <div class="room-sum">
        {end.sold ? (
          <>
            <p>
              去掉本钱和保证金，{end.profit < 0 ? '亏' : '净赚'} <b>{fmtMoney(Math.abs(end.profit))}</b>
            </p>
            {end.famous && <p>价翻了一番还多，声望 +1</p>}
            {end.title && <p>得了个名号：{end.title}</p>}
          </>
        ) : (
          <>
            <p>{WHY[end.why]}</p>
            <p>
              保证金 {fmtMoney(PRIV_TERMS.PRIV_AUC_FEE)} 打了水漂，声望 -1
              {comp && `。${companionName(comp)}陪你走回去，一路没说话`}
            </p>
          </>
        )}
      </div>
      <div class="room-foot">
        <Button
          kind="primary"
          big
          onClick={() => {
            hideOverlay('consignOverlay');
            SFX.close();
          }}
        >
          {end.sold ? '收钱' : '回铺子'}
        </Button>
      </div>
    </>
  );
}
