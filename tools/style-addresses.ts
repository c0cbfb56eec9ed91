import { posix } from 'node:path';
import type { Plugin } from 'vite';

/** The build fails when an address in a style sheet leads nowhere; otherwise only a hole in the page would tell. */
export function styleAddresses(): Plugin {
  return {
    name: 'style-addresses',
    apply: 'build',
    generateBundle(_, bundle) {
      for (const { fileName, ...part } of Object.values(bundle)) {
        if (part.type !== 'asset' || !fileName.endsWith('.css')) continue;
        for (const [, address = ''] of String(part.source).matchAll(/url\(["']?([^"')]+)/g)) {
          const there = /^(data:|#)/.test(address) || posix.join(posix.dirname(fileName), address) in bundle;
          if (!there) this.error(`${fileName}: there is no ${address}`);
        }
      }
    },
  };
}
