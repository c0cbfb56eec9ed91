// @vitest-environment happy-dom
import { describe, expect, it } from 'vitest';
import type { Ring, RogueRun, TombState } from '../../fields';
import { RG_RELICS } from '../../relics.table';
import { newRun } from '../prepare/start';
import { stateOf } from '../record';
import { fox, lucky, slots, three, under } from '../run.fixture';
import { calcBreakdown, pc, relicOdds, roomOdds, roomTriple } from './figures';
import { buildProbs, clampProbs } from './odds';
import { settleRoom } from './settle';
import { spinRoom } from './spin';

describe('the odds of a room', () => {
  it.each([
    ['nobody along', {}, ['15/50/35', '15/50/35', '15/50/35']],
    ['a star reader', { crew: ['guanxing'] }, ['23/42/35', '15/50/35', '15/50/35']],
    [
      'a mirror turned to 地',
      { items: [{ id: 'tongfu', pickRing: 2 as Ring }] },
      ['15/50/35', '15/50/35', '15/58/27'],
    ],
    ['a talisman', { items: slots('tianqing') }, ['15/58/27', '15/58/27', '15/58/27']],
    [
      'a spent one',
      { items: [{ id: 'tianqing', pickRing: 0 as Ring, chargeLeft: 0 }] },
      ['15/50/35', '15/50/35', '15/50/35'],
    ],
    ['the gate', { room: 10 }, ['15/44/41', '15/50/35', '15/50/35']],
    ['damp and a saved life', { modNow: 'yincai', revived: true }, ['15/39/46', '15/39/46', '15/39/46']],
    ['a nail', { keepG: 1 as Ring, routeNow: 'omen' }, ['15/45/40', '100/0/0', '15/45/40']],
    ['unknown ids', { crew: ['x'], pacts: ['y'], routeNow: 'z' }, ['15/50/35', '15/50/35', '15/50/35']],
  ])('%s', (_, changes, odds) => {
    expect(three(buildProbs(fox, { ...newRun('fox'), room: 3, ...changes }))).toEqual(odds);
  });

  it.each([
    [
      { g: 52, p: 13, b: 35 },
      { g: 45, p: 20, b: 35 },
    ],
    [
      { g: 20, p: 15, b: 65 },
      { g: 20, p: 20, b: 60 },
    ],
    [
      { g: 45, p: 0, b: 55 },
      { g: 45, p: 5, b: 50 },
    ],
    [
      { g: 2, p: 60, b: 38 },
      { g: 5, p: 57, b: 38 },
    ],
    [
      { g: 15, p: 85, b: 0 },
      { g: 15, p: 77, b: 8 },
    ],
  ])('hold %o to %o', (odds, held) => {
    expect(clampProbs(odds)).toEqual(held);
  });

  it('are told as the spin had them, once the rings rest', () => {
    const run = under({ items: slots('tianqing', 'jieming'), lamp: 5 });
    run.items[0].chargeLeft = 1;
    run.probs = buildProbs(fox, run);
    lucky(0.99);
    spinRoom();
    const spun = three(roomOdds(run));
    expect(run.items[0].chargeLeft).toBe(0);
    const rows = () => calcBreakdown(run).map(({ label }) => label);
    const told = ['墓穴基础', '摸金符', '统一边界修正与锁吉'];
    expect(rows()).toEqual(told);
    settleRoom();
    expect(run.revived).toBe(true);
    expect([rows(), three(roomOdds(run))]).toEqual([told, spun]);
  });

  it('come to a chance in figures', () => {
    expect([0, 12.34, 0.8, 0.05, 0.004].map(pc)).toEqual(['0%', '12.3%', '0.80%', '0.050%', '<0.01%']);
    const odds = [0, 1, 2].map(() => ({ g: 20, p: 50, b: 30 })) as NonNullable<RogueRun['probs']>;
    const told = (modNow: string) => {
      const run = under({ modNow });
      return [pc(roomTriple(odds, run)), pc(relicOdds(odds, run))];
    };
    expect(['plain', 'coffin', 'twin'].map(told)).toEqual([
      ['0.80%', '0.40%'],
      ['0.80%', '0.80%'],
      ['1.59%', '0.80%'],
    ]);
    (stateOf() as TombState).rgRelics = Object.fromEntries(RG_RELICS.fox.map(({ name }) => [name, true]));
    expect(told('plain')[1]).toBe('0%');
  });
});
