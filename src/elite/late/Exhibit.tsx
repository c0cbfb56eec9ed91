import { useEffect, useState } from 'preact/hooks';
import { itemImg, outlinePath } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';

/** Width of a silhouette image, and width and height of the shadow at its bottom, below an empty row. */
const SIDE = 256;
const SHADOW = 48;

/** Returns the height of the item's silhouette: undefined while it loads, null if there is none. */
function useSilhouetteHeight(shape: string): number | null | undefined {
  const [foot, setFoot] = useState<number | null>();
  useEffect(() => {
    const image = new Image();
    image.onload = () => setFoot(image.naturalHeight - SHADOW - 1);
    image.onerror = () => setFoot(null);
    image.src = shape;
    return () => {
      image.onload = image.onerror = null;
    };
  }, [shape]);
  return foot;
}

const hide = ({ currentTarget }: { currentTarget: SVGImageElement }): void => {
  currentTarget.style.display = 'none';
};

/** The item, cut out from the background of its photo. It stands on the lower edge, with a shadow. */
export function Exhibit({ item }: { item: Item }) {
  const src = itemImg(item);
  const shape = outlinePath(src);
  const foot = useSilhouetteHeight(shape);
  if (!src || foot === undefined) return null;
  const sheet = foot !== null && (
    <image href={shape} width={SIDE} height={foot + 1 + SHADOW} preserveAspectRatio="none" />
  );
  return (
    <svg
      class="on-offer"
      viewBox={`0 ${(foot ?? SIDE * 0.88) - SIDE * 0.97} ${SIDE} ${SIDE}`}
      role="img"
      aria-label={item.name}
    >
      <defs>
        <filter id="exhibitShade">
          <feGaussianBlur stdDeviation="3" />
        </filter>
        <radialGradient id="exhibitCloth">
          <stop offset=".6" stop-color="#fff" />
          <stop offset="1" stop-color="#fff" stop-opacity="0" />
        </radialGradient>
        <mask id="exhibitShape">
          {sheet || <circle cx="128" cy="128" r="120" fill="url(#exhibitCloth)" />}
        </mask>
      </defs>
      {sheet && (
        <g filter="url(#exhibitShade)" opacity=".8">
          <svg width={SIDE} height={SIDE} viewBox={`0 ${foot + 1} ${SHADOW} ${SHADOW}`} aria-hidden="true">
            {sheet}
          </svg>
        </g>
      )}
      <image href={src} width={SIDE} height={SIDE} mask="url(#exhibitShape)" onError={hide} />
    </svg>
  );
}
