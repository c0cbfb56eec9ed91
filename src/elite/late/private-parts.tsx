// State and components shared by the pages of the private auction.

import { fmtPercent } from '../../core/figures';
import type { Item } from '../../items/item';
import { hideOverlay } from '../../page/overlay';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { game, perGame } from '../../record/state';
import type { OfferableItem, PrivEnd, Raise } from './private';
import { findPrivBuyer, PRIV_BUYER_TASTE, PRIV_BUYERS, type PrivBuyerRow } from './private.table';

/** UI state that isn't saved. */
export const room = perGame(
  (): {
    page: 'terms' | 'entry' | 'table' | 'end';
    /** Items that can be offered, as of when the player came in. */
    stock: OfferableItem[];
    /** The selected or offered item, and the id of the selected companion. */
    item: Item | null;
    comp: string | null;
    /** Raises still to be shown. The saved state already includes them. */
    raises: Raise[];
    said: string;
    end: PrivEnd | null;
  } => ({ page: 'entry', stock: [], item: null, comp: null, raises: [], said: '', end: null }),
);

/** Closes the overlay. A running auction waits until the end of its week. */
export function closeRoom(): void {
  room.raises = [];
  hideOverlay('consignOverlay');
  SFX.close();
  if (room.page === 'table') toast('座位给你留着，过了这周就散');
}

/** The leader and bid that the player has seen so far. */
export const standing = (): { lead: string | null; bid: number } => room.raises[0] ?? game().privAuction;

/** The buyers to show: the three seated ones, then the one without a seat. Before the auction all four. */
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

/** A card for each buyer: what the buyer values, and how well the item suits. */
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
