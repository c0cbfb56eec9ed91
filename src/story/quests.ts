import { attempt } from '../core/attempt';
import { earn, fmtMoney, pay } from '../core/money';
import { addRep } from '../items/price/reputation';
import { toast } from '../page/toast';
import { CONTACTS } from '../people/contacts.table';
import { changed, settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { save } from '../record/save';
import { game, state } from '../record/state';
import { book, stage } from './book';
import type { QuestReward, StoryQuest } from './late/quests.table';
import { bgQuestList, openQuests, sqAvail, sqDone, sqIdx } from './quest-list';
import { questReqMet } from './quest-needs';

export const NO_OUTRO = '这一段恩怨，总算有了交代。';
/** What a quest's last evening brings to whoever can't pay. */
export const CANNOT_PAY_TEXT = '钱不够，本局就此结束';

/** Opens the next quest of the origin's story once everything it waits for is there. */
export function checkStoryQuests(): void {
  if (!state || state.ending) return;
  const { story, day } = state;
  const list = bgQuestList();
  const next = list.findIndex(({ id }) => !sqDone(id));
  const quest = list[next];
  if (!quest || sqAvail(quest.id) || !questReqMet(quest, next)) return;
  story.avail[quest.id] = true;
  if (quest.deadline) story.due[quest.id] = day + quest.deadline;
  pushLog('剧情', `新剧情·${quest.title}`);
  changed();
}

/** The same, for those who must go on whatever happens here. */
export const checkQuests = (): void => void attempt('checkStoryQuests 异常', checkStoryQuests);

/** How much is still missing for a quest, of the present cash or of another sum. */
export const questGap = ({ amount = 0 }: StoryQuest, cash = game().cash): number =>
  Math.max(0, amount - Math.round(cash));

/** In how many weeks a quest falls due; for ever where it can wait. */
const weeksLeft = ({ id, deadline }: StoryQuest): number =>
  deadline ? (game().story.due[id] ?? Infinity) - game().day : Infinity;

/** The quest that the next closing of the shop settles, or loses. */
export const questDueTonight = (): StoryQuest | undefined =>
  openQuests().find((quest) => weeksLeft(quest) <= 0);

/** What a quest brings, in words. */
export function rewardText(reward?: QuestReward): string {
  const friend = reward?.friend && CONTACTS[reward.friend];
  const parts = [reward?.cash && fmtMoney(reward.cash), friend && `与${friend.name}交情+1`, reward?.item];
  return parts.filter(Boolean).join('，') || '——';
}

/** Pays a quest's sum and closes it. Answers whom the player came to know better, if anyone. */
function settle(quest: StoryQuest): string | undefined {
  const record = game();
  const { id, amount = 0, reward } = quest;
  pay(record, amount);
  earn(record, reward?.cash ?? 0);
  const friend = reward?.friend && CONTACTS[reward.friend];
  const bond = reward?.friend && record.contacts[reward.friend];
  const closer = friend && bond && bond.friend < friend.maxFriend;
  if (closer) bond.friend++;
  record.story.done[id] = true;
  record.story.resolved[resultKey(quest)] = 'ok';
  record.story.arcDone = bgQuestList().every((other) => sqDone(other.id));
  return closer ? friend.name : undefined;
}

/** Under which the story beats find how a quest ended. */
const resultKey = (quest: StoryQuest): string => `${game().bg}_p${sqIdx(quest.id)}`;

/** "提交任务": the player settles a quest himself. */
export function submitStoryQuest(id: string): void {
  const quest = bgQuestList().find((other) => other.id === id);
  if (!quest) return;
  if (!openQuests().includes(quest)) {
    toast('该任务尚未触发或已提交');
    return;
  }
  const gap = questGap(quest);
  if (gap) {
    toast(`还差 ${fmtMoney(gap)} 才能了结这桩事`);
    return;
  }
  const friend = settle(quest);
  if (friend) pushLog('人脉', `因剧情之缘，与${friend}交情更深了。`);
  pushLog('剧情', `完成剧情·${quest.title}`);
  checkStoryQuests();
  stage.tellOutro(quest);
  settled();
}

/** In a new week: an overdue quest is paid where the cash covers it, or the game is lost. */
export function resolveStoryDeadlines(): void {
  const record = game();
  if (record.ending) return;
  const quest = openQuests().find((one) => weeksLeft(one) < 0);
  if (!quest) return;
  if (questGap(quest)) {
    record.story.resolved[resultKey(quest)] = 'fail';
    addRep(record, quest.fail.rep);
    triggerStoryFail(quest.id);
    return;
  }
  settle(quest);
  pushLog('剧情', `到期自动了结·${quest.title}`);
  record.pendingStoryAutoOk = {
    qid: quest.id,
    title: quest.title,
    amount: quest.amount ?? 0,
    text: quest.outro || NO_OUTRO,
    reward: rewardText(quest.reward),
  };
  checkStoryQuests();
}

/** The game ends with what came of a failed quest. */
export function triggerStoryFail(id: string): void {
  const record = game();
  const row = book?.STORY_FAIL_ENDINGS[id];
  if (!row || record.ending) return;
  record.ending = { id: `story_${id}`, type: 'lose', ...row, day: record.day };
  save();
  stage.showEnding();
}

/** So many weeks before it falls due, the player is warned of a quest. */
const WARNED_BEFORE = 3;

/** In a new week: reminds the player three weeks and one week before a quest falls due. */
export function storyReminder(): void {
  const record = game();
  const { story, day } = record;
  if (record.ending || story.lastWarnDay === day) return;
  const quest = openQuests().find((one) => [1, WARNED_BEFORE].includes(weeksLeft(one)));
  if (!quest) return;
  story.lastWarnDay = day;
  const { id: qid, title, amount = 0 } = quest;
  const [remain, gap] = [weeksLeft(quest), questGap(quest)];
  if (remain === WARNED_BEFORE)
    record.pendingStoryWarn = { qid, title, remain, dueDay: day + remain, amount, gap };
  else toast(`⏳ 催！「${title}」只剩 1周${gap ? `，还差 ${fmtMoney(gap)}` : ''}，赶紧了结！`);
}

/** Shows the one notice about a quest that waits longest: one that was settled, else one that falls due. */
export function showStoryNotice(): void {
  const { ending, jail, pendingStoryAutoOk, pendingStoryWarn } = game();
  if (ending || jail?.active) return;
  if (pendingStoryAutoOk) stage.showStoryAutoOk();
  else if (pendingStoryWarn) stage.showStoryWarn();
}
