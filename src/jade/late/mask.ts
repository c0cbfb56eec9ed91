import type { Scratch, Stone } from '../fields';

/** Width and height of a skin mask, stored row by row from the top: 1 is skin, 0 is ground away. */
export const MW = 190;
export const MH = 150;

/** Canvas size of the stone in hand. All touch coordinates refer to it. */
export const S3D_W = 380;
export const S3D_H = 300;

export type Mask = Uint8Array;

/** Grinds a round hole around a point of the surface. */
export function grindHole(mask: Mask, { u, v, r }: { u: number; v: number; r: number }): void {
  const [column, row] = [Math.round(u * MW), Math.round((1 - v) * MH)];
  const reach = Math.max(2, Math.round(r * MH));
  for (let dy = -reach; dy <= reach; dy++) {
    const y = row + dy;
    if (y < 0 || y >= MH) continue;
    for (let dx = -reach; dx <= reach; dx++) {
      // The mask wraps around the stone: a hole at one edge continues at the other.
      if (dx * dx + dy * dy <= reach * reach) mask[y * MW + ((column + dx + MW) % MW)] = 0;
    }
  }
}

/** Old saves have the position on a flat image of the stone. */
function holeOf({ u, v, r, x, y }: Scratch): { u: number; v: number; r: number } | undefined {
  if (u !== undefined) return { u, v: v ?? 0.5, r: r || 0.05 };
  if (x === undefined) return undefined;
  return { u: 0.5 + (x / S3D_W - 0.5) * 0.55, v: 0.5 - ((y ?? 0) / S3D_H - 0.5) * 0.55, r: 0.06 };
}

/** Rebuilds a stone's mask from its saved holes. */
export function buildMaskFromScratches({ skinScratches }: Pick<Stone, 'skinScratches'>): Mask {
  const mask = new Uint8Array(MW * MH).fill(1);
  for (const scratch of skinScratches ?? []) {
    const hole = scratch && holeOf(scratch);
    if (hole) grindHole(mask, hole);
  }
  return mask;
}

/** The mask as RGBA pixels: white is skin, black is ground away. */
export function mdataRGBA(mask: Mask, out = new Uint8Array(mask.length * 4)): Uint8Array {
  for (let i = 0; i < mask.length; i++) {
    out[i * 4] = out[i * 4 + 1] = out[i * 4 + 2] = mask[i] ? 255 : 0;
    out[i * 4 + 3] = 255;
  }
  return out;
}
