import { rand, randInt } from '../core/chance';
import { newId } from '../core/ids';
import { repEff } from '../items/price/standing';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { JADE_COLORS } from './colors.table';
import type { GongpanLot } from './fields';
import { JADE_GRADES, TENDER_ODDS } from './grades.table';
import { jadeValueFactor, wpick } from './stall';

/** Name of jade by grade and colour; colourless jade has only its grade. */
export const jadeName = (kind: number, color: number): string =>
  `${JADE_GRADES[kind]?.name ?? ''}${(color && JADE_COLORS[color]?.name) || ''}`;

/** Generates a lot of opened jade; a higher `tier` makes it more valuable. */
export function genGongpanLot(tier: number): GongpanLot {
  const kind = wpick(TENDER_ODDS.kind);
  const color = wpick(JADE_COLORS.map(({ tender }) => tender));
  const base = wpick(TENDER_ODDS.base);
  const crack = wpick(TENDER_ODDS.crack);
  const price = (500 + 300 * tier) * jadeValueFactor(kind, color, base, crack);
  const trueValue = Math.round(price * (game().jadeMul || 1) * rand(0.92, 1.08));
  return {
    id: newId('gp'),
    name: `${jadeName(kind, color)}明料`,
    kind,
    color,
    base,
    crack,
    trueValue,
    rivalBid: Math.round(trueValue * rand(0.6, 0.95)),
    est: Math.round(trueValue * rand(0.78, 1.12)),
    yourBid: null,
    won: false,
  };
}

/** Opens the public tender, unless one is still open. */
export function openGongpan(): void {
  const save = game();
  if (save.gongpan.length) return;
  const tier = Math.floor(repEff() / 6);
  const count = randInt(3, 5);
  save.gongpan = Array.from({ length: count }, () => genGongpanLot(tier));
  pushLog('公盘', `翡翠公盘开标在即，放出 ${count} 件明料暗标，去赌石坊出价竞买。`);
}
