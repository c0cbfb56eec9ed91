import { defineConfig } from 'vitest/config';
import { pictureList } from './tools/picture-list.ts';

export default defineConfig({
  test: {
    projects: [
      {
        plugins: [pictureList()],
        test: {
          name: 'rules',
          include: ['src/**/*.test.{ts,tsx}', 'tools/**/*.test.ts'],
          setupFiles: ['tools/test-ground.ts'],
          testTimeout: 30_000,
        },
      },
      {
        test: {
          name: 'play',
          include: ['test/**/*.test.ts'],
          testTimeout: 60_000,
          hookTimeout: 120_000,
          maxWorkers: 3,
        },
      },
    ],
  },
});
