import { fmtMoney } from '../../core/money';
import { CRIT_GRACE } from '../../economy/cash-health';
import { DEBT_COLLAPSE } from '../../economy/loan-terms';
import { ITEM_DB } from '../../items/catalogue/catalogue.table';
import { ownedCount } from '../../items/catalogue/collection';
import { fixedAssetValue, netWorth } from '../../items/price/net-worth';
import { rwG } from '../../money/realworld';
import { GOALS } from '../../museum/goals.table';
import { countContacts } from '../../people/acquaintances';
import type { GameState } from '../../record/state';

/** A possible ending of the game. */
export interface EndingDef {
  id: string;
  type: 'win' | 'lose';
  title: string;
  cond: (save: GameState) => boolean;
  text: (save: GameState) => string;
}

/** The shop is in danger and has no weeks of grace left. */
const outOfGrace = ({ critical, grace }: GameState): boolean => critical && grace <= 0;

/** All endings. Only the first match counts, so losing ones come before winning ones. */
export const ENDINGS: readonly EndingDef[] = [
  {
    id: 'heart_attack',
    type: 'lose',
    title: '一刀两断',
    cond: ({ stats, cash }) => stats.cut >= 25 && stats.win <= 3 && cash < 500,
    text: ({ stats }) =>
      `你一共切了 ${stats.cut} 块石头，涨了 ${stats.win} 块。末一刀是借人家的机器切的，开出来白花花一片，跟豆腐似的。摊主递烟，你没接住。回到铺里翻遍抽屉，凑不出下周的饭钱，倒翻出半袋石头渣，是头一回切的那块料子，你一直没舍得扔。后来这间铺子盘给了一个卖石灰的，他说地方正合适，连底子都打好了。`,
  },
  {
    id: 'fake_king',
    type: 'lose',
    title: '赝品堆里的掌柜',
    cond: ({ stats }) => stats.fakes >= 20 && stats.buysAuthentic < stats.fakes / 3,
    text: () =>
      '电影厂来借道具，在你库里转了一圈，问：掌柜的，这些能砸么？你说能。人家拉走了三卡车。银幕上，大户人家遭了抢，满地都是碎的，你坐在头一排，件件认得，连当初花了多少钱都想得起来。灯亮了，旁边的问你哭什么。再后来你换了招牌，上写：影视道具，租售均可，砸坏不赔。',
  },
  {
    id: 'lonely',
    type: 'lose',
    title: '人走茶凉',
    cond: (save) => save.day >= 60 && countContacts(save) === 0 && save.rep < 10,
    text: () =>
      '炉子上的水开了又凉，凉了再烧。你沏两杯茶，一杯搁在柜台外头，等到打烊也没有人端。有一回门响，你赶紧站起来，是邮递员，问你知不知道三十七号搬到哪儿去了。你这儿是三十八号，你说不知道，他说哦。上最后一块门板那晚，街上没人问你往后怎么办。你把两杯茶都喝了。',
  },
  {
    id: 'show_scandal',
    type: 'lose',
    title: '台上现眼',
    cond: ({ stats, rep }) => stats.showBust >= 3 && rep <= 5,
    text: () =>
      '三锤子下去，没有不认得你的了。你去买菜，卖菜的先把秤收起来。孩子们在街上玩鉴宝，一个当专家，一个当锤子，剩下的猜拳，谁输了谁当你。电视台又来电话，请你上晚会演小品，演你自己，台词不多，主要是挨砸。你拔了电话线，摘了招牌。门口那块空地，后来老有人照相留念。',
  },
  {
    // From the third seizure on. Handled by `handleJailTrigger` instead of ending the game.
    id: 'jailed',
    type: 'lose',
    title: '身陷囹圄',
    cond: ({ caught }) => caught >= 3,
    text: () => '',
  },
  {
    id: 'ruined',
    type: 'lose',
    title: '身败名裂',
    cond: ({ maxRep, rep }) => maxRep >= 15 && rep <= 0,
    text: () =>
      '头一个绕道走的是送煤的，接着是房东，接着是对门那条狗。你报个价，人家先笑，再摇头，后来连笑也省了。你手里还有一件真东西，真得不能再真，捧着走了一条街，没人肯看一眼：他的？算了。你把东西搁在门口，写上「白送」。隔夜去看，东西还在，旁边多了张条子：请勿乱扔垃圾。',
  },
  {
    id: 'debtcollapse',
    type: 'lose',
    title: '债台高筑',
    cond: (save) => save.debt >= DEBT_COLLAPSE && outOfGrace(save),
    text: ({ day, debt }) =>
      `第 ${day} 周，下江钱庄的伙计把算盘搁上你的柜台，一笔一笔往下念，念到最后是 ${fmtMoney(debt)}。利滚利滚到这一步，连头一笔借了多少都没人记得了。货架先搬空，招牌后摘下，博古架抬过门槛时磕掉一只角。你把钥匙交出去，才想起当初去借钱，不过是想多进两件好货。`,
  },
  {
    id: 'bankrupt',
    type: 'lose',
    title: '铺面关张',
    cond: (save) => (save.cash < 0 || save.insolventDays >= CRIT_GRACE) && outOfGrace(save),
    text: (save) => {
      const { day, insolventDays, debt, shop } = save;
      const owed = debt > 0 ? `钱庄那头，还挂着 ${fmtMoney(debt)} 的账。` : '';
      const stuck = fixedAssetValue(save) > 0 ? '房契车照锁在抽屉里，急着出手，偏没有一个买主肯接。' : '';
      return `${epitaph(save)}到第 ${day} 周，店租已经拖了 ${Math.max(insolventDays, 2)} 周，房东在门板上贴了招租的红纸，浆糊还没干透。${owed}${stuck}你把「${shop}」的招牌卸下来，拿旧棉被裹好，扛在肩上走出了这条街。身后有人问：掌柜的，还回来不？你没回头，只把招牌往上颠了颠。`;
    },
  },
  {
    id: 'legend',
    type: 'win',
    title: '古玩江湖的传说',
    cond: (save) => netWorth(save) >= rwG('endLegend', 100_000_000),
    text: (save) =>
      `账房报出 ${fmtMoney(netWorth(save))} 这个数，自己先结巴了。后来街上传什么的都有：说你是前清哪位王爷的后人，说你在井里捞着过金子，还有人亲眼见你拿鼻子闻真假。你去茶馆听过一回，说书的正讲到你徒手接锤，你拍着巴掌跟着叫好。散场多收你两块茶钱，人家说，听这一段的，都是这个价。`,
  },
  {
    id: 'eye_master',
    type: 'win',
    title: '一代鉴宝泰斗',
    cond: ({ level, rep, stats }) => level >= 10 && rep >= 92 && stats.buysAuthentic >= 60,
    text: () =>
      '博物院请你去掌眼，一屋子人屏着气等你开口。你看了半晌，说：凉了。大家赶紧去摸那只碗，你说的是手边那杯茶。这两个字后来印进了教材，注了三种讲法，你的学生为此分成两派，见面不打招呼。你照旧在柜台后头坐着。有位老太太抱只米坛子来问年头，你给她讲了一下午。',
  },
  {
    id: 'jade_king',
    type: 'win',
    title: '翡翠大王',
    cond: (save) =>
      save.stats.bestGrade >= 4 && save.stats.win >= 10 && netWorth(save) >= rwG('endCollector', 3_000_000),
    text: () =>
      '如今你往哪块料子跟前一站，摊主就往上涨价，你一摇头，他又赶紧往下落。你看明白了，专对着想买的那块摇头。场口的人给你刻了块匾，四个字刻错了一个，你照样挂着。有年轻人上门，问怎么才能一刀见绿。你端出攒了多年的石头渣，一人抓一把，叫他们先数数，里头有几块绿的。',
  },
  {
    id: 'black_emperor',
    type: 'win',
    title: '暗巷之王',
    cond: (save) =>
      save.stats.black >= 15 && save.caught <= 1 && netWorth(save) >= rwG('endCollector', 3_000_000),
    text: () =>
      '巷子里的灯泡归你换，吵架归你断。新来摆摊的，先有人教规矩：头一条，不许蒙老太太；第二条，见了那位掌柜的别喊大哥，喊老师。派出所请你去讲防盗，你讲了两个钟头，底下记满了本子。末了所长问：您怎么知道得这么细？你说，书上看的。他说巧了，那本书我们也找了好些年。',
  },
  {
    id: 'collector',
    type: 'win',
    title: '一代收藏大家',
    cond: ({ owned, rep }) => rep >= 60 && ITEM_DB.every(({ name }) => owned[name]),
    text: () =>
      `图鉴上 ${ITEM_DB.length} 个名字，最后一格是拿隔壁小学生的圆珠笔勾的，你自己那支勾到一半没了水。那晚你把库里的灯全打开，从头一件走到末一件，想起头一件没看仔细，又走回去。有记者问你最喜欢哪件，你说，还差着的那件。他翻了翻图鉴：不是都齐了么？你说可不是，愁就愁在这儿。`,
  },
  {
    id: 'tv_master',
    type: 'win',
    title: '电视鉴宝名嘴',
    cond: ({ stats, rep }) => stats.shown >= 15 && rep >= 78,
    text: () =>
      '你那句「且慢」，比天气预报还有人听。孩子打了碗先喊且慢，交警拦车也喊且慢。台里照你的模样做了个纸板，立在大厅，有个值夜班的陪着说了半宿话，还递了根烟。你去买豆腐，卖豆腐的非请你看看真假。你托起来闻了闻，翻过底看了看：「到代，今儿早上的。」整条街都鼓掌。',
  },
  {
    id: 'variety_star',
    type: 'win',
    title: '综艺红人',
    cond: ({ stats, day }) => stats.shown >= 20 && day >= 150,
    text: () =>
      '起先请你上台看瓷器，后来看相亲的小伙子，再后来干脆请你唱歌。你钻过火圈，顶过碗，顶的是自家的真东西，台下没有一个人信。片酬够盘下半条街，录完节目你还是回铺里坐着，拿块旧抹布把妆擦了。有客人盯着你看了半天：掌柜的，您长得真像电视上那个唱歌的，您比他懂行。',
  },
  {
    id: 'museum',
    type: 'win',
    title: '私人博物馆',
    cond: ({ goalsDone }) => GOALS.length > 0 && goalsDone >= GOALS.length,
    text: (save) =>
      `开馆那天，${fmtMoney(netWorth(save))} 的家底全摆进了玻璃柜，你穿着馆里发的蓝褂子，在门口撕票。有位老人看完出来跟你说，这馆主真舍得，换我，睡觉都搂着。你说是啊，我们也劝过。留言簿写满了一本又一本，头一页是个孩子的字：东西很好看，厕所在哪里？你把这一页裱了，挂在大厅。`,
  },
  {
    id: 'quiet_master',
    type: 'win',
    title: '深藏不露',
    cond: ({ level, stats }) => level >= 10 && stats.fakes === 0 && stats.buysAuthentic >= 40,
    text: () =>
      '你没打过一回眼，这事没几个人知道。茶馆里排高手，排到第二十名也没有你。有一回几位专家为一件东西吵到你屋檐下避雨，你给他们倒茶，顺口说了一句「足底」，一屋子静下来，各人低头去看。雨停了，人也散了，谁都忘了问你姓什么。茶杯底下压着一张名片，背面写着：还下雨吗？',
  },
  {
    id: 'good_name',
    type: 'win',
    title: '一诺千金',
    cond: ({ rep, caught }) => rep >= 98 && caught === 0,
    text: ({ rep }) =>
      `声望到了 ${rep}，你说话得留神了。你跟人客气一句改天吃面，三条街的人都来作证。有人拿你写的收条当钱使，转了七道手，买回一头驴，你去赎条子，驴也得一块儿牵走。有人出大价钱，想借你的招牌挂一天。你问他卖什么。他说什么也不卖，就叫儿子在底下站会儿，他要相亲。`,
  },
  {
    id: 'tycoon_end',
    type: 'win',
    title: '一方巨贾',
    cond: ({ cash, debt }) => cash >= rwG('tycoonEnd', 30_000_000) && debt <= 0,
    text: ({ cash, realWorld }) =>
      realWorld
        ? `账上有 ${fmtMoney(cash)}，一分一厘都说得出来历：这笔是老周介绍的碗，那笔是雨天跑了三十里地。老铺子的门槛没换，漏雨的瓦换了。有人劝你买小汽车，你去看了看，又骑自行车回来，后座上绑着两斤排骨。税务所给你送了面锦旗，说头一回碰上催着他们开票的。你把旗挂在那张一千块的存折旁边。`
        : `现钱有 ${fmtMoney(cash)}，点钞机烧了两台，点钱的伙计换了三拨。金字招牌从街头挂到街尾，夜里不点灯也照得见路。银行行长逢年过节来拜望，提的是自家院里的丝瓜，说您什么都有了。你领他参观金库，他拿指节敲了敲墙，问是哪家施工队盖的，行里也想换。`,
  },
  {
    id: 'scholar',
    type: 'win',
    title: '著书立说',
    cond: (save) => ownedCount(save) >= 50 && save.level >= 10 && save.rep >= 72,
    text: () =>
      '书写了四遍，前三遍都论斤卖了，第四遍才署上名字。薄薄一本，一半讲真的，一半讲你自己走过的眼，一件件画了图，连上当的价钱都写着。内行都说后一半好。书摊上很快有了盗版，你买回一本，越看越生气，气的是人家把你第三十二页的错字改对了。再版的时候，你照着盗版改了过来。',
  },
  {
    id: 'retire',
    type: 'win',
    title: '功成身退',
    cond: (save) => save.day >= 200 && netWorth(save) >= rwG('endDay200', 10_000_000),
    text: () =>
      '你把钥匙交给徒弟，交代了三件事：房东爱喝浓茶，第三块门板得抬着推，后屋的猫一天喂两顿。然后你背着手出了街口，头一回不用赶着回来开门。走到城外，路边有个地摊，摊上一只碗，你告诉自己不看。走出去半里地，你又折回来，蹲下了：「老乡，这碗怎么卖？」',
  },
  {
    id: 'rw_old_friend',
    type: 'win',
    title: '一条街的熟人',
    cond: (save) =>
      !!save.realWorld && save.day >= 150 && save.rep >= 55 && countContacts(save) >= 3 && save.debt <= 0,
    text: ({ day }) =>
      `第 ${day} 周，你下了门板，对面递来一碗热豆浆。修表的托你看钟，卖菜的请你写匾，孩子们管你叫「那个不骗人的」。你没发大财，账上也不欠谁。老周还是隔着墙喊你吃饭，喊的还是「卖碗的」，喊了这么些年，碗他一只也没买过。从街头走到街尾要小半天，每个门口都得站一站。`,
  },
  {
    id: 'rw_keeper',
    type: 'win',
    title: '老街守夜人',
    cond: ({ realWorld, day, level, stats, caught }) =>
      !!realWorld && day >= 120 && level >= 8 && stats.buysAuthentic >= 60 && caught === 0,
    text: ({ day, stats }) =>
      `第 ${day} 周，普查队来登记老街，问哪些该留，街坊都说问你。你打着手电领他们走了一夜：这块石头是下马用的，这道门槛换过三家字号，这扇窗后头养过一只会骂人的八哥。经你手留下的真东西有 ${stats.buysAuthentic} 件，件件说得出来历。天亮时，小陈的本子还空着末一行，你叫他写上：守夜的一名，自愿，不占编制。`,
  },
];

/** The main cause of the shop's ruin, in one sentence. */
export function epitaph({ stats, caught }: GameState): string {
  if (stats.win < stats.cut * 0.3) return '赌石赌红了眼，一刀刀把本钱切进了水里。';
  if (stats.black > 0 && caught > 0) return '黑市里的便宜货没占到，罚单先来了。';
  if (stats.fakes > stats.buysAuthentic) return '净收些赝品，货砸在手里，周转不灵。';
  return '经营不善，收支难平，渐渐就撑不住了。';
}

/** Text for the final prison sentence. */
export const FINAL_SENTENCE =
  '查抄了多少回，连办案的都数乱了，你到底没收住手。这一回判得长。家里人送来换洗衣裳，说后屋那盏灯给你留着。是认了，还是从头再来？';
