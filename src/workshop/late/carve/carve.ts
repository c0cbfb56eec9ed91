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

/** The least that a piece of this material is worth. */
const craftFloor = (materialValue: number): number => Math.round(materialValue * RUVE_CONFIG.craftFloorRatio);

/** What a piece may turn out to be worth. */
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
  /** What it is made of; what stands between ** is emphasised. */
  desc: string;
  value: number;
  /** The value before its condition was known, and what condition and verdicts did to it. */
  base: number;
  dimMod: number;
  tagMod: number;
  /** Its condition was so poor that it is worth only its material. */
  floorHit: boolean;
  floorFrom: number;
  where: 'hall' | 'warehouse';
  /** The stone's name. */
  source: string;
}

/** Every piece begins as the plainest one of the catalogue. */
const template = (): ItemTemplate =>
  itemDbByName('翡翠平安扣') ?? (ITEM_DB.find(({ cat }) => cat === '玉器') as ItemTemplate);

/** Young jade says so; only a piece that is perfect in everything passes for an old one. */
const NEW_JADE = '当代制玉';
const oldEraOf = ({ era }: ItemTemplate): string | undefined => era.find((name) => name !== '现代');

/**
 * Has the material in hand carved into a piece, which goes on display where there is room, else into the warehouse.
 * Nothing is paid before its picture is there.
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
  // Its value is known only now: what it pushed out for the moment comes back first.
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

/** The antiques that the stone was fed show: dimension by dimension the piece may turn out good. */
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

/** Its condition settles the price for good, which never falls below that of the material. */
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

/** Makes a plain jade piece the one that was carved. */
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
