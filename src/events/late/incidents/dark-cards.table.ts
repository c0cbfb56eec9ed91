import { pick, rand } from '../../../core/chance';
import { earn, fmtMoney, pay } from '../../../core/money';
import { gainItem } from '../../../items/acquire';
import { ITEM_DB_NONXS } from '../../../items/catalogue/catalogue';
import type { Item, ItemTemplate } from '../../../items/item';
import { leaveWarehouse } from '../../../items/stock';
import { isRealWorld } from '../../../money/realworld';
import { pickNoRepeat } from '../../../record/no-repeat';
import type { GameState } from '../../../record/state';
import type { Incident, IncidentChoice } from '../../incidents';
import { rwStake } from '../../stakes';
import { chance, fame, freeItems, named, says, shapeItem } from './outcomes';

/** Removes an item that the player may sell from the warehouse: a random one, or the cheapest. */
export function rwTakeItem(save: GameState, preferCheap = false): Item | null {
  const goods = freeItems(save);
  const item = preferCheap
    ? goods.reduce<Item | undefined>(
        (low, one) => (low && (low.trueValue || 0) <= (one.trueValue || 0) ? low : one),
        undefined,
      )
    : pick(goods);
  if (item) leaveWarehouse(save, item);
  return item ?? null;
}

const anything = (): ItemTemplate => pickNoRepeat(ITEM_DB_NONXS, 'item', 12) as ItemTemplate;

/** Adds `n` genuine items that together are worth `mult` times their cost; returns their total value. */
export function rwGrantReal(save: GameState, cost: number, mult: number, n: number): number {
  const count = Math.max(1, n);
  const worth = Math.max(1, Math.round(Math.max(count, Math.round(cost * mult)) / count));
  for (let i = 0; i < count; i++) {
    const item = gainItem(save, anything(), { buy: Math.round(cost / count), authentic: true });
    Object.assign(item, { trueValue: worth, genuineValue: worth });
  }
  return worth * count;
}

/** Adds `n` fakes that were bought for `cost` in all. */
export function rwGrantFake(save: GameState, cost: number, n = 1): void {
  for (let i = 0; i < n; i++) {
    gainItem(save, anything(), { buy: Math.round(cost / n), authentic: false });
  }
}

/** A choice whose label names a stake, which is paid before the random outcome. */
function staked(
  text: string,
  ratio: number,
  floor: number,
  poor: string,
  then: (save: GameState, stake: number) => string,
): IncidentChoice {
  return {
    label: () => `${text}（${fmtMoney(rwStake(ratio, floor))}）`,
    apply: (save) => {
      const stake = rwStake(ratio, floor);
      if (!stake || stake > save.cash) return poor;
      pay(save, stake);
      return then(save, stake);
    },
  };
}

const bold = (sum: number): string => `**${fmtMoney(sum)}**`;

/** A random price for an item that is sold, based on its value, or on `unknown` if it has none. */
const randomSalePrice = (
  { trueValue }: Item,
  least: number,
  unknown: number,
  from: number,
  to: number,
): number => Math.max(least, Math.round((trueValue || unknown) * rand(from, to)));

const real = (more: (save: GameState) => boolean) => (save: GameState) => isRealWorld() && more(save);
const hasFreeItems = (save: GameState): boolean => freeItems(save).length > 0;

const BOX = { name: '红木匣（押品）', cat: '杂项', art: 'assets/art_jiaju_zhangmu_xiang.webp' };

// Stakes are a share of the current cash; only in the real-world economy.
export const STAKED_INCIDENTS: readonly Incident[] = [
  {
    title: '老宅清库',
    who: 'cust_normal',
    cond: real(({ cash }) => cash >= 30_000),
    desc: '拆迁队礼拜五进场，老宅的主人只肯开一扇门，里头没电，堆到房梁。「一口价，不挑不拣，天黑以前拉走。」你的手电照不到底。',
    choices: [
      staked('整库打包吃下', 0.45, 2000, '你算了三遍，这口价吃不下来。主人把门又锁上了。', (save, stake) => {
        if (!chance(0.46)) {
          rwGrantFake(save, stake, 4);
          return `搬到太阳底下一看，四件像样的全是新的，旧色蹭了一手。${bold(stake)}换回来半车木头。`;
        }
        const worth = rwGrantReal(save, stake, rand(1.9, 3.1), 3);
        return `搬到最后一层，才见着真东西，三件，合起来值${bold(worth)}。主人站在空屋里，说他小时候就不许进来。${fame(save, 2)}`;
      }),
      staked('只挑三件带走', 0.13, 1200, '挑是挑好了，钱不够。你把三件又放回黑处。', (save, stake) => {
        if (!chance(0.52)) {
          rwGrantFake(save, stake, 3);
          return `黑里挑的，亮处看，三件都不对。${bold(stake)}买了个教训，还得找地方搁。`;
        }
        const worth = rwGrantReal(save, stake, rand(1.5, 2.4), 1);
        return `三件里有两件一碰就散，剩下的一件值${bold(worth)}。`;
      }),
      {
        label: '不掺和',
        apply: says('礼拜五推土机来了。街上的人都去看，看完说里头什么也没有，也有人说什么都有。'),
      },
    ],
  },
  {
    title: '保真出手',
    who: 'cust_f_mid_school',
    cond: real(hasFreeItems),
    desc: '客人看中架上一件，钱都数好了，又压住：「您给写一张，假一赔三，我才睡得着。」笔和纸她都带来了。',
    choices: [
      {
        label: '照写，当场成交',
        apply: (save) => {
          const item = rwTakeItem(save);
          if (!item) return '你转身去拿，架上已经没有能卖的了。她把笔帽盖上，说改天再来。';
          const price = randomSalePrice(item, 2000, 1000, 1.25, 1.85);
          earn(save, price);
          if (item.authentic && chance(0.88)) {
            return `字据一式两份，${named(item)}卖了${bold(price)}。她把那张纸叠成小块，塞进了眼镜盒。${fame(save, 2)}`;
          }
          const penalty = pay(save, 3 * price);
          const why = item.authentic ? '她请的人硬说不真，你有口难辩' : '她请人看过，是新的';
          return `${named(item)}卖了${fmtMoney(price)}。\n三天后字据摆回柜上：${why}，赔出去${bold(penalty)}。${fame(save, -3)}`;
        },
      },
      {
        label: '只口头担保，价钱让两成',
        apply: (save) => {
          const item = rwTakeItem(save);
          if (!item) return '你转身去拿，架上已经没有能卖的了。她说，那就当来逛逛。';
          const price = randomSalePrice(item, 1500, 1000, 0.95, 1.35);
          earn(save, price);
          return `她想了想，把纸收了回去。${named(item)}让了两成，卖了${bold(price)}。`;
        },
      },
      { label: '这单不接', apply: says('你说卖东西不写这个。她点点头，买了本旧日历，说回去练字。') },
    ],
  },
  {
    title: '生坑的路子',
    who: 'cust_m_mid_mine',
    cond: real(({ cash }) => cash >= 20_000),
    desc: '乡下的线人打来长途，说坡上塌了个口子，东西还在土里，谁先放定钱算谁的。电话那头有狗叫，还有人在催他。',
    choices: [
      staked('先付定钱占位', 0.3, 1500, '你说钱不凑手，那头把电话挂了，狗还在叫。', (save, stake) => {
        if (chance(0.44)) {
          const worth = rwGrantReal(save, stake, rand(1.7, 2.9), 2);
          return `半夜有人敲后门，一筐红薯底下埋着两件，值${bold(worth)}。红薯也留下了。${fame(save, 1)}`;
        }
        if (chance(0.5)) return `定钱汇出去，电话就打不通了。${bold(stake)}，连个响都没听见。`;
        rwGrantFake(save, stake, 3);
        return `筐倒是来了，三件，土是拌了胶抹上去的。${bold(stake)}买了一筐泥。`;
      }),
      staked('亲自跑一趟', 0.08, 600, '连来回的盘缠都不够，你把话筒放下了。', (save, stake) => {
        if (!chance(0.58)) return `坐了一夜车，又走了十几里，坡还在，没有口子。${bold(stake)}花在了路上。`;
        const worth = rwGrantReal(save, stake, rand(2.2, 3.6), 1);
        return `你蹲在坡上看着东西出土，当面点钱，当面包好，值${bold(worth)}。回程的车上，你抱着它站了六个钟头。`;
      }),
      { label: '谢绝', apply: says('你说地里的东西不碰。那头停了一会儿，说他也劝过他们。') },
    ],
  },
  {
    title: '押在你这里',
    who: 'cust_m_mid_guild',
    cond: real(({ cash }) => cash >= 30_000),
    desc: '绸缎庄的东家抱来一只红木匣，说货款压在路上，先押一个月，连本带利来赎。匣子上了锁，钥匙他自己带着。',
    choices: [
      staked(
        '按他说的数押',
        0.4,
        3000,
        '他说的数，你柜上没有。他抱着匣子，在门口站了站才走。',
        (save, stake) => {
          if (chance(0.48)) {
            const interest = Math.round(stake * rand(0.14, 0.3));
            earn(save, stake + interest);
            return `差一天满月，他来了，连本带利${bold(stake + interest)}。匣子打开给你看了一眼，是一匣子账本。${fame(save, 1)}`;
          }
          // A template of its own: after a reload it is still this box, and no other item.
          const template = { ...(ITEM_DB_NONXS[0] as ItemTemplate), ...BOX };
          const made = { authentic: false, fakeValue: 60, era: '现代', buy: stake, cond: 0.9 };
          save.inv.push(shapeItem(template, made, 400));
          return `满了月，绸缎庄换了招牌。你请人撬开锁，匣里垫着半块砖。${bold(stake)}，押成了一只匣子。${fame(save, -1)}`;
        },
      ),
      staked('只押个小数目', 0.1, 800, '小数目你也拿不出来，只好说店里不做这个。', (save, stake) => {
        if (!chance(0.55))
          return `他拿了钱，说回去取另一把钥匙，就没再来。匣子半夜叫人抱走了，${bold(stake)}没了。`;
        const interest = Math.round(stake * rand(0.12, 0.26));
        earn(save, stake + interest);
        return `半个月他就来赎了，多给了${bold(interest)}的利，还送你一块袖口料子。`;
      }),
      { label: '不便做主', apply: says('你说东家不在。他看了看墙上的执照，上头是你的相片，笑了笑走了。') },
    ],
  },
  {
    title: '老同学的照应',
    who: 'cust_m_young_rooftop',
    cond: real(({ cash }) => cash >= 10_000),
    desc: '老同学如今在鉴定所管章，下班顺路来坐，说你那几件拿不准的，拿来，他给办证，加急。他说话时一直看着门口。',
    choices: [
      {
        label: '把拿不准的都送去',
        apply: (save) => {
          const doubtful = freeItems(save).filter(({ authentic }) => !authentic);
          if (!doubtful.length) return '你把架上看了一遍，没有拿不准的。老同学说那好，改天再来蹭茶。';
          const fee = rwStake(0.06, 500);
          if (!fee || save.cash < fee) return '办证的钱你拿不出来。老同学说先欠着，你没敢。';
          pay(save, fee);
          if (chance(0.42)) {
            const lucky = doubtful.slice(0, 3);
            lucky.forEach(certify);
            return `花了${bold(fee)}，${lucky.map(named).join('、')}的证书带着钢印回来了。从此谁看都是真的。${fame(save, 1)}`;
          }
          const fine = pay(save, rwStake(0.22, 1500));
          return `花了${fmtMoney(fee)}，章还没盖上，所里先查了他。顺着单子找到你，又罚了${bold(fine)}。${fame(save, -4)}`;
        },
      },
      {
        label: '还是按规矩排队',
        apply: (save) => {
          const fee = rwStake(0.09, 700);
          if (!fee || save.cash < fee) return '排队也要交钱，你摸了摸口袋，把表格叠好收了起来。';
          pay(save, fee);
          return `交了${bold(fee)}，领了号，排在四十七位。老同学从窗口里看见你，给你倒了杯水。`;
        },
      },
      { label: '笑而不应', apply: says('你给他添了茶。他坐到天黑，走时说，其实他也不想管那个章。') },
    ],
  },
  {
    title: '三天为期',
    who: 'cust_expert',
    cond: real(hasFreeItems),
    desc: '同行出价比市面高，只有一个条件：三天之内能退。他当着你的面，在东西底下贴了张自己签字的小纸条。',
    choices: [
      {
        label: '成交，钱先收下',
        apply: (save) => {
          const item = rwTakeItem(save);
          if (!item) return '架上眼下没有能给他的。他把小纸条揉了，说下回。';
          const price = randomSalePrice(item, 2500, 1200, 1.4, 2.1);
          earn(save, price);
          if (chance(0.58))
            return `三天过去，他没来退。${named(item)}卖了${bold(price)}，第四天他来喝茶，只字不提。${fame(save, 1)}`;
          rwGrantFake(save, 300);
          const back = pay(save, price);
          return `第三天傍晚，他来退货，小纸条还在，东西换了。${bold(back)}退了回去，${named(item)}再没见着。${fame(save, -1)}`;
        },
      },
      {
        label: '要退可以，价再加三成',
        apply: (save) => {
          const item = rwTakeItem(save);
          if (!item) return '架上眼下没有能给他的，价也就不用谈了。';
          if (!chance(0.35)) {
            save.inv.push(item);
            return `他把${named(item)}放回柜上，说加三成他还退什么。小纸条撕下来，留了个印子。`;
          }
          const price = randomSalePrice(item, 3000, 1200, 1.8, 2.6);
          earn(save, price);
          return `他咬咬牙应了，${named(item)}卖了${bold(price)}。三天里你睡得都不踏实，他也是。`;
        },
      },
      {
        label: '不做这单',
        apply: says('你说出门不退。他收起胶水，说街口那家肯退。三天后，街口那家吵了一架。'),
      },
    ],
  },
  {
    title: '外洋的路子',
    who: 'cust_f_young_metro',
    cond: real((save) => save.cash >= 50_000 && hasFreeItems(save)),
    desc: '穿呢子大衣的中间人摊开一张海运单，说那边的藏家出得起价，只是运费、保险和关税，得货主先垫。船后天开。',
    choices: [
      {
        label: () => `垫付运保关税（${fmtMoney(rwStake(0.28, 2000))}）`,
        apply: (save) => {
          const stake = rwStake(0.28, 2000);
          if (!stake || stake > save.cash) return '垫不出这笔钱。她把海运单折好，说船不等人。';
          const item = rwTakeItem(save);
          if (!item) return '架上没有能装船的东西了。她看了看表，走了。';
          pay(save, stake);
          if (chance(0.46)) {
            const price = Math.max(2 * stake + 1500, randomSalePrice(item, 0, 1000, 2.4, 4.2));
            earn(save, price);
            return `两个月后汇款到了，${named(item)}卖了${bold(price)}，垫的是${fmtMoney(stake)}。附了张照片，摆在人家壁炉上。${fame(save, 2)}`;
          }
          return `船到了，收货的查无此人。${named(item)}和${bold(stake)}都留在了海那边。${fame(save, -1)}`;
        },
      },
      {
        label: '要他家先付三成定金',
        apply: (save) => {
          const item = chance(0.7) ? null : rwTakeItem(save);
          if (!item) return '她说那边没有这个规矩，把单子收进皮包。船后天照开。';
          const price = randomSalePrice(item, 1800, 1000, 1.3, 1.9);
          earn(save, price);
          return `定金真的汇来了，尾款也到了，${named(item)}卖了${bold(price)}。她说你是头一个敢开口的。`;
        },
      },
      { label: '这生意不做', apply: says('你说没出过海。她在你店里买了把团扇，说那边热。') },
    ],
  },
  {
    title: '大拍征集',
    who: 'cust_m_young_photographer',
    cond: real(({ cash }) => cash >= 40_000),
    desc: '拍卖行的征集组住进了招待所，一间房一个门类。图录、保险、运费先收，落了槌再分账。走廊里排队的人，怀里都抱着东西。',
    choices: [
      staked(
        '挑三件送拍',
        0.3,
        2500,
        '图录费就交不起。你在走廊里坐了会儿，又抱着东西回来了。',
        (save, stake) => {
          if (!chance(0.4))
            return `开拍那天下雨，你的那几件流了，原样退回来。图录很漂亮，${bold(stake)}一本。${fame(save, -1)}`;
          const hammer = Math.round(stake * rand(2.6, 5.2));
          earn(save, hammer);
          return `两位买家杠上了，一路举到头，你分到${bold(hammer)}。槌子落下时，你正在走廊里喝水。${fame(save, 3)}`;
        },
      ),
      staked('只送一件试试', 0.1, 1000, '一件的费用也凑不齐，登记的姑娘把表还给了你。', (save, stake) => {
        if (!chance(0.44))
          return `印在图录倒数第二页，没人举牌，退了回来。${bold(stake)}算是买了个看热闹的座。`;
        const hammer = Math.round(stake * rand(2.2, 4.4));
        earn(save, hammer);
        return `排在上午头一件，人还没坐满，倒有人要，你分到${bold(hammer)}。`;
      }),
      { label: '不送拍', apply: says('你说自家有柜台。征集组走后，招待所的服务员来问你，收不收图录。') },
    ],
  },
];

/** Gives a fake a certificate: from now on it counts as genuine. */
function certify(item: Item): void {
  item.authentic = true;
  item.trueValue = Math.round((item.genuineValue || 800) * rand(1.1, 2));
  item.trueEra = item.era === '现代' ? '清' : item.era;
}
