import { rwG } from '../money/realworld';
import type { GameState } from '../record/state';
import { stat } from './steps';

/** A hidden omen: it announces the unique treasure of the same name. */
export interface TianjiDef {
  key: string;
  name: string;
  tier: keyof typeof TIERS;
  /** Minimum week, net worth and reputation for the omen to come. */
  day: number;
  nw: number;
  rep: number;
  cond?: (save: GameState) => boolean;
  lore: string;
}

const TIERS = {
  A: { day: 25, nw: 30_000_000, rep: 15 },
  B: { day: 80, nw: 5_000_000_000, rep: 50 },
  C: { day: 150, nw: 500_000_000_000, rep: 80 },
};

const omen = (
  tier: keyof typeof TIERS,
  key: string,
  name: string,
  lore: string,
  cond?: TianjiDef['cond'],
): TianjiDef => ({ key, name, tier, ...TIERS[tier], lore, cond });

// biome-ignore format: two lines an omen
export const TIANJI: readonly TianjiDef[] = [
  omen('A', 'qingqiu', '青丘九尾狐玉簪',
    '青丘的狐狸化作人形进城赶集，当掉这支玉簪换了碗馄饨。当票三天到期，她至今没来赎。',
    (save) => stat(save, 'buysAuthentic') >= 100),
  omen('A', 'xuanniao', '玄鸟衔书邮简',
    '天命玄鸟，降而生商。衔来的这封信没写收件人，在路上转了三千年，今早投进了你的门缝。'),
  omen('A', 'yaotai', '瑶台云石案',
    '西王母在瑶台请周穆王喝酒，案面上留了一圈杯印。王说三年后再来，那圈印子到今天没人擦。'),
  omen('A', 'shengui', '神龟负书漆匣',
    '洛水里爬上来一只龟，背上驮着这只匣。大禹取走了书，忘了还匣。龟等到天黑，自己回去了。',
    (save) => stat(save, 'black') >= 20),
  omen('A', 'fuxi', '伏羲人首蛇身像',
    '伏羲画卦那天，有个匠人在旁边替他塑像。坐得太久，他把尾巴盘了起来，尾梢没处搁，翘着。'),
  omen('B', 'zhulong', '烛龙衔烛青瓷灯',
    '烛龙睁眼是白天，闭眼是黑夜。有一回打了个盹，地上黑了四十天。窑工烧了这盏灯备着。'),
  omen('B', 'chiyou', '蚩尤玄旗',
    '涿鹿那一仗起了三天大雾，自己人找自己人，全看这面旗。仗打输了，伙夫裹着锅背了出来。',
    (save) => stat(save, 'caughtTotal') >= 10),
  omen('B', 'cangjie', '仓颉造字神笔',
    '仓颉造字那晚，天上落小米，屋外有鬼哭。他咬着笔杆想最后一个字。牙印还在，字没想出来。',
    (save) => stat(save, 'fullAppr') >= 20),
  omen('B', 'kuafu', '夸父逐日晷',
    '夸父追日之前，先在地上立了根杆子看时辰。他渴倒在半道上，杆影还在走，一刻也没差过。'),
  omen('B', 'hetu', '河图洛书天机卷',
    '龙马出河，神龟出洛，各驮来一张图。伏羲看懂一半，大禹看懂另一半，两个人从没碰过面。',
    (save) => stat(save, 'rumorRead') >= 120),
  omen('C', 'pangu', '盘古开天斧',
    '混沌劈开那一下，斧刃崩了个口。清的上去做了天，浊的下来做了地，崩掉的那块没人找着。'),
  omen('C', 'nvwa', '娲皇补天五色石',
    '女娲补天，石头多炼了一块。天已经补好，她拿来垫了灶脚。五样颜色，烟火只熏黑一个角。'),
  omen('C', 'houyi', '后羿射日神弓',
    '十个太阳射落九个，羿还要搭箭，有人先抽走了最后一支。这张弓一到夏天，摸着就烫手。'),
  omen('C', 'jinwu', '金乌负日金贝',
    '金乌驮着太阳，每天在扶桑树上歇一脚，给树下看摊的留一枚金贝。这是头一天的那枚。',
    (save) => stat(save, 'bestSell') >= rwG('bestSell', 2_000_000_000)),
  omen('C', 'xuanyuan', '轩辕崆峒玉印',
    '黄帝上崆峒山问道，广成子叫他回去想三个月。他在山门口刻了这方印，好记得还要再来。'),
];
