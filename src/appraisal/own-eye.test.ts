// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setRandom } from '../core/chance';
import { newSeller } from '../customers/arrive/seller';
import { customerBuildV183 } from '../customers/arrive/walk-in';
import type { Customer } from '../customers/customer';
import type { Item } from '../items/item';
import { condition, piece, play } from '../items/items.fixture';
import { itemSellPrice } from '../items/price/sell-price';
import { onChange } from '../record/changed';
import { game } from '../record/state';
import type { SelfVerdict } from './fields';
import { appraiseSelf, appraiseSelfWithProps } from './own-eye';
import { appraiseTool } from './read-tool';
import { apprSession } from './session';
import { selfApprRel } from './skill';
import { TOOL_LINES } from './tools';

document.body.innerHTML = '<div id="toast"></div><div id="shopBody"></div>';
const toasted = () => document.querySelector('#toast')?.textContent;
const drawn = vi.fn();
onChange(drawn);

/** Puts a seller with this item at the counter. The player is a beginner who owns the magnifier. */
function offer(item: Partial<Item> = {}, changes: Parameters<typeof play>[0] = {}): Customer {
  const customer = newSeller({
    name: '赵木匠',
    sex: 'M',
    portrait: '',
    story: '',
    arch: '普通客',
    item: piece({ known: false, dims: condition('best'), trueEra: '清', ...item }),
    ask: 10_000,
    psych: 9000,
    patience: 90,
  });
  play({ customer, ...changes });
  return customer;
}

beforeEach(() => {
  drawn.mockClear();
  document.querySelector('#toast')?.replaceChildren();
});
afterEach(() => setRandom());

/** Sets the next random numbers; the last one repeats. */
function luck(...draws: number[]): void {
  setRandom(() => (draws.length > 1 ? (draws.shift() as number) : (draws[0] as number)));
}

describe('a tool', () => {
  it('reads a dimension once, and errs as often as its price says', async () => {
    const { dims } = offer();
    luck(0.51, 0);
    appraiseTool('magnifier');
    expect(dims.包浆).toMatchObject({
      trueState: 'bao_perfect',
      playerState: 'bao_natural',
      seen: true,
      rel: 0.5,
    });
    luck(0.49);
    appraiseTool('magnifier');
    await null;
    expect([dims.包浆?.playerState, drawn.mock.calls.length]).toEqual(['bao_natural', 1]);

    // A better tool may read the dimension again; the old one can't be used any more.
    game().tools.patina = 2;
    appraiseTool('magnifier');
    expect(toasted()).toBe('该方面已升级，请用更高档的版本');
    appraiseTool('patina_lamp');
    expect(dims.包浆?.playerState).toBe('bao_perfect');
  });

  it.each([
    // genuine, true age, random numbers, age read, resulting era
    [true, 'era_daodai', [0], 'era_daodai', '清'],
    [true, 'era_daodai', [0.99, 0.99], 'era_xinfang', '现代'],
    [false, 'era_xinfang', [0.99, 0], 'era_daodai', '清'],
    [false, 'era_xinfang', [0], 'era_xinfang', '现代'],
  ])('dates the object by what it shows (genuine: %s, %s)', (authentic, truth, draws, read, era) => {
    const customer = offer({ authentic, dims: condition('best', { 年代: truth }) }, {});
    game().tools.era = 1;
    luck(...draws);
    appraiseTool('era_basic');
    expect([customer.dims.年代?.playerState, customer.eraDetermined]).toEqual([read, era]);
  });

  it('writes to the object itself, also after a load has parted the two', () => {
    offer();
    const loaded = JSON.parse(JSON.stringify(game().customer)) as Customer;
    game().customer = loaded;
    luck(0);
    appraiseTool('magnifier');
    expect(apprSession()).toBe(loaded);
    expect([loaded.item.dims?.包浆?.seen, loaded.dims.包浆?.seen]).toEqual([true, true]);
  });
});

describe('the own eye', () => {
  it('grows with the level', () => {
    expect([1, 5, 10, 14].map((level) => selfApprRel(level).toFixed(3))).toEqual([
      '0.620',
      '0.760',
      '0.935',
      '0.935',
    ]);
  });

  it.each([
    ['a genuine piece taken for one', {}, [], 0, { guessReal: true, estLow: 6910, estHigh: 13_090 }],
    ['a genuine piece taken for a fake', {}, [], 0.9, { guessReal: false, estLow: 5, estHigh: 9 }],
    [
      'a fake taken for genuine, at what it would be worth',
      { authentic: false, trueValue: 0, customerReference: 8000 },
      [],
      0.9,
      { guessReal: true, estLow: 5528, estHigh: 10_472 },
    ],
    [
      'the same in a fine old skin',
      { authentic: false, trueValue: 0, customerReference: 8000 },
      ['包浆'],
      0.9,
      { guessReal: true, estLow: 7454, estHigh: 13_474, seenCount: 1, rel: 0.624 },
    ],
    [
      'a fake seen through',
      { authentic: false, trueValue: 0, genuineValue: 10_000 },
      [],
      0,
      { guessReal: false, estLow: 83, estHigh: 157 },
    ],
    ['a trifle', { trueValue: 4 }, [], 0, { estLow: 21, estHigh: 39 }],
  ])('estimates %s', (_name, item, read, roll, verdict) => {
    const customer = offer(item);
    for (const dim of read) {
      const entry = customer.dims[dim];
      Object.assign(entry ?? {}, { playerState: entry?.trueState, seen: true });
    }
    luck(roll);
    appraiseSelf();
    expect(customer.selfVerdict).toMatchObject({ rel: 0.62, seenCount: 0, ...verdict });
  });

  it.each([
    ['best', false, 1.6],
    ['worst', false, -0.85],
    ['best', true, 2],
    ['worst', true, -0.85],
  ] as const)(
    'lets %s readings move the estimate only so far (real world: %s)',
    (place, realWorld, dimMod) => {
      const customer = offer({ dims: condition(place) }, { realWorld });
      for (const entry of Object.values(customer.dims))
        Object.assign(entry, { playerState: entry.trueState, seen: true });
      luck(0);
      appraiseSelf();
      appraiseSelf();
      expect(customer.selfVerdict).toMatchObject({ dimMod, seenCount: 8 });
      expect([toasted(), game().stats.fullAppr]).toEqual(['没有新增鉴定信息，研判结果保持不变', 1]);
    },
  );

  it('of a master with the best tools tells what most genuine pieces of the real world sell for', () => {
    const save = play({ day: 30, cash: 20_000, rep: 60, level: 10, realWorld: true });
    for (const [line, { tiers }] of Object.entries(TOOL_LINES)) save.tools[line] = tiers.length;
    let [pieces, within] = [0, 0];
    while (pieces < 400) {
      const customer = customerBuildV183();
      const { item } = customer;
      if (!item.authentic) continue;
      save.customer = customer;
      customer.selfRoll258 = 0;
      appraiseSelfWithProps();
      const { estLow = 0, estHigh = 0 } = customer.selfVerdict ?? {};
      const { price } = itemSellPrice(item);
      pieces++;
      if (price >= estLow && price <= estHigh) within++;
    }
    expect(within / pieces).toBeGreaterThan(0.7);
  });

  /** A judgement from an old save, which has no stored roll. */
  const judged = (correct: boolean): SelfVerdict => {
    const [guessReal, rel] = [correct, 0.62];
    return { guessReal, correct, authTxt: '', estLow: 1, estHigh: 1, rel, seenCount: 0 };
  };
  it.each([
    ['a wrong guess', null, [false, false, true, true]],
    ['an old wrong one', judged(false), [false, false, false, true]],
    ['an old right one', judged(true), [true, true, true, true]],
  ])('may correct %s as it grows, and never spoils a right one', (_name, selfVerdict, guesses) => {
    const customer = offer();
    Object.assign(customer, { selfVerdict, clueUsed: { selfAppr: !!selfVerdict } });
    const guess = (level: number) => {
      game().level = level;
      appraiseSelf();
      return customer.selfVerdict?.guessReal;
    };
    luck(0.7, 0.99);
    expect([1, 3, 4, 10].map(guess)).toEqual(guesses);
  });

  it('takes all tools to hand in one tap, and goes on when one fails', async () => {
    const customer = offer();
    Object.assign(game().tools, { kuan: 1, era: 1 });
    const failed = vi.spyOn(console, 'error').mockReturnValue();
    let draws = 0;
    setRandom(() => {
      if (++draws === 2) throw new Error('手一抖');
      return 0;
    });
    appraiseSelfWithProps();
    expect(failed).toHaveBeenCalledOnce();
    expect(customer.selfVerdict).toMatchObject({ guessReal: true, seenCount: 2 });
    await null;
    expect(drawn).toHaveBeenCalledOnce();
  });

  it('shows what it finds under a passing light, and at once when touched again', async () => {
    const frame = () => new Promise(requestAnimationFrame);
    await frame();
    document.body.insertAdjacentHTML(
      'beforeend',
      `<main class="screen active"><section class="appr">
        <i class="appr-node good" data-dim="包浆"></i><i class="appr-node" data-dim="年代"></i>
      </section></main>`,
    );
    offer();
    const marked = () =>
      [...document.querySelectorAll('.examined, .fresh')].map(({ className }) => className);
    appraiseSelfWithProps();
    await frame();
    expect(marked()).toEqual(['appr examined', 'appr-node good fresh']);
    document.body.dispatchEvent(new Event('pointerdown', { bubbles: true }));
    expect(marked()).toEqual([]);
    document.querySelector('main')?.remove();
  });
});
