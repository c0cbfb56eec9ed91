import type { OddsDelta } from '../../fields';
import { told } from '../row-texts';

interface Gate {
  tomb: string;
  text: string;
  deltas: readonly OddsDelta[];
}

const GATES = told<Gate>([
  { tomb: 'fox', text: '天盘平转凶 {n}', deltas: [{ ring: 0, from: 'p', to: 'b', n: 6 }] },
  { tomb: 'vermilion', text: '人盘平转凶 {n}', deltas: [{ ring: 1, from: 'p', to: 'b', n: 8 }] },
  { tomb: 'seven', text: '天盘平转凶 {n}', deltas: [{ ring: 0, from: 'p', to: 'b', n: 8 }] },
  { tomb: 'salt', text: '地盘平转凶 {n}', deltas: [{ ring: 2, from: 'p', to: 'b', n: 8 }] },
  {
    tomb: 'mirror',
    text: '人、地各平转凶 {n}',
    deltas: [
      { ring: 1, from: 'p', to: 'b', n: 4 },
      { ring: 2, from: 'p', to: 'b', n: 4 },
    ],
  },
  {
    tomb: 'dragon',
    text: '天、地各平转凶 {n}',
    deltas: [
      { ring: 0, from: 'p', to: 'b', n: 5 },
      { ring: 2, from: 'p', to: 'b', n: 5 },
    ],
  },
  { tomb: 'suspend', text: '三盘各平转凶 {n}', deltas: [{ ring: 'all', from: 'p', to: 'b', n: 5 }] },
]);

/** Changes of the odds in the last room, by tomb. */
export const GATE_MOD: Readonly<Record<string, readonly OddsDelta[]>> = Object.fromEntries(
  GATES.map(({ tomb, deltas }) => [tomb, deltas]),
);

/** The same as text. */
export const GATE_TEXT: Readonly<Record<string, string>> = Object.fromEntries(
  GATES.map(({ tomb, text }) => [tomb, text]),
);
