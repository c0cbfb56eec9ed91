// Starts the features in their order: the only file that knows them all.
import './core/fallbacks';
import { renderContacts } from './appraisal/ContactsScreen';
import { forgeItem } from './appraisal/forging';
import { startCommissions } from './commissions/commissions';
import { guard } from './core/guard';
import { startBargaining } from './customers/bargain';
import { bindRescue } from './economy/RescueDialog';
import { bindStreetGuide } from './economy/street-guide';
import { showSpecialEvent } from './events/special';
import { bootWhenLoaded } from './game/boot';
import { openGuide } from './game/frame/guide';
import { startManage } from './game/frame/manage';
import { renderShop } from './game/frame/ShopScreen';
import { registerEntry, registerScreen } from './game/frame/screens';
import { loadFaces, startShell } from './game/frame/start';
import { startCloud } from './game/saves/cloud';
import { preloadStones } from './jade/stones';
import { registerPending } from './page/pending';
import { FX } from './page/sounds/fx';
import { startAudio } from './page/sounds/life';
import { startPerf } from './page/sounds/perf';
import { flushSavesOnLeaving } from './record/save';
import { startTapTap } from './services/taptap';
import { bindEndings } from './story/ending-screen';
import { startWarehouse } from './warehouse/start';
import { offerToWarehouse } from './warehouse/wh-services';
import { bindClose } from './week/closing';

window.__KX_BOOTED__ = true;

guard('舞台', startShell);
guard('离开前存档', flushSavesOnLeaving);
guard('画面分级', startPerf);
guard('FX.init 失败', FX.init);
guard('声音', startAudio);
guard('店铺', () => registerScreen('screen-shop', renderShop));
guard('议价', startBargaining);
guard('仓库', startWarehouse);
guard('经营', startManage);
guard('人脉', () => registerScreen('screen-contacts', renderContacts));
guard('委托', startCommissions);
guard('造假', () => offerToWarehouse({ forgeItem }));
guard('打烊', bindClose);
guard('江湖救急', bindRescue);
guard('结局', bindEndings);
guard('经营须知', bindStreetGuide);
guard('奇遇', () => registerPending('pendingSpecialEvent', showSpecialEvent));
guard('开店须知', () => registerEntry('moreGuide', openGuide));
guard('商店平台', startTapTap);
guard('云存档', startCloud);

// What will be needed soon is loaded while the player looks at the title page.
window.addEventListener('kx:ready', () => {
  setTimeout(() => {
    guard('字体', loadFaces);
    guard('玉石图片', preloadStones);
  }, 1500);
});

// Last: the title page comes up and the saved game is loaded.
guard('启动', bootWhenLoaded);
