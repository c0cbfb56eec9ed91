import { extendable } from '../core/extendable';

/** What the restoration workshop does for other rooms. */
export const FW261 = {
  /** Makes the workshop's record and repairs what an older version left in it. */
  data: extendable((): void => {}),
};
