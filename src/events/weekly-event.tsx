// The steps that all weekly events share: may it come, offer it, show it, close it.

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

/** The kinds of random event: the fields for their last week and count, and the pending events that block them. */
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

/** The journal's tag for each kind. */
const TAGS: Readonly<Record<EventKey, string>> = {
  pendingSpecialEvent: '奇遇',
  pendingEvent: '突发',
  pendingScam: '商海',
  pendingTrafficEvent: '街市',
  pendingRichEvent: '土豪',
};

/** Drops an incident that was never shown. Call this before `eventMayCome('pendingEvent')`, which it would block. */
export function dropUnseenIncident(): void {
  if (state && !isShown('eventOverlay')) state.pendingEvent = null;
}

/** Whether the game goes on and no pending event blocks this kind. The caller checks the other conditions. */
export const eventMayCome = (key: RandomEventKey): boolean =>
  !!state && !state.ending && !RANDOM_EVENT_KINDS[key].behind.some((other) => state?.[other]);

/** Makes a drawn event pending and shows it: at once, or as soon as the open result dialog is closed. */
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

/** The buttons of an event; one without choices gets a button to close it. */
export const Answers = ({
  list,
  lead,
  onPick,
}: {
  list: readonly Answer[];
  /** Highlights the first button. Otherwise all look alike, so that none is recommended. */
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
  /** Small print: what the player should know before answering. */
  note?: string;
  choices: readonly Answer[];
  lead?: boolean;
}

const LONG = 90;

/** Shows an event with its choices. It stays open until one is chosen. */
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

/** Shows the page of an event as an overlay. */
export function showEventPage(page: ComponentChildren): void {
  showOverlay('eventOverlay', () => <div id="eventBody">{page}</div>);
}

interface Outcome {
  heading: string;
  /** The journal entry; none if empty. */
  log: string;
  body: ComponentChildren;
  button?: string;
}

/** Ends an event after its choice was applied: shows the result and runs the progress checks. */
export function endEvent(key: EventKey, { heading, log, body, button = '继续' }: Outcome): void {
  hideOverlay('eventOverlay');
  game()[key] = null;
  if (log) pushLog(TAGS[key], log);
  if (key !== 'pendingSpecialEvent') recordOp('event');
  feedbackModal(heading, body, button);
  progressChecks();
  settled();
}

/** Ends an event without a result. */
export function leaveEvent(key: EventKey): void {
  hideOverlay('eventOverlay');
  game()[key] = null;
  changed();
}

/** Closes an event that offers no choice, and drops all pending events with it. */
export function dismissEventOverlay(): void {
  hideOverlay('eventOverlay');
  const record = game();
  for (const key of Object.keys(TAGS) as EventKey[]) record[key] = null;
}
