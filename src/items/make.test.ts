import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import { setClock } from '../core/clock';
import { gainItem, recordAcquired } from './acquire';
import { ITEM_DB } from './catalogue/catalogue.table';
import { allGreen } from './condition';
import type { ItemTemplate } from './item';
import { condition, piece, play } from './items.fixture';
import { genuineValOf, makeItem, revealItem, rollStateId, sealItem } from './make';

beforeEach(() => {
  play();
});
afterEach(() => {
  setRandom();
  setClock();
});

const bowl: ItemTemplate = {
  name: '碗',
  cat: '瓷器',
  minV: 1000,
  maxV: 9000,
  fakeBase: [100, 900],
  era: ['现代'],
};

describe('making an item', () => {
  it('draws its value in the range of its kind, times its traits', () => {
    // No trait; every value at the middle of its range.
    const draws = [0.9, 0.9];
    setRandom(() => draws.shift() ?? 0.5);
    expect(makeItem(bowl, { authentic: true })).toMatchObject({ trueValue: 5000, genuineValue: 5000 });
    draws.push(0.9, 0.9);
    expect(makeItem(bowl, { authentic: false, valueScale: 0 })).toMatchObject({
      trueValue: 0,
      genuineValue: 500,
    });
    draws.push(0.9, 0.1, 0, 0.99);
    const scarred = makeItem(bowl, { authentic: true, valueScale: 2 });
    expect(scarred.traits.map(({ key }) => key)).toEqual(['box']);
    expect(scarred.trueValue).toBeGreaterThan(10_000);
  });

  it('gives ids that never repeat, even at one moment and with the clock set back', () => {
    setRandom(() => 0);
    const ids = new Set<string>();
    for (const time of [1_700_000_000_000, 1_700_000_000_000, 1_600_000_000_000]) {
      setClock(() => time);
      ids.add(makeItem(bowl).id);
    }
    expect(ids.size).toBe(3);
    for (const id of ids) expect(id).toMatch(/^it\d{13,}$/);
  });

  it('makes every genuine national treasure perfect', () => {
    const treasure = ITEM_DB.find(({ xs }) => xs) as ItemTemplate;
    expect(allGreen(makeItem(treasure, { authentic: true }))).toBe(true);
  });

  it('leaves the catalogue alone when an item is renamed', () => {
    const item = makeItem(bowl);
    item.type.name = '另一只碗';
    expect(bowl.name).toBe('碗');
  });

  it('presents a modern era only where there is no other', () => {
    expect(makeItem(bowl, { authentic: true })).toMatchObject({ era: '现代', trueEra: '清' });
    const old = { ...bowl, era: ['现代', '清末'] };
    for (let i = 0; i < 20; i++) expect(makeItem(old, { authentic: true }).era).toBe('清末');
    expect(makeItem(old, { authentic: false }).trueEra).toBe('现代');
  });
});

it('lets the age speak for the item only when it is to be evidence', () => {
  const ages = (authentic: boolean, evidence: boolean) =>
    [0.05, 0.3, 0.65, 0.95].map((draw) => {
      setRandom(() => draw);
      return rollStateId('年代', authentic, evidence);
    });
  expect(ages(true, true)).toEqual(['era_daodai', 'era_daodai', 'era_houfang', 'era_xinfang']);
  expect(ages(false, true)).toEqual(['era_daodai', 'era_houfang', 'era_xinfang', 'era_xinfang']);
  expect(ages(false, false)).toEqual(ages(true, false));
});

it('completes an item built by hand without touching what it has', () => {
  const item = piece({ authentic: false });
  item.dims = { 年代: { trueState: 'era_daodai', playerState: 'era_xinfang', seen: true, rel: 0.7 } };
  sealItem(item);
  const first = structuredClone(item);
  expect(item.dims.年代).toEqual({
    trueState: 'era_daodai',
    playerState: 'era_xinfang',
    seen: true,
    rel: 0.7,
  });
  expect(Object.values(item.dims).every(({ trueState }) => trueState)).toBe(true);
  expect(sealItem(item)).toEqual(first);

  revealItem(item);
  expect(item).toMatchObject({ known: true, eraDetermined: '现代' });
  expect(item.dims.年代).toEqual({ trueState: 'era_daodai', playerState: 'era_daodai', seen: true, rel: 1 });
});

it('values a fake at appraisal by its age, the name of the shop and its traits', () => {
  setRandom(() => 0.5);
  const sung = { ...bowl, era: ['宋'] };
  expect(genuineValOf(sung, { traits: [] })).toBe(750);
  expect(
    genuineValOf(sung, { traits: [{ key: 'rare', name: '', good: true, mul: 1.35, desc: '' }], rep: 100 }),
  ).toBe(Math.round(750 * (1 + Math.log(2)) * 1.35));
});

describe('filing an item', () => {
  it('notes the week, the price and the names, and books the price each time', () => {
    const save = play({ day: 7 });
    const item = piece({ buy: 300, dims: condition('best') });
    recordAcquired(save, item);
    save.day = 9;
    recordAcquired(save, item);
    expect(item.gotDay).toBe(7);
    expect(save.weekBook).toEqual({ buy: 600 });
    expect([save.owned, save.ownedPerfect]).toEqual([{ 青花缠枝碗: true }, { 青花缠枝碗: true }]);
  });

  it('counts a gift as acquired and hands it over unappraised', () => {
    const save = play();
    const item = gainItem(save, bowl, { authentic: false });
    expect(save.inv).toEqual([item]);
    expect(item.known).toBe(false);
    expect(save.stats).toMatchObject({ buys: 1, buysAuthentic: 0, fakes: 1 });
    expect([save.owned, save.weekBook]).toEqual([{ 碗: true }, { buy: 0 }]);
  });

  it('never takes a piece that the player named for a row of the catalogue', () => {
    const save = play({ day: 3 });
    const jade = piece({ name: '元青花缠枝罐', dsJewel: true, dims: condition('best'), buy: 50 });
    jade.type.name = jade.name;
    recordAcquired(save, jade);
    expect([save.owned, save.ownedPerfect]).toEqual([{}, {}]);
    expect([jade.gotDay, save.weekBook]).toEqual([3, { buy: 50 }]);
  });

  it('leaves an older holding under the rules it came with', () => {
    const save = play();
    const old = piece({ gotDay: 2, econV2: undefined });
    const fresh = piece({ econV2: undefined });
    recordAcquired(save, old);
    recordAcquired(save, fresh);
    expect([old.econV2, fresh.econV2]).toEqual([undefined, true]);
  });
});
