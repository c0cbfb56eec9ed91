// Building blocks for the choices of special guests.
import { fmtMoney, pay } from '../../../core/money';
import { spCash } from '../../../items/event-choice';
import type { GameState } from '../../../record/state';
import { spAppreciate, spDonateMuseum, spRep } from '../../guest-rewards';
import type { GuestChoice } from '../../special-guests.table';
import { gainRandomItem, named } from '../incidents/outcomes';

type Outcome = GuestChoice['apply'];

/** Raises the value of the bought item; the text comes from `spAppreciate`. */
export const value =
  (mul: number): Outcome =>
  (_save, ctx) =>
    spAppreciate(ctx, mul);

/** An outcome that is only a text. */
export const tell =
  (text: string): Outcome =>
  () =>
    text;

/** Adds the sum that the text names to the cash. Returns a correction if there was too little to pay. */
function applyCashChange(save: GameState, sum: number): string {
  const before = save.cash;
  spCash(save, sum);
  const paid = before - save.cash;
  if (sum >= 0 || paid >= -sum) return '';
  return paid > 0 ? `（柜上只有${fmtMoney(paid)}，你全拿了出来。）` : '（柜上一分也没有，这笔人情先欠着。）';
}

/** Changes reputation, optionally also cash and a story flag. The text ends with "声望+N". */
export const rep =
  (n: number, text: string, { cash = 0, mark = '' } = {}): Outcome =>
  (save) => {
    const short = applyCashChange(save, cash);
    if (mark) save.storyFlags[mark] = 1;
    spRep(save, n);
    return text + short;
  };

/** Raises the value of a genuine item. A fake costs reputation, named as "声望-N", or a share of the cash. */
export const genuine =
  (mul: number, fake: { rep: number } | { share: number }, text: string): Outcome =>
  (save, ctx) => {
    if (ctx.item?.authentic) return spAppreciate(ctx, mul);
    if ('share' in fake) return text + loseShare(save, fake.share, '。');
    spRep(save, -fake.rep);
    return text;
  };

/** Donates the item to the museum. */
export const gift: Outcome = (_save, ctx) => spDonateMuseum(ctx);

/** Raises the value of a genuine pendant; a fake costs money and reputation, which the text names last. */
export const pendant =
  (text: string): Outcome =>
  (save, ctx) => {
    if (ctx.item?.authentic) return spAppreciate(ctx, 1.2);
    const lost = loseShare(save, 0.02, '，');
    spRep(save, -2);
    return text.replace('声望', `${lost}声望`);
  };

/** Charges money for a random item, {件} in the text. The brush pot traded in exists only in the text. */
export const tradeIn =
  (text: string): Outcome =>
  (save) => {
    const short = applyCashChange(save, -800);
    const item = gainRandomItem(save, { buy: 800, valueScale: 0.6, genuine: 0.6 });
    return text.replace('{件}', named(item)) + short;
  };

/** Donates incense money, for reputation and a random item, {件} in the text. */
export const incense =
  (text: string): Outcome =>
  (save) => {
    const short = applyCashChange(save, -1000);
    const item = gainRandomItem(save, { buy: 0, valueScale: 0.5, genuine: 0.5 });
    spRep(save, 3);
    return text.replace('{件}', named(item)) + short;
  };

/** Takes a share of the cash and returns a text with the amount. */
function loseShare(save: GameState, share: number, end: string): string {
  const lost = pay(save, Math.round(save.cash * share));
  return lost > 0 ? `这一回赔了${fmtMoney(lost)}${end}` : '';
}
