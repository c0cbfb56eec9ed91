import { eraBonus } from '../../appraisal/estimate';
import { attempt } from '../../core/attempt';
import { chance, rand } from '../../core/chance';
import { ITEM_DB_NONXS } from '../../items/catalogue/catalogue';
import { initDims } from '../../items/condition';
import { FW261 } from '../../items/fw261';
import type { Item, ItemTemplate } from '../../items/item';
import { genuineValOf, pickItemEra, rollStateId } from '../../items/make';
import { goodTierBoost, goodTierFloor } from '../../items/price/good-tiers';
import { baseRangeFor, valueMul } from '../../items/price/range';
import { rollTraits, traitMul } from '../../items/traits';
import { isRealWorld, rw257Mid } from '../../money/realworld';
import { pickNoRepeat } from '../../record/no-repeat';
import { game } from '../../record/state';
import { customerCashTrueCapV219, repItemCap } from './budget';
import { offeredItem } from './offered-item';

/** What decides which items a walk-in may bring. */
export interface ItemCriteria {
  authentic: boolean;
  /** The item's value isn't limited by the player's cash. */
  heavy: boolean;
  /** The seller prices the item as genuine, and asks at most `budget`. */
  asReal: boolean;
  budget: number;
  /** An invited collector, who brings one of the most valuable 40 % of the items. */
  invited: boolean;
}

const DAMAGE_CHANCE = 0.22;

const BY_VALUE = [...ITEM_DB_NONXS].sort((a, b) => a.minV + a.maxV - (b.minV + b.maxV));

/** Items that the walk-in may bring, cheapest first. */
export function eligibleTemplates({ heavy, asReal, budget, invited }: ItemCriteria): readonly ItemTemplate[] {
  const growth = valueMul();
  const famed = repItemCap(game().rep) * growth;
  const payable = customerCashTrueCapV219() / (isRealWorld() ? 1 : growth * 1.2);
  const ceiling = heavy ? famed : Math.min(famed, Math.max(3500, Math.round(payable)));

  let goods = BY_VALUE.filter((template) => rw257Mid(template) <= ceiling);
  const floor = heavy ? goodTierFloor() : 0;
  const weighty = goods.filter((template) => rw257Mid(template) >= floor);
  if (weighty.length >= 12) goods = weighty;
  if (goods.length < 10) goods = BY_VALUE.slice(0, 10);
  if (asReal) {
    const within = goods.filter((template) => baseRangeFor(template)[0] <= budget * 1.5);
    if (within.length) goods = within;
  }
  return invited ? goods.slice(Math.floor(goods.length * 0.6)) : goods;
}

/** Creates one of these items with a random era, condition and traits, and sometimes with damage. */
export function createWalkInItem(goods: readonly ItemTemplate[], { authentic, heavy }: ItemCriteria): Item {
  const { rep } = game();
  const template = pickNoRepeat(goods, 'item', 12) as ItemTemplate;
  const traits = rollTraits();
  const cond = rand(0.7, 1);
  const era = pickItemEra(template);
  const fame = 1 + Math.log(1 + rep * 0.01);
  const factors = (1 + eraBonus(era)) * fame * traitMul(traits) * cond * goodTierBoost();
  let value = Math.round(rand(...baseRangeFor(template)) * factors);
  const most = customerCashTrueCapV219();
  if (!heavy && value > most) value = Math.round(most * rand(0.55, 0.95));
  value = Math.max(30, value);

  const dims = initDims();
  const age = dims.年代;
  if (age) age.trueState = rollStateId('年代', authentic, true);
  const fake = () => Math.round(genuineValOf(template, { assumeFake: true, traits, rep }) * cond);
  const made = { authentic, era, cond, traits, dims };
  const item = offeredItem(template, authentic ? value : fake(), value, made);
  attempt(
    '来货伤况',
    () => authentic && FW261.canDamage(item) && chance(DAMAGE_CHANCE) && FW261.applyDamage(item),
  );
  return item;
}
