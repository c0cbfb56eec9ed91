import { fmtMoney } from '../core/money';
import { feesIfUnsold } from '../economy/weekly-costs';
import { CANNOT_PAY_TEXT, questDueTonight, questGap } from './quests';

/** Warns on the closing statement if this closing settles or fails a quest, given the cash left after it. */
export function DueTonight({ cash }: { cash: number }) {
  const quest = questDueTonight();
  if (!quest) return null;
  const gap = questGap(quest, cash - feesIfUnsold());
  return (
    <p class={`bill-warning ${gap ? 'bad' : 'mid'}`}>
      「{quest.title}」今晚到期，
      {gap ? `还差 ${fmtMoney(gap)}：${CANNOT_PAY_TEXT}` : `打烊时自动付清 ${fmtMoney(quest.amount)}`}
    </p>
  );
}
