import { isRecord } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';
import type { Item } from './item';
import { LIVE } from './live';

/** An item as a save may hold it: in an older one any field can be missing or its own invention. */
export type StoredItem = Partial<Item> & OpenRecord;

type Ids = ReadonlySet<string | undefined>;

interface Place {
  /** What is there: items, or entries that hold one each. A damaged save may have anything here. */
  items: (save: GameState) => unknown;
  /** The part of the net worth that they belong to. Where there is none, the item itself lies elsewhere. */
  worth?: 'stock' | 'offsite' | 'duel' | 'workroom';
  /** While it is here, nothing else can be done with it. */
  busy?: 'tour' | 'other';
  /** Takes items away from here. Places without it give them back themselves. */
  remove?: (save: GameState, ids: Ids) => void;
}

/** The player's side of the treasure duel: the open match, and what opponents hold for ransom. */
interface Duel {
  run?: { practice?: boolean; originals?: unknown } | null;
  held?: Record<string, unknown>;
}

const duelOf = (save: GameState): Duel => (isRecord(save.doubao) ? save.doubao : {});

const idOf = (entry: { id?: string } | null | undefined): string | undefined => entry?.id;

/**
 * Everywhere an object of the player's can be. Net worth, the busy test, the test for a second of a kind,
 * destroying and the repairs read this list, and a room that takes objects has its row here.
 */
export const PLACES = {
  warehouse: {
    items: ({ inv }) => inv,
    worth: 'stock',
    remove: (save, ids) => {
      save.inv = save.inv.filter((item) => !ids.has(idOf(item)));
      if (ids.has(save.whAppr?.item.id)) save.whAppr = null;
    },
  },
  display: {
    items: ({ gallery }) => gallery?.items,
    worth: 'offsite',
    busy: 'other',
    remove: ({ gallery }, ids) => {
      gallery.items = gallery.items.filter((item) => !ids.has(idOf(item)));
    },
  },
  auction: {
    // The oldest saves keep consignments as one record with a list.
    items: ({ consign }) => (isRecord(consign) ? consign.items : consign),
    worth: 'offsite',
    busy: 'other',
    remove: (save, ids) => {
      save.consign = save.consign.filter((entry) => !ids.has(idOf(entry?.item)));
    },
  },
  /** The item that is being shown stays in the warehouse. */
  liveRoom: {
    items: () => [LIVE.session?.item],
    busy: 'other',
    remove: (_, ids) => {
      if (LIVE.session && ids.has(idOf(LIVE.session.item))) LIVE.session.item = null;
    },
  },
  /** So does the one whose private auction is running. */
  privateAuction: {
    items: ({ privAuction }) => [privAuction?.active && { id: privAuction.itemId }],
    busy: 'other',
    remove: ({ privAuction }, ids) => {
      if (privAuction?.itemId && ids.has(privAuction.itemId)) {
        Object.assign(privAuction, { itemId: null, active: false });
      }
    },
  },
  tour: { items: ({ tour }) => tour?.items, worth: 'offsite', busy: 'tour' },
  curatorsDesk: { items: ({ tourSetup }) => tourSetup?.items, worth: 'offsite', busy: 'tour' },
  /** The exhibits of a finished tour are back in the warehouse, and wait there for its result. */
  tourResult: { items: ({ pendingTourResult }) => pendingTourResult?.items, busy: 'tour' },
  milestone: { items: ({ pendingMilestone }) => [pendingMilestone?.item], worth: 'offsite' },
  duelTable: {
    items: (save) => {
      const { run } = duelOf(save);
      return run && !run.practice && run.originals;
    },
    worth: 'duel',
    busy: 'other',
  },
  duelRansom: {
    items: (save) => Object.values(duelOf(save).held ?? {}).flat(),
    worth: 'duel',
    busy: 'other',
  },
  workroom: {
    items: ({ fieldwork261 }) => fieldwork261?.workshop,
    worth: 'workroom',
    busy: 'other',
  },
} as const satisfies Record<string, Place>;

const places: readonly Place[] = Object.values(PLACES);

const itemOf = (entry: unknown): unknown => (isRecord(entry) && isRecord(entry.item) ? entry.item : entry);

function itemsAt(save: GameState, wanted: (place: Place) => unknown): StoredItem[] {
  const found: StoredItem[] = [];
  for (const place of places) {
    const entries = wanted(place) && place.items(save);
    if (!Array.isArray(entries)) continue;
    for (const entry of entries) {
      const item = itemOf(entry);
      if (isRecord(item)) found.push(item);
    }
  }
  return found;
}

/** Every object that the player owns, wherever it is; or those that belong to one part of his net worth. */
export const ownItems = (save: GameState, part?: Place['worth']): StoredItem[] =>
  itemsAt(save, ({ worth }) => (part ? worth === part : worth));

/**
 * Every object in a save, wherever it is, for repairs. Jade pieces of the workshop are left out: the player gave
 * them their names, and what the tables say of a name doesn't hold for them.
 */
export const itemsOfSave = (save: GameState): StoredItem[] =>
  itemsAt(save, () => true).filter(({ dsJewel }) => !dsJewel);

/** Whether a commitment of this kind holds the object. */
export const isHeldBy = (busy: Place['busy'], id: string, save: GameState): boolean =>
  places.some((place) => {
    const entries = place.busy === busy && place.items(save);
    return Array.isArray(entries) && entries.some((entry) => (itemOf(entry) as StoredItem | null)?.id === id);
  });

/** Takes objects out of the warehouse, off display, out of auctions and off the stream. */
export function takeAway(save: GameState, ids: Ids): void {
  for (const { remove } of places) remove?.(save, ids);
}

/** Another object of the same name is already the player's: of a relic there is only one. */
export const heldSameNameElsewhere = (save: GameState, { id, name }: Item): boolean =>
  ownItems(save).some((other) => other.name === name && other.id !== id);
