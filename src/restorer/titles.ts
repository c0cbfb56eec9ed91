import { ACH, type Rarity } from '../museum/achievements.table';
import { allDone, type Step } from '../museum/steps';
import { money261 } from './money';

const counter = (name: string, need: number): Step => ({
  have: ({ fieldwork261 }) => money261(fieldwork261?.stats?.[name]),
  need,
});

/** Largest number of different genuine pieces from one route. */
const mostPiecesFromOneRoute: Step = {
  have: ({ fieldwork261 }) =>
    Math.max(0, ...Object.values(fieldwork261?.collections ?? {}).map((names) => names?.length || 0)),
  need: 5,
};

type Row = [id: string, name: string, desc: string, rare: Rarity, step: Step, legacy316?: true];

/** Rows with `legacy316` need buying trips, which the game no longer offers: players who have them keep them. */
// biome-ignore format: one title to a line
const TITLES: readonly Row[] = [
  ['fw_first', '走街串乡', '完成首次下乡行程', 'common', counter('trips', 1), true],
  ['fw_preserve', '留旧如旧', '以清理与稳定成功修复一件真品', 'common', counter('preserved', 1)],
  ['fw_restore10', '妙手惜物', '成功修复十件不同藏品', 'rare', counter('restored', 10)],
  ['fw_local', '乡土拾遗', '收齐同一路线五种不同真品', 'rare', mostPiecesFromOneRoute, true],
  ['fw_clients', '不负所托', '完成五份藏家委托', 'rare', counter('commissions', 5)],
  ['fw_repairdeal', '账算得清', '五次交付修复藏品，扣除购入和工费仍盈利', 'rare', counter('repairDeals', 5)],
];

/** Adds the workshop's titles to those that the player can earn. */
export function addRestorerTitles(): void {
  for (const [id, name, desc, rare, step, legacy316] of TITLES) {
    if (ACH.some((row) => row.id === id)) continue;
    ACH.push({ id, name, desc, rare, steps: [step], check: (save) => allDone([step], save), legacy316 });
  }
}
