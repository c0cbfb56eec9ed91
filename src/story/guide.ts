import { openPart } from '../page/late';

/** Opens the shopkeeper's primer. */
export const openGuide = (): void =>
  openPart(
    () => import('./late/guide'),
    ({ openGuide }) => openGuide(),
  );
