import { expect, it } from 'vitest';
import { allGreen, dimStateLabel, dimStateMod, ensureDimStruct } from './condition';
import type { Item } from './item';
import { condition } from './items.fixture';

it('knows perfect condition by the true states alone', () => {
  expect(allGreen({ dims: condition('best') })).toBe(true);
  expect(allGreen({ dims: condition('best', { 纹饰: 'motif_elegant' }) })).toBe(true);
  expect(allGreen({ dims: condition('best', { 年代: 'era_houfang' }) })).toBe(false);
  const dims = condition('best');
  dims.款识 = { trueState: null, playerState: 'kuan_fine', seen: true, rel: 1 };
  expect(allGreen({ dims })).toBe(false);
  expect(allGreen({})).toBe(false);
});

it('tells states apart by id, and nothing of a name that is no dimension', () => {
  expect(dimStateLabel('包浆', 'bao_faked')).toBe(dimStateLabel('老化', 'age_faked'));
  expect(dimStateMod('年代', 'era_xinfang')).toBeCloseTo(-0.66);
  expect([dimStateLabel('constructor', 'name'), dimStateMod('constructor', 'name')]).toEqual(['—', 0]);
});

it('mends the dimensions of an old save and keeps what was read', () => {
  const item = {
    dims: {
      包浆: { real: true },
      料质: { real: false },
      做工: 7,
      形制: { playerState: 'form_fit', rel: 0.8 },
    },
  } as unknown as Item;
  const dims = ensureDimStruct(item);
  expect(Object.keys(dims)).toHaveLength(8);
  expect([dims.包浆?.trueState, dims.料质?.trueState]).toEqual(['bao_perfect', 'liao_poor']);
  expect(dims.做工).toEqual({ trueState: null, playerState: null, seen: false });
  expect(dims.形制).toEqual({ trueState: null, playerState: 'form_fit', seen: false, rel: 0.8 });
});
