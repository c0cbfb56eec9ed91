import { now } from '../core/clock';

const JUST_TAPPED = 1000;

/** When the player last touched the screen. 0 makes what the game tells until his next touch wait its turn. */
export const lastTap = { at: Number.NEGATIVE_INFINITY };

/** Whether what is told now answers a tap; else the game speaks by itself. */
export const answersTap = (): boolean => now() - lastTap.at < JUST_TAPPED;
