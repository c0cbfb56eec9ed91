import type { Faces } from 'virtual:type-faces';
import { avoidBrushFontFor } from './brush';

/**
 * Adds the @font-face rules of the game's fonts. The browser loads a file when it first shows one of its characters.
 */
export async function addFontFaces(): Promise<void> {
  // Imported dynamically: the list is long, and the title page doesn't need it.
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
  // Yields to the main thread, so that a tap can be handled between building and inserting the rules.
  await new Promise((done) => setTimeout(done));
  // Inserted before the main style sheet, whose rules for the title page's fonts must win: the later rule applies.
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
  // For the number pad, in a single file.
  "1em 'Counter Digits'",
];

/** Loads the font files that contain this character. */
async function load(letter: string): Promise<void> {
  const files = FACES.map((face) =>
    document.fonts.load(face, letter).catch(() => {
      // Fails when the player leaves the page meanwhile.
    }),
  );
  await Promise.all(files);
}

/** Loads the fonts that a new player sees first: only their files have Latin letters. */
export const loadFirstFonts = (): Promise<void> => load('A');

const LATER_FONTS_DELAY_MS = 5000;

/**
 * Loads the fonts that a new player sees first and, once the player has been at the counter for a while, the rest of
 * the game's: no text may change its font while it is being read.
 */
export function loadFonts(): void {
  loadFirstFonts();
  // Loads all files but the last ones: only those have no punctuation.
  const wait = () =>
    setTimeout(() => (document.querySelector('#app.started') ? load('！') : wait()), LATER_FONTS_DELAY_MS);
  wait();
}
