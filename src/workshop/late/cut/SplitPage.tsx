// The pages of a stone whose cut failed: without jade, or with jade showing in the crack (`hidden`).
import { fmtMoney } from '../../../core/money';
import { canPlayVideos, gameAdLeft260 } from '../../../page/ads';
import { Button } from '../../../page/parts';
import type { WorkshopState, WorkshopStone } from '../../fields';
import { tap } from '../desk';
import { Stats } from '../nourish/Cultivation';
import { pickAnother, StoneTop } from '../StoneTop';
import { remnantPrice } from '../sell';
import { askGiveUp, askSale } from '../selling';
import { total } from '../stone';
import type { View } from '../view';
import { reviveStone } from '../watching';
import { recutHidden } from './cutting';
import { canUndo, realRecutAllowed260, recutFreeAfter, recutLeft } from './revive';
import { MultiCutButtons, multiCutNote } from './trying';
import './SplitPage.css';

export const hiddenView = (record: WorkshopState, s: WorkshopStone): View => ({
  main: (
    <>
      <StoneTop record={record} s={s} />
      <section class="sheet leaf lucky fate">
        <h3>皮溃之处，玉色隐现！</h3>
        <p>裂脉之下竟藏着一线玉肉——老人口中的「石包玉」，千里挑一。</p>
        <p>
          <b>赌命再切一刀</b>：必出真料，但裂多料碎，估值七折；
        </p>
        <p>
          <b>就此收手</b>：残石卖给玉商，回收 {fmtMoney(remnantPrice(s))}。
        </p>
      </section>
    </>
  ),
  foot: (
    <>
      <Button kind="lacquer" onClick={tap(askSale)}>
        卖残石收手
      </Button>
      <Button kind="primary" onClick={tap(recutHidden)}>
        赌命再切一刀
      </Button>
    </>
  ),
  note: '石包玉 · 切垮里的反转',
});

export const realFailedView = (record: WorkshopState, s: WorkshopStone): View => ({
  main: (
    <>
      <StoneTop record={record} s={s} />
      <section class="sheet leaf fate">
        <h3>这一刀切垮了</h3>
        <p>
          {canPlayVideos()
            ? '每块切垮的石头最多看广告重切一次，培养保留，重切必不切垮；切涨不能重切。'
            : '裂到底了，里头没有玉。这块石就到这儿，另挑一块再来。'}
        </p>
      </section>
    </>
  ),
  foot: (
    <>
      <Button kind="lacquer" onClick={tap(askGiveUp)}>
        接受结果
      </Button>
      {canPlayVideos() && (
        <Button
          kind="primary"
          disabled={!realRecutAllowed260(record, s.id) || gameAdLeft260('dianshi_recut') <= 0}
          onClick={tap(reviveStone)}
        >
          {s.recutUsed260 ? '本石重切已用完' : '看广告 · 重切一次'}
        </Button>
      )}
      <Button kind={canPlayVideos() ? 'lacquer' : 'primary'} onClick={tap(pickAnother)}>
        另寻新石
      </Button>
    </>
  ),
  note: canPlayVideos() ? '看广告重切一次 · 需要一个持石空位' : '',
});

export function failedView(record: WorkshopState, s: WorkshopStone): View {
  const left = recutLeft(record, s.id);
  const undo = canUndo(left);
  return {
    main: (
      <>
        <StoneTop record={record} s={s} />
        <section class="sheet leaf fate">
          <h3>玉脉尽断，这一刀未出料</h3>
          <p>
            {undo ? (
              <>
                逆转只撤销这一刀，<b>培养属性完整保留</b>
                ；已经花掉的资金与古董灵韵不会退回。看不中这一刀就重切——<b>不限次数</b>，而且
                <b>切涨了也能重切</b>。
              </>
            ) : (
              '裂到底了，里头没有玉。花掉的钱和古董的灵韵收不回来，另挑一块再来。连着垮五刀，下一刀必出真料。'
            )}
          </p>
          {!undo ? null : left ? (
            <p>
              本石已看 {s.recutAds ?? 0} / {recutFreeAfter()} 次广告，再看 {left} 次即可解锁本石
              <b>无限重切</b>
              （解锁后重切不再消耗广告，只针对这一块石头）。
            </p>
          ) : (
            <p>
              本石已解锁「<b>无限重切</b>」——之后重切只切石头，不需要再看广告。
            </p>
          )}
        </section>
        <Stats s={s} />
        <section class="sheet leaf sums">
          <p>
            银两投入<b>{fmtMoney(s.spent)}</b>
          </p>
          <p>
            引韵古董<b>{s.feeds.length} 件</b>
          </p>
          <p>
            总培养<b>{total(s).toFixed(2)}</b>
          </p>
        </section>
      </>
    ),
    foot: (
      <>
        <Button kind={undo ? 'lacquer' : 'primary'} onClick={tap(askGiveUp)}>
          接受结果
        </Button>
        <MultiCutButtons s={s} />
        {undo && (
          <Button kind="primary" onClick={tap(reviveStone)}>
            {left ? '广告逆转一刀' : '重切这一刀 · 已解锁'}
          </Button>
        )}
      </>
    ),
    note: `${
      !undo
        ? ''
        : left
          ? `不限次数 · 看一次广告重切这一刀（再看 ${left} 次解锁本石无限重切）`
          : '本石已解锁无限重切 · 不再需要广告'
    }${multiCutNote(s)}`,
  };
}
