import { expect, it } from 'vitest';
import { meta as duel } from '../duel/record';
import { getNightState as nightAuction } from '../elite/late/night';
import { MemoryStore } from '../host/memory-store';
import { setStorage } from '../host/storage';
import type { Item } from '../items/item';
import { SAVE_KEY } from '../record/save';
import { type GameState, state } from '../record/state';
import { data as workroom } from '../restorer/record';
import { stateOf as tombs } from '../tomb/late/record';
import { model as stoneWorkshop } from '../workshop/late/model';
import { load } from './load';
import save from './whole-save.fixture.json';

/**
 * What a loaded save must contain: every field of the record, and on the first item of the warehouse every field that
 * an item can have. Add new fields to the fixture. A renamed field keeps its old name there, as in the players' saves;
 * it is renamed in `migrate`, and here: `const { custHold: waiting, ...others } = save`.
 */
const whole: Record<keyof GameState, unknown> & { inv: Record<keyof Item, unknown>[] } = save;

it('a save with everything that a player can have loses nothing when it is loaded', () => {
  const disk = new MemoryStore();
  setStorage(disk);
  disk.setItem(SAVE_KEY, JSON.stringify(save));
  expect(load()).toBe(true);
  // These rooms repair their records when the player enters.
  for (const enter of [duel, nightAuction, workroom, tombs, stoneWorkshop]) enter();
  expect(JSON.parse(JSON.stringify(state))).toEqual(whole);
});

it('holds something in every field, so that a loss is seen', () => {
  const empty = Object.entries(save).flatMap(([field, value]) => (value ? [] : field));
  // An open inspection is never saved.
  expect(empty).toEqual(['whAppr']);
});
