import { whenQuiet } from '../core/quiet';
import { latePart } from '../page/late';

/** The player has looked round his shop. */
const SETTLED = 2500;

/** The stall; it comes while the player stands at his counter. */
export const atJadeStall = latePart(
  () => import('./late/jade'),
  ({ prepareStall }) => whenQuiet(prepareStall, SETTLED),
);
