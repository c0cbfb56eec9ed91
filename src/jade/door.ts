import { whenQuiet } from '../core/quiet';
import { openPart } from '../page/late';

type Jade = typeof import('./late/jade');

/** The player has looked round his shop. */
const SETTLED = 2500;

let jade: Jade | undefined;

/** Fetches the stall; it comes while the player looks at the title page. */
export async function loadJade(): Promise<Jade> {
  if (!jade) {
    jade = await import('./late/jade');
    whenQuiet(jade.prepareStall, SETTLED);
  }
  return jade;
}

/** Does something at the jade stall: at once, or as soon as it has been fetched. */
export function atJadeStall(run: (jade: Jade) => void): void {
  if (jade) run(jade);
  else openPart(loadJade, run);
}
