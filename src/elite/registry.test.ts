import { afterEach, expect, it } from 'vitest';
import { relicTables } from '../items/catalogue/relics.table';
import { piece, play } from '../items/items.fixture';
import { npOnceOwned, npStillHoldsRelic, npUniqueRelicDefs } from './registry';

const before = { ...relicTables };
afterEach(() => void Object.assign(relicTables, before));

const row = (name: string) => ({ name, cat: '玉器', era: '汉', value: 100, img: '', sub: '' });

it('each relic stands there once, and its own room says whether the player has had it', () => {
  relicTables.heirlooms = { shen: row('家传砚') };
  relicTables.tombs = { fox: row('和氏璧'), 'rg:和氏璧': row('和氏璧'), 'rg:夜明珠': row('夜明珠') };
  relicTables.milestones = { charity: row('宝幢') };
  const save = play();
  const had = () =>
    npUniqueRelicDefs()
      .filter(npOnceOwned)
      .map(({ key }) => key);
  expect(npUniqueRelicDefs().map(({ key }) => key)).toEqual(['heir:shen', 'fox', 'rg:夜明珠', 'ms:charity']);
  expect(had()).toEqual([]);
  save.doubao = { heir: { shen: true } };
  save.tomb = { slot: { relics: { fox: true }, rgRelics: { 夜明珠: true } } };
  save.milestoneRelics = { charity: true };
  expect(had()).toEqual(['heir:shen', 'fox', 'rg:夜明珠', 'ms:charity']);
});

it.each([
  ['in the warehouse', { inv: [piece({ name: '和氏璧' })] }],
  ['staked in a duel', { doubao: { run: { originals: [piece({ name: '和氏璧' })] } } }],
  ['held for ransom', { doubao: { held: { shen: [{ item: piece({ name: '和氏璧' }) }] } } }],
  ['a milestone’s that waits for room', { pendingMilestone: { item: piece({ name: '和氏璧' }) } as never }],
  ['a tomb’s that waits for room', { tomb: { slot: { pending: [{ name: '和氏璧' }] } } }],
])('a relic is still held: %s', (_where, save) => {
  play(save);
  expect([npStillHoldsRelic('和氏璧'), npStillHoldsRelic('夜明珠')]).toEqual([true, false]);
});
