/** A timed quest of the origin's story. */
export interface StoryQuest {
  id: string;
  title: string;
  /** What it costs; 0 costs nothing. */
  amount: number;
  /** Weeks from its opening; none has no end. */
  deadline?: number;
}

/** The quests of each origin in their order. */
export const STORY_QUESTS: Record<string, readonly StoryQuest[]> = {};
