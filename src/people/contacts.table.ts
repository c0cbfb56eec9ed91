import { rwRows } from '../money/money-tables';
import { rwMoney } from '../money/realworld';

/** What an expert judges, and in which words. */
export interface Expertise {
  /** The one category the expert knows; "通用" for the master appraiser. */
  cat: string;
  /** The quality that only this expert can feel. */
  soft?: string;
  good?: readonly string[];
  bad?: readonly string[];
  /** The master appraiser reads every dimension and dates the piece. */
  dim?: string;
}

/** Someone the player can befriend. */
export interface Contact {
  name: string;
  title: string;
  gender: 'M' | 'F';
  /** The categories this person cares about; "通用" for none in particular. */
  cat: readonly string[];
  /** Price of the first meeting. */
  gift: number;
  /** What the player can ask for afterwards. */
  method: string;
  icon: string;
  desc: string;
  maxFriend: number;
  portraits: readonly string[];
  appr?: Expertise;
  /** Lowers the chance of being caught with risky goods. */
  blackSafe?: number;
  /** Adds to the price of every sale. */
  sellBonus?: number;
  /** Multiplies the price of this person's categories. */
  sellMul?: number;
  repGain?: number;
  showPass?: boolean;
  carBoss?: boolean;
}

/** The portraits of a contact: one picture, or several numbered ones. */
const faces = (id: string, count = 1) =>
  count === 1
    ? [`assets/contact_${id}.webp`]
    : Array.from({ length: count }, (_, i) => `assets/contact_${id}_${i}.webp`);

/** The people of the trade by their id, in the order of every list. */
// biome-ignore format: a card to a paragraph
export const CONTACTS: Record<string, Contact> = {
  zhou: {
    name: '周老先生', title: '博物馆退休研究员', gender: 'M', cat: ['字画'], gift: 1000, maxFriend: 10, icon: '🧓',
    method: '请周老掌眼', portraits: faces('zhou'),
    desc: '在库房里看了一辈子画，纸一展开先看气。交情越深，字画越肯替你说话，卖价也跟着涨。',
    appr: { cat: '字画', soft: '神韵', good: ['气韵生动', '墨气淋漓', '古朴浑厚'], bad: ['火气未退', '描摹做作', '板滞无神'] },
  },
  li: {
    name: '李师傅', title: '玉雕匠人', gender: 'M', cat: ['玉器'], gift: 600, maxFriend: 10, icon: '🧔',
    method: '请李师傅掌眼', portraits: faces('li'),
    desc: '自己琢了三十年玉，一上手就知道是新工还是老活。跟他走得近，玉器好断也好卖。',
    appr: { cat: '玉器', soft: '玉性', good: ['温润如脂', '沁色入骨', '宝光内蕴'], bad: ['新工贼光', '玉质生嫩', '贼亮轻浮'] },
  },
  qian: {
    name: '钱会长', title: '钱币收藏协会', gender: 'M', cat: ['钱币'], gift: 800, maxFriend: 10, icon: '👴',
    method: '请钱会长掌眼', portraits: faces('qian'),
    desc: '姓钱也爱钱，专爱生锈的那种。他点过头的钱币，泉友们抢着加价。',
    appr: { cat: '钱币', soft: '锈韵', good: ['锈色入骨', '传世熟美', '包浆厚重'], bad: ['浮锈做旧', '铜质新近', '火气未退'] },
  },
  zhao: {
    name: '赵警官', title: '痕检专家(藏家)', gender: 'M', cat: ['杂项'], gift: 1200, maxFriend: 10, icon: '🕵️',
    method: '请赵警官痕检', portraits: faces('zhao'),
    desc: '白天看指纹，晚上看包浆，什么做旧的手脚都瞒不过他。杂项经他一验，买主放心掏钱。',
    appr: { cat: '杂项', soft: '痕理', good: ['包浆入骨', '痕迹自然', '老气盎然'], bad: ['做旧生硬', '新工明显', '破绽外露'] },
  },
  gu: {
    name: '顾窑匠', title: '景德镇老窑工', gender: 'M', cat: ['瓷器'], gift: 700, maxFriend: 10, icon: '🏺',
    method: '请顾师傅摸胎', portraits: faces('gu'),
    desc: '闭着眼摸胎，能摸出是柴窑还是气窑。瓷器请他过一过手，真假价钱都踏实。',
    appr: { cat: '瓷器', soft: '窑神', good: ['宝光内敛', '釉色温润', '老熟沉稳'], bad: ['贼光刺眼', '窑火新嫩', '新亮轻浮'] },
  },
  tang: {
    name: '唐木匠', title: '古典家具修复', gender: 'M', cat: ['家具'], gift: 500, maxFriend: 10, icon: '🪚',
    method: '请唐木匠验榫', portraits: faces('tang'),
    desc: '拆开一只榫头，就能说出是哪一路的师傅。老家具归他看，修得好，也卖得上价。',
    appr: { cat: '家具', soft: '皮壳', good: ['皮壳熟旧', '包浆自然', '木性沉稳'], bad: ['胶磨生硬', '做旧皮壳', '新茬刺手'] },
  },
  fan: {
    name: '范老', title: '青铜修复师', gender: 'M', cat: ['青铜'], gift: 700, maxFriend: 10, icon: '🗿',
    method: '请范老看铜', portraits: faces('fan'),
    desc: '修过的鼎比别人见过的还多，敲一声就听得出补没补过。青铜有他作保，藏家不还价。',
    appr: { cat: '青铜', soft: '铜韵', good: ['铜韵沉稳', '锈色入骨', '绿锈生姿'], bad: ['新铜贼光', '锈浮火气', '做旧浮锈'] },
  },
  su: {
    name: '苏婕', title: '钟表修复师', gender: 'F', cat: ['钟表'], gift: 800, maxFriend: 10, icon: '👩',
    method: '请苏婕校钟', portraits: faces('su', 3),
    desc: '贴着耳朵听三十秒，就知道哪只齿轮是后配的。经她校过的钟表走得准，价也走得高。',
    appr: { cat: '钟表', soft: '走韵', good: ['走时稳健', '机芯老气', '声韵悠长'], bad: ['机芯新配', '走时飘忽', '新工毛糙'] },
  },
  fang: {
    name: '方女士', title: '邮品收藏家', gender: 'F', cat: ['邮品'], gift: 600, maxFriend: 10, icon: '💁',
    method: '请方女士掌眼', portraits: faces('fang', 3),
    desc: '一把镊子、一只放大镜，补过的齿孔逃不出她的眼。邮品有她掌眼，圈里人人认账。',
    appr: { cat: '邮品', soft: '纸韵', good: ['纸质熟美', '品相温润', '旧气盎然'], bad: ['纸性生硬', '修补明显', '新纸发脆'] },
  },
  xie: {
    name: '谢女士', title: '文房清玩专家', gender: 'F', cat: ['文房'], gift: 700, maxFriend: 10, icon: '🎨',
    method: '请谢女士鉴文房', portraits: faces('xie', 3),
    desc: '案头一方砚、一锭墨，她都说得出来历。文房清玩托她品题，雅客肯多出几成。',
    appr: { cat: '文房', soft: '文气', good: ['文气雅致', '包浆自然', '气韵清远'], bad: ['火气未退', '做旧生硬', '新仿露怯'] },
  },
  tian: {
    name: '田甜', title: '寿山石印章专家', gender: 'F', cat: ['印章'], gift: 900, maxFriend: 10, icon: '💃',
    method: '请田甜看钮', portraits: faces('tian', 3),
    desc: '从小在寿山村里捡石头，田黄有没有萝卜纹一照便知。印章经她看钮，行情立刻见涨。',
    appr: { cat: '印章', soft: '石韵', good: ['石韵温润', '钮工老到', '刀法圆熟'], bad: ['钮工新刻', '石质生嫩', '新刻露锋'] },
  },
  lu: {
    name: '卢女士', title: '漆器鉴赏家', gender: 'F', cat: ['漆器'], gift: 800, maxFriend: 10, icon: '👜',
    method: '请卢女士看漆', portraits: faces('lu', 3),
    desc: '断纹是蛇腹还是流水，她看一眼就有数。漆器难懂，有她讲解，买主才舍得出价。',
    appr: { cat: '漆器', soft: '漆韵', good: ['漆色温润', '螺钿生光', '老漆沉静'], bad: ['做旧浮光', '漆皮新亮', '新漆刺眼'] },
  },
  xiu: {
    name: '芸娘', title: '苏绣名家', gender: 'F', cat: ['织绣'], gift: 600, maxFriend: 10, icon: '🧵',
    method: '请芸娘看绣', portraits: faces('xiu', 3),
    desc: '一根丝线能劈成十六股，翻过背面便知针法老嫩。织绣由她点评，识货的自会加钱。',
    appr: { cat: '织绣', soft: '绣韵', good: ['针法老到', '绣色入丝', '丝光内敛'], bad: ['绣色浮艳', '针脚新齐', '新绣发亮'] },
  },
  jin: {
    name: '金女士', title: '佛教造像专家', gender: 'F', cat: ['造像'], gift: 900, maxFriend: 10, icon: '🕯️',
    method: '请金女士看法相', portraits: faces('jin', 3),
    desc: '看像先看开脸，眉眼低垂几分都有讲究。造像得她一句庄严，香客藏家都来请。',
    appr: { cat: '造像', soft: '法相', good: ['法相庄严', '开脸老到', '宝相静穆'], bad: ['开脸板滞', '新刻火气', '匠气十足'] },
  },
  liu: {
    name: '柳三娘', title: '老银楼掌柜', gender: 'F', cat: ['首饰'], gift: 900, maxFriend: 10, icon: '💍',
    method: '请柳三娘掌眼', portraits: faces('liu', 2),
    desc: '银楼里坐了半辈子柜，金子搁舌尖上都尝得出成色。首饰经她掂过，太太们不问价。',
    appr: { cat: '首饰', soft: '金韵', good: ['成色足赤', '錾工老到', '包浆温润'], bad: ['新工贼亮', '成色不足', '焊点生硬'] },
  },
  sun: {
    name: '孙掌眼', title: '老朝奉·掌眼世家', gender: 'M', cat: ['通用'], gift: 10_000, maxFriend: 10, icon: '🧐',
    method: '请孙掌眼掌眼（八维全鉴·百分百）', portraits: faces('sun'),
    desc: '祖上三代坐当铺高柜，八维一眼看到底，从不走眼。交情深一分，每周就多替你看一件。',
    appr: { cat: '通用', dim: '年代' },
  },
  ma: {
    name: '马三', title: '暗巷掮客', gender: 'M', cat: ['通用'], gift: 500, maxFriend: 10, icon: '🚬',
    method: '找马三探底', portraits: faces('ma'),
    desc: '暗巷里没有他不认得的门。有他探风，来路货少挨查，每周还能多跑几趟暗市。',
    blackSafe: 0.25,
  },
  wang: {
    name: '王经理', title: '拍卖行经理', gender: 'M', cat: ['通用'], gift: 2000, maxFriend: 3, icon: '💼',
    method: '走拍卖渠道', portraits: faces('wang'),
    desc: '槌子一落就是他的饭碗，手里攥着大半城的买家名单。结交之后样样卖得高，佣金还能压一压。',
    sellBonus: 0.3,
  },
  lin: {
    name: '林小姐', title: '港商代理人', gender: 'F', cat: ['玉器', '瓷器'], gift: 2500, maxFriend: 3, icon: '💼',
    method: '走香港渠道', portraits: faces('lin', 3),
    desc: '一只大哥大通着荷里活道的老板们。玉器、瓷器交给她过港，身价翻出一大截。',
    sellMul: 1.4,
  },
  david: {
    name: '戴维', title: '南洋归侨藏家', gender: 'M', cat: ['玉器', '杂项'], gift: 2500, maxFriend: 3, icon: '🧔',
    method: '托戴维走南洋渠道', portraits: faces('david'),
    desc: '槟城老宅里还摆着祖父的多宝格。玉器、杂项经他下南洋，侨商们出手阔气。',
    sellMul: 1.3,
  },
  shen: {
    name: '沈记者', title: '晚报文物版', gender: 'F', cat: ['通用'], gift: 1000, maxFriend: 3, icon: '📰',
    method: '托沈记者打听', portraits: faces('shen', 3),
    desc: '晚报文物版的笔杆子，消息总比街面早一步。能替铺子登篇报道，也能透一透下周的风向。',
    repGain: 2,
  },
  bian: {
    name: '白编导', title: '鉴宝栏目编导', gender: 'F', cat: ['通用'], gift: 1000, maxFriend: 3, icon: '🎬',
    method: '托白编导递条子', portraits: faces('bian', 3),
    desc: '演播厅的门钥匙挂在她腰上。她递一张条子，名气再小也能上鉴宝节目。',
    showPass: true,
  },
  qin: {
    name: '秦律师', title: '拍卖法务', gender: 'M', cat: ['通用'], gift: 3000, maxFriend: 3, icon: '⚖️',
    method: '托秦律师把关', portraits: faces('qin'),
    desc: '拍卖合同里的坑，他闭着眼都能绕开。夜拍里有他坐在身边，落槌才算落袋。',
  },
  machejun: {
    name: '马承军', title: '承军汽车董事长', gender: 'M', cat: ['通用'], gift: 300_000, maxFriend: 8, icon: '🚗',
    method: '找马老板借座驾', portraits: faces('machejun'),
    desc: '从修车铺做到造车厂，车库比古玩街还长。去夜拍要撑场面，找他借车：交情越深，开出来的越体面。',
    carBoss: true,
  },
};

rwRows(CONTACTS, { gift: rwMoney });
rwRows([CONTACTS.machejun as Contact], {
  desc: [
    '造车公司的老板，车库里从桑塔纳一路排到进口豪车。夜场圈子公开的秘密：想撑足场面，只有他能借你车——交情到位，最贵的那台也肯开出来。',
  ],
});
