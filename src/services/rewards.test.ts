// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest';
import { setClock } from '../core/clock';
import { newId } from '../core/ids';
import { allGreen } from '../items/condition';
import { play } from '../items/items.fixture';
import { RUVE_ADAPTER } from '../page/ads';
import type { GameState } from '../record/state';
import { state } from '../record/state';
import { blackBrief, briefOf } from './late/brief';
import { onSponsorReward } from './late/gift';
import { sponsorConfirm } from './late/sponsor';
import { migrateLegacyLoan, turnoverClaim } from './late/turnover';

let videos = 0;
let refusal = '';
RUVE_ADAPTER.showRewardedAd.extend(() => async ({ placement }) => {
  videos++;
  return refusal
    ? { completed: false, reason: refusal }
    : { completed: true, rewardId: newId('ad'), owner: state as GameState, placement };
});

beforeEach(() => {
  document.body.innerHTML =
    '<div id="toast"></div><div id="fbOverlay"></div><div id="sponsorOverlay" class="show"></div><div id="kxTurnOverlay"></div>';
  videos = 0;
  refusal = '';
});
const told = () => document.getElementById('toast')?.textContent;

it('thanks a sponsor with a flawless piece, once for each video and only in his own game', async () => {
  const save = play({ cash: 2_000_000, day: 5 });
  await sponsorConfirm();
  const [gift] = save.inv;
  expect(gift).toMatchObject({ authentic: true, known: true, relic: false, source: '赞助答谢' });
  expect([allGreen(gift), gift?.fixedSell]).toEqual([true, undefined]);
  expect(save).toMatchObject({ sponsorToday: 1, sponsorCount: 1, stats: { buys: 1, buysAuthentic: 1 } });

  const result = { completed: true, rewardId: 'x', owner: save, placement: 'sponsor' } as const;
  onSponsorReward(true, result);
  onSponsorReward(true, result);
  onSponsorReward(true, { ...result, rewardId: 'y', placement: 'jail' });
  expect(save.inv).toHaveLength(2);
  const other = play();
  onSponsorReward(true, { ...result, rewardId: 'z' });
  expect([save.inv.length, other.inv.length]).toEqual([2, 0]);
});

it('gives nothing for a video that failed, and asks for none when the warehouse is full', async () => {
  const save = play();
  refusal = 'ad-timeout';
  await sponsorConfirm();
  expect([save.inv.length, told()]).toEqual([0, '广告请求超时，本次未发奖、未扣次数。']);
  save.inv.length = 16;
  await sponsorConfirm();
  expect([videos, told()]).toEqual([1, '请先给仓库留一个空位再领取赞助谢礼']);
});

it('keeps the gift of a real-world game modest, and the next one smaller', async () => {
  const save = play({ realWorld: true, cash: 200_000 });
  await sponsorConfirm();
  await sponsorConfirm();
  const [first, second] = save.inv.map(({ fixedSell = 0 }) => fixedSell);
  expect(first).toBeGreaterThanOrEqual(700);
  expect(first).toBeLessThanOrEqual(1010);
  expect(second).toBeLessThanOrEqual(510);
  expect(save.inv[0]?.auctionCap).toBe(Math.round((first ?? 0) * 1.2));
});

it.each([
  [false, [5000, 15_000, 30_000, 50_000]],
  [true, [200, 600, 1200, 2000]],
])(
  'pays a little more for each video of the day, up to its end (real world: %s)',
  async (realWorld, sums) => {
    setClock(() => Date.parse('1996-03-01T10:00'));
    const save = play({ realWorld });
    for (const sum of sums) {
      await turnoverClaim();
      expect(save.cash).toBe(sum);
    }
    await turnoverClaim();
    expect([save.cash, videos, told()]).toEqual([sums[3], 4, '今日周转已到上限，明天再来']);
    setClock(() => Date.parse('1996-03-02T10:00'));
    await turnoverClaim();
    expect(save.cash).toBe((sums[3] ?? 0) + (sums[0] ?? 0));
    setClock();
  },
);

it('sells one tip sheet a week, which tells the truth about two goods', async () => {
  const good = (name: string, authentic: boolean, trueValue: number, price: number) => ({
    ...{ id: name, authentic, trueValue, price, era: '清', traits: [] },
    type: { name, cat: '瓷器', minV: 1, maxV: 2, era: ['清'] },
  });
  const goods = [good('碗', false, 0, 90), good('瓶', true, 900, 800), good('盘', true, 500, 100)];
  const sheet = briefOf(goods);
  expect(['3 件', '2 件', '「盘」', '「碗」别碰'].filter((words) => !sheet.includes(words))).toEqual([]);
  expect(sheet).not.toContain('瓶');

  const save = play({ day: 7, blackGoods: goods });
  refusal = 'ad-cancelled';
  await blackBrief();
  expect(save.blackBrief).toBeUndefined();
  refusal = '';
  await blackBrief();
  save.blackGoods = [];
  await blackBrief();
  expect([videos, save.blackBrief]).toEqual([2, { week: 7, text: sheet }]);
  save.day = 8;
  await blackBrief();
  expect(videos).toBe(2);
});

it('voids an old pawn loan once, and says so in the journal', () => {
  const save = play({ loan: { amount: 3000 }, log: [] });
  migrateLegacyLoan();
  migrateLegacyLoan();
  expect([save.loan, save.log.length, save.log[0]?.tag]).toEqual([null, 1, '周转']);
});
