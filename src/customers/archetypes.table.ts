import { chance, clamp, rand, random } from '../core/chance';
import { fmtMoney } from '../core/money';
import { dimStateTone } from '../items/condition';
import { DIMS } from '../items/dims.table';
import { addFullRep } from '../items/price/standing';
import { game } from '../record/state';
import { always, fromRep, fromWeek, never, type Weight } from './arrive/weight';
import { customerEvidenceV183 } from './bargain/evidence';
import {
  assumedValue,
  keepUsualPrices,
  meanOf,
  pair,
  priceAsReal,
  times,
  valueIfGenuine,
} from './bargain/first-price';
import type { GeneralPersona, Persona } from './bargain/personas.table';
import { type Band, reserveFloor, scalePrices, setReserveAndAsk, visiblePrice } from './bargain/prices';
import { mechMetaOf, once, purchases, tell, type Way } from './bargain/way';

/** An archetype: a kind of seller. Its texts are in `late/sellers/`. */
interface Row {
  /** Shown to the player, used as key for the texts, and stored in saves. Must never change. */
  tag: string;
  /** Subtitle under the seller's name. */
  title: string;
  /** The items are of unclear origin. */
  risky?: true;
  /** A shop manager with `softHeart` pays this seller more. */
  needy?: true;
  weight: Weight;
  prices: Prices;
  /** How the seller bargains: an own persona, or the key of a shared one. */
  persona: GeneralPersona | Persona;
  /** The archetype's own pricing rules. */
  way: Way;
}

interface Prices {
  /** Highest ask, as a multiple of the item value that the reputation allows (`repItemCap`). */
  budget: number;
  /** The ask as a multiple of the reserve, and the reserve as a share of the item's value. */
  markup: Band;
  reserve: Band;
  /** How much closer to the market price the reserve is in the real-world economy. */
  nearer?: number;
}

// Parameters of the pricing rules: first by the name of the rules, then by archetype.

const CUST_MECH_V205 = {
  /** The price drops after every refused offer. */
  decay: { drop: [0.8, 0.88] },
  /** The reserve is rolled again after every refused offer. */
  rethrow: { lo: 0.35, hi: 1.9 },
  /** Adds a repair fee, which the `rapport` move removes. */
  split: { fee: [0.2, 0.4] },
  /** Sometimes invents an earlier, higher bid, which the `evidence` move exposes. */
  retell: { lieP: 0.35, lieMul: [1.6, 2.4] },
  /** Gets cheaper with every visit. */
  lineage: { per: 0.08, cap: 0.35 },
  /** Adds a premium for box and papers, which the `cash` move removes. */
  bundle: { add: [0.25, 0.35] },
  /** Sells copies as copies; now and then one of them is genuine. */
  forge: { trueP: 0.15, ask: [0.12, 0.25] },
  /** The price rises after every refused offer, supposedly because of another buyer. */
  inflate: { up: [1.12, 1.16] },
  wholesale: { fakeP: 0.5, ask: [0.25, 0.5] },
} as const;

const CUST_MECH_V212 = {
  急售客: { drop: [0.9, 0.95], lastK: 0.62 },
  行家客: { walkP: 0.85 },
  大藏家: { up: [1.2, 1.4], down: [0.65, 0.75] },
  黑市客: { buy: [0.5, 0.65] },
  生手客: { eff: 1 },
  继承客: { rapportCut: 0.4, evEff: 0.12 },
  暴发户: { walkRatio: 0.4, near: 0.9 },
  掮客: { upstream: [0.72, 0.86], add: [1.15, 1.35] },
  华侨客: { cyc: [0.8, 1.4], period: 6 },
  学生藏友: { ghost: [1.02, 1.06], cashCut: 0.35 },
  云游道人: { lo: [0.42, 0.58], mid: [0.62, 0.85], hi: [0.88, 0.99], noHaggle: 0.95 },
  托儿: { up: [1.08, 1.14] },
} as const;

const CUST_MECH_V217 = {
  捡漏客: { step: 0.08, floor: 0.6 },
  典当客: { k: [0.35, 0.5] },
  同行客: { low: 0.8, back: 1.05 },
  仿单客: { eviK: 0.3 },
  凑套客: { hit: [1.6, 1.8], miss: 0.65 },
  拍卖客: { k: [1.05, 1.25] },
  学徒客: { near: 0.9, allow: 0.8 },
  冷门客: { cond: 0.8, up: 1.3, down: 0.7 },
  藏拙客: { k: 0.78 },
  还债客: { k: [0.6, 0.72] },
  搬家客: { k: 0.85 },
  标本客: { k: [0.1, 0.18] },
  文管客: { part: 0.7 },
  回购客: { hit: [1.3, 1.6], miss: 0.55 },
  毛料客: { up: 1.3 },
  供养客: { hit: 1.4, miss: 0.6 },
  说书客: { rep: 2 },
  代购客: { k: 1.35 },
  比价客: { low: 0.9 },
  外行客: { up: 1.4 },
  时令客: { k: [0.85, 0.95, 1.05, 1.15] },
  限时候客: { turns: 2 },
  暗访客: { probe: 0.6 },
  迷信客: { hit: 1.35, miss: 0.85 },
  分手客: { k: 0.55, rep: -1 },
  跟风客: { k: [0.9, 1.1] },
} as const;

const terms = { ...CUST_MECH_V205, ...CUST_MECH_V212, ...CUST_MECH_V217 };

/** A gambler's new prices: the reserve is between a third and nearly twice the item's value. */
function rollGamblerPrices(worth: number) {
  const psych = Math.max(30, Math.round(worth * rand(terms.rethrow.lo, terms.rethrow.hi)));
  return { psych, ask: Math.max(psych + 1, Math.round(psych * rand(1.15, 1.7))) };
}

/**
 * All archetypes, in the order in which they start to appear; the weighted random draw depends on this order. Texts
 * that `way` adds to the bargain's history are used for men and women, so they never contain 他. They say 开口价 for the
 * ask, since the counter-offer may already be lower.
 */
export const ARCHETYPES = {
  normal: {
    tag: '普通客',
    title: '街坊常客，闲钱换物件',
    weight: always(3),
    prices: { budget: 1, markup: [3, 4.2], reserve: [0.8, 0.92] },
    persona: 'relation',
    way: {
      kind: 'market',
      quote({ reference }) {
        const paid = purchases().slice(-5);
        if (paid.length < 3) return {};
        const heard = Math.round(meanOf(paid.map(({ price }) => price)) * rand(0.8, 1));
        const reserve = clamp(heard, Math.round(reference * 0.45), Math.round(reference * 0.95));
        return pair(reserve, rand(2.6, 3.6));
      },
    },
  },
  urgent: {
    tag: '急售客',
    title: '手头紧，急着变现',
    needy: true,
    weight: always(1.1),
    prices: { budget: 0.7, markup: [2, 3], reserve: [0.52, 0.68], nearer: -0.055 },
    persona: 'time',
    way: {
      kind: 'rush',
      round(customer, session) {
        const { drop, lastK } = terms.急售客;
        const floor = reserveFloor(customer.psych);
        const lastChance = session.turns === session.maxTurns - 1;
        if (!lastChance || !once(customer, 'rushDone')) {
          scalePrices(customer, drop, floor);
          return;
        }
        const psych = Math.max(floor, Math.round(customer.psych * lastK));
        setReserveAndAsk(customer, psych, psych * 1.18);
        tell(session, '让利', `看了看钟，开口价一下落到${fmtMoney(customer.ask)}。`);
      },
    },
  },
  expert: {
    tag: '行家客',
    title: '同行走货，开口就是行情',
    weight: always(1),
    prices: { budget: 1.5, markup: [1.2, 1.6], reserve: [0.88, 0.96], nearer: 0.045 },
    persona: 'expert',
    way: {
      kind: 'standing',
      fit: { cash: 0.7 },
      offer: ({ psych }, price) =>
        price < psych * terms.行家客.walkP
          ? { leave: '他摇了摇头：「这个数离东西太远，没必要再谈下去。」' }
          : null,
    },
  },
  rookie: {
    tag: '生手客',
    title: '头一回出手，心里没底',
    needy: true,
    weight: always(1.2),
    prices: { budget: 0.8, markup: [5, 8], reserve: [0.6, 0.78] },
    persona: 'relation',
    way: {
      kind: 'open',
      fit: { cash: terms.生手客.eff, evidence: terms.生手客.eff, rapport: terms.生手客.eff },
    },
  },
  heir: {
    tag: '继承客',
    title: '遗物出让，舍不得又得过日子',
    needy: true,
    weight: always(1),
    prices: { budget: 1.1, markup: [3.5, 5.5], reserve: [0.68, 0.86] },
    persona: 'emotion',
    way: {
      kind: 'memory',
      fit: { evidence: terms.继承客.evEff },
      move(customer, { move, askBefore, psych }) {
        if (move !== 'rapport' || !once(customer, 'memDone')) return null;
        const cut = Math.round((askBefore - psych) * terms.继承客.rapportCut);
        return { askDelta: -cut, note: '你提起老人，那头沉默了一会儿，点了点头。' };
      },
    },
  },
  broker: {
    tag: '掮客',
    title: '替人跑腿赚差价，场面见得多',
    weight: always(0.9),
    prices: { budget: 1.7, markup: [2.4, 3.2], reserve: [0.84, 0.94], nearer: 0.025 },
    persona: 'trade',
    way: {
      kind: 'commission',
      quote({ reference }) {
        const { upstream, add } = terms.掮客;
        const base = Math.max(31, Math.round(reference * rand(...upstream)));
        return { ...pair(base * rand(...add), rand(1.6, 2.4)), meta: { base } };
      },
      move(customer, { move, askBefore }) {
        const { base = 0 } = mechMetaOf(customer);
        if (move !== 'evidence' || base <= 0) return null;
        const note = '上家的进价被你说了出来，中间那道加价不好再要。';
        return { askDelta: Math.min(0, Math.round(base) - askBefore), note };
      },
    },
  },
  student: {
    tag: '学生藏友',
    title: '学生玩收藏，学费还压着',
    needy: true,
    weight: always(1),
    prices: { budget: 0.6, markup: [2.2, 3.2], reserve: [0.58, 0.74] },
    persona: 'relation',
    way: {
      kind: 'ghost',
      move(customer, { move, askBefore, psych }) {
        if (move !== 'cash' || !once(customer, 'cashDone')) return null;
        const cut = Math.round((askBefore - psych) * terms.学生藏友.cashCut);
        return { askDelta: -cut, note: '现钱正好够交学费，让得干脆。' };
      },
      round(customer, session) {
        if (mechMetaOf(customer).cashDone) return;
        scalePrices(customer, terms.学生藏友.ghost);
        tell(session, '变卦', `又看了一眼东西，开口价改到${fmtMoney(customer.ask)}。`);
      },
    },
  },
  kin: {
    tag: '故人之后',
    title: '祖上与贵号有旧，认这份情',
    weight: always(0.7),
    prices: { budget: 1.2, markup: [3, 4.4], reserve: [0.72, 0.88], nearer: -0.02 },
    persona: { turns: 4, patience: 92, eff: { cash: 0.5, evidence: 0.5, rapport: 1 } },
    way: {
      kind: 'lineage',
      quote({ psych, ask, person }) {
        const { per, cap } = terms.lineage;
        const off = Math.min(cap, ((person?.visits || 1) - 1) * per);
        if (off <= 0) return {};
        return {
          psych: Math.max(30, Math.round(psych * (1 - off))),
          ask: Math.max(31, Math.round(ask * (1 - off))),
        };
      },
    },
  },
  tycoon: {
    tag: '暴发户',
    title: '钱来得快，图个面子',
    weight: fromRep(12, 0.7),
    prices: { budget: 2, markup: [3, 4.5], reserve: [0.9, 0.99] },
    persona: 'face',
    way: {
      kind: 'vanity',
      offer(customer, price) {
        const { walkRatio, near } = terms.暴发户;
        const { ask, psych } = customer;
        if (price < ask * walkRatio) return { leave: '他觉得被下了面子，把东西一卷就走。' };
        if (price >= psych || price < psych * near || !once(customer, 'vanDone')) return null;
        return { psych: price, note: '见你出得大方，顺势松了口，说这叫给你面子。' };
      },
    },
  },
  daoist: {
    tag: '云游道人',
    title: '云游挂单，讲缘不讲价',
    weight: fromRep(12, 0.6),
    prices: { budget: 1.1, markup: [3, 6], reserve: [0.6, 0.96] },
    persona: 'emotion',
    way: {
      kind: 'fate',
      quote({ reference }) {
        const { lo, mid, hi } = terms.云游道人;
        const fate = random();
        const band: Band = fate < 0.2 ? lo : fate > 0.85 ? hi : mid;
        return pair(reference * rand(...band), rand(1.6, 2.6));
      },
      offer(customer, price) {
        const taken = price >= visiblePrice(customer) || price >= customer.psych;
        const generous = price >= customer.ask * terms.云游道人.noHaggle;
        if (!taken || !generous || !once(customer, 'fateDone')) return null;
        return { fate: true, note: '见你不还价，念了声善，留下一份缘法。（声望 +3）' };
      },
    },
  },
  overseas: {
    tag: '华侨客',
    title: '南洋归来，认货不认人',
    weight: (now) => (now.knows('lin') ? 1 : now.rep >= 25 ? 0.7 : 0),
    prices: { budget: 2.8, markup: [2.6, 4], reserve: [0.72, 0.92] },
    persona: 'expert',
    way: {
      kind: 'float',
      quote({ psych, ask }) {
        const { cyc, period } = terms.华侨客;
        const [low, high] = cyc;
        const tide = low + (high - low) * ((Math.sin(game().day / period) + 1) / 2);
        const k = clamp(tide * rand(0.95, 1.05), low, high);
        return { psych: Math.round(psych * k), ask: Math.round(ask * k) };
      },
    },
  },
  collector: {
    tag: '大藏家',
    title: '老藏家出手，只挑识货人',
    weight: (now) => (now.knows('wang') ? 1.4 : 0),
    prices: { budget: 3.4, markup: [1.8, 2.4], reserve: [0.8, 0.94] },
    persona: 'expert',
    way: {
      kind: 'premium',
      // Asks more for a flawless item, and less for a flawed one.
      quote({ item, psych, ask }) {
        const { up, down } = terms.大藏家;
        const tones = DIMS.map((dim) => dimStateTone(dim, item.dims?.[dim]?.trueState));
        const flawless = tones.filter((tone) => tone === 'good').length >= 6;
        const k = tones.includes('bad') ? rand(...down) : flawless ? rand(...up) : 1;
        return { psych: Math.round(psych * k), ask: Math.round(ask * k) };
      },
    },
  },
  black: {
    tag: '黑市客',
    title: '来路不干净，话少手快',
    risky: true,
    weight: (now) => (now.week < 6 ? 0 : now.knows('ma') ? 0.65 : 0.18),
    prices: { budget: 1.5, markup: [1.5, 2.2], reserve: [0.45, 0.62] },
    persona: 'time',
    way: {
      kind: 'hot',
      quote: (quote) => pair(valueIfGenuine(quote) * rand(...terms.黑市客.buy), rand(1.4, 2)),
    },
  },
  scammer: {
    tag: '托儿',
    title: '街坊常客，闲钱换物件',
    weight: never,
    prices: { budget: 0.9, markup: [6, 10], reserve: [0.95, 0.99] },
    persona: 'relation',
    way: {
      kind: 'bait',
      fit: { cash: 0.25, rapport: 0.25 },
      move: (_, { move }) =>
        move === 'evidence' ? { bail: true, note: '把戏被你当面戳穿，卷起东西就要溜。' } : null,
      round(customer, session) {
        scalePrices(customer, terms.托儿.up);
        tell(session, '喊价', `出去打了个电话，回来把开口价抬到${fmtMoney(customer.ask)}。`);
      },
    },
  },
  scrapper: {
    tag: '旧货佬',
    title: '论堆收来的，自己也没看透',
    weight: fromWeek(6, 0.85),
    prices: { budget: 1, markup: [1.6, 2.4], reserve: [0.5, 0.72], nearer: -0.035 },
    persona: { turns: 3, patience: 66, eff: { cash: 0.8, evidence: 0.6, rapport: 0.3 } },
    way: {
      kind: 'wholesale',
      forceAuth: () => (chance(terms.wholesale.fakeP) ? false : null),
      quote: (quote) => priceAsReal(quote, terms.wholesale.ask, [0.7, 0.88]),
    },
  },
  bargain: {
    tag: '捡漏客',
    title: '专挑便宜，越谈越想压一档',
    weight: fromWeek(6, 0.7),
    prices: { budget: 0.7, markup: [2.4, 3.2], reserve: [0.62, 0.78] },
    persona: { turns: 3, patience: 66, eff: { cash: 0.9, evidence: 0.6, rapport: 0.8 } },
    way: {
      kind: 'ladder',
      quote(quote) {
        const { step, floor } = terms.捡漏客;
        return times(quote, Math.max(floor, 1 - step * Math.min(8, purchases().length)));
      },
    },
  },
  layman: {
    tag: '外行客',
    title: '完全不懂行，话术对他没用',
    weight: fromWeek(6, 0.6),
    prices: { budget: 0.8, markup: [4, 6.5], reserve: [0.8, 0.92] },
    persona: { turns: 3, patience: 58, eff: { cash: 1, evidence: 0.2, rapport: 0.3 } },
    way: {
      kind: 'layman',
      quote: ({ psych, ask }) => ({
        psych: Math.max(31, psych),
        ask: Math.max(32, Math.round(ask * terms.外行客.up)),
      }),
      fit: { cash: 0.15, evidence: 0.15, rapport: 0.15 },
    },
  },
  framer: {
    tag: '装裱客',
    title: '连盒带架，报价里含修缮',
    weight: fromWeek(7, 0.8),
    prices: { budget: 1.1, markup: [2.8, 3.6], reserve: [0.82, 0.92] },
    persona: { turns: 3, patience: 74, eff: { cash: 0.3, evidence: 0.25, rapport: 1 } },
    way: {
      kind: 'split',
      quote({ ask }) {
        const fee = Math.max(10, Math.round(ask * rand(...terms.split.fee)));
        return { ask: Math.round(ask) + fee, meta: { fee } };
      },
      move(customer, { move }) {
        const { fee } = mechMetaOf(customer);
        if (move !== 'rapport' || !fee || !once(customer, 'feeWaived')) return null;
        return { askDelta: -fee, note: '听得舒心，修补配装的那笔工钱免了。' };
      },
    },
  },
  pawn: {
    tag: '典当客',
    title: '死当一口价，没有商量余地',
    weight: fromWeek(7, 0.55),
    prices: { budget: 1.3, markup: [1.1, 1.3], reserve: [0.35, 0.5], nearer: -0.04 },
    persona: { turns: 2, patience: 48, eff: { cash: 1, evidence: 0.2, rapport: 0.2 } },
    way: {
      kind: 'dead',
      quote: (quote) => pair(assumedValue(quote) * rand(...terms.典当客.k), 1.15),
      fit: { cash: 1, evidence: 0.25, rapport: 0.25 },
    },
  },
  moving: {
    tag: '搬家客',
    title: '楼下还停着车，只认现钱',
    weight: fromWeek(7, 0.55),
    prices: { budget: 0.9, markup: [1.8, 2.4], reserve: [0.58, 0.7], nearer: -0.04 },
    persona: { turns: 2, patience: 56, eff: { cash: 1, evidence: 0.2, rapport: 0.2 } },
    way: {
      kind: 'moving',
      quote: (quote) => times(quote, terms.搬家客.k),
      fit: { cash: 1, evidence: 0.2, rapport: 0.2 },
    },
  },
  peer: {
    tag: '同行客',
    title: '懂行讲规矩，压太狠他反而不干',
    weight: fromWeek(8, 0.65),
    prices: { budget: 1.3, markup: [1.6, 2.2], reserve: [0.82, 0.92] },
    persona: { turns: 3, patience: 76, eff: { cash: 0.4, evidence: 1, rapport: 0.6 } },
    way: {
      kind: 'peerUp',
      offer(customer, price) {
        const { low, back } = terms.同行客;
        if (price >= customer.psych * low || !once(customer, 'peerDone')) return null;
        const note = '说你压价坏了行里规矩，又往上找补了一点人情。';
        return { psych: Math.round(customer.psych * back), note };
      },
    },
  },
  debt: {
    tag: '还债客',
    title: '只为填一个数，够数立刻成交',
    weight: fromWeek(8, 0.55),
    prices: { budget: 0.8, markup: [1.2, 1.5], reserve: [0.6, 0.72], nearer: -0.055 },
    persona: { turns: 2, patience: 52, eff: { cash: 1, evidence: 0.2, rapport: 0.3 } },
    way: {
      kind: 'debt',
      quote: (quote) => pair(valueIfGenuine(quote) * rand(...terms.还债客.k), 1.12),
    },
  },
  gambler: {
    tag: '赌徒客',
    title: '赌性重，价钱一天三变',
    weight: fromWeek(9, 0.85),
    prices: { budget: 1.5, markup: [2.2, 3.2], reserve: [0.55, 0.9] },
    persona: { turns: 4, patience: 62, eff: { cash: 0.5, evidence: 0.35, rapport: 0.7 } },
    way: {
      kind: 'rethrow',
      quote: ({ reference }) => ({ ...rollGamblerPrices(reference), meta: { ref: Math.round(reference) } }),
      round(customer, session) {
        const before = customer.psych;
        const { psych, ask } = rollGamblerPrices(mechMetaOf(customer).ref ?? before);
        setReserveAndAsk(customer, psych, ask);
        const than = psych < before ? '低' : '高';
        tell(session, '变卦', `手指在柜上码了一圈牌，开口价换成${fmtMoney(ask)}，比刚才${than}。`);
      },
    },
  },
  invoice: {
    tag: '仿单客',
    title: '照单报价，白纸黑字不好改',
    weight: fromWeek(9, 0.6),
    prices: { budget: 1.1, markup: [2.6, 3.4], reserve: [0.78, 0.88] },
    persona: { turns: 3, patience: 70, eff: { cash: 0.3, evidence: 1, rapport: 0.3 } },
    way: {
      kind: 'invoice',
      move(customer, { move, askBefore, psych }) {
        if (move !== 'evidence' || !once(customer, 'eviDone')) return null;
        const cut = Math.round((askBefore - psych) * terms.仿单客.eviK);
        return { askDelta: -cut, note: '旧单子跟东西对不上，只好承认单子是供货那边开的。' };
      },
    },
  },
  follower: {
    tag: '跟风客',
    title: '跟着你上一单的价钱走',
    weight: fromWeek(9, 0.55),
    prices: { budget: 1.3, markup: [2, 2.8], reserve: [0.72, 0.86] },
    persona: { turns: 3, patience: 64, eff: { cash: 0.8, evidence: 0.6, rapport: 0.7 } },
    way: {
      kind: 'follow',
      // The price depends on how the shop's last purchases compare with what was asked.
      quote({ psych }) {
        const last = purchases().slice(-5);
        if (!last.length) return {};
        const shares = last.map(({ price, ask }) => clamp(price / Math.max(1, ask || price), 0.75, 1.15));
        return pair(psych * meanOf(shares) * rand(...terms.跟风客.k), 2.2);
      },
    },
  },
  suite: {
    tag: '凑套客',
    title: '正在凑一套，对口味的肯出大价',
    weight: fromWeek(10, 0.6),
    prices: { budget: 1.3, markup: [2, 3], reserve: [0.7, 0.92] },
    persona: { turns: 3, patience: 74, eff: { cash: 0.8, evidence: 0.8, rapport: 0.9 } },
    way: {
      kind: 'suite',
      quote(quote) {
        const { hit, miss } = terms.凑套客;
        const wanted = ['瓷器', '字画', '玉器', '钱币'].includes(quote.item.type.cat);
        return times(quote, wanted ? rand(...hit) : miss);
      },
    },
  },
  humble: {
    tag: '藏拙客',
    title: '怕露富，捧他反而谈不下去',
    weight: fromWeek(10, 0.55),
    prices: { budget: 1.9, markup: [2.2, 3], reserve: [0.7, 0.84] },
    persona: { turns: 3, patience: 64, eff: { cash: 0.7, evidence: 1, rapport: 0.5 } },
    way: {
      kind: 'humble',
      quote: (quote) => times(quote, terms.藏拙客.k),
      fit: { cash: 0.5, evidence: 0.5, rapport: 0.5 },
    },
  },
  narrator: {
    tag: '转述客',
    title: '张口就是别人出过的价',
    weight: fromWeek(11, 0.8),
    prices: { budget: 1.1, markup: [2.6, 3.8], reserve: [0.75, 0.88] },
    persona: { turns: 3, patience: 70, eff: { cash: 0.3, evidence: 1, rapport: 0.3 } },
    way: {
      kind: 'retell',
      quote({ ask }) {
        const lie = chance(terms.retell.lieP);
        return { ask: lie ? Math.round(ask * rand(...terms.retell.lieMul)) : ask, meta: { lie } };
      },
      move(customer, { move, psych, askBefore }) {
        const notes = mechMetaOf(customer);
        if (move !== 'evidence' || !notes.lie) return null;
        notes.lie = false;
        const honest = Math.max(psych + 1, Math.round(psych * 1.12));
        return { askDelta: Math.min(0, honest - askBefore), note: '出过高价的那位买主，原来谁也没见过。' };
      },
    },
  },
  setter: {
    tag: '套装客',
    title: '器不离盒，盒不离证',
    weight: fromWeek(11, 0.7),
    prices: { budget: 1.3, markup: [3.2, 4.2], reserve: [0.85, 0.95] },
    persona: { turns: 3, patience: 76, eff: { cash: 1, evidence: 0.4, rapport: 0.5 } },
    way: {
      kind: 'bundle',
      quote({ psych, ask }) {
        const add = Math.max(10, Math.round(psych * rand(...terms.bundle.add)));
        return { ask: Math.round(ask) + add, meta: { add } };
      },
      move(customer, { move }) {
        const { add } = mechMetaOf(customer);
        if (move !== 'cash' || !add || !once(customer, 'addWaived')) return null;
        return { askDelta: -add, note: '见了现钱，附带那几样不再另算钱。' };
      },
    },
  },
  auction: {
    tag: '拍卖客',
    title: '心里有杆秤，价锚着拍场的落槌价',
    weight: fromWeek(11, 0.55),
    prices: { budget: 2.6, markup: [1.5, 2], reserve: [0.85, 0.95], nearer: 0.03 },
    persona: { turns: 3, patience: 78, eff: { cash: 0.9, evidence: 0.5, rapport: 0.4 } },
    way: {
      kind: 'hammer',
      quote(quote) {
        const hammer = Math.max(31, Math.round(assumedValue(quote) * rand(...terms.拍卖客.k)));
        return { psych: Math.max(31, Math.round(hammer * 0.82)), ask: hammer };
      },
    },
  },
  compare: {
    tag: '比价客',
    title: '已在别处比过价，报太低他反而起疑',
    weight: fromWeek(11, 0.6),
    prices: { budget: 1.1, markup: [2.2, 3], reserve: [0.76, 0.88] },
    persona: { turns: 3, patience: 68, eff: { cash: 0.7, evidence: 0.9, rapport: 0.5 } },
    way: {
      kind: 'compare',
      offer: ({ psych }, price) =>
        price < psych * terms.比价客.low
          ? { leave: '他反倒起了疑心：「这么便宜……别是真有什么问题吧？算了，我不敢要。」' }
          : null,
    },
  },
  apprentice: {
    tag: '学徒客',
    title: '替师父看货，价有硬杠，得请示',
    weight: fromWeek(12, 0.65),
    prices: { budget: 0.6, markup: [2.8, 3.6], reserve: [0.72, 0.86] },
    persona: { turns: 4, patience: 62, eff: { cash: 0.6, evidence: 0.8, rapport: 0.9 } },
    way: {
      kind: 'askMaster',
      offer(customer, price) {
        const { near, allow } = terms.学徒客;
        const { psych } = customer;
        if (price >= psych || price < psych * near || !once(customer, 'asked')) return null;
        return { psych: Math.round(psych * allow), note: '借电话问过师父，得了准话：可以卖。' };
      },
    },
  },
  season: {
    tag: '时令客',
    title: '随节气走动，价跟着时候变',
    weight: fromWeek(12, 0.55),
    prices: { budget: 1.3, markup: [2.4, 3.6], reserve: [0.65, 0.9] },
    persona: { turns: 3, patience: 66, eff: { cash: 0.8, evidence: 0.7, rapport: 0.7 } },
    way: {
      kind: 'season',
      quote: (quote) => times(quote, terms.时令客.k[(Math.max(1, game().day) - 1) % 4] as number),
    },
  },
  wanted: {
    tag: '亡命客',
    title: '惹了麻烦，只想连夜脱手',
    weight: fromWeek(13, 0.75),
    prices: { budget: 1.4, markup: [5, 7], reserve: [0.6, 0.78] },
    persona: { turns: 2, patience: 46, eff: { cash: 1, evidence: 0.3, rapport: 0.4 } },
    way: {
      kind: 'decay',
      round(customer, session) {
        scalePrices(customer, terms.decay.drop);
        tell(session, '让利', `又朝门口看了一眼，开口价落到${fmtMoney(customer.ask)}。`);
      },
    },
  },
  niche: {
    tag: '冷门客',
    title: '专收没人要的，毛病货反而肯出价',
    weight: fromWeek(13, 0.55),
    prices: { budget: 1, markup: [2, 2.8], reserve: [0.55, 0.75] },
    persona: { turns: 3, patience: 60, eff: { cash: 0.9, evidence: 0.7, rapport: 0.5 } },
    way: {
      kind: 'cheapPick',
      quote(quote) {
        const { cond, up, down } = terms.冷门客;
        return times(quote, (quote.item.cond ?? 1) < cond ? up : down);
      },
    },
  },
  firm: {
    tag: '守价客',
    title: '一口价挂在那儿，不随谈价动',
    weight: fromWeek(13, 0.55),
    prices: { budget: 1.2, markup: [1.3, 1.7], reserve: [0.86, 0.94], nearer: 0.04 },
    persona: { turns: 3, patience: 72, eff: { cash: 0.5, evidence: 0.5, rapport: 0.5 } },
    // The only special rule is the fixed price: it equals the reserve, and no condition move changes it.
    way: { kind: 'firm', onePrice: true },
  },
  specimen: {
    tag: '标本客',
    title: '专收仿品做标本，真东西他反而不要',
    weight: fromWeek(14, 0.45),
    prices: { budget: 1.1, markup: [1.1, 1.4], reserve: [0.1, 0.18] },
    persona: { turns: 2, patience: 50, eff: { cash: 1, evidence: 0.7, rapport: 0.2 } },
    way: {
      kind: 'specimen',
      quote: (quote) => (quote.authentic ? {} : pair(assumedValue(quote) * rand(...terms.标本客.k), 1.2)),
    },
  },
  feint: {
    tag: '暗访客',
    title: '先报低价试探，看你深浅',
    weight: fromWeek(14, 0.6),
    prices: { budget: 1.2, markup: [1.2, 1.6], reserve: [0.72, 0.88] },
    persona: { turns: 3, patience: 68, eff: { cash: 0.5, evidence: 1, rapport: 0.5 } },
    way: {
      kind: 'feint',
      quote({ psych, ask }) {
        const reserve = Math.max(31, psych);
        const probe = Math.max(reserve + 1, Math.round((reserve + ask) * terms.暗访客.probe));
        return { psych: reserve, ask: probe, meta: { real: ask } };
      },
      round(customer, session) {
        const { real } = mechMetaOf(customer);
        if (!real || !once(customer, 'feintDone')) return;
        customer.ask = Math.max(customer.psych + 1, Math.round(real));
        tell(session, '改口', `合上本子，开口价改成${fmtMoney(customer.ask)}。`);
      },
    },
  },
  patron: {
    tag: '捧场客',
    title: '身后有人抢，价随时会涨',
    weight: fromWeek(15, 0.7),
    prices: { budget: 1.2, markup: [2, 2.6], reserve: [0.7, 0.85] },
    persona: { turns: 3, patience: 84, eff: { cash: 0.9, evidence: 0.4, rapport: 0.6 } },
    way: {
      kind: 'inflate',
      quote: keepUsualPrices,
      round(customer, session) {
        scalePrices(customer, terms.inflate.up);
        tell(session, '喊价', `门外又进来一位要买的，开口价喊到${fmtMoney(customer.ask)}。`);
      },
    },
  },
  curator: {
    tag: '文管客',
    title: '替公家收，鉴定越全价越高',
    weight: fromWeek(15, 0.55),
    prices: { budget: 2.2, markup: [1.8, 2.4], reserve: [0.8, 0.92] },
    persona: { turns: 4, patience: 80, eff: { cash: 0.4, evidence: 1, rapport: 0.6 } },
    way: { kind: 'curator', quote: (quote) => times(quote, terms.文管客.part) },
  },
  inscription: {
    tag: '迷信客',
    title: '只认带款识字的东西',
    weight: fromWeek(15, 0.55),
    prices: { budget: 1.2, markup: [2.6, 3.8], reserve: [0.68, 0.88] },
    persona: { turns: 3, patience: 66, eff: { cash: 0.8, evidence: 0.8, rapport: 0.7 } },
    way: {
      kind: 'inscription',
      quote(quote) {
        const { hit, miss } = terms.迷信客;
        return times(quote, /[款铭题跋印]/.test(quote.item.type.name) ? hit : miss);
      },
    },
  },
  forger: {
    tag: '造假客',
    title: '自己做的高仿，明着卖',
    weight: fromWeek(16, 0.6),
    prices: { budget: 1, markup: [1.05, 1.4], reserve: [0.9, 0.98] },
    persona: { turns: 3, patience: 80, eff: { cash: 0.6, evidence: 0.8, rapport: 0.4 } },
    way: {
      kind: 'forge',
      forceAuth: () => chance(terms.forge.trueP),
      quote: (quote) => priceAsReal(quote, terms.forge.ask, [0.85, 0.95]),
    },
  },
  repatriate: {
    tag: '回购客',
    title: '专回购流出去的老东西，认品类',
    weight: fromWeek(16, 0.5),
    prices: { budget: 1.4, markup: [1.6, 2.2], reserve: [0.78, 0.95] },
    persona: { turns: 3, patience: 80, eff: { cash: 0.7, evidence: 0.8, rapport: 0.9 } },
    way: {
      kind: 'repat',
      quote(quote) {
        const { hit, miss } = terms.回购客;
        const wanted = ['瓷器', '字画', '玉器'].includes(quote.item.type.cat);
        return times(quote, wanted ? rand(...hit) : miss);
      },
    },
  },
  deadline: {
    tag: '限时候客',
    title: '只等两回合，谈不拢抬脚就走',
    weight: fromWeek(16, 0.5),
    prices: { budget: 1.1, markup: [2, 2.8], reserve: [0.6, 0.74] },
    persona: { turns: 2, patience: 46, eff: { cash: 1, evidence: 0.3, rapport: 0.3 } },
    way: {
      kind: 'deadline',
      round(customer, session) {
        if (session.turns < terms.限时候客.turns || !once(customer, 'timeUp')) return;
        customer.patience = 0;
        tell(session, '起身', '看了看表，站起身来：时间到，不等了。');
      },
    },
  },
  rough: {
    tag: '毛料客',
    title: '偏爱没看透的东西，验全了反倒减价',
    weight: fromWeek(17, 0.55),
    prices: { budget: 1.1, markup: [2.4, 3.4], reserve: [0.62, 0.82] },
    persona: { turns: 3, patience: 64, eff: { cash: 0.7, evidence: 0.9, rapport: 0.6 } },
    way: { kind: 'rough', quote: (quote) => times(quote, terms.毛料客.up) },
  },
  storyteller: {
    tag: '说书客',
    title: '嘴上没把门，做成了能替你扬名',
    weight: fromWeek(17, 0.6),
    prices: { budget: 1.2, markup: [2.6, 3.4], reserve: [0.74, 0.86] },
    persona: { turns: 4, patience: 70, eff: { cash: 0.6, evidence: 0.6, rapport: 1 } },
    way: {
      kind: 'fame',
      offer(customer, price) {
        if (price < customer.psych || !once(customer, 'fameDone')) return null;
        addFullRep(game(), terms.说书客.rep);
        return { note: '答应到茶馆里把今天这段说上三天。（声望 +2）' };
      },
    },
  },
  offering: {
    tag: '供养客',
    title: '为庙里请东西，只认那一类',
    weight: fromWeek(18, 0.45),
    prices: { budget: 2, markup: [2, 2.8], reserve: [0.72, 0.9] },
    persona: { turns: 3, patience: 76, eff: { cash: 0.9, evidence: 0.4, rapport: 1 } },
    way: {
      kind: 'offering',
      quote(quote) {
        const { hit, miss } = terms.供养客;
        return times(quote, /佛|观音|香炉|法器|供|塔|经/.test(quote.item.type.name) ? hit : miss);
      },
    },
  },
  agent: {
    tag: '代购客',
    title: '替人代买，只敢要真东西',
    weight: fromWeek(18, 0.5),
    prices: { budget: 1.4, markup: [1.5, 2], reserve: [0.88, 0.96] },
    persona: { turns: 2, patience: 74, eff: { cash: 0.8, evidence: 1, rapport: 0.4 } },
    way: {
      kind: 'agent',
      quote: (quote) => (quote.authentic ? times(quote, terms.代购客.k) : {}),
      offer: (customer, _, { actionUsed }) =>
        actionUsed === 'evidence' && customerEvidenceV183(customer).length >= 2
          ? { leave: '你指出了几处疑点，他说要带回去与货主核实，暂不成交。' }
          : null,
    },
  },
  scholar: {
    tag: '考据客',
    title: '只认器物本身，不认钱',
    weight: fromWeek(19, 0.65),
    prices: { budget: 2.2, markup: [6, 9], reserve: [0.88, 0.97] },
    persona: { turns: 4, patience: 88, eff: { cash: 0.1, evidence: 1, rapport: 0.1 } },
    way: {
      kind: 'evidenceOnly',
      quote: keepUsualPrices,
      move(_, { move, psych, askBefore, faults }) {
        if (move !== 'evidence' || faults.length < 2) return null;
        const proven = Math.max(psych + 1, Math.round(psych * 1.05));
        const note = `${faults.length}处凭据一一对上，前面的价作废。`;
        return { askDelta: Math.min(0, proven - askBefore), note };
      },
    },
  },
  divorce: {
    tag: '分手客',
    title: '分东西分到这一件，只想赶紧了结',
    weight: fromWeek(19, 0.45),
    prices: { budget: 0.9, markup: [1.6, 2.2], reserve: [0.5, 0.62] },
    persona: { turns: 2, patience: 48, eff: { cash: 1, evidence: 0.4, rapport: 0.2 } },
    way: {
      kind: 'divorce',
      quote: (quote) => times(quote, terms.分手客.k),
      offer(customer, price) {
        if (price < customer.psych || !once(customer, 'divDone')) return null;
        addFullRep(game(), terms.分手客.rep);
        return { note: '钱刚收下，家里那位就追到街上吵了一场。（声望 −1）' };
      },
    },
  },
} as const satisfies Record<string, Row>;

export type ArchetypeId = keyof typeof ARCHETYPES;
export type ArchetypeTag = (typeof ARCHETYPES)[ArchetypeId]['tag'];
export type Archetype = Row & { tag: ArchetypeTag };

/** Maps every archetype to a value, keyed by tag. */
export const mapArchetypes = <T>(read: (archetype: Archetype) => T): Record<ArchetypeTag, T> =>
  Object.fromEntries(
    Object.values<Archetype>(ARCHETYPES).map((archetype) => [archetype.tag, read(archetype)]),
  ) as Record<ArchetypeTag, T>;
