import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { Picture } from '../../page/parts';
import { type Action, perform } from './desk';
import './parts.css';

/** Returns a button's click handler. */
export const on = (action: Action, id?: string) => (): void => perform(action, id);

interface CardProps {
  action: Action;
  id: string;
  src?: string;
  /** Shown until there is a picture. */
  initial?: string;
  label: string;
  sub: string;
  on: boolean;
}

/** A card to choose from several: picture, name and a line of text. */
export const Choose = ({ action, id, src, initial, label, sub, on: chosen }: CardProps) => (
  <button
    type="button"
    class={chosen ? 'fw-card on' : 'fw-card'}
    aria-pressed={chosen}
    onClick={on(action, id)}
  >
    <span class="fw-thumb">
      <Picture src={src} initial={initial} icon={initial ? undefined : 'wh'} small />
    </span>
    <span class="grow">
      <b class="cut">{label}</b>
      {sub}
    </span>
  </button>
);

interface StripProps {
  label: string;
  /** Key of the chosen card. When it changes, the card is scrolled into view. */
  chosen: string;
  children: ComponentChildren;
}

/** A row of cards that scrolls sideways. */
export function Strip({ label, chosen, children }: StripProps) {
  const strip = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const frame = requestAnimationFrame(() => {
      const row = strip.current;
      const card = row?.querySelector<HTMLElement>('.on');
      if (!row || !card) return;
      const from = card.offsetLeft - row.offsetLeft;
      const seen = from >= row.scrollLeft && from + card.offsetWidth <= row.scrollLeft + row.clientWidth;
      if (!seen) row.scrollLeft = from - 10;
    });
    return () => cancelAnimationFrame(frame);
  }, [chosen]);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset can't scroll sideways in old web views
    <div ref={strip} class="fw-strip" role="group" aria-label={label}>
      {children}
    </div>
  );
}

/** Figures side by side, each under its name. */
export const Stats = ({ pairs }: { pairs: readonly (readonly [label: string, value: string])[] }) => (
  <div class="fw-stats">
    {pairs.map(([label, value]) => (
      <div key={label}>
        {label}
        <b>{value}</b>
      </div>
    ))}
  </div>
);

/** The parts of a workshop page. */
export interface View {
  /** Status text next to the player's cash. */
  line: string;
  main: ComponentChildren;
  footer: ComponentChildren;
  help?: string;
  /** A dialog over the page. */
  over?: ComponentChildren;
}
