// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { $ } from './draw';
import { isShown } from './overlay';
import { showStory, showStoryModal } from './story-modal';

beforeEach(() => {
  document.body.innerHTML = '<div id="storyOverlay"></div>';
});

it('tells a story in paragraphs, and what follows is the last caller’s', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  showStoryModal('甲', '一', '好', first);
  showStoryModal('乙', '第一行\n第二行\n\n**第三**行', undefined, second, 'assets/rw_street.webp');
  expect($('storyTitle')?.textContent).toBe('乙');
  expect($('storyBody')?.innerHTML).toBe('<p>第一行<br>第二行</p><p><b>第三</b>行</p>');
  expect($('storyArt')?.querySelector('img')?.getAttribute('src')).toBe('assets/rw_street.webp');
  $('storyClose')?.click();
  expect(isShown('storyOverlay')).toBe(false);
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
});

it('asks for an answer instead of a tap, and has its button back for the next story', () => {
  showStory({ title: '途中', answers: <button type="button">绕道</button> });
  expect($('storyClose')).toBeNull();
  showStoryModal();
  expect([$('storyTitle'), $('storyClose'), $('storyBody')].map((part) => part?.textContent)).toEqual([
    '剧情',
    '继续',
    '',
  ]);
});
