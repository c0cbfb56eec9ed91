import { afterEach, describe, expect, it } from 'vitest';
import type { Item } from '../items/item';
import { atAuction, condition, piece, play } from '../items/items.fixture';
import { whFilter, whFilterCounts, whFilterMatch, whFilterSummary } from './wh-filter';
import { whFakeList, whSortedList, whVisibleList } from './wh-list';

afterEach(() => {
  whFilter.cats.clear();
  whFilter.auth = '';
  whFilter.flags.clear();
});

/** "A300" is an appraised item A that sells for 300, "A?20" one not yet appraised that cost 20. */
const stock = (list: string): Item[] =>
  list.split(' ').map((id) => {
    const value = Number(id.replace(/\D+/, ''));
    return piece({ id, name: id[0] as string, known: !id.includes('?'), fixedSell: value, buy: value });
  });

const ids = (items: Item[]): string => items.map(({ id }) => id).join(' ');

describe('the order of the list', () => {
  it.each([
    [
      'names together, the dearest first, the unappraised on top',
      0,
      'A100 B?1 A300 C50',
      'B?1 A300 A100 C50',
    ],
    ['a name with an unappraised piece rises as a whole', undefined, 'A100 C900 A?20', 'A?20 A100 C900'],
    ['the cheapest first, equal ones as they came', 1, 'A9 B5 C5 A5 B7', 'B5 C5 A5 B7 A9'],
    ['the dearest first, equal ones as they came', 2, 'A9 B5 C9 A5', 'A9 C9 B5 A5'],
  ])('%s', (_, invSort, before, after) => {
    play({ inv: stock(before), invSort });
    expect(ids(whSortedList(25).rows)).toBe(after);
    expect(ids(whSortedList(2).rows)).toBe(after.split(' ', 2).join(' '));
    expect(ids(whVisibleList())).toBe(before);
  });

  it('stays when the filter hides the piece that gave a name its place', () => {
    play({ inv: stock('C1 A?5 A100') });
    whFilter.auth = 'real';
    expect(ids(whSortedList(1).rows)).toBe('A100');
  });
});

describe('the filter', () => {
  const vase = piece({ cat: '瓷器', risky: true, dims: condition('best') });
  const jade = piece({ cat: '玉器', authentic: false, locked: true });
  const coin = piece({ cat: '瓷器', known: false, locked: true });
  const copy = piece({ cat: '钱币', authentic: false, forged: true });

  it('combines categories, one authenticity and all of the states', () => {
    const save = play({ inv: [vase, jade, coin, copy] });
    const shown = () => whVisibleList().map((item) => [vase, jade, coin, copy].indexOf(item));
    whFilter.auth = 'risky';
    expect(shown()).toEqual([0]);
    whFilter.auth = 'real';
    expect(shown()).toEqual([0]);
    whFilter.auth = '';
    whFilter.flags.add('locked');
    expect(shown()).toEqual([1, 2]);
    whFilter.cats.add('瓷器');
    expect(shown()).toEqual([2]);
    whFilter.flags.add('g8');
    expect(shown()).toEqual([]);
    expect(whFilterSummary()).toBe('瓷器 · 已锁定+八维全绿');
    whFilter.cats.add('玉器');
    whFilter.auth = 'fake';
    expect(whFilterSummary()).toBe('品类×2 · 已确假 · 已锁定+八维全绿');
    expect(whFilterMatch(null)).toBe(false);
    whFilter.auth = '';
    whFilter.cats.clear();
    whFilter.flags.clear();
    save.whRareOnly = true;
    expect(shown()).toEqual([]);
  });

  it('is gone when another game begins', () => {
    play({ inv: [vase, jade] });
    whFilter.cats.add('瓷器');
    whFilter.auth = 'real';
    play({ inv: [vase, jade] });
    expect(whVisibleList()).toEqual([vase, jade]);
  });

  it('counts the whole warehouse, whatever it hides', () => {
    play({ inv: [jade, copy, vase, coin], consign: [atAuction(copy)], whRareOnly: true });
    whFilter.cats.add('家具');
    expect(whFilterCounts()).toEqual({
      cats: [
        ['瓷器', 2],
        ['玉器', 1],
        ['钱币', 1],
      ],
      auth: { unappraised: 1, real: 1, fake: 1, forged: 1, risky: 1 },
      flags: { locked: 2, busy: 1, g8: 1 },
    });
  });

  it('finds the fakes to purge: known, not locked, not committed elsewhere', () => {
    const fake = piece({ authentic: false });
    const unknown = piece({ authentic: false, known: false });
    play({ inv: [vase, jade, fake, unknown, copy], consign: [atAuction(copy)] });
    expect(whFakeList()).toEqual([fake]);
  });
});
