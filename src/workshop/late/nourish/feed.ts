import { clamp } from '../../../core/chance';
import { now } from '../../../core/clock';
import { refuse } from '../../../core/refusal';
import { DIMS } from '../../../items/dims.table';
import type { Tone } from '../../../items/item';
import { game } from '../../../record/state';
import type { FeedableAntique, WorkshopState, WorkshopStone } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { wpick } from '../draw';
import { stone } from '../stone';
import { drain } from './antiques';
import { FULL_STAT } from './nourish';

export interface FeedPlan {
  /** Points that the antique adds, before luck. */
  points: number;
  /** Their distribution over the five stats. */
  weights: number[];
  good: number;
  bad: number;
}

/** Weight of a dimension's condition for the stat that it raises. */
const TONE_WEIGHT: Readonly<Record<Tone, number>> = { good: 1.5, mid: 0.8, bad: 0.3 };

/** Random factors on the points, and their weights. */
const FEED_LUCK_FACTORS = [0.8, 1, 1.2, 1.5] as const;
const FEED_LUCK_WEIGHTS = [20, 50, 25, 5] as const;

/** With full force: factor on the points, and the cracks that the stone may get, with their weights. */
const FULL_FORCE_FACTOR = 1.35;
const CRACKS = [0, 4, 10] as const;
const CRACK_WEIGHTS = [75, 20, 5] as const;

const toneOf = ({ dims }: FeedableAntique, dim: string): Tone => dims[dim]?.tone ?? 'mid';

/** What feeding an antique to a stone would add to its stats. */
export function feedPlan({ cost }: WorkshopStone, a: FeedableAntique): FeedPlan {
  const weights = RUVE_CONFIG.stats.map(() => 0);
  const count = { good: 0, mid: 0, bad: 0 };
  for (const dim of DIMS) {
    const tone = toneOf(a, dim);
    count[tone]++;
    weights[RUVE_CONFIG.dimMap[dim]] += TONE_WEIGHT[tone];
  }
  const sum = weights.reduce((all, weight) => all + weight, 0);
  const match = clamp(0.8 + 0.05 * count.good - 0.025 * count.bad, 0.7, 1.2);
  return {
    points: Math.min(1.5, 0.16 * (a.originalValue / Math.max(1, cost)) ** 0.25 * match),
    weights: weights.map((weight) => weight / sum),
    good: count.good,
    bad: count.bad,
  };
}

/** Feeds an antique to the stone in hand, beyond its potential too. Returns the gain of each stat. */
export function feed(
  record: WorkshopState,
  id: string,
  strong = false,
): { gains: number[]; a: FeedableAntique } {
  const s = stone(record);
  const a = record.antiques.find((antique) => antique.id === id);
  if (s?.status !== 'raw' || !a || a.drained) return refuse('这件藏品已无法引韵');
  if (s.stats.every((stat) => stat >= FULL_STAT)) refuse('五蕴皆已养足，无需再引韵');

  const { points, weights } = feedPlan(s, a);
  const mood = (FEED_LUCK_FACTORS[wpick(FEED_LUCK_WEIGHTS)] ?? 1) * (strong ? FULL_FORCE_FACTOR : 1);
  const before = s.stats;
  s.stats = spread(before, weights, points * mood);
  tally(s, a, strong);
  if (strong) s.crack += CRACKS[wpick(CRACK_WEIGHTS)] ?? 0;

  a.drained = true;
  a.fedTo = s.id;
  s.absorbed += a.originalValue - a.value;
  s.feeds.push({ id: a.id, name: a.name, value: a.originalValue, at: now() });
  return { gains: s.stats.map((stat, axis) => stat - (before[axis] ?? 0)), a };
}

/** Adds points to the stats by weight. What a full stat can't take goes to the others. */
function spread(stats: readonly number[], weights: readonly number[], points: number): number[] {
  const room = stats.map((stat) => 100 - stat);
  const wanted = weights.map((weight) => points * weight);
  const gains = wanted.map((gain, axis) => Math.min(gain, room[axis] ?? 0));
  let spare = points - gains.reduce((sum, gain) => sum + gain, 0);
  for (let pass = 0; pass < 3 && spare > 0.0005; pass++) {
    const open = weights.map((weight, axis) => ((stats[axis] ?? 0) < FULL_STAT ? weight : 0));
    const all = open.reduce((sum, weight) => sum + weight, 0);
    if (all <= 0) break;
    const more = open.map((weight, axis) => Math.min((spare * weight) / all, room[axis] ?? 0));
    const given = more.reduce((sum, gain) => sum + gain, 0);
    more.forEach((gain, axis) => {
      gains[axis] = (gains[axis] ?? 0) + gain;
    });
    spare -= given;
    if (given <= 0.0005) break;
  }
  return stats.map((stat, axis) => Math.min(100, stat + (gains[axis] ?? 0)));
}

/** Counts the antique's condition by dimension, for the piece that will be carved from the stone. */
function tally(s: WorkshopStone, a: FeedableAntique, strong: boolean): void {
  const tallies = s.feedDims ?? {};
  s.feedDims = tallies;
  for (const dim of DIMS) {
    const tone = toneOf(a, dim);
    const entry = tallies[dim] ?? { good: 0, mid: 0, bad: 0 };
    tallies[dim] = entry;
    entry[tone]++;
    if (strong && tone === 'good') entry.gs = (entry.gs ?? 0) + 1;
  }
}

/** Feeds an antique from the warehouse to the stone in hand. It stays there, worth next to nothing. */
export function feedFromStock(
  record: WorkshopState,
  id: string,
  strong = false,
): { gains: number[]; crack: number } {
  const item = game().inv.find((other) => other.id === id);
  const before = stone(record)?.crack ?? 0;
  if (!item || item.dsDrained || !record.antiques.some((a) => a.id === id)) {
    return refuse('这件古董已不能引韵');
  }
  const { gains, a } = feed(record, id, strong);
  drain(item, a);
  return { gains, crack: (stone(record)?.crack ?? 0) - before };
}
