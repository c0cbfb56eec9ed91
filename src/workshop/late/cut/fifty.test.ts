import { afterEach, describe, expect, it, vi } from 'vitest';
import { game } from '../../../record/state';
import { adLeft, grantAuto260, isAdUnlocked, multicutLeft, unlockAd, unlockMulticut } from '../videos';
import { hold, seededLuck, video, workshop } from '../workshop.fixture';
import { applyMultiPick, multiCut } from './fifty';
import { revive } from './revive';

afterEach(() => vi.restoreAllMocks());

describe('fifty cuts at once', () => {
  it('try what a stone would bring, and leave it as it is', () => {
    seededLuck(11);
    const record = workshop();
    record.luck = 4;
    const s = hold(record, { status: 'failed', baseFail: 0.9, guaranteedCut: true });
    const before = JSON.stringify(record);
    for (let round = 0; round < 40; round++) {
      const { n, rows, top } = multiCut(record, s.id);
      expect([n, rows.length, rows[49]?.i]).toEqual([50, 50, 50]);
      const jade = rows.map(({ material }) => (material ? 'm' : '-')).join('');
      expect(jade).not.toContain('------');
      for (const { lucky, material } of rows) if (lucky) expect(material?.kind).toBeLessThan(5);
      const scores = rows.map(({ score }) => score).sort((a, b) => b - a);
      expect(top.map((place) => rows[place]?.score)).toEqual(scores.slice(0, 5));
    }
    expect(JSON.stringify(record)).toBe(before);
  });

  it('give one result to keep, of the last round and the same stone', () => {
    seededLuck(12);
    const record = workshop();
    const s = hold(record);
    const other = hold(record);
    const { rows } = multiCut(record, s.id);
    const place = rows.findIndex(({ material }) => material);
    expect(() => applyMultiPick(record, other.id, place)).toThrow('这次连切的结果已失效，请重新连切');
    expect(() => applyMultiPick(record, s.id, 50)).toThrow('选中的那一刀不存在');
    applyMultiPick(record, s.id, place);
    expect([s.status, s.material, s.attempt, record.totalCuts]).toEqual([
      'material',
      rows[place]?.material,
      1,
      1,
    ]);
    expect(() => applyMultiPick(record, s.id, place)).toThrow('这次连切的结果已失效，请重新连切');
    s.status = 'sold';
    expect(() => multiCut(record, s.id)).toThrow('这块原石现在不能连切');
  });

  it("aren't had in the real world", () => {
    const record = workshop({ realWorld: true });
    expect(() => multiCut(record, hold(record).id)).toThrow('真实世界的切割结果不可撤销');
  });
});

describe('a video', () => {
  it('pays once in the whole workshop', () => {
    const record = workshop();
    const s = hold(record, { status: 'failed' });
    revive(record, s.id, video('a'));
    expect(() => unlockMulticut(record, s.id, video('a'))).toThrow('此广告奖励已领取');
    expect(multicutLeft(record, s.id)).toBe(1);
    expect(unlockMulticut(record, s.id, video('b'))).toEqual({ unlocked: true, left: 0 });
    expect(unlockMulticut(record, s.id)).toEqual({ unlocked: true, left: 0 });
    expect(() => unlockMulticut(record, 'gone', video('c'))).toThrow('这块原石已不在手里');
  });

  it('opens nourishing by itself for good, in the record or in the game', () => {
    const record = workshop();
    expect([adLeft(record, 'autofeed'), adLeft(record, 'recut'), adLeft(record, 'x')]).toEqual([
      1,
      Infinity,
      0,
    ]);
    expect(() => unlockAd(record, 'recut', video('a'))).toThrow('该广告位不支持解锁');
    unlockAd(record, 'autofeed', video('a'));
    expect(adLeft(record, 'autofeed')).toBe(Infinity);
    expect(() => unlockAd(record, 'autofeed', video('b'))).toThrow('已经解锁过了');
    expect(record.rewardIds).toEqual(['a']);
    record.unlockedAds = {};
    expect([game().unlockedAdsDs, isAdUnlocked(record, 'autofeed')]).toEqual([{ autofeed: true }, true]);
    grantAuto260(record, video('c'));
    expect(record.autoCredits260).toBe(1);
  });
});
