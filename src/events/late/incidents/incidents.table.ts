import { ownedTierIdx, TOOL_LEGACY_IDS, TOOL_LINES } from '../../../appraisal/tools';
import { pick, rand } from '../../../core/chance';
import { newId } from '../../../core/ids';
import { earn, pay } from '../../../core/money';
import { ITEM_DB } from '../../../items/catalogue/catalogue.table';
import type { ItemTemplate } from '../../../items/item';
import { itemSellPrice } from '../../../items/price/sell-price';
import { leaveWarehouse } from '../../../items/stock';
import { CONTACTS } from '../../../people/contacts.table';
import { caughtChance } from '../../../people/origins';
import type { GameState } from '../../../record/state';
import { makeApprentice } from '../../apprentice';
import { type Incident, incidentRooms } from '../../incidents';
import {
  addBoughtItem,
  addShapedItem,
  befriend,
  chance,
  costs,
  fame,
  fmtMoney,
  freeItems,
  gainRandomItem,
  gainRandomItems,
  hasRisky,
  lose,
  loseItem,
  named,
  pickEither,
  priced,
  randInt,
  says,
  seized,
  skilled,
} from './outcomes';

// Saves store the title of an incident: it must never change. A text must fit every shop and player, man or woman, rich
// or poor, and names only sums that were really paid.
export const ORDINARY_INCIDENTS: readonly Incident[] = [
  {
    title: '神秘老者',
    who: 'cust_m_old_teahouse',
    desc: '快上板了，一个老头进来，说有件东西急着换药钱，就在门外，拿蓝布盖着。他不让开灯，只许你就着天光看一眼。',
    choices: [
      {
        label: '花 ¥800 收下',
        apply: costs(800, '抽屉翻到底也凑不出八百。老头把蓝布重新盖好，往西去了。', (save) => {
          const item = addBoughtItem(save, { buy: 800, valueScale: 0.5 });
          return item.authentic
            ? `蓝布底下是${named(item)}，原样，没人动过。老头数完钱，把蓝布叠好带走了。`
            : `弄进来开了灯再看，${named(item)}是新仿的。你追到街口，只剩一个卖烤白薯的。`;
        }),
      },
      {
        label: '婉拒',
        apply: says('你说天暗了看不准。老头在门槛上坐了会儿，喝完你倒的水才走。'),
      },
    ],
  },
  {
    title: '公安临检',
    who: 'cust_m_mid_police',
    desc: '两位民警推门进来，说城西丢了一批刚出土的东西，沿街都得看看。年纪大的那位已经在翻你的柜子。',
    choices: [
      {
        label: '配合检查',
        apply: (save) => {
          if (!hasRisky(save) || !chance(caughtChance(0.55))) {
            return '进货本对得上，架上也没有那批东西。年轻的那位临走，还问了问铜墨盒怎么卖。';
          }
          const fine = lose(save, rand(300, 1000));
          return `翻到后架，有一件你说不清来路。罚了${fine}，记了一笔，这是第 ${seized(save)} 回。`;
        },
      },
      {
        label: '塞红包 ¥600',
        apply: costs(600, '你摸了摸口袋，连个像样的红包都封不出来，只好让他们接着翻。', (save) =>
          hasRisky(save) && chance(0.35)
            ? `红包叫他装进了证物袋，还给你开了张回执。这下两件事并一件，案底上是第 ${seized(save)} 回了。`
            : '年纪大的那位把信封推回来，叫你拿这钱上所里去交管理费。后架没再翻，收据开得一分不少。',
        ),
      },
    ],
  },
  {
    title: '出土之物',
    who: 'cust_m_mid_farmer',
    desc: '一个裤脚带泥的人蹲在柜台外头，从化肥袋里掏出件东西，土还没干透。「邻村挖渠挖着的，天亮前我得回去。」',
    choices: [
      {
        label: '花 ¥1,500 收下（来路极险）',
        apply: costs(1500, '他要一千五，现钱。你凑不齐，他把袋口一扎，从后门走了。', (save) => {
          const template = ITEM_DB.find(({ cat }) => cat === '杂项') as ItemTemplate;
          const made = { authentic: true, buy: 1500, era: '汉', risky: true };
          addShapedItem(save, template, made, Math.round(rand(1500, 4000)));
          return chance(caughtChance(0.5))
            ? `袋子刚塞进柜底，派出所的人就到了，他们跟了他一路。东西没搜着，人记下了，第 ${seized(save)} 回。`
            : '你把东西埋进装煤的筐里。过了三天，街上没人来问，你才敢拿刷子慢慢刷。';
        }),
      },
      {
        label: '举报领赏',
        apply: (save) => {
          earn(save, 500);
          return `文物科的人从他袋子里又翻出两件。科长当场点了${fmtMoney(500)}奖金给你，叫你在单子上按了手印。${fame(save, 2)}`;
        },
      },
      {
        label: '不碰，走人',
        apply: says('你说不收这个。他也不多话，扛起袋子走了，门口留下一串泥脚印，你扫了半天。'),
      },
    ],
  },
  {
    title: '家书催急',
    who: 'cust_f_young_post',
    desc: '邮递员捎来一封挂号信，是老家邻居代写的：你爹住了院，医生叫先交押金。信末添了一行小字，说他不让写这封信。',
    choices: [
      {
        label: '寄 ¥600 回去',
        apply: costs(
          600,
          '柜上凑不出六百。你先拍了封电报，说过几天就寄。',
          (save) =>
            `汇款单填错了两回，第三回才寄出去。半个月后来信，人出院了，附了张字条：钱够，别再寄。${fame(save, 1)}`,
        ),
      },
      {
        label: '装作没看见',
        apply: (save) =>
          `你把信夹进账本。过了几天，同乡来店里买烟嘴，什么也没问，坐了坐就走，回去逢人就说见过你。${fame(save, -2)}`,
      },
    ],
  },
  {
    title: '同行事坏',
    who: 'cust_m_mid_dusk',
    desc: '茶馆伙计悄悄告诉你，隔壁街的万老板逢人便说你卖过一只接了底的瓶子。今天已经有两位客人，进门先翻瓶底。',
    choices: [
      {
        label: '忍气吞声',
        apply: (save) =>
          `你没去理论。接下来几天，翻瓶底的人成了常事，有一位翻完还拿手绢擦了擦手。${fame(save, -2)}`,
      },
      {
        label: '设宴化解（¥400）',
        apply: costs(
          400,
          '一桌像样的菜要四百，你手头没有，这顿饭只能先欠着。',
          (save) =>
            `万老板喝到第三杯，承认那瓶子他根本没见过。第二天茶馆里再有人提，他先摆了摆手。${fame(save, 1)}`,
        ),
      },
    ],
  },
  {
    title: '买家找上门',
    who: 'cust_urgent',
    desc: '一个人抱着盒子进门，往柜上一墩，说是在你这儿买的，请人看过，是新的。店里另外三位客人都不看货了，看你。',
    choices: [
      {
        label: '退款了事（¥600）',
        apply: costs(
          600,
          '你说退，可抽屉里拿不出六百。他哼了一声，说改天带人来拿。',
          (save) =>
            `你点了钱给他，把东西收进柜底。他走到门口又回头，买走了一把两块钱的旧尺子。${fame(save, 1)}`,
        ),
      },
      {
        label: '死不认账',
        apply: (save) =>
          `你说没卖过这件。他抱着盒子站到街当中，从头到尾又讲了一遍，讲到卖冰棍的都停了车。${fame(save, -4)}`,
      },
    ],
  },
  {
    title: '贵人引荐',
    who: 'cust_scholar',
    desc: '熟人带来一位穿中山装的老先生，看了一圈，只说了句「东西摆得老实」。后来才听说，他在文物局坐过三十年的办公室。',
    choices: [
      {
        label: '登门拜谢（声望+1）',
        apply: (save) =>
          `你提着两盒点心上门，他收了点心，回赠一本自己油印的目录。往后有人问他哪家能去，他报了你的字号。${fame(save, 3)}`,
      },
      {
        label: '回赠厚礼（¥500）',
        apply: costs(500, '你看中一方砚当回礼，五百块，摸了摸口袋又放下了。', (save) => {
          const friend = befriend(save);
          return friend
            ? `老先生不肯收，叫你转送一位朋友。东西到了${friend}手上，你们的交情近了一层。`
            : '老先生不肯收，你送了一圈，人人都说跟你不用这个。最后摆在了茶馆的柜台上。';
        }),
      },
    ],
  },
  {
    title: '地摊惊鸿',
    who: 'cust_f_old_stall',
    desc: '回店的路上，你看见一堆搪瓷缸后头有件东西，落满了灰，可不像这摊子上该有的。摊主正低头吃面，头也不抬：「八百，不讲。」',
    choices: [
      {
        label: '花 ¥800 拿下',
        apply: costs(800, '你把兜里的零钱数了两遍。摊主吃完了面，收摊走了。', (save) => {
          const item = addBoughtItem(save, { buy: 800, valueScale: 0.4, genuine: 0.65 });
          return item.authentic
            ? `回店对着灯细看，是${named(item)}，真的。你一夜起来看了三回。`
            : `回店对着灯细看，${named(item)}是仿的，灰是后撒的，沾了一手。第二天那摊子上，又摆出来一模一样的一件。`;
        }),
      },
      { label: '再看看，走人', apply: says('你走出去二十步又回头，摊子已经收了，地上剩一圈面汤。') },
    ],
  },
  {
    title: '富商包场',
    who: 'cust_m_mid_trader',
    desc: '广东来的客商把大哥大立在柜上，说要给新酒楼配摆设，只认一路东西，叫你替他留心，定金他先付。',
    choices: [
      {
        label: '接下（定金 ¥1,500）',
        apply: (save) => {
          const cId = pick(Object.keys(CONTACTS)) as string;
          const cat = pick(['瓷器', '字画', '玉器', '钱币', '杂项']);
          const reward = randInt(1500, 4000);
          earn(save, 1500);
          const days = randInt(5, 9);
          save.bounties.push({ id: newId('b'), cId, cat, days, reward });
          return `定金${fmtMoney(1500)}当场点清。他要一件${cat}，真品，${days} 周内交给${CONTACTS[cId]?.name}转手，到货再付${fmtMoney(reward)}。`;
        },
      },
      {
        label: '婉拒',
        apply: says('你说铺子小，供不上。他拿起大哥大又放下，买了把算盘，说回去挂在账房里。'),
      },
    ],
  },
  {
    title: '里弄风声',
    who: 'cust_f_mid_hair',
    desc: '理发店的大姐一边扫头发一边告诉你，南边有人拿麻袋装着现钱，专收一路东西，听说礼拜三到。',
    choices: [
      {
        label: '顺势囤货（¥400）',
        apply: costs(400, '你想囤，柜上连四百都没有。大姐说，那就给你剪个头吧。', (save) => {
          const item = gainRandomItem(save, { buy: 400, valueScale: 0.5 });
          return `你赶在礼拜三之前收下${named(item)}。麻袋到没到没人看见，东西反正是在你架上了。`;
        }),
      },
      { label: '静观其变', apply: says('礼拜三，街上果然来了人，是推销麻袋的。') },
    ],
  },
  {
    title: '翡翠公盘',
    who: 'cust_gambler',
    cond: ({ rep }) => rep >= 6 && !!incidentRooms.gongpan,
    desc: '瑞丽来的标商递上一张帖子，公盘今天开仓，料子编了号摆在棚子里，价钱写进信封，谁也看不见谁的。',
    choices: [
      {
        label: '赴公盘暗标竞买',
        apply: () => {
          incidentRooms.gongpan?.();
          return '你赶到公盘现场，暗标已铺开。去「赌石」页看标、出价，再点"开标结算"。';
        },
      },
      { label: '不去，专心守铺', apply: says('你把帖子压在玻璃板底下。晚上收音机里说，瑞丽下了一天的雨。') },
    ],
  },
  {
    title: '栏目组递话',
    who: 'cust_f_young_studio',
    cond: ({ rep }) => rep >= 8 && !!incidentRooms.show,
    desc: '鉴宝栏目的编导骑车找上门，说下周黄金档缺一件压得住的东西，问你肯不肯带一件上去。',
    choices: [
      {
        label: '应下，下周黄金档（回收×1.3）',
        apply: (save) => {
          save.showBuff = 1.3;
          return '你应下了差事。下次上节目走黄金档，回收价加成 30%。';
        },
      },
      {
        label: '婉拒，专心守铺子',
        apply: says('编导在留言本上画了个圈，说下回再来。那辆车的铃铛是坏的，她一路喊着出了胡同。'),
      },
    ],
  },
  {
    title: '老宅清仓',
    who: 'cust_f_mid_teahouse',
    desc: '一家人后天坐火车南下，屋里的旧东西论堆卖。女主人站在堂屋当中，指着一地的箱子：「车就在门口，谁先装走算谁的。」',
    choices: [
      {
        label: '包圆（¥3,500）',
        apply: costs(3500, '你说要去取钱，回来时堂屋已经空了，只剩墙上几块颜色浅的方印子。', (save) => {
          const count = randInt(2, 4);
          const items = gainRandomItems(save, count, { buy: Math.round(3500 / count), valueScale: 0.45 });
          const list = items.map((item) => `${named(item)}${item.authentic ? '' : '(存疑)'}`).join('、');
          return `破烂归了收破烂的，留下能看的 ${count} 件：${list}。`;
        }),
      },
      {
        label: '只挑一件（¥500）',
        apply: costs(500, '五百也拿不出。女主人送了你一只鸡毛掸子，说不占地方。', (save) => {
          const item = gainRandomItem(save, { buy: 500, valueScale: 0.7, genuine: 0.7 });
          return `你绕过三只大箱子，只挑了${named(item)}。女主人说，那是她公公的，家里没人当回事。`;
        }),
      },
      { label: '不去凑热闹', apply: says('第二天，半条街的铺子都在擦樟木箱。') },
    ],
  },
  {
    title: '同行叫板',
    who: 'cust_expert',
    desc: '孙掌柜领着七八个人进来，举着一只杯子：「这是打他家出去的。诸位看看这底足，像不像上个月烧的？」他把两千块拍在柜上，等你接话。',
    choices: [
      {
        label: '当众对赌（¥2,000 彩头）',
        apply: priced(2000, (save) => {
          if (save.cash < 2000) return '你也想拍两千，摸了半天没摸够。孙掌柜把钱收回去，笑着走了。';
          if (skilled(save, 0.35, 0.06, 0.9)) {
            earn(save, 2000);
            return `你把杯子翻过来，指出底足里一粒老窑砂，叫他自己抠抠看。孙掌柜抠了半天，${fmtMoney(2000)}归了你。${fame(save, 6)}`;
          }
          return `你指着底足讲到一半，发现自己讲的是另一只。${lose(save, 2000)}归了他，杯子他也揣了回去，说要留着。${fame(save, -4)}`;
        }),
      },
      {
        label: '一笑置之',
        apply: (save) => `你接着擦柜台。人群等了一会儿，散了，有两位边走边回头看那只杯子。${fame(save, -1)}`,
      },
      {
        label: '私下和解（¥300）',
        apply: costs(
          300,
          '请他到里间喝茶，茶叶罐是空的，钱包也差不多。他坐了坐就出去了。',
          (save) =>
            `两瓶酒、一只烧鸡，孙掌柜说那杯子他其实挺喜欢。临走他替你把门帘放了下来。${fame(save, 1)}`,
        ),
      },
    ],
  },
  {
    title: '邻铺失火',
    view: 'event_fire',
    desc: '后半夜，隔壁裱画铺蹿了火。街坊端着脸盆来回跑，裱画的老秦抱出一捆画，又要往里冲。风正朝你家屋檐上吹。',
    choices: [
      {
        label: '先抢自家的货',
        apply: (save) => {
          if (!save.inv.length)
            return `你冲进自家店里，才想起架上是空的。出来时老秦正看着你。${fame(save, -1)}`;
          const lost = chance(0.7) ? null : loseItem(save, 'last');
          return lost
            ? `你来回跑了七趟，第八趟门框塌了，${named(lost)}没抢出来。`
            : '一件不少，全搬到了街对面。天亮时你坐在自己的货中间，老秦蹲在灰里找他那把刷子。';
        },
      },
      {
        label: '先帮邻居救火',
        apply: (save) => {
          const gained = fame(save, 5);
          const lost = chance(0.4) ? loseItem(save, 'last') : null;
          return lost
            ? `画抢出来大半。回头一看，火舌舔穿了你家后窗，${named(lost)}没了。老秦第二天一早就来替你糊窗户。${gained}`
            : `画抢出来大半，火停在你家屋檐底下。老秦第二天端来一盆炸酱面，两家蹲在门口吃了。${gained}`;
        },
      },
    ],
  },
  {
    title: '收到假钞',
    who: 'cust_f_mid_diner',
    desc: '晚上点钱，有几张颜色发飘，水印里的人像没睡醒。你想了半天，想不起是谁给的。对门饭馆的老板娘说，她那儿也收着了。',
    choices: [
      {
        label: '自认倒霉，撕了',
        apply: (save) =>
          `你把几张票子撕成八瓣，扔进炉子，烧掉${lose(save, randInt(100, 400))}。火苗倒是真的绿。`,
      },
      {
        label: '想法子花出去',
        apply: (save) =>
          chance(0.45)
            ? `菜市场的大妈拿票子往湿手上一贴，颜色就下来了。派出所记了你一笔，第 ${seized(save)} 回，菜也没买成。${fame(save, -6)}`
            : '你分三家店花了出去。往后半个月，你买什么都绕着那三家走。',
      },
      {
        label: '送到银行去',
        apply: (save) =>
          `柜员盖了没收章，少了${lose(save, randInt(100, 400))}。她把你的名字登在墙上的红纸里，排在一位退休校长后头。${fame(save, 3)}`,
      },
    ],
  },
  {
    title: '电视台采访',
    who: 'cust_f_young_bus',
    desc: '市台的面包车堵在门口，记者把话筒伸过柜台：「就请您现场看一件，说真说假都行，观众爱看这个。」摄像的灯烤得人出汗。',
    choices: [
      {
        label: '欣然上镜',
        apply: (save) =>
          skilled(save, 0.4, 0.06, 0.92)
            ? `你说了三处，处处指给镜头看。晚上七点四十，整条街都在看你的手。${fame(save, 8)}`
            : `你把款念反了，记者没听出来，看电视的听出来了，热线响了一夜。${fame(save, -5)}`,
      },
      { label: '婉拒露脸', apply: says('你说店里暗，上镜不好看。他们拍了拍你的门板，配上音乐，放了六秒。') },
      {
        label: '请人代打（¥600）',
        apply: costs(
          600,
          '请得动的那位要六百，你出不起。面包车按了两声喇叭，走了。',
          (save) => `你请来的老师傅对着镜头讲了一刻钟，末了说：「东西是这家铺子的。」${fame(save, 4)}`,
        ),
      },
    ],
  },
  {
    title: '铲地皮的上门',
    who: 'cust_scrapper',
    desc: '两个下乡收货的推来一车，麻袋上头摞着大件，在门口卸了一地。「跑了九个村，脚都磨破了，您一枪打走得了。」',
    choices: [
      {
        label: '整袋接手（¥1,000）',
        apply: costs(1000, '一千块你没有。他俩把东西一件件装回去，装了足有一袋烟的工夫。', (save) => {
          const count = randInt(2, 3);
          gainRandomItems(save, count, { buy: Math.round(1000 / count), valueScale: 0.6, genuine: 0.55 });
          return `挑挑拣拣，留下能上架的 ${count} 件。他俩拿钱的手上都是泥，先去你后院洗了洗。`;
        }),
      },
      {
        label: '只要看得懂的（¥400）',
        apply: costs(400, '四百也不趁手。年纪小的那个问你有没有创可贴，你给了两张。', (save) => {
          const item = gainRandomItem(save, { buy: 400, valueScale: 0.8, genuine: 0.75 });
          return `你蹲着看了半个钟头，留下${named(item)}，别的原样装好。他俩说，你是今天头一个把东西放回车上的。`;
        }),
      },
      {
        label: '不收来路不明的',
        apply: (save) =>
          `你问东西都是谁家的，他俩答得上来的不到一半。车又推走了，茶馆里有人说你仔细。${fame(save, 1)}`,
      },
    ],
  },
  {
    title: '小偷光顾',
    view: 'event_rain',
    desc: '早上开门，后窗开着，窗台上一个湿脚印，朝里。柜上的茶杯叫人挪了地方，里头的茶也喝了。',
    choices: [
      {
        label: '清点损失',
        apply: (save) => {
          if (save.safeGuard) return '防盗窗的铁条弯了一根，人没进来。那杯茶原来是你自己喝的。';
          const lost = loseItem(save, 'any');
          if (lost) return `你对着账本一件件点，少了${named(lost)}，原处留着一块没落灰的印子。`;
          return save.cash > 0
            ? `架上本来就空，他拿走了抽屉里的${lose(save, randInt(300, 1000))}，把抽屉推了回去。`
            : '架上是空的，抽屉也是空的。他留下半包火柴。';
        },
      },
      {
        label: '花钱装防盗窗（¥400）',
        apply: costs(400, '铁匠要四百，你没有。晚上你在窗台上摆了一排空酒瓶。', (save) => {
          save.safeGuard = true;
          return '铁条焊得手指粗，往后夜里睡得踏实。焊窗的师傅说，这一片他焊了十一家。';
        }),
      },
    ],
  },
  {
    title: '老太太登门',
    who: 'cust_f_old_kitchen',
    desc: '老太太挎着菜篮进来，说有件东西家里用不着了，叫孙子送了来，想换一百五配副老花镜。照你看，她要少了。',
    choices: [
      {
        label: '照实告诉她值多少',
        apply: (save) => {
          const gained = fame(save, 7);
          if (save.cash < 800)
            return `你照实说了。她愣了半天，叫孙子先把东西送回家，说那得跟儿子商量。${gained}`;
          pay(save, 800);
          const item = gainRandomItem(save, { buy: 800, valueScale: 0.9, genuine: 1 });
          return `你照实说了，她还是要卖给你，只收${fmtMoney(800)}，说多了她夜里睡不着。${named(item)}归了你，她走到门口又回来，把菜篮里的葱分你一半。${gained}`;
        },
      },
      {
        label: '按她的价收（¥150）',
        apply: costs(150, '一百五你都拿不出。她说不急，东西搁在你这儿也行，你没敢要。', (save) => {
          const item = gainRandomItem(save, { buy: 150, valueScale: 0.9, genuine: 0.8 });
          return `${named(item)}到了手。过了几天，她儿子来店里站了一会儿，什么也没说，看了看你的眼镜。${fame(save, -3)}`;
        }),
      },
    ],
  },
  {
    title: '协会邀请',
    who: 'cust_f_old_letter',
    desc: '收藏者协会的秘书送来入会表，一式三份，要贴照片。她说每月聚一次，在文化宫二楼，自带茶杯。',
    choices: [
      {
        label: '交年费入会（¥800）',
        apply: costs(800, '年费八百，你把表收下，说等月底。', (save) => {
          const gained = fame(save, 5);
          const friend = befriend(save);
          return friend
            ? `头一次聚会，你坐在${friend}旁边，两人合看一本图录，交情近了一层。${gained}`
            : `头一次聚会，满屋都是熟人，会长叫你坐前排。${gained}`;
        }),
      },
      { label: '暂不入会', apply: says('你说考虑考虑。表格背面是白的，正好拿来记账。') },
    ],
  },
  {
    title: '徒弟上门',
    who: 'cust_m_teen_canteen',
    desc: '一个小伙子在门口转了两天，今天进来，把你昨天擦漏的一只瓶子擦了，才开口：「我不要工钱，管饭就成。」',
    choices: [
      {
        label: '收下当学徒',
        apply: (save) => {
          save.hasApprentice = true;
          const gained = fame(save, 3);
          const { list, cap = 1 } = save.apprentice;
          if (list.filter((one) => one && !one.off).length >= cap) {
            return `店里坐不下了，眼下只带得了 ${cap} 个徒弟。你把他荐给了木器行，他每礼拜还来替你擦一回瓶子。${gained}`;
          }
          list.push(makeApprentice('door'));
          return `他管开门、生火、招呼人，嗓子亮，站在门口一喊，每周能多招呼进来一位客人。${gained}`;
        },
      },
      { label: '打发走', apply: says('你给他指了指对面的酱菜店，那儿也招人。他把抹布洗净了，搭在原处。') },
    ],
  },
  {
    title: '暴雨漏雨',
    view: 'event_rain',
    desc: '半夜一声响，雨水顺着房梁流下来，正对着货架。你拿脸盆去接，脸盆太小，雨点换了个地方接着漏。',
    choices: [
      {
        label: '连夜抢搬',
        apply: (save) => {
          const lost = !save.inv.length || chance(0.75) ? null : loseItem(save, 'last');
          return lost
            ? `搬到天亮，别的都保住了，只有${named(lost)}叫掉下来的房泥砸个正着，没法要了。`
            : '搬到天亮，人湿透了，东西是干的。你把它们摆在床上，自己睡了柜台。';
        },
      },
      {
        label: '花钱翻修屋顶（¥600）',
        apply: costs(
          600,
          '瓦匠要六百，你说先记账，他说他也在漏雨。',
          () => '瓦匠翻开旧瓦，说底下的油毡是五八年铺的。换了三十片新瓦，从街上看，像打了块补丁。',
        ),
      },
    ],
  },
  {
    title: '埋地雷',
    who: 'cust_forger',
    desc: '这半个月，茶馆里总有人说起一件了不得的东西，越说越真。今天东西送上门了，来人先叹气：「要不是急用钱，我哪舍得。」',
    choices: [
      {
        label: '将计就计，压价收（¥600）',
        apply: costs(600, '你想压到六百收，一摸兜，连六百也没有。他带着东西去了下一家。', (save) => {
          if (chance(0.35)) {
            const item = gainRandomItem(save, { buy: 600, valueScale: 0.8, genuine: 1 });
            return `他们自己也没看懂，埋进来的${named(item)}是真的。茶馆里那几位，第二天都不说话了。`;
          }
          const item = gainRandomItem(save, { buy: 600, genuine: 0 });
          return `${named(item)}是新的，六百也买贵了。茶馆里又开始说起另一件了不得的东西。${fame(save, -1)}`;
        }),
      },
      {
        label: '当场戳穿',
        apply: (save) =>
          skilled(save, 0.45, 0.05, 0.9)
            ? `你把前半个月听来的话，照着顺序替他说了一遍。他带上东西就走，茶馆里少了三位常客。${fame(save, 4)}`
            : `你说是新的，他当场请来一位老先生，老先生说看真。你没话了，围着的人有。${fame(save, -2)}`,
      },
      { label: '装糊涂，不接', apply: says('你夸了两句，说本钱小，供不起。他又叹了口气，这回是真的。') },
    ],
  },
  {
    title: '古玩城招商',
    who: 'cust_m_young_office',
    desc: '新盖的古玩城有电梯，有暖气，招商的小伙子拿着图纸，说二楼拐角还剩一个铺位，正对厕所，可人人都得从那儿过。',
    choices: [
      {
        label: '租下铺位（¥1,500）',
        apply: costs(1500, '一千五你凑不出来。小伙子把图纸卷好，说三楼还有，就是电梯不停。', (save) => {
          // However many stalls are rented, they bring one visitor in all.
          const told = save.hasStall ? '这一个也摆上了' : '摊位摆上了，每周能多带回来一位客人';
          save.hasStall = true;
          return `${told}。正对厕所也有好处，来看货的都不着急走。${fame(save, 4)}`;
        }),
      },
      {
        label: '守着老铺子',
        apply: says('古玩城开张那天放了一上午的炮。你这边一天没人，下午来了一位，说那边太亮，看不惯。'),
      },
    ],
  },
  {
    title: '有人求鉴定',
    who: 'cust_scholar',
    desc: '一位先生捧着锦匣，说不卖，只请你看看，看完给二百。匣子一开，他就把脸转了过去。',
    choices: [
      {
        label: '收费掌眼（¥200）',
        apply: (save) => {
          earn(save, 200);
          return skilled(save, 0.45, 0.06, 0.93)
            ? `你收了${fmtMoney(200)}，说了五句话。他回去请人验了，五句都对。${fame(save, 3)}`
            : `你收了${fmtMoney(200)}，说是老的。过两天他托人带话：那是他自己烧的。${fame(save, -3)}`;
        },
      },
      {
        label: '免费看，交个朋友',
        apply: (save) => {
          const gained = fame(save, 4);
          const friend = chance(0.5) ? befriend(save, true) : null;
          return friend
            ? `你没收钱。过了几天，他把${friend}领了来，说这一行里，你们早该认识。${gained}`
            : `你没收钱，两人喝着茶看到天黑。他把匣子盖上时，动作比来时轻。${gained}`;
        },
      },
      { label: '推说看不懂', apply: says('你说这一路没碰过。他盖上匣子，倒像松了口气。') },
    ],
  },
  {
    title: '打眼的老同行',
    who: 'cust_m_old_radio',
    desc: '老聂把一件东西送到你店里，上头的布半天没揭。他上个月花三千买的，昨天才看明白。「六百，你替我挪个地方，我看着堵心。」',
    choices: [
      {
        label: '接手帮一把（¥600）',
        apply: costs(600, '你也想帮，抽屉里没有六百。老聂说没事，又带了回去。', (save) => {
          const item = gainRandomItem(save, { buy: 600, valueScale: 0.9, genuine: 0.3 });
          const gained = fame(save, 5);
          return item.authentic
            ? `老聂走后你揭开细看，是${named(item)}，真的，他昨天那一眼才叫走眼。你想了一夜，第二天请他吃了顿饭。${gained}`
            : `东西确实是新的，你收进了库房。老聂往后见了你，隔着街就把烟递过来。${gained}`;
        }),
      },
      {
        label: '劝他自己扛',
        apply: says('你说谁都交过这笔钱。老聂点点头，把布又掖了掖，跟你下了一下午棋，赢了。'),
      },
    ],
  },
  {
    title: '海关朋友的消息',
    who: 'cust_m_young_train',
    desc: '有人从中传话：海关仓库要处理一批罚没的东西，先交八百块手续费，才给看单子。条子上盖着章，章是歪的。',
    choices: [
      {
        label: '交钱试试（¥800）',
        apply: costs(800, '八百块你没有。传话的说，那就当没说过。', (save) => {
          if (!chance(0.55)) return '约在仓库门口见，等到下午四点，门开了，出来的是换煤气的。八百块没了。';
          const item = gainRandomItem(save, { buy: 800, valueScale: 1.1, genuine: 1, risky: true });
          return `单子上二十几样，你领到${named(item)}。真东西，可手续上写的是「杂物一件」。`;
        }),
      },
      { label: '不趟这浑水', apply: says('你把条子还给他。他夹进本子里，本子上一半的名字都划了线。') },
    ],
  },
  {
    title: '庙会摆摊',
    view: 'rw_night_market',
    desc: '城隍庙的庙会连开三周，摊位费二百，挨着套圈的。管事的说，去年你这位置上卖的是糖人，卖糖人的胖了。',
    choices: [
      {
        label: '去摆三周（¥200）',
        apply: costs(200, '二百块摊位费，你说先欠着，管事的把名额给了套圈的。', (save) => {
          const takings = randInt(300, 1200);
          earn(save, takings);
          save.totalProfit += takings - 200;
          return `你两头跑，铺子、摊子各守半天，零零碎碎卖了${fmtMoney(takings)}。套圈的套走你一只笔洗，你套回来两只鹅。${fame(save, 2)}`;
        }),
      },
      { label: '守店不去', apply: says('庙会的锣鼓隔着三条街都听得见。店里来了两位，都是问路去庙会的。') },
    ],
  },
  {
    title: '亲戚借钱',
    who: 'cust_m_young_taxi',
    desc: '表哥戴着墨镜进门，说看中一辆面的，还差一千二，跑起来三个月就还。他已经替车取好了名字。',
    choices: [
      {
        label: '借给他（¥1,200）',
        apply: costs(1200, '你把抽屉拉开给他看。他摘了墨镜，看得很仔细。', (save) => {
          if (!chance(0.55))
            return `车是买了，人也不见了。姑妈来过一趟，送了两斤鸡蛋，没提钱的事。${fame(save, 1)}`;
          earn(save, 1500);
          return `卖车的临时反悔，照规矩双倍退了定钱。天没黑，他把${fmtMoney(1500)}拍在柜上：「见者有份。」${fame(save, 2)}`;
        }),
      },
      {
        label: '一口回绝',
        apply: (save) =>
          `他站了一会儿，说理解。年三十那天，你家的饺子少包了他那一份，没人提起。${fame(save, -1)}`,
      },
    ],
  },
  {
    title: '师父的遗物',
    who: 'cust_f_old_sewing',
    desc: '师娘托人叫你去一趟。桌上一只木匣，锁是开的，贴着张条子，写着你的小名。她说，他交代过，等你自己立了门户再给。',
    choices: [{ label: '打开木匣', apply: openBox }],
  },
  {
    title: '债主上门',
    who: 'cust_black',
    desc: '钱庄来了两个人，一个坐下喝茶，一个站着看你的货，每拿起一件就报一个价，都是往低里报。',
    choices: [
      {
        label: '认账，先还一笔',
        apply: (save) => {
          if (!(save.debt > 0))
            return '他们翻了半天本子，你名下干干净净。站着的那个把东西放回原处，还转了转，对齐了。';
          const sum = Math.min(save.cash, Math.round(save.debt * 0.3));
          if (sum <= 0) {
            save.debt += Math.round(save.debt * 0.1);
            return `你一分也拿不出。喝茶的那个把茶喝完，在本子上添了一笔，如今欠${fmtMoney(save.debt)}。`;
          }
          pay(save, sum);
          save.debt -= sum;
          return `当场点了${fmtMoney(sum)}，还欠${fmtMoney(save.debt)}。他们走时把茶杯收进了水池。`;
        },
      },
      {
        label: '硬顶回去',
        apply: (save) => {
          if (!(save.debt > 0))
            return `你嗓门比他们大，吵到一半，才想起自己并不欠钱。整条街也才想起来。${fame(save, -1)}`;
          save.debt += Math.round(save.debt * 0.15);
          return `你把门一摔。他们在街上把本子念了一遍，声音不高，利钱加到欠${fmtMoney(save.debt)}。${fame(save, -4)}`;
        },
      },
    ],
  },
  {
    title: '洪水赈灾',
    view: 'event_rain',
    desc: '下游淹了六个县。居委会把红箱子摆在街口，旁边立着黑板，谁捐了多少，粉笔写得清清楚楚，一会儿一擦，再往上添。',
    choices: [
      {
        label: '捐 ¥400',
        apply: costs(
          400,
          '你兜里凑不出四百，帮着搬了一下午棉被。',
          (save) =>
            `你的名字写在黑板第二行，第一行是卖早点的。晚上下雨，黑板挪到了你的屋檐底下。${fame(save, 6)}`,
        ),
      },
      {
        label: '捐 ¥100 意思一下',
        apply: costs(
          100,
          '一百也没有。你把自己的雨衣放在了箱子上。',
          (save) => `名字写在中间，上下都是一百。收钱的姑娘给每个人都鞠了躬。${fame(save, 1)}`,
        ),
      },
      {
        label: '不捐',
        apply: (save) =>
          `你关着门，听见外头念名字，念了足有一顿饭的工夫。第二天买豆浆，没人跟你说话。${fame(save, -3)}`,
      },
    ],
  },
  {
    title: '古董商会拍卖预展',
    who: 'cust_patron',
    desc: '商会在旧礼堂办预展，门票三百，贵在里头的东西能上手。门口存包，也存指甲刀。',
    choices: [
      {
        label: '买券入场（¥300）',
        apply: costs(300, '三百块的门票，你在门口把图录的封皮看了看。', (save) => {
          const learnt = save.level < 10 && chance(0.5);
          if (learnt) save.level++;
          const gained = fame(save, 2);
          return learnt
            ? `你摸了一上午，摸到管事的来问贵姓。出来再看自家架上的东西，价都得重新定。鉴定升到 Lv.${save.level}。${gained}`
            : `人太多，一只碗传到你手里已经是热的。你记下了几处款，回来翻书对了半宿。${gained}`;
        }),
      },
      { label: '在门口看看图录', apply: says('图录两块钱一本，你买了本旧的，封面上有人记了个电话。') },
    ],
  },
  {
    title: '仿古作坊邀约',
    who: 'cust_forger',
    desc: '河对岸的作坊老板拎来两只瓶子，叫你挑真的。你挑了，他笑了，说两只都是他的。「摆你店里卖，对半分。」',
    choices: [
      {
        label: '接下这条财路',
        apply: (save) => {
          const share = randInt(1000, 2500);
          earn(save, share);
          return `头一批卖得快，你分到${fmtMoney(share)}。第二批还没到，已经有人抱着头一批回来了。${fame(save, -8)}`;
        },
      },
      {
        label: '断然拒绝',
        apply: (save) =>
          `你把两只瓶子替他包好，送到桥头。后来街上换了好几家的招牌，你那块还是旧的。${fame(save, 4)}`,
      },
      {
        label: '假意应下，报给记者',
        apply: (save) =>
          chance(0.6)
            ? `记者蹲了三天，拍到他们拿高粱酒瓶装做旧药水。报纸登了半版，没写你名字，街上都知道是谁。${fame(save, 9)}`
            : `记者和他是中学同学。第二天，你要卖假货的事倒先传开了。${fame(save, -3)}`,
      },
    ],
  },
  {
    title: '外地客商包圆',
    who: 'cust_m_mid_truck',
    desc: '沈阳来的客商把卡车停在门口，绕着店走了一圈，说照估价的九成，全要，当场装车。司机已经在往下卸草绳了。',
    choices: [
      {
        label: '全卖给他',
        apply: (save) => {
          const goods = freeItems(save);
          if (!goods.length) return '你看了看架上，能卖的一件也没有。客商把草绳又装上了车，走前买了包烟。';
          const sum = goods.reduce(
            (total, item) => total + Math.max(20, Math.round(itemSellPrice(item).price * 0.9)),
            0,
          );
          sellOff(save, goods, sum);
          save.totalProfit += sum;
          return `${goods.length} 件一车装完，共${fmtMoney(sum)}。你站在空架子中间，说话都有回声。`;
        },
      },
      {
        label: '只卖赝品和杂货',
        apply: (save) => {
          const goods = freeItems(save).filter(({ authentic }) => !authentic);
          if (!goods.length) return '你翻了一遍，没有能这么卖的。客商说，那你这店开得太老实。';
          const sum = goods.reduce((total) => total + randInt(50, 200), 0);
          sellOff(save, goods, sum);
          const told = chance(0.35) ? `过了一个月，沈阳来了封信，写给整条街的。${fame(save, -5)}` : '';
          return `${goods.length} 件装了半车，共${fmtMoney(sum)}。${told || '客商说他那边不讲究，摆着好看就行。'}`;
        },
      },
      {
        label: '一件不卖',
        apply: says('他劝了半个钟头，司机睡着了。你送了他一副旧对联，上联写的是「货真」。'),
      },
    ],
  },
  {
    title: '祖坟被盗',
    who: 'cust_m_mid_police',
    desc: '老家来电话，后山的祖坟叫人刨了，族里老人气得躺下了。县里的公安顺着线查到北京，说古玩店一家一家都要过。',
    choices: [
      {
        label: '主动清理来路不明的货',
        apply: (save) => {
          const goods = freeItems(save).filter(({ risky }) => risky);
          if (!goods.length) return '你把架上翻了一遍，件件说得出来路。晚上你给老家回了电话，没人接。';
          for (const item of goods) leaveWarehouse(save, item);
          return `你交出去 ${goods.length} 件，一分钱没要。公安给开了收据，上头的字写得很慢。${fame(save, 2)}`;
        },
      },
      {
        label: '照常营业',
        apply: (save) => {
          if (!hasRisky(save) || !chance(caughtChance(0.5)))
            return '他们查到你隔壁，天黑了，说明天再来，明天没来。';
          const fine = lose(save, randInt(500, 1200));
          return `查出一件没有来路的，罚了${fine}，记了一笔，第 ${seized(save)} 回。领头的跟你是一个县的，没跟你认老乡。`;
        },
      },
    ],
  },
  {
    title: '钱庄上门',
    who: 'cust_m_mid_dusk',
    cond: ({ debt }) => debt > 0,
    desc: '钱庄的账房自己来了，带着算盘，说东家想通了：人逼死了，账也就死了。他有两个法子，叫你挑。',
    choices: [
      {
        label: '分期还款（周息降到 2%）',
        apply: (save) => {
          if (!(save.debt > 0)) return '账房拨了半天算盘，你早还清了。他把算盘揣回怀里，喝了口茶。';
          save.debtRateRelief = 0.02;
          return `重新立了字据，欠着的${fmtMoney(save.debt)}，往后每周只算百分之二的利。账房的毛笔是秃的，字倒写得很圆。`;
        },
      },
      {
        label: '担保人垫付一半欠款',
        apply: (save) => {
          if (!(save.debt > 0)) return '你已经不欠钱了。担保人白跑一趟，你请他吃了碗面。';
          const half = Math.round(save.debt / 2);
          save.debt -= half;
          return `担保人替你垫了${fmtMoney(half)}，还欠${fmtMoney(save.debt)}。他说不用还他，往后他来喝茶，你别提这事。`;
        },
      },
    ],
  },
  {
    title: '同行举报售假',
    who: 'cust_f_young_archive',
    desc: '工商所来了两位，拿着一封举报信，信是用左手写的。他们要看进货的票，还要看你柜子底下那一层。',
    choices: [
      {
        label: '塞钱打点（¥800）',
        apply: costs(800, '你想打点，钱不够打点一位的。他们已经蹲下去看柜底了。', (save) =>
          chance(0.4)
            ? `信封打开，里头的钱点了一遍，登记在案。这是第 ${seized(save)} 回。`
            : '年长的那位没接信封，叫你拿这笔钱去把票补齐，补齐了他再来看。',
        ),
      },
      {
        label: '当众下架可疑货',
        apply: says('你把拿不准的几件当着街坊的面收进箱子，贴了封条。写信的人站在人堆里，鼓了两下掌。'),
      },
      {
        label: '拍案硬扛',
        apply: (save) =>
          chance(0.3)
            ? `桌子一拍，票夹子震掉在地上，里头掉出三张不对的。记了一笔，第 ${seized(save)} 回。`
            : '你拍了桌子，他们也拍了桌子，最后查下来没毛病，桌子腿松了。',
      },
    ],
  },
  {
    title: '直播鉴宝带货',
    who: 'cust_f_young_singer',
    desc: '有线台新开了个直播节目，边鉴宝边卖货，请你坐镇。主持人塞给你一张纸，上头的词都写好了，全是「绝无仅有」。',
    choices: [
      {
        label: '顺水推舟夸大（提成 ¥600）',
        apply: (save) => {
          earn(save, 600);
          return `你照着念完，拿了${fmtMoney(600)}。${pickEither('散场时有个老头在门口等你，手里攥着刚买的「绝无仅有」，问你能不能再看一眼。', '电话响了一晚上，导播说这是开播以来最好的一场。你回家没开电视。')}`;
        },
      },
      {
        label: '老老实实讲门道',
        apply: says('你讲了半小时怎么看底足，一件没卖出去。第二天，有三个人拿着自家的碗来找你看底足。'),
      },
      { label: '当场婉拒坑人', apply: says('你把纸折好还给她，说念不出口。那天的节目改放了一集动画片。') },
    ],
  },
  {
    title: '赝品回流',
    who: 'cust_gambler',
    desc: '一个人带着两个弟弟进门，说东西是你卖给他的，要你假一赔三。盒子满街都是，里头那件，你看了半天，想不起来见没见过。',
    choices: [
      {
        label: '咬死不退',
        apply: says('你说这不是你铺里的东西。三个人在店里坐到打烊，把你一天的报纸都看完了。'),
      },
      {
        label: '退钱息事（¥800）',
        apply: costs(
          800,
          '八百都退不出来。大弟弟看了看你的柜台，说木头不错。',
          () => '八百块给了，盒子留下。晚上你打开细看，底下压着张发票，是别家的。',
        ),
      },
      {
        label: '请孙掌眼作证（需交情）',
        apply: ({ contacts }) =>
          (contacts.sun?.friend ?? 0) >= 1
            ? '孙掌眼来了，看了盒子，没看东西，说：「这盒子，前门一天卖八十个。」三个人看了看他，又看了看盒子，走了。'
            : '你托人去请孙掌眼，人家问你是哪位。三个人倒听说过他，坐得更稳了。',
      },
    ],
  },
  {
    title: '税务上门',
    who: 'cust_m_mid_teacher',
    desc: '税务所的同志坐下来，先夸你算盘打得好，再把账本翻到当中一页，拿铅笔点着一行，点了很久。',
    choices: [
      {
        label: '补税了事（¥1,000）',
        apply: costs(
          1000,
          '要补一千，你手头没有。他说可以分三回，第一回是明天。',
          () => '补完税，他把那一页折了个角。往后记账，你都多打一遍算盘。',
        ),
      },
      {
        label: '托人疏通',
        apply: ({ contacts }) => {
          const friend = pick(Object.keys(CONTACTS).filter((id) => (contacts[id]?.friend ?? 0) >= 2));
          return friend
            ? `${CONTACTS[friend]?.name}陪着来，把那一页从头算了一遍，是你抄错了一个进位。税务所的同志把铅笔收了起来，说下回写清楚些。`
            : '你把认识的人想了一圈，没有一个够得着。同志等你想完，把那一行又看了一遍，说记下了，铅笔夹回耳朵上，走了。';
        },
      },
      {
        label: '硬撑不认',
        apply: () =>
          pickEither(
            '你说账没错。他合上本子，说那就从头一页查起。',
            '你说账没错，从头给他算了一遍，果真没错，是他那支铅笔点歪了一行。',
            0.4,
          ),
      },
    ],
  },
  {
    title: '名流宴请失仪',
    who: 'cust_narrator',
    desc: '大藏家过寿，酒过三巡，忽然叫人捧出一件东西，满桌传看，传到你这儿停了。「听说您眼力好，给断一断。」一桌人都放下了筷子。',
    choices: [
      {
        label: '信口开河乱断',
        apply: () =>
          pickEither(
            '你说是雍正的。主人笑了，说是他孙子在少年宫捏的。满桌都笑，你也跟着笑，鱼凉了。',
            '你说是雍正的，竟说对了。散席时有人来敬酒，你喝得很急。',
            0.6,
          ),
      },
      {
        label: '知之为知之',
        apply: says('你说这一路没上过手，不敢断。主人点点头，把东西收了，叫人给你添了碗长寿面。'),
      },
      {
        label: '借机递帖结交',
        apply: (save) => {
          const friend = befriend(save);
          return friend
            ? `你把东西传给旁边的${friend}，说「您先请」。两人推让了半天，倒聊熟了。`
            : '一桌都是老熟人，帖子递了一圈，又递回你手里。';
        },
      },
    ],
  },
];

function sellOff(save: GameState, goods: GameState['inv'], sum: number): void {
  for (const item of goods) leaveWarehouse(save, item);
  earn(save, sum);
  save.stats.sells += goods.length;
}

/** The late master's box has a random content: a tool, his notes (a level), or the key to an antique. */
function openBox(save: GameState): string {
  const drawn = rand(0, 1);
  if (drawn < 0.4) return giveTool(save);
  if (drawn < 0.75) {
    if (save.level >= 10)
      return '匣里是师父记了三十年的看货笔记。你从头翻到尾，每一条都已经会了，末页写着：不必再看。';
    save.level++;
    return `匣里是师父记了三十年的看货笔记，蝇头小楷，错的地方都自己改了。你看了三夜，鉴定升到 Lv.${save.level}。`;
  }
  const item = gainRandomItem(save, { buy: 0, valueScale: 1, genuine: 1 });
  return `匣里是一把钥匙，师娘领你开了后院的小屋，当中是${named(item)}。师父当年说卖了，原来没卖。`;
}

function giveTool(save: GameState): string {
  const open = Object.keys(TOOL_LINES).filter(
    (line) => ownedTierIdx(line) < (TOOL_LINES[line]?.tiers.length ?? 0) - 1,
  );
  const line = pick(open);
  if (!line) {
    earn(save, 800);
    return `匣里的家伙你都有了，底下压着${fmtMoney(800)}，用皮筋扎着，面上写「买煤」。`;
  }
  const { tiers } = TOOL_LINES[line] as (typeof TOOL_LINES)[string];
  let place = ownedTierIdx(line) + 1;
  while (place < tiers.length - 1 && !TOOL_LEGACY_IDS[line]?.includes(tiers[place]?.id ?? '')) place++;
  save.tools[line] = place + 1;
  return `匣里是师父使惯了的「${tiers[place]?.name}」，边角都磨得发亮，拿着正合手。`;
}
