import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { storageUnit } from '../../economy/running-costs';
import { isRealWorld, rwG } from '../../money/realworld';
import type { IconName } from '../../page/icons.table';

interface Row {
  key: string;
  /** Colour of `key`: amber for progress, green for luck. */
  tone?: 'amber' | 'green';
  id?: string;
  text: ComponentChildren;
}

export interface Lesson {
  icon: IconName;
  title: string;
  rows: Row[];
}

const Red = ({ children }: { children: ComponentChildren }) => <b class="bad">{children}</b>;
const Gold = ({ children }: { children: ComponentChildren }) => <b class="mid">{children}</b>;
const Green = ({ children }: { children: ComponentChildren }) => <b class="good">{children}</b>;

/** The tutorial's lessons, with amounts for the current economy. */
export const lessons = (): Lesson[] => [
  {
    icon: 'lantern',
    title: '开张第一课',
    rows: [
      {
        key: '目标',
        tone: 'amber',
        text: (
          <>
            从一间小铺做起，目标一关接着一关，共十一关。末一关是<Gold>私人博物馆</Gold>
            ：铺面 Lv.7，馆藏三十件真品，声望七十二。不急，先把第四周的店租挣出来。
          </>
        ),
      },
      {
        key: '每周节奏',
        text: (
          <>
            看时局，接客人，鉴定，砍价，再把库里的货卖出去。忙完点「打烊」，账先摆给你看，点头才真结。
            <b>头三周不收店租</b>，别当成惯例。
          </>
        ),
      },
      {
        key: '界面',
        text: (
          <>
            上头是门楣：第几周、有多少钱、名声如何，抬眼就见。下头是柜沿：六块牌子换地方，装不下的都在「更多」里。
          </>
        ),
      },
      {
        key: '口诀',
        tone: 'green',
        text: (
          <>
            <Green>先鉴定，后开口；宁可错过，不可错买。</Green>看不准就送客，送客不花一分钱。
          </>
        ),
      },
    ],
  },
  {
    icon: 'talk',
    title: '店铺 · 迎客收货',
    rows: [
      {
        key: '客流',
        text: (
          <>
            客人一位一位进门，一周有个数，新店四位上下。声望、铺面、招牌、广告都能添人，坏天气、坏时局减人。
          </>
        ),
      },
      {
        key: '识人',
        text: (
          <>
            五十路客人，五十副算盘：有等钱用的，有来探底的，也有拿新货讲老故事的。
            <b>故事白听，东西细看。</b>
          </>
        ),
      },
      {
        key: '砍价',
        tone: 'amber',
        text: (
          <>
            先点「鉴定」，再上桌谈。条件只能提<Gold>一个</Gold>
            ，提到他心坎上，要价当场松动；往后就是你出一口、他还一口。
            <Red>一口砍掉一半</Red>
            ，最伤和气，耐心磨光，人就走了。
          </>
        ),
      },
      {
        key: '特殊顾客',
        text: (
          <>
            有名有姓的贵客，一周至多一位，买下他的东西，常常还牵出一桩事。开张头一位沈老先生是故人，
            {!isRealWorld() && '价钱厚道，'}
            <Green>别急着送客</Green>：{!isRealWorld() && '钱不够，账房能借，'}
            这一周里他等着。往后的贵客，带来的是重器，同名的平常货比不得；也有假的，
            <b>只有年代看得出来</b>。
          </>
        ),
      },
    ],
  },
  {
    icon: 'tool',
    title: '掌眼 · 八维鉴定',
    rows: [
      {
        key: '八维',
        tone: 'amber',
        text: (
          <>
            一件东西看八处：包浆、款识、料质、做工、老化、形制、纹饰、年代。绿的加价，红的压价，还价时能当「鉴定依据」。
            <b>真假先看图上那方印</b>：<Green>似真</Green>还是<Red>似仿</Red>
            。印也会看错，八处里只有<b>年代</b>能作旁证。
          </>
        ),
      },
      {
        key: '道具验证',
        text: (
          <>
            一样家伙看一处。放大镜看包浆，开张就有；其余到「经营」里置办。
            <b>便宜家伙会看走眼</b>
            ，越贵越准。点「鉴定」，手里的家伙一并用上，还替你估个价：验过的越多，估得越窄。
          </>
        ),
      },
      {
        key: '其他掌眼',
        text: (
          <>
            收下的货，到仓库点<Gold>「掌眼」</Gold>
            ：当时看的和实情并排摆着，错在哪一处，一对就明白。那里还能请人看。结交的行家各管一门，落个好签，卖价就涨。
            <Gold>孙掌眼</Gold>
            八处全看，从不失手，一周看几件凭交情。没鉴过的货也能送机构，收费是进价的一成，最少五十。
          </>
        ),
      },
    ],
  },
  {
    icon: 'crate',
    title: '仓库 · 真伪与出货',
    rows: [
      {
        key: '藏品状态',
        text: (
          <>
            柜台上收来的货，进了库就真假分明。长按一件便上锁，锁住的卖不掉，也毁不掉。
            <b>前五件不收仓储费</b>，往后多一件，一周多付 {fmtMoney(storageUnit())}，货别囤着落灰。
          </>
        ),
      },
      {
        key: '出货价',
        text: (
          <>
            同一件东西，这周和下周两个价。品相、行情、铺面、声望、行家的签，样样都算在里头。
            <Gold>不等米下锅，就等旺周再出。</Gold>
          </>
        ),
      },
      {
        key: '渠道',
        tone: 'green',
        text: (
          <>
            自己卖最省事，一手钱一手货。想多卖些，送拍卖行，三周后落槌，抽一份佣金。来路不明的走暗巷，价钱时高时低，
            <Red>也可能栽</Red>。没验过的货，四周能带一件上「鉴宝」：真的翻倍收，假的当众敲碎。
          </>
        ),
      },
    ],
  },
  {
    icon: 'medal',
    title: '声望 · 立身之本',
    rows: [
      {
        key: '有什么用',
        text: (
          <>
            声望高了，客人多，卖价高，扩店、打广告、进夜场也都先问它。最高二百，不过
            <b>生意上沾的光，到一百为止</b>。<Red>上过十五又跌到零</Red>
            ，铺子就保不住了；到第六十周还不满十点，又没结交下一个人，也是一样。
          </>
        ),
      },
      {
        key: '怎么涨',
        tone: 'green',
        text: (
          <>
            卖出赚头足的真品，一次涨一点，<Green>一周记两回</Green>
            。扩店面、挂金字招牌、捐建行会，一次涨一截。赌石亏一块，跌一点。
          </>
        ),
      },
      {
        key: '红线',
        tone: 'amber',
        id: 'gcRepRed',
        text: isRealWorld() ? (
          <>
            身价过 <Red>{fmtMoney(rwG('charityWatch', 0))}</Red> 后若 26 周不行善，每月扣 1~9
            点声望。富而好礼，方能长久。
          </>
        ) : (
          <>
            身价过百万后若 <Red>26 周不行善</Red>，每月扣 1~9 点声望。富而好礼，方能长久。
          </>
        ),
      },
    ],
  },
  {
    icon: 'cup',
    title: '口碑与传闻',
    rows: [
      {
        key: '口碑',
        tone: 'green',
        text: (
          <>
            声望是人家知道你，口碑是人家信你。卖真品、交委托、行善都涨；
            <Red>卖一件假货跌一点，被查一回跌三点</Red>
            。声望、口碑、身价三样都到了，好货才肯上门。
          </>
        ),
      },
      {
        key: '传闻',
        text: (
          <>
            每周街上都有一句闲话。有的说过就算，有的是真路子：话里的人、话里的东西，这一周就可能站到你柜台前。
            <Red>也有人专门放风做局</Red>，人来了，东西照样细看。
          </>
        ),
      },
    ],
  },
  {
    icon: 'up',
    title: '时局 · 行情风向',
    rows: [
      {
        key: '时代事件',
        tone: 'amber',
        text: (
          <>
            每周一桩大事，写在店门口。市面旺的周，卖价<Gold>高些</Gold>
            ；冷的周，低些。也有只抬翡翠的，赌石的朋友记得看。
          </>
        ),
      },
      {
        key: '风险周',
        text: (
          <>
            有的周造假成风，上门的赝品多一倍，宁可少收。碰上<Red>「严打文物走私」</Red>
            ，来路不明的货先捂着，这时候出手，最容易叫人扣下。
          </>
        ),
      },
      {
        key: '天气',
        text: (
          <>
            晴天和秋高气爽，多一位客人；下雨、刮风、飘雪、起雾，少一位；赶上冷清的时局，再少一位。贵客的脾气也看天，闷热和大雨天，耐心最短。
          </>
        ),
      },
    ],
  },
  {
    icon: 'manage',
    title: '经营 · 七大柜台',
    rows: [
      {
        key: '柜台',
        text: (
          <>
            置办鉴定道具，八样家伙各看一处。钱不够全买，<Gold>先把便宜的几样凑齐</Gold>，估价立刻就窄了。
          </>
        ),
      },
      {
        key: '货架',
        text: (
          <>
            扩店、添库房、打展柜。店面越大，客人越多，卖价越高，<b>店租也跟着长</b>。
          </>
        ),
      },
      {
        key: '门面',
        text: (
          <>
            广告、行会、宅邸，花钱买脸面。广告带来的客人长留，只是<b>声望撑不起的，来了也进不了门</b>。
          </>
        ),
      },
      {
        key: '账房',
        text: (
          <>
            周转不开，找钱庄。利息每周打烊时扣，付不出的<Red>滚进欠款</Red>，利上加利。
          </>
        ),
      },
      {
        key: '后堂',
        text: (
          <>
            花钱拜师，练眼力，也能学做旧。从六级起，<b>光有钱不行</b>，还得凑齐资历。
          </>
        ),
      },
      {
        key: '直播巡展',
        tone: 'green',
        text: (
          <>
            直播一周两场，声望满十、手头有 {fmtMoney(rwG('liveGate', 10_000))} 才开得了播。巡展要铺面
            Lv.4，三四件藏品结伴出门。七处之外还有一处「组队探墓」，下一课说。
          </>
        ),
      },
    ],
  },
  {
    icon: 'warn',
    title: '风险红线 · 开张',
    rows: [
      {
        key: '坐牢',
        tone: 'amber',
        text: (
          <>
            卖假货、仿品和来路货，都可能被查：货没收，再罚一笔。<Red>查到三回，就要吃官司。</Red>
            头一回能花钱保出来，往后四周、十二周、二十四周地坐，出来时现钱只剩三成。
          </>
        ),
      },
      {
        key: '盗墓',
        text: (
          <>
            名声和现钱够厚了，「经营」里能「组队探墓」：一趟闯十间墓室，每间的凶吉能改一回，叫「改命」。地下的东西值钱，可
            <Red>样样来路不明</Red>
            ，出手就担着被查的险。见好就收，带得出来的才算你的。
          </>
        ),
      },
      {
        key: '口诀',
        tone: 'green',
        text: (
          <>
            <Green>看不懂的不买，输不起的不赌，说不清的不卖。</Green>
            切过二十五块石头，赚的不过三块，<Red>手里又不足 ¥500</Red>，铺子就保不住了。
          </>
        ),
      },
      {
        key: '随时回看',
        text: <>记不住不要紧。「更多」里有「开店须知」，九课都在，什么时候翻都行。</>,
      },
    ],
  },
];
