const SPLIT_ANIMATION_MS = 1500;

/**
 * Animates an image being cut: a blade flashes down the middle and the halves lean apart, with a glow between them
 * unless `win` is false. Afterwards the image is whole again.
 */
export function doSplitReveal(
  stage: HTMLElement | null,
  source: string,
  win?: boolean,
  picture?: HTMLElement | null,
): void {
  if (!stage || !source) return;
  const piece = (name: string) => {
    const element = document.createElement(name.startsWith('split-half') ? 'img' : 'i');
    element.className = name;
    if (element instanceof HTMLImageElement) element.src = source;
    stage.append(element);
    return element;
  };
  if (picture) picture.style.visibility = 'hidden';
  const pieces = [
    piece('split-half left'),
    piece('split-half right'),
    piece(win === false ? 'split-seam dead' : 'split-seam'),
    piece('split-blade'),
  ];
  setTimeout(() => {
    for (const element of pieces) element.remove();
    if (picture) picture.style.visibility = '';
  }, SPLIT_ANIMATION_MS);
}

/** Plays the split animation on the image of a stage. */
export function playCutFX(win: boolean, stage: HTMLElement): void {
  const picture = stage.querySelector<HTMLImageElement>('.result-art') ?? stage.querySelector('img');
  if (picture) doSplitReveal(stage, picture.src, win, picture);
}
