// Which button of the live room is worth a tap: the page shows it in red.
import { withOneNetWorth } from '../../items/price/net-worth';
import { LIVE_CFG, LIVE_PITCHES, type PitchKey } from './live.table';
import { livePrice } from './live-price';
import type { LiveShow } from './live-show';

/**
 * Whether one more bid of the shill can bring more than he takes for it. All it brings is the heat; and it brings
 * nothing where nobody can outbid him, or where the platform will strike it out.
 */
function shillPays({ item, shillLeft, exposure, riskFlag, high, realHigh, heat, vstate }: LiveShow): boolean {
  const { exposureMax, shillStep, shillHeat, shillLabor } = LIVE_CFG;
  // What the counter pays for a piece that nobody has judged the player doesn't know, and no colour may tell him.
  if (!item?.known || shillLeft <= 0 || riskFlag || exposure + 1 >= exposureMax) return false;
  if (!vstate.some(({ budget }) => budget > high * (1 + shillStep))) return false;
  return withOneNetWorth(
    () => livePrice(realHigh, heat + shillHeat, item).net - livePrice(realHigh, heat, item).net > shillLabor,
  );
}

/** What would help most now: talk, which is free, then a shill who earns his wage; at the end hands off. */
export function liveAdvice(show: LiveShow): PitchKey | 'shill' | undefined {
  const { leader, pitchUsed, elapsed, maxTime } = show;
  const led = !!leader && leader !== 'shill';
  if (led && maxTime - elapsed <= 3) return undefined;
  const open = LIVE_PITCHES.find(({ key }) => !pitchUsed[key]);
  if (open) return open.key;
  return led && shillPays(show) ? 'shill' : undefined;
}
