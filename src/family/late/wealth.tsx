import type { ComponentChildren } from 'preact';
import { earn, fmtMoney, pay } from '../../core/money';
import { CRIT_GRACE } from '../../economy/cash-health';
import { shopRent } from '../../economy/running-costs';
import { addMerit, addRep, MERIT_CHARITY_FIRST, MERIT_CHARITY_REPEAT } from '../../items/price/reputation';
import { charityTotal } from '../../money/charity';
import { WEALTH, type WealthEntry } from '../../money/wealth.table';
import { appConfirm } from '../../page/confirm';
import { FX } from '../../page/effects/fx';
import { feedbackModal, isFeedbackOpen } from '../../page/feedback';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { progressChecks } from '../../record/progress';
import { game } from '../../record/state';
import { checkMilestoneTreasure } from '../../story/milestones';
import { startCharityWatch } from '../karma';
import { renderWealth } from './album';
import { BOTH_OWNED_TEXT, TOP_PURCHASE_STORIES } from './handover.table';
import { netWorthText } from './worth';

export type WealthCat = 'love' | 'estate' | 'cars' | 'charity';
export type AssetCat = 'estate' | 'cars';

/** Resale value of estates and cars, as a share of their price. */
export const ASSET_SELL_RATE = 0.3;

export const resaleOf = ({ price }: WealthEntry): number => Math.round(price * ASSET_SELL_RATE);

const ASSET_WORDS = {
  estate: { tag: '房产', bought: '🏠 置下房产', sold: '🏠 房产出手' },
  cars: { tag: '车产', bought: '🚗 添了车产', sold: '🚗 车产出手' },
} as const;

/** The result dialog of a purchase. */
interface PurchaseResult {
  title: string;
  body: ComponentChildren;
  noble?: boolean;
}

/** Meets a partner, buys an estate or a car, or makes a donation. */
export function buyWealth(cat: WealthCat, id: string): void {
  // Ignores a double tap: the last purchase's dialog is still open.
  if (isFeedbackOpen()) return;
  const record = game();
  const { wealth } = record;
  if (cat === 'love' && !wealth.orientation) {
    feedbackModal('请先选择取向', '进入情感页选择你的取向后再结识伴侣。', '知道了');
    return;
  }
  const rows = cat === 'love' ? [...WEALTH.loveM, ...WEALTH.loveF] : WEALTH[cat];
  const row = rows.find((entry) => entry.id === id);
  if (!row) return;
  if (cat === 'love' && [...wealth.loveM, ...wealth.loveF].includes(id)) {
    toast('已经结识过了');
    return;
  }
  if (record.cash < row.price) {
    feedbackModal('现金不足', '手头钱不够，先去铺子里赚一笔吧。', '知道了');
    return;
  }
  const owned = wealth[cat === 'love' ? (WEALTH.loveM.includes(row) ? 'loveM' : 'loveF') : cat];
  const first = !owned.includes(id);
  pay(record, row.price);
  owned.push(id);
  const { title, body, noble } =
    cat === 'love' ? meet(row) : cat === 'charity' ? give(row, first) : acquire(cat, row);
  feedbackModal(
    title,
    <>
      {body}
      <p class="tip">{netWorthText()}</p>
      <PurseWarning />
    </>,
    '收下',
    renderWealth,
    noble,
  );
  settled();
  progressChecks();
}

const Told = ({ price, text, note }: { price: number; text: string; note: string }) => (
  <>
    <p>
      你花费 <b>{fmtMoney(price)}</b>，{text}
    </p>
    <p class="tip">{note}</p>
  </>
);

function meet({ id, name, tier, price }: WealthEntry): PurchaseResult {
  const { loveAff, loveAffEv } = game().wealth;
  loveAff[id] ??= 0;
  loveAffEv[id] ??= [];
  SFX.befriend();
  pushLog('情感', `你花 ${fmtMoney(price)} 与${name}（${tier}）结识——银子花出去了，人情赚回来。`);
  const note = '这笔钱是花掉的排场，身家只减不增。';
  return {
    title: '💞 情感结识',
    body: <Told price={price} text={`与${name}（${tier}）结识了。`} note={note} />,
  };
}

function give({ name, price, rep = 0 }: WealthEntry, first: boolean): PurchaseResult {
  const record = game();
  addMerit(record, first ? MERIT_CHARITY_FIRST : MERIT_CHARITY_REPEAT);
  startCharityWatch();
  if (first) addRep(record, rep);
  SFX.achieve();
  const fame = first ? `声望+${rep}` : '重复捐助，不加声望';
  pushLog('慈善', `捐助「${name}」${fmtMoney(price)}（${fame}）。累计行善 ${fmtMoney(charityTotal())}。`);
  checkMilestoneTreasure(600);
  return {
    title: '🤝 慈善捐助',
    body: first ? (
      <Told
        price={price}
        text={`捐助了「${name}」，声望 +${rep}。`}
        note="这是首次捐助，声望仅此一次加；日后仍可捐，但不再加声望，纯行善积德。"
      />
    ) : (
      <Told
        price={price}
        text={`又为「${name}」捐了一笔。`}
        note="声望只在头一回加，此后纯是行善积德——但善名护身，麻烦少找上门。"
      />
    ),
  };
}

function acquire(cat: AssetCat, row: WealthEntry): PurchaseResult {
  const { id, name, price } = row;
  const { tag, bought } = ASSET_WORDS[cat];
  SFX.buy();
  pushLog(tag, `购入「${name}」，花去 ${fmtMoney(price)}。`);
  const handover = TOP_PURCHASE_STORIES[id];
  if (!handover) {
    const note = `实产计入身家，日后急用钱可 3 折转手（${fmtMoney(resaleOf(row))}）。`;
    return { title: bought, body: <Told price={price} text={`购入了「${name}」。`} note={note} /> };
  }
  SFX.jackpot();
  FX.celebrate({ big: true });
  const { estate, cars } = game().wealth;
  const all = estate.includes('e12') && cars.includes('c12');
  const story = handover.story.map((part) => part.replace('{price}', fmtMoney(price)));
  return {
    title: handover.title,
    noble: true,
    body: (
      <div class="handover">
        {[...story, ...(all ? [BOTH_OWNED_TEXT] : [])].map((part) => (
          <p key={part}>{part}</p>
        ))}
      </div>
    ),
  };
}

/** Warns if a purchase leaves less cash than three weeks of rent. */
function PurseWarning() {
  const { cash } = game();
  const rent = shopRent();
  if (cash >= 3 * rent) return null;
  return (
    <p class="purse-warning bad">
      {cash < rent
        ? `⚠ 手头只剩 ${fmtMoney(cash)}，已不够下周店租 ${fmtMoney(rent)}！打烊后将进入「江湖救急」，${CRIT_GRACE} 周内翻不了身，铺面就要关张。`
        : `⚠ 只剩 ${fmtMoney(cash)} 活钱，撑不了几周店租，当心资金链断了。`}
    </p>
  );
}

/** Sells one copy of an estate or a car, after confirmation. */
export function sellWealth(cat: WealthCat, id: string): void {
  if (cat !== 'estate' && cat !== 'cars') {
    toast('只有房产、车产能转手');
    return;
  }
  const row = WEALTH[cat].find((entry) => entry.id === id);
  if (!game().wealth[cat].includes(id)) toast('你并未持有此项');
  else if (row) {
    const back = resaleOf(row);
    const question = `卖掉「${row.name}」？二手只作价 3 折，到手 ${fmtMoney(back)}，亏掉 ${fmtMoney(row.price - back)}。`;
    appConfirm(question, () => sellCopy(cat, row));
  }
}

function sellCopy(cat: AssetCat, row: WealthEntry): void {
  const record = game();
  const owned = record.wealth[cat];
  const at = owned.indexOf(row.id);
  if (at < 0) return;
  const { name, price } = row;
  const back = resaleOf(row);
  const [got, full, lost] = [back, price, price - back].map(fmtMoney);
  const { tag, sold } = ASSET_WORDS[cat];
  owned.splice(at, 1);
  earn(record, back);
  SFX.sell();
  pushLog(tag, `转手「${name}」，3 折出手得 ${got}（原价 ${full}，折损 ${lost}）。`);
  feedbackModal(
    sold,
    <>
      <p>
        「{name}」已转手，到手 <b>{got}</b>（原价 {full}，3 折折损 {lost}）。
      </p>
      <p class="tip">{netWorthText()}</p>
    </>,
    '收下',
    renderWealth,
  );
  settled();
}
