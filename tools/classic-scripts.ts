import type { Plugin } from 'vite';

/**
 * A small module loader for classic scripts. Each chunk registers itself with `kxPart`; `kxLoad` loads a lazy one with
 * its dependencies, and its style sheets at the same time; `kxUse` runs a loaded chunk. If loading fails, the next call
 * tries again; the error has `lost` set. `kxNext` is the script of the chunk that the entry loads first, already on its
 * way. A chunk that is waited for runs within its own script where it can: then the browser caches its compiled code
 * for the next visit.
 */
const LOADER = `var kxParts={},kxLoad=function(name,sheets){
var part=kxParts[name]=kxParts[name]||{};
if(sheets)sheets.map(function(sheet){kxLoad(sheet).catch(function(){})});
return part.there=part.there||new Promise(function(done,fail){
if(part.run)return done();
var sheet=/css$/.test(name),next=window.kxNext,tag;
if(next&&next.src.slice(-name.length)===name){tag=next;window.kxNext=0}else tag=document.createElement(sheet?'link':'script');
if(sheet){tag.rel='stylesheet';tag.href='built/'+name;part.needs=[];part.run=function(){}}else if(tag!==next)tag.src='built/'+name;
tag.onload=done;tag.onerror=function(){if(sheet)part.run=0;tag.remove();fail(Object.assign(Error(name),{lost:1}))};
if(tag!==next)document.head.appendChild(tag)
}).then(function(){return Promise.all(part.needs.map(function(need){return kxLoad(need)}))}).then(function(){return kxUse(name)
}).catch(function(error){part.there=0;throw error})
},kxUse=function(name){
var part=kxParts[name],out=part.out;
if(!out){part.out=out={};try{part.run(kxUse,out)}catch(error){part.out=0;throw error}}
return out
},kxPart=function(name,needs,run){var part=kxParts[name]=kxParts[name]||{};part.needs=needs;part.run=run;
if(part.there&&needs.every(function(need){return kxParts[need]&&kxParts[need].out}))try{kxUse(name)}catch(error){}
};`;

/**
 * Makes the browser compile a chunk's functions on another thread while it loads, not on the main thread when called.
 */
const EAGER_COMPILE_HINT = '//# allFunctionsCalledOnLoad\n';

/**
 * Adds the entry script in the frame that first paints the title page, so that it runs after that. It was preloaded
 * meanwhile. Any earlier it would delay the first paint, as would the files of the next chunk. A hidden page paints no
 * frames, so a timeout starts it there. A file that fails to load is requested again; after a failed entry the next
 * chunk is, too, because it did nothing without it. The next chunk's script is added early only if there is a saved
 * game: a new player's first tap doesn't need it, and is answered sooner.
 */
const starter = (address: string, next?: string, sheets: string[] = []): string => `<script>(function(added){
function add(){
if(added)return;added=1;
put('script','src','${address}');
setTimeout(rest)
}
function rest(){
${sheets.map((sheet) => `put('link','href','./${sheet}');`).join('')}
${next ? `if(played()){var next=window.kxNext=put('script','src','./${next}');next.onload=next.onerror=function(){window.kxNext=0}}` : ''}
}
function played(){try{return localStorage.getItem('kexuan_lanqiao_save_v5')}catch(error){}}
function put(kind,name,address){
var tag=document.createElement(kind);tag[name]=address;tag.async=false;tag.rel='stylesheet';
tag.onerror=function(){tag.remove();setTimeout(put,3000,kind,name,address)};
return document.head.appendChild(tag)
}
document.addEventListener('DOMContentLoaded',function(){requestAnimationFrame(add)});setTimeout(add,1000)
})()</script>`;

/** Requests the main style sheet again in its own place if it fails; otherwise the whole game would stay unstyled. */
const RETRY_STYLESHEET = ` onerror="var link=this;setTimeout(function(){link.replaceWith(link.cloneNode())},3000)"`;

/** Preloads the entry script, or a file that it needs at once. */
const preload = (file: string, kind: string): string => `<link rel="preload" as="${kind}" href="./${file}">`;

const PRELOADER = '\0vite/preload-helper.js';

const baseName = (file: string): string => file.replace(/^.*\//, '');

/** Turns all chunks into classic scripts: the built page also runs from file://, where module scripts are blocked. */
export function classicScripts(): Plugin {
  return {
    name: 'classic-scripts',
    apply: 'build',
    enforce: 'pre',
    // Vite's own helper preloads module scripts for lazy chunks: there are none.
    load: (id) => (id === PRELOADER ? 'export const __vitePreload = (load) => load();' : undefined),
    generateBundle(_, bundle) {
      const entry = Object.values(bundle).find((part) => part.type === 'chunk' && part.isEntry);
      const linked = new Set(entry?.type === 'chunk' ? [entry.fileName, entry.dynamicImports[0]] : []);
      const sheetsOf = (file: string): string[] => {
        const part = linked.has(file) ? undefined : bundle[file];
        return part?.type === 'chunk' ? [...(part.viteMetadata?.importedCss ?? [])].map(baseName) : [];
      };
      for (const part of Object.values(bundle)) {
        if (part.type !== 'chunk') continue;
        const name = JSON.stringify(baseName(part.fileName));
        // The page itself links the style sheets of the first two chunks.
        const sheets = sheetsOf(part.fileName);
        const needs = JSON.stringify([...part.imports.map(baseName), ...sheets]);
        const code = part.code
          .replace(
            /Promise\.resolve\(\)\.then\(\(\)=>require\((["'`])\.\/([^"'`]+)\1\)\)/g,
            (_, __, file) => {
              const sheets = sheetsOf(`built/${file}`);
              return `kxLoad("${file}"${sheets.length ? `,${JSON.stringify(sheets)}` : ''})`;
            },
          )
          .replace(/\brequire\((["'`])\.\/([^"'`]+)\1\)/g, 'require("$2")');
        // In parentheses, or the browser would parse the whole chunk twice: first to find its end, then to run it.
        const wrapped = `kxPart(${name},${needs},(function(require,exports){${code}\n}));`;
        part.code = EAGER_COMPILE_HINT + (part.isEntry ? `${LOADER}${wrapped}kxUse(${name});` : wrapped);
      }
    },
    transformIndexHtml: {
      order: 'post',
      handler: (html, { bundle = {}, chunk }) => {
        const next = chunk?.dynamicImports[0];
        const part = next && bundle[next];
        const sheets = part && part.type === 'chunk' ? [...(part.viteMetadata?.importedCss ?? [])] : [];
        const preloads = [
          preload(chunk?.fileName ?? '', 'script'),
          ...sheets.map((sheet) => preload(sheet, 'style')),
          ...(next ? [preload(next, 'script')] : []),
        ];
        return html
          .replace(/<script type="module" crossorigin src="([^"]+)"><\/script>/, (_, address) =>
            starter(address, next, sheets),
          )
          .replace(/<link rel="stylesheet" crossorigin[^>]*>/, (link) =>
            [link.replace(' crossorigin', RETRY_STYLESHEET), ...preloads].join('\n  '),
          );
      },
    },
  };
}
