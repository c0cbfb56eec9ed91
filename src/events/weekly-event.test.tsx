// @vitest-environment happy-dom

import { beforeEach, expect, it, vi } from 'vitest';
import { setClock } from '../core/clock';
import { startFrame } from '../game/frame/start';
import { play } from '../items/items.fixture';
import { closeFeedback, dropResults, feedbackModal } from '../page/feedback';
import { lastTap } from '../page/last-tap';
import { isShown } from '../page/overlay';
import { type PendingKey, pendingDialogs } from '../page/pending';
import { type GameState, game } from '../record/state';
import { showSpecialEvent } from './special';
import {
  dismissEventOverlay,
  dropUnseenIncident,
  endEvent,
  eventMayCome,
  offerEvent,
  showScene,
} from './weekly-event';

document.body.innerHTML =
  '<div id="app"><div id="hud"></div><div id="topbar"></div><div id="tabs"></div></div>';
startFrame();
vi.useFakeTimers();

const EVENTS = ['pendingEvent', 'pendingScam', 'pendingTrafficEvent', 'pendingRichEvent'] as const;
const event = { title: '走水' };
const run = { ev: { ...event, intro: '' }, round: 0, correct: 0, sceneIdx: 0 };
for (const key of EVENTS) {
  pendingDialogs[key] = () =>
    showScene({ title: key, desc: '', view: '', choices: [{ text: '救火' }] }, () =>
      endEvent(key, { heading: `${key}了结`, log: '火灭了。', body: '火灭了。' }),
    );
}
pendingDialogs.register({ pendingSpecialEvent: showSpecialEvent });

beforeEach(() => {
  dropResults();
  document.getElementById('eventOverlay')?.classList.remove('show');
  setClock(() => 1e9);
  lastTap.at = 0;
});

/** The heading of the topmost overlay. */
const top = (): string | null | undefined =>
  (['fbOverlay', 'eventOverlay'] as const)
    .filter(isShown)
    .map((id) => document.querySelector(`#${id} h2`)?.textContent)[0];

it('a waiting event comes before the results that wait, and its own result before the next event', () => {
  play({ pendingScam: run });
  feedbackModal('拍卖结算');
  feedbackModal('店长周报');
  offerEvent('pendingEvent', event);
  const seen = [top()];
  for (let tap = 0; tap < 6; tap++) {
    if (isShown('fbOverlay')) closeFeedback();
    else document.querySelector<HTMLElement>('#eventBody button')?.click();
    vi.runAllTimers();
    seen.push(top());
  }
  expect(seen).toEqual([
    '拍卖结算',
    'pendingEvent',
    'pendingEvent了结',
    'pendingScam',
    'pendingScam了结',
    '店长周报',
    undefined,
  ]);
  expect(game().log.map(({ tag, text }) => tag + text)).toEqual(['突发火灭了。', '商海火灭了。']);
});

it.each<[string, PendingKey, () => void]>([
  ['a guest without a story', 'pendingSpecialEvent', showSpecialEvent],
  [
    'an event that fails',
    'pendingTourResult',
    () => {
      throw new Error('坏了');
    },
  ],
])('%s gives way to the next event, then to the results that wait', (_, key, show) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  pendingDialogs[key] = show;
  const empty = { [key]: { spId: 'sp_starter' } } as Partial<GameState>;
  const close = () => {
    feedbackModal('成交');
    feedbackModal('店长周报');
    closeFeedback();
    vi.runAllTimers();
    return top();
  };
  play({ ...empty, pendingRichEvent: event });
  expect(close()).toBe('pendingRichEvent');
  dropResults();
  dismissEventOverlay();
  play(empty);
  expect(close()).toBe('店长周报');
});

it('events keep each other from coming', () => {
  const free = (changes: Partial<GameState>) => {
    play(changes);
    dropUnseenIncident();
    return EVENTS.filter(eventMayCome);
  };
  expect(free({})).toEqual(EVENTS);
  expect(free({ ending: { id: 'legend' } })).toEqual([]);
  expect(free({ pendingScam: run })).toEqual(['pendingEvent']);
  expect(free({ pendingRichEvent: event })).toEqual(['pendingEvent', 'pendingScam']);
  // An incident on screen stays; one that was never shown is dropped.
  expect(free({ pendingEvent: event })).toEqual(EVENTS);
  document.getElementById('eventOverlay')?.classList.add('show');
  expect(free({ pendingEvent: event })).toEqual([]);
});

it('an event without choices can be left, and takes the others with it', () => {
  const save = play({ day: 7, pendingTrafficEvent: event, pendingSpecialEvent: { spId: 'sp01' } });
  pendingDialogs.pendingEvent = () =>
    showScene({ title: '空', desc: '**无**事', view: '', choices: [] }, () => {});
  offerEvent('pendingEvent', event);
  expect([save.lastRandomEventDay, save.stats.events, top()]).toEqual([7, 1, '空']);
  document.querySelector<HTMLElement>('#eventBody button')?.click();
  expect([top(), save.pendingEvent, save.pendingTrafficEvent, save.pendingSpecialEvent]).toEqual([
    undefined,
    null,
    null,
    null,
  ]);
});
