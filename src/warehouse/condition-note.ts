import { likelyCondition } from '../appraisal/likely-condition';
import { fmtPercent, fmtSigned } from '../core/figures';
import { dimStateLabel, initDims } from '../items/condition';
import { DIMS } from '../items/dims.table';
import type { Item } from '../items/item';
import { conditionMod, dimPart } from '../items/price/modifiers';

/** What its condition did to the price of a piece that was sold. */
export const conditionNote = (dimMod: number): string =>
  dimMod ? `（品相状态影响 ${fmtSigned(dimMod, fmtPercent)}）` : '';

/** So much better or worse than others of its kind is worth a word. */
const FELT = 0.1;

/** What a condition does to the price tells nothing unless one knows what others of its kind gain or lose by it. */
export function besideOthers(item: Item, dimMod: number): string {
  if (!dimMod) return '';
  const usual = conditionMod(likelyCondition(item.cat, initDims(), !item.marketKind).mean);
  const others = `同类平常 ${fmtSigned(usual, fmtPercent)}，`;
  if (dimMod > usual + FELT) return `${others}这件品相好。`;
  return dimMod < usual - FELT ? `${others}这件差在${worstOf(item).join('、')}。` : '';
}

/** The faults that weigh most on the price, in the words of the appraisal. */
function worstOf({ cat, dims }: Item): string[] {
  const faults = DIMS.map((dim) => {
    const state = dims?.[dim]?.trueState ?? '';
    // Of a genuine piece the age says only how it looks.
    return { name: dim === '年代' ? '不显老' : dimStateLabel(dim, state), weight: dimPart(cat, dim, state) };
  });
  const heaviest = faults.filter(({ weight }) => weight < 0).sort((a, b) => a.weight - b.weight);
  // Two dimensions may call a fault by the same name.
  return [...new Set(heaviest.map(({ name }) => name))].slice(0, 3);
}
