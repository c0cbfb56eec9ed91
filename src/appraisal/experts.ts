import { pick } from '../core/chance';
import { softLabel } from '../items/condition';
import type { Item, Verdict } from '../items/item';
import { toast } from '../page/toast';
import { CONTACTS, type Contact, type Expertise } from '../people/contacts.table';
import { changed, settled } from '../record/changed';
import { recordOp } from '../record/record-op';
import { game } from '../record/state';
import { scanApprNodes } from './appr-view';
import { contactApprMod } from './expertmod';
import { MASTER_APPRAISER_ID, readWithMasterAppraiser } from './master';
import { apprSession } from './session';

export type Expert = Contact & { id: string; appr: Expertise };

const friendship = (id: string): number => game().contacts[id]?.friend || 0;

/** The befriended category experts, in the order of `CONTACTS`. */
export const befriendedExperts = (): Expert[] =>
  Object.entries(CONTACTS).flatMap(([id, contact]) =>
    contact.appr?.soft && friendship(id) >= 1 ? { ...contact, appr: contact.appr, id } : [],
  );

/** Whether an expert judges this category; some judge all of them (通用). */
export const judges = ({ appr }: Expert, cat: string): boolean => appr.cat === '通用' || appr.cat === cat;

/** An expert's verdict among the item's tags. */
export const tagOf = ({ tags }: Item, id: string): Verdict | undefined =>
  tags?.find((tag): tag is Verdict => typeof tag === 'object' && tag.by === id);

/** Creates an expert's verdict on an item, with one of the expert's phrases. */
export function createVerdict({ id, name, appr }: Expert, item: Item): Verdict {
  const mod = contactApprMod(item, friendship(id), item.authentic);
  const [kind, words] = mod > 0 ? (['good', appr.good] as const) : (['bad', appr.bad] as const);
  return { by: id, name, soft: appr.soft, kind, label: pick(words ?? []), mod };
}

/** Asks a befriended expert, or the master appraiser, about the current item. */
export function appraiseContact(id: string): void {
  if (id === MASTER_APPRAISER_ID) {
    readWithMasterAppraiser();
    return;
  }
  const expert = befriendedExperts().find((friend) => friend.id === id);
  const session = apprSession();
  if (!expert || !session || session.clueUsed[`c_${id}`]) return;
  session.clueUsed[`c_${id}`] = true;
  const { item } = session;
  const { name, appr } = expert;
  if (!judges(expert, item.type.cat)) {
    toast(`${name}：专看${appr.cat}的${softLabel(appr)}，这（${item.type.cat}）不归我，凭感觉拿不准。`);
    changed();
    return;
  }
  const verdict = createVerdict(expert, item);
  session.soft ??= {};
  session.soft[appr.soft ?? ''] = {
    seen: true,
    real: verdict.kind === 'good',
    rel: 0.9,
    who: name,
    label: softLabel(appr),
  };
  const old = tagOf(item, id);
  if (!old) item.tags = [...(item.tags ?? []), verdict];
  // The first verdict on a fake stays: otherwise players could ask again until it is good.
  else if (item.authentic) Object.assign(old, verdict);
  recordOp('appraiseContact');
  settled();
  scanApprNodes();
}

/** Why an expert won't endorse the current item; undefined if nothing prevents it. */
function refusal(id: string): string | undefined {
  const session = apprSession();
  const { name = '', appr } = CONTACTS[id] ?? {};
  if (!session?.whAppr) return '题跋背书须在库房掌眼时进行（须先拥有此物）。';
  if (!session.item.known) return '题跋须先经孙掌柜掌眼确认，真伪未定无从落笔。';
  if (!session.soft?.[appr?.soft ?? '']?.real) return `${name}还没看过这件的韵味（或认为火气重），不好落笔。`;
  if (session.endorsed) return `已请 ${session.endorsed} 题跋背书，无须重复。`;
}

/** Asks an expert who liked the item under inspection to endorse it. */
export function endorseItem(id: string): void {
  const session = apprSession();
  if (friendship(id) < 1 || !session) return;
  const refused = refusal(id);
  if (refused) {
    toast(refused);
    return;
  }
  const { name = '' } = CONTACTS[id] ?? {};
  session.endorsed = name;
  session.item.endorsedBy = name;
  toast(`请${name}题跋背书：落得一行鉴藏印，日后出货身价倍增（溢价约 +15%）。`);
  changed();
}
