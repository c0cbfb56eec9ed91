// @vitest-environment happy-dom
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { setRandom } from '../../core/chance';
import { genRumorIntel } from '../../economy/week';
import { piece, play } from '../../items/items.fixture';
import { TRAITS } from '../../items/traits.table';
import { dropResults } from '../../page/feedback';
import { type GameState, game } from '../../record/state';
import { deal, rejectCustomer } from '../deal/deal';
import { loadTexts, texts } from '../texts';
import { genCustomer } from './arrival';
import { PORTRAIT_SEX } from './identity.table';
import { storiesOf } from './presentation';
import { registerRumorClues, rumorEntry } from './rumors';

vi.useFakeTimers();
document.body.innerHTML = '<div id="fbOverlay"></div>';

beforeAll(async () => {
  registerRumorClues();
  await loadTexts();
});
afterEach(() => {
  setRandom();
  dropResults();
});

/** Starts a game with the seller of a clue at the counter. */
function meet(id: string, changes: Partial<GameState> = {}): GameState {
  const kind = rumorEntry(id)?.kind ?? '';
  const rumorIntel = { week: 9, id, kind, injected: false, resolved: false };
  const save = play({ day: 9, dayMax: 9, lastSpecialWeek: 9, cash: 900_000, rumorIntel, ...changes });
  genCustomer();
  return save;
}

it('every tip names its man and his object as the player will meet them, and ends well', () => {
  for (const { id, kind, text, who, face, item, opens, payoff = '', cat, portrait } of texts.RUMOR_INTEL) {
    expect([text.includes(item), !who || text.includes(who)], id).toEqual([true, true]);
    if (opens)
      expect(
        opens.reduce((sum, { pct }) => sum + pct, 0),
        id,
      ).toBeCloseTo(1);
    if (kind !== 'black') {
      expect(payoff.split('\n'), id).toHaveLength(3);
      expect(PORTRAIT_SEX, id).toHaveProperty([`assets/cust_${portrait}.webp`]);
    }
    if (kind !== 'trap') continue;
    expect([storiesOf(face ?? '')?.some((line) => line.includes('%N%')), !!cat], id).toEqual([true, true]);
  }
  expect(new Set(texts.RUMOR_INTEL.map(({ id }) => id)).size).toBe(texts.RUMOR_INTEL.length);
});

it('a find in a batch is no fortune but for the oldest eleven, whatever its traits', () => {
  const [best = 1, second = 1] = TRAITS.map(({ mul }) => mul).sort((a, b) => b - a);
  const later = texts.RUMOR_INTEL.filter(({ id, kind }) => kind === 'goods' && id > 'B11');
  const dearest = later.flatMap(({ opens = [] }) => opens.map(({ v }) => v[1] * best * second));
  expect(Math.max(...dearest)).toBeLessThanOrEqual(8000);
});

it('there is a tip in each of the first weeks; later kinds keep their distance', () => {
  const save = play();
  const heard: string[] = [];
  const weeks: { kind: string; week: number }[] = [];
  for (save.day = 1; save.day <= 60; save.day++) {
    const before = save.rumorIntel;
    genRumorIntel();
    const now = save.rumorIntel;
    if (!now || now === before) continue;
    expect(save.rumor).toBe(rumorEntry(now.id)?.text);
    heard.push(now.id);
    weeks.push(now);
  }
  expect(weeks.filter(({ week }) => week <= 8)).toHaveLength(8);
  expect(save.stats.rumorRead).toBe(heard.length);
  // Every clue is used once before any repeats, but a draw that finds none may reset the list early.
  expect(new Set(heard.slice(0, 12)).size).toBe(12);
  const { RUMOR_KIND_GAP } = texts;
  for (const [i, { kind, week }] of weeks.entries()) {
    const last = weeks[i - 1];
    if (!last || week <= 8) continue;
    expect(week - last.week).toBeLessThanOrEqual(6);
    const gap = RUMOR_KIND_GAP[kind as keyof typeof RUMOR_KIND_GAP];
    // If no other clue is left, a `person` clue may come at any time.
    if (kind === last.kind && kind !== 'person') expect(week - last.week).toBeGreaterThanOrEqual(gap);
  }
});

it('buying from the man of the tip makes it come true, once', () => {
  const save = meet('A07');
  const { customer } = save;
  expect([customer?.name, customer?.item.type.name, save.rumorIntel?.injected]).toEqual([
    '邮差老周',
    '庚申猴票',
    true,
  ]);
  expect((customer?.psych ?? 0) <= (customer?.ask ?? 0)).toBe(true);
  deal(customer?.ask ?? 0);
  expect([save.rumorIntel?.resolved, save.stats.rumorSolved]).toEqual([true, 1]);
  expect(document.getElementById('fbBody')?.textContent).toContain('传闻应验');
});

it.each([
  ['a find', {}, '顺藤摸瓜翻出了', 2, -50],
  ['no money left to search it', { cash: 60 }, '现金不足 ¥50', 1, 0],
  ['no room left', { inv: Array.from({ length: 15 }, () => piece()) }, '仓库已满', 16, 0],
])('a batch: %s', (_, changes, told, stock, searched) => {
  const save = meet('B01', changes);
  const price = 50;
  const before = save.cash;
  deal(price);
  expect([save.inv.length, save.cash - before + price, save.stats.rumorSolved]).toEqual([stock, searched, 1]);
  expect(document.getElementById('fbBody')?.textContent).toContain(told);
});

it('the batch has its own result; what lay in it is named below, at its worth', () => {
  meet('B02');
  setRandom(() => 0.4);
  deal(89);
  expect(document.querySelector('#fbBody .result-card h3')?.textContent).toBe('老樟木箱');
  const [find = expect.fail()] = game().inv.slice(-1);
  expect(find).toMatchObject({ name: '缂丝团扇', known: false, buy: 80 });
  const told = document.querySelector('.clue-paid');
  expect(told?.textContent).toContain(`「缂丝团扇」，估值约 ¥${find.trueValue.toLocaleString('en')}。`);
  expect(told?.querySelector('b')?.textContent).toBe('传闻应验');
});

it.each([
  ['A07', '同行走货，开口就是行情', '他进门也不寒暄，把庚申猴票往柜台上一搁：「您给瞧瞧，值多少？」'],
  [
    'B10',
    '同行走货，开口就是行情',
    '他一进门就报了来意：「点翠头面这样的，我那儿还有一批，论堆给您，您看能收多少？」',
  ],
])('nothing but the words marks the seller of a tip: %s', (id, custTitle, story) => {
  expect(meet(id).customer).toMatchObject({ custTitle, story });
});

it('whom the rumour calls a widow is one at the counter', () => {
  for (let n = 0; n < 40; n++) {
    const { customer } = meet('A12');
    const { sex, story, tell, quirk, custTitle } = customer ?? expect.fail();
    expect([sex, [story, tell, quirk, custTitle].join().replace(/其他/g, '')]).toEqual([
      'F',
      expect.not.stringContaining('他'),
    ]);
  }
});

it('a swindler is unmasked by sending him away; buying from him is buying a fake', () => {
  const save = meet('C01');
  const { customer } = save;
  expect([customer?.item.authentic, customer?.scammer, customer?.story.includes('宣德炉')]).toEqual([
    false,
    true,
    true,
  ]);
  expect((customer?.ask ?? 0) > 10 * (customer?.psych ?? 0)).toBe(true);
  rejectCustomer();
  expect([save.rep, save.stats.trickBusted, save.stats.rumorSolved]).toEqual([2, 1, 1]);
  const bought = meet('C01');
  deal(bought.customer?.ask ?? 0);
  expect([bought.rumorIntel?.resolved, bought.stats.rumorSolved, bought.inv[0]?.trueValue]).toEqual([
    false,
    0,
    0,
  ]);
});

it('a tip that the game no longer knows brings nobody and stays as it is', () => {
  const save = meet('Z99');
  expect([game().customer?.rumorId, save.rumorIntel?.injected]).toEqual([undefined, false]);
});
