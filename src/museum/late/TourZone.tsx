import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { feedbackModal } from '../../page/feedback';
import { Button, InTurn, Picture } from '../../page/parts';
import { game } from '../../record/state';
import type { Tour, TourSetup } from '../fields';
import { tourVehicleHeatBonus } from '../tour-heat';
import { fameOfTour } from '../tour-result';
import { TOUR_ROUTES, type TourRoute } from '../tour-routes.table';
import { RouteMap, routePath } from './RouteMap';
import { ROUTE_MAPS } from './route-maps.table';
import { tourPickItem } from './TourPicker';
import {
  hasTheme,
  MAX_TOUR_ITEMS,
  MIN_TOUR_ITEMS,
  mayTour,
  routeOnDesk,
  startTour,
  TOUR_REQUIREMENTS,
  tourCancelSetup,
  tourRemoveItem,
  tourSelectRoute,
  tourSetup,
} from './tour-desk';
import './tour.css';

/** The tours drawer: the running tour, the one being set up, or the choice of a new one. */
export function TourZone() {
  const { tour, tourSetup: desk } = game();
  if (tour) return <Running tour={tour} />;
  return desk ? <Desk desk={desk} /> : <Office />;
}

const Rank = ({ type }: { type: Tour['type'] }) => (
  <span class="tour-tier">{type === 'global' ? 'GLOBAL · 国际级' : 'NATIONAL · 全国级'}</span>
);

interface HeadProps {
  small: string;
  title: string;
  children?: ComponentChildren;
}

const DeskHead = ({ small, title, children }: HeadProps) => (
  <header class="desk-head">
    <div>
      <small>{small}</small>
      <h2>{title}</h2>
    </div>
    {children}
  </header>
);

function Office() {
  const { tourMap, tourStats } = game();
  const landmarks = Object.keys(tourMap).length;
  const { level, rep } = TOUR_REQUIREMENTS.global;
  return (
    <div class="tours">
      <InTurn first={3}>
        <DeskHead small="EXHIBITION BUREAU · 1990" title="巡展策展中心">
          <span class="tour-tier">已点亮 {landmarks} 座地标</span>
        </DeskHead>
        <p>
          带几件真品出门走一圈，名声比车队先到。头一回巡展归来的藏品，永久镀上「巡展焦点」的金记；看过展的大藏家，也会寻到铺子里来。
        </p>
        <div class="sheet tour-figs">
          <Fig value={tourStats.national || 0} label="全国巡展" />
          <Fig value={tourStats.global || 0} label="全球巡展" />
          <Fig value={`🔥 ${tourStats.bestHeat || 0}`} label="最高热度" />
        </div>
        <Caption title="签发巡展等级" tip="等级越高，舞台越大" />
        <Permit
          type="national"
          stamp="🏯"
          title="全国巡展"
          text="江南、丝路、京津冀三条文化专线；为藏品建立国内影响力。"
          open="国内城市展、文化专线与主题联展"
          lock={`店铺需达 Lv.${TOUR_REQUIREMENTS.national.level}`}
        />
        <Permit
          type="global"
          stamp="🌍"
          title="全球巡展"
          text="欧洲、北美、东南亚三大国际舞台；赢取跨境声望与世界级藏家。"
          open="跨境旗舰展、国际媒体与顶级藏家"
          lock={`店铺 Lv.${level} · 声望 ${rep} · 全国巡展 ${TOUR_REQUIREMENTS.global.tours} 次`}
        />
        <p>巡展足迹：{landmarks} 座地标已点亮。每次收官都会把一枚城市徽章刻进你的收藏履历。</p>
      </InTurn>
    </div>
  );
}

const Fig = ({ value, label, hot }: { value: string | number; label: string; hot?: boolean }) => (
  <div class={hot ? 'hot' : undefined}>
    <b>{value}</b>
    {label}
  </div>
);

const Caption = ({ title, tip }: { title: string; tip: string }) => (
  <h3 class="tour-caption">
    {title}
    <small>{tip}</small>
  </h3>
);

interface PermitProps {
  type: Tour['type'];
  stamp: string;
  title: string;
  text: string;
  /** The last line, when this kind of tour is unlocked and when it is locked. */
  open: string;
  lock: string;
}

function Permit({ type, stamp, title, text, open, lock }: PermitProps) {
  const may = mayTour(type);
  return (
    <button type="button" class="sheet tour-permit" disabled={!may} onClick={() => tourSetup(type)}>
      <span class="postmark">{stamp}</span>
      <span class="grow">
        <b>{title}</b>
        <span>{text}</span>
        <em>{may ? open : `🔒 ${lock}`}</em>
      </span>
    </button>
  );
}

const CLOSING =
  '点击空展台将打开独立选品目录；已选展品可点击撤下。收官后，展品永久获得「巡展焦点」镀金标记，首次巡展归来价值提升 10%，还可能引来顶级藏家登门。';

function Desk({ desk }: { desk: TourSetup }) {
  const { type, items } = desk;
  return (
    <div class="tours">
      <InTurn first={4}>
        <DeskHead small="CURATOR'S DESK" title={type === 'global' ? '全球巡展策展台' : '全国巡展策展台'}>
          <Rank type={type} />
        </DeskHead>
        <p>组建展览主题、签发押运路线，让镇馆真品从仓库走向更大的舞台。</p>
        <Caption title={`焦点展品 · ${items.length}/${MAX_TOUR_ITEMS}`} tip="仅真品可入展" />
        <div class="tour-crates">
          {items.map((item) => (
            <button type="button" key={item.id} onClick={() => tourRemoveItem(item.id)}>
              <Crate item={item} />
              {item.tourGilded && <em>🏅</em>}
              <b class="cut">{item.name}</b>
              <small>点击撤展</small>
            </button>
          ))}
          {Array.from({ length: MAX_TOUR_ITEMS - items.length }, (_, n) => (
            <button type="button" key={n} onClick={tourPickItem}>
              <span class="tour-crate">
                <i class="tour-add">＋</i>
              </span>
              <b>添加真品</b>
            </button>
          ))}
        </div>
        {hasTheme(desk) && <p class="tour-theme">🔥 主题共鸣已激活 · 同品类策展，基础热度 +30%</p>}
        <Caption title="选择巡展专线" tip="每条路线都有不同观众偏好与规模" />
        {TOUR_ROUTES[type].map((route) => (
          <Route key={route.id} route={route} chosen={route.id === desk.routeId} />
        ))}
        <p>{CLOSING}</p>
        <Launch desk={desk} />
      </InTurn>
    </div>
  );
}

/** An exhibit in its crate. */
const Crate = ({ item }: { item: Item }) => (
  <span class="tour-crate">
    <Picture src={itemImg(item)} icon="crate" small />
  </span>
);

function Route({ route, chosen }: { route: TourRoute; chosen: boolean }) {
  const { id, name, desc, cost, weeks, pref } = route;
  const map = ROUTE_MAPS[id];
  return (
    <button
      type="button"
      class={chosen ? 'sheet tour-route on' : 'sheet tour-route'}
      aria-pressed={chosen}
      onClick={() => tourSelectRoute(id)}
    >
      <i class={`route-bit ${id}`}>
        {map && (
          <svg viewBox="0 0 370 280" preserveAspectRatio="none" aria-hidden="true">
            <path d={routePath(map)} />
          </svg>
        )}
      </i>
      <span class="grow">
        <b>{name}</b>
        <span class="cut">
          {map?.scale ?? '特色专线'} · {weeks} 周 · 偏好 {pref.join(' / ')}
        </span>
        <span>{desc}</span>
      </span>
      <span class="tour-cost">
        垫资<strong class={cost > game().cash ? 'bad' : undefined}>{fmtMoney(cost)}</strong>
      </span>
      {chosen && <span class="tour-chosen">✓ 已选</span>}
    </button>
  );
}

/** The button that starts the tour. Shows what is still missing. */
function Launch({ desk }: { desk: TourSetup }) {
  const route = routeOnDesk(desk);
  const cost = fmtMoney(route?.cost ?? 0);
  const missing =
    (desk.items.length < MIN_TOUR_ITEMS && `需至少 ${MIN_TOUR_ITEMS} 件真品`) ||
    (!route && '选择一条巡展路线') ||
    (game().cash < (route?.cost ?? 0) && `资金不足 ${cost}`);
  return (
    <footer class="tour-launch">
      <Button kind="primary" big disabled={!!missing} onClick={tourStart}>
        {missing || (
          <>
            <span class="sign">签发巡展</span> · {cost}
          </>
        )}
      </Button>
      <Button onClick={tourCancelSetup}>取消</Button>
    </footer>
  );
}

function tourStart(): void {
  const tour = startTour();
  if (!tour) return;
  feedbackModal(
    '🛫 巡展启程',
    <>
      <p>
        <b>「{tour.route}」</b>巡展已正式启程！
      </p>
      <p>历时 {tour.weeks} 周，参展藏品已随车队出发。</p>
      <p>请在每周打烊后关注巡展动态。</p>
    </>,
    '预祝成功',
  );
}

const FALLBACK_ROUTE_MAP = {
  stamp: '🛫',
  scale: '珍藏巡展',
  stops: [['首站'], ['中转站'], ['收官站']] as const,
};

const routeIdOf = ({ type, route }: Tour): string =>
  TOUR_ROUTES[type]?.find(({ name }) => name === route)?.id ?? '';

const Convoy = ({ tour }: { tour: Tour }) => (
  <RouteMap
    id={routeIdOf(tour)}
    done={tour.currentWeek / tour.weeks}
    from={(tour.currentWeek - 1) / tour.weeks}
  />
);

/** The running tour's position on the map, and its exhibits. */
export function TourProgress() {
  const { tour } = game();
  return tour ? (
    <div class="on-the-road">
      <Convoy tour={tour} />
      <div class="tour-crates">
        {tour.items.map((item) => (
          <span key={item.id}>
            <Crate item={item} />
            <b class="cut">{item.name}</b>
          </span>
        ))}
      </div>
    </div>
  ) : null;
}

function Running({ tour }: { tour: Tour }) {
  const { type, route, items, weeks, currentWeek, heat } = tour;
  const { stamp, scale, stops } = ROUTE_MAPS[routeIdOf(tour)] ?? FALLBACK_ROUTE_MAP;
  const cars = tourVehicleHeatBonus(game());
  return (
    <div class="tours">
      <section class="sheet tour-plan">
        <header>
          <span class="postmark">{stamp}</span>
          <div>
            <small>LIVE EXHIBITION CONTROL</small>
            <h2>{route}</h2>
          </div>
          <Rank type={type} />
        </header>
        <Convoy tour={tour} />
        <div class="tour-figs">
          <Fig value={`${currentWeek}/${weeks}`} label="巡展周次" />
          <Fig value={`🔥 ${heat}`} label="累计热度" hot />
          <Fig value={`+${fameOfTour(tour)}`} label="预期声望" />
        </div>
        <p class="plan-line">
          <b>巡展航线进度</b>
          <span class="tour-tier">{items.length} 件焦点藏品</span>
        </p>
        <p class="cut">
          {stops.map(([name]) => name).join(' → ')}
          {cars > 0 && ` · 车队专线 +${cars} 热度/周`}
        </p>
        <div class="tour-crates">
          {items.map((item) => (
            <span key={item.id}>
              <Crate item={item} />
              <em>🏅 焦点</em>
              <b>{item.name}</b>
            </span>
          ))}
        </div>
        <p class="dim">{scale}正在推进。展品已进入专线押运与布展流程，收官后将获得「巡展焦点」镀金认证。</p>
      </section>
      <p>下一次打烊将推进下一站行程，并可能触发富商求购、博物馆借展等专属决策。</p>
      <Button wide disabled>
        专线巡展中
      </Button>
    </div>
  );
}
