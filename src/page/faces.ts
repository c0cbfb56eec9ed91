import type { Faces } from 'virtual:type-faces';
import { avoidBrushFontFor } from './brush';

/** Tells the page where the letters of the running game are. Each file is fetched once one of its letters is shown. */
export async function addFontFaces(): Promise<void> {
  // A long list, and the title page does without it.
  const { default: faces, strays, unwritten } = await import('virtual:type-faces');
  await addRules(faces);
  avoidBrushFontFor(unwritten);
  await addRules(strays);
}

async function addRules(faces: Faces): Promise<void> {
  const sheet = document.createElement('style');
  sheet.textContent = faces
    .map(
      ([family, weight, address, steps]) =>
        `@font-face{font-family:'${family}';font-weight:${weight};font-display:swap;` +
        `unicode-range:${decodeSteps(steps).replace(/^|,/g, '$&U+')};src:url(${address}) format('woff')}`,
    )
    .join('');
  // The page can answer a tap between the two halves of this.
  await new Promise((done) => setTimeout(done));
  // Before the style sheet, which has the title page's own letters: of two rules the later one wins.
  document.head.insertBefore(sheet, document.head.firstChild);
}

function decodeSteps(steps: string): string {
  let code = 0;
  return steps.replace(/\w+/g, (step) => {
    code += Number.parseInt(step, 16);
    return code.toString(16);
  });
}

const FACES = [
  "600 1em 'Noto Serif SC'",
  "900 1em 'Noto Serif SC'",
  "1em 'Ma Shan Zheng'",
  // The number pad's, in one file.
  "1em 'Counter Digits'",
];

/** Loads the files that have this letter. */
async function load(letter: string): Promise<void> {
  const files = FACES.map((face) =>
    document.fonts.load(face, letter).catch(() => {
      // The page was left meanwhile.
    }),
  );
  await Promise.all(files);
}

/** Loads the letters that a new player reads first. Only their files have the plain letters. */
export const loadFirstFonts = (): Promise<void> => load('A');

const LATER_FONTS_DELAY_MS = 5000;

/**
 * Loads what a new player reads first, and once he has stood at his counter for a while the rest of the game's
 * letters: no text shall change its face under his eyes.
 */
export function loadFonts(): void {
  loadFirstFonts();
  // The last files have no signs.
  const wait = () =>
    setTimeout(() => (document.querySelector('#app.started') ? load('！') : wait()), LATER_FONTS_DELAY_MS);
  wait();
}
