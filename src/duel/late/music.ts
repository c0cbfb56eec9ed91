import { attempt } from '../../core/attempt';
import { BGM, wantsMusic } from '../../page/sounds/bgm';
import { audioHooks } from '../../page/sounds/life';

const MUSIC = 'assets/doubao_tension_bgm.mp3';

let tune: HTMLAudioElement | null = null;
let entered = false;
let mainWasPlaying = false;
let pausedInBackground = false;

const play = (): void => void (tune?.play() as Promise<void> | undefined)?.catch(() => {});

/** Plays the duel's own music, if the player has music turned on. */
export function enterMusic(): void {
  if (entered) return;
  entered = true;
  attempt('斗宝音乐', () => {
    mainWasPlaying = BGM.isPlaying();
    if (mainWasPlaying) BGM.stop();
    else if (!wantsMusic()) return;
    if (!tune) {
      tune = new Audio(MUSIC);
      tune.loop = true;
      tune.preload = 'auto';
      tune.volume = 0.6;
    }
    play();
  });
}

export function leaveMusic(): void {
  if (!entered) return;
  entered = false;
  pausedInBackground = false;
  attempt('斗宝音乐', () => {
    if (tune) {
      tune.pause();
      tune.currentTime = 0;
    }
    if (mainWasPlaying) BGM.start();
    mainWasPlaying = false;
  });
}

audioHooks.dbAudioPauseForBg = () => {
  if (!tune || tune.paused) return;
  pausedInBackground = true;
  tune.pause();
};
audioHooks.dbAudioResumeFromBg = () => {
  if (!pausedInBackground || !entered) return;
  pausedInBackground = false;
  play();
};
