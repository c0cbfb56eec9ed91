/** Ranks whose lamps come on one after the other as the hall opens, and the time between two. */
const FIRST = 12;
const BEAT = 70;

/**
 * Lights every rank as it comes into view, and leaves it lit. What is far from view isn't drawn at all. Answers
 * how to stop.
 */
export function lightUp(walk: HTMLElement): () => void {
  const eye = new IntersectionObserver(
    (seen) => {
      for (const { isIntersecting, target } of seen) {
        if (!isIntersecting) continue;
        eye.unobserve(target);
        target.classList.add('lit');
        // Nobody can walk further than the last rank: it is lit with the one before it.
        const next = target.nextElementSibling;
        if (next && !next.nextElementSibling) next.classList.add('lit');
      }
    },
    { root: walk, rootMargin: '0px 0px -150px 0px' },
  );
  const surroundings = new IntersectionObserver(
    (seen) => {
      for (const { isIntersecting, target } of seen) target.classList.toggle('near', isIntersecting);
    },
    // Uneven, so that one rank doesn't come in the very frame in which another goes.
    { root: walk, rootMargin: '309px 0px 480px 0px' },
  );
  let count = 0;
  const timers: ReturnType<typeof setTimeout>[] = [];
  const watch = (rank: Node): void => {
    if (!(rank instanceof HTMLElement) || !rank.matches('.hall-rank, .hall-seat')) return;
    surroundings.observe(rank);
    if (count++ < FIRST) timers.push(setTimeout(() => eye.observe(rank), 120 + BEAT * count));
    else eye.observe(rank);
  };
  for (const rank of walk.children) watch(rank);
  const growth = new MutationObserver((changes) => {
    for (const { addedNodes } of changes) addedNodes.forEach(watch);
  });
  growth.observe(walk, { childList: true });
  return () => {
    growth.disconnect();
    eye.disconnect();
    surroundings.disconnect();
    timers.forEach(clearTimeout);
  };
}
