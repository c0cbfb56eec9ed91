import type { ScamPapers } from '../scams';

// Deals that the player sees through by answering three rounds. The cautious answer is the right one: it reads
// papers, verifies or reports; the two wrong ones pay, borrow, sign or pull friends in. No sum stands anywhere:
// what is won or lost comes from the player's cash. All deals of a kind share their rounds, each at least eight
// times in other words, and any wording may follow any other.

export type DealKind = 'shares' | 'coins';

export interface Deal {
  /** Names the deal in saves: it never changes, and a later row of the same deal adds "·2". */
  title: string;
  kind: DealKind;
  /** Who brings it: name, house and post, as on his card. */
  card: ScamPapers['card'];
  /** One paragraph: who brings 「which deal」 with 「which promise」. */
  intro: string;
}

export interface Round {
  scene: string;
  right: string;
  wrong: readonly [string, string];
}

/** The rounds of each kind: an invitation to subscribe, the push to pay more, the fee before money comes out. */
export const ROUNDS: Readonly<Record<DealKind, readonly [Round[], Round[], Round[]]>> = {
  shares: [
    [
      {
        scene:
          '饭局散了，他把你留到最后，从公文包里抽出一张认购表：「上市就翻十倍。名额只剩这几个，过了今晚，我也说不上话。」',
        right: '请他拿批文和公司章程来看',
        wrong: ['趁人没走，先占两个名额', '把小舅子也叫来，一人一份'],
      },
    ],
    [
      {
        scene:
          '第二周，他拿来一张交割单的照片：头一天就涨了三成。「你那份也在里头。再添一点，凑成整数好分红。」',
        right: '照片谁都能印，先查这家交易所的牌照',
        wrong: ['添上，凑个整数', '跟亲戚借一笔，一块儿添'],
      },
    ],
    [
      {
        scene: '你要取钱，他说机房正在升级，得先交保证金解锁。收款单上写的是个人名字，开户行在外省。',
        right: '不再回话，拿着收款单去派出所',
        wrong: ['交了保证金，早解锁早安心', '请朋友先替你垫上'],
      },
    ],
  ],
  coins: [
    [
      {
        scene:
          '他打开一只锦盒，里头码着整版的纪念币：「全国就发这一批，银行都断货了。要买就整批，零的不卖。」',
        right: '挑一枚送去鉴定，再到银行比比价',
        wrong: ['整批拿下，省得叫别人抢了', '叫上茶馆几位，合伙包圆'],
      },
    ],
    [
      {
        scene: '过了几天，他拿来一张过户单：同样一盒，上礼拜转手翻了一番，买主的签名还是湿的。',
        right: '到公开的成交行情里找这一笔',
        wrong: ['照这个价再进一盒', '把单子拿给街坊看，劝他们也买'],
      },
    ],
    [
      {
        scene: '你想脱手，他说代卖可以，先交一年保管费，钱到了，买主自会上门。',
        right: '不交，自己拿到公开的市场上卖',
        wrong: ['交一年，图个省心', '签了代卖合同，盒子先放他那儿'],
      },
    ],
  ],
};

/** What each kind of deal has the player sign. One of the four lines can't be true. {deal} is the deal's name. */
export const DEEDS: Readonly<Record<DealKind, readonly ScamPapers['deed'][]>> = {
  shares: [
    {
      head: '内部股认购书',
      no: '股字第 0088 号',
      lines: [
        ['股　票', '{deal}'],
        ['每　股', '面值一元整'],
        ['上市日期', '一九九四年二月三十日'],
        ['认购人', '见票即认'],
      ],
      seal: '股份认购专用章',
    },
  ],
  coins: [
    {
      head: '纪念币收藏证书',
      no: '币字第 1999 号',
      lines: [
        ['品　名', '{deal}'],
        ['发行量', '全国仅此一套'],
        ['编　号', '第三千零六套'],
        ['发行日期', '一九九一年十月一日'],
      ],
      seal: '钱币收藏鉴证章',
    },
  ],
};

export const DEALS: readonly Deal[] = [
  {
    title: 'Pre-IPO 内部份额',
    kind: 'shares',
    card: ['钱文海', '华东证券部筹备处', '发行科主任'],
    intro:
      '发行科的钱主任来买过两回茶壶，这回没看壶。他说手里有一批「上市之前的内部份额」，只给信得过的人，「开盘那天闭着眼也赚」。',
  },
  {
    title: '纪念币',
    kind: 'coins',
    card: ['孟广才', '中华钱币文化公司', '业务经理'],
    intro: '孟经理提着密码箱进门，说公司压着一批「国庆纪念币」，市面上见不着，「一年翻一番，银行都比不了」。',
  },
];
