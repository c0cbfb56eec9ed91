import type { EventDef } from './fields';

/** Something that keeps visitors away, or brings them. */
export interface TrafficEvent extends EventDef {
  id: string;
  icon: string;
  desc: string;
  /** Who stands in the door, or what is seen of the street: a picture without path and ending. */
  who?: string;
  view?: string;
  choices: readonly TrafficChoice[];
}

export interface TrafficChoice {
  label: string;
  result: string;
  /** The typical loss of visitors a week, 1 to 5; the real one lies up to 1 beside it. */
  loss?: number;
  /** Lost visitors who find their way back, and extra ones for some weeks. */
  gain?: number;
  temp?: number;
  weeks?: number;
}

/** A way to buy oneself out of a loss. */
export interface TrafficRescue {
  label: string;
  /** Its price for a shop without a name. */
  cash?: number;
  /** What it can't prevent; mostly nothing when absent. */
  loss?: number;
  result?: string;
}
