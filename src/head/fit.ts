// The stage is designed at 390 × 844 and scaled to the screen; on tablets it grows wider.
const WIDTH = 390;
const HEIGHT = 844;
const WIDEST = 720;
/** From this width a screen counts as a tablet. */
const TABLET = 600;

/** The screen's size as the web view reports it; 0 where it reports nothing. */
export interface Screen {
  /** The viewport. */
  width: number;
  height: number;
  /** Device pixel ratio. */
  ratio: number;
  /** The device's short and long side. */
  short: number;
  long: number;
}

export interface Fit {
  /** The viewport's corrected width. */
  seen: number;
  scale: number;
  /** The stage's width before scaling. */
  stage: number;
  panelZoom: number;
}

/** Returns the viewport's corrected size: some web views report physical pixels, or nothing sensible yet. */
function correct({ width, height, ratio, short, long }: Screen): { w: number; h: number } {
  let w = width || WIDTH;
  let h = height || HEIGHT;
  if (short > 0 && ratio > 1 && w >= 700 && w >= 0.9 * short) {
    const logical = short / ratio;
    // Phones have an aspect ratio below 0.58, tablets don't: a tablet that reports correctly is left alone.
    if (logical >= 320 && logical <= 520 && (long ? short / long : 1) <= 0.58) w = logical;
  }
  if (w < 360 && short > 0 && ratio > 0 && short / ratio >= 360 && short / ratio <= 520) w = short / ratio;
  if (h < 600 && long > 0 && ratio > 0 && long / ratio >= 600 && long / ratio <= 1200) h = long / ratio;
  return { w, h };
}

/** Calculates the scale of the stage and of the dialogs' panels for a screen. */
export function fitTo(screen: Screen): Fit {
  const { w, h } = correct(screen);
  let stage = WIDTH;
  let scale: number;
  if (w >= TABLET) {
    const tall = h / HEIGHT;
    stage = Math.max(WIDTH, Math.round(Math.min(w / tall, WIDEST)));
    scale = Math.min(tall, w / stage, 4);
  } else {
    scale = Math.min(Math.max(Math.min(w / WIDTH, h / HEIGHT), 0.34), 1.6);
  }
  // Fits the reported viewport, whatever was corrected above: the tabs at the bottom must stay visible.
  if (screen.height > 200 && scale * HEIGHT > screen.height + 1) scale = screen.height / HEIGHT;
  if (screen.width > 200 && scale * stage > screen.width + 1) scale = screen.width / stage;
  return { seen: w, scale, stage, panelZoom: panelZoom(w, scale) };
}

function panelZoom(w: number, scale: number): number {
  if (w < TABLET) return Math.min(1, Math.max(0.3, (w - 32) / WIDTH));
  return Math.min(Math.max(1, scale), Math.max(1, (w - 24) / 440), 1.8);
}

function readScreen(): Screen {
  const view = window.visualViewport;
  const root = document.documentElement;
  const sides = [window.screen?.width || 0, window.screen?.height || 0];
  // Factors out pinch zoom, which some phones allow on any page: the whole page counts, not its visible part.
  const magnified = Math.max(1, view?.scale || 1);
  const height = (view?.height || window.innerHeight || root.clientHeight) * magnified;
  return {
    width: (view?.width || window.innerWidth || root.clientWidth) * magnified,
    height: Math.max(0, height - covered('top') - covered('bottom')),
    ratio: window.devicePixelRatio || 1,
    short: Math.min(...sides),
    long: Math.max(...sides),
  };
}

/** Height of the safe area inset (notch or home bar), in px. Only CSS can read it, hence the custom property. */
function covered(edge: 'top' | 'bottom'): number {
  const root = document.documentElement;
  root.style.setProperty('--covered', `env(safe-area-inset-${edge})`);
  return Number.parseFloat(getComputedStyle(root).getPropertyValue('--covered')) || 0;
}

let lastSeen = -1;
const written: Record<string, number> = {};

/** Fits the stage. Unless forced, only a new width counts: keyboards and system bars change the height. */
export function fitViewport(force: boolean): void {
  try {
    const screen = readScreen();
    const fit = fitTo(screen);
    if (!force && lastSeen >= 0 && Math.abs(fit.seen - lastSeen) < 2) return;
    lastSeen = fit.seen;
    write('--pnl-zoom', fit.panelZoom);
    write('--pnl-h', Math.max(1, fit.panelZoom));
    write('--scale', fit.scale);
    write('--dw', fit.stage, 'px');
    write('--wide', fit.stage / WIDTH);
    write('--high', screen.height || HEIGHT, 'px');
  } catch {
    // The style sheet's default size stays.
  }
}

/** Sets a custom property. Changes too small to see are skipped, so that the stage doesn't jitter. */
function write(name: string, value: number, unit = ''): void {
  if (Math.abs(value - (written[name] ?? -1)) < 0.004) return;
  written[name] = value;
  document.documentElement.style.setProperty(name, value + unit);
}

/** Fits the stage now and whenever the screen changes. */
export function keepFitting(): void {
  const refit = () => fitViewport(true);
  let settling: ReturnType<typeof setTimeout> | undefined;
  refit();
  window.addEventListener('resize', () => {
    clearTimeout(settling);
    settling = setTimeout(() => fitViewport(false), 120);
  });
  window.addEventListener('orientationchange', () => setTimeout(refit, 260));
  document.addEventListener('DOMContentLoaded', refit);
  window.addEventListener('load', refit);
}
