import { expect, it } from 'vitest';
import type { WorkshopMaterial } from '../../fields';
import { workshop } from '../workshop.fixture';
import { crowdPick, crowdTitle, cutFeel, cutPool } from './crowd';
import { SOURCE_CROWD } from './crowd.table';

it('the street talks of what was cut, and the sound tells how good it feels', () => {
  const of = (kind: number, gain: number) => {
    const material = { kind, value: gain * 1000 } as WorkshopMaterial;
    return `${cutPool('material', material, 1000)} ${cutFeel('material', material, 1000)}`;
  };
  const gains = [1.1, 1.15, 3, 10];
  expect([0, 1, 3, 4, 5].map((kind) => gains.map((gain) => of(kind, gain)))).toEqual([
    ['flat flat', 'flat small', 'boom mid', 'boom big'],
    ['small small', 'small small', 'boom mid', 'boom big'],
    ['small small', 'small small', 'boom mid', 'boom big'],
    ['mid mid', 'mid mid', 'mid mid', 'mid big'],
    ['big big', 'big big', 'big big', 'big big'],
  ]);
  expect([cutPool('failed', null, 1), cutPool('hidden', null, 1), cutFeel('failed', null, 1)]).toEqual([
    'fail',
    'hidden',
    'flat',
  ]);
  expect([crowdTitle('boom', '糯种'), crowdTitle('boom'), crowdTitle('fail', '豆种')]).toEqual([
    '围观见闻 · 糯种卖出天价',
    '围观见闻 · 卖出天价',
    '围观见闻 · 一刀垮了',
  ]);
  expect([crowdTitle('small', '糯种'), crowdTitle('small', '糯种', false)]).toEqual([
    '围观见闻 · 糯种小赚',
    '围观见闻 · 糯种成交',
  ]);
});

it('no line comes again before the street has said all of its pool', () => {
  const record = workshop();
  const lines = SOURCE_CROWD.fail ?? [];
  const heard = lines.map(() => crowdPick(record, 'fail'));
  expect(new Set(heard).size).toBe(lines.length);
  expect(lines).toContain(crowdPick(record, 'fail'));
  expect(record.seenCrowd?.fail).toHaveLength(1);
  expect(crowdPick(record, 'none')).toBe('');
});
