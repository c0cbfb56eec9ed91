import { extendable } from '../core/extendable';
import type { Item } from '../items/item';
import type { GameState } from '../record/state';

/**
 * What features of other rooms do when a week is closed. Each stands at its place in the settlement and
 * does nothing until its feature extends it.
 */
export const WEEKLY = {
  /** Forgets the stakes of the closing week's incidents. */
  rwStakeReset: extendable((): void => {}),
  /** Pays in last week's live-stream sales. */
  settleLivePending: extendable((): void => {}),
  /** Counts the contacts' commissions down, and may bring a new one. */
  tickBounties: extendable((): void => {}),
  maybeSpawnBounty: extendable((): void => {}),
  /** Settles what is due at the auction house. */
  resolveConsign: extendable((): void => {}),

  /** Rolls for a hidden omen. */
  rollTianji: extendable((): void => {}),
  /** How fresh these exhibits still are to the public, 0.45 to 1. */
  tourFreshnessMul: extendable((_exhibits: readonly Item[]): number => 1),
  /** The tour's extra heat from the player's cars. */
  tourVehicleHeatBonus: extendable((_save: GameState): number => 0),
  /** Clears the stone stall and lays out three new stones. */
  dropPicks3D: extendable((): void => {}),
  genGamblePicks: extendable((): void => {}),
  /** Settles quests that are due, and reminds the player of those that soon will be. */
  resolveStoryDeadlines: extendable((): void => {}),
  storyReminder: extendable((): void => {}),

  /** Offers the ways out of an empty purse. */
  showRescue: extendable((): void => {}),
  /** What befalls the rich who never give. */
  maybeKarmaStrike: extendable((): void => {}),
  /** Someone comes to praise the player's jade; true when he did. */
  checkJadePraise: extendable((): boolean => false),
  /** Something happens on tour. */
  triggerTourEvent: extendable((): void => {}),
  /** Tells what became of something sold long ago. */
  checkFollowups: extendable((): void => {}),

  /** Sends the net worth to the store platform's leaderboard. */
  submitNetWorth: extendable((_worth: number): void => {}),
};
