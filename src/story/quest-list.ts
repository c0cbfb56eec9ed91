import { state } from '../record/state';
import { STORY_QUESTS, type StoryQuest } from './quests.table';

/** The quests of the present origin in their order. */
export const bgQuestList = (): readonly StoryQuest[] => STORY_QUESTS[state?.bg ?? ''] ?? [];

export const sqAvail = (id: string): boolean => !!state?.story?.avail?.[id];
export const sqDone = (id: string): boolean => !!state?.story?.done?.[id];

/** The quests that are open and not done. */
export const openQuests = (): StoryQuest[] => bgQuestList().filter(({ id }) => sqAvail(id) && !sqDone(id));
