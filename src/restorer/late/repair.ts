import { clamp } from '../../core/chance';
import { fmtMoney, pay } from '../../core/money';
import { refuse } from '../../core/refusal';
import type { Item } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { findInWarehouse, leaveWarehouse } from '../../items/stock';
import { game } from '../../record/state';
import { canDamage, dmgLevelOf, matKind } from '../damage';
import type { Material } from '../damage.table';
import type { RepairJob } from '../fields';
import { rand, uid } from '../luck';
import { fwScale, money261 } from '../money';
import { data, log, stat, statOf } from '../record';
import {
  ratioAfterFailure,
  ratioAfterOverRestoration,
  tagsWithOverRestoration,
  undamagedValue,
} from '../returns';
import { available } from './available';
import { commit } from './commit';
import { MAT_PLAN, type PlanText } from './craft.table';
import { guard } from './may-act';
import {
  MASTER_OF,
  MODE_OF,
  plans,
  type RepairMaster,
  type RepairMode,
  type RepairPlan,
} from './methods.table';
import { ui } from './ui';

/** Maximum number of pieces that are being restored at the same time. */
export const MAX_ACTIVE_REPAIRS = 2;

/** A repair method for one piece, with its price and forecast. */
export interface RepairOption extends RepairPlan {
  fee: number;
  chance: number;
  /** Share that is intact after a success. */
  target: number;
  noGain: boolean;
  overP: number;
  modeId: string;
  masterId: string;
  /** Selling price after a success, after over-restoration, and after a failure. */
  up: number;
  overValue: number;
  down: number;
}

/** Whether a piece is damaged and can be restored: not a second time, and not after it was fed to a stone. */
export const damaged = (item: Item): boolean =>
  canDamage(item) && !!item.damage261 && !item.damage261.treated && !item.dsDrained;

/** Name and description of a method for this material. */
export function planTextOf(family: Material, i: number): PlanText {
  const { name, desc } = plans[i] as RepairPlan;
  return (MAT_PLAN[family] ?? MAT_PLAN.misc)[i] ?? [name, desc];
}

export const curMode = (): RepairMode => MODE_OF[ui.mode] ?? (MODE_OF.std as RepairMode);
export const curMaster = (): RepairMaster => MASTER_OF[ui.master] ?? (MASTER_OF.chen as RepairMaster);

/** What each method would cost and bring with the chosen restorer and approach. */
export function repairOptions(item: Item): RepairOption[] {
  const { damage261: damage } = item;
  if (!damage || !damaged(item)) return [];
  const mode = curMode();
  const master = curMaster();
  const now = money261(damage.ratio);
  const price = itemSellPrice(item).price;
  const scale = fwScale();
  const family = matKind(item);
  const skill = Math.min(0.04, 0.004 * statOf('restored')) - (dmgLevelOf(item).id === 'heavy' ? 0.05 : 0);
  const sound = undamagedValue(item, { ...damage, ratio: now });
  const priceAt = (ratio: number, changes: Partial<Item> = {}) =>
    itemSellPrice({ ...item, trueValue: Math.round(sound * ratio), ...changes }).price;
  const down = priceAt(ratioAfterFailure(now));
  const overValue = priceAt(ratioAfterOverRestoration(now), { tags: tagsWithOverRestoration(item) });

  return plans.map((plan, i) => {
    const [name, desc] = planTextOf(family, i);
    const target = Math.max(now, Math.min(plan.cap, now + plan.gain * mode.gainMul));
    const worth = Math.max(money261(item.trueValue), Math.round(sound * target));
    return {
      ...plan,
      name,
      desc,
      fee: Math.round(Math.max(plan.min * scale, price * plan.rate) * master.feeMul * mode.feeMul),
      chance: clamp(plan.p + master.chanceAdd + mode.chanceAdd + skill, 0.05, 0.98),
      target,
      noGain: target <= now + 1e-9,
      gain: Math.round(Math.max(0, target - now) * 1000) / 1000,
      overP: mode.overP,
      modeId: mode.id,
      masterId: master.id,
      up: itemSellPrice({ ...item, trueValue: worth }).price,
      overValue,
      down,
    };
  });
}

/** Sends a piece to a restorer. The fee is paid at once; the piece leaves the warehouse until it is done. */
export function startRepair(id: string, planId: string, modeId?: string, masterId?: string): RepairJob {
  guard();
  if (modeId) ui.mode = modeId;
  if (masterId) ui.master = masterId;
  const save = game();
  const record = data();
  const item = findInWarehouse(id);
  const mode = curMode();
  const master = curMaster();
  if (!item || !available(item) || !damaged(item) || !item.known || !item.authentic) {
    return refuse('需一件已鉴明为真的受损器物，且未被占用');
  }
  const option = repairOptions(item).find((offer) => offer.id === planId);
  if (save.rep < master.rep) refuse(`声望不足以请动「${master.name}」`);
  if (!option || save.rep < option.rep) return refuse('声望不足，暂不能采用此工法');
  if (option.noGain) refuse('此件已达到该工法上限，无需付费重复处理；请另选工法或保留原状');
  if (record.workshop.length >= MAX_ACTIVE_REPAIRS) refuse('修复师同时最多接两件');
  const { fee, chance, target, overP } = option;
  if (save.cash < fee) refuse('现金不足以支付工费');

  const before = money261(item.damage261?.ratio);
  const ok = rand() < chance;
  const job: RepairJob = {
    id: uid(),
    item,
    plan: option.name,
    start: save.day,
    due: save.day + option.weeks,
    fee,
    ok,
    ratio: ok ? target : ratioAfterFailure(before),
    ownerId: item.id,
    beforeRatio316: before,
    mode: mode.id,
    modeName: mode.name,
    master: master.id,
    masterName: master.name,
    overP,
  };
  pay(save, fee);
  item.purchaseCost261 ??= money261(item.buy);
  item.buy = money261(item.buy) + fee;
  item.repairCost261 = money261(item.repairCost261) + fee;
  leaveWarehouse(save, item);
  record.workshop.push(job);
  stat('repairSpend', fee);
  log(
    '送修',
    `${item.name} · ${job.plan}（${mode.name} · ${master.name}），工费 ${fmtMoney(fee)} 已计入物品成本，第 ${job.due} 周交还。`,
  );
  commit();
  return job;
}
