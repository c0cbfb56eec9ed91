import { useEffect, useRef, useState } from 'preact/hooks';
import { fmtMoney } from '../../core/money';
import { CAT_ART } from '../../items/catalogue/categories.table';
import { withCachedNetWorth } from '../../items/price/net-worth';
import { KXAdsExtra } from '../../page/ads';
import { $, draw } from '../../page/draw';
import { Button, EmptyNote, Heading, Picture, Sheet } from '../../page/parts';
import { own } from '../../record/shape';
import { game } from '../../record/state';
import { marketBuy, marketState, marketTab, STALL_MAX, STALL_NAMES, stallLeft } from '../bazaar';
import type { MarketGood, MarketStore, Stall } from '../fields';
import { followFinger, moveTorchLight } from './bazaar-torch';
import './bazaar.css';

/** Draws the bazaar: the open stall, or the overview of both. */
export function renderMarket(): void {
  const store = withCachedNetWorth(marketState);
  const { tab } = store;
  draw(
    'blackBody',
    tab === 'bazaar' || tab === 'black' ? (
      <StallView key={tab} kind={tab} store={store} />
    ) : (
      <Home store={store} />
    ),
  );
}

/** Draws the hidden overview ahead of the player's first visit, from an empty store: no goods are generated yet. */
export function prerenderMarket(): void {
  if ($('screen-black')?.classList.contains('active')) return;
  const none = { bazaar: 0, black: 0 };
  draw(
    'blackBody',
    <Home store={{ day: null, tab: 'home', bought: none, goods: { bazaar: [], black: [] } }} />,
  );
}

const Home = ({ store }: { store: MarketStore }) => (
  <>
    <Heading title="市集" line="— 暗巷买卖，富贵险中求 —" banner="assets/bg_blackmarket.png" />
    <Sheet>
      <p class="bazaar-word">
        每周可分别前往集市与黑市；两边各最多购买 <b>{STALL_MAX}</b>&nbsp;件未鉴定商品。
      </p>
    </Sheet>
    <div class="pitches">
      <button type="button" class="pitch open-stall" onClick={() => marketTab('bazaar')}>
        <span class="pitch-scene">
          <i class="pitch-back" />
          <b class="pitch-name">{STALL_NAMES.bazaar}</b>
          <i class="pitch-aunt" />
        </span>
        <span class="pitch-foot">来源相对清楚 · 未鉴定商品</span>
        <Left count={stallLeft(store, 'bazaar')} />
      </button>
      <button type="button" class="pitch dark-stall" onClick={() => marketTab('black')}>
        <span class="pitch-scene" onPointerMove={followFinger}>
          <i class="pitch-back" />
          <i class="pitch-back in-light" />
          <i class="pitch-torch" />
        </span>
        <b class="pitch-name">{STALL_NAMES.black}</b>
        <span class="pitch-foot">来路不明 · 未鉴定商品</span>
        <Left count={stallLeft(store, 'black')} />
      </button>
    </div>
  </>
);

const Left = ({ count }: { count: number }) => (
  <span class="pitch-left">
    本周剩<b>{count}</b>件
  </span>
);

const ORIGINS: Record<Stall, string> = {
  bazaar: '集市提供来源相对清楚的未鉴定旧货。',
  black: '黑市提供来路不明的未鉴定旧货。',
};

/** The height of a slot on the cloth, and of the item's middle within it, in px. */
const WARE_HEIGHT = 184;
const LIGHT_HEIGHT = 62;

/** How long a sold item takes to leave the cloth, in ms. */
const SOLD_ANIMATION_MS = 320;

const PLACES = [0, 1, 2, 3, 4, 5];

/** The slot of a good on the cloth, which is the last part of its id. */
const placeOf = ({ id }: MarketGood): number => Number(id.slice(id.lastIndexOf('-') + 1)) || 0;

function StallView({ kind, store }: { kind: Stall; store: MarketStore }) {
  const goods = store.goods[kind];
  const left = stallLeft(store, kind);
  const cloth = useRef<HTMLElement>(null);
  const [lit, setLit] = useState((goods.find(({ price }) => price <= game().cash) ?? goods[0])?.id);
  const [going, setGoing] = useState<MarketGood | null>(null);
  const shown = going ? [...goods, going] : goods;
  const inLight = shown.find(({ id }) => id === lit) ?? goods[0];

  // The light's initial position; after that `moveTorchLight` moves it.
  const [start] = useState(() => {
    const place = inLight ? placeOf(inLight) : 0;
    return {
      '--x': place % 2 ? '75%' : '25%',
      '--y': `${Math.floor(place / 2) * WARE_HEIGHT + LIGHT_HEIGHT}px`,
    };
  });
  // In an effect, after the page is painted: reading positions forces no extra layout.
  useEffect(() => {
    const good = cloth.current?.querySelector<HTMLElement>('.ware.lit');
    if (!cloth.current || !good) return;
    moveTorchLight(cloth.current, good.offsetLeft + good.offsetWidth / 2, good.offsetTop + LIGHT_HEIGHT);
  }, [inLight]);

  const buy = (good: MarketGood) => {
    setLit(good.id);
    if (!marketBuy(kind, good.id)) return;
    setGoing(good);
    setTimeout(() => setGoing((now) => (now === good ? null : now)), SOLD_ANIMATION_MS);
  };

  return (
    <>
      <div class="stall-head">
        <h2>{STALL_NAMES[kind]}</h2>
        {kind === 'black' && KXAdsExtra.blackBrief && (
          <Button kind="lacquer" onClick={KXAdsExtra.blackBrief}>
            📰 行内快讯
          </Button>
        )}
        <Button kind="lacquer" onClick={() => marketTab('home')}>
          返回市集
        </Button>
      </div>
      <p class="stall-line">
        {ORIGINS[kind]}本周还可购买 <b>{left}</b> / {STALL_MAX} 件。
      </p>
      {shown.length ? (
        <section
          class={`stall-cloth ${kind}`}
          ref={cloth}
          style={start}
          onPointerMove={kind === 'black' ? followFinger : undefined}
        >
          {PLACES.map((place) => {
            const good = shown.find((one) => placeOf(one) === place);
            // A bought item leaves an empty slot: nothing moves under the player's finger.
            if (!good) return <i key={place} class="ware" />;
            return (
              <Ware
                key={good.id}
                good={good}
                lit={good === inLight}
                going={good === going}
                closed={!left}
                onLight={() => setLit(good.id)}
                onBuy={() => buy(good)}
              />
            );
          })}
          <i class="dusk" />
        </section>
      ) : (
        <EmptyNote icon="bazaar">本周摊位已无可买商品。</EmptyNote>
      )}
    </>
  );
}

interface WareProps {
  good: MarketGood;
  lit: boolean;
  going: boolean;
  closed: boolean;
  onLight: () => void;
  onBuy: () => void;
}

/** An item on the cloth. The one in the light has the red button. */
const Ware = ({ good, lit, going, closed, onLight, onBuy }: WareProps) => (
  // biome-ignore lint/a11y/useKeyWithClickEvents: the light is for the eye; the button inside buys
  <article class={`ware${lit ? ' lit' : ''}${going ? ' going' : ''}`} onClick={onLight}>
    <Picture src={good.type.art || own(CAT_ART, good.type.cat)} />
    <div class="ware-marks">
      <span>未鉴定</span>
      {good.kind === 'black' && <span class="doubt">来路不明</span>}
    </div>
    <div class="ware-slip">
      <div class="grow">
        <h3>{good.type.name}</h3>
        <p>
          <span>{good.era}</span>
          <span>
            <i> · </i>开价 <b>{fmtMoney(good.price)}</b>
          </span>
        </p>
      </div>
      <Button
        kind={lit ? 'primary' : 'paper'}
        dear={game().cash < good.price}
        disabled={closed || going}
        onClick={onBuy}
      >
        买入
      </Button>
    </div>
  </article>
);
