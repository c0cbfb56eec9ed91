// @vitest-environment happy-dom
import { beforeEach, describe, expect, it } from 'vitest';
import { renderAll } from '../game/frame/render';
import { registerScreen, showScreen } from '../game/frame/screens';
import { play } from '../items/items.fixture';
import { dropResults } from '../page/feedback';
import { CONTACTS, type Contact } from '../people/contacts.table';
import { onChange } from '../record/changed';
import { game } from '../record/state';
import { befriend, befriendCost } from './befriend';
import { renderContacts } from './ContactsScreen';
import { contactPortrait } from './contact-portrait';
import { CONTACT_GROUPS, contactGroup } from './friendship.table';
import { shenIntelLine } from './reporter';

document.body.innerHTML = `
  <div id="app"><div id="topbar"></div><div id="tabs"></div></div>
  <div id="toast"></div>
  <div id="fbOverlay"></div><div id="avatarZoom"></div>`;
const text = (selector: string) => document.querySelector(selector)?.textContent;
const tap = (words: string) => {
  const button = [...document.querySelectorAll('button')].find(({ textContent }) =>
    textContent?.includes(words),
  );
  if (!button) throw new Error(`Nothing to tap: ${words}`);
  button.click();
};
const card = (name: string) =>
  [...document.querySelectorAll('.contacts .card')].find((each) => each.textContent?.includes(name));

registerScreen('screen-contacts', renderContacts);
onChange(renderAll);
/** Awaited after a tap, because the page is redrawn in a microtask. */
const drawn = null;

beforeEach(() => {
  play({ cash: 60_000 });
  dropResults();
  showScreen('screen-contacts');
});

it('a gift begins a friendship, greater ones deepen it', async () => {
  tap('结交 ¥1,000');
  await drawn;
  expect(card('周老先生')?.textContent).toContain('已结交 1/10');
  expect(game()).toMatchObject({ cash: 59_000, contacts: { zhou: { friend: 1 } } });
  expect(game().log[0]?.text).toBe('你与周老先生（博物馆退休研究员）结识，日后可「请周老掌眼」。');
  tap('加深交情 ¥50,000');
  await drawn;
  tap('加深交情 ¥200,000');
  await drawn;
  expect([game().cash, text('#toast')]).toEqual([9000, '送礼需 ¥200,000，钱不够']);

  game().contacts.zhou = { friend: 10 };
  renderContacts();
  expect(card('周老先生')?.textContent).toContain('已结交 10/10 · 情同手足');
  befriend('zhou');
  expect([game().cash, text('#toast')]).toEqual([9000, '已情同手足']);
});

it.each([
  ['zhou', 0, 1000],
  ['sun', 1, 50_000],
  ['wang', 1, 300_000],
  ['machejun', 7, 262_000_000],
])('friendship with %s from level %d costs %d', (id, level, cost) => {
  expect(befriendCost(CONTACTS[id] as Contact, level)).toBe(cost);
});

it('every contact lies in a drawer', () => {
  const drawers = CONTACT_GROUPS.map(([group]) =>
    Object.keys(CONTACTS).filter((id) => contactGroup(CONTACTS[id] as Contact) === group),
  );
  expect(drawers).toEqual([
    ['zhou', 'fang', 'xie', 'xiu'],
    ['li', 'qian', 'fan', 'tian', 'jin', 'liu'],
    ['zhao', 'gu', 'tang', 'su', 'lu', 'qin'],
    ['sun'],
    ['ma', 'wang', 'lin', 'david'],
    ['shen', 'bian', 'machejun'],
  ]);
});

it('a woman has a second portrait for her friends, and a tap enlarges it', () => {
  const faces = [0, 1, 2, 9].map((friend) => {
    game().contacts.fang = { friend };
    return contactPortrait('fang').slice(-6, -5);
  });
  expect(faces).toEqual(['0', '0', '1', '1']);
  card('方女士')?.querySelector('button')?.click();
  expect(text('#avatarZoom.show b')).toBe('方女士');
  document.querySelector<HTMLElement>('#avatarZoom button')?.click();
  expect(text('#avatarZoom.show b')).toBeUndefined();
});

describe('the reporter', () => {
  it('writes about the shop once a week', async () => {
    game().contacts.shen = { friend: 1 };
    tap('情报人脉');
    await drawn;
    tap('发报道');
    await drawn;
    expect([text('#fbTitle'), game().lastShenDay]).toEqual(['📰 见报！', 1]);
    expect(card('沈记者')?.querySelector('button[disabled]')?.textContent).toBe('📰 发报道（1周）');
    game().day = 2;
    renderContacts();
    expect(card('沈记者')?.querySelector('button[disabled]')).toBeNull();
  });

  it.each([
    [1.09, '🔥 旺（行情看涨）'],
    [1.08, '⚖️ 平（行情平稳）'],
    [0.92, '⚖️ 平（行情平稳）'],
    [0.91, '❄️ 淡（行情走低）'],
  ])('hears of a market of %s', (market, outlook) => {
    game().nextEvent = { name: '', desc: '', fx: { market } };
    expect(shenIntelLine()).toBe(`📰 沈记者探得：下周行情${outlook}`);
  });
});

it('the master appraiser can be left out of the batch appraisal', async () => {
  game().contacts.sun = { friend: 1 };
  tap('掌眼通鉴');
  await drawn;
  tap('☑ 含孙掌眼');
  await drawn;
  expect([game().batchSun, text('#toast')]).toEqual([
    false,
    '🚫 一键评估：已跳过孙掌眼，每周次数留给你手动掌眼',
  ]);
  tap('☐ 免孙掌眼');
  await drawn;
  expect(game().batchSun).toBe(true);
});
