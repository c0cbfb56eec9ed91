import { afterEach, describe, expect, it } from 'vitest';
import { play } from '../../../items/items.fixture';
import type { DuelRun } from '../../fields';
import { callDown, card, chips, match } from '../duel.fixture';
import { type DuelMatch, visible } from '../match';
import { YI } from '../stakes.table';
import { act } from './betting';
import { specialEvidence, takeEvidence } from './counsel';
import { evidence } from './evidence';
import { ransomOf } from './finish-hand';
import { commit, swapTheme } from './hand';
import { TWISTS, type TwistName } from './twists.table';

const strong = card({ value: 1e10, special: true, tour: true }, 'g');
const weak = card({ value: 1 }, 'b');
const fake = card({ real: false, value: 0 });

function twisted(twist: TwistName | null, mine = strong, his = strong): DuelMatch {
  const r = match({}, mine, his);
  r.twist = twist && TWISTS[twist].number;
  return r;
}

afterEach(() => void play());

describe('the stakes of a hand', () => {
  it.each([
    ['raise', 40],
    ['big', 60],
    ['max', 100],
  ])('%s goes to %s', (move, stake) => {
    const r = match({}, strong, strong);
    expect(commit(r, 0)).toBe(true);
    expect(chips(r)).toEqual([180, 180, 20, 20]);
    // The opponent may not raise, so he calls.
    r.maxRaises = 1;
    act(r, move);
    expect(r.myAct).toMatchObject({ type: move, amount: stake * YI });
    expect(chips(r)).toEqual([200 - stake, 200 - stake, stake, stake]);
  });

  it.each<[TwistName | null, string[], number, number]>([
    ['doubleAnte', [], 200, 40],
    ['doubleAnte', [], 30, 20],
    ['halfAnte', [], 200, 10],
    ['halfAnte', ['repaired'], 200, 8],
    [null, ['repaired'], 200, 16],
    ['secondAnte', [], 200, 40],
    ['secondAnte', [], 30, 30],
  ])('under twist %s with %s and %s in the bank it begins at %s', (twist, traits, bank, stake) => {
    const r = twisted(twist, card({ traits }), card({ traits }));
    r.bank[1] = bank * YI;
    commit(r, 0);
    expect(r.bets).toEqual([stake * YI, stake * YI]);
  });

  it('a fold gives up what was matched, less the fee on it', () => {
    const r = match({}, strong, strong);
    commit(r, 0);
    r.bets[1] += 20 * YI;
    r.bank[1] -= 20 * YI;
    act(r, 'fold');
    expect(r.result).toMatchObject({
      winner: 1,
      shown: false,
      matched: 20 * YI,
      fee: 0.4 * YI,
      net: -20 * YI,
    });
    expect(chips(r)).toEqual([180, 219.6, 0, 0]);
    expect(r.seized).toEqual([]);
  });

  it.each<[TwistName, number[]]>([
    ['frozen', [150, 248]],
    ['dearLoss', [90, 308]],
  ])('twist %s changes what the winner gets', (twist, banks) => {
    const r = twisted(twist, weak, strong);
    commit(r, 0);
    r.bank = [100 * YI, 100 * YI];
    r.bets = [100 * YI, 100 * YI];
    r.maxRaises = 0;
    callDown(r);
    expect(r.result).toMatchObject({ winner: 1, shown: true });
    expect(r.bank.map((sum) => sum / YI)).toEqual(banks);
  });
});

it('each side judges the other’s card', () => {
  const r = match({}, card({ cat: '瓷器' }), card({ cat: '玉器' }));
  commit(r, 0);
  expect([visible(r, 0).cat, visible(r, 1).cat]).toEqual(['玉器', '瓷器']);
});

describe('a lost card', () => {
  it.each([
    [[], 12],
    [['unclear'], 18],
  ])('with %j costs a ransom', (traits, ransom) => {
    const r = twisted(null, { ...fake, traits }, strong);
    r.maxRaises = 0;
    commit(r, 2);
    callDown(r);
    expect(r.seized).toMatchObject([{ id: 'c2', index: 2, ransom: ransom * YI, hot: traits.length > 0 }]);
    expect(r.memory).toMatchObject({ shown: 1, bluffs: 1 });
  });

  it('is not lost in practice', () => {
    const r = match({}, fake, strong);
    r.practice = true;
    r.maxRaises = 0;
    commit(r, 0);
    expect(callDown(r).result).toMatchObject({ winner: 1, shown: true });
    expect(r.seized).toEqual([]);
  });

  it('has a ransom in whole steps', () => {
    play({ realWorld: true });
    expect([ransomOf(1500), ransomOf(500)]).toEqual([500, 0]);
  });
});

it('a twist is known to saves by its number: a new one comes last', () => {
  expect(Object.values(TWISTS).map(({ number }) => number)).toEqual(
    Object.keys(TWISTS).map((_, place) => place + 1),
  );
});

describe('evidence', () => {
  /** A match in the second stage of its first hand. */
  function atEvidence(twist: TwistName | null = null, his = strong): DuelMatch {
    const r = twisted(twist, strong, his);
    r.maxRaises = 0;
    commit(r, 0);
    act(r, 'call');
    expect(r.stage).toBe(1);
    return r;
  }

  it('is taken once in a hand', () => {
    const r = atEvidence();
    expect([evidence(r, 'read', '没有'), evidence(r, 'read', '包浆'), evidence(r, 'reveal', '包浆')]).toEqual(
      [false, true, false],
    );
    expect([r.private[0], r.intel[0], r.inspected]).toEqual([{ 包浆: 'good' }, 2, '包浆']);
  });

  it.each<[TwistName, string, string]>([
    ['noShowing', 'reveal', 'read'],
    ['noReading', 'read', 'reveal'],
    ['noReading', 'full', 'reveal'],
  ])('twist %s closes %s and leaves %s', (twist, closed, open) => {
    const r = atEvidence(twist);
    expect([evidence(r, closed, '款识'), evidence(r, open, '款识')]).toEqual([false, true]);
  });

  it('never tells an age that is in doubt', () => {
    const r = atEvidence(null, { ...strong, traits: ['doubtful'] });
    expect(evidence(r, 'read', '年代')).toBe(false);
    expect(evidence(r, 'full')).toBe(true);
    expect(r.private[0]).toMatchObject({ 年代: 'unknown', 款识: 'good', real: true, full: { quality: 35 } });
  });

  const along = (who: string) => Object.assign(atEvidence(), { advisors: [who] }) as unknown as DuelRun;

  it.each([
    ['sun', 'sun', { real: true, full: { quality: 40 } }],
    ['expert', 'expert', { dims: [{ tone: 'good' }, { tone: 'good' }] }],
    ['shen', 'archive', { sum: 7 }],
  ] as const)('%s says what only he can know, once and for one window', (who, kind, finding) => {
    play({ contacts: { sun: { friend: 1 }, zhao: { friend: 1 } } });
    const r = along(who);
    expect(specialEvidence(along('ma'), kind)).toBe(null);
    expect(specialEvidence(r, kind)).toMatchObject(finding);
    expect([specialEvidence(r, kind), r.intel[0]]).toEqual([null, 2]);
  });

  it('is brought by Miss Lin once in a match, and nobody sees which', () => {
    const r = along('lin');
    expect([takeEvidence(r, 'secret', '包浆')?.tone, r.inspected]).toEqual(['good', 'secret']);
    r.evidence = false;
    expect([takeEvidence(r, 'secret', '款识'), takeEvidence(r, 'read', '款识')?.tone]).toEqual([
      null,
      'good',
    ]);
  });
});

it('a theme is changed once, before the card is sealed, for one window', () => {
  const r = match({ twists: true });
  const [before, seed, intel] = [[...r.themes], r.seed, r.intel[0]];
  expect([swapTheme(r), swapTheme(r)]).toEqual([true, false]);
  expect(before).not.toContain(r.themes[0]);
  expect([r.seed, r.intel[0]]).toEqual([seed, intel - 1]);
});
