// The opponent's decisions. They use his own cards, the themes and evidence known to him, and how the player has
// played so far; never the player's hidden cards.
import { clamp } from '../../../core/chance';
import { DIMS, type Dimension } from '../../../items/dims.table';
import { type DuelCard, dimsOpen, hasTrait, tone, unreadable } from '../casket/card';
import { rng } from '../draw';
import { cardUtility, dimPoints, knownScore, magnitude, qualityOf, ruleTheme, theme } from '../hand/score';
import { type Twist, twistOf } from '../hand/twists';
import {
  type DuelMatch,
  type DuelMemory,
  type DuelView,
  reveal,
  sealed,
  spendIntel,
  tableOf,
  visible,
} from '../match';
import { NPC_PERSONA, OPPS, type PlayStyle } from './opponents.table';

interface Difficulty {
  /** How much he saves strong cards for later themes. */
  plan: number;
  noise: number;
  /** How much he infers from the player's past hands and raises. */
  read: number;
  inspect: number;
  /** He only considers cards that are at most this far below his best one. */
  slack: number;
}

/** Skill of the opponents, by table. */
export const DIFFICULTY: readonly Difficulty[] = [
  { plan: 0.18, noise: 4, read: 0.35, inspect: 0.4, slack: 8 },
  { plan: 0.4, noise: 3, read: 0.55, inspect: 0.55, slack: 7 },
  { plan: 0.65, noise: 2, read: 0.78, inspect: 0.72, slack: 6 },
  { plan: 0.9, noise: 1, read: 1, inspect: 0.88, slack: 5 },
];

export const difficulty = (table: number): Difficulty => DIFFICULTY[clamp(table, 0, 3)] as Difficulty;

const rowOf = (opp: number) => OPPS[opp] ?? (OPPS[0] as (typeof OPPS)[number]);

const FORESIGHT: Readonly<Record<PlayStyle, number>> = {
  strong: 0.12,
  safe: 0.35,
  sniper: 1,
  sink: 1.15,
  reader: 0.65,
  mirror: 0.55,
  gamble: 0.22,
};

/** Best total for the coming themes, one card each, without the `taken` cards (a bit mask). */
function planner(worths: number[][]): (taken: number) => number {
  const known = new Map<number, number>();
  const plan = (k: number, taken: number): number => {
    const row = worths[k];
    if (!row) return 0;
    const key = k * 64 + taken;
    let best = known.get(key);
    if (best !== undefined) return best;
    best = 0;
    row.forEach((worth, place) => {
      if (!(taken & (1 << place))) best = Math.max(best as number, worth + plan(k + 1, taken | (1 << place)));
    });
    known.set(key, best);
    return best;
  };
  return (taken) => plan(0, taken);
}

/** Index of the card that the opponent plays, or -1. */
export function npcPick(r: DuelMatch): number {
  const { id, pick, disc } = rowOf(r.opp);
  const skill = difficulty(r.table);
  const here = theme(r);
  const cards = r.enemy
    .map((card, place) => ({ card, place, worth: cardUtility(card, here, r.twist) }))
    .filter(({ place }) => !r.used[1].includes(place));
  if (!cards.length) return -1;
  if (r.hand >= 4) {
    const [last] = cards.sort(
      (a, b) =>
        b.worth - a.worth ||
        b.card.value - a.card.value ||
        +hasTrait(a.card, 'disputed') - +hasTrait(b.card, 'disputed') ||
        a.place - b.place,
    );
    return last?.place ?? -1;
  }

  const best = Math.max(...cards.map(({ worth }) => worth));
  const known = r.themes.slice(r.hand + 1, Math.min(5, Math.max(3, r.hand + 2)));
  const kept = planner(known.map((later) => cards.map(({ card }) => cardUtility(card, ruleTheme(later)))));
  const wary = pick === 'reader' ? (r.memory.folds > r.memory.raises ? 1.25 : 0.7) : 1;
  const foresight = (FORESIGHT[pick] ?? 0.3) * wary * skill.plan;
  const { weight = 1, closes } = twistOf(r.twist);
  const seen = r.history.filter((hand) => hand.shown).pop()?.cats[0];
  const nerves = skill.noise * (pick === 'gamble' ? 1.8 : 1 - 0.6 * disc);

  let chosen = -1;
  let top = -Infinity;
  cards.forEach(({ card, place, worth }, i) => {
    if (worth < best - skill.slack) return;
    let v = worth * weight + kept(1 << i) * foresight;
    if (NPC_PERSONA[id]?.cats.includes(card.cat)) v += 1.2;
    if (pick === 'mirror' && card.cat === seen) v += 2;
    if (hasTrait(card, 'excavated') && closes !== 'read') v += 1.2;
    if (hasTrait(card, 'repaired')) v += 0.8 * disc;
    if (hasTrait(card, 'disputed')) v -= 0.3;
    v += 0.015 * magnitude(card.value) + (rng(r) - 0.5) * nerves;
    if (v > top) {
      top = v;
      chosen = place;
    }
  });
  return chosen;
}

/** What the opponent's betting depends on. */
export interface DuelBetContext {
  opp: number;
  table: number;
  theme: number;
  twist: Twist;
  owe: number;
  pot: number;
  raises: number;
  canRaise: boolean;
  memory: DuelMemory;
  inspected: string | undefined;
  /** Strength that the player's raise suggests, from 0 to 3. */
  tell: number;
}

const bluffRate = ({ bluffs, shown }: DuelMemory): number => bluffs / Math.max(3, shown);

/** The opponent's estimate of his chance to win the showdown, from 0 to 1. */
export function npcEquity(own: DuelCard, view: DuelView, ctx: DuelBetContext): number {
  const bluffs = bluffRate(ctx.memory);
  if (!own.real) return clamp(0.08 + 0.3 * bluffs, 0.06, 0.3);

  const th = ruleTheme(ctx.theme, ctx.twist);
  const { lowWins: reversed, hisPoints = 0 } = twistOf(ctx.twist);
  const mul = th.double ? 2 : 1;
  const { read } = difficulty(ctx.table);
  const usual = 40 + 3 * ctx.table;

  let points = (th.cats?.includes(view.cat) ? 20 : 0) + (th.eraMain ? 9 : th.era ? 4 : 0);
  if (th.dims) points = 14;
  if (th.provenance) points = 16;
  let mean = usual + points * mul - (reversed ? 16 : 0);

  const genuine = view.history.filter((hand) => hand.real);
  if (genuine.length) {
    const average = genuine.reduce((sum, hand) => sum + hand.foundation, 0) / genuine.length;
    mean += (clamp(average, 15, 80) - usual) * read;
  }
  mean += 3 * ctx.tell * read * clamp(1 - 2 * bluffs, 0.2, 1) * (reversed ? -1 : 1);

  let clues = 0;
  for (const [dim, clue] of Object.entries(view.clues) as [Dimension, string][]) {
    if (clue === 'unknown') continue;
    clues++;
    let shift = qualityOf(clue) - 3;
    if (th.dims?.includes(dim)) shift += ((clue === 'good' ? 15 : 0) - 7) * mul;
    // Good signs that the player reveals on purpose count only half.
    mean += shift > 0 && !view.privateDims.includes(dim) ? shift / 2 : shift;
  }

  const uncertainty = Math.max(10, 24 - 1.5 * clues - 2 * ctx.table);
  const lead = knownScore(own, th, ctx.twist) + hisPoints - mean;
  const eq = clamp(0.5 + (reversed ? -lead : lead) / (2 * uncertainty), 0.03, 0.97);
  return Math.min(1, eq + (1 - eq) * (0.08 + 0.2 * bluffs));
}

/** The opponent's move. One random number serves all its checks. */
export function decide(
  own: DuelCard,
  view: DuelView,
  ctx: DuelBetContext,
  random: number,
): 'fold' | 'raise' | 'call' | 'check' {
  const { bluff, call, trap, aggr, disc } = rowOf(ctx.opp);
  const { read } = difficulty(ctx.table);
  const eq = npcEquity(own, view, ctx);
  const { owe, memory } = ctx;
  if (owe > 0) {
    const { loss = 1 } = twistOf(ctx.twist);
    const bar = owe / (ctx.pot + owe) / (1 - 0.01 / loss) + 0.025 + 0.09 * disc - 0.15 * call;
    if (eq < bar - (1 - read) * 0.04 * (random - 0.5)) return 'fold';
  }
  if (ctx.canRaise) {
    const hide = trap * (ctx.raises ? 0.15 : 0.7);
    if (eq > 0.72 - 0.12 * aggr && random < 0.35 + 0.5 * aggr - hide) return 'raise';
    const foldRate = (1 + memory.folds) / (4 + memory.folds + memory.raises);
    const unseen = ctx.inspected === 'full' ? 0 : ctx.inspected && ctx.inspected !== 'secret' ? 0.45 : 1;
    const dares = bluff * unseen * (0.35 + foldRate) * (0.7 + 0.3 * read);
    if (eq < 0.48 && !ctx.raises && random < dares) return 'raise';
  }
  return owe > 0 ? 'call' : 'check';
}

/** Takes the opponent's evidence: he reads a dimension of the player's card, or reveals one of his own. */
export function npcEvidence(r: DuelMatch): void {
  const eq = npcEquity(sealed(r, 1), visible(r, 1), {
    opp: r.opp,
    table: r.table,
    theme: r.themes[r.hand] as number,
    twist: r.twist,
    owe: 0,
    pot: 0,
    raises: 0,
    canRaise: false,
    memory: r.memory,
    inspected: r.inspected,
    tell: 0,
  });
  if (wantsToLook(r, eq) && looks(r)) return;
  const { closes, title } = twistOf(r.twist);
  if (closes === 'reveal') r.signal = `${title}：双方都不公开证据。`;
  else shows(r, eq);
}

/** Draws whether he spends an inspection window. Never if it can't change his decision and he has none to spare. */
function wantsToLook(r: DuelMatch, eq: number): boolean {
  const windows = r.intel[1];
  if (twistOf(r.twist).closes === 'read' || windows <= 0) return false;
  const useful = eq > 0.14 && eq < 0.88;
  if (!useful && windows < 5 - r.hand) return false;
  const urgency = r.bets[0] >= 2 * tableOf(r).ante ? 0.18 : 0;
  return rng(r) < difficulty(r.table).inspect + 0.12 * rowOf(r.opp).disc + urgency;
}

/** Reads the dimension that interests him most. False if he knows them all. */
function looks(r: DuelMatch): boolean {
  const { clues } = visible(r, 1);
  const favourite = NPC_PERSONA[rowOf(r.opp).id]?.dim;
  const wish = (dim: Dimension): number =>
    (theme(r).dims?.includes(dim) ? 10 : 0) + (favourite === dim ? 2 : 0);
  const [dim] = DIMS.filter((dim) => !(dim in clues)).sort((a, b) => wish(b) - wish(a));
  if (!dim) return false;
  const card = sealed(r, 0);
  const closed = unreadable(card, dim);
  r.private[1][dim] = closed ? 'unknown' : card.tones[dim];
  r.privateId[1][dim] = closed ? '' : card.ids[dim];
  spendIntel(r, 1);
  r.signal = '对方动用了验宝窗口，查验了你的一维。';
  return true;
}

/** Reveals his best dimension, or his worst one to lure the player; the other way round where the lower score wins. */
function shows(r: DuelMatch, eq: number): void {
  const own = sealed(r, 1);
  const here = theme(r);
  const lures = eq > 0.7 && rng(r) < rowOf(r.opp).trap;
  const way = lures !== !!twistOf(r.twist).lowWins ? -1 : 1;
  const strength = (dim: Dimension): number => dimPoints(dim, own.tones[dim], here);
  const [dim] = dimsOpen(own, DIMS)
    .filter((dim) => !(dim in r.public[1]))
    .sort((a, b) => way * (strength(b) - strength(a)));
  if (!dim) return;
  reveal(r, 1, dim);
  r.signal = `对方亮证：${dim} · ${tone(own.tones[dim])}。证据真实，意图未知。`;
}
