import { latePart } from '../page/late';

/** The rescue dialog and the street guide: a lazy-loaded chunk, fetched ahead while the player is idle. */
export const inTheStreet = latePart(() => import('./late/street-part'));

/** Opens the rescue dialog for a shop in danger. */
export const showRescue = (): void => inTheStreet((part) => part.showRescue());

/** Opens the guide to the real-world economy and the people of the street. */
export const openStreetGuide = (): void => inTheStreet((part) => part.openStreetGuide());
