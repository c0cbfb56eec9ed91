/** Permanent effects of an origin; each is read where it applies. */
export interface Perks {
  /** This contact begins as a friend. */
  startContact?: string;
  /** This tool is owned from the start. */
  startTool?: string;
  /** Multiplies the shop's rent. */
  rentMul?: number;
  /** Multiplies the price of tools. */
  toolDiscount?: number;
  /** Adds to the price of every sale. */
  sellMulBonus?: number;
  /** Extra visitors per week. */
  custBonus?: number;
  /** Categories appraised as if the appraisal level were one higher. */
  trainedIn?: readonly string[];
  /** Lowers the chance of being caught with risky goods. */
  blackSafe?: number;
}

export interface Origin {
  name: string;
  cash: number;
  level: number;
  rep: number;
  perks: Perks;
  /** The line on the creation page; an origin without one isn't offered there. */
  card?: string;
  badge?: string;
  picture?: string;
  /** The journal's first entry. */
  opening: string;
}

/** The player's origins. Their keys are stored in saves. */
export const BACKGROUNDS: Readonly<Record<string, Origin>> = {
  shijia: {
    name: '古玩世家子弟',
    cash: 2500,
    level: 2,
    rep: 5,
    perks: { startContact: 'zhou', startTool: 'loupe' },
    card: '自带人脉周老、高倍镜；鉴定Lv2，现金少。',
    opening:
      '爷爷的铺子开在古玩街最里头，街坊都说，他隔着柜台瞅一眼瓶底，就知道那家人是哪年败的。老人家走了，留给你一块虫蛀的旧招牌、一把落满灰的算盘，还有抽屉里用橡皮筋扎着的两千五百块钱。你把招牌抱到当街擦了三遍，金字才肯露出来。对门掌柜端着茶缸说：「字号能传，眼力可不传。」你没吭声，伸手拨了一下算盘，珠子响得脆生。从今天起，这账归你算。',
  },
  xiagang: {
    name: '下岗职工',
    cash: 1500,
    level: 1,
    rep: 0,
    perks: { rentMul: 0.8 },
    card: '买断工龄钱多；店租-20%，白手起家。',
    opening:
      '车床前站了十八年，你闭着眼也摸得出一丝半毫的差。可厂门上那两道封条，再好的手艺也车不开。会计把买断工龄的钱点给你，一千五，新票子，薄得让人心慌。邻居劝你买辆三轮，你却拐进了古玩市场：满地瓶瓶罐罐，哪件口沿不圆、哪处接过胎，你瞧着比当年验废品还上火。蹲了一下午，你租下巷口一间漏雨的小铺。工服没舍得扔，洗净了，挂在门后。',
  },
  vet: {
    name: '转业军人',
    cash: 2000,
    level: 1,
    rep: 3,
    perks: {},
    opening:
      '离队那天，连长把你的背包带又勒紧了一道，说：「到了地方，别给咱连丢人。」你先去看老班长。他在旧货市场守着个摊子，少了两根手指，擦一只铜墨盒却稳得像擦枪。你俩就着花生米喝到半夜，他只教了你一句：「看东西跟站哨一样，越安静，越得睁着眼。」第二天，你拿两千块安家费盘下他隔壁的铺面。被子照旧叠成豆腐块，门板照旧六点整卸下。',
  },
  wenbo: {
    name: '文博系大学生',
    cash: 1200,
    level: 3,
    rep: 0,
    perks: { toolDiscount: 0.7, trainedIn: ['字画', '瓷器'] },
    card: '鉴定Lv3、字画瓷器更准；道具打折。',
    opening:
      '分配名单贴出来，博物院只要一个人，那人不是你。导师送你到校门口，塞来一本翻烂的图录，扉页上写着：「先在行里活下来，再谈学问。」四年里你背熟了历代年号，默得出三十种底足，却从没跟人还过一次价。你揣着一千二百块，在市场边上租了间十来平米的小铺。头一位客人进门就问：「小同志，你们老板呢？」你把图录往柜台底下一推：「我就是。」',
  },
  daoye: {
    name: '街头倒爷',
    cash: 3000,
    level: 1,
    rep: 0,
    perks: { blackSafe: 0.55, startContact: 'ma' },
    card: '倒过服装电器，路子野；自带人脉马三，暗巷查得松。',
    opening:
      '喇叭裤、电子表、双卡录音机，你在火车站边上倒了八年，什么红卖什么。去年帮人捎过一只「祖传」铜炉，一转手顶你三车牛仔裤，从此夜里老梦见它。暗巷里那帮人你都认得：马三见面先递烟，烟没抽完，价已经涨了两回。你怕他们，也知道他们几点收摊、哪条路不过联防队。如今你从双卡录音机的电池仓里抠出三千块本钱，盘下一间正经铺面，挂上灯，头一回做起白天的买卖。',
  },
  qiaojuan: {
    name: '归国华侨',
    cash: 4000,
    level: 1,
    rep: 2,
    perks: { sellMulBonus: 0.14, startContact: 'david' },
    card: '南洋回来的，本钱最厚；出货有加成，自带人脉David。',
    opening:
      '船进港那天下着雨。你在南洋卖了半辈子橡胶和罐头，口音早杂了，只剩一句乡音还准：「回家。」外汇换成四千块现钱，是这条街上最厚的本钱；可官窑民窑你分不出，只会看卖家的脸色。街口的人见你一身白西装，张口就把价翻一番。你笑笑，递上一支洋烟，把账记在心里。母亲临终攥着的那片青花碎瓷，还贴着你的胸口。你盘下铺子，想先弄明白它是哪年的。',
  },
  huolang: {
    name: '走乡货郎',
    cash: 800,
    level: 2,
    rep: 8,
    perks: { custBonus: 1, rentMul: 0.9 },
    card: '挑担下乡收货，脚力换眼力；客流+1、店租-10%。',
    opening:
      '拨浪鼓一响，十里八乡的狗都认得你。你挑着担子走村串户，拿针头线脑换鸡毛、换铜钱，也换人家窗台上喂猫的旧盘子。起先图个好看，后来城里来了人，一只盘子给了你半年的嚼谷，你才晓得这副担子挑过多少宝贝，又漏过多少。如今你把八百块钱缝在裤腰里，到城里赁下一间小铺。扁担没扔，横在门后当了门闩；拨浪鼓挂在柜头，有客进门就响一声。',
  },
  real: {
    name: '真实世界',
    cash: 1000,
    level: 1,
    rep: 3,
    perks: {},
    card: '物价与身价脱钩、钱一分一分挣——一套不膨胀的真实经济。',
    badge: '⭐ 特殊模式',
    picture: 'assets/rw_street.webp',
    opening:
      '一九九〇年秋，白菜一毛二一斤，你的存折上写着一千元整。这笔钱你攒了六年：不抽烟，不下馆子，棉袄补了又补。房东孙阿姨把钥匙拍在你手心，说：「这条街，一年要换七八块招牌。」你请不起人刻匾，就找来一块旧门板，自己刷漆，自己描字，描歪了一笔，索性由它歪着。没人替你垫本，也没人替你兜底。一件东西赚五块还是赔三块，都得你一笔一笔记。',
  },
};
