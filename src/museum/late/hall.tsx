import type { ComponentChildren } from 'preact';
import { useLayoutEffect, useRef } from 'preact/hooks';
import { fmtMoney } from '../../core/money';
import { isRareItem, isUniqueTreasure } from '../../items/catalogue/exclusive';
import { GALLERY_SETS } from '../../items/catalogue/gallery-sets.table';
import { itemImg } from '../../items/catalogue/picture';
import { allGreen } from '../../items/condition';
import type { Item } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { $, draw, withRenderCache } from '../../page/draw';
import { hideOverlay, isShown, showOverlay } from '../../page/overlay';
import { Button, Growing, Icon, Picture } from '../../page/parts';
import { prerender } from '../../page/prerender';
import { SFX } from '../../page/sounds/sfx';
import { viewChanged } from '../../record/changed';
import { game, perGame, state } from '../../record/state';
import { undisplayItem } from '../display';
import { maxDisplaySlots } from '../slots';
import { showHallDeploy } from './hall-deploy';
import { lightRowsInView } from './lamps';
import { galleryThroneItem, THRONE_LEVEL } from './throne';
import './hall.css';

/** Rows visible when the hall opens, which are laid out at once; and rows added with each frame after the first. */
const NEAR_RANKS = 3;
const RANKS_PER_FRAME = 5;

const view = perGame(() => ({
  /** The category filter; an empty string shows all. */
  hallCatFilter: '',
}));

export function openHall(): void {
  view.hallCatFilter = '';
  showOverlay('hallOverlay', () => <Hall cat={view.hallCatFilter} />, closeGalleryHall);
  // Start at the top, where the centrepiece is.
  requestAnimationFrame(() => {
    const walk = $('hallOverlay')?.querySelector('.hall-walk');
    if (walk) walk.scrollTop = 0;
  });
  SFX.page();
}

/** Pre-renders the hall to make the first visit fast, then removes it: the lamps must come on at opening. */
export function prerenderHall(): void {
  const unseen = (content: () => ComponentChildren) => () => {
    if (state && !isShown('hallOverlay')) withRenderCache(() => draw('hallOverlay', content()));
  };
  prerender(
    'hallOverlay',
    unseen(() => <Hall cat="" ranks={1} />),
  );
  prerender(
    'hallOverlay',
    unseen(() => null),
  );
}

export const closeGalleryHall = (): void => hideOverlay('hallOverlay');

/** Clears the filter and redraws, after a change to the hall. */
function redrawUnfiltered(): void {
  view.hallCatFilter = '';
  viewChanged();
}

/** Filters by a category, or clears the filter if it is already active. */
export function hallSetCat(cat: string): void {
  view.hallCatFilter = cat === view.hallCatFilter ? '' : cat;
  viewChanged();
}

const hallBackToAll = (): void => hallSetCat('');

function undisplayFromHall(id: string): void {
  undisplayItem(id);
  redrawUnfiltered();
}

export const catOfItem = (item: Item): string => item.cat || item.type?.cat || '';

/** The content of one case: an exhibit with its price, or nothing. `next` highlights the first free case. */
type Case = { item: Item; price: number } | { next: boolean };

const toCase = (item: Item): Case => ({ item, price: itemSellPrice(item).price });

/** Categories with a completed set. Their cases get golden decoration. */
const completedCategories = (): Set<string> =>
  new Set(GALLERY_SETS.filter(({ id }) => game().gallerySets.includes(id)).map(({ cat }) => cat));

/** The hall, optionally filtered by category and limited to some rows. */
function Hall({ cat, ranks }: { cat: string; ranks?: number }) {
  const { gallery, shopLv = 1 } = game();
  const { items } = gallery;
  const slots = maxDisplaySlots();
  const whole = completedCategories();
  const throne = galleryThroneItem();
  const seated = throne && (!cat || catOfItem(throne) === cat);
  const others = items.filter((item) => item !== throne && (!cat || catOfItem(item) === cat));
  const normal = slots - (shopLv >= THRONE_LEVEL ? 1 : 0);
  const free = cat ? 0 : Math.max(0, normal - others.length);
  const cases = [...others.map(toCase), ...Array.from({ length: free }, (_, n): Case => ({ next: !n }))];
  const hidden = items.length - others.length - (seated ? 1 : 0);
  return (
    <div class="hall">
      <Head slots={slots} />
      <Categories cat={cat} whole={whole} />
      {cat && (
        <div class="hall-note">
          <span>
            正在看 {cat} · {others.length + (seated ? 1 : 0)} 件
            {hidden > 0 && `\u3000另有 ${hidden} 件已收起`}
          </span>
          <Button kind="lacquer" onClick={hallBackToAll}>
            显示全部
          </Button>
        </div>
      )}
      <Walk key={cat} glint={whole.has(cat)}>
        {shopLv >= THRONE_LEVEL && (!cat || seated) && <Seat item={throne} whole={whole} />}
        <Growing list={ranksOf(cases).slice(0, ranks)} first={1} step={RANKS_PER_FRAME}>
          {([left, right], place) => (
            <section key={place} class={place < NEAR_RANKS ? 'hall-rank near' : 'hall-rank'}>
              {left && <Pedestal stand={left} whole={whole} />}
              {right ? <Pedestal stand={right} whole={whole} /> : <i class="hall-shut" />}
              <i class="hall-dark l" />
              <i class="hall-dark r" />
            </section>
          )}
        </Growing>
        {!cases.length && !seated && cat && <p class="hall-none">「{cat}」里暂时没有藏品</p>}
      </Walk>
      <footer class="hall-foot">
        <p>
          点击空台布展 · 点击已展台撤展
          <br />
          首席为镇馆尊位
        </p>
        <Button kind="lacquer" onClick={closeGalleryHall}>
          返回店面
        </Button>
      </footer>
    </div>
  );
}

/** Font size for the shop's name: up to four characters have the default size, longer names shrink to fit. */
const letterSize = ({ length }: string): string | undefined =>
  length > 4 ? `${Math.floor(144 / length) - 3}px` : undefined;

function Head({ slots }: { slots: number }) {
  const { gallery, shopLv = 1, shop, rep } = game();
  return (
    <header class="hall-head">
      <div class="board">
        <small>{shopLv >= 9 ? 'GRAND MUSEUM · LV9' : "CURATOR'S HALL"}</small>
        <h1 style={{ fontSize: letterSize(shop) }}>{shop || '聚宝斋'}</h1>
      </div>
      <dl>
        <Figure label="展台" value={`${gallery.items.length}/${slots}`} />
        <Figure label="本周门票" value={fmtMoney(gallery.weekTicket ?? 0)} />
        <Figure label="声望" value={rep} />
      </dl>
      <button type="button" class="panel-x" title="返回店面" onClick={closeGalleryHall}>
        <Icon name="x" />
      </button>
    </header>
  );
}

const ranksOf = (cases: readonly Case[]): (readonly Case[])[] =>
  Array.from({ length: Math.ceil(cases.length / 2) }, (_, n) => cases.slice(2 * n, 2 * n + 2));

const Figure = ({ label, value }: { label: string; value: string | number }) => (
  <div>
    <dd>{value}</dd>
    <dt>{label}</dt>
  </div>
);

/** The scrolling part of the hall. Its lamps come on as the player scrolls. */
function Walk({ glint, children }: { glint: boolean; children: ComponentChildren }) {
  const walk = useRef<HTMLElement>(null);
  useLayoutEffect(() => (walk.current ? lightRowsInView(walk.current) : undefined), []);
  return (
    <main ref={walk} class={glint ? 'hall-walk glint' : 'hall-walk'}>
      {children}
    </main>
  );
}

interface CategoriesProps {
  cat: string;
  whole: ReadonlySet<string>;
}

/** The category filter, with the largest category first. */
function Categories({ cat, whole }: CategoriesProps) {
  const { items } = game().gallery;
  const strip = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const frame = requestAnimationFrame(() => {
      const rail = strip.current;
      const on = rail?.querySelector<HTMLElement>('.on');
      if (rail && on && cat) rail.scrollLeft = on.offsetLeft - (rail.clientWidth - on.offsetWidth) / 2;
    });
    return () => cancelAnimationFrame(frame);
  }, [cat]);
  const kinds = new Map<string, Item[]>();
  for (const item of items) kinds.set(catOfItem(item), [...(kinds.get(catOfItem(item)) ?? []), item]);
  const sorted = [...kinds].sort(([a, some], [b, others]) => others.length - some.length || (a < b ? -1 : 1));
  return (
    <nav ref={strip} class="hall-cats">
      <button type="button" class={cat ? '' : 'on'} onClick={hallBackToAll}>
        <span>全部</span>
        <b>{items.length}</b>
      </button>
      <Growing list={sorted} first={4} step={4}>
        {([name, pieces]) => (
          <button
            type="button"
            key={name}
            class={`${whole.has(name) ? 'whole' : ''}${name === cat ? ' on' : ''}`}
            onClick={() => hallSetCat(name)}
          >
            <Picture src={itemImg(pieces[0])} icon="museum" small />
            <span>{name}</span>
            <b>{pieces.length}</b>
          </button>
        )}
      </Growing>
    </nav>
  );
}

interface SeatProps {
  item: Item | null;
  whole: ReadonlySet<string>;
}

/** The seat of the hall's centrepiece. */
const Seat = ({ item, whole }: SeatProps) => (
  <section class="hall-seat near">
    {item ? (
      <Pedestal stand={toCase(item)} whole={whole} crown />
    ) : (
      <button
        type="button"
        class="hall-case free next"
        onClick={() => showHallDeploy(redrawUnfiltered, 'throne')}
      >
        <span class="hall-crown">镇馆之宝</span>
        <i class="hall-pic">
          <i />
        </i>
        <span class="hall-plate">
          <b>镇馆尊位</b>
          <span>点击布展</span>
        </span>
      </button>
    )}
    <i class="hall-dark" />
  </section>
);

interface PedestalProps {
  stand: Case;
  whole: ReadonlySet<string>;
  crown?: boolean;
}

function Pedestal({ stand, whole, crown }: PedestalProps) {
  if ('next' in stand) {
    return (
      <button
        type="button"
        class={stand.next ? 'hall-case free next' : 'hall-case free'}
        onClick={() => showHallDeploy(redrawUnfiltered)}
      >
        <i class="hall-pic">{stand.next && <i />}</i>
        <span class="hall-plate">
          <b>空 台</b>
          <span>可布展</span>
        </span>
      </button>
    );
  }
  const { item, price } = stand;
  const unique = isUniqueTreasure(item);
  const rare = unique || isRareItem(item);
  const marks = [
    'hall-case',
    rare ? 'rare' : allGreen(item) && 'green',
    whole.has(catOfItem(item)) && 'whole',
  ];
  return (
    <button
      type="button"
      class={marks.filter(Boolean).join(' ')}
      title={`${item.name} · 点击撤展`}
      onClick={() => undisplayFromHall(item.id)}
    >
      {crown && <span class="hall-crown">镇馆之宝</span>}
      <i class="hall-pic">
        <Picture src={itemImg(item)} icon="museum" small={!crown} />
        <i />
      </i>
      {rare && <span class={unique ? 'chop one' : 'chop'}>{unique ? '孤' : '稀'}</span>}
      {item.tourGilded && <span class="hall-been">巡</span>}
      <span class="hall-plate">
        <b>{item.name || '未名'}</b>
        <span>{fmtMoney(price)}</span>
      </span>
    </button>
  );
}
