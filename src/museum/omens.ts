import { pick, random } from '../core/chance';
import { netWorth } from '../items/price/net-worth';
import { rwTianjiNw } from '../money/realworld';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { type GameState, game, state } from '../record/state';
import { TIANJI, type TianjiDef } from './omens.table';

/** The chance of a week in which an omen may come, and after how many of them it comes for certain. */
const TIANJI_BASE = 0.014;
const TIANJI_PITY = 48;
/** Before this week nothing is rolled, nor counted. */
const TIANJI_START_WEEK = 300;

/** How many hidden omens the player has been granted. */
export const tianjiGotCount = (): number => Object.keys(state?.tianji?.got ?? {}).length;

/** The omens that the shop has grown up to and not had yet. */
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

/** The week's roll for an omen: once a week, whoever asks. The week itself stores what came of it. */
export function rollTianji(): void {
  const save = game();
  const week = save.day || 1;
  if (save.ending || week < TIANJI_START_WEEK) return;
  save.tianji ??= { week: 0, got: {}, pity: 0 };
  const { tianji } = save;
  if (tianji.week === week) return;
  tianji.week = week;
  const omen = pick(tianjiCandidates(save));
  // A week in which none could come is no week of waiting.
  if (!omen) return;
  const waited = (tianji.pity || 0) + 1;
  if (random() < chanceOf(omen, save)) grantTianji(omen, '');
  else if (waited >= TIANJI_PITY) grantTianji(omen, `（候足了 ${TIANJI_PITY} 周）`);
  else tianji.pity = waited;
}

/** Who stands well above an omen's threshold hears of it sooner. */
function chanceOf(omen: TianjiDef, save: GameState): number {
  const rich = netWorth(save) >= rwTianjiNw(omen) ? 0.3 : 0;
  const famed = save.rep >= omen.rep ? 0.2 : 0;
  const old = save.day >= omen.day + 25 ? 0.2 : 0;
  return TIANJI_BASE * (1 + rich + famed + old);
}

/** Grants an omen; its title then shows the code of its treasure. */
export function grantTianji({ key, name }: TianjiDef, pityNote: string): void {
  const { tianji, day } = game();
  if (!tianji || tianji.got[key]) return;
  Object.assign(tianji, { pity: 0, lastWeek: day });
  tianji.got[key] = true;
  pushLog('天机', `🌌 天机已现——「${name}」${pityNote}`);
  progressChecks('titles');
}
