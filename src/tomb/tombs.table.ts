import { rwRows } from '../money/money-tables';
import { rwMoney } from '../money/realworld';

export interface TombDef {
  id: string;
  name: string;
  sub: string;
  /** Minimum reputation and cash for entering. The cash isn't spent. */
  rep: number;
  cash: number;
  /** Price of one spin. */
  cost: number;
  /** Chances of a good, plain and bad sign on each ring, 0 to 1. */
  g: number;
  p: number;
  b: number;
  accent: string;
  bg: string;
}

// biome-ignore format: a table
export const TOMBS: TombDef[] = [
  { id: 'fox', name: '野狐岭古冢', sub: '荒岭土封 · 残碑 · 狐火', rep: 25, cash: 1_000_000, cost: 30_000, g: 0.15, p: 0.5, b: 0.35, accent: '#76b79a', bg: '#1b4438' },
  { id: 'vermilion', name: '朱衣墓', sub: '朱砂石椁 · 红绳 · 旧信', rep: 30, cash: 1_500_000, cost: 60_000, g: 0.16, p: 0.51, b: 0.33, accent: '#bd8b74', bg: '#4a2825' },
  { id: 'seven', name: '七星穴', sub: '星图甬道 · 机关 · 磁针', rep: 40, cash: 3_000_000, cost: 100_000, g: 0.17, p: 0.52, b: 0.31, accent: '#9ab583', bg: '#314428' },
  { id: 'salt', name: '盐商冢', sub: '盐砖地宫 · 帐册 · 潮气', rep: 50, cash: 6_000_000, cost: 160_000, g: 0.18, p: 0.52, b: 0.3, accent: '#cfaa69', bg: '#4c3721' },
  { id: 'mirror', name: '无镜冢', sub: '裂镜壁室 · 帛书 · 人名', rep: 62, cash: 12_000_000, cost: 240_000, g: 0.19, p: 0.53, b: 0.28, accent: '#b48daa', bg: '#42283e' },
  { id: 'dragon', name: '沉沙龙宫', sub: '水下墓城 · 船葬 · 潮门', rep: 78, cash: 30_000_000, cost: 360_000, g: 0.2, p: 0.54, b: 0.26, accent: '#69aeb8', bg: '#173a4b' },
  { id: 'suspend', name: '黑石悬宫', sub: '崖壁栈道 · 悬棺 · 断钟', rep: 100, cash: 100_000_000, cost: 500_000, g: 0.21, p: 0.53, b: 0.26, accent: '#d07b5b', bg: '#4a211b' },
];

rwRows(TOMBS, { cost: rwMoney, cash: rwMoney });
