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
 * Files an item that the player has just come to own: once, never when it only comes back from
 * a channel. The caller puts it into its place and has paid for it: its price, unless he says otherwise.
 */
export function recordAcquired(save: GameState, item: Item | null | undefined, paid = item?.buy): void {
  if (!item) return;
  if (!item.gotDay && !item.econV2) item.econV2 = true;
  stampGot(save, item);
  if (save === state) bookPurchase(save, paid);
  sealItem(item);
  // The player gave a workshop piece its name: it is no row of the catalogue, whatever it is called.
  const name = item.dsJewel ? '' : item.type?.name || item.name;
  if (!name) return;
  save.owned[name] = true;
  save.ownedPerfect ??= {};
  if (!allGreen(item) || save.ownedPerfect[name]) return;
  save.ownedPerfect[name] = true;
  if (save === state) attempt('图鉴榜', () => submitCodex(codexScore(save)));
}

/** Notes the week in which an item was first acquired. */
export function stampGot(save: GameState, item: Item): void {
  item.gotDay ??= typeof save.day === 'number' ? save.day : state?.day;
}

function bookPurchase(save: GameState, price: unknown): void {
  if (!isRecord(save.weekBook)) save.weekBook = { buy: 0 };
  const paid = Number(price);
  if (Number.isFinite(paid) && paid > 0) save.weekBook.buy = (save.weekBook.buy || 0) + paid;
}

/** Makes an item, puts it into the warehouse and files it. A gift may take the warehouse past its capacity. */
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
