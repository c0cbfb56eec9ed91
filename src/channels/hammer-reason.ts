import { fmtMoney } from '../core/money';
import { CHANNEL_BAND, RW_CHANNEL_BAND } from '../items/price/bands';
import { raisedBy } from '../items/price/modifiers';
import { isRealWorld } from '../money/realworld';
import { auctionGradeRange } from './auction-quote';
import { venueOf } from './auction-terms';
import type { Consignment } from './fields';

function factor(name: string, times: number): string | false {
  const shown = Number(times.toFixed(2));
  return shown !== 1 && `${name} ×${shown}`;
}

/** In one line what made a lot's price: the counter's, and what condition, hall, bidders and band did to it. */
export function hammerReason(
  { item, venue, buzz }: Pick<Consignment, 'item' | 'venue' | 'buzz'>,
  direct: number,
  bid: number,
  commission: number,
  proceeds: number,
): string {
  const { name, ceil } = venueOf(venue);
  const [grade] = auctionGradeRange(item);
  const interest = 1 + (Number(buzz) || 0);
  const [, most] = (isRealWorld() ? RW_CHANNEL_BAND : CHANNEL_BAND).auction;
  // The real world's quote has been rounded down to the band already.
  const capped = proceeds >= Math.round(direct * most) - 1;
  const made =
    proceeds > bid - commission
      ? ['拍卖行保底，不低于直接出货']
      : [
          factor('品相', grade),
          factor(name, ceil),
          factor('预展关注', interest),
          capped
            ? `到手封顶 ×${most}`
            : bid === item.auctionCap
              ? `这件最高拍到 ${fmtMoney(bid)}`
              : factor('场上冷热', bid / (direct * grade * ceil * interest)),
        ];
  const friends = raisedBy(item);
  return [`直接出货 ${fmtMoney(direct)}${friends && `（${friends}）`}`, ...made].filter(Boolean).join(' · ');
}
