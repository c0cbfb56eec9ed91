import { type ComponentChild, render } from 'preact';
import { attempt } from '../../core/attempt';
import { doubaoSyncHeld } from '../../duel/record';
import { rwApplyMoneyTables } from '../../money/money-tables';
import { isRealWorld } from '../../money/realworld';
import { $, withRenderCache } from '../../page/draw';
import { save } from '../../record/save';
import { renderJail } from '../../story/arrest';
import { renderHUD } from './hud';
import { registeredScreens } from './registry';
import { applyShopTheme } from './shop-theme';

/** Draws one screen. When that fails, its place shows an error card and everything else goes on. */
export function safeRender(draw: () => void, label: string, body?: string): void {
  try {
    withRenderCache(draw);
  } catch (error) {
    console.error(`[渲染失败] ${label}`, error);
    const place = body ? $(body) : null;
    if (!place) return;
    replaceContent(
      place,
      <div class="sheet broken">
        「{label}」显示异常，其余功能不受影响。
        <br />
        {error instanceof Error && error.message ? error.message : String(error)}
      </div>,
    );
  }
}

/** Replaces the content of an element in which a render has failed: whatever is left there can't be trusted. */
export function replaceContent(place: HTMLElement, card: ComponentChild): void {
  attempt('清理', () => render(null, place));
  place.textContent = '';
  render(card, place);
}

/** Redraws the whole page from the record: economy, shop, status bar and the visible screen. */
export function renderAll(): void {
  attempt('经济模式', () => document.body.classList.toggle('rw-mode', isRealWorld()));
  rwApplyMoneyTables();
  applyShopTheme();
  if (attempt('押品校正', doubaoSyncHeld)) save();
  safeRender(renderHUD, '状态栏');
  for (const { screen, render } of registeredScreens()) {
    // Checks the class: reading the layout in the middle of a redraw takes long.
    if ($(screen.id)?.classList.contains('active')) {
      safeRender(render, screen.label, screen.body);
    }
  }
  // Last, so that nothing covers the prison.
  attempt('牢狱', renderJail);
}
