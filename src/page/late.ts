import { endEntering } from '../head/entering';
import { toast } from './toast';

const PATIENCE = 400;

let taps = 0;

/**
 * Fetches a part of the game that isn't loaded with the page, and goes on with it. When it can't be had, the
 * player is told, and his next tap tries again. Of several taps made meanwhile the last one counts.
 */
export function openPart<Part>(load: () => Promise<Part>, open: (part: Part) => void): void {
  const tap = ++taps;
  const slow = setTimeout(() => toast('稍等，正在取来'), PATIENCE);
  load().then(
    (part) => {
      clearTimeout(slow);
      if (tap === taps) open(part);
    },
    (error) => {
      clearTimeout(slow);
      console.error('[加载]', error);
      endEntering();
      toast('这一处没能打开，请看看网络，再点一次');
    },
  );
}
