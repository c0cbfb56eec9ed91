import { clamp, pickWeighted } from '../core/chance';
import type { Item, ItemTemplate } from '../items/item';
import { own } from '../record/shape';
import { type DamageLevel, DMG_LEVELS, damagesOf, MAT_OF, type Material } from './damage.table';
import { pick, rand } from './luck';

/** Enough of an object to tell what it is made of: some carry name and category only in their template. */
type Thing = Partial<Pick<Item, 'name' | 'cat' | 'damage261'>> & { type?: Partial<ItemTemplate> };

/** What a thing is called and what it is. */
export const matOf = (item: Thing | null | undefined): { name: string; cat: string } => ({
  name: item?.name || item?.type?.name || '',
  cat: item?.cat || item?.type?.cat || '',
});

export const matKind = (item: Thing | null | undefined): Material => own(MAT_OF, matOf(item).cat) ?? 'misc';

/** Whatever has a category can break, and be mended. */
export const canDamage = (item: Thing | null | undefined): boolean => !!matOf(item).cat;

const MID = DMG_LEVELS[1];

/** How badly a thing is hurt. Damages from the country don't say, and count as the middle one. */
export const dmgLevelOf = (item: Thing | null | undefined): DamageLevel =>
  DMG_LEVELS.find(({ id }) => id === item?.damage261?.level) ?? MID;

export const rollDamageLevel = (): DamageLevel => pickWeighted(DMG_LEVELS, ({ w }) => w, rand()) ?? MID;

export const dmgNameOf = (item: Thing): string => pick(damagesOf(matOf(item).name, matKind(item)));

/** Breaks a thing, once in its life: its values fall to the share that is still intact. Answers whether it broke. */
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
