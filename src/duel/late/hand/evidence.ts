import { DIMS, type Dimension } from '../../../items/dims.table';
import { type DuelCard, unreadable } from '../casket/card';
import { type DuelMatch, reveal, sealed, spendIntel } from '../match';
import { eraCut, eraThemeCut, score, theme } from './score';
import { twistOf } from './twists';

/** Whether the hand's twist forbids this kind of evidence. */
export const isEvidenceForbidden = (r: DuelMatch, kind: string): boolean =>
  twistOf(r.twist).closes === (kind === 'reveal' ? 'reveal' : 'read');

/** Whether evidence can be taken in this hand: once, in its second stage. */
export const canTakeEvidence = (r: DuelMatch): boolean => r.phase === 'bet' && r.stage === 1 && !r.evidence;

/** Takes the player's evidence: "reveal" an own dimension, "read" one of the opponent's, or a "full" appraisal. */
export function evidence(r: DuelMatch, kind: string, dim?: string): boolean {
  if (!canTakeEvidence(r) || isEvidenceForbidden(r, kind)) return false;
  const his = sealed(r, 1);
  if (kind === 'full') {
    if (r.sunUsed || !spendIntel(r, 0)) return false;
    appraiseWhole(r, his);
    r.sunUsed = true;
    r.inspected = 'full';
  } else {
    if (!isDimension(dim)) return false;
    if (kind === 'reveal') {
      if (unreadable(sealed(r, 0), dim)) return false;
      reveal(r, 0, dim);
    } else if (kind === 'read') {
      if (unreadable(his, dim) || !spendIntel(r, 0)) return false;
      r.private[0][dim] = his.tones[dim];
      r.privateId[0][dim] = his.ids[dim];
      r.inspected = dim;
    } else return false;
  }
  r.evidence = true;
  return true;
}

const isDimension = (dim: string | undefined): dim is Dimension => DIMS.includes(dim as Dimension);

function appraiseWhole(r: DuelMatch, card: DuelCard): void {
  const here = theme(r);
  const full = score(card, here);
  r.private[0] = { ...card.tones, real: card.real, full };
  r.privateId[0] = { ...card.ids, real: card.real };
  if (!unreadable(card, '年代')) return;
  r.private[0].年代 = 'unknown';
  delete r.privateId[0].年代;
  if (!card.real) return;
  const quality = eraCut(card);
  const points = eraThemeCut(card, here);
  full.quality -= quality;
  full.theme -= points;
  full.total -= quality + points;
}
