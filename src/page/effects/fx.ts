import { chance, rand } from '../../core/chance';
import { afterFrame } from '../../core/quiet';
import { $ } from '../draw';
import { PERF } from './perf';

/** A flake of gold leaf or a coin, in pixels of the window. */
interface Particle {
  x: number;
  y: number;
  vx: number;
  vy: number;
  /** Age and lifetime in seconds, at 60 frames a second. */
  life: number;
  max: number;
  size: number;
  rot: number;
  vr: number;
  hue: number;
  coin: boolean;
  gold?: CanvasGradient;
}

export interface BurstOptions {
  /** Larger and faster. */
  big?: boolean;
}

let canvas: HTMLCanvasElement | null = null;
let pen: CanvasRenderingContext2D | null = null;
let particles: Particle[] = [];
let frame = 0;
/** Cached window size: reading it from `window` can force a layout. */
let width = 0;
let height = 0;

/** Pixel ratio of the canvas, kept low: sparks move too fast to look sharp, and more pixels delay the first frame. */
const canvasPixelRatio = (): number =>
  PERF.chip === 'low' ? 1 : Math.min(window.devicePixelRatio || 1, 1.5);

function measure(): void {
  width = window.innerWidth;
  height = window.innerHeight;
  if (frame) sizeCanvas();
}

function sizeCanvas(): void {
  if (!canvas || !pen) return;
  const ratio = canvasPixelRatio();
  canvas.width = width * ratio;
  canvas.height = height * ratio;
  pen.setTransform(ratio, 0, 0, ratio, 0, 0);
}

/** Gives the canvas no width while no particle is alive: even an empty full-window canvas slows the page down. */
function collapseCanvas(): void {
  if (canvas) canvas.width = 0;
}

function init(): void {
  const element = $('fxCanvas');
  canvas = element instanceof HTMLCanvasElement ? element : null;
  pen = canvas?.getContext('2d') ?? null;
  if (!pen) return;
  collapseCanvas();
  // In the next frame, which needs a layout anyway: measuring now would delay the first paint.
  requestAnimationFrame(measure);
  window.addEventListener('resize', measure);
}

function burstAt(x: number, y: number, n: number, { big = false }: BurstOptions = {}): void {
  if (!pen) return;
  const count = Math.max(0, Math.min(Math.floor(n), PERF.particleCap() - particles.length));
  for (let i = 0; i < count; i++) {
    const angle = rand(0, 2 * Math.PI);
    const speed = big ? rand(4, 13) : rand(3, 9);
    particles.push({
      x,
      y,
      vx: Math.cos(angle) * speed,
      vy: Math.sin(angle) * speed - rand(2, 6),
      life: 0,
      max: rand(0.9, 1.6),
      size: big ? rand(7, 17) : rand(4, 10),
      rot: rand(0, 2 * Math.PI),
      vr: rand(-0.32, 0.32),
      hue: rand(38, 52),
      coin: chance(0.4),
    });
  }
  if (!count || frame) return;
  frame = -1;
  // Starts after the next frame, so that the result being celebrated is painted first.
  afterFrame(() => {
    frame = requestAnimationFrame(drawFrame);
  });
}

function drawFrame(): void {
  if (!pen) return;
  if (!canvas?.width) {
    sizeCanvas();
    frame = requestAnimationFrame(drawFrame);
    return;
  }
  pen.clearRect(0, 0, width, height);
  for (const particle of [...particles].reverse()) drawParticle(pen, particle);
  particles = particles.filter((particle) => particle.life < particle.max);
  frame = particles.length ? requestAnimationFrame(drawFrame) : 0;
  if (!frame) collapseCanvas();
}

/** Advances a particle by one frame, however long that took, and draws it while it is alive. */
function drawParticle(pen: CanvasRenderingContext2D, particle: Particle): void {
  particle.life += 1 / 60;
  particle.vy = (particle.vy + 0.25) * 0.99;
  particle.vx *= 0.99;
  particle.x += particle.vx;
  particle.y += particle.vy;
  particle.rot += particle.vr;
  const age = particle.life / particle.max;
  if (age >= 1) return;

  pen.save();
  pen.globalAlpha = age < 0.7 ? 1 : 1 - (age - 0.7) / 0.3;
  pen.translate(particle.x, particle.y);
  pen.rotate(particle.rot);
  particle.gold ??= goldOf(pen, particle);
  pen.fillStyle = particle.gold;
  const { size } = particle;
  if (particle.coin) {
    pen.beginPath();
    pen.arc(0, 0, size * 0.5, 0, 2 * Math.PI);
    pen.fill();
    const type = Math.max(8, Math.floor(size * 0.7));
    pen.drawImage(drawYenSign(type), -type, 1 - type, 2 * type, 2 * type);
  } else {
    pen.fillRect(-size / 2, -size * 0.31, size, size * 0.62);
  }
  pen.restore();
}

const signs = new Map<number, HTMLCanvasElement>();

/** The ¥ on a coin at this font size, cached: drawing the text in every frame would take longer than all else. */
function drawYenSign(type: number): HTMLCanvasElement {
  const known = signs.get(type);
  if (known) return known;
  const sign = document.createElement('canvas');
  signs.set(type, sign);
  const ratio = canvasPixelRatio();
  sign.width = 2 * type * ratio;
  sign.height = sign.width;
  const pen = sign.getContext('2d');
  if (pen) {
    pen.scale(ratio, ratio);
    pen.fillStyle = 'rgba(110, 70, 15, 0.75)';
    pen.font = `${type}px serif`;
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillText('¥', type, type);
  }
  return sign;
}

function goldOf(pen: CanvasRenderingContext2D, { size, hue }: Particle): CanvasGradient {
  const gold = pen.createLinearGradient(-size / 2, 0, size / 2, 0);
  gold.addColorStop(0, `hsl(${hue}, 85%, 60%)`);
  gold.addColorStop(0.5, `hsl(${hue + 6}, 90%, 78%)`);
  gold.addColorStop(1, `hsl(${hue - 6}, 80%, 46%)`);
  return gold;
}

const burstAtCenter = (n: number, options?: BurstOptions) => burstAt(width / 2, height * 0.4, n, options);

/** Particle effects: gold leaf and coins, when something good happens. Does nothing without the canvas. */
export const FX = {
  init,
  /** Emits n particles from a point of the window, limited by the device's `particleCap`. */
  burstAt,
  celebrate(options: BurstOptions = {}): void {
    if (pen) burstAtCenter(options.big ? 64 : 36, options);
  },
  gold(n?: number): void {
    if (pen) burstAtCenter(n || 28);
  },
};
