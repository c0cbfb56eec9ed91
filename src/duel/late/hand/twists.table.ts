import { DIMS } from '../../../items/dims.table';
import { openPool } from '../casket/card';
import { drawn, rng } from '../draw';
import { type DuelMatch, freshThemes, pay, reveal, type Side, sealed } from '../match';
import { THEMES } from './themes.table';

/** The rules that a twist changes for one hand, for both sides unless stated otherwise. Missing: no change. */
export interface DuelTwist {
  /** Id in saves: never change it. A new twist gets the next number. */
  number: number;
  /** Factor for the ante. An increased ante falls back to the normal one if a side can't pay it. */
  ante?: number;
  /** Raises allowed in each stage. */
  raises?: number;
  /** Share of the stake that the loser pays. */
  share?: number;
  /** Extra points for the opponent's card at the showdown. */
  hisPoints?: number;
  /** Theme points count twice. */
  doubleTheme?: true;
  /** The lower score wins if both cards are genuine or both are fake. */
  lowWins?: true;
  /** Each side knows its own scores only to the nearest multiple of this. */
  scoreStep?: number;
  /** Forbidden evidence: "reveal" an own dimension, or "read" the other card in any way. */
  closes?: 'reveal' | 'read';
  /** Weight of the hand when the opponent chooses a card; 1 by default. */
  weight?: number;
  /** Relative cost of a lost hand in the opponent's calculation; 1 by default. */
  loss?: number;
  /** Called when the hand is prepared, right after the twist is drawn. */
  begin?: (r: DuelMatch) => void;
  /** Extra inspection windows of a side in this hand. */
  windows?: (r: DuelMatch, side: Side) => number;
  /** Text added to the banner if the twist favours the player. */
  whose?: (r: DuelMatch) => string;
  /** Called when both cards are chosen and the antes are paid. */
  seal?: (r: DuelMatch) => void;
  /** Called after a showdown with a winner. */
  open?: (r: DuelMatch, winner: Side, matched: number) => void;
}

/** All twists, ordered by number. Their texts are in `TWIST_INFO`. */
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
