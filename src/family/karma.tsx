import { randInt } from '../core/chance';
import { fmtMoney } from '../core/money';
import { netWorth } from '../items/price/net-worth';
import { addRep } from '../items/price/reputation';
import { isRealWorld, rwG } from '../money/realworld';
import { feedbackModal } from '../page/feedback';
import { RichText } from '../page/parts';
import { SFX } from '../page/sounds/sfx';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { game } from '../record/state';

/** Net worth from which donations are expected, in the regular economy. */
export const CHARITY_WATCH_WORTH = 1_000_000;
/** Weeks without a donation before penalties start. */
export const CHARITY_GRACE_WEEKS = 26;
/** Weeks between two losses of reputation. */
export const KARMA_STRIKE_EVERY = 4;

/** Net worth from which donations are expected, in the current economy. */
export const charityMinNetWorth = (): number => rwG('charityWatch', CHARITY_WATCH_WORTH);

/** The weeks since the last donation, or since the player became rich without one. */
export function charityIdleDays(): number {
  const { day, lastCharityDay, charityWatchFrom } = game();
  const from = Math.max(lastCharityDay || 0, charityWatchFrom || 0);
  return from ? Math.max(0, day - from) : 0;
}

/** Called after a donation: restarts the grace period and ends the penalty. */
export function startCharityWatch(): void {
  const record = game();
  record.lastCharityDay = record.day;
  record.charityWatchFrom = record.day;
  endKarmaPenalty();
}

function endKarmaPenalty(): void {
  Object.assign(game(), { karmaPenaltyActive: false, lastKarmaStrikeWeek: 0 });
}

/** Called each week: a rich player who hasn't donated for half a year loses reputation every month. */
export function maybeKarmaStrike(): void {
  const record = game();
  if (record.ending) return;
  if (netWorth(record) < charityMinNetWorth()) {
    endKarmaPenalty();
    return;
  }
  record.charityWatchFrom ||= record.day;
  if (charityIdleDays() < CHARITY_GRACE_WEEKS) endKarmaPenalty();
  else if (!record.karmaPenaltyActive) {
    record.karmaPenaltyActive = true;
    record.lastKarmaStrikeWeek = record.day;
  } else if (record.day - (record.lastKarmaStrikeWeek ?? 0) >= KARMA_STRIKE_EVERY) strike();
}

function strike(): void {
  const record = game();
  const loss = randInt(1, 9);
  addRep(record, -loss);
  record.lastKarmaStrikeWeek = record.day;
  SFX.fail();
  pushLog('报应', `富而不仁：半年未行善，本月声望 −${loss}。`);
  feedbackModal(
    '⚠ 富而不仁的代价',
    <RichText
      text={
        `你身价已逾${isRealWorld() ? ` ${fmtMoney(charityMinNetWorth())}` : '百万'}，却整整 **${CHARITY_GRACE_WEEKS}** 周未行善。\n` +
        `本月因吝啬再损 **${loss}** 点声望。\n\n` +
        '到「家族 → 慈善」捐一笔，惩罚即刻消失，半年计时重新计算。'
      }
    />,
    '知道了',
  );
  settled();
}
