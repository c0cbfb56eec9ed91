import { attempt } from '../../core/attempt';
import { BGM, loadTheme, wantsMusic } from './bgm';
import { updateBgmBtn } from './buttons';
import { background, context, getCtx, wake } from './context';
import { SFX } from './sfx';

/**
 * What the side games do with their own sounds when the app goes to the background and comes back.
 * Each puts its functions here when it starts.
 */
export const audioHooks: {
  dbAudioPauseForBg?: () => void;
  dbAudioResumeFromBg?: () => void;
  tombAmbientPauseForBg?: () => void;
  tombAmbientResumeFromBg?: () => void;
  tombSfxCtxPauseForBg?: () => void;
  tombSfxCtxResumeFromBg?: () => void;
} = {};

/** Silences everything: the app has gone to the background. */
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

/** Brings back what was sounding before, and nothing else. */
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

/** Music may only begin with a touch: the first one anywhere starts it, if the player wants any. */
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

/** Music, sounds and their pauses for the whole page. */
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
  // It is the largest file of all: whoever has switched it off gets it once he has begun to play.
  setTimeout(loadTheme, wantsMusic() ? 500 : 30_000);
}
