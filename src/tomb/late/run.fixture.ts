// Sets up expeditions for tests: any room, any signs.
import { beforeEach } from 'vitest';
import { setRandom } from '../../core/chance';
import { play } from '../../items/items.fixture';
import { rwApplyMoneyTables } from '../../money/money-tables';
import { $ } from '../../page/draw';
import { game } from '../../record/state';
import type { CurioSlot, RingOdds, RogueRun, RoomResult, Three, TombLoot, TombState } from '../fields';
import { slotOf } from './between/curios';
import { newRun } from './prepare/start';
import { stateOf } from './record';
import { RINGS } from './rings/rings.table';
import { settleRoom } from './rings/settle';
import { curio, tomb } from './rows';

export const fox = tomb('fox');

beforeEach(() => {
  document.body.innerHTML = '<div id="toast"></div>';
  setRandom();
  play({ rep: 120, cash: 5_000_000, level: 10 });
  rwApplyMoneyTables();
});

export const toasted = (): string => $('toast')?.textContent ?? '';

/** Makes random draws return these values in order; the last one repeats. */
export function lucky(...draws: number[]): void {
  setRandom(() => (draws.length > 1 ? draws.shift() : draws[0]) as number);
}

export const slots = (...ids: string[]): CurioSlot[] =>
  ids.map((id) => slotOf(curio(id) as NonNullable<ReturnType<typeof curio>>));

export const signs = (tiers: string): RogueRun['last'] =>
  [...tiers].map((tier, ring) => RINGS[ring].items.find((one) => one.tier === tier)) as RogueRun['last'];

export const find = (name: string, changes: Partial<TombLoot> = {}): TombLoot => ({
  name,
  detail: name,
  grade: '普通疑物',
  tomb: fox.name,
  time: 0,
  tiers: 'GPP',
  source: '三盘寻宝',
  unknown: true,
  risky: true,
  ...changes,
});

/** Puts an expedition with these changes into the saved state. */
export function under(changes: Partial<RogueRun> = {}): RogueRun {
  const s = stateOf() as TombState;
  s.todayTomb = 'fox';
  s.rg = { ...newRun('fox'), costU: 60_000, startDay: game().day, room: 3, phase: 'table', ...changes };
  return s.rg;
}

/** Searches a room with these signs. */
export function search(tiers: string, changes: Partial<RogueRun> = {}): RoomResult {
  const run = under({ last: signs(tiers), phase: 'ready', ...changes });
  settleRoom();
  return run.lastResult as RoomResult;
}

/** The odds of the three rings as text: "15/50/35". */
export const three = (odds: Three<RingOdds>): string[] => odds.map(({ g, p, b }) => `${g}/${p}/${b}`);
