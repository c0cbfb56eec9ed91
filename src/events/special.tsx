import { attempt } from '../core/attempt';
import { itemImg } from '../items/catalogue/picture';
import { applyEventChoice, eventChoice } from '../items/event-choice';
import type { Item } from '../items/item';
import { plainText, RichText } from '../page/parts';
import { game, state } from '../record/state';
import { spFixResultText } from './guest-rewards';
import { SPECIAL_CUSTOMERS, type SpecialGuest } from './special-guests.table';
import { endEvent, showScene } from './weekly-event';

/** The guest whose story is pending, with the bought item. Drops the pending entry if the guest has no story. */
function waiting(): { sp: SpecialGuest; item: Item | null } | null {
  const pending = state?.pendingSpecialEvent;
  if (!state || !pending) return null;
  const sp = SPECIAL_CUSTOMERS.find(({ id }) => id === pending.spId);
  if (sp?.event) return { sp, item: state.inv.find(({ id }) => id === pending.itemId) ?? null };
  // Until the guests are loaded, a saved story waits. `sp_starter`, the guest of the first weeks, has none.
  if (SPECIAL_CUSTOMERS.length || pending.spId === 'sp_starter') state.pendingSpecialEvent = null;
  return null;
}

const headingOf = ({ name }: SpecialGuest): string => `${name} · 奇遇`;

/** Shows the pending story of a special guest. */
export function showSpecialEvent(): void {
  const pending = waiting();
  if (!pending?.sp.event) return;
  const { sp, item } = pending;
  showScene(
    {
      sign: '🎴',
      title: headingOf(sp),
      desc: pending.sp.event.story,
      view: sp.avatar,
      guest: true,
      ware: itemImg(item) || undefined,
      choices: pending.sp.event.choices.map(({ label }) => ({ text: label })),
    },
    resolveSpecialEvent,
  );
}

/** Answers the guest's story with its i-th choice. */
export function resolveSpecialEvent(i: number): void {
  const pending = waiting();
  const choice = pending?.sp.event?.choices[i];
  if (!pending || !choice) return;
  eventChoice.SP_LAST_DRAW = null;
  eventChoice.SP_REP_DELTA = null;
  const text = attempt('奇遇', () => applyEventChoice(() => choice.apply(game(), pending))) ?? '';
  const told = spFixResultText(text);
  endEvent('pendingSpecialEvent', {
    heading: `🎴 ${headingOf(pending.sp)}`,
    log: plainText(told),
    body: <RichText text={told || '你斟酌片刻，局面暂时无波。'} />,
  });
}
