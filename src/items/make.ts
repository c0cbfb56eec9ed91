import { chance, pick, pickWeighted, rand } from '../core/chance';
import { newId } from '../core/ids';
import { dimStates, ensureDimStruct } from './condition';
import { DIMS } from './dims.table';
import type { Dims, Item, ItemTemplate, ItemTrait } from './item';
import { baseRangeFor, fakeBaseOf, fakeValueMul } from './price/range';
import { rollTraits, traitMul } from './traits';

/** The era of modern items, and the true era of every fake. */
const MODERN = '现代';

export interface MakeOptions {
  /** Whether it is genuine; random by default (50 %). */
  authentic?: boolean;
  valueScale?: number;
  buy?: number;
  risky?: boolean;
}

/** Creates an item from a template without storing it anywhere. */
export function makeItem(template: ItemTemplate, opts: MakeOptions = {}): Item {
  const authentic = opts.authentic ?? chance(0.5);
  const traits = rollTraits();
  const scale = (opts.valueScale || 1) * traitMul(traits);
  const genuine = Math.round(rand(...baseRangeFor(template)) * scale);
  const fake = Math.round(rand(...fakeBaseOf(template)) * scale * fakeValueMul(template));
  const item = sealItem<Item>({
    id: newId('it'),
    name: template.name,
    cat: template.cat,
    authentic,
    trueValue: authentic ? genuine : 0,
    genuineValue: authentic ? genuine : fake,
    era: authentic ? pickItemEra(template) : (pick(template.era) ?? MODERN),
    buy: opts.buy || 0,
    known: false,
    type: { ...template },
    econV2: true,
    cond: rand(0.7, 1),
    risky: !!opts.risky,
    traits,
  });
  if (template.xs && authentic) perfectDims(item);
  return item;
}

/** Picks one of the template's eras, 现代 only if there is no other. */
export function pickItemEra({ era }: ItemTemplate): string {
  const old = era.filter((name) => name !== MODERN);
  return pick(old.length ? old : era) ?? MODERN;
}

/** Sets every dimension of an item to its best state. */
export function perfectDims(item: Item): Item {
  const dims = ensureDimStruct(item);
  for (const dim of DIMS) {
    const entry = dims[dim];
    if (entry) entry.trueState = dimStates(dim)[0]?.id ?? null;
  }
  return item;
}

/** Fills in missing appraisal fields; existing values stay. */
export function sealItem<T extends Item | null | undefined>(item: T): T {
  if (!item) return item;
  item.trueEra ??= item.authentic ? (item.era && item.era !== MODERN ? item.era : '清') : MODERN;
  ensureDimStruct(item);
  rollItemDims(item);
  item.clueUsed ??= {};
  item.verdict ??= null;
  item.eraDetermined ??= null;
  item.soft ??= {};
  item.tags ??= [];
  item.endorsedBy ??= null;
  return item;
}

/** Rolls every missing true state. What the player has read stays. */
export function rollItemDims(item: Pick<Item, 'dims' | 'authentic'>): Dims {
  const dims = ensureDimStruct(item);
  for (const dim of DIMS) {
    const entry = dims[dim];
    if (entry && entry.trueState === null) entry.trueState = rollStateId(dim, item.authentic);
  }
  return dims;
}

/** Draws a random true state. With `evidence`, the odds for 年代 depend on whether the item is genuine. */
export function rollStateId(dimension: string, authentic: boolean, evidence = false): string | null {
  const weights =
    dimension === '年代' && evidence
      ? authentic
        ? { good: 6, mid: 3, bad: 1 }
        : { good: 1, mid: 3, bad: 6 }
      : { good: 2, mid: 3, bad: 2 };
  return pickWeighted(dimStates(dimension), ({ tone }) => weights[tone])?.id ?? null;
}

/** Appraises an item fully: the player then knows everything about it. */
export function revealItem<T extends Item | null | undefined>(item: T): T {
  if (!item) return item;
  const dims = ensureDimStruct(sealItem(item));
  for (const dim of DIMS) {
    const entry = dims[dim];
    if (entry) Object.assign(entry, { playerState: entry.trueState, seen: true, rel: 1 });
  }
  item.eraDetermined = item.authentic ? (item.trueEra ?? null) : MODERN;
  item.known = true;
  return item;
}

const ERA_BONUS: Record<string, number> = {
  商: 0.5,
  周: 0.5,
  战国: 0.5,
  汉: 0.5,
  唐: 0.5,
  宋: 0.5,
  金: 0.5,
  元: 0.5,
  明成化: 0.5,
  明: 0.3,
  明晚期: 0.3,
  清康熙: 0.3,
  清乾隆: 0.3,
  清: 0.1,
  清末: 0.1,
  民国: 0.1,
};

/** The appraisal value of a fake of this template. */
export function genuineValOf(
  template: ItemTemplate,
  opts: { assumeFake?: true; rep?: number; traits?: readonly ItemTrait[] } = {},
): number {
  const base = rand(...fakeBaseOf(template)) * fakeValueMul(template);
  const era = ERA_BONUS[pickItemEra(template)] ?? 0;
  const fame = Math.log(1 + (opts.rep ?? 0) * 0.01);
  return Math.round(base * (1 + era) * (1 + fame) * traitMul(opts.traits ?? rollTraits()));
}
