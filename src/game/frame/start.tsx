import { afterFrame } from '../../core/quiet';
import { watchTaps } from '../../page/feedback';
import {
  addOverlay,
  drawFrontOverlay,
  drawOverlaysBeneath,
  overlayInFront,
  screensCovered,
  watchKeys,
} from '../../page/overlay';
import { OVERLAYS } from '../../page/overlays.table';
import { markMissingPadding, ovHardenBoot } from '../../page/reach';
import { stopSecondTaps } from '../../page/second-tap';
import { onChange } from '../../record/changed';
import { state } from '../../record/state';
import { renderAll } from './render';

/** Creates everything around the screens: bars, overlays, notices. */
export function startFrame(): void {
  onChange(redraw);
  watchTaps();
  watchKeys();
  // `cashDelta` is replaced at each change. In a parent of its own, so that the rest of the page isn't restyled.
  add('cashFlash', '').append(add('cashDelta', 'cash-delta'));
  add('fxCanvas', '', 'canvas');
  for (const [id] of OVERLAYS) addOverlay(id);
  add('liveEventPop', 'live-pop');
  add('toast', 'toast');
  stopSecondTaps();
  ovHardenBoot();
  requestAnimationFrame(markMissingPadding);
}

let waiting = false;

/** Redraws the page after a change. What is beneath an open dialog may follow a frame later than the dialog itself. */
function redraw(): void {
  if (!overlayInFront()) {
    if (state) renderAll();
    return;
  }
  drawFrontOverlay();
  if (waiting) return;
  waiting = true;
  afterFrame(() => {
    waiting = false;
    drawOverlaysBeneath();
    if (state && !screensCovered()) renderAll();
  });
}

function add(id: string, kind: string, tag = 'div'): HTMLElement {
  const element = document.createElement(tag);
  element.id = id;
  element.className = kind;
  document.body.append(element);
  return element;
}
