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
  // Unpacked beforehand, it doesn't hold up the page when it is painted.
  const coming = image.decode().then(() => image);
  // A phone keeps only the last few; what never came is asked for again.
  if (pictures.size > 5) pictures.delete(pictures.keys().next().value as string);
  pictures.set(src, coming);
  coming.catch(() => pictures.delete(src));
  return coming;
}

/** What the bench shows of a damage: that of its own material, or of the one from which its words are taken. */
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

/** The picture of a piece, with its damage or what a restorer has made of that. */
export function PieceArt({ item, finish, left }: PieceProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [ready, setReady] = useState('');
  const src = itemImg(item);
  // A hair more or less isn't worth a new drawing.
  const share = Math.round(left * 20) / 20;
  const shown = `${item.id} ${finish} ${share}`;
  useLayoutEffect(() => {
    let wanted = true;
    const outline = outlineOf(src, PIECE_CANVAS_SIZE);
    if (!outline || !item.damage261) return undefined;
    Promise.all([pictureOf(src), pictureOf(CLOTH)]).then(
      ([picture, cloth]) =>
        // The tap is answered first.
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
      // The plain picture stays.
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
