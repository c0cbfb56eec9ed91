// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { play } from '../items/items.fixture';
import type { GameState } from '../record/state';
import { borrowMoney, repayDebt } from './loans';

it.each<[string, Partial<GameState>, number, number]>([
  ['what is asked for', {}, 3000, 3000],
  ['what the ceiling leaves', { debt: 14_500 }, 3000, 500],
  ['nothing at the ceiling', { debt: 15_000 }, 1000, 0],
  ['nothing above it', { debt: 15_300 }, 1000, 0],
  ['the last ten yuan of a small ceiling', { realWorld: true, debt: 590 }, 80, 10],
  ['more to a good name', { realWorld: true, rep: 200, merit: 100, debt: 11_000 }, 500, 100],
  ['no sum that is none', {}, Number.NaN, 0],
  ['nothing after the end', { ending: { id: 'legend' } }, 1000, 0],
])('the money house lends %s', (_, changes, asked, lent) => {
  const save = play(changes);
  const owed = save.debt;
  borrowMoney(asked);
  expect([save.cash, save.debt - owed, save.stats.borrowed]).toEqual([lent, lent, lent ? 1 : 0]);
});

it.each([
  ['as much as is offered', 5000, 9000, 3000, 3000],
  ['no more than is owed', 5000, 1000, 3000, 1000],
  ['no more than the purse holds', 500, 1000, 3000, 500],
  ['nothing out of an empty purse', -40, 1000, 3000, 0],
  ['nothing without a debt', 500, 0, 3000, 0],
  ['no sum below zero, which would raise cash and debt', 500, 1000, -300, 0],
  ['no sum that is none', 500, 1000, Number.NaN, 0],
])('takes back %s', (_, cash, debt, offered, paid) => {
  const save = play({ cash, debt });
  repayDebt(offered);
  expect([save.cash, save.debt]).toEqual([cash - paid, debt - paid]);
});
