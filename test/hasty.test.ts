import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { condition, piece } from '../src/items/items.fixture';
import { savedGame } from './browser';
import { runningShop } from './running-shop';

const open = runningShop();

/** What two taps in the same place did. */
interface Seen {
  /**
   * Texts of the button tapped first and of the one there afterwards; the save's fields that the second tap changed.
   */
  first: string;
  then: string;
  changed: string[];
}

/** Taps twice in the same place, `gap` ms apart by the events' own timestamps, however slow the machine is. */
const tapTwice = (page: Page, selector: string, gap: number, alsoSame = false): Promise<Seen> =>
  page.evaluate(
    async ([selector, gap, alsoSame]) => {
      const stored = () => {
        window.dispatchEvent(new Event('pagehide'));
        return JSON.parse(localStorage.getItem('kexuan_lanqiao_save_v5') as string);
      };
      const button = [...document.querySelectorAll<HTMLElement>(selector)].pop() as HTMLElement;
      button.scrollIntoView({ block: 'center' });
      const { left, top, width, height } = button.getBoundingClientRect();
      const [clientX, clientY] = [left + width / 2, top + height / 2];
      const tap = (timeStamp: number) => {
        const click = new MouseEvent('click', {
          bubbles: true,
          cancelable: true,
          detail: 1,
          clientX,
          clientY,
        });
        Object.defineProperty(click, 'timeStamp', { value: timeStamp });
        const there = document.elementFromPoint(clientX, clientY);
        there?.dispatchEvent(click);
        return there?.closest('button')?.textContent ?? '';
      };
      const seen = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done, 20)));
      const start = performance.now() * 100;
      const first = tap(start);
      await seen();
      await seen();
      const [before, there] = [stored(), document.elementFromPoint(clientX, clientY)?.closest('button')];
      const then = there?.textContent ?? '';
      // A button with the same text as before is the same one, as a rule.
      if (then === first && !alsoSame) return { first, then, changed: [] };
      tap(start + gap);
      await seen();
      const after = stored();
      // A room that is opened for the first time may add its fields meanwhile.
      const changed = ['cash', 'inv', 'doubao', 'tomb', 'customer'].filter(
        (key) => key in before && JSON.stringify(before[key]) !== JSON.stringify(after[key]),
      );
      return { first, then, changed };
    },
    [selector, gap, alsoSame] as const,
  );

/** Plays on with double taps until `next` returns nothing. Returns all, and those whose second tap changed anything. */
async function goOn(page: Page, next: () => Promise<string | undefined>): Promise<[Seen[], Seen[]]> {
  const all: Seen[] = [];
  for (let taps = 0; taps < 140; taps++) {
    const selector = await next();
    if (!selector) break;
    await page.waitForSelector(selector);
    all.push(await tapTwice(page, selector, taps % 2 ? 350 : 150));
  }
  return [all, all.filter(({ changed }) => changed.length)];
}

it('no second tap pays, signs or gives up anything in a duel', async () => {
  const cats = ['瓷器', '玉器', '字画', '青铜', '家具', '杂项', '文房'];
  const page = await open({
    cash: 90_000_000_000,
    rep: 80,
    doubao: { seenTut: true, lastDay: -1, played: 0, wins: 0, profit: 0, best: 0, last: null, run: null },
    inv: cats.map((cat, i) =>
      piece({ id: `p${i}`, name: `藏品${i}`, cat, trueValue: 1e9, dims: condition('best'), tags: [] }),
    ),
  });
  await page.locator('.tabs button', { hasText: '更多' }).click();
  await page.click('#moreDoubao');
  await page.waitForSelector('#dbOverlay.show .duel');
  for (const text of ['备宝赴局', '配匣', '随行班底', '封匣入席']) {
    await page.locator('#dbOverlay button', { hasText: text }).last().click();
  }
  const [all, harm] = await goOn(page, async () => {
    await page.waitForSelector('#dbOverlay:not([data-moving])');
    const at = await page.getAttribute('.duel', 'class');
    if (at?.includes('at-final')) return undefined;
    if (at?.includes('at-choose')) await page.locator('.duel .d-card:not([disabled])').first().click();
    return '#dbOverlay .btn.primary';
  });
  expect(harm).toEqual([]);
  expect(all.length).toBeGreaterThan(8);
});

it('no second tap pays, signs or gives up anything in a tomb', async () => {
  const page = await open({
    rep: 60,
    cash: 20_000_000,
    tomb: { slot: { version: 4, rgGuideClues1: true } },
  });
  await page.locator('.tabs button', { hasText: '经营' }).click();
  await page.locator('.drawer', { hasText: '组队探墓' }).click();
  await page.waitForSelector('#rgOverlay.show .rg-shell');
  const [all, harm] = await goOn(page, async () => {
    if (await page.locator('.rg-end').count()) return undefined;
    if (await page.locator('#rgSheet .btn.primary').count()) return '#rgSheet .btn.primary';
    const view = await page.getAttribute('.rg-shell', 'data-view');
    if (view === 'route') return '.rg-ways button';
    if (view === 'pick' || view === 'enc') return '.rg-choice';
    await page.waitForSelector('.rg-main:not([disabled])');
    return '.rg-main';
  });
  expect(harm).toEqual([]);
  expect(all.length).toBeGreaterThan(12);
});

/** Taps a button in the first frame in which it is visible, before anybody can have read it; returns its text. */
const tapUnread = (page: Page, text: string): Promise<string> =>
  page.evaluate(
    (text) =>
      new Promise<string>((done) => {
        const look = () => {
          const buttons = [...document.querySelectorAll<HTMLElement>('.show button')];
          const button = buttons.find(({ textContent }) => textContent?.includes(text));
          if (!button?.offsetParent) {
            requestAnimationFrame(look);
            return;
          }
          const click = new MouseEvent('click', { bubbles: true, cancelable: true, detail: 1 });
          Object.defineProperty(click, 'timeStamp', { value: performance.now() });
          button.dispatchEvent(click);
          done(button.textContent ?? '');
        };
        look();
      }),
    text,
  );

const closeWeek = async (page: Page) => {
  await page.click('#btnNextDay');
  await page.click('#closeYes');
};

it.each<[string, string, object, string, (page: Page) => Promise<void>]>([
  [
    'a won game isn’t deleted',
    '重新开局',
    { realWorld: true, cash: 200_000_000 },
    '#endingOverlay',
    closeWeek,
  ],
  ['nobody goes to prison', '认栽 · 入狱', { cash: 90_000, caught: 9 }, '#confirmOverlay', closeWeek],
  [
    'nothing is pawned',
    '当掉「',
    { cash: 10, inv: [piece({ id: 'p', name: '传家碗', trueValue: 5000 })] },
    '#rescueOverlay',
    closeWeek,
  ],
  [
    'no expedition is paid for',
    '备妥，入墓',
    { rep: 60, cash: 20_000_000, tomb: { slot: { version: 4, rgGuideClues1: true } } },
    '#rgOverlay',
    async (page) => {
      await page.locator('.tabs button', { hasText: '经营' }).click();
      await page.locator('.drawer', { hasText: '组队探墓' }).click();
    },
  ],
])('a tap at a page that has just come up: %s', async (_, text, save, overlay, comes) => {
  const page = await open(save);
  const tapped = tapUnread(page, text);
  await comes(page);
  expect(await tapped).toContain(text);
  await page.waitForTimeout(300);
  expect(await page.locator(`${overlay}.show`).count()).toBe(1);
  const { inv, jail, tomb } = await savedGame(page);
  expect([inv.length, !!jail?.active, !!tomb?.slot?.rg]).toEqual(['inv' in save ? 1 : 0, false, false]);
});

it('a second tap on 送客 leaves the next visitor at the counter', async () => {
  const page = await open({ cash: 900, dayMax: 9 });
  const who = async () => (await savedGame(page)).customer.item.id;
  const first = await who();
  const { changed, then } = await tapTwice(page, '.counter-actions button:last-child', 150, true);
  expect([changed, then]).toEqual([[], '送客']);
  expect(await who()).not.toBe(first);
});

it('whoever leaves in haste for a new game takes nothing of the old one along', async () => {
  const page = await open({ cash: 900 });
  // Loads both rooms, so that they open within a few frames the next time.
  await page.click('#screen-shop button:has-text("家族")');
  await page.click('#wealthModal .panel-x');
  await page.click('[data-screen=__more]');
  await page.click('.more-item:has-text("图鉴")');
  await page.waitForSelector('#codexBody .entry');
  await page.click('[data-screen=screen-shop]');
  await page.evaluate(async () => {
    const press = (text: string, place = '') =>
      [...document.querySelectorAll<HTMLElement>(`${place} button`)]
        .find(({ textContent }) => textContent?.includes(text))
        ?.click();
    press('图鉴', '#moreSheet');
    press('家族', '#screen-shop');
    press('退出');
    press('确定', '#confirmOverlay');
    press('开始游戏', '#screen-title');
    press('确定', '#confirmOverlay');
    await new Promise((done) => setTimeout(done, 500));
  });
  await page.click('#btnCreateStart');
  await page.waitForSelector('#storyOverlay.show');
  expect(await page.locator('#wealthModal.show').count()).toBe(0);
});
