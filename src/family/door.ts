import { lastTap } from '../page/last-tap';
import { latePart } from '../page/late';
import { state } from '../record/state';

/** The family album and the manager's screens, in a lazy-loaded chunk that is prefetched while the player is idle. */
export const inFamily = latePart(() => import('./late/family-part'));

/** Opens the family album. */
export const openWealthModal = (): void => inFamily((part) => part.openWealthModal());

/** Opens the shop manager's settings. */
export const openShopMgrPanel = (): void => inFamily((part) => part.openShopMgrPanel());

/** Queues the manager's weekly report among the week's other dialogs. */
export function showWeekReport(): void {
  const family = inFamily.there();
  if (family) {
    family.mgrShowLastReport();
    return;
  }
  const record = state;
  inFamily.load().then(
    (part) => {
      if (state !== record) return;
      lastTap.at = 0;
      part.mgrShowLastReport();
    },
    (error) => console.error('[看店日报]', error),
  );
}
