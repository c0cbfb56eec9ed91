import { type ComponentChildren, createElement, Fragment, render } from 'preact';
import { extendable } from '../core/extendable';

/** The page element with this id, or null. */
export const $ = (id: string): HTMLElement | null => document.getElementById(id);

/** Shows this screen and hides all others. */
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

/** Runs `drawing` for a whole page. Extensions can cache what many of its parts compute, like the net worth. */
export const withRenderCache = extendable((drawing: () => void): void => drawing());
