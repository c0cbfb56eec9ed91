import { PERF } from '../page/effects/perf';
import { SFX } from '../page/sounds/sfx';

const SCAN_MS = 950;
/** Delay before the seal appears in the examination animation, in ms. */
const SEAL_DELAY_MS = 400;

const nodes = (): HTMLElement[] => [...document.querySelectorAll<HTMLElement>('.screen.active .appr-node')];

/** Briefly highlights these dimensions (by default all), and those that are already read. */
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
 * Plays the examination animation: a light sweeps over the item, each new reading appears as the light reaches it, and
 * the seal comes last. The next touch skips to the end.
 */
export function showExamination(fresh: readonly string[]): void {
  SFX.reveal();
  // Runs right after the page is redrawn, so that styles are calculated only once.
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
