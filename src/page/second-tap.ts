import './second-tap.css';

/** How long a finger may take for the second half of a double tap. */
const SOON = 350;

/**
 * Keeps the second half of a double tap away from whatever the first half brought up in its place: nobody
 * closes the week and sends the new week's first visitor away in one breath.
 */
export function stopSecondTaps(): void {
  const shield = document.createElement('div');
  shield.className = 'tap-shield';
  shield.hidden = true;
  document.body.append(shield);
  let leaving: ReturnType<typeof setTimeout>;

  const cover = (x: number, y: number) => {
    Object.assign(shield.style, { left: `${x}px`, top: `${y}px` });
    shield.hidden = false;
    clearTimeout(leaving);
    leaving = setTimeout(() => {
      shield.hidden = true;
    }, SOON);
  };

  const afterTap = ({ detail, clientX: x, clientY: y, target }: MouseEvent) => {
    const pressed = target instanceof Element && target.closest('button, label');
    // Without a count it was pressed by a key, or by the game itself.
    if (!detail || !pressed) return;
    // Once the tap has done its work: the same button takes the next one as well.
    setTimeout(() => {
      if (!pressed.contains(document.elementFromPoint(x, y))) cover(x, y);
    });
  };
  document.addEventListener('click', afterTap, true);
}
