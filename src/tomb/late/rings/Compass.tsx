import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import type { RogueRun } from '../../fields';
import { ARC, BANDS, drawAncient, MAX_COMPASS_WIDTH, wheel } from './bronze';
import type { TierId } from './rings.table';
import { wheelTargets } from './signs';
import './Compass.css';

const NARROWEST = 96;

/** Draws the rings at rest, at the signs that were drawn. */
export function drawAtRest(run: RogueRun): void {
  const compass = wheel();
  if (compass && !run.spinning) drawAncient(compass, run.last ? wheelTargets(run) : [0, 0, 0]);
}

/** Keeps the compass square, and as large as its place allows. */
function fill(area: Element, plate: HTMLElement, draw: () => void): () => void {
  const square = (width: number, height: number) => {
    const side = Math.max(
      NARROWEST,
      Math.min(width || MAX_COMPASS_WIDTH, height || MAX_COMPASS_WIDTH, MAX_COMPASS_WIDTH),
    );
    Object.assign(plate.style, { width: `${side}px`, height: `${side}px` });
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

/** Fill colour of a drawn sign's segment. */
const SIGN_FILL: Readonly<Record<TierId, string>> = { G: '#315349', P: '#66553b', B: '#683a30' };

/** SVG path of the segment under each ring's needle. */
const GATES = BANDS.map(({ outer, inner }) => {
  const half = ARC / 2 - 0.012;
  const at = (radius: number, angle: number) => `${radius * Math.sin(angle)} ${-radius * Math.cos(angle)}`;
  const arc = (radius: number, sweep: number) => `A${radius} ${radius} 0 0 ${sweep} `;
  return `M${at(outer, -half)}${arc(outer, 1)}${at(outer, half)}L${at(inner, half)}${arc(inner, 0)}${at(inner, -half)}Z`;
});

const PEGS = Array.from({ length: 64 }, (_, peg) => {
  const [x, y] = [Math.cos((peg * Math.PI) / 32), Math.sin((peg * Math.PI) / 32)];
  const end = peg % 4 ? 0.38 : 0.386;
  return `M${0.375 * x} ${0.375 * y}L${end * x} ${end * y}`;
}).join('');

/** The fixed layer over the rings: rims, pegs, needles and the drawn signs. */
const Marks = ({ signs }: { signs: RogueRun['last'] }) => (
  <svg id="rgWheel" viewBox="-.5 -.5 1 1" role="img" aria-label="天地人三层古铜罗盘">
    {signs?.map(({ tier }, ring) => (
      <path key={ring} d={GATES[ring]} fill={SIGN_FILL[tier]} stroke="#e1c68b" stroke-width=".006" />
    ))}
    <g fill="none" stroke="#b08a4a" stroke-width=".004">
      {BANDS.map(({ outer }) => (
        <circle key={outer} r={outer} />
      ))}
      <path d={PEGS} stroke-width=".0015" />
    </g>
    {BANDS.map(({ needle }, ring) => (
      <path
        key={needle}
        d={`M0 ${-needle - 0.03}L-.014 ${0.018 - needle}L0 ${0.009 - needle}L.014 ${0.018 - needle}Z`}
        fill={ring === 2 ? '#d8452c' : '#f0cd7c'}
        stroke="#2b1508"
        stroke-width=".003"
      />
    ))}
    {/* Above the needles, which would otherwise cover the drawn signs. */}
    {signs?.map(({ glyph }, ring) => {
      const { outer, inner, glyph: size } = BANDS[ring] as (typeof BANDS)[0];
      return (
        // The font size must be above 1px, so the text is set 1000 times larger and scaled down.
        <text key={ring} y={-500 * (outer + inner)} font-size={1060 * size} transform="scale(.001)">
          {glyph}
        </text>
      );
    })}
  </svg>
);

/** The bronze compass with its three rings; `children` lie over its centre. */
export function Compass({ run, children }: { run: RogueRun; children: ComponentChildren }) {
  const area = useRef<HTMLDivElement>(null);
  const plate = useRef<HTMLDivElement>(null);
  const now = useRef(run);
  now.current = run;
  useLayoutEffect(() => {
    if (!area.current || !plate.current) return;
    return fill(area.current, plate.current, () => drawAtRest(now.current));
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
        <Marks signs={run.spinning ? null : run.last} />
        {[0, 1, 2].map((ring) => (
          <u key={ring} class={landed ? 'closed' : undefined} />
        ))}
        {children}
      </div>
      <small class="rg-caption">天时 · 人和 · 地利</small>
    </div>
  );
}
