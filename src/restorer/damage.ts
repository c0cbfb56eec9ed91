import { clamp, pickWeighted } from '../core/chance';
import type { Item, ItemTemplate } from '../items/item';
import { own } from '../record/shape';
import { type DamageLevel, DMG_LEVELS, damagesOf, MAT_OF, type Material } from './damage.table';
import { pick, rand } from './luck';

/** The fields that tell an item's material; some items have name and category only in their template. */
type Thing = Partial<Pick<Item, 'name' | 'cat' | 'damage261'>> & { type?: Partial<ItemTemplate> };

/** An item's name and category. */
export const matOf = (item: Thing | null | undefined): { name: string; cat: string } => ({
  name: item?.name || item?.type?.name || '',
  cat: item?.cat || item?.type?.cat || '',
});

export const matKind = (item: Thing | null | undefined): Material => own(MAT_OF, matOf(item).cat) ?? 'misc';

/** Whether an item can be damaged and restored: all that have a category. */
export const canDamage = (item: Thing | null | undefined): boolean => !!matOf(item).cat;

const MID = DMG_LEVELS[1];

/** An item's damage level. Items from buying trips have none, and count as the middle one. */
export const dmgLevelOf = (item: Thing | null | undefined): DamageLevel =>
  DMG_LEVELS.find(({ id }) => id === item?.damage261?.level) ?? MID;

export const rollDamageLevel = (): DamageLevel => pickWeighted(DMG_LEVELS, ({ w }) => w, rand()) ?? MID;

export const dmgNameOf = (item: Thing): string => pick(damagesOf(matOf(item).name, matKind(item)));

/** Damages an item, at most once: its values fall to the share that is left intact. Returns whether it was damaged. */
export function applyDamage(item: Item | null | undefined, ratio?: number): boolean {
  if (!item || item.damage261 || !canDamage(item)) return false;
  const { id, name: levelName, lo, hi } = rollDamageLevel();
  const asked = Number(ratio);
  const share = clamp(Number.isFinite(asked) && asked > 0 ? asked : lo + rand() * (hi - lo), 0.3, 0.88);
  const originalTrue = item.trueValue || 0;
  const originalGenuine = item.genuineValue || 0;
  item.damage261 = {
    name: dmgNameOf(item),
    level: id,
    levelName,
    originalTrue,
    originalGenuine,
    ratio: share,
    treated: false,
    advised: false,
  };
  item.trueValue = Math.round(originalTrue * share);
  item.genuineValue = Math.round(originalGenuine * share);
  return true;
}
