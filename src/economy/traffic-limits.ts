/** Traffic events (visitors lost or gained) only happen to a shop with more visitors a week than this. */
export const TRAFFIC_TRIGGER_BASE = 35;

/** One lost visitor comes back every this many weeks. */
export const TRAFFIC_DECAY_WEEKS = 8;

/** The most visitors that a shop with this weekly cap can lose to the street. */
export const trafficLossCap = (base?: number): number =>
  Math.max(3, Math.round(Math.max(0, (base || 0) - 30) * 0.5));
