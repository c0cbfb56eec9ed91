import { DIMS } from '../../items/dims.table';
import type { Tone } from '../../items/item';
import type { DuelCard } from './casket/card';
import { create, type DuelOpening } from './course';
import { act } from './hand/betting';
import type { DuelMatch } from './match';
import { YI } from './stakes.table';

/** A card with these tones, one letter (g, m, b) for each of `DIMS`; the last letter repeats. */
export function card(fields: Partial<DuelCard> = {}, tones = 'm'): DuelCard {
  const toneAt = (place: number): Tone =>
    ({ g: 'good', m: 'mid', b: 'bad' })[tones[Math.min(place, tones.length - 1)] as 'g'] as Tone;
  return {
    id: 'c',
    name: '青花碗',
    cat: '杂项',
    era: '清',
    real: true,
    value: 100_000_000,
    tones: Object.fromEntries(DIMS.map((dim, place) => [dim, toneAt(place)])) as DuelCard['tones'],
    ids: Object.fromEntries(DIMS.map((dim) => [dim, `${dim}1`])) as DuelCard['ids'],
    rare: false,
    special: false,
    tour: false,
    endorsed: false,
    art: '',
    traits: [],
    ...fields,
  };
}

const six = (card: DuelCard): DuelCard[] =>
  Array.from({ length: 6 }, (_, i) => ({ ...card, id: `${card.id}${i}` }));

/** A match of equal cards without twists, at the first table. */
export const match = (
  opening: Partial<DuelOpening> = {},
  mine: DuelCard = card(),
  his: DuelCard = card(),
): DuelMatch =>
  create({
    table: 0,
    opp: 0,
    themes: [0, 1, 2, 3, 5],
    seed: 1,
    player: six(mine),
    enemy: six(his),
    twists: false,
    ...opening,
  });

/** Both banks, then both stakes, in 亿. */
export const chips = (r: DuelMatch): number[] => [...r.bank, ...r.bets].map((sum) => sum / YI);

/** Calls until the hand is over. */
export function callDown(r: DuelMatch): DuelMatch {
  for (let moves = 0; r.phase === 'bet' && moves < 12; moves++) act(r, 'call');
  return r;
}
