import { build, type Plugin } from 'vite';

/**
 * Writes src/head/head.ts into the page's head as a plain inline script: it must run before
 * everything else, also when the game's own script can't be loaded.
 */
export function headScript(target: string): Plugin {
  return {
    name: 'head-script',
    transformIndexHtml: {
      order: 'post',
      async handler(html) {
        const result = await build({
          configFile: false,
          logLevel: 'error',
          build: {
            write: false,
            target,
            lib: { entry: 'src/head/head.ts', formats: ['iife'], name: 'kxHead' },
          },
        });
        const output = (Array.isArray(result) ? result : [result]).flatMap((r) =>
          'output' in r ? r.output : [],
        );
        const code = output.map((file) => (file.type === 'chunk' ? file.code : '')).join('');
        return html.replace(
          '<!-- head script -->',
          () => `<script>${code.replace(/<\/script/gi, '<\\/script')}</script>`,
        );
      },
    },
  };
}
