import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { Picture } from '../../page/parts';
import { type Action, perform } from './desk';
import './parts.css';

/** What a press of the button means. */
export const on = (action: Action, id?: string) => (): void => perform(action, id);

interface CardProps {
  action: Action;
  id: string;
  src?: string;
  /** What to show until there is a picture. */
  initial?: string;
  label: string;
  sub: string;
  on: boolean;
}

/** One of several things to choose from: its picture, its name, a line about it. */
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
  /** What is chosen: it comes into sight when it lies outside. */
  chosen: string;
  children: ComponentChildren;
}

/** Cards side by side, as many as there are. */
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

/** What a page of the workshop consists of. */
export interface View {
  /** Beside the purse: how things stand here. */
  line: string;
  main: ComponentChildren;
  footer: ComponentChildren;
  /** What the help says; without it there is none. */
  help?: string;
  /** Something that lies over the page. */
  over?: ComponentChildren;
}
