import { perGame } from '../record/state';
import type { View } from './late/view';

/** The one loop that turns the stones. */
export const S3D = {
  /** A frame of the loop is asked for. */
  running: false,
  /** When the last frame was drawn, in milliseconds; 0 lets the next one begin anew. */
  last: 0,
  /** The loop starts again when the page comes back. */
  watching: false,
};

/** How each stone lies that has been on show, by its id. */
export const STONE3D = perGame((): { of: Record<string, View | undefined> } => ({ of: {} }));

/** Forgets how a stone lay. */
export function dropView(id: string): void {
  delete STONE3D.of[id];
}
