import { posix } from 'node:path';
import type { Plugin } from 'vite';

/** Fails the build if a style sheet's url() points to a missing file; otherwise only a gap on the page would tell. */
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
