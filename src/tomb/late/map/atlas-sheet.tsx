import { FX } from '../../../page/effects/fx';
import { Button } from '../../../page/parts';
import { toast } from '../../../page/toast';
import { viewChanged } from '../../../record/changed';
import { perGame } from '../../../record/state';
import { RG_RELICS } from '../../relics.table';
import { TOMBS } from '../../tombs.table';
import { __rgSel, rgModal } from '../desk';
import { stateOf } from '../record';
import { tomb } from '../rows';
import { sfx, tombSfx } from '../sound';
import { canClaim, claimRelic, deliverRelics } from './atlas';
import { assignLegacyClues, CLUE_TARGET, clueCamp, clueCount, cluePool, clueState } from './clues';
import './atlas-sheet.css';

/** The tomb whose map is shown, and the index of the relic selected on it. */
const view = perGame(() => ({ tomb: TOMBS[0].id, relic: null as number | null }));

const STAGES = ['辨山', '寻脉', '识门', '定穴', '破藏', '镇宝'] as const;
const STAGE = CLUE_TARGET / STAGES.length;

/** Opens the clue map of a tomb; without an id, of the current or selected tomb. */
export function rgCluesOpen(id?: string): void {
  tombSfx('open');
  const s = stateOf();
  if (!s) return;
  const known = TOMBS.find((t) => t.id === id)?.id;
  view.tomb = known ?? s.rg?.tombId ?? __rgSel.tomb ?? s.todayTomb ?? TOMBS[0].id;
  view.relic = null;
  rgModal(atlas);
}

/** Selects a relic that is still in the tomb. */
export function rgClueSelect(place: number): void {
  tombSfx('choose');
  const s = stateOf();
  const relic = RG_RELICS[view.tomb]?.[place];
  if (!s || !relic || !cluePool(s, view.tomb).includes(relic)) return;
  view.relic = place;
  viewChanged();
}

export function rgCluesAssign(): void {
  const s = stateOf();
  if (!s || !assignLegacyClues(s, view.tomb)) return;
  rgModal(atlas);
  toast(`旧进度已归入「${tomb(view.tomb).name}」，不会再次转移。`);
}

/** Brings home finds that had to wait because the warehouse was full. */
export function rgClueDeposit(): void {
  deliverRelics();
  viewChanged();
}

/** Exchanges sixty clues for the selected relic. */
export function rgClueClaim(): void {
  const id = view.tomb;
  const got = view.relic === null ? null : claimRelic(id, view.relic);
  if (!got) return;
  view.relic = null;
  sfx('good');
  FX.celebrate({ big: true });
  const { loot, waits } = got;
  rgModal(() => {
    const s = stateOf();
    return {
      title: '寻龙图成 · 镇藏现世',
      kind: 'rg-grand',
      body: (
        <div class="rg-found relic">
          <p>六片残图合一 · 暗格开启</p>
          <div class="rg-doors">
            <i>寻</i>
            <img src={`assets/${loot.rgRelic?.art}.webp`} alt={loot.name} />
            <i>藏</i>
          </div>
          <h2>千重山水，终有所获</h2>
          <p class="rg-name">
            <b>{loot.name}</b>
            {loot.detail}
          </p>
          <p>
            {waits ? '仓库已满，镇藏已封存待领。整理仓库后在寻龙图领取。' : '镇藏已送入仓库，可回店鉴定。'}
          </p>
          <p>
            消耗本墓 {CLUE_TARGET} 条线索 · 剩余 {s ? clueCount(s, id) : 0} 条
          </p>
          <Button kind="primary" wide onClick={() => rgCluesOpen(id)}>
            收好墓图 · 查看镇藏
          </Button>
        </div>
      ),
    };
  });
}

function choiceLine(left: number, camp: boolean, missing: number): string {
  const relic = view.relic === null ? null : RG_RELICS[view.tomb]?.[view.relic];
  if (relic) return `已选「${relic.name}」 · ${relic.sub}${camp ? '' : ' · 归营后可解密'}`;
  if (!left) return '本墓镇藏已齐，可切换墓图查看其他墓穴。';
  if (!camp) return '墓中可查图；先结束本局，归营后解开镇藏。';
  return missing > 0 ? `还差 ${missing} 条线索，继续探索便有进展。` : '墓图已成，点选一件尚未收集的镇藏。';
}

function atlas() {
  const s = stateOf();
  const t = tomb(view.tomb);
  if (!s) return { title: '寻龙图', body: null };
  const clues = clueState(s);
  const count = clueCount(s, t.id);
  const pool = cluePool(s, t.id);
  return {
    title: `寻龙图 · ${t.name}`,
    kind: 'rg-clue-sheet' as const,
    body: (
      <>
        <div class="rg-atlas-head">
          <label>
            墓图归属
            <select
              aria-label="查看墓穴线索"
              value={t.id}
              onChange={({ currentTarget }) => rgCluesOpen(currentTarget.value)}
            >
              {TOMBS.map(({ id, name }) => (
                <option key={id} value={id}>
                  {name} · {clueCount(s, id)}/{CLUE_TARGET}
                </option>
              ))}
            </select>
          </label>
          <p>
            <b>
              {count} / {CLUE_TARGET}
            </b>
            {pool.length ? (count >= CLUE_TARGET ? '墓图已成' : '残图待续') : '镇藏已齐'}
          </p>
        </div>
        <ol class="rg-atlas" style={{ backgroundImage: `url(assets/tombs/tomb_${t.id}.jpg)` }}>
          {STAGES.map((name, place) => {
            const has = Math.min(STAGE, Math.max(0, count - STAGE * place));
            return (
              <li key={name} class={has === STAGE ? 'found' : undefined}>
                <b>{name}</b>
                {has}/{STAGE}
              </li>
            );
          })}
        </ol>
        <p class="rg-hint">
          付费搜寻结算＋1；组队走完十室并安全撤离再＋2。灯灭不丢线索，随机出宝不清零。60
          条可自选本墓一件未收集镇藏。
        </p>
        {clues.legacy > 0 && (
          <div class="rg-legacy">
            <b>旧探墓进度已保留</b>
            <p>
              原 {clues.legacyOld}/50，折为 {clues.legacy} 条。可切换上方墓穴后归入一次，确认后不可转移。
            </p>
            <Button wide onClick={rgCluesAssign}>
              归入「{t.name}」 · ＋{clues.legacy} 条
            </Button>
          </div>
        )}
        <div class="rg-relics">
          {RG_RELICS[t.id]?.map((relic, place) => {
            const there = pool.includes(relic);
            return (
              <button
                key={relic.name}
                type="button"
                disabled={!there}
                aria-pressed={view.relic === place}
                class={view.relic === place ? 'picked' : undefined}
                onClick={() => rgClueSelect(place)}
              >
                <img src={`assets/thumb/${relic.art}.webp`} alt="" />
                <b>{relic.name}</b>
                <small>{there ? '点选镇藏' : '已收集'}</small>
              </button>
            );
          })}
        </div>
        <p class="rg-choice-line">{choiceLine(pool.length, clueCamp(s), CLUE_TARGET - count)}</p>
        <Button
          kind="primary"
          wide
          disabled={view.relic === null || !canClaim(t.id, view.relic)}
          onClick={rgClueClaim}
        >
          解开镇藏 · 消耗 {CLUE_TARGET} 条本墓线索
        </Button>
        {!!s.pending.length && (
          <Button wide onClick={rgClueDeposit}>
            {s.pending.some(({ clueReward }) => clueReward) ? '镇藏' : '古物'}待入库 · 整理仓库后点击领取
          </Button>
        )}
      </>
    ),
  };
}
