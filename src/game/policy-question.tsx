import { render } from 'preact';
import { attempt } from '../core/attempt';
import { GAME_TITLE } from '../core/title';
import { androidBridge } from '../host/app';
import { getConsent, setConsent } from '../host/consent';
import { kxStoreFlush } from '../host/storage';
import { $ } from '../page/draw';
import { hideOverlay, showOverlay } from '../page/overlay';
import { Button, Panel, RichText } from '../page/parts';
import { openPolicy } from './policy';
import './consent.css';

const PROMISE =
  '本游戏为**单机模拟游戏**，游戏进度仅保存在您本机，不会上传服务器；**不点击「赞助」即不会产生任何广告相关收集**。仅在您主动点击「赞助」观看激励视频广告时，第三方广告 SDK（Tosin）才会在您设备上收集相关信息——**点击「同意」不会初始化广告 SDK，也不会产生广告相关收集**，广告 SDK 仅在您后续主动点击「赞助」时才初始化。在手机应用里，同意后会启动应用商店平台 TapTap 的 SDK，用于登录、成就和排行榜；拒绝则不启动。';

const waiting: (() => void)[] = [];

/** Calls `cb` once the player has answered the privacy policy; asks the first time. */
export function ensurePrivacyConsent(cb: () => void): void {
  const question = $('consentOverlay');
  if (getConsent() || !question) {
    cb();
    return;
  }
  if (waiting.push(cb) > 1) return;
  const agree = () => {
    setConsent('granted');
    closeConsentQuestion();
  };
  showOverlay('consentOverlay', () => (
    <Panel
      title="隐私政策提示"
      foot={
        <div class="policy-actions btn-row">
          <Button id="consentDecline" onClick={decline}>
            拒绝并退出
          </Button>
          <Button id="consentAgree" kind="primary" onClick={agree}>
            同意并开始
          </Button>
        </div>
      }
    >
      <div class="consent">
        <p>
          我们非常重视您的个人信息保护。在您开始使用《{GAME_TITLE}》前，请先阅读我们的
          <button type="button" onClick={() => openPolicy()}>
            《隐私政策》
          </button>
          。
        </p>
        <p>
          <RichText text={PROMISE} />
        </p>
      </div>
    </Panel>
  ));
  // Some browsers hide consent dialogs: go on without an answer then. A dialog that is only out of view stays.
  const eye = new IntersectionObserver(() => {
    if (question.getClientRects().length) return;
    eye.disconnect();
    closeConsentQuestion();
  });
  eye.observe(question);
}

function closeConsentQuestion(): void {
  hideOverlay('consentOverlay');
  for (const next of waiting.splice(0)) next();
}

function decline(): void {
  setConsent('declined');
  waiting.length = 0;
  hideOverlay('consentOverlay');
  // Flushes the answer: the app may exit before the delayed write.
  kxStoreFlush();
  const app = androidBridge();
  if (app.exitApp) {
    attempt('退出', () => app.exitApp?.());
    return;
  }
  document.body.textContent = '';
  render(
    <main class="farewell">
      <h1>您已拒绝隐私政策</h1>
      <p>感谢您的使用，下次再见</p>
    </main>,
    document.body,
  );
}
