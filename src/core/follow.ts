// Keeps a copy of the record in the database's worker up to date by sending diffs: sending the whole record each time
// would block the page longer than most taps do.

type Tree = Record<string, unknown>;

/** A diff that turns the copy into the current original. */
export interface Change {
  /** For an array: `gone` entries from index `from` on are replaced by `more`. */
  from?: number;
  gone?: number;
  more?: unknown[];
  set?: Tree;
  within?: Record<string, Change>;
}

/** Never copied: a loaded record may contain this key, and writing to it would pollute the prototype. */
const PROTOTYPE_KEY = '__proto__';

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null;

/** Functions can't be sent to a worker; a record that waits for an answer may contain the answers' callbacks. */
const dataOf = (value: unknown): unknown => (typeof value === 'function' ? undefined : value);

function copyOf(value: unknown): unknown {
  if (!isTree(value)) return dataOf(value);
  if (Array.isArray(value)) return value.map(copyOf);
  const copy: Tree = {};
  for (const key in value) if (key !== PROTOTYPE_KEY) copy[key] = copyOf(value[key]);
  return copy;
}

/** Updates a copy to match its original. Returns the diff, or undefined if nothing has changed. */
export function follow(copy: Tree, original: Tree): Change | undefined {
  const change = Array.isArray(copy) && Array.isArray(original) ? spliceChangedEntries(copy, original) : {};
  if (Array.isArray(original)) {
    // Access by index is much faster than by name.
    for (let place = 0; place < original.length; place++) followOne(change, copy, original, place);
  } else {
    let there = 0;
    for (const key in original) if (key !== PROTOTYPE_KEY && followOne(change, copy, original, key)) there++;
    // Fields are rarely removed: they are only looked for if the count differs.
    if (Object.keys(copy).length > there) {
      for (const key in copy) {
        if (copy[key] === undefined || dataOf(original[key]) !== undefined) continue;
        copy[key] = undefined;
        note(change, 'set', key, undefined);
      }
    }
  }
  return change.more || change.set || change.within ? change : undefined;
}

/** The same for one field. Returns whether the original has it. */
function followOne(change: Change, copy: Tree, original: Tree, key: string | number): boolean {
  const was = copy[key];
  const is = dataOf(original[key]);
  if (was !== is) {
    if (isTree(was) && isTree(is) && Array.isArray(was) === Array.isArray(is)) {
      const within = follow(was, is);
      if (within) note(change, 'within', key, within);
    } else {
      copy[key] = copyOf(is);
      note(change, 'set', key, copy[key]);
    }
  }
  return is !== undefined;
}

function note(change: Change, kind: 'set' | 'within', key: string | number, what: unknown): void {
  const notes: Tree = change[kind] ?? {};
  notes[key] = what;
  Object.assign(change, { [kind]: notes });
}

/** Replaces the differing middle of an array: entries after it have only moved, and needn't be sent. */
function spliceChangedEntries(copy: unknown[], original: readonly unknown[]): Change {
  const [had, has] = [copy.length, original.length];
  let from = 0;
  while (from < had && from < has && isSame(copy[from], original[from])) from++;
  if (from === had && from === has) return {};
  let behind = 0;
  const most = Math.min(had, has) - from;
  while (behind < most && isSame(copy[had - 1 - behind], original[has - 1 - behind])) behind++;
  const more = original.slice(from, has - behind).map(copyOf);
  const gone = had - from - behind;
  copy.splice(from, gone, ...more);
  return { from, gone, more };
}

const isSame = (one: unknown, other: unknown): boolean =>
  isTree(one) && isTree(other) ? one.id === other.id && one.text === other.text : one === dataOf(other);

/** Source of the worker's function that applies a diff. Not transpiled: must run in the oldest web view. */
export const APPLY_CHANGE_SOURCE = `function apply(copy, change) {
  if (change.more) copy.splice.apply(copy, [change.from, change.gone].concat(change.more));
  for (var key in change.set) if (key !== '${PROTOTYPE_KEY}') copy[key] = change.set[key];
  for (key in change.within) if (key !== '${PROTOTYPE_KEY}') apply(copy[key], change.within[key]);
}`;
