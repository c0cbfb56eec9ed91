import type { EventDef } from './fields';

/** An event that costs the shop visitors, or brings some. */
export interface TrafficEvent extends EventDef {
  id: string;
  icon: string;
  desc: string;
  /** The person in the doorway, or the view of the street: a file name without path and extension. */
  who?: string;
  view?: string;
  choices: readonly TrafficChoice[];
}

export interface TrafficChoice {
  label: string;
  result: string;
  /** The typical number of weekly visitors lost, 1 to 5; the actual one differs by 1 at most. */
  loss?: number;
  /** Lost visitors who return for good; extra ones, and for how many weeks. */
  gain?: number;
  temp?: number;
  weeks?: number;
}

/** An option to pay instead of losing visitors. */
export interface TrafficRescue {
  label: string;
  /** The price for a shop without reputation. */
  cash?: number;
  /** The typical loss that remains; without it mostly none. */
  loss?: number;
  result?: string;
}
