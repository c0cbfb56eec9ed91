import { BGM, stopFirstPlayer, themePlayer, wantsMusic } from './bgm';
import { updateBgmBtn } from './buttons';

/** Lets the main theme take over the music, with the hold that the tombs put on it. Works once. */
export function installMainTheme(): void {
  if (BGM.__kexuanSlotBridge) return;
  const theme = themePlayer(0.34);
  let on = BGM.isPlaying() || wantsMusic();
  let held = false;
  let resume = false;
  let cutShort = false;

  const play = () => {
    stopFirstPlayer();
    // Refused before the first touch; the wish stays, and that touch asks again.
    (theme?.play() as Promise<void> | undefined)?.catch(() => {});
  };

  BGM.start.extend(() => () => {
    on = true;
    resume = held;
    if (!held) play();
    return true;
  });
  BGM.stop.extend(() => () => {
    on = false;
    resume = false;
    theme?.pause();
    return stopFirstPlayer();
  });
  BGM.toggle.extend(() => () => (on ? BGM.stop() : BGM.start()));
  BGM.isPlaying.extend(() => () => on && !held);
  BGM.suspendForTomb.extend(() => () => {
    if (held) return;
    resume = on;
    held = true;
    theme?.pause();
    stopFirstPlayer();
    updateBgmBtn();
  });
  BGM.resumeFromTomb.extend(() => () => {
    const again = resume && on;
    held = false;
    resume = false;
    if (again) play();
    updateBgmBtn();
  });
  BGM.pauseForBg.extend(() => () => {
    if (!theme || theme.paused) return;
    cutShort = true;
    theme.pause();
  });
  BGM.resumeFromBg.extend(() => () => {
    if (!cutShort) return;
    cutShort = false;
    if (on && !held) play();
  });
  BGM.__kexuanSlotBridge = true;
}
