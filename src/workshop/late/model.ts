import { attempt } from '../../core/attempt';
import { clamp } from '../../core/chance';
import { fill } from '../../record/shape';
import { type GameState, game, state } from '../../record/state';
import type { FeedableAntique, WorkshopState, WorkshopStone } from '../fields';
import { SOURCE_DATA } from './buy/source.table';
import { RUVE_CONFIG } from './config.table';
import { feedable } from './nourish/antiques';

const VERSION = 228;

const fresh = (): Omit<WorkshopState, 'cash' | 'rep' | 'antiques'> => ({
  version: VERSION,
  stones: [],
  collection: [],
  active: null,
  venue: 'nanqi',
  offers: {},
  ledger: {},
  adDay: '',
  adCount: 0,
  adCounts: {},
  rewardIds: [],
  luck: 0,
  unlockedAds: {},
});

/**
 * The workshop's record in the current game: created or migrated if necessary, with accessors to the game's cash,
 * reputation and antiques. Always returns the same object.
 */
export function model(): WorkshopState {
  const save = game();
  save.dsGoldV2 ??= fresh();
  const record = save.dsGoldV2 as unknown as WorkshopState;
  // Offers from older versions followed other rules.
  if (record.version !== VERSION) Object.assign(record, { offers: {}, version: VERSION });
  fill(record, fresh());
  if (!record.failV2) attempt('旧原石垮率', () => repairBaseFail(record));
  defineCashAccessor(record, save);
  let antiques: FeedableAntique[] | undefined;
  Object.defineProperties(record, {
    rep: { configurable: true, get: () => save.rep },
    antiques: { configurable: true, get: () => (antiques ??= feedable(save)) },
  });
  return record;
}

/** Makes `record.cash` an accessor to the game's cash. A property defined this way isn't saved. */
const defineCashAccessor = (record: WorkshopState, save: GameState): unknown =>
  Object.defineProperty(record, 'cash', {
    configurable: true,
    get: () => save.cash,
    set: (cash: number) => {
      save.cash = cash;
    },
  });

/** Adds the `cash` accessor to a record that didn't come from `model()`. */
export function ensureCashBridge(record: WorkshopState): void {
  if (state && !Object.getOwnPropertyDescriptor(record, 'cash')?.get) defineCashAccessor(record, state);
}

/** Base chance to fail of a venue's stones; undefined for an unknown venue. */
export function venueFail(venue: string, talent = 0): number | undefined {
  const { failBase, failVenueW, failMin, failMax } = RUVE_CONFIG;
  const origin = SOURCE_DATA.STONE_ORIGINS.find(({ key }) => key === venue);
  return origin && clamp(failBase + origin.shift[0] * failVenueW + talent, failMin, failMax);
}

/** Migrates `baseFail` of stones from older versions, which had other rules. */
function repairBaseFail(record: WorkshopState): void {
  const onSale = Object.values(record.offers).flatMap((slots) => slots.map((offer) => offer?.stone));
  for (const s of [...record.stones, ...onSale] as (WorkshopStone | undefined)[]) {
    if (s) s.baseFail = venueFail(s.venue) ?? s.baseFail;
  }
  record.failV2 = 1;
}
