import type { EventDef } from './fields';

/** A choice in a show-off or an everyday event. */
export interface RichChoice {
  /** Contains the sum as "¥…". */
  label: string;
  /** Free without one. */
  cost?: number;
  /** "skip": little or no cost; "mid": an ordinary one; "big": a large one, which makes the player known. */
  tier: 'big' | 'mid' | 'skip';
  result: string;
  /** The text if the cash doesn't suffice. */
  poor?: string;
  /** A "skip" that is paid for and has its own result text, like any other choice. */
  street?: boolean;
}

export interface RichEvent extends EventDef {
  desc: string;
  /** The highlight that triggers it: 大单, 稀世 or 升级. */
  beat?: string;
  /** The portrait of the person it is about. */
  face?: string;
  /** A picture of the place. */
  scene?: string;
  choices: readonly RichChoice[];
}
