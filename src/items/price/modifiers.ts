import { clamp } from '../../core/chance';
import { isRealWorld, rw257SaleMul } from '../../money/realworld';
import { CONTACTS } from '../../people/contacts.table';
import { bgPerks } from '../../people/origins';
import { state } from '../../record/state';
import { shopSellMul } from '../../shop/shop';
import { gallerySetBonus } from '../catalogue/gallery-sets';
import { dimStateMod, dimStateTone } from '../condition';
import { DIMS } from '../dims.table';
import type { Item } from '../item';
import { rwDimModOf } from './rw-condition';
import { repEff } from './standing';

const friendship = (contact: string): number => state?.contacts?.[contact]?.friend ?? 0;

/** Contacts who appraise one category. Leaves out the master appraiser, who dates items of every category. */
const EXPERTS = Object.entries(CONTACTS).flatMap(([id, { appr }]) =>
  appr && appr.dim !== '年代' ? { id, cat: appr.cat } : [],
);

/** Price bonus from befriended experts of the item's category, up to 0.5. */
export function apprFriendSellBonus(item: Pick<Item, 'cat'>): number {
  let sum = 0;
  for (const { id, cat } of EXPERTS) if (cat === item.cat) sum += friendship(id) * 0.05;
  return Math.min(0.5, sum);
}

/** Factor on an item's value from the week's market, the shop and its contacts. */
export function sellMulBase(item: Pick<Item, 'cat' | 'endorsedBy'>): number {
  const { cat } = item;
  let mul = (state?.market ?? 1) * (1 + repEff() * 0.004);
  mul += shopSellMul() + apprFriendSellBonus(item);
  if (state?.decor?.counter) mul += 0.03;
  mul += gallerySetBonus(cat) + (bgPerks().sellMulBonus ?? 0);

  const wang = friendship('wang');
  if (wang >= 1) mul += (CONTACTS.wang?.sellBonus ?? 0) * (1 + (wang - 1) * 0.1);
  if (friendship('david') >= 1 && (cat === '玉器' || cat === '杂项')) mul *= CONTACTS.david?.sellMul ?? 1;
  if (friendship('lin') >= 1 && (cat === '玉器' || cat === '瓷器')) mul *= CONTACTS.lin?.sellMul ?? 1;

  // Added after the dealers' factors, so they don't multiply it. `rw257SaleMul` comes last: it limits the total.
  if (item.endorsedBy) mul += 0.15;
  return rw257SaleMul(item, mul);
}

/** Price offset from the experts' verdicts: -0.8 to +0.9. */
export function tagModOf(item: Pick<Item, 'tags'>): number {
  let sum = 0;
  for (const tag of item.tags ?? []) {
    if (typeof tag === 'object' && !tag.displayOnly && typeof tag.mod === 'number') sum += tag.mod;
  }
  return clamp(sum, -0.8, 0.9);
}

/** Price offset from the true condition, in the current economy. */
export function dimModOf(item: Pick<Item, 'cat' | 'dims'>): number {
  if (!item.dims) return 0;
  if (isRealWorld()) return rwDimModOf(item);
  const sum = DIMS.reduce((offset, dim) => offset + dimStateMod(dim, item.dims?.[dim]?.trueState), 0);
  return clamp(sum, -0.85, 1.6);
}

/** Value of a fake as decoration: a small share of `genuineValue`, more when it is well made. */
export function replicaResidualBaseV188(
  item: Pick<Item, 'genuineValue' | 'trueValue' | 'fakeValue' | 'dims'>,
): number {
  const ref = item.genuineValue || item.trueValue || 0;
  if (ref <= 0 || !DIMS.some((dim) => item.dims?.[dim]?.trueState)) return item.fakeValue ?? 25;
  const count = { good: 0, mid: 0, bad: 0 };
  for (const dim of DIMS) count[dimStateTone(dim, item.dims?.[dim]?.trueState)]++;
  const craft = 0.35 + 0.16 * count.good - 0.09 * count.bad + 0.04 * count.mid;
  return Math.round(ref * 0.02 * clamp(craft, 0.3, 1.2));
}
