/** Tier of a sign: good, plain or bad. */
export type TierId = 'G' | 'P' | 'B';

export interface RingSymbol {
  id: string;
  glyph: string;
  name: string;
  tier: TierId;
}

export interface RingDef {
  key: 'tian' | 'ren' | 'di';
  title: string;
  /** In their order on the ring. */
  items: readonly RingSymbol[];
}

export const TIER: Readonly<Record<TierId, { name: string; color: string; short: string }>> = {
  G: { name: '吉', color: '#79c99c', short: '绿' },
  P: { name: '平', color: '#c2ad7a', short: '平' },
  B: { name: '凶', color: '#d36a60', short: '凶' },
};

/** The three rings of the compass, from the outermost. */
export const RINGS: readonly [RingDef, RingDef, RingDef] = [
  {
    key: 'tian',
    title: '天盘 · 天时',
    items: [
      { id: 'tian-shu', glyph: '枢', name: '天枢', tier: 'G' },
      { id: 'li-fire', glyph: '火', name: '离火', tier: 'G' },
      { id: 'clear-wind', glyph: '风', name: '清风', tier: 'G' },
      { id: 'kan-water', glyph: '水', name: '坎水', tier: 'P' },
      { id: 'zhen-thunder', glyph: '雷', name: '震雷', tier: 'P' },
      { id: 'cloud', glyph: '云', name: '云气', tier: 'P' },
      { id: 'blood-moon', glyph: '月', name: '血月', tier: 'B' },
      { id: 'yin-wind', glyph: '阴', name: '阴风', tier: 'B' },
    ],
  },
  {
    key: 'ren',
    title: '人盘 · 手段',
    items: [
      { id: 'talisman', glyph: '符', name: '摸金符', tier: 'G' },
      { id: 'torch', glyph: '灯', name: '火把', tier: 'G' },
      { id: 'shovel', glyph: '铲', name: '洛阳铲', tier: 'G' },
      { id: 'rope', glyph: '绳', name: '绳索', tier: 'P' },
      { id: 'rule', glyph: '尺', name: '铁尺', tier: 'P' },
      { id: 'ally', glyph: '人', name: '同行', tier: 'P' },
      { id: 'bell', glyph: '铃', name: '引魂铃', tier: 'B' },
      { id: 'paper', glyph: '纸', name: '纸人', tier: 'B' },
    ],
  },
  {
    key: 'di',
    title: '地盘 · 墓中所见',
    items: [
      { id: 'jade', glyph: '璧', name: '玉璧', tier: 'G' },
      { id: 'gold', glyph: '金', name: '金饼', tier: 'G' },
      { id: 'silk', glyph: '书', name: '帛书', tier: 'G' },
      { id: 'mural', glyph: '画', name: '壁画', tier: 'P' },
      { id: 'gate', glyph: '门', name: '石门', tier: 'P' },
      { id: 'coffin', glyph: '锁', name: '棺锁', tier: 'P' },
      { id: 'beetle', glyph: '蟞', name: '尸蟞', tier: 'B' },
      { id: 'empty', glyph: '空', name: '空棺', tier: 'B' },
    ],
  },
];
