import { fmtMoney } from '../core/money';
import type { RW_GATE } from '../money/gates.table';
import { rwRows } from '../money/money-tables';
import { rwG } from '../money/realworld';
import type { GameState } from '../record/state';
import type { Stats } from '../record/stats.table';

/** One condition of a goal or title, with its progress. */
export interface Step {
  have: (save: GameState) => number;
  /** The amount needed, in the current economy. */
  need: number | (() => number);
  /** What is counted. Shown before the numbers; needed when a goal has several steps. */
  what?: string;
  /** The amounts are money. */
  yuan?: boolean;
}

/** A counter in `save.stats`; 0 where an older save lacks it. */
export const stat = ({ stats }: GameState, name: keyof Stats): number => Number(stats?.[name]) || 0;

export const counter = (name: keyof Stats, need: Step['need'], what?: string): Step => ({
  have: (save) => stat(save, name),
  need,
  what,
});

export const field = (name: keyof GameState, need: Step['need'], what?: string): Step => ({
  have: (save) => Number(save[name]) || 0,
  need,
  what,
});

/** A yes-or-no condition without progress. */
export const once = (is: (save: GameState) => unknown): Step => ({
  have: (save) => (is(save) ? 1 : 0),
  need: 1,
});

/** Marks a step's amounts as money. */
export const yuan = (step: Step): Step => ({ ...step, yuan: true });

/** A threshold with a different value in the real-world economy. */
export const gate = (key: keyof typeof RW_GATE, regular: number) => (): number => rwG(key, regular);

const needOf = ({ need }: Step): number => (typeof need === 'number' ? need : need());

export const allDone = (steps: readonly Step[], save: GameState): boolean =>
  steps.every((step) => step.have(save) >= needOf(step));

export interface Progress {
  /** Such as "12/30", with the step's label in front if it has one. */
  text: string;
  percent: number;
  done: boolean;
}

/** The player's progress in each step that can be counted. */
export function progressOf(steps: readonly Step[] | undefined, save: GameState): Progress[] {
  return (steps ?? []).flatMap((step) => {
    const need = needOf(step);
    if (need <= 1) return [];
    const have = Math.max(0, Math.min(need, Math.floor(step.have(save))));
    const [from, to] = step.yuan ? [fmtMoney(have), fmtMoney(need)] : [have, need];
    return {
      text: `${step.what ? `${step.what} ` : ''}${from}/${to}`,
      percent: (have / need) * 100,
      done: have >= need,
    };
  });
}

/** Makes a row's `desc` show the real-world threshold in real-world saves. */
export function withGateDesc<Row extends { desc: string }>(
  row: Row,
  lead: string,
  key: keyof typeof RW_GATE,
): Row {
  rwRows<{ desc: string }>([row], { desc: () => lead + fmtMoney(rwG(key, 0)) });
  return row;
}
