import { registry } from '../core/registry';
import type { Item } from '../items/item';
import type { FollowupEntry } from './fields';
import type { StoryQuest } from './late/quests.table';
import type * as Tables from './late/tables';

/** The story's texts and tables, from a lazy-loaded chunk. Loaded before the shop opens. */
export let book: typeof Tables | undefined;

export const setStoryTables = (tables: typeof Tables): void => {
  book = tables;
};

/** The story's screens, called by its rules. They load together with `book`. */
export const stage = registry({
  showEnding(): void {},
  drawJail(): void {},
  openQuestPanel(): void {},
  renderQuests(): void {},
  tellOutro(_quest: StoryQuest): void {},
  showStoryAutoOk(): void {},
  showStoryWarn(): void {},
  showStoryFollowup(_entry: FollowupEntry): void {},
  showJadePraise(_item: Item): void {},
});
