import { renderScreens } from '../game/frame/render';
import { SFX } from '../page/sounds/sfx';
import { save } from '../record/save';
import { game } from '../record/state';

/** While one tap reads every dimension, no single reading redraws or saves. */
export const apprView = { _apprBatch: false };

/** Redraws the appraisal on show: the inspection in the warehouse, else the counter. */
export const renderAppr = (): void => renderScreens(game().whAppr ? 'screen-wh' : 'screen-shop');

/** Ends one reading: the view is redrawn, the dimensions read light up, the game is saved. */
export function _apprFlush(dims?: readonly string[]): void {
  if (apprView._apprBatch) return;
  renderAppr();
  if (dims) scanApprNodes(dims);
  save();
}

const SCAN = 950;

/** Lights these dimensions up for a moment, or all; and with them whatever was read before. */
export function scanApprNodes(dims?: readonly string[]): void {
  SFX.reveal();
  requestAnimationFrame(() => {
    for (const node of document.querySelectorAll<HTMLElement>('.appr-node')) {
      const read = node.matches('.good, .mid, .bad');
      if (!read && dims && !dims.includes(node.dataset.dim ?? '')) continue;
      node.classList.add('scanned');
      setTimeout(() => node.classList.remove('scanned'), SCAN);
    }
  });
}
