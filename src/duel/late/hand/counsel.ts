// What the advisors find out about the opponent's card.
import { dimStateObj } from '../../../items/condition';
import { DIMS, type Dimension } from '../../../items/dims.table';
import { game } from '../../../record/state';
import type { DuelRun } from '../../fields';
import { dimsOpen } from '../casket/card';
import { shuffled } from '../draw';
import { sealed, spendIntel } from '../match';
import { expert, friend } from '../rivals/advisors';
import { canTakeEvidence, evidence, isEvidenceForbidden } from './evidence';
import type { DuelScore } from './score';
import { twistOf } from './twists';

const TONE_WORDS: Readonly<Record<string, string>> = { good: '上乘', bad: '有瑕', unknown: '存疑' };

/** The label of a dimension's state, or of its tone if the state isn't known. */
export const dimWord = (dim: string, id: string | undefined, tone: string | undefined): string =>
  (tone !== 'unknown' && dimStateObj(dim, id)?.label) || TONE_WORDS[tone ?? ''] || '中平';

/** Which kinds of evidence can be taken now. An advisor's kind needs that advisor in the match. */
export function availableEvidence(r: DuelRun) {
  const window = r.intel[0] > 0;
  const along = (id: string): boolean => window && r.advisors.includes(id);
  return {
    read: window,
    sun: along('sun') && !r.sunUsed && friend('sun') > (game().sunUses || 0),
    expert: along('expert') && !!expert(sealed(r, 1).cat),
    archive: along('shen'),
    secret: along('lin') && !r.linUsed,
  };
}

export type Finding =
  | { kind: 'notice'; text: string }
  | { kind: 'sun'; name: string; real: boolean; full: DuelScore; doubtful: boolean }
  | { kind: 'expert'; dims: { dim: Dimension; tone: string; word: string }[] }
  | { kind: 'archive'; rows: [name: string, there: boolean, points: number][]; sum: number };

/** Asks an advisor for evidence; returns null if that isn't possible now. */
export function specialEvidence(r: DuelRun, kind: 'sun' | 'expert' | 'archive'): Finding | null {
  if (!canTakeEvidence(r) || r.intel[0] <= 0) return null;
  if (isEvidenceForbidden(r, kind))
    return { kind: 'notice', text: `${twistOf(r.twist).title}：本局验宝窗口被封` };
  if (!availableEvidence(r)[kind]) return null;
  return { sun: fromSun, expert: fromExpert, archive: fromArchive }[kind](r);
}

function fromSun(r: DuelRun): Finding | null {
  if (!evidence(r, 'full')) return null;
  const save = game();
  save.sunUses = (save.sunUses || 0) + 1;
  const { real, full, 年代: age } = r.private[0];
  if (!full) return null;
  r.signal = `孙掌眼全鉴：${real ? '真品' : '赝品'}，本局评值 ${full.total} 分。`;
  return {
    kind: 'sun',
    name: sealed(r, 1).name,
    real: !!real,
    full,
    doubtful: age === 'unknown',
  };
}

function fromExpert(r: DuelRun): Finding {
  const card = sealed(r, 1);
  const unread = dimsOpen(card, DIMS).filter((dim) => !(dim in r.private[0]) && !(dim in r.public[1]));
  const dims = shuffled(unread, r)
    .slice(0, 2)
    .map((dim) => ({ dim, tone: card.tones[dim], word: dimWord(dim, card.ids[dim], card.tones[dim]) }));
  if (!dims.length) return { kind: 'notice', text: '可读维度已经看完' };
  for (const { dim } of dims) {
    r.private[0][dim] = card.tones[dim];
    r.privateId[0][dim] = card.ids[dim];
  }
  spendIntel(r, 0);
  r.evidence = true;
  r.signal = `品类专家读出：${dims.map(({ dim, word }) => `${dim} · ${word}`).join(' / ')}。`;
  return { kind: 'expert', dims };
}

function fromArchive(r: DuelRun): Finding {
  const { special, tour, endorsed } = sealed(r, 1);
  const rows: [string, boolean, number][] = [
    ['特殊来源', special, special ? 3 : 0],
    ['巡展履历', tour, tour ? 4 : 0],
    ['题跋背书', endorsed, endorsed ? 3 : 0],
  ];
  spendIntel(r, 0);
  r.evidence = true;
  r.archive = `${rows.map(([name, there]) => `${name}：${there ? '有' : '无'}`).join('；')}。`;
  r.signal = `沈记者查档：${r.archive}`;
  return { kind: 'archive', rows, sum: rows.reduce((sum, [, , points]) => sum + points, 0) };
}

export type EvidenceMode = 'reveal' | 'read' | 'secret';

/** Reveals a dimension of the player's card, or reads one of the opponent's; `secret` (Miss Lin) hides which. */
export function takeEvidence(
  r: DuelRun,
  mode: EvidenceMode,
  dim: Dimension,
): { tone: string; word: string } | null {
  const secret = mode === 'secret';
  if (secret && (!r.advisors.includes('lin') || r.linUsed)) return null;
  if (!evidence(r, mode === 'reveal' ? 'reveal' : 'read', dim)) return null;
  if (secret) {
    r.linUsed = true;
    r.inspected = 'secret';
  }
  const card = sealed(r, mode === 'reveal' ? 0 : 1);
  const word = dimWord(dim, card.ids[dim], card.tones[dim]);
  r.signal = {
    reveal: `你亮出 ${dim} · ${word}，对方会据此重新判断。`,
    read: `验宝结果：${dim} · ${word}。`,
    secret: `林小姐暗中递来结果：${dim} · ${word}。`,
  }[mode];
  return { tone: card.tones[dim], word };
}
