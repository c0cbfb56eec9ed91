import { fmtMoney } from '../core/money';
import { CRIT_GRACE } from '../economy/cash-health';
import { fixedAssetValue } from '../items/net-worth';
import type { GameState } from '../record/state';

export interface EndingDef {
  id: string;
  type: 'win' | 'lose';
  title: string;
  cond: (save: GameState) => boolean;
  text: (save: GameState) => string;
}

/** The shop is in danger and its weeks of grace are spent. */
const outOfGrace = ({ critical, grace }: GameState): boolean => critical && grace <= 0;

/** The ends that a game can come to. The first that holds is the one. */
export const ENDINGS: readonly EndingDef[] = [
  {
    id: 'debtcollapse',
    type: 'lose',
    title: '债台高筑',
    cond: (save) => save.debt >= 4500 && outOfGrace(save),
    text: ({ day, debt }) =>
      `第 ${day} 周，下江钱庄的伙计把算盘搁上你的柜台，一笔一笔往下念，念到最后是 ${fmtMoney(debt)}。利滚利滚到这一步，连头一笔借了多少都没人记得了。货架先搬空，招牌后摘下，博古架抬过门槛时磕掉一只角。你把钥匙交出去，才想起当初去借钱，不过是想多进两件好货。`,
  },
  {
    id: 'bankrupt',
    type: 'lose',
    title: '铺面关张',
    cond: (save) => (save.cash < 0 || save.insolventDays >= CRIT_GRACE) && outOfGrace(save),
    text: (save) => {
      const { day, insolventDays, debt, shop } = save;
      const owed = debt > 0 ? `钱庄那头，还挂着 ${fmtMoney(debt)} 的账。` : '';
      const stuck = fixedAssetValue(save) > 0 ? '房契车照锁在抽屉里，急着出手，偏没有一个买主肯接。' : '';
      return `${epitaph(save)}到第 ${day} 周，店租已经拖了 ${Math.max(insolventDays, 2)} 周，房东在门板上贴了招租的红纸，浆糊还没干透。${owed}${stuck}你把「${shop}」的招牌卸下来，拿旧棉被裹好，扛在肩上走出了这条街。身后有人问：掌柜的，还回来不？你没回头，只把招牌往上颠了颠。`;
    },
  },
];

/** What ruined the shop, in one sentence. */
export function epitaph({ stats, caught }: GameState): string {
  if (stats.win < stats.cut * 0.3) return '赌石赌红了眼，一刀刀把本钱切进了水里。';
  if (stats.black > 0 && caught > 0) return '黑市里的便宜货没占到，罚单先来了。';
  if (stats.fakes > stats.buysAuthentic) return '净收些赝品，货砸在手里，周转不灵。';
  return '经营不善，收支难平，渐渐就撑不住了。';
}
