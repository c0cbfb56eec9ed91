import { results } from '../page/feedback';
import { openPart } from '../page/late';
import { state } from '../record/state';

type Family = typeof import('./late/family');

let family: Family | undefined;

/** Fetches the family's album and the manager's papers; they come while the player looks at the title page. */
export async function loadFamily(): Promise<Family> {
  family ??= await import('./late/family');
  return family;
}

/** Does something there: at once, or as soon as it has been fetched. */
function inFamily(run: (family: Family) => void): void {
  if (family) run(family);
  else openPart(loadFamily, run);
}

/** Opens the family's album. */
export const openWealthModal = (): void => inFamily((part) => part.openWealthModal());

/** Opens what the player tells his shop manager. */
export const openShopMgrPanel = (): void => inFamily((part) => part.openShopMgrPanel());

/** Lets the manager's report of the week wait its turn among the week's dialogs. */
export function showWeekReport(): void {
  if (family) {
    family.mgrShowLastReport();
    return;
  }
  const record = state;
  loadFamily().then(
    (part) => {
      if (state !== record) return;
      results.lastTap = 0;
      part.mgrShowLastReport();
    },
    (error) => console.error('[看店日报]', error),
  );
}
