import { Fragment } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { ROUTE_MAPS, type RouteMap as Row } from './route-maps.table';

const STAGES = ['首站布展', '媒体发酵', '荣耀收官'];
const DRIVE = 1200;
const WAIT = 250;

type Point = readonly [x: number, y: number];

const place = ({ frame: [west, north, perLon, perLat] }: Row, [lon, lat]: Point): Point => [
  (lon - west) * perLon,
  (north - lat) * perLat,
];

const at = ([x, y]: Point) => ({ left: `${x}px`, top: `${y}px` });

/** SVG path of a route on its map: a curve along the road, or arcs for a plane. */
export function routePath(row: Row): string {
  const bends = row.road.map((bend) => place(row, bend));
  const [start] = bends;
  let way = `M${start}`;
  bends.slice(1).forEach((to, i) => {
    const from = bends[i] as Point;
    const before = bends[i - 1] ?? from;
    const after = bends[i + 2] ?? to;
    way +=
      row.by === 'plane'
        ? `Q${[(from[0] + to[0]) / 2, (from[1] + to[1]) / 2 - Math.abs(to[0] - from[0]) * 0.18 - 8, ...to]}`
        : `C${[
            from[0] + (to[0] - before[0]) / 6,
            from[1] + (to[1] - before[1]) / 6,
            to[0] - (after[0] - from[0]) / 6,
            to[1] - (after[1] - from[1]) / 6,
            ...to,
          ]}`;
  });
  return way;
}

interface RouteMapProps {
  id: string;
  /** Share of the route already travelled, now and a week ago, 0 to 1. */
  done: number;
  from: number;
}

/** A route's map. The line behind the vehicle is drawn in red. */
export function RouteMap({ id, done, from }: RouteMapProps) {
  const red = useRef<SVGPathElement>(null);
  const toy = useRef<HTMLSpanElement>(null);
  const row = ROUTE_MAPS[id];
  useLayoutEffect(() => {
    const line = red.current;
    const convoy = toy.current;
    return line && convoy ? drive(line, convoy, from, done) : undefined;
  }, [id, done, from]);
  if (!row) return null;
  const way = routePath(row);
  return (
    <div class={`route-map ${id}`}>
      <svg class="way-line" viewBox="0 0 370 280" aria-hidden="true">
        <path class="tour-planned" d={way} />
        <path ref={red} class="tour-red" d={way} />
      </svg>
      {row.land.map(([name, lon, lat, water]) => (
        <span key={name} class={water ? 'tour-land water' : 'tour-land'} style={at(place(row, [lon, lat]))}>
          {name}
        </span>
      ))}
      {row.stops.map(([name, bend, dx, dy, right], i) => {
        const [x, y] = place(row, row.road[bend] as Point);
        return (
          <Fragment key={name}>
            <i class={done < i / 2 ? 'tour-pin ahead' : 'tour-pin'} style={at([x, y])} />
            <span class={right ? 'tour-city to-left' : 'tour-city'} style={at([x + dx, y + dy])}>
              <b>{name}</b>
              {STAGES[i]}
            </span>
          </Fragment>
        );
      })}
      <span ref={toy} class="tour-toy">
        <i class={`tour-${row.by}`} />
      </span>
    </div>
  );
}

/** Animates the vehicle along the line, from one share of it to another. Returns a function that stops it. */
function drive(line: SVGPathElement, convoy: HTMLElement, from: number, to: number): () => void {
  const length = line.getTotalLength();
  const standAt = (share: number) => {
    const gone = length * share;
    const { x, y } = line.getPointAtLength(gone);
    const ahead =
      line.getPointAtLength(Math.min(length, gone + 3)).x - line.getPointAtLength(Math.max(0, gone - 3)).x;
    line.style.strokeDasharray = `${gone} ${length * 2}`;
    Object.assign(convoy.style, at([x, y]));
    convoy.classList.toggle('back', ahead > 0.4);
  };
  const calm = matchMedia('(prefers-reduced-motion: reduce)').matches;
  standAt(calm ? to : from);
  if (calm || from === to) return () => {};
  let start = 0;
  let frame = requestAnimationFrame(function step(time) {
    start ||= time + WAIT;
    const way = Math.max(0, Math.min(1, (time - start) / DRIVE));
    standAt(from + (to - from) * (way < 0.5 ? 2 * way * way : 1 - 2 * (1 - way) ** 2));
    if (way < 1) frame = requestAnimationFrame(step);
  });
  return () => cancelAnimationFrame(frame);
}
