import { fmtMoney } from '../../core/money';
import { Button } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { changed, settled } from '../../record/changed';
import type { WorkshopStone } from '../fields';
import { showPickPage } from './buy/stall';
import { RUVE_CONFIG } from './config.table';
import { cancel, desk, showSheet, tap } from './desk';
import { model } from './model';
import { salePrice, sell } from './sell';
import { stone, total } from './stone';

/** From this grade on, a sale asks for a second confirmation. */
const DOUBLE_CONFIRM_GRADE = 6;

const gradeName = ({ grade }: WorkshopStone): string => RUVE_CONFIG.grades[grade] ?? '';

/** Asks before a stone or its jade is sold. */
export function askSale(): void {
  const s = stone(model());
  if (!s) return;
  const precious = s.grade >= DOUBLE_CONFIRM_GRADE;
  const next = precious ? askAgain : sellNow;
  const price = <b>{fmtMoney(salePrice(s) ?? 0)}</b>;
  if (s.status === 'hidden') {
    showSheet(
      '卖出残石',
      <>
        <p>残石回收 {price}。</p>
        <p>石包玉的玉肉将随残石一起卖掉，不再反转。</p>
      </>,
      <>
        <Button onClick={cancel}>再想想</Button>
        <Button kind="primary" onClick={tap(next)}>
          {precious ? '继续卖出' : '确认卖出'}
        </Button>
      </>,
    );
    return;
  }
  showSheet(
    `转售${s.status === 'raw' ? '原石' : '玉料'}`,
    <>
      <p>本次回收 {price}。</p>
      <p>出售后不可取回，培养投入不予退还。</p>
      {precious && <p class="bad">这是「{gradeName(s)}」品级的石头，出售前还会再问你一次。</p>}
    </>,
    <>
      <Button onClick={cancel}>留下</Button>
      <Button kind="primary" onClick={tap(next)}>
        {precious ? '继续出售' : '确认出售'}
      </Button>
    </>,
  );
}

function askAgain(): void {
  const s = stone(model());
  if (!s) return;
  showSheet(
    '再确认一次',
    <>
      <p>
        <b>「{gradeName(s)}」</b>品级的原石 —— 极罕见，卖掉就再难遇到。
      </p>
      <p>
        本次回收 <b>{fmtMoney(salePrice(s) ?? 0)}</b>
      </p>
      <p>
        累计投入 {fmtMoney(s.spent)} · 培养 {total(s).toFixed(1)} / 潜力 {s.potential}
      </p>
      <p class="small">出售后不可取回，投入的银两与引韵的古董都不予退还。</p>
    </>,
    <>
      <Button onClick={cancel}>留下</Button>
      <Button kind="primary" onClick={tap(sellNow)}>
        确认出售 · 不可撤销
      </Button>
    </>,
  );
}

function sellNow(): void {
  const price = sell(model());
  SFX.sell();
  desk.sheet = null;
  showPickPage();
  settled();
  toast(`回笼 ${fmtMoney(price)}`);
}

/** Asks before a stone whose cut failed is given up. */
export function askGiveUp(): void {
  showSheet(
    '接受这次结果',
    <p>结束后不再恢复这块原石，培养花费与古董灵韵不会退回。</p>,
    <>
      <Button onClick={cancel}>暂时保留</Button>
      <Button kind="primary" onClick={tap(giveUp)}>
        重新寻石
      </Button>
    </>,
  );
}

function giveUp(): void {
  const record = model();
  const s = stone(record);
  if (s?.status === 'failed') s.status = 'lost';
  record.active = null;
  desk.sheet = null;
  showPickPage();
  changed();
}
