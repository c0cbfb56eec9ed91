import { attempt } from '../core/attempt';
import { rand, random } from '../core/chance';
import { DIMS } from '../items/dims.table';
import { toast } from '../page/toast';
import { changed, settled } from '../record/changed';
import { progressChecks } from '../record/progress';
import { game } from '../record/state';
import { scanApprNodes, showExamination } from './appr-view';
import {
  estimateNoise,
  estimateRange,
  genuineAnchor,
  priceModFromReadings,
  replicaAppraisalAnchorV188,
  VALUATION_VERSION,
} from './estimate';
import type { AppraisalSession } from './fields';
import { readWithTool } from './read-tool';
import { apprSession } from './session';
import { customerSelfRelV183 } from './skill';
import { DIM_LINE, lineTool } from './tools';

/** The dimensions that the player has read, rightly or wrongly. */
const seenDims = ({ dims }: AppraisalSession) =>
  DIMS.filter((dim) => dims[dim]?.seen && dims[dim].playerState);

/** Whether the player can judge the item: a second time only with more readings or better skill. */
export function selfApprCanUpdate258(session: AppraisalSession | null): boolean {
  if (!session?.item) return false;
  const { clueUsed, selfVerdict } = session;
  if (!clueUsed.selfAppr || !selfVerdict) return true;
  return (
    seenDims(session).length > selfVerdict.seenCount ||
    customerSelfRelV183(session, game().level) > selfVerdict.rel + 0.00001
  );
}

/** The random roll for judging this item. It is kept, so that judging again never turns a right guess wrong. */
function rollOf(session: AppraisalSession, rel: number): number {
  const { selfRoll258, selfVerdict } = session;
  if (selfRoll258 !== undefined) return selfRoll258;
  if (!selfVerdict) return random();
  const past = selfVerdict.rel || rel;
  return selfVerdict.correct ? rand(0, past) : rand(past, 1);
}

/** Judges whether the item is genuine and what it would sell for. `fresh` are the dimensions just read for this. */
export function appraiseSelf(fresh: readonly string[] = []): void {
  const session = apprSession();
  if (!session) return;
  if (!selfApprCanUpdate258(session)) {
    toast('没有新增鉴定信息，研判结果保持不变');
    return;
  }
  const { item } = session;
  const rel = customerSelfRelV183(session, game().level);
  session.clueUsed.selfAppr = true;
  session.selfRoll258 = rollOf(session, rel);
  const correct = session.selfRoll258 < rel;
  const guessReal = correct === item.authentic;

  const read = seenDims(session);
  if (read.length === DIMS.length && !session.fullApprCounted258) {
    session.fullApprCounted258 = true;
    game().stats.fullAppr++;
  }
  const dimMod = priceModFromReadings(item, session.dims);
  const anchor = guessReal
    ? genuineAnchor(item, dimMod)
    : Math.max(1, replicaAppraisalAnchorV188(item, session));
  session.selfVerdict = {
    guessReal,
    correct,
    authTxt: guessReal ? '看着像真东西（路份到位）' : '看着像仿的／现代工艺品',
    ...estimateRange(anchor, estimateNoise(rel, read.length), guessReal ? 20 : 1),
    rel,
    seenCount: read.length,
    dimMod,
    valuationVersion: VALUATION_VERSION,
  };
  settled();
  showExamination(fresh);
}

/** Reads all dimensions for which the player has a tool, then judges the item. */
export function appraiseSelfWithProps(): void {
  const session = apprSession();
  const again = !!session?.clueUsed.selfAppr;
  const fresh: string[] = [];
  if (session) {
    for (const dim of DIMS) {
      const tool = lineTool(DIM_LINE[dim]);
      if (tool) attempt(`鉴定${dim}`, () => readWithTool(tool.id) && fresh.push(dim));
    }
  }
  const judged = attempt('自己鉴定', () => {
    appraiseSelf(fresh);
    return true;
  });
  if (!judged || again) {
    // The new readings must show even without a new judgement.
    changed();
    scanApprNodes();
  }
  progressChecks('titles');
}

/** Appraises the item at the counter. */
export function startAppraisal(): void {
  if (game().customer) appraiseSelfWithProps();
}
