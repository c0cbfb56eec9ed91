import { now } from '../core/clock';
import { afterFrame } from '../core/quiet';

const RECENT_TAP_MS = 1000;

/** Time of the player's last tap. Set to 0, it makes results wait behind an open dialog, until the next tap. */
export const lastTap = { at: Number.NEGATIVE_INFINITY };

/** Whether a result shown now answers a recent tap, rather than being reported by the game itself. */
export const wasTappedRecently = (): boolean => now() - lastTap.at < RECENT_TAP_MS;

/** Number of taps still being handled. */
let answering = 0;

/** Counts a tap as being handled for two frames: its result appears at once, or a frame later. */
export function tapped(): void {
  answering++;
  const answered = () => {
    answering--;
  };
  afterFrame(() => afterFrame(answered));
}

/** Whether an overlay opened now is the immediate answer to a tap. */
export const isHandlingTap = (): boolean => answering > 0;
