/** A row of the catalogue, or a template of the same shape that a feature builds for its own item. */
export interface ItemTemplate {
  name: string;
  cat: string;
  /** The genuine value before any scaling, in whole yuan. */
  minV: number;
  maxV: number;
  /** The value range of a fake, lowest and highest. */
  fakeBase?: readonly [number, number];
  era: readonly string[];
  jade?: boolean;
  /** Picture path. */
  art?: string;
  /** A national treasure. */
  xs?: boolean;
  desc?: string;
  intro?: string;
  unique?: boolean;
  gupin?: boolean;
  tombGrade?: string;
}

export interface ItemTrait {
  key: string;
  name: string;
  good: boolean;
  /** Factor on the item's value. */
  mul: number;
  desc: string;
}

export type Tone = 'good' | 'mid' | 'bad';

/** A possible state of a condition dimension. */
export interface ConditionState {
  id: string;
  label: string;
  tone: Tone;
  mod: number;
}

/** One dimension of an item's condition: its true state and what the player has read. */
export interface DimState {
  trueState: string | null;
  playerState: string | null;
  seen: boolean;
  /** Reliability of the reading, up to 1. */
  rel?: number;
}

export type Dims = Record<string, DimState>;

/** What an expert or an event said about an item. */
export interface Verdict {
  /** Who gave it: a contact's id, "dim:真伪" for the master appraiser, "奇遇" for an event. */
  by?: string;
  name?: string;
  soft?: string;
  kind?: 'good' | 'bad';
  label?: string;
  /** Offset on the sale price: 0.26 is +26 %. */
  mod?: number;
  from?: string;
  /** The effect is already part of the item's value. */
  displayOnly?: boolean;
}

/** A verdict, or a text badge that doesn't affect the price. */
export type ApprTag = string | Verdict;

/**
 * One antique, in exactly one container at a time. Each room declares its own item fields, as it does for `GameState`.
 */
export interface Item {
  id: string;
  name: string;
  cat: string;
  /** A copy of the template it was made from. */
  type: ItemTemplate;
  authentic: boolean;
  /** The genuine value; 0 for every fake. */
  trueValue: number;
  /** Reference value for pricing fakes and forgeries. Genuine items have one, too. */
  genuineValue: number;
  /** The era it appears to be from; `trueEra` is the real one. */
  era: string;
  /** The price paid. */
  buy: number;
  /** The player knows whether it is genuine. */
  known: boolean;
  /** Created under the current price rules. */
  econV2?: boolean;
  /** The factor that a purchase at the counter applies to the value. */
  cond: number;
  /** Of doubtful provenance. */
  risky: boolean;
  traits: ItemTrait[];

  trueEra?: string;
  dims?: Dims;
  clueUsed?: Record<string, true>;
  eraDetermined?: string | null;
  tags?: ApprTag[];
  endorsedBy?: string | null;

  /** The week of its first acquisition. */
  gotDay?: number;
  /** The value is final: a purchase doesn't apply `cond` again. */
  valueSettled?: boolean;
  customerReference?: number;
  fakeValue?: number;
  actualPrice?: number;
  endorsed?: string | null;

  /** The player locked it against sale and other disposal. */
  locked?: boolean;
  /** A known fake turned into a forgery. */
  forged?: boolean;
  /** One of a kind. */
  relic?: boolean;
  unique?: boolean;
  tombGrade?: string;
  /** Where it was found, and a line about it. */
  tombName?: string;
  tombDetail?: string;
  /** How the player got it, as display text. */
  source?: string;
  /** Overrides the template's picture. */
  art?: string;

  // Fields set by sales channels and side games that affect the price.
  /** Fixed sale price, used instead of the computed one. */
  fixedSell?: number;
  /** Maximum hammer price at an auction. */
  auctionCap?: number;
  /** Maximum sale price. */
  specialSellCap?: number;
  /** A jade piece of the stone workshop. */
  dsJewel?: boolean;
  /** The forging level at which it was forged. */
  forgeLv?: number;
  /** A forgery that was exposed at an auction. */
  auctionFlopped?: boolean;
  /** What the shop manager adds to its price, as a share. */
  mgrBonus?: number;
  /** A legendary tour multiplied its value. */
  legendTenfold?: boolean;
  /** Bought at the night auction. */
  fromNight?: boolean;
}
