import type { ItemTemplate } from '../items/item';
import { fill, isLike, isRecord, only } from '../record/shape';
import type { GameState } from '../record/state';
import type { CurioDef } from './late/between/curios.table';
import type { EncounterDef } from './late/between/encounters.table';
import type { PactDef } from './late/between/pacts.table';
import type { LootRow } from './late/pack/loot.table';
import type { RingSymbol, TierId } from './late/rings/rings.table';
import type { RgRelicDef } from './relics.table';

/** What came out of a tomb, before it becomes an item of the warehouse. */
export interface TombLoot {
  name: string;
  detail: string;
  /** How promising it looks, in words. */
  grade: string;
  /** The tomb's name. */
  tomb: string;
  time: number;
  /** The signs that gave it, ring by ring. */
  tiers: string;
  source: string;
  unknown?: boolean;
  risky?: boolean;
  /** What it will turn out to be. */
  warehouseType?: ItemTemplate;
  /** What it was taken for at first. */
  tombOriginalLabel?: string;
  relic?: boolean;
  /** The relic's row: a tomb's id, or "rg:" and its name. */
  relicKey?: string;
  rgRelic?: RgRelicDef;
  /** Bought with clues. */
  clueReward?: boolean;
  /** What a find of the expedition is worth, and the signs that gave it, in their order of luck. */
  rgBudget?: number;
  rgTier?: string;
  /** It lies in a protected box; or it comes home whatever happens and needs none. */
  protected?: boolean;
  escorted?: boolean;
}

/** A find that has become an item. */
export interface StoredLoot extends TombLoot {
  stored: true;
  warehouseId: string;
}

/** What each tomb's clues come to. */
export interface ClueRecord {
  version: 1;
  byTomb: Record<string, number>;
  /** Progress of an older kind, which the player gives to one tomb. */
  legacy: number;
  legacyOld: number;
  assigned: string | null;
}

/** The record of tomb raiding. */
export interface TombState {
  version: number;
  /** The one switch that older saves have for both. */
  sound: boolean;
  music: boolean;
  effects: boolean;
  /** What has come home, the newest first. The player need not have it any more. */
  vault: StoredLoot[];
  /** Finds that wait for room in the warehouse. */
  pending: TombLoot[];
  totalSpent: number;
  totalFound: number;
  run: TombRun | null;
  selected: string;
  /** The week of the entries below. */
  today: string | null;
  todayTomb: string | null;
  todaySpins: number;
  pity: number;
  /** Tombs whose own relic is out. */
  relics: Record<string, true>;
  /** Every tomb relic that the player has ever had, by name. */
  rgRelics?: Record<string, true>;
  clues: ClueRecord;
  view?: string;
  rg?: RogueRun | null;
  rgGuide159v2?: boolean;
  rgGuideClues1?: boolean;
  rgTutDone?: boolean;
}

/** What a run keeps so that no search earns a clue twice. */
export interface ClueEarner {
  tombId: string;
  clueReceipts?: Record<string, true>;
  cluesEarned?: number;
}

/** The place of a ring: 天, 人, 地. */
export type Ring = 0 | 1 | 2;
export type Share = 'g' | 'p' | 'b';

/** Points of a ring that go from one sign to another. "pick" is the ring chosen for the curio. */
export interface OddsDelta {
  ring: Ring | 'all' | 'pick';
  from: Share;
  to: Share;
  n: number;
}

/** The chances of one ring in points of a hundred. */
export interface RingOdds extends Record<Share, number> {
  /** A nail holds it on a good sign. */
  locked?: boolean;
}

/** One thing for each ring. */
export type Three<T> = [T, T, T];

export interface CurioSlot {
  id: string;
  /** The ring on which it works, where it is for one of the player's choice. */
  pickRing: Ring;
  /** For how many more spins it works, where they are counted. */
  chargeLeft?: number;
}

export type NodeKind = 'pick' | 'pact' | 'shop' | 'enc';

/** Where an expedition stands. */
export type Phase = 'prep' | 'route' | 'table' | 'ready' | 'settle' | NodeKind | 'over';

/** What a room gave. */
export interface RoomResult {
  good: number;
  bad: number;
  /** The three signs in their order of luck: "GGP". */
  key: string;
  row: LootRow;
  relic: TombLoot | null;
  item: TombLoot | null;
  text: string;
  dmg?: number;
  heal?: number;
  echoHeal?: number;
  revived?: boolean;
  dead?: boolean;
  clues?: number;
}

export interface RoomLogEntry {
  room: number;
  mod: string;
  key: string;
  item: string;
  damage: number;
  lamp: number;
}

/** One good of the trader. */
export interface ShopGood {
  kind: 'prop' | 'item' | 'crew';
  id: string;
  price: number;
  bought?: boolean;
}

export interface PactOffer {
  item: CurioDef;
  pact: PactDef;
}

/** What the player reads once he has chosen. */
export interface EncounterResult {
  name: string;
  label: string;
  msg: string[];
  /** What the lamp had left before. */
  lamp?: number;
}

/** What an encounter does later on. */
export interface EncounterCarry {
  good: number;
  bad: number;
  budget: number;
  escort: number;
  lampMax: number;
}

/** An expedition through the ten rooms of a tomb. */
export interface RogueRun extends ClueEarner {
  room: number;
  phase: Phase;
  lamp: number;
  /** The lamp has been saved once. */
  revived: boolean;
  crew: string[];
  items: CurioSlot[];
  props: string[];
  bag: TombLoot[];
  pacts: string[];
  routeNow: string | null;
  routes: string[];
  routeOffer?: string[] | null;
  /** The ring that is held on a good sign: in this room, and in the next. */
  keepG: Ring | null;
  pendingKeepG?: Ring | null;
  usedKeepG?: boolean;
  /** What changes the odds in this room alone, and its name. */
  tempDeltas: OddsDelta[];
  tempLabel: string;
  echoNext?: boolean;
  pressNext?: boolean;
  /** The kind of this room and of the next one, and those that were met. */
  modNow: string;
  nextMod?: string;
  roomMods: string[];
  probs: Three<RingOdds> | null;
  last: Three<RingSymbol> | null;
  /** The spin of this room has used a charge. */
  spunOnCharge?: boolean;
  /** Where the rings of the drawn compass rest. */
  rot: Three<number>;
  spinning?: boolean;
  /** The two draws of a room with two walls, and the one that counts. */
  twinInfo: { a: Three<TierId>; b: Three<TierId>; took: 'a' | 'b' } | null;
  lastResult: RoomResult | null;
  resultSeen?: boolean;
  notice: string;
  log: RoomLogEntry[];
  nodeQ: NodeKind[];
  pickOpts?: CurioDef[] | null;
  /** A curio that waits until the player gives up another, and where the game goes on afterwards. */
  waitReplace?: boolean;
  replaceMode?: boolean;
  replaceWith?: CurioSlot | null;
  returnPhase?: '' | 'advance' | 'shop' | 'enc';
  pactOffer?: PactOffer | null;
  shop?: ShopGood[] | null;
  shopSeen: Record<string, 1>;
  encOffer: EncounterDef | null;
  encSeen: string[];
  encResult?: EncounterResult | null;
  encNext?: EncounterCarry | null;
  encTempDeltas?: OddsDelta[];
  encApplied?: boolean;
  encLampMax?: number;
  encEscort?: number;
  /** What an encounter makes of the finds: of the next room, and of this one. */
  lootMulRun: number;
  lootMulNow?: number;
  /** How often the player has changed his luck in this room. */
  propsThisRoom: number;
  rerollUsed?: number;
  /** The drawn signs bring a relic for certain. Only runs of older saves have it. */
  forcePity?: boolean;
  over: boolean;
  overText: string;
  lost?: number;
  deposited?: number;
  spent: number;
  /** The unit of all its prices. */
  costU: number;
  startDay?: number;
}

/** What a spin of the classic compass gave. */
export interface TombOutcome {
  title: string;
  desc: string;
  kind: 'grand' | 'high' | 'mid' | 'low' | 'flat' | 'bad';
  tiers: Three<TierId>;
  good: number;
  bad: number;
  clues?: number;
}

export interface TombStoryChoice {
  id: 'steady' | 'probe' | 'seal' | 'take';
  label: string;
  sub: string;
  /** The find that it takes. */
  index?: number;
}

/** A side story that waits for an answer. */
export interface TombStory {
  id: string;
  title: string;
  body: string;
  event: {
    id: string;
    title: string;
    open: string;
    steady: string;
    probe: string;
    seal: string;
    safe: string;
  };
  pressure: { id: string; name: string; line: string };
  choices: TombStoryChoice[];
  mode?: 'pickOne';
  loot?: TombLoot[];
}

/** A run with the classic compass. */
export interface TombRun extends ClueEarner {
  spinning: boolean;
  last: Three<RingSymbol> | null;
  lastResult: TombOutcome | null;
  spent: number;
  spins: number;
  found: number;
  bag: TombLoot[];
  lastLoot: TombLoot | null;
  deposited: number;
  pending: number;
  story: TombStory | null;
  storyLog: null;
  storyResult?: { title: string; text: string; choice: string } | null;
  notice: string;
  /** Why he has to leave; while it stands the compass rests. */
  evacuate?: string;
  manual?: boolean;
  relicFound?: object;
  rot?: Three<number>;
}

declare module '../record/state' {
  interface GameState {
    /** Tomb raiding; its data, a TombState, is under `slot`. */
    tomb?: OpenRecord;
  }
}

declare module '../items/item' {
  interface Item {
    /** It came out of a tomb, where it was first taken for something else. */
    tombLoot?: boolean;
    tombOriginalLabel?: string;
    /** Its room in the expedition has set its worth; the signs there. */
    rgPriced?: boolean;
    rgTier?: string;
  }
}

const FIND = { name: '' };

/** What no search can do without: with the team, and with the classic compass. */
const EXPEDITION = {
  tombId: '',
  room: 0,
  phase: '',
  lamp: 0,
  crew: [''],
  items: [{ id: '' }],
  props: [''],
  bag: [FIND],
  pacts: [''],
  tempDeltas: [{}],
  rot: [0, 0, 0],
  log: [{}],
  nodeQ: [''],
  spent: 0,
};
const SEARCH = { tombId: '', spent: 0, spins: 0, found: 0, bag: [FIND] };

/** A search that can't be read is over: what is in its bag waits for room in the warehouse. */
export function repair(save: GameState): void {
  if (!isRecord(save.tomb) || !isRecord(save.tomb.slot)) {
    delete save.tomb;
    return;
  }
  const slot = save.tomb.slot as unknown as TombState;
  const finds = (list: unknown) => only<TombLoot>(list, (find) => isLike(find, FIND));
  if (slot.vault) slot.vault = finds(slot.vault) as StoredLoot[];
  if (slot.pending) slot.pending = finds(slot.pending);
  for (const [run, sample] of [
    ['rg', EXPEDITION],
    ['run', SEARCH],
  ] as const) {
    const open = slot[run];
    if (!open || isLike(open, sample)) continue;
    slot.pending = [...finds(slot.pending), ...finds(open.bag)];
    slot[run] = null;
  }
  // An expedition of an older save knows no kinds of rooms yet, nor whom it has met.
  if (slot.rg) fill(slot.rg, { routes: [], roomMods: [], shopSeen: {}, encSeen: [] });
}
