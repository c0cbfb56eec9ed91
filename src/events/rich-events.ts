import type { EventDef } from './fields';

/** A way to answer a show-off or a street event. */
export interface RichChoice {
  /** The sum stands in it as "¥…". */
  label: string;
  /** Free without one. */
  cost?: number;
  /** "skip": little or no outlay, "mid": an ordinary one, "big": a large one, which makes a name. */
  tier: 'big' | 'mid' | 'skip';
  result: string;
  /** Told when the cash is short. */
  poor?: string;
  /** A "skip" that is paid and told like any other. */
  street?: boolean;
}

export interface RichEvent extends EventDef {
  desc: string;
  /** The highlight that it follows: 大单, 稀世 or 升级. */
  beat?: string;
  /** The portrait of whom it is about. */
  face?: string;
  /** A picture of the place. */
  scene?: string;
  choices: readonly RichChoice[];
}
