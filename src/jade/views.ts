import { perGame } from '../record/state';
import type { View } from './late/view';

/** State of the render loop for the stones. */
export const S3D = {
  /** Whether the loop is running. */
  running: false,
  /** Time of the last frame, in ms; 0 restarts the timing. */
  last: 0,
  /** Whether the listener that restarts the loop is registered. */
  watching: false,
};

/** Views of the stones shown so far, by stone id. */
export const STONE3D = perGame((): { of: Record<string, View | undefined> } => ({ of: {} }));

export function dropView(id: string): void {
  delete STONE3D.of[id];
}
