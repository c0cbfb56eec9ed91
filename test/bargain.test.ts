import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { seller } from '../src/customers/seller.fixture';
import { piece } from '../src/items/items.fixture';
import { comeBack, runningShop } from './running-shop';

const openShop = runningShop();

const selfVerdict = { guessReal: true, authTxt: '看着像真东西', estLow: 9000, estHigh: 12_000, rel: 0.8 };

/** Opens a game in which a seller asks 6000 for a bowl that the player has already appraised. */
async function enter(touch = false, who: object = {}): Promise<Page> {
  const customer = seller('生手客', { ask: 6000, psych: 3000, item: piece(), selfVerdict, ...who } as object);
  const save = { cash: 5000, customer };
  return openShop(save, touch);
}

const price = (page: Page) => page.textContent('.price-tag b');

it('haggles by touch, goes on after a reload where it stood, and ends in a deal', async () => {
  const page = await enter(true);
  await page.tap('text=议价');
  for (const key of ['2', '千']) await page.tap(`.key >> text=${key}`);
  expect(await page.inputValue('#offerInput')).toBe('2000');
  await page.tap('#negoModal >> text=报价');
  expect(await page.textContent('#fbBody')).toContain('你出的价¥2,000');
  await page.tap('text=继续商谈');
  await page.tap('text=谈交情');
  await page.tap('text=继续商谈');
  const asked = await price(page);

  await comeBack(page);
  await page.tap('text=议价');
  expect(await price(page)).toBe(asked);
  expect(await page.isDisabled('text=当场现结')).toBe(true);
  await page.tap('text=接受要价');
  expect(await page.textContent('#fbBody')).toContain(`成交价${asked}`);
  await page.tap('text=收下了');
  expect(await page.isVisible('#negoModal.show')).toBe(false);
  // A street event may come up after a deal.
  const answer = page.locator('#eventOverlay.show button, #fbOverlay.show #fbClose').last();
  await page.addLocatorHandler(answer, (button) => button.click(), { noWaitAfter: true });
  await page.tap('[data-screen=screen-wh]');
  expect(await page.textContent('.wh-row')).toContain('青花缠枝碗');
});

it('haggles with the keyboard alone, and never with the seller who comes next', async () => {
  const page = await enter();
  const seller = () => page.textContent('.seller');
  const first = await seller();
  await page.focus('.counter-actions button');
  await page.keyboard.press('Enter');
  await page.keyboard.type('3000');
  await page.keyboard.press('Enter');
  expect(await page.textContent('#fbTitle')).toBe('成交结果');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  expect(await page.isVisible('#fbOverlay.show')).toBe(false);
  await expect.poll(seller).not.toBe(first);
  const next = await seller();
  await page.keyboard.type('1000');
  await page.keyboard.press('Enter');
  await expect.poll(() => page.textContent('#hudWorth b')).toBe('¥2,000');
  expect(await seller()).toBe(next);
});

it('shows his last words whole, and his long story when it is opened', async () => {
  const story = '他把包袱搁在柜上，解了半天才解开。'.repeat(6);
  const page = await enter(true, { story });
  await page.tap('text=议价');
  const [talk, words, told] = ['.nego-talk', '.nego-talk .quote', '.nego-talk .story'].map((part) =>
    page.locator(part).first(),
  );
  /** Whether all of an element is visible in the dialogue box. */
  const inSight = async (part = words) => {
    const [box, window] = [await part?.boundingBox(), await talk?.boundingBox()];
    if (!box || !window) return false;
    return box.x < window.x + window.width && box.y + box.height <= window.y + window.height + 1;
  };
  expect([await inSight(words), await inSight(told)]).toEqual([true, false]);
  await page.tap('.nego-talk button');
  expect([await inSight(words), await inSight(told)]).toEqual([true, true]);
  await page.tap('text=谈交情');
  await page.tap('text=继续商谈');
  expect([await inSight(words), await inSight(told)]).toEqual([true, false]);
});
