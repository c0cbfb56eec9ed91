/** Scrolls in the next frame: within the tap's event handler it would force an extra layout. */
function scrollScreen(to: (screen: Element) => number, smooth: boolean): void {
  requestAnimationFrame(() => {
    const screen = document.querySelector('.screen.active');
    if (!screen) return;
    if (smooth && 'scrollBehavior' in document.documentElement.style)
      screen.scrollTo({ top: to(screen), behavior: 'smooth' });
    else screen.scrollTop = to(screen);
  });
}

/** Scrolls the active screen to its top, at once or smoothly. */
export const scrollContentTop = (smooth = false): void => scrollScreen(() => 0, smooth);

/** Scrolls the active screen smoothly to its end. */
export const scrollContentEnd = (): void => scrollScreen(({ scrollHeight }) => scrollHeight, true);

/** Scrolls the active screen smoothly down until this part of it is at its top. A screen further down stays there. */
export const scrollDownTo = (selector: string): void =>
  scrollScreen(
    (screen) => Math.max(screen.scrollTop, screen.querySelector<HTMLElement>(selector)?.offsetTop ?? 0),
    true,
  );
