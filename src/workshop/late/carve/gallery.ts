import { randInt } from '../../../core/chance';
import { Refusal, refuse } from '../../../core/refusal';
import { jadeArt } from '../../../items/catalogue/jade-art';
import type { WorkshopMaterial } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { JADE_COLORS } from './colors.table';

/** Picture of a finished piece: its path, and the key in its file name. */
export interface JadePicture {
  art: string;
  key: string;
}

/** Older crafts share four pictures among all colours. */
const LEGACY_TONE = JADE_COLORS.map(({ slots }) => slots.legacy);

/** Timeout for loading a picture, in ms; after that the next one is tried. */
const PICTURE_TIMEOUT_MS = 20_000;

const TOP_GRADE = RUVE_CONFIG.grades.length - 1;
const BANDS = RUVE_CONFIG.galleryVariants.length;

/** Quality band of the material, 0 to 3; 3 is only for stones of the top grade. */
function bandOf({ fromGrade, kind }: WorkshopMaterial): number {
  if (fromGrade >= TOP_GRADE) return 3;
  return kind < 3 ? 0 : kind < 5 ? 1 : 2;
}

const variantsOf = (craft: string, band: number): number =>
  RUVE_CONFIG.craftArt[craft]?.v[band] ?? RUVE_CONFIG.galleryVariants[band] ?? 1;

function colorOf(craft: string, band: number, color: number): number {
  const art = RUVE_CONFIG.craftArt[craft];
  return (art ? art.tone[band]?.[color] : LEGACY_TONE[color]) ?? color;
}

/** Keys of the pictures that can stand for a piece, best match first. */
function candidateKeys(type: number, material: WorkshopMaterial): string[] {
  const craft = RUVE_CONFIG.crafts[type]?.id;
  if (!craft) return refuse('请先选择器型');
  const { color } = material;
  if (!JADE_COLORS[color]) refuse('玉料颜色不正确');
  const scenes = (band: number, start = 1): string[] => {
    const count = variantsOf(craft, band);
    return Array.from(
      { length: count },
      (_, step) => `${craft}-${band}-${((start - 1 + step) % count) + 1}-${colorOf(craft, band, color)}`,
    );
  };
  const band = bandOf(material);
  const others = [band - 1, band + 1, band - 2, band + 2].filter((other) => other >= 0 && other < BANDS);
  return [...scenes(band, randInt(1, variantsOf(craft, band))), ...others.flatMap((other) => scenes(other))];
}

/** Pictures that are loading or loaded, by key. */
const loads = new Map<string, Promise<void>>();

/** Preloads a picture into the browser's cache. */
function loadOne(key: string): Promise<void> {
  return new Promise((resolve, reject) => {
    const picture = new Image();
    const late = setTimeout(
      () => reject(new Refusal('玉器图库加载超时，未扣工费，请重试')),
      PICTURE_TIMEOUT_MS,
    );
    picture.onload = () => {
      clearTimeout(late);
      resolve();
    };
    picture.onerror = () => {
      clearTimeout(late);
      reject(new Refusal('玉器图库暂未加载，未扣工费，请重试'));
    };
    picture.src = jadeArt(key);
  });
}

/** Picks and preloads the picture of a piece that is about to be carved. */
async function resolve(type: number, material: WorkshopMaterial): Promise<JadePicture> {
  const keys = candidateKeys(type, material);
  const own = RUVE_CONFIG.assets.jewelryOverrides[`${type}-${material.kind}-${material.color}`];
  if (own) return { art: own, key: keys[0] ?? '' };
  let trouble: unknown;
  for (const key of keys) {
    const load = loads.get(key) ?? loadOne(key);
    loads.set(key, load);
    try {
      await load;
      return { art: jadeArt(key), key };
    } catch (error) {
      loads.delete(key);
      trouble = error;
    }
  }
  throw trouble ?? new Refusal('玉器图库暂未加载，未扣工费，请重试');
}

/** The pictures of finished pieces. */
export const RUVE_GALLERY = { resolve, candidateKeys };
