// Draws a piece damaged, restored or over-restored. Everything is painted over its unchanged picture, within its
// outline.
import { Brush, type HurtPicture, PIECE_CANVAS_SIZE } from './hurt-brush';
import { MARKS } from './hurt-marks';

/** Paints a piece onto a canvas. */
export function paintDamage(canvas: HTMLCanvasElement, hurt: HurtPicture): void {
  const pen = canvas.getContext('2d');
  if (!pen) return;
  pen.lineJoin = pen.lineCap = 'round';
  pen.drawImage(hurt.picture, 0, 0, PIECE_CANVAS_SIZE, PIECE_CANVAS_SIZE);
  const brush = new Brush(pen, hurt);
  const words = hurt.marks.split(' ');
  words.forEach((word, i) => {
    const [where = 'a', size = '1'] = words[i + 1] ?? '';
    pen.save();
    MARKS[word]?.(brush, where, Number(size) || 1);
    pen.restore();
  });
}
