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

/** Number of cuts at the start of a game with better odds. */
const BEGINNER_CUTS = 3;

type Shift = readonly number[] | null | undefined;

/** A weighted random index. */
export const wpick = (weights: readonly number[]): number =>
  pickWeighted([...weights.entries()], ([, weight]) => weight)?.[0] ?? 0;

/** How the current week changes the probabilities of the six grades; not at all for a beginner. */
function gambleShift(): Shift {
  const { stats, day } = game();
  if ((stats.cut || 0) < BEGINNER_CUTS) return null;
  return PROGRESS_SHIFTS.find(([lastWeek]) => day <= lastWeek)?.[1];
}

/** The sum of two shifts. */
const mergeShift = (a: Shift, b: Shift): number[] =>
  JADE_GRADES.map((_, grade) => (a?.[grade] ?? 0) + (b?.[grade] ?? 0));

/** Draws a grade. Whatever the shift, every grade stays possible. */
export const rollGradeBase = (shift?: Shift): number =>
  wpick(JADE_GRADES.map(({ prob }, grade) => Math.max(0.0001, prob + (shift?.[grade] ?? 0))));

/** Generates what a stone from this mine holds, and the signs of it on the skin. */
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

/** The colours by rising `upTo`, as `rollColor` tries them: plain green first, colourless last. */
const COLORS_BY_THRESHOLD = [...JADE_COLORS].sort((a, b) => a.upTo - b.upTo);

function rollColor(green: number): number {
  const r = random();
  return JADE_COLORS.indexOf(COLORS_BY_THRESHOLD.find(({ upTo }) => r < green + upTo) ?? JADE_COLORS[0]);
}

/** Value of what is inside, as a multiple of the stone's price. */
export const jadeValueFactor = (kind: number, color: number, base: number, crack: number): number =>
  (JADE_GRADES[kind] ?? JADE_GRADES[0]).mult *
  (JADE_COLORS[color]?.mul ?? 1) *
  (JADE_BASES[base]?.mul ?? 1) *
  (JADE_CRACKS[crack]?.mul ?? 1);

/** The stall's state, repaired if it is missing in the save. */
export function gambleState(): { picks: Stone[] } {
  const save = game();
  if (!isRecord(save.gamble)) save.gamble = { picks: [] };
  if (!Array.isArray(save.gamble.picks)) save.gamble.picks = [];
  return save.gamble;
}

/** Puts stones on the stall if it is empty and the player has none, cut or uncut. */
export function layOutStones(): void {
  if (!game().stones.length && !gambleState().picks.length) genGamblePicks();
}

/** Replaces the stall's stones by three new ones. */
export function genGamblePicks(): Stone[] {
  const origins = unlockedOrigins();
  const unit = 260 + 34 * repEff();
  const picks = Array.from({ length: GAMBLE_PICK_N }, () => coveredStone(pick(origins), unit));
  gambleState().picks = picks;
  return picks;
}

function coveredStone(origin: StoneOrigin = STONE_ORIGINS[0] as StoneOrigin, unit: number): Stone {
  const { kind, color, base, crack, ...signs } = genStone(origin);
  // The price only roughly follows what is inside.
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

/** Deletes the views of the stall's stones, before others replace them. */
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
