import { $ } from '../../page/draw';

let drawLive = (): void => {};

/** Registers the function that draws the live screen. */
export const onLiveChange = (draw: () => void): void => {
  drawLive = draw;
};

/** Whether the live screen is open. */
export const isLiveScreenOpen = (): boolean => !!$('screen-live')?.classList.contains('active');

/** Redraws the live screen, if it is open. */
export function liveChanged(): void {
  if (isLiveScreenOpen()) drawLive();
}
