import { readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const FOLDER = 'public/assets';

/** The antiques: whatever the player may own and show around. */
const ANTIQUE = /^((?:art|relic|gp)_\w+)\.webp$/;

/**
 * Writes each antique's photograph a second time, as a script. In a page that runs from a file, a picture made
 * from other files can't be saved, and scripts are the only files whose content the page may have.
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
