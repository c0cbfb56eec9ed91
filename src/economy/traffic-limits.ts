/** Events on the street come only to a shop with more visitors a week than this. */
export const TRAFFIC_TRIGGER_BASE = 35;

/** Lost visitors come back one by one, in every week that divides by this. */
export const TRAFFIC_DECAY_WEEKS = 8;

/** The most visitors that a shop with this weekly cap can lose to the street. */
export const trafficLossCap = (base?: number): number =>
  Math.max(3, Math.round(Math.max(0, (base || 0) - 30) * 0.5));
