// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { play } from '../items/items.fixture';
import { dropResults } from '../page/feedback';
import { game } from '../record/state';
import { friendFanfare } from './friend-fanfare';

document.body.innerHTML = '<div id="fbOverlay"></div>';
const text = (selector: string) => document.querySelector(selector)?.textContent;

it.each([
  // contact, friendship level, title, benefits, whether the fanfare is a big one, number of journal lines
  ['zhou', 4, '交情进阶', '「字画」类卖价+20%每周可请掌眼4 次', false, 0],
  ['zhou', 8, '交情进阶', '「字画」类卖价+40%每周可请掌眼8 次', true, 0],
  ['zhou', 10, '交情 · 至交', '「字画」类卖价+50%每周可请掌眼10 次', true, 1],
  ['sun', 2, '交情进阶', '每周免费掌眼2 次', false, 0],
  ['wang', 3, '交情 · 至交', '拍卖卖价加成+36%', false, 1],
  ['david', 1, '交情进阶', '对口品类行情×1.3', false, 0],
  ['ma', 1, '交情进阶', '被查概率−25%', false, 0],
])(
  'a friendship with %s of level %d is celebrated as what it is worth',
  (id, friend, title, rows, grand, lines) => {
    play({ contacts: { [id]: { friend } } });
    dropResults();
    friendFanfare(id);
    expect([text('#fbTitle'), text('.fanfare dl')]).toEqual([title, rows]);
    expect(!!document.querySelector('.fanfare.grand')).toBe(grand);
    expect(!!document.querySelector('.fanfare section')).toBe(lines > 0);
    expect(game().log).toHaveLength(lines);
  },
);
