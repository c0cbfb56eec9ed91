import { afterEach, expect, it } from 'vitest';
import { setRandom } from '../../core/chance';
import { play } from '../../items/items.fixture';
import { PROFESSIONS } from '../late/trades.table';
import { CUST_PORTRAIT_POOL, SURNAMES } from './identity.table';
import { customerPersonV183 } from './people';

afterEach(() => setRandom());

it('comes back as himself, after three weeks at the soonest and not every time', () => {
  const save = play({ day: 5 });
  const first = customerPersonV183('普通客');
  expect(first.nextWeek).toBeGreaterThanOrEqual(8);
  save.day = first.nextWeek - 1;
  setRandom(() => 0);
  expect(customerPersonV183('普通客')).not.toBe(first);
  save.day = first.nextWeek;
  expect(customerPersonV183('行家客')).not.toBe(first);
  setRandom(() => 0.3);
  expect(customerPersonV183('普通客')).not.toBe(first);
  setRandom(() => 0);
  expect(customerPersonV183('普通客')).toBe(first);
  expect(first.nextWeek).toBe(save.day + 3);
});

it('is forgotten before anybody who sold something, once 48 are known', () => {
  const save = play({ customerPeople: '坏了' as never });
  const people = Array.from({ length: 48 }, () => customerPersonV183('普通客'));
  for (const person of people) person.deals = 1;
  const idle = people[20];
  if (idle) idle.deals = 0;
  const next = customerPersonV183('普通客');
  expect(save.customerPeople).toEqual([...people.filter((person) => person !== idle), next]);
  next.deals = 1;
  customerPersonV183('普通客');
  expect(save.customerPeople).toHaveLength(48);
  expect(save.customerPeople).not.toContain(people[0]);
});

it('is called by surname and trade, and has any face of his sex but the two seen last', () => {
  const save = play({ day: 5 });
  const seen = { M: [] as string[], F: [] as string[] };
  for (let n = 0; n < 900; n++) {
    save.customerPeople = [];
    const { name, sex, portrait } = customerPersonV183(n % 3 ? '学生藏友' : '大藏家');
    expect([SURNAMES.includes(name.charAt(0)), PROFESSIONS.includes(name.slice(1))]).toEqual([true, true]);
    expect(seen[sex].slice(-2)).not.toContain(portrait);
    seen[sex].push(portrait);
  }
  for (const sex of ['M', 'F'] as const) {
    expect([...new Set(seen[sex])].sort()).toEqual([...CUST_PORTRAIT_POOL[sex]].sort());
  }
});
