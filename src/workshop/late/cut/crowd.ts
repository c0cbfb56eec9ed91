import { pick } from '../../../core/chance';
import type { StoneStatus, WorkshopMaterial, WorkshopState } from '../../fields';
import { SOURCE_CROWD } from './crowd.table';

/** How good a cut is: decides the sounds and the gold animation. */
export type Feel = 'big' | 'mid' | 'small' | 'flat';

const ICE = 4;
const HIGH_ICE = 5;

const gainOf = ({ value }: WorkshopMaterial, cost: number): number => value / Math.max(1, cost);

export function cutFeel(
  status: StoneStatus,
  material: WorkshopMaterial | null | undefined,
  cost: number,
): Feel {
  if (status !== 'material' || !material) return 'flat';
  const gain = gainOf(material, cost);
  if (material.kind >= HIGH_ICE || gain >= 10) return 'big';
  if (material.kind === ICE || gain >= 3) return 'mid';
  return material.kind >= 1 || gain >= 1.15 ? 'small' : 'flat';
}

/** The pool of `SOURCE_CROWD` that fits a cut. */
export function cutPool(
  status: StoneStatus,
  material: WorkshopMaterial | null | undefined,
  cost: number,
): string {
  if (status === 'hidden') return 'hidden';
  if (status === 'failed') return 'fail';
  if (!material) return 'flat';
  const { kind } = material;
  if (kind >= HIGH_ICE) return 'big';
  if (kind === ICE) return 'mid';
  if (gainOf(material, cost) >= 3) return 'boom';
  return kind >= 1 ? 'small' : 'flat';
}

/** Whether the saw sounds heavier, as it does for valuable jade. */
export const isHeavy = (material: WorkshopMaterial | null | undefined, cost: number): boolean =>
  !!material && (material.kind >= ICE || gainOf(material, cost) >= 5);

/** Titles of the onlookers' sheet by pool, with and without the kind of jade. */
const TITLES: Readonly<Record<string, readonly [string, string]>> = {
  fail: ['一刀垮了', '一刀垮了'],
  hidden: ['绝处逢玉', '绝处逢玉'],
  craft: ['玉成入藏', '玉成入藏'],
  boom: ['{}卖出天价', '卖出天价'],
  big: ['{}出世', '一刀大涨'],
  mid: ['{}出世', '一刀切涨'],
  small: ['{}小赚', '稳稳小赚'],
  flat: ['{}成交', '勉强回本'],
};

/** Returns the title of a pool's sheet. Jade worth less than its stone isn't called a gain. */
export function crowdTitle(pool: string, kindName = '', gained = true): string {
  const title = TITLES[gained || pool !== 'small' ? pool : 'flat']?.[kindName ? 0 : 1];
  return title ? `围观见闻 · ${title.replace('{}', kindName)}` : '围观见闻';
}

/** Picks a random line of a pool. None repeats before all of them were shown. */
export function crowdPick(record: WorkshopState, pool: string): string {
  const lines = SOURCE_CROWD[pool];
  if (!lines?.length) return '';
  record.seenCrowd ??= {};
  const places = lines.map((_, place) => place);
  const before = record.seenCrowd[pool] ?? [];
  const heard = places.every((place) => before.includes(place)) ? [] : before;
  record.seenCrowd[pool] = heard;
  const place = pick(places.filter((one) => !heard.includes(one))) ?? 0;
  heard.push(place);
  return lines[place] ?? '';
}
