import { isTapTapAvailable, tapTapBridge } from '../host/app';
import { toast } from '../page/toast';

/** Whether the player is logged in to the store platform. */
export function loggedIn(): boolean {
  try {
    return String(tapTapBridge().isLoggedIn?.()) === 'true';
  } catch {
    // If the call fails, the player counts as logged out.
    return false;
  }
}

/** Opens the platform's login; the app reports the result to `onLoginResult`. */
export function login(): void {
  const platform = tapTapBridge();
  if (!platform.login) {
    const refused = window.TapTapBridge && !isTapTapAvailable();
    toast(refused ? '请先同意隐私政策，再登录 TapTap。' : 'TapTap 登录需在安卓 TapTap 客户端 / APK 中体验');
    return;
  }
  try {
    platform.login();
  } catch (error) {
    toast(`TapTap 登录启动失败：${error instanceof Error ? error.message : error}`);
  }
}
