import { attempt } from '../core/attempt';
import { state } from '../record/state';
import { isShown } from './overlay';

/** World events that wait for the player, in the order in which they get their turn. */
const ORDER = [
  'pendingSpecialEvent',
  'pendingEvent',
  'pendingTourResult',
  'pendingScam',
  'pendingTrafficEvent',
  'pendingRichEvent',
] as const;

export type PendingKey = (typeof ORDER)[number];

const dialogs = new Map<PendingKey, () => void>();

/** Says how a waiting event is shown. */
export const registerPending = (key: PendingKey, show: () => void): void => void dialogs.set(key, show);

/** Shows what waits under one key; false when that left nothing on screen. */
export function showPending(key: PendingKey): boolean {
  const show = dialogs.get(key);
  if (!state?.[key] || !show) return false;
  attempt('等候的事件', show);
  return isShown('eventOverlay') || isShown('fbOverlay');
}

/** Shows the first world event that waits and still has something to show; false when none does. */
export const showPendingEvent = (): boolean => ORDER.some(showPending);
