import type { DuelRun } from '../../fields';
import type { DuelCard } from '../casket/card';
import { create } from '../course';
import { view } from '../desk';
import { makeDeck } from '../hand/deck';
import { themesNow, weekOpp } from '../rivals/seating';

/** A sample match to render pages from. Both sides get lent cards, unless `own` has six cards for the player. */
export function createSampleMatch(own?: DuelCard[]): DuelRun {
  const { table } = view;
  const themes = themesNow();
  const lent = makeDeck(1, table, themes);
  return {
    ...create({
      table,
      opp: weekOpp(table),
      themes,
      seed: 1,
      player: own?.length === lent.length ? own : lent,
      enemy: lent,
      twists: false,
    }),
    practice: true,
    originals: [],
    advisors: [],
    entryFee: 0,
    day: 0,
    expertKey: '',
    fromGallery: [],
  };
}
