import { fmtPercent } from '../core/figures';
import { type Fanfare, upgradeFanfare } from '../page/fanfare';
import { Portrait } from '../page/parts';
import { CONTACTS, type Contact } from '../people/contacts.table';
import { pushLog } from '../record/journal';
import { state } from '../record/state';
import { contactPortrait } from './contact-portrait';
import { FRIEND_MAX_STORY } from './friend-stories.table';

/** The benefits of a friendship at this level. */
function worth({ appr, sellBonus, sellMul, blackSafe }: Contact, level: number): Fanfare['rows'] {
  if (appr?.dim === '年代') return [['每周免费掌眼', `${level} 次`]];
  if (appr) {
    return [
      [`「${appr.cat}」类卖价`, `+${5 * level}%`],
      ['每周可请掌眼', `${level} 次`],
    ];
  }
  if (sellBonus) return [['拍卖卖价加成', `+${fmtPercent(sellBonus * (1 + (level - 1) * 0.1))}`]];
  if (sellMul) return [['对口品类行情', `×${sellMul}`]];
  if (blackSafe) return [['被查概率', `−${fmtPercent(blackSafe)}`]];
  return [['交情等级', `Lv.${level}`]];
}

/** Celebrates a new friendship level. */
export function friendFanfare(cid: string): void {
  const contact = CONTACTS[cid];
  const bond = state?.contacts?.[cid];
  if (!contact || !bond) return;
  const level = bond.friend || 0;
  const max = contact.maxFriend || 3;
  const closest = level >= max;
  const portrait = contactPortrait(cid);
  upgradeFanfare({
    title: closest ? '交情 · 至交' : '交情进阶',
    icon: contact.icon || '❖',
    crest: portrait && <Portrait src={portrait} name={contact.name} />,
    lv: level,
    lvMax: max,
    name: `${contact.name}（${contact.title}）`,
    rows: worth(contact, level),
    story: closest ? FRIEND_MAX_STORY[cid] : undefined,
    storyTitle: `你与${contact.name}`,
    tier: level >= Math.max(4, max - 2) ? 'big' : undefined,
  });
  if (closest) pushLog('人脉', `与${contact.name}的交情已至${max}级（至交）。`);
}
