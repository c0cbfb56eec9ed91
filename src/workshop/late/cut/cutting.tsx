import { fmtMoney } from '../../../core/money';
import { isRealWorld } from '../../../money/realworld';
import { canPlayVideos } from '../../../page/ads';
import { drawOverlays } from '../../../page/overlay';
import { Button } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import { settled, viewChanged } from '../../../record/changed';
import { save } from '../../../record/save';
import { state } from '../../../record/state';
import type { WorkshopMaterial, WorkshopStone } from '../../fields';
import { cancel, desk, showSheet, tap, type Win } from '../desk';
import { model } from '../model';
import { jadeName } from '../pictures';
import { luckOf, stone } from '../stone';
import { percent } from '../texts';
import { cutFeel, type Feel, isHeavy } from './crowd';
import { cut, isNextCutSafe, probabilities, recut } from './cut';
import { noteVenueRecord } from './ledger';
import { kindName, recordNote, showCutResult, showFoundJade } from './street';
import './cutting.css';

/** Time of the white flash, in ms after the cut begins: the picture under it can change unseen. */
const FLASH_AT_MS = 580;
/** Time at which the saw is done, in ms after the cut begins. */
const SAW_DONE_AT_MS = 780;
/** Pause between the open stone and the celebration, in ms. */
const CELEBRATION_DELAY_MS = 650;
export const goldAnimationMs = ({ tier }: Win): number => (tier === 'mid' ? 1150 : 1800);

/** Asks for confirmation before the cut; the onlookers gather already. */
export function askCut(): void {
  const record = model();
  const s = stone(record);
  if (s?.status !== 'raw') return;
  const safe = isNextCutSafe(record, s);
  desk.scene = 'gathered';
  showSheet(
    '一刀定成败',
    <>
      <p class="chance">
        当前切垮概率 <b>{safe ? '0%' : percent(probabilities(s)[0] ?? 0)}</b>。
      </p>
      {s.reveal === 3 && <p>明料也只是看得清表面——切垮风险四档最低，但不为零。</p>}
      {s.guaranteedCut ? (
        <p class="good">广告逆转护持生效：这一刀必不切垮。</p>
      ) : (
        safe && <p class="good">已连黑 {luckOf(record)} 刀 · 本刀转运：必出真料（碎料折价）。</p>
      )}
      <p>确认后按页面公示概率切石，结果当场存档，退出后台也无法重来。</p>
      <p class="small">{secondChance(s)}</p>
    </>,
    <>
      <Button onClick={cancel}>再养一养</Button>
      <Button kind="primary" onClick={tap(cutNow)}>
        确认下刀
      </Button>
    </>,
  );
}

/** How this cut can still be undone. */
function secondChance(s: WorkshopStone): string {
  if (isRealWorld()) {
    if (!canPlayVideos()) return '';
    return s.recutUsed260
      ? '本石广告重切已用完，结果将最终落定。'
      : '若切垮，每石可看广告逆转一次；看完后这一刀必不切垮。';
  }
  if (s.recutFree) return '本石已解锁「无限重切」。';
  return canPlayVideos()
    ? '切垮后可看广告逆转：逆转后这一刀必不切垮；也有极小可能遇「石包玉」绝地反击。'
    : '切垮了，也有极小可能遇「石包玉」绝地反击。';
}

/** Like `setTimeout`, but does nothing if the player has left the workshop or the game by then. */
function later(ms: number, step: () => void): void {
  const owner = state;
  setTimeout(() => {
    if (state === owner && desk.open) step();
  }, ms);
}

function cutNow(): void {
  const record = model();
  Object.assign(desk, { sheet: null, scene: 'sawing', busy: true });
  // The page shows an uncut stone until the saw is done, so it is drawn before the cut.
  drawOverlays();
  let isRecord = false;
  try {
    const s = cut(record);
    save();
    isRecord = noteVenueRecord(record, s);
    SFX.stoneCut(isHeavy(s.material, s.cost));
    later(FLASH_AT_MS, () => {
      desk.scene = 'open';
      viewChanged();
    });
    later(SAW_DONE_AT_MS, () => {
      desk.busy = false;
      reveal(s, isRecord);
    });
  } catch (error) {
    Object.assign(desk, { busy: false, scene: '' });
    throw error;
  }
}

const SOUNDS: Readonly<Record<Feel, (material?: WorkshopMaterial | null) => void>> = {
  big: (material) => {
    SFX.levelup();
    SFX.jadeWin(material);
  },
  mid: (material) => {
    SFX.success();
    SFX.jadeWin(material, true);
  },
  small: () => SFX.coin(),
  flat: () => {},
};

function reveal(s: WorkshopStone, isRecord: boolean): void {
  const { status, material, cost } = s;
  const feel = cutFeel(status, material, cost);
  desk.craft = -1;
  settled();
  if (status === 'hidden') SFX.reveal();
  else if (status === 'failed') SFX.fail();
  else SOUNDS[feel](material);
  later(CELEBRATION_DELAY_MS, () => {
    const win = material && winOf(feel, material, cost);
    if (!win) {
      showCutResult(s, isRecord);
      return;
    }
    desk.win = win;
    viewChanged();
    later(goldAnimationMs(win), () => {
      desk.win = null;
      viewChanged();
      showCutResult(s, isRecord);
    });
  });
}

function winOf(feel: Feel, material: WorkshopMaterial, cost: number): Win | null {
  const worth = `玉料估值 ${fmtMoney(material.value)}`;
  const sub = jadeName(material);
  if (feel === 'big') return { title: '大 涨', sub, note: `${worth}（本钱 ${fmtMoney(cost)}）` };
  return feel === 'mid' ? { title: '切 涨', sub, note: worth, tier: 'mid' } : null;
}

/** Cuts a `hidden` stone again and shows the result. */
export function recutHidden(): void {
  const record = model();
  const s = recut(record);
  save();
  SFX.stoneCut(true);
  const isRecord = noteVenueRecord(record, s);
  const { material, cost } = s;
  desk.feedback = `石包玉开出了${kindName(material)}！（裂多料碎，估值七折）`;
  desk.scene = 'open';
  settled();
  SFX.success();
  showFoundJade(s, (worth) => <>石包玉开出 {worth}（裂多料碎）。</>, recordNote(isRecord, s), cost);
}
