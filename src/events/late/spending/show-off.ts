import { once } from '../../../core/once';
import { rwDeepSums } from '../../../money/money-tables';
import { rwMoney } from '../../../money/realworld';
import type { RichEvent } from '../../rich-events';
import {
  BID,
  BUY_QUIET,
  KEEP_CASH,
  OCCASIONS,
  type Occasion,
  PRAISE,
  WATCH,
} from './show-off-occasions.table';
import { FIXED_SUMS, PIECES, type Piece, QUIET } from './show-off-pieces.table';

/** The number of characters of the piece's name in the event's title. */
const NAME_IN_TITLE = 9;

const pairs = new Map<RichEvent, readonly [Occasion, Piece]>();

/** One event for every occasion and piece that fit together. Its texts are only written when it is first drawn. */
export const RICH_EVENTS = once((): readonly RichEvent[] =>
  OCCASIONS.flatMap((occasion) =>
    PIECES.filter((piece) => occasion.suits?.test(piece.kind + piece.name) ?? true).map((piece) => {
      const title = `${occasion.name}·${piece.name.slice(0, NAME_IN_TITLE)}`;
      const scene = `assets/event_${occasion.place}.webp`;
      const event: RichEvent = { title, desc: '', scene, choices: [] };
      pairs.set(event, [occasion, piece]);
      return event;
    }),
  ),
);

/** A random generator seeded with the title (0 to 1), so that an event always has the same texts. */
function seededRandom(title: string): () => number {
  let state = 0;
  for (const char of title) state = Math.imul(state ^ char.charCodeAt(0), 0x01000193);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** Fills in the texts and sums of a show-off event. */
export function fillShowOffTexts(event: RichEvent): void {
  const pair = pairs.get(event);
  if (!pair || event.desc) return;
  const [occasion, piece] = pair;
  const draw = seededRandom(event.title);
  const one = <T>(list: readonly T[]): T => list[Math.floor(draw() * list.length)] as T;
  const [big, mid] = FIXED_SUMS[event.title] ?? [
    310 + Math.floor(draw() * 58) * 10,
    100 + Math.floor(draw() * 15) * 10,
  ];
  const rival = one(occasion.rivals);
  const quiet = one(QUIET[piece.kind]);
  const tell = (line: string, name: string, wan = 0): string =>
    line.replaceAll('{件}', name).replaceAll('{稀}', piece.rare).replaceAll('{价}', `¥${wan}万`);
  event.desc = tell(one(occasion.open) + rival.dare, piece.name);
  event.choices = [
    {
      label: `${one(BID)} · ¥${big}万`,
      cost: big * 10_000,
      tier: 'big',
      result: tell(rival.win, piece.name, big),
      poor: tell(one(occasion.letGo), piece.name, big),
    },
    {
      label: `${one(BUY_QUIET)} · ¥${mid}万`,
      cost: mid * 10_000,
      tier: 'mid',
      result: tell(one(PRAISE), quiet, mid),
      poor: tell(one(KEEP_CASH), quiet, mid),
    },
    { label: one(WATCH), cost: 0, tier: 'skip', result: '', poor: '' },
  ];
  // Registers the sums, so that they follow the economy from now on.
  rwDeepSums([event], ['cost'], rwMoney);
}
