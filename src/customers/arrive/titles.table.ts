import { type ArchetypeTag, mapArchetypes } from '../archetypes.table';

/** Tags without an archetype: special guests, a swindler from older saves, and one used only for rumours. */
export type GuestTag = '特殊客' | '天价托' | '败家子';

/** Subtitle under the seller's name. Those of the two shills match the sellers they pose as. */
export const CUST_TITLES: Record<ArchetypeTag | Exclude<GuestTag, '特殊客'>, string> = {
  ...mapArchetypes(({ title }) => title),
  天价托: '同行走货，开口就是行情',
  败家子: '家底败得差不多了，见钱就松手',
};
