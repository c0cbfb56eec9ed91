/** What a piece of jade can be carved into. */
export interface WorkshopCraft {
  /** Part of its pictures' file names. */
  id: string;
  name: string;
  /** Minimum size of the material. */
  minSize: number;
  /** The carver's fee, as a share of the stone's cost. */
  fee: number;
  /** Factor on the material's value. */
  mul: number;
}

/** Finished pieces store the row's index: add new crafts at the end. */
export const CRAFTS: readonly WorkshopCraft[] = [
  { id: 'disc', name: '平安扣', minSize: 0, fee: 0.06, mul: 1.15 },
  { id: 'plaque', name: '山水玉牌', minSize: 25, fee: 0.09, mul: 1.24 },
  { id: 'bangle', name: '圆条手镯', minSize: 55, fee: 0.12, mul: 1.35 },
  { id: 'beads', name: '玉珠手串', minSize: 40, fee: 0.1, mul: 1.28 },
  { id: 'ring', name: '翡翠戒指', minSize: 0, fee: 0.07, mul: 1.18 },
  { id: 'gourd', name: '葫芦吊坠', minSize: 15, fee: 0.08, mul: 1.21 },
  { id: 'leaf', name: '叶形吊坠', minSize: 10, fee: 0.08, mul: 1.2 },
  { id: 'ruyi', name: '如意吊坠', minSize: 20, fee: 0.09, mul: 1.23 },
  { id: 'guanyin', name: '观音玉牌', minSize: 35, fee: 0.11, mul: 1.3 },
  { id: 'vase', name: '玉雕宝瓶', minSize: 62, fee: 0.14, mul: 1.42 },
  { id: 'censer', name: '三足双耳玉炉', minSize: 70, fee: 0.16, mul: 1.5 },
  { id: 'necklace', name: '翡翠珠链', minSize: 78, fee: 0.18, mul: 1.58 },
  { id: 'seal', name: '龙钮玉玺', minSize: 84, fee: 0.19, mul: 1.65 },
  { id: 'screen', name: '玉雕插屏', minSize: 89, fee: 0.21, mul: 1.72 },
  { id: 'vista', name: '玉雕山子', minSize: 94, fee: 0.24, mul: 1.82 },
  { id: 'maitreya', name: '弥勒佛', minSize: 95, fee: 0.22, mul: 1.86 },
  { id: 'qilin', name: '麒麟献瑞', minSize: 98, fee: 0.25, mul: 1.9 },
  { id: 'dragon', name: '盘龙玉雕', minSize: 100, fee: 0.26, mul: 1.98 },
];

/** Stone grades and kinds of jade, worst first. Saves store the indexes. */
export const STONE_GRADES = ['凡石', '良石', '珍石', '灵石', '宝级', '传世', '天工', '玄穹'] as const;
export const JADE_KINDS = ['豆种', '糯种', '细糯种', '糯冰种', '冰种', '高冰种', '玻璃种'] as const;
