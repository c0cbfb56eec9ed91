import { fmtMoney, pay } from '../core/money';
import { addFullRep } from '../items/price/standing';
import { HALL_CAB_GAIN, maxDisplaySlots } from '../museum/slots';
import { upgradeFanfare } from '../page/fanfare';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { INV_GAIN, invCap } from '../shop/shop';
import { CABINET_COST_STEPS, DECOR, type FittingKey, STORAGE_COST_STEPS } from './fittings.table';
import { refreshVisitors } from './week';

/** Fittings with several levels: the prices, and the message when all levels are bought. */
const FITTING_LEVELS: { [key in FittingKey]?: { steps: readonly number[]; full: string } } = {
  storage: { steps: STORAGE_COST_STEPS, full: '库房已扩到最大' },
  cabinet: { steps: CABINET_COST_STEPS, full: '展柜已扩到最大' },
};

/** How many of a fitting the shop has. */
export const decorOwned = (key: FittingKey): number => game().decor[key] || 0;

/** Whether a fitting is at its highest level. */
export const decorFull = (key: FittingKey): boolean =>
  decorOwned(key) >= (FITTING_LEVELS[key]?.steps.length ?? 1);

/** Price of a fitting's next level. */
export function decorCost(key: FittingKey): number {
  const owned = decorOwned(key);
  const { cost } = DECOR[key];
  const { steps } = FITTING_LEVELS[key] ?? {};
  return steps ? (steps[owned] ?? cost * (1 + owned)) : cost;
}

/** Buys a fitting, or says why not. */
export function buyDecor(key: FittingKey): void {
  const record = game();
  const { name, fx } = DECOR[key];
  const ladder = FITTING_LEVELS[key];
  if (decorFull(key)) {
    toast(ladder?.full ?? '已购置');
    return;
  }
  const cost = decorCost(key);
  if (record.cash < cost) {
    toast('现金不够');
    return;
  }
  pay(record, cost);
  const count = decorOwned(key) + 1;
  record.decor[key] = count;
  if (key === 'sign') addFullRep(record, 10);
  pushLog('铺面', FITTING_JOURNAL_TEXTS[key](count));

  refreshVisitors();
  settled();
  upgradeFanfare({
    title: ladder ? `扩 · ${name}` : '装修 · 完工',
    icon: '🛠',
    lv: ladder && count,
    lvMax: ladder?.steps.length,
    name,
    rows: [
      ['效果', fx],
      ['花费', fmtMoney(cost)],
    ],
    tier: ladder && count >= 5 ? 'big' : undefined,
  });
}

/** Journal text for a purchase, by the fitting's new level. */
const FITTING_JOURNAL_TEXTS: Record<FittingKey, (count: number) => string> = {
  sign: () => '金字招牌挂上门楣，街坊抬头就能看见你的字号（声望+10）。',
  counter: () => '换上实木柜台，客人交钱都更爽快了（卖价+3%）。',
  storage: (count) => `库房扩容完成，仓库上限 +${INV_GAIN[count - 1]}（现合计 ${invCap()} 格）。`,
  cabinet: (count) =>
    `玻璃展柜架好，藏馆格子 +${HALL_CAB_GAIN[count - 1]}（现合计 ${maxDisplaySlots()} 格）。`,
};
