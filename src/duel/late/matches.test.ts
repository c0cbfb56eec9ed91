import { afterAll, describe, expect, it } from 'vitest';
import { dimStateTone } from '../../items/condition';
import { DIMS } from '../../items/dims.table';
import { play } from '../../items/items.fixture';
import { rwApplyMoneyTables } from '../../money/money-tables';
import { abandon, create, doAllIn, doRebuy, doStop, next } from './course';
import { rng, type Seeded } from './draw';
import { act } from './hand/betting';
import { makeDeck } from './hand/deck';
import { evidence } from './hand/evidence';
import { commit, swapTheme } from './hand/hand';
import { cardUtility, knownScore, theme, themes } from './hand/score';
import { twistOf } from './hand/twists';
import { type DuelMatch, sealed, visible } from './match';
import { OPPS } from './rivals/opponents.table';

// Matches over all tables and both economies. Set DUEL_MATCHES=20000 for a long run.
const MATCHES = Number(process.env.DUEL_MATCHES) || 800;

function open(seed: number, table: number): DuelMatch {
  const five = themes(seed * 7);
  return create({
    table,
    opp: seed % OPPS.length,
    themes: five,
    seed,
    player: makeDeck(seed ^ 0xa3678f, table, five),
    enemy: makeDeck(seed ^ 0x723aa1, table, five),
    twists: true,
  });
}

/** Throws if a sum in the match is negative or not a whole number. */
function sound(r: DuelMatch): void {
  const sums = [...r.bank, ...r.bets, r.fee, ...r.intel];
  if (sums.some((sum) => !Number.isInteger(sum) || sum < 0)) throw new Error(`Unsound: ${JSON.stringify(r)}`);
}

type Player = (r: DuelMatch, luck: Seeded) => void;

const of = <T>(list: readonly T[], luck: Seeded): T => list[Math.floor(rng(luck) * list.length)] as T;

const careless: Player = (r, luck) => {
  if (r.phase === 'pick') {
    if (rng(luck) < 0.2) swapTheme(r);
    commit(r, Math.floor(rng(luck) * 6));
  } else if (r.phase === 'bet') {
    if (rng(luck) < 0.3)
      evidence(r, of(['read', 'reveal', 'full'], luck), of(['包浆', '年代', '做工'], luck));
    act(r, of(['call', 'call', 'raise', 'big', 'max', 'fold'], luck));
    if (rng(luck) < 0.01) abandon(r);
  } else if (r.phase === 'stake') {
    if (r.rebuys || rng(luck) < 0.5) of([doAllIn, doStop], luck)(r);
    else doRebuy(r);
  }
};

/** Plays his best card for the theme, looks once, raises when ahead and folds when behind. */
const careful: Player = (r) => {
  if (r.phase === 'pick') {
    const worth = (place: number): number => cardUtility(r.player[place] as never, theme(r), r.twist);
    const [best] = [0, 1, 2, 3, 4, 5]
      .filter((place) => !r.used[0].includes(place))
      .sort((a, b) => worth(b) - worth(a));
    commit(r, best as number);
  } else if (r.phase === 'bet') {
    const here = theme(r);
    if (r.stage === 1 && !r.evidence) {
      if (!r.sunUsed && r.hand > 1) evidence(r, 'full');
      else evidence(r, 'read', here.dims?.[0] ?? '做工');
    }
    const mine = sealed(r, 0);
    const full = r.private[0].full;
    let lead = knownScore(mine, here, r.twist) - (56 + 6 * r.table);
    if (full) lead = r.private[0].real ? knownScore(mine, here) - full.total : 60;
    else {
      const view = visible(r, 0);
      if (here.cats && !here.cats.includes(view.cat)) lead += 15;
      for (const clue of Object.values(view.clues)) lead -= clue === 'good' ? 3 : clue === 'bad' ? -4 : 0;
    }
    if (twistOf(r.twist).lowWins) lead = -lead;
    if (!mine.real) lead = -60;
    const owes = r.bets[1] > r.bets[0];
    if (owes && lead < -14) act(r, 'fold');
    else if (lead < 6 || !act(r, lead > 25 ? 'big' : 'raise')) act(r, 'call');
  } else if (r.phase === 'stake') doAllIn(r);
};

function playOut(r: DuelMatch, player: Player, luck: Seeded): void {
  for (let steps = 0; r.phase !== 'finished'; steps++) {
    if (steps > 400) throw new Error(`Stuck: ${JSON.stringify(r)}`);
    if (r.phase === 'result') next(r);
    else player(r, luck);
    sound(r);
  }
}

describe.each([
  ['regular', false],
  ['real-world', true],
])('in the %s economy', (economy, realWorld) => {
  afterAll(() => {
    play();
    rwApplyMoneyTables();
  });

  it.each([0, 1, 2, 3])(
    'every match at table %s comes to an end and its sums stay sound',
    (table) => {
      play({ realWorld });
      rwApplyMoneyTables();
      let won = 0;
      const half = Math.ceil(MATCHES / 16);
      for (let seed = 1; seed <= half; seed++) {
        playOut(open(seed * 7919, table), careless, { seed });
        const r = open(seed * 104_729, table);
        playOut(r, careful, { seed });
        if (r.bank[0] > r.bank[1]) won++;
      }
      if (process.env.DUEL_MATCHES)
        console.log(economy, table, `careful player wins ${((100 * won) / half).toFixed(1)} %`);
      expect(won).toBeGreaterThan(half / 4);
    },
    600_000,
  );
});

it('a card’s words say what its tones count', () => {
  for (const { tones, ids } of makeDeck(1, 3, themes(1)))
    for (const dim of DIMS) expect(dimStateTone(dim, ids[dim])).toBe(tones[dim]);
});

it('the same seed and the same moves give the same match', () => {
  const [one, two] = [0, 0].map(() => {
    const r = open(4711, 3);
    playOut(r, careless, { seed: 99 });
    return r;
  });
  expect(one).toEqual(two);
});
