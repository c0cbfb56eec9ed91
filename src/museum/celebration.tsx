import { attempt } from '../core/attempt';
import { afterFrame } from '../core/quiet';
import { copyText } from '../host/clipboard';
import { $ } from '../page/draw';
import { vibe } from '../page/effects/feel';
import { FX } from '../page/effects/fx';
import { PERF } from '../page/effects/perf';
import { clearIngotRain, ingotRain } from '../page/ingot-rain';
import { hideOverlay, isShown, overlayInFront, showOverlay } from '../page/overlay';
import { Button, ButtonRow } from '../page/parts';
import { ignoreEarlyTaps } from '../page/second-tap';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { openRedeem } from './redeem';
import './celebration.css';

/** A title, goal or completed set to celebrate. */
export interface UnlockNotice {
  type: 'ach' | 'goal';
  name: string;
  desc: string;
  rare?: 'common' | 'rare' | 'legend';
  /** The line above the medal, and the progress line. */
  kicker?: string;
  prog?: string;
  /** The redeem code of a treasure that an omen grants. */
  code?: string;
}

const RARITY = { common: '普通成就', rare: '稀有成就', legend: '传说成就' };
const NOTICE_SHOWN_MS = 8500;
const PAUSE = 220;

let waiting: UnlockNotice[] = [];
let busy = false;
let closing: ReturnType<typeof setTimeout> | undefined;

/** The redeem code in the current pop-up. */
let _lastTianjiCode = '';

/** Queues a celebration. Waits two frames, so that a dialog about the same event is drawn first, beneath it. */
export function queueUnlock(notice: UnlockNotice): void {
  waiting.push(notice);
  afterFrame(() => afterFrame(pumpAch));
}

/** Shows the next celebration, unless one is open. */
export function pumpAch(): void {
  if (busy) return;
  const overlay = $('achPop');
  if (!overlay) waiting = [];
  const notice = waiting.shift();
  if (!notice) return;
  busy = true;
  showAchPop(notice);
}

/** Drops all celebrations, when another game begins. */
export function dropCelebrations(): void {
  waiting = [];
  closeAchPop();
}

function showAchPop(notice: UnlockNotice): void {
  _lastTianjiCode = notice.code ?? '';
  drawPop(notice);
  // The effects start one frame after the card: both in one frame would take twice as long.
  afterFrame(() => {
    if (isShown('achPop')) attempt('庆祝效果', () => effects(notice));
  });
  clearTimeout(closing);
  closing = setTimeout(closeAfterTimeout, NOTICE_SHOWN_MS);
  if (notice.code) void copyAtOnce(notice);
}

/** Closes the pop-up when its time is up. `ignoreEarlyTaps` keeps a tap meant for it from hitting what was beneath. */
function closeAfterTimeout(): void {
  closeAchPop();
  ignoreEarlyTaps($(overlayInFront() ?? 'app'));
}

/** Closes the celebration; the next one follows. */
export function closeAchPop(): void {
  hideOverlay('achPop');
  _lastTianjiCode = '';
  clearTimeout(closing);
  clearIngotRain();
  busy = false;
  setTimeout(pumpAch, PAUSE);
}

async function copyAtOnce(notice: UnlockNotice): Promise<void> {
  const copied = await copyText(notice.code ?? '');
  if (_lastTianjiCode !== notice.code) return;
  drawPop(notice, copied ? '口令已自动复制 · 也可点下方按钮再复制一次' : '长按上方口令可手动复制');
}

/** Copies an omen's redeem code, by default the one in the current pop-up. */
export async function copyTianjiCode(code: string = _lastTianjiCode): Promise<void> {
  toast((await copyText(code)) ? '口令已复制' : '复制失败，请长按口令手动复制');
}

/** Opens the redeem dialog with the current pop-up's code. */
export function gotoTianjiRedeem(): void {
  const code = _lastTianjiCode;
  attempt('庆祝', closeAchPop);
  attempt('兑换', () => openRedeem(code));
}

function drawPop({ type, name, desc, rare = 'common', kicker, prog, code }: UnlockNotice, tip = ''): void {
  const medal = code ? '🌌' : type === 'goal' ? '🎯' : '🏆';
  const card = () => (
    <div key={name} class={`ach-pop-card ${type === 'ach' ? rare : 'goal'}`}>
      <p class="kicker">{kicker ?? '🏅 成就达成'}</p>
      <span class="rarity">{RARITY[rare]}</span>
      <span class="medal">{medal}</span>
      <h2 class={name.length > 8 ? 'long' : undefined}>{name}</h2>
      <p>{desc}</p>
      <p class="dim">{prog}</p>
      {code && (
        <div class="code">
          <small>天 机 口 令</small>
          <b>{code}</b>
          <ButtonRow>
            <Button onClick={() => copyTianjiCode(code)}>复制口令</Button>
            <Button onClick={gotoTianjiRedeem}>去兑换</Button>
          </ButtonRow>
          <p class="tip phrases">{tip}</p>
        </div>
      )}
      <Button kind="primary" big onClick={closeAchPop}>
        收下荣耀
      </Button>
    </div>
  );
  showOverlay('achPop', card, closeAchPop);
}

function effects({ type, name, rare }: UnlockNotice): void {
  const compact = PERF.isCompact || name === '一锤定音';
  if (type === 'goal') {
    SFX.success();
    FX.celebrate({});
    FX.gold(28);
    ingotRain(10, false);
    achFlash();
    vibe(40);
  } else if (rare === 'legend') {
    SFX.jackpot();
    FX.celebrate({ big: true });
    FX.gold(130);
    ingotRain(48, true, true);
    achFlash(true);
    vibe(150);
  } else {
    SFX.achieve();
    FX.celebrate({ big: !compact });
    FX.gold(compact ? 12 : 20);
    ingotRain(compact ? 8 : 10, false);
    achFlash();
    vibe(compact ? 35 : 60);
  }
}

/** Plays a golden flash over the whole screen. Without its animation it is invisible. */
export function achFlash(big = false): void {
  const flash = document.createElement('div');
  flash.className = big ? 'ach-flash legend' : 'ach-flash';
  document.body.append(flash);
  setTimeout(() => flash.remove(), big ? 1900 : 1300);
}
