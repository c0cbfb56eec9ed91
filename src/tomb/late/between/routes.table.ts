import type { OddsDelta } from '../../fields';

export interface RouteDef {
  id: string;
  name: string;
  desc: string;
  deltas?: readonly OddsDelta[];
  budgetMul?: number;
}

/** The ways into the next room. */
export const ROUTES: Readonly<Record<string, RouteDef>> = {
  safe: {
    id: 'safe',
    name: '避险道',
    desc: '本室三盘各「凶转平 4 点」；普通物预算 ×0.85',
    deltas: [{ ring: 'all', from: 'b', to: 'p', n: 4 }],
    budgetMul: 0.85,
  },
  find: { id: 'find', name: '寻藏道', desc: '概率与预算无修正，便于完成品类 / 异闻目标' },
  omen: {
    id: 'omen',
    name: '凶兆道',
    desc: '本室三盘各「平转凶 5 点」；普通物预算 ×1.25',
    deltas: [{ ring: 'all', from: 'p', to: 'b', n: 5 }],
    budgetMul: 1.25,
  },
};

/** What the tenth room of each tomb does to the odds. */
export const GATE_MOD: Readonly<Record<string, readonly OddsDelta[]>> = {
  fox: [{ ring: 0, from: 'p', to: 'b', n: 6 }],
  vermilion: [{ ring: 1, from: 'p', to: 'b', n: 8 }],
  seven: [{ ring: 0, from: 'p', to: 'b', n: 8 }],
  salt: [{ ring: 2, from: 'p', to: 'b', n: 8 }],
  mirror: [
    { ring: 1, from: 'p', to: 'b', n: 4 },
    { ring: 2, from: 'p', to: 'b', n: 4 },
  ],
  dragon: [
    { ring: 0, from: 'p', to: 'b', n: 5 },
    { ring: 2, from: 'p', to: 'b', n: 5 },
  ],
  suspend: [{ ring: 'all', from: 'p', to: 'b', n: 5 }],
};

/** The same in words. */
export const GATE_TEXT: Readonly<Record<string, string>> = {
  fox: '天盘平转凶 6',
  vermilion: '人盘平转凶 8',
  seven: '天盘平转凶 8',
  salt: '地盘平转凶 8',
  mirror: '人、地各平转凶 4',
  dragon: '天、地各平转凶 5',
  suspend: '三盘各平转凶 5',
};
