import { offerToAppraisal } from '../appraisal/appr-services';
import { openAppr } from '../appraisal/inspection';
import { inMarkets } from '../channels/auction-door';
import { backRooms } from '../channels/back-rooms';
import { fulfillBounty } from '../commissions/commissions';
import { attempt } from '../core/attempt';
import { comeWithMore } from '../customers/arrive/arrival';
import { spreadRumors } from '../customers/arrive/rumors';
import { HEIRLOOM_RELICS } from '../duel/heirlooms.table';
import { drawMoreVisitors } from '../economy/week';
import { openNightAuction, openPrivateAuction } from '../elite/door';
import { privAuctionTidy } from '../elite/private-end';
import { leadsTo, showEvent } from '../events/incidents';
import { showSpecialEvent } from '../events/special';
import { openShopMgrPanel } from '../family/door';
import { applyDamage, canDamage } from '../fieldwork/damage';
import { openFieldwork } from '../fieldwork/door';
import { addTitles } from '../fieldwork/titles';
import { relicTables } from '../items/catalogue/relics.table';
import { FW261 } from '../items/fw261';
import { inStock } from '../items/stock';
import { atJadeStall } from '../jade/door';
import { openGongpan } from '../jade/tender';
import { enterHall } from '../museum/display';
import { openGalleryHall } from '../museum/hall';
import { jadeWords } from '../museum/jade-words';
import { checkAch, checkGoals } from '../museum/titles';
import { showTourResult } from '../museum/tour-result';
import { UNIQUE_TREASURE_DEFS } from '../museum/treasures.table';
import { KXAdsExtra, videosThere } from '../page/ads';
import { goTo } from '../page/go-to';
import { registerPending } from '../page/pending';
import { registerCheck } from '../record/progress';
import { recordOp } from '../record/record-op';
import { inServices } from '../services/door';
import { weekPassed } from '../story/arrest';
import { checkStory } from '../story/beats';
import { checkEndings } from '../story/endings';
import { checkMilestoneTreasure } from '../story/milestones';
import { checkQuests, checkStoryQuests } from '../story/quests';
import { TOMB_RELICS } from '../tomb/relics';
import { offerToWarehouse } from '../warehouse/wh-services';
import { CRAFTS, JADE_KINDS, STONE_GRADES } from '../workshop/crafts.table';
import { showScreen } from './frame/screens';

/** Lets each room do what those below it ask for without knowing it. */
export function connectRooms(): void {
  goTo.extend(() => showScreen);
  offerToWarehouse({
    fulfillBounty,
    consignItem: (id) => inMarkets(({ consignItem }) => consignItem(id)),
    fenceItem: (id) => inMarkets(({ fenceItem }) => fenceItem(id)),
  });
  Object.assign(backRooms, { openNightAuction, openPrivateAuction });
  offerToAppraisal({
    openShopMgrPanel,
    shareAntiqueCard: () => inServices(({ shareAntiqueCard }) => shareAntiqueCard()),
  });
  openAppr.extend((next) => (id) => {
    const item = inStock(id);
    if (item) attempt('修补藏品', () => inMarkets.there()?.repairSpecialAppraisalItem(item));
    next(id);
  });
  addTitles();
  FW261.open.extend(() => openFieldwork);
  FW261.canDamage.extend(() => canDamage);
  FW261.applyDamage.extend(() => applyDamage);
  drawMoreVisitors.extend(comeWithMore);
  spreadRumors();
  registerPending('pendingSpecialEvent', showSpecialEvent);
  enterHall.extend(() => openGalleryHall);
  registerPending('pendingTourResult', showTourResult);
  registerCheck('goals', checkGoals);
  registerCheck('titles', checkAch);
  registerPending('pendingEvent', showEvent);
  leadsTo.gongpan = openGongpan;
  leadsTo.show = true;
  if (videosThere()) {
    KXAdsExtra.gambleExtra = () => atJadeStall(({ gambleExtra }) => gambleExtra());
    KXAdsExtra.gambleReroll = () => atJadeStall(({ gambleReroll }) => gambleReroll());
  }
  Object.assign(jadeWords, { crafts: CRAFTS, grades: STONE_GRADES, kinds: JADE_KINDS });
  Object.assign(relicTables.treasures, UNIQUE_TREASURE_DEFS);
  Object.assign(relicTables.heirlooms, HEIRLOOM_RELICS);
  Object.assign(relicTables.tombs, TOMB_RELICS);
  weekPassed.extend((next) => () => {
    next();
    privAuctionTidy();
  });
  registerCheck('story', checkStory);
  registerCheck('endings', checkEndings);
  registerCheck('quests', checkStoryQuests);
  registerCheck('milestones', checkMilestoneTreasure);
  recordOp.extend((next) => (...operation) => {
    next(...operation);
    checkQuests();
  });
}
