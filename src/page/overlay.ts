import { $ } from './draw';
import type { OverlayId } from './overlays.table';

/** What can lie over the stage; the tray "更多" comes with its own backdrop. */
type Shown = OverlayId | 'moreSheet' | 'moreBackdrop';

/** What had the keyboard when each overlay came up. */
const before = new Map<Shown, Element | null>();

/** Shows an overlay of the page; one that isn't there is skipped. */
export function showOverlay(id: Shown): void {
  const overlay = $(id);
  overlay?.classList.add('show');
  if (!overlay || overlay.contains(document.activeElement)) return;
  // The keyboard moves in, or Enter would go on pressing the button beneath.
  before.set(id, document.activeElement);
  overlay.tabIndex = -1;
  overlay.focus({ preventScroll: true });
}

/** Hides an overlay of the page. */
export function hideOverlay(id: Shown): void {
  const overlay = $(id);
  const inside = overlay?.contains(document.activeElement);
  overlay?.classList.remove('show');
  const last = before.get(id);
  before.delete(id);
  if (inside && last instanceof HTMLElement) last.focus({ preventScroll: true });
}

/** Whether an overlay is on show. */
export const isShown = (id: Shown): boolean => $(id)?.classList.contains('show') ?? false;
