import { clamp } from '../core/chance';
import type { Dimension } from '../items/dims.table';
import { rwRows } from '../money/money-tables';
import { rwMoney } from '../money/realworld';
import { game } from '../record/state';
import { RETIRED_TOOLS, TOOL_ROWS, type ToolRow } from './tools.table';

export interface ToolTier {
  id: string;
  name: string;
  icon: string;
  /** Price of this tier for a player who owns the previous one. */
  cost: number;
  /** The chance that a reading shows the true state. */
  reliability: number;
}

export interface ToolLine {
  dim: string;
  name: string;
  tiers: ToolTier[];
}

/** Reliability of a tool with this price. */
export const toolRel = (cost: number): number =>
  cost ? clamp(0.5 + 0.16 * Math.log10(1 + cost / 200), 0.5, 0.97) : 0.5;

/** If a tool costs more than this many times the one before, intermediate tiers are added. */
const MAX_TIER_COST_RATIO = 4;

/** The tiers of a line, with evenly growing intermediate tiers between tools whose prices lie far apart. */
function bridged(name: string, tools: readonly ToolRow[]): ToolTier[] {
  const tiers: ToolTier[] = [];
  tools.forEach(([id, toolName, icon, cost], index) => {
    const before = tools[index - 1]?.[3];
    if (!before || cost <= before * MAX_TIER_COST_RATIO) {
      tiers.push({ id, name: toolName, icon, cost, reliability: toolRel(cost) });
      return;
    }
    // The first intermediate tier is based on the price of the last tier alone, not on the full price of the last tool.
    const anchor = (tiers[tiers.length - 1] as ToolTier).cost;
    const steps = Math.max(2, Math.ceil(Math.log(cost / anchor) / Math.log(MAX_TIER_COST_RATIO)));
    const growth = solveGrowthFactor(cost / anchor, steps);
    let left = cost;
    for (let step = 1; step <= steps; step++) {
      const last = step === steps;
      const price = last ? left : Math.round(anchor * growth ** step);
      left -= price;
      tiers.push({
        id: last ? id : `${id}_step_${step}`,
        name: last ? toolName : `${name}精校·${step}阶`,
        icon,
        cost: price,
        reliability: toolRel(before) + ((toolRel(cost) - toolRel(before)) * step) / steps,
      });
    }
  });
  return tiers;
}

/** Finds the factor r for which r + r² + … + r^steps equals `sum`. */
function solveGrowthFactor(sum: number, steps: number): number {
  let low = 1;
  let high = MAX_TIER_COST_RATIO;
  for (let round = 0; round < 64; round++) {
    const middle = (low + high) / 2;
    let total = 0;
    for (let step = 1; step <= steps; step++) total += middle ** step;
    if (total > sum) high = middle;
    else low = middle;
  }
  return (low + high) / 2;
}

const rows = Object.entries(TOOL_ROWS);

/** The tool lines by id, one for each dimension. */
export const TOOL_LINES: Record<string, ToolLine> = Object.fromEntries(
  rows.map(([line, { dim, tools }]) => [line, { dim, name: dim, tiers: bridged(dim, tools) }]),
);

for (const { tiers } of Object.values(TOOL_LINES)) rwRows(tiers, { cost: rwMoney });

/** The tools of each line, without the intermediate tiers. */
export const TOOL_LEGACY_IDS: Record<string, string[]> = Object.fromEntries(
  rows.map(([line, { tools }]) => [line, tools.map(([id]) => id)]),
);

/** The line of every tool id that an older save may contain. */
export const LEGACY_TOOL_LINE: Record<string, string> = {
  ...Object.fromEntries(rows.flatMap(([line, { tools }]) => tools.map(([id]) => [id, line]))),
  ...RETIRED_TOOLS,
};

/** The line that has this tool, or null. */
export const lineOfTool = (toolId: string): string | null =>
  Object.keys(TOOL_LINES).find((line) => TOOL_LINES[line]?.tiers.some((tier) => tier.id === toolId)) ?? null;

/** A tool as appraisals use it. Its reliability is the same in both economies; prices are only in `TOOL_LINES`. */
export type Tool = Pick<ToolTier, 'id' | 'name' | 'icon' | 'reliability'> & { line: string; dim: string };

/** Every tool by its id. */
export const TOOLS: Record<string, Tool> = Object.fromEntries(
  Object.entries(TOOL_LINES).flatMap(([line, { dim, tiers }]) =>
    tiers.map(({ id, name, icon, reliability }) => [id, { id, name, icon, reliability, line, dim }]),
  ),
);

/** The line that reads each dimension. */
export const DIM_LINE = Object.fromEntries(rows.map(([line, { dim }]) => [dim, line])) as Record<
  Dimension,
  keyof typeof TOOL_ROWS
>;

/** The standard picture of each dimension's tool. */
export const DIM_TOOL_IMG: Record<string, string> = Object.fromEntries(
  Object.entries(DIM_LINE).map(([dim, line]) => [dim, `assets/tool_${line}.png`]),
);

/** The picture of each dimension's best tool. */
export const DIM_BEST_IMG: Record<string, string> = Object.fromEntries(
  Object.entries(DIM_LINE).map(([dim, line]) => [dim, `assets/instrument_${line}.webp`]),
);

/** Index of the owned tool in the line's `tiers`; -1 if none is owned. */
export function ownedTierIdx(line: string): number {
  const stored = game().tools[line];
  return typeof stored === 'number' && stored > 0 ? stored - 1 : -1;
}

/** The picture of the tool that the player has for a dimension. */
export function toolImg(dim: string): string | undefined {
  const line = DIM_LINE[dim as Dimension];
  const last = ownedTierIdx(line) + 1 === TOOL_LINES[line]?.tiers.length;
  return (last ? DIM_BEST_IMG : DIM_TOOL_IMG)[dim];
}

/** The player's current tool of a line. */
export function lineTool(line: string | undefined): Tool | undefined {
  const tier = line ? TOOL_LINES[line]?.tiers[ownedTierIdx(line)] : undefined;
  return tier && TOOLS[tier.id];
}

/** Whether the player owns a tool of this line. */
export const hasTool = (line: string): boolean => ownedTierIdx(line) >= 0;
