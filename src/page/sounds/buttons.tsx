import { $, draw } from '../draw';
import { BGM, BGM_PREF } from './bgm';
import { SFX } from './sfx';
import { writeSwitch } from './switches';

function drawSwitch(id: string, sign: string, label: string, on: boolean): void {
  const button = $(id);
  if (!button) return;
  button.classList.toggle('on', on);
  button.setAttribute('aria-pressed', String(on));
  draw(
    id,
    <>
      {sign}
      <span class="switch-label">{label}</span>
    </>,
  );
}

/** Updates the status bar's sound button. */
export const updateSfxBtn = (): void =>
  drawSwitch('sfxBtn', SFX.isMuted() ? '🔇' : '🔊', '音效', !SFX.isMuted());

/** Updates the status bar's music button. */
export const updateBgmBtn = (): void => drawSwitch('bgmBtn', '🎵', '音乐', BGM.isPlaying());

/** Toggles the sound effects; switching them on plays a click. */
export function toggleSFX(): void {
  SFX.setMuted(!SFX.isMuted());
  updateSfxBtn();
  SFX.click();
}

/** Toggles the music. Only this choice of the player is stored. */
export function toggleBGM(): void {
  writeSwitch(BGM_PREF, BGM.toggle());
  updateBgmBtn();
}
