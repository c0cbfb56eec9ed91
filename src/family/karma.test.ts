// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import { play } from '../items/items.fixture';
import type { GameState } from '../record/state';
import { charityIdleDays, maybeKarmaStrike, startCharityWatch } from './karma';

beforeEach(() => {
  document.body.innerHTML = '<div id="fbOverlay"></div>';
  setRandom(() => 0.7);
});
afterEach(() => setRandom());

/** The weeks in which the player lost reputation. `act` runs at the start of each week. */
function strikes(save: GameState, weeks: number, act: (save: GameState) => void = () => {}): number[] {
  const lost: number[] = [];
  for (; save.day <= weeks; save.day++) {
    save.rep = 100;
    act(save);
    maybeKarmaStrike();
    if (save.rep < 100) lost.push(save.day);
  }
  return lost;
}

it('a rich miser loses reputation from the thirtieth week on, every fourth', () => {
  expect(strikes(play({ day: 20, cash: 1_000_000 }), 60)).toEqual([50, 54, 58]);
});

it.each<[string, (save: GameState) => void, number[]]>([
  ['a donation begins a new half year', ({ day }) => day === 50 && startCharityWatch(), [80]],
  [
    'so does one from before he was rich',
    (save) => {
      if (save.day === 20) save.charityWatchFrom = save.lastCharityDay = 10;
      save.cash = save.day < 40 ? 0 : 1e6;
    },
    [44, 48, 52, 56, 60, 64, 68, 72, 76, 80],
  ],
  [
    'whoever gets poor is left alone for as long',
    (save) => {
      save.cash = save.day >= 52 && save.day < 60 ? 0 : 1e6;
    },
    [50, 64, 68, 72, 76, 80],
  ],
])('%s', (_, act, weeks) => expect(strikes(play({ day: 20, cash: 1e6 }), 80, act)).toEqual(weeks));

it('tells what it cost, and the real world watches smaller purses', () => {
  const save = play({
    day: 90,
    cash: 400_000,
    realWorld: true,
    rep: 3,
    charityWatchFrom: 1,
    karmaPenaltyActive: true,
  });
  expect(charityIdleDays()).toBe(89);
  maybeKarmaStrike();
  expect([save.rep, save.lastKarmaStrikeWeek]).toEqual([0, 90]);
  expect(save.log.pop()?.text).toBe('富而不仁：半年未行善，本月声望 −7。');
  expect(document.getElementById('fbBody')?.textContent).toContain(
    '你身价已逾 ¥300,000，却整整 26 周未行善。',
  );
  Object.assign(save, { ending: { id: 'x' }, day: 99, rep: 50 });
  maybeKarmaStrike();
  expect(save.rep).toBe(50);
});
