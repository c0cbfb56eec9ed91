import { fmtMoney } from '../../core/money';
import { Button } from '../../page/parts';
import type { GongpanLot } from '../fields';
import { scene } from './scene';
import { lotWords, placeTypedBid, settleTypedBids } from './tender';

/** The public jade tender, with a bid field for each lot. */
export const TenderCard = ({ lots }: { lots: readonly GongpanLot[] }) => (
  <section class="sheet pad tender" id="gongpanCard">
    <h2>翡翠公盘 · 暗标</h2>
    <p class="phrases">信封里写价，开标时压过同行就归你，当场付款。高出市价太多，信封退回。</p>
    {lots.map((lot) => (
      <Lot key={lot.id} lot={lot} />
    ))}
    <Button kind="primary" big wide onClick={settleTypedBids}>
      开标结算
    </Button>
  </section>
);

function Lot({ lot }: { lot: GongpanLot }) {
  const { id, name, yourBid } = lot;
  return (
    <article class="lot">
      <h3>{name}</h3>
      <p class="phrases">{lotWords(lot)}</p>
      {yourBid ? (
        <p class="sealed">
          已封 <b>{fmtMoney(yourBid)}</b>
        </p>
      ) : null}
      <div class="row">
        <input
          id={`gpbid_${id}`}
          value={scene.typed[id] ?? ''}
          inputMode="numeric"
          maxLength={12}
          placeholder="写多少"
          aria-label={`${name}出价`}
          onInput={(event) => {
            scene.typed[id] = event.currentTarget.value;
          }}
          onKeyDown={(event) => {
            if (event.key === 'Enter') placeTypedBid(id);
          }}
        />
        <Button kind="brass" onClick={() => placeTypedBid(id)}>
          {yourBid ? '改标' : '投标'}
        </Button>
      </div>
    </article>
  );
}
