/** A 4 × 4 matrix in column-major order, as WebGL expects it. The functions below write into `out`. */
export type Matrix = Float32Array;

export const m4 = (): Matrix => new Float32Array(16);

/** The product a · b. */
export function m4mul(a: Matrix, b: Matrix, out = m4()): Matrix {
  for (let c = 0; c < 16; c += 4) {
    const b0 = b[c] as number;
    const b1 = b[c + 1] as number;
    const b2 = b[c + 2] as number;
    const b3 = b[c + 3] as number;
    for (let r = 0; r < 4; r++) {
      out[c + r] =
        (a[r] as number) * b0 +
        (a[r + 4] as number) * b1 +
        (a[r + 8] as number) * b2 +
        (a[r + 12] as number) * b3;
    }
  }
  return out;
}

function diagonal(out: Matrix, x: number, y: number, z: number): Matrix {
  out.fill(0);
  out[0] = x;
  out[5] = y;
  out[10] = z;
  out[15] = 1;
  return out;
}

export function m4persp(fovy: number, aspect: number, near: number, far: number, out = m4()): Matrix {
  const f = 1 / Math.tan(fovy / 2);
  diagonal(out, f / aspect, f, (far + near) / (near - far));
  out[11] = -1;
  out[14] = (2 * far * near) / (near - far);
  out[15] = 0;
  return out;
}

export function m4trans(x: number, y: number, z: number, out = m4()): Matrix {
  diagonal(out, 1, 1, 1);
  out[12] = x;
  out[13] = y;
  out[14] = z;
  return out;
}

export const m4scale = (x: number, y: number, z: number, out = m4()): Matrix => diagonal(out, x, y, z);

export function m4rotX(angle: number, out = m4()): Matrix {
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  diagonal(out, 1, c, c);
  out[6] = s;
  out[9] = -s;
  return out;
}

export function m4rotY(angle: number, out = m4()): Matrix {
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  diagonal(out, c, 1, c);
  out[2] = -s;
  out[8] = s;
  return out;
}

export function m4rotZ(angle: number, out = m4()): Matrix {
  const [c, s] = [Math.cos(angle), Math.sin(angle)];
  diagonal(out, c, c, 1);
  out[1] = s;
  out[4] = -s;
  return out;
}
