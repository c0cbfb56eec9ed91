import { openPart } from '../page/late';
import { book, setStoryTables, stage } from './book';

/** Loads the story's chunk, with its tables and screens, while the title page is on show. */
export async function loadStory(): Promise<void> {
  if (book) return;
  const { screens, tables } = await import('./late/story-part');
  stage.register(screens);
  setStoryTables(tables);
}

/** Runs `enter` once the story has loaded. If loading fails, the player is told. */
export function openStory(enter: () => void): void {
  if (book) enter();
  else openPart(loadStory, enter);
}
