import { extendable } from '../core/extendable';
import { toast } from '../shell/toast';

export type Skill = 'appr' | 'forge';

/** What a level of a skill asks for besides the money. */
export interface StudyGate {
  ok: boolean;
  title: string;
  /** What is still missing. */
  need: string[];
}

/** Whether the player is ready for a level of a skill. */
export const studyGate = extendable(
  (_skill: Skill, _level: number): StudyGate => ({ ok: true, title: '', need: [] }),
);

/** Tells the player what he still lacks for a level. */
export const showGateBlocked = extendable((skill: Skill, level: number, { need }: StudyGate): void =>
  toast(`升 Lv.${level} ${skill === 'appr' ? '鉴定' : '造假'}还需：${need.join('；')}`),
);
