import { afterEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../core/chance';
import type { GameState } from '../../record/state';
import type { Item } from '../item';
import { piece, play } from '../items.fixture';
import { scaledFine, sellCaptureRisk } from './capture';

afterEach(() => setRandom());

const RAID = { event: { name: '严打文物走私', desc: '', fx: {} } };
/** Ma San's friendship lowers the risk by 0.25. */
const SAFE = { contacts: { ma: { friend: 1 } } };

describe('a sale is seized', () => {
  it.each<[what: string, item: Partial<Item>, price: number, odds: number, save?: Partial<GameState>]>([
    ['a forgery', { forged: true }, 0, 0.18],
    ['a forgery for 10,000', { forged: true }, 10_000, 0.23],
    [
      'a dear forgery, however safe the player and whatever the week',
      { forged: true },
      40_000,
      0.24,
      { ...RAID, ...SAFE },
    ],
    ['goods of unclear origin', { risky: true }, 0, 0.08],
    ['dear goods of unclear origin', { risky: true }, 180_000, 0.14],
    ['the same that a rumour led to', { risky: true, riskAdd: 0.05 }, 180_000, 0.19],
    ['goods of unclear origin in a week of raids', { risky: true }, 0, 0.2, RAID],
    ['the same for who has friends', { risky: true }, 0, 0.02, SAFE],
    ['a known fake', { authentic: false }, 0, 0.06],
    ['a dear known fake', { authentic: false }, 240_000, 0.12],
    ['a known fake for who has friends', { authentic: false }, 240_000, 0.02, SAFE],
  ])('%s', (_, item, price, odds, save) => {
    play(save);
    setRandom(() => odds - 0.0001);
    expect(sellCaptureRisk(piece(item), price)?.fine).toBe(Math.max(500, price * 0.2));
    setRandom(() => odds + 0.0001);
    expect(sellCaptureRisk(piece(item), price)).toBeUndefined();
  });

  it('but never a clean genuine piece, nor a fake that nobody knows', () => {
    play();
    setRandom(() => 0);
    for (const item of [piece(), piece({ authentic: false, known: false }), null]) {
      expect(sellCaptureRisk(item, 100_000)).toBeUndefined();
    }
  });
});

it.each([
  ['a poor man pays the floor', 10_000, 1000, 500],
  ['never more than 15 % of what he owns', 100_000, 900_000, 15_000],
  ['a rich man half the price', 18_000_000, 900_000, 450_000],
  ['between them, the more he owns the more he pays', 6_000_000, 900_000, 270_000],
  ['who owns nothing pays by the price', -5000, 900_000, 180_000],
])('fines: %s', (_, cash, price, fine) => {
  play({ cash });
  expect(scaledFine(price)).toBe(fine);
});
