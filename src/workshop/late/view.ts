import type { ComponentChildren } from 'preact';

/** What a page of the workshop consists of. */
export interface View {
  main: ComponentChildren;
  /** Buttons at its foot, and a line below them. */
  foot: ComponentChildren;
  note: string;
}
