// @vitest-environment happy-dom
import { afterEach, expect, it } from 'vitest';
import { play } from '../items/items.fixture';
import { draw } from '../page/draw';
import { dropResults } from '../page/feedback';
import { game } from '../record/state';
import { ToolList } from './ToolList';

document.body.innerHTML = '<div id="toast"></div><div id="fbOverlay"></div><div id="tools"></div>';
const text = (selector: string) => document.querySelector(selector)?.textContent;

// Otherwise the last cards would be rendered after the test's page is gone.
afterEach(() => draw('tools', null));

/** The card of a tool line, newly rendered. */
function card(place: number) {
  draw('tools', null);
  draw('tools', <ToolList />);
  const found = document.querySelectorAll('#tools .card')[place] as HTMLElement;
  return { text: found.textContent, button: found.querySelector('button') as HTMLButtonElement };
}

it('the first tool of a line opens it, the next one is better', () => {
  play({ cash: 1100 });
  expect(card(2).text).toBe('🔧 料质 · 可验「料质」（未购置）基础款，开启本方面鉴定购置 ¥250');
  card(2).button.click();
  expect([text('#fbTitle'), text('.fanfare dl')]).toEqual(['道具 · 入手', '掌眼手段可验「料质」花费¥250']);
  expect(card(2).text).toContain(
    '🔦 强光手电 · 可验「料质」器具 1 / 11 档 · 可靠度 55.6% → 62.5%升级 ¥1,000',
  );
  expect(card(2).button.disabled).toBe(true);
  game().cash = 1100;
  dropResults();
  card(2).button.click();
  expect([text('#fbTitle'), game().cash, game().tools.liao]).toEqual(['道具 · 进阶', 100, 2]);
  expect(game().log.map((line) => line.text)).toEqual([
    '购入鉴定道具「强光手电」（¥250），掌眼手段+1（可验料质）。',
    '将「强光手电」升级为「电子秤+卡尺」（¥1,000），掌眼更精（可验料质）。',
  ]);
});

it('a student of the trade pays seven tenths, and the best tool has no better', () => {
  play({ cash: 560, bg: 'wenbo', tools: { patina: 10, work: 0 } });
  expect([card(0).text.slice(-3), card(0).button.disabled]).toEqual(['已满级', true]);
  card(3).button.click();
  expect([game().cash, game().tools.work]).toEqual([0, 1]);
});
