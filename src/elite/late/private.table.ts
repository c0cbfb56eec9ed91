import type { Dimension } from '../../items/dims.table';

export interface PrivBuyerRow {
  id: string;
  name: string;
  img: string;
  /** Typical maximum bid as a multiple of the shop's price: in the regular and in the real-world economy. */
  purse: readonly [number, number];
  /** Texts shown when the buyer raises. */
  raises: readonly string[];
}

/** The four possible buyers at private auctions; three of them get a seat. */
export const PRIV_BUYERS: readonly PrivBuyerRow[] = [
  {
    id: 'boss',
    name: '矿业大亨',
    img: 'assets/priv_buyer_boss.webp',
    purse: [2.8, 1.6],
    raises: ['点了一下木槌', '没抬眼，伸了根指头', '把茶碗往前推了推'],
  },
  {
    id: 'overseas',
    name: '海外藏家',
    img: 'assets/priv_buyer_diaojia.webp',
    purse: [2.6, 1.55],
    raises: ['合上怀表', '在本子上记了个数', '推了推眼镜'],
  },
  {
    id: 'oldmoney',
    name: '老钱掌眼',
    img: 'assets/priv_buyer_oldmoney.webp',
    purse: [2.3, 1.4],
    raises: ['放下了放大镜', '捋了一把胡子', '冲你点了点头'],
  },
  {
    id: 'shark',
    name: '煤老板',
    img: 'assets/priv_buyer_shark.webp',
    purse: [2.5, 1.5],
    raises: ['把大哥大往桌上一竖', '抬了抬下巴', '比了个手势'],
  },
];

export const findPrivBuyer = (id: string | null | undefined): PrivBuyerRow | undefined =>
  PRIV_BUYERS.find((row) => row.id === id);

/** The dimensions that each buyer values, and their description on the card. */
export const PRIV_BUYER_TASTE: Readonly<Record<string, { dims: readonly Dimension[]; tag: string }>> = {
  boss: { dims: ['形制', '纹饰'], tag: '看派头·好大气' },
  overseas: { dims: ['年代', '款识'], tag: '只认年份与款识' },
  oldmoney: { dims: ['包浆', '老化'], tag: '看包浆·看老气' },
  shark: { dims: ['料质', '做工'], tag: '只认料子与工艺' },
};

/** What the player can do when nobody bids any more. The actions differ only in their texts. */
export const PRIV_ACTS = [
  {
    id: 'story',
    icon: 'scroll',
    name: '讲来历',
    works: '你把怎么收来的说了一遍，屋里静了一会儿。',
    fails: '你才说到一半，{name}起身拿了外套。',
  },
  {
    id: 'hand',
    icon: 'eye',
    name: '请上手',
    works: '东西在几双手里转了一圈，回来的时候慢了。',
    fails: '{name}摸了摸，放下了，说家里还有事。',
  },
  {
    id: 'wait',
    icon: 'cup',
    name: '再等一口',
    works: '你给每人续了茶。没人端，都在看东西。',
    fails: '茶凉了，{name}也走了。',
  },
] as const;

export type PrivAct = (typeof PRIV_ACTS)[number];
