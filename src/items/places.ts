import { isRecord } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';
import type { Item } from './item';
import { LIVE } from './live';

/** An item as stored in a save: in older ones any field can be missing or unknown. */
export type StoredItem = Partial<Item> & OpenRecord;

type Ids = ReadonlySet<string | undefined>;

interface Place {
  /** The items in this place. Unvalidated: a damaged save may hold anything here. */
  items: (save: GameState) => unknown;
  /** The part of net worth these items count towards. Without it, the items are stored in another place. */
  worth?: 'stock' | 'offsite' | 'duel' | 'workroom';
  /** Items in this place can't be used for anything else. */
  busy?: 'tour' | 'other';
  /** Display names for refusal messages: a short one, and a full one where items are being sold. */
  name?: string;
  fullName?: string;
  /** Removes items from this place. Places without it return their items themselves. */
  remove?: (save: GameState, ids: Ids) => void;
}

/** The player's side of the treasure duel: the open match, and what opponents hold for ransom. */
interface Duel {
  run?: { practice?: boolean; originals?: unknown } | null;
  held?: Record<string, unknown>;
}

const NO_DUEL: Duel = {};
const duelOf = ({ doubao }: GameState): Duel => (isRecord(doubao) ? doubao : NO_DUEL);

/** The `item` of each entry in a list. */
const unwrapped = (list: unknown): unknown =>
  Array.isArray(list) && list.length ? list.map((entry) => entry?.item) : null;

const idOf = (entry: { id?: string } | null | undefined): string | undefined => entry?.id;

/**
 * Every place where the player's items can be. Net worth, the busy check, the duplicate check for relics, destroying
 * and the save repairs read this list; a room that takes items needs a row here.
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
  /** The item on the live stream stays in the warehouse. */
  liveRoom: {
    items: () => LIVE.session && [LIVE.session.item],
    busy: 'other',
    name: '直播',
    fullName: '直播上架',
    remove: (_, ids) => {
      if (LIVE.session && ids.has(idOf(LIVE.session.item))) LIVE.session.item = null;
    },
  },
  /** The item in a private auction stays in the warehouse too. */
  privateAuction: {
    items: ({ privAuction }) => privAuction?.active && [{ id: privAuction.itemId }],
    busy: 'other',
    name: '私拍',
    fullName: '私密竞拍',
    remove: ({ privAuction }, ids) => {
      if (privAuction?.itemId && ids.has(privAuction.itemId)) {
        Object.assign(privAuction, { itemId: null, active: false });
      }
    },
  },
  auction: {
    // The oldest saves store consignments as one object with an `items` list.
    items: ({ consign }) => (isRecord(consign) ? consign.items : unwrapped(consign)),
    worth: 'offsite',
    busy: 'other',
    name: '拍卖',
    fullName: '拍卖委托',
    remove: (save, ids) => {
      save.consign = save.consign.filter((entry) => !ids.has(idOf(entry?.item)));
    },
  },
  display: {
    items: ({ gallery }) => gallery?.items,
    worth: 'offsite',
    busy: 'other',
    name: '藏馆',
    remove: ({ gallery }, ids) => {
      gallery.items = gallery.items.filter((item) => !ids.has(idOf(item)));
    },
  },
  tour: { items: ({ tour }) => tour?.items, worth: 'offsite', busy: 'tour' },
  curatorsDesk: { items: ({ tourSetup }) => tourSetup?.items, worth: 'offsite', busy: 'tour' },
  /** The exhibits of a finished tour are already back in the warehouse, but busy until its result is shown. */
  tourResult: { items: ({ pendingTourResult }) => pendingTourResult?.items, busy: 'tour' },
  milestone: {
    items: ({ pendingMilestone }) => pendingMilestone && [pendingMilestone.item],
    worth: 'offsite',
  },
  duelTable: {
    items: (save) => {
      const { run } = duelOf(save);
      return run && !run.practice && run.originals;
    },
    worth: 'duel',
    busy: 'other',
  },
  duelRansom: {
    items: (save) => {
      const { held } = duelOf(save);
      return held && unwrapped(Object.values(held).flat());
    },
    worth: 'duel',
    busy: 'other',
  },
  workroom: {
    items: ({ fieldwork261 }) => unwrapped(fieldwork261?.workshop),
    worth: 'workroom',
    busy: 'other',
  },
} as const satisfies Record<string, Place>;

const places: readonly Place[] = Object.values(PLACES);

/** Short names of the places that can hold an item, for a refusal message. Leaves out the caller's `own` place. */
export const otherPlaceNames = (own?: Place): string =>
  places.flatMap((place) => (place !== own && place.name) || []).join('/');

/** Full names of the places where items are being sold, for a refusal message. */
export const sellingPlaceNames = (): string =>
  places
    .flatMap(({ fullName }) => fullName ?? [])
    .sort()
    .join(' / ');

const itemsIn = (where: readonly Place[], save: GameState): StoredItem[] =>
  where.flatMap((place) => {
    const items = place.items(save);
    return Array.isArray(items) ? items.filter(isRecord) : [];
  });

const owning = places.filter(({ worth }) => worth);
const partOf = (part: Place['worth']) => places.filter(({ worth }) => worth === part);
const PLACES_BY_WORTH = {
  stock: partOf('stock'),
  offsite: partOf('offsite'),
  duel: partOf('duel'),
  workroom: partOf('workroom'),
};

/** Sums one part of the player's net worth. Runs for every price, so it builds no list. */
export function sumItemWorth(
  save: GameState,
  part: keyof typeof PLACES_BY_WORTH,
  worth: (item: StoredItem) => number,
): number {
  let sum = 0;
  for (const place of PLACES_BY_WORTH[part]) {
    const items = place.items(save);
    if (Array.isArray(items)) for (const item of items) if (item) sum += worth(item);
  }
  return sum;
}

/**
 * Every item in a save, wherever it is, for repairs. Leaves out what the stone workshop made or drained: those items
 * have names and values of their own, which the tables don't cover.
 */
export const itemsOfSave = (save: GameState): StoredItem[] =>
  itemsIn(places, save).filter(({ dsJewel, dsDrained }) => !dsJewel && !dsDrained);

/**
 * The name that identifies an item. A drained antique keeps its original one; a workshop jade has none, whatever the
 * player called it.
 */
const identifyingName = ({
  name,
  dsJewel,
  dsOriginalName,
}: Pick<StoredItem, 'name' | 'dsJewel' | 'dsOriginalName'>): string | undefined =>
  dsJewel ? undefined : dsOriginalName || name;

const PLACES_BY_BUSY = {
  tour: places.filter(({ busy }) => busy === 'tour'),
  other: places.filter(({ busy }) => busy === 'other'),
};

/** Whether a place of this `busy` kind holds the item. Runs for every row of a list. */
export function isHeldBy(busy: keyof typeof PLACES_BY_BUSY, id: string, save: GameState): boolean {
  for (const place of PLACES_BY_BUSY[busy]) {
    const items = place.items(save);
    if (Array.isArray(items)) for (const item of items) if (item?.id === id) return true;
  }
  return false;
}

/**
 * Ids of all items in busy places, optionally except one place. For checking a whole warehouse: goes through the places
 * once, not once per item.
 */
export function busyItemIds(save: GameState, except?: Place): ReadonlySet<string | undefined> {
  const ids = new Set<string | undefined>();
  for (const place of places) {
    const items = place.busy && place !== except && place.items(save);
    if (Array.isArray(items)) for (const item of items) if (item?.id) ids.add(item.id);
  }
  return ids;
}

/** Whether the player owns another item of the same name: each relic exists only once. */
export function heldSameNameElsewhere(save: GameState, item: Pick<Item, 'id' | 'name'>): boolean {
  const name = identifyingName(item);
  return (
    !!name && itemsIn(owning, save).some((other) => identifyingName(other) === name && other.id !== item.id)
  );
}

/** Removes items from the warehouse, the display, auctions and the live stream. */
export function removeItems(save: GameState, ids: Ids): void {
  for (const { remove } of places) remove?.(save, ids);
}
