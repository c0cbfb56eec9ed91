// Replaces localStorage in the phone app by the app's own files, because the web view's localStorage is small.
// Installed before anything else reads localStorage. The files are read once at start-up; then every read comes from
// memory, and only changed keys are written back.
import { type KxSaveStore, type KxStoreStat, PENDING_DATABASE_SEARCH_KEY } from './app';
import { MemoryStore } from './memory-store';

const PAGE_STORE = 'localStorage';
const FLUSH_DELAY = 400;

/** Set in the files while localStorage is migrated to them: a start that finds it resumes the migration. */
const PENDING_MIGRATION_KEY = 'store-take-over';

const isGameKey = (key: string) => /^(kexuan|kx_)/.test(key);
const reason = (error: unknown) => (error instanceof Error ? error.message : String(error));

type Files = Pick<KxSaveStore, 'loadAll' | 'put'> & Partial<KxSaveStore>;

/** Replacement for `window.localStorage`, backed by the phone app's files. */
class FileStore extends MemoryStore {
  private readonly dirty = new Set<string>();
  private timer: number | undefined;
  /** Number of failed writes since the page was loaded; never reset. */
  private flushFails = 0;

  constructor(
    private readonly files: Files,
    private readonly stat: KxStoreStat,
  ) {
    super();
  }

  /** Reads all files into memory; throws when they can't be read completely. */
  load(): void {
    this.texts.clear();
    const text = this.files.loadAll();
    if (text === '' || text === '{}') return;
    const stored: unknown = JSON.parse(text);
    if (typeof stored !== 'object' || stored === null || Array.isArray(stored)) throw new Error('no record');
    for (const [key, value] of Object.entries(stored)) this.texts.set(key, String(value));
  }

  /** Whether localStorage must still be migrated: the files are empty, or the app was closed during the migration. */
  get wantsOlder(): boolean {
    return !this.texts.size || this.texts.has(PENDING_MIGRATION_KEY);
  }

  /** Copies the game's keys from localStorage; the next flush writes them to the files. */
  takeOver(old: Storage): void {
    for (let n = 0; n < old.length; n++) {
      const key = old.key(n);
      const text = key !== null && isGameKey(key) && !this.texts.has(key) ? old.getItem(key) : null;
      if (key === null || text === null) continue;
      this.mark(PENDING_MIGRATION_KEY, '1');
      this.mark(PENDING_DATABASE_SEARCH_KEY, '1');
      this.mark(key, text);
      this.stat.migrated++;
    }
  }

  override setItem(name: string, value: string): void {
    const key = String(name);
    const text = String(value);
    if (this.texts.get(key) === text) return;
    this.mark(key, text);
    this.timer ??= window.setTimeout(this.flush, FLUSH_DELAY);
  }

  override removeItem(name: string): void {
    const key = String(name);
    if (!this.texts.delete(key)) return;
    this.dirty.delete(key);
    this.removeFile(key);
  }

  override clear(): void {
    const keys = [...this.texts.keys()];
    this.texts.clear();
    this.dirty.clear();
    keys.forEach(this.removeFile);
  }

  /** Writes every changed key now; a failed one is retried at the next flush. */
  readonly flush = (): void => {
    window.clearTimeout(this.timer);
    this.timer = undefined;
    const keys = [...this.dirty];
    if (!keys.length) return;
    for (const key of keys) this.putFile(key);
    if (!this.dirty.size) this.removeItem(PENDING_MIGRATION_KEY);
    if (!this.flushFails) return;
    try {
      window.__kxStoreFlushWarn?.(this.flushFails);
    } catch {
      // An error in the callback must not stop the store.
    }
  };

  readonly footprint = () => {
    const keys = [...this.texts.keys()].filter(isGameKey);
    const chars = keys.reduce((sum, key) => sum + key.length + (this.texts.get(key) ?? '').length, 0);
    this.stat.bytes = this.usedBytes();
    return {
      kb: Math.round((chars * 2) / 1024),
      keys: keys.length,
      backups: keys.filter((key) => /_bak|backup/.test(key)).length,
      fileKB: Math.round(this.stat.bytes / 1024),
      using: 'file',
      quota: 0,
    };
  };

  private mark(key: string, text: string): void {
    this.texts.set(key, text);
    if (!this.isSealed(key)) this.dirty.add(key);
  }

  // Files that could not be read may hold a whole game: don't overwrite them with the little that this page knows.
  private isSealed(key: string): boolean {
    return this.stat.sealed && isGameKey(key);
  }

  private putFile(key: string): void {
    this.dirty.delete(key);
    this.stat.writes++;
    try {
      if (this.files.put(key, this.texts.get(key) ?? '') === true) return;
      this.stat.lastErr = `put-fail:${key}`;
    } catch (error) {
      this.stat.lastErr = `put-ex:${reason(error)}`;
    }
    this.dirty.add(key);
    this.stat.fails++;
    this.flushFails++;
  }

  private readonly removeFile = (key: string): void => {
    if (this.isSealed(key)) return;
    try {
      this.files.remove?.(key);
    } catch (error) {
      this.stat.lastErr = `remove:${reason(error)}`;
    }
  };

  private usedBytes(): number {
    try {
      return Number(this.files.usedBytes?.()) || 0;
    } catch {
      return 0;
    }
  }
}

/** Replaces `window.localStorage` by the phone app's files. Outside the app, localStorage stays as it is. */
export function installStoreShim(): void {
  const files = window.KxSaveStore;
  if (typeof files?.loadAll !== 'function' || typeof files.put !== 'function') return;
  const stat: KxStoreStat = {
    ready: false,
    migrated: 0,
    writes: 0,
    fails: 0,
    lastErr: '',
    bytes: 0,
    using: 'file',
    sealed: false,
  };
  window.KxStoreStat = stat;
  const store = new FileStore(files as Files, stat);

  if (!read(store, stat)) stat.sealed = true;
  else if (store.wantsOlder) takeOver(store, stat);

  try {
    Object.defineProperty(window, PAGE_STORE, { value: store, configurable: true });
  } catch {
    // Some web views ignore this silently; the check below catches both cases.
  }
  if ((window[PAGE_STORE] as unknown) !== store) {
    stat.using = PAGE_STORE;
    stat.lastErr = 'swap-failed';
    console.warn('[kx_store_shim] 接管存储失败，继续使用浏览器存储');
    return;
  }

  for (const event of ['pagehide', 'beforeunload', 'blur']) window.addEventListener(event, store.flush);
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') store.flush();
  });
  window.kxStoreFlush = store.flush;
  window.kxStoreFootprint = store.footprint;
  stat.ready = true;
  if (!stat.migrated) return;
  store.flush();
  console.log(`[kx_store_shim] 已把 ${stat.migrated} 个存档键迁到文件存储`);
}

/** Reads the files, with one retry. */
function read(store: FileStore, stat: KxStoreStat): boolean {
  for (let attempt = 0; attempt < 2; attempt++) {
    try {
      store.load();
      return true;
    } catch (error) {
      stat.lastErr = `loadAll:${reason(error)}`;
    }
  }
  return false;
}

function takeOver(store: FileStore, stat: KxStoreStat): void {
  try {
    store.takeOver(window[PAGE_STORE]);
  } catch (error) {
    stat.lastErr = `migrate:${reason(error)}`;
  }
}
