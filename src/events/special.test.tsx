// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import { piece, play } from '../items/items.fixture';
import { dropResults } from '../page/feedback';
import { genuine, gift, rep, value } from './late/visitors/guest-choices';
import { resolveSpecialEvent, showSpecialEvent } from './special';
import { type GuestChoice, SPECIAL_CUSTOMERS } from './special-guests.table';

document.body.innerHTML = '<div id="eventOverlay"></div><div id="fbOverlay"></div>';

const guest = (...outcomes: GuestChoice['apply'][]) => ({
  id: 'sp77',
  name: '慕容雪',
  gender: 'F' as const,
  title: '',
  avatar: '',
  intro: '',
  word: '此碗',
  event: { story: '她没走。', choices: outcomes.map((apply, i) => ({ label: `答${i}`, apply })) },
});

beforeEach(() => {
  dropResults();
  SPECIAL_CUSTOMERS.length = 0;
});
afterEach(() => setRandom());

const BOOM = 0.1;
const FLAT = 0.5;
const MISS = 0.8;

/** Answers a guest's story; returns the game state and the result text. */
function answer(outcome: GuestChoice['apply'], draw: number, before = {}, item = piece({ id: 'bowl' })) {
  SPECIAL_CUSTOMERS.splice(0, 1, guest(outcome));
  const save = play({
    rep: 50,
    inv: [item],
    pendingSpecialEvent: { spId: 'sp77', itemId: 'bowl' },
    ...before,
  });
  setRandom(() => draw);
  resolveSpecialEvent(0);
  expect(save.pendingSpecialEvent).toBe(null);
  return { save, told: save.log[save.log.length - 1]?.text ?? '' };
}

it.each([
  [5, BOOM, 55, '声望+5。这桩事'],
  [5, FLAT, 52, '声望+2'],
  [5, MISS, 50, '声望未涨。只是这桩事'],
  [-3, FLAT, 49, '声望-1'],
  [-2, BOOM, 48, '声望-2。偏偏'],
  [-3, MISS, 50, '声望未扣。好在'],
])('a wish for %i, drawn at %d, leaves reputation %i, and the text says so', (n, draw, after, told) => {
  const text = `她道了谢。声望${n > 0 ? '+' : ''}${n}`;
  const { save, told: said } = answer(rep(n, text), draw);
  expect([save.rep, said.includes(told)]).toEqual([after, true]);
});

it('names what was really gained at the top of all fame', () => {
  expect(answer(rep(5, '声望+5'), BOOM, { rep: 200 }).told).toMatch(/^声望未涨。这桩事/);
});

it.each([
  [BOOM, 0, 16_000, '60%'],
  [FLAT, 0, 13_000, '30%'],
  [FLAT, 1, 11_875, '19%'],
  [MISS, 0, 10_000, undefined],
])('drawn at %d in round %i a piece is worth %i', (draw, specialRound, worth, tag) => {
  const { save } = answer(value(1.3), draw, { specialRound });
  const [item] = save.inv;
  expect([item?.trueValue, item?.genuineValue]).toEqual([worth, worth]);
  expect(item?.tags?.[0]).toEqual(
    tag && expect.objectContaining({ label: `此碗，价值提升 ${tag}`, displayOnly: true, by: '奇遇' }),
  );
});

it('a fake costs a name or money, and so does a piece that is gone', () => {
  const fake = piece({ id: 'bowl', authentic: false, trueValue: 0 });
  expect(answer(genuine(1.2, { rep: 3 }, '是件仿的。声望-3'), FLAT, {}, fake).save.rep).toBe(49);
  expect(answer(genuine(1.2, { share: 0.03 }, '赔了钱。'), FLAT, { cash: 1000, inv: [] }).save.cash).toBe(
    970,
  );
});

it('a piece that is gone is worth no more than a fake', () => {
  expect(answer(value(1.3), BOOM, { inv: [] }).told).toBe('东西虽非真品，却也因这段因缘添了几分谈资。');
});

it('who has less than the text names gives what there is, and the text says so', () => {
  const { save, told } = answer(rep(5, '你添了一千五。声望+5', { cash: -1500 }), FLAT, { cash: 60 });
  expect([save.cash, told]).toEqual([0, '你添了一千五。声望+2（柜上只有¥60，你全拿了出来。）']);
});

it('a piece that is locked or gone is not given away; a gift counts in full', () => {
  const sold = answer(gift, FLAT, { inv: [] });
  expect([sold.save.rep, sold.save.merit, sold.told]).toEqual([50, 0, expect.stringContaining('转了手')]);
  const locked = answer(gift, FLAT, {}, piece({ id: 'bowl', locked: true }));
  expect([locked.save.inv.length, locked.save.rep]).toEqual([1, 50]);
  const { save, told } = answer(gift, MISS);
  expect([save.inv.length, save.rep, save.merit, told.includes('声望+5、口碑+1')]).toEqual([0, 55, 1, true]);
});

it('an old friend without a story leaves nothing to tell; before the guests are there a story waits', () => {
  const save = play({ pendingSpecialEvent: { spId: 'sp77' } });
  showSpecialEvent();
  expect(save.pendingSpecialEvent).not.toBe(null);
  save.pendingSpecialEvent = { spId: 'sp_starter' };
  showSpecialEvent();
  expect(save.pendingSpecialEvent).toBe(null);
});
