import { extendable } from '../core/extendable';
import { state } from '../record/state';

/** A timed quest of the origin's story. */
export interface StoryQuest {
  id: string;
  title: string;
  /** What it costs; 0 costs nothing. */
  amount: number;
  /** Weeks from its opening; none has no end. */
  deadline?: number;
}

/** The quests of the present origin in their order. */
export const bgQuestList = extendable((): readonly StoryQuest[] => []);

export const sqAvail = (id: string): boolean => !!state?.story?.avail?.[id];
export const sqDone = (id: string): boolean => !!state?.story?.done?.[id];

/** The quests that are open and not done. */
export const openQuests = (): StoryQuest[] => bgQuestList().filter(({ id }) => sqAvail(id) && !sqDone(id));
