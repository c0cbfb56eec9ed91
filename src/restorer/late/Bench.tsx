import { useEffect, useMemo, useState } from 'preact/hooks';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { outlineOf } from './outlines';
import { PieceArt } from './PieceArt';
import './Bench.css';

/** Width and height of the picture in the crack's coordinates. */
const SIDE = 448;

/** Horizontal offsets of the crack's points, from top to bottom. */
const JAGS = [
  2, 4, 1, -3, -1, 3, 8, 7, 10, 4, 1, -4, -3, -9, -12, -8, -10, -3, 1, 0, 5, 9, 7, 13, 11, 6, 3, -2, 0, -6,
  -5, -1, 4, 3, 7, 5, 1, 2,
];
const LINE = JAGS.map((x, i) => [x, ((i + (x % 3) * 0.18) * SIDE) / (JAGS.length - 1)] as const);
const CRACK = `M${LINE.map((point) => point.join(' ')).join('L')}`;

const share = (px: number): string => `${((px / SIDE) * 100).toFixed(2)}%`;

/** `clip-path` for everything to the left of the crack at `x`. */
const leftOf = (x: number): string =>
  `polygon(0% 0%,${LINE.map(([dx, y]) => `${share(x + dx)} ${share(y)}`).join(',')},0% 100%)`;

/** The piece's left and right edge in its picture, and its outline, to which the crack is clipped. */
function standing(item: Item) {
  const outline = outlineOf(itemImg(item), SIDE);
  if (!outline) return { from: SIDE * 0.11, to: SIDE * 0.89 };
  const xs = outline.flatMap((part) => part.map(([x]) => x));
  const shape = outline.map((part) => `M${part.map((point) => point.join(' ')).join('L')}Z`).join('');
  return { from: Math.min(...xs) + INSET, to: Math.max(...xs) - INSET, shape };
}

/** Margin for the crack's offsets: even at odds of 0 or 1 it runs across the piece. */
const INSET = 13;

interface BenchProps {
  item: Item;
  /** Chance of success; this share of the piece is shown restored. */
  odds: number;
  /** How much of the damage a success leaves, up to 1. */
  left: number;
}

/** The piece split by a crack: restored on the left, as it is on the right. The crack's position shows the odds. */
export function Bench({ item, odds, left }: BenchProps) {
  // The crack moves in from the edge at first.
  const [begun, begin] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => begin(item.id), 60);
    return () => clearTimeout(timer);
  }, [item.id]);
  const { from, to, shape } = useMemo(() => standing(item), [item]);
  const x = begun === item.id ? from + (to - from) * odds : SIDE;
  const clip = leftOf(x);
  return (
    <>
      <span class="fw-art">
        <PieceArt item={item} finish="hurt" left={1} />
        <span class="fw-then" style={{ clipPath: clip }}>
          <PieceArt item={item} finish="mended" left={left} />
        </span>
        <svg class="fw-seam" viewBox={`0 0 ${SIDE} ${SIDE}`} aria-hidden="true">
          <defs>
            <linearGradient id="fwGold" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2={SIDE}>
              <stop offset=".06" stop-color="#f0c765" stop-opacity="0" />
              <stop offset=".14" stop-color="#ffe09a" />
              <stop offset=".5" stop-color="#e0ac48" />
              <stop offset="1" stop-color="#ffd983" />
            </linearGradient>
            {shape && (
              <clipPath id="fwShape">
                <path d={shape} clip-rule="evenodd" />
              </clipPath>
            )}
          </defs>
          <g clip-path={shape && 'url(#fwShape)'}>
            <g class="fw-crack" style={{ transform: `translateX(${x}px)` }}>
              <path d={CRACK} stroke="#140703" stroke-opacity=".55" stroke-width="6" />
              <path d={CRACK} stroke="url(#fwGold)" stroke-width="2.4" />
            </g>
          </g>
        </svg>
      </span>
      <span class="fw-art high">
        <span class="fw-odds" style={{ '--at': share(Math.min(Math.max(x, SIDE * 0.17), SIDE * 0.81)) }}>
          成功率<b>{Math.round(odds * 100)}%</b>
        </span>
      </span>
    </>
  );
}
