/** Takes the screen on show back to its top, at once or smoothly. */
export function scrollContentTop(smooth = false): void {
  const screen = document.querySelector('.screen.active');
  if (!screen) return;
  if (smooth && 'scrollBehavior' in screen.ownerDocument.documentElement.style) {
    screen.scrollTo({ top: 0, behavior: 'smooth' });
  } else screen.scrollTop = 0;
}
