// @vitest-environment happy-dom
import { describe, expect, it } from 'vitest';
import { play } from '../../../items/items.fixture';
import { rwApplyMoneyTables } from '../../../money/money-tables';
import { game } from '../../../record/state';
import type { RogueRun, TombState } from '../../fields';
import { leaveEncounter, takeEncOpt } from '../between/encounter';
import { ENCOUNTERS } from '../between/encounters.table';
import { buildNodeQ } from '../between/nodes';
import { rollRoomMod } from '../between/offers';
import { replaceItem, skipPick, takeItem, takePact } from '../between/picks';
import { buyGoods, refreshShop } from '../between/trader';
import { lampMax } from '../caps';
import { addClue, clueCount } from '../map/clues';
import { newRun, prepCost, rgU, startRun } from '../prepare/start';
import { stateOf } from '../record';
import { curio, kindLabel } from '../rows';
import { find, fox, lucky, search, slots, toasted, under } from '../run.fixture';
import { goRoom } from './room';
import { ROOM_MODS } from './rooms.table';
import { findBudget, findChance, roomDamage } from './settle';
import { spinRoom } from './spin';

describe('getting ready', () => {
  it('costs more for the rich, and keeps the price of the first hour', () => {
    expect(rgU(fox)).toBe(60_000);
    expect(prepCost(fox, {}, 10).total).toBe(240_000);
    expect(prepCost(fox, {}, 6).total).toBe(144_000);
    game().cash = 200_000_000;
    expect(rgU(fox)).toBe(85_000);
    play({ realWorld: true });
    rwApplyMoneyTables();
    expect(rgU(fox)).toBe(Math.round((2 * fox.cost) / 1000) * 1000);
  });

  it('takes nothing while something speaks against it', () => {
    const refused = (...[id = 'fox', item = 'xingwen']: string[]): string => {
      const { cash } = game();
      startRun(id, null, item, []);
      expect([stateOf()?.rg ?? null, game().cash]).toEqual([null, cash]);
      return toasted();
    };
    game().cash = 999_999;
    expect(refused()).toContain('此墓需要声望 25');
    game().cash = 1_000_000;
    expect(refused('fox', 'jucai')).toBe('请先选一件开局奇物');
    const s = stateOf() as TombState;
    s.todayTomb = 'seven';
    expect(refused()).toBe('本周已选定「七星穴」，下周再来。');
    Object.assign(s, { todayTomb: 'fox', todaySpins: 10 });
    expect(refused()).toBe('本周十次已用尽，墓门下周再开。');
    Object.assign(s, { todayTomb: null, todaySpins: 0 });
    game().cash = 1_979_999;
    const dear = () => startRun('vermilion', 'yabao', 'xingwen', ['liuji', 'nonsense', 'liuji', 'dengyou']);
    dear();
    expect(toasted()).toBe('请预留首次起盘费；筹备合计 ¥192万。');
    game().cash++;
    dear();
    expect([game().cash, s.rg?.props, s.rg?.spent]).toEqual([60_000, ['liuji', 'liuji'], 1_920_000]);
  });
});

describe('a searched room', () => {
  it.each([
    ['nobody cares for the lamp', {}, [0, 8, 20, 36]],
    ['the gate', { modNow: 'gate' }, [0, 10, 25, 45]],
    ['bad air', { modNow: 'dead' }, [0, 11, 27, 49]],
    ['an everlasting lamp', { items: slots('changming') }, [0, 7, 16, 29]],
    ['both keepers of the light', { items: slots('changming'), crew: ['hudeng'] }, [0, 5, 13, 22]],
  ])('burns oil: %s', (_, changes, damage) => {
    const run = { ...newRun('fox'), room: 3, ...changes };
    expect([0, 1, 2, 3].map((bad) => roomDamage(run, bad))).toEqual(damage);
  });

  it.each([
    ['GGP', {}, 0.8, 5],
    ['GGG', { modNow: 'dead' }, 1, 20.4],
    ['GBB', { modNow: 'yincai' }, 0.25, 2.3],
    ['PPP', { items: slots('pingan') }, 1, 2.7],
    ['PPP', { items: slots('pingan'), routeNow: 'safe' }, 1, 2.55],
    ['GGB', { items: slots('xuanwen', 'yinyang') }, 0.85, 5.5],
    ['GGP', { lootMulNow: 1.6, routeNow: 'omen' }, 0.8, 10],
    ['GGG', { modNow: 'coffin' }, 0, 12],
    ['BBB', { items: slots('pingan') }, 0, 0],
  ])('brings what its signs are worth: %s %o', (key, changes, chance, budget) => {
    const run = { ...newRun('fox'), room: 3, ...changes };
    expect([findChance(run, key), findBudget(run, key)]).toEqual([chance, expect.closeTo(budget, 9)]);
  });

  it('gives the lamp back what the signs allow, and one life', () => {
    lucky(0.99);
    expect(search('GGG', { lamp: 100 })).toMatchObject({ heal: 6, dmg: 0 });
    expect(stateOf()?.rg?.lamp).toBe(100);
    expect(search('GGB', { lamp: 50, modNow: 'echo' })).toMatchObject({ dmg: 8, heal: 20, echoHeal: 20 });
    expect(stateOf()?.rg?.lamp).toBe(62);
    expect(search('PPP', { lamp: 50 })).toMatchObject({ heal: 4 });
    const items = slots('jieming');
    expect(search('PBB', { lamp: 10, items }).revived).toBe(true);
    expect(stateOf()?.rg?.lamp).toBe(20);
    expect(search('PBB', { lamp: 10, items, revived: true }).dead).toBe(true);
  });

  it('gives a relic once, and seals a tomb that has none left', () => {
    const s = stateOf() as TombState;
    lucky(0);
    for (let left = 3; left; left--)
      expect(search('GGG', { modNow: 'coffin' }).relic?.relicKey).toMatch(/^rg:/);
    expect([Object.keys(s.rgRelics ?? {}).length, s.relics.fox]).toEqual([3, true]);
    const last = search('GGG');
    expect([last.relic, !!last.item, last.text]).toEqual([null, true, '三盘皆吉。宝气已散，未见镇墓之物。']);
  });

  it('earns one clue for each room of a run', () => {
    const run = under({ room: 4 });
    const s = stateOf() as TombState;
    expect([addClue(s, run, 'room:4', 1), addClue(s, run, 'room:4', 1), clueCount(s, 'fox')]).toEqual([
      1, 0, 1,
    ]);
  });

  it('keeps the better of two turns where there are two walls', () => {
    // Each ring draws its tier, then its symbol. First spin: 吉平凶, second: 吉吉凶.
    lucky(0, 0, 0.5, 0, 0.9, 0, 0, 0, 0, 0, 0.9, 0);
    const run = under({ modNow: 'twin' });
    spinRoom();
    expect([run.twinInfo?.took, run.last?.map(({ tier }) => tier).join('')]).toEqual(['b', 'GGB']);
  });
});

describe('between the rooms', () => {
  it('everything comes in its order, and kinds of rooms already met are rarer', () => {
    const nodes = (modNow: string) =>
      [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map((room) => buildNodeQ({ room, modNow }).join());
    expect(nodes('plain')).toEqual([
      '',
      'pick,shop',
      'pact',
      'pick,enc',
      'shop',
      'pick,enc',
      'pact',
      'pick,shop',
      'enc',
      '',
    ]);
    expect(nodes('caravan')[3]).toBe('pick,enc,shop');
    expect([1, 10].map((room) => rollRoomMod({ room, roomMods: [] }))).toEqual(['plain', 'gate']);
    // The weight of plain rooms drops from 30 to 8.4 once one has been met.
    const all = ROOM_MODS.reduce((sum, { w }) => sum + w, 8.4 - 30);
    lucky(8.4 / all - 0.001);
    expect(rollRoomMod({ room: 2, roomMods: ['plain'] })).toBe('plain');
    lucky(8.4 / all + 0.001);
    expect(rollRoomMod({ room: 2, roomMods: ['plain'] })).toBe('fog');
  });

  it('only a way on offer leads on', () => {
    const run = under({ phase: 'route', routeOffer: ['safe', 'omen'] });
    goRoom('find');
    expect(run.room).toBe(3);
    goRoom('omen');
    expect([run.room, run.phase]).toEqual([4, 'table']);
  });

  it('a fifth curio waits until another is given up, and the game goes on where it came from', () => {
    const items = slots('tianqing', 'tanfang', 'xuncang', 'changming');
    const full = (changes: Partial<RogueRun>) =>
      under({ items: items.map((slot) => ({ ...slot, chargeLeft: 0 })), ...changes });
    const jucai = curio('jucai') as NonNullable<ReturnType<typeof curio>>;

    let run = full({ phase: 'pick', pickOpts: [jucai], lamp: 80 });
    takeItem('jucai');
    expect(run.waitReplace).toBe(true);
    skipPick();
    expect([run.items.length, run.lamp, run.phase]).toEqual([4, 90, 'route']);

    const pact = { id: 'duanzhu', name: '', desc: '' };
    run = full({ phase: 'pact', pactOffer: { item: jucai, pact } });
    takePact();
    expect([run.lamp, lampMax(run)]).toEqual([80, 80]);
    skipPick();
    expect([run.pacts, run.lamp, run.phase]).toEqual([['duanzhu'], 80, 'route']);

    run = full({ phase: 'shop', shop: [{ kind: 'item', id: 'jucai', price: 180_000 }] });
    buyGoods(0);
    replaceItem(0);
    expect([run.items[0].id, run.phase, run.shop?.[0].bought]).toEqual(['jucai', 'shop', true]);
  });

  it('what was given up and found again has all its charges', () => {
    const tianqing = curio('tianqing') as NonNullable<ReturnType<typeof curio>>;
    const run = under({ phase: 'pick', pickOpts: [tianqing] });
    takeItem('tianqing');
    expect(run.items[0].chargeLeft).toBe(3);
    expect(kindLabel(tianqing)).toBe('限次 ×3');
  });

  it('the trader takes money only for what he gives', () => {
    const run = under({ phase: 'shop', props: ['dengyou', 'dengyou'] });
    run.shop = [{ kind: 'prop', id: 'dengyou', price: 48_000 }];
    const { cash } = game();
    buyGoods(0);
    expect([game().cash, toasted()]).toEqual([cash, '消耗品位已满，请先使用或整理；未扣费。']);
    run.props.pop();
    buyGoods(0);
    buyGoods(0);
    refreshShop();
    expect([game().cash, run.spent, run.shop[0]]).toEqual([
      cash - 78_000,
      78_000,
      { kind: 'prop', id: 'gaipan', price: 90_000 },
    ]);
    run.pacts = ['bishi'];
    refreshShop();
    expect([run.spent, toasted()]).toEqual([78_000, '闭市契：本局剩余行商无法刷新。']);
  });

  it('an answer that can’t be paid leaves the encounter open; its gifts and debts count for one room', () => {
    const meet = (id: string, changes: Partial<RogueRun> = {}) =>
      under({ phase: 'enc', encOffer: ENCOUNTERS.find((row) => row.id === id) ?? null, ...changes });
    game().cash = 89_999;
    let run = meet('duchong');
    takeEncOpt(0);
    expect([run.encOffer?.id, game().cash, toasted()]).toEqual([
      'duchong',
      89_999,
      '现金不足，本次选择未执行。',
    ]);
    run = meet('shouquan', { bag: [find('a', { escorted: true }), find('b', { protected: true })] });
    takeEncOpt(0);
    expect([run.encOffer?.id, run.bag.length]).toEqual(['shouquan', 2]);

    run = meet('tafang');
    takeEncOpt(0);
    expect([run.lamp, run.encResult?.msg]).toEqual([82, ['灯火 -18', '下一室预算 ×1.6']]);
    leaveEncounter();
    const muls = [0, 1].map(() => {
      run.phase = 'route';
      run.routeOffer = null;
      goRoom('find');
      return run.lootMulNow;
    });
    expect(muls).toEqual([1.6, 1]);

    run = meet('duanlong', { lamp: 20, items: slots('jieming') });
    takeEncOpt(0);
    expect([run.over, run.overText, run.lamp]).toEqual([true, '墓中遭遇耗尽了灯火。', 0]);
  });
});
