import { fmtMoney } from '../../core/money';
import { isRealWorld } from '../../money/realworld';
import { state } from '../../record/state';
import { SCAM_EVENTS_ALL } from './scams/scams';
import { RICH_EVENTS } from './spending/show-off';

/**
 * Replaces a pending scam or show-off event from a save with the current row of its table, since the saved copy has the
 * prices of its day. Call this before showing or answering such an event.
 */
export function rw259SyncPendingEvents(): void {
  const scam = state?.pendingScam;
  const chain = SCAM_EVENTS_ALL().find(({ title }) => title === scam?.ev?.title);
  if (scam && chain) scam.ev = chain;
  const rich = state?.pendingRichEvent;
  const row = rich && RICH_EVENTS().find(({ title }) => title === rich.title);
  if (state && row) state.pendingRichEvent = row;
}

/** A choice's label with its cost in the current economy. */
export const rw259ChoiceText = (text: string, amount: number): string =>
  isRealWorld() ? text.replace(/[¥￥]\s*[\d,.]+\s*[万亿]?/g, fmtMoney(Math.abs(amount))) : text;
