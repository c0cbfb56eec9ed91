import { clamp } from '../../core/chance';
import { isRealWorld } from '../../money/realworld';
import type { WorkshopMaterial, WorkshopStone } from '../fields';
import { SOURCE_DATA } from './buy/source.table';
import { JADE_COLORS, LIULI_GOLD } from './carve/colors.table';
import { RUVE_CONFIG } from './config.table';
import { pick, random } from './draw';

/** How the grounds and the cracks are spread. */
const FLAW_WEIGHTS = [55, 30, 15] as const;

/** In the real world a dealer pays for the stone, not for how much of its rind was open. */
const REAL_SHARE = 0.62;

const gradeOf = ({ grade }: WorkshopStone): number => clamp(grade, 0, RUVE_CONFIG.grades.length - 1);

/** What a stone's stat counts for. */
export const statOf = ({ stats }: Pick<WorkshopStone, 'stats'>, axis: number): number =>
  clamp(stats[axis] ?? 0, 0, 100);

/** What the stone is worth before anything is known of its jade. */
const basisOf = ({ cost, basePrice }: WorkshopStone): number =>
  isRealWorld() ? (basePrice || cost) * REAL_SHARE : cost;

/** What its ground and its cracks leave of a material's value. */
export const flawMul = ({ base, crack }: Pick<WorkshopMaterial, 'base' | 'crack'>): number =>
  (SOURCE_DATA.JADE_BASES[base]?.mul ?? 1) * (SOURCE_DATA.JADE_CRACKS[crack]?.mul ?? 1);

const sizeOf = (s: WorkshopStone, luck: number): number =>
  clamp(Math.round(30 + 30 * luck + 0.4 * statOf(s, 3) + 1.2 * gradeOf(s)), 10, 100);
const purityOf = (s: WorkshopStone, luck: number): number =>
  clamp(Math.round(40 + 35 * luck + 0.25 * statOf(s, 1) + gradeOf(s)), 20, 100);
const colorWeights = (s: WorkshopStone): number[] =>
  JADE_COLORS.map(({ weight }) => weight?.(statOf(s, 4)) ?? 0);

type Jade = Pick<WorkshopMaterial, 'kind' | 'size' | 'purity' | 'base' | 'crack'>;

/** What a dealer pays for a jade, but for its colour. */
const dealerPays = (s: WorkshopStone, { kind, size, purity, ...flaws }: Jade): number =>
  basisOf(s) *
  (RUVE_CONFIG.kindMultipliers[kind] ?? 1) *
  (0.55 + size / 100) *
  (0.5 + purity / 104) *
  flawMul(flaws) *
  (RUVE_CONFIG.gradeMul[gradeOf(s)] ?? 1);

const mostOf = ({ cost }: WorkshopStone): number => cost * RUVE_CONFIG.payoutCap;

/** What jade of this kind out of this stone is worth on the average. */
export function usualValue(s: WorkshopStone, kind: number): number {
  const mean = (weights: readonly number[], of: (place: number) => number) =>
    weights.reduce((sum, weight, place) => sum + weight * of(place), 0) / weights.reduce((a, b) => a + b);
  const plain = dealerPays(s, { kind, size: sizeOf(s, 0.5), purity: purityOf(s, 0.5), base: 0, crack: 0 });
  const color = mean(colorWeights(s), (place) => JADE_COLORS[place]?.mul ?? 1);
  const base = mean(FLAW_WEIGHTS, (place) => flawMul({ base: place, crack: 0 }));
  const crack = mean(FLAW_WEIGHTS, (place) => flawMul({ base: 0, crack: place }));
  return Math.min(plain * color * base * crack, mostOf(s));
}

/** The jade of this kind that lies in a stone. After bad luck, or under a broken rind, it is worth less. */
export function materialOf(s: WorkshopStone, kind: number, lucky = false, fold = false): WorkshopMaterial {
  const grade = gradeOf(s);
  const gradeMul = RUVE_CONFIG.gradeMul[grade] ?? 1;
  let color = pick(colorWeights(s));
  if (kind === RUVE_CONFIG.glassKind && random() < RUVE_CONFIG.liuliGoldChance) color = LIULI_GOLD;
  const size = sizeOf(s, random());
  const purity = purityOf(s, random());
  const base = pick(FLAW_WEIGHTS);
  const crack = pick(FLAW_WEIGHTS);
  const value =
    dealerPays(s, { kind, size, purity, base, crack }) *
    (JADE_COLORS[color]?.mul ?? 1) *
    (lucky ? RUVE_CONFIG.luck.valueMul : 1) *
    (fold ? RUVE_CONFIG.stoneJade.resaleMul : 1);
  return {
    kind,
    color,
    colorName: JADE_COLORS[color]?.name ?? '',
    size,
    purity,
    base,
    crack,
    value: Math.round(Math.min(value, mostOf(s))),
    variant: Math.floor(random() * 10_000),
    fromGrade: grade,
    gradeMul,
  };
}
