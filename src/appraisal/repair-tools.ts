import { isRecord, own } from '../record/shape';
import type { GameState } from '../record/state';
import { LEGACY_TOOL_LINE, TOOL_LEGACY_IDS, TOOL_LINES, type ToolTier } from './tools';

/** Converts `save.tools` to the current lines. Of a tool stored under an old and a new key, the better one stays. */
export function repairTools(save: GameState): void {
  const tools: Record<string, number> = {};
  for (const [key, value] of Object.entries(isRecord(save.tools) ? save.tools : {})) {
    if (!value) continue;
    const line = own(TOOL_LINES, key) ? key : own(LEGACY_TOOL_LINE, key);
    if (!line) continue;
    const { tiers } = TOOL_LINES[line] as { tiers: ToolTier[] };
    const place = (id: string | undefined) => tiers.findIndex((tier) => tier.id === id) + 1;
    const tier =
      line !== key
        ? place(key) || 1
        : save.toolCurveVersion === 1
          ? Math.min(whole(value), tiers.length)
          : place(authored(line, whole(value)));
    if (tier) tools[line] = Math.max(tools[line] ?? 0, tier);
  }
  tools.patina ??= 1;
  save.tools = tools;
  save.toolCurveVersion = 1;
}

const whole = (value: unknown): number => Math.max(0, Math.floor(Number(value)) || 0);

/** Id of the tool at this position in saves from before there were intermediate tiers. */
function authored(line: string, place: number): string | undefined {
  const ids = TOOL_LEGACY_IDS[line] ?? [];
  return ids[Math.min(place, ids.length) - 1];
}
