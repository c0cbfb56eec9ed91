import { expect, it } from 'vitest';
import { APPLY_CHANGE_SOURCE, follow } from './follow';

const apply = new Function(`${APPLY_CHANGE_SOURCE} return apply`)();

/** An item as in the record; each step of the game below changes it in another way. */
const item = (id: string, buy = 100) => ({ id, buy, dims: { 包浆: { seen: false } }, tags: ['旧'] });

it('a copy that hears only of changes stays what the original is', () => {
  // biome-ignore lint/suspicious/noExplicitAny: every step takes what it needs.
  const game: Record<string, any> = {
    cash: 1000,
    inv: Array.from({ length: 40 }, (_, n) => item(`it${n}`)),
    log: [] as object[],
    customer: null,
    pending: undefined,
  };
  const steps: (() => void)[] = [
    () => {},
    () => game.inv.splice(3, 1),
    () => game.inv.push(item('new')),
    () => game.inv.unshift(item('first'), item('second')),
    () => Object.assign(game.inv[7].dims.包浆, { seen: true }),
    () => game.inv.reverse(),
    () => game.inv.splice(5, 20, item('other')),
    () => Object.assign(game, { customer: { name: '甲', item: game.inv[2] } }),
    () => Object.assign(game, { pending: { answer: () => {}, deeds: [() => {}, 1] } }),
    () => delete game.customer.name,
    () => Object.assign(game.customer, { item: ['a'] }),
    () => Object.assign(game, { customer: undefined, cash: 0 }),
    () => game.log.push({ text: '一' }, { text: '二' }, { text: '三' }),
    () => game.log.push({ text: '四' }) && game.log.shift(),
    () => Object.assign(game, { inv: [], log: {} }),
  ];
  const [here, there] = [{}, {}];
  for (const [n, step] of steps.entries()) {
    step();
    const change = follow(here, game);
    if (change) apply(there, structuredClone(change));
    expect(JSON.parse(JSON.stringify(there)), `step ${n}`).toEqual(JSON.parse(JSON.stringify(game)));
    expect(follow(here, game)).toBeUndefined();
  }
});

it('what has only moved in a list is not sent again', () => {
  const inv = Array.from({ length: 500 }, (_, n) => item(`it${n}`));
  const copy = {};
  follow(copy, { inv });
  inv.splice(2, 1);
  Object.assign(inv[100] as object, { buy: 7 });
  expect(follow(copy, { inv })).toEqual({
    within: { inv: { from: 2, gone: 1, more: [], within: { 100: { set: { buy: 7 } } } } },
  });
});

it('a record can not reach through its copy to what all records share', () => {
  const here: Record<string, unknown> = {};
  const loaded = () => JSON.parse('{"a":{"__proto__":{"cash":1}},"__proto__":{"cash":1}}');
  for (const original of [loaded(), loaded()]) apply({}, follow(here, original) ?? {});
  apply({}, { within: loaded() });
  expect([here, 'cash' in {}]).toEqual([{ a: {} }, false]);
});
