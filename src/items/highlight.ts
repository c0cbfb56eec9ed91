import { attempt } from '../core/attempt';
import { rwEventGate } from '../money/realworld';
import { state } from '../record/state';
import { netWorth } from './price/net-worth';

/** Records a big success, so that the next weekly check triggers a show-off event at once. */
export function markRichBeat(kind: '大单' | '稀世' | '升级'): void {
  attempt('高光', () => {
    if (state && !state.ending && netWorth(state) >= rwEventGate()) state.pendingRichBeat = kind;
  });
}
