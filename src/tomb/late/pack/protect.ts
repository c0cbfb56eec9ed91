// The protected boxes: finds in them come home even if the lamp goes out.

import { toast } from '../../../page/toast';
import { settled } from '../../../record/changed';
import type { RogueRun, TombLoot } from '../../fields';
import { escortCap } from '../caps';
import { runInPhase } from '../record';
import { stage } from '../stage';

/** Whether a find comes home in any case and needs no box. */
export const sealed = ({ relic, escorted }: TombLoot): boolean => !!(relic || escorted);

/** Whether a find comes home even if the lamp goes out. */
export const safe = (loot: TombLoot): boolean => sealed(loot) || !!loot.protected;

/** Number of finds in boxes. */
export const boxed = ({ bag }: RogueRun): number => bag.filter((loot) => loot.protected).length;

/** Keeps finds in their boxes as far as the limit allows, and fills free boxes with the earliest finds. */
export function autoProtect(run: RogueRun): void {
  const cap = escortCap(run);
  let kept = 0;
  for (const loot of run.bag) loot.protected = !!loot.protected && !sealed(loot) && kept++ < cap;
  let free = cap - boxed(run);
  for (const loot of run.bag) {
    if (free > 0 && !loot.protected && !sealed(loot)) {
      loot.protected = true;
      free--;
    }
  }
}

/** Marks up to `most` finds as escorted: the earliest that aren't `sealed` yet. Returns them. */
export function seal(run: RogueRun, most: number): TombLoot[] {
  const finds = run.bag.filter((loot) => !sealed(loot)).slice(0, most);
  for (const loot of finds) Object.assign(loot, { escorted: true, protected: false });
  return finds;
}

/** Puts a find into a box or takes it out. Returns whether that was possible. */
export function rgProtect(place: number): boolean {
  const run = runInPhase('route', 'table', 'pick', 'pact', 'shop', 'enc');
  if (!run || run.spinning) {
    toast('本室结算前后不能临时改护匣，请在选路或起盘前整理。');
    return false;
  }
  const loot = run.bag[place];
  if (!loot || sealed(loot)) return false;
  stage.tombSfx('escort');
  if (!loot.protected && boxed(run) >= escortCap(run)) {
    toast('护匣已满，先取出一件再换入。');
    return false;
  }
  loot.protected = !loot.protected;
  settled();
  return true;
}
