import { attempt } from '../core/attempt';
import { chance } from '../core/chance';
import { registry } from '../core/registry';
import { NEWBIE_DAYS } from '../economy/running-costs';
import { applyEventChoice } from '../items/event-choice';
import { plainText, RichText } from '../page/parts';
import { pickNoRepeat } from '../record/no-repeat';
import { type GameState, game, state } from '../record/state';
import type { EventDef } from './fields';
import { cashShortageNote } from './short-of';
import { dropUnseenIncident, endEvent, eventMayCome, offerEvent, showScene } from './weekly-event';

/** A one-off incident at the shop. */
export interface Incident extends EventDef {
  desc: string;
  /** The condition; without one it can always happen. */
  cond?: (save: GameState) => boolean;
  /** The portrait of the person in the doorway: a file name without path and extension. */
  who?: string;
  /** The picture of the street that is shown instead of a person. */
  view?: string;
  choices: readonly IncidentChoice[];
}

export interface IncidentChoice {
  /** A function if it names a stake, which is computed when the event is shown. */
  label: string | (() => string);
  /** Applies the choice and returns the result text. With less cash than `cost` nothing changes. */
  apply: ((save: GameState) => string) & { cost?: number };
}

/** All incidents; empty until `loadIncidents()` has loaded them. */
export const RANDOM_EVENTS: Incident[] = [];

/** Rooms that some incidents lead to. Such an incident only occurs once its room has registered here. */
export const incidentRooms = registry<{
  /** Generates the stones of the public jade tender. */
  gongpan?: () => void;
  /** The television show is available. */
  show?: true;
}>({});

const WEEKS_BETWEEN = 2;

/** May trigger an incident. Called after every purchase, and in a new week unless another event comes first. */
export function maybeTriggerEvent(): void {
  dropUnseenIncident();
  if (!eventMayCome('pendingEvent')) return;
  const record = game();
  if (record.day - (record.lastRandomEventDay || 0) < WEEKS_BETWEEN) return;
  if (!chance(record.day <= NEWBIE_DAYS ? 0.1 : 0.22)) return;
  const pool = RANDOM_EVENTS.filter(({ cond }) => !cond || cond(record));
  const event = pickNoRepeat(pool, 'randev', Math.min(8, pool.length - 1));
  if (event) offerEvent('pendingEvent', event);
}

/** The pending incident. One from a save lacks its functions, so the table's own row replaces it. */
function waiting(): Incident | null {
  const event = state?.pendingEvent;
  // A saved incident waits until the table is loaded.
  if (!state || !event || !RANDOM_EVENTS.length) return null;
  const row = RANDOM_EVENTS.find(({ title }) => title === event.title);
  if (row) state.pendingEvent = row;
  return row ?? (event as Incident);
}

const labelOf = ({ label, apply }: IncidentChoice): string =>
  ((typeof label === 'function' ? label() : label) || '继续') + cashShortageNote(apply?.cost);

/** Shows the pending incident. */
export function showEvent(): void {
  const event = waiting();
  if (!event) return;
  const { title, desc = '', who, view, choices = [] } = event;
  showScene(
    {
      sign: '📯',
      title,
      desc,
      view: `assets/${who ?? view ?? 'rw_street'}.webp`,
      guest: !!who,
      choices: choices.map((choice) => ({ text: labelOf(choice) })),
      lead: true,
    },
    resolveEvent,
  );
}

/** Answers the pending incident with its i-th choice. Changes of reputation are halved. */
export function resolveEvent(i: number): void {
  const event = waiting();
  const choice = event?.choices?.[i];
  if (!event || !choice) return;
  const text = attempt('突发', () => applyEventChoice(() => choice.apply?.(game()))) ?? '';
  endEvent('pendingEvent', {
    heading: `📯 ${event.title}`,
    log: plainText(text),
    body: <RichText text={text || '你做出了选择，局面暂时风平浪静。'} />,
  });
}
