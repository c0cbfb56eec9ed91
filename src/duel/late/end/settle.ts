import { attempt } from '../../../core/attempt';
import { revokeExhibitRep } from '../../../museum/display';
import { maxDisplaySlots } from '../../../museum/slots';
import { pushLog } from '../../../record/journal';
import { save } from '../../../record/save';
import { game } from '../../../record/state';
import type { DuelHeldItem, DuelResult, DuelRun } from '../../fields';
import { money, signed } from '../../money';
import { meta, run } from '../../record';
import { snapshot } from '../casket/pieces';
import { rebuyAmount } from '../course';
import type { DuelHandResult } from '../match';
import { grantHeirloom } from '../rivals/heirlooms';
import { type DuelOpponent, OPPS } from '../rivals/opponents.table';
import { heldOf } from '../rivals/seating';
import { TABLES } from '../stakes.table';
import { returnToWarehouse } from './ransom';

/** Cash bonus: 15 % of the gain of each showdown won with a card with the trait `unclear`. */
export const hotBonusOf = (history: readonly DuelHandResult[]): number =>
  history
    .filter(({ shown, winner, traits }) => shown && winner === 0 && traits[0].includes('unclear'))
    .reduce((sum, { net }) => sum + Math.round((Math.max(0, net) * 15) / 100), 0);

/** Pays out a finished match, returns the player's items, and stores the result in `last`. */
export function settle(): DuelResult | null {
  const r = run();
  if (r?.phase !== 'finished') return null;
  const record = meta();
  // This comes first, so that a match is never paid twice, whatever fails below.
  record.run = null;
  const opp = OPPS[r.opp] ?? (OPPS[0] as DuelOpponent);
  const table = TABLES[r.table] ?? TABLES[0];
  const [refund, his] = r.bank;
  const result: DuelResult = {
    practice: r.practice,
    profit: refund - table.buy - r.entryFee - r.rebuys * rebuyAmount(r),
    refund,
    entryFee: r.entryFee,
    opp: opp.name,
    oppId: opp.id,
    won: refund > his && !r.abandoned,
    history: r.history,
    day: r.day,
    abandoned: !!r.abandoned,
    table: r.table,
    seized: r.seized,
    recovered: [],
    endReason: r.endReason,
    hotBonus: 0,
    hands: r.history.length,
  };
  if (!r.practice) payOut(r, result, table.name);
  record.last = result;
  save();
  return result;
}

function payOut(r: DuelRun, result: DuelResult, table: string): void {
  const record = meta();
  const { oppId, won } = result;
  if (won) {
    result.recovered = [...heldOf(oppId)];
    delete record.held[oppId];
    for (const { item } of result.recovered) returnToWarehouse(item);
  }
  result.hotBonus = hotBonusOf(r.history);
  result.profit += result.hotBonus;
  game().cash += result.refund + result.hotBonus;
  returnMatchItems(r);
  const kept = heldNow(r);
  if (kept.length) record.held[oppId] = [...heldOf(oppId), ...kept];

  record.played++;
  if (won) record.wins++;
  record.profit += result.profit;
  record.best = Math.max(record.best, result.profit);
  record.memory[oppId] = r.memory;
  if (won) {
    record.beat[oppId] = (record.beat[oppId] ?? 0) + 1;
    const heirloom = attempt('传家宝', () => grantHeirloom(oppId));
    if (heirloom) {
      result.heirloom = {
        name: heirloom.name,
        img: heirloom.type.art ?? '',
        desc: heirloom.tombDetail ?? '',
      };
    }
  }
  const lost = r.seized.length;
  pushLog(
    '斗宝',
    `${table}对阵${result.opp}，${result.abandoned ? '提前离席' : '五局收官'}，净收益${signed(result.profit)}${
      result.hotBonus ? `（含来路不明加成 +${money(result.hotBonus)}）` : ''
    }${result.recovered.length ? `，夺回 ${result.recovered.length} 件旧物` : ''}${
      lost ? `，被扣 ${lost} 件` : '，藏品无恙'
    }。`,
  );
}

/** Returns the items that weren't lost: to the display if they came from there and it has room, or to the warehouse. */
function returnMatchItems(r: DuelRun): void {
  const lost = new Set(r.seized.map(({ id }) => id));
  const { gallery } = game();
  for (const item of r.originals) {
    const was = r.fromGallery.includes(item.id);
    const shown = was && !lost.has(item.id) && gallery.items.length < maxDisplaySlots();
    if (was && !shown) revokeExhibitRep(item);
    if (lost.has(item.id)) continue;
    if (!shown) returnToWarehouse(item);
    else if (![...game().inv, ...gallery.items].some(({ id }) => id === item.id)) gallery.items.push(item);
  }
}

const heldNow = (r: DuelRun): DuelHeldItem[] =>
  r.seized.flatMap(({ id, ransom, hot, theme, scores }) => {
    const item = r.originals.find((one) => one.id === id);
    if (!item) return [];
    const { name, cat, rare, art } = snapshot(item);
    return [{ item, ransom, day: r.day, hot, card: { name, cat, rare, art }, theme, scores }];
  });
