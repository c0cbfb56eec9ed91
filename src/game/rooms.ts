import { apprServices } from '../appraisal/appr-services';
import { openAppr } from '../appraisal/inspection';
import { inMarkets } from '../channels/auction-door';
import { backRooms } from '../channels/back-rooms';
import { fulfillBounty } from '../commissions/commissions';
import { attempt } from '../core/attempt';
import { fillEmptyCounter } from '../customers/arrive/arrival';
import { registerRumorClues } from '../customers/arrive/rumors';
import { HEIRLOOM_RELICS } from '../duel/heirlooms.table';
import { refreshVisitors } from '../economy/week';
import { openNightAuction, openPrivateAuction } from '../elite/door';
import { privAuctionTidy } from '../elite/private-end';
import { incidentRooms, showEvent } from '../events/incidents';
import { showSpecialEvent } from '../events/special';
import { openShopMgrPanel } from '../family/door';
import { relicTables } from '../items/catalogue/relics.table';
import { FW261 } from '../items/fw261';
import { withCachedNetWorth } from '../items/price/net-worth';
import { findInWarehouse } from '../items/stock';
import { atJadeStall } from '../jade/door';
import { openGongpan } from '../jade/tender';
import { enterHall } from '../museum/display';
import { openGalleryHall } from '../museum/hall';
import { jadeWords } from '../museum/jade-words';
import { checkAch, checkGoals } from '../museum/titles';
import { showTourResult } from '../museum/tour-result';
import { UNIQUE_TREASURE_DEFS } from '../museum/treasures.table';
import { canPlayVideos, KXAdsExtra } from '../page/ads';
import { withRenderCache } from '../page/draw';
import { goTo } from '../page/go-to';
import { pendingDialogs } from '../page/pending';
import { progress } from '../record/progress';
import { recordOp } from '../record/record-op';
import { applyDamage, canDamage } from '../restorer/damage';
import { openFieldwork } from '../restorer/door';
import { addRestorerTitles } from '../restorer/titles';
import { inServices } from '../services/door';
import { afterPrisonWeek } from '../story/arrest';
import { checkStory } from '../story/beats';
import { checkEndings } from '../story/endings';
import { checkMilestoneTreasure } from '../story/milestones';
import { MILESTONE_RELICS } from '../story/milestones.table';
import { checkQuests, checkStoryQuests } from '../story/quests';
import { TOMB_RELICS } from '../tomb/relics';
import { warehouseServices } from '../warehouse/wh-services';
import { CRAFTS, JADE_KINDS, STONE_GRADES } from '../workshop/crafts.table';
import { showScreen } from './frame/screens';

/** Connects rooms with higher ones that they can't import: extends their functions and fills their registries. */
export function connectRooms(): void {
  goTo.extend(() => showScreen);
  withRenderCache.extend(() => (drawing) => withCachedNetWorth(drawing));
  openAppr.extend((next) => (id) => {
    const item = findInWarehouse(id);
    if (item) attempt('修补藏品', () => inMarkets.there()?.repairSpecialAppraisalItem(item));
    next(id);
  });
  FW261.open.extend(() => openFieldwork);
  FW261.canDamage.extend(() => canDamage);
  FW261.applyDamage.extend(() => applyDamage);
  refreshVisitors.extend(fillEmptyCounter);
  registerRumorClues();
  enterHall.extend(() => openGalleryHall);
  afterPrisonWeek.extend((next) => () => {
    next();
    privAuctionTidy();
  });
  recordOp.extend((next) => (...operation) => {
    next(...operation);
    checkQuests();
  });

  warehouseServices.register({
    fulfillBounty,
    sellThrough: (channel, id) =>
      inMarkets(({ CHANNEL_BUTTON_ACTIONS }) => CHANNEL_BUTTON_ACTIONS[channel](id)),
  });
  apprServices.register({
    openShopMgrPanel,
    shareAntiqueCard: () => inServices(({ shareAntiqueCard }) => shareAntiqueCard()),
  });
  backRooms.register({ openNightAuction, openPrivateAuction });
  incidentRooms.register({ gongpan: openGongpan, show: true });
  pendingDialogs.register({
    pendingSpecialEvent: showSpecialEvent,
    pendingTourResult: showTourResult,
    pendingEvent: showEvent,
  });
  progress.register({
    goals: checkGoals,
    titles: checkAch,
    story: checkStory,
    endings: checkEndings,
    quests: checkStoryQuests,
    milestones: checkMilestoneTreasure,
  });
  jadeWords.register({ crafts: CRAFTS, grades: STONE_GRADES, kinds: JADE_KINDS });
  relicTables.register({
    treasures: UNIQUE_TREASURE_DEFS,
    heirlooms: HEIRLOOM_RELICS,
    tombs: TOMB_RELICS,
    milestones: MILESTONE_RELICS,
  });
  addRestorerTitles();
  if (canPlayVideos()) {
    KXAdsExtra.gambleExtra = () => atJadeStall(({ gambleExtra }) => gambleExtra());
    KXAdsExtra.gambleReroll = () => atJadeStall(({ gambleReroll }) => gambleReroll());
  }
}
