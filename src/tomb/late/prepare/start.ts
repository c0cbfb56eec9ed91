import { attempt } from '../../../core/attempt';
import { clamp } from '../../../core/chance';
import { fmtMoney, pay } from '../../../core/money';
import { valueMul } from '../../../items/price/range';
import { toast } from '../../../page/toast';
import { settled } from '../../../record/changed';
import { game } from '../../../record/state';
import type { RogueRun } from '../../fields';
import { TOMBS, type TombDef } from '../../tombs.table';
import { slotOf } from '../between/curios';
import { ITEMS } from '../between/curios.table';
import { pickTwoRoutes } from '../between/offers';
import { locked, log, refreshDay, stateOf, WEEK_SPINS } from '../record';
import { PROPS } from '../rings/supplies.table';
import { PLAIN_ROOM, tomb } from '../rows';
import { stage } from '../stage';
import { CREW } from './crew.table';

/** Entry price for a full week of spins, in units of `costU`. */
const ENTRY = 4;
const START_PROPS = 2;

/** Price factor for the player's wealth, 1 to 100. */
const rgM = (): number => clamp(attempt('探墓物价', valueMul) ?? 1, 1, 100);

/** The price unit of an expedition started now. */
export const rgU = ({ cost }: TombDef): number =>
  Math.round((2 * cost * Math.sqrt(Math.max(1, rgM() / 10))) / 1000) * 1000;

/** The price unit of a run, fixed when it started. */
export const priceUnitOf = (run: RogueRun): number => run.costU || rgU(tomb(run.tombId));

export interface Outfit {
  crew?: string | null;
  item?: string | null;
  props?: readonly string[];
}

/** Returns what an expedition costs before the first spin: entry, crew and supplies. */
export function prepCost(t: TombDef, { crew, props = [] }: Outfit, spinsLeft: number, u = rgU(t)) {
  const entry = Math.round((ENTRY * u * spinsLeft) / WEEK_SPINS);
  const hire = CREW.find(({ id }) => id === crew);
  const kit = props.flatMap((id) => PROPS.find((row) => row.id === id) ?? []).slice(0, START_PROPS);
  const rest = [...(hire ? [hire] : []), ...kit].reduce((sum, { price }) => sum + Math.round(price * u), 0);
  return { u, entry, total: entry + rest, hire, kit };
}

export const newRun = (tombId: string): RogueRun => ({
  tombId: tomb(tombId).id,
  room: 0,
  phase: 'prep',
  lamp: 100,
  revived: false,
  crew: [],
  items: [],
  props: [],
  bag: [],
  pacts: [],
  routeNow: null,
  routes: [],
  keepG: null,
  tempDeltas: [],
  tempLabel: '',
  modNow: PLAIN_ROOM.id,
  nextMod: PLAIN_ROOM.id,
  roomMods: [],
  probs: null,
  last: null,
  rot: [0, 0, 0],
  twinInfo: null,
  lastResult: null,
  notice: '',
  log: [],
  nodeQ: [],
  shopSeen: {},
  encOffer: null,
  encSeen: [],
  lootMulRun: 1,
  propsThisRoom: 0,
  over: false,
  overText: '',
  spent: 0,
  costU: 0,
});

/** Starts an expedition, or tells the player why that isn't possible. */
export function startRun(
  tombId: string,
  crewId: string | null,
  itemId: string | null,
  propIds: readonly string[],
): void {
  const s = stateOf();
  const t = TOMBS.find(({ id }) => id === tombId);
  if (!s || !t || s.rg) return;
  refreshDay(s);
  stage.tombSfx('start');
  const item = ITEMS.find(({ id, q }) => id === itemId && q === 'common');
  const left = WEEK_SPINS - s.todaySpins;
  const save = game();
  const { u, total, hire, kit } = prepCost(t, { crew: crewId, props: propIds }, left);
  const refused =
    (locked(t) && `此墓需要声望 ${t.rep}、现金 ${fmtMoney(t.cash)}`) ||
    (!item && '请先选一件开局奇物') ||
    (s.todayTomb && s.todayTomb !== t.id && `本周已选定「${tomb(s.todayTomb).name}」，下周再来。`) ||
    (left <= 0 && '本周十次已用尽，墓门下周再开。') ||
    (save.cash < total + t.cost && `请预留首次起盘费；筹备合计 ${fmtMoney(total)}。`);
  if (refused || !item) {
    if (refused) toast(refused);
    return;
  }
  const rich = Math.round(rgM());
  const run: RogueRun = {
    ...newRun(t.id),
    costU: u,
    spent: total,
    startDay: save.day,
    crew: hire ? [hire.id] : [],
    items: [slotOf(item)],
    props: kit.map(({ id }) => id),
    phase: 'route',
    routeOffer: pickTwoRoutes(),
  };
  pay(save, total);
  s.rg = run;
  s.todayTomb = t.id;
  const price = `筹备费 ${fmtMoney(total)}（身价倍率 ${rich}，U=${fmtMoney(u)}）`;
  log(`进「${t.name}」组队探墓，${price}。`);
  settled();
}
