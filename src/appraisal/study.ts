import { fmtPercent } from '../core/figures';
import { fmtMoney, pay } from '../core/money';
import { FX } from '../page/effects/fx';
import { type Fanfare, upgradeFanfare } from '../page/fanfare';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { game } from '../record/state';
import { forgeSuccessRate } from './forging';
import { selfApprRel } from './skill';
import { APPR_COST_STEPS, FORGE_COST_STEPS } from './study.table';
import { type Skill, showGateBlocked, studyGate } from './study-gate';

/** The highest level of either skill. */
export const SKILL_MAX = 10;

/** The price of the next appraisal level. */
export function apprStudyCost(): number {
  const { level } = game();
  return APPR_COST_STEPS[level + 1] ?? Math.round(800 * level ** 2);
}

/** The price of the next forging level. */
export function forgeStudyCost(): number {
  const { forge } = game();
  return FORGE_COST_STEPS[forge + 1] ?? Math.round(3000 * 1.5 ** (forge - 1));
}

interface Course {
  field: 'level' | 'forge';
  cost: () => number;
  /** Texts for the highest level (`mastered`), and for too little cash (`lesson`). */
  mastered: string;
  lesson: string;
  news: (paid: string, level: number) => string;
  fanfare: (level: number) => Fanfare;
}

const COURSES: Record<Skill, Course> = {
  appr: {
    field: 'level',
    cost: apprStudyCost,
    mastered: '鉴定已臻化境（满级）',
    lesson: '拜师学艺',
    news: (paid, level) => `出资${paid}拜师钻研，鉴定等级提升至 Lv.${level}。`,
    fanfare: (level) => ({
      title: '鉴定 · 进阶',
      icon: '📚',
      name: '眼力更进一层',
      rows: [
        ['真伪判断准确度', `+${fmtPercent(selfApprRel(level) - selfApprRel(level - 1), 1)}`],
        ['眼力总水平', fmtPercent(selfApprRel(level))],
      ],
    }),
  },
  forge: {
    field: 'forge',
    cost: forgeStudyCost,
    mastered: '造假手艺已臻化境（满级）',
    lesson: '深造造假',
    news: (paid, level) => `出资${paid}钻研做旧仿制，造假等级提升至 Lv.${level}。`,
    fanfare: () => ({
      title: '造假 · 深造',
      icon: '🛠',
      name: '手上的活儿又进一层',
      rows: [['仿制成功率', fmtPercent(forgeSuccessRate())]],
    }),
  },
};

/** Buys the next level of appraising. */
export const studyLevel = (): void => study('appr');

/** Buys the next level of forging. */
export const studyForge = (): void => study('forge');

function study(skill: Skill): void {
  const record = game();
  const { field, cost, mastered, lesson, news, fanfare } = COURSES[skill];
  const next = record[field] + 1;
  if (next > SKILL_MAX) {
    toast(mastered);
    return;
  }
  const gate = studyGate(skill, next);
  if (!gate.ok) {
    showGateBlocked(skill, next, gate);
    return;
  }
  const price = cost();
  const paid = fmtMoney(price);
  if (record.cash < price) {
    toast(`${lesson}需 ${paid}，钱不够`);
    return;
  }
  pay(record, price);
  record[field] = next;
  pushLog('进修', news(paid, next));
  settled();
  progressChecks();
  SFX.levelup();
  FX.gold(28);
  const { rows = [], ...words } = fanfare(next);
  upgradeFanfare({
    ...words,
    lv: next,
    lvMax: SKILL_MAX,
    rows: [...rows, ['本次束脩', paid]],
    tier: next >= 5 ? 'big' : undefined,
  });
}
