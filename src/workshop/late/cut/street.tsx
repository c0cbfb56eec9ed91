// What onlookers say when a stone is cut or a piece is finished.

import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../../core/money';
import { isRealWorld } from '../../../money/realworld';
import { canPlayVideos } from '../../../page/ads';
import { Button } from '../../../page/parts';
import { changed } from '../../../record/changed';
import { save } from '../../../record/save';
import type { WorkshopMaterial, WorkshopStone } from '../../fields';
import { RUVE_CONFIG } from '../config.table';
import { cancel, desk, showSheet, tap } from '../desk';
import { model } from '../model';
import { jadeName } from '../pictures';
import { reviveStone } from '../watching';
import { crowdPick, crowdTitle, cutPool } from './crowd';
import './street.css';

/** Shows an onlooker's line, the result, and a note if it is the venue's record. */
export function showOnlookerSheet(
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

/** Name of the kind of jade; empty without material. */
export const kindName = (material?: WorkshopMaterial | null): string =>
  (material && RUVE_CONFIG.kinds[material.kind]) || '';

const titleOf = (pool: string, material: WorkshopMaterial | null | undefined, cost: number): string =>
  crowdTitle(pool, kindName(material), !material || material.value > cost);

/** A note that this is the venue's new record; false if it isn't. */
export const recordNote = (isRecord: boolean, { origin }: WorkshopStone): string | false =>
  isRecord && `—— 这是你在${origin}的新纪录！`;

/** The jade and its value. */
const Worth = ({ material }: { material: WorkshopMaterial }) => (
  <>
    <b>{jadeName(material)}</b>，玉料估值 <b class="good">{fmtMoney(material.value)}</b>
  </>
);

/** Shows what the onlookers say of a cut, and its result. */
export function showCutResult(s: WorkshopStone, isRecord: boolean): void {
  // The player has opened another sheet meanwhile: don't replace it.
  if (desk.sheet) return;
  const record = model();
  const { status, material, cost } = s;
  if (status === 'failed' && !record.seenCutFailGuide && !s.revived && !isRealWorld() && canPlayVideos()) {
    record.seenCutFailGuide = true;
    save();
    showGuide();
    return;
  }
  const pool = cutPool(status, material, cost);
  const line = crowdPick(record, pool);
  if (!line) return;
  showOnlookerSheet(
    titleOf(pool, material, cost),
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
  changed();
}

/** Explains how to undo a failed cut. Shown once, after the first. */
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

/** Shows what the onlookers say of jade that was found without the cutting animation. */
export function showFoundJade(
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
  showOnlookerSheet(titleOf(pool, material, cost), line, result(<Worth material={material} />), note);
  changed();
}
