import type { ComponentChildren } from 'preact';
import { fmtMoney } from '../../core/money';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { Button, EmptyNote, Meter, Picture } from '../../page/parts';
import { game } from '../../record/state';
import { dmgLevelOf } from '../damage';
import type { RepairJob } from '../fields';
import { money261 } from '../money';
import { data, statOf } from '../record';
import { available } from './available';
import { Bench } from './Bench';
import { masterImg, modeImg, PLAN_IMG } from './methods.table';
import { Picker } from './Picker';
import { PieceArt } from './PieceArt';
import { on, Stats, type View } from './parts';
import { curMaster, curMode, damaged, MAX_ACTIVE_REPAIRS, type RepairOption, repairOptions } from './repair';
import { selection, ui } from './ui';
import './RepairView.css';

/** An entry in the list: a damaged piece, or one that is being restored (`job`). */
export interface Entry {
  id: string;
  item: Item;
  job?: RepairJob;
}

/** All damaged pieces in the warehouse, then those that are being restored. */
export const repairItems316 = (): Entry[] => [
  ...game()
    .inv.filter(damaged)
    .map((item) => ({ id: item.id, item })),
  ...data().workshop.map((job) => ({ id: `job:${job.id}`, item: job.item, job })),
];

const HELP =
  '只接已鉴明的受损真品，每件只处理一次。师傅影响工费和成功率，取向影响恢复幅度与过修风险。普通成功不会降低送修前的完好度；已到某道工法上限时，该工法无需付费处理。工费计入藏品成本，失败也不退；实际售价还会受交还时行情影响。送修期间计入身家并预留仓位，不能交易。';

export function repairView(): View {
  const list = repairItems316();
  const entry = selection(list, 'repair');
  const view = {
    line: `在修 ${data().workshop.length}/${MAX_ACTIVE_REPAIRS} · 成功修复 ${statOf('restored')} 件`,
    help: HELP,
    over: ui.sheet && <Picker list={list} entry={entry} />,
  };
  if (!entry) {
    return {
      ...view,
      main: (
        <EmptyNote icon="restore">
          <b>暂无待修器物</b>
          收下带伤器物后，先鉴明真伪，再来选择师傅与工法。
        </EmptyNote>
      ),
      footer: (
        <Button kind="primary" big wide onClick={on('warehouse')}>
          去仓库查看
        </Button>
      ),
    };
  }
  if (entry.job) return { ...view, ...awayView(entry.item, entry.job) };
  if (!entry.item.known || !entry.item.authentic) return { ...view, ...unfitView(entry.item) };
  return { ...view, ...readyView(entry.item) };
}

interface FocusProps {
  item: Item;
  /** Replaces the default content, the piece as it is. */
  children?: ComponentChildren;
}

const AsItIs = ({ item }: FocusProps) => (
  <span class="fw-art">
    <PieceArt item={item} finish="hurt" left={1} />
  </span>
);

/** Continues the cloth of the piece's photograph on both sides. */
const Beside = ({ src }: { src: string }) => (
  <span class="fw-art beside">
    <i style={{ backgroundImage: `url(${src})` }} />
    <i style={{ backgroundImage: `url(${src})` }} />
  </span>
);

/** The chosen piece, as large as the page allows. A tap opens the list to choose another. */
const Focus = ({ item, children }: FocusProps) => (
  <button type="button" class="fw-jar" onClick={on('picker-open', 'items')}>
    <Beside src={itemImg(item)} />
    {children ?? <AsItIs item={item} />}
    <span class="fw-what">
      <b>{item.name}</b>
      <small>
        {item.damage261?.name} · {dmgLevelOf(item).name}
      </small>
    </span>
    <span class="fw-worth">
      当前估值 {fmtMoney(itemSellPrice(item).price)}
      <br />
      点图换一件
    </span>
  </button>
);

function awayView(item: Item, job: RepairJob): Pick<View, 'main' | 'footer'> {
  const { day } = game();
  const due = money261(job.due);
  const start = money261(job.start);
  const done = Math.round(((day - start) / Math.max(1, due - start)) * 100);
  return {
    main: (
      <>
        <Focus item={item}>
          <AsItIs item={item} />
          <span class="fw-dark" />
          <span class="fw-hand">
            <span class="photo">
              <Picture src={masterImg(job.master)} initial={job.masterName} />
            </span>
            {job.masterName}
          </span>
        </Focus>
        <section class="fw-set on-paper">
          <Stats
            pairs={[
              ['工法', job.plan],
              ['交还', `第 ${due} 周`],
              ['剩余', `${Math.max(0, due - day)} 周`],
            ]}
          />
          <div role="progressbar" aria-label="修复进度" aria-valuenow={Math.max(0, Math.min(100, done))}>
            <Meter percent={done} />
          </div>
          <p class="fw-fine">工费 {fmtMoney(money261(job.fee))} 已计入成本。返回店铺推进游戏周后按期交还。</p>
        </section>
      </>
    ),
    footer: (
      <Button kind="paper" big wide onClick={on('close')}>
        返回店铺 · 等待交还
      </Button>
    ),
  };
}

const unfitView = (item: Item): Pick<View, 'main' | 'footer'> => ({
  main: (
    <>
      <Focus item={item} />
      <section class="fw-set fw-unfit on-paper">
        <h3>{item.known ? '仿品不予送修' : '请先鉴明真伪'}</h3>
        <p>到仓库掌眼后再作送修决定。</p>
      </section>
    </>
  ),
  footer: (
    <Button kind="primary" big wide onClick={on('warehouse')}>
      去仓库掌眼
    </Button>
  ),
});

/**
 * Returns the chosen method. For a newly shown piece, preselects the first useful one, if possible one for which the
 * player has enough cash and reputation.
 */
function chosenOption(item: Item, options: readonly RepairOption[]): RepairOption {
  const first = options[0] as RepairOption;
  if (ui.autoPlanFor316 !== item.id) {
    ui.autoPlanFor316 = item.id;
    const { rep, cash } = game();
    const helps = options.filter(({ noGain }) => !noGain);
    const within = helps.find((option) => option.rep <= rep && option.fee <= cash);
    ui.plan = (within ?? helps[0] ?? first).id;
  }
  const chosen = options.find(({ id }) => id === ui.plan) ?? first;
  ui.plan = chosen.id;
  return chosen;
}

/** Why the piece can't be sent to the restorer; empty if it can. */
function lockOf(item: Item, option: RepairOption): string {
  const { rep, cash } = game();
  const master = curMaster();
  if (!available(item)) return '物品正在其他玩法中使用';
  if (rep < master.rep) return `需声望 ${master.rep} 才能请动${master.name}`;
  if (rep < option.rep) return `此工法需声望 ${option.rep}`;
  if (data().workshop.length >= MAX_ACTIVE_REPAIRS) return '两件在修，请等待交还';
  if (option.noGain) return '已达此工法上限，请更换工法';
  return cash < option.fee ? '现金不足以支付工费' : '';
}

function readyView(item: Item): Pick<View, 'main' | 'footer'> {
  const option = chosenOption(item, repairOptions(item));
  const { fee, chance, weeks, up, down, overP, overValue, noGain, target } = option;
  const lock = lockOf(item, option);
  const master = curMaster();
  const mode = curMode();
  const now = money261(item.damage261?.ratio);
  const won = `${Math.max(36, Math.min(66, 8 + 78 * chance))}%`;
  return {
    main: (
      <>
        <Focus item={item}>
          <Bench item={item} odds={chance} left={(1 - target) / Math.max(0.01, 1 - now)} />
        </Focus>
        <div class="fw-two">
          <div class="fw-won" style={{ width: won }}>
            成功后参考估值<b>{fmtMoney(up)}</b>
          </div>
          <div class="fw-lost">
            失败后参考估值<b>{fmtMoney(down)}</b>
          </div>
        </div>
        <section class="fw-set on-paper">
          <div class="fw-setup">
            <Setup sheet="master" src={masterImg(master.id)} title="师傅" value={master.name} />
            <Setup sheet="mode" src={modeImg(mode.id)} title="取向" value={mode.name} />
            <Setup sheet="plan" src={PLAN_IMG[option.id] ?? ''} title="工法" value={option.name} />
          </div>
          <p class="fw-cost">
            <span>
              支付工费 <b>{fmtMoney(fee)}</b>
            </span>
            <span>
              工期 <b>{weeks} 周</b>
            </span>
          </p>
          <p class="fw-fine">
            {overP > 0 ? (
              <>
                <em>成功后另有 {Math.round(overP * 100)}% 过修风险</em>，过修参考估值 {fmtMoney(overValue)}。
              </>
            ) : (
              '当前取向无过修风险。'
            )}
          </p>
          <p class="fw-fine">
            {noGain
              ? '此件已达到该工法上限，请换工法或保留原状。'
              : '工费另付，失败不退；仅处理一次，未保证盈利。'}
          </p>
        </section>
      </>
    ),
    footer: (
      <>
        <p class={lock ? 'locked' : undefined}>{lock || '送修会立即扣工费，方案不再更改'}</p>
        <Button kind="primary" big wide disabled={!!lock} onClick={on('repair', item.id)}>
          支付 {fmtMoney(fee)} · 送修
        </Button>
      </>
    ),
  };
}

interface SetupProps {
  sheet: 'master' | 'mode' | 'plan';
  src: string;
  title: string;
  value: string;
}

/** Button for one of the settings: restorer, approach or method. */
const Setup = ({ sheet, src, title, value }: SetupProps) => (
  <button type="button" aria-label={`${title}：${value}，点击更换`} onClick={on('picker-open', sheet)}>
    <span class={sheet === 'master' ? 'photo' : 'fw-tool'}>
      <Picture src={src} initial={value} />
    </span>
    <span>
      {title}
      <b class={value.length > 4 ? 'long' : undefined}>{value}</b>
    </span>
  </button>
);
