import { addRep } from '../../items/price/reputation';
import { game } from '../../record/state';
import { lr10 } from '../live-quote';
import type { LiveShow } from './live-show';

/** The value of an exposed fake: 30 %, at least 100, but never more than before. */
const ruined = (value: number): number => Math.min(value, Math.max(100, Math.round(value * 0.3)));

/** A viewer calls the item a fake. If it is one, most of its value is lost for good. Returns the text. */
export function handleFakeAccusation(show: LiveShow): string {
  const { item } = show;
  show.flagDoubt = true;
  if (!item || (item.authentic && !item.forged)) {
    show.heat -= 12;
    return '有人起哄说是仿品，气氛降了一截。';
  }
  show.heat = 0;
  item.trueValue = ruined(item.trueValue);
  if (typeof item.genuineValue === 'number') item.genuineValue = ruined(item.genuineValue);
  if (show.high > 0) {
    show.realHigh = lr10(0.3 * (show.realHigh || show.high));
    show.high = show.realHigh;
  }
  addRep(game(), -2);
  return '观众当场拆穿是仿品/伪造货！热度清零，这件东西彻底臭了，价值大幅缩水。';
}
