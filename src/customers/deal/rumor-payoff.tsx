import { fmtMoney } from '../../core/money';
import { type RumorClue, rumorEntry, rumorGoodsReward, type Search } from '../../economy/rumor-intel';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { addRep } from '../../items/price/reputation';
import { feedbackModal } from '../../page/feedback';
import { RichText } from '../../page/parts';
import { ResultCard } from '../../page/ResultCard';
import { pushLog } from '../../record/journal';
import { progressChecks } from '../../record/progress';
import { save } from '../../record/save';
import { game } from '../../record/state';
import type { Stats } from '../../record/stats.table';
import type { Customer } from '../customer';
import type { DealTier } from './deal-tiers.table';
import { dealTierOf, remarkOn } from './purchase';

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

function resolveClue({ payoff = '' }: RumorClue): void {
  const { rumorIntel } = game();
  if (rumorIntel) rumorIntel.resolved = true;
  bumpRumorCount('rumorSolved');
  pushLog('传闻', `👁 火眼金睛！上周传闻应验：${payoff.split('\n')[0]}`);
}

/** The week's clue comes true, and its story is told. */
export function rumorPayoff(clue: RumorClue): void {
  resolveClue(clue);
  feedbackModal('👁 传闻应验', <RichText text={clue.payoff ?? ''} />);
  progressChecks('titles');
  save();
}

/** What a rumour brought to whoever bought from its seller: its story, and the find in a batch. */
export interface PaidClue {
  text: string;
  find?: NonNullable<Search['find']> & { grade: DealTier };
}

/** Settles the clue of a seller whose object was bought at this price. A swindler's clue pays only when he is sent away. */
export function clueOfPurchase(customer: Customer, price: number): PaidClue | null {
  const clue = openClueOf(customer);
  if (!clue || clue.kind === 'trap') return null;
  const { told, find } = clue.kind === 'goods' ? rumorGoodsReward(clue) : { told: '' };
  resolveClue(clue);
  return {
    text: `👁 **传闻应验**：${clue.payoff ?? ''}${told}`,
    find: find && { ...find, grade: dealTierOf(price + find.cost, find.item.trueValue, true) },
  };
}

interface FindProps {
  find: NonNullable<PaidClue['find']>;
  /** Where it lay, from whom, and what that cost. */
  batch: Item;
  seller: string;
  price: number;
}

/** The find in a batch: it is what the player bought the batch for. */
export const FindCard = ({ find: { item, cost, grade }, batch, seller, price }: FindProps) => (
  <ResultCard
    art={itemImg(item)}
    name={item.name}
    cat={item.cat}
    era={item.era}
    seal={grade.sealText}
    sealCls={grade.tierCls}
    rows={[
      { label: '成交价', value: fmtMoney(price) },
      { label: '翻检又花', value: fmtMoney(cost) },
      { label: '翻出·估值', value: fmtMoney(item.trueValue), cls: grade.tierCls === 'down' ? 'down' : 'up' },
    ]}
    barPct={((price + cost) / Math.max(item.trueValue, 1)) * 100}
    barDown={grade.tierCls === 'down'}
    note={`从${seller}的一批「${batch.name}」（估值 ${fmtMoney(batch.genuineValue)}）里翻出。${remarkOn(grade, { price: price + cost, worth: item.trueValue })}`}
  />
);

/** Settles the clue of a swindler whom the player sends away. */
export function unmaskTrap(customer: Customer): void {
  const clue = customer.trap ? openClueOf(customer) : null;
  if (!clue) return;
  if (clue.repGain) addRep(game(), clue.repGain);
  bumpRumorCount('trickBusted');
  rumorPayoff(clue);
}
