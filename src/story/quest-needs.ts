import { fmtMoney } from '../core/money';
import { game } from '../record/state';
import type { StoryQuest } from './late/quests.table';

/** Sum of the shop's deal counters. A purchase at the counter counts twice: in `buys` and `deals`. */
export function playOps(): number {
  const { buys, sells, auction, black, deals } = game().stats;
  return [buys, sells, auction, black, deals].reduce((sum, count) => sum + (count || 0), 0);
}

// Requirements of the quest at index i, besides its `gate` of cash.
export const questReqRep = (i: number): number => Math.min(100, 5 * Math.max(0, i));
export const questReqOps = (i: number): number => 8 * Math.max(0, i);
export const questReqDay = (i: number): number => 5 * Math.max(0, i);

/** The unmet requirements of the quest at index i, as display texts. */
function missing({ gate = 0 }: StoryQuest, i: number): string[] {
  const { story, rep, day } = game();
  const needs: [met: boolean, text: string][] = [
    // The highest cash ever counts, even if the money was spent since.
    [(story.cashPeak || 0) >= gate, `现金峰值≥${fmtMoney(gate)}`],
    [rep >= questReqRep(i), `声望≥${questReqRep(i)}`],
    [playOps() >= questReqOps(i), `经营深度≥${questReqOps(i)}(掌眼/成交/拍卖/黑市)`],
    [day >= questReqDay(i), `第${questReqDay(i)}周起`],
  ];
  return needs.flatMap(([met, text]) => (met ? [] : [text]));
}

export const questReqMet = (quest: StoryQuest, i: number): boolean => !missing(quest, i).length;
export const questReqText = (quest: StoryQuest, i: number): string => missing(quest, i).join(' · ');
