import { chance, clamp, pick } from '../../core/chance';
import { own } from '../../record/shape';
import { game } from '../../record/state';
import { JADE_COLORS } from '../colors.table';
import type { Stone } from '../fields';
import { JADE_GRADES } from '../grades.table';
import { STONE_FEE, STONE_READ_WORD } from './reads.table';

/** The ways to read a stone. */
export type Read = keyof typeof STONE_FEE;

/**
 * A deliberately wrong reading of `v`, between `lo` and `hi`. It is off by one step or two, at higher levels more often
 * by one. Only at the ends of the range can it be correct.
 */
export function noisyRead(v: number, lo: number, hi: number): number {
  const accuracy = 0.3 + 0.03 * Math.min(game().level, 8);
  const far = hi - lo >= 3 ? 2 : 1;
  const error = chance(accuracy) ? 1 : far;
  return clamp(v + (chance(0.5) ? -error : error), lo, hi);
}

/** The value behind a window; sometimes it differs from the stone's. */
const valueBehindWindow = (v: number, top: number): number =>
  chance(0.18) ? clamp(v + pick([-2, -1, 1, 2]), 0, top) : v;

const TOP_KIND = JADE_GRADES.length - 1;
const TOP_COLOR = JADE_COLORS.length - 1;

/** Takes a reading, and stores what the player sees of it. The caller charges the fee. */
export function applyRead(stone: Stone, type: Read): void {
  const { seen } = stone;
  let color = stone.tColor;
  if (type === 'wipe') {
    stone.wiped = true;
    seen.sand = noisyRead(stone.cSand ?? 0, 0, 2);
    seen.song = noisyRead(stone.cSong ?? 0, 0, 3);
    seen.python = chance(0.78) === !!stone.cPython;
    seen.moss = noisyRead(stone.cMoss ?? 0, 0, 2);
  } else if (type === 'light') {
    stone.lit = true;
    seen.mist = noisyRead(stone.cMist ?? 0, 0, 3);
    seen.kindLight = noisyRead(stone.tKind, 0, TOP_KIND);
  } else {
    stone.windowed = true;
    stone.windowLocal = valueBehindWindow(stone.tKind, TOP_KIND);
    seen.kindWin = noisyRead(stone.windowLocal, 0, TOP_KIND);
    color = valueBehindWindow(color, TOP_COLOR);
  }
  seen.tint = noisyRead(color, 0, TOP_COLOR);
}

/** Fee for a reading, the same for every stone. */
export const prepCost = (_stone: Stone, type: string): number => own(STONE_FEE, type) ?? 0;

export const isRead = (stone: Stone, type: Read): boolean =>
  ({ wipe: stone.wiped, light: stone.lit, window: stone.windowed })[type];

/** Label for a reading; a damaged value gets the nearest one. */
export function stoneWord(key: string, v: unknown): string {
  const words = own<readonly string[]>(STONE_READ_WORD, key) ?? [];
  const place = typeof v === 'number' && Number.isFinite(v) ? Math.round(v) : 0;
  return words[clamp(place, 0, words.length - 1)] ?? '';
}

/** The grade that the readings suggest; hidden values play no part. */
export function stoneKindEst({ seen }: Pick<Stone, 'seen'>): number {
  if (seen.kindWin !== undefined) return seen.kindWin;
  if (seen.kindLight !== undefined) return seen.kindLight;
  if (seen.sand !== undefined) return [4, 2, 0][seen.sand] ?? 1;
  return seen.mist === undefined ? 1 : seen.mist + 1;
}

/** The colour that the readings suggest. */
export const stoneColorEst = ({ seen }: Pick<Stone, 'seen'>): number => seen.tint ?? 0;

interface ReadoutRow {
  read: Read;
  label: string;
  detail: string;
  tone: 'up' | 'mid' | 'down';
}

/** Result of the torch: mist, and translucency (水头). */
export const lightWords = ({ seen }: Stone): string =>
  `${stoneWord('mistF', seen.mist)} · 水头${stoneWord('water', seen.kindLight)}`;

/** Result of wiping: pine flower, python band and moss. */
export const wipeWords = ({ seen }: Stone): string =>
  `${stoneWord('song', seen.song)} · ${seen.python ? '见蟒带' : '无蟒'} · ${stoneWord('moss', seen.moss) || '无'}癣`;

/** Result of opening a window: the visible grade. */
export const windowWords = ({ seen }: Stone): string =>
  `见${(JADE_GRADES[seen.kindWin ?? 0] ?? JADE_GRADES[0]).name}色`;

/** The readings taken so far, and whether each is a good sign. */
export function readoutData(stone: Stone): ReadoutRow[] {
  const { kindLight, mist = 0, sand, song = 0, python, moss = 0, kindWin } = stone.seen;
  const rows: ReadoutRow[] = [];
  if (kindLight !== undefined) {
    const good = kindLight >= 2 || (kindLight >= 1 && mist >= 2);
    rows.push({ read: 'light', label: '打灯', detail: lightWords(stone), tone: good ? 'up' : 'down' });
  }
  if (sand !== undefined) {
    const tone = moss > 0 ? 'down' : song >= 2 || python ? 'up' : song ? 'mid' : 'down';
    rows.push({ read: 'wipe', label: '擦皮', detail: wipeWords(stone), tone });
  }
  if (kindWin !== undefined) {
    const tone = kindWin >= 3 ? 'up' : kindWin <= 1 ? 'down' : 'mid';
    rows.push({ read: 'window', label: '开窗', detail: windowWords(stone), tone });
  }
  return rows;
}

/** What another dealer pays for the uncut stone now. He knows only what the player has read. */
export function roughBuyback({ cost, seen }: Stone): number {
  const { kindLight, mist = 0, sand, song = 0, python, moss = 0, kindWin } = seen;
  let m = 0.6;
  if (kindLight !== undefined) m *= (0.82 + 0.13 * kindLight) * (mist >= 2 ? 1.1 : 1);
  if (sand !== undefined) {
    m *= [0.95, 1, 1.08][sand] ?? 1;
    m *= song >= 2 ? 1.12 : song ? 1 : 0.95;
    m *= (python ? 1.06 : 1) * (moss >= 2 ? 0.8 : moss ? 0.92 : 1);
  }
  if (kindWin !== undefined) m *= 0.68 + 0.18 * kindWin;
  if (game().day > 15) m *= 0.9;
  return Math.max(1, Math.round(cost * clamp(m, 0.4, 3.6)));
}
