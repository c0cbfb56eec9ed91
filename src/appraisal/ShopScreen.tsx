import { ShopFront } from '../economy/ShopFront';
import { applyShopTheme } from '../economy/shop-theme';
import { draw } from '../shell/draw';
import { Portrait, Sheet } from '../shell/parts';
import { game } from '../state/state';
import './shop-screen.css';

/** Draws the shop: its front, and who stands at the counter. */
export function renderShop(): void {
  applyShopTheme();
  const { customer } = game();
  draw(
    'shopBody',
    <>
      <ShopFront />
      {customer ? (
        <section class="sheet card seller">
          <Portrait src={customer.portrait} name={customer.name} />
          <p class="grow">{customer.story}</p>
        </section>
      ) : (
        <Sheet>
          <p class="shop-empty">本周客人已散，买卖做到头了。点下方「打烊·进入下周」歇业，下周再战。</p>
        </Sheet>
      )}
    </>,
  );
}
