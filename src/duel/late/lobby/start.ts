import { random } from '../../../core/chance';
import { now } from '../../../core/clock';
import { pay } from '../../../core/money';
import { removeItems } from '../../../items/places';
import { save } from '../../../record/save';
import { game } from '../../../record/state';
import type { DuelRun } from '../../fields';
import { type GateRefusal, gatePractice, gateStrict } from '../../gate';
import { meta, playedThisWeek, run } from '../../record';
import { candidates, deckValid, snapshot } from '../casket/pieces';
import { create } from '../course';
import { toSeed } from '../draw';
import { makeDeck } from '../hand/deck';
import { available, entryFee, expert, MOST_ADVISORS } from '../rivals/advisors';
import { OPPS } from '../rivals/opponents.table';
import { themesNow, weekOpp } from '../rivals/seating';
import { TABLES } from '../stakes.table';

/** The player's choices for a new match. */
export interface DuelPlan {
  table: number;
  selected: readonly string[];
  advisors: readonly string[];
}

/** Why no match starts: an unmet entry requirement, or a message. Null if one is already open. */
export type StartRefusal = GateRefusal | string | null;

/** Starts a match: for practice with lent cards, or a formal one with the player's own items and cash. */
export function start(practice: boolean, plan: DuelPlan): DuelRun | { refused: StartRefusal } {
  if (run()) return { refused: null };
  const shut = practice ? gatePractice() : gateStrict();
  if (shut) return { refused: shut };
  const state = game();
  const record = meta();
  const { table } = plan;
  if (!practice && playedThisWeek()) return { refused: '本周已赴正式赛' };
  const stock = practice ? [] : candidates();
  const pieces = practice
    ? []
    : [...new Set(plan.selected)].flatMap((id) => stock.find((item) => item.id === id) ?? []);
  const broken = !practice && deckValid(pieces);
  if (broken) return { refused: broken };
  const advisors = practice ? [] : plan.advisors.filter(available).slice(0, MOST_ADVISORS);
  const fee = practice ? 0 : entryFee(table, advisors);
  const price = (TABLES[table]?.buy ?? 0) + fee;
  if (!practice && state.cash < price) return { refused: '现钱不足' };

  // Create the match before items or cash are taken: nothing is lost if this fails.
  const seed = toSeed(now() ^ Math.floor(random() * 4_294_967_295));
  const opp = weekOpp(practice ? 0 : table);
  const themes = themesNow();
  const memory = record.memory[OPPS[opp]?.id ?? ''];
  const match: DuelRun = {
    ...create({
      table,
      opp,
      themes,
      seed,
      player: practice ? makeDeck(seed ^ 0xa3678f, table, themes) : pieces.map(snapshot),
      enemy: makeDeck(seed ^ 0x723aa1, table, themes),
      twists: true,
      memory: memory && { ...memory },
    }),
    practice,
    originals: pieces,
    advisors,
    entryFee: fee,
    day: state.day,
    expertKey: expert(),
    fromGallery: pieces.filter((item) => state.gallery.items.includes(item)).map(({ id }) => id),
  };
  if (!practice) {
    pay(state, price);
    removeItems(state, new Set(pieces.map(({ id }) => id)));
    record.lastDay = state.day;
  }
  record.run = match;
  save();
  return match;
}
