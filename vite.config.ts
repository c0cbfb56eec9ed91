import { defineConfig } from 'vite';
import { classicScripts } from './tools/classic-scripts.ts';
import { headScript } from './tools/head-script.ts';
import { photoScripts } from './tools/photo-scripts.ts';
import { pictureList } from './tools/picture-list.ts';
import { styleAddresses } from './tools/style-addresses.ts';
import { typeFaces } from './tools/type-faces.ts';

/** The oldest web view that the game runs in. */
const OLDEST = 'chrome64';
/** The oldest Safari that the game runs in: it knows some CSS properties only with a prefix. */
const OLDEST_SAFARI = 'ios14';

export default defineConfig({
  base: './',
  plugins: [
    typeFaces(),
    headScript(OLDEST),
    pictureList(),
    photoScripts(),
    styleAddresses(),
    classicScripts(),
  ],
  css: { transformer: 'lightningcss', lightningcss: { targets: { chrome: 64 << 16, ios_saf: 14 << 16 } } },
  build: {
    target: OLDEST,
    cssTarget: [OLDEST, OLDEST_SAFARI],
    cssMinify: 'lightningcss',
    modulePreload: false,
    assetsInlineLimit: 0,
    assetsDir: 'built',
    chunkSizeWarningLimit: 700,
    rollupOptions: { output: { format: 'cjs' }, transform: { define: { 'import.meta': '{}' } } },
  },
  // URLs of pictures in lazy-loaded chunks are relative to the page, not to the chunk.
  experimental: {
    renderBuiltUrl: (file, { hostType }) =>
      hostType === 'js' ? { runtime: JSON.stringify(file) } : undefined,
  },
  server: { host: true },
  preview: { host: true },
});
