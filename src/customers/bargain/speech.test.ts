import { beforeEach, expect, it } from 'vitest';
import { play } from '../../items/items.fixture';
import { CUSTOMER_DIALOGUE_V183, CUSTOMER_LINES_V220, GUEST_VOICES, PRICE_RISE_LINES } from '../late/texts';
import { seller } from '../seller.fixture';
import { customerInitNegoV183 } from './session';
import { customerAnswer, customerLineV183 } from './speech';

const { rises, stands, yields } = CUSTOMER_LINES_V220;

beforeEach(() => void play());

it.each([
  ['has come down', '旧货佬', 80, (line: string) => !stands.includes(line) && !rises.includes(line)],
  ['stands', '旧货佬', 100, (line: string) => stands.includes(line)],
  [
    'has gone up',
    '赌徒客',
    120,
    (line: string) => [...rises, ...(PRICE_RISE_LINES.赌徒客 ?? [])].includes(line),
  ],
  ['never moves', '守价客', 100, (line: string) => CUSTOMER_DIALOGUE_V183.守价客.low.includes(line)],
] as const)('agrees with a price that %s', (_, arch, counter, fits) => {
  const customer = seller(arch, { counter });
  const session = customerInitNegoV183(customer);
  const said = Array.from({ length: 40 }, () => customerAnswer(customer, session, 'low', 100));
  expect(said.filter((line) => !fits(line))).toEqual([]);
});

it('admits that he asks for less than was just offered', () => {
  const customer = seller('急售客', { counter: 70 });
  const session = customerInitNegoV183(customer);
  expect(yields).toContain(customerAnswer(customer, session, 'counter', 100, 70));
  expect(yields).not.toContain(customerAnswer(customer, session, 'counter', 100, 69));
});

it('says what his character or anybody would, and remembers his last four lines', () => {
  const customer = seller('普通客');
  const session = customerInitNegoV183(customer);
  const said = Array.from({ length: 200 }, () => customerLineV183(customer, session, 'cash'));
  const { cash, more } = CUSTOMER_DIALOGUE_V183.relation;
  for (const lines of [cash, more.cash, CUSTOMER_LINES_V220.cash]) {
    expect(said.some((line) => lines.includes(line))).toBe(true);
  }
  expect(said.filter((line, i) => said.slice(Math.max(0, i - 4), i).includes(line))).toEqual([]);
});

it('a named guest speaks for himself', () => {
  const guest = (specialId: string) =>
    seller('普通客', { arch: '特殊客', special: true, specialId, counter: 80 });
  for (const [customer, voice] of [
    [guest('sp_starter'), GUEST_VOICES.sp_starter],
    [guest('sp_anyone'), GUEST_VOICES.guest],
  ] as const) {
    const session = customerInitNegoV183(customer);
    expect(voice?.greeting).toContain(customer.lastLine);
    expect(voice?.counter).toContain(customerAnswer(customer, session, 'counter', 100));
    expect(voice?.stands).toContain(customerAnswer(customer, session, 'counter', 80));
  }
});
