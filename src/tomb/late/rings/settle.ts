import { chance, pick } from '../../../core/chance';
import { isRealWorld } from '../../../money/realworld';
import { settled } from '../../../record/changed';
import type { RogueRun, RoomResult, TombLoot, TombState } from '../../fields';
import type { TombDef } from '../../tombs.table';
import { budgetMulOf, clampBudget, lampMax, lampMulOf } from '../caps';
import { addClue, cluePool, markRelic } from '../map/clues';
import { artifactFor, GRADES, rgRelicLoot } from '../pack/loot';
import { LOOT_TABLE, type LootRow } from '../pack/loot.table';
import { autoProtect } from '../pack/protect';
import { priceUnitOf } from '../prepare/start';
import { runInPhase, stateOf } from '../record';
import { curiosOf, roomMod, tomb } from '../rows';
import { stage } from '../stage';
import type { TierId } from './rings.table';
import { count, tiersOf } from './signs';

/** Chance of a relic after three good signs, if the tomb still has one. */
export const RELIC_DROP_CHANCE = 0.5;

/** Chance of a relic in this room after three good signs. */
export const relicChance = ({ modNow }: RogueRun): number =>
  Math.min(1, RELIC_DROP_CHANCE * (roomMod(modNow).relic ?? 1));

const NOTHING: LootRow = { p: 0, u: 0 };

/** Returns the signs sorted good, plain, bad: "GGP". */
const keyOf = (tiers: readonly TierId[]): string =>
  (['G', 'P', 'B'] as const).flatMap((tier) => tiers.filter((one) => one === tier)).join('');

const lootRow = (key: string): LootRow => LOOT_TABLE[key] ?? NOTHING;

/** Boosts that the run's curios give to a find with these signs. */
const boosts = (run: RogueRun, key: string) =>
  curiosOf(run).flatMap(
    ({ flatBoost, twoGoodBad }) => (key === 'PPP' && flatBoost) || (key === 'GGB' && twoGoodBad) || [],
  );

/** Chance of an ordinary find with these signs. */
export function findChance(run: RogueRun, key: string): number {
  if (roomMod(run.modNow).bare) return 0;
  return boosts(run, key)[0]?.p ?? lootRow(key).p;
}

/** Worth of an ordinary find with these signs, in units of `costU`. */
export function findBudget(run: RogueRun, key: string): number {
  const bad = key.split('B').length - 1;
  let factor = budgetMulOf(run);
  if (bad) for (const { badBudget = 1 } of curiosOf(run)) factor *= badBudget;
  for (const boost of boosts(run, key)) factor *= boost.budget;
  const { budget = 1, badBudget = 0 } = roomMod(run.modNow);
  return (lootRow(key).u * clampBudget(factor) * budget + badBudget * bad) * (run.lootMulNow ?? 1);
}

/** Worth of a genuine ordinary find with these signs, in cash. */
const findWorth = (run: RogueRun, key: string): number =>
  Math.round(findBudget(run, key) * priceUnitOf(run) * (isRealWorld() ? 1 : 2));

const DAMAGE = [0, 8, 20, 36] as const;

/** Base damage to the lamp for this number of bad signs. */
const lampDamage = (bad: number): number => DAMAGE[bad] ?? 0;

/** Damage to this run's lamp in this room. */
export function roomDamage(run: RogueRun, bad: number): number {
  const damage = Math.ceil(lampDamage(bad) * lampMulOf(run));
  return Math.ceil(damage * (roomMod(run.modNow).damage ?? 1));
}

/** Sums up a room's result in one line. */
function rgResultText(good: number, bad: number, relic: unknown, item: unknown): string {
  if (good === 3) return `三盘皆吉。${relic ? '镇墓重宝出土！' : '宝气已散，未见镇墓之物。'}`;
  if (good === 2) return `两吉相合，${item ? '带出一件未鉴定古物。' : '可惜未见实物。'}`;
  if (good === 1) return `一吉尚可，${item ? '翻出一件残旧之物。' : '只寻得散土。'}`;
  if (!bad) return `三盘皆平。${item ? '平淡之中仍有所得。' : '一无所获。'}`;
  return `凶象压顶，${item ? '勉强带走一件。' : '空手而归。'}`;
}

function drawRelic(s: TombState, run: RogueRun, t: TombDef, tiers: readonly TierId[]): TombLoot | null {
  const pool = cluePool(s, t.id);
  if (!pool.length || !(run.forcePity || chance(relicChance(run)))) return null;
  return rgRelicLoot(t, pick(pool) ?? pool[0], tiers.join(''), '三绿 · 镇墓稀宝');
}

function drawFind(run: RogueRun, t: TombDef, tiers: readonly TierId[]): TombLoot | null {
  const key = keyOf(tiers);
  const good = count(tiers, 'G');
  if (!chance(findChance(run, key))) return null;
  const find = artifactFor(t, { good, bad: count(tiers, 'B'), tiers }, true);
  return (
    find &&
    Object.assign(find, {
      grade: GRADES[good],
      source: '三盘寻宝',
      rgTier: key,
      rgBudget: findWorth(run, key),
    })
  );
}

/** Searches the room with the signs that were drawn, and applies the result. */
export function settleRoom(): void {
  const s = stateOf();
  const run = runInPhase('ready');
  if (!s || !run?.last || run.spinning) return;
  const t = tomb(run.tombId);
  const tiers = tiersOf(run.last);
  const good = count(tiers, 'G');
  const bad = count(tiers, 'B');
  const key = keyOf(tiers);
  const relic = good === 3 ? drawRelic(s, run, t, tiers) : null;
  const item = drawFind(run, t, tiers);
  const text = rgResultText(good, bad, relic, item);
  const result: RoomResult = { good, bad, key, row: lootRow(key), relic, item, text };
  // Only after all draws does the relic leave the tomb and go into the bag.
  if (relic) markRelic(s, t.id, relic.name);
  for (const loot of [relic, item]) {
    if (!loot) continue;
    run.bag.push(loot);
    s.totalFound++;
  }
  updateLamp(run, result);
  run.echoNext = !good && curiosOf(run).some((row) => row.echo);
  run.pressNext = bad >= 2 && curiosOf(run).some((row) => row.press);
  result.clues = addClue(s, run, `room:${run.room}`, 1);
  sound(result, run.lamp, !cluePool(s, t.id).length);
  Object.assign(run, { lastResult: result, forcePity: false, phase: 'settle', resultSeen: false });
  autoProtect(run);
  run.log.push({
    room: run.room,
    mod: run.modNow,
    key,
    item: relic?.name ?? item?.name ?? '未见实物',
    damage: result.dmg ?? 0,
    lamp: run.lamp,
  });
  settled();
}

/** Lamp oil gained with these signs. */
function healOf(run: RogueRun, key: string): number {
  if (key === 'GGG') return Math.max(6, ...curiosOf(run).map(({ heal3 = 0 }) => heal3));
  return key === 'PPP' ? 4 : 0;
}

/** Applies the lamp's damage, then the oil that the signs bring. If the lamp goes out, a curio may relight it once. */
function updateLamp(run: RogueRun, result: RoomResult): void {
  const { good, bad, key } = result;
  result.dmg = roomDamage(run, bad);
  run.lamp -= result.dmg;
  if (run.lamp <= 0) {
    run.lamp = (!run.revived && curiosOf(run).find((row) => row.revive)?.revive) || 0;
    if (run.lamp) run.revived = true;
    result[run.lamp ? 'revived' : 'dead'] = true;
  }
  if (result.dead) return;
  const heal = healOf(run, key);
  const echo = (roomMod(run.modNow).heal ?? 0) * good;
  if (echo) result.echoHeal = echo;
  if (!(heal + echo)) return;
  result.heal = heal + echo;
  run.lamp = Math.min(lampMax(run), run.lamp + result.heal);
}

function sound({ good, bad, relic, item, dmg, heal, dead }: RoomResult, lamp: number, sealed: boolean): void {
  const { tombSfx } = stage;
  if (dead) {
    tombSfx('dead');
    return;
  }
  if (relic) tombSfx('relic');
  if (relic && sealed) tombSfx('seal');
  if (!relic && item) tombSfx('loot');
  tombSfx(good >= 2 ? 'good' : bad ? 'bad' : 'flat');
  if (dmg) tombSfx('lampDown');
  else if (heal) tombSfx('lampUp');
  if (lamp <= 20) tombSfx('danger');
}
