import { chance, clamp, randInt } from '../../../core/chance';
import { fmtMoney, pay } from '../../../core/money';
import { TRAFFIC_TRIGGER_BASE, trafficLossCap } from '../../../economy/traffic-limits';
import { computeDayMax, refreshVisitors } from '../../../economy/week';
import { rw257Price } from '../../../money/realworld';
import { RichText } from '../../../page/parts';
import { pickNoRepeat } from '../../../record/no-repeat';
import { game, state } from '../../../record/state';
import type { EventDef } from '../../fields';
import { cashShortageNote } from '../../short-of';
import type { TrafficChoice, TrafficEvent, TrafficRescue } from '../../traffic';
import { endEvent, eventMayCome, leaveEvent, offerEvent, showScene } from '../../weekly-event';
import { TRAFFIC_BOOM_EVENTS, TRAFFIC_EVENTS, TRAFFIC_RESCUE } from './traffic.table';

const WEEKS_BETWEEN = 6;

const baseOfWeek = (): number => state?.dayMaxBase ?? state?.dayMax ?? 0;

/** May trigger a traffic event in a busy shop: it loses visitors, or gains some. */
export function maybeTriggerTrafficEvent(): void {
  if (!eventMayCome('pendingTrafficEvent')) return;
  const record = game();
  if (baseOfWeek() <= TRAFFIC_TRIGGER_BASE) return;
  if (record.day - (record.lastTrafficEventDay ?? 0) < WEEKS_BETWEEN || !chance(0.15)) return;
  const boom = chance(Math.min(0.65, 0.25 + 0.04 * (record.custCapLoss ?? 0)));
  const event = boom
    ? pickNoRepeat(TRAFFIC_BOOM_EVENTS, 'trafboom', Math.min(10, TRAFFIC_BOOM_EVENTS.length - 1))
    : pickNoRepeat(TRAFFIC_EVENTS, 'trafevt', Math.min(12, TRAFFIC_EVENTS.length - 1));
  if (!event) return;
  record.pendingTrafficKind = boom ? 'boom' : 'drain';
  offerEvent('pendingTrafficEvent', event);
}

/** The option to pay instead of losing visitors, if the event has one. */
export const trafficRescueOf = (event: EventDef | null | undefined): TrafficRescue | null =>
  TRAFFIC_RESCUE[(event as TrafficEvent | null)?.id ?? ''] ?? null;

/** Its price, which rises with the shop's reputation. */
export function trafficRescueCost(event: EventDef | null | undefined): number {
  const rescue = trafficRescueOf(event);
  if (!rescue) return 0;
  return Math.round(rw257Price(rescue.cash || 8000) * (1 + Math.min(3, (state?.rep || 0) / 40)));
}

/** A random loss of visitors: the typical one, or 1 more or less. */
export function rollTrafficLoss(base?: number): number {
  const centre = clamp(Math.round(Number(base)) || 1, 1, 5);
  return randInt(Math.max(1, centre - 1), Math.min(5, centre + 1));
}

const weeksOf = ({ weeks }: TrafficChoice): number => Math.max(1, weeks || 2);

/** The gain is shown on the buttons of a good event; the loss of a bad one isn't. */
function boomTag(choice: TrafficChoice): string {
  const parts = [
    (choice.gain ?? 0) > 0 && ` 赎回+${choice.gain}`,
    (choice.temp ?? 0) > 0 && ` 临时+${choice.temp}（${weeksOf(choice)}周）`,
  ].filter(Boolean);
  return parts.length ? `　${parts.join('')}` : '';
}

const RESCUE_CHOICE_INDEX = -1;

/** Shows the pending traffic event. */
export function showTrafficEvent(): void {
  const event = state?.pendingTrafficEvent as TrafficEvent | null | undefined;
  if (!event) return;
  const { icon, title, desc = '', who, view, choices = [] } = event;
  const boom = state?.pendingTrafficKind === 'boom';
  const answers = choices.map((choice) => ({
    text: (
      <>
        {choice.label}
        {boom && <small>{boomTag(choice)}</small>}
      </>
    ),
    disabled: false,
  }));
  const rescue = boom || !choices.length ? null : trafficRescueOf(event);
  if (rescue) {
    const cost = trafficRescueCost(event);
    answers.push({
      text: <>{`${rescue.label}　花 ${fmtMoney(cost)}${cashShortageNote(cost)}`}</>,
      disabled: game().cash < cost,
    });
  }
  const scene = who ?? view ?? (boom ? 'event_feast' : 'rw_street');
  showScene(
    { sign: icon || '🚶', title, desc, view: `assets/${scene}.webp`, guest: !!who, choices: answers },
    (i) => resolveTrafficEvent(i < choices.length ? i : RESCUE_CHOICE_INDEX),
  );
}

/** Answers the event with its i-th choice; -1 pays to avoid the loss. */
export function resolveTrafficEvent(i: number): void {
  const event = state?.pendingTrafficEvent as TrafficEvent | null | undefined;
  if (!event) return;
  const boom = game().pendingTrafficKind === 'boom';
  const choice = event.choices?.[i];
  game().pendingTrafficKind = null;
  if (choice && boom) applyTrafficBoom(event, choice);
  else if (choice) applyTrafficLoss(event, rollTrafficLoss(choice.loss), choice.result || '你做出了选择。');
  else payTrafficRescue(event, boom || i !== RESCUE_CHOICE_INDEX ? null : trafficRescueOf(event));
}

function applyTrafficBoom(event: TrafficEvent, choice: TrafficChoice): void {
  const record = game();
  const { day, custCapLoss = 0, trafficBoom } = record;
  const { gain = 0, temp = 0, result } = choice;
  const news: string[] = [];
  const back = Math.min(Math.max(0, gain), Math.max(0, custCapLoss));
  record.custCapLoss = Math.max(0, custCapLoss) - back;
  if (back) news.push(`客流上限 +${back}（赎回此前损失）`);
  else if (gain > 0) news.push('本店客流本就无亏损，这次喜事只添了些人气。');
  if (temp > 0) {
    const weeks = weeksOf(choice);
    const running = trafficBoom && trafficBoom.until >= day ? trafficBoom : { n: 0, until: 0 };
    record.trafficBoom = { n: Math.max(running.n, temp), until: Math.max(running.until, day + weeks) };
    news.push(`临时客流 +${temp}，约 ${weeks} 周`);
  }
  refreshVisitors();
  endEvent('pendingTrafficEvent', {
    heading: `${event.icon || '🎉'} ${event.title}`,
    log: `旺市喜事 · ${event.title}：${result}${back ? `（赎回 ${back}）` : ''}`,
    body: <RichText text={`${result}\n\n${news.join('\n') || '局面无波，照常开门。'}`} />,
    button: '好兆头',
  });
}

/** Pays to avoid the loss. If the cash no longer suffices, the event ends without effect. */
function payTrafficRescue(event: TrafficEvent, rescue: TrafficRescue | null): void {
  const record = game();
  const cost = trafficRescueCost(event);
  if (!rescue || record.cash < cost) {
    leaveEvent('pendingTrafficEvent');
    return;
  }
  pay(record, cost);
  const loss = (rescue.loss ?? 0) > 0 ? rollTrafficLoss(rescue.loss) : chance(0.75) ? 0 : 1;
  applyTrafficLoss(event, loss, rescue.result || '你花了钱，把事情按了下去。', cost);
}

function applyTrafficLoss(event: TrafficEvent, loss: number, result: string, cost = 0): void {
  const record = game();
  record.custCapLoss = Math.max(0, record.custCapLoss ?? 0) + loss;
  computeDayMax();
  const total = record.custCapLoss;
  const full = total >= trafficLossCap(baseOfWeek()) ? '，已到本店能承受的上限' : '';
  const paid = cost ? `花费 ${fmtMoney(cost)}，可惜没能完全压住\n` : '';
  const news = loss
    ? `${paid}客流上限 −${loss}（累计损失 ${total}${full}）`
    : `化解成功，本店客流上限未受影响\n花费 ${fmtMoney(cost)}`;
  const note = loss ? `客流上限 −${loss}，累计 −${total}` : '花钱化解，无损失';
  endEvent('pendingTrafficEvent', {
    heading: `${event.icon || '🚶'} ${event.title}`,
    log: `${event.title}：${result}（${note}）`,
    body: <RichText text={`${result}\n\n${news}`} />,
    button: loss ? '认了' : '值了',
  });
}
