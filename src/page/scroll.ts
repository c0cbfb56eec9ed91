/** Scrolls with the next frame: within the tap, the page would have to work out its layout twice. */
function scrollScreen(to: (screen: Element) => number, smooth: boolean): void {
  requestAnimationFrame(() => {
    const screen = document.querySelector('.screen.active');
    if (!screen) return;
    if (smooth && 'scrollBehavior' in document.documentElement.style)
      screen.scrollTo({ top: to(screen), behavior: 'smooth' });
    else screen.scrollTop = to(screen);
  });
}

/** Takes the screen on show back to its top, at once or smoothly. */
export const scrollContentTop = (smooth = false): void => scrollScreen(() => 0, smooth);

/** Brings the foot of the screen on show into view. */
export const scrollContentEnd = (): void => scrollScreen(({ scrollHeight }) => scrollHeight, true);
