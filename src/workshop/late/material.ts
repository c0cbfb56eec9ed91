import { clamp } from '../../core/chance';
import { isRealWorld } from '../../money/realworld';
import type { WorkshopMaterial, WorkshopStone } from '../fields';
import { SOURCE_DATA } from './buy/source.table';
import { JADE_COLORS, LIULI_GOLD } from './carve/colors.table';
import { RUVE_CONFIG } from './config.table';
import { random, wpick } from './draw';

/** Weights of the grounds, and of the cracks. */
const FLAW_WEIGHTS = [55, 30, 15] as const;

/** Real-world economy: jade's value is based on this share of the stone's price, regardless of its tier. */
const REAL_SHARE = 0.62;

const gradeOf = ({ grade }: WorkshopStone): number => clamp(grade, 0, RUVE_CONFIG.grades.length - 1);

/** A stone's stat, clamped to 0–100. */
export const statOf = ({ stats }: WorkshopStone, axis: number): number => clamp(stats[axis] ?? 0, 0, 100);

/** The base of a material's value: what the stone cost. */
const basisOf = ({ cost, basePrice }: WorkshopStone): number =>
  isRealWorld() ? (basePrice || cost) * REAL_SHARE : cost;

/** Factor of the ground and the cracks on a material's value. */
export const flawMul = ({ base, crack }: Pick<WorkshopMaterial, 'base' | 'crack'>): number =>
  (SOURCE_DATA.JADE_BASES[base]?.mul ?? 1) * (SOURCE_DATA.JADE_CRACKS[crack]?.mul ?? 1);

/** Rolls a stone's jade of this kind. It is worth less after bad luck (`lucky`) or from a `hidden` stone (`fold`). */
export function materialOf(s: WorkshopStone, kind: number, lucky = false, fold = false): WorkshopMaterial {
  const grade = gradeOf(s);
  const gradeMul = RUVE_CONFIG.gradeMul[grade] ?? 1;
  let color = wpick(JADE_COLORS.map(({ weight }) => weight?.(statOf(s, 4)) ?? 0));
  if (kind === RUVE_CONFIG.glassKind && random() < RUVE_CONFIG.liuliGoldChance) color = LIULI_GOLD;
  const size = clamp(Math.round(30 + 30 * random() + 0.4 * statOf(s, 3) + 1.2 * grade), 10, 100);
  const purity = clamp(Math.round(40 + 35 * random() + 0.25 * statOf(s, 1) + grade), 20, 100);
  const base = wpick(FLAW_WEIGHTS);
  const crack = wpick(FLAW_WEIGHTS);
  const value =
    basisOf(s) *
    (RUVE_CONFIG.kindMultipliers[kind] ?? 1) *
    (JADE_COLORS[color]?.mul ?? 1) *
    (0.55 + size / 100) *
    (0.5 + purity / 104) *
    flawMul({ base, crack }) *
    gradeMul *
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
    value: Math.round(Math.min(value, s.cost * RUVE_CONFIG.payoutCap)),
    variant: Math.floor(random() * 10_000),
    fromGrade: grade,
    gradeMul,
  };
}
