import { describe, expect, it } from 'vitest';
import { ITEM_DB_NONXS } from '../../items/catalogue/catalogue';
import { FW261 } from '../../items/fw261';
import { piece, play } from '../../items/items.fixture';
import { goodTierCapOf } from '../../items/price/good-tiers';
import { itemSellPrice } from '../../items/price/sell-price';
import type { GameState } from '../../record/state';
import { ARCHETYPES } from '../archetypes.table';
import type { Customer } from '../customer';
import {
  customerCashAskCapV219,
  customerCashTrueCapV219,
  customerTicketBudgetV200,
  repItemCap,
} from './budget';
import { PORTRAIT_SEX } from './identity.table';
import { genStory } from './presentation';
import { customerBuildV183 } from './walk-in';
import { type PriceCriteria, priceGoods } from './walk-in-price';

/** Creates several sellers in a row, some of whom may be recurring. */
const sellers = (count: number, forced?: Parameters<typeof customerBuildV183>[0]): Customer[] =>
  Array.from({ length: count }, () => customerBuildV183(forced));

const stages: [string, Partial<GameState>][] = [
  ['a new shop', { day: 1, cash: 1000, rep: 3 }],
  ['a shop in the red', { day: 9, cash: -5000, rep: 10 }],
  ['a shop that does well', { day: 30, cash: 200_000, rep: 40 }],
  ['the first house of the city', { day: 150, cash: 4e9, rep: 200, merit: 100 }],
];

describe.each([
  ['regular', false],
  ['real-world', true],
])('a walk-in of the %s economy', (_, realWorld) => {
  it.each(stages)('asks what %s can pay, unless he brings a heavy piece', (_, stage) => {
    const save = play({ ...stage, realWorld });
    for (const seller of sellers(300)) {
      const { ask, psych, bottom, item, heavyGuest, arch } = seller;
      expect(Number.isInteger(ask) && Number.isInteger(psych) && psych >= 1 && ask >= psych).toBe(true);
      expect(bottom).toBe(psych);
      expect(ask).toBeLessThanOrEqual(customerTicketBudgetV200(arch));
      if (!heavyGuest) {
        expect(ask).toBeLessThanOrEqual(customerCashAskCapV219());
        expect(item.trueValue).toBeLessThanOrEqual(customerCashTrueCapV219());
      }
      if (arch === '守价客') expect(ask).toBe(psych);
      expect(save.seen[item.name]).toBe(true);
    }
  });
});

it('is told of as the man or woman who stands there', () => {
  play({ day: 40, cash: 50_000, rep: 30 });
  for (const { sex, portrait, story, tell, custTitle, item, returning, dims } of sellers(600)) {
    expect(PORTRAIT_SEX[portrait]).toBe(sex);
    if (sex === 'F') expect((story + tell + custTitle).replaceAll('其他', '')).not.toContain('他');
    expect(story).not.toContain('%N%');
    expect(story.startsWith('老主顾又来登门，认出你便点了点头。')).toBe(returning);
    expect(dims).toBe(item.dims);
  }
});

it('tells no tale of his forefathers about a thing of his own days', () => {
  play();
  const told = Array.from({ length: 100 }, () => genStory({ name: '大哥大', era: '九十年代初' }, '故人之后'));
  expect(told.filter((story) => /爷爷|早年/.test(story))).toEqual([]);
  expect(told.every((story) => story.includes('大哥大'))).toBe(true);
});

it('tries to sell a fake as genuine when he knows it, for a reserve near its real worth', () => {
  const save = play({ day: 90, cash: 5e6, rep: 60, fakeMul: 2 });
  const knowing = sellers(1500).filter(({ scammer }) => scammer);
  expect(save.scamTraps).toBe(knowing.length);
  // Some archetypes set their own prices.
  const plain = knowing.filter(
    ({ item, mechMeta, arch }) => !item.authentic && !mechMeta && arch !== '守价客',
  );
  expect(plain.length).toBeGreaterThan(0);
  for (const { item, psych, ask } of plain) {
    expect(item.trueValue).toBe(0);
    const worth = itemSellPrice(item).price;
    expect(psych).toBeLessThanOrEqual(Math.round(worth * 1.5));
    expect(ask).toBeGreaterThan(worth * 3);
  }
});

it('brings his best when he was invited, and fewer fakes', () => {
  play({ day: 90, cash: 1e7, rep: 100 });
  const middle = ({ item: { type } }: Customer) => type.minV + type.maxV;
  const fakes = (list: Customer[]) => list.filter(({ item }) => !item.authentic).length;
  const invited = sellers(800, ARCHETYPES.collector);
  const cheapest = ITEM_DB_NONXS.map(({ minV, maxV }) => minV + maxV).sort((a, b) => a - b);
  expect(Math.min(...invited.map(middle))).toBeGreaterThan(cheapest[30] as number);
  expect(fakes(invited)).toBeLessThan(fakes(sellers(800)));
});

it('brings better things to a better house, up to what its standing promises', () => {
  const worth = (house: Partial<GameState>) => {
    play({ day: 90, cash: 1e9, ...house });
    const things = sellers(800).filter(({ item, heavyGuest }) => item.authentic && !heavyGuest);
    const shares = things.map(({ item: { trueValue, type } }) => trueValue / (type.minV + type.maxV));
    return shares.reduce((sum, share) => sum + share) / shares.length;
  };
  const unknown = worth({ rep: 0 });
  expect(worth({ rep: 100, merit: 75 })).toBeGreaterThan(2 * unknown);
  expect(repItemCap(100)).toBe(goodTierCapOf(6));
});

it('gives nothing away because the player is rich', () => {
  play({ cash: 2.1e8 });
  const treasure = piece({ trueValue: 1e9, customerReference: 1e9, buy: 0, econV2: true });
  const person = { rapport: 0 } as PriceCriteria['person'];
  const asker: PriceCriteria = {
    tag: '',
    person,
    scammer: false,
    asReal: true,
    markup: [1, 1.2],
    reserve: [0.7, 0.8],
  };
  const asks = Array.from({ length: 500 }, () => priceGoods(treasure, asker).ask);
  expect(Math.min(...asks)).toBeGreaterThan(2e8);
});

it('asks less for a damaged piece', () => {
  play({ day: 30, cash: 1e6, rep: 60 });
  FW261.canDamage.extend(() => () => true);
  FW261.applyDamage.extend(() => (item) => {
    const { trueValue: originalTrue, genuineValue: originalGenuine } = item;
    const damage = { name: '口沿磕缺', ratio: 0.3, treated: false, advised: false };
    item.damage261 = { ...damage, originalTrue, originalGenuine };
    item.trueValue = Math.round(originalTrue * 0.3);
    return true;
  });
  const genuine = sellers(1500).filter(({ item }) => item.authentic && item.trueValue > 300);
  const mean = (list: Customer[]) =>
    list.reduce((sum, { item, psych }) => sum + psych / (item.customerReference as number), 0) / list.length;
  const damaged = genuine.filter(({ item }) => item.damage261);
  expect(damaged.length / genuine.length).toBeCloseTo(0.22, 1);
  expect(mean(damaged)).toBeLessThan(mean(genuine.filter(({ item }) => !item.damage261)) * 0.6);
});
