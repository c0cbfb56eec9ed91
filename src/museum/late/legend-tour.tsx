import { random } from '../../core/chance';
import { earn, fmtMoney, pay } from '../../core/money';
import { isRelicDeep } from '../../items/catalogue/relics';
import type { Item } from '../../items/item';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import { showTourEvent, type TourChoice } from './tour-choice';

/** Conditions, price and effect of the legendary tour: a letter offers to make an exhibit far more valuable. */
const LEGEND_TOUR = {
  minDay: 300,
  /** Chance per tour event. */
  chance: 0.05,
  mult: 10,
  /** Shares of the item's value: the fee the player pays, and the cash earned by the appearance. */
  feeRatio: 0.25,
  cashRatio: 0.09,
  needGlobal: true,
} as const;
const MIN_LEGEND_PAYMENT = 10_000;

/** Rolls for the letter and shows it. Returns true if it came; it then replaces the week's tour event. */
export function legendTourTry(): boolean {
  const { tour } = game();
  if (!tour || tour.legendFired) return false;
  const item = legendTourPick();
  if (!item || random() >= LEGEND_TOUR.chance) return false;
  tour.eventTriggered = true;
  tour.legendFired = true;
  showLegendTourEvent(item);
  return true;
}

/** The exhibit that the letter is about: unique treasures before relics, most valuable first. */
export function legendTourPick(): Item | undefined {
  const { day, tour } = game();
  if (!tour || day < LEGEND_TOUR.minDay || (LEGEND_TOUR.needGlobal && tour.type !== 'global'))
    return undefined;
  return tour.items
    .filter((item) => item && !item.legendDone && !item.legendTenfold && (item.unique || isRelicDeep(item)))
    .sort((a, b) => Number(!!b.unique) - Number(!!a.unique) || b.trueValue - a.trueValue)[0];
}

const share = (value: number, ratio: number): number =>
  Math.max(MIN_LEGEND_PAYMENT, Math.round(value * ratio));

export function showLegendTourEvent(item: Item): void {
  const value = Math.max(1, Math.round(item.trueValue || 0));
  const choices = [
    appear(item, share(value, LEGEND_TOUR.cashRatio)),
    enter(item, share(value, LEGEND_TOUR.feeRatio)),
  ];
  showTourEvent(
    `${item.unique ? '👑' : '🌍'} 传奇巡展 · 一封函件`,
    <>
      <p>
        「{game().tour?.route || '海外'}」这一站收了展。管灯的师傅说，闭馆前有位老人，没留姓名，在
        <b>「{item.name}」</b>跟前站了两个钟头，一句话也没说。
      </p>
      <p>
        三天后来了一封挂号信，夹着张支票。落款是那家最有名望的私人艺术基金会，信里写着：想请这件东西，载入《世界美术名录》。
      </p>
      <p>打字机打了满满一页，末尾添着一行钢笔字：「名录只收舍得的人。」</p>
      <p class="boxed">此事只有这一回。</p>
    </>,
    choices,
    '风云散尽，此事已了。',
  );
}

const Muted = ({ text }: { text: string }) => <p class="dim">{text}</p>;

const appear = (item: Item, money: number): TourChoice => ({
  text: `收下这笔 ${fmtMoney(money)} 的出场费`,
  take: () => ({
    tell: () => {
      earn(game(), money);
      item.legendDone = true;
      pushLog('巡展', `「${item.name}」婉拒世界名录，收下出场费 ${fmtMoney(money)}。`);
      return (
        <>
          <p>支票当天就兑了。转过年名录寄到，那一页上写的是别人家的东西。</p>
          <p>入账 {fmtMoney(money)}。</p>
          <Muted text="此事已了。" />
        </>
      );
    },
  }),
});

const enter = (item: Item, fee: number): TourChoice => ({
  text: `自掏 ${fmtMoney(fee)} 打点布展安保`,
  take: () => ({ tell: () => (game().cash < fee ? <TooPoor fee={fee} /> : listed(item, fee)) }),
});

const TooPoor = ({ fee }: { fee: number }) => (
  <>
    <p>你把账房翻了个底朝天，也凑不出这 {fmtMoney(fee)}。</p>
    <p>对方收回了函件，说「等您准备好，我们随时欢迎」。</p>
    <Muted text="本次机会保留。" />
  </>
);

function listed(item: Item, fee: number) {
  pay(game(), fee);
  applyLegendTenfold(item);
  item.legendDone = true;
  pushLog('巡展', `「${item.name}」载入《世界美术名录》，为此支出了 ${fmtMoney(fee)}。`);
  return (
    <>
      <p>钱花在展台、保安、保险和运费上，一张一张都有收据。账面上一分钱没赚。</p>
      <p>名录寄来了。「{item.name}」占着一页，前一页和后一页，都是课本里见过的名字。</p>
      <p>那位老人再没来过。这一趟走得值不值，馆里没人说得上来。</p>
      <Muted text="此事已了。" />
    </>
  );
}

/** Multiplies every value of the item. The player only notices it in the item's price. */
export function applyLegendTenfold(item: Item | null | undefined): number {
  if (!item) return 0;
  const grown = (value: number | undefined) => Math.round((value || 0) * LEGEND_TOUR.mult);
  const before = item.trueValue;
  item.trueValue = grown(before);
  if (item.genuineValue !== undefined) item.genuineValue = grown(item.genuineValue || before);
  for (const field of ['fixedSell', 'specialSellCap', 'fakeValue'] as const) {
    if (item[field]) item[field] = grown(item[field]);
  }
  item.legendTenfold = true;
  return item.trueValue;
}
