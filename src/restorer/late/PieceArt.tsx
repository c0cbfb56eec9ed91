import { useLayoutEffect, useRef, useState } from 'preact/hooks';
import { afterFrame } from '../../core/quiet';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { matKind } from '../damage';
import { MAT_DAMAGE } from '../damage.table';
import { paintDamage } from './hurt-art';
import { type Finish, PIECE_CANVAS_SIZE } from './hurt-brush';
import { DAMAGE_MARKS } from './hurts.table';
import { outlineOf } from './outlines';

const CLOTH = 'assets/fw_cloth.webp';

const pictures = new Map<string, Promise<HTMLImageElement>>();

function pictureOf(src: string): Promise<HTMLImageElement> {
  const known = pictures.get(src);
  if (known) return known;
  const image = new Image();
  image.src = src;
  // Decoded in advance, so that painting it doesn't block the page.
  const coming = image.decode().then(() => image);
  // Caches only the last few; a failed load is removed, so that it is tried again.
  if (pictures.size > 5) pictures.delete(pictures.keys().next().value as string);
  pictures.set(src, coming);
  coming.catch(() => pictures.delete(src));
  return coming;
}

/** The marks for an item's damage: from its own material, or from the one that its damage text belongs to. */
function marksOf(item: Item): string {
  const name = item.damage261?.name ?? '';
  const own = matKind(item);
  const family = [own, 'ceramic' as const, 'paper' as const].find((one) => MAT_DAMAGE[one].includes(name));
  return (family && DAMAGE_MARKS[family][MAT_DAMAGE[family].indexOf(name)]) || DAMAGE_MARKS[own][0] || '';
}

interface PieceProps {
  item: Item;
  finish: Finish;
  /** How much of its damage is left, up to 1. */
  left: number;
}

/** A piece's picture, with its damage or its restoration drawn on it. */
export function PieceArt({ item, finish, left }: PieceProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [ready, setReady] = useState('');
  const src = itemImg(item);
  // Rounded, so that small changes don't redraw it.
  const share = Math.round(left * 20) / 20;
  const shown = `${item.id} ${finish} ${share}`;
  useLayoutEffect(() => {
    let wanted = true;
    const outline = outlineOf(src, PIECE_CANVAS_SIZE);
    if (!outline || !item.damage261) return undefined;
    Promise.all([pictureOf(src), pictureOf(CLOTH)]).then(
      ([picture, cloth]) =>
        // After the next frame, so that the tap is answered first.
        afterFrame(() => {
          if (!wanted || !canvas.current) return;
          paintDamage(canvas.current, {
            picture,
            cloth,
            outline,
            material: matKind(item),
            marks: marksOf(item),
            seed: item.id,
            left: share,
            finish,
          });
          setReady(item.id);
        }),
      // On an error the plain picture stays.
      () => {},
    );
    return () => {
      wanted = false;
    };
  }, [shown, src]);
  return (
    <span class="fw-piece">
      <img src={src} alt="" decoding="async" />
      <canvas ref={canvas} width={PIECE_CANVAS_SIZE} height={PIECE_CANVAS_SIZE} hidden={ready !== item.id} />
    </span>
  );
}
