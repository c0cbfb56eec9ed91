import { now } from '../core/clock';
import { afterFrame } from '../core/quiet';

const RECENT_TAP_MS = 1000;

/** When the player last touched the screen. 0 makes what the game tells until his next touch wait its turn. */
export const lastTap = { at: Number.NEGATIVE_INFINITY };

/** Whether what is told now answers a tap; else the game speaks by itself. */
export const wasTappedRecently = (): boolean => now() - lastTap.at < RECENT_TAP_MS;

/** Taps that the page is still answering. */
let answering = 0;

/** A tap is done. What it asked for comes at once, or a frame later. */
export function tapped(): void {
  answering++;
  const answered = () => {
    answering--;
  };
  afterFrame(() => afterFrame(answered));
}

/** Whether what comes up now is the page's first answer to a tap. */
export const isHandlingTap = (): boolean => answering > 0;
