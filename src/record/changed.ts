import { save, saveDeferred } from './save';

let redraw = (): void => {};
let due = false;

/** Sets the callback that redraws the page after a change. */
export const onChange = (next: () => void): void => {
  redraw = next;
};

/** Ends a change of the view alone: the page is redrawn once, as soon as the tap is handled. */
export function viewChanged(): void {
  if (due) return;
  due = true;
  Promise.resolve().then(() => {
    due = false;
    redraw();
  });
}

/**
 * Ends an action of the player: the page is redrawn once, with its overlays, as soon as the action is done, and the
 * record is saved at the player's next pause.
 */
export function changed(): void {
  saveDeferred();
  viewChanged();
}

/**
 * Ends an action that drew random numbers, or in which money or items changed hands: like `changed()`, but saves at
 * once, so that closing the app can't undo it.
 */
export function settled(): void {
  save();
  viewChanged();
}
