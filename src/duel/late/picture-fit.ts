// Old web views lay out a picture that fills its frame wrongly, or load one and never paint it. Every card's
// picture is measured against its frame, and nothing is touched where all is well.
import { afterFrame } from '../../core/quiet';
import { $ } from '../../page/draw';

/** Stands in where there is no picture at all. */
export const PLACEHOLDER = 'assets/ic_auction.png';

const FRAME = '.db-frame';
/** The pieces to choose from. The two caskets of a hand turn over: they are never measured. */
const LAID_OUT = `.d-card ${FRAME}, .d-bed ${FRAME}`;

const inPlace = (image: Element, frame: Element, width: number): boolean => {
  const inner = image.getBoundingClientRect();
  const outer = frame.getBoundingClientRect();
  // The whole table is drawn smaller or larger than it is laid out.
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

/** Sets right what is wrong with a frame's picture. Answers whether anything is, or was. */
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

/** Measures every card on the table. Where something was wrong it answers a line that tells what, else nothing. */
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
 * A picture has come: a mark that it was missing goes, and it is measured, together with all that come in the same
 * frame. By then the page stands: before, it would have to be laid out once for each picture.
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

/** A picture is missing: the category's takes its place, then the one for everything, then a line that says so. */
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

/** Measures the cards once the page stands, or has its new size. */
export function schedulePictureFit(delay = 280): void {
  clearTimeout(waiting);
  waiting = setTimeout(() => tell(dbFitCards()), delay);
}

/** Keeps the cards' pictures in their frames; whoever asks is told when a device gets them wrong. */
export function watchFrames(dbFitNote: (note: string) => void): void {
  tell = dbFitNote;
  const again = () => schedulePictureFit(90);
  window.addEventListener('resize', again);
  window.addEventListener('orientationchange', again);
}
