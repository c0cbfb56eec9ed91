import { expect, it } from 'vitest';
import { proofOf } from '../../appraisal/readings';
import { condition, piece, play } from '../../items/items.fixture';
import { lessonOf } from './hindsight';

/** A piece of plain condition but for its seal and its patina, of which the player has read so much. */
function bought(readings: Record<string, string> = {}, changes = {}) {
  const dims = condition('plain', { 款识: 'kuan_fake', 包浆: 'bao_perfect' });
  for (const [dim, playerState] of Object.entries(readings))
    Object.assign(dims[dim] as object, { playerState, seen: true });
  return piece({ dims, buy: 900, ...changes });
}

/** A seller whose piece the player took for this. */
const judged = (guessReal: boolean, arch = '普通客', special = false) => ({
  arch,
  ask: 1800,
  selfVerdict: { guessReal, authTxt: '', estLow: 1000, estHigh: 2000, rel: 0.7, seenCount: 1 },
  special,
});

it.each([false, true])('tells which reading cost or brought how much (real world: %s)', (realWorld) => {
  play({ realWorld });
  const told = (item = bought(), price = 1300) => lessonOf(judged(true), item, price);
  const sum = (text: string) => Number(text.match(/¥([\d,]+)/)?.[1]?.replace(',', ''));
  expect(told(bought({ 款识: 'kuan_fake' }), 1700)).toMatch(/^包浆没验，其实「宝光内蕴」，多卖 ¥[\d,]+。$/);
  const misled = told(bought({ 包浆: 'bao_perfect', 款识: 'kuan_fine' }));
  expect(misled).toMatch(/^款识看成「款识精到」，其实「款识摹仿」，少卖 ¥[\d,]+。$/);
  // A seal that nobody looked at misled less than one that was praised.
  expect(sum(misled)).toBeGreaterThan(sum(told(bought({ 包浆: 'bao_perfect' }))));
  expect(told(bought({ 包浆: 'bao_perfect', 款识: 'kuan_fake', 年代: 'era_houfang' }))).toBe(
    '给的价比你估的还低。',
  );
  // What it would make with the sum lies beyond the estimate: that explains nothing.
  const narrow = { ...judged(true).selfVerdict, estHigh: 1100 };
  expect(lessonOf({ ...judged(true), selfVerdict: narrow }, bought({ 款识: 'kuan_fine' }), 950)).toBe(
    '款识看成「款识精到」，其实「款识摹仿」，差价多半在这里。',
  );
  // A dear word misleads like a reading does.
  const led = { ...judged(true).selfVerdict, looks: 900 };
  const ledTo = (price: number) =>
    lessonOf({ ...judged(true), selfVerdict: led }, bought({}, { buy: 1200 }), price);
  expect(ledTo(1100)).toBe('要价虚高，把你的估价带高了：光看东西，该估 ¥900 上下。');
  expect(ledTo(700)).toBe('要价虚高，把你的估价带高了。');
  // An agreed price doesn't go by the condition.
  expect(told(bought({}, { fixedSell: 1500, buy: 1100 }))).toBe('给的价在估价的当中以下。');
});

/** The same, of this age, of which the player has read so much. */
const aged = (trueState: string, readings = {}, changes = {}) => {
  const item = bought(readings, changes);
  Object.assign(item.dims?.年代 as object, { trueState, rel: 0.65 });
  return item;
};
const fake = { authentic: false };

it.each([
  ['not looked at', aged('era_xinfang', {}, fake), '年代没验：「年代测定仪」看得出「新仿」。'],
  [
    'misread',
    aged('era_xinfang', { 年代: 'era_daodai' }, fake),
    '年代也看错了：其实「新仿」，看成「到代」，「年代测定仪」准头 65%。',
  ],
  [
    'read and not heeded',
    aged('era_xinfang', { 年代: 'era_xinfang' }, fake),
    '年代「新仿」倒没看错：这样的，十件里有一件是仿的。',
  ],
  ['no help', aged('era_daodai', {}, fake), '年代也认不出：全凭眼力，约 70%。'],
  ['of a genuine piece', aged('era_daodai'), '年代没验：「年代测定仪」看得出「到代」。'],
  ['of a genuine piece no help', aged('era_xinfang'), '年代也认不出：全凭眼力，约 70%。'],
])('names what the age told of a misjudged piece: %s', (_, item, lesson) => {
  play();
  expect(lessonOf(judged(!item.authentic), item, 1500)).toBe(`印看错了。${lesson}`);
});

it('repeats of a doubted piece what its price and its age had told', () => {
  play();
  const { selfVerdict, ...seller } = judged(false);
  const doubted = { ...seller, selfVerdict: { ...selfVerdict, ifGenuine: { low: 1000, high: 2000 } } };
  const told = '印看错了。价倒没骗人：要的是真品价，年代又到代，多半是真的。';
  expect(lessonOf(doubted, aged('era_daodai', { 年代: 'era_daodai' }), 1500)).toBe(told);
});

it('says of a doubted genuine piece at the low end what keeps it there', () => {
  play();
  const { selfVerdict, ...seller } = judged(false);
  const doubted = { ...seller, selfVerdict: { ...selfVerdict, ifGenuine: { low: 1000, high: 5000 } } };
  const told = lessonOf(doubted, bought({ 包浆: 'bao_perfect', 款识: 'kuan_fine' }), 1100);
  expect(told).toMatch(
    /^印看错了，东西是真的。几处都跟估的不一样，最要紧的：款识看成「款识精到」，其实「款识摹仿」，少卖 ¥[\d,]+。$/,
  );
});

it.each([
  [false, 'era_xinfang', '破绽在年代「新仿」，其余七处只说品相。'],
  [false, 'era_daodai', '仿得像「到代」，光看年代会认错。'],
  [true, 'era_daodai', '凭据在年代「到代」，其余七处只说品相。'],
])('the same can be read on its card later (genuine: %s, %s)', (authentic, era, proof) =>
  expect(proofOf(aged(era, {}, { authentic }))).toBe(proof),
);

it.each([
  ['was too cheap', '普通客', /低得出奇的，几乎都是仿的。$/],
  ['was called a copy by its own maker', '造假客', /^卖家明说了是新做的。$/],
])('reminds of a warning when the fake %s', (_, arch, lesson) => {
  play();
  expect(lessonOf(judged(true, arch), aged('era_daodai', {}, { ...fake, buy: 40 }), 1)).toMatch(lesson);
  expect(lessonOf(judged(true, '普通客', true), aged('era_daodai', {}, { ...fake, buy: 40 }), 1)).toBe(
    '印看错了。年代也认不出：全凭眼力，约 70%。',
  );
});

it.each([
  ['a fake that was seen through', false, { ...fake, buy: 1600 }, '给的价过了估价的当中。'],
  [
    'a piece paid too dearly',
    true,
    { buy: 1600 },
    /^给的价过了估价的当中。款识没验，其实「款识摹仿」，少卖 ¥[\d,]+。「款识镜」看得出。$/,
  ],
])('says why money was lost on %s', (_, guessReal, changes, lesson) => {
  play();
  expect(lessonOf(judged(guessReal), bought({}, changes), 1500)).toMatch(lesson);
});

it('tells of a named guest’s copy what its age had looked like', () => {
  play();
  const item = aged('era_houfang', { 年代: 'era_houfang' }, { ...fake, buy: 9000 });
  expect(lessonOf(judged(false, '特殊客', true), item, 6)).toBe(
    '印没看错：贵客的货，年代看着「后仿」的也有仿的，这回碰上了。',
  );
});
