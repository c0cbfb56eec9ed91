import { $ } from '../../../page/draw';
import { panelScale } from './bronze';

const WIDTH = 390;
/** Minimum height at which everything fits, and the height of the design. */
const MIN_PANEL_HEIGHT = 690;
const DESIGN_HEIGHT = 844;
/** From this width a screen counts as a tablet. */
const TABLET = 600;
/** Below this height a landscape screen shows the scene beside the rest. */
const LANDSCAPE_MAX_HEIGHT = 560;
const LANDSCAPE_DESIGN_HEIGHT = 400;
/** Maximum width of the panel, which is then centred. */
const MAX_PANEL_WIDTH = 480;
const MAX_LANDSCAPE_WIDTH = 900;

/** Computes scale, size and position of the panel for a screen. `flat` is the landscape layout. */
export function panelFit(width: number, height: number) {
  const flat = height < LANDSCAPE_MAX_HEIGHT && width > height;
  const zoom = flat
    ? height / LANDSCAPE_DESIGN_HEIGHT
    : Math.min(width / WIDTH, height / (width < TABLET ? MIN_PANEL_HEIGHT : DESIGN_HEIGHT));
  const wide = Math.min(width / zoom, flat ? MAX_LANDSCAPE_WIDTH : MAX_PANEL_WIDTH);
  return { flat, zoom, high: height / zoom, wide, left: (width - wide * zoom) / 2 };
}

/** Size of the visible viewport. Reading it during a redraw would force an extra layout. */
export function visibleScreen(): [width: number, height: number] {
  const view = window.visualViewport;
  return [view?.width || window.innerWidth || WIDTH, view?.height || window.innerHeight || DESIGN_HEIGHT];
}

/** Fits the panel to the visible viewport, so that its last button is always on screen. */
export function rgLayoutFix(
  panel: HTMLElement | null = $('rgOverlay'),
  [width, height] = visibleScreen(),
): void {
  const shell = panel?.querySelector<HTMLElement>('.rg-shell');
  if (!panel || !shell) return;
  const { flat, zoom, high, wide, left } = panelFit(width, height);
  panelScale.zoom = Math.max(1, zoom);
  shell.classList.toggle('flat', flat);
  shell.classList.toggle('low', !flat && high < 790);
  Object.assign(shell.style, {
    left: `${left}px`,
    width: `${wide}px`,
    height: `${high}px`,
    transform: `scale(${zoom})`,
  });
}

/** Refits the panel when the window is resized or rotated. */
export function keepPanelFitting(): void {
  const refit = () => rgLayoutFix();
  window.addEventListener('resize', refit);
  window.addEventListener('orientationchange', () => setTimeout(refit, 260));
}
