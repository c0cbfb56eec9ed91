import { _cName, _friendOf } from '../appraisal/requirements';
import { chance, pick, randInt } from '../core/chance';
import { newId } from '../core/ids';
import { earn, fmtMoney } from '../core/money';
import { itemUseRefusal } from '../items/busy';
import type { Item } from '../items/item';
import { addMerit } from '../items/price/reputation';
import { meritOf } from '../items/price/standing';
import { findInWarehouse, leaveWarehouse } from '../items/stock';
import { feedbackModal } from '../page/feedback';
import { toast } from '../page/toast';
import { CONTACTS } from '../people/contacts.table';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { game } from '../record/state';
import type { Bounty } from './fields';

/** Counts every commission down by a week and drops those that have expired. */
export function tickBounties(): void {
  const record = game();
  for (const bounty of record.bounties) {
    bounty.days--;
    if (bounty.days <= 0) pushLog('委托', `${_cName(bounty.cId)}的委托过期了，人家有些失望。`);
  }
  record.bounties = record.bounties.filter(({ days }) => days > 0);
}

/** The categories that a contact without a preferred one may ask for. */
const DEFAULT_CATEGORIES = ['瓷器', '字画', '玉器', '钱币', '杂项'];

/** May add a commission from a friend. The higher the shop's merit, the more often, and the more at a time. */
export function maybeSpawnBounty(): void {
  const record = game();
  const merit = meritOf(record);
  if (record.bounties.length >= 2 + Math.min(2, Math.floor(merit / 5))) return;
  if (!chance(0.4 + Math.min(0.35, merit * 0.025))) return;
  const cId = pick(Object.keys(CONTACTS)) as string;
  const friend = _friendOf(cId);
  if (friend < 1) return;
  const own = CONTACTS[cId]?.cat.filter((cat) => cat !== '通用') ?? [];
  const cat = pick(own.length ? own : DEFAULT_CATEGORIES) as string;
  const days = randInt(4, 8);
  record.bounties.push({ id: newId('b'), cId, cat, days, prem: 0.15 + 0.05 * friend });
  pushLog(
    '委托',
    `${_cName(cId)}托你留意一件真品「${cat}」，肯出高于市价的价钱收购（限 ${days} 周内，具体多少交付时再谈）。`,
  );
}

/** What a contact pays for this item. */
function payout({ reward, prem = 0.15 }: Bounty, { trueValue, buy }: Item): number {
  return Math.max(500, Math.round(reward ?? (trueValue || buy || 500) * (1 + prem)));
}

/** Added to the result when the shop's merit reaches this value. */
const MERIT_MILESTONE_TEXTS: Record<number, string> = {
  3: ' 名声渐起，体面人家开始主动托你办事。',
  6: ' 口碑在外，偶有藏家重托找上门。',
  10: ' 你已是圈里挂了号的「能人」，委托源源不断。',
};

/** Delivers an item to the contact who commissioned one like it. */
export function fulfillBounty(bountyId: string, itemId: string): void {
  const record = game();
  const bounty = record.bounties.find(({ id }) => id === bountyId);
  const item = findInWarehouse(itemId);
  if (!bounty || !item) return;
  const refusal =
    itemUseRefusal(item, '交付委托') ||
    ((item.cat !== bounty.cat || !item.authentic) && '委托要求该品类的真品');
  if (refusal) {
    toast(refusal);
    return;
  }
  const { cId } = bounty;
  const name = _cName(cId);
  const sum = payout(bounty, item);
  const paid = fmtMoney(sum);
  earn(record, sum);
  record.totalProfit += sum;
  record.stats.bounty++;
  const closer = _friendOf(cId) < (CONTACTS[cId]?.maxFriend ?? 0);
  if (closer) record.contacts[cId] = { ...record.contacts[cId], friend: _friendOf(cId) + 1 };
  const merit = addMerit(record, 1);
  pushLog(
    '委托',
    `交付「${item.name}」完成${name}的委托，得酬金${paid}。${closer ? '（交情 +1）' : ''} 口碑 ${merit}。`,
  );
  leaveWarehouse(record, item);
  record.bounties = record.bounties.filter((other) => other !== bounty);
  settled();
  progressChecks();
  feedbackModal(
    '🤝 委托达成',
    <>
      完成{name}的委托，交付「<b>{item.name}</b>」，藏家按估值溢价收购，得 <b>{paid}</b>。
      {closer && (
        <>
          {' '}
          与<b>{name}</b>的交情 +1。
        </>
      )}{' '}
      口碑 +1（当前 <b>{merit}</b>）。{MERIT_MILESTONE_TEXTS[merit]}
    </>,
  );
}
