import { tapTapBridge } from '../host/app';
import { $, draw } from '../page/draw';
import { Button } from '../page/parts';
import { toast } from '../page/toast';
import './taptap.css';

/** What the store platform offers the game, and where the phone app brings its answers. */
interface Platform {
  isLoggedIn(cb: (yes: boolean) => void): void;
  login(): void;
  initSdk(): void;
  renderTitleBar(): void;
  /** The answer to a login. */
  onLoginResult(ok: boolean, msg?: string): void;
  /** The answer to every cloud-save request; `state/cloud.tsx` puts it here. */
  onCloudResult?(type: string, ok: boolean, msg?: string, data?: string, more?: string): void;
}

declare global {
  interface Window {
    TapTap?: Platform;
  }
}

/** Whether the player is logged in to the store platform. */
export function isLoggedIn(cb: (yes: boolean) => void): void {
  let yes = false;
  try {
    yes = String(tapTapBridge().isLoggedIn?.()) === 'true';
  } catch {
    // Who can't be asked isn't logged in.
  }
  cb(yes);
}

/** Opens the platform's login; the app brings the answer later. */
export function login(): void {
  const platform = tapTapBridge();
  if (!platform.login) {
    toast('TapTap 登录需在安卓 TapTap 客户端 / APK 中体验');
    return;
  }
  try {
    platform.login();
  } catch (error) {
    toast(`TapTap 登录启动失败：${error instanceof Error ? error.message : error}`);
  }
}

/** Starts the platform's part of the app. Only after the player agreed to the privacy policy. */
export const initSdk = (): void => void tapTapBridge().initSdk?.();

/** Shows on the title page whether the player is logged in; without the platform there is nothing to show. */
export function renderTitleBar(): void {
  if (!window.TapTapBridge) return;
  if (!$('ttBar')) {
    const bar = document.createElement('div');
    bar.id = 'ttBar';
    bar.className = 'title-platform';
    document.querySelector('.title-menu')?.prepend(bar);
  }
  isLoggedIn((yes) =>
    draw(
      'ttBar',
      yes ? (
        <span>TapTap 已登录</span>
      ) : (
        <Button kind="lacquer" onClick={login}>
          TapTap 登录
        </Button>
      ),
    ),
  );
}

function onLoginResult(ok: boolean, msg?: string): void {
  toast(ok ? 'TapTap 登录成功' : `TapTap 登录未完成${msg ? `：${msg}` : ''}`);
  renderTitleBar();
}

/** Puts the platform where the phone app looks for it. */
export function startTapTap(): void {
  window.TapTap = { ...window.TapTap, isLoggedIn, login, initSdk, renderTitleBar, onLoginResult };
}
