import { endEntering, isEntering } from '../head/entering';
import { isLocalStorageAvailable } from '../host/storage';
import { toast } from './toast';

const LOADING_TOAST_DELAY_MS = 400;
const LOADING_TOAST_REPEAT_MS = 1500;

let taps = 0;
/** How often in a row nothing could be fetched. */
let lost = 0;

/**
 * Fetches a part of the game that isn't loaded with the page, and goes on with it. When it can't be had, the
 * player is told, and his next tap tries again. Of several taps made meanwhile the last one counts.
 */
export function openPart<Part>(load: () => Promise<Part>, open: (part: Part) => void): void {
  const tap = ++taps;
  let slow = setTimeout(function tell() {
    toast('稍等，正在取来');
    // On the way into a game there is nothing else to see.
    if (isEntering()) slow = setTimeout(tell, LOADING_TOAST_REPEAT_MS);
  }, LOADING_TOAST_DELAY_MS);
  load().then(
    (part) => {
      clearTimeout(slow);
      lost = 0;
      if (tap === taps) open(part);
    },
    (error) => {
      clearTimeout(slow);
      console.error('[加载]', error);
      endEntering();
      // After an update the server no longer has this page's files: only a fresh page finds the new ones. Where nothing
      // is kept, it would cost the game.
      toast(
        ++lost < 3 || !isLocalStorageAvailable()
          ? '这一处没能打开，请看看网络，再点一次'
          : '还是没能打开。网络要是好的，刷新页面就行，进度都在',
      );
    },
  );
}

/** Whoever leaves the game doesn't want what he has asked for last any more, whenever it comes. */
export function cancelOpenPart(): void {
  taps++;
  endEntering();
}

/** A part of the game that isn't loaded with the page. Called, it does something there: at once, or once fetched. */
export interface LatePart<Part> {
  (run: (part: Part) => void): void;
  /** Fetches the part ahead of the player's tap. */
  load(): Promise<Part>;
  /** The part, when it has been fetched. */
  there(): Part | undefined;
}

/** The door to a late part; `arrived` is done there once, before anything else. */
export function latePart<Part>(fetch: () => Promise<Part>, arrived?: (part: Part) => void): LatePart<Part> {
  let part: Part | undefined;
  const load = async (): Promise<Part> => {
    const fetched = await fetch();
    if (!part) {
      part = fetched;
      arrived?.(part);
    }
    return part;
  };
  const enter = (run: (part: Part) => void): void => (part ? run(part) : openPart(load, run));
  return Object.assign(enter, { load, there: () => part });
}
