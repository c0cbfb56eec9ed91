import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { moveFocusInto, restoreFocus, setCloseHandler } from '../overlay';

interface OverProps {
  /** What it is, for who hears the page. */
  label: string;
  /** Takes it away. Without it the sheet wants an answer. */
  close?: () => void;
  /** Further classes of the veil. */
  kind?: string;
  id?: string;
  children: ComponentChildren;
}

/** A sheet over a page that fills the screen itself. It behaves as every overlay does. */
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
