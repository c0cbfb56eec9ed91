import { attempt } from '../../core/attempt';
import { fmtMoney } from '../../core/money';
import { afterFrame } from '../../core/quiet';
import { maybeTriggerEvent } from '../../events/incidents';
import { itemCardProps } from '../../items/face';
import { invFull } from '../../items/room';
import { shakeApp, vibe } from '../../page/effects/feel';
import { FX } from '../../page/effects/fx';
import { feedbackModal } from '../../page/feedback';
import { RichText } from '../../page/parts';
import { dealFigures, ResultCard } from '../../page/ResultCard';
import { scrollContentTop } from '../../page/scroll';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { changed } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { progressChecks } from '../../record/progress';
import { save } from '../../record/save';
import { game } from '../../record/state';
import { genCustomer } from '../arrive/arrival';
import { closeNegoModal } from '../bargain/nego-modal';
import { customerRecordOutcomeV183 } from '../bargain/session';
import type { Customer } from '../customer';
import { possessiveName } from '../pronouns';
import type { DealTier } from './deal-tiers.table';
import { bookPurchase } from './purchase';
import { resolvePurchaseClue, resolveTrapClue } from './rumor-payoff';

export const NO_ROOM = '仓库满了，先出货腾地方，或去经营页扩容库房';

/** Buys the item of the seller at the counter. The next seller comes in behind the result dialog. */
export function deal(price: number): void {
  const record = game();
  const { customer } = record;
  if (!customer || customer.negoV183?.ended) return;
  if (!Number.isSafeInteger(price) || price <= 0 || price > record.cash) return;
  if (invFull()) {
    toast(NO_ROOM);
    return;
  }
  closeNegoModal();
  customer.lastPaidV183 = price;
  customerRecordOutcomeV183(customer, true);
  const bought = bookPurchase(customer, price);
  const { item, estimate, grade } = bought;
  if (customer.scammer && !item.authentic) record.stats.hazeLoss += Math.max(0, price - estimate);
  const worth = `（市价约${fmtMoney(item.trueValue)}）。${item.authentic ? '' : '⚠赝品'}`;
  pushLog('收购', `花${fmtMoney(price)}从${customer.name}收下「${item.name}」：${grade.tier}${worth}`);
  bringNextSeller();
  const clue = resolvePurchaseClue(customer);
  progressChecks();
  progressChecks('milestones');
  // Starts the effects once the dialog is visible.
  afterFrame(() => attempt('成交反馈', () => celebrate(grade)));
  feedbackModal('成交结果', <Bought {...bought} price={price} customer={customer} clue={clue} />, '收下了');

  // The special guest's event and random events wait until the dialog is closed.
  const { special, specialId } = customer;
  if (special && specialId) {
    record.metSpecial[specialId] = true;
    record.pendingSpecialEvent = { spId: specialId, itemId: item.id, itemName: item.name };
  }
  attempt('突发', maybeTriggerEvent);
  // Shows the dialog first; the counter and the cash display are redrawn afterwards.
  setTimeout(showCounter);
}

function celebrate({ tierCls }: DealTier): void {
  if (tierCls === 'up') {
    SFX.success();
    FX.gold(34);
    vibe(30);
  } else if (tierCls === 'down') {
    SFX.fail();
    shakeApp();
    vibe(60);
  } else SFX.coin();
}

interface BoughtProps extends ReturnType<typeof bookPurchase> {
  price: number;
  customer: Customer;
  /** Story of the resolved clue about this seller. */
  clue: string | null;
}

function Bought({ item, estimate, grade, price, customer, clue }: BoughtProps) {
  const gain = estimate - price;
  const worth = item.authentic ? '真品·估值' : '赝品·估值';
  return (
    <>
      <ResultCard
        {...itemCardProps(item)}
        seal={grade.sealText}
        sealCls={grade.tierCls}
        rows={dealFigures({ 成交价: price, [worth]: estimate }, gain, '预计赚', '预计亏')}
        barPct={(price / Math.max(estimate, 1)) * 100}
        barDown={gain < 0}
        note={
          <>
            <span class="dim">
              {customer.name}（{customer.arch}）
            </span>
            <br />
            {grade.tierSub}
          </>
        }
      />
      {clue && (
        <p class="clue-paid">
          <RichText text={clue} />
        </p>
      )}
    </>
  );
}

/** Sends the seller at the counter away. If that exposes a swindler, the player is told. */
export function rejectCustomer(): void {
  const { customer } = game();
  if (!customer) return;
  closeNegoModal();
  pushLog('收购', `婉拒了${possessiveName(customer.name)}「${customer.item.type.name}」。`);
  resolveTrapClue(customer);
  afterDeal();
  SFX.leave();
}

/** Ends a visit, whatever its outcome, and brings in the next seller. */
export function afterDeal(): void {
  bringNextSeller();
  showCounter();
}

function bringNextSeller(): void {
  const record = game();
  const { customer } = record;
  if (customer) customerRecordOutcomeV183(customer, false);
  if (!customer?._mgrHeld) record.dayCustomers++;
  record.customer = record.custHold.shift() ?? null;
  if (!record.customer) genCustomer();
  save();
}

/** Redraws the counter. The screens that list the stock are redrawn when they are shown. */
function showCounter(): void {
  changed();
  scrollContentTop();
}
