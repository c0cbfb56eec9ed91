import { likelyCondition } from '../appraisal/likely-condition';
import { fmtPercent, fmtSigned } from '../core/figures';
import { fmtMoney } from '../core/money';
import { itemBusyElsewhere, itemInTour } from '../items/busy';
import { isRareItem } from '../items/catalogue/exclusive';
import { dimStateLabel, initDims } from '../items/condition';
import { DIMS } from '../items/dims.table';
import { cardOf } from '../items/face';
import { markRichBeat } from '../items/highlight';
import type { Item } from '../items/item';
import { otherPlaces } from '../items/places';
import { sellCaptureRisk } from '../items/price/capture';
import { conditionMod, dimPart, raisedBy } from '../items/price/modifiers';
import { netWorth } from '../items/price/net-worth';
import { REP_SALE_WEEK_CAP } from '../items/price/reputation';
import { itemSellPrice } from '../items/price/sell-price';
import { rareConfirmText } from '../items/rare-confirm';
import { inStock, leaveWarehouse } from '../items/stock';
import { appConfirm } from '../page/confirm';
import { feedbackModal } from '../page/feedback';
import { RichText } from '../page/parts';
import { ResultCard } from '../page/ResultCard';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { changed } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { save } from '../record/save';
import { type GameState, game } from '../record/state';
import { bookSale, bookSeizure, saleLesson } from './sale';

/** Sells an item of the warehouse; a rare treasure only after a question. */
export function sellItem(id: string): void {
  const item = inStock(id);
  if (!item) return;
  if (isRareItem(item) && !item.locked) appConfirm(rareConfirmText(item, '卖出'), () => sellItemCore(id));
  else sellItemCore(id);
}

function refusal(item: Item): string | false {
  const name = item.name || '该藏品';
  return (
    (item.locked && '🔒 该藏品已锁定，长按解锁后才能出售') ||
    (itemInTour(item.id) && `「${name}」正在巡展中，巡展结束后方可出售`) ||
    (itemBusyElsewhere(item.id, true) &&
      `「${name}」正在其他处置渠道中（${otherPlaces()}），处置完成前不可出售`)
  );
}

/** Sells it at its price, unless the sale is refused or seized. */
export function sellItemCore(id: string): void {
  const record = game();
  const item = inStock(id);
  if (!item) return;
  const refused = refusal(item);
  if (refused) {
    toast(refused);
    return;
  }
  const { price, tagMod, dimMod } = itemSellPrice(item);
  const risk = sellCaptureRisk(item, price);
  if (risk) {
    const { title, modal } = bookSeizure(record, item, risk);
    changed();
    progressChecks();
    feedbackModal(title, <RichText text={modal} />);
    save();
    return;
  }
  const { profit, famed } = bookSale(record, item, price);
  if (famed) logFame(record, item);
  SFX.sell();
  const worth = netWorth(record);
  if (profit > 0 && worth > 0 && profit > worth * 0.005) markRichBeat('大单');
  const fake = item.authentic ? '' : item.known ? '鉴定为假' : '成色不佳';
  const notes = [
    item.risky && '（来路货，惊险脱手）',
    item.endorsedBy && `（经 ${item.endorsedBy} 题跋背书，溢价 +15%）`,
    tagMod && `（鉴定标签影响 ${fmtSigned(tagMod, fmtPercent)}）`,
    dimMod && `（品相状态影响 ${fmtSigned(dimMod, fmtPercent)}）`,
  ];
  const why = notes.filter(Boolean).join('');
  pushLog('出货', `卖出「${item.name}」，得${fmtMoney(price)}，毛利${fmtMoney(profit)}。${fake}${why}`);
  leaveWarehouse(record, item);
  changed();
  progressChecks();
  const friends = raisedBy(item);
  const note =
    (fake && `${fake}。`) +
    saleLesson(item, price) +
    why +
    (dimMod ? besideOthers(item, dimMod) : '') +
    (friends && `${friends}。`) +
    (famed ? '（眼力受认可，声望 +1）' : '');
  feedbackModal('出货结果', <SaleCard item={item} price={price} note={note} />);
  save();
}

/** So much better or worse than others of its kind is worth a word. */
const FELT = 0.1;

/** What a condition does to the price tells nothing unless one knows what others of its kind gain or lose by it. */
function besideOthers(item: Item, dimMod: number): string {
  const usual = conditionMod(likelyCondition(item.cat, initDims(), !item.marketKind).mean);
  const others = `同类平常 ${fmtSigned(usual, fmtPercent)}，`;
  if (dimMod > usual + FELT) return `${others}这件品相好。`;
  return dimMod < usual - FELT ? `${others}这件差在${worstOf(item).join('、')}。` : '';
}

/** The faults that weigh most on the price, in the words of the appraisal. */
function worstOf({ cat, dims }: Item): string[] {
  const faults = DIMS.map((dim) => {
    const state = dims?.[dim]?.trueState ?? '';
    // Of a genuine piece the age says only how it looks.
    return { name: dim === '年代' ? '不显老' : dimStateLabel(dim, state), weight: dimPart(cat, dim, state) };
  });
  const heaviest = faults.filter(({ weight }) => weight < 0).sort((a, b) => a.weight - b.weight);
  // Two dimensions may call a fault by the same name.
  return [...new Set(heaviest.map(({ name }) => name))].slice(0, 3);
}

function logFame({ rep, repSaleCount }: GameState, { name }: Item): void {
  pushLog('声望', `卖出真品「${name}」，声望 +1（当前 ${rep}，本周 ${repSaleCount}/${REP_SALE_WEEK_CAP}）。`);
}

function SaleCard({ item, price, note }: { item: Item; price: number; note: string }) {
  const paid = Number(item.buy) || 0;
  const profit = price - paid;
  const loss = profit < 0;
  const won = item.authentic ? (['出货成功', 'up'] as const) : (['脱手回血', 'warn'] as const);
  const [seal, sealCls] = loss ? (['出货亏损', 'down'] as const) : won;
  return (
    <ResultCard
      {...cardOf(item)}
      seal={seal}
      sealCls={sealCls}
      rows={[
        { label: '卖出价', value: fmtMoney(price) },
        { label: '收进价', value: fmtMoney(paid) },
        { label: loss ? '亏损' : '毛利', value: fmtMoney(Math.abs(profit)), cls: loss ? 'down' : 'up' },
      ]}
      barPct={(Math.abs(profit) / Math.max(paid, 1)) * 100}
      barDown={loss}
      note={note}
    />
  );
}
