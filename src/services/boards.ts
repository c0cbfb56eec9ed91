import { fmtMoney } from '../core/money';
import { leaderboardHost } from '../items/catalogue/codex-board';
import { codexScore } from '../items/catalogue/collection';
import type { Item } from '../items/item';
import { netWorth } from '../items/price/net-worth';
import { itemSellPrice } from '../items/price/sell-price';
import { jadeWords } from '../museum/jade-words';
import { only } from '../record/shape';
import { game, state } from '../record/state';

const BOARDS = [
  ['netWorth', '身价'],
  ['codex', '图鉴'],
  ['gratitude', '感恩'],
  ['jade', '玉作'],
] as const;

export type BoardType = (typeof BOARDS)[number][0];

/** The available leaderboards: the jade one only if the stone workshop has registered its crafts. */
export const availableBoards = (): (typeof BOARDS)[number][] =>
  BOARDS.filter(([type]) => type !== 'jade' || jadeWords.crafts.length > 0);

/** A piece made in the stone workshop: from its collection, or stored on the item that it became. */
interface Jewel {
  type: number;
  value?: number;
  jade?: { kind?: number };
}

/** The score of the best jade piece: value × 1000 + craft × 10 + kind. */
export function bestJadeScoreStr(): string {
  const { inv, gallery, dsGoldV2 } = game();
  const scores = [0];
  const add = (value: number, { type, jade }: Jewel) =>
    scores.push(Math.round(value) * 1000 + (type || 0) * 10 + (jade?.kind || 0));
  for (const item of [...inv, ...gallery.items] as (Item & { dsOrigin?: unknown })[]) {
    if (item.dsJewel && item.dsOrigin) add(itemSellPrice(item).price, item.dsOrigin as Jewel);
  }
  const pieces = only<Jewel>(dsGoldV2?.collection, (piece) => !!(piece as Jewel | null)?.jade);
  for (const piece of pieces) add(Number(piece.value) || 0, piece);
  return String(Math.max(...scores));
}

/** Submits the best jade piece to its leaderboard. */
export function submitJadeBest(): void {
  const host = leaderboardHost({ medal: false });
  if (host) host.submitJade?.(Number(bestJadeScoreStr()));
}

/** The player's own score on a leaderboard. */
export function ownScore(type: BoardType): number {
  const record = game();
  if (type === 'netWorth') return netWorth(record);
  if (type === 'codex') return codexScore(record);
  return type === 'gratitude' ? record.gratitudeTotal || 0 : Number(bestJadeScoreStr());
}

/** Formats a score for display. */
export function scoreText(type: BoardType, score: number): string {
  if (type === 'netWorth') return fmtMoney(score);
  if (type === 'codex') return `${score} 件`;
  if (type === 'gratitude') return `${score} 枚`;
  if (!score) return '还没有';
  const craft = jadeWords.crafts[Math.floor((score % 1000) / 10)]?.name ?? '玉器';
  return `${jadeWords.kinds[score % 10] ?? ''}${craft} ${fmtMoney(Math.floor(score / 1000))}`;
}

export interface RankEntry {
  rank: number;
  name: string;
  score: number;
  me?: boolean;
}

const NAMES = [
  '听雨阁主',
  '半瓶斋',
  '北巷老周',
  '拾光堂',
  '旧梦书影',
  '南城捡漏客',
  '一盏茶',
  '墨池',
  '东篱',
];

const SAMPLE: Record<BoardType, (k: number) => number> = {
  netWorth: (k) => Math.round(8_600_000 * 0.72 ** k),
  codex: (k) => 168 - 17 * k,
  gratitude: (k) => 365 - 40 * k,
  jade: (k) =>
    Math.round(2_400_000 * 0.7 ** k) * 1000 +
    ((2 * k) % (jadeWords.crafts.length || 1)) * 10 +
    Math.max(0, 6 - k),
};

/** Sample rows for players who can't see the real leaderboard. */
export const sampleBoard = (type: BoardType): RankEntry[] =>
  NAMES.map((name, k) => ({ rank: k + 1, name, score: SAMPLE[type](k) }));

/** The player's name on the leaderboards. */
export const ownName = (): string => state?.player || '我';
