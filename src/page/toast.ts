import { perGame } from '../record/state';
import { $ } from './draw';
import { lastTap } from './last-tap';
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

/** A short notice stands so long; every further character needs its time to be read. */
const ON_SHOW = 1800;
const SHORT = 12;
const READING = 120;

const timeFor = ({ length }: string): number => ON_SHOW + READING * Math.max(0, length - SHORT);

const notices = perGame(() => ({ waiting: [] as string[] }));

/** Ends the notice on show. */
let ending: ReturnType<typeof setTimeout> | undefined;

/**
 * Shows a notice for as long as it takes to read. It takes the place of the one before; only what the game says by itself in a new
 * week waits until that one was read. One that refuses something also sounds so.
 */
export function toast(message: string): void {
  if (REFUSALS.some((word) => message.includes(word))) SFX.fail();
  if (ending !== undefined && lastTap.at === 0) notices.waiting.push(message);
  else show(message);
}

function show(message: string): void {
  const bar = $('toast');
  if (!bar) return;
  bar.textContent = message;
  bar.classList.add('show');
  clearTimeout(ending);
  ending = setTimeout(() => {
    ending = undefined;
    const next = notices.waiting.shift();
    if (next) show(next);
    else bar.classList.remove('show');
  }, timeFor(message));
}
