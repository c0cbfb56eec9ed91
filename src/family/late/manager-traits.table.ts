import { isRealWorld } from '../../money/realworld';
import { SHOP_MGR_ABILITIES } from '../../people/managers.table';

/** Shop manager traits by rank: the strength of both partners, then the man's and the woman's weakness. */
// biome-ignore format: one rank to a paragraph
const TRAITS: readonly (readonly [perk: string, his: string, hers: string])[] = [
  ['勤工俭学：10 万以下的物件她全包了；学生砍价卖家心软，成交价再 −3%',
    '书生意气：眼力最浅、几乎不会磨价，成交价常贴着要价走',
    '心太软：遇急售客 / 继承客这类苦主一律不还价，成交价 +12%'],
  ['条理分明：判为真时还要再复核一道，打眼率减半',
    '谨小慎微：只要觉得有三分像仿的就推掉，真品漏收率 +15%',
    '不敢担责：要价接近权限上限的单子一律上交给你，实际权限被她自己压低两成'],
  ['守店有方：任内每周客流 +1，招呼勤快，门口留得住人',
    '出手阔绰：砍价只砍到九五折，成交价平均 +6%',
    '先礼后商：开周头两位客人她先泡茶招呼，这两位成交价 +8%'],
  ['聚人气：任内每周客流 +2，客人心情好、更好磨价',
    '招是非：人群里生手客与托儿变多，赝品风险明显上升',
    '分心：围观的人太多，客人静不下心，砍价力度打折'],
  ['门面担当：她收进的物件出货估价 +4%，挑的东西卖相好',
    '挑品相：品相不入眼的一律不收，会错过一批"品相差但确实是真"的便宜货',
    '冷场：气场偏冷，客人不爱多聊，压价空间变小'],
  ['圈内人脉：每周 35% 概率额外引来一位贵客',
    '爱面子：不敢把价压得太狠，成交价 +5%',
    '招狗仔：每周 20% 闹出一次小八卦，声望 −1'],
  ['行情嗅觉：遇上大捡漏级的好货必拿下，不会因保守而错过',
    '通告缠身：每周 25% 只来得及处理前半周的客人',
    '档期冲突：每周 25% 整周缺席，本周客人全交还给你'],
  ['气场：客人进门先怯三分，要价 −8%',
    '排场：每周要一笔场面钱，吞掉本周收购额的 5%',
    '只认精品：估值低于身价 0.5% 的小件她看不上，低价小漏全漏掉'],
  ['粉丝效应：客流 +3，收购物件出货估价 +6%',
    '粉丝围堵：门口堵得水泄不通，客人急着走，砍价力度大跌',
    '看客多买主少：客流 +3 里有 1 位是只看不买的围观者'],
  ['国际渠道：收购的真品出货估价 +9%，每周 25% 引来华侨客 / 大藏家',
    '时差错乱：每周 20% 整周缺席，本周客人全交还给你',
    '汇率与关税：收购额外 +3% 手续费'],
  ['老戏骨：几乎不打眼，识破「迷魂局」的概率 +60%',
    '只认重器：估值低于身价 0.5% 的物件不屑一顾，低价捡漏全漏',
    '念旧：偏爱民国以前的老物件，近现代真品她兴趣缺缺'],
  ['时代 icon：每周客流 +5，任内收购物件自带「名人旧藏」题跋背书（出货 +15%）',
    '排场与安保：每周固定一笔场面开销（按身价计，封顶本周收购额的 8%）',
    '盛名之累：客人见了紧张反而不敢开低价，要价 +5%'],
];

/** A partner's strength and weakness as shop manager. */
export function traitsOf(id: string): { perk: string; flaw: string } | null {
  const row = TRAITS[Number(id.slice(2)) - 1];
  if (!row) return null;
  const [perk, his, hers] = row;
  // Replaces the limit named in the text with the one of the current economy.
  const cap = `${SHOP_MGR_ABILITIES[id]?.cap} 元`;
  return { perk: isRealWorld() ? perk.replace('10 万', cap) : perk, flaw: id.startsWith('lm') ? his : hers };
}
