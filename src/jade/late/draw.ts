import { JADE_COLORS } from '../colors.table';
import { STONE3D } from '../views';
import { MH, MW, mdataRGBA, S3D_H, S3D_W } from './mask';
import { type Matrix, m4, m4mul, m4persp, m4rotX, m4rotY, m4rotZ, m4scale, m4trans } from './matrix';
import { stoneColorEst, stoneKindEst } from './reads';
import { CLEAR_DYE, JADE_MEAT, STONE_SKINS } from './skins.table';
import type { Brush, Locations, Paint, Program, Surface } from './surface';
import { fitOf, pickOf, S3D_CAMZ, S3D_FOV, skinMarksOf, type View } from './view';

/** RGB colour of jade, from 0 to 255, for the indexes of its grade and colour. */
export function jadeMeatRGB(kind = 0, color = 0, out: number[] = [0, 0, 0]): number[] {
  for (let i = 0; i < 3; i++) {
    const channel = ((JADE_MEAT[kind] ?? JADE_MEAT[0])?.[i] ?? 0) + (JADE_COLORS[color]?.tint[i] ?? 0);
    out[i] = Math.max(0, Math.min(255, channel));
  }
  return out;
}

// Reused by every frame, so that nothing is allocated while stones turn.
const meat = [0, 0, 0];
let water = 0;
let spring = 0;
const lamp = [0, 0, 0];
const bytes = new Uint8Array(MW * MH * 4);
const [proj, eye, model, half, a, b] = [m4(), m4(), m4(), m4(), m4(), m4()];
/** A cut face is drawn as shells, from the jade outwards, each slightly larger than the last. */
const CUT_FACE_SHELLS = [
  { brush: 'jade', size: 0.942, shade: 0 },
  { brush: 'rind', size: 0.966, shade: 1 },
  { brush: 'rind', size: 1, shade: 2 },
] as const;

/** Parameters for painting the skin. The pattern depends only on the stone's id, skin type and the wipe's results. */
function planSkin(view: View, width: number): Paint {
  const { stone, geo, paint } = view;
  if (paint && paint.width === width && paint.wiped === stone.wiped) return paint;
  const skin = skinOf(stone.skin);
  const plan: Paint = {
    stone: stone.id,
    width,
    wiped: stone.wiped,
    skinA: new Float32Array(skin[0]),
    skinB: new Float32Array(skin[1]),
    mark: new Float32Array(skinMarksOf(stone, geo.seed)),
    seed: noiseOffset(view),
  };
  view.paint = plan;
  return plan;
}

const skinOf = (skin = 0) =>
  (STONE_SKINS[Math.abs(skin) % 5] ?? STONE_SKINS[0]) as (typeof STONE_SKINS)[number];

/** Offset into the noise, different for each stone. */
const noiseOffset = ({ geo }: View): number => (geo.seed % 97) * 0.37;

/** Slices of a skin painted per frame. */
const SLICES_PER_FRAME = 2;

/** Draws one frame of a stone. Returns false while there is nothing to draw yet. */
export function drawStoneGL({ id }: { id: string }): boolean {
  const view = STONE3D.of[id];
  const surface = view?.surface;
  const gl = surface?.gl;
  if (!view || !surface || !gl || gl.isContextLost()) return false;
  surface.hold(view.geo);
  if (surface.renewed) {
    surface.renewed = false;
    view.maskDirty = true;
  }
  const wide = view.width > 200 && surface.canvas.width > 400 ? 1024 : 512;
  if (!surface.paint(planSkin(view, wide), SLICES_PER_FRAME)) return false;
  return drawFrame(view, surface, gl);
}

/** The shader program for the current state of the skin. */
function skinBrush({ halves, lit, stone }: View): Brush {
  if (halves) return 'half';
  return lit || stone.skinScratches?.length ? 'worked' : 'covered';
}

function drawFrame(view: View, surface: Surface, gl: WebGLRenderingContext): boolean {
  const { geo, halves, width, height } = view;
  const skin = surface.program(skinBrush(view));
  const shadow = surface.program('shadow');
  const jade = halves && surface.program('jade');
  const rind = halves && surface.program('rind');
  const { rock, disc } = surface;
  if (!rock || !disc || !skin || !shadow || (halves && !(jade && rind))) return false;

  gl.viewport(0, 0, surface.canvas.width, surface.canvas.height);
  gl.clearColor(0, 0, 0, 0);
  gl.clear(gl.COLOR_BUFFER_BIT | gl.DEPTH_BUFFER_BIT);
  gl.enable(gl.DEPTH_TEST);
  gl.depthFunc(gl.LEQUAL);
  m4persp(S3D_FOV, width / height, 0.1, 100, proj);
  m4trans(0, 0, -S3D_CAMZ, eye);
  const size = fitOf(view);
  m4scale(size, size, size, model);
  m4mul(model, m4rotY(view.rotY, a), b);
  m4mul(b, m4rotX(view.rotX, a), model);
  setLamp(view, halves, model);
  setJade(view);
  layTextures(view, surface, gl);

  // The shadow on the cloth.
  gl.useProgram(shadow.program);
  look(gl, shadow.at);
  gl.disable(gl.CULL_FACE);
  gl.enable(gl.BLEND);
  gl.blendFuncSeparate(gl.SRC_ALPHA, gl.ONE_MINUS_SRC_ALPHA, gl.ONE, gl.ONE_MINUS_SRC_ALPHA);
  gl.depthMask(false);
  surface.bind(disc);
  const foot = geo.low * size * 0.96;
  for (let side = halves ? -1 : 0; side <= (halves ? 1 : 0); side += 2) {
    if (halves) m4trans(side * halves.gap, foot, halves.near, a);
    else m4trans(0.1, foot, -0.32, a);
    m4mul(a, m4scale(size * (halves ? 1.2 : 1.36), 1, size * (halves ? 1 : 0.62), b), half);
    m4mul(half, m4rotX(-Math.PI / 2, a), b);
    gl.uniformMatrix4fv(shadow.at.uModel, false, b);
    gl.drawElements(gl.TRIANGLES, disc.count, gl.UNSIGNED_SHORT, 0);
  }
  gl.depthMask(true);

  gl.enable(gl.CULL_FACE);
  if (!halves) {
    const far = width < S3D_W;
    surface.bind(rock, far);
    // Seen from outside, the rock's triangles wind clockwise.
    gl.cullFace(gl.FRONT);
    light(gl, skin, view);
    pass(gl, skin.at, model, far ? rock.coarseCount : rock.count);
    return true;
  }
  gl.disable(gl.BLEND);
  surface.bind(rock);
  const facing = Math.cos(view.rotY) < 0 ? -1 : 1;
  for (let side = -1; side <= 1; side += 2) {
    m4trans(side * halves.gap, halves.drop, halves.near, a);
    m4mul(a, m4rotZ(-side * halves.tilt, b), half);
    m4mul(half, m4rotX(-halves.lean, b), a);
    m4mul(a, m4rotY(side * halves.turn, b), half);
    m4mul(half, model, a);
    half.set(a);
    // Draw the inner wall of each half: the shader calculates the cut face in front of it.
    gl.cullFace(gl.BACK);
    for (const shell of CUT_FACE_SHELLS) {
      const brush = (shell.brush === 'jade' ? jade : rind) as Program;
      light(gl, brush, view);
      gl.uniform4f(brush.at.uClip, -side * facing, 0, 0, 0);
      gl.uniform1f(brush.at.uShade, shell.shade);
      m4mul(half, m4scale(shell.size, shell.size, shell.size, b), a);
      pass(gl, brush.at, a, rock.count);
    }
    gl.cullFace(gl.FRONT);
    light(gl, skin, view);
    gl.uniform4f(skin.at.uClip, -side * facing, 0, 0, 0);
    pass(gl, skin.at, half, rock.count);
  }
  return true;
}

/** Sets the projection and view matrices. */
function look(gl: WebGLRenderingContext, at: Locations): void {
  gl.uniformMatrix4fv(at.uProj, false, proj);
  gl.uniformMatrix4fv(at.uView, false, eye);
}

/** Activates a program, and sets its uniforms for light, jade and skin. */
function light(gl: WebGLRenderingContext, { program, at }: Program, view: View): void {
  gl.useProgram(program);
  look(gl, at);
  gl.uniform1f(at.uAmbient, view.width === S3D_W ? 0.38 : 0.54);
  gl.uniform1f(at.uLightOn, view.lit);
  gl.uniform3f(at.uLightColor, 1, 0.96, 0.8);
  gl.uniform3f(at.uJade, meat[0] as number, meat[1] as number, meat[2] as number);
  gl.uniform1f(at.uWater, water);
  gl.uniform1f(at.uSpring, spring);
  gl.uniform1f(at.uCrack, view.cut?.found?.crack ?? 0);
  const pair = skinOf(view.stone.skin);
  gl.uniform3f(at.uSkinA, pair[0][0], pair[0][1], pair[0][2]);
  gl.uniform3f(at.uSkinB, pair[1][0], pair[1][1], pair[1][2]);
  gl.uniform1f(at.uSeed, noiseOffset(view));
  gl.uniform1i(at.uMask, 0);
  gl.uniform1i(at.uSkin, 1);
  gl.uniform1i(at.uGrain, 2);
}

/** Sets the jade's look: according to the readings, never the hidden values, until the stone is cut open. */
function setJade({ stone, halves, cut }: View): void {
  const open = halves && cut?.found;
  const kind = open ? open.kind : stoneKindEst(stone);
  const color = open ? open.color : stoneColorEst(stone);
  jadeMeatRGB(kind, color, meat);
  if (stone.windowed && kind >= 3 && !open) {
    for (let i = 0; i < 3; i++) meat[i] = Math.min(255, Math.round((meat[i] as number) * 1.22 + 18));
  }
  dyeJade(meat, kind, color);
  water = kind / 5;
  spring = JADE_COLORS[color]?.patchy ? 1 : 0;
}

/** Tints the jade with its colour, and converts it from 0–255 to 0–1. */
function dyeJade(jade: number[], kind: number, color: number): void {
  const clear = !color && (kind === 3 || kind === 4);
  // Emperor's green stays green, whatever colour was read.
  const seen = JADE_COLORS[kind === 5 && !JADE_COLORS[color]?.green ? 1 : color] ?? JADE_COLORS[0];
  const [wanted, share] = clear ? CLEAR_DYE : seen.dye;
  for (let i = 0; i < 3; i++) {
    const own = (jade[i] as number) / 255;
    jade[i] = own + ((wanted[i] ?? own) - own) * share;
  }
}

/** Colour of the light that a cut face throws on its surroundings. */
export function jadeGlowColor(kind: number, color: number): string {
  const shine = jadeMeatRGB(kind, color);
  dyeJade(shine, kind, color);
  return `rgb(${shine.map((channel) => Math.round(channel * 255)).join()})`;
}

function layTextures(view: View, { mask, skin }: Surface, gl: WebGLRenderingContext): void {
  gl.activeTexture(gl.TEXTURE1);
  gl.bindTexture(gl.TEXTURE_2D, skin?.look ?? null);
  gl.activeTexture(gl.TEXTURE2);
  gl.bindTexture(gl.TEXTURE_2D, skin?.grain ?? null);
  gl.activeTexture(gl.TEXTURE0);
  gl.bindTexture(gl.TEXTURE_2D, mask);
  if (!view.maskDirty) return;
  view.maskDirty = false;
  // Row 0 of the mask is the top of the stone, but textures begin at the bottom.
  gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, true);
  const data = mdataRGBA(view.wheel?.mask ?? view.mask, bytes);
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, MW, MH, 0, gl.RGBA, gl.UNSIGNED_BYTE, data);
}

function pass(gl: WebGLRenderingContext, at: Locations, shape: Matrix, count: number): void {
  gl.uniformMatrix4fv(at.uModel, false, shape);
  const dx = shape[12] as number;
  const dy = shape[13] as number;
  const dz = shape[14] as number;
  tell(gl, at.uCam, shape, -dx, -dy, S3D_CAMZ - dz);
  tell(gl, at.uLightDir, shape, -0.42, 0.55, 0.72);
  tell(gl, at.uUp, shape, 0, Math.hypot(shape[0] as number, shape[1] as number, shape[2] as number), 0);
  tell(gl, at.uLightPos, shape, (lamp[0] as number) - dx, (lamp[1] as number) - dy, (lamp[2] as number) - dz);
  gl.drawElements(gl.TRIANGLES, count, gl.UNSIGNED_SHORT, 0);
}

/** Sets a uniform to a position or direction, converted to the stone's coordinates. */
function tell(
  gl: WebGLRenderingContext,
  to: WebGLUniformLocation | null,
  m: Matrix,
  x: number,
  y: number,
  z: number,
): void {
  if (!to) return;
  const size = (m[0] as number) ** 2 + (m[1] as number) ** 2 + (m[2] as number) ** 2;
  const a = (m[0] as number) * x + (m[1] as number) * y + (m[2] as number) * z;
  const b = (m[4] as number) * x + (m[5] as number) * y + (m[6] as number) * z;
  const c = (m[8] as number) * x + (m[9] as number) * y + (m[10] as number) * z;
  gl.uniform3f(to, a / size, b / size, c / size);
}

/** Sets the light's position: on the skin under the finger, or between the halves of a cut stone. */
function setLamp(view: View, halves: View['halves'], shape: Matrix): void {
  if (halves) {
    for (let i = 0; i < 3; i++) lamp[i] = halves.lamp[i] as number;
    return;
  }
  if (!view.lit) return;
  const { lightX, lightY, rotX, rotY, spot } = view;
  if (spot?.x !== lightX || spot.y !== lightY || spot.rotX !== rotX || spot.rotY !== rotY) {
    const point = pickOf(view, lightX * S3D_W, lightY * S3D_H)?.point ?? spot?.point;
    view.spot = point && { x: lightX, y: lightY, rotX, rotY, point };
  }
  if (!view.spot) return;
  const { point } = view.spot;
  for (let r = 0; r < 3; r++) {
    const reach =
      (shape[r] as number) * point[0] +
      (shape[r + 4] as number) * point[1] +
      (shape[r + 8] as number) * point[2];
    lamp[r] = reach * 1.07;
  }
}
