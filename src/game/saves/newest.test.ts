// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { LastingGame } from '../../host/lasting';
import { MemoryStore } from '../../host/memory-store';

const MAIN = 'kexuan_lanqiao_save_v5';
const SLOT = 'kexuan_lanqiao_save_slot_v1_';
const BACKUP = 'kexuan_lanqiao_save_slot_backup_v1_';

const game = (player: string, day: number) => JSON.stringify({ player, day, inv: [] });

/** What the browser's database holds; it outlives every kill. */
let database: Map<number, LastingGame>;
let disk: MemoryStore;
let answer: (() => void) | undefined;

/** Opens the page: a new life of all modules over what the browser has kept. */
async function open({ mute = false } = {}) {
  vi.resetModules();
  const { setStorage } = await import('../../host/storage');
  setStorage(disk, new MemoryStore());
  const { setLastingStore } = await import('../../host/lasting');
  setLastingStore({
    all: () =>
      new Promise((done) => {
        answer = () => done([...database.values()]);
        if (!mute) answer();
      }),
    put: ({ slot, moment, ...game }) => {
      const text = 'text' in game ? game.text : JSON.stringify(game.record);
      database.set(slot, { slot, moment, text });
    },
    prepare: () => {},
    remove: (slot) => database.delete(slot),
  });
  const { setState } = await import('../../record/state');
  const { prepareSlots } = await import('./slots-start');
  const { seekNewest, withNewest } = await import('./newest');
  const { keepRecord, storeRecord } = await import('../../record/save');
  prepareSlots();
  const cameBack = vi.fn(prepareSlots);
  seekNewest(cameBack);
  const goneOn = new Promise<void>((done) => withNewest(done));
  const play = async () => {
    setState({ player: '甲' } as never);
    (await import('./page-life')).playHere();
  };
  return {
    cameBack,
    goneOn,
    play,
    keep: (text: string) => keepRecord(JSON.parse(text)),
    save: storeRecord,
    ...(await import('./slots-switch')),
  };
}

/** A copy of the browser's store, as a kill leaves it. */
function copy(): MemoryStore {
  const store = new MemoryStore();
  for (let n = 0; n < disk.length; n++) {
    const key = disk.key(n) as string;
    store.setItem(key, disk.getItem(key) as string);
  }
  return store;
}

function found(key: string): string | undefined {
  const text = disk.getItem(key);
  if (!text) return undefined;
  const { player, day } = JSON.parse(text);
  return player + day;
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
  disk = new MemoryStore();
  database = new Map();
  disk.setItem(MAIN, game('甲', 1));
  disk.setItem(`${SLOT}2`, game('乙', 1));
});
afterEach(() => {
  vi.useRealTimers();
});

it('what a killed browser has lost is back in its slot, and what lay there is the backup', async () => {
  const { goneOn, save } = await open();
  await goneOn;
  save(game('甲', 2));
  const old = copy();
  save(game('甲', 9));
  disk = old;
  const { cameBack, goneOn: again } = await open();
  await again;
  expect(cameBack).toHaveBeenCalledOnce();
  expect([MAIN, `${SLOT}1`, `${BACKUP}1`, `${SLOT}2`].map(found)).toEqual(['甲9', '甲9', '甲1', '乙1']);
  const { cameBack: third, goneOn: last } = await open();
  await last;
  expect(third).not.toHaveBeenCalled();
});

it('a new game that the browser’s store has never seen comes back beside the one before', async () => {
  const { goneOn, save, openSlotForNewGame } = await open();
  await goneOn;
  const old = copy();
  save(game('甲', 5));
  openSlotForNewGame(3);
  save(game('丙', 1));
  disk = old;
  await (await open()).goneOn;
  expect([MAIN, `${SLOT}1`, `${SLOT}2`, `${SLOT}3`].map(found)).toEqual(['丙1', '甲5', '乙1', '丙1']);
});

it('what the slots were not told yet is back too, unless it was given up and the database never heard', async () => {
  const page = await open();
  await page.goneOn;
  expect(page.keep(game('甲', 5))).toBe(false);
  await page.play();
  expect(page.keep(game('甲', 6))).toBe(true);
  await (await open()).goneOn;
  expect(found(MAIN)).toBe('甲6');

  const last = await open();
  await last.goneOn;
  await last.play();
  last.keep(game('甲', 7));
  const deaf = new Map(database);
  last.removeGame();
  database = deaf;
  const { cameBack, goneOn } = await open();
  await goneOn;
  expect(cameBack).not.toHaveBeenCalled();
});

type Page = Awaited<ReturnType<typeof open>>;

it.each<[string, (page: Page) => void]>([
  ['deleted', (page) => page.clearSlot(1)],
  ['reset', (page) => page.removeGame()],
  ['put back to its backup', (page) => page.swapBackup(1)],
  ['overwritten by a download', (page) => page.fillSlot(1, game('丁', 3))],
])('a game that was %s never comes back', async (_, giveUp) => {
  const page = await open();
  await page.goneOn;
  disk.setItem(`${BACKUP}1`, game('甲', 4));
  const old = copy();
  page.save(game('甲', 9));
  giveUp(page);
  for (disk of [copy(), old]) {
    const { cameBack, goneOn } = await open();
    await goneOn;
    expect(cameBack).not.toHaveBeenCalled();
  }
});

it('a database that doesn’t answer holds nobody up, and never brings back what was played on since', async () => {
  const { goneOn, save } = await open();
  await goneOn;
  const old = copy();
  save(game('甲', 5));
  disk = old;
  const silent = await open({ mute: true });
  await vi.advanceTimersByTimeAsync(6000);
  await silent.goneOn;
  answer?.();
  silent.save(game('甲', 7));
  const { cameBack, goneOn: again } = await open();
  await again;
  expect([cameBack.mock.calls.length, found(MAIN)]).toEqual([0, '甲7']);
});
