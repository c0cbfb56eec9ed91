import { PERF } from '../page/effects/perf';
import { SFX } from '../page/sounds/sfx';

const SCAN_MS = 950;
/** When the seal lands in an examination. */
const SEAL_DELAY_MS = 400;

const nodes = (): HTMLElement[] => [...document.querySelectorAll<HTMLElement>('.screen.active .appr-node')];

/** Lights these dimensions up for a moment, or all; and with them whatever was read before. */
export function scanApprNodes(dims?: readonly string[]): void {
  SFX.reveal();
  requestAnimationFrame(() => {
    for (const node of nodes()) {
      const read = node.matches('.good, .mid, .bad');
      if (!read && dims && !dims.includes(node.dataset.dim ?? '')) continue;
      node.classList.add('scanned');
      setTimeout(() => node.classList.remove('scanned'), SCAN_MS);
    }
  });
}

let finish = (): void => {};

/**
 * Shows an examination with a judgement at its end: a light passes over the object, each new reading appears as it
 * gets there, and the seal lands last. The next touch has it all at once.
 */
export function showExamination(fresh: readonly string[]): void {
  SFX.reveal();
  // Right after the page is drawn, so that its styles are worked out once.
  Promise.resolve().then(() => {
    finish();
    const read = nodes().filter(({ dataset }) => fresh.includes(dataset.dim ?? ''));
    const card = document.querySelector('.screen.active .appr');
    const landing = setTimeout(SFX.seal, PERF.isCompact ? 0 : SEAL_DELAY_MS);
    const end = setTimeout(() => finish(), SCAN_MS);
    for (const node of read) node.classList.add('fresh');
    card?.classList.add('examined');
    const stop = () => {
      finish = () => {};
      clearTimeout(landing);
      clearTimeout(end);
      document.removeEventListener('pointerdown', stop, true);
      for (const node of read) node.classList.remove('fresh');
      card?.classList.remove('examined');
    };
    finish = stop;
    document.addEventListener('pointerdown', stop, true);
  });
}
