// @vitest-environment happy-dom
import '../../core/fallbacks';
import { afterEach, expect, it, vi } from 'vitest';
import { ITEM_DB } from '../../items/catalogue/catalogue.table';
import { relicTables } from '../../items/catalogue/relics.table';
import { atAuction, piece, play } from '../../items/items.fixture';
import { viewChanged } from '../../record/changed';
import type { GameState } from '../../record/state';
import { ACH } from '../achievements.table';
import { currentAchievements316 } from '../titles';
import { openHall, renderCodex, renderGoals, renderLog } from './museum-part';

document.body.innerHTML = ['codexBody', 'goalsBody', 'logBody', 'hallOverlay', 'hallDeployMask', 'toast']
  .map((id) => `<div id="${id}"></div>`)
  .join('');
const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
const texts = (selector: string) => all(selector).map(({ textContent }) => textContent);

// Fake timers: content that is rendered over several frames is complete at once, even on a slow machine.
vi.useFakeTimers();
const drawn = () => vi.runAllTimersAsync();

afterEach(() => Object.assign(relicTables, { tombs: {}, milestones: {}, heirlooms: {} }));

it('the catalogue shows the best known pieces first, and says which are gone', async () => {
  const [a, b, c] = ITEM_DB.filter(({ cat }) => cat === '瓷器').map(({ name }) => name) as [
    string,
    string,
    string,
  ];
  play({
    codexFilter: '瓷器',
    ownedPerfect: { [c]: true, [b]: true },
    owned: { [a]: true, [b]: true, [c]: true },
    seen: { [a]: true, [b]: true, [c]: true },
    // Items at the auction house still belong to the player.
    consign: [atAuction(piece({ name: b, type: { ...piece().type, name: b } }))],
  });
  renderCodex();
  // The entries are rendered a frame after the table of contents.
  await drawn();
  expect(texts('.entry h3').slice(0, 3)).toEqual([b, c, a]);
  expect(texts('.entry .entry-tags').slice(0, 3)).toEqual([
    '瓷器 · 八维全绿·鉴赏已解锁',
    '瓷器 · 八维全绿·鉴赏已解锁已不在手',
    '瓷器 · 已收藏',
  ]);
});

it('relics come from every road that is open, each once, and stay veiled until they were met', async () => {
  relicTables.tombs = {
    'rg:夜明珠': { name: '夜明珠', sub: '远征' },
    ling: { name: '夜明珠', sub: '夜里照见三步', era: '汉' },
  };
  relicTables.heirlooms = { shen: { name: '家传砚', desc: '磨了三代人', owner: '沈先生' } };
  play({ codexFilter: 'xs', seen: { 夜明珠: true } });
  renderCodex();
  // The list is rendered over several frames.
  await drawn();
  expect(all('.entry')).toHaveLength(ITEM_DB.filter(({ xs }) => xs).length + 2);
  const known = all('.entry.perfect').map((entry) => entry.querySelector('.grow')?.textContent);
  expect(known).toEqual([
    '夜明珠💎 稀世 · 盗墓 · 镇墓稀宝年代：汉夜里照见三步。七墓镇墓稀宝之一，须三盘连绿方有缘请回。',
  ]);
  expect(document.querySelector('.codex-intro')?.textContent).toContain(
    '盗墓镇墓 1 件、里程碑达成 0 件、斗宝传家宝 1 件',
  );
});

it('the journal turns back week by week, and shows what was written as it was typed', async () => {
  const line = (day: number | undefined, text: string) =>
    ({ tag: '收购', text, day }) as GameState['log'][number];
  play({
    day: 9,
    log: [line(undefined, '旧事'), line(7, '七'), line(9, '先'), line(8, '八'), line(9, '<b>后</b>')],
  });
  renderLog();
  expect(texts('.week b')).toEqual(['📅 本周 · 第 9 周', '📅 第 8 周', '📅 第 7 周', '📅 更早的记录']);
  expect(texts('.week p')).toEqual([]);
  all('.week button')[0]?.click();
  await drawn();
  expect(texts('.week p')).toEqual(['收购<b>后</b>', '收购先']);
});

it('an omen shows nothing of itself before it comes, and its code afterwards', async () => {
  const titles = currentAchievements316().length;
  const legacy = { id: 'old', name: '旧称号', desc: '当年', check: () => false, legacy316: true };
  ACH.push(legacy);
  play({ ach: { tj_fuxi: true, old: true }, goalsDone: 11 });
  renderGoals();
  await drawn();
  expect(all('.title-tablet')).toHaveLength(titles + 1);
  const page = document.getElementById('goalsBody')?.textContent;
  expect(page).toContain('GESRJNF5SSEA');
  expect(page).not.toMatch(/轩辕|XKHB5JJ3C4RX/);
  expect(page).toContain('博物馆已建成');
  expect(page).toContain(`（已解锁 1 / ${titles}）`);
  expect(page).toContain('当年 · 历史荣誉保留');
  ACH.splice(ACH.indexOf(legacy), 1);
});

it('a pedestal takes down the piece that stands on it, and shows every change of it', async () => {
  const pieces = ['甲', '乙', '丙'].map((name) => piece({ name }));
  const save = play({ shopLv: 5, gallery: { items: pieces, throneId: pieces[1]?.id ?? null } });
  const stands = () => texts('.hall-case:not(.free) .hall-plate b');
  openHall();
  expect(stands()).toEqual(['乙', '甲', '丙']);
  Object.assign(pieces[0] as object, { name: '<i>甲</i>', tourGilded: true });
  viewChanged();
  await drawn();
  expect([stands(), texts('.hall-been')]).toEqual([['乙', '<i>甲</i>', '丙'], ['巡']]);
  all('.hall-rank .hall-case')[1]?.click();
  all('.hall-seat .hall-case')[0]?.click();
  await drawn();
  expect([stands(), save.gallery.throneId, save.inv.map(({ name }) => name)]).toEqual([
    ['<i>甲</i>'],
    null,
    ['丙', '乙'],
  ]);
  expect(texts('.hall-seat .hall-plate')).toEqual(['镇馆尊位点击布展']);
});
