import { attempt } from '../../core/attempt';
import { BGM, loadTheme, wantsMusic } from './bgm';
import { updateBgmBtn } from './buttons';
import { background, context, getCtx, wake } from './context';
import { SFX } from './sfx';

/**
 * Callbacks with which the duel and the tombs pause and resume their own sounds, when the app goes to the background
 * and comes back. Each registers its own when it starts.
 */
export const audioHooks: {
  dbAudioPauseForBg?: () => void;
  dbAudioResumeFromBg?: () => void;
  tombAmbientPauseForBg?: () => void;
  tombAmbientResumeFromBg?: () => void;
  tombSfxCtxPauseForBg?: () => void;
  tombSfxCtxResumeFromBg?: () => void;
} = {};

/** Pauses all sound, because the app has gone to the background. */
export function _audioPauseForBg(): void {
  attempt('音乐暂停', () => BGM.pauseForBg());
  attempt('对局音乐暂停', () => audioHooks.dbAudioPauseForBg?.());
  attempt('古墓环境声暂停', () => audioHooks.tombAmbientPauseForBg?.());
  attempt('音效暂停', () => {
    const made = getCtx();
    if (!made) return;
    background.hold = document.hidden;
    if (made.state === 'running') void made.suspend();
  });
  attempt('古墓音效暂停', () => audioHooks.tombSfxCtxPauseForBg?.());
}

/** Resumes only what was playing before. */
export function _audioResumeFromBg(): void {
  attempt('音效恢复', () => {
    background.hold = false;
    wake(context);
  });
  attempt('古墓音效恢复', () => audioHooks.tombSfxCtxResumeFromBg?.());
  attempt('音乐恢复', () => BGM.resumeFromBg());
  attempt('对局音乐恢复', () => audioHooks.dbAudioResumeFromBg?.());
  attempt('古墓环境声恢复', () => audioHooks.tombAmbientResumeFromBg?.());
}

/** Browsers allow music only after a user gesture: the first tap or key press starts it, if the player has it on. */
function startWithFirstTouch(): void {
  const first = () => {
    document.removeEventListener('pointerdown', first, true);
    document.removeEventListener('keydown', first, true);
    if (!wantsMusic()) return;
    BGM.start();
    updateBgmBtn();
  };
  document.addEventListener('pointerdown', first, true);
  document.addEventListener('keydown', first, true);
}

const CLICK_SOUND_SELECTOR = '.btn, .more-item, .gitem, .tab-btn, .seg, .chip, .menu-item';

/** Starts the music and the button sounds, and pauses all sound while the page is hidden. */
export function startAudio(): void {
  startWithFirstTouch();
  document.addEventListener('pointerdown', (event) => {
    if (event.target instanceof Element && event.target.closest(CLICK_SOUND_SELECTOR)) SFX.click();
  });
  document.addEventListener('visibilitychange', () =>
    document.visibilityState === 'visible' ? _audioResumeFromBg() : _audioPauseForBg(),
  );
  window.addEventListener('focus', _audioResumeFromBg);
  window.addEventListener('pagehide', _audioPauseForBg);
  window.addEventListener('pageshow', () => {
    if (!document.hidden) _audioResumeFromBg();
  });
  // The theme is the largest file: with the music off it loads only after 30 seconds.
  setTimeout(loadTheme, wantsMusic() ? 500 : 30_000);
}
