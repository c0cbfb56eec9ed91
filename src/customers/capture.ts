import { clamp } from '../core/chance';

/** The chance that a forgery is seized when it is sold openly at this price. */
export const forgeCaptureP = (price: number): number => clamp(0.18 + price / 200_000, 0.18, 0.24);

/** The chance that a forgery is seized when it goes through the back alley. */
export const fenceCaptureP = (price: number): number => clamp(0.03 + price / 1_500_000, 0.03, 0.06);
