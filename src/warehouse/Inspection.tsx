import { ApprCard } from '../appraisal/ApprCard';
import type { AppraisalSession } from '../appraisal/fields';
import { closeAppr } from '../appraisal/inspection';
import { wasBargain } from '../appraisal/stall-worth';
import { amongNamesakes, usualPrice } from '../appraisal/usual-price';
import { fmtMoney } from '../core/money';
import { itemImg } from '../items/catalogue/picture';
import { eraOf } from '../items/face';
import type { Item } from '../items/item';
import { itemSellPrice } from '../items/price/sell-price';
import { Button, Card, Casket, Growing } from '../page/parts';

/** Why a piece is worth so much more or less than others of its name, or than what was asked for it. */
const whyWorth = (item: Item): string =>
  (wasBargain(item) ? '摊主看走了眼，开低了价。' : '') +
  amongNamesakes(item, itemSellPrice(item).price > usualPrice(item.type));

/** One item from near, with everything the player can learn about it: the item comes first, the rest a frame later. */
export function Inspection({ session }: { session: AppraisalSession }) {
  const { item } = session;
  return (
    <Growing
      list={[
        <Card key="item" picture={<Casket src={itemImg(item)} alt={item.name} />}>
          <div class="inspected">
            <span class="count">{item.cat}</span>
            <h3>{item.name}</h3>
            <p>
              年代：{eraOf(item)}
              {item.risky && (
                <>
                  {'　·　'}
                  <span class="bad">来路不明</span>
                </>
              )}
              {`　·　收价 ${fmtMoney(Number(item.buy) || 0)}`}
            </p>
            {!item.known && <p>道具只在柜上用，进了库送机构验。</p>}
            {item.known && item.authentic && !item.fixedSell && <p>{whyWorth(item)}</p>}
          </div>
        </Card>,
        <ApprCard
          key="learnt"
          session={session}
          context="warehouse"
          title="🔎 仓库掌眼"
          closeBtn={
            <Button kind="lacquer" onClick={closeAppr}>
              ✕ 关闭掌眼
            </Button>
          }
        />,
      ]}
      first={1}
      step={1}
    >
      {(part) => part}
    </Growing>
  );
}
