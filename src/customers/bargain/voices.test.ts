import { describe, expect, it } from 'vitest';
import { EVENTS } from '../../economy/market-events.table';
import { RUMORS } from '../../economy/rumors.table';
import { ARCHETYPES } from '../archetypes.table';
import { CUST_STORY_GENERIC, CUSTOMER_GENERIC_V183 } from '../arrive/greetings.table';
import { CUST_PORTRAIT_POOL, PORTRAIT_SEX } from '../arrive/identity.table';
import { STARTER_SPECIAL } from '../arrive/starter.table';
import {
  CUST_STORY_BANK,
  CUSTOMER_ACTION_LINES_V192,
  CUSTOMER_ARCH_LINES_V222,
  CUSTOMER_DIALOGUE_V183,
  CUSTOMER_STORIES_V183,
} from '../late/texts';
import { CUSTOMER_LINES_V220 } from '../late/voices-common.table';
import { GUEST_VOICES } from '../late/voices-guests.table';
import { CUST_TELL_LINES, CUSTOMER_TELLS_V183, CUSTOMER_TELLS_V217, QUIRKS } from './manner.table';

/** Every list of lines in a table with its path, as ["赌徒客.cash", […]]. */
function lists(table: object, path = ''): [string, readonly string[]][] {
  return Object.entries(table).flatMap(([key, value]) =>
    Array.isArray(value) ? [[path + key, value]] : lists(value, `${path}${key}.`),
  );
}

const spoken = [
  ...lists(CUSTOMER_DIALOGUE_V183),
  ...lists(CUSTOMER_LINES_V220),
  ...lists(CUSTOMER_ARCH_LINES_V222),
  ...lists(GUEST_VOICES),
];
const told = [
  ...lists({ CUST_STORY_BANK, CUSTOMER_STORIES_V183, CUST_STORY_GENERIC, CUSTOMER_GENERIC_V183 }),
  ...lists({ CUST_TELL_LINES, CUSTOMER_TELLS_V183, CUSTOMER_TELLS_V217, QUIRKS }),
  ['starter', [STARTER_SPECIAL.intro]] as [string, string[]],
];
const all = [...spoken, ...told];

/** Whether a text contains 他 for a third person, which would wrongly become 她 if the seller is a woman. */
const spoiltForWomen = (text: string) => /他/.test(text.replaceAll('其他', ''));
const quotes = (text: string) => text.match(/「[^」]*」?/g) ?? [];

describe('what sellers say', () => {
  it('leaves nobody speechless', () => {
    expect(all.filter(([, lines]) => lines.length < 2 && lines[0] !== STARTER_SPECIAL.intro)).toEqual([]);
    expect(Object.keys(CUSTOMER_ACTION_LINES_V192)).toEqual(Object.keys(CUSTOMER_DIALOGUE_V183));
  });

  it('is said by one voice only, and once', () => {
    const seen = new Set<string>();
    const twice = all.flatMap(([, lines]) => lines).filter((line) => seen.size === seen.add(line).size);
    expect(twice).toEqual([]);
  });

  it('can be said by a woman', () => {
    expect(spoken.flatMap(([, lines]) => lines).filter(spoiltForWomen)).toEqual([]);
    // The starter guest is always the same man, so 他 is never replaced.
    const anybody = told.filter(([name]) => name !== 'starter');
    expect(anybody.flatMap(([, lines]) => lines.flatMap(quotes)).filter(spoiltForWomen)).toEqual([]);
  });

  it('holds no placeholder that nobody fills', () => {
    const rest = (name: string, line: string) =>
      /STOR|GENERIC/.test(name) ? line.replace(/%[N古]%/g, '') : line;
    const odd = all.flatMap(([name, lines]) => lines.filter((line) => /[%{}<>$*]/.test(rest(name, line))));
    expect(odd).toEqual([]);
  });

  it('closes every quote', () => {
    const depth = (line: string) =>
      [...line].reduce((d, c) => d + Number(c === '「') - Number(c === '」'), 0);
    expect(all.flatMap(([, lines]) => lines.filter((line) => depth(line) !== 0))).toEqual([]);
  });

  it('names the object whenever a kind of seller has stories of its own', () => {
    const mute = Object.values(ARCHETYPES)
      .map(({ tag }) => tag)
      .filter((tag) => tag !== '托儿' && !CUST_STORY_BANK[tag]?.some((line) => line.includes('%N%')));
    expect(mute).toEqual([]);
  });
});

describe('texts that have their place to fill', () => {
  it.each([
    ['tell lines', CUST_TELL_LINES.map((line) => line.replace(/[（）]/g, '')), 9, 16],
    ['rumours', RUMORS, 39, 59],
  ])('%s fit', (_, texts, from, to) => {
    expect(texts.filter((text) => text.length < from || text.length > to)).toEqual([]);
  });
});

it('gives every face to one sex', () => {
  expect(Object.keys(PORTRAIT_SEX)).toHaveLength(CUST_PORTRAIT_POOL.M.length + CUST_PORTRAIT_POOL.F.length);
});

it("tells the market's situations apart by name, and has the one that seizures look for", () => {
  const names = EVENTS.map((event) => event.name);
  expect(new Set(names).size).toBe(names.length);
  expect(names).toContain('严打文物走私');
});
