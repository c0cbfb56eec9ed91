// A copy of the record is kept on another thread. It hears only what has changed: to send everything each time would
// hold the page up longer than most taps do.

type Tree = Record<string, unknown>;

/** What turns the copy into what the original is by now. */
export interface Change {
  /** Of a list: so many entries from a place on give way to others. */
  from?: number;
  gone?: number;
  more?: unknown[];
  set?: Tree;
  within?: Record<string, Change>;
}

/** A loaded record may name what all records of the page share: no copy does. */
const PROTOTYPE_KEY = '__proto__';

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null;

/** Only data can be kept: a record that waits for an answer may hold what the answers do. */
const dataOf = (value: unknown): unknown => (typeof value === 'function' ? undefined : value);

function copyOf(value: unknown): unknown {
  if (!isTree(value)) return dataOf(value);
  if (Array.isArray(value)) return value.map(copyOf);
  const copy: Tree = {};
  for (const key in value) if (key !== PROTOTYPE_KEY) copy[key] = copyOf(value[key]);
  return copy;
}

/** Brings a copy in line with its original, and tells what had to change for that, if anything. */
export function follow(copy: Tree, original: Tree): Change | undefined {
  const change = Array.isArray(copy) && Array.isArray(original) ? spliceChangedEntries(copy, original) : {};
  if (Array.isArray(original)) {
    // By their numbers, entries are found much sooner than by name.
    for (let place = 0; place < original.length; place++) followOne(change, copy, original, place);
  } else {
    let there = 0;
    for (const key in original) if (key !== PROTOTYPE_KEY && followOne(change, copy, original, key)) there++;
    // Hardly ever has something gone: only then it is looked for.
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

/** The same for one of their fields. Answers whether the original has it. */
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

/** Takes out of a list what has left it, and puts in what is new: what stands behind it has only moved. */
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

/** The same on the other thread, which doesn't know the game's code: in the language of the oldest web view. */
export const APPLY_CHANGE_SOURCE = `function apply(copy, change) {
  if (change.more) copy.splice.apply(copy, [change.from, change.gone].concat(change.more));
  for (var key in change.set) if (key !== '${PROTOTYPE_KEY}') copy[key] = change.set[key];
  for (key in change.within) if (key !== '${PROTOTYPE_KEY}') apply(copy[key], change.within[key]);
}`;
