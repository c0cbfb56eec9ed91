// Draws and animates the wheel of the classic run: three rings that stop one after another.
import { $ } from '../../../page/draw';
import type { Three, TombRun } from '../../fields';
import { RINGS, TIER } from '../rings/rings.table';
import { wheelTargets } from '../rings/signs';
import { tomb } from '../rows';
import { tombSfx } from '../sound';

const TURN = Math.PI * 2;
const ARC = TURN / 8;
const TOP = -Math.PI / 2;
const TEXT = '"Noto Serif SC",SimSun,serif';

/** Radii and sizes of each ring, its characters and its marker, as fractions of the wheel's side. */
const BANDS = [
  { outer: 0.47, inner: 0.35, glyph: 0.045, marker: 0.418 },
  { outer: 0.34, inner: 0.23, glyph: 0.038, marker: 0.286 },
  { outer: 0.22, inner: 0.12, glyph: 0.038, marker: 0.172 },
] as const;

const FIELDS = ['#1f2f2a', '#263a33'] as const;

/** Start delay and duration (ms) and number of full turns of each ring. */
const TURNS = [
  { wait: 0, last: 880, turns: 3 },
  { wait: 250, last: 1040, turns: 4 },
  { wait: 510, last: 1210, turns: 5 },
] as const;

const canvas = (): HTMLCanvasElement | null => $('slotWheel') as HTMLCanvasElement | null;

/** Draws the wheel with its rings at these angles (radians). */
function drawWheel(place: HTMLCanvasElement | null, run: TombRun, angles: Three<number>): void {
  const pen = place?.getContext('2d');
  if (!place || !pen) return;
  const sharp = Math.min(2, Math.max(1, window.devicePixelRatio || 1));
  const shown = Math.min(place.clientWidth || 320, place.clientHeight || 320);
  const side = Math.max(200, Math.round(shown * sharp));
  if (place.width !== side || place.height !== side) Object.assign(place, { width: side, height: side });
  const { accent, name } = tomb(run.tombId);
  const circle = (radius: number, width: number, ink: string): void => {
    pen.beginPath();
    pen.arc(0, 0, radius * side, 0, TURN);
    pen.lineWidth = width * side;
    pen.strokeStyle = ink;
    pen.stroke();
  };
  const write = (text: string, y: number, size: number, ink: string): void => {
    pen.font = `700 ${Math.round(size * side)}px ${TEXT}`;
    pen.fillStyle = ink;
    pen.fillText(text, 0, y * side);
  };

  pen.setTransform(1, 0, 0, 1, 0, 0);
  pen.clearRect(0, 0, side, side);
  pen.translate(side / 2, side / 2);
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  for (const [ring, { outer, inner, glyph }] of BANDS.entries()) {
    for (const [i, sign] of RINGS[ring].items.entries()) {
      const start = TOP + angles[ring] + i * ARC + 0.012;
      const end = start + ARC - 0.024;
      const drawn = run.last?.[ring]?.id === sign.id;
      const { color } = TIER[sign.tier];
      pen.beginPath();
      pen.arc(0, 0, outer * side, start, end);
      pen.arc(0, 0, inner * side, end, start, true);
      pen.closePath();
      pen.globalAlpha = drawn ? 0.8 : 1;
      pen.fillStyle = drawn ? color : FIELDS[i % 2];
      pen.fill();
      pen.globalAlpha = 1;
      pen.lineWidth = Math.max(1, 0.003 * side);
      pen.strokeStyle = drawn ? '#f3dfa6' : 'rgba(180,142,74,.4)';
      pen.stroke();
      pen.save();
      pen.rotate(start + ARC / 2 + Math.PI / 2);
      const middle = -(outer + inner) / 2;
      write(sign.glyph, middle - 0.011, glyph, drawn ? '#15201c' : color);
      write(sign.name, middle + 0.026, 0.018, drawn ? '#15201c' : '#b9bdb4');
      pen.restore();
    }
    circle(outer + 0.008, 0.009, '#4d3a1d');
    pen.globalAlpha = 0.75;
    circle(inner - 0.006, 0.004, accent);
    pen.globalAlpha = 1;
  }

  const hub = pen.createRadialGradient(-0.024 * side, -0.024 * side, 0.01 * side, 0, 0, 0.11 * side);
  hub.addColorStop(0, '#f0dca4');
  hub.addColorStop(0.48, accent);
  hub.addColorStop(1, '#0e1a15');
  pen.beginPath();
  pen.arc(0, 0, 0.107 * side, 0, TURN);
  pen.fillStyle = hub;
  pen.fill();
  circle(0.107, 0.011, '#b08a4a');
  write(name.slice(0, 3), -0.045, 0.026, '#fff4d8');
  write('起盘', 0.031, 0.06, '#fff4d8');

  for (const [ring, { marker }] of BANDS.entries()) {
    const y = -marker;
    pen.beginPath();
    for (const [dx, dy] of [
      [0, -0.027],
      [0.018, 0.024],
      [0, 0.014],
      [-0.018, 0.024],
    ]) {
      pen.lineTo(dx * side, (y + dy) * side);
    }
    pen.closePath();
    pen.fillStyle = ring === 2 ? '#c9483a' : '#e0b65c';
    pen.fill();
    pen.lineWidth = Math.max(1, 0.003 * side);
    pen.strokeStyle = '#2c1c0b';
    pen.stroke();
  }
}

export const drawResting = (run: TombRun): void => drawWheel(canvas(), run, run.rot ?? wheelTargets(run));

let frame = 0;

/** Cancels the animation. Its `done` callback isn't called. */
export function stopWheel(): void {
  cancelAnimationFrame(frame);
  frame = 0;
}

/** Spins each ring to the sign that was drawn, with some full turns first. */
export function animate(run: TombRun, done: () => void): void {
  stopWheel();
  if (!canvas()?.getContext('2d')) {
    setTimeout(done);
    return;
  }
  tombSfx('spin');
  const from = run.rot ?? [0, 0, 0];
  const target = wheelTargets(run);
  const ways = TURNS.map(
    ({ turns }, ring) => turns * TURN + ((((target[ring] - from[ring]) % TURN) + TURN) % TURN),
  );
  const began = performance.now();
  const step = (now: number): void => {
    const shares = TURNS.map(({ wait, last }) => Math.max(0, Math.min(1, (now - began - wait) / last)));
    const angles = shares.map((q, ring) => from[ring] + ways[ring] * (1 - (1 - q) ** 4));
    drawWheel(canvas(), run, angles as Three<number>);
    if (shares.some((q) => q < 1)) {
      frame = requestAnimationFrame(step);
      return;
    }
    frame = 0;
    run.rot = target;
    done();
  };
  frame = requestAnimationFrame(step);
}
