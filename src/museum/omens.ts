import { pick, random } from '../core/chance';
import { netWorth } from '../items/price/net-worth';
import { rwTianjiNw } from '../money/realworld';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { type GameState, game, state } from '../record/state';
import { TIANJI, type TianjiDef } from './omens.table';

/** The chance per eligible week that an omen comes, and the number of such weeks after which it is certain. */
const TIANJI_BASE = 0.014;
const TIANJI_PITY = 48;
/** Before this week nothing is rolled or counted. */
const TIANJI_START_WEEK = 300;

/** How many hidden omens the player has been granted. */
export const tianjiGotCount = (): number => Object.keys(state?.tianji?.got ?? {}).length;

/** The omens whose requirements are met and that the player hasn't got yet. */
export function tianjiCandidates(save: GameState): TianjiDef[] {
  const worth = Math.max(0, netWorth(save));
  return TIANJI.filter(
    (omen) =>
      !save.tianji?.got[omen.key] &&
      (save.day || 1) >= omen.day &&
      worth >= rwTianjiNw(omen) &&
      (save.rep || 0) >= omen.rep &&
      (omen.cond?.(save) ?? true),
  );
}

/** Rolls for an omen, at most once a week however often it is called. Doesn't save: the week's opening does. */
export function rollTianji(): void {
  const save = game();
  const week = save.day || 1;
  if (save.ending || week < TIANJI_START_WEEK) return;
  save.tianji ??= { week: 0, got: {}, pity: 0 };
  const { tianji } = save;
  if (tianji.week === week) return;
  tianji.week = week;
  const omen = pick(tianjiCandidates(save));
  // Weeks without a candidate don't count as waiting.
  if (!omen) return;
  const waited = (tianji.pity || 0) + 1;
  if (random() < chanceOf(omen, save)) grantTianji(omen, '');
  else if (waited >= TIANJI_PITY) grantTianji(omen, `（候足了 ${TIANJI_PITY} 周）`);
  else tianji.pity = waited;
}

/**
 * The chance that the omen comes. The bonuses for wealth and reputation always apply, since candidates meet these
 * requirements; the last one applies from 25 weeks after the omen's minimum week.
 */
function chanceOf(omen: TianjiDef, save: GameState): number {
  const rich = netWorth(save) >= rwTianjiNw(omen) ? 0.3 : 0;
  const famed = save.rep >= omen.rep ? 0.2 : 0;
  const old = save.day >= omen.day + 25 ? 0.2 : 0;
  return TIANJI_BASE * (1 + rich + famed + old);
}

/** Grants an omen. Its title then shows the redeem code of its treasure. */
export function grantTianji({ key, name }: TianjiDef, pityNote: string): void {
  const { tianji, day } = game();
  if (!tianji || tianji.got[key]) return;
  Object.assign(tianji, { pity: 0, lastWeek: day });
  tianji.got[key] = true;
  pushLog('天机', `🌌 天机已现——「${name}」${pityNote}`);
  progressChecks('titles');
}
