import type { Plugin } from 'vite';

/**
 * The page's own small module system. Each part of the game announces itself with `kxPart`; `kxLoad` fetches
 * the script of a late one with all that it needs, its style sheet too, and `kxUse` runs a part that is there.
 * A part that couldn't be fetched is tried again by the next call.
 */
const LOADER = `var kxParts={},kxLoad=function(name){
var part=kxParts[name]=kxParts[name]||{};
return part.there=part.there||new Promise(function(done,fail){
if(part.run)return done();
var sheet=/css$/.test(name),tag=document.createElement(sheet?'link':'script');
if(sheet){tag.rel='stylesheet';tag.href='built/'+name;part.needs=[];part.run=function(){}}else tag.src='built/'+name;
tag.onload=done;tag.onerror=function(){if(sheet)part.run=0;tag.remove();fail(Error(name))};
document.head.appendChild(tag)
}).then(function(){return Promise.all(part.needs.map(kxLoad))}).then(function(){return kxUse(name)
}).catch(function(error){part.there=0;throw error})
},kxUse=function(name){
var part=kxParts[name],out=part.out;
if(!out){part.out=out={};try{part.run(kxUse,out)}catch(error){part.out=0;throw error}}
return out
},kxPart=function(name,needs,run){var part=kxParts[name]=kxParts[name]||{};part.needs=needs;part.run=run};`;

/**
 * Adds the game's script with the frame that paints the title page: it runs after it, and was fetched meanwhile. It
 * would hold up the first picture otherwise. A page that isn't looked at paints nothing, and starts all the same.
 */
const starter = (address: string): string => `<link rel="preload" as="script" href="${address}">
<script>(function(added){
function add(){
if(added)return;added=1;
var script=document.createElement('script');script.src='${address}';document.head.appendChild(script)
}
requestAnimationFrame(add);setTimeout(add,1000)
})()</script>`;

/** What the first part asks for at once is on its way by then. */
const preload = (file: string, kind: string): string => `<link rel="preload" as="${kind}" href="./${file}">`;

const PRELOADER = '\0vite/preload-helper.js';

const baseName = (file: string): string => file.replace(/^.*\//, '');

/** The built page runs from a file address too, where module scripts are refused: all its parts are classic scripts. */
export function classicScripts(): Plugin {
  return {
    name: 'classic-scripts',
    apply: 'build',
    enforce: 'pre',
    // The build's own helper prepares module scripts for a late part: there are none.
    load: (id) => (id === PRELOADER ? 'export const __vitePreload = (load) => load();' : undefined),
    generateBundle(_, bundle) {
      for (const part of Object.values(bundle)) {
        if (part.type !== 'chunk') continue;
        const name = JSON.stringify(baseName(part.fileName));
        // The page itself links the style sheet of the first part.
        const sheets = part.isEntry ? [] : [...(part.viteMetadata?.importedCss ?? [])];
        const needs = JSON.stringify([...part.imports, ...sheets].map(baseName));
        const code = part.code
          .replace(/Promise\.resolve\(\)\.then\(\(\)=>require\((["'`])\.\/([^"'`]+)\1\)\)/g, 'kxLoad("$2")')
          .replace(/\brequire\((["'`])\.\/([^"'`]+)\1\)/g, 'require("$2")');
        // In brackets, or the browser would go through the whole part twice: first to find its end, then to run it.
        const wrapped = `kxPart(${name},${needs},(function(require,exports){${code}\n}));`;
        part.code = part.isEntry ? `${LOADER}${wrapped}kxUse(${name});` : wrapped;
      }
    },
    transformIndexHtml: {
      order: 'post',
      handler: (html, { bundle = {}, chunk }) => {
        const next = (chunk?.dynamicImports ?? []).flatMap((file) => {
          const part = bundle[file];
          const sheets = part?.type === 'chunk' ? [...(part.viteMetadata?.importedCss ?? [])] : [];
          return [preload(file, 'script'), ...sheets.map((sheet) => preload(sheet, 'style'))];
        });
        return html
          .replace(/<script type="module" crossorigin src="([^"]+)"><\/script>/, (_, address) =>
            starter(address),
          )
          .replace(/<link rel="stylesheet" crossorigin[^>]*>/, (link) =>
            [link.replace(' crossorigin', ''), ...next].join('\n  '),
          );
      },
    },
  };
}
