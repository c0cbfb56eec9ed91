import { rwDeepSums } from '../../money/money-tables';
import { rwMoney } from '../../money/realworld';
import type { RichEvent } from '../rich-events';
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

/** So many characters of the piece's name stand in the title. */
const NAME_IN_TITLE = 9;

const pairs = new Map<RichEvent, readonly [Occasion, Piece, number]>();

/** Every occasion with every piece that suits it. Their texts are written when an event is first drawn. */
export const RICH_EVENTS: readonly RichEvent[] = OCCASIONS.flatMap((occasion, o) =>
  PIECES.flatMap((piece, p) => {
    if (occasion.kinds && !occasion.kinds.includes(piece.kind)) return [];
    const title = `${occasion.name}·${piece.name.slice(0, NAME_IN_TITLE)}`;
    const event: RichEvent = { title, desc: '', choices: [] };
    pairs.set(event, [occasion, piece, o * 31 + p * 7]);
    return [event];
  }),
);

/** Writes the texts and sums of a show-off event into its row. The same pair always tells the same. */
export function tellShowOff(event: RichEvent): void {
  const pair = pairs.get(event);
  if (!pair || event.desc) return;
  const [occasion, piece, seed] = pair;
  let turn = seed;
  // Each list goes at its own pace, so that two events seldom share more than one line.
  const one = (lines: readonly string[] = []): string => lines[turn++ % lines.length] ?? '';
  const [big, mid] = FIXED_SUMS[event.title] ?? [
    310 + ((seed * 37) % 58) * 10,
    100 + ((seed * 11) % 15) * 10,
  ];
  const quiet = one(QUIET[piece.kind]);
  const tell = (line: string, name: string, wan = 0): string =>
    line
      .replace(/\{件\}/g, name)
      .replace(/\{短\}/g, piece.short)
      .replace(/\{稀\}/g, piece.rare)
      .replace(/\{价\}/g, `¥${wan}万`);
  event.desc = tell(one(occasion.open) + one(occasion.dare), piece.name);
  event.choices = [
    {
      label: `${one(BID)} · ¥${big}万`,
      cost: big * 10_000,
      tier: 'big',
      result: tell(one(occasion.win), piece.name, big),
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
  // The sums follow the economy from now on.
  rwDeepSums([event], ['cost'], rwMoney);
}
