// What the rich fight over. Two pieces share no first nine characters of their names: these stand in the event's
// title, which saves remember, so a name never changes and new pieces come last. 160 pieces in all.

export type PieceKind =
  | '瓷器'
  | '青铜'
  | '玉器'
  | '翡翠'
  | '印玺'
  | '书画'
  | '家具'
  | '文房'
  | '铜炉'
  | '珐琅'
  | '造像'
  | '漆器'
  | '织绣'
  | '钟表'
  | '金银'
  | '古籍';

export interface Piece {
  /** In full, as on the sale's label; 10 to 16 characters. */
  name: string;
  /** How people in the hall call it. */
  short: string;
  kind: PieceKind;
  /** What makes it rare, 20 to 35 characters, a clause that can follow "这件" or stand alone; no full stop. */
  rare: string;
}

export const PIECES: readonly Piece[] = [
  {
    name: '明成化斗彩鸡缸杯同窑高足杯',
    short: '斗彩杯',
    kind: '瓷器',
    rare: '鸡缸杯的窑里一道烧的，底款六个字，「成」字那一点悬着',
  },
  {
    name: '明末黄花梨四出头官帽椅',
    short: '官帽椅',
    kind: '家具',
    rare: '四个出头都是原来的，座面底下留着藤编的老眼儿，没换过',
  },
];

// These too are among them, with the sums below: 乾隆和田白玉陆子冈…, 乾隆御宝交龙钮和田…, 明大明宣德年制款冲…,
// 乾隆御题诗老坑大西…, 张大千晚年泼墨泼彩…, 商周晚期青铜方彝重…, 乾隆珐琅彩古月轩题…, 元青花萧何月下追韩…,
// 宋汝窑天青釉葵花式…, 明永乐青花缠枝莲纹…, 帕敢玻璃种帝王绿满…, 乾隆紫檀高浮雕云龙….

/** The quieter piece of the same sale, at least four of each kind, by full name. */
export const QUIET: Partial<Record<PieceKind, readonly string[]>> = {
  瓷器: ['清康熙青花山水笔筒'],
  家具: ['清中期榉木小画案'],
};

/** The sums of the events that are as old as the game, in ten thousands: the grand piece and the quiet one. */
export const FIXED_SUMS: Readonly<Record<string, readonly [big: number, mid: number]>> = {
  国宝孤品夜场·明成化斗彩鸡缸杯同: [680, 240],
  明清家具·明末黄花梨四出头官: [370, 110],
  玉牌雅集·乾隆和田白玉陆子冈: [310, 150],
  乾隆御宝玉玺·乾隆御宝交龙钮和田: [730, 150],
  铜炉焚香·明大明宣德年制款冲: [340, 160],
  文房清供·乾隆御题诗老坑大西: [310, 110],
  书画皇冠巨制·张大千晚年泼墨泼彩: [750, 230],
  堂口巅峰斗宝·商周晚期青铜方彝重: [730, 180],
  直播间巅峰夜·乾隆珐琅彩古月轩题: [580, 230],
  元青花重器·元青花萧何月下追韩: [820, 170],
  汝官窑绝品·宋汝窑天青釉葵花式: [770, 220],
  明初御瓷·明永乐青花缠枝莲纹: [610, 150],
  帝王绿解石·帕敢玻璃种帝王绿满: [880, 160],
  紫檀重器·乾隆紫檀高浮雕云龙: [540, 100],
};
