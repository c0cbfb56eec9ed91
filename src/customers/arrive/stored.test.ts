import { describe, expect, it } from 'vitest';
import { migrate } from '../../game/migrate';
import { piece, play } from '../../items/items.fixture';
import type { Customer } from '../customer';
import { rumorEntry } from './rumors';
import { newSeller } from './seller';
import { customerDropUnaffordableV219, customerRepairPresentationV186 } from './stored';
import { customerBuildV183 } from './walk-in';

const seller = (more: Partial<Customer> = {}): Customer =>
  newSeller({
    name: '赵木匠',
    sex: 'M',
    portrait: 'assets/cust_kin.webp',
    story: '',
    arch: '普通客',
    item: piece(),
    ask: 10_000,
    psych: 9000,
    patience: 90,
    ...more,
  });

it('keeps his prices over a reload, whatever has become of the shop’s name', () => {
  for (let n = 0; n < 60; n++) {
    const save = play({ day: 60, cash: 3e6, rep: 80, fakeMul: 2 });
    save.customer = customerBuildV183();
    const { ask, psych, item } = save.customer;
    save.rep = 0;
    const loaded = migrate(JSON.parse(JSON.stringify(save)));
    expect(loaded.customer).toMatchObject({ ask, psych, item: { id: item.id } });
  }
});

describe('a seller whom the player can never pay', () => {
  it.each([
    [5000, 6410, false],
    [5000, 6411, true],
    [-300, 5000, false],
    [0, 5001, true],
  ])('with %i in hand, one who asks %i goes: %s', (cash, ask, goes) => {
    const save = play({ day: 9, cash, customer: seller({ ask, rumorId: 'A01' }) });
    const before = save.customer;
    expect(customerDropUnaffordableV219()).toBe(goes);
    expect(save.customer === before).toBe(!goes);
    expect(save.customer).not.toBeNull();
  });

  it('makes room for one whom the manager left, and for nobody when the week is over', () => {
    const held = seller({ ask: 100 });
    const save = play({ day: 9, customer: seller(), custHold: [held], dayCustomers: 4, dayMax: 4 });
    customerDropUnaffordableV219();
    expect([save.customer, save.custHold]).toEqual([held, []]);
    save.customer = seller();
    customerDropUnaffordableV219();
    expect(save.customer).toBeNull();
  });

  it.each([{ special: true }, { partyGuest: true }])(
    'stays when he was invited or comes with a story: %o',
    (mark) => {
      const save = play({ customer: seller(mark) });
      expect(customerDropUnaffordableV219()).toBe(false);
      expect(save.customer).not.toBeNull();
    },
  );
});

it('no longer greets with the rumour that gives him away', () => {
  const story = `「${rumorEntry('C01')?.text}」`;
  const shill = () => seller({ arch: '托儿', rumorId: 'C01', story, name: '迷魂局主' });
  const [one, other] = [shill(), shill()];
  customerRepairPresentationV186(one);
  customerRepairPresentationV186(other);
  expect(one).toMatchObject({ name: '瓷器藏友', arch: '托儿', custTitle: '街坊常客，闲钱换物件' });
  expect(one.story).toContain('青花缠枝碗');
  expect(other.story).toBe(one.story);
  const honest = seller({ story });
  customerRepairPresentationV186(honest);
  expect(honest.story).toBe(story);
});
