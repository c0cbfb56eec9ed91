import { attempt } from '../../../core/attempt';
import { now } from '../../../core/clock';
import { recordAcquired } from '../../../items/acquire';
import { makeTreasure, tierRollValue } from '../../../items/catalogue/one-of-a-kind';
import type { Item } from '../../../items/item';
import { relicValueMul } from '../../../items/price/range';
import { pushLog } from '../../../record/journal';
import { game } from '../../../record/state';
import { HEIRLOOM_RELICS, type HeirloomDef } from '../../heirlooms.table';
import { meta } from '../../record';
import { oppName } from './seating';

/** Formal matches to win against an opponent to get his heirloom. */
export const HEIR_WINS = 3;

export const heirOf = (oppId: string): HeirloomDef | undefined => HEIRLOOM_RELICS[oppId];

/** Matches won towards an opponent's heirloom, at most `HEIR_WINS`. */
export const heirProgress = (oppId: string): number => {
  const { heir, beat } = meta();
  return heir[oppId] ? HEIR_WINS : Math.min(HEIR_WINS, beat[oppId] ?? 0);
};

/** Whether an item is one of the duel's heirlooms. */
export const heirloomOf = ({ tags, source }: Pick<Item, 'tags' | 'source'>): boolean =>
  !!tags?.includes('传家宝') || !!source?.includes('三胜所让');

export function makeHeirloomItem(oppId: string): Item | undefined {
  const row = heirOf(oppId);
  if (!row) return undefined;
  const owner = oppName(oppId);
  const worth = Math.round(tierRollValue(row.value) * relicValueMul());
  const origin = {
    id: `heir-${oppId}-${now()}`,
    tombGrade: '稀世珍宝',
    source: `斗宝·${owner} 三胜所让`,
    tags: ['稀世珍宝', '传家宝', `斗宝·${owner}`],
  };
  return makeTreasure({ ...row, sub: row.desc || '斗宝对家传家宝' }, origin, () => worth);
}

/** Gives the player an opponent's heirloom, if enough matches are won and it wasn't given before. */
export function grantHeirloom(oppId: string): Item | undefined {
  const { heir, beat } = meta();
  if (heir[oppId] || (beat[oppId] ?? 0) < HEIR_WINS) return undefined;
  const item = makeHeirloomItem(oppId);
  if (!item) return undefined;
  heir[oppId] = true;
  const save = game();
  save.inv.push(item);
  attempt('传家宝登记', () => recordAcquired(save, item));
  pushLog('斗宝', `三胜${oppName(oppId)}，「${item.name}」入藏——他把传家宝让给了你。`);
  return item;
}
