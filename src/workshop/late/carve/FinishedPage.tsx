import { fmtPercent, fmtSigned } from '../../../core/figures';
import { fmtMoney } from '../../../core/money';
import { openGalleryHall } from '../../../museum/hall';
import { HALL_LEVEL } from '../../../museum/slots';
import { goTo } from '../../../page/go-to';
import { Button, Casket, RichText } from '../../../page/parts';
import { changed } from '../../../record/changed';
import { game } from '../../../record/state';
import { showPickPage } from '../buy/stall';
import { desk, tap } from '../desk';
import { exit } from '../exit';
import { longTextClass } from '../texts';
import type { View } from '../view';
import type { FinishedPiece } from './carve';
import './FinishedPage.css';

const MIN_SHOWN_CHANGE = 0.0005;

const change = (share: number): string => fmtSigned(share, (part) => fmtPercent(part, 1)).replace('-', '−');

/** What a piece is worth, and why. */
function Price({ piece }: { piece: FinishedPiece }) {
  const { value, base, dimMod, tagMod, floorHit, floorFrom } = piece;
  const parts = [
    Math.abs(dimMod) >= MIN_SHOWN_CHANGE && `八维品相 ${change(dimMod)}`,
    Math.abs(tagMod) >= MIN_SHOWN_CHANGE && `鉴定 ${change(tagMod)}`,
  ].filter(Boolean);
  return (
    <div class="valued">
      <b>
        <small>估值 </small>
        {fmtMoney(value)}
      </b>
      {parts.length > 0 && (
        <p>
          {parts.join(' · ')} · 基础价 {fmtMoney(base)}
        </p>
      )}
      {floorHit && (
        <p>
          八维折价已<b>触底</b>：成品不低于「直接卖料」的 {fmtMoney(floorFrom)}（成器保底）。
        </p>
      )}
      {dimMod < -0.05 && !floorHit && (
        <p>
          这一件八维偏弱，价格因此打了折 —— 下回先用<b>八维全绿</b>的古董引韵，成器时能逐维抬高成品品相。
        </p>
      )}
    </div>
  );
}

/** A finished piece: its picture, its name, its worth. */
export function finishedView(piece: FinishedPiece): View {
  const { name, art, desc, where, source } = piece;
  const inHall = where === 'hall';
  return {
    main: (
      <section class="certificate">
        <span class="kept">{inHall ? '已入藏馆' : '已放仓库'}</span>
        <Casket src={art} icon="bi" alt={name} />
        <h2 class={longTextClass(name, 5)}>
          {[...name].map((letter, place) => (
            <i key={place} style={{ animationDelay: `${place * 0.16}s` }}>
              {letter}
            </i>
          ))}
        </h2>
        <p class="desc">
          <RichText text={desc} />
        </p>
        <Price piece={piece} />
        <p class="desc">出自原石「{source}」</p>
        <p>
          {inHall
            ? '作品已在原游戏藏馆陈列，可从藏馆查看与取出。'
            : '原藏馆展位已满，作品暂放原游戏仓库，可腾出展位后陈列。'}
          命名、图像和培养来历均已保存。
        </p>
      </section>
    ),
    foot: (
      <>
        <Button kind="lacquer" onClick={tap(another)}>
          再寻一石
        </Button>
        <Button kind="primary" onClick={tap(() => goToFinishedPiece(inHall))}>
          {inHall ? '查看藏馆' : '查看仓库'}
        </Button>
      </>
    ),
    note: '点石成金 · 玉成入藏',
  };
}

function another(): void {
  desk.finished = null;
  showPickPage();
  changed();
}

/** Opens the exhibition hall, or the warehouse if the piece lies there or the shop is too small for a hall. */
function goToFinishedPiece(inHall: boolean): void {
  exit();
  if (inHall && (game().shopLv || 1) >= HALL_LEVEL) openGalleryHall();
  else goTo('screen-wh');
}
