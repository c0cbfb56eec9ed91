import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { feedbackModal } from '../../page/feedback';
import { Casket, Picture } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import type { LotResult } from '../auction-sale';
import { SENSATION_TEXT } from '../auction-terms';
import './auction-results.css';

type Sold = Extract<LotResult, { end: 'sold' }>;
type Unsold = Extract<LotResult, { end: 'unsold' }>;

/** Shows the week's auction results: lots that were sold, returned and seized. */
export function showAuctionResults(results: readonly LotResult[]): void {
  const sold = results.filter((lot): lot is Sold => lot.end === 'sold');
  const unsold = results.filter((lot): lot is Unsold => lot.end === 'unsold');
  const seized = results.filter(({ end }) => end === 'seized');
  const title = sold.length ? '🔨 拍卖结算' : unsold.length ? '🚫 拍卖流拍' : '🚫 拍卖被查';
  const best = sold.reduce<Sold | undefined>(
    (top, lot) => (top && top.hammer >= lot.hammer ? top : lot),
    undefined,
  );
  feedbackModal(
    title,
    <div class="sale-bill">
      {best && <Hammer {...best} />}
      {sold.map((lot) => lot !== best && <SoldRow key={lot.item.id} {...lot} />)}
      {unsold.map((lot) => (
        <UnsoldRow key={lot.item.id} {...lot} />
      ))}
      {seized.map(({ item }) => (
        <Row key={item.id} item={item}>
          <b>「{item.name}」被查扣罚没</b>——来路不明之物，拍卖行不敢接手。
        </Row>
      ))}
      <p class="sale-end">
        {sold.length
          ? '成交所得已入账。可点拍卖行内「拍卖年鉴」回看战绩。'
          : '流拍品已退回仓库，可重新掌眼、出货或再委托；来路不明之物送拍须慎防查扣。'}
      </p>
    </div>,
    sold.length ? '收下了' : undefined,
  );
  if (sold.length) SFX.success();
}

/** The best sale: the gavel falls first, then the price appears. */
const Hammer = ({ item, hammer, commission, proceeds, net, famous }: Sold) => (
  <>
    <div class="strike">
      <Picture src={itemImg(item)} />
      <i class="block" />
      <i class="gavel" />
    </div>
    <div class="struck">
      <span class="cry">落槌</span>
      <h3>「{item.name}」</h3>
      <p class="hammer-price">{fmtMoney(hammer)}</p>
      {famous && <p class="talk">天价成交，全城轰动！</p>}
      <div class="figures">
        <div>
          扣佣金<b>{fmtMoney(commission)}</b>
        </div>
        <div>
          到手<b>{fmtMoney(proceeds)}</b>
        </div>
        <div class={net < 0 ? 'down' : 'up'}>
          净赚<b>{fmtMoney(net)}</b>
        </div>
      </div>
    </div>
  </>
);

const Row = ({ item, children }: { item: Item; children: ComponentChildren }) => (
  <div class="lot-row">
    <Casket src={itemImg(item)} small />
    <p>{children}</p>
  </div>
);

const SoldRow = ({ item, hammer, commission, proceeds, net, famous }: Sold) => (
  <Row item={item}>
    <b>
      「{item.name}」落槌 {fmtMoney(hammer)}
    </b>{' '}
    · 扣佣金 {fmtMoney(commission)} · 到手 {fmtMoney(proceeds)}（净赚 {fmtMoney(net)}）
    {famous && SENSATION_TEXT}
  </Row>
);

const UnsoldRow = ({ item, hammer, reserve, fee, exposed }: Unsold) => (
  <Row item={item}>
    <b>
      「{item.name}
      {exposed && '（被识破）'}」流拍
    </b>
    ——最高 {fmtMoney(hammer)} 未达保留价 {fmtMoney(reserve)}，已退回仓库（图录费 {fmtMoney(fee)}）。
  </Row>
);
