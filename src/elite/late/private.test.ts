import { afterEach, beforeAll, describe, expect, it } from 'vitest';
import { setRandom } from '../../core/chance';
import { MemoryStore } from '../../host/memory-store';
import { setStorage } from '../../host/storage';
import type { Item } from '../../items/item';
import { condition, piece, play } from '../../items/items.fixture';
import { rwApplyMoneyTables } from '../../money/money-tables';
import type { GameState } from '../../record/state';
import { fresh } from '../fields';
import { closeUnsoldAuction } from '../private-end';
import {
  finishPrivAuction,
  getPrivAuctionCompanions,
  performAuctionAction,
  privateDoorRefusal,
  privateRefusal,
  privTasteScore,
  startPrivateAuction,
} from './private';
import { privateEligible258 } from './private-terms';

beforeAll(() => setStorage(new MemoryStore()));
afterEach(() => setRandom());

/** Starts a game with enough reputation for the private auction, and one valuable item. */
function withPiece(
  changes: Partial<Item> = {},
  save: Partial<GameState> = {},
): { save: GameState; item: Item } {
  const item = piece({ trueValue: 2_000_000, genuineValue: 2_000_000, dims: condition('plain'), ...changes });
  const record = play({ cash: 1_000_000, rep: 60, day: 5, inv: [item], ...save });
  rwApplyMoneyTables();
  return { save: record, item };
}

const seeded = (seed: number) => () => {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed / 2_147_483_647;
};

describe('a buyer’s liking', () => {
  it.each([
    ['all of the best', condition('best'), 'boss', 1],
    ['all of the worst', condition('worst'), 'boss', 0],
    ['nothing told', undefined, 'boss', 0.5],
    ['somebody nobody knows', condition('best'), 'who', 0.5],
  ])('%s', (_what, dims, buyer, score) => expect(privTasteScore(buyer, { dims })).toBe(score));

  it('is the mean of the two things that he looks at', () => {
    const dims = condition('worst', { 包浆: condition('best').包浆?.trueState as string });
    expect(privTasteScore('oldmoney', { dims })).toBe(0.5);
    expect(privTasteScore('shark', { dims })).toBe(0);
  });
});

it('the deposit is paid at the door, three of four sit down, and bidding begins at the shop’s price', () => {
  const { save, item } = withPiece();
  setRandom(seeded(7));
  const raises = startPrivateAuction(item, null);
  const { privAuction } = save;
  expect(save.cash).toBe(900_000);
  expect(privAuction.buyers).toHaveLength(3);
  expect(raises[0]?.bid).toBe(privAuction.base);
  expect(raises).toHaveLength(privAuction.turn);
  expect(raises.every(({ lead }, n) => lead !== raises[n - 1]?.lead)).toBe(true);
  expect([save.inv.includes(item), privateEligible258(item)]).toEqual([true, false]);
  expect(privateRefusal(item)).toContain('正在其它处置渠道中');
});

it.each<[string, Partial<GameState>, string | undefined]>([
  ['nobody has heard of', { rep: 49 }, '私密竞拍要声望 50，你眼下 49'],
  ['has been there this week', { privAuction: { ...fresh().privAuction, lastDay: 5 } }, '下周再来'],
  ['can’t pay the deposit', { cash: 99_999 }, '柜上只有'],
  ['is known and can pay', {}, undefined],
])('who %s', (_who, changes, refusal) => {
  withPiece({}, changes);
  if (refusal) expect(privateDoorRefusal()).toContain(refusal);
  else expect(privateDoorRefusal()).toBeUndefined();
});

it('a sale pays the bid once, counts the deposit among its costs, and gives the title only once', () => {
  const { save, item } = withPiece({ buy: 500_000 });
  startPrivateAuction(item, null);
  Object.assign(save.privAuction, { lead: 'boss', bid: 12_000_000 });
  const { base } = save.privAuction;
  const end = finishPrivAuction();
  expect(end).toMatchObject({ sold: true, bid: 12_000_000, profit: 11_400_000, title: '千万级操盘手' });
  expect(12_000_000).toBeLessThan(base * 7);
  expect(save).toMatchObject({ cash: 12_900_000, totalProfit: 11_400_000, rep: 61, inv: [] });
  expect(save.stats).toMatchObject({ privWin: 1, bestSell: 12_000_000, sells: 0 });
  expect([save.privAuction.active, save.titles]).toEqual([false, ['千万级操盘手']]);
  // A second tap on the button sells nothing.
  expect(finishPrivAuction()).toMatchObject({ sold: false });
  expect([save.cash, save.rep]).toEqual([12_900_000, 61]);
});

it('what is no longer in the warehouse isn’t sold, and a forgery can be seen through', () => {
  const gone = withPiece();
  startPrivateAuction(gone.item, null);
  gone.save.inv = [];
  expect(finishPrivAuction()).toMatchObject({ sold: false, why: 'gone' });
  expect(gone.save.cash).toBe(900_000);

  const { save, item } = withPiece({ authentic: false, forged: true, forgeLv: 1 });
  startPrivateAuction(item, null);
  save.privAuction.lead = 'boss';
  setRandom(() => 0.29);
  expect(finishPrivAuction()).toMatchObject({ sold: false, why: 'exposed' });
  expect([save.inv, save.rep]).toEqual([[item], 59]);
});

it('speaking warms the room or sends the leader home; the next one pays no more than he would', () => {
  const { save, item } = withPiece({}, { contacts: { zhou: { friend: 2 } } });
  startPrivateAuction(item, 'zhou');
  const auction = save.privAuction;
  const { base } = auction;
  const buyers = [
    { id: 'boss', score: 1, cap: base * 3, out: false },
    { id: 'shark', score: 0.5, cap: base * 1.5, out: false },
    { id: 'oldmoney', score: 0, cap: base * 0.8, out: false },
  ];
  Object.assign(auction, { buyers, lead: 'boss', bid: base * 2, heat: 0, actsLeft: 3 });
  setRandom(() => 0.74);
  expect(performAuctionAction()).toEqual({ raises: [] });
  expect([auction.heat, auction.actsLeft]).toEqual([18, 2]);
  setRandom(() => 0.76);
  expect(performAuctionAction()).toMatchObject({ left: 'boss', raises: [{ lead: 'shark' }] });
  expect(auction.bid).toBe(Math.round(base * 1.5 * 1.18));
  // Buyers whose maximum is below the shop's price never lead.
  performAuctionAction();
  expect(auction.lead).toBeNull();
  expect(finishPrivAuction()).toEqual({ sold: false, why: 'nobody', cooler: true });
  expect(save.contacts.zhou?.friend).toBe(1);
  closeUnsoldAuction('');
  expect(save.contacts.zhou?.friend).toBe(1);
});

it('partners who care come along, then friends of the trade', () => {
  withPiece({}, { contacts: { zhou: { friend: 2 }, li: { friend: 1 } } });
  const { save } = withPiece({}, { contacts: { zhou: { friend: 2 }, li: { friend: 1 } } });
  Object.assign(save.wealth, { loveF: ['lf1', 'lf2'], loveAff: { lf1: 50, lf2: 49 } });
  expect(getPrivAuctionCompanions().map(({ id }) => id)).toEqual(['lf1', 'zhou']);
});

/** Average result of a private auction as a multiple of the shop's price, if the player speaks `words` times. */
function brings(realWorld: boolean, place: 'best' | 'plain' | 'worst', words: number): number {
  const rounds = 160;
  let sum = 0;
  setRandom(seeded(11));
  for (let n = 0; n < rounds; n++) {
    const { save, item } = withPiece({ dims: condition(place) }, { realWorld });
    startPrivateAuction(item, null);
    for (let i = 0; i < words && save.privAuction.lead; i++) performAuctionAction();
    const { base } = save.privAuction;
    const end = finishPrivAuction();
    if (end.sold) sum += end.bid / base;
  }
  return sum / rounds;
}

it.each([
  // economy, condition, from, to
  ['regular', 'plain', 2.5, 2.9],
  ['regular', 'best', 3.3, 3.9],
  ['regular', 'worst', 1.4, 1.8],
  ['real', 'plain', 1.5, 1.7],
  ['real', 'best', 2, 2.4],
  ['real', 'worst', 0, 0.3],
] as const)(
  'pays in the %s economy for a piece in %s condition %d to %d times',
  (economy, place, low, high) => {
    const two = brings(economy === 'real', place, 2);
    expect(two).toBeGreaterThanOrEqual(low);
    expect(two).toBeLessThanOrEqual(high);
    // Speaking a third time gains hardly anything.
    expect(brings(economy === 'real', place, 3)).toBeLessThan(two * 1.04);
  },
);
