import { attempt } from '../core/attempt';
import { breakTick } from './break';
import { $ } from './draw';

// On some phones the button of a tall dialog lies below the screen, or the dialog doesn't scroll by touch. So the main
// action of an overflowing dialog is made sticky at its bottom, and a drag scrolls it where the web view doesn't.

/** The overlays to check, with the selector of their main action; '' means the panel's last button. */
const MAIN_ACTION_BY_OVERLAY: Record<string, string> = {
  eventOverlay: 'button.btn.primary',
  endingOverlay: '#endingBtns',
  fbOverlay: '#fbClose',
  confirmOverlay: '.confirm-btns',
  storyOverlay: '.btn',
  closeOverlay: '#closeYes',
  questOverlay: 'button.btn.primary',
  yearbookOverlay: '',
  consignOverlay: '',
  rescueOverlay: '',
  jailOverlay: '#jailNext',
  // The last button is a picture of the album, or a tab.
  wealthModal: '.panel-x',
  rankModal: '.panel-x',
  sponsorOverlay: '.sp-btns',
  breakOverlay: '.sp-btns',
  guideModal: '#guideDone',
  achPop: 'button.btn.primary',
  negoModal: 'button.btn.primary',
  tourPickerOverlay: '',
  consentOverlay: '.policy-actions',
  policyOverlay: '',
};

const PANELS = '.panel, .guide-sheet, .ach-pop-card';

const overflows = (element: Element): boolean => element.scrollHeight > element.clientHeight + 2;

let previousOpenCount = 0;

/** Pins the main action of every open dialog taller than the screen, and of no other. Returns how many are open. */
export function hardenOverlays(): number {
  let shown = 0;
  for (const [id, main] of Object.entries(MAIN_ACTION_BY_OVERLAY)) {
    const overlay = $(id);
    if (!overlay?.classList.contains('show')) continue;
    shown++;
    const panel = overlay.querySelector(PANELS);
    if (!panel) continue;
    if (!overflows(panel)) {
      // The dialog's previous content may have been taller.
      panel.querySelector('.ov-foot')?.classList.remove('ov-foot');
      continue;
    }
    const action = (main && panel.querySelector(main)) || [...panel.querySelectorAll('button')].pop();
    // A panel's own head and foot are pinned already, and so is the number pad.
    if (action && !action.closest('.panel-head, .panel-foot, .ov-foot, .calculator'))
      action.classList.add('ov-foot');
  }
  if (shown) bindOvDrag();
  else unbindOvDrag();
  if (previousOpenCount && !shown) attempt('休息提醒', breakTick);
  previousOpenCount = shown;
  return shown;
}

interface Drag {
  scroller: Element;
  /** Finger position and `scrollTop` at the start of the drag. */
  y: number;
  top: number;
  moved: boolean;
  /** Whether this code does the scrolling (true) or the web view (false); undefined until that is known. */
  ours?: boolean;
  /** The `scrollTop` set last; -1 before the first time. */
  written: number;
}

const DEAD_ZONE = 6;

let drag: Drag | null = null;
let bound = false;

/** The element that a touch on `target` should scroll, within an overlay of `MAIN_ACTION_BY_OVERLAY`. */
export function ovScrollerOf(target: EventTarget | null): Element | null {
  if (!(target instanceof Element)) return null;
  const overlay = target.closest(
    Object.keys(MAIN_ACTION_BY_OVERLAY)
      .map((id) => `#${id}`)
      .join(),
  );
  for (let element: Element | null = overlay && target; element; element = element.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(element).overflowY) && overflows(element)) return element;
    if (element === overlay) break;
  }
  return null;
}

export function ovDragStart(event: TouchEvent): void {
  const scroller = ovScrollerOf(event.target);
  const y = event.touches[0]?.clientY;
  drag =
    scroller && y !== undefined ? { scroller, y, top: scroller.scrollTop, moved: false, written: -1 } : null;
}

/** Moves the scroller with the finger, but only where the web view demonstrably doesn't. */
export function ovDragMove(event: TouchEvent): void {
  const y = event.touches[0]?.clientY;
  if (!drag || y === undefined) return;
  const { scroller } = drag;
  const way = y - drag.y;
  if (!drag.moved && Math.abs(way) < DEAD_ZONE) return;
  drag.moved = true;
  const at = scroller.scrollTop;
  drag.ours ??= Math.abs(at - drag.top) <= 1;
  if (drag.written >= 0 && Math.abs(at - drag.written) > 1) drag.ours = false;
  const end = scroller.scrollHeight - scroller.clientHeight;
  if (!drag.ours || end <= 0) return;
  const wanted = Math.max(0, Math.min(end, drag.top - way));
  if (wanted === at) return;
  scroller.scrollTop = wanted;
  drag.written = scroller.scrollTop;
}

export function ovDragEnd(): void {
  drag = null;
}

const HANDLERS = {
  touchstart: ovDragStart,
  touchmove: ovDragMove,
  touchend: ovDragEnd,
  touchcancel: ovDragEnd,
} as const;

/** Adds the touch listeners, while a dialog is open. */
export function bindOvDrag(): void {
  if (bound) return;
  bound = true;
  for (const [name, handler] of Object.entries(HANDLERS)) {
    document.addEventListener(name, handler as EventListener, { passive: true });
  }
}

export function unbindOvDrag(): void {
  if (!bound) return;
  bound = false;
  ovDragEnd();
  for (const [name, handler] of Object.entries(HANDLERS)) {
    document.removeEventListener(name, handler as EventListener);
  }
}

/** Starts checking the dialogs: at every DOM change in one, and every 3 seconds. */
export function ovHardenBoot(): void {
  let pending = false;
  const look = () => {
    if (pending) return;
    pending = true;
    requestAnimationFrame(() => {
      pending = false;
      attempt('对话框', hardenOverlays);
    });
  };
  const observer = new MutationObserver(look);
  for (const id of Object.keys(MAIN_ACTION_BY_OVERLAY)) {
    const overlay = $(id);
    if (overlay) observer.observe(overlay, { childList: true, subtree: true, attributeFilter: ['class'] });
  }
  look();
  setInterval(look, 3000);
}

/**
 * Marks the page, for inspection only, if a web view drops the padding around dialogs. Panels keep clear of the edges
 * anyway: `--pnl-zoom` makes them narrower than the screen.
 */
export function markMissingPadding(): void {
  const overlay = $('fbOverlay');
  const space = overlay ? Number.parseFloat(getComputedStyle(overlay).paddingLeft) : 0;
  if (!(space >= 8)) document.documentElement.classList.add('safe-pad-fail');
}
