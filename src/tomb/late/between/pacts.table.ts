import type { OddsDelta } from '../../fields';
import { told } from '../row-texts';

/** A drawback for the rest of the run, which comes with a curio. */
export interface PactDef {
  id: string;
  name: string;
  desc: string;
  lampMax?: number;
  deltas?: readonly OddsDelta[];
  escort?: number;
  propSlot?: number;
  /** Oil gained from a can of lamp oil, instead of the usual amount. */
  oilNerf?: number;
  /** Traders can't refresh their goods. */
  noRefresh?: boolean;
}

// biome-ignore format: a table
export const PACTS = told<PactDef>([
  { id: 'duanzhu', name: '短烛契', desc: '灯火上限 -{lampMax}', lampMax: -20 },
  { id: 'zhiren', name: '纸人随行', desc: '人盘平转凶 {n}', deltas: [{ ring: 1, from: 'p', to: 'b', n: 8 }] },
  { id: 'bixing', name: '蔽星契', desc: '天盘吉转平 {n}', deltas: [{ ring: 0, from: 'g', to: 'p', n: 6 }] },
  { id: 'kongxia', name: '空匣契', desc: '可保护的普通物名额 -{escort}（下限 0）', escort: -1 },
  { id: 'yinfeng', name: '阴风契', desc: '三盘各平转凶 {n}', deltas: [{ ring: 'all', from: 'p', to: 'b', n: 4 }] },
  { id: 'cannang', name: '残囊契', desc: '消耗品携带位 -{propSlot}（下限 1）', propSlot: -1 },
  { id: 'pideng', name: '疲灯契', desc: '安灯油恢复量 20 → {oilNerf}', oilNerf: 12 },
  { id: 'bishi', name: '闭市契', desc: '本局剩余行商失去刷新功能', noRefresh: true },
]);
