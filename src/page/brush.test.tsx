// @vitest-environment happy-dom
import { render } from 'preact';
import { expect, it } from 'vitest';
import { avoidBrushFontFor } from './brush';

it('prints a whole name when the brush lacks one of its letters', () => {
  avoidBrushFontFor('甗纻');
  render(
    <>
      <h3 class="name">青铜甗</h3>
      <h3>「{'青铜甗'}」</h3>
      <h3>青铜鼎 · 2</h3>
      <small class="cut">青铜甗</small>
      <p>青铜甗</p>
    </>,
    document.body,
  );
  expect([...document.body.children].map(({ className }) => className.trim())).toEqual([
    'name printed',
    'printed',
    '',
    'cut printed',
    '',
  ]);
});
