import { itemImg } from '../../../items/catalogue/picture';
import { dimStateObj, dimStates } from '../../../items/condition';
import { DIMS } from '../../../items/dims.table';
import type { ConditionState, Item } from '../../../items/item';
import { busyItemIds } from '../../../items/places';
import { itemSellPrice } from '../../../items/price/sell-price';
import type { GameState } from '../../../record/state';
import type { FeedableAntique } from '../../fields';

/** Antiques that can be fed to a stone: genuine, identified, not locked or in use, not fed before, not carved here. */
export function feedable(save: GameState): FeedableAntique[] {
  const held = busyItemIds(save);
  return save.inv
    .filter(
      ({ id, known, authentic, locked, dsDrained, dsJewel }) =>
        known && authentic && !locked && !dsDrained && !dsJewel && !held.has(id),
    )
    .map((item) => new Antique(item));
}

/** Value of an antique after it was fed to a stone. */
export const drainedValue = (value: number): number => Math.max(1, Math.round(value / 1000));

/** Computes its values on demand: a warehouse holds hundreds of antiques, and a screen shows few. */
class Antique implements FeedableAntique {
  // Declared only: in old web views, initialised class fields make an object ten times slower to create.
  declare drained: boolean;
  declare fedTo?: string;
  declare private price?: number;
  declare private readonly item: Item;

  constructor(item: Item) {
    this.item = item;
    this.drained = false;
  }

  get id() {
    return this.item.id;
  }
  get name() {
    return this.item.name;
  }
  get cat() {
    return this.item.cat;
  }
  get era() {
    return this.item.era;
  }
  get art() {
    return itemImg(this.item);
  }
  get dims() {
    return dimsOf(this.item);
  }
  get originalValue() {
    this.price ??= itemSellPrice(this.item).price;
    return this.price;
  }
  get value() {
    return this.drained ? drainedValue(this.originalValue) : this.originalValue;
  }
}

/** An item's true condition, whatever the player has read; the best state where none is set. */
export const dimsOf = ({ dims }: Pick<Item, 'dims'>): Record<string, ConditionState> =>
  Object.fromEntries(
    DIMS.map((dim) => [
      dim,
      (dimStateObj(dim, dims?.[dim]?.trueState) ?? dimStates(dim)[0]) as ConditionState,
    ]),
  );

/** Marks an antique as fed to a stone. It stays where it is, and no restoration brings its value back. */
export function drain(item: Item, { value, originalValue, fedTo }: FeedableAntique): void {
  Object.assign(item, {
    dsDrained: true,
    dsOriginalName: item.name,
    dsOriginalValue: originalValue,
    dsFedTo: fedTo,
    name: `${item.name}【灵韵已散】`,
    fixedSell: value,
    trueValue: value,
    genuineValue: value,
  });
  if (item.damage261) Object.assign(item.damage261, { originalTrue: value, originalGenuine: value });
}
