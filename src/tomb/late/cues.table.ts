import { noise, tone, type Voice } from '../../page/sounds/voices';
import type { TombCue } from './stage';

// Times in seconds, pitches in hertz; `at` is when a voice begins.
const t = (wave: OscillatorType, hertz: number, lasts: number, peak: number, at = 0, glide?: number): Voice =>
  tone(hertz, wave, at, at + lasts, peak, glide);

const dust = (lasts: number, peak: number, at = 0, band = 900, q = 1): Voice =>
  noise('bandpass', band, q, at, at + lasts, peak);

const run = (
  hertz: readonly number[],
  lasts: number,
  wave: OscillatorType,
  peak: number,
  step: number,
  at = 0,
): Voice[] => hertz.map((one, i) => t(wave, one, lasts, peak, at + i * step));

/** The sound of struck bronze, with its overtones. */
const bell = (hertz: number, lasts: number, peak: number, at = 0): Voice[] =>
  [1, 2.76, 5.4, 8.9].map((ratio, i) =>
    t('sine', hertz * ratio, lasts * (1 - 0.16 * i), peak * (1 - 0.22 * i), at + 0.004 * i),
  );

/** Times of the clicks while the rings turn, ever slower. */
const PEGS = [0.04, 0.11, 0.19, 0.28, 0.38, 0.5, 0.63, 0.78, 0.95, 1.14, 1.36, 1.61];

/** The sound of a ring that stops: a click, then a thud. */
const latch = (lasts: number, peak: number): Voice[] => [
  dust(0.045, 0.016, 0, 2400, 3.5),
  t('square', 1500, 0.022, 0.015),
  t('triangle', 190, lasts, peak, 0.008, 150),
];

/** The sounds of the tombs. */
export const CUES: Readonly<Record<TombCue, readonly Voice[]>> = {
  tap: [t('triangle', 520, 0.055, 0.024)],
  start: [t('sine', 196, 0.12, 0.038), t('triangle', 294, 0.16, 0.03, 0.06)],
  spin: [
    t('sawtooth', 108, 0.18, 0.026),
    ...PEGS.flatMap((at, i) => [
      t('square', 760 - 18 * i, 0.018, 0.012, at),
      t('triangle', 225 - 3 * i, 0.032, 0.009, at + 0.004),
    ]),
    t('triangle', 96, 0.24, 0.018, 1.78),
    t('sine', 158, 0.085, 0.016, 1.98),
  ],
  lock: latch(0.1, 0.03),
  lockLast: [...latch(0.11, 0.032), ...bell(880, 0.7, 0.012, 0.055)],
  good: [...run([523, 659, 784], 0.34, 'sine', 0.024, 0.055), t('triangle', 1046, 0.26, 0.01, 0.2)],
  flat: [t('sine', 392, 0.2, 0.022), t('sine', 466, 0.18, 0.014, 0.05)],
  bad: [
    t('sawtooth', 155, 0.3, 0.026, 0, 120),
    t('sine', 104, 0.42, 0.03, 0.05, 88),
    dust(0.18, 0.013, 0.02, 260, 1.1),
  ],
  dead: [
    dust(0.5, 0.02, 0, 180, 0.7),
    t('sine', 150, 1.1, 0.032, 0, 52),
    t('sawtooth', 104, 0.9, 0.02, 0.06, 44),
  ],
  relic: [
    dust(0.34, 0.024, 0, 340, 0.7),
    t('sine', 92, 0.6, 0.05, 0.3, 72),
    ...run([523, 659, 784, 1046, 1318, 1568, 2093], 0.44, 'triangle', 0.02, 0.055, 0.34),
    ...bell(1568, 1.5, 0.016, 0.62),
    ...bell(2093, 1.2, 0.01, 0.72),
    t('sine', 196, 1.1, 0.026, 0.34),
  ],
  loot: [
    dust(0.3, 0.02, 0, 1500, 0.8),
    dust(0.2, 0.013, 0.16, 620, 0.7),
    t('triangle', 330, 0.2, 0.016, 0.24),
    t('sine', 494, 0.26, 0.012, 0.3),
  ],
  seal: [
    dust(0.32, 0.02, 0, 280, 0.8),
    ...[196, 294, 392, 523].map((hertz, i) => t('sine', hertz, 1.6, 0.016 - 0.002 * i, 0.02 * i)),
    t('sine', 98, 1.9, 0.03, 0.02),
    ...bell(1046, 1.6, 0.008, 0.08),
  ],
  reroll: [
    ...run([520, 460, 400, 340], 0.05, 'square', 0.014, 0.05),
    dust(0.14, 0.01, 0.02, 1800, 2),
    t('triangle', 180, 0.18, 0.022, 0.2),
  ],
  prop: [t('triangle', 1180, 0.16, 0.018), t('sine', 1760, 0.24, 0.01, 0.04), dust(0.1, 0.008, 0, 3600, 2)],
  escort: [t('square', 700, 0.06, 0.016), t('triangle', 1050, 0.1, 0.012, 0.05)],
  lampUp: run([392, 523, 659], 0.3, 'sine', 0.02, 0.09),
  lampDown: [
    t('sawtooth', 180, 0.22, 0.026, 0, 140),
    dust(0.18, 0.015, 0.02, 300, 1),
    t('sine', 120, 0.3, 0.024, 0.06, 96),
  ],
  danger: [t('sine', 84, 0.16, 0.036), t('sine', 84, 0.16, 0.03, 0.24), dust(0.1, 0.012, 0, 170, 1)],
  route: [t('triangle', 300, 0.09, 0.026), t('sine', 450, 0.12, 0.014, 0.06), dust(0.12, 0.01, 0, 700, 1)],
  choose: [t('triangle', 620, 0.07, 0.02), t('sine', 930, 0.09, 0.012, 0.05)],
  open: [dust(0.26, 0.015, 0, 950, 0.6), t('triangle', 240, 0.16, 0.018, 0.1)],
  close: [dust(0.16, 0.013, 0, 700, 0.7), t('triangle', 180, 0.12, 0.016, 0.02, 150)],
  settle: [
    ...[880, 1040, 1200, 1360].map((hertz, i) => t('triangle', hertz, 0.14, 0.014, [0, 0.06, 0.12, 0.19][i])),
    t('sine', 130, 0.3, 0.024, 0.24),
  ],
  coin: [t('square', 1046, 0.1, 0.014), t('triangle', 1568, 0.2, 0.01, 0.04)],
  win: [
    ...run([523, 659, 784, 1046], 0.5, 'triangle', 0.02, 0.1),
    ...bell(1568, 1.4, 0.012, 0.42),
    t('sine', 196, 1, 0.028, 0.42),
  ],
  clue: [t('sine', 1320, 0.1, 0.014), t('sine', 1980, 0.16, 0.008, 0.05)],
  tut: [t('triangle', 660, 0.06, 0.018), t('sine', 880, 0.09, 0.01, 0.05)],
};

/** Fallback for cues without a sound of their own. */
export const SOFT: readonly Voice[] = [t('triangle', 360, 0.18, 0.016)];
