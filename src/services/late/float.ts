import { attempt } from '../../core/attempt';
import { storage } from '../../host/storage';
import { turnoverClaim } from './turnover';

const PLACE_KEY = 'kxTurnPos_v3015';

/** How far the finger may move during a tap, in px. */
const MAX_TAP_MOVE_PX = 6;
const MARGIN = 6;

/** The saved position of the button; null if it was never moved or can't be read. */
function lastPlace(): { x: number; y: number } | null {
  try {
    const { x, y } = JSON.parse(storage.read(PLACE_KEY) ?? '');
    return Number.isFinite(x) && Number.isFinite(y) ? { x, y } : null;
  } catch {
    return null;
  }
}

/** Adds the floating button "周转", which the player can drag. */
export function mountTurnover(): void {
  const button = document.createElement('button');
  button.type = 'button';
  button.id = 'kxTurnBtn';
  button.className = 'turn-float';
  button.textContent = '周转';
  // After all overlays in the DOM, so that the style sheet can hide it while one is open.
  document.body.append(button);

  const put = (x: number, y: number) => {
    const within = (at: number, room: number) => Math.max(MARGIN, Math.min(room - MARGIN, at));
    button.style.left = `${within(x, innerWidth - button.offsetWidth)}px`;
    button.style.top = `${within(y, innerHeight - button.offsetHeight)}px`;
    button.style.marginLeft = '0';
  };
  const restore = () => {
    const place = lastPlace();
    if (place) put(place.x * innerWidth, place.y * innerHeight);
  };
  restore();
  window.addEventListener('resize', restore);

  let grip: { x: number; y: number; left: number; top: number; moved: boolean } | null = null;
  button.addEventListener('pointerdown', (event) => {
    const { left, top } = button.getBoundingClientRect();
    grip = { x: event.clientX, y: event.clientY, left, top, moved: false };
    button.setPointerCapture(event.pointerId);
  });
  button.addEventListener('pointermove', ({ clientX, clientY }) => {
    if (!grip) return;
    const [x, y] = [clientX - grip.x, clientY - grip.y];
    grip.moved ||= Math.hypot(x, y) > MAX_TAP_MOVE_PX;
    if (grip.moved) put(grip.left + x, grip.top + y);
  });
  const letGo = () => {
    if (!grip?.moved) return;
    const { left, top } = button.getBoundingClientRect();
    const place = JSON.stringify({ x: left / innerWidth, y: top / innerHeight });
    attempt('周转按钮的位置', () => storage.write(PLACE_KEY, place));
  };
  button.addEventListener('pointerup', letGo);
  button.addEventListener('pointercancel', letGo);
  button.addEventListener('click', () => {
    const dragged = grip?.moved;
    grip = null;
    if (!dragged) turnoverClaim();
  });
}
