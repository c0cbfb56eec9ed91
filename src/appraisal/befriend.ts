import { fmtMoney, pay } from '../core/money';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { CONTACTS, type Contact } from '../people/contacts.table';
import { changed, settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { recordOp } from '../record/record-op';
import { game } from '../record/state';
import { friendFanfare } from './friend-fanfare';
import { APPR_FRIEND_COST, FUNC_FRIEND_COST } from './friendship.table';

/** Price of the next friendship level. */
export function befriendCost({ gift, appr }: Contact, level: number): number {
  if (level < 1) return Math.round(gift);
  return (appr ? APPR_FRIEND_COST : FUNC_FRIEND_COST)[level - 1] ?? 0;
}

/** Buys a gift for a contact, which raises the friendship by one level. */
export function befriend(id: string): void {
  const record = game();
  const contact = CONTACTS[id];
  const bond = record.contacts[id];
  if (!contact || !bond) return;
  const { name, title, method, maxFriend } = contact;
  if (bond.friend >= maxFriend) {
    toast('已情同手足');
    return;
  }
  const price = befriendCost(contact, bond.friend);
  if (record.cash < price) {
    toast(`送礼需 ${fmtMoney(price)}，钱不够`);
    return;
  }
  pay(record, price);
  bond.friend++;
  SFX.befriend();
  recordOp('befriend');
  pushLog(
    '人脉',
    bond.friend === 1
      ? `你与${name}（${title}）结识，日后可「${method}」。`
      : `你与${name}交情更深了（${bond.friend}/${maxFriend}）。`,
  );
  settled();
  progressChecks('goals');
  friendFanfare(id);
}

/** Toggles whether batch appraisals use the master appraiser's weekly readings. */
export function toggleBatchSun(): void {
  const record = game();
  record.batchSun = record.batchSun === false;
  changed();
  toast(
    record.batchSun
      ? '🔍 一键评估：已带上孙掌眼，每周次数照常消耗'
      : '🚫 一键评估：已跳过孙掌眼，每周次数留给你手动掌眼',
  );
}
