import type { PieceKind } from './show-off-pieces.table';

type Lines = readonly string[];

/** Where the rich meet. The game joins one line of each list with a piece; every line fits every other. */
export interface Occasion {
  /** Begins the event's title: it never changes, and new occasions come last. */
  name: string;
  /** Only pieces of these kinds; any piece when absent. */
  kinds?: readonly PieceKind[];
  /** 70 to 95 characters: the venue, the hour, who is there; 【{件}】 is brought out, and {稀} told of it. */
  open: Lines;
  /** 50 to 70 characters: a rich rival, each time another, and how he challenges everybody. */
  dare: Lines;
  /** 75 to 110 characters: the player has outbid him. It names 【{件}】 and the sum {价}. */
  win: Lines;
  /** 45 to 75 characters: the player couldn't or wouldn't pay {价} and lets it go. */
  letGo: Lines;
}

// In {件} stands a piece's full name, in {短} what people call it, in {稀} what makes it rare, in {价} the sum; no
// other sum stands anywhere. At least 20 occasions take any piece, a stamp-sized seal as well as a wardrobe. The
// themed ones are 明清家具, 玉牌雅集, 乾隆御宝玉玺, 铜炉焚香, 文房清供, 书画皇冠巨制, 元青花重器, 汝官窑绝品, 明初御瓷,
// 帝王绿解石, 紫檀重器; 堂口巅峰斗宝 and 直播间巅峰夜 take any. Three to five lines to a list.
export const OCCASIONS: readonly Occasion[] = [
  {
    name: '国宝孤品夜场',
    open: [
      '饭店顶楼的宴会厅，夜里九点才开门，手机一律交到门口。头一件就是【{件}】，灯一打，前三排的人都欠起了身：{稀}。',
      '夜场设在老银行的金库里，铁门足有半尺厚，进来的不过二十人。托盘上的红布一揭，是【{件}】。看货的老先生摘下眼镜，又戴上：{稀}。',
    ],
    dare: [
      '穿貂皮领的钢材老板把号牌往桌上一拍：「今晚谁跟我争，我请谁吃饭。」说完单单瞧着你。',
      '海南回来的地产商连图录都没翻，举着牌子不放下来，扭头问你：「开古玩铺的，也来看热闹？」',
    ],
    win: [
      '你报出{价}，厅里静得听得见冷气响。那位张了张嘴，把牌子扣在了桌上。【{件}】抬进你的铺子时，半条街的人都放下了饭碗，往后有人说起这一夜，先提你的字号。',
    ],
    letGo: ['{价}，你在心里念了两遍，把号牌还给了服务员。那边已经开了香槟，你下楼等电梯，等了很久。'],
  },
  {
    name: '明清家具',
    kinds: ['家具'],
    open: [
      '城外一座旧粮库，木头味儿隔着院墙都闻得见。几十件家具盖着军毯，最里头单独留出一块地方，摆着【{件}】。懂行的都蹲下去看底：{稀}。',
    ],
    dare: ['开家具城的郝老板带着两个徒弟，一人拿一把卷尺：「尺寸正合我家门厅。各位让一让，别叫我为难。」'],
    win: [
      '你出{价}，郝老板的卷尺啪地缩了回去。【{件}】装车时，粮库里几个老木匠自己过来搭手，都说总算没进门厅。第二天唐木匠也来了，围着看了一上午。',
    ],
    letGo: ['{价}够修三间铺面，你绕着看了最后一圈，替它把军毯掖好，走了。'],
  },
];

// What the player does, whatever the occasion; eight of each. The sum follows the first two.

/** He outbids the rival. */
export const BID: Lines = ['举牌，压过他一头', '不等他说完，直接报价'];
/** He takes a quieter piece, 【{件}】. */
export const BUY_QUIET: Lines = ['不争那件，收下角落里的一件'];
/** 75 to 110 characters: connoisseurs praise the quiet piece 【{件}】, bought for {价}. */
export const PRAISE: Lines = [
  '{价}，你要了没人举牌的【{件}】。散场时一位白头发的先生追到门口，问能不能再看一眼底足。他说这东西他找了十来年，今晚满场的人，只有你朝那个角落走过去。',
];
/** 45 to 75 characters: {价} stays in the shop. */
export const KEEP_CASH: Lines = ['{价}放在柜上，还能收一屋子的货。你跟管事的道了声谢，喝完那杯茶就回去了。'];
/** He only watches. */
export const WATCH: Lines = ['喝茶，看他们争'];
