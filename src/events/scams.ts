import type { EventDef } from './fields';

/** What a choice of a branching scam does. */
export interface ScamEffects {
  cash?: number;
  rep?: number;
  /** The name of a piece of evidence. */
  clue?: string;
  /** The id of a contact who becomes an informant. */
  contact?: string;
}

/** What a choice asks of the player without telling him: a trained eye, friends in the trade, wealth. */
export interface ScamRequirement {
  eyes?: number;
  social?: number;
  worth?: number;
}

export interface ScamChoice {
  t: string;
  /** In a scam of three rounds: the one right answer. */
  ok?: boolean;
  effects?: ScamEffects;
  req?: ScamRequirement;
  /** Comes on top when the requirement is met. */
  reqEff?: ScamEffects;
  /** The scene that follows, counted from 0; one that doesn't exist ends the scam. The next one when absent. */
  next?: number;
}

export interface ScamStep {
  scene: string;
  choices: readonly ScamChoice[];
}

/** What the swindler lays on the counter. One line of the paper can't be true; nothing marks it. */
export interface ScamPapers {
  /** His card: name, house, post. */
  card: readonly [name: string, house: string, post: string];
  /** The paper to be signed: its head, its number, four lines of at most 12 characters, the words round the seal. */
  deed: {
    head: string;
    no: string;
    lines: readonly (readonly [label: string, value: string])[];
    seal: string;
  };
  /** The photograph: an object of the catalogue. */
  photo?: string;
}

/** An investment scam: three rounds with one right answer each, or scenes that branch. Its title names it in saves. */
export interface ScamScript extends EventDef {
  intro: string;
  rounds?: readonly ScamStep[];
  scenes?: readonly ScamStep[];
  papers?: ScamPapers;
}

/** A scam that is being played. */
export interface ScamRun {
  ev: ScamScript;
  /** Of three rounds: the present one, and the right answers so far. */
  round: number;
  correct: number;
  /** Of a branching one: the present scene, and what the choices did already. */
  sceneIdx: number;
  applied?: { cash: number; rep: number; clues: string[]; contacts: string[] };
}
