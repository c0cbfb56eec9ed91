// Exchanging a tomb's clues for a relic of the player's choice.
import { toast } from '../../../page/toast';
import { progressChecks } from '../../../record/progress';
import type { TombLoot } from '../../fields';
import { RG_RELICS } from '../../relics.table';
import { depositLoot, rgRelicLoot } from '../pack/loot';
import { log, stateOf } from '../record';
import { tomb } from '../rows';
import { stage } from '../stage';
import { CLUE_TARGET, clueCamp, clueCount, cluePool, clueState, markRelic } from './clues';

/** Whether a relic can be claimed with the tomb's clues now. */
export function canClaim(id: string, place: number): boolean {
  const s = stateOf();
  const relic = RG_RELICS[id]?.[place];
  return !!s && !!relic && clueCamp(s) && clueCount(s, id) >= CLUE_TARGET && cluePool(s, id).includes(relic);
}

/** Exchanges a tomb's clues for one of its relics. Returns the relic, and whether it still waits for room. */
export function claimRelic(id: string, place: number): { loot: TombLoot; waits: boolean } | null {
  const s = stateOf();
  stage.tombSfx('relic');
  if (!s || !canClaim(id, place)) return null;
  const t = tomb(id);
  const relic = RG_RELICS[id][place];
  const loot: TombLoot = { ...rgRelicLoot(t, relic, '寻龙图', '寻龙图解密'), clueReward: true };
  clueState(s).byTomb[id] = clueCount(s, id) - CLUE_TARGET;
  markRelic(s, id, relic.name);
  s.pending.push(loot);
  s.totalFound++;
  log(`寻龙图解密：消耗「${t.name}」${CLUE_TARGET} 条线索，请出「${relic.name}」。`);
  depositLoot(s, null, '寻龙图解密');
  progressChecks();
  return { loot, waits: s.pending.includes(loot) };
}

/** Brings home the finds that wait for room. Returns how many went into the warehouse. */
export function deliverRelics(): number {
  const s = stateOf();
  if (!s) return 0;
  if (!clueCamp(s)) {
    toast('先结束本局，归营后领取。');
    return 0;
  }
  stage.tombSfx('settle');
  const { added } = depositLoot(s, null, '寻龙图待领');
  if (added) toast(`已送入仓库 ${added} 件，可回店鉴定。`);
  return added;
}
