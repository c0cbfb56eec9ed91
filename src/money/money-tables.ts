// All money tables hold amounts of the regular economy. While a real-world save is played, smaller ones replace them in
// place; the regular ones are restored exactly. Each table registers its real-world amounts beside its rows.
import { attempt } from '../core/attempt';
import { isRealWorld } from './realworld';

/** Real-world values of a field: one for each row in order, or a function of the regular value. */
export type RealValue<V> = readonly V[] | ((regular: V, place: number) => V);

type Row = Record<string, unknown>;
type Rule = (regular: never, place: number) => unknown;
type Write = (row: Row, field: string, rule: Rule, place: number) => void;

const ruleOf = <V>(real: RealValue<V>): Rule =>
  typeof real === 'function' ? real : (_regular, place) => real[place];

/** Calls `write` for every value of one table that depends on the economy. */
type Walk = (write: Write) => void;

const tables: Walk[] = [];
/** Whether the real-world amounts are applied; null before the first game. */
let applied: boolean | null = null;

function register(walk: Walk): void {
  tables.push(walk);
  // Tables of lazy-loaded parts are registered while a game is running.
  if (applied !== null) apply(walk, applied);
}

/** Registers real-world values for fields of all rows of a table. */
export function rwRows<T extends object>(
  rows: readonly T[] | Readonly<Record<string, T>>,
  fields: { readonly [K in keyof T]?: RealValue<T[K]> },
): void {
  const rules = (Object.entries(fields) as [string, RealValue<never>][]).map(
    ([field, real]) => [field, ruleOf(real)] as const,
  );
  register((write) => {
    Object.values(rows).forEach((row, place) => {
      for (const [field, rule] of rules) write(row as Row, field, rule, place);
    });
  });
}

/** Registers real-world values for a list of amounts. */
export function rwSums(sums: number[] | Record<number, number>, real: RealValue<number>): void {
  const rule = ruleOf(real);
  register((write) => {
    Object.keys(sums).forEach((key, place) => {
      write(sums as unknown as Row, key, rule, place);
    });
  });
}

/** Real-world prices that grow by a factor per step, rounded to hundreds. */
export const growing =
  (first: number, factor: number) =>
  (_regular: number, step: number): number =>
    Math.round((first * factor ** step) / 100) * 100;

/** Registers real-world values for all amounts in fields with these names, at any depth of the rows. */
export function rwDeepSums(
  rows: readonly object[],
  names: readonly string[],
  real: (regular: number) => number,
): void {
  const walk = (node: unknown, write: Write): void => {
    if (typeof node !== 'object' || !node) return;
    for (const [key, value] of Object.entries(node)) {
      if (typeof value === 'number' && names.includes(key)) write(node as Row, key, real, 0);
      else walk(value, write);
    }
  };
  register((write) => walk(rows, write));
}

/** The regular values, each stored when it is first read. */
const regular = new WeakMap<Row, Row>();

function regularOf(row: Row, field: string): unknown {
  const known = regular.get(row) ?? {};
  regular.set(row, known);
  if (!(field in known)) known[field] = row[field];
  return known[field];
}

/** Switches all money tables to the economy of the current save. */
export function rwApplyMoneyTables(): void {
  const real = isRealWorld();
  if (real === applied) return;
  for (const walk of tables) apply(walk, real);
  applied = real;
}

function apply(walk: Walk, real: boolean): void {
  attempt('真实世界金额表', () =>
    walk((row, field, rule, place) => {
      const value = regularOf(row, field);
      row[field] = real ? rule(value as never, place) : value;
    }),
  );
}
