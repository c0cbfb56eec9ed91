import { defineConfig } from 'vite';
import { classicScript } from './tools/classic-script.ts';
import { headScript } from './tools/head-script.ts';

/** The oldest web view that the game runs in. */
const OLDEST = 'chrome64';

export default defineConfig({
  base: './',
  plugins: [headScript(OLDEST), classicScript()],
  css: { transformer: 'lightningcss', lightningcss: { targets: { chrome: 64 << 16 } } },
  build: {
    target: OLDEST,
    cssTarget: OLDEST,
    cssMinify: 'lightningcss',
    modulePreload: false,
    assetsInlineLimit: 0,
    assetsDir: 'built',
    rollupOptions: { output: { format: 'iife' } },
  },
  server: { host: true },
  preview: { host: true },
});
