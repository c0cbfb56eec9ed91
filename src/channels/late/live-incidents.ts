import { pickWeighted } from '../../core/chance';
import { lr10 } from '../live-quote';
import { LIVE_EVENTS, type LiveEvent } from './live-events.table';
import type { LiveShow } from './live-show';

/** How much more often bad incidents occur with a fake on sale. */
const FAKE_INCIDENT_FACTOR = 2.5;

const NO_INCIDENT: LiveEvent = { id: 'quiet', w: 0, type: 'pos', name: '风平浪静', note: '一切按部就班。' };

/** Draws a random incident and applies it. */
export function resolveLiveEvent(show: LiveShow): LiveEvent {
  const fake = !!show.item && (!!show.item.forged || !show.item.authentic);
  const drawn = pickWeighted(LIVE_EVENTS, ({ w, type }) =>
    fake && type === 'neg' ? w * FAKE_INCIDENT_FACTOR : w,
  );
  // The platform's risk control only steps in if the shill has bid.
  const event = !drawn || (drawn.id === 'risk' && !show.exposure) ? NO_INCIDENT : drawn;
  show.eventName = event.name;
  try {
    show.eventNote = takeEffect(show, event);
  } catch (error) {
    console.error('直播事件执行异常', event.id, error);
    show.eventNote = '';
  }
  return event;
}

/** Applies an incident's effects to the show; returns the text for the room. */
export function takeEffect(show: LiveShow, event: LiveEvent): string {
  const { heat = 0, viewers = 0, flag, patience = 0, budget, of, note = '', apply } = event;
  const told = apply?.(show);
  show.heat = Math.max(0, show.heat + heat);
  show.viewers = Math.max(0, show.viewers + viewers);
  if (flag) show[flag] = true;
  for (const bidder of show.vstate) {
    if (patience) bidder.patience = Math.min(1, Math.max(0.1, bidder.patience + patience));
    if (budget && (!of || bidder.key === of)) bidder.budget = lr10(bidder.budget * budget);
  }
  return told ?? note;
}
