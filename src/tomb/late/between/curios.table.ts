import type { OddsDelta } from '../../fields';

export type Quality = 'common' | 'rare' | 'epic';

export interface CurioDef {
  id: string;
  name: string;
  q: Quality;
  /** How it works: for the whole run, a counted number of times, or when its moment comes. */
  k: 'p' | 'c' | 't';
  desc: string;
  deltas?: readonly OddsDelta[];
  /** It works on one ring of the player's choice. */
  pickRing?: boolean;
  /** Multiplies what the lamp loses. */
  lampMul?: number;
  freeReroll?: number;
  /** Multiplies the worth of finds. */
  budgetMul?: number;
  /** Protected boxes besides the one that everybody has. */
  escort?: number;
  /** It works for so many spins. */
  charges?: { n: number; deltas: readonly OddsDelta[] };
  // Rules of their own, which the settlement of a room knows.
  echo?: boolean;
  press?: boolean;
  flatBoost?: boolean;
  badBudget?: number;
  revive?: boolean;
  twoGoodBad?: boolean;
  heal3?: number;
}

export const QNAME: Readonly<Record<Quality, string>> = { common: '普通', rare: '稀有', epic: '珍奇' };

/** What the trader asks for a curio, in units of the run. */
export const QPRICE: Readonly<Record<Quality, number>> = { common: 1.5, rare: 3, epic: 5 };

// biome-ignore format: a table
export const ITEMS: readonly CurioDef[] = [
  { id: 'xingwen', name: '定星针', q: 'common', k: 'p', desc: '天盘平转吉 6', deltas: [{ ring: 0, from: 'p', to: 'g', n: 6 }] },
  { id: 'tanfang', name: '寻龙尺', q: 'common', k: 'p', desc: '人盘平转吉 6', deltas: [{ ring: 1, from: 'p', to: 'g', n: 6 }] },
  { id: 'xuncang', name: '洛阳铲', q: 'common', k: 'p', desc: '地盘平转吉 6', deltas: [{ ring: 2, from: 'p', to: 'g', n: 6 }] },
  { id: 'tongfu', name: '护心铜镜', q: 'common', k: 'p', desc: '指定一盘，凶转平 8（入局时选盘）', pickRing: true, deltas: [{ ring: 'pick', from: 'b', to: 'p', n: 8 }] },
  { id: 'changming', name: '长明灯', q: 'common', k: 'p', desc: '灯火伤害 ×0.8', lampMul: 0.8 },
  { id: 'jingchen', name: '桃木拂尘', q: 'common', k: 'p', desc: '三盘各凶转平 3', deltas: [{ ring: 'all', from: 'b', to: 'p', n: 3 }] },
  { id: 'jiugong', name: '八卦罗盘', q: 'rare', k: 'p', desc: '三盘各平转吉 4', deltas: [{ ring: 'all', from: 'p', to: 'g', n: 4 }] },
  { id: 'shuangsheng', name: '双鱼玉佩', q: 'rare', k: 'c', desc: '本局免费重转加 2 次（每室一次，任选一盘）', freeReroll: 2 },
  { id: 'huisheng', name: '引魂铃', q: 'rare', k: 't', desc: '本室零吉时，下一室天盘平转吉 12（不叠层）', echo: true },
  { id: 'yazhen', name: '镇棺石', q: 'rare', k: 't', desc: '本室至少两凶时，下一室三盘各凶转平 6（不叠层）', press: true },
  { id: 'pingan', name: '镇墓印', q: 'rare', k: 'p', desc: '三盘各吉转平 4；三盘皆平时必出普通物，预算 1.8U→2.7U', deltas: [{ ring: 'all', from: 'g', to: 'p', n: 4 }], flatBoost: true },
  { id: 'jucai', name: '貔貅囊', q: 'rare', k: 'p', desc: '普通物预算 ×1.2', budgetMul: 1.2 },
  { id: 'yinyang', name: '压胜钱', q: 'rare', k: 'p', desc: '三盘各平转吉 6、平转凶 6；带凶出普通物时预算 ×1.25', deltas: [{ ring: 'all', from: 'p', to: 'g', n: 6 }, { ring: 'all', from: 'p', to: 'b', n: 6 }], badBudget: 1.25 },
  { id: 'jieming', name: '本命灯', q: 'rare', k: 't', desc: '首次致命损耗后恢复到灯火 20；此后三盘各平转凶 5', revive: true },
  { id: 'hubaoxia', name: '藏宝匣', q: 'rare', k: 'p', desc: '额外保护一件普通物（护匣最多共 3）', escort: 1 },
  { id: 'xuanwen', name: '龟甲卦签', q: 'rare', k: 'p', desc: '两吉一凶出土率 65%→85%，预算 ×1.1', twoGoodBad: true },
  { id: 'tianqing', name: '摸金符', q: 'rare', k: 'c', desc: '接下来三次付费行动三盘各凶转平 8', charges: { n: 3, deltas: [{ ring: 'all', from: 'b', to: 'p', n: 8 }] } },
  { id: 'canxing', name: '观星罗盘', q: 'rare', k: 'p', desc: '天盘平转吉 14，地盘吉转平 6', deltas: [{ ring: 0, from: 'p', to: 'g', n: 14 }, { ring: 2, from: 'g', to: 'p', n: 6 }] },
  { id: 'dimai', name: '照妖镜', q: 'rare', k: 'p', desc: '地盘平转吉 12，天盘平转凶 5', deltas: [{ ring: 2, from: 'p', to: 'g', n: 12 }, { ring: 0, from: 'p', to: 'b', n: 5 }] },
  { id: 'qingnang', name: '青囊医简', q: 'rare', k: 'p', desc: '最终三吉恢复灯火由 6 → 12', heal3: 12 },
];
