import type { Item } from '../items/item';
import type { OpenRecord } from '../record/state';

/** How far the origin's story and its quests have come. */
export interface StoryProgress {
  introShown: boolean;
  arcDone: boolean;
  resolved: Record<string, unknown>;
  done: Record<string, unknown>;
  avail: Record<string, unknown>;
  /** The week each open quest is due. */
  due: Record<string, number>;
  lastWarnDay: number;
  cashPeak: number;
}

export interface EndingRecord extends OpenRecord {
  id: string;
  type?: 'win' | 'lose';
  title?: string;
  /** As it was told in the week in which the game ended. */
  text?: string;
  day?: number;
}

export interface JailTerm extends OpenRecord {
  active: boolean;
  enterWeek: number;
  releaseWeek: number;
  weeks: number;
  times: number;
  events: unknown[];
}

declare module '../record/state' {
  interface GameState {
    /** The highest reputation ever. */
    maxRep: number;
    story: StoryProgress;
    storyFlags: Record<string, unknown>;
    /** The next after-sale story of each category. */
    storyCursor?: Record<string, number>;
    /** Planted after-sale stories, the newest last. */
    followups?: OpenRecord[];
    jadePraiseUsed?: number[];
    pendingStoryAutoOk?: OpenRecord | null;
    pendingStoryWarn?: OpenRecord | null;

    ending: EndingRecord | null;
    completedEndings: string[];
    /** The player goes on after a win. */
    continueForever: boolean;

    /** Seizures since the last bail or prison term. */
    caught: number;
    jail?: JailTerm;
    jailTimes?: number;
    jailTriggerAt?: number;
    bailedOnce?: boolean;

    milestoneRelics: Record<string, boolean>;
    /** A milestone treasure for which the warehouse has no room yet. */
    pendingMilestone?: { key: string; rel?: unknown; item: Item } | null;
  }
}
