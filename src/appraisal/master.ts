import type { Item, Verdict } from '../items/item';
import { toast } from '../page/toast';
import { CONTACTS } from '../people/contacts.table';
import { settled } from '../record/changed';
import { recordOp } from '../record/record-op';
import { game } from '../record/state';
import { scanApprNodes } from './appr-view';
import { contactApprMod, dimToneStats, MASTER_APPRAISER_TAG } from './expertmod';
import { revealAll } from './readings';
import { apprSession } from './session';

export const MASTER_APPRAISER_ID = 'sun';

const masterAppraiserName = (): string => CONTACTS[MASTER_APPRAISER_ID]?.name ?? '';

/** Number of items that the master appraiser (孙掌眼) reads per week: the level of the friendship. */
export const masterAppraiserWeeklyLimit = (): number => game().contacts[MASTER_APPRAISER_ID]?.friend || 0;

export const masterAppraiserReadingsLeft = (): number =>
  Math.max(0, masterAppraiserWeeklyLimit() - game().sunUses);

/** The verdict tag that the master appraiser left on an item. */
export const masterAppraiserVerdictOf = ({ tags }: Item): Verdict | undefined =>
  tags?.find((tag): tag is Verdict => typeof tag === 'object' && tag.by === MASTER_APPRAISER_TAG);

/** Adds the master appraiser's verdict to the item's tags, or replaces an earlier one. */
export function addMasterAppraiserVerdict(item: Item): Verdict {
  const mod = contactApprMod(item, masterAppraiserWeeklyLimit(), item.authentic);
  const { score } = dimToneStats(item);
  const label =
    (score >= 5 && '老到·品相俱佳') ||
    (mod > 0 && '有老味儿') ||
    (score === 0 && '品相平平') ||
    (score <= -5 ? '火气重·品相差' : '火气偏重');
  const verdict: Verdict = {
    by: MASTER_APPRAISER_TAG,
    name: masterAppraiserName(),
    kind: mod > 0 ? 'good' : 'bad',
    label,
    mod,
  };
  const old = masterAppraiserVerdictOf(item);
  if (old) return Object.assign(old, verdict);
  const tag: Verdict = { ...verdict, from: 'expert' };
  item.tags = [...(item.tags ?? []), tag];
  return tag;
}

/** Asks the master appraiser to read an item that isn't appraised yet. */
export function appraiseSun(): void {
  if (masterAppraiserWeeklyLimit() < 1) {
    toast('尚未结识孙掌眼');
    return;
  }
  const session = apprSession();
  if (session && masterAppraiserVerdictOf(session.item)) {
    toast('这件货孙掌眼已经过过眼了，不必再看一次');
    return;
  }
  readWithMasterAppraiser();
}

/** The master appraiser reads every dimension, always correctly. */
export function readWithMasterAppraiser(): void {
  const session = apprSession();
  if (!session || masterAppraiserWeeklyLimit() < 1 || session.clueUsed[`c_${MASTER_APPRAISER_ID}`]) return;
  if (!masterAppraiserReadingsLeft()) {
    toast(
      `${masterAppraiserName()}：「今儿个已替您掌过眼了，明儿再来吧。」（每周限 ${masterAppraiserWeeklyLimit()} 次）`,
    );
    return;
  }
  game().sunUses++;
  session.clueUsed[`c_${MASTER_APPRAISER_ID}`] = true;
  revealAll(session);
  addMasterAppraiserVerdict(session.item);
  if (session.whAppr) session.item.known = true;
  recordOp('appraiseContact');
  settled();
  scanApprNodes();
}
