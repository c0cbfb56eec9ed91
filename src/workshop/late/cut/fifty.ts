import { clamp } from '../../../core/chance';
import { refuse } from '../../../core/refusal';
import { isRealWorld } from '../../../money/realworld';
import { perGame } from '../../../record/state';
import type { StoneStatus, WorkshopState, WorkshopStone } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { remnantPrice } from '../sell';
import { stoneById } from '../stone';
import {
  type CutOutcome,
  failStreakAfter,
  isLuckyCutDue,
  land,
  luckyOdds,
  probabilities,
  strike,
} from './cut';

/** One of the trial cuts. */
export type MultiCutRow = CutOutcome & {
  /** Its number, from 1. */
  i: number;
  /** It came after so many failures in a row that it couldn't fail. */
  lucky: boolean;
  /** What a dealer would pay for it. */
  score: number;
};

export interface MultiCutResult {
  n: number;
  rows: MultiCutRow[];
  /** Indexes of the best rows, best first. */
  top: number[];
}

/** The last trial cuts, and the id of their stone. */
export const tried = perGame((): { result: MultiCutResult | null; stoneId: string } => ({
  result: null,
  stoneId: '',
}));

const CUTTABLE_STATUSES: readonly StoneStatus[] = ['raw', 'failed', 'material'];

function stoneToCut(record: WorkshopState, id: string, refusal: string): WorkshopStone {
  if (isRealWorld()) refuse('真实世界的切割结果不可撤销；请处理此石后另购新石');
  const s = stoneById(record, id);
  if (!s) return refuse('这块原石已不在手里');
  return CUTTABLE_STATUSES.includes(s.status) ? s : refuse(refusal);
}

/** Simulates many cuts of one stone, which itself stays as it is. */
export function multiCut(record: WorkshopState, id: string, n?: number): MultiCutResult {
  const s = stoneToCut(record, id, '这块原石现在不能连切');
  const { cuts = 50, picks = 5 } = RUVE_CONFIG.ads.multicut;
  const count = clamp(Math.round(n || cuts), 1, 200);
  const odds = probabilities(s);
  const afterBadLuck = luckyOdds(odds);
  let luck = 0;
  const rows = Array.from({ length: count }, (_, place): MultiCutRow => {
    const lucky = isLuckyCutDue(luck);
    const stroke = strike(s, lucky ? afterBadLuck : odds, lucky);
    luck = failStreakAfter(luck, stroke);
    return { ...stroke, i: place + 1, lucky, score: scoreOf(s, stroke) };
  });
  const score = (place: number): number => rows[place]?.score ?? 0;
  const top = [...rows.keys()].filter((place) => score(place) > 0);
  top.sort((a, b) => score(b) - score(a) || a - b);
  const result = { n: count, rows, top: top.slice(0, clamp(Math.round(picks), 1, 20)) };
  Object.assign(tried, { result, stoneId: id });
  return result;
}

function scoreOf(s: WorkshopStone, { type, material }: CutOutcome): number {
  if (material) return material.value;
  return type === 'hidden' ? remnantPrice(s) : 0;
}

/** Applies one of the last trial cuts to the stone. */
export function applyMultiPick(record: WorkshopState, id: string, idx: number): MultiCutRow {
  const s = stoneToCut(record, id, '这块原石现在不能改结果');
  if (!tried.result || tried.stoneId !== id) return refuse('这次连切的结果已失效，请重新连切');
  const row = tried.result.rows[idx];
  if (!row) return refuse('选中的那一刀不存在');
  land(record, s, row, row.lucky);
  tried.result = null;
  return row;
}
