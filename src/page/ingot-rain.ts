import { rand } from '../core/chance';
import { $ } from './draw';
import './ingot-rain.css';

const MAX_INGOTS = 8;
const MAX_SLOW_INGOTS = 10;
const MAX_REDUCED_MOTION_INGOTS = 5;
const FLASH = 900;

let clearing: ReturnType<typeof setTimeout> | undefined;

/** A shower of gold ingots over the page, with a golden flash if wanted. A new one takes the place of the last. */
export function ingotRain(count?: number, flash?: boolean, slow?: boolean): void {
  try {
    rain(count || MAX_INGOTS, !!flash, !!slow);
  } catch {
    clearIngotRain(true);
  }
}

function rain(count: number, flash: boolean, slow: boolean): void {
  clearIngotRain();
  const calm = matchMedia('(prefers-reduced-motion: reduce)').matches;
  if (flash) {
    const light = document.createElement('div');
    light.className = 'jade-flash';
    document.body.append(light);
    setTimeout(() => light.remove(), FLASH);
  }
  let layer = $('ingotRain');
  if (!layer) {
    layer = document.createElement('div');
    layer.id = 'ingotRain';
    document.body.append(layer);
  }
  const most = slow ? MAX_SLOW_INGOTS : MAX_INGOTS;
  for (let n = Math.min(count, calm ? MAX_REDUCED_MOTION_INGOTS : most); n > 0; n--)
    layer.append(ingot(slow));
  clearing = setTimeout(() => clearIngotRain(true), (calm ? 1100 : slow ? 3300 : 2200) + 260);
}

function ingot(slow: boolean): HTMLImageElement {
  const picture = new Image();
  picture.src = 'assets/yuanbao.png';
  picture.alt = '';
  picture.className = slow ? 'slow' : '';
  const { style } = picture;
  style.left = `${rand(4, 96)}%`;
  style.width = `${slow ? rand(38, 64) : rand(24, 44)}px`;
  style.animationDelay = `${rand(0, slow ? 0.35 : 0.2)}s`;
  style.animationDuration = `${slow ? rand(2.05, 2.7) : rand(1.1, 1.65)}s`;
  return picture;
}

/** Ends the shower; `removeLayer` also removes its element. */
export function clearIngotRain(removeLayer?: boolean): void {
  const layer = $('ingotRain');
  if (!layer) return;
  clearTimeout(clearing);
  layer.textContent = '';
  if (removeLayer) layer.remove();
}
