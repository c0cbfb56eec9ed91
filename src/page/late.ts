import { endEntering, isEntering } from '../head/entering';
import { isLocalStorageAvailable } from '../host/storage';
import { toast } from './toast';

const LOADING_TOAST_DELAY_MS = 400;
const LOADING_TOAST_REPEAT_MS = 1500;

let taps = 0;
/** Number of failed loads in a row. */
let lost = 0;

/**
 * Loads a lazy-loaded part of the game, then calls `open` with it. If loading fails, a toast says so, and the next tap
 * tries again. If several taps come meanwhile, only the last one counts.
 */
export function openPart<Part>(load: () => Promise<Part>, open: (part: Part) => void): void {
  const tap = ++taps;
  let slow = setTimeout(function tell() {
    toast('稍等，正在取来');
    // While a game is being entered, nothing else is visible: repeats the toast.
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
      // After an update the server no longer has this page's chunks: only a reload finds the new ones. Where saves
      // aren't kept, a reload would lose the game, so it isn't suggested.
      toast(
        ++lost < 3 || !isLocalStorageAvailable()
          ? '这一处没能打开，请看看网络，再点一次'
          : '还是没能打开。网络要是好的，刷新页面就行，进度都在',
      );
    },
  );
}

/** Cancels the last `openPart`, because the player leaves the game: its part isn't opened once loaded. */
export function cancelOpenPart(): void {
  taps++;
  endEntering();
}

/** A lazy-loaded part of the game. Calling it runs a callback with the part: at once, or once it is loaded. */
export interface LatePart<Part> {
  (run: (part: Part) => void): void;
  /** Preloads the part. */
  load(): Promise<Part>;
  /** The part, if it is loaded. */
  there(): Part | undefined;
}

/** Makes a `LatePart`; `arrived` runs once after loading, before any other callback. */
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
