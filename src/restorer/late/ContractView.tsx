import type { VNode } from 'preact';
import { fmtMoney } from '../../core/money';
import { CAT_ART, type Category } from '../../items/catalogue/categories.table';
import { itemImg } from '../../items/catalogue/picture';
import type { Item } from '../../items/item';
import { Button, EmptyNote, Growing, Over, Photo, Seal } from '../../page/parts';
import { game } from '../../record/state';
import type { Commission } from '../fields';
import { money261 } from '../money';
import { clientImg, KIND } from './collectors.table';
import {
  activeContracts,
  board,
  contractAssessment316,
  contractRulesText316,
  isLegacyLocal,
  MAX_ACTIVE_COMMISSIONS,
  paymentFor,
} from './commissions';
import { desk } from './desk';
import { PieceArt } from './PieceArt';
import { Choose, on, Stats, Strip, type View } from './parts';
import { selection, ui } from './ui';
import './ContractView.css';

const weeksLeft = ({ due }: Commission): number => Math.max(0, money261(due) - game().day);

/** The page of collectors' commissions. */
export function contractView(): View {
  const view = { line: `同时最多两份 · 点头像换委托` };
  if (desk.sealed) return { ...view, ...sealedView(desk.sealed) };
  const signed = activeContracts();
  const list = [...signed, ...board().filter(({ accepted }) => !accepted)];
  const contract = selection(list, 'contract');
  if (!contract) {
    return {
      ...view,
      main: (
        <EmptyNote icon="contacts">
          <b>本周委托已处理</b>
          下周再来看看新的求购。
        </EmptyNote>
      ),
      footer: (
        <Button kind="primary" big wide onClick={on('close')}>
          返回店铺
        </Button>
      ),
    };
  }
  // Accepting a commission moves it to the front: the changed index makes `Strip` scroll to it.
  const place = list.indexOf(contract);
  const clients = (
    <Strip label="选择委托" chosen={`${place} ${contract.id}`}>
      <Growing list={list} first={5} step={4}>
        {(one) => (
          <Choose
            key={one.id}
            action="contract-select"
            id={one.id}
            src={clientImg(one.kind)}
            initial={one.client}
            label={one.client}
            sub={one.status === 'active' ? `在办 · ${weeksLeft(one)} 周` : `求购${one.name}`}
            on={one === contract}
          />
        )}
      </Growing>
    </Strip>
  );
  return {
    ...view,
    help: helpOf(contract),
    over: ui.cancel === contract.id && <Question contract={contract} />,
    ...(contract.status === 'active'
      ? signedView(contract, clients)
      : offerView(contract, clients, signed.length)),
  };
}

function helpOf(contract: Commission): string {
  const rules = contractRulesText316(contract);
  const own = contract.requirements316 ? `${KIND[contract.kind]?.desc ?? ''} ${rules}` : rules;
  return `${own} 估值须在清单范围内，货款按交付时可售估值加 8%，不超过预算；另退保证金。已经签下的旧约按原要求验收，不追溯加条件。`;
}

interface BoxProps {
  contract: Commission;
  /** The piece in the box. */
  item?: Item;
  /** Closes the lid. */
  shut?: boolean;
}

/** The collector's box: requirements on the lid, and room for the piece. */
const Box = ({ contract, item, shut }: BoxProps) => (
  <div class={shut ? 'fw-case shut' : 'fw-case'} key={contract.id}>
    <div class="fw-lid">
      <div class="fw-ask on-paper">
        <div class="hd">
          <Photo src={clientImg(contract.kind)} name={contract.client} />
          <div>
            <h2>
              {contract.client} · {contract.name}
            </h2>
            <p>
              {contract.status ? (
                <>
                  第 {contract.due} 周截止，<b>剩 {weeksLeft(contract)} 周</b>
                </>
              ) : (
                `期限 ${contract.weeks} 周，需声望 ${contract.rep}`
              )}
            </p>
          </div>
        </div>
        <Stats
          pairs={[
            ['估值下限', fmtMoney(money261(contract.min))],
            ['预算上限', fmtMoney(money261(contract.budget))],
            ['保证金', fmtMoney(money261(contract.deposit))],
          ]}
        />
        <h3>验收清单</h3>
        <p>{contractRulesText316(contract)}</p>
        <small>仅收已鉴明真品、非风险货；受损品须修好，且未被占用。</small>
      </div>
      {shut && <Seal>已交付</Seal>}
    </div>
    <div class="fw-hinge" />
    <div class="fw-well">
      <i class="fw-peg" />
      <i class="fw-peg" />
      <div class="fw-silk">
        <span class={item ? 'fw-seat' : 'fw-seat empty'}>
          {item ? (
            <PieceArt key={item.id} item={item} {...currentPieceLook(item)} />
          ) : (
            <img src={CAT_ART[(KIND[contract.kind]?.cats?.[0] ?? '字画') as Category]} alt="" />
          )}
        </span>
      </div>
    </div>
  </div>
);

/** Returns the props with which `PieceArt` shows a piece as it is now: damaged, restored or over-restored. */
export function currentPieceLook({ damage261, restoration261 }: Item) {
  if (!damage261?.treated || restoration261?.success === false) return { finish: 'hurt', left: 1 } as const;
  const { ratio, over } = damage261;
  if (over) return { finish: 'overdone', left: 0.3 } as const;
  return { finish: 'mended', left: Math.min(1, (1 - ratio) * 1.4) } as const;
}

function offerView(contract: Commission, clients: VNode, signed: number): Pick<View, 'main' | 'footer'> {
  const { rep, cash } = game();
  const deposit = money261(contract.deposit);
  const lock =
    (rep < contract.rep && '声望不足') ||
    (cash < deposit && '保证金不足') ||
    (signed >= MAX_ACTIVE_COMMISSIONS && '已有两份在办委托');
  return {
    main: (
      <>
        {clients}
        <Box contract={contract} />
        <p class="fw-law">违约损失保证金，声望 −1。</p>
      </>
    ),
    footer: (
      <>
        <p class={lock ? 'locked' : undefined}>{lock || '请先核对验收清单，接取立即扣保证金'}</p>
        <Button kind="primary" big wide disabled={!!lock} onClick={on('accept', contract.id)}>
          保证金 {fmtMoney(deposit)} · 接取
        </Button>
      </>
    ),
  };
}

/** Warehouse items that meet a commission, and up to two reasons why similar ones don't. */
function searchStock(contract: Commission): { fitting: Item[]; reasons: string[] } {
  const { cats, names } = KIND[contract.kind] ?? {};
  const fitting: Item[] = [];
  const reasons = new Set<string>();
  for (const item of game().inv) {
    if (cats && !cats.includes(item.cat)) continue;
    if (names && !names.some((word) => item.name.includes(word))) continue;
    const { ok, reason } = contractAssessment316(contract, item);
    if (ok) fitting.push(item);
    else reasons.add(reason);
  }
  return { fitting, reasons: [...reasons].slice(0, 2) };
}

function signedView(contract: Commission, clients: VNode): Pick<View, 'main' | 'footer'> {
  const { fitting, reasons } = searchStock(contract);
  const chosen = selection(fitting, 'delivery');
  const harmless = isLegacyLocal(contract);
  return {
    main: (
      <>
        {clients}
        <Box contract={contract} item={chosen} />
        {chosen ? (
          <>
            <Strip label="选择交付藏品" chosen={chosen.id}>
              <Growing list={fitting} first={4} step={4}>
                {(item) => (
                  <Choose
                    key={item.id}
                    action="delivery-select"
                    id={item.id}
                    src={itemImg(item)}
                    label={item.name}
                    sub={`货款 ${fmtMoney(paymentFor(contract, item))}`}
                    on={item === chosen}
                  />
                )}
              </Growing>
            </Strip>
            <p class="fw-law">交付后另退保证金 {fmtMoney(money261(contract.deposit))}。</p>
          </>
        ) : (
          <p class="fw-law none">
            暂无合格藏品{reasons.length ? `：${reasons.join('；')}` : '，可先找货或完成修复'}。
          </p>
        )}
        <p class="fw-law">{harmless ? '历史来源约可无损退约，不扣声望。' : '违约损失保证金，声望 −1。'}</p>
      </>
    ),
    footer: (
      <div class="fw-pair">
        <Button kind="primary" big disabled={!chosen} onClick={on('deliver', contract.id)}>
          {chosen ? `交付 · ${fmtMoney(paymentFor(contract, chosen))}` : '暂无可交付藏品'}
        </Button>
        <Button kind="paper" big onClick={on('cancel', contract.id)}>
          {harmless ? '无损退约' : '撤约'}
        </Button>
      </div>
    ),
  };
}

const sealedView = ({ contract, item }: NonNullable<typeof desk.sealed>): Pick<View, 'main' | 'footer'> => ({
  main: <Box contract={contract} item={item} shut />,
  footer: (
    <p class="paid">
      货款 <b>{fmtMoney(money261(contract.paid))}</b> 已收，保证金 {fmtMoney(money261(contract.deposit))}{' '}
      已退。
    </p>
  ),
});

/** Asks for confirmation before a commission is cancelled. */
function Question({ contract }: { contract: Commission }) {
  const harmless = isLegacyLocal(contract);
  const deposit = fmtMoney(money261(contract.deposit));
  return (
    <Over label="确认撤约" close={on('keep-contract')}>
      <section class="sheet fw-help asks">
        <h2>{harmless ? '无损退回历史委托？' : '确定撤约？'}</h2>
        <p>{harmless ? `退还保证金 ${deposit}，不扣声望。` : `保证金 ${deposit} 不退，声望 −1。`}</p>
        <div class="btn-row">
          <Button onClick={on('keep-contract')}>保留委托</Button>
          <Button kind="primary" onClick={on('confirm-cancel', contract.id)}>
            确认撤约
          </Button>
        </div>
      </section>
    </Over>
  );
}
