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

export interface StoryQuest extends Partial<QuestRow> {
  id: string;
  title: string;
  /** Weeks from its opening until it is due. */
  deadline?: number;
  /** What a failure does to the reputation. */
  fail?: { rep: number };
}

/** The same in every chain: how long each of its quests is open, and what a failure costs. */
const DEADLINES = [20, 25, 30, 35, 40, 45, 50, 50, 55, 60, 70];
const SHAME = [-5, -5, -6, -6, -7, -7, -8, -9, -10, -11, -12];

const chain = (prefix: string, rows: readonly QuestRow[]): StoryQuest[] =>
  rows.map((row, i) => ({
    ...row,
    id: `${prefix}${i + 1}`,
    deadline: DEADLINES[i],
    fail: { rep: SHAME[i] ?? 0 },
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
