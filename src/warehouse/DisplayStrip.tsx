import { isRareItem } from '../items/catalogue/exclusive';
import { itemImg } from '../items/catalogue/picture';
import { allGreen } from '../items/condition';
import type { Item } from '../items/item';
import { undisplayItem } from '../museum/display';
import { maxDisplaySlots } from '../museum/slots';
import { Bar, Button, Casket } from '../page/parts';
import { game } from '../record/state';
import { rowValue, sortItems } from './wh-list';
import { toggleGalleryFold, toggleGallerySort, whView } from './wh-view';

/** Slots per row. */
const SLOTS_PER_ROW = 4;

const SORTS = [
  { icon: 'sort', text: '价格' },
  { icon: 'asc', text: '低→高' },
  { icon: 'desc', text: '高→低' },
] as const;

/** The items on display, shown above the stock. */
export function DisplayStrip() {
  const { gallery, gallerySort = 0 } = game();
  const folded = whView.galleryCollapsed;
  const slots = maxDisplaySlots();
  const atLeast = folded ? SLOTS_PER_ROW : slots;
  const shown = sortItems(gallery.items, gallerySort, rowValue, undefined, atLeast).slice(0, atLeast);
  const places = folded ? Math.min(SLOTS_PER_ROW, slots) : slots;
  const sort = SORTS[gallerySort] ?? SORTS[0];
  return (
    <section class="display">
      <Bar title="藏馆 · 陈列" count={`${gallery.items.length}/${slots} 格`}>
        <Button
          kind={gallerySort ? 'brass' : 'lacquer'}
          icon={sort.icon}
          title="按价格排序：低→高 / 高→低 / 默认（同名归拢 · 价高在前）"
          onClick={toggleGallerySort}
        >
          {sort.text}
        </Button>
        <Button
          kind="lacquer"
          title={folded ? '展开全部陈列' : '收起陈列，仅留第一排'}
          onClick={toggleGalleryFold}
        >
          {folded ? '▾ 展开陈列' : '▴ 收起陈列'}
        </Button>
      </Bar>
      <div class={folded ? 'exhibits folded' : 'exhibits'}>
        {shown.map((item) => (
          <Exhibit key={item.id} item={item} />
        ))}
        {Array.from({ length: Math.max(0, places - shown.length) }, (_, n) => (
          <span key={n} class="free-place" />
        ))}
      </div>
    </section>
  );
}

function Exhibit({ item }: { item: Item }) {
  const rare = isRareItem(item);
  const rank = rare ? ' treasure' : allGreen(item) ? ' perfect' : '';
  return (
    <div class={`exhibit${rank}`}>
      <Casket src={itemImg(item)} small>
        {rare && <span class="chop">稀</span>}
        {item.tourGilded && (
          <span class="toured" title="曾参加巡展">
            巡
          </span>
        )}
      </Casket>
      <button type="button" class="take" title="撤展" onClick={() => undisplayItem(item.id)}>
        <i>撤</i>
      </button>
      <div class="cut">{item.name}</div>
    </div>
  );
}
