import { extendable } from '../core/extendable';
import { fmtPercent } from '../core/figures';
import { itemUseRefusal } from '../items/busy';
import { isRareItem } from '../items/catalogue/exclusive';
import { GALLERY_SETS, type GallerySet } from '../items/catalogue/gallery-sets.table';
import type { Item } from '../items/item';
import { addFullRep, REP_MAX } from '../items/price/standing';
import { findInWarehouse, leaveWarehouse } from '../items/stock';
import { appConfirm } from '../page/confirm';
import { toast } from '../page/toast';
import { changed } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { type GameState, game } from '../record/state';
import { invCap } from '../shop/shop';
import { queueUnlock } from './celebration';
import { _galleryCatEver } from './shown';
import { HALL_LEVEL, maxDisplaySlots } from './slots';

/** Puts a warehouse item on display, or shows why it can't be. */
export function displayItem(id: string): void {
  const save = game();
  const item = findInWarehouse(id);
  if (!item) return;
  const { items } = save.gallery;
  const refusal =
    (items.some((other) => other.id === id) && '这件已经在展台上了') ||
    itemUseRefusal(item, '入藏陈列') ||
    ((!item.known || !item.authentic) && '成色存疑，上架怕砸招牌');
  if (refusal) {
    toast(refusal);
    return;
  }
  if (items.length >= maxDisplaySlots()) {
    askToFreeSlot(item, save);
    return;
  }
  leaveWarehouse(save, item);
  items.push(item);
  countFirstDisplay(save, item);
  item.repGranted = save.rep < REP_MAX;
  addFullRep(save, 1);
  pushLog('藏馆', `「${item.name}」入藏陈列，点亮图鉴（声望+1）。`);
  checkGallerySets();
  changed();
  progressChecks('goals');
}

/** Opens the hall. Set by `game/rooms.ts`, since the hall imports this module. */
export const enterHall = extendable((): void => {});

function askToFreeSlot(item: Item, { gallery, shopLv }: GameState): void {
  const what = isRareItem(item) ? '这件是稀世珍宝' : `「${item.name}」`;
  appConfirm(
    `展台已满（${gallery.items.length}/${maxDisplaySlots()} 格），${what}暂时没地方摆。\n\n要现在打开藏馆，撤下一件旧藏给它腾位置吗？\n（进藏馆后点任一展品即可撤展，撤完回来重新入藏）`,
    () => {
      if ((shopLv || 1) >= HALL_LEVEL) enterHall();
      else toast('铺面未到 Lv2，暂未设馆；可先升级铺面或展柜扩容');
    },
  );
}

/** Counts each item only once, however often it is put on display. */
function countFirstDisplay(save: GameState, { id, cat }: Item): void {
  if (!id || save.galleryEverIds.includes(id)) return;
  save.galleryEverIds.push(id);
  save.galleryEver++;
  save.galleryCatEver[cat] = _galleryCatEver(cat) + 1;
}

/** Takes back the reputation that an exhibit brought when it leaves the hall. Returns whether it had brought any. */
export function revokeExhibitRep(item: Item): boolean {
  // Older saves lack the field; there, every exhibit brought reputation.
  const famed = item.repGranted !== false;
  if (famed) addFullRep(game(), -1);
  item.repGranted = false;
  return famed;
}

/** Takes an item off display, back into the warehouse. */
export function undisplayItem(id: string): void {
  const save = game();
  const item = save.gallery.items.find((other) => other.id === id);
  if (!item) return;
  if (save.inv.length >= invCap()) {
    toast('仓库满了，先腾个地方');
    return;
  }
  save.gallery.items = save.gallery.items.filter((other) => other !== item);
  if (!findInWarehouse(id)) save.inv.push(item);
  if (save.gallery.throneId === id) save.gallery.throneId = null;
  const famed = revokeExhibitRep(item);
  pushLog('藏馆', `将「${item.name}」撤展，放回仓库（${famed ? '声望-1' : '声望不变'}）。`);
  changed();
}

/** Completes every gallery set that has had enough items on display. */
export function checkGallerySets(): void {
  const save = game();
  for (const set of GALLERY_SETS) {
    if (!save.gallerySets.includes(set.id) && _galleryCatEver(set.cat) >= set.need) complete(save, set);
  }
}

function complete(save: GameState, { id, name, desc, sellCat, sellMul, rep }: GallerySet): void {
  save.gallerySets.push(id);
  addFullRep(save, rep);
  const reward = `此后${sellCat}出货价 +${fmtPercent(sellMul)}`;
  pushLog('藏馆', `🏛 集齐「${name}」：${desc}！${reward}，声望+${rep}。`);
  queueUnlock({
    type: 'ach',
    name: `套系集齐 · ${name}`,
    desc: `${desc}全部入藏！行家慕名而来：${reward}，声望 +${rep}。`,
    rare: id === 'zhongding' ? 'legend' : 'rare',
    kicker: '🏛 套系集齐',
    prog: `已集齐套系 ${save.gallerySets.length} / ${GALLERY_SETS.length}`,
  });
}

export function gallerySetProgress(setId: string): { got: number; need: number } {
  const set = GALLERY_SETS.find(({ id }) => id === setId);
  const need = set?.need ?? 0;
  return { got: Math.min(need, set ? _galleryCatEver(set.cat) : 0), need };
}
