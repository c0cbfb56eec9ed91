/** Animates the open stone from the stall into its result card. Returns false if the stone isn't visible. */
export function animateIntoCard(canvas: HTMLCanvasElement, stage: HTMLElement): boolean {
  const from = canvas.getBoundingClientRect();
  if (!from.width) return false;
  stage.append(canvas);
  stage.classList.add('open-stone');
  const panel = stage.closest<HTMLElement>('.panel');
  if (!panel || !canvas.animate) return true;
  // No entrance animation for the whole panel: the stone is already visible.
  panel.style.animation = 'none';
  const zoom = Number.parseFloat(getComputedStyle(panel).getPropertyValue('zoom')) || 1;
  const to = canvas.getBoundingClientRect();
  // Old web views report sizes within a zoomed panel as if it weren't zoomed.
  const told = Math.abs(to.width - canvas.offsetWidth) < 1 ? zoom : 1;
  const x = from.left + from.width / 2 - (to.left + to.width / 2) * told;
  const y = from.top + from.height / 2 - (to.top + to.height / 2) * told;
  const size = from.width / (to.width * told);
  canvas.animate(
    [{ transform: `translate(${x / zoom}px, ${y / zoom}px) scale(${size})` }, { transform: 'none' }],
    { duration: 320, easing: 'cubic-bezier(.2,.8,.3,1)' },
  );
  // A dark background for the stone, which fades out while the card appears.
  const dark = document.createElement('i');
  dark.className = 'card-dark';
  stage.before(dark);
  dark.animate([{ opacity: 1 }, { opacity: 0 }], { duration: 300, easing: 'ease-in' }).onfinish = () =>
    dark.remove();
  const close = (part: Element | null | undefined, way: number) =>
    part?.animate(
      [
        { transform: `translateY(${way}px)`, opacity: 0 },
        { transform: 'none', opacity: 1 },
      ],
      {
        duration: 300,
        easing: 'cubic-bezier(.2,.8,.3,1)',
      },
    );
  close(panel.querySelector('.panel-head'), -30);
  for (const part of panel.querySelectorAll(
    '.result-card > :not(.stamp):not(.on-stone), .on-stone > :not(.result-stage):not(.card-dark), #fbClose',
  )) {
    // `.fortune` doesn't slide: past the panel's edge it would make the panel scroll.
    close(part, part.className === 'fortune' ? 0 : 26);
  }
  return true;
}
