import { StudyZone } from '../../appraisal/StudyZone';
import { clueReliability } from '../../appraisal/skill';
import { SKILL_MAX } from '../../appraisal/study';
import { ToolList } from '../../appraisal/ToolList';
import { hasTool, TOOL_LINES } from '../../appraisal/tools';
import { LiveDrawer, liveSummary } from '../../channels/LiveDrawer';
import { inLiveRoom } from '../../channels/live-door';
import { fmtMoney } from '../../core/money';
import { FameZone } from '../../economy/FameZone';
import { decorOwned } from '../../economy/fittings';
import { DECOR, type FittingKey } from '../../economy/fittings.table';
import { LoanDesk } from '../../economy/LoanDesk';
import { PremisesZone } from '../../economy/PremisesZone';
import { REP_MAX } from '../../items/price/standing';
import { TourDrawer, tourSummary } from '../../museum/TourDrawer';
import { game } from '../../record/state';
import { shopLvInfo } from '../../shop/shop';
import { openExpedition } from '../../tomb/door';
import { closeMg, renderManage, zones } from './ManageScreen';
import { registerScreen } from './screens';

/** Registers the management screen and the drawers that every shop has. */
export function startManage(): void {
  zones.register({
    tool: {
      summary: () => {
        const lines = Object.keys(TOOL_LINES);
        return `已置 ${lines.filter(hasTool).length}/${lines.length} 线道具`;
      },
      Content: ToolList,
    },
    shop: {
      summary: () => {
        const fitted = (Object.keys(DECOR) as FittingKey[]).filter((key) => decorOwned(key) > 0).length;
        return `${shopLvInfo().name} · 装修 ${fitted} 项`;
      },
      Content: PremisesZone,
    },
    fame: {
      summary: () => `声望 ${game().rep}/${REP_MAX}${game().guild ? ' · 已捐行会' : ''}`,
      Content: FameZone,
    },
    debt: {
      summary: () => (game().debt > 0 ? `欠 ${fmtMoney(game().debt)}` : '无欠款'),
      Content: LoanDesk,
    },
    study: {
      summary: () => `掌眼 Lv.${game().level}/${SKILL_MAX} · 线索 ${Math.round(clueReliability() * 100)}%`,
      Content: StudyZone,
    },
    live: { summary: liveSummary, Content: LiveDrawer },
    tour: { summary: tourSummary, Content: TourDrawer },
    rgTomb: { summary: () => '十室肉鸽 · 改命局', open: openExpedition },
  });
  registerScreen('screen-manage', renderManage, closeMg);
  registerScreen('screen-live', () => inLiveRoom(({ renderLive }) => renderLive()));
}
