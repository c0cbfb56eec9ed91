import { registry } from '../core/registry';

/** What the stone workshop calls its crafts, the grades of its stones and the kinds of jade; it puts the names here. */
export const jadeWords = registry<{
  crafts: readonly { name: string }[];
  grades: readonly string[];
  kinds: readonly string[];
}>({
  crafts: [],
  grades: [],
  kinds: [],
});
