import { isRealWorld } from '../../money/realworld';
import { HALL_LEVEL } from '../../museum/slots';
import { Icon } from '../../page/parts';
import { game } from '../../record/state';
import { ShopPicture } from '../../shop/ShopPicture';
import { shopLvInfo } from '../../shop/shop';
import { featureOf } from './registry';
import './shop-front.css';

/** The lines that the blackboard has room for. */
const LINES = [1, 2, 3, 4, 5, 6, 7];

/** The shop from outside, with its name on the signboard, and the week's news on the blackboard. */
export function ShopFront() {
  const { event, rumor, customer } = game();
  const hall = featureOf('sfHall');
  const family = featureOf('sfFamily');
  const rules = isRealWorld() && featureOf('sfRules');
  return (
    <section class={customer ? 'shop-face' : 'shop-face evening'}>
      <div class="shop-front">
        <ShopPicture frame={customer ? 178 : 231} />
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
        <p class="situation">
          <em>时局</em>
          <span id="sfSituationTxt">{event?.name || '—'}</span>
        </p>
        <p>
          <em>传闻</em> <span id="sfGossipTxt">{rumor || '—'}</span>
        </p>
        <span class="unwritten" aria-hidden="true">
          {LINES.map((line) => (
            <i key={line} />
          ))}
        </span>
      </div>
      {rules && (
        <button type="button" class="lamp-line menu-item" onClick={rules}>
          🏮 真实世界 · 经营须知
        </button>
      )}
    </section>
  );
}
