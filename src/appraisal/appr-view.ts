import { SFX } from '../page/sounds/sfx';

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
