import { attempt } from '../core/attempt';
import { SFX } from '../page/sounds/sfx';
import { isRecord } from '../record/shape';
import { type GameState, state } from '../record/state';
import { submitCodex } from './catalogue/codex-board';
import { codexScore } from './catalogue/collection';
import { allGreen } from './condition';
import { markRichBeat } from './highlight';
import type { Item, ItemTemplate } from './item';
import { type MakeOptions, makeItem, sealItem } from './make';

/**
 * Records an item that the player has just acquired, in the catalogue and the week's purchases. Call it once, not when
 * an item only comes back from a channel. The caller stores the item and pays for it; `paid` defaults to its price.
 */
export function recordAcquired(save: GameState, item: Item | null | undefined, paid = item?.buy): void {
  if (!item) return;
  if (!item.gotDay && !item.econV2) item.econV2 = true;
  stampGot(save, item);
  if (save === state) bookPurchase(save, paid);
  sealItem(item);
  // A workshop jade is named by the player, so it never counts as a catalogue entry.
  const name = item.dsJewel ? '' : item.type?.name || item.name;
  if (!name) return;
  save.owned[name] = true;
  save.ownedPerfect ??= {};
  if (!allGreen(item) || save.ownedPerfect[name]) return;
  save.ownedPerfect[name] = true;
  if (save === state) attempt('图鉴榜', () => submitCodex(codexScore(save)));
}

/** Stores the week in which an item was first acquired. */
export function stampGot(save: GameState, item: Item): void {
  item.gotDay ??= typeof save.day === 'number' ? save.day : state?.day;
}

function bookPurchase(save: GameState, price: unknown): void {
  if (!isRecord(save.weekBook)) save.weekBook = { buy: 0 };
  const paid = Number(price);
  if (Number.isFinite(paid) && paid > 0) save.weekBook.buy = (save.weekBook.buy || 0) + paid;
}

/** Creates an item, puts it into the warehouse and records it. Ignores the warehouse's capacity. */
export function gainItem(save: GameState, template: ItemTemplate, opts?: MakeOptions): Item {
  const item = makeItem(template, opts);
  save.inv.push(item);
  recordAcquired(save, item);
  save.stats.buys++;
  save.stats[item.authentic ? 'buysAuthentic' : 'fakes']++;
  SFX.gain();
  const rare = item.relic || item.tombGrade === '稀世珍宝' || item.tags?.includes('稀世珍宝');
  if (rare) markRichBeat('稀世');
  return item;
}
