import { rand } from '../../core/chance';

/** One sound of a cue. Schedules itself on the AudioContext's clock, where t is the start of the cue. */
export type Voice = (context: AudioContext, output: AudioNode, t: number) => void;

const SILENCE = 0.0001;
const ATTACK = 0.006;

/** Gain envelope: an attack of 6 ms, then a decay to silence at `end`. */
function envelope(context: AudioContext, output: AudioNode, start: number, end: number, peak: number) {
  const node = context.createGain();
  node.gain.value = SILENCE; // a node is at full gain until its first event comes
  node.gain.setValueAtTime(SILENCE, start);
  node.gain.linearRampToValueAtTime(peak, start + ATTACK);
  node.gain.exponentialRampToValueAtTime(SILENCE, end);
  node.connect(output);
  return node;
}

/** One oscillator from start to end, in seconds; with `glide` its pitch slides to that frequency. */
export const tone =
  (hertz: number, wave: OscillatorType, start: number, end: number, peak: number, glide?: number): Voice =>
  (context, output, t) => {
    const oscillator = context.createOscillator();
    oscillator.type = wave;
    oscillator.frequency.setValueAtTime(hertz, t + start);
    if (glide) oscillator.frequency.exponentialRampToValueAtTime(Math.max(20, glide), t + end);
    oscillator.connect(envelope(context, output, t + start, t + end, peak));
    oscillator.start(t + start);
    oscillator.stop(t + end + 0.03);
  };

/** A struck bell: one sine wave per ratio to the fundamental; higher ones are softer and decay sooner. */
export const bell =
  (hertz: number, ratios: readonly number[], start: number, duration: number, peak: number): Voice =>
  (context, output, t) => {
    ratios.forEach((ratio, i) => {
      const end = t + start + duration * (1 - 0.1 * i);
      const oscillator = context.createOscillator();
      oscillator.frequency.setValueAtTime(hertz * ratio, t + start);
      oscillator.connect(envelope(context, output, t + start, end, peak / (i + 1.4)));
      oscillator.start(t + start);
      oscillator.stop(end + 0.05);
    });
  };

const NOISE_SECONDS = 0.5;
let hiss: AudioBuffer | undefined;

/** Half a second of white noise, cached: generating it for each sound would take half of a tap's time. */
function noiseOf(context: AudioContext): AudioBuffer {
  const { sampleRate } = context;
  if (hiss?.sampleRate === sampleRate) return hiss;
  const buffer = context.createBuffer(1, Math.floor(sampleRate * NOISE_SECONDS), sampleRate);
  const samples = buffer.getChannelData(0);
  for (let i = 0; i < samples.length; i++) samples[i] = rand(-1, 1);
  hiss = buffer;
  return buffer;
}

/** White noise through a filter; with `sweep` the filter slides to that frequency. */
export const noise =
  (
    filter: BiquadFilterType,
    hertz: number,
    q: number,
    start: number,
    end: number,
    peak: number,
    sweep?: number,
  ): Voice =>
  (context, output, t) => {
    const source = context.createBufferSource();
    source.buffer = noiseOf(context);
    source.loop = true;
    const sieve = context.createBiquadFilter();
    sieve.type = filter;
    sieve.Q.value = q;
    sieve.frequency.setValueAtTime(hertz, t + start);
    if (sweep) sieve.frequency.exponentialRampToValueAtTime(Math.max(40, sweep), t + end);
    source.connect(sieve);
    sieve.connect(envelope(context, output, t + start, t + end, peak));
    // Random offset, so that no two sounds start at the same place of the buffer.
    source.start(t + start, rand(0, NOISE_SECONDS));
    source.stop(t + end);
    source.stop(t + end + 0.03);
  };
