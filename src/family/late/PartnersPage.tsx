import { fmtMoney } from '../../core/money';
import { WEALTH, type WealthEntry } from '../../money/wealth.table';
import { Button, ButtonRow, Growing } from '../../page/parts';
import { AFFECTION_FULL, affectionOf } from '../../people/partners';
import { settled } from '../../record/changed';
import { game } from '../../record/state';
import { cultivateLove, loveStage } from './love';
import { LOVE_STAGES } from './love.table';
import { appoint, openShopMgrPanel } from './MgrPanel';
import { AlbumPhoto, isNewInAlbum, Name, Negative } from './photographs';
import { loveCultivateCost259 } from './price-presets';
import { buyWealth } from './wealth';

/** Sets which partners the player wants to meet; null asks again. Partners already met stay. */
export function setOrientation(orientation: 'M' | 'F' | 'B' | null): void {
  game().wealth.orientation = orientation;
  settled();
}

export const resetOrientation = (): void => setOrientation(null);

const ORIENTATIONS = [
  ['M', '喜欢男性', 'm'],
  ['F', '喜欢女性', 'f'],
  ['B', '男女通吃', 'both'],
] as const;

/** The partners already met, and those still to meet. */
export function PartnersPage() {
  const { orientation, loveM, loveF } = game().wealth;
  if (!orientation) return <OrientationPage />;
  const rows = [...(orientation === 'F' ? [] : WEALTH.loveM), ...(orientation === 'M' ? [] : WEALTH.loveF)];
  const met = new Set([...loveM, ...loveF]);
  return (
    <>
      <Growing list={rows.filter(({ id }) => met.has(id))} first={1} step={1}>
        {(row) => <Partner key={row.id} row={row} />}
      </Growing>
      <div class="fam-film">
        <Growing list={rows.filter(({ id }) => !met.has(id))} first={1} step={2}>
          {(row) => (
            <Negative
              key={row.id}
              row={row}
              stranger
              icon="family"
              lock="结识后可见"
              action="结识"
              onClick={() => buyWealth('love', row.id)}
            />
          )}
        </Growing>
      </div>
      <button type="button" class="fam-again" onClick={resetOrientation}>
        ↺ 重新选择取向
      </button>
    </>
  );
}

const OrientationPage = () => (
  <section class="fam-orient">
    <h3>选择你的情感取向</h3>
    <p>仅影响「情感」中可结识的伴侣类型与图片；随时可在情感页重置，已结识的伴侣与好感度会保留。</p>
    <div>
      {ORIENTATIONS.map(([key, text, picture]) => (
        <button type="button" key={key} onClick={() => setOrientation(key)}>
          <AlbumPhoto row={{ img: `assets/wealth/orient_${picture}.jpg` }} icon="family" />
          <b>{text}</b>
        </button>
      ))}
    </div>
  </section>
);

function Partner({ row }: { row: WealthEntry }) {
  const { cash, shopMgr } = game();
  const { id, desc } = row;
  const full = affectionOf(id) >= AFFECTION_FULL;
  const cost = loveCultivateCost259(row);
  return (
    <section class="fam-love">
      <AlbumPhoto row={row} icon="family" fresh={isNewInAlbum(id)} />
      <div class="grow">
        <Name row={row} />
        <p>{desc}</p>
        <LoveAffBar id={id} />
        <ButtonRow>
          {full ? (
            <Button kind="lacquer" disabled>
              已达挚爱
            </Button>
          ) : (
            <Button kind="brass" disabled={cash < cost} onClick={() => cultivateLove(id)}>
              培养感情 · {fmtMoney(cost)}
            </Button>
          )}
          {full &&
            (shopMgr.id === id ? (
              <Button onClick={openShopMgrPanel}>★ 现任店长 · 管理</Button>
            ) : (
              <Button kind="primary" onClick={() => appoint(id)}>
                设为店长
              </Button>
            ))}
        </ButtonRow>
      </div>
    </section>
  );
}

/** The affection bar: a red thread with a knot for every stage and a bow at the end. */
export function LoveAffBar({ id }: { id: string }) {
  const aff = affectionOf(id);
  return (
    <div class="fam-aff">
      <p>
        好感度<b>{loveStage(aff).name}</b>
        <em>{aff}</em>
      </p>
      <div class="fam-thread">
        <i style={{ width: `${aff}%` }} />
        {LOVE_STAGES.map(({ min }) => (
          <u key={min} class={aff >= min ? 'on' : undefined} style={{ left: `${min}%` }} />
        ))}
        {aff >= AFFECTION_FULL && (
          <svg viewBox="0 0 38 38" aria-hidden="true">
            <path d={BOW} stroke="#7d1408" stroke-width="4.4" />
            <path d={BOW} stroke="#e2472c" stroke-width="2.8" />
            <rect x="15.5" y="14.5" width="7" height="7.5" rx="2.4" fill="#f0674a" stroke="#7d1408" />
          </svg>
        )}
      </div>
    </div>
  );
}

const BOW = 'M19 18C9 6 3 11 5 17s9 5 14 1c5 4 12 5 14-1S29 6 19 18zM18 20c-2 6-5 9-7 13M20 20c2 6 5 9 7 13';
