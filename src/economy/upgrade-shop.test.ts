// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { play } from '../items/items.fixture';
import { upgradeShop } from './upgrade-shop';

document.body.innerHTML = '<div id="toast"></div><div id="fbOverlay"></div><div id="hud"></div>';

it.each([
  [{ shopLv: 9, cash: 1e12, rep: 200 }, '已是顶级门面'],
  [{ shopLv: 2, cash: 1e12, rep: 1 }, '名气不够：升「二层楼铺」需声望 2（当前 1）'],
  [{ shopLv: 1, cash: 7000 }, '现金不够，还差 ¥1,000'],
])('a shop with %j stays as it is: %s', (changes, why) => {
  const save = play(changes);
  const before = structuredClone(save);
  upgradeShop();
  expect([save, document.getElementById('toast')?.textContent]).toEqual([before, why]);
});

it('a larger house costs what it says and brings a name, up to the highest', () => {
  const save = play({ shopLv: 4, cash: 1_300_500, rep: 185 });
  upgradeShop();
  expect([save.shopLv, save.cash, save.rep]).toEqual([5, 500, 200]);
  expect(save.log.map(({ text }) => text)).toEqual([
    '斥资 ¥130万 将铺面扩为「私人博物馆」！黑金门廊，这一方天地已是全城的博物馆。（客流+5，卖价+15%，声望+20）',
  ]);
  expect(document.getElementById('fbOverlay')?.textContent).toContain('客流上限+5卖价加成+15%声望+20');
});
