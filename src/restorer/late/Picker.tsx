import { fmtMoney } from '../../core/money';
import { itemImg } from '../../items/catalogue/picture';
import { Over } from '../../page/parts';
import { game } from '../../record/state';
import type { Action } from './desk';
import { masterImg, modeImg, PLAN_IMG, REPAIR_MASTERS, REPAIR_MODES } from './methods.table';
import { Choose, on } from './parts';
import type { Entry } from './RepairView';
import { curMaster, curMode, repairOptions } from './repair';
import { ui } from './ui';
import './Picker.css';

interface Card {
  id: string;
  src: string;
  label: string;
  sub: string;
}

interface Sheet {
  title: string;
  action: Action;
  chosen: string;
  cards: Card[];
}

const needs = (rep: number): string => (game().rep < rep ? ` · 需声望 ${rep}` : '');
const percent = (share: number): number => Math.round(share * 100);

const stateOf = ({ item, job }: Entry): string => {
  if (job) return `修复中 · 第 ${job.due} 周交还`;
  if (!item.known) return '先到仓库鉴明真伪';
  return item.authentic ? '待修真品' : '仿品不接修';
};

const itemsSheet = (list: readonly Entry[]): Sheet => ({
  title: '选择待修 / 在修器物',
  action: 'repair-select',
  chosen: ui.repair,
  cards: list.map((entry) => ({
    id: entry.id,
    src: itemImg(entry.item),
    label: entry.item.name,
    sub: stateOf(entry),
  })),
});

const masterSheet = (): Sheet => ({
  title: '请哪位师傅',
  action: 'master-select',
  chosen: curMaster().id,
  cards: REPAIR_MASTERS.map(({ id, name, feeMul, chanceAdd, rep }) => ({
    id,
    src: masterImg(id),
    label: name,
    sub: `工费 ×${feeMul.toFixed(2)} · 成功率 ${chanceAdd < 0 ? '' : '+'}${percent(chanceAdd)} 个百分点${needs(rep)}`,
  })),
});

const modeSheet = (): Sheet => ({
  title: '选择修复取向',
  action: 'mode-select',
  chosen: curMode().id,
  cards: REPAIR_MODES.map(({ id, name, gainMul, overP }) => ({
    id,
    src: modeImg(id),
    label: name,
    sub: `恢复 ×${gainMul.toFixed(2)} · ${overP ? `过修风险 ${percent(overP)}%` : '无过修风险'}`,
  })),
});

const planSheet = ({ item }: Entry): Sheet => ({
  title: '选择工法',
  action: 'plan-select',
  chosen: ui.plan,
  cards: repairOptions(item).map(({ id, name, fee, weeks, chance, noGain, rep }) => ({
    id,
    src: PLAN_IMG[id] ?? '',
    label: name,
    sub: `${fmtMoney(fee)} · ${weeks} 周 · 成功 ${percent(chance)}%${noGain ? ' · 已达上限' : needs(rep)}`,
  })),
});

interface PickerProps {
  list: readonly Entry[];
  entry: Entry | undefined;
}

/** The drawer for choosing a piece, a restorer, an approach or a method. */
export function Picker({ list, entry }: PickerProps) {
  const sheet =
    ui.sheet === 'master'
      ? masterSheet()
      : ui.sheet === 'mode'
        ? modeSheet()
        : ui.sheet === 'items'
          ? itemsSheet(list)
          : entry && planSheet(entry);
  if (!sheet) return null;
  const { title, action, chosen, cards } = sheet;
  return (
    <Over label={title} close={on('picker-close')} kind="chooser">
      <section class="fw-drawer">
        <header>
          <h2>{title}</h2>
          <button type="button" onClick={on('picker-close')}>
            返回方案
          </button>
        </header>
        <div class="fw-cards scrolls">
          {cards.map((card) => (
            <Choose key={card.id} {...card} action={action} on={card.id === chosen} />
          ))}
        </div>
        <p>点击图片选项后返回方案，确认付款才会送修。</p>
      </section>
    </Over>
  );
}
