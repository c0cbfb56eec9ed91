import { registry } from '../../core/registry';
import type { RogueRun, TombRun } from '../fields';

export type TombCue =
  | 'tap'
  | 'start'
  | 'spin'
  | 'lock'
  | 'lockLast'
  | 'good'
  | 'flat'
  | 'bad'
  | 'dead'
  | 'relic'
  | 'loot'
  | 'seal'
  | 'reroll'
  | 'prop'
  | 'escort'
  | 'lampUp'
  | 'lampDown'
  | 'danger'
  | 'route'
  | 'choose'
  | 'open'
  | 'close'
  | 'settle'
  | 'coin'
  | 'win'
  | 'clue'
  | 'tut';

/** What the rules of the tombs leave to the page. Without one the rings land at once. */
export const stage = registry({
  tombSfx: (_cue: TombCue): void => {},
  /** Turns the rings to the signs that are drawn, then goes on. */
  turnRings: (_run: RogueRun, done: () => void): void => done(),
  /** Everything has come home. */
  closePanel: (): void => {},

  // The classic run: the sound of a result, its wheel, and the overlay in which it stands.
  sfx: (_kind: 'good' | 'bad' | 'spin'): void => {},
  turnWheel: (_run: TombRun, done: () => void): void => done(),
  /** A turn under way is never settled. */
  stopWheel: (): void => {},
  openClassic: (): void => {},
});
