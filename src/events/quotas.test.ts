// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { play } from '../items/items.fixture';
import { checkDayAct, dayActCount, dayActLeft, dayActMax, dayActUse } from './quotas';

it('counts the uses of one week and starts anew in the next', () => {
  const save = play({ day: 4 });
  for (let use = 0; use < 4; use++) dayActUse('live');
  expect([dayActLeft('live'), dayActLeft('auction')]).toEqual([0, 3]);
  save.day = 5;
  expect([dayActLeft('live'), checkDayAct('live')]).toEqual([2, true]);
});

it('grows with a friend, and with videos in the week they were watched', () => {
  const bonus = { week: 4, n: 3 };
  const save = play({ day: 4, gambleAdBonus: bonus, rerollAdBonus: bonus });
  save.contacts.ma = { friend: 10 };
  expect((['black', 'gamble', 'regamble'] as const).map(dayActMax)).toEqual([13, 6, 4]);
  save.day = 5;
  delete save.contacts.ma;
  expect((['black', 'gamble', 'regamble'] as const).map(dayActMax)).toEqual([3, 3, 1]);
});

it('never limits an action that has no quota, but counts it', () => {
  play({ day: 4 });
  dayActUse('听戏');
  expect([dayActCount('听戏'), dayActLeft('听戏'), checkDayAct('听戏')]).toEqual([1, Infinity, true]);
});

it('refuses what is used up and names the limit', () => {
  document.body.innerHTML = '<div id="toast"></div>';
  play({ day: 2, gambleAdBonus: { week: 2, n: 1 }, dayActs: { day: 2, c: { gamble: 4 } } });
  expect(checkDayAct('gamble')).toBe(false);
  expect(document.body.textContent).toBe('本周「赌石购石」次数已用完（每周上限 4 次）');
});
