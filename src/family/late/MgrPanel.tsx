import type { ComponentChildren, VNode } from 'preact';
import { fmtMoney } from '../../core/money';
import { isRealWorld } from '../../money/realworld';
import { $ } from '../../page/draw';
import { feedbackModal } from '../../page/feedback';
import { Button, ButtonRow, Chips, Growing, Picture, RichText } from '../../page/parts';
import { toast } from '../../page/toast';
import { mgrAbility } from '../../people/manager';
import type { ShopMgrAbility } from '../../people/managers.table';
import { mgrPartnerObj, sexFix } from '../../people/partners';
import { game } from '../../record/state';
import { mgrStyleOf } from '../decision';
import { AbilityChips } from './AbilityChips';
import { renderWealth } from './album';
import { mgrShowLastReport } from './MgrReport';
import {
  mgrCandidates,
  mgrCapToStr,
  mgrParseMoneyCn,
  mgrSet,
  mgrSetAutoSellCap,
  mgrSetMinPrice,
  mgrSetStyle,
  mgrToggleAutoSell,
  mgrToggleAutoSellGreen,
  mgrTogglePause,
  mgrUnset,
} from './manager-orders';
import { traitsOf } from './manager-traits.table';
import { rwPricePresets } from './price-presets';
import { MGR_STYLE_NAME } from './styles.table';
import './manager.css';

/** Opens the shop manager's settings, replacing the dialog's current content. */
export const openShopMgrPanel = (): void =>
  // Redraws the album on closing, since it shows these settings too.
  feedbackModal('🧧 看店', <Orders />, '知道了', renderWealth, false, 'whole');

/** Wraps a setting so that the panel is redrawn after the change. */
const order =
  <T extends unknown[]>(give: (...what: T) => void) =>
  (...what: T): void => {
    give(...what);
    openShopMgrPanel();
  };

/** Makes a partner the shop manager and opens the settings. */
export const appoint = order(mgrSet);

function Orders() {
  const { shopMgr } = game();
  const { id, minPrice, autoSell, autoSellCap, autoSellGreen, paused, lastReport } = shopMgr;
  const ab = mgrAbility(id);
  const told = (text: string) => sexFix(text, id);
  const candidates = mgrCandidates();
  const caps = rwPricePresets('max');
  const ownCap = !!autoSellCap && !caps.includes(autoSellCap);
  const orders: VNode[] = [
    <Order key="收购风格" title="收购风格" hint="稳健＝只捡明显有利的；激进＝收得多但买贵的多">
      <Chips options={Object.entries(MGR_STYLE_NAME)} value={mgrStyleOf(ab)} onPick={order(mgrSetStyle)} />
    </Order>,
    <Order
      key="拒收下限"
      title="拒收下限"
      hint="低于此开价的客人直接婉拒不收：省仓库省心，但低价捡漏也会被挡，慎设"
    >
      <Chips options={amounts(rwPricePresets('min'))} value={minPrice ?? 0} onPick={order(mgrSetMinPrice)} />
    </Order>,
    <Order
      key="自动卖出"
      title="自动卖出"
      hint={told(
        '开启后店长每周打烊时自动售出：已鉴定·确为真品·非来路不明·未上锁·预估出货价不超上限的库存（含当周新收的）。\n💎 **稀世珍宝永不代卖**——她不敢动您的镇馆之宝，会原样留在库里等您亲自定夺。',
      )}
    >
      <Switch on={autoSell} onClick={order(mgrToggleAutoSell)}>
        {autoSell ? '✓ 已开启' : '关闭'}
      </Switch>
    </Order>,
    <Order
      key="全绿代卖"
      title="全绿代卖"
      hint={
        '八维全绿是品相最好的一档，卖出最可惜。\n点成「已保留」后，店长每周自动出货时会把它们全挑出来留在库里（只留不卖，不影响其它货）。'
      }
    >
      <Switch on={autoSellGreen !== false} onClick={order(mgrToggleAutoSellGreen)}>
        {autoSellGreen !== false ? '✓ 会卖出' : '🚫 已保留'}
      </Switch>
    </Order>,
    <Order
      key="卖出价上限"
      title="卖出价上限"
      hint="预估出货价超过上限的货不会代卖，留着给您亲自处理。点「自定义金额」可自己填任意数（支持万 / 亿后缀）"
    >
      <Chips
        options={[
          ...amounts(caps),
          [-1, ownCap ? `✓ 自定义 · ${fmtMoney(autoSellCap as number)}` : '自定义金额'],
        ]}
        value={ownCap ? -1 : (autoSellCap ?? 0)}
        onPick={(yuan) => (yuan < 0 ? mgrAskAutoSellCap() : order(mgrSetAutoSellCap)(yuan))}
      />
    </Order>,
    <Order key="状态" title="状态">
      <Switch on={paused} onClick={order(mgrTogglePause)}>
        {paused ? '已暂停 · 点此恢复' : '暂停一周'}
      </Switch>
      <ButtonRow>
        {id && <Button onClick={order(mgrUnset)}>卸任</Button>}
        {lastReport?.rep && (
          <Button kind="brass" onClick={mgrShowLastReport}>
            📜 第 {lastReport.day} 周日报
          </Button>
        )}
      </ButtonRow>
    </Order>,
    ...(candidates.length
      ? [
          <Order key="who" title="好感已满 100 · 可换人看店">
            <Chips
              options={candidates.map(({ id: one, name, tier }) => [
                one,
                `${one === id ? '✓ ' : ''}${name}（${tier}）`,
              ])}
              value={id ?? ''}
              onPick={appoint}
            />
          </Order>,
        ]
      : []),
    <p key="end" class="tip">
      <RichText
        text={told(
          '她只代劳**收购**：鉴定、议价、收货、婉拒。超出权限的客人**一律交还给你**，照常上门由你亲自接待。仓库出货、直播、私拍、拍卖、赌石都不代管。',
        )}
      />
    </p>,
  ];
  return (
    <div class="mgr-orders">
      {id && ab ? <KeyBoard id={id} ab={ab} /> : <NoManager />}
      <div class="mgr-told">
        <Growing list={orders} first={1} step={1}>
          {(one) => one}
        </Growing>
      </div>
    </div>
  );
}

const amounts = (sums: readonly number[]): [number, string][] => [
  [0, '不限'],
  ...sums.map((yuan): [number, string] => [yuan, fmtMoney(yuan)]),
];

interface OrderProps {
  title: string;
  hint?: string;
  children: ComponentChildren;
}

const Order = ({ title, hint, children }: OrderProps) => (
  <section>
    <h3>{title}</h3>
    {children}
    {hint && (
      <p class="tip">
        <RichText text={hint} />
      </p>
    )}
  </section>
);

const Switch = ({ on, onClick, children }: { on: boolean; onClick: () => void; children: string }) => (
  <div class="chips">
    <button type="button" class={on ? 'chip active' : 'chip'} aria-pressed={on} onClick={onClick}>
      {children}
    </button>
  </div>
);

const NoManager = () => (
  <div class="mgr-board nobody">
    <Key />
    <p>
      还没有人替你看店。在「家族 · 情感」里把某位伴侣的好感培养到 <b>100</b>（挚爱·厮守），就能请 TA
      来守铺子。
    </p>
  </div>
);

/** The current shop manager, shown with the shop's key. */
function KeyBoard({ id, ab }: { id: string; ab: ShopMgrAbility }) {
  const partner = mgrPartnerObj(id);
  const traits = traitsOf(id);
  return (
    <>
      <div class="mgr-board">
        <span class="mgr-pin">
          <Picture src={partner?.img} initial={partner?.img ? partner.name : '🧧'} />
        </span>
        <div class="grow">
          <h3>
            现任店长 · <b>{partner?.name}</b>
          </h3>
          <small>{partner?.tier}</small>
          <AbilityChips ab={ab} />
        </div>
        <Key key={id} swing />
      </div>
      {traits && (
        <div class="mgr-traits">
          <p>✨ {sexFix(traits.perk, id)}</p>
          <p class="bad">⚠ {sexFix(traits.flaw, id)}</p>
        </div>
      )}
    </>
  );
}

/** The shop's key, hanging on a nail. */
const Key = ({ swing }: { swing?: boolean }) => (
  <svg class={swing ? 'mgr-key swing' : 'mgr-key'} viewBox="0 0 56 118" aria-hidden="true">
    <circle cx="28" cy="7" r="4.6" fill="#d8d2c4" />
    <path d="M28 8C20 16 21 22 25 27M28 8c8 8 7 14 3 19" fill="none" stroke="#d0331c" stroke-width="2.4" />
    <g fill="none" stroke="#4a2f0a" stroke-width="7.6">
      <circle cx="28" cy="38" r="11" />
      <path d="M28 52v54M20 61h16M28 86h15v13H32" />
    </g>
    <g fill="none" stroke="#d3a04a" stroke-width="5.4">
      <circle cx="28" cy="38" r="11" />
      <path d="M28 52v53M21 61h14M28 86h14v12H32" />
    </g>
    <path d="M21 32a9 9 0 0 1 8-5M26.400 52v52" fill="none" stroke="#ffe9a8" stroke-width="1.4" />
  </svg>
);

/** Asks the player for a custom price limit. */
export function mgrAskAutoSellCap(): void {
  const keep = () => {
    if (mgrApplyAutoSellCapInput()) openShopMgrPanel();
  };
  feedbackModal(
    '卖出价上限 · 自定义',
    <div class="mgr-cap">
      <p class="tip">
        卖出价上限＝预估出货价超过这个数的货，店长不代卖、留给你亲自处理。
        <br />填 0 或留空＝不限。
      </p>
      <input
        id="mgrCapInput"
        type="text"
        maxLength={24}
        defaultValue={mgrCapToStr(game().shopMgr.autoSellCap)}
        placeholder={isRealWorld() ? '如：3000 · 5万 · 120000' : '如：3000万 · 5亿 · 120000000'}
        aria-label="卖出价上限"
      />
      <p class="tip">支持「万 / 亿」后缀，也可直接填数字。</p>
      <Button kind="primary" wide onClick={keep}>
        保存
      </Button>
    </div>,
    '不存了 · 返回',
    openShopMgrPanel,
    false,
    'asks',
  );
}

/** Applies the typed price limit. Returns false if it can't be parsed; the old limit then stays. */
export function mgrApplyAutoSellCapInput(): boolean {
  const input = $('mgrCapInput');
  const { ok, v } = mgrParseMoneyCn(input instanceof HTMLInputElement ? input.value : '');
  if (!ok) {
    toast('没看懂这个金额——试试「3000万」「5亿」或直接填数字');
    return false;
  }
  mgrSetAutoSellCap(v);
  toast(v ? `卖出价上限已设为 ${fmtMoney(v)}` : '卖出价上限：不限');
  return true;
}
