import type { OddsDelta } from '../../fields';
import { told } from '../row-texts';

/** A crew member, hired for one run. */
export interface CrewDef {
  id: string;
  name: string;
  /** In units of `costU`. */
  price: number;
  desc: string;
  deltas?: readonly OddsDelta[];
  lampMul?: number;
  freeReroll?: number;
  escort?: number;
  /** Additional supplies that the run can carry. */
  propSlot?: number;
}

// biome-ignore format: a table
export const CREW = told<CrewDef>([
  { id: 'guanxing', name: '观星客', price: 5, desc: '天盘平转吉 {n}', deltas: [{ ring: 0, from: 'p', to: 'g', n: 8 }] },
  { id: 'jiguan', name: '机关师', price: 4, desc: '人盘凶转平 {n}', deltas: [{ ring: 1, from: 'b', to: 'p', n: 10 }] },
  { id: 'yinlu', name: '引路客', price: 5, desc: '地盘平转吉 {n}', deltas: [{ ring: 2, from: 'p', to: 'g', n: 8 }] },
  { id: 'hudeng', name: '护灯人', price: 4, desc: '灯火伤害 ×{lampMul}', lampMul: 0.75 },
  { id: 'yabao', name: '押宝客', price: 6, desc: '地盘平转吉 {n}；人盘平转凶 {n}', deltas: [{ ring: 2, from: 'p', to: 'g', n: 12 }, { ring: 1, from: 'p', to: 'b', n: 8 }] },
  { id: 'zhangpan', name: '掌盘匠', price: 5, desc: '本局免费重转加 {freeReroll} 次（每室一次，任选一盘）', freeReroll: 1 },
  { id: 'hubao', name: '护宝师', price: 3, desc: '额外保护一件普通物（护匣最多共 3）', escort: 1 },
  { id: 'xingnang', name: '行囊客', price: 3, desc: '消耗品携带位 2 → 3', propSlot: 1 },
]);
