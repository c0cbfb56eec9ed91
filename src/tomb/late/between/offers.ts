// Random offers between the rooms of an expedition. They are drawn only here; nothing here writes to the run.
import { chance, pick, pickWeighted } from '../../../core/chance';
import type { PactOffer, RogueRun, ShopGood } from '../../fields';
import { MAX_CREW } from '../caps';
import { CREW } from '../prepare/crew.table';
import { ROOM_MODS, ROOMS } from '../rings/rooms.table';
import { OIL, PROPS, type SupplyDef } from '../rings/supplies.table';
import { LAST_ROOM, PLAIN_ROOM } from '../rows';
import { drawCurio, drawQuality, unheld } from './curios';
import { type CurioDef, QPRICE } from './curios.table';
import { ENCOUNTERS, type EncounterDef } from './encounters.table';
import { PACTS } from './pacts.table';
import { ROUTES } from './routes.table';

/** Weight factor for kinds of rooms already met. */
const REPEATED_ROOM_WEIGHT = 0.28;

/** Draws the kind of room number `room`. Those of the first and the last room are fixed. */
export function rollRoomMod({ room, roomMods }: Pick<RogueRun, 'room' | 'roomMods'>): string {
  if (room <= 1) return PLAIN_ROOM.id;
  if (room >= ROOMS) return LAST_ROOM.id;
  const drawn = pickWeighted(ROOM_MODS, ({ id, w }) =>
    roomMods.includes(id) ? w * REPEATED_ROOM_WEIGHT : w,
  );
  return (drawn ?? PLAIN_ROOM).id;
}

/** Draws two of the routes into the next room. */
export function pickTwoRoutes(): string[] {
  const ids = Object.keys(ROUTES);
  const first = pick(ids) as string;
  return [first, pick(ids.filter((id) => id !== first)) as string];
}

/** Draws up to three curios. */
export function drawPick(run: RogueRun): CurioDef[] {
  let pool = unheld(run);
  const drawn: CurioDef[] = [];
  while (drawn.length < 3 && pool.length) {
    const one = drawCurio(pool, drawQuality()) as CurioDef;
    drawn.push(one);
    pool = pool.filter((row) => row !== one);
  }
  return drawn;
}

/** Draws a curio and the pact that comes with it. */
export function drawPact(run: RogueRun): PactOffer | null {
  const item = drawCurio(unheld(run), chance(0.7) ? 'rare' : 'epic');
  const pact = pick(PACTS.filter(({ id }) => !run.pacts.includes(id)));
  return item && pact ? { item, pact } : null;
}

export const drawEncounter = ({ encSeen }: RogueRun): EncounterDef | undefined =>
  pick(ENCOUNTERS.filter(({ id }) => !encSeen.includes(id)));

/** Draws a supply other than lamp oil, which every trader has. */
export const drawSupply = (): SupplyDef => pick(PROPS.filter(({ oil }) => !oil)) as SupplyDef;

const propGood = ({ id, price }: SupplyDef, u: number): ShopGood => ({
  kind: 'prop',
  id,
  price: Math.round(price * u),
});

const itemGood = ({ id, q }: CurioDef, u: number): ShopGood => ({
  kind: 'item',
  id,
  price: Math.round(QPRICE[q] * u),
});

/** The supply that takes the place of lamp oil already bought. */
const SPARE = PROPS.find(({ spare }) => spare) as SupplyDef;

/** Draws a trader's goods: lamp oil, a curio, and a crew member or a supply. */
export function drawShop(run: RogueRun, u: number): ShopGood[] {
  const goods = [propGood(OIL, u)];
  const item = drawCurio(unheld(run), drawQuality());
  if (item) goods.push(itemGood(item, u));
  const hire =
    run.crew.length < MAX_CREW && chance(0.5) && pick(CREW.filter(({ id }) => !run.crew.includes(id)));
  if (hire) goods.push({ kind: 'crew', id: hire.id, price: Math.round(hire.price * u) });
  if (goods.length < 3) goods.push(propGood(drawSupply(), u));
  return goods;
}

/** Draws new goods for the trader. Lamp oil that is still unsold stays. */
export function redrawShop(run: RogueRun, [first, second]: readonly ShopGood[], u: number): ShopGood[] {
  const item = pick(unheld(run));
  return [
    first.bought ? propGood(SPARE, u) : first,
    item ? itemGood(item, u) : second,
    propGood(pick(PROPS) as SupplyDef, u),
  ].filter(Boolean);
}
