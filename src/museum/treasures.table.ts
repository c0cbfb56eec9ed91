import type { TreasureRow } from '../items/catalogue/one-of-a-kind';

/** Value of every unique treasure, in the regular economy. */
export const GP_VALUE = 15_984_000_000;

/** One of the fifteen unique treasures: one for each category except stamps. */
export interface UniqueTreasureDef extends Omit<TreasureRow, 'cat'> {
  catReal: string;
  /** Its redeem codes, in a regular and in a real-world save. */
  codes: readonly [regular: string, real: string];
}

const treasure = (
  key: string,
  name: string,
  catReal: string,
  codes: UniqueTreasureDef['codes'],
  sub: string,
): [string, UniqueTreasureDef] => [
  key,
  { name, catReal, img: `assets/gp_${key}.webp`, value: GP_VALUE, era: '上古', sub, codes },
];

// biome-ignore format: one treasure to a line
export const UNIQUE_TREASURE_DEFS: Readonly<Record<string, UniqueTreasureDef>> = Object.fromEntries([
  treasure('qingqiu', '青丘九尾狐玉簪', '首饰', ['LR83SXEY3U3N', 'J2VPF5577Y4U'], '青白玉簪，簪头坐着一只狐狸，身后九条尾。'),
  treasure('xuanniao', '玄鸟衔书邮简', '邮品', ['JZ2XG3ERFRV4', '4JQ7TS647JBK'], '铜箍竹筒，封泥上有三道爪痕。'),
  treasure('yaotai', '瑶台云石案', '家具', ['28P88X5CHRGW', 'S5Y92JUC65N5'], '石面上的远山是自己长的，杯印斜着光才看得见。'),
  treasure('shengui', '神龟负书漆匣', '漆器', ['LJY4NSAZH73W', 'FBRC7TKS5WLD'], '朱漆方匣，四角包金，驮匣的龟前脚磨得短。'),
  treasure('fuxi', '伏羲人首蛇身像', '造像', ['GESRJNF5SSEA', 'T5W4DQGK53JN'], '手里一把矩尺，尾梢翘在身后。'),
  treasure('zhulong', '烛龙衔烛青瓷灯', '瓷器', ['ZBQSDZAHWDCN', 'QF3KU6NLTVRL'], '青釉盘龙衔一支红烛，上颚熏得发黑。'),
  treasure('chiyou', '蚩尤玄旗', '织绣', ['CWUVGE2NKCJ5', 'X6J57ZM8AVRW'], '黑地绣兽面，旗脚几处箭眼。'),
  treasure('cangjie', '仓颉造字神笔', '文房', ['RSGZGTSVN7EM', '5XSS3NPSYYQG'], '乌木笔杆，当中一段有一排牙印。'),
  treasure('kuafu', '夸父逐日晷', '钟表', ['SUJR2KQ5GS6K', 'ATUJ3KCK47NZ'], '日轮上刻着时辰，晌午那一格磨得最深。'),
  treasure('hetu', '河图洛书天机卷', '字画', ['BCEFNMT9SVRF', 'FPLZ2538YM7H'], '左半河图五十五点，右半洛书四十五点。'),
  treasure('pangu', '盘古开天斧', '青铜', ['LADZZH6PKMY5', 'PR7AP9D777H8'], '青铜刃崩了个口，断面是旧的。'),
  treasure('nvwa', '娲皇补天五色石', '玉器', ['DY3LRKQV7J7M', 'DP7E7ZKHFZT7'], '青赤黄白黑，五色绞在一块石头里。'),
  treasure('houyi', '后羿射日神弓', '杂项', ['2966EFJJ9UUJ', 'A8ZP2ASGJMVA'], '朱漆角弓，弦上九道磨痕。'),
  treasure('jinwu', '金乌负日金贝', '钱币', ['YF7ZESBZ8PCW', 'DUKYL7LZWVLF'], '金贝一枚，上头立着一只三足的鸟。'),
  treasure('xuanyuan', '轩辕崆峒玉印', '印章', ['XKHB5JJ3C4RX', 'JWDNKTY4MVV4'], '青玉方印，龙钮，印文「轩辕黄帝」。'),
]);

export const UNIQUE_TREASURE_LIST = Object.entries(UNIQUE_TREASURE_DEFS).map(
  ([key, { catReal, ...row }]) => ({
    key,
    cat: catReal,
    ...row,
  }),
);
