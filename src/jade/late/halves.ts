import { type Cut, fitOf, type Halves, S3D_CAMZ, type View } from './view';

/** Time from the tap until the blade is through, in ms. */
export const BLADE_THROUGH_MS = 460;

/** Longest wait for a slow device to show the halves, in ms. */
const MAX_HALVES_WAIT_MS = 1000;

/** Calls `then` once the halves have been visible for `ms`, or after `MAX_HALVES_WAIT_MS`; without WebGL after `ms`. */
export function afterHalvesVisible({ cut, surface }: View, ms: number, then: () => void): void {
  const start = performance.now();
  const most = surface?.gl ? MAX_HALVES_WAIT_MS : ms;
  const look = () => {
    const now = performance.now();
    if (now - start >= most || now - (cut?.seen ?? now) >= ms) then();
    else setTimeout(look, 20);
  };
  look();
}

const part = (from: number, to: number, t: number): number =>
  Math.max(0, Math.min(1, (t - from) / (to - from)));

function ease(from: number, to: number, t: number): number {
  const x = part(from, to, t);
  return x * x * (3 - 2 * x);
}

const shown: Halves = { gap: 0, turn: 0, tilt: 0, lean: 0, near: 0, drop: 0, lamp: [0, 0, 0] };

/** Updates the stone and its halves for this moment of the cut animation. */
export function updateCutAnimation(view: View, { since, from, found }: Cut, now: number): void {
  const t = now - since;
  // The stone turns to line up with the blade.
  const square = Math.round(from / Math.PI) * Math.PI;
  view.rotY = from + (square - from) * ease(0, 230, t);
  view.rotX *= 1 - ease(0, 230, t);
  if (!found || t < BLADE_THROUGH_MS - 8) return;
  view.lit = found.win ? 1.15 * ease(452, 560, t) * (1 - 0.45 * ease(760, 1300, t)) : 0.12;
  view.halves = open(view, t);
}

/** Position of the halves after `t` ms: a narrow gap, a short pause, then they fall apart. */
function open(view: View, t: number): Halves {
  const fall = weight(part(500, 1080, t));
  const thud = t > 930 ? Math.exp(-(t - 930) / 95) * Math.sin((t - 930) / 24) * 0.018 : 0;
  const half = faceOf(view);
  // Move them back until both faces fit side by side, and a tall one fits between the card's header and text.
  const beside = (1.9 * half) / (0.4142 * (view.width / view.height) * 0.875);
  const far = Math.max(beside, (-view.geo.low * fitOf(view)) / 0.27) - S3D_CAMZ;
  shown.gap = ease(452, 470, t) * 0.022 + (half * 0.76 + 0.05) * fall;
  shown.turn = 0.8 * fall;
  shown.tilt = 0.02 * ease(452, 480, t) + 0.035 * fall + thud;
  shown.lean = 0.13 * fall;
  shown.near = -far * ease(480, 1000, t);
  shown.drop = thud - 0.02 * fall;
  // Once they lie still, the light keeps moving through them.
  const sway = ease(1300, 2300, t);
  shown.lamp[0] = 0.34 * sway * Math.sin((t - 1300) / 1300);
  shown.lamp[1] = 0.08 + 0.12 * sway * Math.sin((t - 1300) / 1900);
  shown.lamp[2] = 0.3 + shown.near;
  return shown;
}

const weight = (q: number): number =>
  q < 0.74
    ? (q / 0.74) ** 2.1
    : 1 - 0.055 * Math.sin(((q - 0.74) / 0.26) * Math.PI) * (1 - ((q - 0.74) / 0.26) * 0.4);

/** Half the width of the cut face; cached. */
function faceOf(view: View): number {
  const { pos } = view.geo;
  view.face ??= pos.reduce(
    (most, z, i) =>
      i % 3 === 2 && Math.abs(pos[i - 2] as number) < 0.08 ? Math.max(most, Math.abs(z)) : most,
    0,
  );
  return view.face * fitOf(view);
}
