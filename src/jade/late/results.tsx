import { attempt } from '../../core/attempt';
import { fmtMoney } from '../../core/money';
import { $ } from '../../page/draw';
import { shakeApp, vibe } from '../../page/effects/feel';
import { FX } from '../../page/effects/fx';
import { feedbackModal, isFeedbackOpen } from '../../page/feedback';
import { ingotRain } from '../../page/ingot-rain';
import { dealFigures, ResultCard } from '../../page/ResultCard';
import { SFX } from '../../page/sounds/sfx';
import { viewChanged } from '../../record/changed';
import { progressChecks } from '../../record/progress';
import { save } from '../../record/save';
import { game, state } from '../../record/state';
import { STONE3D } from '../views';
import { animateIntoCard } from './carry';
import {
  type CutResult,
  cutStone,
  grantJadeTitle,
  sealOf,
  sellRough,
  sellStone,
  stoneArt,
  stoneClassify,
} from './cut';
import { afterHalvesVisible, BLADE_THROUGH_MS } from './halves';
import { scene } from './scene';
import { playCutFX } from './split';
import { popTitle } from './title-pop';
import type { View } from './view';

/** How long the open stone is visible before its result card appears, in ms. */
const CARD_DELAY_MS = 340;
/** The same if a title is shown first. */
const CARD_AFTER_TITLE_MS = 850;
/** Time until the card has covered the stone, in ms. */
const CARD_COVER_MS = 420;

/** Starts cutting the stone in hand. The result is decided only when the blade is through. */
export function stoneCut(id: string): void {
  const record = game();
  const stone = record.stones.find((other) => other.id === id && !other.cut);
  const view = STONE3D.of[id];
  if (!stone || !view || view.cut || scene.cut) return;
  view.cut = { since: performance.now(), from: view.rotY };
  scene.cut = stone;
  SFX.stoneCut(true);
  vibe(40);
  viewChanged();
  setTimeout(() => {
    if (state === record) settle(id, view);
  }, BLADE_THROUGH_MS);
}

function settle(id: string, view: View): void {
  const result = cutStone(id);
  if (!result || !view.cut) {
    view.cut = null;
    scene.cut = null;
    viewChanged();
    return;
  }
  const { stone, profit, color } = result;
  const win = profit > 0;
  view.cut.since = performance.now() - BLADE_THROUGH_MS;
  view.cut.found = { kind: stone.tKind, color, crack: stone.tCrack, win };
  attempt('开石', () => celebrate(stone.tKind, win));
  const title = (win && attempt('称号', () => grantJadeTitle(stone))) || null;
  if (title) {
    save();
    popTitle(title);
  }
  const record = game();
  afterHalvesVisible(view, title ? CARD_AFTER_TITLE_MS : CARD_DELAY_MS, () => {
    if (state === record) showCut(result, view);
  });
}

function celebrate(grade: number, win: boolean): void {
  if (!win) {
    SFX.fail();
    shakeApp();
  } else if (grade >= 4) {
    SFX.jackpot();
    FX.celebrate({ big: true });
    FX.gold(40);
    ingotRain(14, true);
    vibe(70);
  } else if (grade === 3) {
    SFX.success();
    FX.celebrate({ big: false });
    FX.gold(42);
    ingotRain(16, false);
    vibe(40);
  } else {
    SFX.coin();
    FX.gold(30);
    ingotRain(5, false);
    vibe(15);
  }
}

const venue = (name: string): string => `赌石${name && ` · ${name}`}`;

function showCut({ stone, profit, note }: CutResult, view: View): void {
  const { cost, value, grade, originName, tKind } = stone;
  const { tier, high } = stoneClassify(stone);
  const { seal, cls } = sealOf(stone);
  const canvas = view.surface?.canvas;
  progressChecks();
  feedbackModal(
    tKind >= 4 ? '💎 一刀大涨！' : '一刀切下',
    <ResultCard
      split
      art={stoneArt(stone)}
      name={grade ?? ''}
      cat={venue(originName)}
      seal={seal === '大涨' ? '🎉 大涨' : seal}
      sealCls={cls}
      badge={tier}
      badgeCls={high ? 'high' : 'low'}
      rows={dealFigures({ 成本: cost, 落袋: value }, profit, '净赚', '净亏')}
      barPct={(value / Math.max(cost, 1)) * 100}
      barDown={profit < 0}
      note={note || '一刀定生死，已落袋。'}
    />,
    undefined,
    () => canvas?.remove(),
  );
  // Show the same 3D stone in the card. If there is none, split the image of its grade instead.
  const stage = isFeedbackOpen() ? $('fbBody')?.querySelector<HTMLElement>('.result-stage') : null;
  if (stage && !(canvas?.classList.contains('there') && view.cut?.seen && animateIntoCard(canvas, stage)))
    playCutFX(profit > 0, stage);
  setTimeout(
    () => {
      if (scene.cut !== stone) return;
      scene.cut = null;
      viewChanged();
    },
    stage ? CARD_COVER_MS : 0,
  );
}

/** Sells an open stone, and shows the result. */
export function collect(id: string): void {
  const stone = sellStone(id);
  if (!stone) return;
  const { cost, value, grade, originName } = stone;
  const gain = value - cost;
  SFX.sell();
  feedbackModal(
    '原石脱手',
    <ResultCard
      art={stoneArt(stone)}
      name={grade ?? ''}
      cat={venue(originName)}
      seal={gain >= 0 ? '脱手' : '止损'}
      sealCls={gain >= 0 ? 'up' : 'down'}
      rows={dealFigures({ 出手价: value, 成本: cost }, gain, '净赚', '净亏')}
      note="原石已变现落袋。"
    />,
  );
}

/** Sells the uncut stone, and shows the result. */
export function resell(id: string): void {
  const sold = sellRough(id);
  if (!sold) return;
  const { price, gain, cost } = sold;
  SFX.sell();
  feedbackModal(
    '💰 同行收料',
    <p class="phrases">
      原石转手给同行，回笼 <b>{fmtMoney(price)}</b>（成本{fmtMoney(cost)}，
      <span style={{ whiteSpace: 'nowrap' }}>
        {gain >= 0 ? '赚' : '亏'}
        {fmtMoney(Math.abs(gain))}）。
      </span>
    </p>,
  );
}
