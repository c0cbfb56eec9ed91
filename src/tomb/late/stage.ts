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

/** Callbacks from the tombs' rules to the UI. Without a UI there are no sounds, and spins end at once. */
export const stage = registry({
  tombSfx: (_cue: TombCue): void => {},
  /** Animates the rings to the signs that were drawn, then calls `done`. */
  turnRings: (_run: RogueRun, done: () => void): void => done(),
  closePanel: (): void => {},

  // For the classic run: the sound of a result, the wheel, and the overlay.
  sfx: (_kind: 'good' | 'bad' | 'spin'): void => {},
  turnWheel: (_run: TombRun, done: () => void): void => done(),
  /** Cancels a spin's animation. The spin is never settled. */
  stopWheel: (): void => {},
  openClassic: (): void => {},
});
