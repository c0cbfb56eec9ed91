import { Button } from '../../../page/parts';
import { game } from '../../../record/state';
import type { DuelRun } from '../../fields';
import { money } from '../../money';
import { canRebuy, HANDS_PER_MATCH, rebuyAmount, rebuyHouseFee } from '../course';
import { tableOf } from '../match';
import { type Page, practicePrefix, Themes } from '../parts';
import { buyChips, goAllIn, stopMatch } from './moves';

/** Page for a player whose chips don't cover the next ante: rebuy, go all in, or stop. */
export function renderStake(r: DuelRun): Page {
  const { ante } = tableOf(r);
  const amount = rebuyAmount(r);
  const left = Math.max(0, r.bank[0]);
  const rest = Math.max(0, HANDS_PER_MATCH - r.hand);
  return {
    name: 'stake',
    label: `${practicePrefix(r)}余筹不足`,
    body: (
      <>
        <Themes r={r} />
        <section class="sheet d-lesson">
          <h2>筹码见底</h2>
          <p>
            已打 {r.hand} 局，手上还剩 {money(left)}，下一局底注要 {money(ante)}
            ——照桌上的规矩，这点筹码上不了桌。
          </p>
          <p>本场还有 {rest} 局没打。你有三条路：</p>
        </section>
        <section class="sheet d-lesson">
          <p>
            <b>追加筹码</b> 再投 {money(amount)}（场子抽水 {money(rebuyHouseFee(r))}），把剩下 {rest}{' '}
            局打完。每场只此一次——对面见你补仓，下手会更狠。
          </p>
          <p>
            <b>最后一搏</b> 把余下的 {money(left)} 全押在这一局。赢了翻身下桌，输了也就这样了。
          </p>
          <p>
            <b>就此收手</b> 带上剩下的筹码离席，本场到此为止，已赢的照单结算。
          </p>
        </section>
        <p class="d-both">
          <span>现钱 {money(game().cash)}</span>
          <span>对家余筹 {money(r.bank[1])}</span>
        </p>
      </>
    ),
    foot: (
      <>
        <div class="btn-row">
          <Button kind="primary" big disabled={!canRebuy(r, game().cash)} onClick={buyChips}>
            追加筹码
          </Button>
          <Button kind="brass" big disabled={left === 0} onClick={goAllIn}>
            最后一搏
          </Button>
        </div>
        <div class="btn-row">
          <Button kind="lacquer" wide onClick={stopMatch}>
            就此收手，离席
          </Button>
        </div>
      </>
    ),
  };
}
