import { isRealWorld } from '../../../money/realworld';
import { type DuelCard, hasTrait } from '../casket/card';
import { type DuelMatch, type Pair, type Side, sealed } from '../match';
import { score, theme, type Winner } from './score';
import { twistOf } from './twists';

/** Ransoms are rounded down to a multiple of this. */
export const ransomStep = (): number => (isRealWorld() ? 500 : 10_000);

const floorToRansomStep = (sum: number): number => Math.max(0, Math.floor(sum / ransomStep()) * ransomStep());

/** The ransom of an item: 60 % of the stake it was lost for. */
export const ransomOf = (matched: number): number => floorToRansomStep(Math.round((matched * 6) / 10));

/** Ends the open hand: pays out the stakes, and gives a card lost at a showdown to the opponent. */
export function finishHand(r: DuelMatch, winner: Winner, shown: boolean, reason: string): void {
  if (r.phase !== 'bet') return;
  const before = r.bank[0] + r.bets[0];
  const matched = Math.min(...r.bets);
  const fee = winner < 0 ? 0 : Math.floor(matched / 50);
  const { share = 1, hisPoints = 0, open: afterShowdown } = twistOf(r.twist);
  const won = winner < 0 ? 0 : Math.floor(matched * share);
  for (const side of [0, 1] as const) {
    r.bank[side] += r.bets[side] + (winner < 0 ? 0 : side === winner ? won - fee : -won);
  }
  r.fee += fee;
  if (shown && winner >= 0) afterShowdown?.(r, winner as Side, matched);

  const here = theme(r);
  const cards: Pair<DuelCard> = [sealed(r, 0), sealed(r, 1)];
  const both = <T>(of: (card: DuelCard, side: number) => T): Pair<T> => [of(cards[0], 0), of(cards[1], 1)];
  const open = <T>(of: (card: DuelCard, side: number) => T): Pair<T | null> =>
    shown ? both(of) : [null, null];
  const full = both((card) => score(card, here));
  const scores = both((_, side) => (full[side]?.total ?? 0) + (side ? hisPoints : 0));
  const result = {
    winner,
    shown,
    reason,
    matched,
    fee,
    net: r.bank[0] - before,
    scores: open((_, side) => scores[side] as number),
    real: open((card) => card.real),
    traits: both((card) => (shown ? [...card.traits] : [])),
    values: open((card) => card.value),
    names: both((card, side) => (shown || !side ? card.name : '未开匣')),
    cats: both((card) => card.cat),
    themeId: r.themes[r.hand] as number,
    theme: here.name,
    foundation: open((_, side) => (full[side]?.total ?? 0) - (full[side]?.theme ?? 0)),
    hand: r.hand,
    signal: r.signal,
    twist: r.twist,
  };
  if (shown) {
    r.memory.shown++;
    if (!cards[0].real) r.memory.bluffs++;
    if (winner === 1 && !r.practice) seize(r, cards[0], matched, here.name, scores);
  }
  r.history.push(result);
  r.result = result;
  r.bets = [0, 0];
  r.phase = 'result';
}

function seize(r: DuelMatch, card: DuelCard, matched: number, theme: string, scores: Pair<number>): void {
  const hot = hasTrait(card, 'unclear');
  const ransom = ransomOf(matched);
  r.seized.push({
    id: card.id,
    index: r.current[0],
    hand: r.hand,
    opp: r.opp,
    name: card.name,
    rare: card.rare,
    cat: card.cat,
    matched,
    ransom: hot ? floorToRansomStep(Math.round((ransom * 3) / 2)) : ransom,
    hot,
    theme,
    scores,
  });
}
