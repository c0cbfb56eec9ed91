import { isRecord } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';
import type { Item } from './item';
import { LIVE } from './live';

/** An item as a save may hold it: in an older one any field can be missing or its own invention. */
export type StoredItem = Partial<Item> & OpenRecord;

type Ids = ReadonlySet<string | undefined>;

interface Place {
  /** The items that are there. A damaged save may have anything here. */
  items: (save: GameState) => unknown;
  /** The part of the net worth that they belong to. Where there is none, the item itself lies elsewhere. */
  worth?: 'stock' | 'offsite' | 'duel' | 'workroom';
  /** While it is here, nothing else can be done with it. */
  busy?: 'tour' | 'other';
  /** What a refusal calls it: in a word, and, where the piece is being sold, in full. */
  name?: string;
  fullName?: string;
  /** Takes items away from here. Places without it give them back themselves. */
  remove?: (save: GameState, ids: Ids) => void;
}

/** The player's side of the treasure duel: the open match, and what opponents hold for ransom. */
interface Duel {
  run?: { practice?: boolean; originals?: unknown } | null;
  held?: Record<string, unknown>;
}

const NO_DUEL: Duel = {};
const duelOf = ({ doubao }: GameState): Duel => (isRecord(doubao) ? doubao : NO_DUEL);

/** The items of a list whose entries hold one each. */
const unwrapped = (list: unknown): unknown =>
  Array.isArray(list) && list.length ? list.map((entry) => entry?.item) : null;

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
  /** The item that is being shown stays in the warehouse. */
  liveRoom: {
    items: () => LIVE.session && [LIVE.session.item],
    busy: 'other',
    name: '直播',
    fullName: '直播上架',
    remove: (_, ids) => {
      if (LIVE.session && ids.has(idOf(LIVE.session.item))) LIVE.session.item = null;
    },
  },
  /** So does the one whose private auction is running. */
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
    // The oldest saves keep consignments as one record with a list.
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
  /** The exhibits of a finished tour are back in the warehouse, and wait there for its result. */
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

/** Where a piece that isn't free may be, as a refusal lists it. Whoever refuses leaves out his own place. */
export const otherPlaceNames = (own?: Place): string =>
  places.flatMap((place) => (place !== own && place.name) || []).join('/');

/** The places where pieces are being sold, each in full. */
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

/** What the objects of one part of the player's net worth come to. Every price asks for it: no list is made. */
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
 * Every object in a save, wherever it is, for repairs. What the stone workshop made or drained is left out: it has
 * names and values of its own, and what the tables say of a name doesn't hold for it.
 */
export const itemsOfSave = (save: GameState): StoredItem[] =>
  itemsIn(places, save).filter(({ dsJewel, dsDrained }) => !dsJewel && !dsDrained);

/**
 * What an object is, by name: a drained antique is still the one that it was. A jade piece is none of the known
 * objects, whatever the player called it.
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

/** Whether a commitment of this kind holds the object. Lists ask it of every row. */
export function isHeldBy(busy: keyof typeof PLACES_BY_BUSY, id: string, save: GameState): boolean {
  for (const place of PLACES_BY_BUSY[busy]) {
    const items = place.items(save);
    if (Array.isArray(items)) for (const item of items) if (item?.id === id) return true;
  }
  return false;
}

/**
 * What any commitment holds. Who asks about a whole warehouse looks through the places once, not for every item.
 * One place may be left out: for who takes things from there.
 */
export function busyItemIds(save: GameState, except?: Place): ReadonlySet<string | undefined> {
  const ids = new Set<string | undefined>();
  for (const place of places) {
    const items = place.busy && place !== except && place.items(save);
    if (Array.isArray(items)) for (const item of items) if (item?.id) ids.add(item.id);
  }
  return ids;
}

/** Another object of the same name is already the player's: of a relic there is only one. */
export function heldSameNameElsewhere(save: GameState, item: Pick<Item, 'id' | 'name'>): boolean {
  const name = identifyingName(item);
  return (
    !!name && itemsIn(owning, save).some((other) => identifyingName(other) === name && other.id !== item.id)
  );
}

/** Takes objects out of the warehouse, off display, out of auctions and off the stream. */
export function removeItems(save: GameState, ids: Ids): void {
  for (const { remove } of places) remove?.(save, ids);
}
