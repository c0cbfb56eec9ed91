// What is known of a stone before it is cut.
import { RichText } from '../../../page/parts';
import type { WorkshopState, WorkshopStone } from '../../fields';
import { SOURCE_DATA } from '../buy/source.table';
import { RUVE_CONFIG } from '../config.table';
import { luckOf } from '../stone';
import { percent } from '../texts';
import { isLuckyCutDue, probabilities } from './cut';
import './Odds.css';

/** Colours of the odds: rind for a failure, then ever clearer jade. */
const HUES = [
  '#8d7550',
  '#c9d2b4',
  '#b4cba4',
  '#93c093',
  '#6fb485',
  '#3d9f6f',
  '#1f8456',
  '#0b6340',
] as const;

/** The odds of the next cut. */
export function Odds({ s, record }: { s: WorkshopStone; record: WorkshopState }) {
  const odds = probabilities(s);
  return (
    <section class="sheet leaf">
      <h3>
        本次切石概率<small>温养缓慢积累 · 合计 100%</small>
      </h3>
      <div class="layers">
        {odds.map((p, place) => (
          <i key={HUES[place]} style={{ flexGrow: 100 * p, background: HUES[place] }} />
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
      <Luck luck={luckOf(record)} />
    </section>
  );
}

/** The failures in a row, and how many more it takes until a cut can't fail. */
function Luck({ luck }: { luck: number }) {
  if (isLuckyCutDue(luck)) {
    return <p class="luck turned">已连黑 {luck} 刀 · 本刀转运：必出真料（碎料折价，最高冰种）</p>;
  }
  if (!luck) return null;
  return (
    <p class="luck">
      连黑 {luck} 刀 · 再连黑 {RUVE_CONFIG.luck.n - luck} 刀即转运（必出真料）
    </p>
  );
}

/** An expert's hint on a stone that was bought in a better tier than `rough`. */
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
