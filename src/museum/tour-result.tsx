import { random } from '../core/chance';
import { earn, fmtMoney } from '../core/money';
import { itemImg } from '../items/catalogue/picture';
import { addFullRep } from '../items/price/standing';
import { isRealWorld } from '../money/realworld';
import { feedbackModal } from '../page/feedback';
import { ResultCard } from '../page/ResultCard';
import { changed } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { save } from '../record/save';
import { game } from '../record/state';
import type { Tour } from './fields';
import { rw257TourIncome } from './tour-money';
import { tourApplyReturn } from './tour-return';

/** The reputation earned by a tour's heat. */
export const fameOfTour = ({ type, heat }: Pick<Tour, 'type' | 'heat'>): number =>
  Math.floor(heat / (type === 'global' ? 30 : 50));

/** Settles a finished tour once: turns its heat into reputation and money, and announces a collector's visit. */
export function showTourResult(): void {
  const record = game();
  const tour = record.pendingTourResult;
  if (!tour) return;
  const { type, route, heat, weeks, items } = tour;
  const fame = fameOfTour(tour);
  const roll = random();
  const income = isRealWorld()
    ? rw257TourIncome(tour, roll)
    : Math.floor(heat * (type === 'global' ? 2500 : 500) * (0.8 + roll * 0.7));
  addFullRep(record, fame);
  earn(record, income);
  tourApplyReturn(tour);

  const { tourMap, tourStats } = record;
  tourMap[route] = true;
  tourStats[type] = (tourStats[type] || 0) + 1;
  tourStats.bestHeat = Math.max(tourStats.bestHeat || 0, heat);
  const took = fmtMoney(income);
  pushLog('巡展', `🎉 「${route}」圆满收官！总热度 ${heat}，声望 +${fame}，门票/周边入账 ${took}。`);
  // An already announced visit keeps its week.
  record.partyCollectorWeek ||= record.day + 1;
  record.partyCollector = true;
  record.pendingTourResult = null;
  save();

  feedbackModal(
    '🎉 巡展圆满收官',
    <>
      <ResultCard
        art={itemImg(items[0])}
        seal="收官"
        sealCls="up"
        name={`「${route}」巡展结束`}
        badge={`历时 ${weeks} 周，总热度突破 ${heat}！`}
        rows={[
          { label: '声望暴涨', value: `+${fame}`, cls: 'up' },
          { label: '门票/周边入账', value: took, cls: 'up' },
        ]}
      />
      <p class="phrases">
        本次参展的 {items.length} 件藏品已获得【巡展焦点】镀金标签，首次巡展归来基础价值提升
        10%，重复巡展不重复镀金。
      </p>
      <p class="phrases">一位在展会上被震撼的神秘大藏家，已经派人送来了拜帖，下周将登门拜访。</p>
    </>,
    '满载而归',
    () => {
      // Checked after closing, so that a title's celebration doesn't cover this dialog.
      progressChecks('titles');
      changed();
    },
  );
}
