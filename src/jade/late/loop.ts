import { PERF } from '../../page/effects/perf';
import { isWorkshopOpen } from '../../workshop/door';
import { stoneById } from '../stall';
import { S3D, STONE3D } from '../views';
import { drawStoneGL } from './draw';
import { updateCutAnimation } from './halves';
import type { Surface } from './surface';
import { growHole, type View } from './view';

/** Tolerance for frames that come slightly early, in seconds; without it they would be skipped. */
const FRAME_TOLERANCE_S = 0.0002;

/** With reduced motion, stones only turn when the player drags them. */
const calm = matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Whether any stone is visible; on other screens none is. */
export function _s3dAnyVisible(): boolean {
  for (const id in STONE3D.of) {
    const canvas = STONE3D.of[id]?.surface?.canvas;
    if (canvas?.isConnected && canvas.offsetWidth) return true;
  }
  return false;
}

/** Starts the loop, unless it is running. */
export function startS3DLoop(): void {
  if (S3D.running) return;
  S3D.running = true;
  S3D.last = 0;
  requestAnimationFrame(s3dLoop);
}

function stop(): void {
  S3D.running = false;
  S3D.last = 0;
}

/** The render loop: one frame for each visible stone. Stops if none is visible, or the stone workshop covers them. */
export function s3dLoop(time?: number): void {
  if (document.hidden || isWorkshopOpen() || !_s3dAnyVisible()) {
    stop();
    return;
  }
  const now = time ?? performance.now();
  S3D.last ||= now;
  const dt = (now - S3D.last) / 1000;
  if (dt >= PERF.s3dMinDt() - FRAME_TOLERANCE_S && areProgramsReady()) {
    const step = Math.min(dt, 0.1) * 60;
    for (const id in STONE3D.of) {
      const view = STONE3D.of[id];
      if (view) updateAndDraw(id, view, step, now);
    }
    S3D.last = now;
    adaptResolution(step);
  }
  requestAnimationFrame(s3dLoop);
}

/** Whether all stones' programs are compiled. Painting starts only then: while the GPU paints, a query would block. */
function areProgramsReady(): boolean {
  let settled = true;
  for (const id in STONE3D.of) if (STONE3D.of[id]?.surface?.settled() === false) settled = false;
  return settled;
}

function updateAndDraw(id: string, view: View, step: number, now: number): void {
  const { surface } = view;
  const gone = view.cut ? isCardClosed(view) : stoneById(id)?.cut !== false;
  if (!surface?.canvas.isConnected || gone) {
    delete STONE3D.of[id];
    return;
  }
  if (view.mode === 'observe' && !view.dragging && !view.cut) {
    if (!calm) view.rotY += view.spin * step;
    view.rotX *= 0.96 ** step;
  }
  const bright = view.mode === 'light' && !view.cut ? 1 : 0;
  view.lit += (bright - view.lit) * (1 - 0.82 ** step);
  if (!bright && view.lit < 0.004) view.lit = 0;
  growHole(view, step);
  const { cut } = view;
  if (cut) {
    // The halves lie still now: unless the GPU is fast, draw them once more in the highest resolution, then stop.
    const atRest = !!cut.drawn && cut.drawn - cut.since > HALVES_AT_REST_MS;
    if (atRest && !surface.finest() && PERF.chip !== 'high') return;
    updateCutAnimation(view, cut, now);
  }
  if (!showStone(view) || !cut || !view.halves) return;
  cut.seen ??= now;
  cut.drawn = now;
}

/** Time from the tap until the halves of a cut stone lie still, in ms. */
const HALVES_AT_REST_MS = 1600;

/** Whether the result card of a cut stone is closed. If so, frees the canvas for the next stone. */
function isCardClosed({ cut, surface }: View): boolean {
  if (!cut?.found || surface?.canvas.offsetWidth) return false;
  surface?.canvas.remove();
  return true;
}

/** Draws a stone, and returns whether it could. Errors are logged once, and don't stop the other stones. */
export function showStone({ stone, surface }: View): boolean {
  if (!surface) return false;
  try {
    const drawn = drawStoneGL(stone);
    if (drawn) surface.canvas.classList.add('there');
    return drawn;
  } catch (error) {
    if (!failed.has(surface)) console.error('[s3d]', error);
    failed.add(surface);
    return false;
  }
}

const failed = new WeakSet<Surface>();

const FRAMES_PER_MEASUREMENT = 45;
let passed = 0;
let frames = 0;

/** Lowers the resolution, never the frame rate, on a device that can't keep up. */
function adaptResolution(step: number): void {
  passed += step;
  if (++frames < FRAMES_PER_MEASUREMENT) return;
  const late = passed / frames / (PERF.s3dMinDt() * 60);
  passed = frames = 0;
  if (late < 1.3) return;
  for (const id in STONE3D.of) if (!STONE3D.of[id]?.cut) STONE3D.of[id]?.surface?.coarser();
}

/** Restarts the loop when the page becomes visible again. */
export function _bindS3DVisibility(): void {
  if (S3D.watching) return;
  S3D.watching = true;
  document.addEventListener('visibilitychange', () => {
    if (!document.hidden && Object.keys(STONE3D.of).length) startS3DLoop();
  });
}
