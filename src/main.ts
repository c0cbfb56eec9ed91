// Starts the features in their order: the only file that knows them all.

import { renderContacts } from './appraisal/ContactsScreen';
import { inMarkets, loadMarkets } from './channels/auction-door';
import { loadLiveRoom } from './channels/live-door';
import { inStudio, loadStudio } from './channels/show-door';
import { attempt } from './core/attempt';
import { rehearseBargain, startBargaining } from './customers/bargain/bargain';
import { loadTexts } from './customers/texts';
import { loadDuel, openDoubao } from './duel/door';
import { doubaoLock } from './duel/gate';
import { rw257Help } from './economy/street-guide';
import { loadElite } from './elite/door';
import { fetchStreet } from './events/content';
import { loadFamily, openWealthModal } from './family/door';
import { loadWorkroom, openFieldwork } from './fieldwork/door';
import { bootWhenLoaded } from './game/boot';
import { rehearseCreate } from './game/entrance';
import { startManage } from './game/frame/manage';
import { renderShop } from './game/frame/ShopScreen';
import { refreshMoreGate, registerEntry, registerScreen, rehearseScreens } from './game/frame/screens';
import { startFrame } from './game/frame/start';
import { connectRooms } from './game/rooms';
import { startCloud } from './game/saves/cloud';
import { startTestModes } from './game/test-modes';
import { atJadeStall, loadJade } from './jade/door';
import { preloadStones } from './jade/stones';
import { inMuseum, loadMuseum } from './museum/door';
import { openGalleryHall } from './museum/hall';
import { addFaces, loadFaces } from './page/faces';
import { rehearseResult } from './page/feedback';
import { rehearse } from './page/rehearse';
import { FX } from './page/sounds/fx';
import { startAudio } from './page/sounds/life';
import { startPerf } from './page/sounds/perf';
import { flushSavesOnLeaving } from './record/save';
import { state } from './record/state';
import { loadServices, openSponsorModal } from './services/door';
import { startTapTap } from './services/taptap';
import { stage } from './story/book';
import { loadStory } from './story/door';
import { openGuide } from './story/guide';
import { loadTombs } from './tomb/door';
import { rehearseFilter } from './warehouse/FilterDrawer';
import { watchLongPress } from './warehouse/long-press';
import { renderWarehouse } from './warehouse/WarehouseScreen';
import { closeShop, rehearseClosing } from './week/closing';
import { loadWorkshop } from './workshop/door';

attempt('舞台', startFrame);
attempt('离开前存档', flushSavesOnLeaving);
attempt('画面分级', startPerf);
attempt('FX.init 失败', FX.init);
attempt('声音', startAudio);
attempt('各房相通', connectRooms);

registerScreen('screen-shop', renderShop);
registerScreen('screen-wh', renderWarehouse);
registerScreen('screen-gamble', () => atJadeStall(({ renderGamble }) => renderGamble()));
registerScreen('screen-contacts', renderContacts);
attempt('经营', startManage);
registerScreen('screen-auction', () => inMarkets(({ renderAuction }) => renderAuction()));
registerScreen('screen-black', () => inMarkets(({ renderMarket }) => renderMarket()));
registerScreen('screen-show', () => inStudio(({ renderShow }) => renderShow()));
registerScreen('screen-goals', () => inMuseum(({ renderGoals }) => renderGoals()));
registerScreen('screen-codex', () => inMuseum(({ renderCodex }) => renderCodex()));
registerScreen('screen-log', () => inMuseum(({ renderLog }) => renderLog()));
registerEntry('btnNextDay', closeShop);
registerEntry('sfHall', openGalleryHall);
registerEntry('sfFamily', openWealthModal);
registerEntry('btnSponsor', openSponsorModal);
registerEntry('btnQuests', () => stage.openQuestPanel());
registerEntry('sfRules', rw257Help);
registerEntry('moreGuide', openGuide);
registerEntry('moreRestore', openFieldwork);
registerEntry('moreDoubao', openDoubao, doubaoLock);

attempt('议价', startBargaining);
attempt('仓库长按', watchLongPress);
attempt('商店平台', startTapTap);
attempt('云存档', startCloud);

// What the first week needs is loaded while the player looks at the title page.
window.addEventListener('kx:ready', () => {
  if (!state) rehearseCreate();
  setTimeout(() => loadTexts().catch((error) => console.error('[客人话本]', error)), 500);
  setTimeout(() => loadStory().catch((error) => console.error('[剧情]', error)), 700);
  setTimeout(() => attempt('字体', loadFaces), 1500);
  setTimeout(loadRest, 1500);
});

/** The rest comes once he stands at his counter: nobody waits for more than he is about to see. */
function loadRest(): void {
  if (!document.querySelector('#app.started')) {
    setTimeout(loadRest, 1000);
    return;
  }
  rehearse('negoModal', rehearseBargain, true);
  rehearse('fbOverlay', rehearseResult, true);
  rehearseScreens('screen-wh', 'screen-manage');
  rehearse('whFilterMask', rehearseFilter);
  rehearse('moreSheet', refreshMoreGate);
  rehearse('closeOverlay', rehearseClosing);
  rehearse('questOverlay', () => state && stage.renderQuests());
  rehearseScreens('screen-contacts');
  setTimeout(fetchStreet, 500);
  attempt('玉石图片', preloadStones);
  loadMuseum()
    .then(({ rehearseHall }) => rehearseHall())
    .catch((error) => console.error('[藏馆]', error));
  loadFamily().catch((error) => console.error('[家族]', error));
  loadMarkets()
    .then(({ rehearseMarket }) => {
      rehearse('screen-black', rehearseMarket);
      rehearseScreens('screen-auction');
    })
    .catch((error) => console.error('[拍卖行]', error));
  // Few players may enter: to the others it comes when they ask for it.
  if (!doubaoLock())
    loadDuel()
      .then(({ rehearseLobby }) => rehearse('dbOverlay', rehearseLobby, true))
      .catch((error) => console.error('[斗宝]', error));
  loadLiveRoom().catch((error) => console.error('[直播间]', error));
  loadStudio().catch((error) => console.error('[鉴宝节目]', error));
  loadElite().catch((error) => console.error('[夜场]', error));
  loadJade().catch((error) => console.error('[赌石]', error));
  loadWorkshop().catch((error) => console.error('[点石成金]', error));
  loadWorkroom().catch((error) => console.error('[修复坊]', error));
  loadServices().catch((error) => console.error('[平台服务]', error));
  loadTombs().catch((error) => console.error('[古墓]', error));
}

// Last: the title page comes up and the saved game is loaded.
attempt('启动', bootWhenLoaded);
addFaces().catch((error) => console.error('[字体]', error));
attempt('测试模式', startTestModes);
