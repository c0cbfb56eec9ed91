import type { ComponentChildren } from 'preact';

/** The parts of a workshop page. */
export interface View {
  main: ComponentChildren;
  /** Buttons in the footer, and a line of text below them. */
  foot: ComponentChildren;
  note: string;
}
