/** One row of the catalogue, or a template of the same shape that a feature builds for its own object. */
export interface ItemTemplate {
  name: string;
  cat: string;
  /** The genuine value before any scaling, in whole yuan. */
  minV: number;
  maxV: number;
  /** The value of a fake of this object, from and to. */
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
  /** Multiplies the value of the object that has the trait. */
  mul: number;
  desc: string;
}

export type Tone = 'good' | 'mid' | 'bad';

/** One of the states that a dimension of condition can be in. */
export interface ConditionState {
  id: string;
  label: string;
  tone: Tone;
  mod: number;
}

/** An object's entry for one dimension: the truth, and what the player has read. */
export interface DimState {
  trueState: string | null;
  playerState: string | null;
  seen: boolean;
  /** How far the reading can be trusted, up to 1. */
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
  /** What it does to the sale price: 0.26 is +26 %. */
  mod?: number;
  from?: string;
  /** The effect is in the item's value already. */
  displayOnly?: boolean;
}

/** A verdict, or a badge that is worth nothing in the price. */
export type ApprTag = string | Verdict;

/**
 * One antique, in exactly one container at a time. Each room declares the marks
 * it puts on items beside its own code, as it does with the record.
 */
export interface Item {
  id: string;
  name: string;
  cat: string;
  /** The template it was made from, by value. */
  type: ItemTemplate;
  authentic: boolean;
  /** The genuine value; 0 for every fake. */
  trueValue: number;
  /** A fake's worth as the article it imitates. */
  genuineValue: number;
  /** The era it presents. */
  era: string;
  /** The price paid. */
  buy: number;
  /** The player knows whether it is genuine. */
  known: boolean;
  /** Made under today's prices. */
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
  /** Where it lay, and a line about it. */
  tombName?: string;
  tombDetail?: string;
  /** The road by which it came, in words. */
  source?: string;
  /** Overrides the template's picture. */
  art?: string;

  // Marks of the channels and side games that move the price.
  /** A fixed sale price in place of the rule. */
  fixedSell?: number;
  /** A ceiling on the hammer price at an auction. */
  auctionCap?: number;
  /** A ceiling on the sale price. */
  specialSellCap?: number;
  /** A jade piece of the stone workshop. */
  dsJewel?: boolean;
  /** The forging level at which it was forged. */
  forgeLv?: number;
  /** A forgery that was exposed at an auction. */
  auctionFlopped?: boolean;
  /** What the shop manager's touch adds to its price. */
  mgrBonus?: number;
  /** A legendary tour multiplied its value. */
  legendTenfold?: boolean;
  /** Bought at the night auction. */
  fromNight?: boolean;
}
