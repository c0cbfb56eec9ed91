// How the simulated player sells on the air and on television.

import { LIVE_COSTS, LIVE_PITCHES } from '../src/channels/late/live.table';
import { buyLiveCert } from '../src/channels/late/live-account';
import { liveInitBidding, pitchBoost, runLiveSecond } from '../src/channels/late/live-bidding';
import { settleShow } from '../src/channels/late/live-end';
import { prepareShow } from '../src/channels/late/live-show';
import {
  applyShowOutcome,
  canAppearOnShow,
  expertVerdict,
  pickShowTier,
  showCooldown,
} from '../src/channels/late/show';
import { dayActLeft, dayActUse } from '../src/events/quotas';
import type { Item } from '../src/items/item';
import { liveRefusal } from '../src/items/live';
import { game } from '../src/record/state';

/** What came of a piece on a stage; nothing where it didn't get there. */
export interface Stage {
  stage: string;
  got: number;
}

/** Puts a piece on the air: one pitch after the other, and hands off at the end. */
export function sellLive(item: Item): Stage | undefined {
  const { live, cash } = game();
  if (!item.known || item.locked || dayActLeft('live') <= 0 || liveRefusal()) return undefined;
  if (!live.certified && cash > LIVE_COSTS.cert * 8) buyLiveCert();
  dayActUse('live');
  const show = prepareShow();
  show.item = item;
  liveInitBidding(show);
  for (let over = false; !over; ) {
    const pitch = LIVE_PITCHES[Math.floor(show.elapsed / 4)];
    if (pitch) pitchBoost(show, pitch.key);
    over = runLiveSecond(show).over;
  }
  const result = settleShow(show);
  prepareShow();
  return { stage: result?.type === 'sold' ? 'live' : 'live unsold', got: result?.net ?? 0 };
}

/** Takes a piece that nobody has appraised onto the greatest programme that lets him in, once a month. */
export function goOnTelevision(item: Item): Stage | undefined {
  if (!canAppearOnShow(item) || item.locked || showCooldown()) return undefined;
  const record = game();
  const before = record.cash;
  const tier = pickShowTier('national');
  const verdict = expertVerdict(item, tier);
  applyShowOutcome(item, tier, verdict);
  const ends = { real: `television ${tier.key}`, fake: 'television smashed', doubt: 'television doubt' };
  return { stage: ends[verdict.v], got: record.cash - before };
}
