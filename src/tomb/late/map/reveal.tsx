import { Button } from '../../../page/parts';
import type { RogueRun, TombLoot } from '../../fields';
import { nextRoom } from '../between/nodes';
import { act, rgModal } from '../desk';
import { rgBagOpen, Signs } from '../pack/pack';
import { Figures, LootPicture } from '../parts';
import { stateOf } from '../record';
import { ROOMS } from '../rings/rooms.table';
import { tiersOf } from '../rings/signs';
import { curioWithEffect, roomMod } from '../rows';
import { CLUE_TARGET, clueCount, cluePool } from './clues';
import './reveal.css';

/** Clues that the run has earned, and how many are still missing for a relic. */
export function clueSummary({ tombId, cluesEarned }: RogueRun) {
  const s = stateOf();
  if (!s) return null;
  const missing = CLUE_TARGET - clueCount(s, tombId);
  const note = !cluePool(s, tombId).length
    ? '本墓三件镇藏已收齐。'
    : missing > 0
      ? `距解开镇藏还差 ${missing} 条。`
      : '寻龙图已成，归营后可解开镇藏。';
  return (
    <p class="rg-clues">
      <span class="chop">图</span>
      <span>
        此行线索 <b>＋{cluesEarned || 0}</b> · 已永久记入墓图
        <small>{note}</small>
      </span>
    </p>
  );
}

const TAKEN = { a: '头一回', b: '第二回' } as const;

/** Picture of the find, or a placeholder character. */
function Found({ loot, dead }: { loot: TombLoot | null; dead?: boolean }) {
  if (loot) return <LootPicture loot={loot} small={false} />;
  return <i class="rg-void">{dead ? '灭' : '空'}</i>;
}

const on = act(nextRoom);

/** Shows the result of the room in a sheet. */
export function rgShowResult(): void {
  const run = stateOf()?.rg;
  const result = run?.lastResult;
  if (!run || !result) return;
  rgModal(() => {
    const { relic, item, dead, revived, dmg, heal, text, clues } = result;
    const loot = relic ?? item;
    const title = dead ? '灯火俱灭' : relic ? '镇墓重宝现世' : item ? '尘封古物出土' : '这一室，未见实物';
    const twin = run.twinInfo;
    return {
      title: `第 ${run.room} 室 · ${roomMod(run.modNow).name}`,
      kind: relic ? 'rg-grand' : undefined,
      body: (
        <div class={`rg-found${dead ? ' dark' : relic ? ' relic' : ''}`}>
          <p class="rg-verdict">{run.last && <Signs tiers={tiersOf(run.last)} />}</p>
          <Found loot={loot} dead={dead} />
          <h2>{title}</h2>
          {loot && (
            <p class="rg-name">
              <b>{loot.name}</b>
              {relic ? relic.detail : `${loot.grade} · 未鉴定`}
            </p>
          )}
          {relic && item && <p class="rg-name">另有「{item.name}」，未鉴定</p>}
          <p>{text}</p>
          {twin && (
            <p>
              两回盘：
              <Signs tiers={twin.a} />；<Signs tiers={twin.b} />
              。留{TAKEN[twin.took]}。
            </p>
          )}
          {revived && <p class="bad">灯本来灭了。{curioWithEffect(run, 'revive')?.saved}</p>}
          <Figures
            list={[
              ['灯火', dmg ? `−${dmg}` : 0, !!dmg],
              [heal ? `回复 +${heal}，余` : '余', run.lamp],
              ['本墓线索', `＋${clues || 0}`],
            ]}
          />
          {clueSummary(run)}
          <div class="btn-row">
            <Button onClick={rgBagOpen}>先看看行囊</Button>
            <Button kind="primary" onClick={on}>
              {dead ? '查看归途' : run.room >= ROOMS ? '走出镇门' : '继续前行'}
            </Button>
          </div>
        </div>
      ),
    };
  });
}
