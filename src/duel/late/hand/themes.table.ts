import type { Dimension } from '../../../items/dims.table';

/** The theme of a hand: asks for categories, eras, dimensions in good condition, or provenance. */
export interface DuelTheme {
  name: string;
  /** The rule in one line, as the player reads it. */
  hint: string;
  /** These categories earn 20 points. */
  cats?: readonly string[];
  /** Each of these earns 15 points when it is good. */
  dims?: readonly Dimension[];
  /** An era that contains one of these words earns 10 points. */
  era?: readonly string[];
  /** The era is the main criterion, and earns 20 points. */
  eraMain?: true;
  /** Points for provenance: special source 15, exhibition tour 10, endorsement 5. */
  provenance?: true;
  /** Points for the theme count twice in this hand. */
  double?: true;
}

/** All themes. The index is the id, and random draws depend on it: add new ones at the end. */
export const THEMES: readonly DuelTheme[] = [
  { name: '宋韵名窑', hint: '瓷器 +20 · 宋代 +10', cats: ['瓷器'], era: ['宋'] },
  { name: '金石遗风', hint: '青铜 / 印章 +20 · 商周汉 +10', cats: ['青铜', '印章'], era: ['商', '周', '汉'] },
  { name: '文人清供', hint: '字画 / 文房 +20 · 明清 +10', cats: ['字画', '文房'], era: ['明', '清'] },
  {
    name: '帝王重器',
    hint: '玉器 / 青铜 +20 · 秦、周、上古 +10',
    cats: ['玉器', '青铜'],
    era: ['秦', '上古', '周'],
  },
  { name: '匠心绝艺', hint: '做工、纹饰每项绿 +15', dims: ['做工', '纹饰'] },
  { name: '传承有序', hint: '特殊来源 +15 · 巡展 +10 · 背书 +5', provenance: true },
  { name: '玉润千秋', hint: '玉器 / 印章 +20 · 汉宋清 +10', cats: ['玉器', '印章'], era: ['汉', '宋', '清'] },
  {
    name: '案头雅趣',
    hint: '文房 / 漆器 / 杂项 +20 · 明清 +10',
    cats: ['文房', '漆器', '杂项'],
    era: ['明', '清'],
  },
  { name: '锦绣华堂', hint: '家具 / 织绣 +20 · 明清 +10', cats: ['家具', '织绣'], era: ['明', '清'] },
  { name: '百工争鸣', hint: '料质、形制每项绿 +15', dims: ['料质', '形制'] },
  { name: '岁月留痕', hint: '包浆、老化每项绿 +15', dims: ['包浆', '老化'] },
  {
    name: '市井珍藏',
    hint: '钱币 / 邮品 / 钟表 +20 · 近代 +10',
    cats: ['钱币', '邮品', '钟表'],
    era: ['民国', '年代', '清末'],
  },
  {
    name: '妙相庄严',
    hint: '造像 +20 · 南北朝 / 唐代 +10',
    cats: ['造像'],
    era: ['北魏', '北齐', '东魏', '西魏', '南北朝', '唐'],
  },
  { name: '珠翠生辉', hint: '首饰 +20 · 明清、民国 +10', cats: ['首饰'], era: ['明', '清', '民国'] },
  { name: '铭文可考', hint: '款识、年代每项绿 +15', dims: ['款识', '年代'] },
  { name: '材美工巧', hint: '料质、做工每项绿 +15', dims: ['料质', '做工'] },
  { name: '盛唐气象', hint: '唐 / 隋 / 五代 +20', era: ['唐', '隋', '五代'], eraMain: true },
  { name: '战国争锋', hint: '战国 / 春秋 / 秦 +20', era: ['战国', '春秋', '秦'], eraMain: true },
  { name: '蒙元遗珍', hint: '元 / 辽 / 金 +20', era: ['元', '辽', '金'], eraMain: true },
  {
    name: '百年风云',
    hint: '五十至九十年代 +20',
    era: [
      '近现代',
      '现代',
      '四十年代',
      '四十年代末',
      '五十年代',
      '六十年代',
      '七十年代',
      '八十年代',
      '八十年代末',
      '九十年代',
      '九十年代初',
    ],
    eraMain: true,
  },
];
