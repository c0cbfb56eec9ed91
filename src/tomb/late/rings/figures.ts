// The odds of a room as figures, and a breakdown of how they are computed.
import type { RingOdds, RogueRun, Three } from '../../fields';
import { cluePool } from '../map/clues';
import { stateOf } from '../record';
import { roomMod, tomb } from '../rows';
import { applyDelta, baseProbs, buildProbs, type OddsSource, oddsSteps } from './odds';
import { RINGS } from './rings.table';
import { relicChance } from './settle';

/** Whether the rings have been spun: from then on the odds of that spin count. */
const spun = ({ phase, last }: RogueRun): boolean => !!last && (phase === 'ready' || phase === 'settle');

/** Odds of the current room; after the spin, those it was made with. */
export const roomOdds = (run: RogueRun): Three<RingOdds> =>
  (spun(run) && run.probs) || buildProbs(tomb(run.tombId), run);

/** Chance of three good signs in one spin, in percent. */
const tripleOdds = (odds: Three<RingOdds> | null | undefined): number =>
  odds ? (odds[0].g * odds[1].g * odds[2].g) / 10_000 : 0;

/** Chance of three good signs in this room, in percent. Some rooms spin twice. */
export function roomTriple(odds: Three<RingOdds>, { modNow }: RogueRun): number {
  const once = tripleOdds(odds);
  return roomMod(modNow).twice ? (1 - (1 - once / 100) ** 2) * 100 : once;
}

/** Chance of a relic, in percent. */
export function relicOdds(odds: Three<RingOdds>, run: RogueRun | null): number {
  const s = stateOf();
  if (!s || !run || !cluePool(s, run.tombId).length) return 0;
  if (run.forcePity && run.last && run.phase === 'ready') return 100;
  return roomTriple(odds, run) * relicChance(run);
}

/** Formats a percentage. */
export function pc(value: number): string {
  if (!value) return '0%';
  if (value < 0.01) return '<0.01%';
  return `${value.toFixed(value >= 10 ? 1 : value >= 0.1 ? 2 : 3)}%`;
}

export interface CalcRow {
  label: string;
  before: Three<RingOdds>;
  after: Three<RingOdds>;
  kind: 'base' | 'crew' | 'item' | 'pact' | 'route' | 'gate' | 'mod' | 'temp' | 'enc' | 'final';
}

const LABEL: Readonly<Record<OddsSource, (name: string) => Pick<CalcRow, 'label' | 'kind'>>> = {
  crew: (label) => ({ label, kind: 'crew' }),
  item: (label) => ({ label, kind: 'item' }),
  pact: (label) => ({ label, kind: 'pact' }),
  route: (name) => ({ label: `路线 · ${name}`, kind: 'route' }),
  gate: () => ({ label: '镇门词条', kind: 'gate' }),
  mod: (name) => ({ label: `形制 · ${name}`, kind: 'mod' }),
  temp: (name) => ({ label: name.trim() || '本室临时', kind: 'temp' }),
  enc: () => ({ label: '上一室遭遇', kind: 'enc' }),
  revived: (name) => ({ label: `${name}后患`, kind: 'pact' }),
};

/** Returns the run as it was before the spin: with the charge it used, and without a revival in this room. */
function runBeforeSpin(run: RogueRun): RogueRun {
  if (!spun(run)) return run;
  const items = run.items.map((slot) =>
    run.spunOnCharge && slot.chargeLeft !== undefined ? { ...slot, chargeLeft: slot.chargeLeft + 1 } : slot,
  );
  return { ...run, items, revived: run.revived && !run.lastResult?.revived };
}

/** Temporary effects are listed after those of the room itself. */
const TEMPORARY_SOURCES: readonly OddsSource[] = ['temp', 'enc', 'revived'];

const copy = (odds: Three<RingOdds>): Three<RingOdds> => odds.map((ring) => ({ ...ring })) as Three<RingOdds>;

/** Lists the steps that lead to the current room's odds. The last row ends with the odds themselves. */
export function calcBreakdown(run: RogueRun): CalcRow[] {
  const t = tomb(run.tombId);
  const odds = baseProbs(t);
  const rows: CalcRow[] = [{ label: '墓穴基础', kind: 'base', before: copy(odds), after: copy(odds) }];
  const steps = oddsSteps(t, runBeforeSpin(run));
  const passing = steps.filter(({ source }) => TEMPORARY_SOURCES.includes(source));
  for (const { source, name, deltas } of [...steps.filter((step) => !passing.includes(step)), ...passing]) {
    const before = copy(odds);
    for (const delta of deltas) applyDelta(odds, delta);
    rows.push({ ...LABEL[source](name), before, after: copy(odds) });
  }
  rows.push({ label: '统一边界修正与锁吉', kind: 'final', before: copy(odds), after: roomOdds(run) });
  return rows;
}

const change = (sign: string, n: number): string => (n ? `${sign} ${n > 0 ? '+' : ''}${n}` : '');

/** Describes how a step changes each ring's odds. */
export const deltaText = (before: Three<RingOdds>, after: Three<RingOdds>): string =>
  RINGS.flatMap(({ title }, ring) => {
    const good = change('吉', after[ring].g - before[ring].g);
    const bad = change('凶', after[ring].b - before[ring].b);
    return good || bad ? `${title[0]}盘 ${[good, bad].filter(Boolean).join(' ')}` : [];
  }).join(' · ') || '无变化';
