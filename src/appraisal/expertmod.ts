import { chance, clamp } from '../core/chance';
import { dimStateTone } from '../items/condition';
import { DIMS } from '../items/dims.table';
import type { Item } from '../items/item';
import { CONTACTS } from '../people/contacts.table';
import { isRecord, objectsIn } from '../record/shape';
import type { GameState } from '../record/state';

/** Value of `by` in the master appraiser's verdict tag. */
export const MASTER_APPRAISER_TAG = 'dim:真伪';

/** Counts the item's true states by tone: good, mid and bad. */
export function dimToneStats({ dims }: Pick<Item, 'dims'>) {
  const count = { good: 0, mid: 0, bad: 0 };
  for (const dim of DIMS) {
    const trueState = dims?.[dim]?.trueState;
    if (trueState) count[dimStateTone(dim, trueState)]++;
  }
  const { good: g, mid: m, bad: b } = count;
  return { g, m, b, score: g - b };
}

const friendLevel = (friendship: number | undefined): number =>
  clamp(Math.round(friendship || 0) || 1, 1, 10);

/** Price bonus from a verdict on a genuine item, as a share. Grows with the item's condition and the friendship. */
function genuineVerdictMod(item: Pick<Item, 'dims'>, friendship: number | undefined): number {
  const { g, m } = dimToneStats(item);
  return clamp(m * 10 + g * 30 + friendLevel(friendship) * 20, 10, 440) / 1000;
}

/** Effect of an expert's verdict on the price, as a share. Genuine items always gain; for fakes it is partly random. */
export function contactApprMod(
  item: Pick<Item, 'dims'>,
  friendship: number | undefined,
  authentic: boolean,
): number {
  if (authentic) return genuineVerdictMod(item, friendship);
  const { score } = dimToneStats(item);
  const praise = clamp(0.5 + score * 0.12 + (friendLevel(friendship) - 1) * 0.1, 0.05, 0.95);
  return chance(praise) ? clamp(0.05 + score * 0.05, 0.05, 0.5) : -clamp(0.1 - score * 0.05, 0.05, 0.5);
}

/** Recalculates the verdicts on all genuine items of a save with the current formula. Verdicts on fakes stay. */
export function migrateApprTagMods(save: GameState): void {
  for (const item of objectsIn(save)) {
    if (item.authentic !== true || !Array.isArray(item.tags)) continue;
    for (const tag of item.tags) {
      const expert =
        isRecord(tag) && !tag.displayOnly && (tag.by === MASTER_APPRAISER_TAG ? 'sun' : String(tag.by));
      if (!expert || !CONTACTS[expert]?.appr) continue;
      tag.mod = genuineVerdictMod(item, save.contacts[expert]?.friend);
    }
  }
}
