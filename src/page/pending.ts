import { attempt } from '../core/attempt';
import { registry } from '../core/registry';
import { state } from '../record/state';
import { isShown } from './overlay';

/** Pending world events, in the order in which they are shown. */
const ORDER = [
  'pendingSpecialEvent',
  'pendingEvent',
  'pendingTourResult',
  'pendingScam',
  'pendingTrafficEvent',
  'pendingRichEvent',
] as const;

export type PendingKey = (typeof ORDER)[number];

/** Shows each kind of pending event. */
export const pendingDialogs = registry<{ [key in PendingKey]?: () => void }>({});

/** Shows the pending event of one key; false if nothing is on screen afterwards. In prison no event is shown. */
export function showPending(key: PendingKey): boolean {
  const show = pendingDialogs[key];
  if (!state?.[key] || !show || state.jail?.active) return false;
  attempt('等候的事件', show);
  return isShown('eventOverlay') || isShown('fbOverlay');
}

/** Shows the first pending world event that still has something to show; false if there is none. */
export const showPendingEvent = (): boolean => ORDER.some(showPending);
