import { fmtPercent } from '../core/figures';
import { friendLift } from '../items/price/modifiers';
import { carLentAt, seatOf } from '../money/cars';
import { type Fanfare, upgradeFanfare } from '../page/fanfare';
import { Portrait } from '../page/parts';
import { CONTACTS, type Contact } from '../people/contacts.table';
import { pushLog } from '../record/journal';
import { state } from '../record/state';
import { contactPortrait } from './contact-portrait';
import { FRIEND_MAX_STORY } from './friend-stories.table';

const RANK = '交情等级';

/** What a friendship at this level is worth. */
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
  return [[RANK, `Lv.${level}`]];
}

/** What that comes to over the counter, where other friends or the economy leave less of it. */
function atCounter(id: string, { cat, appr, sellBonus, sellMul }: Contact, level: number): Fanfare['rows'] {
  const promised = sellBonus
    ? sellBonus * (1 + (level - 1) * 0.1)
    : sellMul
      ? sellMul - 1
      : appr && appr.dim !== '年代'
        ? 0.05 * level
        : 0;
  const lift = promised && friendLift({ cat: cat[0] ?? '' }, id, level);
  return promised - lift > 0.01 ? [['眼下柜上多卖', `+${fmtPercent(lift)}`]] : [];
}

/** What the next gift to a contact brings, now and then; empty where no figure grows with it. */
export function friendGain(id: string, contact: Contact, level: number): string {
  const { cat, appr, sellBonus, sellMul, carBoss, blackSafe } = contact;
  if (blackSafe && level > 0) return '每周多销赃一次';
  if (carBoss) {
    const [now = 0, next = 0] = [level, level + 1].map((at) => seatOf(carLentAt(at)?.price ?? 0));
    const seat = `夜拍座席${next > now || !level ? '' : '仍是'}${'一二三四'[next - 1]}档`;
    return `借你「${carLentAt(level + 1)?.name}」，${seat}`;
  }
  if (sellBonus || sellMul || (appr && appr.dim !== '年代')) {
    const lift = friendLift({ cat: cat[0] ?? '' }, id, level + 1, level);
    return lift < 0.005 ? '' : `${sellBonus ? '样样东西' : cat.join('、')}多卖 ${fmtPercent(lift)}，柜台也算`;
  }
  const [what, next] = worth(contact, level + 1)?.[0] ?? [];
  const now = level > 0 && worth(contact, level)?.[0]?.[1];
  if (what === RANK || now === next) return '';
  return `${what} ${now ? `${now} → ` : ''}${next}`;
}

/** Celebrates a friendship that has grown by a level. */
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
    rows: [...(worth(contact, level) ?? []), ...(atCounter(cid, contact, level) ?? [])],
    story: closest ? FRIEND_MAX_STORY[cid] : undefined,
    storyTitle: `你与${contact.name}`,
    tier: level >= Math.max(4, max - 2) ? 'big' : undefined,
  });
  if (closest) pushLog('人脉', `与${contact.name}的交情已至${max}级（至交）。`);
}
