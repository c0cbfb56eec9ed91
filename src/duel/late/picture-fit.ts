// Old web views lay out a picture that fills its frame wrongly, or load one and never paint it. Every card's
// picture is measured against its frame, and nothing is touched where all is well.
import { $ } from '../../page/draw';

/** Stands in where there is no picture at all. */
export const PLACEHOLDER = 'assets/ic_auction.png';

const FRAME = '.db-frame';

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

function measure(frame: HTMLElement): void {
  const image = frame.querySelector('img');
  const width = frame.offsetWidth;
  if (!image?.complete || width <= 1) return;
  if (!image.naturalWidth) {
    frame.classList.add('db-noart');
    frame.style.backgroundImage = 'none';
  } else if (!inPlace(image, frame, width)) {
    Object.assign(image.style, {
      position: 'absolute',
      left: '0',
      top: '0',
      width: `${width}px`,
      height: `${frame.offsetHeight}px`,
    });
  }
}

/** A picture has come: a mark that it was missing goes, and it is measured. */
export function fitPicture(image: HTMLImageElement): void {
  const frame = image.closest<HTMLElement>(FRAME);
  if (!frame) return;
  frame.classList.remove('db-noart');
  measure(frame);
}

/** A picture is missing: the category's takes its place, then the one for everything, then a line that says so. */
export function otherPicture(image: HTMLImageElement, category?: string): void {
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

let turning: ReturnType<typeof setTimeout> | undefined;

/** Measures all cards again once the window has its new size. */
export function watchFrames(): void {
  const again = () => {
    clearTimeout(turning);
    turning = setTimeout(() => $('dbOverlay')?.querySelectorAll<HTMLElement>(FRAME).forEach(measure), 90);
  };
  window.addEventListener('resize', again);
  window.addEventListener('orientationchange', again);
}
