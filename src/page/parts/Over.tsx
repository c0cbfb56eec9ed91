import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { moveFocusInto, restoreFocus, setCloseHandler } from '../overlay';

interface OverProps {
  /** Accessible name, for screen readers. */
  label: string;
  /** Closes the dialog. Without it the player has to answer. */
  close?: () => void;
  /** Extra CSS classes. */
  kind?: string;
  id?: string;
  children: ComponentChildren;
}

/** A dialog within an overlay that fills the screen. Focus, Escape and taps beside it work as in every overlay. */
export function Over({ label, close, kind = '', id, children }: OverProps) {
  const place = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const veil = place.current as HTMLDivElement;
    moveFocusInto(veil);
    return () => restoreFocus(veil);
  }, []);
  useLayoutEffect(() => setCloseHandler(place.current as HTMLDivElement, close));
  return (
    <div ref={place} id={id} class={`inner-veil ${kind}`} role="dialog" aria-modal="true" aria-label={label}>
      {children}
    </div>
  );
}
