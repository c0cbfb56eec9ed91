import { type DuelCard, hasTrait } from '../casket/card';
import { drawn, toSeed } from '../draw';
import { type DuelMatch, freshThemes, pay, sealed, spendIntel, tableOf } from '../match';
import { npcPick } from '../rivals/tactics';
import { drawTwist, twistOf } from './twists';

/** Inspection windows of a side in a match, without bonuses. Each look at the other side's card takes one. */
export const DB_INTEL = 3;

/** A hand without a twist. */
export const PLAIN_HAND = { twist: null, twistText: '', twistShort: '', maxRaises: 2 };

/** The state of a hand before any move. */
export const initialHandState = () =>
  ({
    stage: 0,
    raises: 0,
    public: [{}, {}],
    private: [{}, {}],
    publicId: [{}, {}],
    privateId: [{}, {}],
    evidence: false,
  }) satisfies Partial<DuelMatch>;

/** Prepares a hand: draws its twist, and sets each side's inspection windows. */
export function beginHand(r: DuelMatch): void {
  Object.assign(r, PLAIN_HAND);
  if (!r.noTwist) drawTwist(r);
  for (const side of [0, 1] as const) {
    const bonus = twistOf(r.twist).windows?.(r, side) ?? 0;
    r.intelBonus[side] = bonus;
    r.intel[side] = Math.max(0, DB_INTEL - r.intelUsed[side]) + bonus;
  }
}

/** Replaces the theme of the current hand: once in a match, for one inspection window. */
export function swapTheme(r: DuelMatch): boolean {
  const fresh = freshThemes(r);
  if (r.phase !== 'pick' || r.themeSwap <= 0 || r.intel[0] <= 0 || !fresh.length) return false;
  const holder = { seed: toSeed(r.seed ^ 0x5f3a91 ^ Math.imul(r.hand, 0x9e3779b1)) };
  r.themes[r.hand] = drawn(fresh, holder);
  r.themeSwap = 0;
  return spendIntel(r, 0);
}

/** The ante of this hand. If a side can't pay it: less when it was increased or the match is all in, otherwise 0. */
function anteOf(r: DuelMatch, cards: readonly DuelCard[]): number {
  const { ante } = tableOf(r);
  const { ante: times = 1 } = twistOf(r.twist);
  const poorer = Math.min(...r.bank);
  const tenths = cards.some((card) => hasTrait(card, 'repaired')) ? 8 : 10;
  const wanted = Math.max(1, Math.round((ante * times * tenths) / 10));
  if (wanted <= poorer) return wanted;
  if (times > 1) return Math.min(ante, poorer);
  return r.allIn ? poorer : 0;
}

/** Plays the player's card and one of the opponent's; false if it can't. If the ante can't be paid, the match ends. */
export function commit(r: DuelMatch, index: number): boolean {
  const mine = r.player[index];
  if (r.phase !== 'pick' || !mine || r.used[0].includes(index)) return false;
  const his = npcPick(r);
  if (his < 0) return false;
  const ante = anteOf(r, [mine, r.enemy[his] as DuelCard]);
  if (ante <= 0) {
    r.phase = 'finished';
    return false;
  }
  r.current = [index, his];
  r.cap = Math.min(tableOf(r).cap, ...r.bank);
  Object.assign(r, initialHandState(), { archive: '', inspected: '', oppAct: null, myAct: null });
  for (const side of [0, 1] as const) {
    r.used[side].push(r.current[side]);
    pay(r, side, ante);
    if (!hasTrait(sealed(r, side), 'excavated')) continue;
    r.intel[side]++;
    r.intelBonus[side]++;
  }
  twistOf(r.twist).seal?.(r);
  r.phase = 'bet';
  r.signal = '双方封匣。底注已入池，先手请。';
  return true;
}
