import type { Item } from '../items/item';
import { capFutureWeeks } from '../record/fields';
import { dropUnlike, fill, isRecord, isTold, keepNewest, only } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';
import type { MilestoneRelicDef } from './milestones.table';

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
  /** Which sentence it is since the last amnesty. */
  times: number;
  /** The cash at the arrest. */
  preCash?: number;
  /** What happened behind bars, by id. */
  events: string[];
  bribePaid?: boolean;
}

/** No term is being served. */
export const emptyJailTerm = (): JailTerm => ({
  active: false,
  enterWeek: 0,
  releaseWeek: 0,
  weeks: 0,
  times: 0,
  events: [],
});

/** What became of something sold, to be told some weeks later. */
export interface FollowupEntry extends OpenRecord {
  name: string;
  /** The pool its story comes from. */
  cat: string;
  era: string;
  kind: 'sell' | 'fence';
  plantWeek: number;
  fireWeek: number;
  fired: boolean;
}

/** A quest that was settled by itself, until the player is told. */
export interface SettledNotice {
  qid: string;
  title: string;
  amount: number;
  text: string;
  reward: string;
}

/** A quest that falls due soon, until the player is told. */
export interface DueNotice {
  qid: string;
  title: string;
  /** Weeks left, and the week itself. */
  remain: number;
  dueDay: number;
  amount: number;
  /** What was missing in cash. */
  gap: number;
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
    followups?: FollowupEntry[];
    /** Words of praise heard in the present round, by their place in the table. */
    jadePraiseUsed?: number[];
    pendingStoryAutoOk?: SettledNotice | null;
    pendingStoryWarn?: DueNotice | null;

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
    pendingMilestone?: { key: string; rel?: MilestoneRelicDef; item: Item } | null;
  }
}

declare module '../items/item' {
  interface Item {
    /** A workshop jade on display: from which week a visitor may come, and who came when. */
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
    // The treasure is lost: its milestone gives another.
    delete save.milestoneRelics[waiting.key];
    save.pendingMilestone = null;
  }
  keepNewest(save.followups, 40, isTold);
  if (!isRecord(save.story)) save.story = {} as StoryProgress;
  fill(save.story, {
    ...freshStory(),
    // A player with a past doesn't hear the opening story again.
    introShown: day > 1 || rep > 0 || stats.sells > 0 || stats.buys > 0,
    cashPeak: Math.max(0, cash),
  });
  capFutureWeeks(save.story, day, 'lastWarnDay');
  // No quest is open for so long: the week is wrong.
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
