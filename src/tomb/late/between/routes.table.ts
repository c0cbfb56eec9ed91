import type { OddsDelta } from '../../fields';
import { told } from '../row-texts';

export interface RouteDef {
  id: string;
  name: string;
  /** The character on its seal. */
  seal: string;
  desc: string;
  deltas?: readonly OddsDelta[];
  budgetMul?: number;
}

const rows = told<RouteDef>([
  {
    id: 'safe',
    name: '避险道',
    seal: '稳',
    desc: '本室三盘各「凶转平 {n} 点」；普通物预算 ×{budgetMul}',
    deltas: [{ ring: 'all', from: 'b', to: 'p', n: 4 }],
    budgetMul: 0.85,
  },
  { id: 'find', name: '寻藏道', seal: '寻', desc: '概率与预算无修正，便于完成品类 / 异闻目标' },
  {
    id: 'omen',
    name: '凶兆道',
    seal: '险',
    desc: '本室三盘各「平转凶 {n} 点」；普通物预算 ×{budgetMul}',
    deltas: [{ ring: 'all', from: 'p', to: 'b', n: 5 }],
    budgetMul: 1.25,
  },
]);

/** The routes into the next room, by id. */
export const ROUTES: Readonly<Record<string, RouteDef>> = Object.fromEntries(
  rows.map((row) => [row.id, row]),
);
