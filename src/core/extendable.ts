// biome-ignore lint/suspicious/noExplicitAny: the helper takes functions of any shape
type AnyFunction = (...args: any[]) => any;

/** A function that other modules can wrap; callers use it like any other. */
export interface Extendable<F extends AnyFunction> {
  (...args: Parameters<F>): ReturnType<F>;
  /** Wraps the current function, passed to `step` as `next`. Adding the same step again has no effect. */
  extend(step: (next: F) => F): void;
}

/** Makes a function extendable: every caller gets the latest version, however it was imported. */
export function extendable<F extends AnyFunction>(base: F): Extendable<F> {
  let current = base;
  const steps = new Set<(next: F) => F>();
  const call = ((...args: Parameters<F>) => current(...args)) as Extendable<F>;
  call.extend = (step) => {
    if (steps.has(step)) return;
    steps.add(step);
    current = step(current);
  };
  return call;
}
