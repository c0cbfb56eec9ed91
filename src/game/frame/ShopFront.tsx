import { isRealWorld } from '../../money/realworld';
import { Icon, Picture } from '../../page/parts';
import { game } from '../../record/state';
import { shopLvInfo } from '../../shop/shop';
import { featureOf } from './registry';
import { SHOP_FACE_PLAQUES, type Signboard } from './shop-faces.table';
import './shop-front.css';

/** The shop from outside, with its name on the signboard, and the week's news on the blackboard. */
export function ShopFront() {
  const { event, rumor } = game();
  const hall = featureOf('sfHall');
  const family = featureOf('sfFamily');
  const rules = isRealWorld() && featureOf('sfRules');
  return (
    <>
      <section class="shop-face">
        <div class="shop-front">
          <ShopPicture frame={178} />
          {hall && <button type="button" class="hall-door" aria-label="藏馆" tabIndex={-1} onClick={hall} />}
          {hall && shopLvInfo().lv >= HALL_LEVEL && (
            <button type="button" class="hall-badge menu-item" title="藏馆" onClick={hall}>
              <i>
                <Icon name="museum" size="small" />
              </i>
            </button>
          )}
        </div>
        <div class="shop-news">
          {family && (
            <button type="button" class="btn paper" onClick={family}>
              <Icon name="family" size="small" />
              家族
            </button>
          )}
          <p class="now">
            <em>时局</em>
            <span id="sfSituationTxt">{event?.name || '—'}</span>
          </p>
          <p>
            <em>传闻</em> <span id="sfGossipTxt">{rumor || '—'}</span>
          </p>
        </div>
      </section>
      {rules && (
        <button type="button" class="lamp-line menu-item" onClick={rules}>
          🏮 真实世界 · 经营须知
        </button>
      )}
    </>
  );
}

/** From this level on the shop has a museum hall. */
const HALL_LEVEL = 2;

const HEIGHT = 130;

/**
 * The picture of the shop's level, with the shop's name lettered to fit on its signboard. In a frame that is
 * narrower than the picture, it is moved so that the whole board shows.
 */
export function ShopPicture({ frame }: { frame: number }) {
  const { shop, decor } = game();
  const { lv } = shopLvInfo();
  const board = SHOP_FACE_PLAQUES[lv - 1] as Signboard;
  const { x, y, w, h, ink, goldInk = ink, shift = 0, width = 231 } = board;
  const moved = Math.min((width * shift) / 100, (width - frame) / 2);
  const room = Math.min(HEIGHT * (h / 100) * 0.56, (width * (w / 100) * 0.8) / [...shop].length);
  return (
    <span class="shop-picture" style={{ width: `${width}px`, marginLeft: `${moved - width / 2}px` }}>
      <Picture src={`assets/shop_lv${lv}.webp`} icon="shop" />
      <b
        class={decor.sign ? 'plaque cut gold' : 'plaque cut'}
        style={{
          left: `${x - w / 2}%`,
          top: `${y - h / 2}%`,
          width: `${w}%`,
          lineHeight: `${(HEIGHT * h) / 100}px`,
          fontSize: `${Math.max(7, Math.min(13, room)).toFixed(1)}px`,
          color: decor.sign ? goldInk : ink,
        }}
      >
        {shop}
      </b>
    </span>
  );
}
