import { afterEach, describe, expect, it, vi } from 'vitest';
import type { WorkshopMaterial } from '../../fields';
import { materialOf } from '../material';
import { draws, hold, seededLuck, video, workshop } from '../workshop.fixture';
import { cut, probabilities, recut, strike } from './cut';
import { noteVenueRecord } from './ledger';
import { realRecutAllowed260, recutLeft, revive } from './revive';

// Set WORKSHOP_CUTS=100000 to cut that many stones.
const CUTS = Number(process.env.WORKSHOP_CUTS) || 20_000;

afterEach(() => vi.restoreAllMocks());

const rounded = (odds: readonly number[]): number[] => odds.map((p) => Number(p.toFixed(6)));

describe('the odds of a cut', () => {
  it('follow the venue, the grade and how the stone was nourished', () => {
    const record = workshop();
    const plain = hold(record, { baseFail: 0.814 });
    expect(rounded(probabilities(plain))).toEqual([
      0.814, 0.05766, 0.04929, 0.03813, 0.02697, 0.0093, 0.002046, 0.000372,
    ]);
    const best = { venue: 'geyingjiao', tier: 'clear', grade: 7, baseFail: 0.733 } as const;
    const odds = rounded(probabilities(hold(record, { ...best, stats: [100, 0, 100, 0, 0] })));
    expect([odds[0], odds[1], odds[6], odds[7]]).toEqual([0.025, 0.145375, 0.025, 0.01]);
  });

  it.each([
    ['南奇 as it comes', { baseFail: 0.814 }],
    ['木那 half nourished', { venue: 'muna', grade: 3, baseFail: 0.724, stats: [60, 20, 50, 30, 40] }],
    [
      '格应角 at its best',
      { venue: 'geyingjiao', tier: 'clear', grade: 7, baseFail: 0.733, stats: [100, 50, 100, 50, 100] },
    ],
  ] as const)('are what comes out of many cuts: %s', (name, changes) => {
    seededLuck(1994);
    const s = hold(workshop(), {
      ...changes,
      stats: [...('stats' in changes ? changes.stats : [0, 0, 0, 0, 0])],
    });
    const odds = probabilities(s);
    const sum = odds.reduce((all, p) => all + p, 0);
    const seen = odds.map(() => 0);
    const materials: WorkshopMaterial[] = [];
    let hidden = 0;
    for (let i = 0; i < CUTS; i++) {
      const { type, material } = strike(s, odds, false);
      const outcome = material ? material.kind + 1 : 0;
      seen[outcome] = (seen[outcome] ?? 0) + 1;
      if (material) materials.push(material);
      if (type === 'hidden') hidden++;
    }
    const off = (count: number, of: number, p: number): number =>
      Math.abs(count - of * p) / Math.sqrt(Math.max(1, of * p * (1 - p)));
    const glass = materials.filter(({ kind }) => kind === 6);
    const flawless = materials.filter(({ base, crack }) => !base && !crack);
    const errors = [
      ...seen.map((count, outcome) => off(count, CUTS, (odds[outcome] ?? 0) / sum)),
      off(hidden, seen[0] ?? 0, 0.012),
      off(glass.filter(({ color }) => color === 5).length, glass.length, 0.25),
      off(flawless.length, materials.length, 0.55 * 0.55),
    ];
    if (process.env.WORKSHOP_CUTS) {
      console.log(name, seen, 'standard errors:', errors.map((e) => e.toFixed(1)).join(' '));
    }
    expect(Math.max(...errors)).toBeLessThan(4);
    expect(materials.filter(({ kind, color }) => kind < 6 && color === 5)).toEqual([]);
  });
});

describe('a single cut', () => {
  it('after five failures in a row gives jade, of no better kind than 冰种', () => {
    const record = workshop();
    draws(0, 0.5);
    for (let failure = 1; failure <= 5; failure++) {
      hold(record);
      expect(cut(record).status).toBe('failed');
      expect(record.luck).toBe(failure);
    }
    hold(record);
    draws(0.999_999, 0.5);
    const s = cut(record);
    expect([s.status, s.material?.kind, s.luckyCut, record.luck]).toEqual(['material', 4, true, 0]);
    expect(record.totalCuts).toBe(6);
    expect(() => cut(record)).toThrow('这块原石已经切过了');
  });

  it('that failed may hide jade: cut again it gives some for certain, at seven tenths of its worth', () => {
    const record = workshop();
    const s = hold(record);
    draws(0, 0.011);
    cut(record);
    expect([s.status, record.luck]).toEqual(['hidden', 1]);
    draws(0, 0.5);
    recut(record);
    expect([s.status, s.material?.kind, s.jadeFromHidden, s.attempt]).toEqual(['material', 0, true, 2]);
    draws(0.5);
    const whole = materialOf(s, 0).value;
    draws(0.5);
    expect(materialOf(s, 0, false, true).value).toBe(Math.round(whole * 0.7));
    expect(() => recut(record)).toThrow('这块原石并不藏着玉');
  });

  it("is the record of the stone's own venue when no better one came from there", () => {
    const record = workshop();
    const s = hold(record, { venue: 'muna' });
    record.venue = 'nanqi';
    expect(noteVenueRecord(record, s)).toBe(false);
    s.material = materialOf(s, 3);
    expect([noteVenueRecord(record, s), noteVenueRecord(record, s)]).toEqual([true, false]);
    expect(record.ledger).toEqual({ muna: { kind: 3, color: s.material.color, value: s.material.value } });
  });

  it('prices jade by the stone; in the real world the open rind is not paid for', () => {
    const record = workshop();
    // 晴水, size 45, purity 57 or 58, no flaws.
    const luck = () => draws(0.01, 0.5, 0.5, 0.1, 0.1, 0.5);
    const s = hold(record);
    luck();
    const { value, size, purity } = materialOf(s, 4);
    expect([size, value]).toEqual([45, Math.round(100_000 * 14 * (0.5 + purity / 104) * 0.92)]);
    const real = workshop({ realWorld: true });
    const clear = hold(real, { cost: 300_000, basePrice: 100_000, tier: 'clear' });
    luck();
    expect(materialOf(clear, 4).value).toBe(Math.round(62_000 * 14 * (0.5 + purity / 104) * 0.92));
  });
});

describe('a cut that is undone', () => {
  it('costs one video for a stone, then none; the next cut gives jade', () => {
    const record = workshop();
    const s = hold(record, { status: 'failed', stats: [1, 2, 3, 4, 5] });
    expect(() => revive(record, s.id)).toThrow('尚未收到有效的广告奖励');
    expect(() => revive(record, s.id, { completed: false, reason: 'ad-cancelled' })).toThrow('尚未收到');
    expect(recutLeft(record, s.id)).toBe(1);
    revive(record, s.id, video('a'));
    expect([s.status, s.stats, recutLeft(record, s.id)]).toEqual(['raw', [1, 2, 3, 4, 5], 0]);
    draws(0, 0.5);
    expect(cut(record).material?.kind).toBe(0);
    expect(revive(record, s.id).material).toBeNull();
    const other = hold(record, { status: 'failed' });
    expect(() => revive(record, other.id, video('a'))).toThrow('此广告奖励已领取');
    expect(other.status).toBe('failed');
  });

  it('is had once in the real world, for a failed stone and with a free hand', () => {
    const record = workshop({ realWorld: true });
    const s = hold(record, { status: 'failed' });
    const others = [0, 1, 2].map(() => hold(record));
    expect(realRecutAllowed260(record, s.id)).toBe(false);
    expect(() => revive(record, s.id, video('b'))).toThrow('仅切垮且未重切的原石');
    for (const other of others) other.status = 'sold';
    revive(record, s.id, video('b'));
    s.status = 'failed';
    expect(() => revive(record, s.id, video('c'))).toThrow('仅切垮且未重切的原石');
    const jade = hold(record, { status: 'material' });
    expect(() => revive(record, jade.id, video('c'))).toThrow('仅切垮且未重切的原石');
  });
});
