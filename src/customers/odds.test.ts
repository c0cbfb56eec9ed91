import { afterEach, describe, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import { play } from '../items/items.fixture';
import { ARCHETYPES } from './archetypes.table';
import {
  customerCashAskCapV219,
  customerCashTrueCapV219,
  customerTicketBudgetV200,
  repItemCap,
} from './arrive/budget';
import { pickArchetype } from './arrive/draw-archetype';
import { customerRiskV183 } from './arrive/risk';

afterEach(() => setRandom());

describe('the risk of a fake', () => {
  it.each([
    [1, false, 1, 0.05, 0],
    [5, false, 1, 0.075, 0.01],
    [10, false, 1, 0.0925, 0.0175],
    [40, false, 1, 0.13, 0.0325],
    [300, false, 1, 0.14, 0.035],
    [15, false, 2, 0.14, 0.025],
    [1, false, 0.2, 0.04, 0],
    [8, true, 1, 0.2, 0.0145],
    [60, true, 1, 0.3, 0.044],
    [60, true, 2, 0.36, 0.044],
  ])(
    'in week %i (real world %s, fakes ×%d) is %d, and %d that the seller knows',
    (day, realWorld, fakeMul, total, scam) => {
      play({ day, realWorld, fakeMul });
      const risk = customerRiskV183();
      expect(risk.total).toBeCloseTo(total, 6);
      expect(risk.scam).toBeCloseTo(scam, 6);
    },
  );

  it('grows under a manager with a poor eye', () => {
    const { shopMgr, wealth } = play({ day: 15 });
    shopMgr.id = 'lm4';
    wealth.loveAff.lm4 = 100;
    expect(customerRiskV183().total).toBeCloseTo(0.11 * 1.16, 6);
  });
});

describe('the kind of seller', () => {
  /** All archetypes that can appear, found by stepping through the whole random range. */
  function kinds(day: number, rep: number, friends: string[] = []): Set<string> {
    const save = play({ day, rep });
    for (const id of friends) Object.assign(save.contacts, { [id]: { friend: 1 } });
    const found = new Set<string>();
    for (let n = 0; n < 1000; n++) {
      save.recent = {};
      setRandom(() => n / 1000);
      found.add(pickArchetype().tag);
    }
    return found;
  }

  it('is one of eight at first, and any but a shill in the end', () => {
    const first = '普通客 急售客 行家客 生手客 继承客 掮客 学生藏友 故人之后';
    expect([...kinds(5, 11)].sort()).toEqual(first.split(' ').sort());
    expect(kinds(5, 11, ['ma']).has('黑市客')).toBe(false);
    expect(kinds(6, 0).has('黑市客')).toBe(true);
    expect(kinds(1, 0, ['lin', 'wang'])).toContain('华侨客');
    const last = kinds(19, 25, ['wang']);
    expect([last.size, last.has('托儿')]).toEqual([Object.keys(ARCHETYPES).length - 1, false]);
  });

  it('seldom comes three times running', () => {
    const save = play({ day: 1 });
    save.recent.arch183 = ['urgent', 'normal'];
    // 1.05 + 0.385 + 1 + 1.2 + 1 + 0.9 + 1 + 0.7
    const sum = 7.235;
    setRandom(() => 1.04 / sum);
    expect(pickArchetype().tag).toBe('普通客');
    save.recent.arch183 = ['urgent', 'normal'];
    setRandom(() => 1.06 / sum);
    expect(pickArchetype().tag).toBe('急售客');
    expect(save.recent.arch183).toEqual(['normal', 'urgent']);
  });
});

it.each([
  [{ rep: 0, cash: 0 }, 3500, 3500, 2500, 3500, 2500],
  [{ rep: 40, cash: 10_000 }, 48_300, 48_300, 33_810, 5500, 7800],
  [{ rep: 0, cash: -900, realWorld: true }, 1800, 3500, 2500, 3500, 2500],
])('reputation and purse set the limits: %o', (changes, cap, usual, urgent, worth, ask) => {
  play(changes);
  expect(repItemCap(changes.rep)).toBe(cap);
  expect([customerTicketBudgetV200('普通客'), customerTicketBudgetV200('急售客')]).toEqual([usual, urgent]);
  expect([customerCashTrueCapV219(), customerCashAskCapV219()]).toEqual([worth, ask]);
});
