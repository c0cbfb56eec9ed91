import { latePart } from '../page/late';

/** The people of the street, and the ways out of an empty purse; they come while the player stands at his counter. */
export const inTheStreet = latePart(() => import('./late/street-part'));

/** Offers the ways out of an empty purse. */
export const showRescue = (): void => inTheStreet((part) => part.showRescue());

/** Tells how business goes in the real world, and who lives in the street. */
export const openStreetGuide = (): void => inTheStreet((part) => part.openStreetGuide());
