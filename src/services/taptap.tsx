import { attempt } from '../core/attempt';
import { isTapTapAvailable, tapTapBridge } from '../host/app';
import { submitCodex, submitNetWorth } from '../items/catalogue/codex-board';
import { codexScore } from '../items/catalogue/collection';
import { reportTitle } from '../museum/titles';
import { onMedalEarned } from '../page/ads';
import { $, draw } from '../page/draw';
import { Button } from '../page/parts';
import { toast } from '../page/toast';
import { state } from '../record/state';
import { submitJadeBest } from './boards';
import { forwardToLeaderboards, openRankModal } from './door';
import { loggedIn, login } from './login';
import './taptap.css';

/** The interface to the store platform. The phone app calls the `on…` methods with its responses. */
interface Platform {
  isLoggedIn(cb: (yes: boolean) => void): void;
  login(): void;
  initSdk(): void;
  renderTitleBar(): void;
  /** Reports an earned title to the platform; the response comes to `onAchResult`. */
  unlock(id: string): void;
  onAchResult(id: string, ok: boolean, msg?: string): void;
  openRank(type?: string): void;
  submitNetWorth(score: number): void;
  submitCodex(score: number): void;
  submitJadeBest(): void;
  /** The platform's leaderboard responses. */
  onRankPage(type: string, cursor: string, page: string): void;
  onMyRank(type: string, row: string): void;
  onRankError(type: string, cursor?: string): void;
  /** The result of a login. */
  onLoginResult(ok: boolean, msg?: string): void;
  /** The response to every cloud-save request; set by `game/saves/cloud.tsx`. */
  onCloudResult?(type: string, ok: boolean, msg?: string, data?: string, more?: string): void;
}

declare global {
  interface Window {
    TapTap?: Platform;
  }
}

/** Initialises the platform's SDK. Only call it after the player has agreed to the privacy policy. */
export const initSdk = (): void => void tapTapBridge().initSdk?.();

let synced = false;

/** Reports all earned titles, once per page load: some may have been earned while the platform was unavailable. */
export function syncUnlockedAchToTapTap(): void {
  if (synced || !state) return;
  synced = true;
  for (const [id, earned] of Object.entries(state.ach)) if (earned) unlock(id);
}

const unlock = (id: string): void => void attempt('平台成就', () => reportTitle(id));

function onAchResult(_id: string, ok: boolean, msg?: string): void {
  if (ok !== true && /登录|login/i.test(String(msg ?? ''))) toast('请先登录 TapTap 再同步成就');
}

/** Called when the player is found logged in: sends what the platform may have missed. */
function syncAfterLogin(): void {
  syncUnlockedAchToTapTap();
  if (!state) return;
  const record = state;
  attempt('图鉴榜', () => submitCodex(codexScore(record)));
  attempt('玉作榜', submitJadeBest);
}

/** Shows on the title page whether the player is logged in; does nothing without the platform. */
export function renderTitleBar(): void {
  if (!isTapTapAvailable()) return;
  if (!$('ttBar')) {
    const bar = document.createElement('div');
    bar.id = 'ttBar';
    bar.className = 'title-platform';
    document.querySelector('.title-menu')?.prepend(bar);
  }
  const yes = loggedIn();
  if (yes) syncAfterLogin();
  const { openAchievements } = tapTapBridge();
  draw(
    'ttBar',
    <>
      {yes ? (
        <span>TapTap 已登录</span>
      ) : (
        <Button kind="lacquer" onClick={login}>
          TapTap 登录
        </Button>
      )}
      <Button kind="lacquer" onClick={() => openRankModal('netWorth')}>
        排行榜
      </Button>
      {yes && openAchievements && (
        <Button kind="lacquer" onClick={() => attempt('平台成就', () => tapTapBridge().openAchievements?.())}>
          成就
        </Button>
      )}
    </>,
  );
}

function onLoginResult(ok: boolean, msg?: string): void {
  toast(ok ? 'TapTap 登录成功' : `TapTap 登录未完成${msg ? `：${msg}` : ''}`);
  renderTitleBar();
  forwardToLeaderboards(({ refreshRanks }) => refreshRanks());
}

/** Submits the number of gratitude medals, if the player is logged in. */
function submitGratitude(): void {
  if (loggedIn()) tapTapBridge().submitGratitude?.(state?.gratitudeTotal || 0);
}

/** Registers the interface as `window.TapTap`, where the phone app looks for it. */
export function startTapTap(): void {
  onMedalEarned.extend(() => submitGratitude);
  window.TapTap = {
    ...window.TapTap,
    isLoggedIn: (cb) => cb(loggedIn()),
    login,
    initSdk,
    renderTitleBar,
    onLoginResult,
    unlock,
    onAchResult,
    openRank: openRankModal,
    submitNetWorth,
    submitCodex,
    submitJadeBest,
    onRankPage: (...page) => forwardToLeaderboards(({ onRankPage }) => onRankPage(...page)),
    onMyRank: (...row) => forwardToLeaderboards(({ onMyRank }) => onMyRank(...row)),
    onRankError: (...trouble) => forwardToLeaderboards(({ onRankError }) => onRankError(...trouble)),
  };
}
