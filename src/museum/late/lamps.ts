/** Number of rows that light up one after another when the hall opens, and the delay between two, in ms. */
const ROWS_LIT_IN_TURN = 12;
const ROW_LIGHT_DELAY_MS = 70;
/** Time after which these rows are lit, in ms. */
const FIRST_ROWS_LIT_MS = 1200;

/**
 * Lights each row of the hall as it scrolls into view. A row's content is laid out in idle time, or at the latest when
 * it comes near the viewport, and then stays: scrolling only moves what is already drawn. Returns a cleanup function.
 */
export function lightRowsInView(walk: HTMLElement): () => void {
  const eye = new IntersectionObserver(
    (seen) => {
      for (const { isIntersecting, target } of seen) {
        if (!isIntersecting) continue;
        eye.unobserve(target);
        target.classList.add('lit');
        // The last row can't scroll far enough to trigger this, so it is lit with the one before it.
        const next = target.nextElementSibling;
        if (next && !next.nextElementSibling) next.classList.add('lit');
      }
    },
    { root: walk, rootMargin: '0px 0px -150px 0px' },
  );
  const furnish = (rank: Element): void => {
    surroundings.unobserve(rank);
    rank.classList.add('near');
  };
  const surroundings = new IntersectionObserver(
    (seen) => {
      for (const { isIntersecting, target } of seen) if (isIntersecting) furnish(target);
    },
    { root: walk, rootMargin: '0px 0px 480px 0px' },
  );
  let resting = 0;
  const whileResting = (): void => {
    const bare = walk.querySelector('.hall-rank:not(.near)');
    if (bare) furnish(bare);
    resting = bare ? requestIdleCallback(whileResting) : 0;
  };

  let count = 0;
  const timers = [
    setTimeout(() => {
      resting = requestIdleCallback(whileResting);
    }, FIRST_ROWS_LIT_MS),
  ];
  const watch = (rank: Node): void => {
    if (!(rank instanceof HTMLElement) || !rank.matches('.hall-rank, .hall-seat')) return;
    surroundings.observe(rank);
    if (count++ < ROWS_LIT_IN_TURN)
      timers.push(setTimeout(() => eye.observe(rank), 120 + ROW_LIGHT_DELAY_MS * count));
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
    if (resting) cancelIdleCallback(resting);
  };
}
