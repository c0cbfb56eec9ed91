import { useLayoutEffect } from 'preact/hooks';
import { $ } from '../../page/draw';
import { ingotRain } from '../../page/ingot-rain';
import { SFX } from '../../page/sounds/sfx';
import { signed } from '../money';
import { YI } from './stakes.table';
import './result-stage.css';

export type Outcome = 'win' | 'loss' | 'tie';

interface StageProps {
  outcome: Outcome;
  title: string;
  net: number;
  kicker: string;
  note: string;
  /** Four characters. */
  seal: string;
}

/** Banner with the result of a hand or a match. */
export function ResultStage({ outcome, title, net, kicker, note, seal }: StageProps) {
  // Stops the animation when this result is replaced or removed.
  useLayoutEffect(() => stopFeedback, [kicker, net]);
  return (
    <section id="dbStage" class={`d-stage d-${outcome}`} data-net={net} data-outcome={outcome}>
      <p class="d-kicker">{kicker}</p>
      <h2>{title}</h2>
      {/* `playFeedback` writes into this element directly. The key replaces it when the result changes. */}
      <b
        key={`${kicker}${net}`}
        class={signed(net).length > 8 ? 'd-net d-long' : 'd-net'}
        role="img"
        aria-label={`净收益 ${signed(net)}`}
      >
        {signed(net)}
      </b>
      <p class="d-note">{note}</p>
      {outcome === 'win' && <i class="d-haul" />}
      <span class="d-yin">
        {seal.slice(0, 2)}
        <br />
        {seal.slice(2)}
      </span>
      <button type="button" class="d-skip" data-quick onClick={stopFeedback}>
        跳过动效 ›
      </button>
      {outcome === 'win' &&
        Array.from({ length: 14 }, (_, i) => (
          <i
            key={i}
            class="d-coin"
            style={{ left: `${6 + i * 6.7}%`, animationDelay: `${(i % 5) * 0.11}s` }}
          />
        ))}
      {outcome !== 'tie' && (
        <>
          <i class="d-leaf" />
          <i class="d-leaf" />
        </>
      )}
    </section>
  );
}

let stop: (() => void) | null = null;

/** Ends the animation, and shows the final sum. */
export const stopFeedback = (): void => stop?.();

/** Animates the result on the page: the sum counts up, coins fall, a sound plays. */
export function playFeedback(): void {
  const stage = $('dbStage');
  const sum = stage?.querySelector('.d-net');
  if (!stage || !sum || window.matchMedia?.('(prefers-reduced-motion: reduce)').matches) return;
  // With `data-moving`, only `[data-quick]` responds: nobody goes on to the next hand before reading this result.
  const page = $('dbOverlay');
  const stand = () => page?.removeAttribute('data-moving');
  const net = Number(stage.dataset.net);
  const began = performance.now();
  let frame = 0;
  const end = () => {
    stop = null;
    cancelAnimationFrame(frame);
    clearTimeout(timer);
    sum.textContent = signed(net);
    stage.classList.remove('d-entering');
    stand();
  };
  const timer = setTimeout(end, 2300);
  stop = end;
  stage.classList.add('d-entering');
  page?.setAttribute('data-moving', '');
  const step = () => {
    if (!stage.isConnected) {
      end();
      return;
    }
    const p = Math.min(1, (performance.now() - began) / 700);
    sum.textContent = signed(p < 1 ? Math.round(net * (1 - (1 - p) ** 3)) : net);
    if (p < 1) frame = requestAnimationFrame(step);
    else stand();
  };
  frame = requestAnimationFrame(step);

  const { outcome } = stage.dataset;
  if (outcome === 'loss') SFX.fail();
  else if (outcome === 'tie') SFX.reveal();
  else if (net >= 100 * YI) SFX.levelup();
  else SFX.success();
  if (outcome !== 'win') return;
  if (net >= 200 * YI) ingotRain(8, true, true);
  else if (net >= 50 * YI) ingotRain(6, true);
  else if (net >= 10 * YI) ingotRain(4);
}
