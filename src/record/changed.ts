import { save, saveDeferred } from './save';

let redraw = (): void => {};
let due = false;

/** Says how the page is brought in line with the record. */
export const onChange = (next: () => void): void => {
  redraw = next;
};

/** Ends what changed only how the player looks at the game: the page is drawn once, as soon as the tap is done. */
export function viewChanged(): void {
  if (due) return;
  due = true;
  Promise.resolve().then(() => {
    due = false;
    redraw();
  });
}

/**
 * Ends an action of the player: the page is drawn once, with what lies over it, as soon as the action is done, and the
 * record is saved in the next quiet moment.
 */
export function changed(): void {
  saveDeferred();
  viewChanged();
}

/** Ends one in which luck was drawn, or money or objects changed hands: closing the app can't undo it. */
export function settled(): void {
  save();
  viewChanged();
}
