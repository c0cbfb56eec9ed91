import { GAME_TITLE } from '../../core/title';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import brocade from '../../page/look/img/brocade.svg?inline';
import lacquer from '../../page/look/img/lacquer.jpg?inline';
import leaf from '../../page/look/img/leaf.png?inline';
import paper from '../../page/look/img/paper.jpg?inline';
import wood from '../../page/look/img/wood.jpg?inline';
import { game } from '../../record/state';
import { whCatIcon } from '../../warehouse/wh-filter';
import { readingsOf, tierOf, worthOf } from './card-text';

/** The card's layout size; the image has `SCALE` times as many pixels in each direction. */
const WIDTH = 750;
const HEIGHT = 1120;
const SCALE = 2;

/** The position and size of the item's picture. */
const LEFT = 95;
const TOP = 150;
const SIZE = 560;

const INK = '#241811';
const FAINT = '#614c39';
const GOLD = '#e8c578';
const PRINT = '#a03a26';
const SIGN = "'Ma Shan Zheng', 'Noto Serif SC', serif";
const TEXT = "'Market Icons', 'Noto Serif SC', serif";

const TONES = { good: '#1f6547', mid: '#b5772a', bad: '#9d2616' };

/** The colours of each ribbon, and whether the paper is flecked with gold. */
const RIBBONS: Record<string, { silk: [string, string]; lucky?: boolean }> = {
  绝世孤品: { silk: ['#c8321f', '#7c1a10'], lucky: true },
  稀世珍宝: { silk: ['#c8321f', '#7c1a10'], lucky: true },
  八维全绿: { silk: ['#2c7d59', '#154532'], lucky: true },
  真品: { silk: ['#b0301f', '#741c12'] },
  仿品: { silk: ['#6f6150', '#453a2e'] },
  未鉴定: { silk: ['#7d6440', '#4b3a29'] },
};

type Pen = CanvasRenderingContext2D;

const load = (src: string): Promise<HTMLImageElement | null> =>
  new Promise((resolve) => {
    const image = new Image();
    image.onload = () => resolve(image);
    image.onerror = () => resolve(null);
    image.src = src;
  });

declare global {
  interface Window {
    /** The photo, set by the script that was loaded last. */
    kxPhoto?: string;
  }
}

/** Loads an antique's photo. On a `file:` page it comes from a script: an image would taint the canvas. */
async function loadPhoto(src: string): Promise<HTMLImageElement | null> {
  const name = /^assets\/(\w+)\.webp$/.exec(src)?.[1];
  if (!name || location.protocol !== 'file:') return load(src);
  const script = document.createElement('script');
  script.src = `built/photos/${name}.js`;
  const photo = await new Promise<string | undefined>((resolve) => {
    script.onload = () => resolve(window.kxPhoto);
    script.onerror = () => resolve(undefined);
    document.head.append(script);
  });
  script.remove();
  window.kxPhoto = undefined;
  return load(photo ?? src);
}

interface Words {
  size: number;
  face?: string;
  weight?: number;
  colour?: string;
  align?: CanvasTextAlign;
  /** The maximum width: longer text gets a smaller font. */
  most?: number;
}

/** Draws one line of text, vertically centred on `y`. */
function write(pen: Pen, text: string, x: number, y: number, words: Words): void {
  const { size, face = TEXT, weight = 900, colour = INK, align = 'center', most = Infinity } = words;
  const font = (px: number) => `${weight} ${px}px ${face}`;
  pen.font = font(size);
  const { width } = pen.measureText(text);
  if (width > most) pen.font = font((size * most) / width);
  Object.assign(pen, { fillStyle: colour, textAlign: align, textBaseline: 'middle' });
  pen.fillText(text, x, y);
}

/** Fills an area with a repeated texture. */
function lay(pen: Pen, material: HTMLImageElement | null, x: number, y: number, w: number, h: number): void {
  const pattern = material && pen.createPattern(tileOf(material), 'repeat');
  if (!pattern) return;
  pen.save();
  pen.translate(x, y);
  pen.scale(1 / SCALE, 1 / SCALE);
  pen.fillStyle = pattern;
  pen.fillRect(0, 0, w * SCALE, h * SCALE);
  pen.restore();
}

/** Copies a texture to a canvas of its own: in Safari, an SVG used directly as a pattern taints the canvas. */
function tileOf(material: HTMLImageElement): HTMLCanvasElement {
  const tile = document.createElement('canvas');
  tile.width = material.naturalWidth * SCALE;
  tile.height = material.naturalHeight * SCALE;
  tile.getContext('2d')?.drawImage(material, 0, 0, tile.width, tile.height);
  return tile;
}

function shadow(pen: Pen, blur: number, drop: number, run: () => void): void {
  pen.save();
  Object.assign(pen, {
    shadowColor: 'rgba(20, 8, 2, 0.55)',
    shadowBlur: blur * SCALE,
    shadowOffsetY: drop * SCALE,
  });
  run();
  pen.restore();
}

function line(pen: Pen, colour: string, width: number, x: number, y: number, w: number, h: number): void {
  Object.assign(pen, { strokeStyle: colour, lineWidth: width });
  pen.strokeRect(x, y, w, h);
}

/** Draws the ribbon over the picture's corner, with its text from top to bottom. */
function hangRibbon(pen: Pen, tier: string): void {
  const [width, letter, x, y] = [66, 45, LEFT + SIZE - 92, TOP - 30];
  const length = tier.length * letter + 52;
  const [light, dark] = RIBBONS[tier]?.silk ?? ['#7d6440', '#4b3a29'];
  const silk = pen.createLinearGradient(x, 0, x + width, 0);
  silk.addColorStop(0, dark);
  silk.addColorStop(0.28, light);
  silk.addColorStop(0.7, light);
  silk.addColorStop(1, dark);
  const cut = (inset: number) => {
    pen.beginPath();
    pen.moveTo(x + inset, y);
    pen.lineTo(x + width - inset, y);
    pen.lineTo(x + width - inset, y + length - inset * 1.6);
    pen.lineTo(x + width / 2, y + length - 20 - inset);
    pen.lineTo(x + inset, y + length - inset * 1.6);
    pen.closePath();
  };
  shadow(pen, 9, 4, () => {
    cut(0);
    pen.fillStyle = silk;
    pen.fill();
  });
  cut(5);
  Object.assign(pen, { strokeStyle: 'rgba(246, 227, 163, 0.75)', lineWidth: 1.5 });
  pen.stroke();
  for (const [n, sign] of [...tier].entries()) {
    write(pen, sign, x + width / 2, y + 38 + n * letter, {
      size: 43,
      face: SIGN,
      weight: 400,
      colour: '#fff1d8',
    });
  }
}

/** Draws the eight readings as paper tags, each with the colour of its tone at the edge. */
function layReadings(pen: Pen, item: Item): void {
  const [width, height, apart] = [160, 46, 10];
  readingsOf(item).forEach(({ dim, text, tone }, n) => {
    const x = 40 + (n % 4) * (width + apart);
    const y = 870 + Math.floor(n / 4) * (height + 8);
    shadow(pen, 2, 1, () => {
      pen.fillStyle = tone ? '#fbf5e6' : '#e2d5b8';
      pen.fillRect(x, y, width, height);
    });
    pen.fillStyle = tone ? TONES[tone] : '#b5a583';
    pen.fillRect(x, y, 6, height);
    write(pen, dim, x + 15, y + height / 2 + 1, { size: 19, weight: 600, colour: FAINT, align: 'left' });
    const colour = tone ? INK : '#85745a';
    write(pen, text, x + width - 9, y + height / 2 + 1, { size: 22, colour, align: 'right', most: 90 });
  });
}

/** Draws the game's name as a seal, in two columns read from the right. */
function stamp(pen: Pen, title: string, x: number, y: number): void {
  pen.save();
  pen.translate(x, y);
  pen.rotate(-0.05);
  pen.fillStyle = '#b32c1b';
  pen.fillRect(-34, -34, 68, 68);
  line(pen, '#f3ead6', 1.5, -30, -30, 60, 60);
  for (const [n, sign] of [...title].slice(0, 4).entries()) {
    write(pen, sign, n < 2 ? 14 : -14, n % 2 ? 15 : -13, { size: 26, colour: '#f7eedb' });
  }
  pen.restore();
}

/** Draws the item's photo in its brocade frame; without a photo, the icon of its category. */
function framePicture(
  pen: Pen,
  item: Item,
  silk: HTMLImageElement | null,
  photo: HTMLImageElement | null,
): void {
  const edge = 17;
  const [x, y, size] = [LEFT - edge, TOP - edge, SIZE + 2 * edge];
  shadow(pen, 12, 6, () => {
    pen.fillStyle = '#1f3557';
    pen.fillRect(x, y, size, size);
  });
  lay(pen, silk, x, y, size, size);
  line(pen, '#0e1a2c', 2, x, y, size, size);
  const ground = pen.createRadialGradient(LEFT + 210, TOP + 170, 40, LEFT + 280, TOP + 280, 430);
  ground.addColorStop(0, '#6b4126');
  ground.addColorStop(0.55, '#3a2013');
  ground.addColorStop(1, '#1a0d07');
  pen.fillStyle = ground;
  pen.fillRect(LEFT, TOP, SIZE, SIZE);
  if (photo) {
    const side = Math.min(photo.naturalWidth, photo.naturalHeight);
    const [sx, sy] = [(photo.naturalWidth - side) / 2, (photo.naturalHeight - side) / 2];
    pen.drawImage(photo, sx, sy, side, side, LEFT, TOP, SIZE, SIZE);
  } else {
    shadow(pen, 14, 8, () =>
      write(pen, whCatIcon(item.cat), LEFT + SIZE / 2, TOP + SIZE / 2 + 12, { size: 300, colour: GOLD }),
    );
  }
  line(pen, '#f3d999', 2.5, LEFT - 2, TOP - 2, SIZE + 4, SIZE + 4);
  line(pen, 'rgba(40, 20, 4, 0.8)', 1, LEFT, TOP, SIZE, SIZE);
}

/** Draws the share card of an item, which looks like a page of the shop's printed catalogue. */
export async function drawCard(item: Item): Promise<HTMLCanvasElement> {
  const { shop, player, day } = game();
  const tier = tierOf(item);
  const words = [
    shop,
    player,
    GAME_TITLE,
    item.name,
    item.era,
    item.cat,
    tier,
    '藏品图录估值未看第周·¥0123456789,.万亿',
  ].join('');
  const faces = [`400 40px ${SIGN}`, `600 20px ${TEXT}`, `900 20px ${TEXT}`];
  const readings = readingsOf(item).map(({ dim, text }) => dim + text);
  const [photo, silk, ground, sheet, planks, gold] = await Promise.all([
    loadPhoto(itemImg(item)),
    ...[brocade, lacquer, paper, wood, leaf].map(load),
    // A font that can't be loaded is replaced by one of the phone's own.
    ...faces.map((face) => document.fonts.load(face, words + readings.join('')).catch(() => null)),
  ] as Promise<HTMLImageElement | null>[]);

  const paint = (picture?: HTMLImageElement | null, cloth?: HTMLImageElement | null): HTMLCanvasElement => {
    const canvas = document.createElement('canvas');
    canvas.width = WIDTH * SCALE;
    canvas.height = HEIGHT * SCALE;
    const pen = canvas.getContext('2d');
    if (!pen) return canvas;
    pen.scale(SCALE, SCALE);
    pen.fillStyle = '#f3ead6';
    pen.fillRect(0, 0, WIDTH, HEIGHT);
    lay(pen, sheet ?? null, 0, 0, WIDTH, HEIGHT);
    if (RIBBONS[tier]?.lucky) lay(pen, gold ?? null, 0, 0, WIDTH, HEIGHT);

    // The sign at the top.
    shadow(pen, 8, 3, () => {
      pen.fillStyle = '#4a1f10';
      pen.fillRect(0, 0, WIDTH, 112);
    });
    lay(pen, planks ?? null, 0, 0, WIDTH, 112);
    pen.fillStyle = '#b89455';
    pen.fillRect(0, 109, WIDTH, 3);
    write(pen, shop, 44, 58, { size: 50, face: SIGN, weight: 400, colour: GOLD, align: 'left', most: 440 });
    write(pen, '藏品图录', WIDTH - 44, 60, {
      size: 36,
      face: SIGN,
      weight: 400,
      colour: '#f0e2c4',
      align: 'right',
    });

    framePicture(pen, item, cloth ?? null, picture ?? null);
    hangRibbon(pen, tier);

    write(pen, item.name, WIDTH / 2, 780, { size: 48, most: 670 });
    write(pen, `${item.era} · ${item.cat}`, WIDTH / 2, 830, {
      size: 28,
      weight: 600,
      colour: FAINT,
      most: 600,
    });
    layReadings(pen, item);
    write(pen, worthOf(item), WIDTH / 2, 1010, { size: 40, colour: item.known ? PRINT : FAINT, most: 480 });

    // The footer: week and player.
    pen.fillStyle = '#1a0f0a';
    pen.fillRect(0, 1046, WIDTH, HEIGHT - 1046);
    lay(pen, ground ?? null, 0, 1046, WIDTH, HEIGHT - 1046);
    pen.fillStyle = '#b89455';
    pen.fillRect(0, 1046, WIDTH, 2);
    write(pen, `第${day}周 · ${player}`, 44, 1084, {
      size: 26,
      weight: 600,
      colour: '#f0e2c4',
      align: 'left',
      most: 420,
    });
    write(pen, GAME_TITLE, WIDTH - 44, 1084, { size: 30, colour: GOLD, align: 'right' });
    stamp(pen, GAME_TITLE, WIDTH - 78, 1008);
    return canvas;
  };

  const canvas = paint(photo, silk);
  try {
    canvas.getContext('2d')?.getImageData(0, 0, 1, 1);
    return canvas;
  } catch {
    // Photos on a `file:` page, and some SVGs, taint the canvas: draw the card without them.
    return paint();
  }
}
