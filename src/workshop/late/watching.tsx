import { fmtMoney } from '../../core/money';
import { isRealWorld } from '../../money/realworld';
import { type AdResult, RUVE_ADAPTER } from '../../page/ads';
import { Button } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { state } from '../../record/state';
import { type AdKind, RUVE_CONFIG } from './config.table';
import { realRecutAllowed260, recutFreeAfter, recutLeft, revive } from './cut/revive';
import { cancel, desk, errorMessageFor, hideSheet, showSheet, tap } from './desk';
import { model } from './model';
import { autofeed, moneyCost } from './nourish/nourish';
import { jadeName } from './pictures';
import { stone } from './stone';
import { adLeft, grantAuto260, isAutofeedUnlocked, unlockAd } from './videos';

const FAILURES: Readonly<Record<string, string>> = {
  'ad-load-fail': '广告这会儿没加载出来（网络波动或暂时无填充）。未扣除次数、未发放奖励，稍后再试就好。',
  'no-ad-sdk': '当前环境没有激励视频（网页版无广告 SDK）。未扣除次数、未发放奖励。',
};
const NOT_SEEN = '广告暂未开放或未看完，未扣除次数、未发放奖励。';

/** Plays a video, and calls `grant` only if it was watched to the end and the same game is still open. */
export async function adFlow(kind: AdKind, grant: (receipt: AdResult) => void): Promise<void> {
  if (desk.busy) return;
  const { label, unlockOnce, unlockHint } = RUVE_CONFIG.ads[kind];
  const save = state;
  const record = model();
  if (adLeft(record, kind) <= 0) {
    showSheet('今日次数已用完', <p>「{label}」今天的次数用完了，明天再来。</p>);
    return;
  }
  showSheet(
    label,
    <>
      {unlockOnce && !isRealWorld() && <p>{unlockHint ?? '看一次广告，永久解锁'}。</p>}
      <p>正在请求广告奖励……</p>
    </>,
    <Button disabled>请稍候</Button>,
  );
  desk.busy = true;
  try {
    const result = await RUVE_ADAPTER.showRewardedAd({ placement: `dianshi_${kind}` });
    // Another game is open now, with its own `desk`.
    if (!save || state !== save || model() !== record) return;
    desk.busy = false;
    if (result.completed) grant(result);
    else showSheet(label, <p>{FAILURES[result.reason] ?? NOT_SEEN}</p>);
  } catch (error) {
    desk.busy = false;
    showSheet('暂未获得奖励', <p>{errorMessageFor(error)}</p>);
  } finally {
    if (state === save) desk.busy = false;
  }
}

/** Undoes a cut: by a video, or for free once that is unlocked. */
export async function reviveStone(): Promise<void> {
  const record = model();
  const s = stone(record);
  if (!s) return;
  const back = (feedback: string, receipt?: AdResult) => {
    revive(record, s.id, receipt);
    Object.assign(desk, { sheet: null, scene: '', feedback, craft: -1 });
  };
  if (isRealWorld()) {
    if (!realRecutAllowed260(record, s.id)) {
      toast('本石不能再次重切，或持石名额已满');
      return;
    }
    await adFlow('recut', (receipt) => {
      back('已获得广告逆转护持：这一刀必不切垮。', receipt);
      settled();
    });
  } else if (recutLeft(record, s.id) === 0) {
    back('本石已解锁「无限重切」——这一刀已撤销，不再消耗广告。');
    SFX.stoneCut(true);
    settled();
  } else {
    SFX.reveal();
    await adFlow('recut', (receipt) => {
      back('', receipt);
      const left = recutLeft(record, s.id);
      desk.feedback = `这一刀已撤销，培养属性完整保留。${
        left ? `（本石再看 ${left} 次广告即可无限重切）` : '本石已解锁「无限重切」，之后重切不再需要广告。'
      }`;
      settled();
    });
  }
}

/** Asks before undoing a cut that brought jade, which is then lost. */
export function askReroll(): void {
  const record = model();
  const s = stone(record);
  if (!s) return;
  const left = recutLeft(record, s.id);
  const { material } = s;
  showSheet(
    '重切这一刀',
    <>
      <p>
        手里这块 <b>{material ? jadeName(material) : '玉料'}</b>
        {material && `（估值 ${fmtMoney(material.value)}）`}
        会作废，原石退回未切状态，培养属性与古董灵韵完整保留。
      </p>
      <p>
        {left
          ? `重切要看一次广告（本石已看 ${s.recutAds ?? 0} / ${recutFreeAfter()} 次，再看 ${left} 次这块石就无限重切、不再需要广告），结果同样当场存档、不可回退；不限次数——不满意就能再来。`
          : '本石已解锁「无限重切」——直接重切，不再需要广告，结果同样当场存档、不可回退。'}
      </p>
    </>,
    <>
      <Button onClick={cancel}>留下这块料</Button>
      <Button kind="primary" onClick={tap(reviveStone)}>
        {left ? '看广告重切' : '直接重切 · 本石已解锁'}
      </Button>
    </>,
  );
}

/** Nourishes thirty times at one tap; a video unlocks that. */
export async function startAutoFeed(): Promise<void> {
  const record = model();
  const s = stone(record);
  if (s?.status !== 'raw') {
    toast('请先选择未切原石');
    return;
  }
  if (record.cash < moneyCost(s)) {
    toast('请先备足温养费用');
    return;
  }
  if (isAutofeedUnlocked(record)) {
    autoFeed();
    return;
  }
  await adFlow('autofeed', (receipt) => {
    if (isRealWorld()) grantAuto260(record, receipt);
    else unlockAd(record, 'autofeed', receipt);
    autoFeed();
  });
}

const AUTOFEED_STEPS = 30;

function autoFeed(): void {
  const { done, spent, err, axis, switched } = autofeed(model(), desk.axis, AUTOFEED_STEPS);
  const name = RUVE_CONFIG.stats[axis] ?? '';
  desk.axis = axis;
  desk.feedback = [
    `一养到底：温养 ${done} 次（${name}${switched ? ' · 原方向已养足，自动改养此蕴' : ''}），投入 ${fmtMoney(spent)}。`,
    !done && err && `（${err}）`,
  ]
    .filter(Boolean)
    .join('');
  SFX.coinDrop();
  if (desk.sheet) hideSheet();
  settled();
}
