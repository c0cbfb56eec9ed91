import { perGame } from '../../record/state';

type Sheet = '' | 'items' | 'master' | 'mode' | 'plan';

/** What the player has chosen on the workshop's pages. */
export const ui = perGame(() => ({
  contract: '',
  delivery: '',
  page: 0,
  detail: false,
  /** The help pane shows the latest message in its place. */
  news: false,
  cancel: '',
  sheet: '' as Sheet,
  repair: '',
  plan: 'stabilize',
  master: 'chen',
  mode: 'std',
  autoPlanFor316: '',
}));

/** The chosen one of a list; when it is no longer there, the first. */
export function selection<Entry extends { id: string }>(
  list: readonly Entry[],
  field: 'repair' | 'contract' | 'delivery',
): Entry | undefined {
  const chosen = list.find(({ id }) => id === ui[field]);
  if (chosen) return chosen;
  ui[field] = list[0]?.id ?? '';
  return list[0];
}
