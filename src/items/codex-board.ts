import { today } from '../core/clock';
import { tapTapBridge } from '../host/app';
import { isRealWorld } from '../money/realworld';
import { state } from '../record/state';

/**
 * Sends the catalogue score to the store platform's leaderboard. It takes part only from a real-world
 * save, for a player who is logged in and earned a gratitude medal today.
 */
export function submitCodex(score: number): void {
  const medalToday = state?.gratitudeDate === today() && (state.gratitudeDay ?? 0) > 0;
  if (!isRealWorld() || !medalToday) return;
  const platform = tapTapBridge();
  if (String(platform.isLoggedIn?.()) === 'true') platform.submitCodex?.(Math.max(0, Math.round(score)));
}
