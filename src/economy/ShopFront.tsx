import { Icon } from '../shell/parts';
import { featureOf } from '../shell/registry';
import { game } from '../state/state';
import { isRealWorld } from './realworld';
import './shop-front.css';

/** The shop from outside, with its name on the signboard, and the week's news on the blackboard. */
export function ShopFront() {
  const { shop, event, rumor } = game();
  const hall = featureOf('sfHall');
  const family = featureOf('sfFamily');
  const rules = isRealWorld() && featureOf('sfRules');
  return (
    <>
      <section class="shop-face">
        <div class="shop-front">
          <span id="sfPlaque" style={{ fontSize: `${Math.min(13, 84 / [...shop].length)}px` }}>
            {shop}
          </span>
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
