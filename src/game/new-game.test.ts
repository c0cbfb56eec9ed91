import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { MemoryStore } from '../host/memory-store';
import { setStorage } from '../host/storage';
import { blackSafeBonus, caughtChance } from '../people/origins';
import { SAVE_KEY } from '../record/save';
import { type GameState, game, setState } from '../record/state';
import { migrate } from './migrate';
import { newGame } from './new-game';

let disk: MemoryStore;

beforeEach(() => {
  disk = new MemoryStore();
  setStorage(disk);
});

afterEach(() => {
  setStorage();
  setState(null);
});

function begin(origin: string, name = '', shop = ''): GameState {
  newGame(origin, name, shop);
  return game();
}

describe('a new game', () => {
  it.each([
    ['shijia', { cash: 2500, level: 2, rep: 5, tools: { patina: 1, kuan: 1 } }, ['zhou']],
    ['daoye', { cash: 3000, tools: { patina: 1 } }, ['ma']],
    ['qiaojuan', { cash: 4000, rep: 2 }, ['david']],
    ['real', { cash: 1000, rep: 3, realWorld: true }, []],
    ['constructor', { bg: 'xiagang', cash: 1500, realWorld: false }, []],
  ])('from %s', (origin, fields, friends) => {
    const save = begin(origin);
    expect(save).toMatchObject({ player: '掌柜', shop: '聚宝斋', dayStartCash: save.cash, ...fields });
    expect(Object.keys(save.contacts).filter((id) => save.contacts[id]?.friend)).toEqual(friends);
    expect(JSON.parse(disk.getItem(SAVE_KEY) as string)).toEqual(save);
  });

  it.each([
    ['　uxu ', -100_000_000],
    ['uxu1', 1500],
    ['u xu', 1500],
  ])('of "%s" starts with %d', (name, cash) => {
    const { log, ...save } = begin('xiagang', name, '博古斋');
    expect([save.cash, save.dayStartCash]).toEqual([cash, cash]);
    const told = (by: string) => log.filter(({ tag }) => tag === by).map(({ text }) => text);
    expect(told('账房')).toEqual(cash < 0 ? ['铺面刚盘下，账上先背着 -¥1.00亿 —— 这名字，起得有点重。'] : []);
    expect(told('开局')[1]).toContain(`你以「${name}」之名，在「博古斋」盘下铺面，本钱 `);
  });

  it('needs no repair', () => {
    const save = begin('wenbo');
    const before = structuredClone(save);
    expect(migrate(save)).toMatchObject(before);
  });
});

it('risky goods are safer with the right origin and the right friend', () => {
  const { contacts } = begin('daoye');
  expect([blackSafeBonus(), caughtChance()]).toEqual([0.8, 0.02]);
  contacts.ma = { friend: 0 };
  expect(caughtChance(0.5)).toBe(0.02);
  begin('vet');
  expect([caughtChance(0.12), caughtChance(0.55)]).toEqual([0.12, 0.2]);
});
