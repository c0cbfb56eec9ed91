import { readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const FOLDER = 'public/assets';

/** Pictures of antiques: whatever the player can own and share. */
const ANTIQUE = /^((?:art|relic|gp)_\w+)\.webp$/;

/**
 * Emits each antique's picture a second time, as a script. On a file:// page a canvas with pictures from other files
 * can't be exported, and scripts are the only files whose content the page can get.
 */
export function photoScripts(): Plugin {
  return {
    name: 'photo-scripts',
    apply: 'build',
    generateBundle() {
      for (const file of readdirSync(FOLDER)) {
        const name = ANTIQUE.exec(file)?.[1];
        if (!name) continue;
        const photo = readFileSync(`${FOLDER}/${file}`, 'base64');
        const source = `kxPhoto="data:image/webp;base64,${photo}"`;
        this.emitFile({ type: 'asset', fileName: `built/photos/${name}.js`, source });
      }
    },
  };
}
