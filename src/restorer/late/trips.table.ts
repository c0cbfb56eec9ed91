/** A route for buying trips. Its amounts are the same in both economies. */
export interface TripRoute {
  id: string;
  name: string;
  rep: number;
  fee: number;
  /** Value range of the pieces on offer. */
  min: number;
  max: number;
  /** Number of sellers. */
  n: number;
  /** Required number of earlier trips, or of purchases on another route. */
  trips?: number;
  contact?: readonly [route: string, purchases: number];
  story: string;
}

const route = (
  id: string,
  name: string,
  [rep, fee, min, max, n]: [number, number, number, number, number],
  needs: Pick<TripRoute, 'trips' | 'contact'>,
  story: string,
): TripRoute => ({ id, name, rep, fee, min, max, n, ...needs, story });

// biome-ignore format: a road to two lines
export const routes: readonly TripRoute[] = [
  route('near', '近郊旧集', [10, 300, 400, 6000, 3], {},
    '头班长途车，五点半到集上。东西摊在化肥袋子上，旁边就是卖猪崽的。卖主急着赶回去下地，话不多。'),
  route('town', '乡镇走访', [30, 1200, 2500, 30_000, 3], { trips: 2 },
    '供销社的老售货员领路，一家一家敲门。进屋先喝水，东西在炕柜里，得等老太太找钥匙。'),
  route('village', '古村专访', [55, 3000, 10_000, 100_000, 4], { contact: ['town', 2] },
    '村口有牌坊，姓都一样。祠堂的会计管着一本册子，谁家有什么他都记着。进门要先给他递烟。'),
  route('market', '县城旧货市场', [72, 4500, 25_000, 180_000, 4], { contact: ['village', 2] },
    '体育场看台底下，逢五逢十开市。铲地皮的把一周收来的货都倒在这儿，天不亮就换了两道手。'),
  route('canal', '水乡船帮', [88, 6200, 45_000, 260_000, 4], { trips: 10 },
    '货在船上，人也在船上。看东西要跳板上来回走，脚底下晃，手里可得端稳。'),
  route('kiln', '瓷窑故址', [104, 8200, 70_000, 350_000, 4], { contact: ['market', 2] },
    '山坡上走一步踩三片碎瓷。窑工的后人还在烧碗，整件的老货藏在米缸里，上面盖着米。'),
  route('mountain', '山乡旧宅', [120, 11_000, 110_000, 460_000, 4], { trips: 16 },
    '拖拉机开到半山，剩下的路自己走。大宅分给了九户人家，厅里的东西归谁，他们自己先要吵一架。'),
  route('temple', '寺院道观', [136, 14_500, 160_000, 580_000, 4], { contact: ['kiln', 2] },
    '卖东西的不是庙里人，是当年替庙里收着东西的香客。他要问清楚你拿回去摆在哪儿，高不高，朝不朝厕所。'),
  route('mine', '矿区老镇', [152, 19_000, 220_000, 700_000, 5], { trips: 22 },
    '矿快停了，俱乐部的墙上还刷着产量。早年的工程师从各地带来的家当，一件件往外搬，换路费回老家。'),
  route('port', '通商口岸', [168, 25_000, 300_000, 850_000, 5], { contact: ['mountain', 2] },
    '洋行的楼改成了招待所，楼梯扶手还是铜的。买办的孙子说话夹着半句外文，价钱也照外国人的报。'),
  route('capital', '旧京故家', [185, 33_000, 400_000, 1_050_000, 5], { trips: 30 },
    '院子里搭满了小厨房，只有影壁还在。老先生把东西放在桌上，自己背过脸去，等你看完了再转回来。'),
  route('overseas', '侨乡回流', [200, 44_000, 550_000, 1_300_000, 5], { contact: ['port', 2] },
    '碉楼的铁门一年开一回。箱子上还贴着轮船公司的标签，钥匙在旧金山，撬锁的钱要算在你账上。'),
];

/** Types of sellers. One of them doesn't bargain. */
export const ROLES = [
  '急售客',
  '旧货佬',
  '行家客',
  '守价客',
  '赶集客',
  '船家',
  '教书先生',
  '老街坊',
] as const;

/** Sellers' stories about a piece's origin. None can be verified. */
export const CLAIMS: readonly string[] = [
  '我爷爷传给我爹，我爹传给我，再往上就说不清了。',
  '前年有人欠我三百块，拿这个顶的。',
  '翻修老屋，从夹墙里掉出来的。',
  '废品站论斤称来的，我看着不像废品。',
  '丈母娘的陪嫁，她自己都忘了搁哪儿。',
  '分家的时候抓阄，我抓着了这个。',
  '挖菜窖挖出来的，一锹差点铲着。',
  '早年下放的干部住我家，走时留下的。',
  '村里散戏班子，每人分一件。',
  '拿两袋麦子跟邻村换的，换亏了没有你说了算。',
  '我二叔跑船带回来的，在哪个码头买的他没说。',
  '一直垫着米缸，缸破了才拿出来。',
];
