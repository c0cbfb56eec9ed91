import { perGame } from '../record/state';
import type { View } from './late/view';

/** The turning stones: one view for each that has been on show, and the state of the one loop that turns them. */
export const S3D = {
  /** A frame of the loop is asked for. */
  running: false,
  /** When the last frame was drawn, in milliseconds; 0 lets the next one begin anew. */
  last: 0,
  /** The loop starts again when the page comes back. */
  watching: false,
};

/** The views by the stones' ids. */
export const STONE3D = perGame((): { of: Record<string, View | undefined> } => ({ of: {} }));

/** Forgets how a stone lay. */
export function dropView(id: string): void {
  delete STONE3D.of[id];
}
