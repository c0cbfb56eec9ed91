import { fmtMoney } from '../../../core/money';
import { canPlayVideos } from '../../../page/ads';
import { Button } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import { settled } from '../../../record/changed';
import type { WorkshopStone } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { cancel, desk, errorMessageFor, hideSheet, showSheet, tap } from '../desk';
import { model } from '../model';
import { jadeName } from '../pictures';
import { remnantPrice } from '../sell';
import { stone, stoneById } from '../stone';
import { isMulticutFree, multicutFreeAfter, multicutLeft, unlockMulticut } from '../videos';
import { adFlow } from '../watching';
import { applyMultiPick, type MultiCutRow, multiCut, tried } from './fifty';
import { showFoundJade } from './street';
import './trying.css';

const { cuts = 50, picks = 5, label } = RUVE_CONFIG.ads.multicut;

/** Shows this stone's last trial cuts again. */
export const LastMultiCutButton = ({ s }: { s: WorkshopStone }) =>
  tried.result && tried.stoneId === s.id ? (
    <Button kind="lacquer" onClick={tap(showAgain)}>
      回看上一轮候选
    </Button>
  ) : null;

/** Buttons for fifty trial cuts, only for stones whose cuts can be undone for free. */
export const MultiCutButtons = ({ s }: { s: WorkshopStone }) =>
  s.recutFree ? (
    <>
      <LastMultiCutButton s={s} />
      {isMulticutFree(model(), s.id) ? (
        <Button kind="lacquer" onClick={tap(() => runMultiCut())}>
          连切五十刀 · 一次开 50 刀
        </Button>
      ) : (
        canPlayVideos() && (
          <Button kind="lacquer" onClick={tap(askUnlock)}>
            看广告 · 解锁连切五十刀
          </Button>
        )
      )}
    </>
  ) : null;

/** The note on trial cuts below the buttons. */
export function multiCutNote(s: WorkshopStone): string {
  if (!s.recutFree) return '';
  const record = model();
  if (isMulticutFree(record, s.id)) {
    return '　·　连切五十刀已解锁：一次开 50 刀，结果全摆出来，自动挑最好的 5 块让你选一块（免费无限连开）';
  }
  return canPlayVideos()
    ? `　·　再看 ${multicutLeft(record, s.id)} 次广告可永久解锁本石的「连切五十刀」`
    : '';
}

/** Describes the jade in hand, next to the trial cuts. */
const describeHeldJade = ({ material }: WorkshopStone): string =>
  material ? `手里这块 ${jadeName(material)}（估值 ${fmtMoney(material.value)}）` : '';

function askUnlock(): void {
  const record = model();
  const s = stone(record);
  if (!s) return;
  showSheet(
    label,
    <>
      <p>
        一次开 {cuts} 刀，{cuts} 个结果全部摆在一个弹窗里；再从里面自动挑出最好的 {picks} 块让你选一块留下。
      </p>
      {s.material && (
        <p>
          {describeHeldJade(s)}不会被动——连切只是把 {cuts} 种可能摆给你看，你选定才算数。
        </p>
      )}
      <p>
        解锁后：免费、无限次连开（不想选就接着连切）。本石已看 {s.multicutAds ?? 0} / {multicutFreeAfter()}{' '}
        次广告，再看 {multicutLeft(record, s.id)} 次即永久解锁（换新石头要重新攒）。
      </p>
    </>,
    <>
      <Button onClick={cancel}>再想想</Button>
      <Button kind="primary" onClick={tap(unlock)}>
        看广告解锁
      </Button>
    </>,
  );
}

async function unlock(): Promise<void> {
  const record = model();
  const s = stone(record);
  if (!s) return;
  SFX.reveal();
  await adFlow('multicut', (receipt) => {
    let prefix: string;
    try {
      const { unlocked, left } = unlockMulticut(record, s.id, receipt);
      prefix = unlocked
        ? '本石已永久解锁「连切五十刀」——以后不用再看广告。'
        : `本石再看 ${left} 次广告即可永久解锁「连切五十刀」。`;
    } catch (error) {
      prefix = `（${errorMessageFor(error)}）`;
    }
    settled();
    runMultiCut(prefix);
  });
}

function runMultiCut(prefix = ''): void {
  const record = model();
  try {
    multiCut(record, record.active ?? '');
    desk.aboveTried = prefix;
    showMultiCutResult();
  } catch (error) {
    showSheet('连切没能开刀', <p>{errorMessageFor(error)}</p>);
  }
}

function showAgain(): void {
  if (tried.result) showMultiCutResult();
  else hideSheet();
}

function showMultiCutResult(): void {
  const s = stoneById(model(), tried.stoneId);
  if (!tried.result || !s) return;
  const { n, rows, top } = tried.result;
  const count = (type: MultiCutRow['type']) => rows.filter((row) => row.type === type).length;
  const hidden = count('hidden');
  showSheet(
    '连切五十刀',
    <div class="fifty">
      {desk.aboveTried && <p class="good">{desk.aboveTried}</p>}
      <p>
        这一轮开了 {n} 刀：出料 {count('material')} 刀{hidden > 0 && `、石包玉 ${hidden} 刀`}、切垮{' '}
        {count('failed')} 刀。
      </p>
      <p class="small">保底在这 {n} 刀内部自己累计（连黑 5 刀即转运），与你单刀的连黑计数互不影响。</p>
      {top.length ? (
        <>
          <h4>
            🏆 从这 {n} 刀里挑出的 {top.length} 块 —— 选一块留下（其余作废）
          </h4>
          {top.map((place, rank) => {
            const row = rows[place];
            return row && <Pick key={row.i} row={row} rank={rank} place={place} />;
          })}
        </>
      ) : (
        <p>这 {n} 刀一块料都没出 —— 点下面的「再连切五十刀」再来一轮，或者保持原样。</p>
      )}
      <h4>全部 {n} 刀（按开刀顺序）</h4>
      <div class="tries">
        {rows.map((row) => (
          <MultiCutLine key={row.i} row={row} />
        ))}
      </div>
      {s.material && (
        <p class="small">{describeHeldJade(s)}在你选定之前原样保留；点「都不选 · 保持原样」就留着它。</p>
      )}
    </div>,
    <>
      <Button onClick={tap(tryAgain)}>再连切五十刀</Button>
      <Button onClick={cancel}>都不选 · 保持原样</Button>
    </>,
  );
}

const Pick = ({ row, rank, place }: { row: MultiCutRow; rank: number; place: number }) => (
  <div class={rank ? 'choice' : 'choice best'}>
    <i>{rank + 1}</i>
    <span>
      <b>{row.material ? jadeName(row.material) : '石包玉'}</b>
      <small>
        第 {row.i} 刀
        {row.material ? `${row.lucky ? ' · 转运刀' : ''} · 体量 ${row.material.size}` : ' · 可赌命再切'}
      </small>
    </span>
    <em>{fmtMoney(row.score)}</em>
    <Button kind={rank ? 'paper' : 'primary'} onClick={tap(() => keep(place))}>
      选这块
    </Button>
  </div>
);

const MultiCutLine = ({ row: { i, type, lucky, material, score } }: { row: MultiCutRow }) => (
  <p class={`${type}${lucky ? ' lucky' : ''}`}>
    <small>第{i}刀</small>
    <span>
      {material ? jadeName(material) : type === 'hidden' ? '石包玉' : '玉脉尽断'}
      {lucky && <em>转运</em>}
    </span>
    <b>{material ? fmtMoney(score) : type === 'hidden' ? `保底 ${fmtMoney(score)}` : '未出料'}</b>
  </p>
);

/** Starts a new round of trial cuts. Asks first if that discards something better than the jade in hand. */
function tryAgain(): void {
  const { rows, top } = tried.result ?? { rows: [], top: [] };
  const best = rows[top[0] ?? -1]?.score ?? 0;
  const mine = stone(model())?.material?.value ?? 0;
  if (!(mine > 0 && best > mine)) {
    runMultiCut();
    return;
  }
  showSheet(
    '再想想 · 这一轮已经有更好的',
    <>
      <p>
        这轮挑出的最好候选 <b class="good">{fmtMoney(best)}</b> 高于你手里现有玉料的 <b>{fmtMoney(mine)}</b>。
      </p>
      <p>再连切会作废这一轮候选（石头原样保留），确定还要切吗？</p>
    </>,
    <>
      <Button onClick={tap(() => runMultiCut())}>确定 · 再连切五十刀</Button>
      <Button kind="primary" onClick={tap(showAgain)}>
        先不切 · 回上一轮挑
      </Button>
    </>,
  );
}

/** Applies one of the trial cuts to the stone. */
function keep(place: number): void {
  const record = model();
  const s = stoneById(record, tried.stoneId);
  let row: MultiCutRow;
  try {
    row = applyMultiPick(record, s?.id ?? '', place);
  } catch (error) {
    showSheet('这一刀没能落下', <p>{errorMessageFor(error)}</p>);
    return;
  }
  Object.assign(desk, { sheet: null, pane: 'stone', craft: -1, scene: 'open' });
  settled();
  if (row.material && s) {
    SFX.success();
    showFoundJade(
      s,
      (worth) => (
        <>
          连切五十刀 · 你留下了第 {row.i} 刀：{worth}。
        </>
      ),
      false,
      s.cost,
      '这一刀，围观的人都看直了眼。',
    );
  } else if (row.type === 'hidden' && s) {
    SFX.reveal();
    showSheet(
      '围观见闻 · 绝处逢玉',
      <>
        <p>第 {row.i} 刀下去，玉脉断处竟透出一线玉色——石包玉！</p>
        <p>
          可以赌命再切一刀（必出真料，裂多料碎、估值七折），也可以把残石卖给玉商收手（
          {fmtMoney(remnantPrice(s))}）。
        </p>
      </>,
    );
  } else {
    SFX.fail();
    showSheet('连切五十刀', <p>你留下了第 {row.i} 刀：玉脉尽断，未出真料。</p>);
  }
}
