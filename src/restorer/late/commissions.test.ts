// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { ITEM_DB_NONXS } from '../../items/catalogue/catalogue';
import type { Item } from '../../items/item';
import { condition, piece } from '../../items/items.fixture';
import { baseRangeFor } from '../../items/price/range';
import type { Commission } from '../fields';
import { data, statOf } from '../record';
import { tick } from '../week';
import { kinds } from './collectors.table';
import { accept, board, cancel, contractAssessment316, contractRulesText316, deliver } from './commissions';
import { hurtBowl, workroom } from './workroom.fixture';

/** A piece of porcelain that sells for exactly this price. */
const bowl = (price: number, changes: Partial<Item> = {}) =>
  piece({ fixedSell: price, dims: condition('plain'), tags: [], ...changes });

const first = () => board()[0] as Commission;

it('asks for more kinds of things the better the player is known, anew every week', () => {
  const save = workroom({ rep: 9 });
  expect(board().map(({ kind }) => kind)).toEqual(['ceramic']);
  expect(() => accept(first().id)).toThrow('声望不足');
  const { id } = first();
  expect(first().id).toBe(id);
  Object.assign(save, { rep: 200, day: 11 });
  expect(board().map(({ kind }) => kind)).toEqual(kinds.slice(0, 15).map((row) => row.id));
  expect(() => accept(id)).toThrow('委托已经接取或过期');
  expect(board()[13]).toMatchObject({ min: 40_000, budget: 600_000, deposit: 12_000 });

  Object.assign(save, { realWorld: false, cash: 10_000_000, day: 12 });
  expect(board()[13]).toMatchObject({ min: 220_000, budget: 3_300_000, deposit: 66_000 });
});

it('asks for nothing that the street doesn’t have, in either economy', () => {
  for (const realWorld of [true, false]) {
    workroom({ realWorld });
    for (const { id, cats, names, min, budget, local } of kinds) {
      const fitting = ITEM_DB_NONXS.filter((row) => {
        const [low, high] = baseRangeFor(row);
        const wanted = names ? names.some((word) => row.name.includes(word)) : cats?.includes(row.cat);
        return wanted && high > min * 1.05 && low < budget * 0.8;
      });
      expect(local ? 3 : fitting.length, `${id} ${realWorld}`).toBeGreaterThan(2);
    }
  }
});

it('takes a deposit, and pays for a fitting piece until the last week', () => {
  const save = workroom({ rep: 30, cash: 1800, totalProfit: 0 });
  const contract = accept(first().id);
  expect([save.cash, save.totalProfit, contract.due]).toEqual([0, 0, 15]);
  expect(() => accept((board()[1] as Commission).id)).toThrow('保证金不足');

  const mended = bowl(50_000, { buy: 20_000, restoration261: {} as never });
  save.inv = [mended, bowl(100_000)];
  save.whAppr = { item: mended } as never;
  expect(() => deliver(contract.id, save.inv[1]?.id ?? '')).toThrow('当前估值须在 ¥2,000～¥90,000');
  save.day = 15;
  tick();
  expect(deliver(contract.id, mended.id)).toBe(54_000);
  expect([save.cash, save.totalProfit, save.inv.length, save.whAppr]).toEqual([55_800, 34_000, 1, null]);
  expect([statOf('commissions'), statOf('repairDeals'), save.stats.bestSell]).toEqual([1, 1, 54_000]);
  expect(() => deliver(contract.id, mended.id)).toThrow('委托已结算或逾期');
  // A collector never pays more than the budget.
  save.day = 16;
  save.inv = [bowl(85_000)];
  expect(deliver(accept(first().id).id, save.inv[0]?.id ?? '')).toBe(90_000);
});

it('a broken word costs the deposit and a little of the name', () => {
  const save = workroom({ rep: 10, totalProfit: 0 });
  const late = accept(first().id);
  save.day = late.due as number;
  tick();
  expect(late.status).toBe('active');
  save.day++;
  tick();
  expect(save.log[save.log.length - 1]?.text).toBe('周藏家：超过约定交付周，保证金 ¥1,800 不退，声望 -1。');
  expect([late.status, save.rep, save.totalProfit, statOf('defaults')]).toEqual(['failed', 9, -1800, 1]);
  save.rep = 10;
  const second = accept(first().id);
  save.rep = 0;
  cancel(second.id);
  expect([save.rep, save.cash]).toEqual([0, 96_400]);
  expect(() => cancel(second.id)).toThrow('委托已结束');
});

it('says the first thing that speaks against a piece, and nothing that the player can’t know', () => {
  const save = workroom({ rep: 200 });
  const [ceramic, classics] = [first(), board()[14] as Commission];
  const old = { ...classics, requirements316: null };
  const letters = { name: '名人信札', cat: '字画', era: '清末' };
  const treated = hurtBowl(0.6);
  Object.assign(treated.damage261 as object, { treated: true });
  const cases: [Commission, Item, string][] = [
    [ceramic, bowl(5000, { locked: true, known: false }), '藏品已锁定或正被其他渠道占用'],
    [ceramic, bowl(5000, { known: false, authentic: false }), '须先鉴明真伪'],
    [ceramic, bowl(5000, { risky: true }), '仅收来源清楚的真品'],
    [ceramic, hurtBowl(0.6), '受损器物须先完成修复'],
    [ceramic, treated, '符合验收清单'],
    [ceramic, bowl(5000, { cat: '字画' }), '品类不符'],
    [ceramic, bowl(5000, { era: '民国' }), '年代不符：需 宋 / 元 / 明 / 清'],
    [ceramic, bowl(5000, { era: '清乾隆' }), '符合验收清单'],
    [ceramic, bowl(5000, { dims: condition('worst') }), '形制未达中等'],
    [ceramic, bowl(5000, { dims: {} }), '形制未达中等'],
    [classics, bowl(9000, letters), '符合验收清单'],
    [classics, bowl(9000, { ...letters, name: '名家成扇' }), '须为碑帖、信札或清单中的旧纸本文献'],
    [old, bowl(9000, letters), '须为原约约定的古籍、碑帖或旧抄本'],
  ];
  save.inv = cases.map(([, item]) => item);
  for (const [contract, item, reason] of cases) {
    expect(contractAssessment316(contract, item).reason).toBe(reason);
  }
  expect(contractAssessment316(ceramic, bowl(5000)).ok).toBe(false);
  expect(contractRulesText316(ceramic)).toBe('年代 宋 / 元 / 明 / 清；形制、做工均须中等及以上。');
  expect(contractRulesText316(old)).toContain('旧约');
});

it('ends the commissions of older saves without harm', () => {
  const local = (id: string) => ({
    id,
    kind: 'local',
    client: '地方志办公室',
    status: 'active',
    deposit: 500,
    due: 9,
  });
  const classics = { id: 'c', kind: 'classics', min: 1, budget: 2, deposit: 3, accepted: false };
  const older = { board: [local('a'), classics], contracts: [local('b')], boardWeek: 10 };
  const save = workroom({ cash: 0, fieldwork261: structuredClone(older) as never });
  expect(data().contracts[0]).toMatchObject({ status: 'retired', returnedDeposit316: 500 });
  expect(data().notice).toMatch(/当前下乡来源路线已暂停。$/);
  expect(data().board).toEqual([
    { ...classics, name: '旧纸本文献', min: 8000, budget: 120_000, deposit: 2400 },
  ]);
  expect([save.cash, save.rep]).toEqual([500, 0]);

  // A player who still has a piece from a buying trip can deliver it, or cancel at any time.
  const provenance261 = { route: 'near', place: '近郊旧集', week: 2 };
  const keeper = workroom({
    cash: 0,
    inv: [bowl(9000, { provenance261 })],
    fieldwork261: structuredClone(older) as never,
  });
  expect(data().contracts[0]?.status).toBe('active');
  tick();
  expect([data().contracts[0]?.status, keeper.cash, statOf('defaults')]).toEqual(['retired', 500, 0]);
});

it('keeps every open commission and the last twenty others, and sixty notes', () => {
  const ended = Array.from({ length: 25 }, (_, i) => ({ id: `${i}`, status: 'done' }));
  const open = { id: 'open', status: 'active', due: 99 };
  const history = Array.from({ length: 60 }, (_, i) => ({ week: i, title: '旧', text: '' }));
  workroom({ fieldwork261: { contracts: [...ended, open], history, rules316: 1 } as never, rep: 20 });
  tick();
  expect(data().contracts.map(({ id }) => id)).toEqual(['open', ...ended.slice(5).map(({ id }) => id)]);
  accept(first().id);
  expect([data().history.length, data().history[0]?.title]).toEqual([60, '接取委托']);
});
