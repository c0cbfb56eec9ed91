import './Page.css';
import type { ComponentChildren } from 'preact';
import { afterFrame } from '../../core/quiet';
import { rwApplyMoneyTables } from '../../money/money-tables';
import { $, draw } from '../../page/draw';
import { isShown, showOverlay } from '../../page/overlay';
import { prerender } from '../../page/prerender';
import { saveNow } from '../../record/save';
import { state } from '../../record/state';
import { showPickPage } from './buy/stall';
import { RUVE_CONFIG } from './config.table';
import { closeMenuOn } from './DropDown';
import { desk, interruptBench } from './desk';
import { RUVE_ENGINE } from './engine';
import { exit } from './exit';
import { model } from './model';
import { endHoldAndSave } from './nourish/hold';
import { Workshop } from './Page';
import { stone } from './stone';

export { exit };

/** Creates the workshop's overlay, which covers the stage and every screen. */
function ensureOverlay(): void {
  if ($('dsOverlay')) return;
  const overlay = document.createElement('section');
  overlay.id = 'dsOverlay';
  overlay.setAttribute('aria-label', '点石成金');
  $('app')?.append(overlay);
}

/** Opens the workshop on the stone in hand, or on the page where stones are bought. */
function enter(): void {
  if (!state) return;
  interruptBench();
  rwApplyMoneyTables();
  Object.assign(desk, { open: true, pane: 'stone', feedback: '' });
  if (!stone(model())) showPickPage();
  ensureOverlay();
  showOverlay('dsOverlay', () => <Workshop />, exit);
  // Hidden only once the workshop is visible, as hiding what it covers restyles the whole page.
  afterFrame(() => {
    if (desk.open) $('app')?.classList.add('at-the-bench');
  });
}

/** Draws the workshop once unseen, so that its first opening is fast. Leaves no trace on the page or in the record. */
export function prerenderWorkshop(): void {
  const unseen = (content: () => ComponentChildren) => () => {
    if (!state || isShown('dsOverlay')) return;
    const kept = state.dsGoldV2;
    state.dsGoldV2 = kept && JSON.parse(JSON.stringify(kept));
    draw('dsOverlay', content());
    state.dsGoldV2 = kept;
    desk.lastArt = '';
  };
  ensureOverlay();
  prerender(
    'dsOverlay',
    unseen(() => <Workshop />),
  );
  prerender(
    'dsOverlay',
    unseen(() => null),
  );
}

/** Stops nourishing and saves when the page is hidden. */
function leavePage(): void {
  if (!desk.open) return;
  endHoldAndSave();
  saveNow();
}

addEventListener('blur', endHoldAndSave);
addEventListener('pagehide', leavePage);
document.addEventListener('visibilitychange', () => {
  if (document.hidden) leavePage();
});
document.addEventListener('click', closeMenuOn);

/** The workshop's interface for the rest of the game. */
export const RUVE226 = {
  open: enter,
  /** A copy of its record; empty before it was first opened. */
  getState: (): unknown => JSON.parse(JSON.stringify(state?.dsGoldV2 ?? {})),
  engine: RUVE_ENGINE,
  config: RUVE_CONFIG,
};
