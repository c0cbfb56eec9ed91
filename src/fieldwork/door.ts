import { openPart } from '../page/late';

type Workroom = typeof import('./late/workroom');

let workroom: Workroom | undefined;

/** Fetches the workshop's pages; they come while the player stands at his counter. */
export async function loadWorkroom(): Promise<Workroom> {
  workroom ??= await import('./late/workroom');
  return workroom;
}

/** Opens the restoration workshop: its bench, or the page with this name. */
export function openFieldwork(tab?: string): void {
  if (workroom) workroom.open(tab);
  else openPart(loadWorkroom, ({ open }) => open(tab));
}
