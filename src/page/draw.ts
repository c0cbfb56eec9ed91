import { type ComponentChildren, createElement, Fragment, render } from 'preact';
import { extendable } from '../core/extendable';

/** The page element with this id, or null. */
export const $ = (id: string): HTMLElement | null => document.getElementById(id);

/** Makes this the one screen on show. */
export function showOnly(id: string): void {
  for (const screen of document.querySelectorAll('.screen')) {
    screen.classList.toggle('active', screen.id === id);
  }
}

/** Draws content into the element with this id; only what differs from the last drawing is touched. */
export function draw(id: string, content: ComponentChildren): void {
  const place = $(id);
  if (place) render(createElement(Fragment, null, content), place);
}

/** Draws a whole page. What many of its parts ask for can be worked out once. */
export const withRenderCache = extendable((drawing: () => void): void => drawing());
