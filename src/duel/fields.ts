import type { Item } from '../items/item';
import { dropUnlike, fill, isLike, isRecord, only } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';
import { BUY_IN } from './buy-in.table';
import type { DuelHandResult, DuelMatch, DuelMemory, DuelSeizure, Phase } from './late/match';

/** An open match, with the items, advisors and fee that the player brought to it. */
export interface DuelRun extends DuelMatch {
  practice: boolean;
  /** The player's items. Until the match is settled they are stored only here. */
  originals: Item[];
  advisors: string[];
  entryFee: number;
  /** The week in which it began. */
  day: number;
  expertKey: string;
  /** Ids of the items that were taken from the display. */
  fromGallery: string[];
  /** Miss Lin's secret reading has been used. */
  linUsed?: boolean;
}

/** A player's item that an opponent keeps after a lost hand. */
export interface DuelHeldItem extends OpenRecord {
  item: Item;
  /** Ransom for the first weeks; `ransomPrice` adds the later increases. */
  ransom: number;
  /** The week of the match. */
  day: number;
  hot: boolean;
  card: { name: string; cat: string; rare: boolean; art: string };
  theme: string;
  scores: [number, number];
}

/** How a match ended. */
export interface DuelResult extends OpenRecord {
  practice: boolean;
  profit: number;
  refund: number;
  entryFee: number;
  opp: string;
  oppId: string;
  won: boolean;
  history: DuelHandResult[];
  day: number;
  abandoned: boolean;
  table: number;
  seized: DuelSeizure[];
  recovered: DuelHeldItem[];
  endReason?: DuelMatch['endReason'];
  hotBonus: number;
  hands: number;
  heirloom?: { name: string; img: string; desc: string };
}

export interface DuelState extends OpenRecord {
  /** The week of the last formal match. */
  lastDay: number;
  played: number;
  wins: number;
  profit: number;
  best: number;
  /** These four by opponent id: memory of the player, items kept, the player's wins, whether the heirloom was given. */
  memory: Record<string, DuelMemory>;
  held: Record<string, DuelHeldItem[]>;
  beat: Record<string, number>;
  heir: Record<string, boolean>;
  last: DuelResult | null;
  run: DuelRun | null;
  seenTut: boolean;
}

declare module '../record/state' {
  interface GameState {
    /** The treasure duel's state (a `DuelState`); created on first use. */
    doubao?: OpenRecord;
  }
}

export const fresh = (): DuelState => ({
  lastDay: -1,
  played: 0,
  wins: 0,
  profit: 0,
  best: 0,
  memory: {},
  last: null,
  run: null,
  seenTut: false,
  held: {},
  beat: {},
  heir: {},
});

const CARD = { id: '', name: '', cat: '', real: true, value: 0, tones: {}, traits: [''] };

/** Sample for `isLike`: the fields without which a match can't continue. */
const MATCH = {
  table: 0,
  opp: 0,
  themes: [0],
  player: [CARD],
  enemy: [CARD],
  bank: [0, 0],
  bets: [0, 0],
  hand: 0,
  used: [[0], [0]],
  current: [0, 0],
  phase: '',
  intel: [0, 0],
  history: [{ net: 0, traits: [[], []] }],
  memory: {},
  public: [{}, {}],
  private: [{}, {}],
  seized: [{ id: '' }],
  originals: [{ id: '' }],
  advisors: [''],
  fromGallery: [''],
};

const PHASES: readonly Phase[] = ['pick', 'bet', 'result', 'stake', 'finished'];

const canGoOn = (run: DuelRun): boolean =>
  isLike(run, MATCH) && run.table in BUY_IN && PHASES.includes(run.phase);

const HELD = { item: { type: {} }, ransom: 0, day: 0, card: { name: '' } };
const RESULT = {
  profit: 0,
  refund: 0,
  opp: '',
  oppId: '',
  history: [{}],
  seized: [{ id: '' }],
  recovered: [{}],
};

/** Drops damaged duel data from a loaded save, and returns the player's items in it to the warehouse. */
export function repair(save: GameState): void {
  if (!isRecord(save.doubao)) {
    delete save.doubao;
    return;
  }
  fill(save.doubao, fresh());
  const record = save.doubao as DuelState;
  if (record.run && !canGoOn(record.run)) cancelBrokenMatch(save, record);
  if (record.last && !isLike(record.last, RESULT)) record.last = null;
  for (const [rival, pieces] of Object.entries(record.held)) {
    const whole = only<DuelHeldItem>(pieces, (entry) => isLike(entry, HELD));
    const broken = only<DuelHeldItem>(pieces, (entry) => isRecord(entry) && !whole.includes(entry as never));
    record.held[rival] = whole;
    save.inv.push(
      ...only<Item>(
        broken.map(({ item }) => item),
        isRecord,
      ),
    );
  }
  dropUnlike(record.memory, { shown: 0, bluffs: 0, raises: 0, folds: 0 });
  dropUnlike(record.beat, 0);
}

/** Cancels a match that can't continue: returns the items and the chips, or the buy-in if the chips are unreadable. */
function cancelBrokenMatch(save: GameState, record: DuelState): void {
  const { practice, originals, bank, bets, table } = record.run as DuelRun;
  record.run = null;
  if (practice) return;
  save.inv.push(...only<Item>(originals, isRecord));
  const chips = Number(bank?.[0]) + Number(bets?.[0]);
  save.cash += chips >= 0 && chips < Infinity ? chips : (BUY_IN[table] ?? BUY_IN[0]);
}
