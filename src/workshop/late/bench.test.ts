// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setClock } from '../../core/clock';
import { fmtMoney } from '../../core/money';
import { type AdResult, RUVE_ADAPTER } from '../../page/ads';
import { drawOverlays } from '../../page/overlay';
import { desk, showSheet } from './desk';
import { materialOf } from './material';
import { model } from './model';
import { stone } from './stone';
import { draws, hold, video, workshop } from './workshop.fixture';
import { RUVE226 } from './workshop-part';

/** Draws the overlays, then queries the workshop. */
function all<E extends HTMLElement>(selector: string): E[] {
  drawOverlays();
  return [...document.querySelectorAll<E>(`#dsOverlay ${selector}`.trim())];
}
const find = <E extends HTMLElement = HTMLElement>(selector: string): E => all<E>(selector)[0] as E;
const button = (text: string): HTMLButtonElement =>
  all<HTMLButtonElement>('button').filter(({ textContent }) =>
    textContent?.includes(text),
  )[0] as HTMLButtonElement;
const status = () => find('.status').textContent;
const sheet = () => find('.said')?.textContent ?? '';

beforeEach(() => {
  document.body.innerHTML = '<div id="app"></div><div id="toast"></div>';
  vi.useFakeTimers();
  setClock(() => vi.getMockedSystemTime()?.getTime() ?? 0);
});
afterEach(() => {
  setClock();
  vi.useRealTimers();
});

/** The workshop with one uncut stone on its bench. */
function open(changes: Parameters<typeof hold>[1] = {}, save = {}) {
  const record = workshop(save);
  const s = hold(record, changes);
  RUVE226.open();
  return { record, s };
}

describe('a nourishing button', () => {
  const finger = (type: string, at: Partial<PointerEventInit> = {}) =>
    (type === 'pointerdown' ? find('[data-axis="2"]') : window).dispatchEvent(
      new PointerEvent(type, { bubbles: true, cancelable: true, pointerId: 1, ...at }),
    );
  const tapAfter = (detail: number) =>
    find('[data-axis="2"]').dispatchEvent(new MouseEvent('click', { bubbles: true, detail }));

  it('nourishes at once, after 450 ms, then every 140 ms until it is let go; its tap adds nothing', async () => {
    const { s } = open();
    finger('pointerdown');
    finger('pointerdown', { pointerId: 2 });
    const steps = [0, 449, 1, 140, 140].map((ms) => {
      vi.advanceTimersByTime(ms);
      return s.moneyFeeds;
    });
    expect(steps).toEqual([1, 1, 2, 3, 4]);
    finger('pointerup', { pointerId: 2 });
    finger('pointerup');
    tapAfter(1);
    await vi.advanceTimersByTimeAsync(1000);
    expect([s.moneyFeeds, desk.held, status()]).toEqual([4, false, '固脉+0.500 · 本次消耗 ¥309']);
    tapAfter(0);
    expect(status()).toMatch(/^固脉\+0\.500；切垮 \d+\.\d{6}% → \d+\.\d{6}%$/);
  });

  it('stops where nothing more can be done, and says why', () => {
    const { record, s } = open({}, { cash: 700 });
    finger('pointerdown');
    vi.advanceTimersByTime(2000);
    expect([s.moneyFeeds, record.cash, status()]).toEqual([2, 97, '银两不足']);
  });

  it('lets go when a sheet comes up', () => {
    const { s } = open();
    finger('pointerdown');
    showSheet('停', '');
    vi.advanceTimersByTime(2000);
    expect(s.moneyFeeds).toBe(1);
  });
});

describe('a video', () => {
  beforeEach(() => {
    window.AndroidBridge = { showRewardAdFor: () => {} };
  });
  afterEach(() => {
    window.AndroidBridge = undefined;
  });
  let answer: () => Promise<AdResult>;
  RUVE_ADAPTER.showRewardedAd.extend(() => () => answer());

  const askFor = async (result: AdResult | Error) => {
    answer = async () => {
      if (result instanceof Error) throw result;
      return result;
    };
    button('广告逆转一刀').click();
    await vi.advanceTimersByTimeAsync(10);
    return [stone(model())?.status, desk.busy, sheet()];
  };

  it('undoes a cut once it was seen; whatever else comes of it, the workshop goes on', async () => {
    const { record } = open({ status: 'failed' });
    expect(await askFor({ completed: false, reason: 'no-ad-sdk' })).toEqual([
      'failed',
      false,
      expect.stringContaining('网页版无广告'),
    ]);
    const log = vi.spyOn(console, 'error').mockReturnValue();
    expect(await askFor(new Error('bridge'))).toEqual([
      'failed',
      false,
      expect.stringContaining('暂未获得奖励'),
    ]);
    expect(log).toHaveBeenCalledOnce();
    record.rewardIds.push('old');
    expect(await askFor(video('old'))).toEqual([
      'failed',
      false,
      expect.stringContaining('此广告奖励已领取'),
    ]);
    expect(await askFor(video('new'))).toEqual(['raw', false, '']);
  });

  it('is offered only where there are any', () => {
    const offers = () => find('').textContent?.match(/广告/g)?.length ?? 0;
    open({ status: 'failed' });
    expect(offers()).toBeGreaterThan(0);
    window.AndroidBridge = undefined;
    for (const status of ['failed', 'raw'] as const) {
      open({ status });
      expect([offers(), !!button('一刀切') || !!button('接受结果')]).toEqual([0, true]);
    }
  });

  it('pays nothing into another game', async () => {
    open({ status: 'failed' });
    let done = (_: AdResult): void => {};
    answer = () =>
      new Promise((resolve) => {
        done = resolve;
      });
    const late = video('late');
    button('广告逆转一刀').click();
    button('返回赌石').click();
    expect([desk.busy, desk.open]).toEqual([true, true]);
    const { s } = open({ status: 'failed' });
    done(late);
    await vi.advanceTimersByTimeAsync(10);
    expect([s.status, desk.busy]).toEqual(['failed', false]);
  });
});

it('of fifty cuts the player keeps the one that he picks', () => {
  const { s } = open({ status: 'failed', recutFree: true, multicutFree: true });
  button('连切五十刀').click();
  const offered = all('.choice em')[1]?.textContent;
  all('.choice button')[1]?.click();
  expect(fmtMoney(s.material?.value ?? 0)).toBe(offered);
});

it('a cut is the stone’s fate at once; the street speaks when the light has gone in', async () => {
  const { s } = open({}, { day: 9 });
  button('一刀切').click();
  draws(0.99, 0.5);
  button('确认下刀').click();
  expect([s.status, desk.busy]).toEqual(['material', true]);
  // Until the saw is done, the page shows an uncut stone.
  const seen = document.querySelector('#dsOverlay');
  expect([!!seen?.querySelector('.sawing'), seen?.textContent]).toEqual([
    true,
    expect.stringContaining('本次切石概率'),
  ]);
  button('返回赌石').click();
  await vi.advanceTimersByTimeAsync(780);
  expect([desk.busy, sheet()]).toEqual([false, '']);
  await vi.advanceTimersByTimeAsync(3000);
  expect(sheet()).toMatch(/^围观见闻 · .+本刀切得.+这是你在南奇的新纪录！/);
});

describe('before the cut', () => {
  const asked = () => {
    button('一刀切').click();
    return sheet();
  };
  it('the player reads the chances as the cut draws by them, the same on the card and on the sheet', () => {
    open({ baseFail: 0.814 });
    const cells = all('.cells b').map(({ textContent }) => textContent);
    expect(cells).toEqual('81.400% 5.766% 4.929% 3.813% 2.697% 0.9300% 0.2046% 0.0372%'.split(' '));
    expect(asked()).toContain('当前切垮概率 81.400%。');
  });

  it('no chance to fail is told where the cut can’t', () => {
    const { record } = open();
    record.luck = 5;
    RUVE226.open();
    expect(find('.luck').textContent).toMatch(/^已连黑 5 刀 · 本刀转运/);
    expect(asked()).toMatch(/^一刀定成败当前切垮概率 0%。已连黑 5 刀/);
    open({ guaranteedCut: true, revived: true, recutFree: true });
    expect(asked()).toMatch(/^一刀定成败当前切垮概率 0%。广告逆转护持生效.+本石已解锁「无限重切」。/);
  });

  it('the line under a stone is about no other', () => {
    const { record, s } = open({ name: '甲' });
    hold(record, { name: '乙' });
    find('[data-axis="2"]').click();
    expect(status()).toMatch(/^固脉/);
    find('#dsStone').click();
    button(s.name).click();
    expect([record.active, status()]).toEqual([s.id, expect.stringMatching(/^点按一次温养/)]);
  });
});

it('before flawed jade is carved, two ways are open to the player, and one range holds for both', () => {
  const { s } = open({ status: 'material' });
  s.material = { ...materialOf(s, 4), size: 60, base: 1, crack: 1, value: 2_000_000 };
  RUVE226.open();
  button('平安扣').click();
  button('制作平安扣').click();
  expect(sheet()).toMatch(/避癖琢：工费 ¥7,800.+俏色巧雕：工费 ¥6,000.+实收约 ¥200万 ~ ¥598万；/);
});

it('a name is the player’s own text, and is left alone while he composes it', () => {
  const { s } = open({ name: '<b>&"玉' });
  expect(find('h2').textContent).toContain('<b>&"玉');
  button('命名').click();
  const field = find<HTMLInputElement>('#dsName');
  field.value = 'xueliqing de shitou';
  field.dispatchEvent(new InputEvent('input', { bubbles: true, isComposing: true }));
  expect(field.value).toBe('xueliqing de shitou');
  field.value = '雪里青的石头在桌上';
  field.dispatchEvent(new Event('compositionend', { bubbles: true }));
  expect(field.value).toBe('雪里青的石头在桌');
  button('落款').click();
  expect([s.name, sheet()]).toEqual(['雪里青的石头在桌', '']);
});
