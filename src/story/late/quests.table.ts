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
  /** It is a debt, to these people. */
  owedTo?: string;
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

/** For how many weeks each quest of a chain is open: the later ones for long, where they cost a part of what the shop has. */
const PATIENT = [20, 25, 30, 35, 40, 45, 50, 50, 55, 60, 70] as const;
/** Where they cost more than the cash at which they open, the time is short: a shop soon earns that many times over. */
const PRESSING = [20, 25, 15, 10, 10, 10, 10, 10, 10, 10, 10] as const;

/** What a failure costs in reputation. */
const SHAME = [-5, -5, -6, -6, -7, -7, -8, -9, -10, -11, -12] as const;

const chain = (
  prefix: string,
  rows: readonly QuestRow[],
  weeks: typeof PATIENT | typeof PRESSING,
): StoryQuest[] =>
  rows.map((row, i) => ({
    ...row,
    id: `${prefix}${i + 1}`,
    deadline: weeks[i] as number,
    fail: { rep: SHAME[i] as number },
  }));

/** The quests by origin, each chain in its order. */
export const STORY_QUESTS: Record<string, StoryQuest[]> = {
  shijia: chain('sj', SHIJIA, PATIENT),
  xiagang: chain('xg', XIAGANG, PATIENT),
  wenbo: chain('wb', WENBO, PRESSING),
  daoye: chain('dy', DAOYE, PRESSING),
  qiaojuan: chain('qj', QIAOJUAN, PRESSING),
  huolang: chain('hl', HUOLANG, PRESSING),
};

/** How the game ends with each quest that isn't settled in time. */
export const STORY_FAIL_ENDINGS: Readonly<Record<string, QuestRow['lost']>> = Object.fromEntries(
  Object.values(STORY_QUESTS).flatMap((quests) => quests.map(({ id, lost }) => [id, lost])),
);
