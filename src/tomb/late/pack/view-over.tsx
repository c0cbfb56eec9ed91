import { fmtMoney } from '../../../core/money';
import type { RogueRun } from '../../fields';
import type { TombDef } from '../../tombs.table';
import { act } from '../desk';
import { head, Main, type View } from '../frame';
import { clueSummary } from '../map/reveal';
import { Figures } from '../parts';
import { tiersOf } from '../rings/signs';
import { roomMod } from '../rows';
import { depositAll, isLampOut } from './end';
import { Row, Signs } from './pack';
import './view-over.css';

export const rgDeposit = act(depositAll);

/** Names the room or encounter in which the lamp went out. */
function Cause({ log, last: signs, lastResult, encResult, lamp }: RogueRun) {
  if (lamp <= 0 && encResult && !lastResult?.dead)
    return (
      <p class="rg-cause phrases">
        「{encResult.name}」{encResult.label}，{encResult.msg.find((line) => line.startsWith('灯火'))}
        {encResult.lamp ? `；进来时只剩 ${encResult.lamp}` : ''}。
      </p>
    );
  const last = log[log.length - 1];
  if (!last || !signs || !lastResult?.dead) return null;
  const before = last.damage > 0 && log[log.length - 2]?.lamp;
  return (
    <p class="rg-cause phrases">
      第 {last.room} 室「{roomMod(last.mod).name}」转出 <Signs tiers={tiersOf(signs)} />
      ，灯火 −{last.damage}
      {before ? `；进门时只剩 ${before}` : ''}。
    </p>
  );
}

/** The summary after an expedition: how it ended, its cost, and the finds. */
export function viewOver(run: RogueRun, t: TombDef): View {
  const dark = isLampOut(run);
  const { bag, lost, log, spent } = run;
  return {
    name: dark ? 'over dark' : 'over',
    head: head(run, t),
    body: (
      <>
        <div class="rg-end">
          <span class="rg-seal">{dark ? '灭' : '归'}</span>
          <p class="phrases">{run.overText}</p>
          <Cause {...run} />
        </div>
        <Figures
          list={[
            ['走过', `${log.length} 室`],
            ['这一趟花了', fmtMoney(Math.round(spent))],
            ['遗落', `${lost || 0} 件`, !!lost],
          ]}
        />
        {bag.map((loot, place) => (
          <Row
            key={place}
            name={loot.name}
            note={loot.relic ? loot.detail : `${loot.grade} · 未鉴定`}
            loot={loot}
          />
        ))}
        {!bag.length && (
          <p class="rg-none">
            <b>行囊是空的。</b>
            {lost ? '没进护匣、没封送的，都留在墓里了。' : '铲子是干净的，鞋底有泥。'}
          </p>
        )}
        {clueSummary(run)}
      </>
    ),
    foot: (
      <footer class="rg-foot">
        <Main label={bag.length ? `送入仓库 · ${bag.length} 件` : '收拾家伙 · 回铺子'} action={rgDeposit} />
      </footer>
    ),
  };
}
