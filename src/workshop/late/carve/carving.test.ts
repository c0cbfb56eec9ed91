// @vitest-environment happy-dom
import { readdirSync } from 'node:fs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setRandom } from '../../../core/chance';
import { allGreen, dimStates } from '../../../items/condition';
import { DIMS } from '../../../items/dims.table';
import { play } from '../../../items/items.fixture';
import { itemSellPrice } from '../../../items/price/sell-price';
import { maxDisplaySlots } from '../../../museum/slots';
import { game } from '../../../record/state';
import { pruneCollection } from '../../collection';
import type { WorkshopJewel, WorkshopMaterial, WorkshopStone } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { materialOf } from '../material';
import { roughPrice, sell } from '../sell';
import { hold, seededLuck, workshop } from '../workshop.fixture';
import { carve, craftPriceRange } from './carve';
import { JADE_COLORS } from './colors.table';
import { craft, craftAdjustedValue, craftFee } from './craft';
import { RUVE_GALLERY } from './gallery';

/** Pictures that fail to load; all others load. */
let missing: RegExp | null = null;
let asked: string[] = [];

class FakeImage {
  onload?: () => void;
  onerror?: () => void;
  set src(path: string) {
    asked.push(path);
    queueMicrotask(() => (missing?.test(path) ? this.onerror?.() : this.onload?.()));
  }
}

beforeEach(() => {
  seededLuck(3);
  vi.stubGlobal('Image', FakeImage);
  missing = null;
  asked = [];
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  setRandom();
});

/** A cut stone with this material. */
function cutStone(
  record: ReturnType<typeof workshop>,
  material: Partial<WorkshopMaterial> = {},
): WorkshopStone {
  const s = hold(record, { status: 'material' });
  const clean = { size: 60, base: 0, crack: 0, color: 1, value: 2_000_000, fromGrade: 0 };
  s.material = { ...materialOf(s, 4), ...clean, ...material };
  return s;
}

describe('a stone as it is', () => {
  it('sells by how well it was nourished, or for what it holds', () => {
    const record = workshop({ cash: 0 });
    const s = hold(record);
    expect(roughPrice(s)).toBe(55_000);
    s.stats = [80, 40, 0, 0, 0];
    expect(sell(record)).toBe(122_500);
    expect([s.status, record.active, game().cash]).toEqual(['sold', null, 122_500]);
    hold(record, { status: 'hidden', tier: 'clear' });
    expect(sell(record)).toBe(35_000);
    cutStone(record);
    expect(sell(record)).toBe(2_000_000);
    expect(() => sell(record)).toThrow('当前没有选中原石');
    hold(record, { status: 'failed' });
    expect(() => sell(record)).toThrow('当前不可出售');
  });
});

describe('the carver', () => {
  it('works around flaws or with them, and asks for it', () => {
    const record = workshop();
    const s = cutStone(record, { base: 1, crack: 1 });
    const value = (mode?: 'avoid' | 'follow') => craftAdjustedValue(s, 0, mode);
    expect([value(), value('avoid'), value('follow')]).toEqual([2_300_000, 2_504_355, 2_530_000]);
    expect([craftFee(s, 0), craftFee(s, 0, 'avoid'), craftFee(s, 0, 'follow')]).toEqual([6000, 7800, 6000]);
    const jewel = craft(record, 0, '  十二个字的名字它太长了写不下 ', { mode: 'avoid' });
    expect(jewel).toMatchObject({
      name: '十二个字的名字它',
      craftMode: 'avoid',
      material: { base: 0, crack: 0, avoided: true },
      spent: 107_800,
      jade: { kindName: '冰种', origin: '南奇', originIdx: 2, craft: '平安扣' },
    });
    expect([s.status, record.active]).toEqual(['crafted', null]);
  });

  it('refuses before he is paid', () => {
    const record = workshop({ cash: 5999 });
    expect(() => craft(record, 0, '')).toThrow('暂无可用玉料');
    const s = cutStone(record, { size: 99 });
    expect(() => craft(record, 17, '')).toThrow('玉料体量不足，无法制作此款');
    expect(() => craft(record, 0, '')).toThrow('银两不足支付工费');
    expect([s.status, s.spent, game().cash, record.collection]).toEqual(['material', 100_000, 5999, []]);
  });
});

describe('a finished piece', () => {
  it('is an appraised object of today with a name of its own, on display where there is room', async () => {
    const record = workshop();
    const s = cutStone(record);
    s.draftName = '满堂春🐉🐉🐉';
    const { cash } = record;
    const piece = await carve(record, 2);
    const [item] = game().gallery.items;
    expect(piece).toMatchObject({ name: '满堂春🐉🐉', where: 'hall', source: '未名玉胎' });
    expect(piece.desc).toBe('冰种 · 翠绿 · 圆条手镯 · 南奇料');
    expect(item).toMatchObject({
      name: piece.name,
      cat: '玉器',
      known: true,
      authentic: true,
      dsJewel: true,
      fixedSell: piece.value,
      buy: 112_000,
      era: '当代制玉',
      trueEra: '当代制玉',
      eraDetermined: '当代制玉',
      tags: [],
      gotDay: 1,
      art: expect.stringMatching(/^dianshi\/gallery\/bangle-1-[12]-1\.webp$/),
    });
    expect(item?.type.art).toBe(item?.art);
    expect(cash - game().cash).toBe(12_000);
    expect(game().weekBook).toEqual({ buy: 112_000 });
    expect(itemSellPrice(item as never).price).toBe(piece.value);
    expect(JSON.stringify(game().gallery.items).length + JSON.stringify(record).length).toBeLessThan(12_000);

    while (game().gallery.items.length < maxDisplaySlots()) {
      cutStone(record);
      await carve(record, 0);
    }
    cutStone(record).draftName = '   ';
    expect(await carve(record, 0)).toMatchObject({ name: '未名玉器', where: 'warehouse' });
    expect(game().inv).toHaveLength(1);
  });

  it('is priced by its condition, but never below its material', async () => {
    for (const [luck, floorHit] of [
      [0, false],
      [0.9999, true],
    ] as const) {
      const record = workshop();
      cutStone(record);
      setRandom(() => luck);
      const piece = await carve(record, 0);
      const { low, high, floor } = craftPriceRange(2_300_000, 2_000_000);
      expect([low, high, floor]).toEqual([2_000_000, 5_980_000, 2_000_000]);
      expect(piece.base).toBe(2_300_000);
      expect(piece.floorHit).toBe(floorHit);
      expect(piece.value).toBe(floorHit ? 2_000_000 : Math.round(2_300_000 * (1 + piece.dimMod)));
    }
  });

  it('shows what the antiques gave: after full grace the best jade is flawless, and passes for old', async () => {
    const record = workshop();
    const tally = { good: 8, mid: 0, bad: 0, gs: 8 };
    const feedDims = Object.fromEntries(DIMS.map((dim) => [dim, { ...tally }]));
    cutStone(record, { kind: 6 }).feedDims = feedDims;
    await carve(record, 0);
    const [item] = game().gallery.items;
    expect(allGreen(item)).toBe(true);
    expect([item?.era, item?.trueEra, item?.eraDetermined]).toEqual(['清末', '清末', '清末']);
    // Other kinds of jade only have better chances, and none in the age dimension (年代).
    setRandom(() => 0.4);
    cutStone(record).feedDims = feedDims;
    const { dimImproved = [] } = (await carve(record, 0)) && (record.collection[1] as WorkshopJewel);
    expect(dimImproved).not.toContain('年代');
    expect(dimImproved.length).toBeGreaterThan(0);
    const other = game().gallery.items[1];
    for (const dim of dimImproved) {
      const state = dimStates(dim).find(({ id }) => id === other?.dims?.[dim]?.trueState);
      expect(state?.tone).toBe('good');
    }
  });

  it('costs nothing while it has no picture, or when the player has gone elsewhere', async () => {
    const record = workshop();
    const s = cutStone(record);
    const { cash } = record;
    missing = /./;
    await expect(carve(record, 4)).rejects.toThrow('玉器图库暂未加载，未扣工费，请重试');
    missing = null;
    const waiting = carve(record, 4);
    record.active = null;
    await expect(waiting).rejects.toThrow('原石状态已变化，未扣工费');
    record.active = s.id;
    const left = carve(record, 4);
    const save = game();
    play();
    await expect(left).rejects.toThrow('原石状态已变化，未扣工费');
    expect([save.cash, s.status, save.inv, game().inv]).toEqual([cash, 'material', [], []]);
  });
});

describe('the collection', () => {
  const jewel = (id: string, value: number, createdAt = 0) => ({ id, value, createdAt });

  it('keeps the thirty dearest, the newer of two alike, and a piece that is being made', () => {
    const list = Array.from({ length: 30 }, (_, i) => jewel(`${i}`, 100 + i, i));
    pruneCollection(list);
    expect(list[0]?.id).toBe('0');
    list.push(jewel('new', 1));
    pruneCollection(list, 'new');
    expect([list.length, list[0]?.id, list[28]?.id, list[29]?.id]).toEqual([30, '29', '1', 'new']);
    list.push(jewel('twin', 129, 99));
    pruneCollection(list);
    expect([list[0]?.id, list[1]?.id, list.length, list[29]?.id]).toEqual(['twin', '29', 30, '1']);
  });

  it('never loses a dear piece to a cheap one', async () => {
    const record = workshop();
    record.collection = Array.from({ length: 30 }, (_, i) => jewel(`${i}`, 1e9 + i) as WorkshopJewel);
    cutStone(record);
    await carve(record, 0);
    expect(record.collection.map(({ value }) => value).every((value) => value >= 1e9)).toBe(true);
    expect(record.collection).toHaveLength(30);
    cutStone(record, { value: 2e8 });
    record.collection[29] = jewel('cheap', 5) as WorkshopJewel;
    await carve(record, 0);
    expect(record.collection[29]?.sourceName).toBe('未名玉胎');
  });
});

describe('the picture of a piece', () => {
  const jade = (changes: Partial<WorkshopMaterial>) => {
    const s = cutStone(workshop(), changes);
    return s.material as WorkshopMaterial;
  };

  it.each([
    [
      2,
      { kind: 3, color: 1 },
      'bangle-1-1-1 bangle-1-2-1 bangle-0-1-1 bangle-0-2-1 bangle-2-1-1 bangle-2-2-1 bangle-3-1-1',
    ],
    [17, { kind: 0, color: 2, fromGrade: 7 }, 'dragon-3-1-3 dragon-2-1-3 dragon-1-1-3'],
    [9, { kind: 6, color: 5, fromGrade: 6 }, 'vase-2-1-5 vase-1-1-2 vase-3-1-5 vase-0-1-2'],
    [
      4,
      { kind: 6, color: 5 },
      'ring-2-1-3 ring-2-2-3 ring-1-1-3 ring-1-2-3 ring-3-1-3 ring-0-1-3 ring-0-2-3',
    ],
  ])('of craft %i in %j is the first of these that there is', (type, changes, keys) => {
    setRandom(() => 0);
    expect(RUVE_GALLERY.candidateKeys(type, jade(changes)).join(' ')).toBe(keys);
  });

  it('is there for every craft and every jade, and none is there in vain', () => {
    const there = readdirSync('public/dianshi/gallery').map((file) => file.replace('.webp', ''));
    const material = jade({});
    const named = RUVE_CONFIG.crafts.flatMap((_, type) =>
      JADE_COLORS.flatMap((__, color) =>
        // The best stones have pictures of their own.
        [0, 3, 6, 7].flatMap((fine) =>
          RUVE_GALLERY.candidateKeys(type, { ...material, color, kind: Math.min(6, fine), fromGrade: fine }),
        ),
      ),
    );
    expect([...new Set(named)].sort()).toEqual(there.sort());
  });

  it('is sought once while it is there, and again after it failed', async () => {
    setRandom(() => 0);
    const material = jade({ kind: 0, color: 7 });
    missing = /leaf-0/;
    expect(await RUVE_GALLERY.resolve(6, material)).toEqual({
      key: 'leaf-1-1-3',
      art: 'dianshi/gallery/leaf-1-1-3.webp',
    });
    missing = null;
    asked = [];
    await RUVE_GALLERY.resolve(6, material);
    await RUVE_GALLERY.resolve(6, material);
    expect(asked).toEqual(['dianshi/gallery/leaf-0-1-3.webp']);
    await expect(RUVE_GALLERY.resolve(18, material)).rejects.toThrow('请先选择器型');
    await expect(RUVE_GALLERY.resolve(6, { ...material, color: 2.5 })).rejects.toThrow('玉料颜色不正确');
  });
});
