// Shows an error page with a retry button if the game doesn't finish starting.

const START_TIMEOUT_MS = 23_000;
const UNKNOWN = '未知错误';

declare global {
  interface Window {
    /** Whether the game's script has begun to run; for debugging from outside. */
    __KX_BOOTED__?: boolean;
    /** Whether the game has started; also sent as the event "kx:ready". */
    __KX_READY__?: boolean;
  }
}

let lastError = '';
let timedOut = false;
let watchdog: ReturnType<typeof setTimeout> | undefined;

function record(message: unknown): void {
  if (window.__KX_READY__) return;
  lastError = String(message || UNKNOWN);
  if (timedOut) kxShowErr(lastError);
}

/** Shows the error page for a failed start. It needs neither a style sheet nor the game's script. */
export function kxShowErr(message: string): void {
  try {
    let line = document.getElementById('kxErrMsg');
    if (!line) {
      const page = document.createElement('div');
      page.id = 'kxBootError';
      page.style.cssText =
        'position:fixed;left:0;top:0;right:0;bottom:0;z-index:9999;display:flex;align-items:center;' +
        'justify-content:center;background:#1a0f0a;color:#f0e2c4;font:16px/1.7 serif;text-align:center';
      const column = document.createElement('div');
      column.style.cssText = 'width:86%;max-width:320px';
      const title = document.createElement('h1');
      title.style.cssText = 'font-size:21px;margin:0 0 12px;color:#e8c578';
      title.textContent = '游戏启动遇到问题';
      line = document.createElement('p');
      line.id = 'kxErrMsg';
      line.style.cssText = 'margin:0 0 20px;word-break:break-all';
      const retry = document.createElement('button');
      retry.style.cssText =
        'width:160px;height:48px;border:0;border-radius:4px;background:#bf2f1d;color:#fff1d8;font:inherit';
      retry.textContent = '重试';
      retry.onclick = startAgain;
      for (const part of [title, line, retry]) column.appendChild(part);
      page.appendChild(column);
      (document.body || document.documentElement).appendChild(page);
    }
    line.textContent = message || UNKNOWN;
  } catch {
    // Nothing is left to show the error with.
  }
}

/** Reloads the page; in the phone app, opens the packaged start page instead, if the build names one. */
function startAgain(): void {
  const packaged = import.meta.env.VITE_START_ADDRESS;
  if (packaged && window.KxSaveStore) location.href = packaged;
  else location.reload();
}

function finish(): void {
  if (!window.__KX_READY__) return;
  clearTimeout(watchdog);
  lastError = '';
  timedOut = false;
  document.getElementById('kxBootError')?.remove();
}

function onError(event: ErrorEvent | Event): void {
  const source = event.target;
  if (source instanceof Element) {
    // A missing image is no reason not to start.
    console.warn('[资源缺失]', source.getAttribute('src') || source.getAttribute('href') || source.tagName);
    return;
  }
  const { message, filename, lineno, error } = event as ErrorEvent;
  console.error('[脚本错误]', message || 'Script error.', filename, lineno, error);
  record(message || 'Script error.');
}

/** Starts watching the start-up. */
export function guardStart(): void {
  window.__KX_BOOTED__ = false;
  window.__KX_READY__ = false;
  window.addEventListener('error', onError, true);
  window.addEventListener('unhandledrejection', ({ reason }) => {
    const message = reason?.message || reason || 'promise rejected';
    console.error('[未处理的 Promise 拒绝]', message);
    record(message);
  });
  window.addEventListener('kx:ready', finish);
  watchdog = setTimeout(() => {
    if (window.__KX_READY__) {
      finish();
      return;
    }
    timedOut = true;
    kxShowErr(lastError || '游戏资源加载超时，请点击重试。');
  }, START_TIMEOUT_MS);
}
