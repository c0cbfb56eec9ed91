import { fmtMoney, pay } from '../core/money';
import { FX } from '../page/effects/fx';
import { upgradeFanfare } from '../page/fanfare';
import type { IconName } from '../page/icons.table';
import { Casket } from '../page/parts';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { bgPerks } from '../people/origins';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { recordOp } from '../record/record-op';
import { game } from '../record/state';
import { ownedTierIdx, TOOL_LINES, type ToolTier, toolImg } from './tools';

/** Price of a tool, including the player's discount. */
export const toolPrice = ({ cost }: ToolTier): number => Math.round(cost * (bgPerks().toolDiscount ?? 1));

/** Buys the first tool of a line. */
export function buyTool(lineId: string): void {
  const first = TOOL_LINES[lineId]?.tiers[0];
  if (first && ownedTierIdx(lineId) < 0) acquire(lineId, first);
}

/** Upgrades the player's tool of a line to the next one. */
export function upgradeTool(lineId: string): void {
  const { tiers } = TOOL_LINES[lineId] ?? {};
  const owned = ownedTierIdx(lineId);
  const next = tiers?.[owned + 1];
  if (next && owned >= 0) acquire(lineId, next, tiers[owned]);
}

function acquire(lineId: string, tool: ToolTier, old?: ToolTier): void {
  const record = game();
  const { dim = '', tiers = [] } = TOOL_LINES[lineId] ?? {};
  const price = toolPrice(tool);
  const money = fmtMoney(price);
  if (record.cash < price) {
    toast(old ? `升级需 ${money}，钱不够` : `需 ${money}，钱不够`);
    return;
  }
  pay(record, price);
  const level = tiers.indexOf(tool) + 1;
  record.tools[lineId] = level;
  recordOp('tool');
  pushLog(
    '经营',
    old
      ? `将「${old.name}」升级为「${tool.name}」（${money}），掌眼更精（可验${dim}）。`
      : `购入鉴定道具「${tool.name}」（${money}），掌眼手段+1（可验${dim}）。`,
  );
  settled();
  progressChecks('goals', 'titles');
  SFX.buy();
  FX.gold(16);
  upgradeFanfare({
    title: old ? '道具 · 进阶' : '道具 · 入手',
    crest: <Casket src={toolImg(dim)} icon={lineId as IconName} />,
    lv: level,
    lvMax: tiers.length,
    name: tool.name,
    rows: [
      ['掌眼手段', `可验「${dim}」`],
      [old ? '本次花费' : '花费', money],
    ],
    tier: old && level === tiers.length ? 'big' : undefined,
  });
}
