import { perGame } from '../../record/state';

export const OFFER_MAX = 1_000_000_000_000;
const DIGITS = String(OFFER_MAX).length;

/** The offer being typed. */
export const offer = perGame(() => ({
  /** Digits without leading zeros; may be empty. */
  text: '',
  /** The next digit starts a new offer instead of extending the current one. */
  _offerFresh: true,
}));

const ZEROS: Readonly<Record<string, string>> = { 千: '000', 万: '0000' };

function enter(text: string): undefined {
  offer.text = text;
  offer._offerFresh = false;
}

/** Handles a number pad key: a digit, "千", "万", "⌫" or "清空". Returns an error message if the key was refused. */
export function padKey(key: string): string | undefined {
  if (key === '清空') return enter('');
  if (key === '⌫') return enter(offer.text.slice(0, -1));
  const start = offer._offerFresh || offer.text === '0' ? '' : offer.text;
  const zeros = ZEROS[key];
  const next = zeros ? (start || '1') + zeros : start + key;
  if (zeros && next.length >= DIGITS) return `再加${key}位位数太长了`;
  if (next.length > DIGITS) return '报价位数太多了';
  if (Number(next) > OFFER_MAX) return '报价不能超过万亿';
  enter(next);
}
