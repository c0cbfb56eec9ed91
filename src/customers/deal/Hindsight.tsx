import { fmtMoney, fmtRange } from '../../core/money';
import type { Item } from '../../items/item';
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

/** The player's judgement beside the truth, and why the money was won or lost. */
export function Hindsight({ seller, item, price, novice }: Props) {
  const { guessReal, estLow, estHigh } = seller.selfVerdict;
  const lesson = lessonOf(seller, item, price);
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
