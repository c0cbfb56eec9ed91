import { fmtMoney } from '../../../core/money';
import { DIMS } from '../../../items/dims.table';
import { Button, Casket } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import { settled } from '../../../record/changed';
import type { FeedableAntique, WorkshopState } from '../../fields';
import { dimFullGrace } from '../carve/craft';
import { cancel, desk, showSheet, tap } from '../desk';
import { model } from '../model';
import { stone, total } from '../stone';
import { drainedValue } from './antiques';
import { feedFromStock, feedPlan } from './feed';
import './feeding.css';

/** The antique to feed: the player's choice, by default the first. */
export const chosen = ({ antiques }: WorkshopState): FeedableAntique | undefined =>
  antiques.find(({ id }) => id === desk.antiqueId) ?? antiques[0];

/** Dimensions that antiques can improve in a piece: all but its age. */
const IMPROVABLE_DIMS = DIMS.filter((dim) => dim !== '年代');

/** By dimension: how much an antique raises the chance of a good condition in the carved piece. */
function ConditionBonuses({ dims }: Pick<FeedableAntique, 'dims'>) {
  const chips = IMPROVABLE_DIMS.flatMap((dim) => {
    const tone = dims[dim]?.tone;
    return tone === 'good' || tone === 'mid' ? [[dim, tone === 'good' ? '+8%' : '+3%'] as const] : [];
  });
  if (!chips.length) return <p>这件古董八维平平，只能润石，难养器。</p>;
  return (
    <p class="chips-line">
      {chips.map(([dim, more]) => (
        <span key={dim}>
          {dim} {more}
        </span>
      ))}
    </p>
  );
}

/** The antique's value before and after feeding. */
const Drained = ({ value }: Pick<FeedableAntique, 'value'>) => (
  <p class="pair">
    <span>
      当前估值<b>{fmtMoney(value)}</b>
    </span>
    <span>
      引韵后保留<b>{fmtMoney(drainedValue(value))}</b>
    </span>
  </p>
);

/** Shows what the chosen antique would add, and asks for confirmation. */
export function feedPreview(): void {
  const record = model();
  const s = stone(record);
  const antique = chosen(record);
  if (!s || !antique) return;
  const { points } = feedPlan(s, antique);
  const { name, cat, era, art, value, dims } = antique;
  showSheet(
    '古董引韵',
    <>
      <div class="antique">
        <Casket src={art} small />
        <div>
          <strong>{name}</strong>
          <small>
            {cat} · {era}
          </small>
        </div>
      </div>
      <p class="eight">
        {DIMS.map((dim) => (
          <span key={dim} class={dims[dim]?.tone}>
            {dim}
            <b>{dims[dim]?.label}</b>
          </span>
        ))}
      </p>
      <Drained value={value} />
      <p>
        预计总成长 {(points * 0.8).toFixed(3)}～{(points * 1.5).toFixed(3)} 点，按八维分配。当前潜力{' '}
        {total(s).toFixed(2)} / {s.potential}。
      </p>
      <p>
        <b>古董引韵不占潜力</b>——银两温养才吃潜力上限，古董走的是另一条路。
      </p>
      <p>
        <b>八维福泽</b>（成器时按这些概率改善成品的对应品相）：
      </p>
      <ConditionBonuses dims={dims} />
      <p class="small">古董仍在原仓库，增加「灵韵已散」，不可重复引韵。</p>
    </>,
    <>
      <Button onClick={cancel}>暂不引韵</Button>
      <Button kind="primary" onClick={tap(() => feedActual(antique.id, false))}>
        确认引韵
      </Button>
    </>,
  );
}

export function askFullForceFeeding(): void {
  const antique = chosen(model());
  if (!antique) return;
  showSheet(
    '倾力引韵',
    <>
      <p>以全副心神催动「{antique.name}」的灵韵：</p>
      <Drained value={antique.value} />
      <p>成长约 ×1.35，但玉脉受激，20% 概率裂隙 +4、5% 概率 +10。</p>
      <p>裂隙会实实在在推高切垮率（每点 +0.3%）。</p>
      <p class="small">
        另有隐机：八件「八维全绿」的古董各倾力引韵一次（满韵），此后这一刀若开出玻璃种，成品八维必全绿。
      </p>
    </>,
    <>
      <Button onClick={cancel}>稳妥为上</Button>
      <Button kind="primary" onClick={tap(() => feedActual(antique.id, true))}>
        倾力一搏
      </Button>
    </>,
  );
}

function feedActual(id: string, strong: boolean): void {
  const record = model();
  const { gains, crack } = feedFromStock(record, id, strong);
  const grown = gains.reduce((sum, gain) => sum + gain, 0);
  const s = stone(record);
  desk.feedback = [
    `灵韵已入石，总成长 +${grown.toFixed(3)}（不占潜力）；八维福泽已记入，成器时兑现在成品上。古董仍在原仓库。`,
    s && dimFullGrace(s) && ' 【满韵已成】这一刀若开出玻璃种，成品八维必全绿。',
    strong && crack > 0 && `（倾力引韵的代价：裂隙 +${crack}，切垮率上升）`,
  ]
    .filter(Boolean)
    .join('');
  desk.sheet = null;
  SFX.bell();
  settled();
}
