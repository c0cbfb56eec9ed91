// What the rooms of the private auction share.

import { fmtPercent } from '../../core/figures';
import type { Item } from '../../items/item';
import { hideOverlay } from '../../page/overlay';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { game, perGame } from '../../record/state';
import type { OfferableItem, PrivEnd, Raise } from './private';
import { findPrivBuyer, PRIV_BUYER_TASTE, PRIV_BUYERS, type PrivBuyerRow } from './private.table';

/** What the room shows besides the record. */
export const room = perGame(
  (): {
    page: 'terms' | 'entry' | 'table' | 'end';
    /** What may be offered, as it was when the player came in. */
    stock: OfferableItem[];
    /** The piece under the lamp, and who will come along. */
    item: Item | null;
    comp: string | null;
    /** The raises still to be seen; the record is ahead of them. */
    raises: Raise[];
    said: string;
    end: PrivEnd | null;
  } => ({ page: 'entry', stock: [], item: null, comp: null, raises: [], said: '', end: null }),
);

/** Puts the room away. An auction that is running waits until its week is over. */
export function closeRoom(): void {
  room.raises = [];
  hideOverlay('consignOverlay');
  SFX.close();
  if (room.page === 'table') toast('座位给你留着，过了这周就散');
}

/** Who leads now, as far as the player has seen it. */
export const standing = (): { lead: string | null; bid: number } => room.raises[0] ?? game().privAuction;

/** Three round the table and one who got no chair; before the doors close all four are waiting. */
export function seats(): { row: PrivBuyerRow; score?: number; out: boolean }[] {
  const { buyers } = game().privAuction;
  if (room.page === 'terms' || room.page === 'entry') return PRIV_BUYERS.map((row) => ({ row, out: false }));
  const seated = buyers.flatMap(({ id, score, out }) => {
    const row = findPrivBuyer(id);
    return row ? [{ row, score, out }] : [];
  });
  const missing = PRIV_BUYERS.filter(({ id }) => !buyers.some((buyer) => buyer.id === id));
  return [...seated, ...missing.map((row) => ({ row, out: true }))];
}

/** The cards before the buyers: what each looks at, and how well the piece suits him. */
export const PlaceCards = () => (
  <div class="place-cards">
    {seats().map(({ row, score, out }) => (
      <div
        key={row.id}
        class={`place-card${row.id === standing().lead && score !== undefined ? ' leads' : ''}${out ? ' gone' : ''}`}
      >
        <b>{row.name}</b>
        <span>{PRIV_BUYER_TASTE[row.id]?.tag}</span>
        {score !== undefined && (
          <>
            <u class={score >= 0.75 ? 'suits' : score >= 0.5 ? '' : 'poor'}>
              <i style={{ width: fmtPercent(score) }} />
            </u>
            <em>{out ? '走了' : `合意 ${fmtPercent(score)}`}</em>
          </>
        )}
        {score === undefined && out && <em>没有入座</em>}
      </div>
    ))}
  </div>
);
