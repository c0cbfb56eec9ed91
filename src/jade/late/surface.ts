import { PERF } from '../../page/effects/perf';
import { buildDiscGeo, type Mesh, type Rock } from './rock';
import {
  _S3D_FS,
  _S3D_VS,
  COVERED_FS,
  HALF_FS,
  JADE_FS,
  PAINTER_FS,
  PAINTER_VS,
  RIND_FS,
  SHADOW_FS,
} from './shaders';

/**
 * WebGL context options. Without `preserveDrawingBuffer`, old phones need less memory. On the weakest GPUs,
 * antialiasing costs more than the whole stone; there the skin's soft outline has to do.
 */
const options = () => ({
  alpha: true,
  antialias: PERF.chip !== 'low',
  premultipliedAlpha: false,
  preserveDrawingBuffer: false,
});

const ATTRIBUTES = ['aPos', 'aNormal', 'aUv'] as const;

// biome-ignore format: by what they are for
const UNIFORMS = [
  'uProj', 'uView', 'uModel', 'uCam', 'uShade', 'uClip',
  'uLightDir', 'uUp', 'uAmbient', 'uLightPos', 'uLightOn', 'uLightColor',
  'uJade', 'uWater', 'uSpring', 'uCrack', 'uSkinA', 'uSkinB', 'uSeed', 'uMark', 'uPart',
  'uMask', 'uSkin', 'uGrain',
] as const;

/** Uniform locations of a program; null for those it doesn't use. */
export type Locations = { [name in (typeof UNIFORMS)[number]]: WebGLUniformLocation | null };

export interface Program {
  program: WebGLProgram;
  at: Locations;
  ready: boolean;
}

/** Vertex and fragment shader of each program. */
const SHADER_SOURCES = {
  painter: [PAINTER_VS, PAINTER_FS],
  shadow: [_S3D_VS, SHADOW_FS],
  covered: [_S3D_VS, COVERED_FS],
  worked: [_S3D_VS, _S3D_FS],
  half: [_S3D_VS, HALF_FS],
  jade: [_S3D_VS, JADE_FS],
  rind: [_S3D_VS, RIND_FS],
} as const;

export type Brush = keyof typeof SHADER_SOURCES;

export interface Buffers {
  pos: WebGLBuffer | null;
  nrm: WebGLBuffer | null;
  uv: WebGLBuffer | null;
  idx: WebGLBuffer | null;
  count: number;
  /** The same surface in a quarter of the triangles, for a stone that lies further away. */
  coarse?: WebGLBuffer | null;
  coarseCount: number;
}

/** Textures of a stone's skin: its colour (`look`), and its surface normals and gloss (`grain`). */
interface Skin {
  look: WebGLTexture | null;
  grain: WebGLTexture | null;
  width: number;
}

/** Parameters for painting a skin. */
export interface Paint {
  /** The stone's id. */
  stone: string;
  width: number;
  wiped: boolean;
  skinA: Float32Array;
  skinB: Float32Array;
  mark: Float32Array;
  seed: number;
}

/** Number of slices for each texture of a skin, so that no frame has to paint a whole one. */
const SLICES = 8;

/** Highest resolution, in canvas pixels per CSS pixel. */
const MAX_PIXEL_RATIO = 2;

/**
 * A canvas with its WebGL context. There are only as many as stones can be visible at once, and stones take turns with
 * them: a browser keeps only a few contexts, and drops the oldest if there are more.
 */
export class Surface {
  readonly canvas = document.createElement('canvas');
  gl: WebGLRenderingContext | null = null;
  rock: Buffers | undefined;
  disc: Buffers | undefined;
  mask: WebGLTexture | null = null;
  /** The current skin, and the parameters it was painted with. */
  skin: Skin | undefined;
  private painted: Paint | undefined;
  /** Set when the context is new or restored: everything in it has to be uploaded again. */
  renewed = false;
  private programs: { [brush in Brush]?: Program } = {};
  private next: Skin | undefined;
  private brush: WebGLFramebuffer | null = null;
  private slice = 0;
  private planned: Paint | undefined;
  private geo: Rock | undefined;
  private soon: { COMPLETION_STATUS_KHR: number } | null = null;

  /** Canvas pixels per CSS pixel; fewer on slow devices. */
  private fine = { high: MAX_PIXEL_RATIO, mid: 1.5, low: 1 }[PERF.chip];
  private size: readonly [width: number, height: number] = [0, 0];

  constructor(width: number, height: number) {
    // Before the context is created, so that it doesn't have to be resized.
    this.fit(width, height);
    this.canvas.addEventListener('webglcontextlost', (event) => {
      event.preventDefault();
      console.warn(`[s3d] GL context lost ${this.canvas.id}`);
      this.gl = null;
    });
    this.canvas.addEventListener('webglcontextrestored', () => this.start());
    this.start();
  }

  /** Sets the size in CSS pixels. */
  fit(width: number, height: number): void {
    this.size = [width, height];
    const [w, h] = [Math.round(width * this.fine), Math.round(height * this.fine)];
    if (this.canvas.width !== w) this.canvas.width = w;
    if (this.canvas.height !== h) this.canvas.height = h;
  }

  /** Lowers the resolution. */
  coarser(): void {
    if (this.fine <= 1) return;
    this.fine -= 0.5;
    this.fit(...this.size);
  }

  /** Switches to the highest resolution. Returns whether that changed anything. */
  finest(): boolean {
    if (this.fine === MAX_PIXEL_RATIO) return false;
    this.fine = MAX_PIXEL_RATIO;
    this.fit(...this.size);
    return true;
  }

  private start(): void {
    this.gl = contextOf(this.canvas);
    this.rock = this.disc = this.skin = this.next = undefined;
    this.painted = this.planned = undefined;
    this.programs = {};
    this.renewed = true;
    const { gl } = this;
    if (!gl) return;
    this.soon = gl.getExtension('KHR_parallel_shader_compile');
    this.disc = buffersOf(gl, buildDiscGeo());
    this.brush = gl.createFramebuffer();
    this.mask = texture(gl);
  }

  /** Starts to compile programs that will be needed soon. */
  prepare(...brushes: Brush[]): void {
    const { gl, programs } = this;
    if (!gl || gl.isContextLost()) return;
    for (const brush of brushes) {
      programs[brush] ??= { program: link(gl, SHADER_SOURCES[brush]), at: NULL_LOCATIONS, ready: false };
    }
  }

  /** Returns a program, or undefined while the browser still compiles it in the background. */
  program(brush: Brush): Program | undefined {
    const { gl, soon, programs } = this;
    if (!gl || gl.isContextLost()) return undefined;
    if (!programs[brush]) this.prepare(brush);
    const one = programs[brush] as Program;
    if (one.ready) return one;
    if (soon && !gl.getProgramParameter(one.program, soon.COMPLETION_STATUS_KHR)) return undefined;
    one.at = locationsOf(gl, one.program);
    one.ready = true;
    return one;
  }

  /** Whether the programs that every stone needs are compiled. Querying others takes long while the GPU is painting. */
  settled(): boolean {
    const { gl } = this;
    if (!gl || gl.isContextLost()) return true;
    this.prepare('painter', 'shadow', 'covered');
    return !!(this.program('painter') && this.program('shadow') && this.program('covered'));
  }

  /** Uploads the mesh of another stone. */
  hold(geo: Rock): void {
    if (!this.gl || (this.geo === geo && this.rock)) return;
    if (this.rock) free(this.gl, this.rock);
    this.rock = buffersOf(this.gl, geo);
    this.geo = geo;
  }

  /** Paints the next slices of a skin. Returns whether one can be shown: the old one stays until the new is done. */
  paint(plan: Paint, slices: number): boolean {
    const { gl, rock } = this;
    if (this.painted === plan) return true;
    const painter = this.program('painter');
    if (!gl || !rock || !painter) return false;
    if (this.planned !== plan) {
      this.planned = plan;
      this.slice = 0;
      if (this.next && this.next.width !== plan.width) this.drop(this.next);
      if (this.next?.width !== plan.width) this.next = this.canvasFor(gl, plan.width);
    }
    const next = this.next as Skin;
    const { program, at } = painter;
    const height = plan.width / 2;
    gl.useProgram(program);
    gl.uniform3fv(at.uSkinA, plan.skinA);
    gl.uniform3fv(at.uSkinB, plan.skinB);
    gl.uniform4fv(at.uMark, plan.mark);
    gl.uniform1f(at.uSeed, plan.seed);
    gl.bindFramebuffer(gl.FRAMEBUFFER, this.brush);
    gl.viewport(0, 0, plan.width, height);
    gl.disable(gl.DEPTH_TEST);
    gl.disable(gl.CULL_FACE);
    gl.disable(gl.BLEND);
    gl.enable(gl.SCISSOR_TEST);
    this.bind(rock);
    for (let n = 0; n < slices && this.slice < SLICES * 2; n++, this.slice++) {
      const part = this.slice < SLICES ? 0 : 1;
      const target = part ? next.grain : next.look;
      gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, target, 0);
      gl.uniform1f(at.uPart, part);
      gl.scissor(0, ((this.slice % SLICES) * height) / SLICES, plan.width, height / SLICES);
      gl.drawElements(gl.TRIANGLES, rock.count, gl.UNSIGNED_SHORT, 0);
    }
    gl.disable(gl.SCISSOR_TEST);
    gl.bindFramebuffer(gl.FRAMEBUFFER, null);
    if (this.slice < SLICES * 2) return this.painted?.stone === plan.stone;
    for (const one of [next.look, next.grain]) {
      gl.bindTexture(gl.TEXTURE_2D, one);
      gl.generateMipmap(gl.TEXTURE_2D);
    }
    [this.skin, this.next] = [next, this.skin];
    this.painted = plan;
    return true;
  }

  private canvasFor(gl: WebGLRenderingContext, width: number): Skin {
    const sheet = () => {
      const one = texture(gl, true);
      gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, width, width / 2, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
      return one;
    };
    return { look: sheet(), grain: sheet(), width };
  }

  private drop({ look, grain }: Skin): void {
    this.gl?.deleteTexture(look);
    this.gl?.deleteTexture(grain);
    this.next = undefined;
  }

  /** Binds a mesh for the next draw call. */
  bind({ pos, nrm, uv, idx, coarse }: Buffers, far = false): void {
    const gl = this.gl as WebGLRenderingContext;
    attribute(gl, 0, pos, 3);
    attribute(gl, 1, nrm, 3);
    attribute(gl, 2, uv, 2);
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, (far && coarse) || idx);
  }
}

function attribute(gl: WebGLRenderingContext, place: number, buffer: WebGLBuffer | null, size: number): void {
  gl.bindBuffer(gl.ARRAY_BUFFER, buffer);
  gl.enableVertexAttribArray(place);
  gl.vertexAttribPointer(place, size, gl.FLOAT, false, 0, 0);
}

function contextOf(canvas: HTMLCanvasElement): WebGLRenderingContext | null {
  try {
    return (canvas.getContext('webgl', options()) ??
      canvas.getContext('experimental-webgl', options())) as WebGLRenderingContext | null;
  } catch {
    return null;
  }
}

function link(gl: WebGLRenderingContext, [vertex, fragment]: readonly [string, string]): WebGLProgram {
  const program = gl.createProgram() as WebGLProgram;
  for (const [kind, text] of [
    [gl.VERTEX_SHADER, vertex],
    [gl.FRAGMENT_SHADER, fragment],
  ] as const) {
    const shader = gl.createShader(kind) as WebGLShader;
    gl.shaderSource(shader, text);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
  }
  // All programs use the same attribute locations.
  for (const [place, name] of ATTRIBUTES.entries()) gl.bindAttribLocation(program, place, name);
  gl.linkProgram(program);
  return program;
}

const NULL_LOCATIONS = Object.fromEntries(UNIFORMS.map((name) => [name, null])) as Locations;

/** Looks up a program's uniforms. One that doesn't compile is logged, and draws nothing. */
function locationsOf(gl: WebGLRenderingContext, program: WebGLProgram): Locations {
  if (!gl.getProgramParameter(program, gl.LINK_STATUS)) {
    for (const shader of gl.getAttachedShaders(program) ?? []) {
      const log = gl.getShaderInfoLog(shader);
      if (log) console.error('S3D shader', log);
    }
    console.error('S3D link', gl.getProgramInfoLog(program));
    return NULL_LOCATIONS;
  }
  return Object.fromEntries(
    UNIFORMS.map((name) => [name, gl.getUniformLocation(program, name)]),
  ) as Locations;
}

function buffersOf(gl: WebGLRenderingContext, { pos, nrm, uv, idx, coarse }: Mesh): Buffers {
  const buffer = (kind: number, data: Float32Array | Uint16Array) => {
    const one = gl.createBuffer();
    gl.bindBuffer(kind, one);
    gl.bufferData(kind, data as Float32Array<ArrayBuffer>, gl.STATIC_DRAW);
    return one;
  };
  return {
    pos: buffer(gl.ARRAY_BUFFER, pos),
    nrm: buffer(gl.ARRAY_BUFFER, nrm),
    uv: buffer(gl.ARRAY_BUFFER, uv),
    idx: buffer(gl.ELEMENT_ARRAY_BUFFER, idx),
    count: idx.length,
    coarse: coarse && buffer(gl.ELEMENT_ARRAY_BUFFER, coarse),
    coarseCount: coarse?.length ?? 0,
  };
}

const free = (gl: WebGLRenderingContext, { pos, nrm, uv, idx, coarse = null }: Buffers): void => {
  for (const buffer of [pos, nrm, uv, idx, coarse]) gl.deleteBuffer(buffer);
};

/** Creates a texture; with `mipmaps`, it stays smooth at smaller sizes. */
function texture(gl: WebGLRenderingContext, mipmaps = false): WebGLTexture | null {
  const one = gl.createTexture();
  gl.bindTexture(gl.TEXTURE_2D, one);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, mipmaps ? gl.REPEAT : gl.CLAMP_TO_EDGE);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, mipmaps ? gl.LINEAR_MIPMAP_LINEAR : gl.LINEAR);
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.LINEAR);
  return one;
}
