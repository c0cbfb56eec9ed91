// Entry of the lazy-loaded chunk for the platform services (`../door.ts`).
import { canPlayVideos, KXAdsExtra } from '../../page/ads';
import { viewChanged } from '../../record/changed';
import { blackBrief } from './brief';
import { mountTurnover } from './float';
import { startBreakReminders } from './rest';
import { migrateLegacyLoan, turnoverClaim } from './turnover';

export { onMyRank, onRankError, onRankPage, openRankModal, refreshRanks } from './ranks';
export { shareAntiqueCard } from './share-card';
export { openSponsorModal } from './sponsor';

/** Starts the break reminders, voids old loans and, if the phone app has videos, offers their rewards. */
export function startServices(): void {
  migrateLegacyLoan();
  setInterval(migrateLegacyLoan, 8000);
  startBreakReminders();
  if (!canPlayVideos()) return;
  Object.assign(KXAdsExtra, { turnoverClaim, blackBrief });
  mountTurnover();
  viewChanged();
}
