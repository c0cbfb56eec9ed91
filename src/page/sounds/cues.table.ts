import { rand } from '../../core/chance';
import { bell, noise, tone, type Voice } from './voices';

const BRONZE = [1, 2.0, 3.01];
const BRIGHT_BRONZE = [1, 2.0, 3.01, 4.1];

/** Bells one after another, `step` seconds apart; a note is [hertz, seconds it rings]. */
const peal = (notes: readonly [number, number][], ratios: readonly number[], step: number, peak: number) =>
  notes.map(([hertz, duration], i) => bell(hertz, ratios, step * i, duration, peak));

/** Varies a pitch slightly, so that coins falling one after another never sound alike. */
const jitter = (hertz: number) => hertz * (1 + rand(-1, 1) * 0.03);

/** The sound effects. Times in seconds, pitches in hertz; the last number before a slide is the loudness. */
export const CUES = {
  click: [tone(720, 'triangle', 0, 0.045, 0.05), noise('lowpass', 1800, 1, 0, 0.03, 0.03)],
  buy: [tone(523, 'triangle', 0, 0.08, 0.13), tone(784, 'triangle', 0.07, 0.17, 0.12)],
  coin: [bell(1568, [1, 2.01, 3.02], 0, 0.5, 0.12)],
  success: [
    ...peal(
      [
        [523, 0.14],
        [659, 0.14],
        [784, 0.16],
        [1047, 0.22],
        [1319, 0.28],
      ],
      BRONZE,
      0.07,
      0.12,
    ),
    noise('highpass', 5000, 0.6, 0.02, 0.27, 0.05),
  ],
  fail: [
    tone(240, 'sine', 0, 0.22, 0.16, 130),
    tone(120, 'sine', 0.02, 0.28, 0.1),
    noise('lowpass', 320, 1, 0, 0.2, 0.07),
  ],
  reveal: [tone(420, 'sine', 0, 0.34, 0.1, 1180), noise('bandpass', 2600, 0.7, 0, 0.3, 0.04, 5200)],
  levelup: peal(
    [
      [523, 0.12],
      [659, 0.12],
      [784, 0.12],
      [1047, 0.14],
      [1319, 0.16],
      [1568, 0.3],
    ],
    [1, 2.0, 3.02],
    0.06,
    0.11,
  ),
  stonePick: [noise('lowpass', 480, 1, 0, 0.14, 0.16), tone(170, 'sine', 0, 0.11, 0.06)],
  stoneLight: [tone(1380, 'sine', 0, 0.2, 0.06, 1960), noise('bandpass', 1500, 0.8, 0, 0.16, 0.04, 2800)],
  stoneWipe: [noise('bandpass', 1700, 1.3, 0, 0.34, 0.11, 900)],
  stoneWindow: [
    noise('highpass', 2200, 0.7, 0, 0.14, 0.16),
    tone(150, 'sine', 0, 0.13, 0.1),
    noise('lowpass', 700, 1, 0.02, 0.2, 0.07),
  ],
  seal: [
    tone(520, 'triangle', 0, 0.06, 0.17),
    tone(300, 'triangle', 0.06, 0.11, 0.11),
    noise('lowpass', 500, 1, 0, 0.07, 0.1),
  ],
  bell: [bell(1568, [1, 2.76, 5.4, 8.2], 0, 0.9, 0.1)],
  customerIn: [noise('bandpass', 900, 0.6, 0, 0.32, 0.07, 280), tone(150, 'sine', 0.2, 0.3, 0.05)],
  negotiate: [
    tone(1000, 'square', 0, 0.04, 0.05),
    noise('highpass', 4000, 0.6, 0, 0.03, 0.04),
    tone(1250, 'square', 0.06, 0.1, 0.045),
    noise('highpass', 4200, 0.6, 0.06, 0.09, 0.035),
  ],
  deny: [tone(170, 'sine', 0, 0.16, 0.11), noise('lowpass', 320, 1, 0, 0.1, 0.05)],
  page: [noise('lowpass', 900, 1.2, 0, 0.05, 0.05), tone(420, 'sine', 0, 0.05, 0.04)],
  close: [tone(620, 'sine', 0, 0.14, 0.05, 320), noise('lowpass', 700, 1, 0, 0.08, 0.03)],
  sell: [
    bell(2093, [1, 2.0, 3.0], 0, 0.4, 0.12),
    tone(1047, 'triangle', 0.02, 0.14, 0.08),
    bell(2637, [1, 2.0], 0.12, 0.3, 0.09),
  ],
  gain: [tone(660, 'triangle', 0, 0.18, 0.09), tone(990, 'sine', 0.01, 0.17, 0.05)],
  bid: [
    noise('highpass', 2600, 0.7, 0, 0.07, 0.16),
    tone(150, 'sine', 0, 0.1, 0.12),
    noise('lowpass', 700, 1, 0.02, 0.12, 0.07),
  ],
  achieve: [
    ...peal(
      [
        [523, 0.14],
        [659, 0.14],
        [784, 0.16],
        [1047, 0.18],
        [1319, 0.34],
      ],
      BRIGHT_BRONZE,
      0.08,
      0.12,
    ),
    noise('highpass', 6000, 0.6, 0.04, 0.34, 0.04),
  ],
  day: [
    tone(110, 'sine', 0, 1.1, 0.16, 108),
    bell(220, [1, 2.76, 5.4], 0, 1.2, 0.12),
    noise('lowpass', 500, 1, 0, 0.12, 0.06),
  ],
  forge: [
    noise('bandpass', 2400, 1.4, 0, 0.16, 0.13, 1200),
    tone(880, 'square', 0, 0.1, 0.06),
    tone(120, 'sine', 0.01, 0.15, 0.1),
    bell(1568, [1, 2.0, 3.0], 0.03, 0.4, 0.07),
  ],
  befriend: [
    tone(659, 'triangle', 0, 0.16, 0.1),
    tone(880, 'triangle', 0.1, 0.3, 0.09),
    noise('highpass', 4000, 0.6, 0.02, 0.14, 0.03),
  ],
  leave: [tone(420, 'sine', 0, 0.22, 0.08, 250), noise('lowpass', 500, 1, 0, 0.12, 0.04)],
  black: [tone(220, 'sine', 0, 0.22, 0.1, 180), noise('lowpass', 400, 1, 0, 0.14, 0.05)],
  fence: [
    noise('lowpass', 600, 1.2, 0, 0.06, 0.09),
    tone(180, 'sine', 0.07, 0.17, 0.07),
    noise('lowpass', 600, 1.2, 0.09, 0.15, 0.07),
  ],
  jackpot: [
    ...peal(
      [
        [523, 0.08],
        [659, 0.08],
        [784, 0.08],
        [1047, 0.08],
        [1319, 0.1],
        [1568, 0.12],
        [2093, 0.5],
      ],
      BRIGHT_BRONZE,
      0.05,
      0.13,
    ),
    noise('highpass', 5000, 0.7, 0.1, 0.6, 0.07),
    noise('highpass', 6000, 0.7, 0.24, 0.74, 0.06),
    tone(120, 'sine', 0, 0.5, 0.14, 90),
  ],
} satisfies Record<string, Voice[]>;

/** Coins dropping into the tin. */
export const coinDrop = (volume: number): Voice[] => [
  ...[1800, 2400, 3200, 1600].map((hertz, i) =>
    bell(jitter(hertz), [1, 1.5, 2.2], 0.04 * i, 0.16, volume * (1 - 0.14 * i)),
  ),
  tone(180, 'sine', 0.03, 0.17, 0.08),
  noise('lowpass', 600, 1, 0.02, 0.14, 0.05),
];

/** A saw cuts through a stone, and the halves fall apart. */
export const stoneCut = (big: boolean): Voice[] =>
  big
    ? [
        noise('highpass', 3000, 0.6, 0, 0.2, 0.22, 700),
        tone(1700, 'square', 0, 0.06, 0.06),
        tone(120, 'sine', 0.012, 0.232, 0.18),
        noise('lowpass', 700, 1, 0.02, 0.32, 0.12),
        bell(1047, [1, 2.0, 3.0], 0.05, 0.5, 0.1),
      ]
    : [
        noise('highpass', 3000, 0.6, 0, 0.13, 0.15, 700),
        tone(1700, 'square', 0, 0.06, 0.06),
        tone(150, 'sine', 0.012, 0.172, 0.12),
        noise('lowpass', 700, 1, 0.02, 0.22, 0.08),
      ];

/** Jade found in a stone: a crack, a rising run, and for the two best kinds (5 and 6) a high bell on top. */
export function jadeWin(kind: number, soft: boolean): Voice[] {
  const loud = soft ? 0.075 : 0.13;
  const run = soft ? [523, 659, 784, 1047, 1319] : [392, 523, 659, 784, 1047, 1319, 1568, 2093];
  const tail = soft ? [1568, 2093] : [1568, 2093, 2637, 3136];
  const step = soft ? 0.055 : 0.062;
  const voices = [
    noise('highpass', 4200, 0.5, 0, 0.08, soft ? 0.07 : 0.12, 900),
    bell(2093, [1, 2.01, 3.0], 0, 0.5, loud * 0.7),
    ...run.map((hertz, i) =>
      bell(hertz, [1, 2.0, 3.02, 4.1], 0.07 + i * step, 0.55 + 0.05 * i, loud * (1 - 0.06 * i)),
    ),
  ];
  if (!soft) voices.push(tone(78, 'sine', 0.02, 1.12, 0.16, 52), tone(117, 'triangle', 0.02, 0.92, 0.09, 78));
  if (kind >= 5) {
    voices.push(bell(kind >= 6 ? 4186 : 3520, [1, 2.0, 3.0, 4.2], soft ? 0.5 : 0.72, 0.7, loud * 0.5));
  }
  const tailStart = soft ? 0.5 : 0.78;
  for (const [i, hertz] of tail.entries()) {
    voices.push(bell(hertz, [1, 2.0, 3.0], tailStart + 0.07 * i, 0.5, loud * 0.55));
  }
  return voices;
}
