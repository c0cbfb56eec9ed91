import { storage } from '../../host/storage';
import './effects.css';

/** Limits by device tier: particles alive at once, and frames per second of a rotating stone. */
const TIERS = {
  high: { particleCap: 2000, s3dFps: 60 },
  mid: { particleCap: 360, s3dFps: 45 },
  low: { particleCap: 160, s3dFps: 30 },
};

export type Tier = keyof typeof TIERS;

/** What the browser reports about the device; old web views leave some of it out. */
export interface Device {
  /** RAM in GB; web views never report more than 8. */
  memory?: number;
  processors?: number;
  /** Tier of the GPU alone, once known. */
  chip?: string;
  /** Whether the system asks for reduced motion. */
  calm: boolean;
}

const SOFTWARE_RENDERER = /swiftshader|llvmpipe|software|basic render/i;
const OLD_CHIP = /mali-(4|t[678])|adreno \(tm\) ([34]|50)|powervr (sgx|rogue ge)|vivante|videocore/i;

/** The tier of a GPU, by its renderer name. */
export function tierOfChip(name: string): Tier {
  if (SOFTWARE_RENDERER.test(name)) return 'low';
  return OLD_CHIP.test(name) ? 'mid' : 'high';
}

/** The tier of a device, by its weakest part; what is unknown counts as "high". */
export function detectTier({ memory = 8, processors = 8, chip, calm }: Device): Tier {
  if (calm || memory <= 2 || processors <= 2 || chip === 'low') return 'low';
  return memory <= 4 || processors <= 3 || chip === 'mid' ? 'mid' : 'high';
}

const CHIP_TIER_KEY = 'kx_gpu_tier';

/** Returns the GPU's name, from a WebGL canvas. Must be self-contained: a worker runs its source, too. */
function chipOf(canvas: HTMLCanvasElement | OffscreenCanvas): string {
  const gl = canvas.getContext('webgl') as WebGLRenderingContext | null;
  const info = gl?.getExtension('WEBGL_debug_renderer_info');
  const name = String(gl?.getParameter(info?.UNMASKED_RENDERER_WEBGL ?? gl.RENDERER));
  gl?.getExtension('WEBGL_lose_context')?.loseContext();
  return name;
}

/**
 * Detects the GPU's tier: `PERF.chip` uses it at once, `PERF.tier` from the next start on. Asking for the GPU's name
 * can block the main thread for longer than any tap does, because the browser initialises the GPU first. So a worker
 * asks at each start, where OffscreenCanvas is supported, and later drawings don't have to wait.
 */
export async function detectChipTier(): Promise<void> {
  const alone = typeof OffscreenCanvas === 'undefined';
  if (alone && storage.read(CHIP_TIER_KEY) !== null) return;
  const chip = tierOfChip(alone ? chipOf(document.createElement('canvas')) : await askWorker());
  storage.write(CHIP_TIER_KEY, chip);
  if (PERF.tier === 'high') PERF.chip = chip;
}

function askWorker(): Promise<string> {
  const script = `postMessage((${chipOf})(new OffscreenCanvas(1,1)))`;
  const worker = new Worker(URL.createObjectURL(new Blob([script])));
  return new Promise<string>((done, fail) => {
    worker.onmessage = ({ data }) => done(data);
    worker.onerror = fail;
  }).finally(() => worker.terminate());
}

function thisDevice(): Device {
  if (typeof window === 'undefined') return { calm: false };
  const { deviceMemory, hardwareConcurrency } = navigator as Navigator & { deviceMemory?: number };
  return {
    memory: deviceMemory,
    processors: hardwareConcurrency,
    chip: storage.read(CHIP_TIER_KEY) ?? undefined,
    calm: matchMedia('(prefers-reduced-motion: reduce)').matches,
  };
}

/** Effect limits for a tier; the caps follow the measured frame rate. */
export function makePerf(tier: Tier, calm: boolean) {
  const preset = TIERS[tier];
  let { particleCap, s3dFps } = preset;
  return {
    tier,
    /** The tier for canvas and WebGL drawings; `detectChipTier` can lower it. */
    chip: tier,
    /** Whether to use lighter effects: on a weak device, or with reduced motion. */
    isCompact: tier === 'low' || calm,
    /** How many particles may be alive at once. */
    particleCap: (): number => particleCap,
    /** The shortest time between two frames of a rotating stone, in seconds. */
    s3dMinDt: (): number => 1 / s3dFps,
    /** Lowers the caps after a slow second, and restores them after a smooth one. */
    adapt(fps?: number): void {
      if (!fps || fps < 0) return;
      if (fps < 40 && s3dFps > 30) {
        s3dFps = Math.max(30, s3dFps - 15);
        particleCap = Math.max(160, Math.floor(particleCap * 0.6));
      } else if (fps > 55 && s3dFps < preset.s3dFps) {
        ({ particleCap, s3dFps } = preset);
      }
    },
  };
}

function perfOfThisDevice() {
  try {
    const device = thisDevice();
    return makePerf(detectTier(device), device.calm);
  } catch {
    return makePerf('high', false);
  }
}

export const PERF = perfOfThisDevice();

const FPS_WINDOW_MS = 1000;
const FPS_PAUSE_MS = 2000;

/** Marks the page with the device's tier and measures the frame rate, one second in three. */
export function startPerf(): void {
  document.documentElement.classList.add(`perf-${PERF.tier}`);
  if (!window.performance || !window.requestAnimationFrame) return;
  let measuring = false;

  const measure = () => {
    if (measuring) return;
    if (document.hidden) {
      setTimeout(measure, FPS_PAUSE_MS);
      return;
    }
    measuring = true;
    const start = performance.now();
    let frames = 0;
    const count = () => {
      frames++;
      const elapsed = performance.now() - start;
      if (elapsed < FPS_WINDOW_MS) {
        requestAnimationFrame(count);
        return;
      }
      measuring = false;
      PERF.adapt(Math.round((frames * 1000) / elapsed));
      setTimeout(measure, FPS_PAUSE_MS);
    };
    requestAnimationFrame(count);
  };

  document.addEventListener('visibilitychange', () => {
    if (!document.hidden) measure();
  });
  measure();
}
