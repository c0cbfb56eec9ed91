import { clamp } from '../../core/chance';
import { pruneCollection } from '../collection';
import { buy, cashGate, gate, offers, rollStone, tierOf } from './buy/offers';
import { craft, craftAdjustedValue, dimFullGrace, isGlass, jadeDimLuck } from './carve/craft';
import { cut, probabilities, recut } from './cut/cut';
import { applyMultiPick, multiCut } from './cut/fifty';
import { realRecutAllowed260, recutFreeAfter, recutLeft, revive } from './cut/revive';
import { random } from './draw';
import { feed, feedPlan } from './nourish/feed';
import { autofeed, moneyCost, nourish } from './nourish/nourish';
import { roughPrice, sell } from './sell';
import { heldCount, luckOf, stone, total } from './stone';
import {
  adLeft,
  grantAuto260,
  isAdUnlocked,
  isMulticutFree,
  multicutFreeAfter,
  multicutLeft,
  unlockAd,
  unlockMulticut,
} from './videos';

/**
 * The stone workshop's rules, independent of the UI. Each takes the workshop's record; if something isn't allowed, it
 * throws a `Refusal` with a message for the player before anything has changed.
 */
export const RUVE_ENGINE = {
  stone,
  total,
  random,
  clamp,
  luckOf,
  rollStone,
  offers,
  cashGate,
  gate,
  tierOf,
  heldCount,
  buy,

  moneyCost,
  nourish,
  autofeed,
  feedPlan,
  feed,

  probabilities,
  cut,
  recut,
  revive,
  recutFreeAfter,
  recutLeft,
  realRecutAllowed260,
  jadeDimLuck,
  dimFullGrace,
  isGlass,

  roughPrice,
  sell,
  craft,
  craftAdjustedValue,
  pruneCollection,

  adLeft,
  isAdUnlocked,
  unlockAd,
  grantAuto260,
  multicutFreeAfter,
  multicutLeft,
  isMulticutFree,
  unlockMulticut,
  multiCut,
  applyMultiPick,
};
