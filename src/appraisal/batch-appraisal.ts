import type { Item, Verdict } from '../items/item';
import { revealItem } from '../items/make';
import { toast } from '../page/toast';
import { CONTACTS } from '../people/contacts.table';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { befriendedExperts, createVerdict, judges, tagOf } from './experts';
import {
  addMasterAppraiserVerdict,
  MASTER_APPRAISER_ID,
  masterAppraiserReadingsLeft,
  masterAppraiserVerdictOf,
  masterAppraiserWeeklyLimit,
} from './master';

/**
 * Has the master appraiser read as many warehouse items as this week allows (unless `batchSun` is off), then every
 * befriended expert judge the appraised ones of the right category. Skips locked items and those already judged.
 */
export function batchContactAppraise(): void {
  const record = game();
  const sunIncluded = record.batchSun !== false;
  const experts = befriendedExperts();
  if (!experts.length && !(sunIncluded && masterAppraiserReadingsLeft())) {
    toast(nobody(sunIncluded));
    return;
  }
  const unlocked = record.inv.filter(({ locked }) => !locked);
  const count = { tags: 0, good: 0, endorsed: 0, bySun: 0 };
  const book = (item: Item, { kind, name }: Verdict) => {
    count.tags++;
    if (kind !== 'good') return;
    count.good++;
    if (item.endorsedBy) return;
    item.endorsedBy = name;
    count.endorsed++;
  };

  if (sunIncluded) {
    const unread = unlocked.filter((item) => !masterAppraiserVerdictOf(item));
    const queue = [...unread.filter(({ known }) => !known), ...unread.filter(({ known }) => known)];
    for (const item of queue.slice(0, masterAppraiserReadingsLeft())) {
      book(revealItem(item), addMasterAppraiserVerdict(item));
      record.sunUses++;
      count.bySun++;
    }
  }
  for (const item of unlocked.filter(({ known }) => known)) {
    for (const expert of experts) {
      if (!judges(expert, item.cat || item.type.cat) || tagOf(item, expert.id)) continue;
      const verdict = createVerdict(expert, item);
      item.tags = [...(item.tags ?? []), verdict];
      book(item, verdict);
    }
  }

  if (!count.tags) {
    toast('没有可评估的物件（未鉴 / 锁定 / 已评估 / 品类不对口的都跳过了）');
    return;
  }
  const { tags, good, endorsed, bySun } = count;
  const result = `落签 ${tags} 张（好评 ${good} / 差评 ${tags - good}），题跋 ${endorsed} 件`;
  pushLog('评估', `一键请行家过眼：${result}${bySun ? `，其中孙掌眼八维全鉴 ${bySun} 件` : ''}。`);
  toast(
    `评估完成：${result}${bySun ? `；孙掌眼过眼 ${bySun} 件（本周剩 ${masterAppraiserReadingsLeft()} 次）` : ''}`,
  );
  settled();
}

/** The message for when there is no expert to ask. */
function nobody(sunIncluded: boolean): string {
  if (!sunIncluded) return '你已在人脉页把孙掌眼排除出一键评估，且眼下没有别的行家可请——去他卡片上把开关打开';
  if (!masterAppraiserWeeklyLimit()) return '还没有可请的评估行家，先去人脉结识吧';
  return `${CONTACTS[MASTER_APPRAISER_ID]?.name}本周 ${masterAppraiserWeeklyLimit()} 次已掌满，其他行家还没结识——下周再来`;
}
