import { $ } from '../../page/draw';

let drawLive = (): void => {};

/** Says how the live screen is drawn. */
export const onLiveChange = (draw: () => void): void => {
  drawLive = draw;
};

/** The player is looking at the live screen. */
export const isLiveScreenOpen = (): boolean => !!$('screen-live')?.classList.contains('active');

/** Brings the live screen in line with the show, where the player is looking at it. */
export function liveChanged(): void {
  if (isLiveScreenOpen()) drawLive();
}
