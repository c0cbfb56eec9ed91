import { existsSync, readdirSync } from 'node:fs';
import type { Plugin } from 'vite';

const NAME = 'virtual:webp-pictures';
const FOLDER = 'public/assets';

/** Provides the list of the game's WebP pictures: `import pictures from 'virtual:webp-pictures'`. */
export function pictureList(): Plugin {
  return {
    name: 'picture-list',
    resolveId: (id) => (id === NAME ? `\0${NAME}` : undefined),
    load: (id) => (id === `\0${NAME}` ? `export default ${JSON.stringify(pictures())}` : undefined),
  };
}

/** All WebP files below the folder, except the thumbnails and shapes, which go with the others. */
function pictures(): string[] {
  if (!existsSync(FOLDER)) return [];
  return readdirSync(FOLDER, { recursive: true, encoding: 'utf8' })
    .map((path) => path.replace(/\\/g, '/'))
    .filter((path) => path.endsWith('.webp') && !/^(?:thumb|shape)\//.test(path))
    .sort();
}
