import { earn, fmtMoney, pay } from '../../core/money';
import { refuse } from '../../core/refusal';
import { dimStateTone } from '../../items/condition';
import type { Item } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { findInWarehouse, leaveWarehouse } from '../../items/stock';
import { saveDeferred } from '../../record/save';
import { game } from '../../record/state';
import { bookSale } from '../../warehouse/sale';
import { failContract } from '../contracts';
import type { Commission, ContractRules } from '../fields';
import { uid } from '../luck';
import { fwScale, money261 } from '../money';
import { retireLocal316 } from '../old-contracts';
import { data, log, stat } from '../record';
import { available } from './available';
import {
  CONTRACT_RULES316,
  type CommissionKind,
  KIND,
  kinds,
  legacyClassicsNames316,
} from './collectors.table';
import { commit } from './commit';
import { guard } from './may-act';

/** Maximum number of active commissions. */
export const MAX_ACTIVE_COMMISSIONS = 2;

/** Copies the requirements for one commission, so that later changes to the table don't affect it. */
export function newContractRules316(kind: string): ContractRules | null {
  const rules = CONTRACT_RULES316[kind];
  return rules ? JSON.parse(JSON.stringify(rules)) : null;
}

/** Returns this week's offers, and creates them in a new week; offers that weren't accepted expire. */
export function board(): Commission[] {
  const record = data();
  const { day, rep } = game();
  if (record.boardWeek === day) {
    for (const offer of record.board) {
      if (!offer.accepted) offer.requirements316 ??= newContractRules316(offer.kind);
    }
    return record.board;
  }
  const asking = kinds.filter((row) => !row.local);
  const known = asking.filter((row) => rep >= row.rep);
  const scale = fwScale();
  record.boardWeek = day;
  record.board = (known.length ? known : asking.slice(0, 1)).map((row) => newOffer(row, scale));
  saveDeferred();
  return record.board;
}

const newOffer = (row: CommissionKind, scale: number): Commission => ({
  kind: row.id,
  name: row.name,
  rep: row.rep,
  min: Math.max(200, Math.round(row.min * scale)),
  budget: Math.round(row.budget * scale),
  deposit: Math.max(100, Math.round(row.deposit * scale)),
  weeks: row.weeks,
  id: uid(),
  week: game().day,
  client: row.client,
  accepted: false,
  requirements316: newContractRules316(row.id),
});

export const activeContracts = (): Commission[] =>
  data().contracts.filter(({ status }) => status === 'active');

/** Accepts an offer; the deposit is paid at once. */
export function accept(id: string): Commission {
  guard();
  const record = game();
  const offer = board().find((other) => other.id === id);
  if (!offer || offer.accepted) return refuse('委托已经接取或过期');
  if (activeContracts().length >= MAX_ACTIVE_COMMISSIONS) refuse('同时最多承接两份委托');
  if (record.rep < offer.rep) refuse('声望不足');
  offer.deposit = money261(offer.deposit);
  if (money261(record.cash) < offer.deposit) refuse('保证金不足');
  offer.accepted = true;
  record.cash = money261(record.cash);
  pay(record, offer.deposit);
  const contract: Commission = { ...offer, status: 'active', due: record.day + money261(offer.weeks) };
  data().contracts.push(contract);
  log(
    '接取委托',
    `${contract.client}求购${contract.name}，保证金 ${fmtMoney(contract.deposit)}，第 ${contract.due} 周前可交付。`,
  );
  commit();
  return contract;
}

export interface Assessment {
  ok: boolean;
  reason: string;
}

/** Whether an item meets a commission's requirements, or else the first reason why not. */
export function contractAssessment316(contract: Commission | undefined, item: Item | undefined): Assessment {
  const reason = firstUnmetRequirement(contract, item);
  return { ok: !reason, reason: reason ?? '符合验收清单' };
}

export const match = (contract: Commission, item: Item): boolean => contractAssessment316(contract, item).ok;

/**
 * Returns the first unmet requirement, in an order that reveals nothing unknown to the player; the price comes last.
 */
function firstUnmetRequirement(contract: Commission | undefined, item: Item | undefined): string | undefined {
  const kind = contract && KIND[contract.kind];
  if (!kind || !item) return '请选择藏品';
  if (!available(item)) return '藏品已锁定或正被其他渠道占用';
  if (!item.known) return '须先鉴明真伪';
  if (!item.authentic || item.forged || item.risky) return '仅收来源清楚的真品';
  if (item.damage261 && !item.damage261.treated) return '受损器物须先完成修复';
  if (kind.local && !item.provenance261) return '旧约要求原下乡来源';
  if (kind.cats && !kind.cats.includes(item.cat)) return '品类不符';
  const { requirements316: rules } = contract;
  const names = kind.names && !rules ? legacyClassicsNames316 : kind.names;
  if (names && !names.some((word) => item.name.includes(word))) {
    return rules ? '须为碑帖、信札或清单中的旧纸本文献' : '须为原约约定的古籍、碑帖或旧抄本';
  }
  const era = item.trueEra || item.era || '';
  if (rules?.eras?.length && !rules.eras.some((name) => era.includes(name))) {
    return `年代不符：需 ${rules.eras.join(' / ')}`;
  }
  const poor = rules?.dims?.find((dim) => {
    const entry = item.dims?.[dim];
    return !entry || dimStateTone(dim, entry.trueState) === 'bad';
  });
  if (poor) return `${poor}未达中等`;
  const min = money261(contract.min);
  const budget = money261(contract.budget);
  const { price } = itemSellPrice(item);
  return price < min || price > budget ? `当前估值须在 ${fmtMoney(min)}～${fmtMoney(budget)}` : undefined;
}

/** The requirements as one line of text. */
export function contractRulesText316({ kind, requirements316: rules }: Commission): string {
  if (!rules) {
    return kind === 'local'
      ? '历史来源约：需原下乡来源藏品，可无损退约。'
      : '旧约：按签约时的品类、估值与真伪要求验收。';
  }
  const eras = rules.eras?.length ? `年代 ${rules.eras.join(' / ')}；` : '';
  return eras + (rules.dims?.length ? `${rules.dims.join('、')}均须中等及以上。` : '');
}

/** The collector's payment for an item: 8% above its selling price, up to the budget. */
export const paymentFor = ({ budget }: Commission, item: Item): number =>
  Math.max(0, Math.min(money261(budget), Math.round(money261(itemSellPrice(item).price) * 1.08)));

/** Delivers an item for a commission, and returns the payment. */
export function deliver(id: string, itemId: string): number {
  guard();
  const record = game();
  const contract = data().contracts.find((other) => other.id === id);
  const item = findInWarehouse(itemId);
  if (contract?.status !== 'active' || record.day > money261(contract.due)) {
    return refuse('委托已结算或逾期');
  }
  const { ok, reason } = contractAssessment316(contract, item);
  if (!ok || !item) return refuse(reason);
  const payment = paymentFor(contract, item);
  const deposit = money261(contract.deposit);
  const cost = money261(item.buy);
  leaveWarehouse(record, item);
  Object.assign(contract, { status: 'done', itemName: item.name, paid: payment });
  earn(record, deposit);
  bookSale(record, item, payment, 'collector');
  stat('commissions');
  if (item.restoration261 && payment > cost) stat('repairDeals');
  log(
    '委托交付',
    `${item.name}验收通过，货款 ${fmtMoney(payment)}，另退保证金 ${fmtMoney(deposit)}。物品成本 ${fmtMoney(cost)}（含已付修复费）。`,
  );
  commit();
  return payment;
}

/** Cancels an accepted commission. */
export function cancel(id: string): void {
  guard();
  const record = data();
  const contract = record.contracts.find((other) => other.id === id);
  if (contract?.status !== 'active') refuse('委托已结束');
  else if (isLegacyLocal(contract)) retireLocal316(contract, record, '按历史条款无损撤约。');
  else failContract(contract, '主动撤约');
  commit();
}

/** Whether a commission requires a piece from a buying trip; it can be cancelled without penalty. */
export const isLegacyLocal = ({ kind, legacySource316 }: Commission): boolean =>
  kind === 'local' && !!legacySource316;
