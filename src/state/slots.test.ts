// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { phoneApp } from '../../test/phone-app';
import { MemoryStore } from '../host/memory-store';

const MAIN = 'kexuan_lanqiao_save_v5';
const SLOT = 'kexuan_lanqiao_save_slot_v1_';
const BACKUP = 'kexuan_lanqiao_save_slot_backup_v1_';

/** A store of which a test decides how long it works. */
class Disk extends MemoryStore {
  /** Changes until the phone dies: from then on nothing is written any more, and nobody hears of it. */
  changesLeft = Number.POSITIVE_INFINITY;
  /** Changes until the store is full: from then on every write throws. */
  roomFor = Number.POSITIVE_INFINITY;
  error = new DOMException('full', 'QuotaExceededError');

  override setItem(key: string, text: string): void {
    if (--this.roomFor < 0) throw this.error;
    if (--this.changesLeft >= 0) super.setItem(key, text);
  }

  override removeItem(key: string): void {
    if (--this.changesLeft >= 0) super.removeItem(key);
  }

  /** The phone is switched on again, with room on it. */
  revive(): void {
    this.changesLeft = this.roomFor = Number.POSITIVE_INFINITY;
  }
}

let disk: Disk;
let inApp = false;

const game = (player: string, day: number) =>
  JSON.stringify({ player, shop: '聚宝斋', day, cash: 1000, whAppr: null });

/** Opens the page: a new life of all modules over the same disk, up to the loaded game. */
async function open() {
  vi.resetModules();
  document.body.innerHTML = '<div id="toast"></div><div id="app"><main id="screen-title"></main></div>';
  for (const name of ['KxSaveStore', 'KxStoreStat', 'kxStoreFlush', 'kxStoreFootprint'] as const) {
    delete window[name];
  }
  window.__kxSlotSwitching = false;
  const session = new MemoryStore();
  Object.defineProperty(window, 'localStorage', { value: disk, configurable: true });
  if (inApp) {
    phoneApp(window as never, disk);
    Object.defineProperty(window, 'localStorage', { value: new MemoryStore(), configurable: true });
    (await import('../host/store-shim')).installStoreShim();
  }
  const { setStorage, storage } = await import('../host/storage');
  setStorage(undefined, session);
  const record = await import('./state');
  const { save } = await import('./save');
  const slots = await import('./slots');
  const { copySavesToSlot, flushSlotSync } = await import('./slots-copy');
  const { prepareSlots } = await import('./slots-start');
  const { claimPage } = await import('./page-life');
  const { warnOfFailedSaves } = await import('./save-warnings');
  const picker = await import('./slots-picker');
  const { continueSlot } = await import('./slots-enter');
  const { fillSlot } = await import('./slots-switch');
  const { setClock } = await import('../core/clock');
  setClock(() => Date.now());
  warnOfFailedSaves();
  claimPage();
  prepareSlots();
  copySavesToSlot();
  const main = storage.read(MAIN);
  if (main) {
    record.setState(JSON.parse(main));
    save();
  }
  return {
    ...slots,
    ...picker,
    continueSlot,
    fillSlot,
    flushSlotSync,
    save,
    storage,
    session,
    /** Plays on to a week and saves. */
    play(day: number) {
      Object.assign(record.state ?? {}, { day });
      save();
    },
    toast: () => document.getElementById('toast')?.textContent,
  };
}

type Page = Awaited<ReturnType<typeof open>>;

/** What lies where: "甲11" is 甲's game in week 11. */
function found(page: Page, prefix: string, i: number): string | undefined {
  const text = page.storage.read(prefix + i);
  if (!text) return undefined;
  const { player, day } = JSON.parse(text);
  return player + day;
}

const reload = vi.fn();

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000_000 });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(window.location, 'reload').mockImplementation(reload);
  vi.stubGlobal('confirm', () => true);
  disk = new Disk();
  inApp = false;
});
afterEach(() => {
  reload.mockReset();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('the phone dies in the middle', () => {
  /** 甲 plays in slot 1, with a backup from the week before; 乙's game waits in slot 2. */
  async function twoGames(): Promise<Page> {
    const page = await open();
    page.storage.write(`${SLOT}1`, game('甲', 10));
    page.storage.write(`${SLOT}2`, game('乙', 20));
    page.storage.write(MAIN, game('甲', 10));
    window.kxStoreFlush?.();
    const again = await open();
    again.play(11);
    window.kxStoreFlush?.();
    return again;
  }

  const actions: Record<string, (page: Page) => void> = {
    'of entering another slot': (page) => page.continueSlot(2),
    'of beginning a new game': (page) => page.startNewGameWithSlot(),
    'of restoring a backup': (page) => page.kxSlotRestoreBackup(1),
    'of deleting another slot': (page) => page.kxSlotConfirmDelete(2),
    'of a download into another slot': (page) => page.fillSlot(2, game('丙', 30)),
  };

  for (const [when, act] of Object.entries(actions)) {
    it.each([false, true])(`${when}: no game is lost or in another's slot (in the app: %s)`, async (app) => {
      inApp = app;
      let cut = true;
      for (let changes = 0; cut; changes++) {
        disk = new Disk();
        const page = await twoGames();
        disk.changesLeft = changes;
        act(page);
        window.kxStoreFlush?.();
        cut = disk.changesLeft < 0;
        disk.revive();
        const next = await open();
        window.kxStoreFlush?.();
        const [first, kept] = [found(next, SLOT, 1), found(next, BACKUP, 1)];
        const [second, replaced] = [found(next, SLOT, 2), found(next, BACKUP, 2)];
        const seen = `${changes}: ${first} ${kept} | ${second} ${replaced}`;
        if (when.includes('backup')) expect([first, kept].sort(), seen).toEqual(['甲10', '甲11']);
        else expect(first, seen).toBe('甲11');
        if (when.includes('deleting')) expect([undefined, '乙20'], seen).toContain(second);
        else if (second !== '乙20') expect([second, replaced], seen).toEqual(['丙30', '乙20']);
      }
    });
  }
});
