// What the services' door opens on.
import { canPlayVideos, KXAdsExtra } from '../../page/ads';
import { viewChanged } from '../../record/changed';
import { blackBrief } from './brief';
import { mountTurnover } from './float';
import { startBreakReminders } from './rest';
import { migrateLegacyLoan, turnoverClaim } from './turnover';

export { onMyRank, onRankError, onRankPage, openRankModal, refreshRanks } from './ranks';
export { shareAntiqueCard } from './share-card';
export { openSponsorModal } from './sponsor';

/** Offers the rewards for which the phone app has videos, and looks after old loans. */
export function startServices(): void {
  migrateLegacyLoan();
  setInterval(migrateLegacyLoan, 8000);
  startBreakReminders();
  if (!canPlayVideos()) return;
  Object.assign(KXAdsExtra, { turnoverClaim, blackBrief });
  mountTurnover();
  viewChanged();
}
