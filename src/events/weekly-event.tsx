// The road that every weekly event takes: it may come, is offered, shown, answered and closed.

import type { ComponentChildren, ComponentProps } from 'preact';
import { feedbackModal, isFeedbackOpen } from '../page/feedback';
import { hideOverlay, isShown, showOverlay } from '../page/overlay';
import { Button, RichText } from '../page/parts';
import { type PendingKey, showPending } from '../page/pending';
import { changed, settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { recordOp } from '../record/record-op';
import { game, state } from '../record/state';
import { DoorScene } from './DoorScene';

/** The kinds that come by a weekly roll: where they note their last week and their number, and what they wait for. */
const RANDOM_EVENT_KINDS = {
  pendingEvent: { week: 'lastRandomEventDay', count: 'events', behind: ['pendingEvent'] },
  pendingScam: { week: 'lastScamDay', count: 'scams', behind: ['pendingEvent', 'pendingScam'] },
  pendingTrafficEvent: {
    week: 'lastTrafficEventDay',
    count: null,
    behind: ['pendingEvent', 'pendingScam', 'pendingRichEvent', 'pendingTrafficEvent'],
  },
  pendingRichEvent: {
    week: 'lastRichEventDay',
    count: 'richEvents',
    behind: ['pendingEvent', 'pendingRichEvent', 'pendingScam', 'pendingTrafficEvent'],
  },
} as const;

type RandomEventKey = keyof typeof RANDOM_EVENT_KINDS;
type EventKey = Exclude<PendingKey, 'pendingTourResult'>;

/** What the journal calls each kind. */
const TAGS: Readonly<Record<EventKey, string>> = {
  pendingSpecialEvent: '奇遇',
  pendingEvent: '突发',
  pendingScam: '商海',
  pendingTrafficEvent: '街市',
  pendingRichEvent: '土豪',
};

/** An incident that never got its turn gives way to a fresh roll. Call it before asking for another. */
export function dropUnseenIncident(): void {
  if (state && !isShown('eventOverlay')) state.pendingEvent = null;
}

/** Whether nothing stands in the way of another event of this kind. Its own conditions come after that. */
export const eventMayCome = (key: RandomEventKey): boolean =>
  !!state && !state.ending && !RANDOM_EVENT_KINDS[key].behind.some((other) => state?.[other]);

/** Puts a drawn event before the player: at once, or as soon as the open result dialog is closed. */
export function offerEvent<Key extends RandomEventKey>(
  key: Key,
  event: NonNullable<ReturnType<typeof game>[Key]>,
): void {
  const record = game();
  const { week, count } = RANDOM_EVENT_KINDS[key];
  Object.assign(record, { [key]: event, [week]: record.day });
  if (count) record.stats[count] = (record.stats[count] || 0) + 1;
  if (!isFeedbackOpen()) showPending(key);
}

export interface Answer {
  text: ComponentChildren;
  disabled?: boolean;
}

/** The buttons of an event, and a way out of one that has none. */
export const Answers = ({
  list,
  lead,
  onPick,
}: {
  list: readonly Answer[];
  /** The first is the main one. Otherwise all look alike, so that none is recommended. */
  lead?: boolean;
  onPick: (i: number) => void;
}) => (
  <div class="event-picks">
    {list.map(({ text, disabled }, i) => (
      <Button
        key={i}
        wide
        kind={lead && !i ? 'primary' : 'paper'}
        disabled={disabled}
        onClick={() => onPick(i)}
      >
        {text}
      </Button>
    ))}
    {!list.length && (
      <Button wide kind="primary" onClick={dismissEventOverlay}>
        继续
      </Button>
    )}
  </div>
);

export interface EventScene
  extends Pick<ComponentProps<typeof DoorScene>, 'sign' | 'view' | 'guest' | 'ware'> {
  title: string;
  desc: string;
  /** What the player should know before he answers, in small print. */
  note?: string;
  choices: readonly Answer[];
  lead?: boolean;
}

const LONG = 90;

/** Shows an event with its choices. It stays until one is taken. */
export function showScene(
  { title, desc, note, choices, lead, ...door }: EventScene,
  onPick: (i: number) => void,
): void {
  showEventPage(
    <DoorScene name={title} {...door}>
      <div class="event-text">
        <p class={desc.length > LONG ? 'long' : undefined}>
          <RichText text={desc} />
        </p>
        {note && <p class="tip">{note}</p>}
      </div>
      <Answers list={choices} lead={lead} onPick={onPick} />
    </DoorScene>,
  );
}

/** Puts the page of an event before the player. */
export function showEventPage(page: ComponentChildren): void {
  showOverlay('eventOverlay', () => <div id="eventBody">{page}</div>);
}

interface Outcome {
  heading: string;
  /** What the journal keeps of it; an empty line is left out. */
  log: string;
  body: ComponentChildren;
  button?: string;
}

/** Ends an event whose choice was applied: tells what came of it, and looks what follows from it. */
export function endEvent(key: EventKey, { heading, log, body, button = '继续' }: Outcome): void {
  hideOverlay('eventOverlay');
  game()[key] = null;
  if (log) pushLog(TAGS[key], log);
  if (key !== 'pendingSpecialEvent') recordOp('event');
  feedbackModal(heading, body, button);
  progressChecks();
  settled();
}

/** Ends an event of which nothing came. */
export function leaveEvent(key: EventKey): void {
  hideOverlay('eventOverlay');
  game()[key] = null;
  changed();
}

/** Gets the player out of an event that offers no choice. Whatever else waited is forgotten with it. */
export function dismissEventOverlay(): void {
  hideOverlay('eventOverlay');
  const record = game();
  for (const key of Object.keys(TAGS) as EventKey[]) record[key] = null;
}
