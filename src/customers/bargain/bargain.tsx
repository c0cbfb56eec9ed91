import { useLayoutEffect } from 'preact/hooks';
import { apprServices } from '../../appraisal/appr-services';
import { refreshReplicaVerdictV188 } from '../../appraisal/estimate';
import { fmtMoney } from '../../core/money';
import { addFullRep } from '../../items/price/standing';
import { invFull } from '../../items/room';
import { appConfirm } from '../../page/confirm';
import { draw } from '../../page/draw';
import { feedbackModal } from '../../page/feedback';
import { focusedElement, showOverlay } from '../../page/overlay';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { game, state } from '../../record/state';
import type { Customer } from '../customer';
import { afterDeal, deal, NO_ROOM, rejectCustomer } from '../deal/deal';
import { adaptPronouns } from '../pronouns';
import { playConditionMove, submitOffer } from './haggle';
import { NegoDialog, OfferPad } from './NegoDialog';
import { closeNegoModal, negoModalOpen } from './nego-modal';
import { offer, padKey } from './offer-entry';
import { visiblePrice } from './prices';
import { showActionReactionV191, showOfferReactionV193 } from './reactions';
import { customerInitNegoV183, customerRecordOutcomeV183, freshSession } from './session';
import { customerLineV183 } from './speech';
import type { Move } from './voices';

/** Connects the bargain to the counter's buttons and to the physical keyboard. */
export function connectBargaining(): void {
  apprServices.register({ openNegoModal, rejectCustomer, counterDrawn });
  document.addEventListener('keydown', shopPadKeydown);
}

/** Opens the bargain with the seller at the counter, or resumes it. */
function openNegoModal(): void {
  const { customer } = game();
  if (!customer) return;
  if (invFull()) {
    toast(NO_ROOM);
    return;
  }
  offer._offerFresh = true;
  offer.text = '';
  customerInitNegoV183(customer);
  refreshReplicaVerdictV188(customer);
  showOverlay('negoModal', () => <Bargain />, closeBargainDialog);
}

function Bargain() {
  const { customer } = game();
  useLayoutEffect(padSync);
  return (
    customer && <NegoDialog customer={customer} onMove={customerActionV183} onClose={closeBargainDialog} />
  );
}

/** Pre-renders the dialog while it is hidden. This doesn't start the bargain: that happens when the player opens it. */
export function prerenderBargain(): void {
  const customer = state?.customer;
  if (!customer || negoModalOpen()) return;
  const silent = { ...customer, negoV183: customer.negoV183 ?? freshSession(customer) };
  draw(
    'negoModal',
    <NegoDialog customer={silent} onMove={customerActionV183} onClose={closeBargainDialog} />,
  );
  padSync();
}

function closeBargainDialog(): void {
  closeNegoModal();
  padSync();
}

/** Redraws the number pad with the typed offer and the current cash. */
export const padSync = (): void =>
  draw(
    'offerPad',
    <OfferPad onKey={pressKey} onOffer={makeOffer} onAccept={acceptAsk} onReject={rejectCustomer} />,
  );

function pressKey(key: string): void {
  const refusal = padKey(key);
  if (refusal) toast(refusal);
  else SFX.click();
  padSync();
}

/** Makes the typed offer to the seller. */
export function makeOffer(): void {
  const { customer, cash } = game();
  const sum = Number(offer.text);
  if (!offer.text) toast('请输入整数报价。');
  else if (!customer || sum <= visiblePrice(customer) || sum > cash) customerSubmitV183(sum, false);
  else {
    // An offer above the price shown is probably a typo, and could cost a year's earnings.
    appConfirm(
      `客人只要 ${fmtMoney(visiblePrice(customer))}，你出 ${fmtMoney(sum)}。真按你出的给？`,
      () => game().customer === customer && customerSubmitV183(sum, false),
    );
  }
}

/** Accepts the seller's current price. */
export function acceptAsk(): void {
  const { customer } = game();
  if (customer) customerSubmitV183(Math.round(visiblePrice(customer)), true);
}

/** Plays a condition move on the seller at the counter. */
export function customerActionV183(move: Move): void {
  const { customer } = game();
  const outcome = customer && playConditionMove(customer, move);
  if (!outcome) return;
  if (outcome.end === 'refused') toast(outcome.why);
  else if (outcome.end === 'left') customerLeaveV183(customer, outcome.why);
  else if (outcome.end === 'open') {
    customerRefreshV183(true);
    showActionReactionV191(customer, move, outcome.before);
  }
}

/** Makes the seller at the counter an offer; `direct` if the player accepts the current price. */
export function customerSubmitV183(price: number, direct: boolean): void {
  const { customer } = game();
  if (!customer) return;
  const outcome = submitOffer(customer, price, direct);
  if (outcome.end === 'refused') {
    toast(outcome.why);
    return;
  }
  SFX.negotiate();
  if (outcome.end === 'left') customerLeaveV183(customer, outcome.why);
  else if (outcome.end === 'open') {
    customerRefreshV183(true);
    showOfferReactionV193(customer, price, outcome.extreme, outcome.before);
  } else {
    deal(price);
    if (!outcome.fate) return;
    addFullRep(game(), 3);
    pushLog('奇遇', '道人的缘法：声望 +3。');
    customerRefreshV183(false);
  }
}

/** The seller leaves, and the next one comes to the counter. */
export function customerLeaveV183(customer: Customer, reason: string): void {
  const session = customerInitNegoV183(customer);
  session.ended = true;
  const line = customerLineV183(customer, session, 'leave');
  customerRecordOutcomeV183(customer, false);
  pushLog('收购', line);
  closeNegoModal();
  afterDeal();
  feedbackModal(
    '💬 商谈结束',
    <>
      <p>{line}</p>
      <p class="tip">{adaptPronouns(customer, reason)}</p>
    </>,
    '知道了',
  );
}

/**
 * Redraws and saves after a step of the bargain. `clearOffer` clears the typed offer, which would look like a new one.
 */
function customerRefreshV183(clearOffer: boolean): void {
  if (clearOffer) offer.text = '';
  settled();
}

/** The counter was redrawn, so the next digit typed starts a new offer. */
function counterDrawn(): void {
  offer._offerFresh = true;
  padSync();
}

/** Passes key presses to the number pad, unless the focus is in another dialog or in a text field. */
function shopPadKeydown(event: KeyboardEvent): void {
  if (!state || !negoModalOpen() || event.ctrlKey || event.metaKey || event.altKey) return;
  const focused = focusedElement();
  const elsewhere = focused?.closest('.veil, input, textarea, select');
  if (elsewhere && elsewhere.id !== 'negoModal') return;
  if (event.key === 'Enter') {
    // Enter presses the focused button.
    if (focused?.matches('button')) return;
    makeOffer();
  } else {
    const key = { Backspace: '⌫', Delete: '清空' }[event.key] ?? event.key;
    if (!/^(\d|⌫|清空)$/.test(key)) return;
    pressKey(key);
  }
  event.preventDefault();
}
