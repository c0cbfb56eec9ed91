import { $ } from './draw';
import { SFX } from './sounds/sfx';

const REFUSALS = [
  '不足',
  '不够',
  '掏不出',
  '买不起',
  '仓库满',
  '已满级',
  '已拥有',
  '已购置',
  '已情同手足',
  '没有足够',
];

const TOAST_MS = 1800;

export const isToastShown = (): boolean => $('toast')?.classList.contains('show') ?? false;

let hiding: ReturnType<typeof setTimeout> | undefined;

/** Shows a one-line toast for a moment, replacing the last one. A refusal also plays the fail sound. */
export function toast(message: string): void {
  if (REFUSALS.some((word) => message.includes(word))) SFX.fail();
  const bar = $('toast');
  if (!bar) return;
  bar.textContent = message;
  bar.classList.add('show');
  clearTimeout(hiding);
  hiding = setTimeout(() => bar.classList.remove('show'), TOAST_MS);
}
