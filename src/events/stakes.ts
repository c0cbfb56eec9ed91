import { perGame, state } from '../record/state';

/** This week's stakes, cached so that a label and its outcome name the same sum. */
const asked = perGame(() => ({ stakes: {} as Record<string, number> }));

/** A stake in proportion to the cash: at least `floor`, at most 97 % of the cash. */
export function rwStake(ratio: number, floor = 0): number {
  const cash = Math.max(0, Number(state?.cash) || 0);
  const key = `${state?.day}/${ratio}/${floor}`;
  const known = asked.stakes[key];
  if (known !== undefined) return known;
  if (!cash) return 0;
  const stake = Math.min(Math.max(floor, Math.round(cash * ratio)), Math.round(cash * 0.97));
  asked.stakes[key] = stake;
  return stake;
}

/** Clears the cached stakes at the start of a new week. */
export function rwStakeReset(): void {
  asked.stakes = {};
}
