import { fmtMoney } from '../core/money';
import { CHANNEL_BAND, RW_CHANNEL_BAND } from '../items/price/bands';
import { isRealWorld } from '../money/realworld';
import { auctionGradeRange } from './auction-quote';
import { venueOf } from './auction-terms';
import type { Consignment } from './fields';

const factor = (name: string, times: number): string | false =>
  times !== 1 && `${name} ×${Number(times.toFixed(2))}`;

/** In one line what made a lot's price: the counter's, and what condition, hall and band did to it. */
export function hammerReason(
  { item, venue, buzz }: Pick<Consignment, 'item' | 'venue' | 'buzz'>,
  direct: number,
  bidLeft: number,
  proceeds: number,
): string {
  const { name, ceil } = venueOf(venue);
  const [, most] = (isRealWorld() ? RW_CHANNEL_BAND : CHANNEL_BAND).auction;
  const made =
    proceeds > bidLeft
      ? ['拍卖行保底，不低于直接出货']
      : [
          factor('品相', auctionGradeRange(item)[0]),
          factor(name, ceil),
          factor('预展关注', 1 + (Number(buzz) || 0)),
          // The real world's quote has been rounded down to the band already.
          proceeds >= Math.round(direct * most) - 1 && `到手封顶 ×${most}`,
        ];
  return [`直接出货 ${fmtMoney(direct)}`, ...made].filter(Boolean).join(' · ');
}
