import { clamp } from '../core/chance';
import { dimStateTone } from '../items/condition';
import { DIMS } from '../items/dims.table';
import type { Item } from '../items/item';
import { isRecord, objectsIn } from '../state/shape';
import type { GameState } from '../state/state';
import { CONTACTS } from './contacts.table';

/** What an expert's verdict adds to the price of a genuine item: more for a fine piece, and from a friend. */
export function genuineVerdictMod(item: Pick<Item, 'dims'>, friendship: number): number {
  const tones = DIMS.map((dim) => dimStateTone(dim, item.dims?.[dim]?.trueState));
  const points = { good: 3, mid: 1, bad: 0 };
  const sum = tones.reduce((total, tone) => total + points[tone], 0);
  const friend = clamp(Math.round(friendship) || 1, 1, 10);
  return Math.round(clamp(sum * 10 + friend * 20, 10, 440)) / 1000;
}

/** Works the verdicts on every genuine item of a save out by today's rule. A fake's first verdict stands. */
export function migrateApprTagMods(save: GameState): void {
  for (const item of objectsIn(save)) {
    if (item.authentic !== true || !Array.isArray(item.tags)) continue;
    for (const tag of item.tags) {
      const expert = isRecord(tag) && !tag.displayOnly && (tag.by === 'dim:真伪' ? 'sun' : String(tag.by));
      if (!expert || !CONTACTS[expert]?.appr) continue;
      tag.mod = genuineVerdictMod(item, save.contacts[expert]?.friend ?? 1);
    }
  }
}
