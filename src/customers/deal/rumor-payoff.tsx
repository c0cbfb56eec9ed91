import { fmtMoney } from '../../core/money';
import { type RumorClue, rumorEntry, rumorGoodsReward, type Search } from '../../economy/rumor-intel';
import { cardOf } from '../../items/face';
import type { Item } from '../../items/item';
import { addRep } from '../../items/price/reputation';
import { itemSellPrice } from '../../items/price/sell-price';
import { isRealWorld } from '../../money/realworld';
import { feedbackModal } from '../../page/feedback';
import { RichText } from '../../page/parts';
import { ResultCard } from '../../page/ResultCard';
import { pushLog } from '../../record/journal';
import { progressChecks } from '../../record/progress';
import { save } from '../../record/save';
import { game } from '../../record/state';
import type { Stats } from '../../record/stats.table';
import type { Customer } from '../customer';
import { ofSeller } from '../pronouns';
import type { DealTier } from './deal-tiers.table';
import { dealTierOf } from './purchase';

/** Counts what the player made of rumours. */
export function bumpRumorCount(key: keyof Stats, n = 1): void {
  const { stats } = game();
  stats[key] = (Number(stats[key]) || 0) + n;
}

/** The clue that speaks of this seller, as long as it has not come true. */
function openClueOf({ rumorId }: Customer): RumorClue | null {
  const { rumorIntel } = game();
  if (!rumorId || rumorIntel?.id !== rumorId || rumorIntel.resolved) return null;
  return rumorEntry(rumorId);
}

function resolveClue({ payoff = '' }: RumorClue, remark = ''): void {
  const { rumorIntel } = game();
  if (rumorIntel) rumorIntel.resolved = true;
  bumpRumorCount('rumorSolved');
  pushLog('传闻', `👁 火眼金睛！上周传闻应验：${payoff.split('\n')[0]}${remark}`);
}

/** The week's clue comes true, and its story is told. */
export function rumorPayoff(clue: RumorClue): void {
  resolveClue(clue);
  feedbackModal('👁 传闻应验', <RichText text={clue.payoff ?? ''} />);
  progressChecks('titles');
  save();
}

/** What searching a batch costs: its price once more. */
export const searchCost = ({ cost = 50 }: RumorClue): number => cost;

/** The same of the batch that this seller offers; nothing where a purchase brings no search. */
export function searchAwaiting(customer: Customer): number | undefined {
  const clue = openClueOf(customer);
  return clue?.kind === 'goods' ? searchCost(clue) : undefined;
}

/** What a rumour brought to whoever bought from its seller: its story, and the find in a batch. */
export interface PaidClue {
  text: string;
  find?: NonNullable<Search['find']> & {
    /** What it sells for, and how good the deal was with the batch and the search. */
    worth: number;
    grade: DealTier;
  };
}

/**
 * Settles the clue of a seller whose object was bought at this price and sells for so much. A swindler's clue pays
 * only when he is sent away.
 */
export function clueOfPurchase(customer: Customer, price: number, estimate: number): PaidClue | null {
  const clue = openClueOf(customer);
  if (!clue || clue.kind === 'trap') return null;
  const { told, find } = clue.kind === 'goods' ? rumorGoodsReward(clue) : { told: '' };
  // The man came as foretold; the player must not take that for a word on his object.
  const remark =
    customer.item.authentic || clue.kind === 'goods' ? '' : '传闻说准了人，没说准东西：这件是仿的。';
  resolveClue(clue, remark);
  const worth = find ? itemSellPrice(find.item).price : 0;
  return {
    text: `👁 **传闻应验**：${clue.payoff ?? ''}${remark && `\n${remark}`}${told}`,
    find: find && {
      ...find,
      worth,
      grade: dealTierOf(price + find.cost, worth + estimate, true),
    },
  };
}

interface FindProps {
  find: NonNullable<PaidClue['find']>;
  /** Where it lay, from whom, what that cost and what it sells for. */
  batch: Item;
  seller: string;
  price: number;
  worth: number;
}

/** Nobody is a fool for trying his luck: counted over some thousand batches, so many bring less than they cost. */
const luckOfBatches = (): string => `论堆卖的，十回里亏${isRealWorld() ? '一两' : '三四'}回，这回碰上了。`;

/** The find in a batch: it is what the player bought the batch for. */
export const FindCard = ({ find, batch, seller, price, worth }: FindProps) => {
  const { item, cost, grade } = find;
  const spent = price + cost;
  const back = worth + find.worth;
  return (
    <ResultCard
      {...cardOf(item)}
      seal={grade.sealText}
      sealCls={grade.tierCls}
      rows={[
        { label: '成交价', value: fmtMoney(price) },
        { label: '翻检又花', value: fmtMoney(cost) },
        { label: '两样能卖', value: fmtMoney(back), cls: back < spent ? 'down' : 'up' },
      ]}
      barPct={(spent / Math.max(back, 1)) * 100}
      barDown={back < spent}
      note={`翻出的这件能卖 ${fmtMoney(find.worth)}，不鉴定也是这个价；${ofSeller(seller)}那批「${batch.name}」${batch.authentic ? '' : '是仿的，'}能卖 ${fmtMoney(worth)}。${back < spent ? luckOfBatches() : grade.tierSub}`}
    />
  );
};

/** Settles the clue of a swindler whom the player sends away. */
export function unmaskTrap(customer: Customer): void {
  const clue = customer.trap ? openClueOf(customer) : null;
  if (!clue) return;
  if (clue.repGain) addRep(game(), clue.repGain);
  bumpRumorCount('trickBusted');
  rumorPayoff(clue);
}
