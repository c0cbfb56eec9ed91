// @vitest-environment happy-dom
import { render } from 'preact';
import { expect, it } from 'vitest';
import type { Item } from '../items/item';
import { piece, play } from '../items/items.fixture';
import type { GameState } from '../record/state';
import { WarehouseRow } from './WarehouseRow';

const RAIDS = { event: { name: '严打文物走私', desc: '', fx: {} } };

it.each<[what: string, item: Partial<Item>, value: number, warning?: string, save?: Partial<GameState>]>([
  ['a known fake', { authentic: false }, 30, '卖出约 6% 被查：没收，罚 ¥500，记案底'],
  [
    'a forgery',
    { authentic: false, forged: true },
    10_000,
    '卖出约 23% 被查：没收，罚 ¥2,017，记案底；销赃约 4%，价约打八折',
  ],
  ['goods of unclear origin in a week of raids', { risky: true }, 900, '正在严打：销赃约 5% 被查没', RAIDS],
  ['the same in any other week', { risky: true }, 900],
  ['a fake that nobody knows', { authentic: false, known: false }, 900],
])('tells before the sale what may become of %s', (_, changes, value, warning, save) => {
  play({ cash: 100_000, ...save });
  const page = document.createElement('div');
  render(<WarehouseRow item={piece(changes)} value={value} />, page);
  expect(page.querySelector('p.bad')?.textContent).toBe(warning);
});
