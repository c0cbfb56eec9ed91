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

/** Settles the clue of a seller whose object was bought; answers its story. A swindler's clue pays only when he is sent away. */
export function resolvePurchaseClue(customer: Customer): string | null {
  const clue = openClueOf(customer);
  if (!clue || clue.kind === 'trap') return null;
  const found = clue.kind === 'goods' ? rumorGoodsReward(clue) : '';
  resolveClue(clue);
  return `👁 **传闻应验**：${clue.payoff ?? ''}${found}`;
}

/** Settles the clue of a swindler whom the player sends away. */
export function resolveTrapClue(customer: Customer): void {
  const clue = customer.trap ? openClueOf(customer) : null;
  if (!clue) return;
  if (clue.repGain) addRep(game(), clue.repGain);
  bumpRumorCount('trickBusted');
  rumorPayoff(clue);
}
