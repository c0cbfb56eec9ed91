import { fmtMoney, pay } from '../../../core/money';
import { toast } from '../../../page/toast';
import { settled } from '../../../record/changed';
import { game } from '../../../record/state';
import type { RogueRun } from '../../fields';
import { MAX_CREW, propCap } from '../caps';
import { priceUnitOf } from '../prepare/start';
import { runInPhase } from '../record';
import { curio, pactsOf } from '../rows';
import { stage } from '../stage';
import { slotOf } from './curios';
import { advanceNode, gainCurio, trim } from './nodes';
import { redrawShop } from './offers';

/** Pays for something in the tomb. If the cash doesn't suffice, shows `refusal` and returns false. */
export function payInTomb(run: RogueRun, price: number, refusal: string): boolean {
  const save = game();
  if (save.cash < price) {
    toast(refusal);
    return false;
  }
  pay(save, price);
  run.spent += price;
  return true;
}

export function buyGoods(place: number): void {
  const run = runInPhase('shop');
  const good = run?.shop?.[place];
  if (!run || !good || good.bought) return;
  const { kind, id, price } = good;
  stage.tombSfx('coin');
  if (kind === 'prop' && run.props.length >= propCap(run)) {
    toast('消耗品位已满，请先使用或整理；未扣费。');
    return;
  }
  if (kind === 'crew' && (run.crew.length >= MAX_CREW || run.crew.includes(id))) return;
  const item = kind === 'item' ? curio(id) : undefined;
  if (kind === 'item' && !item) return;
  if (!payInTomb(run, price, `现金不足 ${fmtMoney(price)}`)) return;
  good.bought = true;
  if (item) gainCurio(run, slotOf(item), 'shop');
  else run[kind === 'crew' ? 'crew' : 'props'].push(id);
  trim(run);
  settled();
}

export const refreshFee = (run: RogueRun): number => Math.round(0.5 * priceUnitOf(run));

/** Pays the trader to refresh his goods. */
export function refreshShop(): void {
  const run = runInPhase('shop');
  if (!run?.shop) return;
  if (pactsOf(run).some(({ noRefresh }) => noRefresh)) {
    toast('闭市契：本局剩余行商无法刷新。');
    return;
  }
  stage.tombSfx('reroll');
  const fee = refreshFee(run);
  if (!payInTomb(run, fee, `刷新费不足 ${fmtMoney(fee)}`)) return;
  run.shop = redrawShop(run, run.shop, priceUnitOf(run));
  settled();
}

export function leaveShop(): void {
  const run = runInPhase('shop');
  if (!run?.shop) return;
  stage.tombSfx('close');
  run.shop = null;
  advanceNode(run);
}
