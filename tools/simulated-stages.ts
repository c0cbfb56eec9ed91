// How the simulated players sell live and on television.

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

/** Where an item was shown, and what it brought. */
export interface Stage {
  stage: string;
  got: number;
}

/** Sells an item live: one pitch after the other, then nothing until the bidding ends. */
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

/** Takes an unappraised item to the biggest television programme that admits the player, once a month. */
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
