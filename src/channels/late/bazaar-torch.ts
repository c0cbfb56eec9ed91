import { PERF } from '../../page/effects/perf';

interface Beam {
  x: number;
  y: number;
  frame: number;
}

const beams = new WeakMap<HTMLElement, Beam>();

/** Moves the torch's light within an element, whose CSS reads the position from `--x` and `--y`. */
export function moveTorchLight(place: HTMLElement, x: number, y: number, atOnce?: boolean): void {
  const known = beams.get(place);
  const beam = known ?? { x, y, frame: 0 };
  beams.set(place, beam);
  cancelAnimationFrame(beam.frame);
  if (!known || atOnce || PERF.isCompact) Object.assign(beam, { x, y });
  const follow = () => {
    beam.x += (x - beam.x) * 0.22;
    beam.y += (y - beam.y) * 0.22;
    place.style.setProperty('--x', `${beam.x}px`);
    place.style.setProperty('--y', `${beam.y}px`);
    if (Math.abs(x - beam.x) + Math.abs(y - beam.y) > 0.6) beam.frame = requestAnimationFrame(follow);
  };
  follow();
}

/** Makes the light follow the pointer. */
export function followFinger({ currentTarget, clientX, clientY }: PointerEvent): void {
  const place = currentTarget as HTMLElement;
  const { left, top, width } = place.getBoundingClientRect();
  // The stage is scaled to the screen: convert to the element's own pixels.
  const scale = width / place.offsetWidth || 1;
  moveTorchLight(place, (clientX - left) / scale, (clientY - top) / scale);
}
