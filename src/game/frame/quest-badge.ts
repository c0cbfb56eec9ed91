import { $ } from '../../page/draw';
import { game } from '../../record/state';
import { openQuests } from '../../story/quest-list';

/** Shows on the button "任务" how many open quests the player has enough cash for. */
export function updateQuestBadge(): void {
  const badge = $('questBadge');
  if (!badge) return;
  const cash = Math.round(game().cash);
  const ready = openQuests().filter(({ amount }) => !amount || cash >= amount).length;
  badge.textContent = ready ? ` (${ready})` : '';
}
