import { fmtMoney, pay } from '../../core/money';
import { vibe } from '../../page/effects/feel';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled, viewChanged } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import type { Stone } from '../fields';
import { STONE3D } from '../views';
import { S3D_H, S3D_W } from './mask';
import {
  applyRead,
  isRead,
  lightWords,
  prepCost,
  type Read,
  stoneKindEst,
  windowWords,
  wipeWords,
} from './reads';
import { grindAt, raycastStone, type StoneMode, type View } from './view';

/** Selects a tool; deselects it if it was already selected. */
export function setStoneMode(id: string, mode: StoneMode): void {
  const view = STONE3D.of[id];
  if (!view) return;
  view.mode = view.mode === mode ? 'observe' : mode;
  viewChanged();
}

/** Pays for a reading and takes it; false if the cash is too low. */
function read(stone: Stone, type: Read): boolean {
  const record = game();
  const fee = prepCost(stone, type);
  if (record.cash < fee) {
    toast('现金不足');
    return false;
  }
  pay(record, fee);
  applyRead(stone, type);
  return true;
}

function written(text: string): void {
  pushLog('赌石', text);
  settled();
}

/** Shines the torch on a point of the stone. Only the first time costs the fee; the result can be shown again. */
export function probeLight(stone: Stone, x: number, y: number): void {
  const view = STONE3D.of[stone.id];
  if (!view || !raycastStone(stone, x, y)) return;
  view.lightX = x / S3D_W;
  view.lightY = y / S3D_H;
  if (!stone.lit) {
    if (!read(stone, 'light')) return;
    written(`花${fmtMoney(prepCost(stone, 'light'))}打灯照玉，看雾层水头与种水荧光。`);
  }
  flashStoneTag(stone, x, y, lightWords(stone));
  showProbeGlow(stone, x, y, stoneKindEst(stone) >= 2);
}

/** Wipes the skin at a point. */
export function doWipe(stone: Stone, x: number, y: number): void {
  if (stone.cut) return;
  if (stone.wiped) {
    toast('已经擦过皮了');
    return;
  }
  if (!read(stone, 'wipe')) return;
  grindAt(stone, x, y, 0.055);
  const found = wipeWords(stone);
  flashStoneTag(stone, x, y, `擦皮：${found}`);
  written(`花${fmtMoney(prepCost(stone, 'wipe'))}擦皮：${found}。`);
}

/** Grinds a window into the stone. */
export function doWindow(stone: Stone, x: number, y: number): void {
  if (stone.cut) return;
  if (stone.windowed) {
    toast('已经开过窗了');
    return;
  }
  if (!read(stone, 'window')) return;
  grindAt(stone, x, y, 0.12);
  const found = windowWords(stone);
  flashStoneTag(stone, x, y, `开窗：${found}`);
  written(`花${fmtMoney(prepCost(stone, 'window'))}开窗：${found}。`);
}

/** Shows an element over the stage for `ms`, at a point of the canvas. */
function lay({ id }: Stone, x: number, y: number, name: string, ms: number, text = ''): void {
  const over = document.getElementById(`over_${id}`);
  if (!over) return;
  const mark = document.createElement('div');
  mark.className = name;
  mark.textContent = text;
  mark.style.left = `${(x / S3D_W) * 100}%`;
  mark.style.top = `${(y / S3D_H) * 100}%`;
  over.append(mark);
  setTimeout(() => mark.remove(), ms);
}

/** Shows the result of a reading at the point where it was taken. */
export const flashStoneTag = (stone: Stone, x: number, y: number, text: string): void =>
  // Its text needs room on both sides.
  lay(stone, Math.max(0.26 * S3D_W, Math.min(0.74 * S3D_W, x)), y, 'clue-tag', 1600, text);

/** Shows a glow under the torch: green for good translucency, red for poor. */
export const showProbeGlow = (stone: Stone, x: number, y: number, good: boolean): void =>
  lay(stone, x, y, good ? 'probe-glow' : 'probe-glow dead', 900);

const WORK = { light: probeLight, wipe: doWipe, window: doWindow };
const SOUND = { light: SFX.stoneLight, wipe: SFX.stoneWipe, window: SFX.stoneWindow };

/** Uses the tool in hand at a point of the canvas. */
function use(view: View, x: number, y: number): void {
  const { mode, stone } = view;
  if (mode === 'observe') return;
  WORK[mode](stone, x, y);
  SOUND[mode]();
  vibe(mode === 'window' ? 10 : 8);
}

/** Whether a tool can't be used on this stone again; dragging then turns the stone. */
export const isSpent = (stone: Stone, mode: StoneMode): boolean =>
  (mode === 'wipe' || mode === 'window') && isRead(stone, mode);

const TURN = 0.012;
const TILT = 0.9;
/** A drag shorter than this is a tap. */
const MAX_TAP_DISTANCE = 6;

/** Pointer event handlers for the stone in hand: they turn it, move the torch, and use the tools. */
export function stonePointerHandlers(stone: Stone, placeTorch: (view: View) => void) {
  let [x, y, way] = [0, 0, 0];
  let turning = false;
  let tapped = false;
  const locate = (event: PointerEvent) => {
    const box = (event.currentTarget as Element).getBoundingClientRect();
    return [
      ((event.clientX - box.left) * S3D_W) / box.width,
      ((event.clientY - box.top) * S3D_H) / box.height,
    ] as const;
  };
  return {
    onPointerDown(event: PointerEvent): void {
      const view = STONE3D.of[stone.id];
      if (!view || view.cut) return;
      [x, y] = locate(event);
      way = 0;
      view.dragging = true;
      try {
        (event.currentTarget as Element).setPointerCapture(event.pointerId);
      } catch {
        // Without pointer capture, the drag only works while the finger is on the stone.
      }
      tapped = isSpent(stone, view.mode);
      const beside = view.mode === 'light' && !raycastStone(stone, x, y);
      turning = view.mode === 'observe' || tapped || beside;
      if (!turning) use(view, x, y);
      if (view.mode === 'light') placeTorch(view);
      event.preventDefault();
    },
    onPointerMove(event: PointerEvent): void {
      const view = STONE3D.of[stone.id];
      if (!view?.dragging || view.cut) return;
      const [nextX, nextY] = locate(event);
      if (turning) {
        way += Math.abs(nextX - x) + Math.abs(nextY - y);
        view.rotY += (nextX - x) * TURN;
        view.rotX = Math.max(-TILT, Math.min(TILT, view.rotX + (nextY - y) * TURN));
      } else if (view.mode === 'light') {
        view.lightX = nextX / S3D_W;
        view.lightY = nextY / S3D_H;
        placeTorch(view);
      }
      [x, y] = [nextX, nextY];
      event.preventDefault();
    },
    onPointerUp(): void {
      const view = STONE3D.of[stone.id];
      if (!view) return;
      view.dragging = false;
      // Tapping with a used-up tool shows a message that says so.
      if (tapped && way < MAX_TAP_DISTANCE) use(view, x, y);
      tapped = false;
    },
    onPointerCancel(): void {
      const view = STONE3D.of[stone.id];
      if (view) view.dragging = false;
      tapped = false;
    },
  };
}
