// @vitest-environment happy-dom
import { afterEach, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import { dayActLeft } from '../events/quotas';
import { piece, play } from '../items/items.fixture';
import { dropResults } from '../page/feedback';
import { game } from '../record/state';
import { genBlackGoods } from './black-goods';
import { fenceItem } from './late/black-fence';

document.body.innerHTML = '<div id="toast"></div><div id="fbOverlay"></div>';
const toast = () => document.getElementById('toast')?.textContent;
const RAID = { name: '严打文物走私', desc: '', fx: {} };
afterEach(() => setRandom());

/** Sells an item on the black market with these random numbers, one after another. */
function fence(item: ReturnType<typeof piece>, draws: number[], save: object = {}) {
  const record = play({ inv: [item], cash: 100, merit: 10, ...save });
  setRandom(() => draws.shift() ?? 0.99);
  fenceItem(item.id);
  const { cash, inv, caught, merit, stats } = record;
  return { cash, left: inv.length, caught, merit, black: stats.black };
}

it('pays for hot goods and for forgeries what the alley pays', () => {
  const hot = piece({ risky: true });
  const sold = { left: 0, caught: 0, merit: 10, black: 1 };
  expect(fence(hot, [0.5])).toEqual({ cash: 10_100, ...sold });
  const told = () => document.getElementById('fbOverlay')?.textContent;
  expect(told()).toContain('「青花缠枝碗」暗中脱手，得 ¥10,000（来路货脱手）。');
  expect(dayActLeft('black')).toBe(2);
  expect(fence(hot, [0.5, 0.99], { event: RAID })).toEqual({ cash: 9100, ...sold });
  const copy = piece({ authentic: false, forged: true, fixedSell: 1000 });
  expect(fence(copy, [0.5, 0.99])).toEqual({ cash: 900, ...sold });
  dropResults();
  expect(fence(hot, [0.75])).toEqual({ cash: 10_600, ...sold });
  expect(told()).toContain('得 ¥10,500（来路货溢价脱手）。');
});

it('a forger’s fine stops at an empty purse and never fills it; in a week of raids it is taken whole', () => {
  const copy = piece({ authentic: false, forged: true, fixedSell: 10_000 });
  const caught = { left: 0, caught: 1, merit: 7, black: 0 };
  expect(fence(copy, [0.5, 0])).toEqual({ cash: 0, ...caught });
  expect(fence(copy, [0.5, 0], { cash: -700 })).toEqual({ cash: -700, ...caught });
  expect(fence(piece({ risky: true }), [0.5, 0.04], { event: RAID })).toEqual({ cash: -4900, ...caught });
  expect(game().log[0]?.text).toBe('销赃时被查！「青花缠枝碗」遭罚没，还罚了¥5,000（已被查 1 次）。');
});

it('turns down what has no business in the alley, and uses up nothing', () => {
  for (const [item, why] of [
    [piece(), '这件来路清白，去仓库正常出货更划算'],
    [piece({ risky: true, locked: true }), '🔒 该藏品已锁定，长按解锁后才能销赃'],
  ] as const) {
    expect(fence(item, [])).toMatchObject({ cash: 100, left: 1 });
    expect([toast(), dayActLeft('black')]).toEqual([why, 3]);
  }
  fenceItem('gone');
  expect(toast()).toBe('这件东西已经不在仓库里了');
});

it('lays out new goods every week, and once the good of which the rumour speaks', () => {
  const rumorIntel = { week: 1, id: 'D03', kind: 'black', injected: false, resolved: false } as const;
  const save = play({ rumorIntel: { ...rumorIntel } });
  genBlackGoods();
  const first = save.blackGoods;
  expect(first.at(-1)).toMatchObject({ type: { name: '船洋银锭' }, riskAdd: 0.03, rumorId: 'D03' });
  expect(first.at(-1)?.id).toMatch(/^bg\d+R$/);
  expect(first.every(({ type, price }) => price >= 50 && save.seen[type.name])).toBe(true);
  genBlackGoods();
  expect(save.blackGoods.some((good) => first.includes(good) || good.rumorId)).toBe(false);
});
