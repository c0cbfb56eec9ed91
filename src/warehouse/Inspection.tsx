import { ApprCard } from '../appraisal/ApprCard';
import type { AppraisalSession } from '../appraisal/fields';
import { closeAppr } from '../appraisal/inspection';
import { fmtMoney } from '../core/money';
import { itemImg } from '../items/catalogue/picture';
import { Button, Card, Casket, Growing } from '../page/parts';

/** The inspection of one item. The item itself is rendered first, the appraisal card a frame later. */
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
              年代：{item.era}
              {item.risky && (
                <>
                  {'　·　'}
                  <span class="bad">来路不明</span>
                </>
              )}
              {`　·　收价 ${fmtMoney(Number(item.buy) || 0)}`}
            </p>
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
