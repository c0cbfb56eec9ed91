import { fmtMoney } from '../../core/money';
import { WEALTH } from '../../money/wealth.table';
import { Button, Growing, Seal } from '../../page/parts';
import { game } from '../../record/state';
import { AlbumPhoto, isNewInAlbum, Name, Negative, WEALTH_ICONS } from './photographs';
import { type AssetCat, buyWealth, resaleOf, sellWealth } from './wealth';

const countOf = (ids: readonly string[], id: string): number => ids.filter((other) => other === id).length;

/** The houses or the cars: those owned, and those for sale. */
export function PossessionsPage({ cat }: { cat: AssetCat }) {
  const { cash, wealth } = game();
  const owned = WEALTH[cat].filter(({ id }) => wealth[cat].includes(id));
  return (
    <>
      {owned.map((row) => {
        const n = countOf(wealth[cat], row.id);
        const back = fmtMoney(resaleOf(row));
        return (
          <section class="fam-have" key={row.id}>
            <AlbumPhoto row={row} icon={WEALTH_ICONS[cat]} fresh={isNewInAlbum(row.id)} />
            <Name row={row}>
              <Seal tone="good">{n > 1 ? `持有 ×${n}` : '持有'}</Seal>
            </Name>
            <p>{row.desc}</p>
            <div class="row">
              <b class="grow">{fmtMoney(row.price)}</b>
              <Button kind="lacquer" onClick={() => sellWealth(cat, row.id)}>
                卖出 {back}
              </Button>
              <Button disabled={cash < row.price} onClick={() => buyWealth(cat, row.id)}>
                购买
              </Button>
            </div>
            <small>二手转手只作价 3 折（{back}）</small>
          </section>
        );
      })}
      <div class="fam-film">
        <Growing list={WEALTH[cat].filter((row) => !owned.includes(row))} first={1} step={2}>
          {(row) => (
            <Negative
              key={row.id}
              row={row}
              icon={WEALTH_ICONS[cat]}
              lock="购买后可见"
              action="购买"
              onClick={() => buyWealth(cat, row.id)}
            />
          )}
        </Growing>
      </div>
    </>
  );
}

/** Charity donations. Each can be repeated. */
export function CharityPage() {
  const { cash, wealth } = game();
  return (
    <Growing list={[...WEALTH.charity]} first={2} step={2}>
      {(row) => {
        const n = countOf(wealth.charity, row.id);
        return (
          <section class="fam-love cause" key={row.id}>
            <AlbumPhoto row={row} icon={WEALTH_ICONS.charity} />
            <div class="grow">
              <Name row={row}>{n > 0 && <Seal>{n > 1 ? `已捐 ×${n}` : '已捐'}</Seal>}</Name>
              <p>{row.desc}</p>
              <div class="row">
                <b class="grow">{fmtMoney(row.price)}</b>
                <Button disabled={cash < row.price} onClick={() => buyWealth('charity', row.id)}>
                  {n ? '再捐一次' : '捐助'}
                </Button>
              </div>
              <small>
                {n ? '声望只在首次捐助时加，再捐纯是行善积德（可反复捐）' : `首次捐助加声望 +${row.rep}`}
              </small>
            </div>
          </section>
        );
      }}
    </Growing>
  );
}
