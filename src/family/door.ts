import { lastTap } from '../page/last-tap';
import { latePart } from '../page/late';
import { state } from '../record/state';

/** The family's album and the manager's papers; they come while the player stands at his counter. */
export const inFamily = latePart(() => import('./late/family-part'));

/** Opens the family's album. */
export const openWealthModal = (): void => inFamily((part) => part.openWealthModal());

/** Opens what the player tells his shop manager. */
export const openShopMgrPanel = (): void => inFamily((part) => part.openShopMgrPanel());

/** Lets the manager's report of the week wait its turn among the week's dialogs. */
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
