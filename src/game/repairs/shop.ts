import { clamp } from '../../core/chance';
import type { Apprentice } from '../../events/fields';
import { CONTACTS } from '../../people/contacts.table';
import { BACKGROUNDS } from '../../people/origins.table';
import { isRecord, keepNewest, own } from '../../record/shape';
import type { GameState, OpenRecord } from '../../record/state';
import { freshSect, freshStory } from '../fresh';
import { fill } from './defaults';

const LAST_WEEK = 9999;

/** Holds the scalars to what the game can mean. */
export function repairStanding(save: GameState): void {
  if (!own(BACKGROUNDS, save.bg)) save.bg = 'xiagang';
  save.day = Number.isInteger(save.day) && save.day >= 1 ? Math.min(save.day, LAST_WEEK) : 1;
  save.level = clamp(save.level, 1, 10);
  save.forge = clamp(save.forge, 1, 10);
  if (save.market <= 0) save.market = 1;
  // An event without effects is a leftover.
  if (!isRecord(save.event?.fx)) save.event = null;
  fill(save, { dayStartCash: save.cash, dayMaxBase: save.dayMax });
  for (const [counter, count] of Object.entries(save.stats)) {
    if (!Number.isFinite(count)) (save.stats as Record<string, number>)[counter] = 0;
  }
}

/** Keeps only records where a record or nothing belongs. */
export function repairPending(save: GameState): void {
  const record = save as unknown as OpenRecord;
  for (const field of ['ending', 'pendingEvent', 'rumorIntel', 'tour', 'tourSetup', 'pendingTourResult']) {
    if (!isRecord(record[field])) record[field] = null;
  }
  for (const tour of [save.tour, save.tourSetup, save.pendingTourResult]) if (tour) fill(tour, { items: [] });
}

/** Shortens lists that older versions let grow. */
export function trimLists(save: GameState): void {
  keepNewest(save.auctionLog, 200);
  keepNewest(save.followups, 40);
}

/** Repairs the story's progress. A player with a past doesn't hear the opening story again. */
export function repairStory(save: GameState): void {
  if (!isRecord(save.story)) save.story = {} as GameState['story'];
  const { day, rep, stats, cash } = save;
  fill(save.story, {
    ...freshStory(),
    introShown: day > 1 || rep > 0 || stats.sells > 0 || stats.buys > 0,
    cashPeak: Math.max(0, cash),
  });
}

/** Pulls weeks back that lie where the game has not been, and lets nobody wait for ever. */
export function repairWeeks(save: GameState): void {
  const { day, story, jail } = save;
  const past = (holder: unknown, ...fields: string[]) => {
    const record = holder as Record<string, number>;
    for (const field of fields) record[field] = Math.min(record[field] as number, day);
  };
  past(save, 'lastShowDay', 'lastShenDay');
  past(story, 'lastWarnDay');
  past(save.apprentice, 'lastEventDay', 'feedDay');
  past(jail, 'enterWeek');
  save.showBan = Math.min(save.showBan, day + 2);
  for (const [quest, week] of Object.entries(story.due)) {
    if (week > day + 200) story.due[quest] = day + 4;
  }
  if (jail?.active && jail.releaseWeek > day + 60) {
    Object.assign(jail, { active: false, releaseWeek: 0, enterWeek: 0, weeks: 0 });
  }
}

/** Gives a shop that took an apprentice before apprentices had names its old hand back. */
export function repairApprentice(save: GameState): void {
  const { apprentice } = save;
  if (!save.hasApprentice || apprentice.list.some((one) => one && !one.off)) return;
  apprentice._seq++;
  const oldHand: Apprentice = {
    id: `a_legacy_${apprentice._seq}`,
    name: '旧伙计',
    sex: 'm',
    age: 22,
    eye: 30,
    hand: 40,
    mouth: 30,
    loy: 65,
    exp: 120,
    talent: 2,
    nature: '正',
    source: 'door',
    joined: 1,
    post: 'idle',
    forge: 0,
    flags: {},
    off: false,
    graduated: false,
  };
  apprentice.list.push(oldHand);
}

/** Repairs who is expected, known and at work in the shop. */
export function repairPeople(save: GameState): void {
  const { contacts, wealth, shopMgr } = save;
  if (Object.keys(save.metSpecial).length) save.specialEncountered = true;
  const booked = (save.partyCollectorWeek ?? 0) > 0 ? save.partyCollectorWeek : save.day + 1;
  save.partyCollectorWeek = save.partyCollector ? booked : 0;
  // Lists of contacts follow the table's order.
  const known = Object.keys(CONTACTS).map((id) => [id, contacts[id]]);
  save.contacts = { ...Object.fromEntries(known), ...contacts };
  wealth.loveM = [...new Set(wealth.loveM)];
  wealth.loveF = [...new Set(wealth.loveF)];
  const limit = (price: unknown) => (typeof price === 'number' && price > 0 ? price : null);
  shopMgr.minPrice = limit(shopMgr.minPrice);
  shopMgr.autoSellCap = limit(shopMgr.autoSellCap);
}

/** Empties what is never carried over. */
export function dropRetired(save: GameState): void {
  save.whAppr = null;
  save.sect = freshSect();
  delete (save as { partyInviteId?: unknown }).partyInviteId;
  // A bid warmed up in another week has gone cold.
  if (save.privAuction.lastDay !== save.day) save.privAuction.active = false;
}
