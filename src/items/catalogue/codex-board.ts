import { today } from '../../core/clock';
import { type TapTapBridge, tapTapBridge } from '../../host/app';
import { isRealWorld } from '../../money/realworld';
import { state } from '../../record/state';

/**
 * The store platform, when this game takes part in its leaderboards: only a real-world save does, for a player
 * who is logged in. Most boards also ask for a medal of gratitude earned today.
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
