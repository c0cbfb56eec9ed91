import { ITEM_DB } from '../../../items/catalogue/catalogue.table';
import { DIM_STATES, DIMS, type Dimension } from '../../../items/dims.table';
import type { ItemTemplate, Tone } from '../../../items/item';
import { rw257Price } from '../../../money/realworld';
import { type DuelCard, traitsOf } from '../casket/card';
import { drawn, rng, type Seeded, shuffled, toSeed } from '../draw';
import { YI } from '../stakes.table';
import { CAT_DIM_PRIO } from './eye-order.table';
import { dimPoints, score } from './score';
import { type DuelTheme, THEMES } from './themes.table';

/** Decks by table: target score, share of fakes, typical value. */
const DECKS = [
  { target: 60, fake: 0.12, value: YI },
  { target: 68, fake: 0.09, value: 3 * YI },
  { target: 76, fake: 0.06, value: 10 * YI },
  { target: 84, fake: 0.035, value: 30 * YI },
] as const;

const TONES: readonly Tone[] = ['bad', 'mid', 'good'];

const byDim = <T>(of: (dim: Dimension) => T): Record<Dimension, T> =>
  Object.fromEntries(DIMS.map((dim) => [dim, of(dim)])) as Record<Dimension, T>;

/** Six cards for one side: five that fit a theme, one that fits none. The same seed gives the same six. */
export function makeDeck(seed: number, table: number, themes?: readonly number[]): DuelCard[] {
  // The order of random draws matters: one more or less anywhere changes every card after it.
  const holder = { seed: toSeed(seed) };
  const level = Math.min(3, Math.max(0, Math.floor(Number(table)) || 0));
  const { target, fake, value } = DECKS[level] as (typeof DECKS)[number];
  const spread = shuffled([-9, -4, 0, 3, 7], holder);
  const left = ITEM_DB.filter((row) => !row.xs && row.art && row.era.length && row.cat !== '稀世珍宝');

  return Array.from({ length: 6 }, (_, place) => {
    let theme: DuelTheme | undefined;
    if (place < 5) {
      const given = place < 3 ? themes?.[place] : undefined;
      theme = given === undefined ? drawn(THEMES, holder) : THEMES[given];
    }
    const fitting = theme?.cats ? left.filter(({ cat }) => theme?.cats?.includes(cat)) : left;
    const template = drawn(fitting.length ? fitting : left, holder);
    left.splice(left.indexOf(template), 1);
    const worth = rw257Price(Math.round(value * (0.35 + rng(holder) * 1.8)));
    const real = rng(holder) >= fake;
    const era = pickEra(template, theme, holder);
    const special = rng(holder) < 0.35 + 0.1 * level;
    const tour = rng(holder) < 0.25 + 0.1 * level;
    const endorsed = rng(holder) < 0.35 + 0.1 * level;
    const card: DuelCard = {
      id: `db-npc-${seed}-${place}`,
      name: template.name,
      cat: template.cat,
      era,
      real,
      value: worth,
      tones: byDim(() => 'bad'),
      ids: byDim(() => ''),
      rare: false,
      special,
      tour,
      endorsed,
      art: template.art as string,
      traits: [],
    };
    card.traits = traitsOf(card);
    const aim =
      place < 5 ? target + (spread[place] as number) + Math.round(rng(holder) * 4 - 2) : 23 + 3 * level;
    tune(card, theme, aim, dimsByCat(template.cat, theme, holder));
    return fillToneIds(card, holder);
  });
}

/** A random era of the item. If the theme asks for eras: one that fits it, or else the theme's first. */
function pickEra({ era }: ItemTemplate, theme: DuelTheme | undefined, holder: Seeded): string {
  const old = era.filter((name) => name !== '现代');
  if (!theme?.era) return old.length ? drawn(old, holder) : '清';
  const fitting = old.filter((name) => theme.era?.some((word) => name.includes(word)));
  return fitting.length ? drawn(fitting, holder) : (theme.era[0] as string);
}

/** Order in which `tune` tries a card's dimensions: the theme's first, then those that matter for the category. */
function dimsByCat(cat: string, theme: DuelTheme | undefined, holder: Seeded): Dimension[] {
  const row = CAT_DIM_PRIO[cat];
  if (!row) return shuffled(DIMS, holder);
  const first = theme?.dims ?? [];
  const rest = row.filter((dim) => !first.includes(dim));
  const main = shuffled(rest.slice(0, 4), holder);
  return [...first, ...main.slice(0, 3), ...shuffled([...main.slice(3), ...rest.slice(4)], holder)];
}

/** Changes a card's tones until its score is as near to `aim` as possible. A fake is treated as genuine. */
function tune(card: DuelCard, theme: DuelTheme | undefined, aim: number, order: readonly Dimension[]): void {
  const { tones } = card;
  let { total } = score({ ...card, real: true }, theme);
  for (let pass = 0; pass < 16; pass++) {
    let best = Math.abs(aim - total);
    let change: [Dimension, Tone] | undefined;
    for (const dim of order) {
      const others = total - dimPoints(dim, tones[dim], theme);
      for (const tone of TONES) {
        const distance = Math.abs(aim - others - dimPoints(dim, tone, theme));
        if (distance < best) {
          best = distance;
          change = [dim, tone];
        }
      }
    }
    if (!change) return;
    const [dim, tone] = change;
    total += dimPoints(dim, tone, theme) - dimPoints(dim, tones[dim], theme);
    tones[dim] = tone;
  }
}

function fillToneIds(card: DuelCard, holder: Seeded): DuelCard {
  for (const dim of DIMS) {
    const states = DIM_STATES[dim].filter(({ tone }) => tone === card.tones[dim]);
    card.ids[dim] = states.length ? drawn(states, holder).id : '';
  }
  return card;
}
