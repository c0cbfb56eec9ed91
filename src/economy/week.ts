import { attempt } from '../core/attempt';
import { extendable } from '../core/extendable';
import { repEff } from '../items/price/standing';
import { mgrAbility, mgrActive } from '../people/manager';
import { bgPerks } from '../people/origins';
import { pushLog } from '../record/journal';
import { pickNoRepeat } from '../record/no-repeat';
import { type GameState, game } from '../record/state';
import { shopDayMax } from '../shop/shop';
import type { MarketEvent } from './fields';
import { EVENTS } from './market-events.table';
import { RUMORS } from './rumors.table';
import { TRAFFIC_DECAY_WEEKS, trafficLossCap } from './traffic-limits';
import { WEATHER } from './weather.table';

/** Draws a market event that neither happened nor was forecast recently. */
const drawEvent = (): MarketEvent => pickNoRepeat(EVENTS, 'era', 10) as MarketEvent;

/** Draws the week's rumour clue, if any; its text replaces the ordinary rumour in `rumor`. */
export const genRumorIntel = extendable((): void => {});

/** Rolls the week's market event with its prices, the weather, the rumour and the forecast. */
export function rollEvent(): void {
  const record = game();
  const event = drawEvent();
  record.event = event;
  record.market = event.fx.market || 1;
  record.jadeMul = event.fx.jade || 1;
  record.fakeMul = event.fx.fake || 1;
  record.weather = pickNoRepeat(WEATHER, 'wx', 4);
  record.rumor = pickNoRepeat(RUMORS, 'rumor', 14, (line) => line) ?? '';
  genRumorIntel();

  const note = (what: string, text: string) => pushLog(`第${record.day}周 · ${what}`, text);
  const { weather, rumor } = record;
  note('时局', `${event.name}——${event.desc}`);
  if (weather) note('天候', `${weather.icon} ${weather.name}。${weather.desc}`);
  if (rumor) note('传闻', `茶余饭后：${rumor}`);
  // The reporter's forecast. Next week draws a different event, so she is right only by chance.
  record.nextEvent = drawEvent();
}

/** Calculates the week's visitor cap. Must run again whenever one of its inputs changes. */
export function computeDayMax(): void {
  const record = game();
  const base = Math.max(2, Math.min(attractedVisitors(record), reputationVisitorCap()));
  record.dayMaxBase = base;

  const most = trafficLossCap(base);
  record.custCapLoss = Math.min(record.custCapLoss ?? 0, most);
  const loss = Math.max(0, record.custCapLoss);
  record.custCapLossEff = loss;

  const { n = 0, until = 0 } = record.trafficBoom ?? {};
  const boom = n > 0 && until >= record.day ? n : 0;
  record.dayMax = Math.max(2, base - loss + boom);
}

/** Recalculates the visitor cap when something attracts more people; extended to let the next visitor in. */
export const refreshVisitors = extendable(computeDayMax);

/** Number of visitors that all sources together attract. */
function attractedVisitors(record: GameState): number {
  const fame = repEff();
  const { event, weather, apprentice, decor, adToday, hasApprentice, hasStall } = record;
  const helped = hasApprentice || apprentice?.list?.some((one) => one && !one.off);
  return (
    3 +
    Math.floor(fame / 10) +
    (fame < 40 ? 1 : 0) +
    (event?.fx.cust ?? 0) +
    (weather?.cust ?? 0) +
    (bgPerks().custBonus ?? 0) +
    (helped ? 1 : 0) +
    (hasStall ? 1 : 0) +
    shopDayMax() +
    (decor?.sign ? 1 : 0) +
    (adToday || 0) +
    (attempt('店长客流', () => (mgrActive() && mgrAbility(record.shopMgr.id)?.traffic) || 0) ?? 0)
  );
}

/** Maximum number of visitors at the shop's reputation, however large it is. */
export function reputationVisitorCap(): number {
  const fame = repEff();
  return 6 + Math.round(fame * 0.6) + Math.max(0, 4 - Math.floor(fame / 10));
}

/** Brings back one lost visitor every `TRAFFIC_DECAY_WEEKS` weeks. */
export function fadeTrafficLoss(): void {
  const record = game();
  const { day, custCapLoss = 0 } = record;
  if (custCapLoss > 0 && day % TRAFFIC_DECAY_WEEKS === 0) record.custCapLoss = Math.max(0, custCapLoss - 1);
}
