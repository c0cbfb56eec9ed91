// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setRandom } from '../core/chance';
import { newSeller } from '../customers/arrive/seller';
import { customerBuildV183 } from '../customers/arrive/walk-in';
import { habitOf } from '../customers/bargain/quote';
import type { Customer } from '../customers/customer';
import type { Item } from '../items/item';
import { condition, piece, play } from '../items/items.fixture';
import { itemSellPrice } from '../items/price/sell-price';
import { onChange } from '../record/changed';
import { game } from '../record/state';
import { askingHabit, isSuspicious, middleOf } from './estimate';
import { appraiseSelf, appraiseSelfWithProps } from './own-eye';
import { appraiseTool } from './read-tool';
import { apprSession } from './session';
import { selfApprRel } from './skill';
import { TOOL_LINES } from './tools';

document.body.innerHTML = '<div id="toast"></div><div id="shopBody"></div>';
const toasted = () => document.querySelector('#toast')?.textContent;
const drawn = vi.fn();
onChange(drawn);

/** A seller with this object at the counter of a beginner who owns the magnifier. */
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

/** The next draws; the last one goes on. */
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

    // A better tool may look again; the old one is not used any more.
    game().tools.patina = 2;
    appraiseTool('magnifier');
    expect(toasted()).toBe('该方面已升级，请用更高档的版本');
    appraiseTool('patina_lamp');
    expect(dims.包浆?.playerState).toBe('bao_perfect');
  });

  it.each([
    // genuine, true age, draws, age read, era named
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

  it.each([false, true])(
    'tells from where to where most genuine pieces sell, the closer the better the tools (real world: %s)',
    (realWorld) => {
      const save = play({ day: 30, cash: 20_000, rep: 60, market: 0.9, realWorld });
      const widths = [0, 0.5, 1].map((quality) => {
        for (const [line, { tiers }] of Object.entries(TOOL_LINES)) {
          save.tools[line] = Math.max(1, Math.ceil(tiers.length * quality));
        }
        let [pieces, within, width] = [0, 0, 0];
        while (pieces < 400) {
          const customer = customerBuildV183();
          save.customer = customer;
          if (!customer.item.authentic) continue;
          customer.selfRoll258 = 0;
          appraiseSelfWithProps();
          const { estLow = 0, estHigh = 0 } = customer.selfVerdict ?? {};
          const { price } = itemSellPrice(customer.item);
          pieces++;
          if (price >= estLow && price <= estHigh) within++;
          width += estHigh / estLow;
        }
        expect(within / pieces).toBeGreaterThan(0.6);
        return width / pieces;
      });
      expect(widths).toEqual([...widths].sort((a, b) => b - a));
    },
  );

  it('goes by what is claimed and by what was read, never by the truth', () => {
    const estimate = (item: Partial<Item>, luckOfEye: number) => {
      const customer = offer(item);
      luck(luckOfEye);
      appraiseSelf();
      return customer.selfVerdict;
    };
    const { estLow, estHigh } = estimate({ trueValue: 8000 }, 0) ?? {};
    const fake = { authentic: false, trueValue: 0, customerReference: 8000 };
    expect(estimate(fake, 0.9)).toMatchObject({ guessReal: true, estLow, estHigh });
    expect(estimate({ trueValue: 8000, dims: condition('worst') }, 0)).toMatchObject({ estLow, estHigh });
  });

  it('expects faults where less is asked than such a seller asks, and still sees what is too cheap to be true', () => {
    askingHabit.extend(() => habitOf);
    const judge = (ask: number, arch = '普通客') => {
      const customer = offer({ trueValue: 10_000 });
      Object.assign(customer, { ask, arch });
      luck(0);
      appraiseSelf();
      const { selfVerdict } = customer;
      return { middle: selfVerdict ? middleOf(selfVerdict) : 0, suspicious: isSuspicious(customer, ask) };
    };
    const [cheap, fair, dear] = [500, 24_000, 70_000].map((ask) => judge(ask));
    expect(cheap?.middle).toBeLessThan((fair?.middle ?? 0) * 0.7);
    expect(dear?.middle).toBeGreaterThan((fair?.middle ?? 0) * 1.3);
    expect([cheap, fair, dear].map((one) => one?.suspicious)).toEqual([true, false, false]);
    // A layman asks any price; whoever needs the money asks little for the best.
    expect(judge(24_000, '外行客').middle).toBeLessThan((fair?.middle ?? 0) * 0.9);
    expect(judge(24_000, '急售客').middle).toBeGreaterThan((fair?.middle ?? 0) * 1.1);
  });

  it('knows that a named guest brings nothing but the best', () => {
    const customer = offer({ trueValue: 8000 });
    customer.special = true;
    luck(0);
    appraiseSelf();
    const { price } = itemSellPrice(customer.item);
    expect(customer.selfVerdict).toMatchObject({
      estLow: Math.round(price * 0.691),
      estHigh: Math.round(price * 1.309),
    });
  });

  it.each([
    ['a genuine piece taken for a fake', { trueValue: 10_000 }, 0.9, 5, 9],
    ['a fake seen through', { authentic: false, trueValue: 0, genuineValue: 10_000 }, 0, 83, 157],
  ])('estimates %s as a copy', (_name, item, roll, estLow, estHigh) => {
    const customer = offer(item);
    luck(roll);
    appraiseSelf();
    expect(customer.selfVerdict).toMatchObject({
      guessReal: false,
      estLow,
      estHigh,
      rel: 0.62,
      seenCount: 0,
    });
  });

  it.each([
    ['best', false, 1.6],
    ['worst', false, -0.85],
    ['best', true, 2],
    ['worst', true, -0.85],
  ] as const)('lets %s readings move the price only so far (real world: %s)', (place, realWorld, dimMod) => {
    const customer = offer({ dims: condition(place) }, { realWorld });
    for (const entry of Object.values(customer.dims))
      Object.assign(entry, { playerState: entry.trueState, seen: true });
    luck(0);
    appraiseSelf();
    appraiseSelf();
    expect(customer.selfVerdict).toMatchObject({ dimMod, seenCount: 8 });
    expect([toasted(), game().stats.fullAppr]).toEqual(['没有新增鉴定信息，研判结果保持不变', 1]);
  });

  it.each([0, 0.99])('names about the price that is agreed for a piece (roll %s)', (roll) => {
    const customer = offer({ fixedSell: 9000 });
    luck(roll);
    appraiseSelf();
    expect(customer.selfVerdict).toMatchObject({ estLow: 6219, estHigh: 11_781 });
  });

  it.each([
    ['a young shop', 20_000, false],
    ['a rich one', 4e9, false],
    ['one of the real world', 20_000, true],
  ])('never takes a fake for dearer than the real thing in %s', (_name, cash, realWorld) => {
    const save = play({ day: 30, cash, rep: 30, realWorld });
    for (let n = 0; n < 500; n++) {
      const customer = customerBuildV183();
      const { item } = customer;
      save.customer = customer;
      // The eye errs with genuine pieces, and sees through the fakes.
      customer.selfRoll258 = item.authentic ? 0.999 : 0;
      appraiseSelf();
      const genuine = { ...item, authentic: true, trueValue: item.genuineValue };
      expect(customer.selfVerdict?.guessReal).toBe(false);
      expect(customer.selfVerdict?.estHigh).toBeLessThanOrEqual(Math.max(2, itemSellPrice(genuine).price));
    }
  });

  it('may correct a wrong guess as it grows, and never spoils a right one', () => {
    const customer = offer();
    const guess = (level: number) => {
      game().level = level;
      appraiseSelf();
      return customer.selfVerdict?.guessReal;
    };
    luck(0.7, 0.99);
    expect([1, 3, 4, 10].map(guess)).toEqual([false, false, true, true]);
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
