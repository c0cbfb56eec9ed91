// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest';
import { playShop } from '../../tools/simulated-player';
import { storage } from '../host/storage';
import { itemsOfSave } from '../items/places';
import { SAVE_KEY, saveNow } from '../record/save';
import { game } from '../record/state';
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
  // Only a load writes its picture on an item itself.
  for (const item of itemsOfSave(game())) item.art = item.type?.art;
  // A seller who asks more than the player could pay is sent away.
  game().cash += 1_000_000;
  saveNow();
  const before = stored();
  load();
  expect(stored()).toEqual(before);
});

it('brings the next visitor to a counter that stands empty while some are still to come', () => {
  playShop('vet', 7, 3);
  Object.assign(game(), { customer: null, custHold: [], dayCustomers: 0 });
  saveNow();
  load();
  expect(game().customer?.item.type.name).toBeTruthy();
});
