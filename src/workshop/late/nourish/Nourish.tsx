import { fmtMoney } from '../../../core/money';
import { isRealWorld } from '../../../money/realworld';
import { videosThere } from '../../../page/ads';
import { Button, RichText } from '../../../page/parts';
import type { FeedableAntique, WorkshopState, WorkshopStone } from '../../fields';
import { SOURCE_DATA } from '../buy/source.table';
import { dimFullGrace, graceCount } from '../carve/craft';
import { RUVE_CONFIG } from '../config.table';
import { probabilities } from '../cut/cut';
import { DropDown } from '../DropDown';
import { desk, tap } from '../desk';
import { luckOf, total } from '../stone';
import { percent } from '../texts';
import { isAdUnlocked } from '../videos';
import { startAutoFeed } from '../watching';
import { askStrong, feedPreview } from './feeding';
import { nourishOnce, press } from './hold';
import { FULL, moneyCost, nourishStep, pickFeedAxis, potentialFull } from './nourish';
import { Still } from './Still';
import './Nourish.css';

/** Rind first, then jade, ever clearer. */
export const HUES = [
  '#8d7550',
  '#c9d2b4',
  '#b4cba4',
  '#93c093',
  '#6fb485',
  '#3d9f6f',
  '#1f8456',
  '#0b6340',
] as const;

/** What the next cut may bring. */
export function Odds({ s, record }: { s: WorkshopStone; record: WorkshopState }) {
  const odds = probabilities(s);
  const luck = luckOf(record);
  const { n } = RUVE_CONFIG.luck;
  return (
    <section class="sheet leaf">
      <h3>
        本次切石概率<small>温养缓慢积累 · 合计 100%</small>
      </h3>
      <div class="layers">
        {odds.map((p, place) => (
          <i key={HUES[place]} style={{ flexGrow: p, background: HUES[place] }} />
        ))}
      </div>
      <div class="cells">
        {['切垮', ...RUVE_CONFIG.kinds].map((name, place) => (
          <span key={name} class={place ? undefined : 'bad'} style={{ borderColor: HUES[place] }}>
            {name}
            <b>{percent(odds[place] ?? 0)}</b>
          </span>
        ))}
      </div>
      {luck >= n ? (
        <p class="luck turned">已连黑 {luck} 刀 · 本刀转运：必出真料（碎料折价，最高冰种）</p>
      ) : (
        luck > 0 && (
          <p class="luck">
            连黑 {luck} 刀 · 再连黑 {n - luck} 刀即转运（必出真料）
          </p>
        )
      )}
    </section>
  );
}

/** What an expert says of a stone whose rind was open when it was bought. */
export function Clue({ s }: { s: WorkshopStone }) {
  if (!s.reveal) return null;
  const { name } = SOURCE_DATA.STONE_TIERS[s.reveal] ?? { name: '' };
  return (
    <section class="sheet leaf clue">
      <h3>
        相玉线索<small>{name}</small>
      </h3>
      <p>
        <RichText text={clueOf(s)} />
      </p>
    </section>
  );
}

function clueOf(s: WorkshopStone): string {
  const { baseFail = 0.6 } = s;
  if (s.reveal === 1) {
    const verdict =
      baseFail < 0.52 ? '砂发紧实，底子藏得住东西' : baseFail < 0.62 ? '底子平平，中规中矩' : '皮壳粗松，悬';
    return `掌眼师傅擦皮时看过：这块${verdict}（切垮基线 ${(baseFail * 100).toFixed(0)}%）。`;
  }
  if (s.reveal === 2) {
    const odds = probabilities(s);
    const sum = odds.reduce((all, p, place) => all + p * place, 0);
    const expected = Math.round(sum / (1 - (odds[0] ?? 0) || 1)) - 1;
    const kind = RUVE_CONFIG.kinds[Math.max(0, Math.min(6, expected))];
    return `窗内玉肉可见，掌眼判断照现在养下去期望切在 **${kind}** 上下。**窗内未必代表全石。**`;
  }
  return '全明料：种水底裂尽在眼前，切垮风险已是四档里最低的一档——但**看得清不等于不会垮**，玉脉仍可能在深处断开。';
}

const PURPOSE = ['提种水', '提净度', '稳玉脉', '养体量', '润色泽'] as const;

/** Money and antiques make the stone better before it is cut. */
export function Cultivation({ s, record }: { s: WorkshopStone; record: WorkshopState }) {
  const cost = moneyCost(s);
  const full = potentialFull(s);
  desk.axis = pickFeedAxis(s, desk.axis);
  return (
    <section class="sheet leaf">
      <h3>
        五蕴温养<small>{fmtMoney(cost)} / 次 · 长按连养</small>
      </h3>
      <div class="five">
        {RUVE_CONFIG.stats.map((name, axis) => {
          const value = s.stats[axis] ?? 0;
          return (
            <button
              type="button"
              key={name}
              class={`ds-nourish${axis === desk.axis ? ' on' : ''}`}
              data-axis={axis}
              aria-label={`温养${name}`}
              disabled={value >= FULL || full || record.cash < cost}
              onPointerDown={(event) => press(event, axis)}
              onClick={(event) => tap(() => nourishOnce(event, axis))()}
              onContextMenu={(event) => event.preventDefault()}
            >
              <i style={{ transform: `scaleY(${value / 100})` }} />
              <strong>{name}</strong>
              <b>{value.toFixed(2)}</b>
              <span>{PURPOSE[axis]}</span>
            </button>
          );
        })}
      </div>
      <p class="meta">
        <span>
          潜力 {total(s).toFixed(2)} / {s.potential}
        </span>
        <span>
          本次 +{nourishStep(s).toFixed(3)} · 裂隙 {s.crack}
        </span>
      </p>
      <Still as={[s.id, s.feeds.length, desk.antiqueId, desk.menu].join()}>
        {() => <Antiques s={s} antiques={record.antiques} />}
      </Still>
      {(allTheWayOpen(record) || videosThere()) && <AllTheWay s={s} record={record} full={full} />}
    </section>
  );
}

/** An antique with what it is worth. */
const priced = ({ name, value }: FeedableAntique): string => `${name} · ${fmtMoney(value)}`;

function Antiques({ s, antiques }: { s: WorkshopStone; antiques: readonly FeedableAntique[] }) {
  const chosen = antiques.find(({ id }) => id === desk.antiqueId) ?? antiques[0];
  desk.antiqueId = chosen?.id ?? '';
  const n = RUVE_CONFIG.dimGraceN;
  return (
    <>
      <h4>
        古董蕴养 · 引韵
        <small>{antiques.length ? `不占潜力 · ${antiques.length} 件可引韵` : '仓库暂无可引韵真品'}</small>
      </h4>
      {dimFullGrace(s) ? (
        <p class="note bad">满韵已成 · 这一刀若开出玻璃种，成品八维必全绿</p>
      ) : (
        <p class="note">
          满韵 {graceCount(s)} / {n} —— 需 {n} 件「八维全绿」的古董，每件都用<b>倾力引韵</b>
        </p>
      )}
      <div class="line">
        {chosen ? (
          <DropDown
            id="dsAntique"
            label="选择引韵古董"
            text={priced(chosen)}
            value={chosen.id}
            entries={() => antiques.map((one) => ({ value: one.id, text: priced(one) }))}
            onPick={(id) => {
              desk.antiqueId = id;
            }}
          />
        ) : (
          <Button disabled>仓库暂无可引韵古董</Button>
        )}
        <Button disabled={!chosen} onClick={tap(feedPreview)}>
          引韵
        </Button>
        <Button disabled={!chosen} onClick={tap(askStrong)}>
          倾力引韵
        </Button>
      </div>
    </>
  );
}

interface AllTheWayProps {
  s: WorkshopStone;
  record: WorkshopState;
  full: boolean;
}

const allTheWayOpen = (record: WorkshopState): boolean =>
  isRealWorld() ? (record.autoCredits260 ?? 0) > 0 : isAdUnlocked(record, 'autofeed');

/** Thirty steps at one tap. */
function AllTheWay({ s, record, full }: AllTheWayProps) {
  const open = allTheWayOpen(record);
  const entryOf = (name: string, axis: number) => {
    const value = s.stats[axis] ?? 0;
    const disabled = value >= FULL;
    return { value: String(axis), text: `${name} · ${disabled ? '已满' : value.toFixed(1)}`, disabled };
  };
  const note = full
    ? '潜力已养满 · 该切石了（再养不涨）'
    : open
      ? '先选方向再点按钮 · 一次顶 30 次温养，养满自动换下一蕴'
      : isRealWorld()
        ? '看广告获得一次 ×30 快捷温养，培养费照付'
        : (RUVE_CONFIG.ads.autofeed.unlockHint ?? '看一次广告，永久解锁');
  return (
    <div class={open ? 'run' : 'run to-open'}>
      <div class="line">
        <strong>一养到底</strong>
        <DropDown
          id="dsAxis"
          label="选择一养到底的方向"
          text={entryOf(RUVE_CONFIG.stats[desk.axis] ?? '', desk.axis).text}
          value={String(desk.axis)}
          entries={() => RUVE_CONFIG.stats.map(entryOf)}
          onPick={(axis) => {
            desk.axis = Number(axis);
          }}
        />
        <Button disabled={full} onClick={tap(startAutoFeed)}>
          {open ? '' : '广告'}一养到底 ×30
        </Button>
      </div>
      <p class="note">{note}</p>
    </div>
  );
}

/** How far a stone had come before it split. */
export const Stats = ({ s }: { s: WorkshopStone }) => (
  <section class="sheet leaf">
    <div class="five still">
      {RUVE_CONFIG.stats.map((name, axis) => (
        <span key={name}>
          <i style={{ transform: `scaleY(${(s.stats[axis] ?? 0) / 100})` }} />
          <strong>{name}</strong>
          <b>{(s.stats[axis] ?? 0).toFixed(2)}</b>
        </span>
      ))}
    </div>
    <p class="meta">
      <span>
        潜力 {total(s).toFixed(2)} / {s.potential}
      </span>
      <span>
        裂隙 {s.crack} · 银两温养 {s.moneyFeeds ?? 0} 次
      </span>
    </p>
  </section>
);
