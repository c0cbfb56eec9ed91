import type { SelfVerdict } from '../appraisal/fields';
import { fmtMoney } from '../core/money';
import type { Item } from '../items/item';
import { Toned } from '../page/parts';
import { foretold, lookBack } from './hindsight';
import './hindsight.css';

interface Props {
  verdict: SelfVerdict;
  item: Item;
  /** What the piece sells for. */
  price: number;
  /** The player has yet to learn where to compare them closely. */
  novice: boolean;
}

/** The player's judgement beside the truth: what he got right, and where the money went or came from. */
export function Hindsight({ verdict, item, price, novice }: Props) {
  const { guessReal, estLow, estHigh } = verdict;
  const { read, wrong, worst } = lookBack(item);
  const right = guessReal === item.authentic;
  const near = foretold(verdict, price);
  return (
    <section class="hindsight">
      <dl>
        <dt>你当时看</dt>
        <dd>{guessReal ? '像真的' : '像仿的'}</dd>
        <dd>
          {fmtMoney(estLow)} – {fmtMoney(estHigh)}
        </dd>
        <dt>实情</dt>
        <dd>
          <Toned tone={right ? 'good' : 'bad'}>{item.authentic ? '真品' : '赝品'}</Toned>
        </dd>
        <dd>
          <Toned tone={near ? 'good' : 'bad'}>{fmtMoney(price)}</Toned>
        </dd>
      </dl>
      <p>
        {!right && !item.authentic && '真假看走了眼。'}
        {!right && item.authentic && '疑错了，东西是真的。'}
        {worst &&
          (worst.seen
            ? `${worst.dim}看成「${worst.seen}」，其实「${worst.truth}」，价钱差在这儿。`
            : `${worst.dim}没验，其实「${worst.truth}」，价钱差在这儿。`)}
        {!worst && right && read > 0 && !wrong && `验过的 ${read} 处都看对了。`}
      </p>
      {novice && <p>到仓库点这件的「掌眼」，八处对错并排摆着。</p>}
    </section>
  );
}
