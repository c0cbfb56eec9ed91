import { chance, clamp, pick } from '../../../core/chance';
import { isRealWorld } from '../../../money/realworld';
import type { RogueRun, RoomResult, TombLoot, TombState } from '../../fields';
import type { TombDef } from '../../tombs.table';
import { budgetMulOf, hasItem, lampMax, lampMulOf } from '../caps';
import { addClue, cluePool, markRelic } from '../map/clues';
import { artifactFor, GRADES, rgRelicLoot } from '../pack/loot';
import { LOOT_TABLE, type LootRow } from '../pack/loot.table';
import { autoProtect } from '../pack/protect';
import { unitOf } from '../prepare/start';
import { done, runIn, stateOf } from '../record';
import { curio, tomb } from '../rows';
import { stage } from '../stage';
import type { TierId } from './rings.table';
import { count, tiersOf } from './signs';

/** The chance that three good signs bring a relic, where the tomb still has one. */
export const RELIC_DROP_CHANCE = 0.5;
const COFFIN = 2.5;

/** The chance of a relic once three good signs have come. */
export const relicChance = ({ modNow }: RogueRun): number =>
  Math.min(1, RELIC_DROP_CHANCE * (modNow === 'coffin' ? COFFIN : 1));

const NOTHING: LootRow = { p: 0, u: 0 };

/** Three signs in their order of luck. */
const keyOf = (tiers: readonly TierId[]): string =>
  (['G', 'P', 'B'] as const).flatMap((tier) => tiers.filter((one) => one === tier)).join('');

const lootRow = (key: string): LootRow => LOOT_TABLE[key] ?? NOTHING;

/** The chance of an ordinary find with these signs. */
export function findChance(run: RogueRun, key: string): number {
  if (run.modNow === 'coffin') return 0;
  if (key === 'GGB' && hasItem(run, 'xuanwen')) return 0.85;
  return key === 'PPP' && hasItem(run, 'pingan') ? 1 : lootRow(key).p;
}

/** What an ordinary find with these signs is worth, in units of the run. */
export function findBudget(run: RogueRun, key: string): number {
  const { u } = lootRow(key);
  const bad = key.split('B').length - 1;
  let factor = budgetMulOf(run);
  if (key === 'PPP' && hasItem(run, 'pingan')) factor *= 3 / u;
  if (bad && hasItem(run, 'yinyang')) factor *= curio('yinyang')?.badBudget ?? 1;
  if (key === 'GGB' && hasItem(run, 'xuanwen')) factor *= 1.1;
  let budget = u * clamp(factor, 0.4, 1.5);
  if (run.modNow === 'dead') budget *= 1.7;
  if (run.modNow === 'yincai') budget += 0.4 * bad;
  return budget * (run.lootMulNow ?? 1);
}

const DAMAGE = [0, 8, 20, 36] as const;

/** What so many bad signs cost a lamp that nobody cares for. */
const lampDamage = (bad: number): number => DAMAGE[bad] ?? 0;

/** What they cost this one, here. */
export function roomDamage(run: RogueRun, bad: number): number {
  const damage = Math.ceil(lampDamage(bad) * lampMulOf(run));
  if (run.room >= 10) return Math.ceil(damage * 1.25);
  return run.modNow === 'dead' ? Math.ceil(damage * 1.35) : damage;
}

/** What came of a room in one line. */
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
  const worth = findBudget(run, key) * unitOf(run) * (isRealWorld() ? 1 : 2);
  return (
    find &&
    Object.assign(find, {
      grade: GRADES[good],
      source: '三盘寻宝',
      rgTier: key,
      rgBudget: Math.round(worth),
    })
  );
}

/** Searches the room under the signs that have come. */
export function settleRoom(): void {
  const s = stateOf();
  const run = runIn('ready');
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
  // Only now has everything been drawn: the relic leaves the tomb and is in the bag.
  if (relic) markRelic(s, t.id, relic.name);
  for (const loot of [relic, item]) {
    if (!loot) continue;
    run.bag.push(loot);
    s.totalFound++;
  }
  burn(run, result);
  run.echoNext = hasItem(run, 'huisheng') && !good;
  run.pressNext = hasItem(run, 'yazhen') && bad >= 2;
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
  done();
}

/** The bad signs eat the lamp's oil, good ones may give some back. */
function burn(run: RogueRun, result: RoomResult): void {
  const { good, bad, key } = result;
  result.dmg = roomDamage(run, bad);
  run.lamp -= result.dmg;
  if (run.lamp <= 0) {
    const saved = hasItem(run, 'jieming') && !run.revived;
    run.lamp = saved ? 20 : 0;
    if (saved) run.revived = true;
    result[saved ? 'revived' : 'dead'] = true;
  }
  if (result.dead) return;
  const calm = key === 'PPP' ? 4 : 0;
  const heal = good === 3 ? (hasItem(run, 'qingnang') ? (curio('qingnang')?.heal3 ?? 6) : 6) : calm;
  const echo = run.modNow === 'echo' ? 10 * good : 0;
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
