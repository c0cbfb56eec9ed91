import { today } from '../../core/clock';
import { type TapTapBridge, tapTapBridge } from '../../host/app';
import { isRealWorld } from '../../money/realworld';
import { state } from '../../record/state';

/**
 * Returns the store platform if this game may submit to its leaderboards: only real-world saves can, and the player
 * must be logged in. Most boards also require a gratitude medal earned today.
 */
export function leaderboardHost({ medal = true } = {}): Partial<TapTapBridge> | undefined {
  const medalToday = state?.gratitudeDate === today() && (state.gratitudeDay ?? 0) > 0;
  if (!isRealWorld() || (medal && !medalToday)) return undefined;
  const platform = tapTapBridge();
  return String(platform.isLoggedIn?.()) === 'true' ? platform : undefined;
}

const whole = (score: number): number => Math.max(0, Math.round(score));

export const submitCodex = (score: number): void => void leaderboardHost()?.submitCodex?.(whole(score));
export const submitNetWorth = (score: number): void => void leaderboardHost()?.submitNetWorth?.(whole(score));
