import { $ } from '../page/draw';
import { feedbackModal } from '../page/feedback';
import { toast } from '../page/toast';
import type { Requirement } from './requirements';
import { STUDY_TIERS } from './study-gates.table';
import './study-gate.css';

export type Skill = keyof typeof STUDY_TIERS;

/** Whether the player meets the requirements of a skill level. */
export interface StudyGate {
  ok: boolean;
  title: string;
  reqs: Requirement[];
  /** The unmet requirements, as text. */
  need: string[];
}

/** Checks only the requirements of this level: levels already reached are never lost. */
export function studyGate(skill: Skill, level: number): StudyGate {
  const tier = STUDY_TIERS[skill][level];
  const reqs = tier?.reqs() ?? [];
  const need = reqs.filter(({ ok }) => !ok).map(({ label, cur }) => (cur ? `${label}（${cur}）` : label));
  return { ok: !need.length, title: tier?.title ?? '', reqs, need };
}

/** Tells the player which requirements of a level are missing. */
export function showGateBlocked(skill: Skill, level: number, { title, reqs, need }: StudyGate): void {
  const name = skill === 'appr' ? '鉴定' : '造假';
  if (!$('fbOverlay')) {
    toast(`升 Lv.${level} ${name}还需：${need.join('；')}`);
    return;
  }
  feedbackModal(
    `📌 ${name} Lv.${level} 门槛未达`,
    <>
      <p>
        {name}要升 <b>Lv.{level}</b>（{title}），光有银子不够，还得先把这些攒齐：
      </p>
      <Checklist reqs={reqs} />
      <p class="tip">Lv.6 起每升一级都有本级专属门槛，越往上越严——但条条都能攒到。</p>
    </>,
    '知道了',
  );
}

/** The list of requirements, with ticks at those that are met. */
export const Checklist = ({ reqs }: { reqs: readonly Requirement[] }) => (
  <ul class="checklist">
    {reqs.map(({ label, ok, cur, hint }) => (
      <li key={label} class={ok ? 'met' : undefined}>
        <i>{ok ? '✓' : '○'}</i>
        <span class="grow">
          {label}
          <small>{cur}</small>
          {hint && <small class="road-hint">{hint}</small>}
        </span>
      </li>
    ))}
  </ul>
);
