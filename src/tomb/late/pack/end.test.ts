// @vitest-environment happy-dom
import { describe, expect, it, vi } from 'vitest';
import { npStillHoldsRelic } from '../../../elite/registry';
import { piece } from '../../../items/items.fixture';
import * as make from '../../../items/make';
import { displayItem } from '../../../museum/display';
import { game } from '../../../record/state';
import type { RogueRun, TombState } from '../../fields';
import { repairTombVisuals } from '../../finds';
import { nextRoom } from '../between/nodes';
import { claimRelic } from '../map/atlas';
import { clueCount, clueState } from '../map/clues';
import { newRun, startRun } from '../prepare/start';
import { stateOf } from '../record';
import { settleRoom } from '../rings/settle';
import { spinRoom } from '../rings/spin';
import { find, lucky, search, signs, toasted, under } from '../run.fixture';
import { stage } from '../stage';
import { depositAll, endRun, evacuate, resumeRun } from './end';

describe('the way home', () => {
  const bag = () => [find('a', { protected: true }), find('b'), find('c', { escorted: true }), find('d')];

  it('a bad end leaves behind what nothing protects', () => {
    const run = under({ bag: bag(), lamp: 0 });
    endRun(run, '灯火耗尽。');
    expect([run.bag.map(({ name }) => name), run.lost]).toEqual([['a', 'c'], 2]);
    expect(run.overText).toBe('灯火耗尽。　遗落 2 件。');
  });

  it('the tenth room brings two clues, by either way out, once', () => {
    const end = { room: 10, phase: 'settle' as const, lastResult: search('PPP') };
    const s = stateOf() as TombState;
    const before = clueCount(s, 'fox');
    under({ ...end, bag: [] });
    nextRoom();
    expect(s.rg?.overText).toBe('十室走通。此行只带回一身土气。');
    under({ ...end, bag: bag() });
    evacuate();
    evacuate();
    expect([s.rg?.bag.length, clueCount(s, 'fox') - before]).toEqual([4, 4]);
  });

  it('what the compass shows has to be settled before anyone leaves', () => {
    const run = under({ phase: 'ready', last: signs('PPP'), spinning: true });
    evacuate();
    resumeRun();
    evacuate();
    expect([run.over, run.phase, run.spinning]).toEqual([false, 'ready', false]);
  });

  it('a new week brings everything home before a spin is paid', () => {
    const run = under({ bag: bag() });
    const { cash } = game();
    game().day++;
    spinRoom();
    expect([run.over, run.bag.length, game().cash]).toEqual([true, 4, cash]);
  });

  it('a spin that can’t be paid ends the run', () => {
    game().cash = 29_999;
    const run = under({ bag: bag() });
    spinRoom();
    expect([run.overText, game().cash]).toEqual(['囊中现金不足 ¥30,000，只能撤离。　遗落 2 件。', 29_999]);
  });

  it('finds reach the warehouse one by one; what has no room stays, and is offered again', () => {
    const run = under({ phase: 'over', over: true, bag: bag() });
    const stock = Array.from({ length: 500 }, () => piece());
    game().inv = [...stock];
    depositAll();
    expect([run.bag.length, toasted()]).toEqual([
      4,
      '仓库已满，剩余 4 件保存在探墓结算页。整理仓库后可再领取。',
    ]);
    game().inv = [];
    const closed = vi.spyOn(stage, 'closePanel');
    depositAll();
    expect([game().inv.length, stateOf()?.rg, stateOf()?.vault.length, closed.mock.calls.length]).toEqual([
      4,
      null,
      4,
      1,
    ]);
    closed.mockRestore();
  });

  it('a find that can’t be made into an item stays, and the others come home', () => {
    const run = under({ phase: 'over', over: true, bag: bag() });
    const seal = vi.spyOn(make, 'sealItem').mockImplementationOnce(() => {
      throw new Error('broken');
    });
    vi.spyOn(console, 'error').mockImplementation(() => {});
    depositAll();
    seal.mockRestore();
    expect([run.bag.length, game().inv.length]).toEqual([1, 3]);
    depositAll();
    expect([stateOf()?.rg, game().inv.length]).toEqual([null, 4]);
  });

  it('a find is worth what its room gave it, and counts as no purchase', () => {
    under({ phase: 'over', over: true, bag: [find('铜权(秤砣)', { rgBudget: 120_000, rgTier: 'GPP' })] });
    depositAll();
    const [item] = game().inv;
    expect(item).toMatchObject({
      name: '铜权(秤砣)',
      genuineValue: 120_000,
      buy: 14_400,
      fakeValue: 14_400,
      known: false,
    });
    expect(item.type.art).toBe('assets/tomb_item_tongquan_161.webp');
    expect(game().weekBook?.buy).toBe(0);
  });

  it('a genuine find never claims to be modern where it could be older', () => {
    lucky(0);
    const eras = ['现代', '民国'];
    const warehouseType = { name: '旧物', cat: '杂项', minV: 100, maxV: 200, era: eras };
    under({ phase: 'over', over: true, bag: [find('旧物', { warehouseType })] });
    depositAll();
    expect(game().inv[0]).toMatchObject({ authentic: true, era: '民国' });
  });

  it('a relic counts as held from the moment it is found', () => {
    const relic = search('GGG', { modNow: 'coffin' }).relic?.name ?? '';
    expect(npStillHoldsRelic(relic)).toBe(true);
    const run = stateOf()?.rg as RogueRun;
    Object.assign(run, { over: true, phase: 'over' });
    depositAll();
    expect(game().inv[0]).toMatchObject({ name: relic, relic: true, known: false, authentic: true });
    expect(game().inv[0].id).toMatch(/^relic-rg:/);
  });
});

it('who loses by greed comes back the next week, and brings a relic into his hall', () => {
  startRun('fox', null, 'xingwen', []);
  const first = stateOf()?.rg as RogueRun;
  Object.assign(first, {
    phase: 'ready',
    room: 3,
    lamp: 20,
    last: signs('BBB'),
    bag: [find('a'), find('b')],
  });
  settleRoom();
  nextRoom();
  expect([first.overText, first.lost]).toEqual([
    '灯火耗尽。护匣与已护送之物带回，其余遗落墓中。　遗落 1 件。',
    1,
  ]);
  depositAll();
  game().day++;
  startRun('fox', null, 'xingwen', []);
  const second = stateOf()?.rg as RogueRun;
  Object.assign(second, { phase: 'ready', room: 3, modNow: 'coffin', last: signs('GGG') });
  settleRoom();
  evacuate();
  depositAll();
  const relic = game().inv.find((item) => item.relic);
  make.revealItem(relic);
  displayItem(relic?.id ?? '');
  expect(game().gallery.items).toEqual([relic]);
});

describe('clues', () => {
  it('buy a relic, which waits when the warehouse is full', () => {
    const s = stateOf() as TombState;
    clueState(s).byTomb.fox = 75;
    game().inv = Array.from({ length: 500 }, () => piece());
    expect(claimRelic('fox', 1)?.waits).toBe(true);
    expect([clueCount(s, 'fox'), s.pending.length, s.rgRelics, s.relics.fox]).toEqual([
      15,
      1,
      { 华佗青囊书: true },
      true,
    ]);
    expect(claimRelic('fox', 0)).toBe(null);
  });

  it.each([
    [{ pity: 49 }, { legacy: 59, legacyOld: 49 }],
    [{ pity: 'x' }, { legacy: 0, legacyOld: 0 }],
    [
      { pity: 50, rg: { ...newRun('fox'), phase: 'ready', last: signs('GGG'), forcePity: true } },
      { legacy: 0 },
    ],
  ])('come from the counter of an older save: %o', (slot, clues) => {
    game().tomb = { slot: { version: 3, ...slot } };
    const s = stateOf() as TombState;
    expect([s.clues, s.pity]).toEqual([expect.objectContaining(clues), 0]);
    if (s.rg) {
      settleRoom();
      expect(s.rg.lastResult?.relic).toBeTruthy();
    }
  });
});

describe('the record', () => {
  it('is whole however it was stored, and its vault tells of the newest 300', () => {
    const vault = Array.from({ length: 400 }, (_, n) => find(String(n)));
    game().tomb = { slot: { version: 4, sound: false, todaySpins: '7', relics: [], pending: 3, vault } };
    const s = stateOf() as TombState;
    expect(s).toMatchObject({ music: false, effects: false, todaySpins: 0, relics: {}, pending: [] });
    expect([s.vault.length, s.vault[0].name]).toEqual([300, '0']);
  });

  it('calls finds of older saves by their real names, but for pieces that were drained', () => {
    const item = (changes: object) => piece({ tombLoot: true, name: '旧坑残饰', ...changes });
    const save = game();
    save.inv = [item({}), item({ name: '青花缠枝碗【灵韵已散】', dsDrained: true })];
    save.tomb = { slot: { version: 4, pending: [find('无款瓦当')] } };
    repairTombVisuals(save);
    expect(save.inv.map(({ name }) => name)).toEqual(['青花缠枝碗', '青花缠枝碗【灵韵已散】']);
    expect(stateOf()?.pending[0]).toMatchObject({
      tombOriginalLabel: '无款瓦当',
      warehouseType: { name: expect.any(String) },
    });
  });
});
