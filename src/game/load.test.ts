// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest';
import { playShop } from '../../tools/simulated-player';
import { HEIRLOOM_RELICS } from '../duel/heirlooms.table';
import { makeHeirloomItem } from '../duel/late/rivals/heirlooms';
import { storage } from '../host/storage';
import { ITEM_DB } from '../items/catalogue/catalogue.table';
import type { Item } from '../items/item';
import { makeItem } from '../items/make';
import { itemsOfSave } from '../items/places';
import { redeem, uniqueCodeOf } from '../museum/treasures';
import { UNIQUE_TREASURE_LIST } from '../museum/treasures.table';
import { SAVE_KEY, saveNow } from '../record/save';
import { game } from '../record/state';
import { makeMilestoneRelic } from '../story/milestones';
import { MILESTONE_RELICS, type MilestoneId } from '../story/milestones.table';
import type { TombState } from '../tomb/fields';
import { addToWarehouse, relicLoot } from '../tomb/late/pack/loot';
import { stateOf } from '../tomb/late/record';
import { TOMB_RELICS } from '../tomb/relics';
import { TOMBS, type TombDef } from '../tomb/tombs.table';
import { drain, feedable } from '../workshop/late/nourish/antiques';
import { load } from './load';

beforeEach(() => {
  document.body.innerHTML = '';
});

const stored = (): unknown => JSON.parse(storage.read(SAVE_KEY) ?? '');

it.each([
  ['a new game', 'shijia', 0],
  ['a young shop', 'vet', 3],
  ['a shop of the real world', 'real', 15],
])('leaves %s as it was played', (_, origin, weeks) => {
  playShop(origin, 7, weeks);
  // Only loading stores an item's picture on the item itself.
  for (const item of itemsOfSave(game())) item.art = item.type?.art;
  // Enough cash for any seller: one who asks more than the player can pay is removed.
  game().cash += 1_000_000;
  saveNow();
  const before = stored();
  load();
  expect(stored()).toEqual(before);
});

it('leaves every kind of object as the game has made it', () => {
  playShop('vet', 7, 1);
  const save = game();
  const tombs = stateOf() as TombState;
  const tomb = TOMBS[0] as TombDef;
  const bare = { tourCount: 0, tourGilded: false };
  const collect = (...made: (Item | undefined)[]) =>
    save.inv.push(
      ...made.flatMap((item) => (item ? { ...item, ...bare, art: item.art ?? item.type.art } : [])),
    );
  /** For a function that puts its item into the warehouse itself. */
  const arrive = (come: () => void) => {
    const others = save.inv;
    save.inv = [];
    come();
    const [item] = save.inv;
    save.inv = others;
    collect(item);
  };
  save.inv = [];
  collect(...ITEM_DB.flatMap((row) => [true, false].map((authentic) => makeItem(row, { authentic }))));
  collect(...Object.keys(HEIRLOOM_RELICS).map(makeHeirloomItem));
  collect(...(Object.keys(MILESTONE_RELICS) as MilestoneId[]).map(makeMilestoneRelic));
  for (const { name } of UNIQUE_TREASURE_LIST) arrive(() => redeem(uniqueCodeOf(name)));
  for (const [key, row] of Object.entries(TOMB_RELICS)) {
    const loot = relicLoot(tomb, row, key, 'GGG', '三盘寻宝');
    arrive(() => addToWarehouse(tombs, [loot], loot));
  }
  for (const antique of feedable(save).filter((_, place) => place % 9 === 0)) {
    const item = save.inv.find(({ id }) => id === antique.id);
    if (item) drain(item, antique);
  }
  saveNow();
  const before = JSON.parse(JSON.stringify(save.inv));
  load();
  expect(game().inv).toEqual(before);
  expect(before.length).toBeGreaterThan(500);
});

it('brings the next visitor to a counter that stands empty while some are still to come', () => {
  playShop('vet', 7, 3);
  Object.assign(game(), { customer: null, custHold: [], dayCustomers: 0 });
  saveNow();
  load();
  expect(game().customer?.item.type.name).toBeTruthy();
});
