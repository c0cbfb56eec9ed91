import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import type { Item } from '../../items/item';
import { rwPriceBandOf } from '../../items/price/sell-price';
import { findInWarehouse } from '../../items/stock';
import { FX } from '../../page/effects/fx';
import { Button, Icon } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { viewChanged } from '../../record/changed';
import { game } from '../../record/state';
import { companionName, finishPrivAuction, performAuctionAction, type Raise } from './private';
import { findPrivBuyer, PRIV_ACTS, type PrivAct } from './private.table';
import { closeRoom, PlaceCards, room, standing } from './private-parts';
import { PRIV_TERMS } from './private-terms';

export function resumePrivateAuction(): void {
  const { itemId } = game().privAuction;
  Object.assign(room, { page: 'table', item: (itemId && findInWarehouse(itemId)) || null });
}

let pace: ReturnType<typeof setTimeout> | undefined;

/** Shows the raises one after another. A tap anywhere skips to the last one. */
export function watch(raises: Raise[]): void {
  clearTimeout(pace);
  room.raises = raises;
  const each = Math.min(460, 2200 / raises.length);
  const show = () => {
    viewChanged();
    if (!room.raises.length) return;
    SFX.bid();
    if (room.raises.length > 1) {
      pace = setTimeout(() => {
        room.raises = room.raises.slice(1);
        show();
      }, each);
    } else {
      room.raises = [];
    }
  };
  show();
}

/** Skips to the last raise if a tap comes while raises are being shown. */
export function skipToLastRaise(event: Event): void {
  if (room.raises.length < 2) return;
  event.stopPropagation();
  clearTimeout(pace);
  watch(room.raises.slice(-1));
}

function speak(act: PrivAct): void {
  const { left, raises } = performAuctionAction();
  room.said = left ? act.fails.replace('{name}', findPrivBuyer(left)?.name ?? '') : act.works;
  if (left) SFX.leave();
  watch(raises);
}

function dropHammer(): void {
  const end = finishPrivAuction();
  Object.assign(room, { page: 'end', end, raises: [] });
  if (end.sold) {
    SFX.sell();
    FX.gold(end.famous ? 40 : 24);
  } else SFX.fail();
}

/** The price range of a genuine item and its current price; only in the real-world economy. */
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

const BUYERS_LEFT_TEXTS = ['', '就剩一位，', '两位', '三位'];

/** The running auction, and the player's actions. */
export function Table() {
  const { heat, actsLeft, comp, buyers, turn } = game().privAuction;
  const { lead, bid } = standing();
  const leader = findPrivBuyer(lead);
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
              `${BUYERS_LEFT_TEXTS[left]}不出声了。还能开口 ${actsLeft} 次；没人接话，领先的就走。`) ||
            (leader ? '该说的都说了。' : '')}
      </p>
      <div class={busy ? 'room-foot wait' : 'room-foot'}>
        <Button kind="primary" big onClick={dropHammer}>
          {leader && <Icon name="auction" />}
          <span class="sign">{leader ? '落槌' : '散场'}</span>
        </Button>
      </div>
    </>
  );
}

const UNSOLD_TEXTS = {
  nobody: '东西怎么拿来的，怎么拿回去。',
  exposed: '有人把东西翻过来，看了两眼，搁下了：「仿的。」椅子一把接一把往后挪。',
  gone: '东西已经不在你库里，这一槌不作数。',
};

/** The result of the auction. */
export function Ending() {
  const { end, item } = room;
  if (!end) return null;
  const { lead, comp } = game().privAuction;
  return (
    <>
      <PlaceCards />
      {end.sold ? (
        <BidBoard sum={end.bid}>
          <b>{findPrivBuyer(lead)?.name}</b> 得「{item?.name}」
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
            <p>{UNSOLD_TEXTS[end.why]}</p>
            <p>
              保证金 {fmtMoney(PRIV_TERMS.PRIV_AUC_FEE)} 打了水漂，声望 -1
              {comp && `。${companionName(comp)}陪你走回去，一路没说话${end.cooler ? '，交情浅了一分' : ''}`}
            </p>
          </>
        )}
      </div>
      <div class="room-foot">
        <Button kind="primary" big onClick={closeRoom}>
          {end.sold ? '收钱' : '回铺子'}
        </Button>
      </div>
    </>
  );
}
