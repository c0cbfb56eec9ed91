import { defineConfig } from 'vitest/config';
import { pictureList } from './tools/picture-list.ts';

export default defineConfig({
  test: {
    projects: [
      {
        plugins: [pictureList()],
        test: {
          name: 'rules',
          include: ['src/**/*.test.{ts,tsx}'],
          setupFiles: ['tools/test-ground.ts'],
          testTimeout: 30_000,
          hookTimeout: 30_000,
        },
      },
      {
        test: {
          name: 'play',
          include: ['test/**/*.test.ts'],
          // Long enough for a busy machine: it costs nothing where a test passes.
          testTimeout: 600_000,
          hookTimeout: 600_000,
          expect: { poll: { timeout: 90_000 } },
          maxWorkers: 3,
        },
      },
    ],
  },
});
