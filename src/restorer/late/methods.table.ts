import type { Material } from '../damage.table';

/** A repair method. Its numbers apply to every material; each material has its own name for it. */
export interface RepairPlan {
  id: string;
  name: string;
  desc: string;
  /** Reputation required. */
  rep: number;
  weeks: number;
  /** Fee as a share of the piece's price, and its minimum in real-world yuan. */
  rate: number;
  min: number;
  /** What it adds to the intact share, and the maximum that it can reach. */
  gain: number;
  cap: number;
  /** Chance of success. */
  p: number;
  img: string;
}

const plan = (
  id: string,
  name: string,
  rep: number,
  weeks: number,
  rate: number,
  min: number,
  gain: number,
  cap: number,
  p: number,
  desc: string,
): RepairPlan => ({
  id,
  name,
  rep,
  weeks,
  rate,
  min,
  gain,
  cap,
  p,
  desc,
  img: `assets/fw_plan_${id}.webp`,
});

// biome-ignore format: one method to a line
export const plans: readonly RepairPlan[] = [
  plan('stabilize', '清理与稳定', 10, 1, 0.06, 180, 0.10, 0.80, 0.96, '只除浮尘、固住松动处，老气一点不动。'),
  plan('desalt', '去污脱盐', 18, 1, 0.08, 220, 0.13, 0.82, 0.94, '把吃进去的脏和盐慢慢拔出来。'),
  plan('reglue', '粘接补配', 26, 2, 0.11, 300, 0.17, 0.85, 0.91, '断口对茬粘牢，小缺处补上。'),
  plan('local', '局部修复', 34, 2, 0.14, 450, 0.23, 0.90, 0.84, '只修伤处，旁边的原样留着。'),
  plan('mount', '纸本托裱', 42, 2, 0.16, 520, 0.26, 0.90, 0.82, '背后托一层，正面才撑得平。'),
  plan('rivet', '锔补钉补', 50, 2, 0.18, 620, 0.28, 0.91, 0.80, '打眼上锔子，结实，钉子看得见。'),
  plan('inpaint', '补色随色', 58, 3, 0.21, 800, 0.31, 0.93, 0.76, '补处跟着旧色走，退一步看不出。'),
  plan('deep', '精细修复', 68, 3, 0.24, 1000, 0.34, 0.95, 0.72, '里外都拆开理一遍，费工，也容易出岔。'),
  plan('rebind', '重装订线', 78, 3, 0.26, 1200, 0.36, 0.95, 0.70, '拆了重装，散的归拢，少的配齐。'),
  plan('reline', '揭裱重装', 90, 4, 0.30, 1600, 0.40, 0.96, 0.66, '旧底子整个揭掉换新，手一重就伤本身。'),
  plan('reconstruct', '补配成形', 104, 4, 0.34, 2200, 0.44, 0.97, 0.62, '缺了的整块照原样做出来配上。'),
  plan('master', '名师复原', 120, 5, 0.40, 3200, 0.50, 0.98, 0.55, '老师傅磨上个把月，成了认不出，败了没法救。'),
];

export const PLAN_IMG: Readonly<Record<string, string>> = Object.fromEntries(
  plans.map(({ id, img }) => [id, img]),
);

export interface RepairMaster {
  id: string;
  name: string;
  feeMul: number;
  chanceAdd: number;
  rep: number;
  desc: string;
}

// biome-ignore format: one restorer to a line
export const REPAIR_MASTERS: readonly RepairMaster[] = [
  { id: 'zhou', name: '老周师傅', feeMul: 0.75, chanceAdd: -0.05, rep: 0, desc: '街口支摊的手艺人，便宜，稳当，只接小活。' },
  { id: 'chen', name: '陈师傅', feeMul: 1, chanceAdd: 0, rep: 20, desc: '古玩城里有自己的铺面，价钱公道。' },
  { id: 'shen', name: '沈师傅', feeMul: 1.35, chanceAdd: 0.04, rep: 40, desc: '做了三十年收尾，配色补缺是一绝。' },
  { id: 'gu', name: '顾大家', feeMul: 1.7, chanceAdd: 0.09, rep: 60, desc: '博物院退下来的，一年只接几件。' },
];

/** An approach: how much the restorer changes. */
export interface RepairMode {
  id: string;
  name: string;
  gainMul: number;
  feeMul: number;
  /** Chance that a success turns into over-restoration. */
  overP: number;
  chanceAdd: number;
  desc: string;
}

// biome-ignore format: one approach to a line
export const REPAIR_MODES: readonly RepairMode[] = [
  { id: 'safe', name: '保守', gainMul: 0.65, feeMul: 0.85, overP: 0, chanceAdd: 0, desc: '清干净、固住就收手，痕迹最轻，涨得也最少。' },
  { id: 'std', name: '标准', gainMul: 1, feeMul: 1, overP: 0, chanceAdd: 0, desc: '照行里的老规矩做。' },
  { id: 'fine', name: '精修', gainMul: 1.18, feeMul: 1.15, overP: 0.06, chanceAdd: 0.03, desc: '慢工细活，一百件里有六件露痕。' },
  { id: 'deep', name: '彻底', gainMul: 1.35, feeMul: 1.25, overP: 0.18, chanceAdd: 0, desc: '做到看不见伤，五六件里有一件做过了头。' },
];

const byId = <Row extends { id: string }>(rows: readonly Row[]): Readonly<Record<string, Row>> =>
  Object.fromEntries(rows.map((row) => [row.id, row]));

export const MASTER_OF = byId(REPAIR_MASTERS);
export const MODE_OF = byId(REPAIR_MODES);

export const masterImg = (id: string): string => `assets/fw_master_${id}.webp`;
export const modeImg = (id: string): string => `assets/fw_mode_${id}.webp`;

export const MAT_NAME: Readonly<Record<Material, string>> = {
  ceramic: '陶瓷',
  paper: '纸本',
  jade: '玉石',
  stone: '石雕印章',
  metal: '金属',
  wood: '木器漆作',
  lacquer: '漆器',
  clock: '钟表机械',
  textile: '织绣',
  misc: '杂项',
};
