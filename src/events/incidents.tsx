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
  /** When it can happen; always without it. */
  cond?: (save: GameState) => boolean;
  /** Who stands in the door: a face without its path and ending. */
  who?: string;
  /** Or what is seen of the street. */
  view?: string;
  choices: readonly IncidentChoice[];
}

export interface IncidentChoice {
  /** A stake is worked out when the event is shown. */
  label: string | (() => string);
  /** Changes the record and tells what came of it. Without its `cost` in cash nothing does. */
  apply: ((save: GameState) => string) & { cost?: number };
}

/** Every incident there is, filled when they have been fetched. */
export const RANDOM_EVENTS: Incident[] = [];

/** Rooms that some incidents lead to. Such an incident comes only once its room has said how it is entered. */
export const incidentRooms = registry<{
  /** Lays out the public jade tender. */
  gongpan?: () => void;
  /** The television show takes the shopkeeper's pieces. */
  show?: true;
}>({});

const WEEKS_BETWEEN = 2;

/** Something may happen: asked after every purchase and in every new week. */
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

/** The incident that waits: out of a save it comes without its outcomes, so the table's own row takes its place. */
function waiting(): Incident | null {
  const event = state?.pendingEvent;
  // Until the table is there, a saved incident waits.
  if (!state || !event || !RANDOM_EVENTS.length) return null;
  const row = RANDOM_EVENTS.find(({ title }) => title === event.title);
  if (row) state.pendingEvent = row;
  return row ?? (event as Incident);
}

const labelOf = ({ label, apply }: IncidentChoice): string =>
  ((typeof label === 'function' ? label() : label) || '继续') + cashShortageNote(apply?.cost);

/** Shows the incident that waits. */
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

/** Answers the incident with its i-th choice. Reputation moves by half in it. */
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
