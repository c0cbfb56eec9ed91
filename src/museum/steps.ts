import { fmtMoney } from '../core/money';
import type { RW_GATE } from '../money/gates.table';
import { rwRows } from '../money/money-tables';
import { rwG } from '../money/realworld';
import type { GameState } from '../record/state';
import type { Stats } from '../record/stats.table';

/** One of the things that a goal or a title asks for. */
export interface Step {
  have: (save: GameState) => number;
  /** How much of it is enough, in the economy in force. */
  need: number | (() => number);
  /** What is counted; the player reads it where several things are asked for. */
  what?: string;
  /** It is a sum of money. */
  yuan?: boolean;
}

/** A counter of the save. One that an older save lacks stands at 0. */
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

/** Something that is so or not: there is nothing to count. */
export const once = (is: (save: GameState) => unknown): Step => ({
  have: (save) => (is(save) ? 1 : 0),
  need: 1,
});

/** A sum of money. */
export const yuan = (step: Step): Step => ({ ...step, yuan: true });

/** A threshold that is another one in the real world. */
export const gate = (key: keyof typeof RW_GATE, regular: number) => (): number => rwG(key, regular);

const needOf = ({ need }: Step): number => (typeof need === 'number' ? need : need());

export const allDone = (steps: readonly Step[], save: GameState): boolean =>
  steps.every((step) => step.have(save) >= needOf(step));

export interface Progress {
  /** Such as "12/30", with what is counted in front of it where that has to be said. */
  text: string;
  percent: number;
  done: boolean;
}

/** How far the player has come with each step that can be counted. */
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

/** Lets a row's text name the real world's threshold while one is played. */
export function withGateDesc<Row extends { desc: string }>(
  row: Row,
  lead: string,
  key: keyof typeof RW_GATE,
): Row {
  rwRows<{ desc: string }>([row], { desc: () => lead + fmtMoney(rwG(key, 0)) });
  return row;
}
