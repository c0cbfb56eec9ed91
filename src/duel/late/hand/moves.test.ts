import { expect, it } from 'vitest';
import { MemoryStore } from '../../../host/memory-store';
import { setStorage } from '../../../host/storage';
import { play } from '../../../items/items.fixture';
import { meta } from '../../record';
import { match } from '../duel.fixture';
import { YI } from '../stakes.table';
import { buyChips } from './moves';

it('fresh chips are paid in cash, or not sold', () => {
  setStorage(new MemoryStore());
  const save = play({ cash: 99 * YI });
  const r = Object.assign(match(), { phase: 'stake', advisors: [] });
  meta().run = r as never;
  buyChips();
  expect([save.cash / YI, r.phase]).toEqual([99, 'stake']);
  save.cash = 150 * YI;
  buyChips();
  expect([save.cash / YI, r.phase, r.rebuys]).toEqual([50, 'pick', 1]);
});
