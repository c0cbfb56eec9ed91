import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { newSeller } from '../src/customers/arrive/seller';
import { STARTER_INTRO_REAL_WORLD } from '../src/customers/arrive/starter.table';
import { freshSession } from '../src/customers/bargain/session';
import type { Customer, NegoSession } from '../src/customers/customer';
import { RUMOR_INTEL } from '../src/customers/late/clues.table';
import { RUMORS } from '../src/economy/rumors.table';
import { ITEM_DB_NONXS } from '../src/items/catalogue/catalogue';
import { makeItem } from '../src/items/make';
import { changeScreen, PHONE } from './browser';
import { comeBack, runningShop } from './running-shop';

const openShop = runningShop();

/** A genuine bowl that wasn't appraised yet. */
const bowl = () => {
  const template = ITEM_DB_NONXS.find(({ cat }) => cat === '瓷器');
  if (!template) throw new Error('No porcelain');
  return makeItem(template, { authentic: true, buy: 1234 });
};

/** A seller who offers a bowl. */
const seller = (who: Partial<Customer> = {}): Customer =>
  newSeller({
    name: '头一位客人',
    sex: 'M',
    portrait: '',
    story: '「祖上传下来的。」',
    arch: '普通客',
    item: bowl(),
    ask: 900,
    psych: 800,
    patience: 90,
    ...who,
  });

/** Opens a game in which a seller offers a bowl, with another one in the warehouse. */
async function enter(touch = false, who: Partial<Customer> = {}, realWorld = false): Promise<Page> {
  const save = {
    realWorld,
    cash: 5000,
    tools: { patina: 1, era: 1 },
    inv: [bowl()],
    customer: seller(who),
  };
  return openShop(save, touch);
}

const readings = (page: Page) => page.locator('.appr-node.good, .appr-node.mid, .appr-node.bad').count();
const actions = (page: Page) => page.locator('.counter-actions button').allTextContents();

it('shows what the tools and the own eye find, and still knows it after a reload', async () => {
  const page = await enter(true);
  expect([await readings(page), await actions(page)]).toEqual([0, ['看店', '送客']]);
  await page.tap('[data-dim=纹饰]');
  expect(await page.textContent('#toast')).toBe('需置办「纹饰图典」方可鉴定纹饰');
  await page.tap('[data-dim=包浆]');
  expect(await readings(page)).toBe(1);
  await page.tap('.deck button');
  expect([await readings(page), await actions(page)]).toEqual([2, ['议价', '看店', '送客']]);
  expect(await page.isDisabled('.deck button')).toBe(true);
  const found = await page.textContent('.appr');
  expect(found).toContain('已验 2/8 维，信息越全估价越准');

  await comeBack(page);
  expect(await page.textContent('#app.started .appr')).toBe(found);
  await page.tap('.counter-actions >> text=送客');
  await page.waitForFunction(() => !document.querySelector('.seller')?.textContent?.includes('头一位客人'));
});

it.each(['普通客', '沈伯年'])('keeps its buttons on the first screen, also when %s comes', async (name) => {
  const story = STARTER_INTRO_REAL_WORLD;
  const special = name === '沈伯年';
  const page = await enter(true, { name, arch: name, special, story }, special);
  await page.tap('.deck button');
  const bottom = (selector: string) => page.$eval(selector, (node) => node.getBoundingClientRect().bottom);
  const edge = await page.$eval('#topbar', (node) => node.getBoundingClientRect().top);
  const scrolled = await page.$eval('#screen-shop', (screen) => screen.scrollTop);
  expect((await bottom('.counter-actions')) + scrolled).toBeLessThanOrEqual(edge);
});

it('folds a story that finds no room in the bargain, and no other', async () => {
  const greeted: NegoSession = {
    ...freshSession(seller()),
    history: [{ speaker: '客人', text: '您说个数。' }],
  };
  const stories = [
    '「祖上传下来的，搬了三回家，碎了一地的碗，就这一只没磕没碰。您给瞧瞧。」',
    '「您看看。」',
  ];
  const [customer, next] = stories.map((story) => seller({ story, negoV183: structuredClone(greeted) }));
  const page = await openShop({ cash: 5000, customer, custHold: [next] }, true);
  // Waits until the dialog was drawn in advance.
  await page.waitForSelector('#negoModal.kept', { state: 'attached' });
  const told = async () => {
    await page.tap('.deck button');
    await page.tap('.counter-actions >> text=议价');
    return page.$$eval('.nego-talk button, .nego-talk p', (lines) => {
      const box = document.querySelector('.nego-talk')?.getBoundingClientRect();
      const inSight = lines.filter((line) => line.getBoundingClientRect().left < (box?.right ?? 0));
      return inSight.map(({ textContent }) => textContent);
    });
  };
  expect(await told()).toEqual([stories[0], '「您说个数。」']);
  await page.tap('#offerPad >> text=送客');
  expect(await told()).toEqual(['「您说个数。」', stories[1]]);
});

it('finds out everything about an item of the warehouse, with the keyboard alone', async () => {
  const page = await enter();
  const press = async (button: string) => {
    await page.focus(button);
    await page.keyboard.press('Enter');
  };
  await press('[data-screen=screen-wh]');
  await press('.wh-row button:has-text("掌眼")');
  expect(await readings(page)).toBe(0);
  await press('text=🏛 送机构鉴定（¥123）');
  expect([await readings(page), await page.textContent('.appr-verdict')]).toEqual([
    8,
    expect.stringContaining('已鉴为真品'),
  ]);
  expect(await page.textContent('.experts')).toContain('尚未结交相关行家，可去人脉结识。');

  await press('[data-screen=__more]');
  await press('.more-item:has-text("人脉")');
  await press('.chip:has-text("陶瓷杂项")');
  await press('.card:has-text("顾窑匠") >> text=结交 ¥700');
  expect(await page.textContent('#fbTitle')).toBe('交情进阶');
  await press('#fbClose');
  await press('[data-screen=screen-wh]');
  await press('.wh-row button:has-text("掌眼")');
  await press('.chip:has-text("顾窑匠")');
  await press('.chip:has-text("题跋")');
  await press('text=✕ 关闭掌眼');
  expect(await page.textContent('.wh-row')).toContain('顾窑匠题跋');
});

it('the blackboard has room for every rumour, on a small phone too', async () => {
  const page = await enter();
  for (const size of [PHONE, { width: 360, height: 640 }]) {
    await changeScreen(page, size);
    const cutOff = await page.evaluate(
      (rumours) => {
        const [board, rumour] = ['.shop-news', '#sfGossipTxt'].map((part) => document.querySelector(part));
        if (!board || !rumour) return ['no board'];
        // Measured with an empty rumour: the board grows with a longer one, and pushes the counter down.
        rumour.textContent = '';
        const edge = board.getBoundingClientRect().bottom - 3;
        return rumours.filter((text) => {
          rumour.textContent = text;
          return rumour.getBoundingClientRect().bottom > edge;
        });
      },
      [...RUMORS, ...RUMOR_INTEL.map(({ text }) => text)],
    );
    expect(cutOff).toEqual([]);
  }
});
