import {
  asksForGenuine,
  asksTooLittle,
  fellToCopy,
  genuineAsk,
  ifReal,
  isSuspicious,
  middleOf,
  shareAsked,
} from '../../appraisal/estimate';
import type { SelfVerdict } from '../../appraisal/fields';
import { ageRead } from '../../appraisal/readings';
import { COUNTED } from '../../core/figures';
import { fmtMoney, fmtRange } from '../../core/money';
import type { Tone } from '../../items/item';
import { isRealWorld } from '../../money/realworld';
import { game } from '../../record/state';
import type { Customer } from '../customer';
import { searchAwaiting } from '../deal/rumor-payoff';
import { toldOf } from '../pronouns';
import { mayMove } from './haggle';
import { claimOf, followsRumor, gaveHimselfAway, hasOnePrice, ownWordOf } from './mechanisms';
import { visiblePrice } from './prices';
import { loanToBuy, stakeLimit, stakesTooMuch } from './purse';
import { customerInitNegoV183 } from './session';

/** A word to the player; a bad one warns him off. */
export interface Advice {
  text: string;
  bad?: boolean;
  /** How likely a doubted piece is genuine all the same. */
  genuine?: number;
}

const fine = (text: string): Advice => ({ text });
const bad = (text: string): Advice => ({ text, bad: true });

/** By what was read of the age. */
type ByAge = Record<Tone | 'unread', Advice | null>;

// The figures below were counted over some hundred thousand sellers.

/**
 * Of pieces for which a genuine one's price is asked, how many are genuine to one copy before the eye has its say: by
 * what is asked, as a share of what such a seller asks for a genuine one.
 */
const BY_ASK = {
  regular: [
    [0.08, 3],
    [0.1, 5],
    [0.125, 8],
    [0.15, 11],
    [0.22, 15],
    [0.35, 27],
    [0.45, 60],
    [Infinity, 120],
  ],
  realWorld: [
    [0.55, 6],
    [0.6, 12],
    [0.7, 23],
    [0.8, 54],
    [Infinity, 150],
  ],
} as const;

/** What the age adds to that. */
const BY_AGE: Record<Tone | 'unread', readonly [told: string, times: number]> = {
  good: ['，年代又到代', 2.4],
  mid: ['', 1],
  bad: ['，年代却看着新', 0.5],
  unread: ['', 1],
};

/** The better the eye that doubts it, the rarer it is genuine. */
function doubted(age: Tone | 'unread', verdict: SelfVerdict, asked: number): Advice {
  const { rel } = verdict;
  const share = shareAsked(verdict, asked);
  const [, genuine] = BY_ASK[isRealWorld() ? 'realWorld' : 'regular'].find(([upTo]) => share <= upTo) ?? [
    0, 1,
  ];
  const [told, times] = BY_AGE[age];
  const odds = (genuine * times * (1 - rel)) / rel;
  const ofTen = Math.floor((10 * odds) / (1 + odds));
  const real = odds >= 19 ? '几乎都' : `十件里${COUNTED[ofTen]}件`;
  return {
    text: `印说仿，要的却是真品价${told}：${real}是真的。`,
    bad: ofTen < 5,
    genuine: odds / (1 + odds),
  };
}

/** What a named guest brings is flawless, also the copies: there the age tells more than the seal. */
const GUESTS: Record<'real' | 'fake', ByAge> = {
  real: {
    good: null,
    mid: bad('年代看着「后仿」：贵客的货，这样的十件里两件是仿的。'),
    bad: bad('年代看着新：贵客的货，这样的一半是仿的。'),
    unread: bad('年代没验：贵客的货也有仿的，就差在这一处。'),
  },
  fake: {
    good: fine('印说仿，年代到代：贵客的货看年代，多半是真的。'),
    mid: bad('印说仿，年代「后仿」：贵客的货，这样的真假各半。'),
    bad: bad('印说仿，年代也看着新：多半真是仿的，送客。'),
    unread: bad('印说仿，年代没验：贵客的货，就差在这一处。'),
  },
};

const FELL = '要的是真品价，一谈却塌到底：是仿的，送客。';

/** Whom a rumour brings, he sells a genuine piece well below its worth. */
const tooDearForRumor = (verdict: SelfVerdict, price: number): boolean => price > ifReal(verdict) * 0.75;

/** How many are copies of what is asked so far below a genuine one's least price. */
function copiesBelow(share: number): string {
  if (share < (isRealWorld() ? 0.78 : 0.5)) return '几乎都';
  if (isRealWorld()) return '十件里八件';
  return share < 0.8 ? '十件里九件' : '十件里六七件';
}

/** What tells besides the player's eye whether the piece is genuine: the seller himself, what led him here, price and age. */
export function besideTheEye(customer: Customer): Advice | null {
  const { selfVerdict, arch, special, item, dims } = customer;
  if (!selfVerdict || item.fixedSell) return null;
  const { guessReal } = selfVerdict;
  const own = ownWordOf(arch);
  // Whoever parts with what he can't make out himself asks for it as he takes it to be.
  const asHeSees = !own?.copies && isRealWorld();
  if (own && !asHeSees) return { text: toldOf(customer, own.beside(guessReal)), bad: !guessReal };
  if (searchAwaiting(customer)) return fine('论堆卖的，图的是里头藏着的：多半不亏，有时翻出大漏。');
  if (followsRumor(customer)) {
    if (gaveHimselfAway(customer, visiblePrice(customer)))
      return bad('传闻引来的，价一谈就塌：这样的都是局，送客。');
    // Whoever was talked to and held his price is no swindler.
    if (customer.counter && tooDearForRumor(selfVerdict, customer.counter))
      return bad(
        guessReal
          ? '传闻引来的，不该这么贵：买了多半要亏，送客。'
          : '传闻引来的，印说仿，价又不低：买了多半要亏，送客。',
      );
    if (customer.counter) return guessReal ? null : fine('传闻引来的，价没塌，印却说仿：真假各半。');
    return bad(`传闻引来的，${guessReal ? '三件里一件是仿的' : '印说仿，真假各半'}：先谈，价一塌便是局。`);
  }
  const age = ageRead(dims) ?? 'unread';
  if (special) return GUESTS[guessReal ? 'real' : 'fake'][age];
  if (guessReal) return null;
  const asked = selfVerdict.asked ?? customer.ask;
  if (!asksForGenuine(customer)) {
    const least = genuineAsk(selfVerdict);
    if (!least) return bad('多半真是仿的，送客。');
    return bad(
      asked < least
        ? `要价太低：真品开价少有低过 ${fmtMoney(least)} 的。${copiesBelow(asked / least)}是仿的，送客。`
        : `印说仿，要价又偏低：${isRealWorld() ? '多半真是仿的' : '真假各半'}，送客。`,
    );
  }
  return fellToCopy(customer, visiblePrice(customer)) ? bad(FELL) : doubted(age, selfVerdict, asked);
}

/** Who sells a copy may be caught, and a small gain isn't worth the fine. */
const WORTH_A_COPY = 1000;

/** What speaks against a piece that seems genuine; once its price has proved fair it almost always is, all the same. */
function evenSo(customer: Customer): string {
  if (customer.item.fixedSell) return '';
  if (followsRumor(customer)) return '传闻引来的，价没塌：十件里近九件是真的，输得起就收。';
  const own = ownWordOf(customer.arch);
  if (own) return own.beside(true);
  const against = claimOf(customer.arch) ?? (ageRead(customer.dims) === 'bad' ? '年代看着新' : '');
  return against && `${against}，价却对：这样的，十件里九件是真的，能收。`;
}

/** What to do where the price can be paid, but takes too much of the purse. */
function tooMuch(customer: Customer): string {
  const price = visiblePrice(customer);
  if (price > game().cash || !stakesTooMuch(customer)) return '';
  const loan = loanToBuy(price);
  return loan
    ? `本钱薄：账房能借 ${fmtMoney(loan)}，客人等着。`
    : `本钱薄：最多出 ${fmtMoney(stakeLimit())}，不成就送客。`;
}

/** From this share of the purse on an even chance is a bet that a shop may not survive. */
const BET = 0.4;

/** A word on how much of the purse would ride on a doubtful piece, where its seller's price is no proof. */
function bet(customer: Customer): string {
  const share = visiblePrice(customer) / game().cash;
  if (!(customer.special || followsRumor(customer)) || share < BET || share > 1) return '';
  return `押上${COUNTED[Math.floor(share * 10)]}成本钱，输不起就送客。`;
}

/** What to do about the price, beside what the player makes of the piece. */
export function adviceOn(customer: Customer, verdict: SelfVerdict): Advice {
  const { text, ...advice } = weigh(customer, verdict);
  return { text: toldOf(customer, text), ...advice };
}

function weigh(customer: Customer, verdict: SelfVerdict): Advice {
  const { guessReal, estLow, estHigh, ifGenuine } = verdict;
  const price = visiblePrice(customer);
  const copyPays = !guessReal && price >= WORTH_A_COPY && price < estLow * 0.85;
  if (copyPays && !customer.special && !searchAwaiting(customer))
    return fine('就当仿品卖，也不止这个价：能收。');
  // Whom a rumour brings, or who can't tell himself, asks little also for a genuine piece.
  const asksByLooks = !followsRumor(customer) && !searchAwaiting(customer) && !ownWordOf(customer.arch);
  if (asksByLooks && isSuspicious(customer, price))
    return bad(
      asksTooLittle(customer, 'surely')
        ? '价低得出奇：这样的几乎都是仿的，送客。'
        : asksTooLittle(customer, 'mostly')
          ? '开口太低，估价也跟着低了：这样的多半是仿的，送客。'
          : FELL,
    );
  const open = mayMove(customer, customerInitNegoV183(customer));
  const beside = besideTheEye(customer);
  if (beside && !(guessReal && ownWordOf(customer.arch))) {
    // A named guest's doubtful piece may be worth the risk; what it could bring decides.
    const mayPay = customer.special && !guessReal && ageRead(customer.dims) !== 'bad';
    if ((beside.bad && !mayPay) || !ifGenuine || searchAwaiting(customer)) return beside;
    const { low, high } = ifGenuine;
    // In the real world a genuine one mostly brings hardly more than it costs.
    const thin = isRealWorld() && !customer.special && price >= low ? '，利薄' : '';
    const brings = `真的${price > high ? '也只' : ''}能卖 ${fmtRange(low, high)}${thin}。`;
    // Where there are copies among them, the genuine ones have to pay for those.
    const { genuine = 1 } = beside;
    const loses = !open && genuine < 0.95 && (genuine * (low + high)) / 2 < price * (isRealWorld() ? 1 : 0.9);
    const then = open ? '' : loses ? '连仿的算上要亏，送客。' : tooMuch(customer) || bet(customer);
    return { ...beside, text: beside.text + brings + then, bad: beside.bad || loses };
  }
  const dear = price > estHigh;
  // Most sellers leave themselves room until somebody has put a condition to them; then they ask what it is worth.
  if (open) return fine(dear ? '高过你的估价：先谈，再还价。' : '头一口价多半还能松：先谈，再还价。');
  const firm = hasOnePrice(customer.arch);
  if (dear) return fine(firm ? '高过你的估价，又不还价：送客。' : '高过你的估价：还不下来就送客。');
  const place = price < estLow ? '价比估价还低' : '价在估价里头';
  if (price > game().cash) return bad(`${place}，可本钱不够。`);
  const short = tooMuch(customer);
  if (short) return bad(`${place}，可${short}`);
  if (price > middleOf(verdict))
    return fine(
      isRealWorld()
        ? '价过了估价的当中：十件里三四件要亏，赚也薄。'
        : '价过了估价的当中：柜上一半要亏，送拍才划算。',
    );
  const even = evenSo(customer);
  if (even) return fine(even);
  if (customer.special && price < estLow / 2)
    return fine('贵客的货品相无缺，要价却不管品相：他不再松口就收，多半大赚。');
  // Many a genuine piece there sells a little above what was paid, even where the estimate promises less.
  const inTheEnd = isRealWorld() ? '十件里九件有点薄利' : '长远不亏';
  return fine(`${place}：${firm ? '' : '他不再松口就'}能收，${inTheEnd}。`);
}
