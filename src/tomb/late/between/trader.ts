import { fmtMoney, pay } from '../../../core/money';
import { toast } from '../../../page/toast';
import { game } from '../../../record/state';
import type { RogueRun, ShopGood } from '../../fields';
import { MAX_CREW, propCap } from '../caps';
import { unitOf } from '../prepare/start';
import { done, runIn } from '../record';
import { curio, pactsOf } from '../rows';
import { stage } from '../stage';
import { slotOf } from './curios';
import { advanceNode, gainCurio, trim } from './nodes';
import { redrawShop } from './offers';

/** Pays for something in the tomb, or tells the player that he can't. */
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

/** Why the player can't buy a good, in a word and in a sentence; nothing when he can. */
export function lackForGood(
  run: RogueRun,
  { kind, price }: ShopGood,
): [short: string, full: string] | undefined {
  if (kind === 'prop' && run.props.length >= propCap(run))
    return ['位已满', '消耗品位已满，请先使用或整理；未扣费。'];
  if (game().cash < price) return [fmtMoney(price), `现金不足 ${fmtMoney(price)}`];
  return undefined;
}

/** Buys one of the trader's goods. */
export function buyGoods(place: number): void {
  const run = runIn('shop');
  const good = run?.shop?.[place];
  if (!run || !good || good.bought) return;
  const { kind, id, price } = good;
  stage.tombSfx('coin');
  const lack = lackForGood(run, good);
  if (lack) {
    toast(lack[1]);
    return;
  }
  if (kind === 'crew' && (run.crew.length >= MAX_CREW || run.crew.includes(id))) return;
  const item = kind === 'item' ? curio(id) : undefined;
  if (kind === 'item' && !item) return;
  if (!payInTomb(run, price, '')) return;
  good.bought = true;
  if (item) gainCurio(run, slotOf(item), 'shop');
  else run[kind === 'crew' ? 'crew' : 'props'].push(id);
  trim(run);
  done();
}

/** What other goods cost. */
export const refreshFee = (run: RogueRun): number => Math.round(0.5 * unitOf(run));

/** The traders show what they have, and nothing else. */
export const isMarketShut = (run: RogueRun): boolean => pactsOf(run).some(({ noRefresh }) => noRefresh);

/** Has the trader lay out other goods. */
export function refreshShop(): void {
  const run = runIn('shop');
  if (!run?.shop) return;
  if (isMarketShut(run)) {
    toast('闭市契：本局剩余行商无法刷新。');
    return;
  }
  stage.tombSfx('reroll');
  const fee = refreshFee(run);
  if (!payInTomb(run, fee, `刷新费不足 ${fmtMoney(fee)}`)) return;
  run.shop = redrawShop(run, run.shop, unitOf(run));
  done();
}

export function leaveShop(): void {
  const run = runIn('shop');
  if (!run?.shop) return;
  stage.tombSfx('close');
  run.shop = null;
  advanceNode(run);
}
