// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { apprServices } from '../../appraisal/appr-services';
import { setRandom } from '../../core/chance';
import type { Item } from '../../items/item';
import { condition, piece, play } from '../../items/items.fixture';
import { closeFeedbackSilently } from '../../page/feedback';
import type { GameState } from '../../record/state';
import type { Customer } from '../customer';
import { seller } from '../seller.fixture';
import { rehearseBargain, startBargaining } from './bargain';
import { customerInitNegoV183 } from './session';

startBargaining();

const find = <T extends HTMLElement>(selector: string) => document.querySelector<T>(selector);
const button = (text: string) =>
  [...document.querySelectorAll('button')].find(
    (one) => (one.getAttribute('aria-label') ?? one.textContent) === text,
  );
/** The dialog beneath an answer is drawn a frame later. */
const FRAME = 20;
const press = (...texts: string[]) => {
  for (const text of texts) {
    button(text)?.click();
    vi.advanceTimersByTime(FRAME);
  }
};
const type = (...keys: string[]) => {
  for (const key of keys) {
    document.dispatchEvent(new KeyboardEvent('keydown', { key }));
    vi.advanceTimersByTime(FRAME);
  }
};
const shown = () => find<HTMLInputElement>('#offerInput')?.value;
const notice = () => find('#toast')?.textContent;
const open = () => find('#negoModal')?.classList.contains('show');

let save: GameState;
beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = `<div id="toast"></div><div id="negoModal" class="veil"></div>
    <div id="fbOverlay" class="veil"></div><div id="confirmOverlay" class="veil"></div>`;
  save = play({ day: 9, cash: 5000, dayMax: 9, customer: seller('生手客', { ask: 1800, psych: 1000 }) });
  apprServices.openNegoModal?.();
});
afterEach(() => {
  vi.runAllTimers();
  vi.useRealTimers();
  closeFeedbackSilently();
  setRandom();
});

it.each([
  [['千'], '1000'],
  [['万'], '10000'],
  [['7', '千'], '7000'],
  [['0', '7'], '7'],
  [['1', '千', '千'], '1000000'],
  [['5', '0', '⌫'], '5'],
  [['5', '⌫', '⌫'], ''],
  [['5', '清空', '8'], '8'],
])('the pad makes %j into %s', (keys, text) => {
  press(...keys);
  expect(shown()).toBe(text);
});

it.each([
  ['100000000000', '0', '1000000000000', undefined],
  ['100000000000', '1', '100000000000', '报价不能超过万亿'],
  ['1000000000000', '1', '1000000000000', '报价位数太多了'],
  ['1234567890', '千', '1234567890', '再加千位位数太长了'],
  ['123456789', '万', '123456789', '再加万位位数太长了'],
  ['12345678', '万', '123456780000', undefined],
])('%s and then %s shows %s', (typed, key, text, refusal) => {
  press(...typed, key);
  expect(shown()).toBe(text);
  if (refusal) expect(notice()).toBe(refusal);
});

it('is drawn ahead of its first opening, and nothing has begun by that', () => {
  save = play({ day: 9, cash: 5000, customer: seller('生手客', { ask: 1800, psych: 1000 }) });
  find('#negoModal')?.classList.remove('show');
  const before = JSON.stringify(save);
  const luck = vi.fn(() => 0.5);
  setRandom(luck);
  rehearseBargain();
  expect(find('#negoModal')?.textContent).toContain('客人要价¥1,800');
  expect([open(), luck.mock.calls, JSON.stringify(save)]).toEqual([false, [], before]);
});

it('says when the purse is too small, and nothing when there is no offer', () => {
  press('5', '千');
  expect(find('#offerHint')?.textContent).toBe('¥5,000');
  press('0');
  expect(find('#offerHint')?.textContent).toContain('现银不够');
  press('清空');
  expect(find('#offerHint')?.textContent).toBe('');
  press('报价');
  expect(notice()).toBe('请输入整数报价。');
  press('0', '报价');
  expect(notice()).toBe('请输入有效的整数报价。');
});

it.each([
  ['goods in store', 3000, { inv: [piece({ trueValue: 9000 })] }, '先还价，不够去「仓库」出货'],
  ['only a loan', 3000, {}, '借了也得全押在这一件上'],
  ['no use for it', 900, {}, null],
  ['a loan, and a guest', 3000, { special: true }, '账房借得着。可贵客的货也有假的，没看准别借。'],
  [
    'a loan, and the first guest',
    3000,
    { special: true, item: piece({ fixedSell: 3000 }) },
    '去「经营」账房借',
  ],
  [
    'too little for a guest',
    200_000,
    { special: true, ask: 90_000 },
    '¥89,500：眼下凑不齐。好货送「拍卖」攒本钱，这样的贵客还会来。',
  ],
])('tells whoever lacks the money, and has %s, what to do', (_, estHigh, changes, told) => {
  const selfVerdict = { guessReal: true, authTxt: '', estLow: 800, estHigh, rel: 0.6, seenCount: 1 };
  const { inv = [], ask = 1800, ...own }: { inv?: Item[] } & Partial<Customer> = changes;
  play({ cash: 500, customer: seller('生手客', { ask, psych: 1000, selfVerdict, ...own }), inv });
  apprServices.openNegoModal?.();
  const text = find('#negoModal')?.textContent;
  if (told) expect(text).toContain(told);
  else expect(text).not.toContain('还差');
});

it.each([
  [false, 1000, '头一口价多半还能松：先谈，再还价。'],
  [false, 16_000, '高过你的估价：先谈，再还价。'],
  [false, 300, '价低得出奇：这样的几乎都是仿的，送客。'],
  // In the real world nobody sells at half the price.
  [true, 3500, '开口太低，估价也跟着低了：这样的多半是仿的，送客。'],
  [true, 2000, '价低得出奇：这样的几乎都是仿的，送客。'],
])('tells what to think of a price beside the estimate (real world: %s, %s)', (realWorld, ask, told) => {
  const selfVerdict = { guessReal: true, authTxt: '', estLow: 5000, estHigh: 15_000, rel: 0.6, seenCount: 1 };
  play({ realWorld, customer: seller('生手客', { ask, psych: 300, selfVerdict }) });
  apprServices.openNegoModal?.();
  expect(find('.nego-estimate small')?.textContent).toBe(told);
});

it.each([
  [4400, {}, {}, '价在估价里头：能收，长远不亏。'],
  [4600, {}, {}, '价在估价里头，可本钱薄：最多出 ¥4,500，不成就送客。'],
  [5100, {}, {}, '价在估价里头，可本钱不够。'],
  [4600, {}, { day: 2, debt: 0 }, '价在估价里头，可本钱薄：账房能借 ¥5,000，客人等着。'],
  [4600, { fixedSell: 4000 }, {}, '价在估价里头：能收，长远不亏。'],
])('tells what a small purse can stake (%s, %j, %j)', (ask, agreed, changes, told) => {
  const selfVerdict = { guessReal: true, authTxt: '', estLow: 4000, estHigh: 9000, rel: 0.6, seenCount: 1 };
  const customer = seller('守价客', { ask, psych: ask, item: piece(agreed), selfVerdict });
  play({ cash: 5000, debt: 100, customer, ...changes });
  apprServices.openNegoModal?.();
  expect(find('.nego-estimate small')?.textContent).toBe(told);
});

it.each([
  [false, 1400, '价在估价里头：能收，长远不亏。'],
  [false, 1600, '价过了估价的当中：柜上一半要亏，送拍才划算。'],
  [true, 1400, '价在估价里头：能收，十件里九件有点薄利。'],
  [true, 1600, '价过了估价的当中：十件里三四件要亏，赚也薄。'],
])('goes by the middle of the estimate (real world: %s, %s)', (realWorld, ask, told) => {
  const selfVerdict = { guessReal: true, authTxt: '', estLow: 1000, estHigh: 2000, rel: 0.6, seenCount: 1 };
  play({ realWorld, cash: 9000, customer: seller('守价客', { ask, psych: ask, selfVerdict }) });
  apprServices.openNegoModal?.();
  expect(find('.nego-estimate small')?.textContent).toBe(told);
});

it.each([
  ['普通客', 'era_xinfang', '年代看着新，价却对：这样的，十件里九件是真的，能收。'],
  ['普通客', 'era_daodai', '价在估价里头：能收，长远不亏。'],
  ['特殊客', 'era_xinfang', '年代看着新：贵客的货，这样的一半是仿的。'],
  ['特殊客', null, '年代没验：贵客的货也有仿的，就差在这一处。'],
])('weighs the age that was read of a piece (%s, %s)', (arch, read, told) => {
  const selfVerdict = { guessReal: true, authTxt: '', estLow: 1000, estHigh: 2000, rel: 0.6, seenCount: 1 };
  const dims = condition('plain');
  Object.assign(dims.年代 as object, { playerState: read, seen: !!read });
  const customer = seller('守价客', {
    ask: 1500,
    psych: 1500,
    selfVerdict,
    special: arch === '特殊客',
    dims,
  });
  play({ cash: 5000, customer });
  apprServices.openNegoModal?.();
  expect(find('.nego-estimate small')?.textContent).toBe(told);
});

it.each([
  [
    false,
    900,
    null,
    '印说仿，要的却是真品价：几乎都是真的。真的能卖 ¥800 – ¥1,600。',
    '真的 -¥100 ～ ¥700，仿的 -¥8',
  ],
  [
    false,
    900,
    'era_daodai',
    '印说仿，要的却是真品价，年代又到代：几乎都是真的。真的能卖 ¥800 – ¥1,600。',
    '真的 -¥100',
  ],
  [true, 1000, null, '印说仿，要的却是真品价：几乎都是真的。真的能卖 ¥800 – ¥1,600，利薄。', '真的 -¥200'],
  [true, 640, null, '印说仿，要价又偏低：多半真是仿的，送客。', '当仿品算'],
  [
    true,
    560,
    null,
    '要价太低：真品开价少有低过 ¥594 的。十件里八件是仿的，送客。',
    '当仿品算，出货差额约 -¥55',
  ],
  [
    false,
    80,
    'era_daodai',
    '要价太低：真品开价少有低过 ¥92 的。十件里六七件是仿的，送客。',
    '当仿品算，出货差额约 -¥7',
  ],
])(
  'says one thing of a piece that seems to be a fake (real world: %s, asked %s, age %s)',
  (realWorld, ask, read, told, margin) => {
    const selfVerdict = { guessReal: false, authTxt: '', estLow: 5, estHigh: 9, rel: 0.6, seenCount: 1 };
    const ifGenuine = { low: 800, high: 1600 };
    const dims = condition('plain');
    Object.assign(dims.年代 as object, { playerState: read, seen: !!read });
    const customer = seller('普通客', { ask, psych: 150, dims, selfVerdict: { ...selfVerdict, ifGenuine } });
    play({ realWorld, customer });
    apprServices.openNegoModal?.();
    expect(find('.nego-estimate small')?.textContent).toBe(told);
    expect(find('#negoModal')?.textContent).toContain(margin);
    // What he comes down to says nothing of the piece, unless it is next to nothing; only the gain grows.
    Object.assign(customer, { counter: 150 });
    apprServices.openNegoModal?.();
    expect(find('.nego-estimate small')?.textContent).toBe(told.replace('，利薄', ''));
    Object.assign(customer, { counter: 80 });
    apprServices.openNegoModal?.();
    expect(find('.nego-estimate small')?.textContent).toMatch(/送客。$/);
  },
);

it.each([
  [true, null, '传闻引来的，三件里一件是仿的：先谈，价一塌便是局。'],
  [true, 800, '传闻引来的，价没塌：十件里近九件是真的，输得起就收。'],
  [true, 1300, '传闻引来的，不该这么贵：买了多半要亏，送客。'],
  [true, 300, '传闻引来的，价一谈就塌：这样的都是局，送客。'],
  [false, null, '传闻引来的，印说仿，真假各半：先谈，价一塌便是局。'],
  [false, 800, '传闻引来的，价没塌，印却说仿：真假各半。真的能卖 ¥800 – ¥1,600。'],
])('warns of whoever follows a rumour (seems genuine: %s, came down to %s)', (guessReal, counter, told) => {
  const selfVerdict = { guessReal, authTxt: '', estLow: 800, estHigh: 1600, rel: 0.6, seenCount: 1 };
  const ifGenuine = guessReal ? undefined : { low: 800, high: 1600 };
  const customer = seller('行家客', { ask: 900, rumorId: 'A06', selfVerdict: { ...selfVerdict, ifGenuine } });
  play({ cash: 5000, customer });
  customerInitNegoV183(customer).actionUsed = counter ? 'rapport' : '';
  Object.assign(customer, { counter });
  apprServices.openNegoModal?.();
  expect(find('.nego-estimate small')?.textContent).toBe(told);
});

it("says how much of the purse rides on a named guest's doubtful piece", () => {
  const dims = condition('plain');
  Object.assign(dims.年代 as object, { playerState: 'era_houfang', seen: true });
  const selfVerdict = { guessReal: false, authTxt: '', estLow: 5, estHigh: 9, rel: 0.6, seenCount: 1 };
  const ifGenuine = { low: 80_000, high: 130_000 };
  const customer = seller('大藏家', { special: true, ask: 21_000, psych: 9000, dims });
  Object.assign(customer, { selfVerdict: { ...selfVerdict, ifGenuine } });
  play({ cash: 30_000, customer });
  customerInitNegoV183(customer).actionUsed = 'rapport';
  apprServices.openNegoModal?.();
  expect(find('.nego-estimate small')?.textContent).toMatch(/真假各半。.*押上七成本钱，输不起就送客。$/);
});

it('tells what the estimate leaves above the price', () => {
  const selfVerdict = { guessReal: true, authTxt: '', estLow: 1000, estHigh: 2000, rel: 0.6, seenCount: 1 };
  play({ cash: 5000, rep: 100, customer: seller('生手客', { ask: 1800, psych: 1000, selfVerdict }) });
  apprServices.openNegoModal?.();
  expect(find('#negoModal')?.textContent).toContain('按你的鉴定，出货差额约 -¥800 ～ ¥200（未扣经营费用');
});

it('begins a new offer after the counter was drawn anew', () => {
  press('5', '0', '0');
  apprServices.counterDrawn?.();
  press('7');
  expect(shown()).toBe('7');
});

const LAST = '最后一口价：他再摇头就走，接受要价就成交。';

it.each([
  ['the next offer is the last', { patience: 84 }, LAST],
  ['any refusal would end it', { patience: 50, arch: '普通客' }, LAST],
  [
    'a low offer or an old one would end it',
    { patience: 58, arch: '普通客' },
    '别压太狠，也别重报老价：他会当场走人。',
  ],
])('warns the player when %s', (_, changes, warning) => {
  play({ cash: 5000, dayMax: 9, customer: seller('典当客', { ask: 180, psych: 100, ...changes }) });
  apprServices.openNegoModal?.();
  expect(find('#negoModal')?.textContent).not.toContain(warning);
  press('9', '0', '报价');
  for (const place of ['#fbBody', '#negoModal']) expect(find(place)?.textContent).toContain(warning);
});

it.each([
  ['falls by a little', '生手客', { ask: 2025, psych: 2010 }, 1900, /^几乎没松.*较原要价↓ ¥\d+赵/],
  ['stands', '守价客', { ask: 2000, psych: 2000 }, 1900, /^要价没动.*没动赵.*他只有这一个价。$/],
  [
    'rises',
    '捧场客',
    { ask: 1000, psych: 900, patience: 200 },
    800,
    /^他反倒抬了价.*↑ \d+%赵.*后头有人抢着要，越谈价越高。$/,
  ],
  ['is the last', '典当客', { ask: 320, psych: 300 }, 200, new RegExp(`${LAST}$`)],
] as const)('tells of a price that %s no more and no less', (_, arch, prices, offered, told) => {
  play({ cash: 5000, dayMax: 9, customer: seller(arch, prices) });
  apprServices.openNegoModal?.();
  press(...String(offered), '报价');
  expect(find('#fbBody')?.textContent).toMatch(told);
});

it("sets a copyist's own word beside the estimate, in place of the advice for a genuine piece", () => {
  const selfVerdict = { guessReal: true, authTxt: '', estLow: 5000, estHigh: 9000, rel: 0.6, seenCount: 1 };
  play({ cash: 5000, customer: seller('造假客', { sex: 'F', selfVerdict }) });
  apprServices.openNegoModal?.();
  const head = find('.nego-head')?.textContent;
  expect(head).toContain('¥5,000 – ¥9,000');
  expect(head).toMatch(/她说是新做的，你看着像老的/);
  expect(head).not.toContain('长远不亏');
  // In the real world the price tells more than he does.
  const fair = { ...selfVerdict, estLow: 100, estHigh: 300 };
  const customer = seller('造假客', { counter: 150, selfVerdict: fair });
  play({ realWorld: true, cash: 5000, customer });
  customerInitNegoV183(customer).actionUsed = 'rapport';
  apprServices.openNegoModal?.();
  expect(find('.nego-head')?.textContent).toContain('他说是新做的，价却对：这样的，十件里九件是真的');
});

it('asks back before it pays more than he wants', () => {
  press('1', '万', '清空', '1', '9', '0', '0', '报价');
  expect(find('#confirmOverlay')?.textContent).toContain('客人只要 ¥1,800，你出 ¥1,900。');
  expect(save.inv).toHaveLength(0);
  document.getElementById('confirmYes')?.click();
  expect(save.inv).toMatchObject([{ buy: 1900 }]);
});

it('haggles to a deal by keyboard', () => {
  type('9', '0', '0', 'Enter');
  expect(find('#fbBody')?.textContent).toContain('你出的价¥900');
  expect([shown(), open()]).toEqual(['', true]);
  // What lies over the bargain has the keys.
  type('1', '8', '0', '0', 'Enter');
  expect([shown(), save.inv.length]).toEqual(['', 0]);
  press('继续商谈');
  type('1', '0', '0', '1', 'Backspace', '0', 'Enter');
  expect(save).toMatchObject({ cash: 4000, inv: [{ buy: 1000 }] });
  expect(open()).toBe(false);
});

it('never offers the next seller what was typed for the last', () => {
  type('1', '8', '0', '0');
  press('暂时收起商谈');
  expect(shown()).toBe('');
  type('Enter', '5', 'Enter');
  expect([save.cash, shown()]).toEqual([5000, '']);
  apprServices.openNegoModal?.();
  type('2', '0', '0', '0');
  press('送客');
  const next = save.customer;
  type('Enter');
  expect(save).toMatchObject({ customer: next, cash: 5000 });
});

it('leaves Enter to a button that the keyboard went to', () => {
  type('1', '8', '0', '0');
  button('暂时收起商谈')?.focus();
  type('Enter');
  expect(save.cash).toBe(5000);
});

it('takes the price that the dialog shows', () => {
  Object.assign(save.customer ?? {}, { counter: 1200 });
  press('接受要价');
  expect(save.cash).toBe(3800);
});

it('goes on where the bargain was left', () => {
  press('谈交情');
  press('继续商谈', '暂时收起商谈');
  const price = find('.price-tag')?.textContent;
  apprServices.openNegoModal?.();
  expect(find('.price-tag')?.textContent).toBe(price);
  expect(button('谈交情 · 已选')?.disabled && button('当场现结')?.disabled).toBe(true);
});

it('tells how a condition and an offer moved the price, up as well as down', () => {
  setRandom(() => 0.5);
  press('谈交情');
  expect(find('#fbBody')?.textContent).toMatch(/降 41%.*松了些.*他现在要价¥1,063/);
  press('继续商谈');
  // What he asks now stands on the tag alone.
  expect(find('.price-tag')?.textContent).toBe('客人要价¥1,063');
  expect(document.querySelector('.nego-talk .aside')).toBeNull();
  press('1', '0', '0', '报价');
  expect(find('#fbBody')?.textContent).toContain('较上一口');
  press('继续商谈');
  save.customer = seller('赌徒客', { ask: 1800, psych: 1000, mechMeta: { ref: 3000 }, sex: 'F' });
  apprServices.openNegoModal?.();
  press('5', '0', '0', '报价');
  expect(find('#fbTitle')?.textContent).toBe('😾 她有些不悦');
  expect(find('#fbBody')?.textContent).toContain('较原要价↑ 87%');
});

it('ends when the seller walks out, and says why and what his piece was', () => {
  Object.assign(save.customer as Customer, { selfVerdict: { guessReal: false, estLow: 5, estHigh: 9 } });
  press('1', '报价', '继续商谈', '1', '报价', '继续商谈', '1', '报价');
  expect(find('#fbBody')?.textContent).toContain(
    '重复或过低的报价耗尽了耐心。隔壁收下了：刚才那件是真的，能卖 ¥',
  );
  expect([open(), save.dayCustomers, save.customer?.name === '赵木匠']).toEqual([false, 1, false]);
});

it('stays shut while the warehouse is full', () => {
  press('暂时收起商谈');
  save.inv = Array.from({ length: 16 }, () => piece());
  apprServices.openNegoModal?.();
  expect([open(), notice()]).toEqual([false, '仓库满了，先出货腾地方，或去经营页扩容库房']);
});

it('tells of a fixed price, a damage and a piece beyond the purse', () => {
  const damage261 = { name: '口沿磕缺', ratio: 0.5, treated: false, advised: false } as never;
  save.customer = seller('守价客', {
    heavyGuest: true,
    item: piece({ damage261 }),
    selfVerdict: { estLow: 80, estHigh: 300 } as never,
    ask: 6000,
    psych: 6000,
  });
  apprServices.openNegoModal?.();
  const dialog = find('#negoModal')?.textContent ?? '';
  for (const words of [
    '这位卖家明示一口价，接受或放弃即可。',
    '收货后现银 -¥1,000',
    '出货差额约 -¥5,920 ～ -¥5,700',
    '⚠ 器物有伤：口沿磕缺',
    '难得一见的重器',
  ]) {
    expect(dialog).toContain(words);
  }
});

it.each([
  // what he asked, what he came down to, what the tag says, whether it is called beyond the purse
  [4000, null, '客人要价¥4,000', false],
  [4000, 3100, '客人要价¥3,100', false],
  [9000, 6000, '客人要价¥6,000', true],
])('of %s and %s the tag says %s', (ask, counter, tag, dear) => {
  save.customer = seller('生手客', { ask, counter, psych: 1000, heavyGuest: true, story: '「祖上的。」' });
  apprServices.openNegoModal?.();
  expect(find('.price-tag')?.textContent).toBe(tag);
  expect(find('.price-tag')?.classList.contains('dear')).toBe(dear);
  expect(!!find('#negoModalBody')?.textContent?.includes('攒够了再来谈')).toBe(dear);
  expect(find('.nego-talk')?.textContent).toContain('「祖上的。」');
});
