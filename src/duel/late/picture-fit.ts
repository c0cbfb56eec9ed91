// Workaround for old web views that size an image wrongly in its frame, or load one and never paint it. Measures the
// image of every card against its frame, and changes only those that are wrong.
import { afterFrame } from '../../core/quiet';
import { $ } from '../../page/draw';

/** Fallback image. */
export const PLACEHOLDER = 'assets/ic_auction.png';

const FRAME = '.db-frame';
/** The cards to choose from, and the chosen ones. The two cards of a hand are never measured, as they are flipped. */
const LAID_OUT = `.d-card ${FRAME}, .d-bed ${FRAME}`;

const inPlace = (image: Element, frame: Element, width: number): boolean => {
  const inner = image.getBoundingClientRect();
  const outer = frame.getBoundingClientRect();
  // The whole page is scaled, so its rectangles differ from the layout sizes.
  const scale = outer.width / width || 1;
  const slack = 2 * scale;
  return (
    inner.width >= 0.8 * outer.width &&
    inner.height >= 0.8 * outer.height &&
    inner.left >= outer.left - slack &&
    inner.top >= outer.top - slack &&
    inner.right <= outer.right + slack &&
    inner.bottom <= outer.bottom + slack
  );
};

/** Corrects a frame's image if necessary. Returns whether it is wrong, or was. */
function measure(frame: HTMLElement): boolean {
  const image = frame.querySelector('img');
  const width = frame.offsetWidth;
  if (!image?.complete || width <= 1) return false;
  if (!image.naturalWidth) {
    frame.classList.add('db-noart');
    frame.style.backgroundImage = 'none';
    return true;
  }
  if (image.style.position) return true;
  if (!frame.matches(LAID_OUT) || inPlace(image, frame, width)) return false;
  Object.assign(image.style, {
    position: 'absolute',
    left: '0',
    top: '0',
    width: `${width}px`,
    height: `${frame.offsetHeight}px`,
  });
  return true;
}

/** Measures all cards. Returns a line with details if something was wrong, else an empty text. */
function dbFitCards(): string {
  const frames = [...($('dbOverlay')?.querySelectorAll<HTMLElement>(LAID_OUT) ?? [])];
  const odd = frames.filter(measure).length;
  const [frame] = frames;
  const image = frame?.querySelector('img');
  return odd && frame && image
    ? `图片兼容模式 · 异常 ${odd}/${frames.length} · 框 ${frame.offsetWidth}x${frame.offsetHeight} · 图 ${image.offsetWidth}x${image.offsetHeight} · 解码 ${image.naturalWidth}`
    : '';
}

const come = new Set<HTMLElement>();

/**
 * Handles a loaded image: removes the mark for a missing one, and measures it after this frame, together with all that
 * load in the same frame. Measuring at once would cost a layout for each image.
 */
export function fitPicture(image: HTMLImageElement): void {
  const frame = image.closest<HTMLElement>(FRAME);
  if (!frame) return;
  frame.classList.remove('db-noart');
  if (!come.size)
    afterFrame(() => {
      const frames = [...come];
      come.clear();
      frames.forEach(measure);
    });
  come.add(frame);
}

/** Handles a missing image: tries the category's, then `PLACEHOLDER`, then shows a text instead. */
export function showFallbackPicture(image: HTMLImageElement, category?: string): void {
  const next = [category, PLACEHOLDER].find((src) => src && !tried(image).includes(src));
  const frame = image.closest<HTMLElement>(FRAME);
  if (!next) {
    if (frame) measure(frame);
    return;
  }
  image.dataset.tried = [...tried(image), next].join(' ');
  image.src = next;
  if (frame) frame.style.backgroundImage = `url(${JSON.stringify(next)})`;
}

const tried = (image: HTMLImageElement): string[] => (image.dataset.tried ?? '').split(' ');

let waiting: ReturnType<typeof setTimeout> | undefined;
let tell = (_note: string): void => {};

/** Measures the cards after a delay, once the layout is complete; debounced. */
export function schedulePictureFit(delay = 280): void {
  clearTimeout(waiting);
  waiting = setTimeout(() => tell(dbFitCards()), delay);
}

/** Measures the cards again after each resize. The callback gets the result of every measurement. */
export function watchFrames(dbFitNote: (note: string) => void): void {
  tell = dbFitNote;
  const again = () => schedulePictureFit(90);
  window.addEventListener('resize', again);
  window.addEventListener('orientationchange', again);
}
