import { chance, rand } from '../../core/chance';
import { earn, fmtMoney } from '../../core/money';
import { JADE_TITLE_MAP } from '../../items/catalogue/jade-grades.table';
import { addRep } from '../../items/price/reputation';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { recordOp } from '../../record/record-op';
import { game } from '../../record/state';
import { JADE_COLORS } from '../colors.table';
import type { Stone } from '../fields';
import { JADE_GRADES } from '../grades.table';
import { jadeValueFactor } from '../stall';
import { STONE_GRADE_KEY, STONE_PNG } from '../stones.table';
import { jadeName } from '../tender';
import { dropView } from '../views';
import { roughBuyback, stoneColorEst, stoneKindEst } from './reads';

/** One stone pays at most this many times its price. */
export const JADE_PAYOUT_CAP = 150;

const GREEN_LOSS_CHANCES = [0, 0.2, 0.6];
const STAKES: Readonly<Record<number, number>> = { 3: 1.15, 6: 1.35 };
const STREAK_MAX = 9;
const MAX_REWARDED_STREAK = 8;

export interface CutResult {
  stone: Stone;
  /** Final colour: moss may have destroyed the green. */
  color: number;
  profit: number;
  /** What reduced the value, as text; empty if nothing did. */
  note: string;
}

const findOwnStone = (id: string, cut: boolean): Stone | undefined =>
  game().stones.find((stone) => stone.id === id && !!stone.cut === cut);

/** Cuts the stone in hand and pays out its value at once. Undefined if there is no such uncut stone. */
export function cutStone(id: string): CutResult | undefined {
  const record = game();
  const stone = findOwnStone(id, false);
  if (!stone) return undefined;
  const { cost, tKind, tColor, tBase, tCrack, originName } = stone;
  const eaten = !!JADE_COLORS[tColor]?.green && chance(GREEN_LOSS_CHANCES[stone.cMoss ?? 0] ?? 0);
  const color = eaten ? 0 : tColor;
  const grade = JADE_GRADES[tKind] ?? JADE_GRADES[0];

  const inside = jadeValueFactor(tKind, color, tBase, tCrack);
  const times = (record.jadeMul || 1) * rand(0.85, 1.15) * (STAKES[record.gambleStake ?? 1] ?? 1);
  const streak = 1 + 0.05 * Math.min(record.jadeStreak || 0, MAX_REWARDED_STREAK);
  const value = Math.min(Math.round(cost * inside * times * streak), Math.round(cost * JADE_PAYOUT_CAP));
  const profit = value - cost;
  const win = profit > 0;
  Object.assign(stone, { cut: true, grade: jadeName(tKind, color), value });

  const { stats } = record;
  earn(record, value);
  record.totalProfit += profit;
  record.stones = record.stones.filter((other) => other !== stone);
  stats.cut = (stats.cut || 0) + 1;
  stats.bestGrade = Math.max(stats.bestGrade || 0, tKind);
  if (win) {
    stats.win = (stats.win || 0) + 1;
    record.jadeStreak = Math.min((record.jadeStreak || 0) + 1, STREAK_MAX);
  } else {
    addRep(record, -1);
    record.jadeStreak = 0;
  }
  recordOp('stone', { win });

  let note = tCrack === 2 ? ' 一刀下去大裂贯穿，价值被腰斩！' : '';
  if (eaten) note += ' 癣吃绿，原本的绿意竟被吃没了。';
  if (!note && !win && tKind >= 2) note = ' 种到了，底子/裂却拉了胯，亏了。';
  const from = originName ? `（${originName.replace(/场口$/, '')}场口）` : '';
  pushLog('赌石', `一刀切下${from}——${stone.grade}！${grade.desc}${note} 落袋${fmtMoney(value)}。`);
  settled();
  return { stone, color, profit, note: note.trim() };
}

/** Classifies a cut stone by its grade alone. */
export function stoneClassify(stone?: Pick<Stone, 'tKind' | 'grade'> | null) {
  if (!stone?.grade) return { cat: 'unknown', label: '', tier: '', win: false, high: false };
  if (stone.tKind < 2) return { cat: 'bust', label: '垮了', tier: '低档货', win: false, high: false };
  const high = stone.tKind > 2;
  return high
    ? { cat: 'high', label: '涨 · 高档', tier: '高档货', win: true, high }
    : { cat: 'low', label: '涨 · 低档', tier: '低档货', win: true, high };
}

/** Label and CSS class for a cut stone, by its profit. */
export function sealOf({ cost, value }: Pick<Stone, 'cost' | 'value'>): {
  seal: string;
  cls: 'up' | 'warn' | 'down';
} {
  const profit = value - cost;
  if (profit > 0) return { seal: profit >= cost ? '大涨' : '小赚', cls: 'up' };
  return value >= 0.8 * cost ? { seal: '平手', cls: 'warn' } : { seal: '垮了', cls: 'down' };
}

/** Awards the title for one of the best grades; `fresh` tells whether it is new. Null if the grade has none. */
export function grantJadeTitle({ tKind }: Pick<Stone, 'tKind'>): { name: string; fresh: boolean } | null {
  const title = JADE_TITLE_MAP[tKind];
  if (!title) return null;
  const record = game();
  record.titles ??= [];
  const fresh = !record.titles.includes(title.id);
  if (fresh) record.titles.push(title.id);
  return { name: title.name, fresh };
}

/** Sells a stone that is already cut. */
export function sellStone(id: string): Stone | undefined {
  const record = game();
  const stone = findOwnStone(id, true);
  if (!stone) return undefined;
  const { cost, value } = stone;
  earn(record, value);
  record.totalProfit += value - cost;
  record.stones = record.stones.filter((other) => other !== stone);
  recordOp('stoneSell');
  pushLog('赌石', `将「${stone.grade}」原石转手，得${fmtMoney(value)}，净赚${fmtMoney(value - cost)}。`);
  settled();
  return stone;
}

/** Sells the uncut stone in hand to another dealer. Returns what he paid, the gain, and the stone's cost. */
export function sellRough(id: string): { price: number; gain: number; cost: number } | undefined {
  const record = game();
  const stone = findOwnStone(id, false);
  if (!stone) return undefined;
  const price = roughBuyback(stone);
  const { cost } = stone;
  const gain = price - cost;
  earn(record, price);
  record.stones = record.stones.filter((other) => other !== stone);
  dropView(id);
  recordOp('stoneSell');
  const outcome = gain >= 0 ? `落袋+${fmtMoney(gain)}` : `止损${fmtMoney(gain)}`;
  pushLog('赌石', `把原石转手给同行，回笼${fmtMoney(price)}（成本${fmtMoney(cost)}，${outcome}）。`);
  settled();
  return { price, gain, cost };
}

/** Average factor for the base (底子) and cracks, which no reading shows. */
const AVERAGE_HIDDEN_FACTOR = 0.855 * 0.793;

/** The payout that the readings suggest. */
export function stoneEV(stone: Stone): number {
  const { cost } = stone;
  const grade = JADE_GRADES[stoneKindEst(stone)] ?? JADE_GRADES[0];
  const color = JADE_COLORS[stoneColorEst(stone)]?.mul ?? 1;
  const value = cost * grade.mult * color * AVERAGE_HIDDEN_FACTOR * (game().jadeMul || 1);
  return Math.min(Math.round(value), Math.round(cost * JADE_PAYOUT_CAP));
}

/** Image of a stone: by grade, whatever the colour, else by `tier`. */
export function stoneArt(stone?: Partial<Stone> | null): string {
  const grade = STONE_GRADE_KEY[stone?.tKind ?? -1];
  if (grade) return STONE_PNG[grade];
  if (stone?.cut) return STONE_PNG.brick;
  const { tier = 'rough' } = stone ?? {};
  return tier in STONE_PNG ? STONE_PNG[tier as keyof typeof STONE_PNG] : STONE_PNG.rough;
}
