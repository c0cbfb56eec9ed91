import { perGame } from '../../record/state';

type Sheet = '' | 'items' | 'master' | 'mode' | 'plan';

/** What the player has chosen on the workshop's pages. */
export const ui = perGame(() => ({
  contract: '',
  delivery: '',
  page: 0,
  detail: false,
  /** The help dialog shows the latest message instead. */
  news: false,
  cancel: '',
  sheet: '' as Sheet,
  repair: '',
  plan: 'stabilize',
  master: 'chen',
  mode: 'std',
  autoPlanFor316: '',
}));

/** The chosen entry of a list; the first if that is no longer there. */
export function selection<Entry extends { id: string }>(
  list: readonly Entry[],
  field: 'repair' | 'contract' | 'delivery',
): Entry | undefined {
  const chosen = list.find(({ id }) => id === ui[field]);
  if (chosen) return chosen;
  ui[field] = list[0]?.id ?? '';
  return list[0];
}
