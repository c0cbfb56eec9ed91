import { state } from '../state/state';

/** World events that wait for the player, in the order in which they get their turn. */
const ORDER = [
  'pendingSpecialEvent',
  'pendingEvent',
  'pendingTourResult',
  'pendingScam',
  'pendingTrafficEvent',
  'pendingRichEvent',
] as const;

type PendingKey = (typeof ORDER)[number];

const dialogs = new Map<PendingKey, () => void>();

/** Says how a waiting event is shown. */
export const registerPending = (key: PendingKey, show: () => void): void => void dialogs.set(key, show);

/** Shows the first world event that waits; false when none does. */
export function showPendingEvent(): boolean {
  const key = ORDER.find((field) => state?.[field] && dialogs.has(field));
  if (!key) return false;
  dialogs.get(key)?.();
  return true;
}
