import { addRep } from '../../items/price/reputation';
import { feedbackModal } from '../../page/feedback';
import { RichText } from '../../page/parts';
import { pushLog } from '../../record/journal';
import { progressChecks } from '../../record/progress';
import { save } from '../../record/save';
import { game } from '../../record/state';
import { bumpRumorCount, rumorEntry, rumorGoodsReward } from '../arrive/rumors';
import type { Customer } from '../customer';
import type { RumorClue } from '../late/clues.table';

/** The clue about this seller, unless it is already resolved. */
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

/** Resolves the week's clue and shows its story. */
export function rumorPayoff(clue: RumorClue): void {
  resolveClue(clue);
  feedbackModal('👁 传闻应验', <RichText text={clue.payoff ?? ''} />);
  progressChecks('titles');
  save();
}

/** Resolves a seller's clue after a purchase; returns its story. `trap` clues pay only if the seller is sent away. */
export function resolvePurchaseClue(customer: Customer): string | null {
  const clue = openClueOf(customer);
  if (!clue || clue.kind === 'trap') return null;
  const found = clue.kind === 'goods' ? rumorGoodsReward(clue) : '';
  resolveClue(clue);
  return `👁 **传闻应验**：${clue.payoff ?? ''}${found}`;
}

/** Resolves the clue about a swindler whom the player sends away. */
export function resolveTrapClue(customer: Customer): void {
  const clue = customer.trap ? openClueOf(customer) : null;
  if (!clue) return;
  if (clue.repGain) addRep(game(), clue.repGain);
  bumpRumorCount('trickBusted');
  rumorPayoff(clue);
}
