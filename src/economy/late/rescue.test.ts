// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../core/chance';
import { MemoryStore } from '../../host/memory-store';
import { setStorage } from '../../host/storage';
import { piece, play } from '../../items/items.fixture';
import { SAVE_KEY, saveFlushDeferred } from '../../record/save';
import { emergencyLoan, friendRescue, laborWork, pawnItem, rwLaborWork } from './rescue';

let store: MemoryStore;
beforeEach(() => {
  store = new MemoryStore();
  setStorage(store);
});
afterEach(() => {
  setStorage();
  setRandom();
});

const stored = () => JSON.parse(store.getItem(SAVE_KEY) ?? '{}');

describe('the rescue', () => {
  it('pawns what lies free in the warehouse, and nothing locked or committed', () => {
    const [vase, locked, shown] = [piece(), piece({ locked: true }), piece()];
    const game = play({ cash: -300, inv: [vase, locked, shown] });
    game.gallery.items = [shown];
    game.whAppr = { item: vase } as never;
    for (const { id } of [vase, locked, shown, vase]) pawnItem(id);
    expect([game.cash, game.inv]).toEqual([4700, [locked, shown]]);
    expect(game.whAppr).toBeNull();
    saveFlushDeferred();
    expect(stored().cash).toBe(4700);
  });

  it.each([false, true])('lets a friend lend once, whatever the economy (real world: %s)', (realWorld) => {
    const game = play({ realWorld });
    friendRescue();
    expect(game.cash).toBe(0);
    game.contacts.ma = { friend: 1 };
    friendRescue();
    friendRescue();
    expect(game.cash).toBe(800);
  });

  it('pays less for each day of labour, and one a week in the real world', () => {
    const game = play();
    const gains = [1, 2, 3, 4, 5, 6].map(() => {
      const before = game.cash;
      laborWork();
      return game.cash - before;
    });
    expect(gains).toEqual([460, 370, 280, 190, 160, 160]);
    const real = play({ realWorld: true });
    laborWork();
    laborWork();
    expect(real.cash).toBe(460);
  });

  it('has one odd job a week, the survey only from week 30, and hears a rumour once', () => {
    setRandom(() => 0);
    const game = play({ realWorld: true, day: 29 });
    rwLaborWork(2);
    expect(game.cash).toBe(0);
    rwLaborWork(1);
    rwLaborWork(0);
    expect([game.cash, game.socialClues?.length]).toEqual([260, 1]);
    game.day = 30;
    rwLaborWork(1);
    expect(game.socialClues).toHaveLength(1);
    game.day = 31;
    rwLaborWork(2);
    expect([game.cash, game.rep]).toEqual([700, 1]);
    expect(game.log[game.log.length - 1]?.text).toBe('帮普查队打下手，结得 ¥180，普查队的人记你个好人。');
  });

  it.each([
    ['the usual sum', { debt: 0 }, 1000],
    ['what the ceiling leaves', { debt: 14_500 }, 500],
    ['nothing below the least sum', { debt: 14_900 }, 0],
    ['a share of a small ceiling', { realWorld: true, rep: 3 }, 90],
  ])('lends %s', (_, changes, amount) => {
    const game = play(changes);
    const owed = game.debt;
    emergencyLoan();
    expect([game.cash, game.debt - owed]).toEqual([amount, amount]);
  });
});
