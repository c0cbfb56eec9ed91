import { openPart } from '../page/late';
import { book, setStoryTables, stage } from './book';

/** Fetches what the story tells and shows; the title page is on show meanwhile. */
export async function loadStory(): Promise<void> {
  if (book) return;
  const { screens, tables } = await import('./late/story-part');
  stage.register(screens);
  setStoryTables(tables);
}

/** Answers a tap that leads into the shop. Where the story can't be fetched, the player is told. */
export function openStory(enter: () => void): void {
  if (book) enter();
  else openPart(loadStory, enter);
}
