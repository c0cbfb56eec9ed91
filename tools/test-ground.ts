import { afterAll, vi } from 'vitest';
import { setRandom } from '../src/core/chance';
import { loadTexts } from '../src/customers/texts';
import { loadIncidents } from '../src/events/content';
import { drawOverlays } from '../src/page/overlay';
import { onChange } from '../src/record/changed';

// Every test file draws the same luck at every run, the device's cryptographic one included: a failure can be
// looked at again.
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

// What outlives its file would find the file's page gone. So each file ends its own timers, and waits for the late parts
// that it has asked for.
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

// What lies over the stage follows the record; who wants the screens too says so.
onChange(drawOverlays);

// Sellers speak from the first moment on, as they do once the title page has been looked at.
await Promise.all([loadTexts(), loadIncidents()]);
