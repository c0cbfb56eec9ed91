/** A purchase beside what it sells for. */
export interface Purchase {
  price: number;
  worth: number;
  /** The player took it for a fake; and yet its price spoke for a genuine piece. */
  doubted?: boolean;
  hoped?: boolean;
}

/** How good a purchase was. */
export interface DealTier {
  tier: string;
  sealText: string;
  tierCls: 'up' | 'neutral' | 'down';
  /** What is said of it. */
  tierSub: string;
  /** What stands there instead where that would say more than the sums do. */
  plainly?: (purchase: Purchase) => Partial<DealTier> | false;
}

const tier = (
  name: string,
  sealText: string,
  tierCls: DealTier['tierCls'],
  tierSub: string,
  plainly?: DealTier['plainly'],
): DealTier => ({ tier: name, sealText, tierCls, tierSub, plainly });

/** Nobody feels the loss of so little. */
const PETTY = 100;
const petty = ({ price, worth }: Purchase): boolean => price - worth < PETTY;

/** Whoever bought a copy for one, or for no more than it sells for, was not taken in. */
function fairCopy(purchase: Purchase): Partial<DealTier> | false {
  const { price, worth, doubted, hoped } = purchase;
  if (price > worth) {
    const [name, seal] = petty(purchase) ? ['😕 买贵', '买贵'] : ['💸 溢价血亏', '血亏'];
    return (
      !!doubted && tier(name, seal, 'down', hoped ? '押它是真的，没押中。' : '当仿品收的，价还是给高了。')
    );
  }
  return tier('🏺 仿品', '仿品', 'neutral', doubted ? '当仿品收的，价也合适。' : '是件仿品，好在没赔钱。');
}

const cheapCopy = (purchase: Purchase): Partial<DealTier> | false =>
  fairCopy(purchase) || (purchase.worth > purchase.price / 2 && { tierSub: '是件仿品，好在还卖得回大半。' });

/** Fakes by the price paid, from this sum on. */
export const FAKE_TIERS: readonly (readonly [from: number, tier: DealTier])[] = [
  [8000, tier('💀 大血亏', '大血亏', 'down', '花大价钱收了件新仿，肠子都悔青了。', cheapCopy)],
  [2500, tier('😱 血亏·打眼', '打眼', 'down', '上手才知是赝品，亏大了。', cheapCopy)],
  [0, tier('⚠ 打眼', '打眼', 'down', '东西不对路，权当交学费。', fairCopy)],
];

/** Genuine pieces by the price as a share of what they sell for, up to this share. */
export const GENUINE_TIERS: readonly (readonly [upTo: number, tier: DealTier])[] = [
  [
    0.32,
    tier(
      '🎉 大捡漏',
      '大捡漏',
      'up',
      '这价连零头都不到，纯纯捡了大漏！',
      ({ price, worth }) => price > worth / 10 && { tierSub: '不到出货价的三分之一，捡了大漏！' },
    ),
  ],
  [0.6, tier('😀 捡漏', '捡漏', 'up', '低于出货价收进，稳赚。')],
  [1, tier('🙂 公道', '公道', 'neutral', '价格不高于出货估价，不亏。')],
  [1.08, tier('🤏 小亏', '小亏', 'down', '略高于出货价，小有浮亏，认了。')],
  [
    1.35,
    tier(
      '😕 买贵',
      '买贵',
      'down',
      '明显高于出货价，肉疼。',
      (purchase) => petty(purchase) && { tierSub: '比出货价贵了点，钱不多。' },
    ),
  ],
  [
    Infinity,
    tier(
      '💸 溢价血亏',
      '血亏',
      'down',
      '狠狠当了回冤大头。',
      (purchase) => petty(purchase) && tier('😕 买贵', '买贵', 'down', '买贵了，好在钱不多。'),
    ),
  ],
];
