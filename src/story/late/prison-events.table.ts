/** An event during a week in prison. */
export interface PrisonEvent {
  id: string;
  t: string;
  /** Change in reputation. */
  rep: number;
  text: string;
}

/** One event happens each week, all equally likely. */
// biome-ignore format: one event to a line
export const PRISON_EVENTS: readonly PrisonEvent[] = [
  { id: 'extort', t: '牢头勒索', rep: -2, text: '牢头看上你贴身的玉坠，你说是塑料的。他咬了一口，收下了，逢人便讲你小气。' },
  { id: 'implicate', t: '同监攀咬', rep: -3, text: '同监的想减刑，指你是头儿。案卷上你多了一伙弟兄，一个也不认得。' },
  { id: 'rumor', t: '狱中传谣', rep: -2, text: '外头传你在里面还做买卖，连看守都来问你收不收表。' },
  { id: 'confess', t: '悔过留底', rep: -1, text: '悔过书写了八页，文笔太好，贴在墙上当范文，来探监的都读了一遍。' },
  { id: 'labor', t: '苦役伤身', rep: -1, text: '砖窑上搬砖，腰直不起来。你忍不住翻砖底找款识，又挨一顿训。' },
  { id: 'bully', t: '狱霸欺凌', rep: -2, text: '睡通铺最里头那位，叫你捶了一宿的腿。消息比你先出了大门。' },
  { id: 'inform', t: '检举立功', rep: -2, text: '你举报伙房克扣粮食，少搬了几车砖，也落下个外号，叫「小喇叭」。' },
  { id: 'oldcase', t: '旧案牵连', rep: -3, text: '早年经手的一只瓶子又翻了出来。办案的拿照片来问卖主姓什么，你答不上。' },
  { id: 'charge', t: '罪名加身', rep: -3, text: '旁人藏的一包铜钱算到你头上，添了一条窝赃，按手印时印泥都干了。' },
  { id: 'tense', t: '风声鹤唳', rep: -2, text: '外头严打，院墙上加了灯。从前喊你老师的看守，改喊编号了。' },
  { id: 'brawl', t: '牢饭争执', rep: -1, text: '为半勺土豆打翻了饭盆，一屋子都记了过。你是挨打的那个，也记。' },
  { id: 'refuse', t: '暗通款曲', rep: -2, text: '有人托你出去替他起一包东西，对半分。你没应，洗脸水里从此老有泥。' },
  { id: 'nightmare', t: '夜半惊梦', rep: -1, text: '梦见走了眼的货排着队来敲门，头一件还问你吃了没有。你坐到天亮。' },
  { id: 'badnews', t: '忽闻噩耗', rep: -2, text: '替你作保的老主顾，铺子也让人封了。他托人带话，说不怪你。' },
  { id: 'silence', t: '探监无果', rep: -1, text: '轮到探监，你换了干净衣裳坐着，等到人家收凳子，也没叫你的名字。' },
  { id: 'smear', t: '同行补刀', rep: -2, text: '同行在茶馆里学你被带走时的样子，演完一桌，又给请到下一桌。' },
  { id: 'solitary', t: '禁闭思过', rep: -1, text: '关了禁闭。门缝塞进来半张旧报纸，行情早过了时，你看了七遍。' },
  { id: 'debtword', t: '债务缠身', rep: -2, text: '要账的托人捎话，说要堵门。条子上是隔壁的铺号，满屋子只记住了你欠钱。' },
  { id: 'visit', t: '旧友探望', rep: 0, text: '老友隔着窗口看你半天，说出来先换一本账，新账本他买好了。' },
  { id: 'family', t: '家人探监', rep: 0, text: '雨下个不停，家里人隔着窗口把伞柄攥了又攥，只说铺子门锁着。' },
  { id: 'letter', t: '书信劝诫', rep: 0, text: '藏友来信，讲他有件东西怎么来的，后来怎么没的。末了写：你想想。' },
  { id: 'kin', t: '同乡照拂', rep: 0, text: '看守听出你的口音，问了村名。打饭时，你碗底多压着一块豆腐。' },
  { id: 'cellmate', t: '结识老掌柜', rep: 1, text: '同监的老掌柜蘸着水在地上画底足，一夜工夫，教你认清了三朝的胎和两样做旧。' },
  { id: 'clinic', t: '狱中义诊', rep: 1, text: '你帮狱医抄药签，再潦草的字也认得全。来看病的家属记住了你。' },
  { id: 'epiphany', t: '静思顿悟', rep: 1, text: '对着墙上的裂纹看了一宿，忽然想通当年那只瓶子错在哪儿，写信告诉了买主。' },
];
