import type { Consignment } from '../channels/fields';
import { freshRecord } from '../game/fresh';
import { type GameState, setState } from '../record/state';
import { initDims } from './condition';
import { DIM_STATES, DIMS, type Dimension } from './dims.table';
import type { Dims, Item } from './item';

/** Starts a game for a test: a plain shop without perks or friends, with `changes` applied. */
export function play(changes: Partial<GameState> = {}): GameState {
  const save = freshRecord({
    player: '掌柜',
    shop: '聚宝斋',
    bg: 'vet',
    realWorld: false,
    cash: 0,
    rep: 0,
    level: 1,
  });
  Object.assign(save, changes);
  setState(save);
  return save;
}

/** True states for all dimensions: the best, the worst or plain ones, with `changes` applied. */
export function condition(
  place: 'best' | 'worst' | 'plain',
  changes: Partial<Record<Dimension, string>> = {},
): Dims {
  const dims = initDims();
  for (const dim of DIMS) {
    const states = DIM_STATES[dim];
    const state = {
      best: states[0],
      worst: states[states.length - 1],
      plain: states.find(({ tone }) => tone === 'mid'),
    }[place];
    Object.assign(dims[dim] as object, { trueState: changes[dim] ?? state?.id });
  }
  return dims;
}

let made = 0;

/** A genuine porcelain bowl worth 10,000 that cost nothing, with `changes` applied. */
export const piece = (changes: Partial<Item> = {}): Item => ({
  id: `piece${++made}`,
  name: '青花缠枝碗',
  cat: '瓷器',
  type: { name: '青花缠枝碗', cat: '瓷器', minV: 1000, maxV: 9000, fakeBase: [100, 900], era: ['清'] },
  authentic: true,
  trueValue: 10_000,
  genuineValue: 10_000,
  era: '清',
  buy: 0,
  known: true,
  econV2: true,
  cond: 1,
  risky: false,
  traits: [],
  ...changes,
});

/** An item consigned to the auction house. */
export const atAuction = (item: Item, changes: Partial<Consignment> = {}): Consignment => ({
  item,
  daysLeft: 3,
  reserve: 0,
  venue: 'fine',
  buzz: 0,
  id: `cs-${item.id}`,
  ...changes,
});
