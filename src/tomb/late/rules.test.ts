// @vitest-environment happy-dom
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { setRandom } from '../../core/chance';
import { npStillHoldsRelic } from '../../elite/registry';
import { piece, play } from '../../items/items.fixture';
import * as make from '../../items/make';
import { rwApplyMoneyTables } from '../../money/money-tables';
import { displayItem } from '../../museum/display';
import { $ } from '../../page/draw';
import { game } from '../../record/state';
import type { CurioSlot, Ring, RogueRun, RoomResult, TombLoot, TombState } from '../fields';
import { repairTombVisuals } from '../finds';
import { RG_RELICS } from '../relics.table';
import { claimRelic } from './atlas';
import { escortCap, lampMax, propCap, rerollCap } from './caps';
import { addClue, clueCount, clueState } from './clues';
import { slotOf } from './curios';
import { leaveEncounter, takeEncOpt } from './encounter';
import { ENCOUNTERS } from './encounters.table';
import { depositAll, endRun, evacuate, resumeRun } from './end';
import { calcBreakdown, pc, relicOdds, roomOdds, roomTriple } from './figures';
import { buildNodeQ, nextRoom } from './nodes';
import { buildProbs, clampProbs } from './odds';
import { rollRoomMod } from './offers';
import { replaceItem, skipPick, takeItem, takePact } from './picks';
import { autoProtect, rgProtect } from './protect';
import { stateOf } from './record';
import { RINGS } from './rings.table';
import { goRoom } from './room';
import { curio, itemDef, kindLabel, tomb } from './rows';
import { findBudget, findChance, roomDamage, settleRoom } from './settle';
import { spinRoom } from './spin';
import { stage } from './stage';
import { newRun, prepCost, rgU, startRun } from './start';
import { freeReroll, useProp } from './supplies';
import { buyGoods, refreshShop } from './trader';

const fox = tomb('fox');

beforeEach(() => {
  document.body.innerHTML = '<div id="toast"></div>';
  setRandom();
  play({ rep: 120, cash: 5_000_000, level: 10 });
  rwApplyMoneyTables();
});

const toasted = (): string => $('toast')?.textContent ?? '';

/** Luck as it is told: each draw takes the next, and the last one stays. */
function lucky(...draws: number[]): void {
  setRandom(() => (draws.length > 1 ? draws.shift() : draws[0]) as number);
}

const slots = (...ids: string[]): CurioSlot[] =>
  ids.map((id) => slotOf(curio(id) as NonNullable<ReturnType<typeof curio>>));

const signs = (tiers: string): RogueRun['last'] =>
  [...tiers].map((tier, ring) => RINGS[ring].items.find((one) => one.tier === tier)) as RogueRun['last'];

const find = (name: string, changes: Partial<TombLoot> = {}): TombLoot => ({
  name,
  detail: name,
  grade: '普通疑物',
  tomb: fox.name,
  time: 0,
  tiers: 'GPP',
  source: '三盘寻宝',
  unknown: true,
  risky: true,
  ...changes,
});

/** Puts an expedition into the record, changed as told. */
function under(changes: Partial<RogueRun> = {}): RogueRun {
  const s = stateOf() as TombState;
  s.todayTomb = 'fox';
  s.rg = { ...newRun('fox'), costU: 60_000, startDay: game().day, room: 3, phase: 'table', ...changes };
  return s.rg;
}

/** Searches a room in which these signs have come. */
function search(tiers: string, changes: Partial<RogueRun> = {}): RoomResult {
  const run = under({ last: signs(tiers), phase: 'ready', ...changes });
  settleRoom();
  return run.lastResult as RoomResult;
}

const three = (odds: ReturnType<typeof buildProbs>): string[] => odds.map(({ g, p, b }) => `${g}/${p}/${b}`);

describe('the odds of a room', () => {
  it.each([
    ['nobody along', {}, ['15/50/35', '15/50/35', '15/50/35']],
    ['a star reader', { crew: ['guanxing'] }, ['23/42/35', '15/50/35', '15/50/35']],
    [
      'a mirror turned to 地',
      { items: [{ id: 'tongfu', pickRing: 2 as Ring }] },
      ['15/50/35', '15/50/35', '15/58/27'],
    ],
    ['a talisman', { items: slots('tianqing') }, ['15/58/27', '15/58/27', '15/58/27']],
    [
      'a spent one',
      { items: [{ id: 'tianqing', pickRing: 0 as Ring, chargeLeft: 0 }] },
      ['15/50/35', '15/50/35', '15/50/35'],
    ],
    ['the gate', { room: 10 }, ['15/44/41', '15/50/35', '15/50/35']],
    ['damp and a saved life', { modNow: 'yincai', revived: true }, ['15/39/46', '15/39/46', '15/39/46']],
    ['a nail', { keepG: 1 as Ring, routeNow: 'omen' }, ['15/45/40', '100/0/0', '15/45/40']],
    ['unknown ids', { crew: ['x'], pacts: ['y'], routeNow: 'z' }, ['15/50/35', '15/50/35', '15/50/35']],
  ])('%s', (_, changes, odds) => {
    expect(three(buildProbs(fox, { ...newRun('fox'), room: 3, ...changes }))).toEqual(odds);
  });

  it.each([
    [
      { g: 52, p: 13, b: 35 },
      { g: 45, p: 20, b: 35 },
    ],
    [
      { g: 20, p: 15, b: 65 },
      { g: 20, p: 20, b: 60 },
    ],
    [
      { g: 45, p: 0, b: 55 },
      { g: 45, p: 5, b: 50 },
    ],
    [
      { g: 2, p: 60, b: 38 },
      { g: 5, p: 57, b: 38 },
    ],
    [
      { g: 15, p: 85, b: 0 },
      { g: 15, p: 77, b: 8 },
    ],
  ])('hold %o to %o', (odds, held) => {
    expect(clampProbs(odds)).toEqual(held);
  });

  it('are told as the spin had them, once the rings rest', () => {
    const run = under({ items: slots('tianqing', 'jieming'), lamp: 5 });
    run.items[0].chargeLeft = 1;
    run.probs = buildProbs(fox, run);
    lucky(0.99);
    spinRoom();
    const spun = three(roomOdds(run));
    expect(run.items[0].chargeLeft).toBe(0);
    const rows = () => calcBreakdown(run).map(({ label }) => label);
    const told = ['墓穴基础', '摸金符', '统一边界修正与锁吉'];
    expect(rows()).toEqual(told);
    settleRoom();
    expect(run.revived).toBe(true);
    expect([rows(), three(roomOdds(run))]).toEqual([told, spun]);
  });

  it('come to a chance in figures', () => {
    expect([0, 12.34, 0.8, 0.05, 0.004].map(pc)).toEqual(['0%', '12.3%', '0.80%', '0.050%', '<0.01%']);
    const odds = [0, 1, 2].map(() => ({ g: 20, p: 50, b: 30 })) as NonNullable<RogueRun['probs']>;
    const told = (modNow: string) => {
      const run = under({ modNow });
      return [pc(roomTriple(odds, run)), pc(relicOdds(odds, run))];
    };
    expect(['plain', 'coffin', 'twin'].map(told)).toEqual([
      ['0.80%', '0.40%'],
      ['0.80%', '0.80%'],
      ['1.59%', '0.80%'],
    ]);
    (stateOf() as TombState).rgRelics = Object.fromEntries(RG_RELICS.fox.map(({ name }) => [name, true]));
    expect(told('plain')[1]).toBe('0%');
  });
});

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
    ['the gate', { room: 10 }, [0, 10, 25, 45]],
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
    // Each ring draws its sign and then the symbol: 吉平凶, then 吉吉凶.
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
    // Plain rooms weigh 8.4 of 82.4 once the first is behind.
    lucky(8.4 / 82.4 - 0.001);
    expect(rollRoomMod({ room: 2, roomMods: ['plain'] })).toBe('plain');
    lucky(8.4 / 82.4 + 0.001);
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
    expect(itemDef('tianqing').desc).not.toContain('重装');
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

describe('supplies', () => {
  it.each([
    ['dengyou', { phase: 'settle', lamp: 90 }, 100, ''],
    ['dengyou', { phase: 'route', lamp: 50, pacts: ['pideng'] }, 62, ''],
    ['xumingzhu', { phase: 'route', lamp: 50, pacts: ['pideng'] }, 85, ''],
    ['dengyou', { phase: 'route', lamp: 100 }, 100, '灯火已满，无需消耗。'],
    ['dengyou', { phase: 'table', lamp: 50 }, 50, '先结算本室，再补充灯油。'],
    ['huidenggao', { phase: 'table', lamp: 50 }, 50, '先结算本室，再补充灯火。'],
    ['xumingzhu', { phase: 'settle', lamp: 0 }, 0, ''],
  ] as const)('%s with %o', (id, changes, lamp, refusal) => {
    const run = under({ props: [id], ...(changes as Partial<RogueRun>) });
    useProp(id);
    expect([run.lamp, toasted()]).toEqual([lamp, refusal]);
    expect(run.props).toEqual(refusal || !lamp ? [id] : []);
  });

  it('luck can be changed once in a room', () => {
    const run = under({ props: ['zhusha', 'dianbeifu', 'gaipan'] });
    useProp('zhusha', 2);
    expect(three(run.probs as never)[2]).toBe('15/65/20');
    useProp('dianbeifu');
    expect(toasted()).toBe('本室起盘前才能使用，且每室只能主动改命一次。');
    spinRoom();
    freeReroll(0);
    useProp('gaipan', 0);
    expect([run.props, run.rerollUsed ?? 0]).toEqual([['dianbeifu', 'gaipan'], 0]);
    expect(toasted()).toContain('仅落定后可改一盘');
  });

  it('a nail holds a good sign for the next room, once', () => {
    const run = under({ phase: 'settle', last: signs('PGB'), props: ['liuji', 'liuji'] });
    useProp('liuji', 0);
    expect(run.props.length).toBe(2);
    useProp('liuji', 1);
    useProp('liuji', 1);
    expect([run.props.length, run.pendingKeepG]).toEqual([1, 1]);
    const kept = [0, 1].map(() => {
      run.phase = 'route';
      run.routeOffer = null;
      goRoom('find');
      return run.probs?.[1].g;
    });
    expect(kept).toEqual([100, 15]);
  });

  it('turn again as often as curios and crew allow', () => {
    const run = under({
      items: slots('shuangsheng'),
      crew: ['zhangpan', 'xingnang'],
      phase: 'ready',
      last: signs('PPP'),
    });
    expect([rerollCap(run), propCap(run)]).toEqual([5, 3]);
    run.probs = buildProbs(fox, run);
    run.rerollUsed = 3;
    run.items = [];
    freeReroll(1);
    expect(toasted()).toBe('本室已改命，或本局免费次数已用完。');
  });
});

describe('the boxes', () => {
  it('hold the earliest finds, and never what comes home anyhow', () => {
    const [a, b, relic] = [find('a'), find('b'), find('r', { relic: true, escorted: true })];
    const run = under({ bag: [relic, a, b] });
    const boxed = (): string =>
      run.bag
        .filter((loot) => loot.protected)
        .map(({ name }) => name)
        .join('');
    autoProtect(run);
    expect(boxed()).toBe('a');
    run.crew = ['hubao'];
    autoProtect(run);
    expect(boxed()).toBe('ab');
    run.crew = [];
    autoProtect(run);
    expect(boxed()).toBe('a');
    rgProtect(2);
    expect(toasted()).toContain('护匣已满');
    rgProtect(1);
    rgProtect(2);
    expect(boxed()).toBe('b');
    run.props = ['husong'];
    run.phase = 'route';
    useProp('husong');
    expect([a.escorted, boxed()]).toEqual([true, 'b']);
    run.pacts = ['kongxia'];
    expect(escortCap(run)).toBe(0);
  });
});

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
