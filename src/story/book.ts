import { openPart } from '../page/late';

type Book = typeof import('./late/book');

/** What the story tells, and the screens it tells it on. It is there before the shop opens. */
export let book: Book | undefined;

/** Fetches it; the title page shows meanwhile. */
export async function loadBook(): Promise<void> {
  book ??= await import('./late/book');
}

/** Answers a tap that leads into the shop. Where the book can't be fetched, the player is told. */
export function openBook(enter: () => void): void {
  if (book) enter();
  else openPart(loadBook, enter);
}
