import { fmtMoney } from '../../core/money';
import { isRealWorld } from '../../money/realworld';
import { state } from '../../record/state';
import { SCAM_EVENTS_ALL } from './scams/scams';
import { RICH_EVENTS } from './spending/show-off';

/**
 * A waiting event that was saved is a copy with the sums of its day. This puts the live rows of the tables
 * in its place; every showing and every answer of such an event begins with it.
 */
export function rw259SyncPendingEvents(): void {
  const scam = state?.pendingScam;
  const chain = SCAM_EVENTS_ALL().find(({ title }) => title === scam?.ev?.title);
  if (scam && chain) scam.ev = chain;
  const rich = state?.pendingRichEvent;
  const row = rich && RICH_EVENTS().find(({ title }) => title === rich.title);
  if (state && row) state.pendingRichEvent = row;
}

/** A choice's label with the sum that it costs in the present economy. */
export const rw259ChoiceText = (text: string, amount: number): string =>
  isRealWorld() ? text.replace(/[¥￥]\s*[\d,.]+\s*[万亿]?/g, fmtMoney(Math.abs(amount))) : text;
