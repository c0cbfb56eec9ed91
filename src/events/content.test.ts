import { expect, it } from 'vitest';
import { fmtMoney } from '../core/money';
import { itemDbByName } from '../items/catalogue/catalogue';
import { play } from '../items/items.fixture';
import { CONTACTS } from '../people/contacts.table';
import { RW_EVENTS } from './late/everyday';
import { SPECIAL_GUESTS } from './late/incidents/incidents';
import { SCAM_EVENTS_ALL } from './late/scams/scams';
import { fillShowOffTexts, RICH_EVENTS } from './late/spending/show-off';
import { FIXED_SUMS } from './late/spending/show-off-pieces.table';

// Checks the rules for the rows of the event tables; each list names the rows that break one.
play();

const twice = (names: string[]): string[] => names.filter((name, i) => names.indexOf(name) !== i);
const titles = (rows: readonly { title: string }[]): string[] => rows.map(({ title }) => title);

it('no two events share the title by which saves know them', () => {
  expect(twice(titles(SCAM_EVENTS_ALL()))).toEqual([]);
  expect(twice(titles([...RICH_EVENTS(), ...RW_EVENTS]))).toEqual([]);
  expect(twice(SPECIAL_GUESTS.map(({ id }) => id))).toEqual([]);
});

it('a matter of the street names what it costs, and nothing where it is free', () => {
  expect(titles(RW_EVENTS).filter((title) => title.length < 3 || title.length > 6)).toEqual([]);
  const wrong = RW_EVENTS.flatMap(({ title, desc, choices }) =>
    choices
      .filter(({ label, cost, result }) => {
        const sums = label.match(/[¥￥][\d,.]+/g) ?? [];
        const right = cost ? sums.length === 1 && label.endsWith(` · ${fmtMoney(cost)}`) : !sums.length;
        return !right || !desc || !result;
      })
      .map(({ label }) => `${title}: ${label}`),
  );
  expect(wrong).toEqual([]);
});

it('every show-off event is told in full, the given ones at their sums', () => {
  const all = new Set(titles(RICH_EVENTS()));
  expect(Object.keys(FIXED_SUMS).filter((title) => !all.has(title))).toEqual([]);
  const wrong = RICH_EVENTS().filter((event) => {
    fillShowOffTexts(event);
    const [big, mid, skip] = event.choices;
    const told = [event.desc, big?.result, big?.poor, mid?.result, mid?.poor, skip?.label].join();
    return !big?.cost || !mid?.cost || big.cost <= mid.cost || /[{}]|undefined|,,/.test(told);
  });
  expect(titles(wrong)).toEqual([]);
});

it('every scam has its three steps, its papers and, where it is a matter of rounds, one right answer each', () => {
  const wrong = SCAM_EVENTS_ALL().filter(({ intro, papers, rounds, scenes }) => {
    const steps = scenes ?? rounds ?? [];
    const told = steps.every(
      ({ scene, choices }) => scene && choices.length === 3 && choices.every(({ t }) => t),
    );
    const right = scenes || steps.every(({ choices }) => choices.filter(({ ok }) => ok).length === 1);
    const photo = !papers?.photo || itemDbByName(papers.photo);
    const friends = steps.flatMap(({ choices }) => choices.map((one) => one.effects?.contact ?? 'sun'));
    const sums = /[¥￥]/.test(intro + steps.map(({ scene }) => scene).join(''));
    const fits =
      papers?.deed.lines.length === 4 &&
      papers.deed.lines.every(([label, value]) => label.length <= 4 && value.length <= 12) &&
      papers.deed.seal.length <= 11 &&
      papers.card.every((line) => line.length <= 13);
    return !(intro && told && right && photo && fits && !sums && friends.every((id) => CONTACTS[id]));
  });
  expect(titles(wrong)).toEqual([]);
});

it('two deals have at most one round in the same words', () => {
  const pairs = SCAM_EVENTS_ALL().flatMap(({ rounds = [] }) =>
    rounds.map(({ scene }, i) => scene + rounds[(i + 1) % rounds.length]?.scene),
  );
  expect(twice(pairs)).toEqual([]);
});

it('nobody sees through three rounds by the length of the answers', () => {
  const scripts = SCAM_EVENTS_ALL().flatMap(({ rounds }) => (rounds ? [rounds] : []));
  for (const place of [0, 1, 2]) {
    const won = scripts.map((rounds) =>
      rounds.map(({ choices }) => [...choices].sort((a, b) => b.t.length - a.t.length)[place]?.ok),
    );
    const right = won.flat().filter(Boolean).length / won.flat().length;
    expect(right, `answers by length, place ${place}`).toBeGreaterThan(0.2);
    expect(right, `answers by length, place ${place}`).toBeLessThan(0.45);
    const share = won.filter((rounds) => rounds.every(Boolean)).length / won.length;
    expect(share, `scripts won by place ${place}`).toBeLessThanOrEqual(0.04);
  }
});
