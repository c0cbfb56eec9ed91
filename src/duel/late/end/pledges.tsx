import { itemImg } from '../../../items/catalogue/picture';
import { Button, Casket, Seal } from '../../../page/parts';
import { game } from '../../../record/state';
import type { DuelResult } from '../../fields';
import { money, moneyShort } from '../../money';
import { buyBack } from '../lobby/seat';
import type { DuelSeizure } from '../match';
import { heldOf } from '../rivals/seating';
import { pendingRansom, ransomPrice, weeksSince } from './ransom';
import './pledges.css';

/** Items won back, and items that the opponent keeps. */
export function Pledges({ result }: { result: DuelResult }) {
  const { practice, recovered, seized, opp } = result;
  if (practice || !(recovered.length || seized.length)) return null;
  const waiting = pendingRansom(result);
  return (
    <>
      {recovered.length > 0 && (
        <h3 class="d-cap">
          连本带利夺回<small>{recovered.length} 件</small>
        </h3>
      )}
      {recovered.map(({ item, card, day, theme }) => (
        <section key={item.id} class="sheet lucky d-home">
          <Casket src={card.art} small />
          <div>
            <h4>{card.name}</h4>
            押在{opp}处 {weeksSince(day)} 周{theme && ` · ${theme}`}
          </div>
          <Seal tone="good">已夺回</Seal>
        </section>
      ))}
      {seized.length > 0 && (
        <h3 class="d-cap">
          被扣下的宝
          <small>
            {waiting.length} 件仍在对席手里 · 共 {seized.length} 件
          </small>
        </h3>
      )}
      {/* Above the prices: "全部赎回" pays them all at once. */}
      {waiting.length > 0 && (
        <p class="d-say">
          赎金按该局输掉的注额折算，押过 4 周起每周加 8%。也可以不赎——下次再遇「{opp}
          」并赢下整场，东西原样夺回，分文不花。
        </p>
      )}
      {seized.map((row) => (
        <Pledge key={row.id} result={result} row={row} />
      ))}
      {seized.some(({ hot }) => hot) && (
        <p class="d-say">
          其中带「来路不明」的宝，对方知道它烫手、你更急着脱手 —— 赎回价已含 <b>+50%</b>。
        </p>
      )}
    </>
  );
}

/** Image of an item that is back in the warehouse. */
function pictureOf(id: string): string | undefined {
  const item = game().inv.find((one) => one.id === id);
  return item && itemImg(item);
}

/** An item lost in the match, with its ransom. The stub with the price is torn off once it is paid. */
function Pledge({ result: { oppId, day }, row }: { result: DuelResult; row: DuelSeizure }) {
  const entry = heldOf(oppId).find(({ item }) => item.id === row.id);
  const weeks = weeksSince(day);
  const price = entry ? ransomPrice(entry) : 0;
  const art = entry?.card.art ?? pictureOf(row.id);
  return (
    <section class="d-pledge">
      <div class="d-held">
        <Casket src={art} />
        {entry && <i class="d-band" />}
      </div>
      <div class="slip d-slip">
        <h4>{row.name}</h4>
        <p>
          {row.theme}
          {row.rare && ' · 稀世'}
        </p>
        <p>摊牌 {row.scores ? row.scores.join(' : ') : '—'}</p>
        {entry && weeks > 0 && <p>押了 {weeks} 周</p>}
      </div>
      {entry ? (
        <div class="d-stub">
          <b>{price >= 10_000 ? moneyShort(price) : money(price)}</b>
          {game().cash >= price ? (
            <Button
              kind="brass"
              onClick={(event) => buyBack(oppId, row.id, (event.target as Element).closest('.d-stub'))}
            >
              <span class="sign">赎回</span>
            </Button>
          ) : (
            <small class="bad">现钱不足</small>
          )}
        </div>
      ) : (
        <Seal tone="good">已赎回</Seal>
      )}
    </section>
  );
}
