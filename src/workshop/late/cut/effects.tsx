import { useEffect, useRef, useState } from 'preact/hooks';
import { rand } from '../../../core/chance';
import { Spray } from '../../../page/spray';
import type { Win } from '../desk';
import { goldAnimationMs } from './cutting';
import './effects.css';

/** The animation of a cut: the knife comes down, then everything flashes white. */
export function CutFx() {
  const [beat, setBeat] = useState(0);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setBeat(1));
    const timers = [setTimeout(setBeat, 380, 2), setTimeout(setBeat, 580, 3)];
    return () => {
      cancelAnimationFrame(frame);
      timers.forEach(clearTimeout);
    };
  }, []);
  return (
    <div class={`cut-fx beat${beat}`}>
      <i class="water" />
      <Spray />
      <i class="knife" />
      <i class="flash" />
    </div>
  );
}

const RAYS = [8, 21, 34, 47, 60, 73, 86] as const;
const up = (n: number): number => Math.max(0, n);
const px = (n: number): string => `${n}px`;

/** Styles for the parts of the gold animation, by its progress from 0 to 1. */
const GOLD = {
  veil: (e: number) => ({ opacity: e < 0.12 ? (0.6 * e) / 0.12 : e < 0.72 ? 0.6 : (0.6 * (1 - e)) / 0.28 }),
  glow: (e: number) => {
    const size = 12 + 470 * e;
    const opacity = e < 0.12 ? e / 0.12 : up(1.15 * (1 - e));
    return {
      opacity,
      width: px(size),
      height: px(size),
      marginLeft: px(-size / 2),
      marginTop: px(-size / 2),
    };
  },
  band: (e: number) => ({
    height: px(8 + 126 * e),
    top: `${50 - 14 * e}%`,
    opacity: e < 0.22 ? (0.92 * e) / 0.22 : up(1.2 * (1 - e)),
  }),
  ray: (e: number) => ({ opacity: e < 0.3 ? (0.95 * e) / 0.3 : up(1.35 * (1 - e)) }),
  title: (e: number) => ({
    opacity: e < 0.12 ? e / 0.12 : e < 0.7 ? 1 : up((1 - e) / 0.3),
    top: `${e < 0.12 ? 39 : e < 0.7 ? 39 - (8 * (e - 0.12)) / 0.58 : 31}%`,
  }),
};

const spark = (e: number, delay: number) => {
  const p = (e - delay) / 0.62;
  if (p <= 0 || p >= 1) return { opacity: 0 };
  return { top: `${6 + 92 * p}%`, opacity: p < 0.16 ? p / 0.16 : up(1.2 * (1 - p)) };
};

/** The gold animation for a good cut. Driven by a timer, as weak devices have CSS animations turned off. */
export function BigWin({ win }: { win: Win }) {
  const [start] = useState(() => performance.now());
  const [e, setE] = useState(0);
  const sparks = useRef(
    Array.from({ length: win.tier === 'mid' ? 16 : 26 }, () => ({
      left: `${rand(2, 98)}%`,
      delay: rand(0, 0.35),
      width: rand(5, 9),
      turn: `rotate(${Math.round(rand(0, 90))}deg) skewX(24deg)`,
    })),
  );
  useEffect(() => {
    const timer = setInterval(() => {
      setE(Math.min(1, (performance.now() - start) / goldAnimationMs(win)));
    }, 40);
    return () => clearInterval(timer);
  }, []);
  return (
    <div class={`gold${win.tier === 'mid' ? ' lighter' : ''}`}>
      <i class="veil-of" style={GOLD.veil(e)} />
      <i class="band" style={GOLD.band(e)} />
      {RAYS.map((left) => (
        <i key={left} class="ray" style={{ left: `${left}%`, ...GOLD.ray(e) }} />
      ))}
      <i class="glow" style={GOLD.glow(e)} />
      {sparks.current.map(({ left, delay, width, turn }) => (
        <i
          key={left}
          class="spark"
          style={{ left, width: px(width), height: px(width + 1), transform: turn, ...spark(e, delay) }}
        />
      ))}
      <p class="words" style={GOLD.title(e)}>
        <b>{win.title}</b>
        <strong>{win.sub}</strong>
        {win.note}
      </p>
    </div>
  );
}
