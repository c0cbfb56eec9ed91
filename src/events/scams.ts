import type { EventDef } from './fields';

/** The effects of a choice in a branching scam. */
export interface ScamEffects {
  cash?: number;
  rep?: number;
  /** The name of a piece of evidence. */
  clue?: string;
  /** The id of a contact who becomes an informant. */
  contact?: string;
}

/** A hidden requirement of a choice: appraisal level, friends in the trade, net worth. */
export interface ScamRequirement {
  eyes?: number;
  social?: number;
  worth?: number;
}

export interface ScamChoice {
  t: string;
  /** In a scam of three rounds: this is the right answer. */
  ok?: boolean;
  effects?: ScamEffects;
  req?: ScamRequirement;
  /** Additional effects if the requirement is met. */
  reqEff?: ScamEffects;
  /** Index of the next scene; one that doesn't exist ends the scam. By default the following one. */
  next?: number;
}

export interface ScamStep {
  scene: string;
  choices: readonly ScamChoice[];
}

/** What the swindler puts on the counter. One line of the paper can't be true; nothing marks it. */
export interface ScamPapers {
  /** The business card: name, firm, position. */
  card: readonly [name: string, house: string, post: string];
  /** The paper to be signed: heading, number, four lines of at most 12 characters, the text around the seal. */
  deed: {
    head: string;
    no: string;
    lines: readonly (readonly [label: string, value: string])[];
    seal: string;
  };
  /** The photograph: an object of the catalogue. */
  photo?: string;
}

/** An investment scam: three rounds with one right answer each, or scenes that branch. Saves find it by its title. */
export interface ScamScript extends EventDef {
  intro: string;
  rounds?: readonly ScamStep[];
  scenes?: readonly ScamStep[];
  papers?: ScamPapers;
}

/** The state of a pending scam. */
export interface ScamRun {
  ev: ScamScript;
  /** In a scam of three rounds: the current round, and the number of right answers so far. */
  round: number;
  correct: number;
  /** In a branching scam: the current scene, and the total effects so far. */
  sceneIdx: number;
  applied?: { cash: number; rep: number; clues: string[]; contacts: string[] };
}
