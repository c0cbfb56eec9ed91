import { random } from '../core/chance';
import { earn, fmtMoney, pay } from '../core/money';
import { rw257Price } from '../money/realworld';
import type { GameState } from '../record/state';

/** How a special guest's reward turns out: doubled, as written, or nothing. */
export interface SpDraw {
  k: 'boom' | 'flat' | 'miss';
  p: number;
  x: number;
}

export const SP_DRAW_TABLE: readonly SpDraw[] = [
  { k: 'boom', p: 0.25, x: 2 },
  { k: 'flat', p: 0.5, x: 1 },
  { k: 'miss', p: 0.25, x: 0 },
];

/** State while the chosen option of an event is being applied. Never saved. */
export const eventChoice: {
  /** Above 0, reputation changes are halved. */
  REP_EVENT_HALF: number;
  /** The option's random outcome, drawn at its first reward and used for all of them. */
  SP_LAST_DRAW: SpDraw | null;
  /** The option's actual reputation change; null when it granted none. */
  SP_REP_DELTA: number | null;
} = { REP_EVENT_HALF: 0, SP_LAST_DRAW: null, SP_REP_DELTA: null };

/** Applies the chosen option of an event, with reputation changes halved. */
export function applyEventChoice<T>(apply: () => T): T {
  eventChoice.REP_EVENT_HALF++;
  try {
    return apply();
  } finally {
    eventChoice.REP_EVENT_HALF--;
  }
}

/** The option's random outcome, drawn at its first reward and used for all of them. */
export function spDrawOf(): SpDraw {
  if (!eventChoice.SP_LAST_DRAW) {
    let left = random();
    const drawn = SP_DRAW_TABLE.find(({ p }) => {
      if (left < p) return true;
      left -= p;
      return false;
    });
    eventChoice.SP_LAST_DRAW = drawn ?? (SP_DRAW_TABLE[SP_DRAW_TABLE.length - 1] as SpDraw);
  }
  return eventChoice.SP_LAST_DRAW;
}

/** Pays or charges the cash part of a special guest's option. Returns its text. */
export function spCash(save: GameState, amount: number): string {
  const sum = rw257Price(amount);
  if (sum < 0) pay(save, -sum);
  else earn(save, sum);
  return `${sum < 0 ? '支出' : '入账'} ${fmtMoney(Math.abs(sum))}。`;
}
