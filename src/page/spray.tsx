import { useEffect, useRef } from 'preact/hooks';
import './spray.css';

const WIDTH = 390;
const HEIGHT = 380;
const SPRAY_MS = 1300;

/** Deterministic pseudo-random number from 0 to 1: every cut has the same drops. */
const scatter = (i: number): number => {
  const n = Math.sin(i * 127.1) * 43758.5453;
  return n - Math.floor(n);
};

const DROPS = Array.from({ length: 110 }, (_, i) => ({
  x: (scatter(i) * 2 - 1) * 170 * (0.3 + scatter(i + 50)),
  y: -70 - scatter(i + 9) * 210,
  start: 170 + scatter(i + 23) * 300,
  width: 0.6 + scatter(i + 70) * 1.7,
  dust: scatter(i + 31) > 0.55,
}));

/** The water and the stone dust that fly where a saw meets a stone. */
export function Spray() {
  const mud = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const pen = mud.current?.getContext('2d');
    const start = performance.now();
    let frame = 0;
    const spray = (now: number) => {
      if (!pen) return;
      pen.clearRect(0, 0, WIDTH, HEIGHT);
      if (now - start > SPRAY_MS) return;
      for (const drop of DROPS) fly(pen, drop, (now - start - drop.start) / 1000);
      frame = requestAnimationFrame(spray);
    };
    frame = requestAnimationFrame(spray);
    return () => cancelAnimationFrame(frame);
  }, []);
  return <canvas class="mud" ref={mud} width={WIDTH} height={HEIGHT} />;
}

const LIFE = 0.62;

function fly(pen: CanvasRenderingContext2D, drop: (typeof DROPS)[number], age: number): void {
  if (age < 0 || age > LIFE) return;
  const x = WIDTH / 2 + drop.x * age * 2.1;
  const y = 110 + (drop.start - 170) * 0.45 + drop.y * age * 2 + 860 * age * age;
  pen.globalAlpha = 0.75 * (1 - age / LIFE);
  pen.strokeStyle = drop.dust ? '#d9d6c8' : '#8f9a86';
  pen.lineWidth = drop.width;
  pen.beginPath();
  pen.moveTo(x, y);
  pen.lineTo(x - drop.x * 0.028, y - (drop.y * 2 + 1720 * age) * 0.012);
  pen.stroke();
}
