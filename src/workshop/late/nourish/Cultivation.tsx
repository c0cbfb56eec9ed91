import { fmtMoney } from '../../../core/money';
import { isRealWorld } from '../../../money/realworld';
import { canPlayVideos } from '../../../page/ads';
import { Button } from '../../../page/parts';
import type { FeedableAntique, WorkshopState, WorkshopStone } from '../../fields';
import { dimFullGrace, graceCount } from '../carve/craft';
import { RUVE_CONFIG } from '../config.table';
import { DropDown } from '../DropDown';
import { desk, tap } from '../desk';
import { total } from '../stone';
import { isAutofeedUnlocked } from '../videos';
import { startAutoFeed } from '../watching';
import { askFullForceFeeding, chosen, feedPreview } from './feeding';
import { nourishOnce, press } from './hold';
import { FULL_STAT, moneyCost, nourishStep, pickFeedAxis, potentialFull } from './nourish';
import { RenderOnChange } from './RenderOnChange';
import './Cultivation.css';

const PURPOSE = ['提种水', '提净度', '稳玉脉', '养体量', '润色泽'] as const;

/** The card for nourishing a stone with money and antiques before it is cut. */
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
              disabled={value >= FULL_STAT || full || record.cash < cost}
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
      <RenderOnChange as={[s.id, s.feeds.length, desk.antiqueId, desk.menu].join()}>
        {() => <Antiques s={s} record={record} />}
      </RenderOnChange>
      {(isAutofeedUnlocked(record) || canPlayVideos()) && (
        <AutoFeedControls s={s} record={record} full={full} />
      )}
    </section>
  );
}

/** An antique's name and value. */
const priced = ({ name, value }: FeedableAntique): string => `${name} · ${fmtMoney(value)}`;

function Antiques({ s, record }: { s: WorkshopStone; record: WorkshopState }) {
  const { antiques } = record;
  const ready = chosen(record);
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
        {ready ? (
          <DropDown
            id="dsAntique"
            label="选择引韵古董"
            text={priced(ready)}
            value={ready.id}
            entries={() => antiques.map((one) => ({ value: one.id, text: priced(one) }))}
            onPick={(id) => {
              desk.antiqueId = id;
            }}
          />
        ) : (
          <Button disabled>仓库暂无可引韵古董</Button>
        )}
        <Button disabled={!ready} onClick={tap(feedPreview)}>
          引韵
        </Button>
        <Button disabled={!ready} onClick={tap(askFullForceFeeding)}>
          倾力引韵
        </Button>
      </div>
    </>
  );
}

interface AutoFeedControlsProps {
  s: WorkshopStone;
  record: WorkshopState;
  full: boolean;
}

/** Controls for thirty nourishing steps at one tap. */
function AutoFeedControls({ s, record, full }: AutoFeedControlsProps) {
  const open = isAutofeedUnlocked(record);
  const entryOf = (name: string, axis: number) => {
    const value = s.stats[axis] ?? 0;
    const disabled = value >= FULL_STAT;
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

/** The stats of a stone whose cut failed. */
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
