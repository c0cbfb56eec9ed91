import type { OddsDelta } from '../../fields';
import { told } from '../row-texts';

export interface SupplyDef {
  id: string;
  name: string;
  /** In units of `costU`. */
  price: number;
  /** When it can be used: between rooms, before the spin, or after it. */
  use: 'between' | 'before' | 'spin';
  /** Works on one ring, which the player chooses. */
  ring: boolean;
  desc: string;
  /** Change of this room's odds: on the chosen ring, or on all if `ring` is false. */
  delta?: Omit<OddsDelta, 'ring'>;
  /** Lamp oil gained. */
  lamp?: number;
  /** Number of finds that it marks as escorted. */
  seals?: number;
  /** Keeps a good sign of this room for the next one. */
  nail?: true;
  /** Lamp oil: every trader sells it, encounters never give it, and a pact can reduce its effect. */
  oil?: true;
  /** Offered by traders in place of lamp oil already bought. */
  spare?: true;
}

// biome-ignore format: a table
export const PROPS = told<SupplyDef>([
  { id: 'dengyou', name: '安灯油', price: 0.8, use: 'between', ring: false, desc: '两室之间灯火 +{lamp}（不超上限）', lamp: 20, oil: true },
  { id: 'gaipan', name: '回魂砂', price: 1.5, use: 'spin', ring: true, desc: '三盘落定、尚未结算时，重转其中一盘', spare: true },
  { id: 'liuji', name: '桃木钉', price: 3, use: 'between', ring: true, desc: '把本室一个吉留到下一付费室（全局一次）', nail: true },
  { id: 'zhusha', name: '陈年朱砂', price: 0.9, use: 'before', ring: true, desc: '起盘前指定一盘，本室凶转平 {n}', delta: { from: 'b', to: 'p', n: 15 } },
  { id: 'yinxiang', name: '安神香', price: 1.2, use: 'before', ring: true, desc: '起盘前指定一盘，本室平转吉 {n}', delta: { from: 'p', to: 'g', n: 10 } },
  { id: 'husong', name: '捆尸索', price: 1, use: 'between', ring: false, desc: '将一件当前普通物标记为已护送（不再有遗落风险）', seals: 1 },
  { id: 'zhensha', name: '黑狗血', price: 0.9, use: 'before', ring: true, desc: '起盘前指定一盘，本室凶转平 {n}', delta: { from: 'b', to: 'p', n: 8 } },
  { id: 'jujixiang', name: '龙涎香', price: 1.6, use: 'before', ring: true, desc: '起盘前指定一盘，本室平转吉 {n}', delta: { from: 'p', to: 'g', n: 14 } },
  { id: 'sanqingfu', name: '黑驴蹄子', price: 2.4, use: 'before', ring: false, desc: '起盘前使用，本室三盘各凶转平 {n}', delta: { from: 'b', to: 'p', n: 6 } },
  { id: 'dianbeifu', name: '五帝钱', price: 1.2, use: 'before', ring: false, desc: '起盘前使用，本室三盘各平转吉 {n}', delta: { from: 'p', to: 'g', n: 5 } },
  { id: 'zhenqifu', name: '糯米', price: 1.8, use: 'before', ring: false, desc: '起盘前使用，本室三盘各凶转平 {n}', delta: { from: 'b', to: 'p', n: 8 } },
  { id: 'huidenggao', name: '半截蜡烛', price: 0.5, use: 'between', ring: false, desc: '两室之间灯火 +{lamp}（不超上限）', lamp: 10 },
  { id: 'xumingzhu', name: '续命烛', price: 2, use: 'between', ring: false, desc: '两室之间灯火 +{lamp}（不超上限）', lamp: 35 },
  { id: 'fengnangsheng', name: '五色绳', price: 1.3, use: 'between', ring: false, desc: '将最多两件普通物标记为已护送', seals: 2 },
]);

export const OIL = PROPS.find(({ oil }) => oil) as SupplyDef;
