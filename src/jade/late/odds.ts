import { clamp } from '../../core/chance';
import { COUNTED } from '../../core/figures';
import { game } from '../../record/state';
import { JADE_COLORS } from '../colors.table';
import type { Stone } from '../fields';
import {
  BASE_ODDS,
  BY_LUCK,
  beginnersLuck,
  crackOdds,
  gambleShift,
  gradeOdds,
  greenShare,
  mergeShift,
  worthOf,
} from '../stall';
import { STONE_ORIGINS, type StoneOrigin } from '../stones.table';
import { LUCK_OF_CUT, stakeMul, streakBonus } from './cut';
import { readsAs, TOP_KIND, windowShows } from './reads';

/** How often jade of this kind has each colour. */
function colorOdds(origin: StoneOrigin, kind: number): number[] {
  const odds = JADE_COLORS.map(() => 0);
  let passed = 0;
  for (const color of BY_LUCK) {
    const upTo = Math.min(1, greenShare(origin, kind) + color.upTo);
    odds[JADE_COLORS.indexOf(color)] = upTo - passed;
    passed = upTo;
  }
  return odds;
}

/** How likely a cut brings more than the stone cost, by what the player has read of its kind, and by nothing else. */
export function chanceToWin({ origin: key, seen }: Stone): number {
  const origin = STONE_ORIGINS.find((one) => one.key === key) ?? (STONE_ORIGINS[0] as StoneOrigin);
  const record = game();
  const times = (record.jadeMul || 1) * stakeMul(record) * (1 + streakBonus(record));
  const [least, most] = LUCK_OF_CUT;
  const luck = beginnersLuck();
  const kinds = gradeOdds(mergeShift(origin.shift, gambleShift()));
  const poor = (kinds[0] ?? 0) + (kinds[1] ?? 0);
  let all = 0;
  let wins = 0;
  for (const [kind, odds] of kinds.entries()) {
    const comes = kind < 2 ? odds * (1 - luck) : odds + (kind === 2 ? poor * luck : 0);
    const told = readsAs(kind, seen.kindLight, TOP_KIND) * windowShows(kind, seen.kindWin, TOP_KIND);
    for (const [color, share] of colorOdds(origin, kind).entries()) {
      const weight = comes * told * share;
      all += weight;
      for (const [base, clean] of BASE_ODDS.entries()) {
        for (const [crack, whole] of crackOdds(origin).entries()) {
          const needs = 1 / (worthOf(kind, color, base, crack) * times);
          wins += weight * clean * whole * clamp((most - needs) / (most - least), 0, 1);
        }
      }
    }
  }
  return all > 0 ? wins / all : 0;
}

/** The same in words, of ten such stones. */
export function winsInWords(chance: number): string {
  const wins = Math.round(chance * 10);
  if (wins === 0) return '十块里难得赚一块';
  return wins < 10 ? `十块里赚${COUNTED[wins]}块` : '几乎块块都赚';
}
