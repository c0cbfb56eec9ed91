// Which items the player may bring, and the cards made from them.

import { itemImg } from '../../../items/catalogue/picture';
import { dimStateObj } from '../../../items/condition';
import { DIMS, type Dimension } from '../../../items/dims.table';
import type { Item, Tone } from '../../../items/item';
import { busyItemIds, PLACES } from '../../../items/places';
import { game } from '../../../record/state';
import { twistOf } from '../hand/twists';
import type { DuelMatch } from '../match';
import { category, type DuelCard, rare, traitsOf } from './card';

/** Number of themes that the player sees before a match. */
export const DB_REVEAL_PREP = 3;

/** Items allowed in the casket: appraised, not locked, and not in use anywhere except on display. */
export function candidates(): Item[] {
  const save = game();
  const taken = new Set(busyItemIds(save, PLACES.display));
  return [...save.inv, ...save.gallery.items].filter((item) => {
    if (!item.id || !item.known || item.locked || taken.has(item.id)) return false;
    taken.add(item.id);
    return true;
  });
}

/** Makes an item's card from its true state, not from what it looks like. */
export function snapshot(item: Item): DuelCard {
  const tones = {} as Record<Dimension, Tone>;
  const ids = {} as Record<Dimension, string>;
  let flawless = true;
  for (const dim of DIMS) {
    const state = dimStateObj(dim, item.dims?.[dim]?.trueState);
    tones[dim] = state?.tone ?? 'mid';
    ids[dim] = state?.id ?? '';
    flawless &&= tones[dim] === 'good';
  }
  const real = item.authentic && !item.forged;
  const card: DuelCard = {
    id: item.id,
    name: item.name,
    cat: category(item),
    era: item.trueEra || item.era || '',
    real,
    value: real ? item.trueValue || 0 : 0,
    tones,
    ids,
    rare: rare(item),
    special: !!(item.relic || item.fromNight || item.type?.xs),
    tour: !!item.tourGilded,
    endorsed: !!item.endorsedBy,
    art: itemImg(item) || item.art || item.type?.art || '',
    traits: [],
    perfect: real && flawless,
  };
  card.traits = traitsOf(card);
  return card;
}

type CasketRule = readonly [kept: boolean, text: string, broken: string];

/** The four rules for a casket: whether each is kept, its label, and the message if it is broken. */
export function pickGuard(items: readonly Item[]): readonly CasketRule[] {
  const names = new Set(items.map(({ name }) => name)).size;
  const rares = items.filter(rare).length;
  const cats = new Set(items.map(category)).size;
  return [
    [items.length === 6, `六件 ${items.length}/6`, '需要选满六件藏品'],
    [names === items.length, '同名各一', '同名藏品最多一件'],
    [rares <= 2, `稀世 ${rares}/2`, '稀世珍宝最多两件'],
    [cats >= 3, `品类 ${cats}/3`, '宝匣至少覆盖三个品类'],
  ];
}

/** The message for the first rule that a casket breaks; empty if it is valid. */
export const deckValid = (items: readonly Item[]): string =>
  pickGuard(items).find(([kept]) => !kept)?.[2] ?? '';

const TIERS = [
  [85, '压题'],
  [70, '合题'],
  [55, '平题'],
  [-Infinity, '偏题'],
] as const;

/** The tone (colour) of each tier. */
export const TIER_TONE = { 压题: 'good', 合题: 'good', 平题: 'mid', 偏题: 'bad' } as const;

/** The tier of a total score. */
export const scoreTier = (total: number): (typeof TIERS)[number][1] =>
  (TIERS.find(([least]) => total >= least) ?? TIERS[3])[1];

/** Whether the player sees the exact scores of their own cards in this hand. */
export const canSeeScore = (match: (DuelMatch & { advisors?: string[] }) | null): boolean =>
  !!match && !twistOf(match.twist).scoreStep && !!match.advisors?.includes('expert');
