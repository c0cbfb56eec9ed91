/** A relic that lies in one of the tombs. */
export interface RgRelicDef {
  name: string;
  sub: string;
  era: string;
  /** Maximum worth, in the regular economy. */
  value: number;
  /** File name of its picture, without extension. */
  art: string;
  cat: string;
}

/** The relics of each tomb, the dearest last. The classic compass can bring only the second. */
// biome-ignore format: a table
export const RG_RELICS: Readonly<Record<string, readonly RgRelicDef[]>> = {
  fox: [
    { name: '越王勾践剑', sub: '春秋 · 青铜剑祖', era: '春秋', value: 400_000_000, art: 'art_relic_goujianjian', cat: '青铜' },
    { name: '华佗青囊书', sub: '东汉 · 医道孤本', era: '东汉', value: 500_000_000, art: 'relic_qingnangshu', cat: '字画' },
    { name: '曾侯乙编钟', sub: '战国 · 礼乐重器', era: '战国', value: 625_000_000, art: 'art_relic_bianzhong', cat: '青铜' },
  ],
  vermilion: [
    { name: '马王堆素纱襌衣', sub: '西汉 · 轻薄如烟', era: '西汉', value: 464_000_000, art: 'art_relic_chanyi', cat: '织绣' },
    { name: '兰亭集序', sub: '东晋 · 天下第一行书', era: '东晋', value: 580_000_000, art: 'relic_lantingxu', cat: '字画' },
    { name: '昭陵六骏石刻', sub: '唐 · 天可汗战马', era: '唐', value: 725_000_000, art: 'art_relic_liumay', cat: '造像' },
  ],
  seven: [
    { name: '马王堆青铜神树', sub: '西汉 · 通天神木', era: '西汉', value: 528_000_000, art: 'art_relic_shentongshu', cat: '青铜' },
    { name: '秦十二金人', sub: '秦 · 铸金重器', era: '秦', value: 660_000_000, art: 'relic_jinren', cat: '青铜' },
    { name: '后母戊鼎', sub: '商 · 青铜之冠', era: '商', value: 825_000_000, art: 'art_relic_muwuding', cat: '青铜' },
  ],
  salt: [
    { name: '汉代金兽', sub: '汉 · 盐铁富户镇库', era: '汉', value: 592_000_000, art: 'art_relic_jinshou', cat: '杂项' },
    { name: '九龙宝剑', sub: '清 · 御用佩剑', era: '清', value: 740_000_000, art: 'relic_jiulongjian', cat: '杂项' },
    { name: '清明上河图', sub: '北宋 · 汴京万象', era: '北宋', value: 925_000_000, art: 'art_relic_shanghetu', cat: '字画' },
  ],
  mirror: [
    { name: '战国水晶杯', sub: '战国 · 疑似穿越', era: '战国', value: 656_000_000, art: 'art_relic_shuijingbei', cat: '玉器' },
    { name: '北京人头盖骨', sub: '远古 · 史前遗骨', era: '远古', value: 820_000_000, art: 'relic_beijingren', cat: '杂项' },
    { name: '敦煌遗书', sub: '唐 · 藏经洞秘卷', era: '唐', value: 1_025_000_000, art: 'art_relic_dunhuang', cat: '字画' },
  ],
  dragon: [
    { name: '南海一号金器', sub: '南宋 · 海上丝路', era: '南宋', value: 720_000_000, art: 'art_relic_nanhai', cat: '杂项' },
    { name: '传国玉玺', sub: '秦 · 受命于天', era: '秦', value: 900_000_000, art: 'relic_chuanguoyuxi', cat: '印章' },
    { name: '夜明珠', sub: '清 · 慈宫随葬', era: '清', value: 1_125_000_000, art: 'art_relic_yemingzhu', cat: '玉器' },
  ],
  suspend: [
    { name: '敦煌飞天壁画', sub: '唐 · 天衣飞扬', era: '唐', value: 784_000_000, art: 'art_relic_feitian', cat: '字画' },
    { name: '华夏九鼎', sub: '上古 · 国之重器', era: '上古', value: 980_000_000, art: 'relic_jiuding', cat: '青铜' },
    { name: '和氏璧', sub: '战国 · 连城之珍', era: '战国', value: 1_225_000_000, art: 'art_relic_heshibi', cat: '玉器' },
  ],
};
