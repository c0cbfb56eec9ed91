import type { Item } from '../items/item';
import { capFutureWeeks } from '../record/fields';
import { dropUnlike, fill, isRecord, isTold, keepNewest, only } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';
import type { MilestoneRelicDef } from './milestones.table';

/** Progress of the origin's story and its quests. */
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
  /** The text as shown in the week the game ended. */
  text?: string;
  day?: number;
}

export interface JailTerm extends OpenRecord {
  active: boolean;
  enterWeek: number;
  releaseWeek: number;
  weeks: number;
  /** Number of this sentence, counted since the last amnesty. */
  times: number;
  /** The cash at the arrest. */
  preCash?: number;
  /** Ids of the prison events so far. */
  events: string[];
  bribePaid?: boolean;
}

/** The default: no term is being served. */
export const emptyJailTerm = (): JailTerm => ({
  active: false,
  enterWeek: 0,
  releaseWeek: 0,
  weeks: 0,
  times: 0,
  events: [],
});

/** An after-sale story about a sold item, shown some weeks later. */
export interface FollowupEntry extends OpenRecord {
  name: string;
  /** The pool that the story is drawn from. */
  cat: string;
  era: string;
  kind: 'sell' | 'fence';
  plantWeek: number;
  fireWeek: number;
  fired: boolean;
}

/** Notice about a quest that was settled automatically, kept until it is shown. */
export interface SettledNotice {
  qid: string;
  title: string;
  amount: number;
  text: string;
  reward: string;
}

/** Notice about a quest that is due soon, kept until it is shown. */
export interface DueNotice {
  qid: string;
  title: string;
  /** Weeks left, and the week in which it is due. */
  remain: number;
  dueDay: number;
  amount: number;
  /** The missing cash. */
  gap: number;
}

declare module '../record/state' {
  interface GameState {
    /** The highest reputation ever. */
    maxRep: number;
    story: StoryProgress;
    storyFlags: Record<string, unknown>;
    /** Index of the next after-sale story, by category. */
    storyCursor?: Record<string, number>;
    /** Planted after-sale stories, the newest last. */
    followups?: FollowupEntry[];
    /** Indices of the praise texts already used in this round. */
    jadePraiseUsed?: number[];
    pendingStoryAutoOk?: SettledNotice | null;
    pendingStoryWarn?: DueNotice | null;

    ending: EndingRecord | null;
    completedEndings: string[];
    /** The player chose to continue after a win. */
    continueForever: boolean;

    /** Seizures since the last bail or prison term. */
    caught: number;
    jail?: JailTerm;
    jailTimes?: number;
    jailTriggerAt?: number;
    bailedOnce?: boolean;

    milestoneRelics: Record<string, boolean>;
    /** A milestone treasure waiting for space in the warehouse. */
    pendingMilestone?: { key: string; rel?: MilestoneRelicDef; item: Item } | null;
  }
}

declare module '../items/item' {
  interface Item {
    /** A visitor's praise for a workshop jade on display: earliest week, whether it happened, when and by whom. */
    praiseWeek?: number;
    praiseDone?: boolean;
    praiseAt?: number;
    praiseWho?: string;
  }
}

const freshStory = (): StoryProgress => ({
  introShown: false,
  arcDone: false,
  resolved: {},
  done: {},
  avail: {},
  due: {},
  lastWarnDay: 0,
  cashPeak: 0,
});

export const fresh = () => ({
  maxRep: 0,
  story: freshStory(),
  storyFlags: {},
  storyCursor: {},
  followups: [],
  ending: null,
  completedEndings: [],
  continueForever: false,
  caught: 0,
  jail: emptyJailTerm(),
  jailTimes: 0,
  bailedOnce: false,
  milestoneRelics: {},
});

export function repair(save: GameState): void {
  const { day, rep, stats, cash } = save;
  if (!isRecord(save.ending)) save.ending = null;
  if (save.followups !== undefined) save.followups = only(save.followups, isRecord);
  if (save.storyCursor !== undefined) {
    if (!isRecord(save.storyCursor)) save.storyCursor = {};
    dropUnlike(save.storyCursor, 0);
  }
  const { pendingMilestone: waiting } = save;
  if (waiting && !isRecord(waiting.item?.type)) {
    // The treasure is lost: reset its milestone so that it gives another.
    delete save.milestoneRelics[waiting.key];
    save.pendingMilestone = null;
  }
  keepNewest(save.followups, 40, isTold);
  if (!isRecord(save.story)) save.story = {} as StoryProgress;
  fill(save.story, {
    ...freshStory(),
    // Skips the opening story in games that have already been played.
    introShown: day > 1 || rep > 0 || stats.sells > 0 || stats.buys > 0,
    cashPeak: Math.max(0, cash),
  });
  capFutureWeeks(save.story, day, 'lastWarnDay');
  // No quest stays open that long: the stored week is wrong.
  for (const [quest, week] of Object.entries(save.story.due)) {
    if (week > day + 200) save.story.due[quest] = day + 4;
  }
  const { jail } = save;
  if (!jail) return;
  capFutureWeeks(jail, day, 'enterWeek');
  if (jail.active && jail.releaseWeek > day + 60) {
    Object.assign(jail, { active: false, releaseWeek: 0, enterWeek: 0, weeks: 0 });
  }
}
