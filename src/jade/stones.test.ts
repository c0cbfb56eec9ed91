import { expect, it } from 'vitest';
import { play } from '../items/items.fixture';
import { getTier, unlockedOrigins } from './stones';

it('opens the mines by reputation, and takes an unknown kind of stone for a covered one', () => {
  const open = (rep: number) => {
    play({ rep });
    return unlockedOrigins().length;
  };
  expect([open(0), open(8), open(27), open(28)]).toEqual([5, 6, 8, 9]);
  expect([getTier('window').name, getTier('gone').name]).toEqual(['开窗料', '蒙头料']);
});
