import { expect, it } from 'vitest';
import { ITEMS } from './between/curios.table';
import { ENCOUNTERS } from './between/encounters.table';
import { PACTS } from './between/pacts.table';
import { ROUTES } from './between/routes.table';
import { CREW } from './prepare/crew.table';
import { GATE_TEXT } from './rings/gates.table';
import { ROOM_MODS } from './rings/rooms.table';
import { PROPS } from './rings/supplies.table';

it('every text says figures that its row has', () => {
  const tables = [ITEMS, ENCOUNTERS, PACTS, ROUTES, CREW, GATE_TEXT, ROOM_MODS, PROPS];
  const texts = JSON.stringify(tables).match(/"[^"]*"/g) ?? [];
  expect(texts.filter((text) => /[{}]|undefined|NaN/.test(text))).toEqual([]);
  expect(ROOM_MODS.map(({ tip }) => tip)).toContain('灯火×1.35 · 预算×1.7');
  expect(ITEMS.map(({ desc }) => desc)).toContain('天盘平转吉 14，地盘吉转平 6');
});
