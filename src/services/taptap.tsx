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

/** What the store platform offers the game, and where the phone app brings its answers. */
interface Platform {
  isLoggedIn(cb: (yes: boolean) => void): void;
  login(): void;
  initSdk(): void;
  renderTitleBar(): void;
  /** Tells the platform of an earned title, and the platform's answer. */
  unlock(id: string): void;
  onAchResult(id: string, ok: boolean, msg?: string): void;
  openRank(type?: string): void;
  submitNetWorth(score: number): void;
  submitCodex(score: number): void;
  submitJadeBest(): void;
  /** What the platform says of its boards. */
  onRankPage(type: string, cursor: string, page: string): void;
  onMyRank(type: string, row: string): void;
  onRankError(type: string, cursor?: string): void;
  /** The answer to a login. */
  onLoginResult(ok: boolean, msg?: string): void;
  /** The answer to every cloud-save request; `game/saves/cloud.tsx` puts it here. */
  onCloudResult?(type: string, ok: boolean, msg?: string, data?: string, more?: string): void;
}

declare global {
  interface Window {
    TapTap?: Platform;
  }
}

/** Starts the platform's part of the app. Only after the player agreed to the privacy policy. */
export const initSdk = (): void => void tapTapBridge().initSdk?.();

let synced = false;

/** Once for each start of the page: the platform learns of every title earned while it wasn't there. */
export function syncUnlockedAchToTapTap(): void {
  if (synced || !state) return;
  synced = true;
  for (const [id, earned] of Object.entries(state.ach)) if (earned) unlock(id);
}

const unlock = (id: string): void => void attempt('平台成就', () => reportTitle(id));

function onAchResult(_id: string, ok: boolean, msg?: string): void {
  if (ok !== true && /登录|login/i.test(String(msg ?? ''))) toast('请先登录 TapTap 再同步成就');
}

/** Sends what the platform may have missed: the player was found logged in. */
function syncAfterLogin(): void {
  syncUnlockedAchToTapTap();
  if (!state) return;
  const record = state;
  attempt('图鉴榜', () => submitCodex(codexScore(record)));
  attempt('玉作榜', submitJadeBest);
}

/** Shows on the title page whether the player is logged in; without the platform there is nothing to show. */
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

/** Thanks are counted for everybody who is logged in. */
function submitGratitude(): void {
  if (loggedIn()) tapTapBridge().submitGratitude?.(state?.gratitudeTotal || 0);
}

/** Puts the platform where the phone app looks for it. */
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
