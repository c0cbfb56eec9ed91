import { defineConfig } from 'vite';
import { classicScript } from './tools/classic-script.ts';
import { headScript } from './tools/head-script.ts';
import { pictureList } from './tools/picture-list.ts';
import { typeFaces } from './tools/type-faces.ts';

/** The oldest web view that the game runs in. */
const OLDEST = 'chrome64';

export default defineConfig({
  base: './',
  plugins: [typeFaces(), headScript(OLDEST), pictureList(), classicScript()],
  css: { transformer: 'lightningcss', lightningcss: { targets: { chrome: 64 << 16 } } },
  build: {
    target: OLDEST,
    cssTarget: OLDEST,
    cssMinify: 'lightningcss',
    // One style sheet, linked in the head: the title page is painted before the script has run.
    cssCodeSplit: false,
    modulePreload: false,
    assetsInlineLimit: 0,
    assetsDir: 'built',
    rollupOptions: { output: { format: 'iife' } },
  },
  server: { host: true },
  preview: { host: true },
});
