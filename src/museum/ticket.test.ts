import { expect, it } from 'vitest';
import { piece, play } from '../items/items.fixture';
import type { Gallery } from './fields';
import { settleHallTicket } from './ticket';

it('takes in what visitors paid, and makes room for the figure in a save without a hall', () => {
  const game = play({ cash: 100, gallery: undefined as unknown as Gallery });
  settleHallTicket();
  expect([game.gallery, game.cash, game.log]).toEqual([
    { items: [], throneId: null, weekTicket: 0 },
    100,
    [],
  ]);
  game.gallery.items = [piece({ trueValue: 1_000_000 })];
  settleHallTicket();
  const income = game.gallery.weekTicket ?? 0;
  expect(income).toBeGreaterThan(0);
  expect(game.cash).toBe(100 + income);
  expect(game.log[0]?.text).toBe(`本周门票收入 ¥${income}（馆藏珍宝 × 声望 × 口碑）。`);
});
