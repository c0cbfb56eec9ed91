import { afterAll, vi } from 'vitest';
import { setRandom } from '../src/core/chance';
import { loadTexts } from '../src/customers/texts';
import { loadIncidents } from '../src/events/content';
import { drawOverlays } from '../src/page/overlay';
import { onChange } from '../src/record/changed';

// Seeds all random numbers, including `crypto.getRandomValues`: every run of a test file is the same, so that a failure
// can be reproduced.
let seed = Number(process.env.LUCK ?? 1990);
Math.random = () => {
  seed = (seed + 0x6d2b79f5) | 0;
  let mixed = Math.imul(seed ^ (seed >>> 15), seed | 1);
  mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
};
setRandom();
crypto.getRandomValues = <T extends ArrayBufferView | null>(words: T): T => {
  if (words instanceof Uint32Array) for (const i of words.keys()) words[i] = Math.random() * 2 ** 32;
  return words;
};

// Timers and lazy imports that outlive their test file would find its page gone. So each file clears its timers, and
// waits for its imports.
const pending = new Set<ReturnType<typeof setTimeout>>();
const start = globalThis.setTimeout;

globalThis.setTimeout = Object.assign(
  (...args: Parameters<typeof start>) => {
    const timer = start(...args);
    pending.add(timer);
    return timer;
  },
  { __promisify__: start.__promisify__ },
) as typeof start;

afterAll(async () => {
  for (const timer of pending) clearTimeout(timer);
  pending.clear();
  await vi.dynamicImportSettled();
});

// Redraws the overlays after each change; a test that needs the screens, too, registers them itself.
onChange(drawOverlays);

// The sellers' texts are there from the start, as they are in the game after the title page.
await Promise.all([loadTexts(), loadIncidents()]);
