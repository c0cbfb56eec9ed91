/** What to look at in a piece of each category. */
// biome-ignore format: one category to a line
export const CATEGORY_LINES: Readonly<Record<string, string>> = {
  瓷器: '先看足，后看釉，迎着光转一圈，宝光从釉里头浮上来。',
  字画: '笔墨气韵自见，装裱得宜，悬之素壁，满室生雅。',
  钱币: '字一笔不差，正反两面一般老，过了多少人的手，还这么体面。',
  青铜: '颜色从铜里透出来，线条利落，大件小件，都有分量。',
  文房: '案头天天见的东西，料好工细，越看越舍不得使。',
  印章: '边角磨圆了，字口没糊，盖在纸上，还跟头一回一样清楚。',
  漆器: '断纹细如牛毛，一上手，轻得出人意料。',
  织绣: '正反两面对着看，颜色褪在见光处，折缝里还是新的。',
  造像: '脸上有神，转到背后去看，一样没省工。',
  家具: '用料实在，背面、底下、没人擦的地方，也见功夫。',
  钟表: '对准了搁一宿，早起不快不慢；打开来，零件还是原配。',
  邮品: '镊子夹着对着光看，没折没薄，颜色还跟刚印出来一样。',
  杂项: '不入大类，各有各的来历，先问当年做什么用，再看好坏。',
};

export const JADE_LINE = '对着光看水头，贴着手背试凉意，老工的线细，断处也利落。';
export const STONE_LINE = '石质细腻如脂，萝卜丝纹隐在里头，红筋顺着石皮走。';
export const OTHER_LINE = '工细处凑近了看，旧处翻过来看，两处都对，才算对。';

/** Text on the price level, by the upper end of an item's current value range. */
export const PRICE_LINES = [
  [50_000, '堪称重器，市价不菲，非寻常人家可得。'],
  [5000, '品相周正，行情中上，颇堪入藏。'],
  [0, '小巧雅致，价亦亲民，最宜初学藏家练眼。'],
] as const;
