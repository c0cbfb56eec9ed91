import { told } from '../row-texts';

/** One answer to an encounter. */
export interface EncounterOption {
  label: string;
  desc: string;
  /** `item` always gives a curio. `items` gives one with this chance, and then `lamp` doesn't apply. */
  item?: true;
  items?: number;
  prop?: true;
  lamp?: number;
  lampMax?: number;
  /** Price in units of `costU`, as a negative number. */
  cashMul?: number;
  /** For the next room: points that each ring gains for good or bad signs, and the multiplier of its finds' worth. */
  nextGood?: number;
  nextBad?: number;
  nextBudget?: number;
  escort?: number;
  /** Costs one unprotected find. */
  loseOne?: true;
}

export interface EncounterDef {
  id: string;
  name: string;
  icon: string;
  text: string;
  opts: readonly [EncounterOption, EncounterOption];
}

const rows: readonly EncounterDef[] = [
  {
    id: 'daodong',
    name: '前朝盗洞',
    icon: '洞',
    text: '墙根有个斜洞，洞口木撑上钉着一枚光绪铜钱。早来的人留下一只布鞋、半截蜡烛，烛芯捏着还是软的。洞里隔一会儿就往外掉一撮土。',
    opts: [
      { label: '钻进去探', desc: '得一件奇物，灯火 -{lamp}。', item: true, lamp: -12 },
      { label: '封土绕开', desc: '把洞口填实，什么也不动。' },
    ],
  },
  {
    id: 'tafang',
    name: '塌方',
    icon: '塌',
    text: '顶上先漏下一把细沙，跟着塌了半边券砖，路堵到胸口。灯凑过去，砖缝里露出描金漆盒的一只角。左手有条耳室旁道，窄，墙是湿的。',
    opts: [
      {
        label: '强行通过',
        desc: '翻过砖堆：灯火 -{lamp}，下一室预算 ×{nextBudget}。',
        lamp: -18,
        nextBudget: 1.6,
      },
      { label: '退回岔口绕行偏僻耳室旁道', desc: '下一室三盘各平转凶 {nextBad}。', nextBad: 5 },
    ],
  },
  {
    id: 'shouquan',
    name: '守墓犬',
    icon: '犬',
    text: '过道当中趴着一条石犬，颈上的铁链却磨得发亮。往前一步，链子响一声；站住，响声也停了。石犬爪前散着几件碎陶，都是从外头扔来的。',
    opts: [
      {
        label: '从背囊摸件普通明器远远抛过去引开煞气',
        desc: '舍掉行囊里一件未保护的古物。',
        loseOne: true,
      },
      { label: '硬闯', desc: '贴着墙跑过去：灯火 -{lamp}。', lamp: -15 },
    ],
  },
  {
    id: 'jishui',
    name: '积水穴',
    icon: '水',
    text: '前面七八级台阶全泡在水里，水面漂着棺木上剥下来的漆皮。绳子坠下去，四尺到底。对岸石台上搁着一只油布包，绳头还在滴水。',
    opts: [
      { label: '涉水过去', desc: '灯举过头顶：灯火 -{lamp}，得一件消耗品。', lamp: -10, prop: true },
      { label: '抽干再看', desc: '回头雇人拿皮囊舀干，花费 {cashMul}U。', cashMul: -1.2 },
    ],
  },
  {
    id: 'wubei',
    name: '无碑棺',
    icon: '棺',
    text: '该立碑的地方只有一个方坑。柏木棺没上漆，四角的钉子从里头往外顶出了半寸。供桌上插着三炷香，插得很齐，一炷也没点过。',
    opts: [
      { label: '开棺', desc: '六成得一件奇物；若是空棺，灯火 -{lamp}。', items: 0.6, lamp: -14 },
      { label: '上香退走', desc: '把三炷香点上：灯火 +{lamp}。', lamp: 8 },
    ],
  },
  {
    id: 'tonghang',
    name: '同行队伍',
    icon: '客',
    text: '拐角先透出一线光，来的是四个人，领头的洛阳口音，报了师承，把铲子插在地上才说话。他们肯搭个伴走下一间。刚才听见的脚步是五个人的。',
    opts: [
      { label: '搭伙同行', desc: '下一室三盘各平转吉 {nextGood}。', nextGood: 8 },
      { label: '各走各路', desc: '临别换件东西：得一件奇物。', item: true },
    ],
  },
  {
    id: 'duchong',
    name: '毒虫窝',
    icon: '虫',
    text: '石槽里的谷子早成了灰，灰面一起一伏。灯刚凑近，黑壳子一层层翻上来，沙沙声一直传到二十步外。槽那头挂着一只没拆封的油纸包。',
    opts: [
      { label: '熏烟驱开', desc: '烧掉一捆艾草和雄黄，花费 {cashMul}U。', cashMul: -1.5 },
      { label: '冲过去', desc: '踩着壳子跑：灯火 -{lamp}，得一件消耗品。', lamp: -16, prop: true },
    ],
  },
  {
    id: 'duanlong',
    name: '断龙石',
    icon: '石',
    text: '石闸落到离地一尺半，叫一根铁钎别住了。铁钎在响，一下，一下，不紧不慢。趴下看，石闸那头点着一盏陶灯，灯油还有大半缸。',
    opts: [
      { label: '侧身挤过去', desc: '灯火 -{lamp}，本局灯火上限 +{lampMax}。', lamp: -20, lampMax: 10 },
      { label: '另寻他路', desc: '走一条没修完的道：下一室三盘各平转凶 {nextBad}。', nextBad: 6 },
    ],
  },
  {
    id: 'daoshi',
    name: '道人遗物',
    icon: '道',
    text: '墙角坐着一具穿道袍的骨架，膝上横一把桃木剑，身边布包系得整整齐齐，一盏小灯里还有油。灯光晃过去，布包里的铃铛轻轻响了一下。',
    opts: [
      { label: '取走布包', desc: '得一件消耗品；下一室三盘各平转凶 {nextBad}。', prop: true, nextBad: 3 },
      { label: '躬身退去', desc: '添上那盏小灯里的油：灯火 +{lamp}。', lamp: 10 },
    ],
  },
];

export const ENCOUNTERS: readonly EncounterDef[] = rows.map((row) => ({
  ...row,
  opts: told(row.opts) as EncounterDef['opts'],
}));
