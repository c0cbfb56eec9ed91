import { pick, randInt } from '../../core/chance';
import { fmtMoney, pay } from '../../core/money';
import type { WealthEntry } from '../../money/wealth.table';
import { feedbackModal } from '../../page/feedback';
import { RichText } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { AFFECTION_FULL, affectionOf, partnersMet, partnerWay, sexFix } from '../../people/partners';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import { renderWealth } from './album';
import { LOVE_STAGES } from './love.table';
import { loveCultivateCost259 } from './price-presets';
import {
  LOVE_EVENTS,
  LOVE_EVENTS_BG,
  LOVE_EVENTS_CROSS,
  LOVE_EVENTS_PARTNER,
  type LoveEvent,
} from './romance.table';
import { netWorthText } from './worth';

/** The relationship stage for an affection value. */
export function loveStage(aff: number): { idx: number; name: string } {
  let idx = 0;
  LOVE_STAGES.forEach(({ min }, i) => {
    if (aff >= min) idx = i;
  });
  return { idx, name: (LOVE_STAGES[idx] as (typeof LOVE_STAGES)[number]).name };
}

/** Pays to raise a partner's affection. */
export function cultivateLove(id: string): void {
  const record = game();
  const partner = partnersMet().find((one) => one.id === id);
  if (!partner) return;
  const before = affectionOf(id);
  if (before >= AFFECTION_FULL) {
    toast('已达挚爱，无需继续付费培养');
    return;
  }
  const cost = loveCultivateCost259(partner);
  const price = fmtMoney(cost);
  const { name } = partner;
  if (record.cash < cost) {
    const text = `培养与${name}的感情需花费 **${price}**，手头还差些，先去铺子里赚一笔吧。`;
    feedbackModal('银两不足', <RichText text={text} />, '知道了');
    return;
  }
  pay(record, cost);
  const after = Math.min(AFFECTION_FULL, before + randInt(6, 12));
  const gain = after - before;
  record.wealth.loveAff[id] = after;
  const stage = loveStage(after);
  const scene = stage.idx > loveStage(before).idx ? drawScene(partner, stage.idx) : null;
  if (scene) {
    SFX.befriend();
    pushLog('情感', `与${name}感情升温至「${stage.name}」，触发事件：${scene.t}。`);
  } else pushLog('情感', `你花费 ${price} 与${name}培养感情，好感 +${gain}（${before}→${after}）。`);
  feedbackModal(
    '💞 情意渐浓',
    <>
      你花费 <b>{price}</b> 与{name}共度时光，好感 <b>+{gain}</b>（{before}→{after}，{stage.name}）。
      {scene && (
        <div class="love-scene">
          <h3>💞 {scene.t}</h3>
          <p>
            {sexFix(
              scene.text.replace(/\{name\}/g, () => name),
              partner,
            )}
          </p>
        </div>
      )}
      <p class="tip">{netWorthText()}</p>
    </>,
    '收下',
    renderWealth,
  );
  settled();
}

/**
 * Picks a scene for the stage just reached, preferring ones not shown yet. Tries scenes for the player's origin and the
 * partner's occupation first, then for the occupation, for the origin, and for anybody.
 */
function drawScene(partner: WealthEntry, stage: number): LoveEvent | null {
  const { wealth, bg } = game();
  const had = wealth.loveAffEv[partner.id];
  const shown = Array.isArray(had) ? had : [];
  wealth.loveAffEv[partner.id] = shown;
  const kind = partnerWay(partner);
  const pools: (readonly LoveEvent[] | undefined)[] = [
    kind === 'other' ? undefined : LOVE_EVENTS_CROSS[bg]?.[kind],
    LOVE_EVENTS_PARTNER[kind],
    LOVE_EVENTS_BG[bg],
    LOVE_EVENTS,
  ];
  const ofStage = (pool: readonly LoveEvent[] = []) => pool.filter((scene) => scene.stage === stage);
  const news = pools.map((pool) => ofStage(pool).filter(({ id }) => !shown.includes(id)));
  const scene = pick(news.find((pool) => pool.length) ?? ofStage(LOVE_EVENTS));
  if (!scene) return null;
  shown.push(scene.id);
  return scene;
}
