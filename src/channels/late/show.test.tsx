// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setRandom } from '../../core/chance';
import type { Item } from '../../items/item';
import { piece, play } from '../../items/items.fixture';
import { isShown } from '../../page/overlay';
import type { GameState } from '../../record/state';
import { SHOW_EXPERTS, SHOW_TIERS, type ShowTier } from '../show.table';
import { renderShow } from './ShowScreen';
import {
  applyShowOutcome,
  availableTiers,
  expertVerdict,
  pickShowTier,
  type ShowVerdict,
  showRarity,
} from './show';
import { openShow } from './show-appearance';

beforeEach(() => {
  document.body.innerHTML = `<div id="showBody"></div><div id="eventOverlay"></div><div id="confirmOverlay"></div>
    <div id="toast"></div>`;
});
afterEach(() => setRandom());

const text = (selector: string) => document.querySelector(selector)?.textContent ?? '';
const press = (words: string) =>
  [...document.querySelectorAll('button')].find((button) => button.textContent?.includes(words))?.click();

const [street] = SHOW_TIERS as readonly [ShowTier];
const says = (v: ShowVerdict['v']): ShowVerdict => ({
  ex: SHOW_EXPERTS[0] as ShowVerdict['ex'],
  v,
  misjudge: false,
});
const urn = (changes: Partial<Item> = {}): Item => piece({ id: 'urn', known: false, buy: 100, ...changes });
const forgery = (changes: Partial<Item> = {}): Item =>
  urn({ authentic: false, trueValue: 0, known: true, forged: true, ...changes });

const shop = (item: Item, changes: Partial<GameState> = {}): GameState =>
  play({ day: 10, rep: 50, cash: 1000, inv: [item], ...changes });

it.each([
  [
    'buys a genuine piece',
    urn(),
    'real',
    { cash: 18_250, rep: 50, inv: [], showBan: 0 },
    { showSell: 17_250 },
  ],
  ['pays for a fake it believes in', urn({ authentic: false }), 'real', { cash: 1380, rep: 47, inv: [] }, {}],
  [
    'finds out about a forgery later',
    forgery(),
    'real',
    { cash: 1380, rep: 42, showBan: 12 },
    { showBanCount: 1 },
  ],
  ['breaks a genuine piece', urn(), 'fake', { cash: 1000, rep: 49, inv: [] }, { showBust: 1 }],
  ['breaks a fake', urn({ authentic: false }), 'fake', { rep: 49, inv: [], showBan: 0 }, { showBust: 1 }],
  ['breaks a forgery', forgery(), 'fake', { rep: 42, showBan: 12, inv: [] }, { showBust: 1 }],
  ['gives back what it can’t tell', forgery(), 'doubt', { cash: 1000, rep: 50, inv: [{ id: 'urn' }] }, {}],
] as const)('%s', (_what, item, verdict, record, stats) => {
  // The prime-time bonus is used up, whatever the outcome.
  const save = shop(item, { showBuff: 0 });
  applyShowOutcome(item, street, says(verdict));
  expect(save).toMatchObject({ ...record, lastShowDay: 10 });
  expect(save.stats).toMatchObject({ shown: 1, ...stats });
});

it('the golden slot raises one buy-back', () => {
  const item = urn({ trueValue: 50_000, traits: [{ name: '著录有据' } as Item['traits'][number]] });
  const save = shop(item, { showBuff: 1.3, rep: 0 });
  expect(showRarity(item)).toBeCloseTo(1.7);
  applyShowOutcome(item, street, says('real'));
  expect([save.cash, save.showBuff, save.stats.showHero]).toEqual([1000 + 165_750, 0, 1]);
  expect(save.showNarr).toContain('黄金档×1.3，倍率×1.5');
});

it('opens its programmes by name, and all of them to a friend of the director', () => {
  const save = shop(urn(), { rep: 20 });
  expect(availableTiers().map(({ key }) => key)).toEqual(['street', 'prov']);
  expect(pickShowTier('national').key).toBe('prov');
  save.contacts.bian = { friend: 1 };
  save.rep = 0;
  expect(pickShowTier('national').key).toBe('national');
});

it('an expert is wrong as often as his eye says', () => {
  shop(urn());
  const verdicts = (luck: number, item: Item) => {
    let first = true;
    setRandom(() => {
      const drawn = first ? 0 : luck;
      first = false;
      return drawn;
    });
    return expertVerdict(item, street).v;
  };
  const stamp = { cat: '邮票' };
  expect(verdicts(0.159, urn(stamp))).toBe('doubt');
  // The first general expert has an eye of 0.82: 0.16 + 0.84 × 0.18 × 0.85, and without the 0.85 for a fake.
  expect([verdicts(0.288, urn(stamp)), verdicts(0.289, urn(stamp))]).toEqual(['fake', 'real']);
  const fake = urn({ ...stamp, authentic: false });
  play({ day: 10 });
  expect([verdicts(0.311, fake)]).toEqual(['real']);
});

/** Goes on stage with an expert who takes the genuine piece for a fake. */
function misjudged(item = urn(), changes: Partial<GameState> = {}): GameState {
  const save = shop(item, { level: 6, ...changes });
  setRandom(() => 0.161);
  openShow(item.id, 'street');
  return save;
}

it('who has an eye argues with the expert, and nothing is booked before', () => {
  const save = misjudged();
  expect([save.lastShowDay, save.inv.length, text('.show-caption')]).toEqual([
    0,
    1,
    '专家结论：赝品·当众敲碎',
  ]);
  expect(text('.show-paper')).toContain('端详良久："一句"这不对"能把人吓出冷汗。"');
  expect(text('.show-story')).toBe('你已鉴定过此物 / 眼力够硬，可据理力争翻盘。');
  press('据理力争');
  expect(text('.show-story')).toMatch(/^你引经据典、当场驳倒专家！结论反转——真品。专家拍板/);
  expect([save.stats.showFlip, save.stats.shown, save.inv.length]).toEqual([1, 1, 0]);
  press('收场');
  expect(isShown('eventOverlay')).toBe(false);
});

it('an argument that is lost costs the piece and the name', () => {
  const save = misjudged();
  setRandom(() => 0.9);
  press('据理力争');
  expect([save.rep, save.inv.length, save.stats.showFlip]).toEqual([48, 0, 0]);
});

it('is booked once, and a failure ends it', () => {
  const failure = vi.spyOn(console, 'error').mockImplementation(() => {});
  const save = misjudged();
  const accept = [...document.querySelectorAll('button')].find((one) => one.textContent === '接受专家结论');
  accept?.click();
  accept?.click();
  expect([save.stats.shown, save.stats.showBust, save.rep]).toEqual([1, 1, 49]);

  const other = misjudged();
  Object.defineProperty(other, 'inv', {
    get: () => [urn()],
    set: () => {
      throw new Error('坏了');
    },
  });
  press('接受专家结论');
  expect([isShown('eventOverlay'), text('#toast'), other.lastShowDay]).toEqual([
    false,
    '节目出了岔子，提前收场',
    10,
  ]);
  failure.mockRestore();
});

it('asks before a rare treasure goes on stage', () => {
  const save = shop(urn({ relic: true }));
  openShow('urn', 'street');
  expect([text('#confirmMsg').includes('稀世珍宝'), isShown('eventOverlay')]).toEqual([true, false]);
  press('确定');
  expect([isShown('eventOverlay'), save.stats.shown]).toEqual([true, 1]);
});

it.each([
  ['a locked piece', { locked: true }, {}, '🔒 该藏品已锁定，长按解锁后才能上鉴宝节目'],
  ['one that is appraised', { known: true }, {}, '已鉴定的物件不能参加鉴宝节目，请换一件未鉴定的藏品'],
  ['the banned', {}, { showBan: 12, lastShowDay: 10 }, '你被节目封杀中，2 周后解禁'],
  ['who was there this month', {}, { lastShowDay: 7 }, '本月已上过节目，1 周后再来'],
] as const)('refuses %s', (_who, item, changes, notice) => {
  const save = shop(urn(item), changes);
  openShow('urn', 'street');
  expect([text('#toast'), save.stats.shown]).toEqual([notice, 0]);
});

it('lists what may go on stage, and says why nothing may', () => {
  const save = shop(urn(), { lastShowDay: 9 });
  renderShow();
  expect([text('.show-state'), text('.show-piece button')]).toEqual(['距下次可上节目：3 周', '本月已上过']);
  save.inv = [urn({ known: true })];
  renderShow();
  expect(text('.empty-note')).toContain('节目只收未鉴定的物件');
  save.inv = [];
  renderShow();
  expect(text('.empty-note')).toBe('仓库空空，没有可带的藏品。先去收货吧。');
});
