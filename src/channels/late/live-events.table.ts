import { fmtMoney } from '../../core/money';
import { game } from '../../record/state';
import { lr10 } from '../live-quote';
import type { ViewerKey } from './live.table';
import { handleFakeAccusation } from './live-exposure';
import { joinAsScout, merchantOf, raiseHighBidTo, randomBidder, ranking } from './live-floor';
import type { LiveShow } from './live-show';

/** What an incident changes, in addition to its own `apply`. */
interface Effect {
  heat?: number;
  viewers?: number;
  /** Doubts about the item, better evidence, a rival show, the platform's risk control. */
  flag?: 'flagDoubt' | 'flagEvidence' | 'flagRival' | 'riskFlag';
  /** Added to the patience of all bidders. */
  patience?: number;
  /** Multiplies the budgets of all bidders, or only of the kind `of`. */
  budget?: number;
  of?: ViewerKey;
}

/** An incident in the live room. */
export interface LiveEvent extends Effect {
  id: string;
  /** Weight in the random draw. */
  w: number;
  type: 'pos' | 'neg';
  name: string;
  /** The text shown for it, unless `apply` returns one. */
  note?: string;
  apply?: (show: LiveShow) => string | undefined;
}

type Row = [id: string, name: string, w: number, note: string, effect: Effect & Pick<LiveEvent, 'apply'>];

const rows = (type: LiveEvent['type'], list: readonly Row[]): LiveEvent[] =>
  list.map(([id, name, w, note, effect]) => ({ id, w, type, name, note, ...effect }));

const warm = (show: LiveShow, heat: number): void => {
  show.heat += heat;
};

/** Good and bad incidents of a live show. With a fake on sale the bad ones are more frequent. */
// biome-ignore format: one incident to a line where it fits
export const LIVE_EVENTS: readonly LiveEvent[] = [
  ...rows('pos', [
    ['forward', '老客转发', 18, '老客挨个打电话，喊人来看。', { heat: 45 }],
    ['evidence', '证据补充', 16, '有人抱来一本图录，对着看了两遍。', { flag: 'flagEvidence' }],
    ['recommend', '平台推荐', 14, '', { apply: (show) => {
      if (show.heat < 120) return '平台瞄了一眼，嫌这儿不够热闹。';
      show.viewers += 80;
      return '平台看这儿热闹，往前挪了个位置。';
    } }],
    ['agentIn', '代理人入场', 10, '', { apply: () => (game().rep >= 70 ? '后排坐下个夹皮包的，替人举牌。' : '') }],
    ['buyNow', '一口价', 8, '', { apply: (show) => {
      const merchant = merchantOf(show);
      if (!merchant) return '';
      const price = lr10(show.reserve * 0.9);
      raiseHighBidTo(show, price, 'merchant', merchant);
      return `开店的站起来，一口喊到 ${fmtMoney(price)}`;
    } }],
    ['praise', '老玩家力挺', 12, '老玩家发话：这件我挑不出毛病。', { heat: 30, patience: 0.04 }],
    ['streak', '连麦围观', 12, '隔壁台也连过来看，人都不走了。', { viewers: 40, heat: 20 }],
    ['expert', '行家点赞', 12, '行家看了半天，点了一下头。', { heat: 25, flag: 'flagEvidence' }],
    ['guestBoost', '嘉宾助阵', 10, '', { apply: (show) => {
      warm(show, show.guestName ? 50 : 20);
      return show.guestName ? `${show.guestName}帮你热场，直播间炸了。` : '楼下大妈来助阵，嗓门盖过了音箱。';
    } }],
    ['crowd', '弹幕刷屏', 12, '满屏都是问价的，字叠着字。', { heat: 15, viewers: 60 }],
    ['share', '榜一大哥转发', 10, '榜一大哥把一桌牌友全喊来了。', { heat: 35 }],
    ['lucky', '抽中推荐位', 7, '抽签抽着了头一位，人一下挤满。', { viewers: 120, heat: 20 }],
    ['merchan', '熟人抬价', 10, '', { apply: (show) => {
      const bidder = randomBidder(show, ({ bid }) => bid > 0);
      if (bidder) bidder.budget = lr10(bidder.budget * 1.15);
      else warm(show, 15);
      return bidder ? '两个熟人较上劲，谁也不肯先坐下。' : '来了几个熟人，不举牌，光起哄。';
    } }],
    ['scout', '藏家闻讯进场', 9, '一位新藏家闻讯挤进直播间。', { viewers: 25, apply: joinAsScout }],
    ['calm', '节奏稳健', 11, '主播不紧不慢，底下也坐得住。', { heat: 10, patience: 0.05 }],
    ['hype', '气氛到位', 10, '有人吹口哨，有人跺地板。', { heat: 28 }],
    ['firstBid', '首价拉高', 10, '有人头一口就往高了喊。', { apply: (show) => void raiseHighBidTo(show, show.start * 1.2, '神秘买家') }],
    ['doubtClear', '质疑被化解', 10, '主播翻过来给他看，他不吭声了。', { heat: 15, apply: (show) => {
      show.flagDoubt = false;
      return undefined;
    } }],
    ['collect', '收藏关注', 9, '好些人点了收藏，说回头还来。', { viewers: 50 }],
    ['silence', '全场屏息', 8, '忽然没人说话，光听见灯管嗡嗡响。', { heat: 18 }],
    ['storyWin', '来处打动人', 10, '故事客抹了把眼睛，去摸钱包。', { budget: 1.2, of: 'storyFan', heat: 12 }],
    ['proofWin', '证据服众', 10, '考据行家收起放大镜，不挑了。', { budget: 1.2, of: 'connoisseur', heat: 12 }],
    ['urgeWin', '气氛拉满', 10, '捡漏客怕抢不着，站到凳子上去了。', { budget: 1.2, of: 'bargainHunter', heat: 12 }],
    ['backer', '神秘买家加注', 8, '有人出去打了个电话，回来底气足了。', { apply: (show) => {
      const bidder = randomBidder(show);
      if (bidder) bidder.budget = lr10(bidder.budget * 1.25);
      return undefined;
    } }],
    ['expert2', '老藏家托底', 8, '老藏家发话：这个价，我先兜着。', { apply: (show) => {
      if (raiseHighBidTo(show, show.start * 0.95, '老藏家')) return undefined;
      warm(show, 15);
      return '老藏家点点头：价到了，不亏。';
    } }],
    ['fan', '铁粉打气', 10, '铁粉领着大伙儿拍巴掌，拍红了手。', { heat: 22 }],
    ['news', '上了小报', 7, '晚报登了块豆腐干，来了一拨人。', { heat: 40, viewers: 60 }],
    ['luck2', '黄道吉日', 7, '有人翻了黄历，今天宜破财。', { heat: 30, viewers: 30 }],
    ['follow', '关注破万', 7, '关注过了一万，凑热闹的也来了。', { viewers: 90 }],
  ]),
  ...rows('neg', [
    ['doubt', '当场质疑', 17, '有人当场喊了一嗓子：不对吧？', { flag: 'flagDoubt', heat: -8 }],
    ['rival', '同行截胡', 12, '同行来抢，捡漏的和开店的都急了。', { flag: 'flagRival', viewers: -25 }],
    ['risk', '平台风控', 8, '平台盯上了，小号这场不能再用。', { flag: 'riskFlag' }],
    ['fakeExposed', '以假乱真被识破', 22, '', { apply: handleFakeAccusation }],
    ['troll', '黑粉刷屏', 13, '黑粉排着队骂，正经买家躲了。', { heat: -20, viewers: -30 }],
    ['refund', '观众退场', 10, '到饭点了，一拨人回家端碗。', { viewers: -40 }],
    ['cold', '气氛冷场', 13, '主播讲了个笑话，没人乐。', { heat: -15, patience: -0.05 }],
    ['doubt2', '质疑声浪', 10, '底下嘀咕成一片，都说再看看。', { flag: 'flagDoubt', heat: -10 }],
    ['bargain', '砍价大军', 11, '一帮人喊对半砍，喊得谁都手紧。', { budget: 0.88 }],
    ['leave', '大买家离场', 9, '', { apply: (show) => {
      const [bidder] = ranking(show);
      if (!bidder) {
        show.viewers -= 30;
        return '大买家进门转了一圈，没坐下。';
      }
      bidder.bid = 0;
      return '出价最高的腰里传呼响了，出去回电话。';
    } }],
    ['expose', '打假人进场', 10, '进来个打假的，先架起了相机。', { flag: 'flagDoubt', heat: -15 }],
    ['refund2', '退款风波', 8, '上回的买家来了，嚷着要退钱。', { heat: -18 }],
    ['lag', '网络卡顿', 9, '画面卡住，主播张着嘴停了半天。', { heat: -10, viewers: -25 }],
    ['warn', '平台警告', 8, '平台递来警告，小号这场歇了。', { flag: 'riskFlag', heat: -12 }],
    ['steal', '被截流', 9, '隔壁台放起武打片，人跑了一半。', { viewers: -35, heat: -10 }],
    ['fake2', '仿品质疑', 10, '有人说地摊上一麻袋，都长这样。', { flag: 'flagDoubt' }],
    ['backfire', '话术翻车', 10, '主播把朝代说串了，底下笑成一片。', { heat: -15, flag: 'flagDoubt' }],
    ['press', '负面新闻', 8, '晚报登了假货的事，都拿眼瞟你。', { heat: -25, viewers: -20 }],
    ['low', '出价疲软', 9, '举过牌的，手都往回缩了缩。', { apply: ({ vstate }) => {
      for (const bidder of vstate) if (bidder.bid > 0) bidder.bid = Math.round(bidder.bid * 0.95);
      return undefined;
    } }],
    ['scare', '高价劝退', 8, '捡漏客一听这价，把牌子坐到了腿下。', { budget: 0.85, of: 'bargainHunter' }],
    ['ghost', '空刷乌龙', 7, '热闹半天，原来是谁家猫踩了键。', { heat: -12 }],
    ['curse', '被带节奏', 9, '有人领头喊散了吧，真有跟着喊的。', { flag: 'flagDoubt', patience: -0.08 }],
    ['ban', '平台限流', 7, '平台把你挪到末排，找都找不着。', { viewers: -50, heat: -20 }],
  ]),
  ...rows('pos', [
    ['v2_liveAuth', '连麦鉴宝', 13, '行家连进来看了半天，没舍得挂。', { flag: 'flagEvidence', heat: 26 }],
    ['v2_clip', '切片出圈', 12, '主播那句顺口溜传开了，都来看真人。', { viewers: 70, heat: 22 }],
    ['v2_tie', '老铁下单', 12, '老铁怕冷场，先喊了一口。', { apply: (show) => void raiseHighBidTo(show, show.start * 1.15, '老铁') }],
    ['v2_award', '平台颁奖', 9, '平台发来一面锦旗，主播举着播。', { heat: 30, viewers: 40 }],
    ['v2_visit', '网红探店', 10, '来了个红人，后头跟着一长串。', { viewers: 90, heat: 25 }],
    ['v2_gift', '礼物特效', 11, '满屏放烟花，主播的脸都看不见了。', { heat: 20 }],
    ['v2_bag', '福袋抽奖', 10, '抽奖送搪瓷缸子，人全挤回来了。', { viewers: 60, heat: 18 }],
    ['v2_local', '同城热推', 10, '满城都推着你，街坊也来看热闹。', { viewers: 55 }],
    ['v2_chain', '弹幕接龙', 9, '弹幕接起了报菜名，一道没断。', { heat: 16 }],
    ['v2_whale', '神秘大佬', 8, '有人递来一张条子，举牌的腰直了。', { apply: (show) => {
      const bidder = randomBidder(show);
      if (bidder) bidder.budget = lr10(bidder.budget * 1.3);
      return undefined;
    } }],
    ['v2_rebuy', '回购老客', 10, '老客又来了，说上回那件越看越好。', { heat: 18, viewers: 30 }],
    ['v2_repost', '切片转发', 9, '有人把刚才那段录下来，全厂传着看。', { viewers: 50, heat: 15 }],
    ['v2_official', '官方背书', 8, '文化馆的老师出来说了句公道话。', { flag: 'flagEvidence', heat: 24 }],
    ['v2_bonus', '限时加赠', 9, '主播说白送锦盒，捡漏的坐直了。', { heat: 16, budget: 1.12, of: 'bargainHunter' }],
    ['v2_topic', '话题冲榜', 10, '这件上了榜，夸的骂的全来了。', { heat: 28, viewers: 45 }],
    ['v2_collector', '收藏家连麦', 8, '收藏家连进来，拿自家那件对着比。', { flag: 'flagEvidence', heat: 22 }],
    ['v2_epic', '弹幕神评', 10, '后排接了句俏皮话，全场笑岔了气。', { heat: 20 }],
    ['v2_club', '粉丝团升级', 8, '粉丝团升了级，进门先点名。', { viewers: 35, heat: 14 }],
    ['v2_traffic', '流量加油包', 9, '平台添了把柴，人哗哗地往里进。', { viewers: 80 }],
    ['v2_hit', '意外爆款', 8, '主播打了个喷嚏，不知怎么就火了。', { heat: 34, viewers: 50 }],
    ['v2_peer', '同行捧场', 9, '对门掌柜来捧场，自带了瓜子。', { heat: 15 }],
    ['v2_pk', '直播PK胜出', 9, '你赢了隔壁台，他得学三声狗叫。', { viewers: 60, heat: 25 }],
    ['v2_luckyV', '幸运观众', 8, '主播闭着眼点了一位，送条毛巾。', { heat: 18 }],
    ['v2_word', '口碑发酵', 9, '买过的人替你说话，比你说管用。', { viewers: 40, heat: 16 }],
    ['v2_fest', '节庆加成', 8, '赶上过节，一家老小围着看。', { heat: 26, viewers: 30 }],
  ]),
  ...rows('neg', [
    ['v2_takedown', '误触下架', 9, '胳膊肘碰着了下架，又赶紧点回来。', { heat: -18, viewers: -30 }],
    ['v2_spoiler', '弹幕剧透', 9, '有人猜着你的底价，喊出来了。', { flag: 'flagDoubt', heat: -10 }],
    ['v2_signal', '信号中断', 8, '天线叫风刮歪了，满屏雪花。', { heat: -14, viewers: -35 }],
    ['v2_priceErr', '价格误会', 10, '有人听岔了价，嚷着说你乱涨。', { flag: 'flagDoubt', budget: 0.9 }],
    ['v2_pr', '黑公关', 8, '有人花钱雇了一屋子人来骂你。', { heat: -20, viewers: -25 }],
    ['v2_report', '恶意举报', 9, '有人把你举报了，小号先停用。', { flag: 'riskFlag', heat: -12 }],
    ['v2_argue', '观众对线', 9, '两位为真假吵起来，没人听主播的。', { heat: -12, flag: 'flagDoubt' }],
    ['v2_gear', '设备翻车', 8, '灯架倒了，还好没砸着东西。', { heat: -16, viewers: -28 }],
    ['v2_bait', '弹幕引战', 9, '有人问南边北边谁会玩，炸了锅。', { flag: 'flagDoubt', patience: -0.06 }],
    ['v2_fakeScarce', '虚假稀缺', 8, '主播说就这一件，有人说昨天也这么说。', { flag: 'flagDoubt', heat: -10 }],
    ['v2_ship', '物流吐槽', 8, '有人说上回收着一箱子碎渣。', { heat: -12 }],
    ['v2_fakeLink', '仿品联想', 10, '有人举着张仿品照片，还真像。', { flag: 'flagDoubt', heat: -14 }],
    ['v2_script2', '话术翻车', 9, '主播拿错了稿，夸的是上一件。', { heat: -14, flag: 'flagDoubt' }],
    ['v2_av', '音画不同步', 8, '嘴先动，声后到，像看译制片。', { heat: -12, viewers: -22 }],
    ['v2_commentFight', '评论区吵架', 9, '底下吵成一锅粥，没人看货了。', { flag: 'flagDoubt', heat: -10 }],
    ['v2_spot', '平台抽检', 8, '平台来抽检，小号不敢露头了。', { flag: 'riskFlag', heat: -13 }],
    ['v2_tier', '流量池掉档', 9, '你掉了一档，进门的人少了一截。', { viewers: -45, heat: -15 }],
    ['v2_adspam', '弹幕刷广告', 8, '满屏治脚气的广告，货都看不见。', { heat: -10, viewers: -20 }],
    ['v2_coupon', '误发优惠券', 9, '手一抖发了券，又给收了回来。', { heat: -14, flag: 'flagDoubt' }],
    ['v2_slip', '主播口误', 8, '主播说漏了嘴：这批货。底下不干了。', { heat: -12, flag: 'flagDoubt' }],
    ['v2_shot', '截图质疑', 10, '有人拍下画面，圈出一处来问。', { flag: 'flagDoubt', heat: -12 }],
    ['v2_siphon', '同行截流', 9, '同行堵在门口喊：里头贵，跟我走。', { viewers: -38, heat: -11 }],
    ['v2_negDan', '负面弹幕发酵', 9, '一句难听话，后头跟了一百句。', { flag: 'flagDoubt', heat: -16 }],
    ['v2_hot', '设备过热', 8, '机器烫得能煎蛋，停下来扇了扇。', { heat: -13, viewers: -24 }],
    ['v2_summon', '平台约谈', 8, '平台叫你播完去一趟，小号收了。', { flag: 'riskFlag', heat: -15 }],
  ]),
];
