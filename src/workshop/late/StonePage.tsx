import { fmtMoney } from '../../core/money';
import { isRealWorld } from '../../money/realworld';
import { gameAdLeft260, videosThere } from '../../page/ads';
import { Button } from '../../page/parts';
import { SFX } from '../../page/sounds/sfx';
import type { WorkshopMaterial, WorkshopState, WorkshopStone } from '../fields';
import { askCraft, flawsOf } from './carve/carving';
import { craftFee } from './carve/craft';
import { FORM_DRAWINGS } from './carve/forms.table';
import { RUVE_CONFIG } from './config.table';
import { probabilities } from './cut/cut';
import { askCut, recutHidden } from './cut/cutting';
import { realRecutAllowed260, recutFreeAfter, recutLeft } from './cut/revive';
import { BackButton, FiftyButtons, fiftyNote } from './cut/trying';
import { DropDown } from './DropDown';
import { cancel, desk, drawn, showSheet, tap } from './desk';
import { cutName, shorten } from './names';
import { Clue, Cultivation, Odds, Stats } from './nourish/Nourish';
import { Still } from './nourish/Still';
import { stoneShown } from './pictures';
import { Stage, Tags } from './Stage';
import { remnantPrice } from './sell';
import { askGiveUp, askSale } from './selling';
import { luckOf, total } from './stone';
import type { View } from './view';
import { askReroll, reviveStone } from './watching';
import './StonePage.css';

/** The light that comes out of a stone, by the colour of its jade. */
const SHINE = [
  '#c4ecd6',
  '#5fdc92',
  '#bda2ee',
  '#35d079',
  '#93cfe2',
  '#f7cd62',
  '#f3905e',
  '#3da277',
] as const;

/** The page of a stone, as it is. */
export function stoneView(record: WorkshopState, s: WorkshopStone): View {
  const { status, material } = s;
  if (status === 'raw') return rawView(record, s);
  if (status === 'hidden') return hiddenView(record, s);
  if (status === 'material' && material) return materialView(record, s, material);
  return isRealWorld() ? realFailedView(record, s) : failedView(record, s);
}

/** The stones that can be chosen from; jade under a broken rind stays in reach too. */
function Head({ record, s }: { record: WorkshopState; s: WorkshopStone }) {
  const stones = record.stones.filter(({ status }) =>
    ['raw', 'material', 'failed', 'hidden'].includes(status),
  );
  return (
    <>
      在养原石
      <DropDown
        dark
        id="dsStone"
        label="选择在养原石"
        text={captionOf(s)}
        value={s.id}
        entries={() => stones.map((one) => ({ value: one.id, text: captionOf(one) }))}
        onPick={(id) => Object.assign(record, { active: id })}
      />
      <Button kind="lacquer" onClick={tap(pickAnother)}>
        另挑一块
      </Button>
    </>
  );
}

function captionOf({ name, origin, status, grade }: WorkshopStone): string {
  const states = { failed: '切垮待处理', material: '已出玉料', hidden: '石包玉' } as Record<string, string>;
  return [name, origin, states[status] ?? RUVE_CONFIG.grades[grade]].join(' · ');
}

function pickAnother(): void {
  Object.assign(desk, { pane: 'pick', choice: 0 });
  SFX.click();
  drawn();
}

/** How deep the torch shines into a stone: deeper, the better it was nourished. In steps, or every drop would light the bench anew. */
const lightIn = (s: WorkshopStone): number =>
  Math.min(1, 0.16 + Math.round((21 * total(s)) / s.potential) / 25);

/** What every stone's page begins with. */
function Top({ record, s }: { record: WorkshopState; s: WorkshopStone }) {
  const shown = stoneShown(s);
  const raw = s.status === 'raw';
  return (
    <Stage
      shown={shown}
      depth={raw ? lightIn(s) : 0}
      shine={s.material ? SHINE[s.material.color] : s.status === 'hidden' ? SHINE[0] : undefined}
      top={<Head record={record} s={s} />}
      mark={desk.craft >= 0 ? FORM_DRAWINGS[RUVE_CONFIG.crafts[desk.craft]?.id ?? ''] : undefined}
    >
      <div>
        <h2>
          {s.name}
          <button type="button" onClick={tap(() => rename(s))}>
            命名
          </button>
        </h2>
        {s.origin} · 购入 {fmtMoney(s.cost)} · {s.revived ? `已重切 ${s.revives || 1} 次` : '未重切'}
      </div>
      <Tags shown={shown} tag={`${RUVE_CONFIG.grades[s.grade] ?? ''} · +${Math.floor(total(s) / 10)}`} />
    </Stage>
  );
}

function rename(s: WorkshopStone): void {
  const keep = () => {
    const field = document.getElementById('dsName') as HTMLInputElement | null;
    s.name = cutName(field?.value ?? '') || '未名玉胎';
    SFX.seal();
    desk.sheet = null;
    drawn();
  };
  showSheet(
    '为原石命名',
    <NameField
      id="dsName"
      label={`原石名称（最多 ${RUVE_CONFIG.nameMax} 字）`}
      value={s.name}
      onEnter={tap(keep)}
    />,
    <>
      <Button onClick={cancel}>取消</Button>
      <Button kind="primary" onClick={tap(keep)}>
        落款
      </Button>
    </>,
  );
  (document.getElementById('dsName') as HTMLInputElement | null)?.select();
}

interface NameFieldProps {
  id: string;
  label: string;
  value: string;
  hint?: string;
  onText?: (text: string) => void;
  onEnter?: () => void;
}

/** A field for a short name. What is still being composed is left alone until it stands. */
function NameField({ id, label, value, hint, onText, onEnter }: NameFieldProps) {
  const take = (field: HTMLInputElement) => {
    const text = shorten(field.value);
    if (text !== field.value) field.value = text;
    onText?.(text);
  };
  return (
    <input
      id={id}
      class="ds-name"
      type="text"
      autocomplete="off"
      aria-label={label}
      placeholder={hint}
      defaultValue={value}
      onInput={(event) => {
        if (!event.isComposing) take(event.currentTarget);
      }}
      onCompositionEnd={(event) => take(event.currentTarget)}
      onKeyDown={(event) => {
        if (event.key === 'Enter' && !event.isComposing) onEnter?.();
      }}
    />
  );
}

/** Everything that a stone on the bench shows of itself. */
const looksOf = ({ stones }: WorkshopState, s: WorkshopStone): string =>
  [
    ...[s.id, s.name, s.revives, stoneShown(s).key, lightIn(s), Math.floor(total(s) / 10)],
    ...[desk.held, desk.scene, desk.menu, stones.length],
  ].join();

const rawView = (record: WorkshopState, s: WorkshopStone): View => ({
  main: (
    <>
      <Still as={looksOf(record, s)}>{() => <Top record={record} s={s} />}</Still>
      <Clue s={s} />
      <Still as={[...probabilities(s), luckOf(record)].join()}>{() => <Odds s={s} record={record} />}</Still>
      <Cultivation s={s} record={record} />
      <p class="status" role="status">
        {desk.feedback || '点按一次温养，长按连续温养，松手即停。'}
      </p>
    </>
  ),
  foot: (
    <>
      <Button kind="lacquer" onClick={tap(askSale)}>
        转售原石
      </Button>
      {!isRealWorld() && <BackButton s={s} />}
      <Button kind="primary" big onClick={tap(askCut)}>
        一刀切
      </Button>
    </>
  ),
  note: `本石投入 ${fmtMoney(s.spent)} · 古董灵韵价值 ${fmtMoney(s.absorbed)}`,
});

const hiddenView = (record: WorkshopState, s: WorkshopStone): View => ({
  main: (
    <>
      <Top record={record} s={s} />
      <section class="sheet leaf lucky fate">
        <h3>皮溃之处，玉色隐现！</h3>
        <p>裂脉之下竟藏着一线玉肉——老人口中的「石包玉」，千里挑一。</p>
        <p>
          <b>赌命再切一刀</b>：必出真料，但裂多料碎，估值七折；
        </p>
        <p>
          <b>就此收手</b>：残石卖给玉商，回收 {fmtMoney(remnantPrice(s))}。
        </p>
      </section>
    </>
  ),
  foot: (
    <>
      <Button kind="lacquer" onClick={tap(askSale)}>
        卖残石收手
      </Button>
      <Button kind="primary" onClick={tap(recutHidden)}>
        赌命再切一刀
      </Button>
    </>
  ),
  note: '石包玉 · 切垮里的反转',
});

const realFailedView = (record: WorkshopState, s: WorkshopStone): View => ({
  main: (
    <>
      <Top record={record} s={s} />
      <section class="sheet leaf fate">
        <h3>这一刀切垮了</h3>
        <p>
          {videosThere()
            ? '每块切垮的石头最多看广告重切一次，培养保留，重切必不切垮；切涨不能重切。'
            : '裂到底了，里头没有玉。这块石就到这儿，另挑一块再来。'}
        </p>
      </section>
    </>
  ),
  foot: (
    <>
      <Button kind="lacquer" onClick={tap(askGiveUp)}>
        接受结果
      </Button>
      {videosThere() && (
        <Button
          kind="primary"
          disabled={!realRecutAllowed260(record, s.id) || gameAdLeft260('dianshi_recut') <= 0}
          onClick={tap(reviveStone)}
        >
          {s.recutUsed260 ? '本石重切已用完' : '看广告 · 重切一次'}
        </Button>
      )}
      <Button kind={videosThere() ? 'lacquer' : 'primary'} onClick={tap(pickAnother)}>
        另寻新石
      </Button>
    </>
  ),
  note: videosThere() ? '看广告重切一次 · 需要一个持石空位' : '',
});

/** Whether a cut can be undone: freely, or by a video where there are any. */
const canUndo = (left: number): boolean => !left || videosThere();

function failedView(record: WorkshopState, s: WorkshopStone): View {
  const left = recutLeft(record, s.id);
  const undo = canUndo(left);
  return {
    main: (
      <>
        <Top record={record} s={s} />
        <section class="sheet leaf fate">
          <h3>玉脉尽断，这一刀未出料</h3>
          <p>
            {undo ? (
              <>
                逆转只撤销这一刀，<b>培养属性完整保留</b>
                ；已经花掉的资金与古董灵韵不会退回。看不中这一刀就重切——<b>不限次数</b>，而且
                <b>切涨了也能重切</b>。
              </>
            ) : (
              '裂到底了，里头没有玉。花掉的钱和古董的灵韵收不回来，另挑一块再来。连着垮五刀，下一刀必出真料。'
            )}
          </p>
          {!undo ? null : left ? (
            <p>
              本石已看 {s.recutAds ?? 0} / {recutFreeAfter()} 次广告，再看 {left} 次即可解锁本石
              <b>无限重切</b>
              （解锁后重切不再消耗广告，只针对这一块石头）。
            </p>
          ) : (
            <p>
              本石已解锁「<b>无限重切</b>」——之后重切只切石头，不需要再看广告。
            </p>
          )}
        </section>
        <Stats s={s} />
        <section class="sheet leaf sums">
          <p>
            银两投入<b>{fmtMoney(s.spent)}</b>
          </p>
          <p>
            引韵古董<b>{s.feeds.length} 件</b>
          </p>
          <p>
            总培养<b>{total(s).toFixed(2)}</b>
          </p>
        </section>
      </>
    ),
    foot: (
      <>
        <Button kind={undo ? 'lacquer' : 'primary'} onClick={tap(askGiveUp)}>
          接受结果
        </Button>
        <FiftyButtons s={s} />
        {undo && (
          <Button kind="primary" onClick={tap(reviveStone)}>
            {left ? '广告逆转一刀' : '重切这一刀 · 已解锁'}
          </Button>
        )}
      </>
    ),
    note: `${
      !undo
        ? ''
        : left
          ? `不限次数 · 看一次广告重切这一刀（再看 ${left} 次解锁本石无限重切）`
          : '本石已解锁无限重切 · 不再需要广告'
    }${fiftyNote(s)}`,
  };
}

function materialView(record: WorkshopState, s: WorkshopStone, material: WorkshopMaterial): View {
  const { crafts, kinds, grades, nameMax } = RUVE_CONFIG;
  if ((crafts[desk.craft]?.minSize ?? Infinity) > material.size) desk.craft = -1;
  const form = crafts[desk.craft];
  const left = recutLeft(record, s.id);
  const { gradeMul = 1, size } = material;
  return {
    main: (
      <>
        <Top record={record} s={s} />
        <section class="sheet leaf jade-card">
          <p>
            玉料种水<b>{kinds[material.kind]}</b>
          </p>
          <p>
            颜色 / 净度
            <b>
              {material.colorName} / {material.purity}
            </b>
          </p>
          <p>
            底绺<b>{flawsOf(material)}</b>
          </p>
          <p>
            玉料估值<b class="good">{fmtMoney(material.value)}</b>
          </p>
          {gradeMul >= 1.2 && (
            <p class="bad whole">
              原石品级
              <b>
                {grades[material.fromGrade] ?? '凡石'} · 料价 ×{gradeMul.toFixed(2)}
              </b>
            </p>
          )}
        </section>
        <section class="sheet leaf">
          <h3>
            择器成玉<small>先选器型，制作后揭晓成品</small>
          </h3>
          <div class="forms">
            {crafts.map(({ id, name, minSize }, type) => {
              const small = size < minSize;
              return (
                <button
                  type="button"
                  key={id}
                  class={type === desk.craft ? 'on' : undefined}
                  aria-pressed={type === desk.craft}
                  disabled={small}
                  onClick={tap(() => chooseForm(type))}
                >
                  <svg viewBox="0 0 100 100" aria-hidden="true">
                    <path d={FORM_DRAWINGS[id]} />
                  </svg>
                  <b>{name}</b>
                  {small ? `体量需 ${minSize}` : `工费 ${fmtMoney(craftFee(s, type))}`}
                </button>
              );
            })}
          </div>
          <NameField
            key={s.id}
            id="dsJewelName"
            label="首饰名称"
            hint={`为即将诞生的作品命名（可选，最多 ${nameMax} 字）`}
            value={s.draftName ?? ''}
            onText={(text) => {
              s.draftName = text;
            }}
          />
          <p class="hint-line">
            {form
              ? `${[form.name, kinds[material.kind], material.colorName].join(' · ')}，制作后展示专属成品图。`
              : '选择一款器型，匠人将按种水与色泽配玉成器。'}
          </p>
        </section>
      </>
    ),
    foot: (
      <>
        <Button kind="lacquer" onClick={tap(askSale)}>
          出售玉料
        </Button>
        {!isRealWorld() && canUndo(left) && (
          <Button kind="lacquer" onClick={tap(askReroll)}>
            重切这一刀
          </Button>
        )}
        <FiftyButtons s={s} />
        <Button kind="primary" disabled={!form} onClick={tap(askCraft)}>
          {form ? `制作${form.name} · 入藏` : '请先选择器型'}
        </Button>
      </>
    ),
    note: isRealWorld()
      ? '切割不可撤销 · 出售回笼资金，或成器后用于藏馆、巡展和斗宝。'
      : `可用体量 ${size} / 100${
          !canUndo(left)
            ? ''
            : left
              ? ` · 不满意可重切（看广告；再看 ${left} 次解锁本石无限重切）`
              : ' · 重切已解锁本石（不再看广告）'
        }${fiftyNote(s)}`,
  };
}

function chooseForm(type: number): void {
  desk.craft = type;
  SFX.click();
  drawn();
}
