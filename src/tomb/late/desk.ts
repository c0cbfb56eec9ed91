import type { ComponentChildren } from 'preact';
import { viewChanged } from '../../record/changed';
import { perGame } from '../../record/state';
import { ITEMS } from './between/curios.table';
import { tombSfx } from './sound';

/** Tomb and outfit selected for the next expedition. The selection is kept between runs. */
export const __rgSel = perGame(() => ({
  tomb: null as string | null,
  crew: null as string | null,
  item: ITEMS[0].id as string | null,
  props: [] as string[],
}));

/** A sheet shown over the panel. Its content is built again on each redraw. */
export interface PaperSheet {
  title: string;
  /** Extra class for a special look. */
  kind?: 'rg-clue-sheet' | 'rg-grand';
  body: ComponentChildren;
}

export const desk = perGame(() => ({
  sheet: null as (() => PaperSheet) | null,
  /** Index of the open guide page, or null. */
  tut: null as number | null,
  /** The chosen route while its animation plays. */
  way: null as string | null,
}));

/** Redraws the panel and closes the sheet over it. */
export function rgRender(): void {
  desk.sheet = null;
  viewChanged();
}

/** Wraps a rule so that the panel is redrawn after it. */
export const act =
  <Args extends unknown[]>(rule: (...args: Args) => void) =>
  (...args: Args): void => {
    rule(...args);
    rgRender();
  };

/** Shows a sheet over the panel. */
export function rgModal(sheet: () => PaperSheet): void {
  desk.sheet = sheet;
  viewChanged();
}

export function rgSheetClose(): void {
  tombSfx('close');
  rgRender();
}
