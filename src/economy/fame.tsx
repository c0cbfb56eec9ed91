import type { ComponentChildren } from 'preact';
import { fmtMoney, pay } from '../core/money';
import { addFullRep } from '../items/price/standing';
import { partyCostOf, rw257Price } from '../money/realworld';
import { feedbackModal } from '../page/feedback';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { AD_NEED_REP, AD_TIERS } from './advertising.table';
import { ESTATES } from './residences.table';
import { refreshVisitors } from './week';

/** Price of the donation to the antique guild. */
export const guildCost = (): number => rw257Price(300_000);

/** Ends a purchase and shows the result. */
function done(title: string, body: ComponentChildren, label: string): void {
  settled();
  feedbackModal(title, body, label);
}

/** Buys the next advertising tier, which brings more visitors every week from now on. */
export function buyAd(): void {
  const record = game();
  const bought = record.adTier;
  const tier = AD_TIERS[bought];
  if (!tier) {
    toast('广告渠道已全铺开');
    return;
  }
  const need = AD_NEED_REP[bought] ?? 0;
  if (record.rep < need) {
    toast(`名气不够：需声望 ${need}（当前 ${record.rep}），小店招牌撑不起这个渠道`);
    return;
  }
  if (record.cash < tier.price) {
    toast('现金不够');
    return;
  }
  const { name, price, gain } = tier;
  pay(record, price);
  record.adToday = (record.adToday || 0) + gain;
  record.adTier = bought + 1;
  pushLog('名声', `投放「${name}」，客流 +${gain}（已铺 ${bought + 1}/${AD_TIERS.length}）。`);
  refreshVisitors();
  const next = AD_TIERS[bought + 1];
  done(
    `📣 ${name}`,
    <>
      「<b>{record.shop}</b>」通过{name}广而告之，本周客流 <b>+{gain}</b>。
      <br />
      {next ? `下一档：${next.name}（${fmtMoney(next.price)}）。` : '全渠道已铺开，名动一方！'}
    </>,
    '甚好',
  );
}

/** Donates a hall to the antique guild, once, for reputation. */
export function donateGuild(): void {
  const record = game();
  const cost = guildCost();
  if (record.guild) {
    toast('行会已捐建');
    return;
  }
  if (record.cash < cost) {
    toast('现金不够');
    return;
  }
  pay(record, cost);
  record.guild = true;
  addFullRep(record, 15);
  pushLog('名声', '捐建古玩行会会馆，行内人提起你都要竖大拇指（声望+15）。');
  done(
    '🏛 行会落成',
    <>
      你出资 <b>{fmtMoney(cost)}</b> 捐建了古玩行会会馆。行内人提起你都要竖大拇指：声望 <b>+15</b>。
    </>,
    '仗义',
  );
}

/** Holds this week's party: a great collector will visit next week. */
export function hostParty(): void {
  const record = game();
  const price = partyCostOf();
  const refusal =
    (record.partyLastWeek === record.day && '本周已办过雅集') ||
    (record.partyCollector && '已有大藏家预约，请先接待') ||
    (record.cash < price && `举办雅集需 ${fmtMoney(price)}，现金不够`);
  if (refusal) {
    toast(refusal);
    return;
  }
  pay(record, price);
  const week = record.day + 1;
  record.partyLastWeek = record.day;
  record.partyCollector = true;
  record.partyCollectorWeek = week;
  pushLog('名声', `花费 ${fmtMoney(price)} 举办雅集，一位大藏家预约第 ${week} 周携藏登门。`);
  done('🍵 雅集小聚', `一位大藏家已约好第 ${week} 周携藏登门，届时请在店铺接待。`, '知道了');
}

/** Buys the player's next better residence. */
export function buyEstate(): void {
  const record = game();
  const next = ESTATES[record.estate];
  if (!next) {
    toast('已是顶级宅邸');
    return;
  }
  const { lv, name, cost, rep, desc } = next;
  if (record.cash < cost) {
    toast('现金不够');
    return;
  }
  pay(record, cost);
  record.estate = lv;
  addFullRep(record, rep);
  pushLog('名声', `置下${name}（${fmtMoney(cost)}）：${desc}（声望+${rep}）。`);
  done(
    '🏠 置办宅邸',
    <>
      你花 <b>{fmtMoney(cost)}</b> 置下<b>{name}</b>。
      <br />
      {desc}
      <br />
      （声望 +{rep}）
    </>,
    '安家',
  );
}
