import type { SpecialGuest } from '../../special-guests.table';
import { genuine, gift, incense, pendant, rep, tell, tradeIn, value } from './guest-choices';

// The texts of a guest: `intro`, 25 to 48 characters, one sentence that ends with the guest's own words in 「」;
// `story`, 44 to 64 characters, told after the player has bought the item; and one or two sentences for every choice
// that takes a text, addressing the player as 你. The player keeps the bought item after every answer but `gift`. A text
// of `rep` ends with the exact number, "声望+5"; one of `genuine` tells that the item was a fake and what that cost:
// "声望-3", or money without a sum. Never change ids, names, numbers, marks or labels.
export const SPECIAL_GUESTS: readonly SpecialGuest[] = [
  {
    id: 'sp01',
    name: '慕容雪',
    itemType: '青花缠枝碗',
    gender: 'F',
    title: '前清宗室嫡系，专收宫廷旧藏',
    avatar: 'assets/special/sp01.webp',
    bias: 0.82,
    realBias: 0.72,
    intro: '她进门先看了看柜上的灯，把碗搁到背光的一头：「灯底下瞧着都好，您就这么看。」',
    word: '此碗',
    event: {
      story:
        '她把空盒子合上，却没走：「这碗原是一对。另一只，逃难那年换了半袋小米。您往后若碰见，可肯替我留一留？」',
      choices: [
        {
          label: '应下替她寻另一只',
          apply: rep(
            5,
            '你把碗底的款描了一张，夹进账本头一页。她抄给你两个天津老邻居的地址，说那边也许有信儿。声望+5',
            { mark: 'murong' },
          ),
        },
        { label: '只收下这碗，不揽差事', apply: value(1.35) },
        { label: '婉拒', apply: tell('你说寻对儿的事不敢应。她点点头，夹着空盒子赶末班车去了。') },
      ],
    },
  },
  {
    id: 'sp02',
    name: '南宫烈',
    itemType: '白玉螭龙佩',
    gender: 'M',
    title: '走南闯北的江湖刀客，专收兵刃与玉佩',
    avatar: 'assets/special/sp02.webp',
    bias: 1.35,
    realBias: 0.45,
    intro: '他把帆布刀袋靠在门边，从怀里摸出一枚玉佩：「刀不卖。这个跟了我十一年，您看看。」',
    word: '此佩',
    event: {
      story:
        '「一位老镖师押给我的，说好三年来赎。」他望着门外，「我等了十一年，后天出关。人要是寻到您这儿，您怎么说？」',
      choices: [
        {
          label: '诚心收下，玉佩随后转手',
          apply: pendant(
            '转手时买主对着灯一照，照出了粘胶的印子，是件高仿。你去客栈找他，人头天夜里就走了。这条街都晓得你叫人蒙了一道。声望-2',
          ),
        },
        {
          label: '劝他留着，八折帮出关',
          apply: rep(
            3,
            '你替他把随身几件零碎八折出了手，落下一千二的跑腿钱。他出关那天，托人捎来两斤莜面。声望+3',
            { cash: 1200 },
          ),
        },
        { label: '只给个实诚鉴定', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp03',
    name: '上官婉清',
    itemType: '民国山水立轴',
    gender: 'F',
    title: '世家闺秀，痴迷字画与缂丝',
    avatar: 'assets/special/sp03.webp',
    bias: 0.7,
    realBias: 0.8,
    intro: '她把画筒横在柜上，解下围巾垫着，才往外抽画：「您洗过手没有？」',
    word: '此画',
    event: {
      story:
        '画卖了，她拿着空画筒不走。家里还有一幅，是同一年画的，两幅从没分开过。「剩下那幅，您说怎么办好？」',
      choices: [
        { label: '出价收下，细究款识', apply: value(1.4) },
        {
          label: '介绍她去博物馆合展',
          apply: rep(
            6,
            '你给博物馆的老孔写了张条子。两幅画并排挂了三个月，说明牌上有她家的姓，也有你的铺号。声望+6',
          ),
        },
        {
          label: '实言相告，不收',
          apply: tell('你说柜上一时卖不动两幅山水，不收。她像是松了口气，抱着空画筒，走得比来时快。'),
        },
      ],
    },
  },
  {
    id: 'sp04',
    name: '司马青云',
    itemType: '老坑端砚',
    gender: 'M',
    title: '落第老儒，以藏易藏',
    avatar: 'assets/special/sp04.webp',
    bias: 0.95,
    realBias: 0.6,
    intro: '他解开三层手绢，朝砚台哈了口气，推到你面前：「先别看款，看这口水汽干得多慢。」',
    word: '此砚',
    event: {
      story:
        '「砚台换了钱，明天又没处搁笔了。」他盯着架上那只旧笔筒看了半天，「我家里还有件东西，能换不能？差多少，您说。」',
      choices: [
        {
          label: '以藏易藏，添钱换笔筒',
          apply: tradeIn(
            '你添了八百块，把旧笔筒给了他，砚台留下。当天他就把说好的{件}送了来，作了个揖才走。',
          ),
        },
        { label: '出价收砚，善贾而沽', apply: value(1.25) },
        {
          label: '量力帮衬，不占便宜',
          apply: rep(
            4,
            '你把旧笔筒白给了他，他非要留下两盒烟钱，推了三个来回。第二天，他领来个教书法的同事。声望+4',
          ),
        },
      ],
    },
  },
  {
    id: 'sp05',
    name: '欧阳朔',
    itemType: '错金银带钩',
    gender: 'M',
    title: '西域胡商，带来异域珍玩',
    avatar: 'assets/special/sp05.webp',
    bias: 1.2,
    realBias: 0.55,
    intro: '他坐了三天三夜火车，先往柜上倒了一捧葡萄干：「尝，尝完再看东西。」',
    word: '此符',
    event: {
      story:
        '带钩背面有半个字。他说在他们那儿这叫符，一人拿一半，对上了就发货：「那一半在喀什，我表哥手里。这条路，您走不走？」',
      choices: [
        { label: '吃进，转手西域客', apply: value(1.3) },
        {
          label: '公平交易，结个商路',
          apply: rep(
            5,
            '你按市价给他找齐了零头，一分没往下抹。开春，喀什寄来个邮包，里头是张货单，价钱那一栏空着，让你先填。声望+5',
            { mark: 'ouyang' },
          ),
        },
        {
          label: '点破真伪，不赚这钱',
          apply: tell(
            '你说背面那半个字吃不准真假，往西边转手的钱，你不挣。他把葡萄干又往你跟前推了推，赶火车去了。',
          ),
        },
      ],
    },
  },
  {
    id: 'sp06',
    name: '诸葛文渊',
    itemType: '剔红漆盒',
    gender: 'M',
    title: '机关匣匠人，痴迷暗格秘藏',
    avatar: 'assets/special/sp06.webp',
    bias: 0.88,
    realBias: 0.7,
    intro: '他把漆盒倒过来磕了三下，听着没响，才放上柜：「能打开的那层，不算。」',
    word: '此匣',
    event: {
      story:
        '「底下还有一层，我开了九年，就开出这个。」是张巴掌大的图，山不像山，井不像井。「您见的人多，给认认是哪儿？」',
      choices: [
        { label: '收下匣子，细究暗格', apply: value(1.3) },
        {
          label: '帮他破译图中秘境',
          apply: rep(
            4,
            '你认到半夜，认出那是宣武门外的老胡同，井在一家副食店的后院。他拿尺子去量了，回来请你吃了碗卤煮。声望+4',
            { mark: 'zhuge' },
          ),
        },
        { label: '只鉴定，不收', apply: value(1.08) },
      ],
    },
  },
  {
    id: 'sp07',
    name: '独孤嫣',
    itemType: '碧玉手镯',
    gender: 'F',
    title: '女飞贼之后，手上尽是奇巧物件',
    avatar: 'assets/special/sp07.webp',
    bias: 1.15,
    realBias: 0.5,
    intro: '她进门先看后窗插没插，回身把镯子从腕上褪下来：「别问哪儿来的，问多少钱。」',
    word: '此钏',
    event: {
      story:
        '她把皮夹克的拉链拉到头，说明天兴许有人来打听她。「您就说没见过。镯子原是一对，那一只，等风声过了再说。」',
      choices: [
        {
          label: '爽快收下，不问来路',
          apply: genuine(
            1.2,
            { rep: 3 },
            '没出三天，真有人来打听。他拿起镯子掂了掂就乐了，说这路货他一天能出二十只。半条街都听见了。声望-3',
          ),
        },
        {
          label: '压价盘出来路',
          apply: rep(
            2,
            '你边还价边问，问出是她姥姥的陪嫁，舅舅不让卖。她退回六百，添了张字据。后来舅舅找来，看完字据走了。声望+2',
            { cash: 600 },
          ),
        },
        {
          label: '婉拒，怕沾是非',
          apply: tell('你说那一只就不看了，人也没见过。她点点头，从后门走的，门轴一声没响。'),
        },
      ],
    },
  },
  {
    id: 'sp08',
    name: '宇文拓',
    itemType: '青铜甗',
    gender: 'M',
    title: '关外马帮首领，收罗草原珍宝',
    avatar: 'assets/special/sp08.webp',
    bias: 0.78,
    realBias: 0.65,
    intro: '他从羊皮袄里把东西抱出来，才给自己穿上：「路上颠，皮袄得先紧着货穿。」',
    word: '此骨器',
    event: {
      story:
        '铜甗里垫着片骨头，磨得发亮。他说那是马队上山头一天压锅底的，一辈传一辈。「锅归你，骨头也归你。队里缺盐，缺马掌，你看着给。」',
      choices: [
        { label: '出价收下，敬重来意', apply: value(1.3) },
        {
          label: '以盐铁换，结马帮善缘',
          apply: rep(
            6,
            '你拉来一千块钱的盐和马掌，他一样样过了秤。腊月里，马队捎来半扇羊，还有句口信：往后收货，提他。声望+6',
            { cash: -1000, mark: 'yuwen' },
          ),
        },
        {
          label: '如实说圣物不该买卖',
          apply: tell(
            '你说压锅底的骨头不该跟着锅卖，叫他带回去。他揣进怀里，说走了半个北京城，头一回有人往外推。',
          ),
        },
      ],
    },
  },
  {
    id: 'sp09',
    name: '司徒静',
    itemType: '苏绣挂屏',
    gender: 'F',
    title: '绣庄东家，痴迷缂丝与织绣',
    avatar: 'assets/special/sp09.webp',
    bias: 0.85,
    realBias: 0.78,
    intro: '她手里还捏着绣花针，针尖朝自己，把挂屏靠在墙上：「有一处是我补的。找得着，减价。」',
    word: '此绣',
    event: {
      story:
        '挂屏背后夹着一沓薄纸，是她奶奶描的花样，四十多张，虫子已经吃了六张。「您认得会裱的人吗？我只会拿针。」',
      choices: [
        { label: '出价收下绣品', apply: value(1.35) },
        {
          label: '替她装裱成册，分文不取',
          apply: rep(
            5,
            '你找琉璃厂的老师傅裱成一册，师傅看完花样，没提工钱，你也一分没收。绣庄如今来了学徒，头一天先翻这本。声望+5',
          ),
        },
        { label: '只鉴定不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp10',
    name: '拓跋宏',
    itemType: '佛像铜造像',
    gender: 'M',
    title: '北魏皇族遗裔，守着先人佛造像',
    avatar: 'assets/special/sp10.webp',
    bias: 0.9,
    realBias: 0.7,
    intro: '他从人造革提包里捧出佛像，端端正正摆好，自己让到一边：「闷了一路，先见见亮。」',
    word: '此佛',
    event: {
      story:
        '「庙拆了盖粮站，一大一小两尊，在我家炕洞里蹲了三十年。」如今他要搬楼房，楼房没有炕。「大的给您了，小的还没地方去。」',
      choices: [
        { label: '牵线捐入博物馆', apply: gift },
        { label: '自己珍藏供养', apply: value(1.2) },
        {
          label: '帮寻寺院安奉',
          apply: rep(
            7,
            '你寻着门头沟一座小庙，正在翻瓦。他把小的那尊抱上山，住持留他吃了碗素面，他就留下看门了。声望+7',
          ),
        },
      ],
    },
  },
  {
    id: 'sp11',
    name: '完颜昭',
    itemType: '戗金漆碗',
    gender: 'M',
    title: '金代贵族后裔，家藏北方金器',
    avatar: 'assets/special/sp11.webp',
    bias: 1.1,
    realBias: 0.55,
    intro: '他松了松领带，把漆碗倒扣在大哥大旁边：「哈尔滨的老板要过，我没给，嫌他手油。」',
    word: '此碗',
    event: {
      story:
        '「碗是样品。」他看了一眼呼机，没回，「阿城那边拆老房，一车一车往外拉，都当柴火卖。您是就买这碗，还是连路一块儿买？」',
      choices: [
        {
          label: '爽快收下，转手获利',
          apply: genuine(
            1.15,
            { share: 0.03 },
            '转手那天，买主拿指甲一刮，金线卷起来一截，是铜粉调的胶。货款退了，还搭进去一桌赔礼的酒。',
          ),
        },
        {
          label: '邀他合伙北方货路',
          apply: rep(
            5,
            '你出门脸，他出腿。头一车拉来的全是门板，里头夹着两块老匾。同行眼热，都来打听车皮怎么订。声望+5',
            { mark: 'wanyan' },
          ),
        },
        {
          label: '如实评金，不占便宜',
          apply: tell('你说金子没多少，值钱的是底下那层漆。他掏出小本记下来，问漆字怎么写。'),
        },
      ],
    },
  },
  {
    id: 'sp12',
    name: '赫连月',
    itemType: '磁州窑黑花罐',
    gender: 'F',
    title: '大夏遗珍守藏人，通晓西北古物',
    avatar: 'assets/special/sp12.webp',
    bias: 0.8,
    realBias: 0.75,
    intro: '她把罐子连着垫底的棉袄一块儿放下，手在围裙上擦了擦：「库房漏雨，接了三年，一滴没渗。」',
    word: '此罐',
    event: {
      story:
        '罐子是她自家的，卖了给库房换窗户。县文化站三间屋，就她一个人看着。「去年的雪进到第二排架子，我拿扫帚往外扫的。」',
      choices: [
        { label: '收下，细究窑口', apply: value(1.3) },
        {
          label: '添钱助她守藏',
          apply: rep(
            6,
            '你添了一千五。开春她寄来张相片，八扇新窗户，个个贴着米字。站里来人参观，她先说你的铺子。声望+6',
            { cash: -1500 },
          ),
        },
        { label: '只鉴定，劝她别卖', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp13',
    name: '夏侯瑾',
    itemType: '战国铜剑',
    gender: 'M',
    title: '武将之后，家藏刀剑与甲片',
    avatar: 'assets/special/sp13.webp',
    bias: 1.25,
    realBias: 0.5,
    intro: '他从军大衣袖子里抽出把短剑，拍在柜上：「我们家管这叫刀，传了十一代。」',
    word: '此刀',
    event: {
      story:
        '「五几年借给县里办展览，还回来，我爹一掂就说轻了。」没人信他爹，他爹到死都说刀叫人换过。「您给掂掂？」',
      choices: [
        {
          label: '压价收下，重磨重生',
          apply: genuine(
            1.25,
            { rep: 2 },
            '你送去打磨，磨石一响，铜锈成片往下掉，底下是机器铣的纹。磨刀师傅见人就讲。声望-2',
          ),
        },
        {
          label: '指出是新仿，退钱',
          apply: tell(
            '你追到邮局，说瞧着像新仿，叫他退钱。他举起汇款单，钱刚寄回老家。你俩对着单子抽了根烟。',
          ),
        },
        {
          label: '帮他寻真正的祖刀',
          apply: rep(
            4,
            '你陪他翻了两天旧清册，翻到一行「铜兵器一把，借」，底下有个人名。他抄下来，坐夜车找那人去了。声望+4',
            { mark: 'xiahou' },
          ),
        },
      ],
    },
  },
  {
    id: 'sp14',
    name: '钟离霜',
    itemType: '汉代铜印',
    gender: 'F',
    title: '女道人，云游收罗法器与符牌',
    avatar: 'assets/special/sp14.webp',
    bias: 0.86,
    realBias: 0.7,
    intro: '她进门先讨了杯白水，喝完才从布袋里摸出印来：「坐错了车，走了十里地。」',
    word: '此法印',
    event: {
      story:
        '山上去年通了电，还没通水。道观里剩她和一只猫，猫也跟着喝雨水。「印卖给您，是想接根管子。钱不够，只接到半山腰。」',
      choices: [
        { label: '随缘收下，回赠香资', apply: value(1.3) },
        {
          label: '慷慨添香资，得其赠物',
          apply: incense(
            '你添了一千块香资，管子能接到灶房了。没过几天，山上捎下来{件}，她说道观里用不着，留给你吧。声望+3',
          ),
        },
        {
          label: '只问来历，不收',
          apply: tell(
            '你问印打哪儿来，她说师父给的。你问师父打哪儿来，她想了想，说没问过。喝完第二杯水，她上山去了。',
          ),
        },
      ],
    },
  },
  {
    id: 'sp15',
    name: '令狐羽',
    itemType: '名家成扇',
    gender: 'M',
    title: '落拓琴客，以琴换酒钱',
    avatar: 'assets/special/sp15.webp',
    bias: 0.92,
    realBias: 0.65,
    intro: '他带着酒气进来，扇子在手心敲了三下，都在板上：「扇骨是琴上拆的，您听这声儿。」',
    word: '此琴',
    event: {
      story:
        '房东把琴劈了引火，他从炉子跟前抢出来这几根。说起这事，他声音不高。「我还能借着一张旧琴。您要听，我就弹。」',
      choices: [
        { label: '以知音价收下', apply: value(1.3) },
        {
          label: '请他抚一曲，厚赠酒资',
          apply: rep(
            4,
            '他借来琴，在你铺子里弹到上灯，门口站了十来个人。你给了他八百酒钱，他先拿去还了房租。声望+4',
            { cash: -800 },
          ),
        },
        {
          label: '劝他莫卖传家物',
          apply: tell('你劝他，往后传家的东西别再往外拿了。他说就剩这一件了。你给他倒了杯热茶，他喝完才走。'),
        },
      ],
    },
  },
  {
    id: 'sp16',
    name: '皇甫端',
    itemType: '和田玉把件',
    gender: 'M',
    title: '相马名家，偏爱玉马与马具',
    avatar: 'assets/special/sp16.webp',
    bias: 0.84,
    realBias: 0.72,
    intro: '他摘下草帽扇风，把玉马托在掌心，先叫你看牙口：「六岁口。雕的人懂马。」',
    word: '此玉马',
    event: {
      story:
        '「前腿短一分，外行说雕坏了，那是要起身。」他在军马场相了四十年的马，场子去年改了养鸡。「这些话，鸡不听。」',
      choices: [
        { label: '以行家价收下', apply: value(1.3) },
        {
          label: '与他论马，结忘年交',
          apply: rep(
            5,
            '你沏上茶，他从蒙古马讲到伊犁马，一直讲到关门。过几天他带来三个老场友，一人揣着一样旧马具。声望+5',
            { mark: 'huangfu' },
          ),
        },
        { label: '只赏雕工，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp17',
    name: '尉迟霜',
    itemType: '齐派写意虾',
    gender: 'F',
    title: '将门虎女，守着祖传门神年画',
    avatar: 'assets/special/sp17.webp',
    bias: 1.18,
    realBias: 0.5,
    intro: '她辫子往后一甩，把画和一捆门神并排靠在柜边：「画给您看。门神是我自家印的。」',
    word: '此画',
    event: {
      story:
        '「我太爷爷给人印门神，人家没钱，画了几只虾抵账。」如今版子还在，秦琼缺半只靴子，纸也用完了。「您也来两张？」',
      choices: [
        {
          label: '爽快买下，转卖民俗馆',
          apply: genuine(
            1.15,
            { rep: 1 },
            '民俗馆的人拿棉签蘸水点了一下，墨没洇，是印的。人家没言语，把画卷好递还给你，旁边的人都看着。声望-1',
          ),
        },
        {
          label: '点破是纸，添钱帮衬',
          apply: rep(
            3,
            '你说她缺的不是买主，是纸，添了三百。腊月二十，她扛来二十对门神，一条街的门都贴齐了。声望+3',
            { cash: -300 },
          ),
        },
        {
          label: '只赏不买',
          apply: tell('你把门神看了两遍，说年根底下再买。她说到那会儿就不是这个价了，卷起来就走。'),
        },
      ],
    },
  },
  {
    id: 'sp18',
    name: '长孙盈',
    itemType: '描金漆盘',
    gender: 'F',
    title: '相府千金，家藏金银器皿',
    avatar: 'assets/special/sp18.webp',
    bias: 0.83,
    realBias: 0.78,
    intro: '她戴着白手套把漆盘端进来，盘里扣着张写好的纸条：「您先说，说完我对答案。」',
    word: '此盏',
    event: {
      story:
        '上个月，她花半年工资买了只宋盏，回家一洗，掉色。「盏我认了，扔了。这盘子是原来托盏的，您教教我，该从哪儿看起？」',
      choices: [
        { label: '收下，助她练眼', apply: value(1.3) },
        {
          label: '如实教她掌眼门道',
          apply: rep(
            5,
            '你教她先摸底，再看磨，最后才看画。她记了四页纸，礼拜天又带来两个同学，在你柜边坐了一下午。声望+5',
          ),
        },
        { label: '只鉴定，不占便宜', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp19',
    name: '东方白',
    itemType: '肉形石',
    gender: 'M',
    title: '滑稽老者，专收奇石异木',
    avatar: 'assets/special/sp19.webp',
    bias: 0.9,
    realBias: 0.6,
    intro: '他把石头盛在盘子里，配上一双筷子，往你面前一推：「趁热。」',
    word: '此石',
    event: {
      story:
        '「河滩上捡的。我老伴当五花肉炖了俩钟头，才跟我急。」他凑过来，嗓门压得很低，「那片滩我记着呢，车钱您出？」',
      choices: [
        { label: '出价收下，供入雅室', apply: value(1.3) },
        {
          label: '陪他蹲河滩再捞一块',
          apply: rep(
            4,
            '你俩在永定河滩蹲了三天，连车带饭花了五百，捞上来一块像馒头的。他举着满街给人看，逢人就提你。声望+4',
            { cash: -500 },
          ),
        },
        {
          label: '只夸石奇，不收',
          apply: tell('你夸了句肥瘦匀称。他高兴坏了，说下回带条鱼来，筷子先存你这儿。'),
        },
      ],
    },
  },
  {
    id: 'sp20',
    name: '西门寒',
    itemType: '春秋青铜剑',
    gender: 'M',
    title: '孤独剑客，以剑换路费',
    avatar: 'assets/special/sp20.webp',
    bias: 1.22,
    realBias: 0.48,
    intro: '他背靠着墙坐下，剑没出套，先问你火车站怎么走：「九点四十的车，来得及谈。」',
    word: '此剑',
    event: {
      story:
        '师兄弟两个，一人一把剑，说好谁先走不动谁卖。上个月师兄住了院，在兰州，托人捎话，叫他别卖。他卖了，车票还没买。',
      choices: [
        {
          label: '高价收剑，不问恩怨',
          apply: genuine(
            1.2,
            { share: 0.02 },
            '买主请人一验，锈是电镀出来的，退货那天还带着律师。你赔了钱，又赔了律师一顿饭。',
          ),
        },
        {
          label: '只给路费，不夺信物',
          apply: rep(
            5,
            '你另给他一千二做路费，剑套叫他带着，见了面有个说头。半个月后他打来长途，说师兄能下地了。声望+5',
            { cash: -1200 },
          ),
        },
        {
          label: '点破剑是寻常铁',
          apply: tell(
            '你说这剑也就是寻常铁。他从柜上拿起块吸铁石，往剑身上一贴，石头掉了。他看看你，赶车去了。',
          ),
        },
      ],
    },
  },
  {
    id: 'sp21',
    name: '澹台镜',
    itemType: '汉代铜镜',
    gender: 'F',
    title: '铜镜收藏大家，通晓铭文',
    avatar: 'assets/special/sp21.webp',
    bias: 0.81,
    realBias: 0.76,
    intro: '她把铜镜背面朝上放稳，递给你一支手电，叫你斜着照：「十一个字，我还差三个。」',
    word: '此镜',
    event: {
      story:
        '「见日之光，长毋相忘，这八个谁都会念。」边上另有三个小字，她写信问过两所大学，回信都很客气。「您那儿有路子吗？」',
      choices: [
        { label: '出价收镜，细考铭文', apply: value(1.35) },
        {
          label: '替她考出铭文出处',
          apply: rep(
            5,
            '你托人把拓片带到西安，问明白了，是铸镜工匠的姓和住处。她把三个字抄在手绢上，逢人就说是你问来的。声望+5',
            { mark: 'dantai' },
          ),
        },
        { label: '只解诗，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp22',
    name: '公孙策',
    itemType: '清拓碑帖',
    gender: 'M',
    title: '讼师文人，好收古籍善本',
    avatar: 'assets/special/sp22.webp',
    bias: 0.87,
    realBias: 0.7,
    intro: '他打开公文包，先递给你一张缺页清单，再拿出拓本：「有言在先，免得日后说我没告知。」',
    word: '此卷',
    event: {
      story:
        '缺的那几页在他一个老对头手里，两人打了十年官司。对头肯借他拍照，条件是印出来得署两个人的名。印刷厂要先付款。',
      choices: [
        { label: '收下残卷，补全重订', apply: value(1.3) },
        {
          label: '助他刊印行世',
          apply: rep(
            6,
            '你垫了一千五，印了三百册，两个对头的名字并排写着。图书馆要去二十本，回函上谢的是你。声望+6',
            { cash: -1500 },
          ),
        },
        { label: '只鉴定，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp23',
    name: '轩辕昊',
    itemType: '良渚玉琮',
    gender: 'M',
    title: '古玉痴人，专收礼器玉琮',
    avatar: 'assets/special/sp23.webp',
    bias: 1.12,
    realBias: 0.52,
    intro: '他把玉琮贴在脸上焐了焐，才舍得递过来：「您攥一会儿。先凉，后温。」',
    word: '此琮',
    event: {
      story:
        '他从两个裤兜里掏出十七块碎料，在柜上排成一溜。「老伴说我往家搬石头。您给断断，有一块是玉，我回去就好说话。」',
      choices: [
        {
          label: '收下，供奉供养',
          apply: genuine(
            1.2,
            { share: 0.02 },
            '你配了红木座，又打了玻璃罩。搬动时磕下一个角，里头是石粉压的，座和罩子的钱都白花了。',
          ),
        },
        {
          label: '点明是石，助他识玉',
          apply: rep(
            4,
            '你拿块玻璃让他挨个划，划到第三块，他就明白了。隔天老伴给你送来一罐咸鸭蛋，谢你给家里腾了地方。声望+4',
          ),
        },
        { label: '只赏不买', apply: tell('你看完那一溜，一块没要。他挨个收回裤兜，说不急，下回带大的来。') },
      ],
    },
  },
  {
    id: 'sp24',
    name: '闻人羽',
    itemType: '螺钿首饰盒',
    gender: 'F',
    title: '歌姬之后，擅收乐器与戏服',
    avatar: 'assets/special/sp24.webp',
    bias: 0.86,
    realBias: 0.72,
    intro: '她把首饰盒搁下，小指还翘着，自己看见了，赶紧收回去：「改不了，唱了二十年。」',
    word: '此头面',
    event: {
      story:
        '盒里是她妈唱《锁麟囊》戴的头面，少一支偏凤。剧团散了，行头按人头分，她就分着这个。「戏都在肚子里，没地方唱。」',
      choices: [
        { label: '收下头面，替她留戏', apply: value(1.3) },
        {
          label: '请她再唱一折，厚赠',
          apply: rep(
            5,
            '你卸下两块门板当台，她清唱了一折，隔壁几家都停了秤。你封了一千，她分了一半给拉胡琴的。声望+5',
            { cash: -1000 },
          ),
        },
        { label: '只听故事，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp25',
    name: '万俟昭',
    itemType: '鸡血石印章',
    gender: 'M',
    title: '官府旧吏，私藏案卷与印信',
    avatar: 'assets/special/sp25.webp',
    bias: 1.16,
    realBias: 0.5,
    intro: '他先把门帘放下来，再从帽子里取出印章，拿手捂着：「这方印，早年一盖，就得有人跑腿。」',
    word: '此印',
    event: {
      story:
        '「四八年机关南迁，东西都装了箱，就这方没登记。」说着又从怀里摸出卷旧档案，「这个也没登记。您说，该算谁的？」',
      choices: [
        {
          label: '爽快收下，赌它来头',
          apply: genuine(
            1.15,
            { share: 0.03 },
            '买主请人一查，那个衙门从来不用石头印，来头是编的。货款退了，请客的钱也没处要。',
          ),
        },
        {
          label: '劝他缴回，不赚昧心钱',
          apply: rep(
            4,
            '你陪他把旧档案送到档案馆。人家给了张收据，一杯热茶。他把收据看了三遍，叠好，放进帽子里。声望+4',
          ),
        },
        {
          label: '只问不买',
          apply: tell('你问旧档案里写的什么，他说谁家欠谁家两石米。你没要，他揣回怀里，掀帘子走了。'),
        },
      ],
    },
  },
  {
    id: 'sp26',
    name: '微生墨',
    itemType: '大千泼彩山水',
    gender: 'M',
    title: '隐逸画师，以画易米',
    avatar: 'assets/special/sp26.webp',
    bias: 0.84,
    realBias: 0.74,
    intro: '他两袖子颜料，拿没沾色的两根指头夹着画轴：「米缸见底了，只好动老师的。」',
    word: '此画',
    event: {
      story:
        '他说年轻时在成都给大千先生磨过墨，这张是先生后来从巴西捎给他的。自己的画，他一张没带。「您后窗是北光，能不能借我张桌子？」',
      choices: [
        { label: '厚待画师，收下真迹', apply: value(1.35) },
        {
          label: '邀他驻店作画',
          apply: rep(
            5,
            '他在后窗底下画了一个月，画的全是你铺子里的坛坛罐罐。隔壁画店先是来看，后来就来订了。声望+5',
            { mark: 'weisheng' },
          ),
        },
        { label: '只赏笔意，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp27',
    name: '公冶青',
    itemType: '老怀表',
    gender: 'M',
    title: '鸟痴，好收笼钩与禽骨雕',
    avatar: 'assets/special/sp27.webp',
    bias: 0.9,
    realBias: 0.66,
    intro: '他把鸟笼挂在你门框上，从笼钩上摘下块怀表：「它听着这个学叫，一秒一声。」',
    word: '此钩',
    event: {
      story:
        '表一摘，百灵就不开口了。他拿指头弹弹笼子，鸟把脸转了过去。「连钩子都归您吧，我得另寻一只，不认表的。」',
      choices: [
        { label: '收下，细养包浆', apply: value(1.3) },
        {
          label: '送他一只好鸟，结鸟友',
          apply: rep(
            3,
            '你花六百在官园给他挑了只画眉。第二天一早，五个提笼的老头在你门口挂成一排，顺便都进来转了转。声望+3',
            { cash: -600 },
          ),
        },
        { label: '只赏不买', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp28',
    name: '宗政霖',
    itemType: '青铜爵',
    gender: 'M',
    title: '没落宗室，守着祭器不肯散',
    avatar: 'assets/special/sp28.webp',
    bias: 0.93,
    realBias: 0.62,
    intro: '他双手捧着铜爵，左脚先迈过门槛，站定了才说话：「家里一直叫鼎，您别笑话。」',
    word: '此鼎',
    event: {
      story:
        '祭祖的东西一共三件，这是头一件出门的。老伴下礼拜动手术，押金还差一截。「剩下两件，我想先押在您这儿。」',
      choices: [
        { label: '收押鼎器，细究款识', apply: value(1.3) },
        {
          label: '厚押助他渡难关',
          apply: rep(
            5,
            '你拿出两千，那两件没留，只写了张借条。老伴出院那天，他领着儿子来，进门教儿子先迈哪只脚。声望+5',
            { cash: -2000 },
          ),
        },
        {
          label: '劝他留祭器',
          apply: tell('你劝他把剩下两件留着祭祖。他点点头，借你的电话给医院打过去，问押金能不能分两回交。'),
        },
      ],
    },
  },
  {
    id: 'sp29',
    name: '濮阳薇',
    itemType: '青花水盂',
    gender: 'F',
    title: '药商之女，通晓香药与瓷罐',
    avatar: 'assets/special/sp29.webp',
    bias: 0.85,
    realBias: 0.73,
    intro: '她揭开小罐的盖，叫你先闻，后看：「麝香倒空二十年了，您闻闻。」',
    word: '此罐',
    event: {
      story:
        '她爸的药铺早归了公家，方子归了她。香袋、药枕，她一晚上能缝六个，在天桥摆过地摊，叫人撵了三回。「我就缺个门脸。」',
      choices: [
        { label: '出价收罐，细品药香', apply: value(1.3) },
        {
          label: '与她合开药香铺',
          apply: rep(
            5,
            '你拿两千做本钱，在门边给她支了张桌。端午前香袋卖断了货，排队的人顺便把你柜上也看了。声望+5',
            { cash: -2000, mark: 'puyang' },
          ),
        },
        { label: '只赏釉色，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp30',
    name: '淳于衍',
    itemType: '老樟木箱',
    gender: 'M',
    title: '老药工，好收医籍与脉枕',
    avatar: 'assets/special/sp30.webp',
    bias: 0.88,
    realBias: 0.7,
    intro: '孙子把樟木箱抬进来，他坐在箱盖上喘气，顺手搭住你的腕子：「觉睡少了。」',
    word: '此枕',
    event: {
      story:
        '箱里有个脉枕，枕芯拆开是方子，一百零八张。「卫生站说给印，说了六年。」他今年八十一，字越写越大，一张纸写不下了。',
      choices: [
        { label: '收下脉枕，得窥药方', apply: value(1.3) },
        {
          label: '助他刊印药方济世',
          apply: rep(
            6,
            '你花一千二，找街道印刷厂印了五百本。他把头一本送到卫生站，搁下就走，末页印着你的铺号。声望+6',
            { cash: -1200 },
          ),
        },
        { label: '只赏不买', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp31',
    name: '单于飞',
    itemType: '青铜车马件',
    gender: 'M',
    title: '草原射雕手，收罗角弓与骨雕',
    avatar: 'assets/special/sp31.webp',
    bias: 1.14,
    realBias: 0.5,
    intro: '他掀帘子进来，把个弯弯的铜家伙往柜沿上一挂：「我们家叫弓。没弦，也叫弓。」',
    word: '此弓',
    event: {
      story:
        '「爷爷说是套车用的，阿爸说是挂弓用的，为这个吵了一辈子。」他在南苑寄着两匹马，能换东西，也能换个准话。',
      choices: [
        {
          label: '爽快收弓，转手获利',
          apply: genuine(
            1.15,
            { share: 0.02 },
            '买主是研究车马的，翻过来看了一眼，问铸口怎么是新的。钱退了，人家来回的路费也是你出的。',
          ),
        },
        {
          label: '公平换马，结草原情',
          apply: rep(
            5,
            '你添一千换下一匹马，说定还归他骑。秋天草原上来人看马，给你带来一口袋旧铜件，叫你先挑。声望+5',
            { cash: -1000, mark: 'chanyu' },
          ),
        },
        {
          label: '只赏弓力，不买',
          apply: tell('你照着他的样子抬手一拉，说劲儿不小。他乐了，说你拉的是左手弓，他爷爷也是左撇子。'),
        },
      ],
    },
  },
  {
    id: 'sp32',
    name: '申屠烈',
    itemType: '大清铜币',
    gender: 'M',
    title: '屠户出身的藏家，偏爱青铜与刀币',
    avatar: 'assets/special/sp32.webp',
    bias: 0.91,
    realBias: 0.64,
    intro: '他围裙没摘，从装零钱的铁盒里拣出枚铜币，蹭了蹭：「收摊对账，多出来这个。」',
    word: '此币',
    event: {
      story:
        '花钱的是个老太太，一问，她家猪圈底下还有一坛。他自以为压低了嗓门，整条街都听得见：「我有力气，不识字。您去不去？」',
      choices: [
        { label: '收下，细数窖藏', apply: value(1.3) },
        {
          label: '帮他刨出整窖',
          apply: rep(
            4,
            '你俩刨了一上午，坛子是满的，猪圈塌了半边。文物所来人登了记，发了奖状，老太太换了个新猪圈。声望+4',
            { mark: 'shentu' },
          ),
        },
        { label: '只鉴定，不占便宜', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp33',
    name: '公孙盈',
    itemType: '缂丝团扇',
    gender: 'F',
    title: '绣楼主母，家藏缂丝与嫁衣',
    avatar: 'assets/special/sp33.webp',
    bias: 0.84,
    realBias: 0.76,
    intro: '她拿团扇遮着脸坐下，坐稳了才放下来：「出嫁那天就这么进的门，六十一年了。」',
    word: '此缂丝',
    event: {
      story:
        '扇面上的玉兰缺一瓣，是当年她公公不许织完的，说满了不好。「公公走了四十年了。我想看看，织完了是什么样。」',
      choices: [
        { label: '出价收下缂丝', apply: value(1.35) },
        {
          label: '替她续绣完残处',
          apply: rep(
            5,
            '你托苏州的师傅补上那一瓣，工钱八百。她对着窗户看了半天，说公公是对的。这话传开，绣行都认得你了。声望+5',
            { cash: -800 },
          ),
        },
        { label: '只赏绣工，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp34',
    name: '仲孙岚',
    itemType: '宣德款铜炉',
    gender: 'F',
    title: '山野女冠，收罗丹经与炉瓶',
    avatar: 'assets/special/sp34.webp',
    bias: 0.89,
    realBias: 0.68,
    intro: '她从背篓里捧出铜炉，还温着，先倒出个烤红薯：「路上吃的。您来半个？」',
    word: '此炉',
    event: {
      story:
        '师父走后，山下来了三拨人，都说要替她保管师父的书和瓶子。头一拨还带了秤。「我不识货，您能上去看一眼吗？」',
      choices: [
        { label: '收下丹炉，细究炉款', apply: value(1.3) },
        {
          label: '助她守师父遗物',
          apply: rep(
            5,
            '你上山住了一宿，一样样写单子、贴条、锁进柜里。下山碰见第四拨人，你把单子拿给他们看，他们就回去了。声望+5',
          ),
        },
        { label: '只赏炉韵，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp35',
    name: '钟书墨',
    itemType: '民国书法条幅',
    gender: 'M',
    title: '落魄翰林，以帖换炭',
    avatar: 'assets/special/sp35.webp',
    bias: 0.86,
    realBias: 0.72,
    intro: '他脱下棉手套，先看你炉子边还剩几块煤，才展开条幅：「换了钱，先拉一车煤。」',
    word: '此帖',
    event: {
      story:
        '「翰林是我祖父。我呢，教扫盲班。」教了四十年，都是教人写自己的名字。如今住一间北房，墨到腊月就冻上。',
      choices: [
        { label: '厚待寒儒，收下真帖', apply: value(1.35) },
        {
          label: '赠炭米，结文字交',
          apply: rep(
            5,
            '你叫三轮拉去一冬的蜂窝煤、四袋米，花了一千。他每礼拜来一趟，教这条街的摊主写自己的招牌。声望+5',
            { cash: -1000 },
          ),
        },
        { label: '只赏笔法，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp36',
    name: '闾丘明',
    itemType: '磁州窑黑花罐',
    gender: 'M',
    title: '志怪爱好者，收罗诡异器物',
    avatar: 'assets/special/sp36.webp',
    bias: 1.13,
    realBias: 0.5,
    intro: '他把罐子放在离自己最远的柜角，又退了一步：「白天没事。夜里您别挨太近。」',
    word: '此罐',
    event: {
      story:
        '封口的黄纸上画着符。他贴着罐子听过，说里头有人数数，数到七就停，小本上记了十九天。「您今晚，睡铺子里吗？」',
      choices: [
        {
          label: '收下，细验封口',
          apply: genuine(
            1.15,
            { rep: 2 },
            '你撬开封口，掉出一张印刷厂的合格证。他在门外喊，问你看见什么了，你只好说了。半条街都在听。声望-2',
          ),
        },
        {
          label: '点破是空罐，笑他',
          apply: tell('你笑他守着个空罐子听了十九天。他合上小本，问你怎么知道是空的。你看看那道封，没去揭。'),
        },
        { label: '买下博个趣', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp37',
    name: '梁丘迟',
    itemType: '铜权(秤砣)',
    gender: 'M',
    title: '老船工，水底捞珍',
    avatar: 'assets/special/sp37.webp',
    bias: 0.9,
    realBias: 0.66,
    intro: '他裤腿还滴着水，从网兜里拎出个秤砣，柜台跟着一沉：「运河底下的。」',
    word: '此权',
    event: {
      story:
        '「船是横着沉的。我拿脚探过，舱里一层一层，码的全是这个。」他报给文物站，站里没有潜水的钱。「气泵一天一租。」',
      choices: [
        { label: '收下，细辨沉船款', apply: value(1.3) },
        {
          label: '雇他长潜水底',
          apply: rep(
            4,
            '你出一千五租了气泵，他下去六趟，文物站的人在岸上记。船板上有年号，报纸登了，他的名字挨着你的。声望+4',
            { cash: -1500, mark: 'liangqiu' },
          ),
        },
        { label: '只赏不买', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp38',
    name: '高堂月',
    itemType: '老式收音机',
    gender: 'F',
    title: '教坊旧人，收罗乐器与谱册',
    avatar: 'assets/special/sp38.webp',
    bias: 0.85,
    realBias: 0.74,
    intro: '她把收音机抱到插座跟前，拧了半天，只有沙沙声：「别催，老了都得先清清嗓子。」',
    word: '此谱',
    event: {
      story:
        '拆开后盖，里头塞着一卷工尺谱，是抄家那年藏的，藏完她自己也忘了。她哼了两句，卡住了。「后头的，得有人帮我记。」',
      choices: [
        { label: '收下旧物，细抄传世', apply: value(1.3) },
        {
          label: '助她传抄教坊遗音',
          apply: rep(
            5,
            '你花一千请了音乐学院两个学生，她哼一句，他们记一句，记下三十二支。电台来录音，是在你铺子里录的。声望+5',
            { cash: -1000 },
          ),
        },
        { label: '只听一段，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp39',
    name: '墨羽尘',
    itemType: '徽墨老墨锭',
    gender: 'M',
    title: '制墨名家之后，好收古墨与砚',
    avatar: 'assets/special/sp39.webp',
    bias: 0.87,
    realBias: 0.7,
    intro: '他把墨锭立在柜上，拿指甲一弹，听完了才开口：「太爷爷做的。我做的，没这个声。」',
    word: '此墨',
    event: {
      story:
        '墨厂改产墨水，老师傅都调去灌瓶子了。他手上有方子，有模子，就差好烟。「得点一屋子灯，烧桐油，我房东不让。」',
      choices: [
        { label: '出价收墨，细品墨韵', apply: value(1.3) },
        {
          label: '与他合制新墨',
          apply: rep(
            5,
            '你出一千二，在郊区租了间空屋，他点上四十盏灯。头一批墨裂了一半，剩下一半，美院的人包圆了。声望+5',
            { cash: -1200, mark: 'moyu' },
          ),
        },
        { label: '只品墨香，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp40',
    name: '百里川',
    itemType: '老鼻烟壶',
    gender: 'M',
    title: '游方郎中，收罗脉案与药瓷',
    avatar: 'assets/special/sp40.webp',
    bias: 0.92,
    realBias: 0.64,
    intro: '他摇着串铃站在门口，等铃声住了才迈进来：「谁牙疼？没人？那看壶吧。」',
    word: '此瓶',
    event: {
      story:
        '鼻烟壶底有三道划痕，师父刻的，救活一个刻一道。往南七个村子都认这只壶。「我腿不行了，末一趟，缺个搭伴的。」',
      choices: [
        { label: '收下，细辨暗记', apply: value(1.3) },
        {
          label: '随他走方一程',
          apply: rep(
            4,
            '你雇了辆三轮，陪他走了四天，花掉八百，药都是白送的。七个村子认得了你，有旧东西先来问。声望+4',
            { cash: -800 },
          ),
        },
        { label: '只赏瓶型，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp41',
    name: '端木蓉',
    itemType: '建窑兔毫盏',
    gender: 'F',
    title: '茶商之女，通晓茶器与建盏',
    avatar: 'assets/special/sp41.webp',
    bias: 0.83,
    realBias: 0.77,
    intro: '她自带一壶开水，把盏烫热了，倒上茶递给你：「凉着看，看不见毫。」',
    word: '此盏',
    event: {
      story:
        '茶号倒在她爸手里，账她还了十一年，上个月还清了末一笔。招牌还架在武夷山老屋的房梁上。「我想挂回来，北京没有墙。」',
      choices: [
        { label: '出价收盏，细养釉色', apply: value(1.35) },
        {
          label: '与她合开茶号',
          apply: rep(
            5,
            '你拿出两千，让给她东墙两尺宽。招牌挂上那天，来了一屋子福建人，走时都拿了你的名片。声望+5',
            { cash: -2000, mark: 'duanmu' },
          ),
        },
        { label: '只赏釉色，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp42',
    name: '巫马凌',
    itemType: '清代官补子',
    gender: 'M',
    title: '马医，好收鞍具与马骨雕',
    avatar: 'assets/special/sp42.webp',
    bias: 0.9,
    realBias: 0.66,
    intro: '他扛着副旧马鞍进来，卸在地上，拿脚尖指指鞍垫：「值钱的是缝在里头那块。」',
    word: '此鞍',
    event: {
      story:
        '官补子给马垫了六十年，金线没断，马换了八匹。他给马看病，公社一散，马没了，改给人看狗。「狗不会说哪儿疼，马会。」',
      choices: [
        { label: '收下，细看金线', apply: value(1.3) },
        {
          label: '赠他好马，结马医缘',
          apply: rep(
            3,
            '你花六百从延庆牵来匹拉车退下来的马，他掰开嘴看看，说还能跑八年。如今半个延庆都找他，也都知道你。声望+3',
            { cash: -600 },
          ),
        },
        { label: '只赏皮工，不买', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp43',
    name: '公西玥',
    itemType: '战国青铜编钟',
    gender: 'F',
    title: '礼乐世家，守着祭乐器',
    avatar: 'assets/special/sp43.webp',
    bias: 0.84,
    realBias: 0.75,
    intro: '她拿木槌在钟口碰了一下，等声音散净了才开口：「换个地方敲，是另一个音。」',
    word: '此琴',
    event: {
      story:
        '家谱上写的是琴，其实连钟带磬都归在这一个字里，她也跟着叫琴。架上还有七枚。「正屋塌了一角，我拿脸盆接着呢。」',
      choices: [
        { label: '收押编钟，细究铭文', apply: value(1.3) },
        {
          label: '厚押助她修宅',
          apply: rep(
            5,
            '你拿出一千五，她先换梁，后换瓦。上梁那天，她把那七枚敲了一遍，街坊是端着饭碗听完的。声望+5',
            { cash: -1500 },
          ),
        },
        {
          label: '劝她留祭器',
          apply: tell('你劝她把剩下的留着。她说留着也得有个屋顶，问你有没有苫布。你借给她两块。'),
        },
      ],
    },
  },
  {
    id: 'sp44',
    name: '漆雕雪',
    itemType: '剔红漆盒',
    gender: 'F',
    title: '雕漆匠人，家传剔红器物',
    avatar: 'assets/special/sp44.webp',
    bias: 0.88,
    realBias: 0.7,
    intro: '她指甲缝里全是红漆，拿手背托着盒子递过来：「别用手心，手心有汗。」',
    word: '此盒',
    event: {
      story:
        '「我爸在这盒子上补过两刀，您找不着。」他叫生漆咬了四十年，手上没一块好皮，如今喘气也费劲。大夫开了方子，药还没抓。',
      choices: [
        { label: '出价收下剔红', apply: value(1.3) },
        {
          label: '助她医父遗疾',
          apply: rep(
            5,
            '你垫了一千药钱，又托人挂上协和的号。老爷子能下地了，头一件事是来把你那块匾补了道漆。声望+5',
            { cash: -1000 },
          ),
        },
        { label: '只赏雕工，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp45',
    name: '乐正绫',
    itemType: '珐琅怀表',
    gender: 'F',
    title: '乐户之后，收罗乐器与舞衣',
    avatar: 'assets/special/sp45.webp',
    bias: 0.86,
    realBias: 0.72,
    intro: '她刚从歌厅下班，耳环还剩一只，把怀表翻过来给你看：「认认，弹琵琶的这是谁？」',
    word: '此琵琶',
    event: {
      story:
        '「我太姥姥。洋人照着相片烧的，把琵琶画反了。」珐琅上那道裂，是她跟人拍桌子拍的。跟谁拍，说来就话长了。',
      choices: [
        { label: '收下怀表，细补裂痕', apply: value(1.3) },
        {
          label: '请她说一段旧事，厚赠',
          apply: rep(
            5,
            '她讲太姥姥怎么在六国饭店跟公使拍桌子，讲到半夜。你封了一千。转天有报社的人来，问下半段。声望+5',
            { cash: -1000 },
          ),
        },
        { label: '只赏表，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp46',
    name: '壤驷红',
    itemType: '云锦妆花',
    gender: 'F',
    title: '染坊主母，好收草木染与缬帛',
    avatar: 'assets/special/sp46.webp',
    bias: 0.85,
    realBias: 0.73,
    intro: '她两只手是蓝的，垫着报纸往外抽料子，一个指印没留下：「染的，洗不掉，不脏。」',
    word: '此帛',
    event: {
      story:
        '这一寸，两个人得织一天。会使花楼机的老师傅，南京就剩一位，七十九了。「他说有人肯学，他就不搬去儿子家。」',
      choices: [
        { label: '出价收下云锦', apply: value(1.3) },
        {
          label: '助她复兴古法织',
          apply: rep(
            5,
            '你出一千五，她带着侄女去了南京。过年寄来巴掌大一块，夹着老师傅的条子，管你叫东家。声望+5',
            { cash: -1500, mark: 'rangsi' },
          ),
        },
        { label: '只赏纹样，不收', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp47',
    name: '公良岳',
    itemType: '木化石印',
    gender: 'M',
    title: '山民猎户，收罗兽骨与角器',
    avatar: 'assets/special/sp47.webp',
    bias: 0.91,
    realBias: 0.65,
    intro: '他翻开羽绒服里子，从缝死的兜里拆出一方印：「骨头的，比石头还沉。您说怪不怪？」',
    word: '此骨器',
    event: {
      story:
        '他打猎迷了路，在一条沟里捡的，说满沟都是这种骨头。路线画在烟盒背面，拐弯的地方画了棵树。「树我认得，您跟着走就行。」',
      choices: [
        { label: '收下，细看纹理', apply: value(1.3) },
        {
          label: '随他入山寻骨',
          apply: rep(
            4,
            '你花八百备齐帐篷干粮，跟他走了三天。满沟都是变成石头的树。地质队来立了界碑，他非叫人把你也刻上。声望+4',
            { cash: -800, mark: 'gongliang' },
          ),
        },
        { label: '只赏不买', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp48',
    name: '颜如玉',
    itemType: '剔红香盒',
    gender: 'F',
    title: '书香闺秀，家藏闺阁雅玩',
    avatar: 'assets/special/sp48.webp',
    bias: 0.84,
    realBias: 0.77,
    intro: '她抱着本图录进来，书上托着只香盒，翻到夹纸条的那页才抬头：「您看像不像？」',
    word: '此盒',
    event: {
      story:
        '「书上说要看刀口，可图是黑白的。」图书馆一回只借三天，她已经借了九回。「您要是肯讲，我替您抄账，我字还行。」',
      choices: [
        { label: '收下，助她练眼', apply: value(1.3) },
        {
          label: '如实教她闺玩门道',
          apply: rep(
            5,
            '你拿三只盒子叫她闭着眼摸，摸到第三只才说对。后来图书馆请她去讲，她头一句讲的是你这三只盒子。声望+5',
          ),
        },
        { label: '只鉴定，不占便宜', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp49',
    name: '颛孙澈',
    itemType: '古玉璧',
    gender: 'M',
    title: '卜者之后，收罗龟甲与筮器',
    avatar: 'assets/special/sp49.webp',
    bias: 1.12,
    realBias: 0.52,
    intro: '他戴着墨镜进门，绕开你刚挪了地方的矮凳，坐下才伸手摸璧：「圆的。您看呢？」',
    word: '此甲骨',
    event: {
      story:
        '「边上九个字，是甲骨文。祖上卜过，说遇着识字的就该换手。」他把墨镜往下拉了半寸，看看你，又推回去。',
      choices: [
        {
          label: '收下，细释璧纹',
          apply: genuine(
            1.15,
            { rep: 2 },
            '你请学校的老先生来释，先生说九个字里有四个认得，是简化字。他的学生回去当笑话讲。声望-2',
          ),
        },
        {
          label: '点破是新刻，笑他',
          apply: tell('你笑那九个字是新刻的。他没争，问你今天是不是丢了串钥匙。你一摸兜，还真没了。'),
        },
        { label: '买下博个玄', apply: value(1.1) },
      ],
    },
  },
  {
    id: 'sp50',
    name: '段干遥',
    itemType: '钧窑天蓝釉',
    gender: 'F',
    title: '隐士之女，守着道家旧藏',
    avatar: 'assets/special/sp50.webp',
    bias: 0.89,
    realBias: 0.71,
    intro: '她走路没声，到了柜前你才看见，怀里抱着只天蓝的瓶子：「我爸管这叫葫芦。」',
    word: '此葫芦',
    event: {
      story:
        '瓶口贴着封条，底下有张方子，她爸不让拆，自己也没拆过。他在山上还留了一屋书。「村里看中那间屋，要养兔子。」',
      choices: [
        { label: '收下釉罐，细究封方', apply: value(1.3) },
        {
          label: '助她守道家遗物',
          apply: rep(
            5,
            '你陪她去见村长，说那屋书有人要看。村长不信，你领了两个教授来。兔子另盖了窝，方子谁也没拆。声望+5',
          ),
        },
        { label: '只赏不买', apply: value(1.1) },
      ],
    },
  },
];
