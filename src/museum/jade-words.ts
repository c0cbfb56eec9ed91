import { registry } from '../core/registry';

/** Names of the stone workshop's crafts, stone grades and kinds of jade. `game/rooms.ts` fills them in. */
export const jadeWords = registry<{
  crafts: readonly { name: string }[];
  grades: readonly string[];
  kinds: readonly string[];
}>({
  crafts: [],
  grades: [],
  kinds: [],
});
