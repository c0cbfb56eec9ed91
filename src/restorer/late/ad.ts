import { refuse } from '../../core/refusal';
import { kxStoreFlush } from '../../host/storage';
import { DIMS } from '../../items/dims.table';
import { findInWarehouse } from '../../items/stock';
import { gameAdFailure260, RUVE_ADAPTER } from '../../page/ads';
import { viewChanged } from '../../record/changed';
import { saveNow } from '../../record/save';
import { state } from '../../record/state';
import { data } from '../record';
import { video } from '../video';
import { available } from './available';
import { guard } from './may-act';
import { damaged } from './repair';
import { encounter, observe, type TripOffer } from './trips';

const unread = ({ observed }: TripOffer): string | undefined => DIMS.find((dim) => !observed[dim]);

/**
 * Throws a `Refusal` if the reward isn't possible. Otherwise returns a function to call after the video: it checks
 * again, and returns the function that grants the reward.
 */
function prepareReward(placement: string, id: string): () => (() => void) | undefined {
  if (placement === 'rural_tip') {
    const { trip, offer } = encounter(id);
    if (offer.adClue) refuse('这位熟人的线索已问过');
    if (!unread(offer)) refuse('此件线索已查看完毕');
    return () => {
      const dim = unread(offer);
      if (!trip.active || offer.resolved || !dim) return undefined;
      return () => {
        offer.adClue = true;
        data().notice = `熟人补充：${observe(offer, dim)}`;
      };
    };
  }
  const item = findInWarehouse(id);
  if (!item || !available(item) || !damaged(item) || item.damage261?.advised) refuse('此件不需要重复咨询');
  return () => {
    const damage = findInWarehouse(id)?.damage261;
    if (!damage || damage.treated) return undefined;
    return () => {
      damage.advised = true;
      data().notice = '师傅说：旧气别动。先把松的、酥的稳住，再补缺的地方。';
    };
  };
}

/** Plays a video, and grants its reward if that is still possible afterwards. */
export async function ad(placement: string, id: string): Promise<void> {
  guard();
  const owner = state;
  const record = data();
  const reward = prepareReward(placement, id);
  video.busy = true;
  viewChanged();
  try {
    const result = await RUVE_ADAPTER.showRewardedAd({ placement });
    if (state !== owner || owner?.fieldwork261 !== record) return;
    if (!result.completed) {
      gameAdFailure260(result);
      return;
    }
    const give = reward();
    if (!give) return;
    give();
    saveNow();
    kxStoreFlush();
  } finally {
    video.busy = false;
    viewChanged();
  }
}
