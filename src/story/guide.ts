import { openPart } from '../page/late';

/** Opens the tutorial. */
export const openGuide = (): void =>
  openPart(
    () => import('./late/guide'),
    ({ openGuide }) => openGuide(),
  );
