// Starts the features in their order. `game/rooms.ts` connects them with each other.

import { renderContacts } from './appraisal/ContactsScreen';
import { inMarkets } from './channels/auction-door';
import { inLiveRoom } from './channels/live-door';
import { inStudio } from './channels/show-door';
import { attempt } from './core/attempt';
import { whenInputPauses } from './core/quiet';
import { connectBargaining, prerenderBargain } from './customers/bargain/bargain';
import { loadTexts } from './customers/texts';
import { inDuel, openDoubao } from './duel/door';
import { doubaoLock } from './duel/gate';
import { inTheStreet, openStreetGuide } from './economy/door';
import { inElite } from './elite/door';
import { preloadStreet } from './events/content';
import { inFamily, openWealthModal } from './family/door';
import { startUp } from './game/boot';
import { prerenderCreate } from './game/entrance';
import { startManage } from './game/frame/manage';
import { renderShop } from './game/frame/ShopScreen';
import { prerenderMoreMenu, prerenderScreens, registerEntry, registerScreen } from './game/frame/screens';
import { startFrame } from './game/frame/start';
import { connectRooms } from './game/rooms';
import { startCloud } from './game/saves/cloud';
import { startTestModes } from './game/test-modes';
import { atJadeStall } from './jade/door';
import { preloadStones } from './jade/stones';
import { inMuseum } from './museum/door';
import { openGalleryHall } from './museum/hall';
import { FX } from './page/effects/fx';
import { startPerf } from './page/effects/perf';
import { addFontFaces, loadFirstFonts, loadFonts } from './page/faces';
import { prerenderResult } from './page/feedback';
import type { LatePart } from './page/late';
import { prerender } from './page/prerender';
import { startAudio } from './page/sounds/life';
import { flushSavesOnLeaving } from './record/save';
import { state } from './record/state';
import { inWorkroom, openFieldwork } from './restorer/door';
import { inServices, openSponsorModal } from './services/door';
import { startTapTap } from './services/taptap';
import { stage } from './story/book';
import { loadStory } from './story/door';
import { openGuide } from './story/guide';
import { inTombs } from './tomb/door';
import { prerenderFilter } from './warehouse/FilterDrawer';
import { watchLongPress } from './warehouse/long-press';
import { renderWarehouse } from './warehouse/WarehouseScreen';
import { closeShop, prerenderClosing } from './week/closing';
import { inWorkshop } from './workshop/door';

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
registerEntry('sfRules', openStreetGuide);
registerEntry('moreGuide', openGuide);
registerEntry('moreRestore', openFieldwork);
registerEntry('moreDoubao', openDoubao, doubaoLock);

attempt('议价', connectBargaining);
attempt('仓库长按', watchLongPress);
attempt('商店平台', startTapTap);
attempt('云存档', startCloud);

// What the first week needs is loaded while the player looks at the title page.
window.addEventListener('kx:ready', () => {
  setTimeout(() => loadTexts().catch((error) => console.error('[客人话本]', error)), 500);
  setTimeout(() => loadStory().catch((error) => console.error('[剧情]', error)), 700);
  setTimeout(() => attempt('字体', loadFonts), 1500);
  setTimeout(loadRest, 1500);
});

/** Loads the rest once the player is in the shop: it must not delay what is needed first. */
function loadRest(): void {
  if (!document.querySelector('#app.started')) {
    setTimeout(loadRest, 1000);
    return;
  }
  prerender('negoModal', prerenderBargain, true);
  prerender('fbOverlay', prerenderResult, true);
  prerenderScreens('screen-wh', 'screen-manage');
  prerender('whFilterMask', prerenderFilter);
  prerender('moreBackdrop', prerenderMoreMenu);
  prerender('closeOverlay', prerenderClosing);
  prerender('questOverlay', () => state && stage.renderQuests());
  prerenderScreens('screen-contacts');
  setTimeout(preloadStreet, 500);
  attempt('玉石图片', preloadStones);
  fetchAhead('老街', inTheStreet);
  fetchAhead('赌石', atJadeStall, ({ prepareStall }) =>
    prepareStall(() => prerenderScreens('screen-gamble')),
  );
  fetchAhead('点石成金', inWorkshop, ({ prerenderWorkshop }) => prerenderWorkshop());
  fetchAhead('藏馆', inMuseum, ({ prerenderHall }) => prerenderHall());
  fetchAhead('家族', inFamily);
  fetchAhead('拍卖行', inMarkets, ({ prerenderMarket }) => {
    prerender('screen-black', prerenderMarket);
    prerenderScreens('screen-auction');
  });
  // Locked for most players: for them it is loaded when they tap it.
  if (!doubaoLock())
    fetchAhead('斗宝', inDuel, ({ prerenderLobby }) => prerender('dbOverlay', prerenderLobby, true));
  fetchAhead('直播间', inLiveRoom);
  fetchAhead('鉴宝节目', inStudio);
  fetchAhead('夜场', inElite);
  fetchAhead('修复坊', inWorkroom);
  fetchAhead('平台服务', inServices);
  fetchAhead('古墓', inTombs, ({ prerenderTombs }) => prerenderTombs());
}

let fetched = Promise.resolve();

/** Preloads the lazy-loaded rooms one by one, between taps. After a failure, a tap on the room tries again. */
function fetchAhead<Part>(name: string, room: LatePart<Part>, prepare?: (part: Part) => void): void {
  fetched = fetched
    .then(() => new Promise<void>((rest) => whenInputPauses(rest, 0, Number.POSITIVE_INFINITY)))
    .then(room.load)
    .then(prepare)
    .catch((error) => console.error(`[${name}]`, error));
}

// Last: the title page comes up and the saved game is loaded.
attempt('启动', startUp);
// Load the fonts before rendering a new player's creation page: swapping them later is slow on a phone.
addFontFaces()
  .then(() => (state ? undefined : loadFirstFonts().then(prerenderCreate)))
  .catch((error) => console.error('[字体]', error));
attempt('测试模式', startTestModes);
