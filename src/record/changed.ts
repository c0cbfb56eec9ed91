import { saveDeferred } from './save';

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
 * Ends an action of the player: the page is drawn once, as soon as the action is done, and the record is
 * saved in the next quiet moment. Where closing the app must not undo the result, `save()` doesn't wait for one.
 */
export function changed(): void {
  saveDeferred();
  viewChanged();
}
