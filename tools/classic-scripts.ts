import type { Plugin } from 'vite';

/**
 * The page's own small module system. Each part of the game announces itself with `kxPart`; `kxLoad` fetches
 * the script of a late one with all that it needs, its style sheets at the same time, and `kxUse` runs a part that
 * is there. A part that couldn't be fetched is tried again by the next call; the error says that it was "lost".
 * `kxNext` is the script of the part that the first one asks for, already on its way. A part that is waited for runs
 * within its own script where it can: then the browser keeps what it has worked out of it for the next visit.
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

/** Has the browser prepare every function on another thread while the part arrives, not on the page's own at its first call. */
const EAGER_COMPILE_HINT = '//# allFunctionsCalledOnLoad\n';

/**
 * Adds the game's script with the frame that paints the title page, which is the first one once the markup is read: it
 * runs after it, and was fetched meanwhile. It would hold up the first picture otherwise, as would what the next part
 * needs. A page that isn't looked at paints nothing, and starts all the same.
 * What a bad net has lost is asked for again, and then the next part too: without the first one it did nothing.
 * The next part comes with it only where a game is kept: a newcomer's first tap is answered without it, and sooner.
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

/** The first style sheet is asked for again in its own place, or the whole game would stand there undressed. */
const RETRY_STYLESHEET = ` onerror="var link=this;setTimeout(function(){link.replaceWith(link.cloneNode())},3000)"`;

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
      const entry = Object.values(bundle).find((part) => part.type === 'chunk' && part.isEntry);
      const linked = new Set(entry?.type === 'chunk' ? [entry.fileName, entry.dynamicImports[0]] : []);
      const sheetsOf = (file: string): string[] => {
        const part = linked.has(file) ? undefined : bundle[file];
        return part?.type === 'chunk' ? [...(part.viteMetadata?.importedCss ?? [])].map(baseName) : [];
      };
      for (const part of Object.values(bundle)) {
        if (part.type !== 'chunk') continue;
        const name = JSON.stringify(baseName(part.fileName));
        // The page itself links the style sheets of the first two parts.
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
        // In brackets, or the browser would go through the whole part twice: first to find its end, then to run it.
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
