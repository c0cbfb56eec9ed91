import { chance, clamp, pick, pickWeighted, rand, randInt, random } from '../core/chance';
import { newId } from '../core/ids';
import { JADE_BASES, JADE_CRACKS } from '../items/catalogue/jade-grades.table';
import { STONE_ORIGINS, type StoneOrigin } from '../items/catalogue/rough-stones.table';
import { repEff } from '../items/price/standing';
import { isRecord } from '../record/shape';
import { game, state } from '../record/state';
import { JADE_COLORS } from './colors.table';
import type { Stone } from './fields';
import { JADE_GRADES, PROGRESS_SHIFTS } from './grades.table';
import { unlockedOrigins } from './stones';
import { dropView } from './views';

/** Stones on the stall. */
export const GAMBLE_PICK_N = 3;

/** Cuts of a game in which the luck of the beginner holds. */
const BEGINNER_CUTS = 3;

type Shift = readonly number[] | null | undefined;

/** The place of a row drawn by its weight. */
export const wpick = (weights: readonly number[]): number =>
  pickWeighted([...weights.entries()], ([, weight]) => weight)?.[0] ?? 0;

/** How the age of the game moves the odds of the six grades. */
function gambleShift(): Shift {
  const { stats, day } = game();
  if ((stats.cut || 0) < BEGINNER_CUTS) return null;
  return PROGRESS_SHIFTS.find(([lastWeek]) => day <= lastWeek)?.[1];
}

/** Two shifts in one. */
const mergeShift = (a: Shift, b: Shift): number[] =>
  JADE_GRADES.map((_, grade) => (a?.[grade] ?? 0) + (b?.[grade] ?? 0));

/** Draws a grade. However the odds are moved, none is ever impossible. */
export const rollGradeBase = (shift?: Shift): number =>
  wpick(JADE_GRADES.map(({ prob }, grade) => Math.max(0.0001, prob + (shift?.[grade] ?? 0))));

/** What a stone of this mine holds, and the signs of it on its skin. */
export function genStone(origin: StoneOrigin) {
  let kind = rollGradeBase(mergeShift(origin.shift, gambleShift()));
  if ((game().stats.cut || 0) < BEGINNER_CUTS && kind < 2 && chance(0.25)) kind = 2;
  const color = rollColor(0.15 + 0.04 * kind + (origin.green ?? 0));
  return {
    kind,
    color,
    base: wpick([0.6, 0.3, 0.1]),
    crack: wpick([0.55, 0.3, clamp(0.15 + (origin.costMul - 0.7) * 0.12, 0.15, 0.28)]),
    cSong: JADE_COLORS[color]?.green ? randInt(2, 3) : Number(chance(0.3)),
    cSand: kind >= 4 ? 0 : kind >= 2 ? 1 : 2,
    cMist: kind >= 4 ? 3 : Math.max(0, kind - 1),
    cPython: color > 0 && chance(0.6),
    cMoss: chance(0.35) ? randInt(1, 2) : 0,
  };
}

/** The colours as luck goes through them: plain green first, and none at all where no other has come. */
const COLORS_BY_THRESHOLD = [...JADE_COLORS].sort((a, b) => a.upTo - b.upTo);

function rollColor(green: number): number {
  const r = random();
  return JADE_COLORS.indexOf(COLORS_BY_THRESHOLD.find(({ upTo }) => r < green + upTo) ?? JADE_COLORS[0]);
}

/** What the inside makes of a stone's price. */
export const jadeValueFactor = (kind: number, color: number, base: number, crack: number): number =>
  (JADE_GRADES[kind] ?? JADE_GRADES[0]).mult *
  (JADE_COLORS[color]?.mul ?? 1) *
  (JADE_BASES[base]?.mul ?? 1) *
  (JADE_CRACKS[crack]?.mul ?? 1);

/** The stall's record, made whole where a save has lost it. */
export function gambleState(): { picks: Stone[] } {
  const save = game();
  if (!isRecord(save.gamble)) save.gamble = { picks: [] };
  if (!Array.isArray(save.gamble.picks)) save.gamble.picks = [];
  return save.gamble;
}

/** Lays stones on the stall where none were yet. */
export function layOutStones(): void {
  if (!game().stones.length && !gambleState().picks.length) genGamblePicks();
}

/** Lays three new stones on the stall. */
export function genGamblePicks(): Stone[] {
  const origins = unlockedOrigins();
  const unit = 260 + 34 * repEff();
  const picks = Array.from({ length: GAMBLE_PICK_N }, () => coveredStone(pick(origins), unit));
  gambleState().picks = picks;
  return picks;
}

function coveredStone(origin: StoneOrigin = STONE_ORIGINS[0] as StoneOrigin, unit: number): Stone {
  const { kind, color, base, crack, ...signs } = genStone(origin);
  // The dealer has an eye too, but not a good one.
  const guess = 0.6 + 0.22 * Math.min(jadeValueFactor(kind, color, base, crack), 6) + rand(0, 1.4);
  return {
    id: newId('st'),
    cost: Math.max(120, Math.round((unit * origin.costMul * guess) / 10) * 10),
    cut: false,
    grade: null,
    value: 0,
    origin: origin.key,
    originName: origin.name,
    tier: 'rough',
    tierName: '蒙头料',
    tKind: kind,
    tColor: color,
    tBase: base,
    tCrack: crack,
    ...signs,
    sz: 0.74 + rand(0, 0.62),
    shape: randInt(0, 3),
    skin: randInt(0, 4),
    wiped: false,
    lit: false,
    windowed: false,
    windowLocal: null,
    seen: {},
    skinScratches: [],
  };
}

/** Forgets how the stones of the stall lay: others take their place. */
export function dropPicks3D(): void {
  for (const { id } of gambleState().picks) dropView(id);
}

const withId = (stones: readonly Stone[], id: string): Stone | undefined => {
  for (const stone of stones) if (stone?.id === id) return stone;
  return undefined;
};

/** The stone with this id, in hand or on the stall. */
export const stoneById = (id: string): Stone | undefined =>
  state ? (withId(state.stones, id) ?? withId(state.gamble.picks, id)) : undefined;
