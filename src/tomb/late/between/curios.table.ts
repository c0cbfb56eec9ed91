import type { OddsDelta } from '../../fields';
import { told } from '../row-texts';

export type Quality = 'common' | 'rare' | 'epic';

/** Chance of a find, and multiplier of its worth. */
interface FindBoost {
  p: number;
  budget: number;
}

export interface CurioDef {
  id: string;
  name: string;
  q: Quality;
  /** How it works: permanent, a limited number of times (charges), or triggered. */
  k: 'p' | 'c' | 't';
  desc: string;
  deltas?: readonly OddsDelta[];
  /** Works on one ring, which the player chooses. */
  pickRing?: boolean;
  /** Multiplier of the lamp's damage. */
  lampMul?: number;
  freeReroll?: number;
  /** Multiplier of the worth of finds. */
  budgetMul?: number;
  /** Protected boxes in addition to the default one. */
  escort?: number;
  /** The changes of the odds last for `n` spins. */
  charges?: { n: number; deltas: readonly OddsDelta[] };
  /** Multiplier of the worth of finds if there is a bad sign. */
  badBudget?: number;
  /** Changes finds with three plain signs, and those with two good signs and a bad one. */
  flatBoost?: FindBoost;
  twoGoodBad?: FindBoost;
  /** Lamp oil gained with three good signs. */
  heal3?: number;
  /** Changes of the next room's odds: after a room without a good sign, and after one with at least two bad ones. */
  echo?: readonly OddsDelta[];
  press?: readonly OddsDelta[];
  /** Relights a lamp that went out, once, with this much oil. From then on `scar` changes the odds. */
  revive?: number;
  scar?: readonly OddsDelta[];
  /** Text shown when `revive` has saved the lamp. */
  saved?: string;
}

export const QNAME: Readonly<Record<Quality, string>> = { common: '普通', rare: '稀有', epic: '珍奇' };

/** Price of a curio at the trader's, in units of `costU`. */
export const QPRICE: Readonly<Record<Quality, number>> = { common: 1.5, rare: 3, epic: 5 };

// biome-ignore format: a table
export const ITEMS = told<CurioDef>([
  { id: 'xingwen', name: '定星针', q: 'common', k: 'p', desc: '天盘平转吉 {n}', deltas: [{ ring: 0, from: 'p', to: 'g', n: 6 }] },
  { id: 'tanfang', name: '寻龙尺', q: 'common', k: 'p', desc: '人盘平转吉 {n}', deltas: [{ ring: 1, from: 'p', to: 'g', n: 6 }] },
  { id: 'xuncang', name: '洛阳铲', q: 'common', k: 'p', desc: '地盘平转吉 {n}', deltas: [{ ring: 2, from: 'p', to: 'g', n: 6 }] },
  { id: 'tongfu', name: '护心铜镜', q: 'common', k: 'p', desc: '指定一盘，凶转平 {n}（入局时选盘）', pickRing: true, deltas: [{ ring: 'pick', from: 'b', to: 'p', n: 8 }] },
  { id: 'changming', name: '长明灯', q: 'common', k: 'p', desc: '灯火伤害 ×{lampMul}', lampMul: 0.8 },
  { id: 'jingchen', name: '桃木拂尘', q: 'common', k: 'p', desc: '三盘各凶转平 {n}', deltas: [{ ring: 'all', from: 'b', to: 'p', n: 3 }] },
  { id: 'jiugong', name: '八卦罗盘', q: 'rare', k: 'p', desc: '三盘各平转吉 {n}', deltas: [{ ring: 'all', from: 'p', to: 'g', n: 4 }] },
  { id: 'shuangsheng', name: '双鱼玉佩', q: 'rare', k: 'c', desc: '本局免费重转加 {freeReroll} 次（每室一次，任选一盘）', freeReroll: 2 },
  { id: 'huisheng', name: '引魂铃', q: 'rare', k: 't', desc: '本室零吉时，下一室天盘平转吉 {n}（不叠层）', echo: [{ ring: 0, from: 'p', to: 'g', n: 12 }] },
  { id: 'yazhen', name: '镇棺石', q: 'rare', k: 't', desc: '本室至少两凶时，下一室三盘各凶转平 {n}（不叠层）', press: [{ ring: 'all', from: 'b', to: 'p', n: 6 }] },
  { id: 'pingan', name: '镇墓印', q: 'rare', k: 'p', desc: '三盘各吉转平 {n}；三盘皆平时必出普通物，预算 1.8U→2.7U', deltas: [{ ring: 'all', from: 'g', to: 'p', n: 4 }], flatBoost: { p: 1, budget: 3 / 1.8 } },
  { id: 'jucai', name: '貔貅囊', q: 'rare', k: 'p', desc: '普通物预算 ×{budgetMul}', budgetMul: 1.2 },
  { id: 'yinyang', name: '压胜钱', q: 'rare', k: 'p', desc: '三盘各平转吉 {n}、平转凶 {n}；带凶出普通物时预算 ×{badBudget}', deltas: [{ ring: 'all', from: 'p', to: 'g', n: 6 }, { ring: 'all', from: 'p', to: 'b', n: 6 }], badBudget: 1.25 },
  { id: 'jieming', name: '本命灯', q: 'rare', k: 't', desc: '首次致命损耗后恢复到灯火 {revive}；此后三盘各平转凶 {n}', revive: 20, scar: [{ ring: 'all', from: 'p', to: 'b', n: 5 }], saved: '本命灯替你续上，往后三盘各多 {n} 点凶。' },
  { id: 'hubaoxia', name: '藏宝匣', q: 'rare', k: 'p', desc: '额外保护一件普通物（护匣最多共 3）', escort: 1 },
  { id: 'xuanwen', name: '龟甲卦签', q: 'rare', k: 'p', desc: '两吉一凶出土率 65%→85%，预算 ×1.1', twoGoodBad: { p: 0.85, budget: 1.1 } },
  { id: 'tianqing', name: '摸金符', q: 'rare', k: 'c', desc: '接下来三次付费行动三盘各凶转平 {n}（重装不刷新）', charges: { n: 3, deltas: [{ ring: 'all', from: 'b', to: 'p', n: 8 }] } },
  { id: 'canxing', name: '观星罗盘', q: 'rare', k: 'p', desc: '天盘平转吉 {n}，地盘吉转平 {n}', deltas: [{ ring: 0, from: 'p', to: 'g', n: 14 }, { ring: 2, from: 'g', to: 'p', n: 6 }] },
  { id: 'dimai', name: '照妖镜', q: 'rare', k: 'p', desc: '地盘平转吉 {n}，天盘平转凶 {n}', deltas: [{ ring: 2, from: 'p', to: 'g', n: 12 }, { ring: 0, from: 'p', to: 'b', n: 5 }] },
  { id: 'qingnang', name: '青囊医简', q: 'rare', k: 'p', desc: '最终三吉恢复灯火由 6 → {heal3}', heal3: 12 },
]);
