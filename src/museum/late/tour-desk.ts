import { fmtMoney, pay } from '../../core/money';
import { itemBusyElsewhere, itemUseRefusal } from '../../items/busy';
import type { Item } from '../../items/item';
import { sellingPlaceNames } from '../../items/places';
import { findInWarehouse, leaveWarehouse } from '../../items/stock';
import { isRealWorld } from '../../money/realworld';
import { toast } from '../../page/toast';
import { changed, settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import type { Tour, TourSetup } from '../fields';
import { tourFreshnessMul } from '../tour-heat';
import { TOUR_ROUTES, type TourRoute } from '../tour-routes.table';

export const MAX_TOUR_ITEMS = 4;
export const MIN_TOUR_ITEMS = 3;

/** Shop level, reputation and finished national tours required for each kind of tour. */
export const TOUR_REQUIREMENTS = {
  national: { level: 4, rep: 0, tours: 0 },
  global: { level: 7, rep: 80, tours: 3 },
} as const;

const THEME_HEAT_FACTOR = 1.3;
const START_HEAT = 100;
const HEAT_EACH = 20;

/** Whether the shop may send out tours of this kind. */
export function mayTour(type: Tour['type']): boolean {
  const { shopLv = 1, rep, tourStats } = game();
  const { level, rep: fame, tours } = TOUR_REQUIREMENTS[type];
  return shopLv >= level && rep >= fame && (tourStats.national || 0) >= tours;
}

/** Puts the selected exhibits back into the warehouse, ignoring its capacity. Returns their number. */
function clearDesk(desk: TourSetup): number {
  const pieces = desk.items.filter((item) => item?.id);
  for (const item of pieces) item.known = true;
  game().inv.push(...pieces);
  return pieces.length;
}

/** Starts setting up a tour of this kind. */
export function tourSetup(type: Tour['type']): void {
  const record = game();
  if (record.tour) {
    toast('巡展正在进行中，收官后才能签发新的巡展');
    return;
  }
  const desk = record.tourSetup;
  if (desk?.type !== type) {
    const back = desk ? clearDesk(desk) : 0;
    if (back) toast(`已切换巡展等级，先前选中的 ${back} 件藏品已退回仓库`);
    record.tourSetup = { type, items: [], routeId: null };
  }
  changed();
}

export function tourSelectRoute(id: string): void {
  const { tourSetup: desk } = game();
  if (!desk) return;
  desk.routeId = id;
  changed();
}

/** Returns why a warehouse item can't join the tour, or false. */
function refusal(id: string): string | false {
  const item = findInWarehouse(id);
  const busy = `该藏品已在其它处置渠道（${sellingPlaceNames()}）中，不可同时巡展。`;
  return (
    (item &&
      itemUseRefusal(item, '参展', { locked: '🔒 该藏品已锁定，解锁后才能参展', tour: false, busy })) ||
    (!(item && isGenuine(item)) && '该藏品已不可用于巡展')
  );
}

const isGenuine = ({ known, authentic, forged }: Item): boolean => known && authentic && !forged;

/** Warehouse items listed for a tour. Includes locked ones, which must be unlocked before they can join. */
export const tourCandidates = (): Item[] =>
  game().inv.filter(
    (item) => isGenuine(item) && !('consign' in item && item.consign) && !itemBusyElsewhere(item.id, true),
  );

/** Adds a warehouse item to the tour. Returns false if it can't join. */
export function tourConfirmPick(id: string): boolean {
  const record = game();
  const { tourSetup: desk } = record;
  if (!desk) return false;
  const refused = desk.items.length >= MAX_TOUR_ITEMS ? '每次巡展最多四件展品' : refusal(id);
  const item = findInWarehouse(id);
  if (refused || !item) {
    if (refused) toast(refused);
    return false;
  }
  leaveWarehouse(record, item);
  desk.items.push(item);
  settled();
  return true;
}

/** Removes an item from the tour being set up. */
export function tourRemoveItem(id: string): void {
  const record = game();
  const { tourSetup: desk } = record;
  const item = desk?.items.find((other) => other.id === id);
  if (!desk || !item) return;
  desk.items = desk.items.filter((other) => other !== item);
  item.known = true;
  record.inv.push(item);
  changed();
}

export function tourCancelSetup(): void {
  const record = game();
  if (record.tourSetup) clearDesk(record.tourSetup);
  record.tourSetup = null;
  changed();
}

export const routeOnDesk = ({ type, routeId }: TourSetup): TourRoute | undefined =>
  TOUR_ROUTES[type].find(({ id }) => id === routeId);

/** Whether the exhibits form a theme: enough items, all of one category. */
export const hasTheme = ({ items }: TourSetup): boolean =>
  items.length >= MIN_TOUR_ITEMS && items.every(({ cat }) => cat === items[0]?.cat);

/** Checks again what the page doesn't show: the route's requirements, and whether the items are still available. */
function isStale({ items }: TourSetup, { reqLv, reqRep = 0 }: TourRoute): boolean {
  const { tour, pendingTourResult, shopLv = 1, rep } = game();
  return (
    !!tour ||
    !!pendingTourResult ||
    shopLv < reqLv ||
    rep < reqRep ||
    new Set(items.map(({ id }) => id)).size < items.length ||
    items.some((item) => !item.authentic || item.forged || item.locked || itemBusyElsewhere(item.id, true))
  );
}

/** Starts the tour. Returns it, or undefined if it can't start. */
export function startTour(): Tour | undefined {
  const record = game();
  const desk = record.tourSetup;
  const route = desk && routeOnDesk(desk);
  if (!desk || !route || desk.items.length < MIN_TOUR_ITEMS || desk.items.length > MAX_TOUR_ITEMS)
    return undefined;
  const { name, cost, weeks } = route;
  if (record.cash < cost) return undefined;
  if (isStale(desk, route)) {
    toast('巡展条件已变化，请检查路线门槛、展品和未结算巡展');
    return undefined;
  }
  pay(record, cost);
  const { type, items } = desk;
  const fresh = tourFreshnessMul(items);
  const heat = Math.floor(
    (START_HEAT + items.length * HEAT_EACH * fresh) * (hasTheme(desk) ? THEME_HEAT_FACTOR : 1),
  );
  const tour: Tour = { type, route: name, items, weeks, currentWeek: 1, heat, eventTriggered: false };
  if (isRealWorld()) Object.assign(tour, { rwPaidCost: cost, rwFreshness: fresh });
  Object.assign(record, { tour, tourSetup: null });
  pushLog('巡展', `支付 ${fmtMoney(cost)}，正式开启「${name}」巡展。`);
  settled();
  return tour;
}
