import { DIMS } from '../../../items/dims.table';
import type { Item } from '../../../items/item';
import { untilChanged } from '../../../record/until-changed';
import { ruleTheme, score } from '../hand/score';
import { THEMES } from '../hand/themes.table';
import { heirloomOf } from '../rivals/heirlooms';
import { themesNow } from '../rivals/seating';
import { category, type DuelCard, rare } from './card';
import { candidates, DB_REVEAL_PREP, deckValid, scoreTier, snapshot } from './pieces';

export const ALL_CATS = '全部';
export const RARE_CATS = '💎 稀世';

/** Cached results, dropped whenever the record changes. */
const known = untilChanged(() => ({
  cards: new Map<Item, DuelCard>(),
  tables: new Map<string, PickerTable>(),
  pieces: null as Item[] | null,
  best: null as ReturnType<typeof bestCasket> | null,
}));

/** The card of an item, cached. */
export function cardOf(item: Item): DuelCard {
  const { cards } = known();
  const card = cards.get(item) ?? snapshot(item);
  cards.set(item, card);
  return card;
}

const pieces = (): readonly Item[] => {
  const memory = known();
  memory.pieces ??= candidates();
  return memory.pieces;
};

/** A card's total score under each of these themes. */
const totals = (card: DuelCard, themes: readonly number[]): number[] =>
  themes.map((id) => score(card, ruleTheme(id)).total);

const bestTotal = (card: DuelCard, themes: readonly number[]): number =>
  card.real ? Math.max(0, ...totals(card, themes)) : 0;

const greens = (card: DuelCard): number => DIMS.filter((dim) => card.tones[dim] === 'good').length;

/** Keeps the most valuable item of each name; the score, then the number of good dimensions break ties. */
export function bestByName(
  items: readonly Item[],
  themes: readonly number[],
): { items: Item[]; hidden: number } {
  const told = themes.slice(0, DB_REVEAL_PREP);
  const winners = new Map<string, Item>();
  for (const item of items) {
    const other = winners.get(item.name);
    if (!other) {
      winners.set(item.name, item);
      continue;
    }
    const lead =
      (item.trueValue || 0) - (other.trueValue || 0) ||
      bestTotal(cardOf(item), told) - bestTotal(cardOf(other), told) ||
      greens(cardOf(item)) - greens(cardOf(other));
    if (lead > 0) winners.set(item.name, item);
  }
  return { items: [...winners.values()], hidden: items.length - winners.size };
}

/** Interleaves the categories, so that neighbours differ. */
export function spreadByCat(items: readonly Item[]): Item[] {
  const shelves = new Map<string, Item[]>();
  for (const item of items) {
    const cat = category(item);
    shelves.set(cat, [...(shelves.get(cat) ?? []), item]);
  }
  const rows = [...shelves.values()];
  const longest = Math.max(0, ...rows.map((row) => row.length));
  return Array.from({ length: longest }, (_, place) => rows.flatMap((row) => row[place] ?? [])).flat();
}

/** The list for one category filter, whatever is selected. */
interface PickerTable {
  items: Item[];
  /** Number of items left out because of a better one with the same name. */
  hidden: number;
  /** The category filters. */
  cats: string[];
  /** Ids of the listed items, and the id listed for each name (only for `ALL_CATS`). */
  shown: ReadonlySet<string>;
  named: ReadonlyMap<string, string> | null;
}

export interface PickerList extends PickerTable {
  /** The selected ids, and those of their items that are still available. */
  selected: string[];
  chosen: Item[];
}

function createPickerTable(cat: string): PickerTable {
  const all = pieces();
  const wanted = all.filter((item) => {
    if (cat === ALL_CATS) return true;
    return cat === RARE_CATS ? heirloomOf(item) || rare(item) : category(item) === cat;
  });
  wanted.sort((a, b) => (b.trueValue || 0) - (a.trueValue || 0));
  const heirlooms = new Set(wanted.filter(heirloomOf));
  const { items, hidden } = bestByName(
    heirlooms.size ? [...heirlooms, ...wanted.filter((item) => !heirlooms.has(item))] : wanted,
    themesNow(),
  );
  return {
    items: cat === ALL_CATS ? spreadByCat(items) : items,
    hidden,
    cats: [ALL_CATS, RARE_CATS, ...new Set(all.map(category))],
    shown: new Set(items.map(({ id }) => id)),
    named: cat === ALL_CATS ? new Map(items.map((item) => [item.name, item.id])) : null,
  };
}

/** The list for a category filter, with the current selection. */
export function pickerList(cat: string, chosen: readonly string[]): PickerList {
  const { tables } = known();
  const table = tables.get(cat) ?? createPickerTable(cat);
  tables.set(cat, table);
  const all = pieces();
  // A selected item hidden by a better one of its name couldn't be deselected: select the better one instead.
  const kept = (id: string): string => {
    const name = !table.shown.has(id) && all.find((item) => item.id === id)?.name;
    return (name && table.named?.get(name)) || id;
  };
  const selected = [...new Set(chosen.map(kept))];
  return { ...table, selected, chosen: piecesOf(all, selected) };
}

/** The selected items that are still available. */
const piecesOf = (all: readonly Item[], selected: readonly string[]): Item[] =>
  selected.flatMap((id) => all.find((item) => item.id === id) ?? []);

/** Why an item can't be added, as title and text; undefined if it can, null if it isn't available. */
export function pickRefusal(id: string, selected: readonly string[]): [string, string] | null | undefined {
  const all = pieces();
  const item = all.find((one) => one.id === id);
  if (!item) return null;
  const chosen = piecesOf(all, selected);
  if (chosen.length >= 6)
    return [
      '宝匣满六件',
      '一局只能带六件藏品赴局，匣子已经满了。\n\n想换一件，先点掉已选中那件——再点一次就能取消。',
    ];
  if (chosen.some(({ name }) => name === item.name))
    return [
      '同名只能带一件',
      `「${item.name}」你已经选了一件。\n\n行里的规矩：同名藏品最多一件。带两件同样的货，等于自己把底牌摊开——对家一眼就看穿你没别的牌了。\n\n换一件别的品类，或者把原来那件取消。`,
    ];
  if (rare(item) && chosen.filter(rare).length >= 2)
    return [
      '稀世最多两件',
      '你匣里已经有两件稀世珍宝了。\n\n稀世太扎眼：带三件，对家一眼就知道你手里全是硬货，会挑你偏题那局避战，白耗你一晚。\n\n一匣最多两件稀世。',
    ];
  return undefined;
}

const add = (list: readonly number[]): number => list.reduce((sum, total) => sum + total, 0);

/** Scores a card under the known themes, and on average under all others. */
export function pickScoreOf(card: DuelCard, known: readonly number[], rest: readonly number[]) {
  const sure = card.real ? totals(card, known) : [];
  let exp: number | undefined;
  return {
    best: Math.max(0, ...sure),
    sum: add(sure),
    /** Scores the card 17 times, so it is calculated only if the other values are equal. */
    exp: () => (exp ??= card.real && rest.length ? add(totals(card, rest)) / rest.length : 0),
  };
}

/** Selects the best six items that make a valid casket. The message sums up their scores, or says what is missing. */
export function autoPick(): { selected: string[]; notice: string } {
  const memory = known();
  memory.best ??= bestCasket();
  return memory.best;
}

function bestCasket(): { selected: string[]; notice: string } {
  const week = themesNow();
  const told = week.slice(0, DB_REVEAL_PREP);
  const rest = THEMES.map((_, id) => id).filter((id) => !told.includes(id));
  const pool = bestByName(pieces(), week)
    .items.map((item) => ({ item, ...pickScoreOf(cardOf(item), told, rest) }))
    .sort(
      (a, b) =>
        b.best - a.best ||
        b.sum - a.sum ||
        b.exp() - a.exp() ||
        (b.item.trueValue || 0) - (a.item.trueValue || 0),
    );
  const taken: typeof pool = [];
  const allowed = (row: (typeof pool)[number]): boolean =>
    !taken.includes(row) && (!rare(row.item) || taken.filter(({ item }) => rare(item)).length < 2);
  for (const row of pool) {
    const fresh = !taken.some(({ item }) => category(item) === category(row.item));
    if (taken.length < 3 && fresh && allowed(row)) taken.push(row);
  }
  for (const row of pool) if (taken.length < 6 && allowed(row)) taken.push(row);
  const broken = deckValid(taken.map(({ item }) => item));
  const count = (tier: string): number => taken.filter(({ best }) => scoreTier(best) === tier).length;
  return {
    selected: taken.map(({ item }) => item.id),
    notice:
      broken ||
      `按最高分配匣：压题 ${count('压题')} · 合题 ${count('合题')} · 平题 ${count('平题')} · 偏题 ${count('偏题')}（按已揭题眼评分）`,
  };
}
