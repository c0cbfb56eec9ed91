import { DAOYE } from './quests/daoye.table';
import { HUOLANG } from './quests/huolang.table';
import { QIAOJUAN } from './quests/qiaojuan.table';
import { SHIJIA } from './quests/shijia.table';
import { WENBO } from './quests/wenbo.table';
import { XIAGANG } from './quests/xiagang.table';

export interface QuestReward {
  cash?: number;
  /** The contact who becomes a closer friend. */
  friend?: string;
  /** A keepsake; the outro says where it lies. */
  item?: string;
}

/** One matter of the origin's story that money settles. */
export interface QuestRow {
  title: string;
  /** The photograph in the album. */
  photo: string;
  /** The highest cash ever that opens it. */
  gate: number;
  /** What settles it. */
  amount: number;
  reward?: QuestReward;
  intro: string;
  outro: string;
  /** How the game ends when it isn't settled in time. */
  lost: { title: string; text: string };
}

export interface StoryQuest extends QuestRow {
  id: string;
  /** Weeks from its opening until it is due. */
  deadline: number;
  /** What a failure does to the reputation. */
  fail: { rep: number };
}

/** The same in every chain: for how many weeks each of its quests is open, and what a failure costs. */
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

/** The quests by origin, each chain in its order. */
export const STORY_QUESTS: Record<string, StoryQuest[]> = {
  shijia: chain('sj', SHIJIA),
  xiagang: chain('xg', XIAGANG),
  wenbo: chain('wb', WENBO),
  daoye: chain('dy', DAOYE),
  qiaojuan: chain('qj', QIAOJUAN),
  huolang: chain('hl', HUOLANG),
};

/** How the game ends with each quest that isn't settled in time. */
export const STORY_FAIL_ENDINGS: Readonly<Record<string, QuestRow['lost']>> = Object.fromEntries(
  Object.values(STORY_QUESTS).flatMap((quests) => quests.map(({ id, lost }) => [id, lost])),
);
