import { expect, it } from 'vitest';
import type { Dims } from '../items/item';
import { condition, piece, play } from '../items/items.fixture';
import { lookBack } from './hindsight';

/** A piece in plain condition but for its worst seal, of which the player has read so much. */
function bought(readings: Record<string, string>, changes = {}) {
  const dims: Dims = condition('plain', { 款识: 'kuan_fake' });
  for (const [dim, playerState] of Object.entries(readings))
    Object.assign(dims[dim] as object, { playerState, seen: true });
  return piece({ dims, ...changes });
}

it.each([false, true])('names what moved the price beside the expectation (real world: %s)', (realWorld) => {
  play({ realWorld });
  const worst = { dim: '款识', truth: '款识摹仿' };
  expect(lookBack(bought({}))).toEqual({ read: 0, wrong: 0, worst: { ...worst, seen: null } });
  expect(lookBack(bought({ 款识: 'kuan_fine', 包浆: 'bao_plain' }))).toEqual({
    read: 2,
    wrong: 1,
    worst: { ...worst, seen: '款识精到' },
  });
  // Neither a fake nor an agreed price goes by the condition.
  for (const other of [{ authentic: false }, { fixedSell: 9000 }]) {
    expect(lookBack(bought({ 款识: 'kuan_fine' }, other))).toEqual({ read: 1, wrong: 1, worst: null });
  }
});
