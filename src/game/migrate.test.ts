import { afterEach, beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { migrateArtExt } from '../items/catalogue/repair-pictures';
import { type GameState, setState } from '../record/state';
import { migrate } from './migrate';

let failures: MockInstance;

beforeEach(() => {
  failures = vi.spyOn(console, 'error').mockImplementation(() => {});
});

afterEach(() => {
  vi.restoreAllMocks();
  setState(null);
});

/** Migrates a save twice: the second run must not change anything. */
function repaired(fields: object): GameState {
  const once = pass(fields);
  expect(pass(once)).toEqual(once);
  return once;
}

function pass(fields: object): GameState {
  const save = JSON.parse(JSON.stringify(fields));
  // As in `load`, it is already the game being played.
  setState(save);
  expect(migrate(save)).toBe(save);
  return JSON.parse(JSON.stringify(save));
}

const item = (id: string, more: object = {}) => ({
  id,
  name: '青花缠枝碗',
  cat: '瓷器',
  type: { name: '青花缠枝碗', cat: '瓷器', art: 'assets/art_ciqi_qinghua_wan.webp' },
  authentic: true,
  trueValue: 5000,
  genuineValue: 5000,
  ...more,
});
const relic = (name: string, more: object = {}) => item(name, { name, type: { name, xs: true }, ...more });
const ids = (list: { id: string }[]) => list.map(({ id }) => id).join('');

describe('the oldest saves', () => {
  it('become playable from next to nothing', () => {
    const save = repaired({ player: '陈三金', cash: 800, day: 4 });
    expect(save).toMatchObject({
      player: '陈三金',
      shop: '聚宝斋',
      bg: 'xiagang',
      cash: 800,
      dayStartCash: 800,
      day: 4,
      rep: 10,
      dayMax: 4,
      dayMaxBase: 4,
      tools: { patina: 1 },
      toolCurveVersion: 1,
      partyLastWeek: -1,
      gambleStake: 1,
      jail: { active: false, events: [] },
      story: { introShown: true, cashPeak: 800 },
    });
    expect(save.contacts.zhou).toEqual({ friend: 0 });
    expect(new Set(Object.values(save.stats))).toEqual(new Set([0]));
    expect(repaired({}).cash).toBe(3000);
  });

  it.each([
    ['empty', null],
    ['a number', 7],
    ['a text', 'x'],
    ['a list', [null, {}]],
    ['a record', { items: [null], list: {}, goods: { black: [null] }, item: { type: 1 } }],
  ])('survive when every field is %s', (_, junk) => {
    const fields = Object.keys(repaired({}));
    const save = repaired(
      Object.fromEntries([...fields, 'marketStore', 'customerPeople'].map((key) => [key, junk])),
    );
    expect(save).toMatchObject({ day: expect.any(Number), inv: [], log: expect.any(Array), customer: null });
    expect(failures).not.toHaveBeenCalled();
  });
});

describe('damage inside', () => {
  const junk = { a: 1 };
  const marked = item('a', { tags: [null, 7, '稀见'], endorsedBy: junk, name: junk });
  const mended = { tags: ['稀见'], name: '青花缠枝碗' };

  it.each<[string, object, object]>([
    [
      'a seller',
      {
        customer: { item: marked, name: junk, story: junk, custTitle: junk, lastLine: 7 },
        customerTradeLog: junk,
      },
      { customer: { item: mended, name: '客人', story: '「您给掌掌眼？」', lastLine: '' } },
    ],
    [
      'who waits behind him',
      { custHold: [{ item: item('s') }, { item: item('t'), name: junk }] },
      { custHold: [{ name: '客人' }] },
    ],
    ['the display', { gallery: { items: [marked] } }, { gallery: { items: [mended] } }],
    ['the warehouse', { inv: [marked] }, { inv: [{ ...mended, endorsedBy: null }] }],
    ['the street', { event: { name: junk, fx: {} }, weather: junk }, { event: null, weather: null }],
    [
      'commissions',
      { bounties: [null, 7, {}, { cId: 'zhou', cat: '瓷器', days: 'x' }] },
      { bounties: [{ cId: 'zhou', days: 4 }] },
    ],
    [
      'a tour',
      { tour: { items: [marked], route: junk, currentWeek: null, heat: 'x' } },
      { tour: { items: [mended], route: expect.any(String), currentWeek: 1, heat: 0 } },
    ],
    ['an event at the door', { pendingEvent: junk, pendingRichEvent: junk }, { pendingEvent: null }],
  ])('%s is put right', (_, damaged, whole) => {
    const save = repaired(damaged);
    expect(save).toMatchObject(whole);
    expect(JSON.stringify(save)).not.toContain(JSON.stringify(junk));
  });
});

describe('weeks', () => {
  it.each([
    [2.5, 1],
    [-3, 1],
    [15_000, 9999],
  ])('week %d is week %d', (day, week) => expect(repaired({ day }).day).toBe(week));

  it('pulls back what lies where the game has not been', () => {
    const save = repaired({
      day: 300,
      showBan: 590,
      lastShowDay: 590,
      story: { due: { q1: 900, q2: 400 } },
      jail: { active: true, releaseWeek: 500 },
      privAuction: { active: true, lastDay: 299, itemId: 'a' },
    });
    expect([save.showBan, save.lastShowDay, save.story.due]).toEqual([302, 300, { q1: 304, q2: 400 }]);
    expect([save.jail?.active, save.jail?.releaseWeek, save.privAuction.active]).toEqual([false, 0, false]);
  });
});

describe('tools', () => {
  it.each([
    ['old ids', { loupe: true, uv: true }, undefined, { kuan: 1, aging: 1, patina: 1 }],
    ['places before there were steps', { patina: 3, liao: 9 }, undefined, { patina: 10, liao: 11 }],
    ['places on the present lists', { patina: 3, liao: 99, pond: 2 }, 1, { patina: 3, liao: 11 }],
    ['the better one of two names', { kuan: 1, micro_seal: true }, 1, { kuan: 9, patina: 1 }],
    ['in either order', { micro_seal: true, kuan: 1 }, 1, { kuan: 9, patina: 1 }],
  ])('count %s', (_, tools, toolCurveVersion, now) => {
    expect(repaired({ tools, toolCurveVersion }).tools).toEqual(now);
  });
});

describe('stock', () => {
  it('keeps every item in one place', () => {
    const save = repaired({
      inv: [item('a'), item('a'), item('b'), item('t'), item('r'), { id: 'x' }],
      gallery: { items: [item('b'), item('b'), item('t')], throneId: 't' },
      consign: [{ item: item('t') }, { item: item('c') }],
      tour: { items: [null, item('t')], heat: 'x' },
      pendingTourResult: { items: [item('r')], itemsReturned: true },
    });
    expect([ids(save.inv), ids(save.gallery.items), ids(save.consign.map((entry) => entry.item))]).toEqual([
      'ar',
      'b',
      'c',
    ]);
    expect(save.tour).toMatchObject({ type: 'national', heat: 0, items: [{ id: 't' }] });
    // The centrepiece is on tour.
    expect(save.gallery.throneId).toBeNull();
    expect([save.galleryEver, save.galleryCatEver]).toEqual([2, { 瓷器: 2 }]);
  });

  it('hands the items of the oldest consignments back', () => {
    const save = repaired({ inv: [item('a')], consign: { items: [item('b')] } });
    expect([ids(save.inv), save.consign]).toEqual(['ab', []]);
  });

  it('marks relics as appraised that were won, and once as unknown those that were not', () => {
    const inv = [
      relic('和氏璧', { relic: true, known: true }),
      relic('夜明珠', { relic: true, source: '斗宝三胜' }),
      item('c', { known: true }),
    ];
    const save = repaired({ inv });
    expect(save.inv.map(({ known }) => known)).toEqual([false, true, true]);
    const appraised = { ...save, inv: [{ ...save.inv[0], known: true }] };
    expect(repaired(appraised).inv[0]?.known).toBe(true);
  });

  it('takes national treasures off the stalls', () => {
    const goods = { bazaar: [{ type: { xs: true } }, { type: {} }], black: [{ type: {} }] };
    const { marketStore } = repaired({ marketStore: { day: 9, goods } });
    expect(marketStore).toEqual({ day: null, goods: { bazaar: [{ type: {} }], black: [{ type: {} }] } });
  });

  it('works the verdicts on genuine items out again', () => {
    const tags = [{ by: 'zhou', mod: 9 }, { by: 'zhou', mod: 9, displayOnly: true }, '稀见'];
    const save = repaired({ inv: [item('a', { tags }), item('b', { tags, authentic: false })] });
    const mods = save.inv.map((one) => one.tags?.map((tag) => (typeof tag === 'string' ? tag : tag.mod)));
    // Dimensions without a state count nothing, the first friendship two points.
    expect(mods).toEqual([
      [0.02, 9, '稀见'],
      [9, 9, '稀见'],
    ]);
  });
});

describe('names and pictures', () => {
  const names = (...inv: object[]) =>
    repaired({ inv }).inv.map(({ name, cat, art, type }) => [name, cat, art, type.name]);

  it('tell ordinary pieces from relics', () => {
    expect(
      names(
        item('a', {
          name: '越王勾践剑',
          cat: '青铜',
          type: { name: '越王勾践剑', art: 'assets/art_yuewang_jian.webp' },
        }),
        relic('战国青铜编钟'),
        relic('和氏璧', { cat: '稀世珍宝' }),
      ),
    ).toEqual([
      ['春秋青铜剑', '青铜', expect.stringMatching(/^assets\/art_/), '春秋青铜剑'],
      ['曾侯乙编钟', '青铜', undefined, '曾侯乙编钟'],
      ['和氏璧', '玉器', undefined, '和氏璧'],
    ]);
  });

  it('leave a name of its own alone', () => {
    expect(
      names(
        item('a', { name: '爷爷的碗', cat: '杂项' }),
        item('b', { name: '清明上河图', cat: '玉器', dsJewel: true, art: 'dianshi/gallery/1.webp' }),
      ),
    ).toEqual([
      ['爷爷的碗', '杂项', 'assets/art_ciqi_qinghua_wan.webp', '青花缠枝碗'],
      ['清明上河图', '玉器', 'dianshi/gallery/1.webp', '青花缠枝碗'],
    ]);
  });

  it('are brought up to date wherever they stand', () => {
    const save = {
      shop: { sign: 'assets/bg_shop.png' },
      held: [{ name: '唐代石雕战马', art: 'assets/art_zo_zhaoling_liumu.webp' }],
      rumour: { type: { name: '藏宝图', cat: '杂项', art: 'assets/map.png' } },
      nameless: { art: 'assets/art_zo_zhaoling_liumu.webp' },
      jewel: { name: 'constructor', art: 'assets/gone.png' },
    };
    expect(migrateArtExt(save)).toBe(2);
    expect(save).toMatchObject({
      shop: { sign: 'assets/bg_shop.png' },
      held: [{ art: expect.stringMatching(/^assets\/art_(?!zo_zhaoling_liumu)/) }],
      rumour: { type: { art: 'assets/art_zaxiang_cangbaotu.webp' } },
      nameless: { art: 'assets/art_zo_zhaoling_liumu.webp' },
      jewel: { art: 'assets/gone.png' },
    });
  });

  it.each([
    [
      'by its key',
      'dianshi/gallery/ring-2-1-3.webp',
      { art: 'assets/art_yuqi_hulu.webp', artKey: 'ring-2-1-3' },
    ],
    ['without its dye', 'dianshi/gallery/ring-2-1-3.webp', { art: 'dianshi/gallery/ring-2-1-3.webp#5' }],
    ['as it was drawn', 'data:image/webp;base64,UklGRg+/A==', { art: 'data:image/webp;base64,UklGRg+/A==' }],
  ])('a carved jade shows %s', (_, shown, { art, ...dsOrigin }) => {
    const ring = { name: '扳指', cat: '玉器', dsJewel: true, art, type: { name: '扳指', art }, dsOrigin };
    const save = { inv: [ring], doubao: { held: [{ card: { art } }] } };
    migrateArtExt(save);
    expect(ring).toMatchObject({ art: shown, type: { art: shown } });
    expect(migrateArtExt(save)).toBe(0);
  });

  it.each([
    'https://x.example/a.webp',
    '//x.example/a.webp#5',
    'data:image/svg+xml;base64,PHN2Zz4=',
    'data:image/webp;base64,") x',
    '../a.webp',
  ])('a picture that isn’t the game’s own gives way: %s', (art) => {
    const save = { item: { name: '扳指', cat: '玉器', art, artKey: '../../a' } };
    migrateArtExt(save);
    expect(save.item.art).toMatch(/^assets\/art_/);
  });
});

describe('sellers', () => {
  const seller = (more: object) => ({
    item: item('s'),
    sex: 'M',
    portrait: 'assets/cust_black.webp',
    ...more,
  });

  it('share one map of readings with their goods', () => {
    const read = { 款识: { trueState: 'a', playerState: 'a', seen: true } };
    const save = { customer: seller({ dims: {}, item: item('s', { dims: read }) }) } as never;
    setState(save);
    const { customer } = migrate(save);
    expect(customer?.dims).toBe(customer?.item.dims);
    expect(customer?.dims.款识?.seen).toBe(true);
  });

  it('come to an empty counter from the queue, and go when they have nothing to offer', () => {
    const { customer, custHold } = repaired({
      customer: seller({ item: { id: 'x' } }),
      custHold: [seller({ name: '甲' }), seller({ name: '乙' })],
    });
    expect([customer?.name, custHold.map(({ name }) => name)]).toEqual(['甲', ['乙']]);
    expect(customer).toMatchObject({
      arch: '普通客',
      bottom: 88,
      ask: 118,
      psych: 88,
      band: 8,
      patience: 100,
    });
  });

  it('keep their face unless it is another sex’s', () => {
    const { customerPeople: people } = repaired({
      customerPeople: [
        seller({ sex: '' }),
        seller({ sex: 'F' }),
        seller({ sex: 'F', portrait: 'assets/unknown.webp' }),
        null,
      ],
    });
    expect(people?.[0]).toMatchObject({ visits: 0, rapport: 0, nextWeek: 0 });
    expect(people?.map(({ sex }) => sex).join('')).toBe('MFF');
    expect(people?.map(({ portrait }) => portrait)).toEqual([
      'assets/cust_black.webp',
      expect.stringContaining('cust_f_'),
      'assets/unknown.webp',
    ]);
  });

  it.each([
    ['within the limits', { ask: 3000, psych: 2500, bottom: 2000 }, { ask: 3000, psych: 2500, bottom: 2000 }],
    [
      'a fake beyond thirty times its worth',
      {
        item: item('f', { authentic: false, fixedSell: 50 }),
        ask: 50_000,
        psych: 40_000,
        bottom: 900,
        counter: 45_000,
      },
      { ask: 1500, psych: 1500, bottom: 900, counter: 1500, band: 135 },
    ],
    [
      'a purse deeper than the shop’s name',
      { ask: 90_000, psych: 3000, bottom: 2000, band: 5 },
      { ask: 6300, psych: 3000, bottom: 2000, band: 270 },
    ],
  ])('ask what today’s rules allow: %s', (_, prices, now) => {
    expect(repaired({ customer: seller(prices) }).customer).toMatchObject(now);
  });
});

it('gives an old apprentice his place back, once', () => {
  const { apprentice } = repaired({ hasApprentice: true });
  expect(apprentice.list.map(({ name }) => name)).toEqual(['旧伙计']);
});
