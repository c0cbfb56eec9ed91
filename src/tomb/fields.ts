import type { ItemTemplate } from '../items/item';
import { fill, isLike, isRecord, only } from '../record/shape';
import type { GameState } from '../record/state';
import type { CurioDef } from './late/between/curios.table';
import type { EncounterDef } from './late/between/encounters.table';
import type { PactDef } from './late/between/pacts.table';
import type { LootRow } from './late/pack/loot.table';
import type { RingSymbol, TierId } from './late/rings/rings.table';
import type { RgRelicDef } from './relics.table';

/** A find from a tomb, before it becomes an item in the warehouse. */
export interface TombLoot {
  name: string;
  detail: string;
  /** Quality at first sight, in words. */
  grade: string;
  /** The tomb's name. */
  tomb: string;
  time: number;
  /** The signs that gave it, one letter per ring. */
  tiers: string;
  source: string;
  unknown?: boolean;
  risky?: boolean;
  /** Template of the item it will become. */
  warehouseType?: ItemTemplate;
  /** Name it had before the template's name replaced it. */
  tombOriginalLabel?: string;
  relic?: boolean;
  /** Key of its row in `TOMB_RELICS`: a tomb's id, or "rg:" and the relic's name. */
  relicKey?: string;
  rgRelic?: RgRelicDef;
  /** Claimed with clues. */
  clueReward?: boolean;
  /** Expeditions only: the find's worth, and its signs sorted good, plain, bad ("GGP"). */
  rgBudget?: number;
  rgTier?: string;
  /** `protected`: in a protected box. `escorted`: comes home in any case and needs no box. */
  protected?: boolean;
  escorted?: boolean;
}

/** A find that has become an item; `warehouseId` is the item's id. */
export interface StoredLoot extends TombLoot {
  stored: true;
  warehouseId: string;
}

/** Clues that the player has now, by tomb. */
export interface ClueRecord {
  version: 1;
  byTomb: Record<string, number>;
  /** Clues converted from an older save's counter, which the player assigns to one tomb. */
  legacy: number;
  legacyOld: number;
  assigned: string | null;
}

/** The saved state of the tombs. */
export interface TombState {
  version: number;
  /** Older saves have this one switch for both music and effects. */
  sound: boolean;
  music: boolean;
  effects: boolean;
  /** History of finds brought home, newest first. The player may no longer own them. */
  vault: StoredLoot[];
  /** Finds waiting for room in the warehouse. */
  pending: TombLoot[];
  totalSpent: number;
  totalFound: number;
  run: TombRun | null;
  selected: string;
  /** Key of the week that `todayTomb` and `todaySpins` belong to. */
  today: string | null;
  todayTomb: string | null;
  todaySpins: number;
  pity: number;
  /** Tombs sealed for the classic compass, by id. */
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

/** The part of a run that records earned clues, so that no search earns one twice. */
export interface ClueEarner {
  tombId: string;
  clueReceipts?: Record<string, true>;
  cluesEarned?: number;
}

/** Index of a ring: 0 is 天, 1 is 人, 2 is 地. */
export type Ring = 0 | 1 | 2;
export type Share = 'g' | 'p' | 'b';

/** Moves `n` percentage points of a ring from one sign to another. "pick" is the ring chosen for the curio. */
export interface OddsDelta {
  ring: Ring | 'all' | 'pick';
  from: Share;
  to: Share;
  n: number;
}

/** Chances of one ring's signs, in percent. */
export interface RingOdds extends Record<Share, number> {
  /** Nailed to a good sign. */
  locked?: boolean;
}

/** One value per ring. */
export type Three<T> = [T, T, T];

export interface CurioSlot {
  id: string;
  /** The ring it works on, for curios with a ring of the player's choice. */
  pickRing: Ring;
  /** Spins it still works for, if they are limited. */
  chargeLeft?: number;
}

export type NodeKind = 'pick' | 'pact' | 'shop' | 'enc';

/** Current phase of an expedition. */
export type Phase = 'prep' | 'route' | 'table' | 'ready' | 'settle' | NodeKind | 'over';

/** Result of searching a room. */
export interface RoomResult {
  good: number;
  bad: number;
  /** The three signs sorted good, plain, bad: "GGP". */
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

/** One item on the trader's list. */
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

/** Outcome of an encounter, as shown to the player. */
export interface EncounterResult {
  name: string;
  label: string;
  msg: string[];
  /** The lamp's oil before the encounter. */
  lamp?: number;
}

/** Effects of an encounter on later rooms. */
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
  /** A curio has already relit the lamp; it does so once per run. */
  revived: boolean;
  crew: string[];
  items: CurioSlot[];
  props: string[];
  bag: TombLoot[];
  pacts: string[];
  routeNow: string | null;
  routes: string[];
  routeOffer?: string[] | null;
  /** The ring held on a good sign: in this room, and in the next. */
  keepG: Ring | null;
  pendingKeepG?: Ring | null;
  usedKeepG?: boolean;
  /** Changes of the odds for this room only, and the name shown for them. */
  tempDeltas: OddsDelta[];
  tempLabel: string;
  echoNext?: boolean;
  pressNext?: boolean;
  /** Ids of this room's kind, of the next one's, and of all kinds met so far. */
  modNow: string;
  nextMod?: string;
  roomMods: string[];
  probs: Three<RingOdds> | null;
  last: Three<RingSymbol> | null;
  /** This room's spin has used a curio's charge. */
  spunOnCharge?: boolean;
  /** Angles of the drawn rings at rest, in radians. */
  rot: Three<number>;
  spinning?: boolean;
  /** Both spins of a room that spins twice, and the one that counts. */
  twinInfo: { a: Three<TierId>; b: Three<TierId>; took: 'a' | 'b' } | null;
  lastResult: RoomResult | null;
  resultSeen?: boolean;
  notice: string;
  log: RoomLogEntry[];
  nodeQ: NodeKind[];
  pickOpts?: CurioDef[] | null;
  /** A new curio waits until the player gives up another; `returnPhase` is where the run continues afterwards. */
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
  /** Multipliers that an encounter puts on the worth of finds: for the next room, and for this one. */
  lootMulRun: number;
  lootMulNow?: number;
  /** How often the player has changed the odds or a sign in this room; the limit is one. */
  propsThisRoom: number;
  rerollUsed?: number;
  /** The drawn signs are certain to bring a relic. Only set in runs of older saves. */
  forcePity?: boolean;
  over: boolean;
  overText: string;
  lost?: number;
  deposited?: number;
  spent: number;
  /** Base unit of the run's prices, in cash. */
  costU: number;
  startDay?: number;
}

/** Result of a spin of the classic compass. */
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
  /** Index of the find that it takes. */
  index?: number;
}

/** A side event of the classic run that waits for an answer. */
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
  /** Why the player has to leave. Once set, the compass can't be spun. */
  evacuate?: string;
  manual?: boolean;
  relicFound?: object;
  rot?: Three<number>;
}

declare module '../record/state' {
  interface GameState {
    /** Saved state of the tombs: a `TombState` under `slot`. */
    tomb?: OpenRecord;
  }
}

declare module '../items/item' {
  interface Item {
    /** Came out of a tomb, where it first had the name `tombOriginalLabel`. */
    tombLoot?: boolean;
    tombOriginalLabel?: string;
    /** Its worth was set by an expedition's room; `rgTier` holds the signs there. */
    rgPriced?: boolean;
    rgTier?: string;
  }
}

const FIND = { name: '' };

/** Sample shapes that a stored run must match: for expeditions, and for the classic compass. */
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

/** Ends a run that can't be read; its finds wait for room in the warehouse. */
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
  // Expeditions of older saves lack these fields.
  if (slot.rg) fill(slot.rg, { routes: [], roomMods: [], shopSeen: {}, encSeen: [] });
}
