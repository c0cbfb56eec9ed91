import { isRealWorld } from '../../money/realworld';
import { HALL_LEVEL } from '../../museum/slots';
import { Icon } from '../../page/parts';
import { game } from '../../record/state';
import { ShopPicture } from '../../shop/ShopPicture';
import { shopLvInfo } from '../../shop/shop';
import { featureOf } from './registry';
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
