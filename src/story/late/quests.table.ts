import { DAOYE } from './quests/daoye.table';
import { HUOLANG } from './quests/huolang.table';
import { QIAOJUAN } from './quests/qiaojuan.table';
import { SHIJIA } from './quests/shijia.table';
import { WENBO } from './quests/wenbo.table';
import { XIAGANG } from './quests/xiagang.table';

export interface QuestReward {
  cash?: number;
  /** The contact whose friendship grows. */
  friend?: string;
  /** A keepsake, which the outro also mentions. */
  item?: string;
}

/** A quest of the origin's story, settled by paying money. */
export interface QuestRow {
  title: string;
  /** Its photograph in the album. */
  photo: string;
  /** The peak cash required to open it. */
  gate: number;
  /** The sum that settles it. */
  amount: number;
  reward?: QuestReward;
  intro: string;
  outro: string;
  /** The ending if it isn't settled in time. */
  lost: { title: string; text: string };
}

export interface StoryQuest extends QuestRow {
  id: string;
  /** Weeks from opening until it is due. */
  deadline: number;
  /** The reputation change if it fails. */
  fail: { rep: number };
}

/** Deadline in weeks and reputation loss, by position in the chain. The same for all origins. */
const TERMS = [
  [20, -5],
  [25, -5],
  [30, -6],
  [35, -6],
  [40, -7],
  [45, -7],
  [50, -8],
  [50, -9],
  [55, -10],
  [60, -11],
  [70, -12],
] as const;

const chain = (prefix: string, rows: readonly QuestRow[]): StoryQuest[] =>
  TERMS.map(([deadline, rep], i) => ({
    ...(rows[i] as QuestRow),
    id: `${prefix}${i + 1}`,
    deadline,
    fail: { rep },
  }));

/** The quests by origin, in order. */
export const STORY_QUESTS: Record<string, StoryQuest[]> = {
  shijia: chain('sj', SHIJIA),
  xiagang: chain('xg', XIAGANG),
  wenbo: chain('wb', WENBO),
  daoye: chain('dy', DAOYE),
  qiaojuan: chain('qj', QIAOJUAN),
  huolang: chain('hl', HUOLANG),
};

/** The ending of each quest that isn't settled in time. */
export const STORY_FAIL_ENDINGS: Readonly<Record<string, QuestRow['lost']>> = Object.fromEntries(
  Object.values(STORY_QUESTS).flatMap((quests) => quests.map(({ id, lost }) => [id, lost])),
);
