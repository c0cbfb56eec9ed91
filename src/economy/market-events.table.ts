import type { MarketEvent } from './fields';

/**
 * Market events, one a week. Factors: `market` on all prices, `jade` on jade stones, `fake` on the share of fakes;
 * `cust` changes the number of visitors. Seizures and fencing look up 严打文物走私 by its name.
 */
// biome-ignore format: one event to a line
export const EVENTS: readonly MarketEvent[] = [
  { name: '街面平静', desc: '不温不火的一个礼拜，各家照常卸门板，照常骂隔壁。', fx: {} },
  { name: '民间收藏热', desc: '理发的、卖肉的都揣上了放大镜，见面先问最近收着什么。', fx: { market: 1.12, cust: 1 } },
  { name: '港台客商扫货', desc: '两辆大巴停在街口，老先生们见着带款的就问价，不还价就包起来。', fx: { market: 1.28 } },
  { name: '物价飞涨', desc: '抢完肥皂抢毛线，剩下的票子都想换成搁不坏的老东西。', fx: { market: 1.26, cust: -1 } },
  { name: '春拍开槌', desc: '大饭店里举牌的胳膊像小树林，落槌价一传回来，满街的价签都换了新的。', fx: { market: 1.16 } },
  { name: '书画走俏', desc: '东洋来的买家专收近代书画，一张立轴带着整条街往上涨。', fx: { market: 1.14, fake: 1.2 } },
  { name: '外宾旅游季', desc: '导游举着小旗一拨一拨往里领，看不懂不要紧，看着老就行。', fx: { market: 1.1, cust: 1 } },
  { name: '城外掘出大墓', desc: '电视连播了三晚，人人回家翻箱底，翻不着的自己想办法。', fx: { market: 1.08, fake: 1.4, cust: 1 } },
  { name: '鉴宝节目热播', desc: '节目一完，全城都知道碗底要翻过来看，天一亮就抱着碗来了。', fx: { market: 1.06, fake: 1.2, cust: 2 } },

  { name: '银根收紧', desc: '银行一个劲儿催贷，老板们见面不谈收藏，改谈谁还能借出钱来。', fx: { market: 0.88 } },
  { name: '三角债', desc: '你欠我，我欠隔壁，隔壁欠着你。账本满满当当，抽屉里没有现钱。', fx: { market: 0.88, cust: 1 } },
  { name: '股票认购热', desc: '闲钱都搬着小板凳通宵排队去了，古玩街静得听得见算盘珠响。', fx: { market: 0.9, cust: -1 } },
  { name: '股市跳水', desc: '套牢的人想起家里还有老东西，卖一件补一件的窟窿。', fx: { market: 0.93, cust: 2 } },
  { name: '外销收紧', desc: '鉴定站的火漆印不好盖了，备着出口的货全压在库里喘气。', fx: { market: 0.9 } },
  { name: '厂里发不出工资', desc: '这月发的是暖壶和搪瓷盆，有人想起爷爷那只箱子还没打开过。', fx: { market: 0.94, cust: 2 } },

  { name: '严打文物走私', desc: '公安和文物局联手守着车站码头，来路说不清的东西，这礼拜谁也不敢沾手。', fx: { market: 0.95, cust: -1 } },
  { name: '仿品进城', desc: '邻省几座新窑一块儿出货，拖拉机突突开了一夜，天亮时每个摊上都有「祖传」的。', fx: { fake: 2 } },
  { name: '做旧方子外传', desc: '一张抄来的方子卖到五块钱，满城的茶叶、鞋油和酱油都不够用了。', fx: { fake: 2, market: 0.96 } },
  { name: '文物普查', desc: '市里的专家下来免费掌眼，做假的都说这礼拜回乡下看亲戚。', fx: { fake: 0.6, market: 1.03 } },
  { name: '市场整顿', desc: '工商所挨家查执照，地摊收了一半，剩下的一半把嗓门也收了。', fx: { fake: 0.7, cust: -1 } },

  { name: '缅甸公盘开标', desc: '南边传来的标价一个比一个吓人，连铺门口垫脚的石头都有人拿灯照。', fx: { jade: 1.25 } },
  { name: '玉矿封山', desc: '上头大雨封了山，料子断了来路，玉石行里一天三个价。', fx: { jade: 1.3, market: 1.02 } },
  { name: '赌石成风', desc: '一刀切出辆桑塔纳的故事讲了八遍，每遍多两个轮子。', fx: { jade: 1.12, cust: 1 } },
  { name: '翡翠降温', desc: '港商退了订单，满柜的绿看着都有点发蓝，料子贩子蹲在门口抽烟。', fx: { jade: 0.8 } },
  { name: '注胶翡翠曝光', desc: '晚报登了手镯泡酸水的照片，太太们摘下镯子，对着太阳看了一上午。', fx: { jade: 0.8, market: 0.97 } },

  { name: '庙会开市', desc: '糖葫芦、拉洋片、套圈的全来了，人多得进了门才知道是进了古玩铺。', fx: { cust: 2 } },
  { name: '老城拆迁', desc: '墙上画了圈，家家往外搬东西，三轮车从街头排到街尾。', fx: { cust: 2, market: 0.97 } },
  { name: '农忙时节', desc: '乡下的铲子都下了地，收货的空车去、空车回，只捎来一筐新麦。', fx: { cust: -1, fake: 0.85 } },
  { name: '轮流停电', desc: '供电所贴了告示，单日停东街，双日停西街，有人专挑停电那天来卖货。', fx: { cust: -1, fake: 1.3 } },
];
