import type { ScamPapers } from '../scams';

/** A fake that comes with a story from across the sea. */
export interface Overseas {
  /** The deal, "·" and the kind of trap. It names the scam in saves and its clues: it never changes. */
  title: string;
  papers: ScamPapers;
  /** A paragraph of 70 to 110 characters: the stranger and his offer. */
  intro: string;
  /** 60 to 100 characters and three answers each. */
  scenes: readonly [
    /** Answers: pay a deposit; hold back and ask for papers; name the false line at once. */
    first: readonly [scene: string, pay: string, hold: string, see: string],
    /** Left out by whoever saw through it. Answers: pay more; get away with the evidence; have a friend check. */
    second: readonly [scene: string, pay: string, keep: string, ask: string],
    /** It holds after every answer. Answers: the police; a settlement out of him; tell the trade. */
    third: readonly [scene: string, police: string, settle: string, expose: string],
  ];
}

// The order gives each scam its sums and its difficulty, so new rows come last, 120 in all. The first nine are
// 苏富比保税·保税区局, 大英博物馆退藏·捐赠局, 日本藏家遗珠·遗产局, 法国庄园旧藏·贵族局, 北美移民后裔·传家局,
// 香港荷里活道老店·代购局, 澳门赌场抵押·抵债局, 东南亚侨胞回流·探亲局, 台湾藏家释出·同根局.
// No text states a sum: the game adds it to the two paying answers. Two things on the counter check out; one line
// of the paper can't be true and isn't marked.
export const OVERSEAS: readonly Overseas[] = [
  {
    title: '苏富比保税·保税区局',
    papers: {
      card: ['葛伟民', '苏富比保税寄存处', '驻京代表'],
      deed: {
        head: '保税寄存提货单',
        no: '保字第 1147 号',
        lines: [
          ['品　名', '清康熙郎窑红瓶'],
          ['寄存地', '香港中环保税仓'],
          ['入仓日期', '一九九四年六月三十一日'],
          ['提货人', '凭单提货'],
        ],
        seal: '苏富比保税寄存处',
      },
      photo: '郎窑红瓶',
    },
    intro:
      '快打烊时进来个穿呢子大衣的，自称葛伟民，替拍卖行看着香港的保税仓。仓里压着一只康熙的郎窑红瓶，货主破了产，仓租欠到月底，过了月底就要清仓。他转了半条街，说只有你这儿像是懂瓶子的。',
    scenes: [
      [
        '提货单、相片和图录的复印件在柜台上排开，样样齐全。他说得清楚：先交押金，仓库见款就开箱，验不上原数退回。说完看了看表，七点他还要去另一家。',
        '交押金，请他开箱',
        '先留下单子，要仓库的公函',
        '指着入仓那一行，请他念一遍',
      ],
      [
        '三天后他带来一张开箱照，瓶子躺在木箱里，旁边搁着一份当天的报纸。他说关上要补一道税，补齐了就跟下一班船走。报纸的头版，和你上个月糊窗户的那张一模一样。',
        '补上税款，等船到',
        '说去取钱，把照片揣走',
        '托跑船的朋友到仓库问一声',
      ],
      [
        '他约你在茶馆签字。你早到了一刻钟，看见邻桌坐着两位同行，手里各捏着一张提货单，连号码都和你这张一样。葛伟民正从楼梯上来，还冲你们三个点了点头。',
        '三张单子一起送到派出所',
        '把他请到里间，谈谈赔多少',
        '当着满堂茶客，把号码念出来',
      ],
    ],
  },
];
