import { attempt } from '../core/attempt';
import { registry } from '../core/registry';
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

/** How each waiting event is shown. */
export const pendingDialogs = registry<{ [key in PendingKey]?: () => void }>({});

/** Shows what waits under one key; false when that left nothing on screen. Behind bars nothing comes to the player. */
export function showPending(key: PendingKey): boolean {
  const show = pendingDialogs[key];
  if (!state?.[key] || !show || state.jail?.active) return false;
  attempt('等候的事件', show);
  return isShown('eventOverlay') || isShown('fbOverlay');
}

/** Shows the first world event that waits and still has something to show; false when none does. */
export const showPendingEvent = (): boolean => ORDER.some(showPending);
