// The outcomes that a guest's choices are made of, so that a row of the table reads like a list.
import { fmtMoney, pay } from '../../../core/money';
import { spCash } from '../../../items/event-choice';
import type { GameState } from '../../../record/state';
import { spAppreciate, spDonateMuseum, spRep } from '../../guest-rewards';
import type { GuestChoice } from '../../special-guests.table';
import { gainRandomItem, named } from '../incidents/outcomes';

type Outcome = GuestChoice['apply'];

/** The bought object is worth more; the game tells it. */
export const value =
  (mul: number): Outcome =>
  (_save, ctx) =>
    spAppreciate(ctx, mul);

/** Only a text. */
export const tell =
  (text: string): Outcome =>
  () =>
    text;

/** Moves the cash that the text names. Answers a correction where there was less. */
function applyCashChange(save: GameState, sum: number): string {
  const before = save.cash;
  spCash(save, sum);
  const paid = before - save.cash;
  if (sum >= 0 || paid >= -sum) return '';
  return paid > 0 ? `（柜上只有${fmtMoney(paid)}，你全拿了出来。）` : '（柜上一分也没有，这笔人情先欠着。）';
}

/** Reputation, and perhaps a sum and a mark in the story. The text names it as "声望+N". */
export const rep =
  (n: number, text: string, { cash = 0, mark = '' } = {}): Outcome =>
  (save) => {
    const short = applyCashChange(save, cash);
    if (mark) save.storyFlags[mark] = 1;
    spRep(save, n);
    return text + short;
  };

/** A genuine object is worth more. A fake costs reputation, named as "声望-N", or a share of the cash. */
export const genuine =
  (mul: number, fake: { rep: number } | { share: number }, text: string): Outcome =>
  (save, ctx) => {
    if (ctx.item?.authentic) return spAppreciate(ctx, mul);
    if ('share' in fake) return text + loseShare(save, fake.share, '。');
    spRep(save, -fake.rep);
    return text;
  };

/** The object goes to the museum; the game tells it. */
export const gift: Outcome = (_save, ctx) => spDonateMuseum(ctx);

/** A genuine pendant is worth more; a copy costs money and a name, which the text names last. */
export const pendant =
  (text: string): Outcome =>
  (save, ctx) => {
    if (ctx.item?.authentic) return spAppreciate(ctx, 1.2);
    const lost = loseShare(save, 0.02, '，');
    spRep(save, -2);
    return text.replace('声望', `${lost}声望`);
  };

/** An old brush pot changes hands for money and something else, {件} in the text. */
export const tradeIn =
  (text: string): Outcome =>
  (save) => {
    const short = applyCashChange(save, -800);
    const item = gainRandomItem(save, { buy: 800, valueScale: 0.6, genuine: 0.6 });
    return text.replace('{件}', named(item)) + short;
  };

/** Incense money, and an old thing in return, {件} in the text. */
export const incense =
  (text: string): Outcome =>
  (save) => {
    const short = applyCashChange(save, -1000);
    const item = gainRandomItem(save, { buy: 0, valueScale: 0.5, genuine: 0.5 });
    spRep(save, 3);
    return text.replace('{件}', named(item)) + short;
  };

/** Takes a share of the cash and says how much that was. */
function loseShare(save: GameState, share: number, end: string): string {
  const lost = pay(save, Math.round(save.cash * share));
  return lost > 0 ? `这一回赔了${fmtMoney(lost)}${end}` : '';
}
