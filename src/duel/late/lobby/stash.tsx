import { Button } from '../../../page/parts';
import { game } from '../../../record/state';
import { money } from '../../money';
import { heldTotal, meta } from '../../record';
import { notice, sheet } from '../desk';
import { ransomPrice, weeksSince } from '../end/ransom';
import { Close } from '../parts';
import { heldOf, oppName } from '../rivals/seating';
import { buyBack } from './seat';
import './stash.css';

/** Dialog with all items that opponents keep, and their ransoms. */
export function showHeldItems(): void {
  if (!heldTotal()) {
    notice('没有押在外面的藏品');
    return;
  }
  const { cash } = game();
  sheet(
    '在外未归',
    <>
      {Object.keys(meta().held).map((oppId) => (
        <section key={oppId} class="d-kept">
          <h3>
            {oppName(oppId)}
            <small>扣下 {heldOf(oppId).length} 件</small>
          </h3>
          {heldOf(oppId).map((entry) => {
            const price = ransomPrice(entry);
            return (
              <div key={entry.item.id}>
                <p>
                  <b>{entry.card.name}</b>
                  {entry.card.rare && ' · 稀世'}
                  <small>
                    第 {entry.day} 周押下，已 {weeksSince(entry.day)} 周 · {entry.theme}
                  </small>
                </p>
                {cash >= price ? (
                  <Button kind="brass" onClick={() => buyBack(oppId, entry.item.id)}>
                    赎 {money(price)}
                  </Button>
                ) : (
                  <span class="bad">{money(price)} · 现钱不足</span>
                )}
              </div>
            );
          })}
        </section>
      ))}
      <p>
        赎金按该局输掉的注额折算，押过 4 周起每周加
        8%（最多加八成）。也可以不赎——下次再遇同一位对家并赢下整场，押在他手里的东西会一并夺回，分文不花。
      </p>
    </>,
    <Close />,
  );
}
