// @vitest-environment happy-dom
import { isDeepStrictEqual } from 'node:util';
import { afterAll, expect, it } from 'vitest';
import { setRandom } from '../../core/chance';
import { play } from '../../items/items.fixture';
import { netWorth } from '../../items/price/net-worth';
import { rwApplyMoneyTables } from '../../money/money-tables';
import { game, setState } from '../../record/state';
import type { RogueRun, TombLoot } from '../fields';
import { TOMBS, type TombDef } from '../tombs.table';
import { escortCap, lampMax, MAX_CREW, MAX_CURIOS, MAX_PACTS, propCap } from './caps';
import { careful, careless, greedy, type Player } from './expedition.fixture';
import { depositAll, resumeRun } from './pack/end';
import { startRun } from './prepare/start';
import { stateOf } from './record';
import { calcBreakdown, roomOdds } from './rings/figures';
import { clampProbs, routePreview } from './rings/odds';

// TOMB_RUNS=20000 simulates that many expeditions, over all tombs and both economies, and logs their average results.
const RUNS = Number(process.env.TOMB_RUNS) || 420;

/** Random number generator with a fixed seed. */
function luck(seed: number): () => number {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  };
}

const fail = (what: string, run: RogueRun): never => {
  throw new Error(`${what}: ${JSON.stringify(run)}`);
};

/** Checks that the run's state is valid. */
function sound(run: RogueRun, cash: number): void {
  const sums = [game().cash, run.spent, run.costU, ...run.bag.map(({ rgBudget = 0 }) => rgBudget)];
  if (sums.some((sum) => !Number.isInteger(sum) || sum < 0)) fail('An unsound sum', run);
  if (game().cash + run.spent !== cash) fail('Money was lost or made', run);
  if (!(run.lamp >= 0 && run.lamp <= lampMax(run))) fail('The lamp holds too much', run);
  for (const { g, p, b } of run.probs ?? []) {
    if (g + p + b !== 100 || Math.min(g, p, b) < 0) fail('Unsound odds', run);
  }
  const { crew, items, pacts, props, bag } = run;
  if (crew.length > MAX_CREW || items.length > MAX_CURIOS || pacts.length > MAX_PACTS) fail('Too much', run);
  if (new Set(items.map(({ id }) => id)).size < items.length) fail('A curio twice', run);
  if (props.length > Math.max(2, propCap(run) + 1)) fail('Too many supplies', run);
  if (bag.filter((loot) => loot.protected).length > Math.max(1, escortCap(run))) fail('Too many boxes', run);
}

/** Checks that the breakdown shown to the player leads to the odds that count, also after the spin. */
function explained(run: RogueRun): void {
  if (!['table', 'ready', 'settle'].includes(run.phase)) return;
  const last = calcBreakdown(run).pop();
  for (const [ring, odds] of roomOdds(run).entries()) {
    const told = odds.locked ? odds : last && clampProbs(last.before[ring]);
    if (told?.g !== odds.g || told.b !== odds.b) fail('Odds that no step explains', run);
  }
}

interface Trip {
  run: RogueRun;
  finds: number;
  relics: number;
  worth: number;
}

const OUTFITS = new Map<Player, [crew: string, item: string, props: string[]]>([
  [careless, ['hubao', 'tongfu', ['gaipan', 'liuji']]],
  [careful, ['hudeng', 'changming', ['dengyou', 'dengyou']]],
  [greedy, ['yabao', 'xuncang', []]],
]);

/** Simulates an expedition until its finds are stored. For `careless`, the app is killed and reloaded now and then. */
function trip(t: TombDef, player: Player, seed: number, realWorld: boolean): Trip {
  play({ realWorld, rep: 120, day: seed });
  rwApplyMoneyTables();
  game().cash = t.cash * (realWorld ? 10 : 4);
  const { cash } = game();
  setRandom(luck(seed));
  const restart = player === careless;
  startRun(t.id, ...(OUTFITS.get(player) ?? ['', '', []]));
  let run = stateOf()?.rg as RogueRun;
  let stored = JSON.stringify(game());
  for (let steps = 0; !run.over; steps++) {
    if (steps > 1500) fail('Stuck', run);
    const before = run.phase === 'route' && run.routeOffer?.map((id) => routePreview(t, run, id));
    player(run);
    if (before && run.phase === 'table' && !before.some((odds) => isDeepStrictEqual(odds, run.probs))) {
      fail('A way that was promised otherwise', run);
    }
    // A killed app resumes from its last save: the current state, or the one before the last tap.
    if (restart && steps % 7 === 0) {
      setState(JSON.parse(steps % 5 ? JSON.stringify(game()) : stored));
      resumeRun();
    }
    if (steps % 7 === 6) stored = JSON.stringify(game());
    run = stateOf()?.rg as RogueRun;
    sound(run, cash);
    explained(run);
  }
  const names = run.bag.map(({ name }) => name).sort();
  const relics = run.bag.filter(({ relic }) => relic);
  depositAll();
  const { inv } = game();
  if (
    stateOf()?.rg ||
    inv
      .map(({ name }) => name)
      .sort()
      .join() !== names.join()
  )
    fail('Not all came home', run);
  const marked = Object.keys(stateOf()?.rgRelics ?? {});
  if (relics.some(({ name }: TombLoot) => !marked.includes(name)) || marked.length !== relics.length) {
    fail('A relic was lost or doubled', run);
  }
  const worth = inv.reduce((sum, item) => sum + (item.relic ? 0 : item.trueValue || item.fakeValue || 0), 0);
  return { run, finds: inv.length - relics.length, relics: relics.length, worth };
}

afterAll(() => {
  setRandom();
  play();
  rwApplyMoneyTables();
});

const players = { careless, careful, greedy };

it.each([
  ['regular', false],
  ['real-world', true],
] as const)(
  'no expedition gets stuck, and none loses or doubles anything (%s economy)',
  (economy, realWorld) => {
    const each = Math.ceil(RUNS / TOMBS.length / 3 / 2);
    for (const [place, t] of TOMBS.entries()) {
      for (const [name, player] of Object.entries(players)) {
        const trips = Array.from({ length: each }, (_, i) =>
          trip(t, player, 1 + i + place * 100_003 + name.length * 977, realWorld),
        );
        const mean = (value: (one: Trip) => number): number =>
          trips.reduce((sum, one) => sum + value(one), 0) / each;
        if (process.env.TOMB_RUNS) {
          const dark = mean(({ run }) => Number(run.lamp <= 0)) * 100;
          console.log(
            `${economy} ${t.name} ${name}: rooms ${mean(({ run }) => run.log.length).toFixed(1)}, lamp out ${dark.toFixed(0)} %, ` +
              `finds ${mean(({ finds }) => finds).toFixed(2)}, relics ${mean(({ relics }) => relics).toFixed(3)}, ` +
              `worth ${Math.round(mean(({ worth }) => worth))}, spent ${Math.round(mean(({ run }) => run.spent))}`,
          );
        }
      }
    }
    expect(netWorth(game())).toBeGreaterThan(0);
  },
  1_200_000,
);
