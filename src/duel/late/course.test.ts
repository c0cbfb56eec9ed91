import { describe, expect, it } from 'vitest';
import { abandon, canRebuy, doAllIn, doRebuy, next } from './course';
import { callDown, chips, match } from './duel.fixture';
import { commit } from './hand/hand';
import { YI } from './stakes.table';

describe('a match', () => {
  it.each([
    [[100, 5], 0, 'finished', 'oppBroke'],
    [[5, 5], 0, 'finished', 'bothBroke'],
    [[5, 100], 0, 'stake', undefined],
    [[100, 100], 4, 'finished', 'hand5'],
    [[100, 100], 1, 'pick', undefined],
  ] as const)('with %j after hand %s it is %s', (bank, hand, phase, endReason) => {
    const r = match();
    Object.assign(r, { phase: 'result', hand, bank: bank.map((sum) => sum * YI) });
    expect(next(r)).toBe(true);
    expect([r.phase, r.endReason]).toEqual([phase, endReason]);
  });

  it('sells fresh chips once, and plays a last hand with what is left', () => {
    const r = match();
    Object.assign(r, { phase: 'stake', bank: [5 * YI, 300 * YI] });
    expect([canRebuy(r, 99 * YI), canRebuy(r, 100 * YI)]).toEqual([false, true]);
    expect(doRebuy(r)).toEqual({ amount: 100 * YI, water: 5 * YI });
    expect([chips(r), canRebuy(r)]).toEqual([[100, 400, 0, 0], false]);
    Object.assign(r, { phase: 'stake', bank: [5 * YI, 300 * YI] });
    expect([doAllIn(r), commit(r, 0), r.bets[0]]).toEqual([true, true, 5 * YI]);
    callDown(r);
    next(r);
    expect([r.phase, r.endReason]).toEqual(['finished', 'allIn']);
  });

  it('ends when the hand cannot be paid, and when the player leaves', () => {
    const poor = match();
    poor.bank[0] = 5 * YI;
    expect([commit(poor, 0), poor.phase]).toEqual([false, 'finished']);
    const left = match();
    commit(left, 0);
    abandon(left);
    expect([left.phase, left.abandoned, left.history.length, left.seized]).toEqual(['finished', true, 1, []]);
  });
});
