import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import type { RogueRun } from '../../fields';
import { drawAncient, WIDEST, wheel } from './bronze';
import { wheelTargets } from './signs';
import './Compass.css';

const NARROWEST = 96;

/** Draws the compass as the run has left it. */
export function drawAtRest(run: RogueRun): void {
  const canvas = wheel();
  if (canvas && !run.spinning) drawAncient(canvas, run, run.last ? wheelTargets(run) : [0, 0, 0]);
}

/** Keeps the compass square, and as large as its place allows. */
function fill(area: Element, plate: HTMLElement, canvas: HTMLElement, draw: () => void): () => void {
  const square = (width: number, height: number) => {
    const side = Math.max(NARROWEST, Math.min(width || WIDEST, height || WIDEST, WIDEST));
    for (const { style } of [plate, canvas])
      Object.assign(style, { width: `${side}px`, height: `${side}px` });
    const boss = Math.max(44, side * 0.21);
    plate.style.setProperty('--boss', `${boss}px`);
    plate.style.setProperty('--note', `${Math.min(0.84, boss / 74)}`);
    draw();
  };
  if (typeof ResizeObserver === 'undefined') {
    square(area.clientWidth, area.clientHeight);
    return () => {};
  }
  const watch = new ResizeObserver(([entry]) => {
    if (entry) square(entry.contentRect.width, entry.contentRect.height);
  });
  watch.observe(area);
  return () => watch.disconnect();
}

/** The bronze compass with its three rings; what is given lies over its middle. */
export function Compass({ run, children }: { run: RogueRun; children: ComponentChildren }) {
  const area = useRef<HTMLDivElement>(null);
  const plate = useRef<HTMLDivElement>(null);
  const canvas = useRef<HTMLCanvasElement>(null);
  const now = useRef(run);
  now.current = run;
  useLayoutEffect(() => {
    if (!area.current || !plate.current || !canvas.current) return;
    return fill(area.current, plate.current, canvas.current, () => drawAtRest(now.current));
  }, []);
  useLayoutEffect(() => drawAtRest(run));
  const landed = !!run.last && !run.spinning;
  return (
    <div ref={area} class="rg-wheel-area">
      <div
        ref={plate}
        class={run.spinning ? 'rg-wheel-wrap turning' : 'rg-wheel-wrap'}
        style={{ backgroundImage: 'url(assets/tombs/luopan_bronze_159test.webp)' }}
      >
        <div class="rg-discs" />
        <canvas ref={canvas} id="rgWheel" aria-label="天地人三层古铜罗盘" />
        {[0, 1, 2].map((ring) => (
          <u key={ring} class={landed ? 'closed' : undefined} />
        ))}
        {children}
      </div>
      <small class="rg-caption">天时 · 人和 · 地利</small>
    </div>
  );
}
