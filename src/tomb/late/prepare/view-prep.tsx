import { fmtMoney } from '../../../core/money';
import { Button, InTurn } from '../../../page/parts';
import { toast } from '../../../page/toast';
import { viewChanged } from '../../../record/changed';
import { game } from '../../../record/state';
import { TOMBS, type TombDef } from '../../tombs.table';
import { ITEMS } from '../between/curios.table';
import { __rgSel, act, desk, rgModal, rgRender } from '../desk';
import { Main, type View } from '../frame';
import { CLUE_TARGET, clueCount, clueState } from '../map/clues';
import { Choice, Figures } from '../parts';
import { locked, stateOf, WEEK_SPINS } from '../record';
import { PROPS } from '../rings/supplies.table';
import { itemDef, PN, tomb } from '../rows';
import { tombSfx } from '../sound';
import { CREW } from './crew.table';
import { prepCost, rgU, startRun } from './start';
import './view-prep.css';

export const tombPicture = (id: string): string => `assets/tombs/tomb_${id}.jpg`;

/** The tomb of the next expedition: this week's if it is fixed already, else the selected one. */
const chosen = (): TombDef => tomb(stateOf()?.todayTomb ?? __rgSel.tomb);

const spinsLeft = (): number => Math.max(0, WEEK_SPINS - (stateOf()?.todaySpins ?? 0));

/** Opens the list of the seven tombs. */
export function rgSelectTomb(): void {
  tombSfx('open');
  rgModal(() => {
    const today = stateOf()?.todayTomb;
    return {
      title: '七墓地图',
      body: (
        <div class="rg-map">
          {TOMBS.map((t) => {
            const other = !!today && today !== t.id;
            return (
              <button
                key={t.id}
                type="button"
                disabled={locked(t) || other}
                style={{ backgroundImage: `url(${tombPicture(t.id)})` }}
                onClick={() => rgSetTomb(t.id)}
              >
                <b>{t.name}</b>
                <span>
                  声望 {t.rep} · 现金门槛 {fmtMoney(t.cash)}
                </span>
                <small>
                  每次起盘 {fmtMoney(t.cost)}
                  {other && ' · 本周已选其他墓'}
                </small>
              </button>
            );
          })}
        </div>
      ),
    };
  });
}

export function rgSetTomb(id: string): void {
  const t = tomb(id);
  const today = stateOf()?.todayTomb;
  if ((today && today !== id) || locked(t)) return;
  tombSfx('route');
  __rgSel.tomb = id;
  rgRender();
}

type Kind = 'item' | 'crew' | 'props';

const CHOOSER = {
  item: { title: '挑一件开局奇物', hint: '免费带一件；可在途中继续收集。' },
  crew: { title: '请一位同行', hint: '费用在入墓时统一扣除，只在本局生效。' },
  props: {
    title: '备好入墓补给',
    hint: '最多两件，可选重复道具。点选后计入筹备总价；点「清空」可重选。',
  },
} as const;

/** Opens the choice of curio, crew or supplies. */
export function rgChoose(kind: Kind): void {
  tombSfx('open');
  rgModal(() => {
    const u = rgU(chosen());
    const rows =
      kind === 'item'
        ? ITEMS.filter(({ q }) => q === 'common').map((row) => ({ ...row, cost: '免费' }))
        : (kind === 'crew' ? CREW : PROPS).map((row) => ({
            ...row,
            cost: fmtMoney(Math.round(row.price * u)),
          }));
    const picked = (id: string) => (kind === 'props' ? __rgSel.props.includes(id) : __rgSel[kind] === id);
    return {
      title: CHOOSER[kind].title,
      body: (
        <>
          <p class="rg-hint">{CHOOSER[kind].hint}</p>
          {rows.map(({ id, name, desc, cost }) => (
            <button
              key={id}
              type="button"
              class={picked(id) ? 'rg-offer picked' : 'rg-offer'}
              onClick={() => rgPrepPick(kind, id)}
            >
              <span>
                <b>{name}</b>
                {desc}
              </span>
              <em>{cost}</em>
            </button>
          ))}
          {kind !== 'item' && (
            <Button wide onClick={() => rgPrepPick(kind, null)}>
              {kind === 'crew' ? '独自入墓' : '清空补给'}
            </Button>
          )}
          {kind === 'props' && (
            <div class="rg-chosen">
              <p>已选：{__rgSel.props.map(PN).join('、') || '无'}</p>
              <Button kind="primary" wide onClick={rgRender}>
                选好了
              </Button>
            </div>
          )}
        </>
      ),
    };
  });
}

/** Selects a curio, crew member or supply; null clears the selection. */
export function rgPrepPick(kind: Kind, id: string | null): void {
  tombSfx('choose');
  if (kind !== 'props') {
    __rgSel[kind] = id;
    rgRender();
    return;
  }
  if (id && __rgSel.props.length >= 2) {
    toast('开局补给已选两件，可清空后重选。');
    return;
  }
  __rgSel.props = id ? [...__rgSel.props, id] : [];
  viewChanged();
}

/** Starts the expedition with the selected outfit. */
export const rgBegin = act(() => startRun(chosen().id, __rgSel.crew, __rgSel.item, __rgSel.props));

/** The preparation of an expedition. */
export function viewPrep(): View {
  const s = stateOf();
  const t = chosen();
  const left = spinsLeft();
  const { u, entry, total, hire } = prepCost(t, __rgSel, left);
  const { cash } = game();
  const curio = __rgSel.item ? itemDef(__rgSel.item) : null;
  const supplies = __rgSel.props.map(PN).join('、');
  return {
    name: 'prep',
    scene: (
      <section class="rg-banner" style={{ backgroundImage: `url(${tombPicture(t.id)})` }}>
        <small>罗盘辨吉凶 · 携灯入幽冢</small>
        <h2>{t.name}</h2>
        <p>{t.sub}</p>
        <button type="button" onClick={rgSelectTomb}>
          更换墓穴　›
        </button>
      </section>
    ),
    body: (
      <InTurn first={2}>
        <p class="rg-intro">
          <span class="chop">十室</span>
          <span>
            <b>这一趟，命数由你来改</b>
            雇同行、配奇物，走险路还是见好就收。
          </span>
        </p>
        <Figures
          list={[
            ['本周剩余', `${left} 次`, !left],
            ['每室起盘', fmtMoney(t.cost)],
            ['现金', fmtMoney(Math.round(cash)), cash < total],
          ]}
        />
        <h3 class="rg-heading">
          入墓三件事<small>点卡片即可更换</small>
        </h3>
        <Choice
          glyph="物"
          kicker="开局奇物 · 免费带一件"
          of={{ name: curio?.name ?? '请选择奇物', desc: curio?.desc || '决定你的改命方向' }}
          onPick={() => rgChoose('item')}
        >
          ›
        </Choice>
        <Choice
          glyph="朋"
          kicker="同行 · 最多两人，入墓可先请一人"
          of={{
            name: hire?.name ?? '独自入墓',
            desc: hire
              ? `${hire.desc} · ${fmtMoney(Math.round(hire.price * u))}`
              : '可选雇佣，墓中也能遇到同行',
          }}
          onPick={() => rgChoose('crew')}
        >
          ›
        </Choice>
        <Choice
          glyph="囊"
          kicker="补给 · 入墓可带两件"
          of={{ name: supplies || '轻装出发', desc: '灯油续命、符香改盘；按件计费' }}
          onPick={() => rgChoose('props')}
        >
          ›
        </Choice>
        <p class="rg-hint">
          本墓线索 {s ? clueCount(s, t.id) : 0}/{CLUE_TARGET} ·{' '}
          {s && clueState(s).legacy > 0
            ? '旧进度待归入，请点上方寻龙图。'
            : '每墓三件镇藏，图成可自选；随机出宝不清零。'}
        </p>
      </InTurn>
    ),
    foot: (
      <footer class="rg-foot">
        <p class="rg-bill">
          <span>
            本次筹备合计 <b>{fmtMoney(total)}</b>
          </span>
          <small>
            含入场{fmtMoney(entry)}、所选同行和补给；起盘另付
            {cash < total && <b class="bad">　现金还差 {fmtMoney(Math.ceil(total - cash))}</b>}
            {!left && <b class="bad">　墓门下周再开</b>}
          </small>
        </p>
        <Main label="备妥，入墓　›" action={rgBegin} disabled={!left || !curio || cash < total} />
      </footer>
    ),
  };
}

/** Selects a default tomb when the panel is opened, and closes any sheet. */
export function prepare(): void {
  __rgSel.tomb ??= stateOf()?.todayTomb ?? TOMBS[0].id;
  desk.sheet = null;
}
