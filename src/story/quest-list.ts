import { own } from '../record/shape';
import { state } from '../record/state';
import { book } from './book';
import type { StoryQuest } from './late/quests.table';

/** The quests of the current origin, or null if it has none. */
const curArc = (): readonly StoryQuest[] | null =>
  (state && book && own(book.STORY_QUESTS, state.bg)) ?? null;

/** The same, but an empty list if there are none. */
export const bgQuestList = (): readonly StoryQuest[] => curArc() ?? [];

/** A quest's index in its list, or -1. */
export const sqIdx = (id: string): number => bgQuestList().findIndex((quest) => quest.id === id);

export const sqAvail = (id: string): boolean => !!state?.story?.avail?.[id];
export const sqDone = (id: string): boolean => !!state?.story?.done?.[id];

/** The quests that are open and not done. */
export const openQuests = (): StoryQuest[] => bgQuestList().filter(({ id }) => sqAvail(id) && !sqDone(id));
