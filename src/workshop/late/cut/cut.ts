import { clamp } from '../../../core/chance';
import { now } from '../../../core/clock';
import { refuse } from '../../../core/refusal';
import type { TierKey } from '../../../items/catalogue/rough-stones.table';
import type { WorkshopMaterial, WorkshopState, WorkshopStone } from '../../fields';
import { venueAt } from '../buy/offers';
import { RUVE_CONFIG } from '../config.table';
import { random, wpick } from '../draw';
import { materialOf, statOf } from '../material';
import { luckOf, stone } from '../stone';

/** By tier: factor on the chance to fail, and its minimum. */
const TIER_FAIL: Readonly<Record<TierKey, readonly [number, number]>> = {
  rough: [1, 0.08],
  wipe: [0.88, 0.07],
  window: [0.66, 0.05],
  clear: [0.34, 0.025],
};

/** Indexes in the odds: a failure, then the kinds of jade. */
const FAIL = 0;
const BEAN = 1;
const STICKY_ICE = 4;
const HIGH_ICE = 6;
const GLASS = 7;

/** The chances of the next cut: to fail, and of each kind of jade. */
export function probabilities(s: WorkshopStone): number[] {
  const venue = Math.max(0, venueAt(s.venue));
  const [mul, floor] = TIER_FAIL[s.tier] ?? TIER_FAIL.rough;
  const danger =
    (s.baseFail ?? 0.6) + 0.004 * venue - RUVE_CONFIG.failSolidW * statOf(s, 2) + 0.003 * s.crack;
  const fail = clamp(danger * mul, floor, 0.9);

  const quality = clamp(0.9 * statOf(s, 0) + 3 * venue + 1.5 * clamp(s.grade, 0, 7), 0, 100);
  const row = quality < 50 ? 0 : 1;
  const [low = [], high = []] = RUVE_CONFIG.conditional.slice(row);
  const share = (quality - 50 * row) / 50;
  const odds = [fail, ...low.map((a, kind) => ((a + ((high[kind] ?? 0) - a) * share) / 100) * (1 - fail))];

  const { highIce, glass } = RUVE_CONFIG.rareCaps;
  for (const [place, most] of [
    [HIGH_ICE, highIce],
    [GLASS, glass],
  ] as const) {
    const over = Math.max(0, (odds[place] ?? 0) - most);
    move(odds, place, BEAN, over);
  }
  return odds;
}

/** Moves a chance, or a part of it, to another outcome. */
function move(odds: number[], from: number, to: number, part = odds[from] ?? 0): void {
  odds[from] = (odds[from] ?? 0) - part;
  odds[to] = (odds[to] ?? 0) + part;
}

/** The chances of a lucky cut: it gives jade, but none of the two best kinds. */
export function luckyOdds(odds: readonly number[]): number[] {
  const lucky = [...odds];
  lucky[FAIL] = 0;
  move(lucky, HIGH_ICE, STICKY_ICE);
  move(lucky, GLASS, STICKY_ICE);
  return lucky;
}

export type CutOutcome =
  { type: 'failed' | 'hidden'; material: null } | { type: 'material'; material: WorkshopMaterial };

/** Draws a cut's outcome from these odds. A failed cut rarely hides jade. */
export function strike(s: WorkshopStone, odds: readonly number[], lucky: boolean): CutOutcome {
  const outcome = wpick(odds);
  if (outcome !== FAIL) return { type: 'material', material: materialOf(s, outcome - 1, lucky) };
  const hidden = random() < RUVE_CONFIG.stoneJade.hiddenChance;
  return { type: hidden ? 'hidden' : 'failed', material: null };
}

/** Failures in a row after a cut. */
export const failStreakAfter = (luck: number, { material }: CutOutcome): number => (material ? 0 : luck + 1);

/** Whether there were so many failures in a row that the next cut can't fail. */
export const isLuckyCutDue = (luck: number): boolean => luck >= RUVE_CONFIG.luck.n;

/** Whether a stone's next cut can't fail: its last one was undone, or too many in a row have failed. */
export const isNextCutSafe = (record: WorkshopState, { guaranteedCut }: WorkshopStone): boolean =>
  !!guaranteedCut || isLuckyCutDue(luckOf(record));

/** Cuts the stone in hand. */
export function cut(record: WorkshopState): WorkshopStone {
  const s = stone(record);
  if (s?.status !== 'raw') return refuse('这块原石已经切过了');
  const luck = luckOf(record);
  const lucky = isLuckyCutDue(luck);
  const odds = probabilities(s);
  const drawn = lucky ? luckyOdds(odds) : [...odds];
  if (s.guaranteedCut) move(drawn, FAIL, BEAN);
  const stroke = strike(s, drawn, lucky);

  Object.assign(s, { guaranteedCut: false, lastOdds: odds });
  record.luck = failStreakAfter(luck, stroke);
  land(record, s, stroke, lucky);
  return s;
}

/** Applies a cut's outcome to the stone. */
export function land(
  record: WorkshopState,
  s: WorkshopStone,
  { type, material }: CutOutcome,
  lucky: boolean,
): void {
  const at = now();
  Object.assign(s, {
    status: type,
    material,
    luckyCut: lucky,
    jadeFromHidden: false,
    attempt: (s.attempt ?? 0) + 1,
    cutAt: at,
    ...(type === 'hidden' && { hiddenAt: at }),
  });
  record.totalCuts = (record.totalCuts ?? 0) + 1;
}

/** Cuts a `hidden` stone again: it always yields jade, but of lower value. */
export function recut(record: WorkshopState): WorkshopStone {
  const s = stone(record);
  if (s?.status !== 'hidden') return refuse('这块原石并不藏着玉');
  const odds = probabilities(s);
  odds[FAIL] = 0;
  const material = materialOf(s, wpick(odds) - 1, false, true);
  Object.assign(s, { status: 'material', material, jadeFromHidden: true, attempt: (s.attempt ?? 0) + 1 });
  record.totalCuts = (record.totalCuts ?? 0) + 1;
  return s;
}
