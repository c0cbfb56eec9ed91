import { type ArchetypeTag, mapArchetypes } from '../archetypes.table';

/**
 * Tags that are no kind of walk-in: the named guests, a swindler out of older saves,
 * and a face that only a rumour's seller wears.
 */
export type GuestTag = '特殊客' | '天价托' | '败家子';

/** The line under the seller's name. The two shills read like the sellers they pose as. */
export const CUST_TITLES: Record<ArchetypeTag | Exclude<GuestTag, '特殊客'>, string> = {
  ...mapArchetypes(({ title }) => title),
  天价托: '同行走货，开口就是行情',
  败家子: '家底败得差不多了，见钱就松手',
};
