import { ITEM_DB } from '../items/catalogue/catalogue.table';
import { ownedCount } from '../items/catalogue/collection';
import { netWorth } from '../items/price/net-worth';
import { REP_MAX } from '../items/price/standing';
import { countContacts } from '../people/acquaintances';
import type { GameState } from '../record/state';
import { GOALS, toolCount } from './goals.table';
import { TIANJI } from './omens.table';
import { allDone, counter, field, gate, once, type Step, stat, withGateDesc, yuan } from './steps';

export type Rarity = 'common' | 'rare' | 'legend';

/** A title that the player can earn. The store platform knows it by the same id. */
export interface Achievement {
  id: string;
  name: string;
  desc: string;
  rare?: Rarity;
  check: (save: GameState) => boolean;
  steps?: readonly Step[];
  /** Not read anywhere: the goals page hides the text of unearned omens, which it recognizes by `tianji`. */
  hidden?: boolean;
  /** The omen it belongs to, and the treasure whose redeem code it shows. */
  tianji?: string;
  uniqueName?: string;
  /** From an older version: kept by players who earned it, but no longer counted. */
  legacy316?: boolean;
}

const title =
  (rare: Rarity) =>
  (id: string, name: string, desc: string, ...steps: Step[]): Achievement => ({
    id,
    name,
    desc,
    rare,
    steps,
    check: (save) => allDone(steps, save),
  });
const common = title('common');
const rare = title('rare');
const legend = title('legend');

/** How often the player was ever caught. `save.caught` restarts at 0 after every bail and prison term. */
const timesCaught = (save: GameState): number => stat(save, 'caughtTotal') + (Number(save.caught) || 0);

/** Counts scams that are over: a title earned at the first question would tell the player that it is a scam. */
const scamsOver = (need: number): Step => ({
  have: (save) => stat(save, 'scams') - (save.pendingScam ? 1 : 0),
  need,
});

// biome-ignore format: one title to a line, two where it is long
const TITLES: Achievement[] = [
  common('live_first', '初登直播间', '完成第一场直播卖货', once(({ live }) => live?.stats?.sessions >= 1)),
  common('live_wan', '单场破万', '单场直播成交价 ≥ ¥10000', yuan({ have: ({ live }) => live?.stats?.best || 0, need: 10_000 })),
  rare('live_comeback', '绝处逢生', '连续流拍后成功翻盘卖出', once(({ live }) => live?.comebackTriggered)),
  common('chuming', '初出茅庐', '完成第一笔收购', counter('deals', 1)),
  common('huiyan', '慧眼识珠', '累计收到 5 件真品', counter('buysAuthentic', 5)),
  common('chiyao', '打眼长记性', '累计收过 3 件赝品', counter('fakes', 3)),
  common('shipo', '石破天惊', '切出冰种及以上', once((save) => stat(save, 'bestGrade') >= 3)),
  withGateDesc(rare('yaocai', '腰缠万贯', '现金达到 ¥100,000', yuan(field('cash', gate('cashGate2', 100_000)))), '现金达到 ', 'cashGate2'),
  rare('mingjia', '掌眼名家', '鉴定满级 Lv.10', field('level', 10, 'Lv.')),
  common('heishi', '刀口舔血', '在黑市完成 3 笔交易', counter('black', 3)),
  common('paimai', '拍场常客', '委托拍卖成交 2 次', counter('auction', 2)),
  legend('bowu', '博物馆长', '建成私人博物馆通关', { have: ({ goalsDone }) => goalsDone, need: GOALS.length }),
  rare('quanjia', '全副武装', '集齐 6 件鉴定家伙', { have: toolCount, need: 6 }),
  rare('renmai', '八方人脉', '结交 6 位人脉', { have: countContacts, need: 6 }),
  rare('bogu', '博古通今', '经手过 30 种不同古玩', { have: ownedCount, need: 30 }),
  common('yidao', '一刀穷', '累计切垮 10 块原石', { have: (save) => stat(save, 'cut') - stat(save, 'win'), need: 10 }),
  legend('diwang', '帝王绿', '切出帝王绿', once((save) => stat(save, 'bestGrade') >= 5)),
  common('shiming', '使命必达', '完成 5 次悬赏委托', counter('bounty', 5)),
  rare('yiben', '一本万利', '单笔卖出 ¥20,000 以上', yuan(counter('bestSell', 20_000))),
  rare('wuzhai', '无债一身轻', '借过钱庄的钱并还清', once((save) => stat(save, 'borrowed') > 0 && (Number(save.debt) || 0) <= 0)),
  common('bairi', '百日老店', '经营满 100周', field('day', 100)),
  rare('jieshen', '独善其身', '做过黑市却一次没被查（第30周后）',
    field('day', 30, '周'), once((save) => stat(save, 'black') >= 1 && !timesCaught(save))),
  rare('wuqi', '童叟无欺', '声望达到 80', field('rep', 80)),
  rare('fengyun', '风云际会', '亲历 15 次突发事件', counter('events', 15)),
  rare('jianlou', '捡漏王', '以不到真值两成的价钱收进一件真品', counter('bigLoot', 1)),
  rare('shiquan', '十全掌眼', '一次把八个维度全验完再研判', counter('fullAppr', 1)),
  common('zapin', '杂而不精', '同时持有 8 件以上库存', { have: ({ inv }) => inv?.length ?? 0, need: 8 }),
  common('tv_star', '荧屏初体验', '上过 1 次鉴宝节目', counter('shown', 1)),
  common('tv_regular', '电视常客', '上过 5 次鉴宝节目', counter('shown', 5)),
  rare('one_hammer', '一锤定音', '节目现场单场卖出 ≥¥30,000', yuan(counter('bestShowSell', 30_000))),
  common('show_bust', '节目翻车', '节目现场被砸过 1 件', counter('showBust', 1)),
  legend('guobao', '国宝守护', '在节目献出国宝级真品', counter('showHero', 1)),
  rare('face_expert', '打脸专家', '据理力争翻盘成功 1 次', counter('showFlip', 1)),
  common('show_scam', '台上现眼', '节目上被封杀过 1 次', counter('showBanCount', 1)),
  common('forger1', '妙手', '完成第一件伪造品', counter('forged', 1)),
  rare('forger10', '赝品大家', '累计伪造 10 件藏品', counter('forged', 10)),
  legend('forgemaster', '造假宗师', '造假手艺臻于化境（Lv.10）', field('forge', 10, 'Lv.')),
  legend('rep100', '德高望重', '声望达到满值 200', field('rep', REP_MAX)),
  rare('century', '百年老号', '经营满 200 周', field('day', 200)),
  rare('sell50', '买卖兴隆', '累计卖出 50 件藏品', counter('sells', 50)),
  rare('zhenpin', '真品猎人', '累计收到 20 件真品', counter('buysAuthentic', 20)),
  common('fakepro', '打眼专业户', '累计收过 10 件赝品', counter('fakes', 10)),
  rare('blackking', '暗巷之王', '黑市完成 10 笔交易', counter('black', 10)),
  rare('auction5', '拍场风云', '委托拍卖成交 5 次', counter('auction', 5)),
  rare('guest10', '常驻嘉宾', '上过 10 次鉴宝节目', counter('shown', 10)),
  rare('bust3', '惯犯', '节目现场被砸过 3 件', counter('showBust', 3)),
  common('caught1', '初尝苦果', '被工商公安查过 1 次', field('caught', 1)),
  rare('caught5', '江湖老油条', '被查 5 次仍屹立不倒', { have: timesCaught, need: 5 }),
  rare('gallery1', '藏馆初成', '在私人藏馆陈列过 1 件藏品', field('galleryEver', 1)),
  withGateDesc(legend('show100k', '满堂彩', '单场节目卖出 ≥¥100,000', yuan(counter('bestShowSell', gate('showSell', 100_000)))),
    '单场节目卖出 ≥', 'showSell'),
  legend('huaxia_jinkui', '华夏金匮', `解锁全部 ${ITEM_DB.length} 种图鉴`,
    { have: ({ owned }) => ITEM_DB.filter(({ name }) => owned?.[name]).length, need: ITEM_DB.length }),
  withGateDesc(legend('hunjin', '挥金如土', '土豪消费累计花掉 ¥5 亿（身价千万后每月一次的消费事件，滴水穿石）',
    yuan(counter('richSpend', gate('richSpend', 500_000_000)))), '土豪消费累计花掉 ', 'richSpend'),
  withGateDesc(legend('fukuo', '富可敌国', '身价达到 ¥5 亿', yuan({ have: netWorth, need: gate('achRich', 500_000_000) })), '身价达到 ', 'achRich'),
  legend('zongyi', '综艺之王', '累计上过 50 次鉴宝节目', counter('shown', 50)),
  legend('dianshi', '点石成金', '赌石累计切涨 100 刀', counter('win', 100)),
  withGateDesc(legend('shiqian', '马失前蹄', '累计被「迷魂局」骗走 ¥1000 万（顶级做旧，防不胜防）',
    yuan(counter('hazeLoss', gate('hazeLoss', 10_000_000)))), '累计被「迷魂局」骗走 ', 'hazeLoss'),
  common('rumor10', '街市百晓生', '累计读到 10 条传闻', counter('rumorRead', 10)),
  rare('rumor30', '包打听', '累计读到 30 条传闻', counter('rumorRead', 30)),
  legend('rumor60', '市井人精', '累计读到 60 条传闻', counter('rumorRead', 60)),
  common('solve1', '火眼金睛', '传闻识别成功 1 次', counter('rumorSolved', 1)),
  rare('solve5', '循声索迹', '传闻识别成功 5 次', counter('rumorSolved', 5)),
  legend('solve15', '一眼万年', '传闻识别成功 15 次', counter('rumorSolved', 15)),
  rare('trick3', '拆穿把戏', '识破 3 桩骗局', counter('trickBusted', 3)),
  common('priv_win1', '暗场初捷', '在私密竞拍中首次夺魁', counter('privWin', 1)),
  legend('priv_win10', '暗场常胜', '私密竞拍累计十连胜', counter('privWin', 10)),
  common('rich_evt1', '锦衣夜行', '首次受邀踏入富事件名流局', counter('richEvents', 1)),
  legend('rich_evt30', '钟鸣鼎食', '累计参与三十场富事件，挥金如土的人生', counter('richEvents', 30)),
  rare('scam1', '涉险过关', '遭遇一场骗局并全身而退', scamsOver(1)),
  rare('scam5', '久经沙场', '五度与骗局交锋仍屹立不倒', scamsOver(5)),
  common('smash_fake1', '去伪存真', '当众砸碎第一件赝品', counter('smashedFake', 1)),
  rare('smash_fake50', '铁腕打假', '累计砸碎五十件赝品立威', counter('smashedFake', 50)),
  rare('smash_forg10', '正本清源', '亲手毁掉十件伪造品', counter('smashedForged', 10)),
  common('cut50', '原石狂人', '累计切过五十块原石，赌石成痴', counter('cut', 50)),
];

/** All titles, in the order in which they are checked and shown. Later rooms may append their own. */
export const ACH: Achievement[] = [
  ...TITLES,
  ...TIANJI.map(
    ({ key, name, lore }): Achievement => ({
      id: `tj_${key}`,
      name,
      desc: lore,
      rare: 'legend',
      hidden: true,
      tianji: key,
      uniqueName: name,
      check: ({ tianji }) => !!tianji?.got?.[key],
    }),
  ),
];
