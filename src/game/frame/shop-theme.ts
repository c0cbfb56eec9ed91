import { state } from '../../record/state';
import { SHOP_LEVELS } from '../../shop/shop-levels.table';

/** Sets the CSS class of the shop's level: the fittings are gilded as the shop grows. */
export function applyShopTheme(): void {
  const level = state?.shopLv || 1;
  for (let n = 1; n <= SHOP_LEVELS.length; n++) document.body.classList.toggle(`shop-lv${n}`, n === level);
}
