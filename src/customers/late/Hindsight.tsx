import { middleOf } from '../../appraisal/estimate';
import { amongNamesakes } from '../../appraisal/usual-price';
import { fmtMoney, fmtRange } from '../../core/money';
import type { Item } from '../../items/item';
import { liveRefusal } from '../../items/live';
import { isRealWorld } from '../../money/realworld';
import { Toned } from '../../page/parts';
import { type Judged, lessonOf } from './hindsight';
import './hindsight.css';

interface Props {
  seller: Judged;
  item: Item;
  /** What the piece sells for. */
  price: number;
  /** The player has yet to learn where to compare them closely. */
  novice: boolean;
}

/** Where a genuine piece that was paid a little too dearly should sell for more than over the counter. */
function madeGood({ authentic, fixedSell, buy }: Item, price: number): string {
  if (!authentic || fixedSell || buy <= price) return '';
  if (!isRealWorld()) return buy < price * 1.3 ? '送拍多半卖得回来。' : '';
  return buy < price * 1.1 && !liveRefusal() ? '上直播多半卖得回来。' : '';
}

/** The player's judgement beside the truth, and why the money was won or lost. */
export function Hindsight({ seller, item, price, novice }: Props) {
  const { guessReal, estLow, estHigh } = seller.selfVerdict;
  const namesakes =
    item.authentic && !item.fixedSell ? amongNamesakes(item, price > middleOf(seller.selfVerdict)) : '';
  const lesson = lessonOf(seller, item, price) + namesakes + madeGood(item, price);
  return (
    <section class="hindsight">
      <dl>
        <dt>你当时看</dt>
        <dd>{guessReal ? '像真的' : '像仿的'}</dd>
        <dd>{fmtRange(estLow, estHigh)}</dd>
        <dt>实情</dt>
        <dd>
          <Toned tone={item.authentic ? 'good' : 'bad'}>{item.authentic ? '真品' : '赝品'}</Toned>
        </dd>
        <dd>
          <Toned tone={price >= estLow ? 'good' : 'bad'}>{fmtMoney(price)}</Toned>
        </dd>
      </dl>
      {lesson && <p class="phrases">{lesson}</p>}
      {novice && <p>到仓库点这件的「掌眼」，八处对错并排摆着。</p>}
    </section>
  );
}
