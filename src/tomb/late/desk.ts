import type { ComponentChildren } from 'preact';
import { viewChanged } from '../../record/changed';
import { perGame } from '../../record/state';
import { ITEMS } from './between/curios.table';
import { tombSfx } from './sound';

/** What the player takes along on his next expedition. It stays as he left it. */
export const __rgSel = perGame(() => ({
  tomb: null as string | null,
  crew: null as string | null,
  item: ITEMS[0].id as string | null,
  props: [] as string[],
}));

/** A paper that lies over the panel. Its words are made anew with every drawing. */
export interface PaperSheet {
  title: string;
  /** More than a plain sheet. */
  kind?: 'rg-clue-sheet' | 'rg-grand';
  body: ComponentChildren;
}

export const desk = perGame(() => ({
  sheet: null as (() => PaperSheet) | null,
  /** The open page of the guide, or none. */
  tut: null as number | null,
  /** The way on which the light already stands. */
  way: null as string | null,
}));

/** Draws the panel as it stands now; the paper over it is gone. */
export function rgRender(): void {
  desk.sheet = null;
  viewChanged();
}

/** What the player does with a run is shown at once. */
export const act =
  <Args extends unknown[]>(rule: (...args: Args) => void) =>
  (...args: Args): void => {
    rule(...args);
    rgRender();
  };

/** Lays a paper over the panel. */
export function rgModal(sheet: () => PaperSheet): void {
  desk.sheet = sheet;
  viewChanged();
}

export function rgSheetClose(): void {
  tombSfx('close');
  rgRender();
}
