import { attempt } from '../../../core/attempt';
import { chance, clamp, pick } from '../../../core/chance';
import { refuse } from '../../../core/refusal';
import { recordAcquired } from '../../../items/acquire';
import { itemDbByName } from '../../../items/catalogue/catalogue';
import { ITEM_DB } from '../../../items/catalogue/catalogue.table';
import { dimStates, dimStateTone } from '../../../items/condition';
import { DIMS } from '../../../items/dims.table';
import type { Item, ItemTemplate } from '../../../items/item';
import { makeItem, revealItem } from '../../../items/make';
import { dimModOf, tagModOf } from '../../../items/price/modifiers';
import { isRealWorld } from '../../../money/realworld';
import { displayItem } from '../../../museum/display';
import { maxDisplaySlots } from '../../../museum/slots';
import { game, state } from '../../../record/state';
import { submitJadeBest } from '../../../services/boards';
import { pruneCollection } from '../../collection';
import type { CraftMode, WorkshopJewel, WorkshopState } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { stone } from '../stone';
import { craft } from './craft';
import { RUVE_GALLERY } from './gallery';

/** How far the condition of a finished piece can lower and raise its price. */
export interface CraftDimRange {
  down: number;
  up: number;
  lo: number;
  hi: number;
}

export function craftDimRange(): CraftDimRange {
  const [down, up] = isRealWorld() ? [0.65, 0.4] : [0.85, 1.6];
  return { down, up, lo: 1 - down, hi: 1 + up };
}

/** Minimum value of a piece made of this material. */
const craftFloor = (materialValue: number): number => Math.round(materialValue * RUVE_CONFIG.craftFloorRatio);

/** The range of a piece's final value. */
export function craftPriceRange(
  base: number,
  materialValue: number,
): { low: number; high: number; floor: number } {
  const { lo, hi } = craftDimRange();
  const floor = craftFloor(materialValue);
  const low = Math.max(1, Math.round(base * lo), floor);
  return { low, high: Math.max(low, Math.round(base * hi)), floor };
}

/** The piece that has just been finished, for its page. */
export interface FinishedPiece {
  name: string;
  art: string;
  /** Material and method; text between `**` is emphasised. */
  desc: string;
  value: number;
  /** Value before condition and verdicts, and the modifiers from both. */
  base: number;
  dimMod: number;
  tagMod: number;
  /** Its condition was so poor that it got the minimum value, based on its material (`floorFrom`). */
  floorHit: boolean;
  floorFrom: number;
  where: 'hall' | 'warehouse';
  /** The stone's name. */
  source: string;
}

/** Template for every carved piece: the plainest jade in the catalogue. */
const template = (): ItemTemplate =>
  itemDbByName('翡翠平安扣') ?? (ITEM_DB.find(({ cat }) => cat === '玉器') as ItemTemplate);

/** Era of a carved piece. Only one with `dimForce` gets an old era instead. */
const NEW_JADE = '当代制玉';
const oldEraOf = ({ era }: ItemTemplate): string | undefined => era.find((name) => name !== '现代');

/**
 * Carves a piece from the material in hand, and puts it on display if there is room, else into the warehouse. Charges
 * the fee only once its picture has loaded.
 */
export async function carve(
  record: WorkshopState,
  type: number,
  opts: { mode?: CraftMode } = {},
): Promise<FinishedPiece> {
  const save = game();
  const s = stone(record);
  const form = RUVE_CONFIG.crafts[type];
  if (s?.status !== 'material' || !s.material || !form) return refuse('请先选择器型');
  const picture = await RUVE_GALLERY.resolve(type, s.material);
  if (state !== save || stone(record) !== s || s.status !== 'material') refuse('原石状态已变化，未扣工费');

  const item = makeItem(template(), { authentic: true });
  const before = [...record.collection];
  const jewel = Object.assign(craft(record, type, s.draftName || form.name, opts), {
    art: picture.art,
    artKey: picture.key,
  });
  attempt('玉件品相', () => improve(item, jewel));
  attempt('玉件定价', () => settlePrice(item, jewel));
  // `craft` pruned the collection by a provisional value: prune the full list again by the final one.
  record.collection = [...before, jewel];
  pruneCollection(record.collection);

  become(item, jewel);
  save.inv.push(item);
  recordAcquired(save, item);
  const { items } = save.gallery;
  if (items.length < maxDisplaySlots()) attempt('玉件入藏', () => displayItem(item.id));
  attempt('玉作榜', submitJadeBest);
  return finished(jewel, save.gallery.items.includes(item));
}

/** Gives each dimension its chance of a good condition, thanks to the antiques fed to the stone. */
function improve(item: Item, jewel: WorkshopJewel): void {
  const { dimLuck, dimForce } = jewel;
  const better = DIMS.filter((dim) => {
    const entry = item.dims?.[dim];
    if (!entry || !(dimForce || chance(dimLuck[dim] ?? 0))) return false;
    const best = pick(dimStates(dim).filter(({ tone }) => tone === 'good'));
    if (!best || dimStateTone(dim, entry.trueState) === 'good') return false;
    entry.trueState = best.id;
    return true;
  });
  if (better.length) jewel.dimImproved = better;
  if (dimForce) jewel.dimForceHit = better;
}

const thousandths = (n: number): number => Math.round(n * 1000) / 1000;

/** Adjusts the piece's value to its tags and condition, but not below the minimum for its material. */
function settlePrice(item: Item, jewel: WorkshopJewel): void {
  const base = jewel.value;
  const tagMod = tagModOf(item);
  const rawDimMod = dimModOf(item);
  const { down, up } = craftDimRange();
  const dimMod = isRealWorld() ? clamp(rawDimMod, -down, up) : rawDimMod;
  jewel.craftBase = base;
  jewel.dimApplied = {
    tagMod: thousandths(tagMod),
    dimMod: thousandths(dimMod),
    rawDimMod: thousandths(rawDimMod),
  };
  jewel.value = Math.max(1, Math.round(base * (1 + tagMod) * (1 + dimMod)));
  const floor = craftFloor(jewel.material.value);
  if (floor <= jewel.value) return;
  Object.assign(jewel, { value: floor, craftFloorHit: true, craftFloorFrom: jewel.material.value });
}

/** Turns the template's item into the carved piece. */
function become(item: Item, jewel: WorkshopJewel): void {
  const { name, art, value, jade, jadeTags, dimForce, spent } = jewel;
  const era = (dimForce && oldEraOf(item.type)) || NEW_JADE;
  Object.assign(item, {
    name,
    art,
    era,
    trueEra: era,
    type: { ...item.type, name, art },
    trueValue: value,
    genuineValue: value,
    fixedSell: value,
    buy: spent,
    dsJewel: true,
    dsOrigin: jewel,
    jade,
    jadeTags: jadeTags.slice(0, 2),
  });
  revealItem(item);
}

const METHODS: Readonly<Record<CraftMode, string>> = { plain: '', avoid: '避癖琢', follow: '俏色巧雕' };

function finished(jewel: WorkshopJewel, onDisplay: boolean): FinishedPiece {
  const { name, art = '', value, jade, dimImproved = [], dimApplied, craftMode, sourceName } = jewel;
  const parts = [
    jade.kindName,
    jade.colorName,
    jade.craft,
    jade.origin && `${jade.origin}料`,
    METHODS[craftMode],
    dimImproved.length > 0 && `**得古董灵韵：${dimImproved.join(' · ')} 更胜一筹**`,
  ];
  return {
    name,
    art,
    desc: parts.filter(Boolean).join(' · '),
    value,
    base: jewel.craftBase ?? value,
    dimMod: dimApplied?.dimMod ?? 0,
    tagMod: dimApplied?.tagMod ?? 0,
    floorHit: !!jewel.craftFloorHit,
    floorFrom: jewel.craftFloorFrom ?? 0,
    where: onDisplay ? 'hall' : 'warehouse',
    source: sourceName,
  };
}
