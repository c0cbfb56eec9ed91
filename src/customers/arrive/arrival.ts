import { chance, pick } from '../../core/chance';
import { SPECIAL_CUSTOMERS, type SpecialGuest } from '../../events/special-guests.table';
import { SFX } from '../../page/sounds/sfx';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import { ARCHETYPES } from '../archetypes.table';
import type { Customer } from '../customer';
import { genRumorCustomer } from './rumors';
import { genSpecialCustomer } from './special-guest';
import { SPECIAL_GUARANTEE_WEEKS, specialCustChance } from './special-odds';
import { STARTER_SPECIAL } from './starter.table';
import { customerBuildV183 } from './walk-in';

/**
 * Brings the next visitor to the counter, or nobody if the week's visitors are used up. `dayCustomers` is counted by
 * the code that ends the visit.
 */
export function genCustomer(): void {
  const record = game();
  const { day, partyCollector, partyCollectorWeek } = record;
  // The starter guest comes even if the week's visitors are used up.
  if (day <= 3 && !record.metSpecial[STARTER_SPECIAL.id]) genSpecialCustomer(STARTER_SPECIAL);
  else if (record.dayCustomers >= record.dayMax) record.customer = null;
  else if (partyCollector && partyCollectorWeek && day >= partyCollectorWeek) enter(createInvitedCollector());
  else bringRandomVisitor();
}

/** Extends `refreshVisitors`: if the counter is empty and there are visitors again, the next one comes in. */
export const fillEmptyCounter = (next: () => void) => (): void => {
  next();
  const { customer, dayCustomers, dayMax } = game();
  if (!customer && dayCustomers < dayMax) genCustomer();
};

function bringRandomVisitor(): void {
  const guest = guestOfTheWeek();
  if (guest) genSpecialCustomer(guest);
  else if (!bringRumoredSeller()) enter(customerBuildV183());
}

function enter(customer: Customer): void {
  game().customer = customer;
  SFX.customerIn();
}

/** Texts for the invited collector, by where the invitation was made. */
const INVITED = {
  party: {
    title: '应雅集之邀，携藏登门',
    says: '「前次雅集聊得投机，今日带件藏品请您掌眼。」',
    log: '雅集预约的大藏家如约携藏登门。',
  },
  tour: {
    title: '看过巡展，携藏登门',
    says: '「您的巡展我看了一回，第二天又去了。今日带件藏品请您掌眼。」',
    log: '巡展后递来拜帖的大藏家如约携藏登门。',
  },
};

function createInvitedCollector(): Customer {
  const record = game();
  const { partyCollectorWeek = 0, partyLastWeek = 0 } = record;
  // The save doesn't say which. A party schedules its guest for the week after it; otherwise it was a tour.
  const { title, says, log } = INVITED[partyCollectorWeek === partyLastWeek + 1 ? 'party' : 'tour'];
  const customer = customerBuildV183(ARCHETYPES.collector);
  customer.partyGuest = true;
  customer.custTitle = title;
  customer.story = says + customer.story;
  Object.assign(record, { partyCollector: false, partyCollectorWeek: 0 });
  pushLog('名声', log);
  return customer;
}

/** The special guest who comes now, if any; at most one a week. */
function guestOfTheWeek(): SpecialGuest | undefined {
  const record = game();
  const { day, lastSpecialWeek = 0, specialRoundDay } = record;
  if (!SPECIAL_CUSTOMERS.length || day <= 2 || specialRoundDay === day || lastSpecialWeek === day) return;
  if (day - lastSpecialWeek < SPECIAL_GUARANTEE_WEEKS && !isGuestWeek()) return;

  const guest = pickSpecialGuest();
  if (record.specialRoundDay === day) {
    pushLog(
      '贵客',
      `你号里的物件在圈里出了名，早年的老主顾们又陆续寻上门来——贵客名录翻开新的一轮（第 ${(record.specialRound ?? 0) + 1} 轮）。`,
    );
  }
  return guest;
}

/** Rolled once a week; later calls in the same week return the same result. */
function isGuestWeek(): boolean {
  const record = game();
  if (record.spRollWeek !== record.day) {
    record.spRollWeek = record.day;
    record.spRollHit = chance(specialCustChance(record.day));
  }
  return !!record.spRollHit;
}

/** Picks a random special guest. Each one comes once per round; when all have come, a new round begins. */
export function pickSpecialGuest(): SpecialGuest | undefined {
  const record = game();
  let strangers = SPECIAL_CUSTOMERS.filter(({ id }) => !record.metSpecial[id]);
  if (!strangers.length) {
    record.metSpecial = {};
    record.specialRound = (record.specialRound ?? 0) + 1;
    record.specialRoundDay = record.day;
    strangers = SPECIAL_CUSTOMERS;
  }
  record.lastSpecialWeek = record.day;
  return pick(strangers);
}

/** Brings in the seller of the week's rumour clue. Returns false if there is none to bring. */
function bringRumoredSeller(): boolean {
  const intel = game().rumorIntel;
  if (!intel || intel.injected || intel.resolved || intel.kind === 'black') return false;
  if (!genRumorCustomer(intel)) return false;
  intel.injected = true;
  return true;
}
