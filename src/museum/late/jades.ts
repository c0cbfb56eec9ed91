import { attempt } from '../../core/attempt';
import { jadeArt } from '../../items/catalogue/jade-art';
import { JADE_BASES, JADE_CRACKS } from '../../items/catalogue/jade-grades.table';
import type { Item } from '../../items/item';
import { isRecord } from '../../record/shape';
import { game } from '../../record/state';
import { jadeWords } from '../jade-words';

/** A jade that the player carved in the stone workshop. This record stays when the item is sold. */
export interface WorkshopJewel {
  id?: string;
  /** Given by the player. */
  name: string;
  type: number;
  value?: number;
  spent?: number;
  createdAt?: number;
  origin?: string;
  sourceName?: string;
  cuts?: number;
  revives?: number;
  craftMode?: string;
  dimForce?: boolean;
  artKey?: string;
  art?: string;
  jade?: { kindName?: string; colorName?: string; origin?: string };
  material?: {
    kindName?: string;
    colorName?: string;
    fromGrade?: number;
    base?: number;
    crack?: number;
    purity?: number;
    size?: number;
    value?: number;
  };
}

const workshop = (): Record<string, unknown> => {
  const { dsGoldV2 } = game();
  return isRecord(dsGoldV2) ? dsGoldV2 : {};
};

/** Total number of cuts made in the workshop. */
export const totalCuts = (): number => Number(workshop().totalCuts) || 0;

/** The player's carved jades, most valuable first. */
export const codexJadeList = (): WorkshopJewel[] =>
  attempt('玉作', () => {
    const { collection } = workshop();
    const pieces = Array.isArray(collection) ? (collection as WorkshopJewel[]) : [];
    return pieces
      .filter((piece) => piece?.name && typeof piece.name === 'string' && typeof piece.type === 'number')
      .sort((a, b) => (Number(b.value) || 0) - (Number(a.value) || 0));
  }) ?? [];

/** The item of a carved jade, while it is in the warehouse or on display. */
export function codexJadeLive({ id }: WorkshopJewel): Item | undefined {
  const { inv, gallery } = game();
  return id
    ? [...inv, ...gallery.items].find((item) => item?.dsJewel && item.dsOrigin?.id === id)
    : undefined;
}

export const codexJadeArt = ({ artKey, art }: WorkshopJewel): string =>
  artKey ? jadeArt(artKey) : art || '';

const METHODS: Record<string, string> = { avoid: '避癖琢', follow: '俏色巧雕', master: '名匠代工' };

export const craftOf = ({ type }: WorkshopJewel): string => jadeWords.crafts[type]?.name ?? '玉器';
export const methodOf = ({ craftMode = '' }: WorkshopJewel): string => METHODS[craftMode] ?? '平琢';
export const gradeOf = ({ material }: WorkshopJewel): string =>
  jadeWords.grades[material?.fromGrade ?? -1] ?? '';

/** Display text for the stone's ground and cracks. */
export const groundOf = ({ material }: WorkshopJewel): string =>
  `${JADE_BASES[material?.base ?? -1]?.name ?? '—'} / ${JADE_CRACKS[material?.crack ?? -1]?.name ?? '—'}`;
