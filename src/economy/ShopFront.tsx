import { Icon, Picture } from '../shell/parts';
import { featureOf } from '../shell/registry';
import { game } from '../state/state';
import { isRealWorld } from './realworld';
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
          <Front />
          {hall && (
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

/** The picture's size on the stage. */
const WIDTH = 231;
const HEIGHT = 130;

/** The picture of the shop's level, with the shop's name lettered to fit on its signboard. */
function Front() {
  const { shop, shopLv = 1, decor } = game();
  const board = (SHOP_FACE_PLAQUES[shopLv - 1] ?? SHOP_FACE_PLAQUES[0]) as Signboard;
  const { x, y, w, h, ink, goldInk = ink, shift = 0 } = board;
  const room = Math.min(HEIGHT * (h / 100) * 0.56, (WIDTH * (w / 100) * 0.8) / [...shop].length);
  return (
    <span class="shop-picture" style={{ transform: `translateX(${shift - 50}%)` }}>
      <Picture src={`assets/shop_lv${shopLv}.webp`} icon="shop" />
      <b
        id="sfPlaque"
        class="cut"
        style={{
          left: `${x - w / 2}%`,
          top: `${y - h / 2}%`,
          width: `${w}%`,
          lineHeight: `${(HEIGHT * h) / 100}px`,
          fontSize: `${Math.max(7, Math.min(13, room))}px`,
          color: decor?.sign ? goldInk : ink,
        }}
      >
        {shop}
      </b>
    </span>
  );
}
