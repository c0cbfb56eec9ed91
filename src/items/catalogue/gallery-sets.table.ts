/** A set that is completed by displaying enough items of a category, and gives a permanent price bonus. */
export interface GallerySet {
  id: string;
  name: string;
  cat: string;
  /** Number of items of the category that must have been on display. */
  need: number;
  rep: number;
  /** The category that gets the price bonus, and the bonus itself. */
  sellCat: string;
  sellMul: number;
  desc: string;
}

const set = (
  id: string,
  name: string,
  cat: string,
  need: number,
  rep: number,
  sellMul: number,
  desc: string,
): GallerySet => ({ id, name, cat, need, rep, sellCat: cat, sellMul, desc });

export const GALLERY_SETS: readonly GallerySet[] = [
  set('yaohuo', '窑火传薪', '瓷器', 4, 15, 0.1, '官窑系瓷器 4 件'),
  set('yujian', '玉见君子', '玉器', 5, 15, 0.1, '玉器五珍'),
  set('quanhai', '泉海拾珍', '钱币', 6, 10, 0.1, '钱币 6 枚'),
  set('baibao', '百宝杂陈', '杂项', 8, 10, 0.1, '杂项 8 件'),
  set('zhongding', '钟鼎千秋', '青铜', 8, 20, 0.12, '青铜重器 8 件'),
  set('hanmo', '翰墨丹青', '字画', 6, 15, 0.1, '传世字画 6 幅'),
  set('jinxiu', '锦绣华章', '织绣', 5, 12, 0.1, '织绣 5 件'),
  set('baoxiang', '宝相庄严', '造像', 5, 12, 0.1, '造像 5 尊'),
  set('wenfang', '文房清供', '文房', 5, 12, 0.1, '文房雅器 5 件'),
  set('jinshi', '金石永年', '印章', 5, 12, 0.1, '印章 5 方'),
  set('ziming', '自鸣流光', '钟表', 4, 10, 0.1, '钟表 4 件'),
  set('fangcun', '方寸乾坤', '邮品', 4, 10, 0.1, '邮品 4 件'),
  set('mingyun', '明韵天工', '家具', 4, 10, 0.1, '古典家具 4 件'),
  set('qiguang', '漆光流转', '漆器', 4, 10, 0.1, '漆器 4 件'),
];
