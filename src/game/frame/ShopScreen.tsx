import { ApprCard } from '../../appraisal/ApprCard';
import { apprServices } from '../../appraisal/appr-services';
import { refreshReplicaVerdictV188 } from '../../appraisal/estimate';
import { custTitleOf } from '../../customers/arrive/presentation';
import type { Customer } from '../../customers/customer';
import { draw } from '../../page/draw';
import { Portrait, Sheet } from '../../page/parts';
import { game, perGame } from '../../record/state';
import { playMoment } from './moments';
import { ShopFront } from './ShopFront';
import { applyShopTheme } from './shop-theme';
import './shop-screen.css';

/** What the shop screen showed last. */
const shown = perGame(() => ({ week: 0, served: false }));

/** Plays an animation when a new week has begun or the last seller has left. */
function noteMoments(): void {
  const { day, customer } = game();
  if (shown.week && shown.week !== day) playMoment('week-begins');
  else if (shown.served && !customer) playMoment('last-guest-gone');
  Object.assign(shown, { week: day, served: !!customer });
}

/** Draws the shop: its front, the seller at the counter and the item for sale. */
export function renderShop(): void {
  applyShopTheme();
  const { customer } = game();
  refreshReplicaVerdictV188(customer);
  noteMoments();
  draw(
    'shopBody',
    <>
      <ShopFront />
      {customer ? (
        <>
          <Seller {...customer} />
          <ApprCard session={customer} context="shop" />
        </>
      ) : (
        <Sheet>
          <p class="shop-empty">本周客人已散，买卖做到头了。点下方「打烊·进入下周」歇业，下周再战。</p>
        </Sheet>
      )}
    </>,
  );
  if (customer) apprServices.counterDrawn?.();
}

const Seller = ({ name, portrait, special, spTitle, custTitle, arch, story }: Customer) => {
  const title = spTitle || custTitle || custTitleOf(arch);
  return (
    <section class={special ? 'sheet card seller lucky' : 'sheet card seller'}>
      <Portrait src={portrait} name={name} seal={special ? '贵客临门' : undefined} />
      <div class="grow">
        {title && <h3>{title}</h3>}
        <p>{story}</p>
      </div>
    </section>
  );
};
