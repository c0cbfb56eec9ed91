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

/** An achievement, a goal or a completed set that is to be celebrated. */
export interface UnlockNotice {
  type: 'ach' | 'goal';
  name: string;
  desc: string;
  rare?: 'common' | 'rare' | 'legend';
  /** The line above the medal, and the one that counts what was collected. */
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

/** The code of the pop-up on show. */
let _lastTianjiCode = '';

/** Celebrates something, after everything that is already waiting. A dialog that tells of it is drawn first, and lies beneath. */
export function queueUnlock(notice: UnlockNotice): void {
  waiting.push(notice);
  afterFrame(() => afterFrame(pumpAch));
}

/** Shows the next celebration unless one is on show. */
export function pumpAch(): void {
  if (busy) return;
  const overlay = $('achPop');
  if (!overlay) waiting = [];
  const notice = waiting.shift();
  if (!notice) return;
  busy = true;
  showAchPop(notice);
}

/** Forgets every celebration: another game begins. */
export function dropCelebrations(): void {
  waiting = [];
  closeAchPop();
}

function showAchPop(notice: UnlockNotice): void {
  _lastTianjiCode = notice.code ?? '';
  drawPop(notice);
  // The fireworks begin once the card is there: both in one frame take twice as long.
  afterFrame(() => {
    if (isShown('achPop')) attempt('庆祝效果', () => effects(notice));
  });
  clearTimeout(closing);
  closing = setTimeout(closeAfterTimeout, NOTICE_SHOWN_MS);
  if (notice.code) void copyAtOnce(notice);
}

/** Its time is up. The finger that was on its way to it presses nothing beneath. */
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

/** Copies an omen's redeem code: the one on show, unless another is named. */
export async function copyTianjiCode(code: string = _lastTianjiCode): Promise<void> {
  toast((await copyText(code)) ? '口令已复制' : '复制失败，请长按口令手动复制');
}

/** Leaves for the redeem dialog with the code on show. */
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

/** A golden flash over the whole screen; only its animation ever shows it. */
export function achFlash(big = false): void {
  const flash = document.createElement('div');
  flash.className = big ? 'ach-flash legend' : 'ach-flash';
  document.body.append(flash);
  setTimeout(() => flash.remove(), big ? 1900 : 1300);
}
