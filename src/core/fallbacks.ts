// Polyfills for library calls that the oldest web view (Chromium 64) or any Safari lacks. The build transpiles syntax
// and styles, but adds no polyfills: when the game starts using such a call, add it here, as the test reminds.

/** The polyfills, by the object that they are added to. */
export const FALLBACKS: readonly [holder: object, calls: Record<string, (...args: never[]) => unknown>][] = [
  [
    Object,
    {
      fromEntries(pairs: Iterable<readonly [PropertyKey, unknown]>) {
        const object: Record<PropertyKey, unknown> = {};
        for (const [key, value] of pairs ?? []) object[key] = value;
        return object;
      },
      // biome-ignore lint/suspicious/noPrototypeBuiltins: this is what stands in for the better way
      hasOwn: (object: object, key: PropertyKey) => Object.prototype.hasOwnProperty.call(object, key),
    },
  ],
  [
    Array.prototype,
    {
      at(this: unknown[], index: number) {
        const i = Math.trunc(index) || 0;
        return this[i < 0 ? this.length + i : i];
      },
      findLast(this: unknown[], test: (value: unknown, i: number, list: unknown[]) => unknown) {
        for (let i = this.length - 1; i >= 0; i--) if (test(this[i], i, this)) return this[i];
        return undefined;
      },
      flat(this: unknown[], depth = 1): unknown[] {
        return this.reduce<unknown[]>((all, value) => {
          if (!Array.isArray(value)) all.push(value);
          else for (const inner of depth > 1 ? value.flat(depth - 1) : value) all.push(inner);
          return all;
        }, []);
      },
      flatMap(this: unknown[], make: (value: unknown, i: number, list: unknown[]) => unknown) {
        const lists = this.map(make);
        return lists.flat();
      },
    },
  ],
  [
    String.prototype,
    {
      replaceAll(this: string, found: string | RegExp, next: string & ((found: string) => string)) {
        const every = typeof found === 'string' ? found.replace(/[.*+?^${}()|[\]\\]/g, '\\$&') : found;
        return this.replace(typeof every === 'string' ? new RegExp(every, 'g') : every, next);
      },
    },
  ],
  [
    typeof crypto === 'undefined' ? {} : crypto,
    {
      // Newer web views lack it too, on a page served over plain HTTP.
      randomUUID: () => `${Date.now()}-${crypto.getRandomValues(new Uint32Array(2)).join('-')}`,
    },
  ],
  [
    typeof window === 'undefined' ? {} : window,
    {
      // Preact schedules its renders with it.
      queueMicrotask(run: () => void) {
        Promise.resolve()
          .then(run)
          .catch((error) =>
            setTimeout(() => {
              throw error;
            }),
          );
      },
      // Missing in every Safari. Each callback is told that it has 8 ms, what a frame can spare.
      requestIdleCallback: (run: (deadline: IdleDeadline) => void) =>
        setTimeout(() => run({ didTimeout: false, timeRemaining: () => 8 }), 50),
      cancelIdleCallback: (step: number) => clearTimeout(step),
    },
  ],
];

for (const [holder, calls] of FALLBACKS) {
  for (const [name, value] of Object.entries(calls)) {
    if (!(name in holder)) Object.defineProperty(holder, name, { value, writable: true, configurable: true });
  }
}
