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
/** Warning for a player who can't pay on a quest's last day. */
export const CANNOT_PAY_TEXT = '钱不够，本局就此结束';

/** Opens the next quest of the origin's story once its requirements are met. */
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

/** The same, for callers that must continue even if it throws. */
export const checkQuests = (): void => void attempt('checkStoryQuests 异常', checkStoryQuests);

/** The cash still missing for a quest, by default from the player's current cash. */
export const questGap = ({ amount = 0 }: StoryQuest, cash = game().cash): number =>
  Math.max(0, amount - Math.round(cash));

/** Weeks until a quest is due; Infinity if it has no deadline. */
const weeksLeft = ({ id, deadline }: StoryQuest): number =>
  deadline ? (game().story.due[id] ?? Infinity) - game().day : Infinity;

/** The quest that the next weekly closing will settle or fail. */
export const questDueTonight = (): StoryQuest | undefined =>
  openQuests().find((quest) => weeksLeft(quest) <= 0);

/** Display text for a quest's reward. */
export function rewardText(reward?: QuestReward): string {
  const friend = reward?.friend && CONTACTS[reward.friend];
  const parts = [reward?.cash && fmtMoney(reward.cash), friend && `与${friend.name}交情+1`, reward?.item];
  return parts.filter(Boolean).join('，') || '——';
}

/** Pays for a quest and closes it. Returns the name of the contact whose friendship grew, if any. */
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

/** The key under which story beats look up how a quest ended. */
const resultKey = (quest: StoryQuest): string => `${game().bg}_p${sqIdx(quest.id)}`;

/** "提交任务": the player settles a quest. */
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

/** At the start of a week: settles an overdue quest if the cash covers it, or ends the game. */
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

/** Ends the game with the ending of a failed quest. */
export function triggerStoryFail(id: string): void {
  const record = game();
  const row = book?.STORY_FAIL_ENDINGS[id];
  if (!row || record.ending) return;
  record.ending = { id: `story_${id}`, type: 'lose', ...row, day: record.day };
  save();
  stage.showEnding();
}

/** Weeks before a quest's due date at which the player is warned. */
const WARNED_BEFORE = 3;

/** At the start of a week: reminds the player three weeks and one week before a quest is due. */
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

/** Shows one pending quest notice: a settled quest first, then one that is due soon. */
export function showStoryNotice(): void {
  const { ending, jail, pendingStoryAutoOk, pendingStoryWarn } = game();
  if (ending || jail?.active) return;
  if (pendingStoryAutoOk) stage.showStoryAutoOk();
  else if (pendingStoryWarn) stage.showStoryWarn();
}
