/** A television programme that judges pieces and buys the genuine ones. */
export interface ShowTier {
  /** Stored in saves. */
  key: 'street' | 'prov' | 'national';
  name: string;
  /** Minimum reputation. */
  rep: number;
  /** The price paid, as a multiple of the item's value. */
  base: number;
  /** Added to its experts' accuracy. */
  eyeBonus: number;
}

/** In the order of their buttons; the default is the last one that is open to the player. */
export const SHOW_TIERS: readonly ShowTier[] = [
  { key: 'street', name: '地方台《街坊寻宝》', rep: 0, base: 1.5, eyeBonus: 0 },
  { key: 'prov', name: '省台《华彩鉴真》', rep: 15, base: 2, eyeBonus: 0.05 },
  { key: 'national', name: '央视《国宝档案》', rep: 35, base: 2.5, eyeBonus: 0.1 },
];

export interface ShowExpert {
  name: string;
  /** The expert's category; 通用 judges everything. */
  spec: string;
  /** The chance of a correct verdict. */
  eye: number;
  /** A habit, quoted in the scene. */
  quirk: string;
}

export const SHOW_EXPERTS: readonly ShowExpert[] = [
  { name: '耿专家', spec: '瓷器', eye: 0.88, quirk: '一句"这不对"能把人吓出冷汗' },
  { name: '叶专家', spec: '字画', eye: 0.9, quirk: '看画先闻墨香，慢条斯理' },
  { name: '崔专家', spec: '玉器', eye: 0.86, quirk: '手一摸就哼唧，心里有数' },
  { name: '钱专家', spec: '钱币', eye: 0.84, quirk: '戴老花镜翻来覆去地瞧' },
  { name: '周专家', spec: '通用', eye: 0.82, quirk: '最爱说"我走过眼，但这次不会"' },
  { name: '傅专家', spec: '家具', eye: 0.85, quirk: '敲敲榫卯，听声辨年' },
  { name: '马专家', spec: '青铜', eye: 0.83, quirk: '捧起铜器贴在耳边，说要听千年的回响' },
  { name: '苏专家', spec: '杂项', eye: 0.81, quirk: '什么都能插两句，最烦别人质疑他' },
  { name: '韩专家', spec: '文房', eye: 0.84, quirk: '戴白手套翻页，生怕沾了人气' },
  { name: '林专家', spec: '织绣', eye: 0.82, quirk: '凑近闻绣线，说能闻出桑蚕的年份' },
  { name: '邵专家', spec: '漆器', eye: 0.83, quirk: '转着壶盖眯眼瞧里头的旋纹' },
  { name: '安专家', spec: '钟表', eye: 0.8, quirk: '耳朵贴上表背，听齿轮是否在呼吸' },
  { name: '乔专家', spec: '通用', eye: 0.79, quirk: '名气最大、眼神最飘，常靠助手递小条子' },
  { name: '童专家', spec: '青铜', eye: 0.82, quirk: '拿放大镜对着纹饰描半天，嘴里念叨尺寸' },
];

/** The kind of expert for each category; 通用 if a category is missing here. */
export const SHOW_SPEC_OF_CAT: Readonly<Record<string, string>> = {
  瓷器: '瓷器',
  字画: '字画',
  玉器: '玉器',
  钱币: '钱币',
  家具: '家具',
  青铜: '青铜',
  杂项: '杂项',
  文房: '文房',
  织绣: '织绣',
  漆器: '漆器',
  钟表: '钟表',
  邮品: '通用',
  印章: '通用',
  造像: '通用',
};
