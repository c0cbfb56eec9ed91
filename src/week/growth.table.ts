import { AUCTION_VENUES } from '../channels/auction-venues.table';
import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import { loanForTrade, loanIsIdle, weeklyInterest } from '../economy/loan-terms';
import { sumToGrow } from '../economy/running-costs';
import { visitorsGained } from '../economy/week';
import { friendLift } from '../items/price/modifiers';
import { isRealWorld, rwG } from '../money/realworld';
import { CONTACTS } from '../people/contacts.table';
import type { GameState } from '../record/state';
import { SHOP_LEVELS, SHOP_NEED_REP } from '../shop/shop-levels.table';

/** A way in which the business can grow. */
interface GrowthStep {
  /** It would pay, and the player hasn't taken it yet. */
  ahead: (save: GameState) => boolean;
  /** The reputation and the purse that it takes to gain by it. */
  rep: (save: GameState) => number;
  sum: (save: GameState) => number;
  /** It begins with a piece to sell. */
  sells?: true;
  /** It helps a purse that is almost empty. */
  eases?: true;
  /** What he does then, and what it brings. */
  deed: (save: GameState) => string;
}

const nextLevel = ({ shopLv }: GameState) => SHOP_LEVELS[shopLv || 1];

function sumOfNext(save: GameState): number {
  const next = nextLevel(save);
  return next ? sumToGrow(next) : 0;
}

const AUCTIONEER = 'wang';

const giftTo = (id: string): number => CONTACTS[id]?.gift ?? 0;

const VISITORS = ['', '，客人多一位', '，客人多两位'];

/**
 * The steps in the order in which they pay. Only those stand here with which simulated shops were richer in the end
 * than without: whoever changes one looks at `npm run simulate` first.
 */
export const GROWTH_STEPS: readonly GrowthStep[] = [
  {
    ahead: (save) => save.day > 1 && loanForTrade(save) > 0,
    rep: () => 0,
    sum: () => 0,
    eases: true,
    deed: (save) => {
      const loan = loanForTrade(save);
      return `能到「经营」账房借 ${fmtMoney(loan)}，分几件进货，周息 ${fmtMoney(weeklyInterest(loan))}：${isRealWorld() ? '本钱足，收得多' : '本钱足，长得快一倍'}`;
    },
  },
  {
    ahead: loanIsIdle,
    rep: () => 0,
    sum: () => 0,
    deed: ({ debt }) =>
      `能还清钱庄的 ${fmtMoney(debt)}：进货的本钱够了，一周省 ${fmtMoney(weeklyInterest())}`,
  },
  {
    // In the real world only the evening sale pays more than the counter, and it asks for a name.
    ahead: ({ stats, consign, rep }) => !stats.auction && !consign.length && (!isRealWorld() || rep >= 20),
    rep: () => 0,
    sum: () => 0,
    sells: true,
    deed: () => '能送拍，哪件划算，仓库里写着',
  },
  {
    // In the regular economy shops with this friend own two to three times as much after twenty weeks. In the real world
    // he costs more than he brings.
    ahead: ({ contacts }) => !isRealWorld() && !contacts[AUCTIONEER]?.friend,
    rep: () => 0,
    sum: () => 1.5 * giftTo(AUCTIONEER),
    deed: () => {
      const lift = fmtPercent(friendLift({ cat: '杂项' }, AUCTIONEER, 1));
      return `能去「人脉」结交王经理，送礼 ${fmtMoney(giftTo(AUCTIONEER))}：柜上、拍场都多卖 ${lift}`;
    },
  },
  {
    ahead: ({ live }) => !live.stats.sessions,
    rep: () => 10,
    sum: () => rwG('liveGate', 10_000),
    sells: true,
    deed: () => `能直播带货，比柜上多卖${isRealWorld() ? '一成半' : '两三成'}`,
  },
  {
    ahead: (save) => save.rep < AUCTION_VENUES.night.repReq && save.cash < sumOfNext(save),
    rep: () => AUCTION_VENUES.night.repReq,
    sum: () => 0,
    deed: () => `能送夜场，好货比柜上多卖${isRealWorld() ? '三成' : '一倍'}`,
  },
  {
    ahead: (save) => !!nextLevel(save),
    rep: (save) => SHOP_NEED_REP[nextLevel(save)?.lv ?? 0] ?? 0,
    sum: sumOfNext,
    deed: (save) => {
      const next = nextLevel(save);
      if (!next) return '';
      const more = VISITORS[visitorsGained(next)] ?? '';
      const kept = fmtMoney(sumToGrow(next) - next.cost);
      return `该扩店了（店价 ${fmtMoney(next.cost)}，留 ${kept} 进货交租）${more}`;
    },
  },
];
