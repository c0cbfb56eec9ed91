import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { outlineOf } from '../../restorer/late/outlines';

/** Where a piece ends of whose outline nothing is known: its cloth fades into the dark around it. */
const VAGUE = { foot: 86, width: 60, shape: 'M12 50A38 40 0 1 1 88 50A38 40 0 1 1 12 50Z', soft: 6 };

function standOf(src: string) {
  const outline = outlineOf(src, 100);
  if (!outline) return VAGUE;
  const [xs, ys] = [0, 1].map((axis) =>
    outline.flatMap((part) => part.map((point) => point[axis] as number)),
  );
  return {
    foot: Math.max(...(ys as number[])),
    width: Math.max(...(xs as number[])) - Math.min(...(xs as number[])),
    shape: outline.map((part) => `M${part.map((point) => point.join(' ')).join('L')}Z`).join(''),
    soft: 0.6,
  };
}

const hide = ({ currentTarget }: { currentTarget: SVGImageElement }): void => {
  currentTarget.style.display = 'none';
};

/** The piece itself, without the cloth of its photograph. It stands on the lower edge. */
export function Exhibit({ item }: { item: Item }) {
  const src = itemImg(item);
  if (!src) return null;
  const { foot, width, shape, soft } = standOf(src);
  return (
    <svg class="on-offer" viewBox={`0 ${foot - 97} 100 100`} role="img" aria-label={item.name}>
      <defs>
        <filter id="exhibitEdge">
          <feGaussianBlur stdDeviation={soft} />
        </filter>
        <filter id="exhibitShade" x="-30%" y="-150%" width="160%" height="400%">
          <feGaussianBlur stdDeviation="2.4" />
        </filter>
        <mask id="exhibitShape">
          <path d={shape} fill="#fff" fill-rule="evenodd" filter="url(#exhibitEdge)" />
        </mask>
      </defs>
      <ellipse cx="52" cy={foot - 1} rx={width * 0.5} ry="4" opacity=".8" filter="url(#exhibitShade)" />
      <image href={src} width="100" height="100" mask="url(#exhibitShape)" onError={hide} />
    </svg>
  );
}
