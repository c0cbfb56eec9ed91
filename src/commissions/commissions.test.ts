// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import { piece, play } from '../items/items.fixture';
import { dropResults } from '../page/feedback';
import { CONTACTS } from '../people/contacts.table';
import { game } from '../record/state';
import { fulfillBounty, maybeSpawnBounty, tickBounties } from './commissions';
import type { Bounty } from './fields';

document.body.innerHTML = '<div id="toast"></div><div id="fbOverlay"></div>';
const text = (id: string) => document.getElementById(id)?.textContent;
const wish = (changes: Partial<Bounty> = {}): Bounty => ({
  id: 'b1',
  cId: 'gu',
  cat: '瓷器',
  days: 4,
  prem: 0.3,
  ...changes,
});

beforeEach(dropResults);
afterEach(() => setRandom());

it.each([
  ['its value and the premium', wish(), { trueValue: 10_000 }, 13_000],
  ['never less than 500', wish(), { trueValue: 300 }, 500],
  ['what was agreed', wish({ reward: 2400 }), { trueValue: 90_000 }, 2400],
  [
    'by what the shop paid, where no value is known',
    wish({ prem: undefined }),
    { trueValue: 0, buy: 2000 },
    2300,
  ],
])('a delivery pays %s', (_, bounty, worth, sum) => {
  const bowl = piece(worth);
  const save = play({ inv: [bowl, piece()], bounties: [bounty, wish({ id: 'b2' })], merit: 2 });
  save.whAppr = { item: bowl, dims: {}, clueUsed: {} } as never;
  fulfillBounty('b1', bowl.id);
  expect(save).toMatchObject({
    cash: sum,
    totalProfit: sum,
    merit: 3,
    whAppr: null,
    contacts: { gu: { friend: 1 } },
  });
  expect([save.inv.length, save.bounties.map(({ id }) => id), save.stats.bounty]).toEqual([1, ['b2'], 1]);
  expect(text('fbBody')).toContain('与顾窑匠的交情 +1。 口碑 +1（当前 3）。 名声渐起');
  expect(text('fbBody')).toContain('藏家按估值溢价收购，得 ');
});

it.each([
  ['locked', { locked: true }, '长按解锁后才能交付委托'],
  ['of another kind', { cat: '玉器' }, '委托要求该品类的真品'],
  ['a fake', { authentic: false }, '委托要求该品类的真品'],
])('nobody takes a piece that is %s', (_, flaw, why) => {
  const save = play({ inv: [piece(flaw)], bounties: [wish()] });
  fulfillBounty('b1', save.inv[0]?.id ?? '');
  expect([save.inv.length, save.bounties.length, save.cash]).toEqual([1, 1, 0]);
  expect(text('toast')).toContain(why);
});

it('a piece promised to a private auction is not delivered as well', () => {
  const bowl = piece();
  const save = play({ inv: [bowl], bounties: [wish()] });
  Object.assign(save.privAuction, { active: true, itemId: bowl.id });
  fulfillBounty('b1', bowl.id);
  expect([save.inv, save.cash, text('toast')]).toEqual([
    [bowl],
    0,
    '「青花缠枝碗」另有安排，眼下不能交付委托',
  ]);
});

it('the closest friend can only praise the shop', () => {
  const bowl = piece();
  const save = play({ inv: [bowl], bounties: [wish()], merit: 100 });
  save.contacts.gu = { friend: 10 };
  fulfillBounty('b1', bowl.id);
  expect([save.contacts.gu.friend, save.merit]).toEqual([10, 100]);
  expect(save.log[0]?.text).toBe('交付「青花缠枝碗」完成顾窑匠的委托，得酬金¥13,000。 口碑 100。');
});

it('a commission of four weeks is open for four and then disappoints', () => {
  play({ bounties: [wish({ days: 4 }), wish({ id: 'b2', days: 6 })] });
  for (let week = 0; week < 3; week++) tickBounties();
  expect(game().bounties.map(({ days }) => days)).toEqual([1, 3]);
  tickBounties();
  expect(game().bounties.map(({ id }) => id)).toEqual(['b2']);
  expect(game().log.map((line) => line.text)).toEqual(['顾窑匠的委托过期了，人家有些失望。']);
});

it.each([
  [0, 2, 0.4],
  [5, 3, 0.525],
  [14, 4, 0.75],
])('with merit %d up to %d friends ask at once, in %d of the weeks', (merit, most, share) => {
  play({ merit });
  for (const bond of Object.values(game().contacts)) bond.friend = 2;
  setRandom(() => share + 0.001);
  maybeSpawnBounty();
  expect(game().bounties).toEqual([]);
  setRandom(() => share - 0.001);
  for (let week = 0; week < 9; week++) maybeSpawnBounty();
  expect(game().bounties.length).toBe(most);
  expect(new Set(game().bounties.map(({ id }) => id)).size).toBe(most);
  expect(game().bounties[0]).toMatchObject({ prem: 0.25 });
});

it('strangers ask for nothing, and the reporter for anything', () => {
  const names = Object.keys(CONTACTS);
  play();
  const draws = [0, (names.indexOf('shen') + 0.5) / names.length, 0.99, 0];
  const draw = () => {
    let n = 0;
    setRandom(() => draws[n++ % draws.length] as number);
    maybeSpawnBounty();
  };
  draw();
  expect(game().bounties).toEqual([]);
  game().contacts.shen = { friend: 1 };
  draw();
  expect(game().bounties).toMatchObject([{ cId: 'shen', cat: '杂项', days: 4 }]);
});
