import { DIMS } from '../../../items/dims.table';
import { openPool } from '../casket/card';
import { drawn, rng } from '../draw';
import { type DuelMatch, freshThemes, pay, reveal, type Side, sealed } from '../match';
import { THEMES } from './themes.table';

/** What a twist changes in its hand, for both sides unless it says otherwise. What is missing stays as it always is. */
export interface DuelTwist {
  /** Saves know the twist by it: it never changes, and a new one gets the next. */
  number: number;
  /** The ante, times this; one that was raised falls back where it can't be paid. */
  ante?: number;
  /** How often a stage allows to raise. */
  raises?: number;
  /** The part of the stake that changes hands. */
  share?: number;
  /** Points that the opponent's card has more when the caskets are opened. */
  hisPoints?: number;
  /** Theme points count twice. */
  doubleTheme?: true;
  /** Of two cards that are both genuine, or both not, the lower score wins. */
  lowWins?: true;
  /** Nobody knows his own scores better than to the nearest multiple of this. */
  scoreStep?: number;
  /** The evidence that can't be taken: showing an own dimension, or looking at the other's card in any way. */
  closes?: 'reveal' | 'read';
  /** How heavy the hand weighs when the opponent chooses his card. */
  weight?: number;
  /** What a lost hand costs in proportion, as the opponent reckons. */
  loss?: number;
  /** As the hand is prepared, after the twist was drawn. */
  begin?: (r: DuelMatch) => void;
  /** Inspection windows that a side has more in this hand. */
  windows?: (r: DuelMatch, side: Side) => number;
  /** Tells the player of his luck. */
  whose?: (r: DuelMatch) => string;
  /** When both cards are sealed and the antes are in the pot. */
  seal?: (r: DuelMatch) => void;
  /** After a showdown that somebody has won. */
  open?: (r: DuelMatch, winner: Side, matched: number) => void;
}

/** The twists in the order of their numbers. How each is told stands in `TWIST_INFO`. */
export const TWISTS = {
  newTheme: {
    number: 1,
    begin(r) {
      const id = drawn(freshThemes(r), r);
      r.themes[r.hand] = id;
      r.twistText += `「${THEMES[id]?.name}」——${THEMES[id]?.hint}`;
    },
  },
  doubleAnte: { number: 2, ante: 2, weight: 1.5 },
  moreWindows: { number: 3, windows: () => 1 },
  moreRaises: { number: 4, raises: 3 },
  fierceCard: { number: 5, hisPoints: 8 },
  doubleTheme: { number: 6, doubleTheme: true },
  lowWins: { number: 7, lowWins: true },
  halfAnte: { number: 8, ante: 0.5, weight: 0.65 },
  frozen: { number: 9, share: 0.5, weight: 0.65, loss: 0.5 },
  secondAnte: {
    number: 10,
    weight: 1.5,
    seal(r) {
      const [ante] = r.bets;
      const more = Math.min(ante, ...r.bank);
      pay(r, 0, ante + more);
      pay(r, 1, ante + more);
    },
  },
  dearLoss: {
    number: 11,
    weight: 1.15,
    loss: 1.1,
    open(r, winner, matched) {
      const loser = winner ? 0 : 1;
      const more = Math.min(r.bank[loser], Math.floor(matched / 10));
      r.bank[loser] -= more;
      r.bank[winner] += more;
    },
  },
  noReading: { number: 12, closes: 'read' },
  noShowing: { number: 13, closes: 'reveal' },
  openHand: {
    number: 14,
    seal(r) {
      for (const side of [1, 0] as const) {
        const card = sealed(r, side);
        const good = DIMS.filter((dim) => card.tones[dim] === 'good');
        reveal(r, side, drawn(openPool(card, good), r));
      }
    },
  },
  oneRaise: { number: 15, raises: 1 },
  oneSided: {
    number: 16,
    begin(r) {
      r.twistSide = rng(r) < 0.5 ? 0 : 1;
    },
    windows: (r, side) => (r.twistSide === side ? 1 : 0),
    whose: (r) => (r.twistSide ? '' : '这回多的是你。'),
  },
  blind: { number: 17, scoreStep: 15 },
  noRaises: { number: 18, raises: 0 },
} satisfies Record<string, DuelTwist>;

export type TwistName = keyof typeof TWISTS;
