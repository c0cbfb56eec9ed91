import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../../core/money';
import { isRealWorld } from '../../../money/realworld';
import { videosThere } from '../../../page/ads';
import { Button } from '../../../page/parts';
import { SFX } from '../../../page/sounds/sfx';
import { save } from '../../../record/save';
import { state } from '../../../record/state';
import type { WorkshopMaterial, WorkshopStone } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { cancel, desk, drawn, render, settled, showSheet, tap, type Win } from '../desk';
import { model } from '../model';
import { jadeName } from '../pictures';
import { luckOf, stone } from '../stone';
import { percent } from '../texts';
import { reviveStone } from '../watching';
import { crowdPick, crowdTitle, cutFeel, cutPool, type Feel, isHeavy } from './crowd';
import { cut, luckTurns, probabilities, recut } from './cut';
import { noteVenueRecord } from './ledger';
import './cutting.css';

/** The white of the cut is at its height: what lies under it may change. */
const WHITE = 580;
/** The saw has done its work. */
const DONE = 780;
/** The light goes into the jade, and nobody breathes. */
const LIGHT = 650;
/** How long the gold lasts. */
export const goldTime = ({ tier }: Win): number => (tier === 'mid' ? 1150 : 1800);

/** Asks once more before the saw runs. The street has come in from the cold by then. */
export function askCut(): void {
  const record = model();
  const s = stone(record);
  if (s?.status !== 'raw') return;
  const luck = luckOf(record);
  const odds = s.guaranteedCut ? '0%' : percent(probabilities(s)[0] ?? 0);
  desk.scene = 'gathered';
  showSheet(
    '一刀定成败',
    <>
      <p class="chance">
        当前切垮概率 <b>{odds}</b>。
      </p>
      {s.reveal === 3 && <p>明料也只是看得清表面——切垮风险四档最低，但不为零。</p>}
      {s.guaranteedCut ? (
        <p class="good">广告逆转护持生效：这一刀必不切垮。</p>
      ) : (
        luckTurns(luck) && <p class="good">已连黑 {luck} 刀 · 本刀转运：必出真料（碎料折价）。</p>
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

function secondChance(s: WorkshopStone): string {
  if (!videosThere()) return isRealWorld() || s.revived ? '' : '切垮了，也有极小可能遇「石包玉」绝地反击。';
  if (isRealWorld()) {
    return s.recutUsed260
      ? '本石广告重切已用完，结果将最终落定。'
      : '若切垮，每石可看广告逆转一次；看完后这一刀必不切垮。';
  }
  return s.revived
    ? '本石的逆转机会已使用。'
    : '切垮后可看广告逆转：逆转后这一刀必不切垮；也有极小可能遇「石包玉」绝地反击。';
}

/** Goes on later, as long as the player is still at the bench in the same game. */
function later(ms: number, step: () => void): void {
  const owner = state;
  setTimeout(() => {
    if (state === owner && desk.open) step();
  }, ms);
}

function cutNow(): void {
  const record = model();
  Object.assign(desk, { sheet: null, scene: 'sawing', busy: true });
  // The page shows the whole stone until the saw is through.
  render();
  let isRecord = false;
  try {
    const s = cut(record);
    save();
    isRecord = noteVenueRecord(record, s);
    SFX.stoneCut(isHeavy(s.material, s.cost));
    later(WHITE, () => {
      desk.scene = 'open';
      render();
    });
    later(DONE, () => {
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
  later(LIGHT, () => {
    const win = material && winOf(feel, material, cost);
    if (!win) {
      tellStreet(s, isRecord);
      return;
    }
    desk.win = win;
    render();
    later(goldTime(win), () => {
      desk.win = null;
      render();
      tellStreet(s, isRecord);
    });
  });
}

function winOf(feel: Feel, material: WorkshopMaterial, cost: number): Win | null {
  const worth = `玉料估值 ${fmtMoney(material.value)}`;
  const sub = jadeName(material);
  if (feel === 'big') return { title: '大 涨', sub, note: `${worth}（本钱 ${fmtMoney(cost)}）` };
  return feel === 'mid' ? { title: '切 涨', sub, note: worth, tier: 'mid' } : null;
}

/** What the street says, what came of it, and whether it was the best there. */
export function streetSheet(
  title: string,
  line: string,
  result: ComponentChildren,
  record?: ComponentChildren,
): void {
  showSheet(
    title,
    <>
      <p class="talk">{line}</p>
      <p class="outcome">{result}</p>
      {record && <p class="record">{record}</p>}
    </>,
  );
}

const kindName = (material?: WorkshopMaterial | null): string =>
  (material && RUVE_CONFIG.kinds[material.kind]) || '';

const recordNote = (isRecord: boolean, { origin }: WorkshopStone): string | false =>
  isRecord && `—— 这是你在${origin}的新纪录！`;

/** What was cut, for a sheet. */
export const Worth = ({ material }: { material: WorkshopMaterial }) => (
  <>
    <b>{jadeName(material)}</b>，玉料估值 <b class="good">{fmtMoney(material.value)}</b>
  </>
);

function tellStreet(s: WorkshopStone, isRecord: boolean): void {
  // Whoever has gone on to something else isn't called back.
  if (desk.sheet) return;
  const record = model();
  const { status, material, cost } = s;
  if (status === 'failed' && !record.seenCutFailGuide && !s.revived && !isRealWorld() && videosThere()) {
    record.seenCutFailGuide = true;
    save();
    showGuide();
    return;
  }
  const pool = cutPool(status, material, cost);
  const line = crowdPick(record, pool);
  if (!line) return;
  streetSheet(
    crowdTitle(pool, kindName(material)),
    line,
    material ? (
      <>
        本刀切得 <Worth material={material} />。
      </>
    ) : status === 'hidden' ? (
      <>
        裂口深处，一线玉色若隐若现——<b>石包玉</b>。
      </>
    ) : (
      '这一刀，玉脉尽断，未出真料。'
    ),
    recordNote(isRecord, s),
  );
  drawn();
}

/** The first stone that splits isn't the end: told once. */
function showGuide(): void {
  showSheet(
    '第一刀切垮了',
    <>
      <p>
        赌石行有句老话——<b>十刀九垮，垮里求生</b>。头一回见垮刀，别急着灰心：这块石还救得回来。
      </p>
      <p>
        看一次广告，<b>逆转这一刀</b>，培养属性完整保留——而且<b>不限次数</b>，切涨了不中意也能重切。
        <b>这块石看一次广告，它就能永久无限重切、不用再看广告了</b>；解锁之后，再看一次广告还能开「
        <b>连切五十刀</b>
        」——一次开 50 刀、挑最好的 5 块给你选（换新石头要重新攒）。或者接受结果另寻新石。再记住一条：连黑 5
        刀，下一刀必有转运。
      </p>
    </>,
    <>
      <Button onClick={cancel}>先接受结果</Button>
      <Button kind="primary" onClick={tap(reviveStone)}>
        看广告逆转这一刀
      </Button>
    </>,
  );
}

/** Cuts on where jade shows under a broken rind. */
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
  tellMaterial(s, (worth) => <>石包玉开出 {worth}（裂多料碎）。</>, recordNote(isRecord, s), cost);
}

/** The street on a piece of jade that came to light without the saw's show. */
export function tellMaterial(
  { status, material }: WorkshopStone,
  result: (worth: ComponentChildren) => ComponentChildren,
  note: ComponentChildren,
  cost: number,
  silent = '',
): void {
  if (!material) return;
  const pool = cutPool(status, material, cost);
  const line = crowdPick(model(), pool) || silent;
  if (!line) return;
  streetSheet(crowdTitle(pool, kindName(material)), line, result(<Worth material={material} />), note);
  drawn();
}
