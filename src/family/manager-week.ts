import { attempt } from '../core/attempt';
import { chance } from '../core/chance';
import { fmtMoney, pay } from '../core/money';
import { genCustomer, pickSpecialGuest } from '../customers/arrive/arrival';
import { genSpecialCustomer } from '../customers/arrive/special-guest';
import type { Customer } from '../customers/customer';
import { SPECIAL_CUSTOMERS } from '../events/special-guests.table';
import { netWorth } from '../items/price/net-worth';
import { addFullRep } from '../items/price/standing';
import { SFX } from '../page/sounds/sfx';
import { mgrAbility, mgrActive, mgrName } from '../people/manager';
import type { ShopMgrAbility } from '../people/managers.table';
import { viewChanged } from '../record/changed';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { mgrAutoSellPass } from './auto-sale';
import {
  finishVisit,
  isPlayersGuest,
  mgrBuyCore,
  mgrHoldOne,
  mgrHoldRest,
  sellerItemName,
  toReportEntry,
} from './counter';
import { type MgrDecision, mgrDecide, mgrStyleOf } from './decision';
import { showWeekReport } from './door';
import type { ShopMgrReport } from './report';

/** Safety limit for the number of sellers served in a week. */
const MAX_SELLERS_SERVED = 600;

const log = (text: string): void => pushLog('看店', text);

/**
 * The manager serves all of the week's sellers and writes a report. Sellers left to the player then come to the counter
 * one by one. Returns false without an active manager (see `mgrActive`).
 */
export function mgrRunWeek(): boolean {
  const record = game();
  const ab = mgrActive() ? mgrAbility(record.shopMgr.id) : null;
  if (!ab) return false;
  const rep = emptyReport(mgrStyleOf(ab));
  let whole = false;
  attempt('店长接客', () => {
    muteArrivals();
    extraGuest(ab);
    if (ab.absentChance && chance(ab.absentChance)) {
      rep.absent = true;
      mgrHoldRest(rep);
    } else serveAll(rep, ab);
    whole = true;
  });
  attempt('店长花销', () => chargeFees(rep, ab));
  if (ab.repRisk && chance(ab.repRisk)) gossip(rep);
  attempt('店长代卖', () => mgrAutoSellPass(rep));
  attempt('柜台', () => openCounter(whole));
  record.shopMgr.lastReport = { day: record.day, name: mgrName(), rep };
  viewChanged();
  SFX.clearHoldIn();
  attempt('看店日报', showWeekReport);
  return true;
}

/** Mutes the sellers' arrival sounds. Renewed for each seller, since the mute would run out on slow phones. */
const muteArrivals = (): void => SFX.holdIn();

const emptyReport = (style: string): ShopMgrReport => ({
  entries: [],
  held: [],
  bought: 0,
  rejected: 0,
  spent: 0,
  estProfit: 0,
  fakes: 0,
  absent: false,
  half: false,
  fee: 0,
  repLoss: 0,
  window: 0,
  style,
});

/** May bring in one more special guest, in place of an ordinary seller only. */
function extraGuest({ specialChance }: ShopMgrAbility): void {
  const record = game();
  const { day } = record;
  if (!specialChance || record.customer?.partyGuest || !chance(specialChance)) return;
  if (record.specialRoundDay === day || !SPECIAL_CUSTOMERS.length) return;
  while (record.customer && (record.customer.special || record.customer.rumorId)) mgrHoldOne(record.customer);
  if (record.customer?.partyGuest || record.specialRoundDay === day) return;
  attempt('店长引客', () => {
    const guest = pickSpecialGuest();
    if (guest) genSpecialCustomer(guest);
  });
}

function serveAll(rep: ShopMgrReport, ab: ShopMgrAbility): void {
  const record = game();
  const visitors = record.dayMax || 4;
  rep.half = !!ab.halfChance && chance(ab.halfChance);
  const stays = rep.half ? Math.max(1, Math.floor(visitors / 2)) : Infinity;
  let mayAsk = Math.max(2, Math.min(5, Math.ceil(visitors / 2)));
  let idx = 0;
  for (let round = 0; record.customer && round < MAX_SELLERS_SERVED; round++) {
    muteArrivals();
    const seller = record.customer;
    if (idx >= stays) {
      mgrHoldRest(rep);
      return;
    }
    if (isPlayersGuest(seller)) {
      mgrHoldOne(seller);
      continue;
    }
    if (idx < (ab.windowShopper ?? 0)) {
      rep.entries.push({ action: 'window', name: seller.name, item: sellerItemName(seller) });
      rep.window++;
      finishVisit();
    } else {
      const decision = mgrDecide(seller, ab, idx);
      if (decision.action === 'buy') buy(rep, seller, decision.price, ab);
      else if (decision.action === 'reject') refuse(rep, seller, decision);
      else if (mayAsk-- > 0) {
        rep.held.push(toReportEntry(seller));
        mgrHoldOne(seller);
      } else declineForPlayer(rep, seller);
    }
    idx++;
  }
}

function buy(rep: ShopMgrReport, seller: Customer, price: number, ab: ShopMgrAbility): void {
  const { bought, sellEst, tier } = mgrBuyCore(seller, price, ab);
  const { name, arch } = seller;
  const item = sellerItemName(seller);
  const profit = sellEst - price;
  const { tierCls, sealText } = tier;
  rep.entries.push({
    action: 'buy',
    name,
    arch,
    item,
    real: bought.authentic,
    price,
    sellEst,
    profit,
    tierCls,
    sealText,
  });
  rep.bought++;
  rep.spent += price;
  rep.estProfit += profit;
  if (!bought.authentic) rep.fakes++;
  log(`【${mgrName()}】以${fmtMoney(price)}从${name}手中收下「${item}」——${tier.tier}`);
  finishVisit();
}

function refuse(rep: ShopMgrReport, seller: Customer, { thinksReal, note }: MgrDecision): void {
  const item = turnAway(rep, seller, thinksReal, note);
  log(`【${mgrName()}】婉拒了${seller.name}的「${item}」——${note}`);
  finishVisit();
}

/** Refuses a seller above the manager's price limit, once enough such sellers were left to the player. */
function declineForPlayer(rep: ShopMgrReport, seller: Customer): void {
  const item = turnAway(rep, seller, true, '这件超我权限，我没敢收，替您婉拒了');
  log(`【${mgrName()}】「${seller.name}」的「${item}」超出权限，已替您婉拒。`);
  finishVisit();
}

function turnAway(rep: ShopMgrReport, seller: Customer, thinksReal: boolean, note: string): string {
  const { item, name, arch, ask } = toReportEntry(seller);
  rep.entries.push({
    action: 'reject',
    name,
    arch,
    item,
    real: !!seller.item?.authentic,
    thinksReal,
    ask,
    note,
  });
  rep.rejected++;
  return item;
}

function chargeFees(rep: ShopMgrReport, { feeRate, weekFeeNw, weekFeeCap }: ShopMgrAbility): void {
  const record = game();
  if (feeRate) rep.fee += pay(record, Math.round(rep.spent * feeRate));
  if (!weekFeeNw) return;
  const most = weekFeeCap ? Math.round(rep.spent * weekFeeCap) : Infinity;
  rep.fee += pay(record, Math.min(Math.round(netWorth(record) * weekFeeNw), most));
}

function gossip(rep: ShopMgrReport): void {
  const record = game();
  addFullRep(record, -1);
  rep.repLoss = 1;
  log(`${mgrName()}的八卦上了小报，声望 −1。`);
}

/** Brings the first waiting seller to the counter. After an error, the player takes over the week's sellers. */
function openCounter(whole: boolean): void {
  const record = game();
  const { customer, inv, custHold } = record;
  if (!whole && customer?.item && !inv.some(({ id }) => id === customer.item.id)) return;
  record.customer = custHold.shift() ?? null;
  if (!whole && !record.customer) genCustomer();
}
