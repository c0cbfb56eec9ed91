/** A hidden quality of a jade stone, and its value factor. Saved stones store the row's index. */
export interface JadeGrade {
  name: string;
  mul: number;
}

/** Purity of the ground. Also used by the stone workshop. */
export const JADE_BASES: readonly JadeGrade[] = [
  { name: '底净', mul: 1 },
  { name: '有棉', mul: 0.84 },
  { name: '底脏', mul: 0.62 },
];

/** Cracks. Also used by the stone workshop. */
export const JADE_CRACKS: readonly JadeGrade[] = [
  { name: '无裂', mul: 1 },
  { name: '小绺', mul: 0.82 },
  { name: '大裂', mul: 0.56 },
];

/** Titles for the best cuts, by the stone's grade. Saves store the ids. */
export const JADE_TITLE_MAP: Readonly<Record<number, { id: string; name: string }>> = {
  4: { id: 'jade_glass', name: '赌石巨眼' },
  5: { id: 'jade_emperor', name: '翡翠王者' },
};
