// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { DatabaseSave, SaveDatabase } from '../../host/lasting';
import { MemoryStore } from '../../host/memory-store';

const MAIN = 'kexuan_lanqiao_save_v5';
const SLOT = 'kexuan_lanqiao_save_slot_v1_';
const BACKUP = 'kexuan_lanqiao_save_slot_backup_v1_';

const game = (player: string, day: number) => JSON.stringify({ player, day, inv: [] });

class Disk extends MemoryStore {
  /** From this game week on, a save exceeds the quota. */
  full = Number.POSITIVE_INFINITY;

  override setItem(key: string, text: string): void {
    const week = Number(/"day":(\d+)/.exec(text)?.[1]);
    if (week >= this.full) throw new DOMException('', 'QuotaExceededError');
    super.setItem(key, text);
  }

  /** A copy of localStorage, as it is on the disk when the browser is killed. */
  copy(): Disk {
    const copy = new Disk();
    for (const [key, text] of this.texts) copy.texts.set(key, text);
    return copy;
  }
}

/** The content of IndexedDB; it survives every kill. */
let database: Map<number, DatabaseSave>;
let disk: Disk;
let answer: () => void;
let refuse: () => void;

/** Opens the page: loads all modules anew, with what the browser has stored. */
async function open({ mute = false, blocked = false } = {}) {
  vi.resetModules();
  const { setStorage, storage } = await import('../../host/storage');
  setStorage(disk, new MemoryStore());
  const { setSaveDatabase } = await import('../../host/lasting');
  const store: SaveDatabase = {
    newer: (than) =>
      new Promise((done) => {
        answer = () => done([...database.values()].filter(({ slot, moment }) => moment > (than[slot] ?? 0)));
        if (!mute) answer();
      }),
    put: ({ slot, moment, ...game }) => {
      const text = 'text' in game ? game.text : JSON.stringify(game.record);
      database.set(slot, { slot, moment, text });
    },
    prepare: () => {},
  };
  // The tests have no worker: the real store doesn't open.
  const opening = (lost: () => void) => {
    refuse = lost;
    return store;
  };
  setSaveDatabase(blocked ? undefined : opening);
  const { setState, state } = await import('../../record/state');
  const slots = await import('./slots');
  const { prepareSlots } = await import('./slots-start');
  const { whenNewestKnown, connectSaveDatabase, withNewestSaves } = await import('./newest');
  const { storeRecordInDatabase, played, storeRecord } = await import('../../record/save');
  const load = () => {
    try {
      setState(JSON.parse(storage.read(MAIN) ?? 'null'));
    } catch {
      setState(null);
    }
  };
  prepareSlots();
  load();
  const cameBack = vi.fn((last?: number) => {
    if (last) slots.setActiveSlot(last);
    prepareSlots();
    load();
  });
  connectSaveDatabase(cameBack);
  const looked = () => new Promise<void>((done) => whenNewestKnown(done));
  if (!mute) await looked();
  return {
    cameBack,
    looked,
    withNewestSaves,
    play: async () => (await import('./page-life')).playHere(),
    keep: (text: string) => storeRecordInDatabase(JSON.parse(text)),
    /** Saves a game in which the player has done something. */
    save(text: string) {
      played.yet = true;
      storeRecord(text);
    },
    /** Saves a game that the player has only opened. */
    store: storeRecord,
    loaded: async () => (await import('../../record/state')).state?.day ?? state?.day,
    /** The saves under these keys: "甲9" is 甲's game in week 9. */
    found: (...keys: string[]) =>
      keys
        .map((key) => {
          const { player, day } = JSON.parse(storage.read(key) ?? '{}');
          return player ? player + day : '-';
        })
        .join(' '),
    ...(await import('./slots-switch')),
  };
}

type Page = Awaited<ReturnType<typeof open>>;

/** Opens the page and continues its game. */
async function play(): Promise<Page> {
  const page = await open();
  await page.play();
  return page;
}

/** Saves 甲's game in this week, but the browser is killed before localStorage has reached the disk. */
function killAfter({ save }: Page, week: number): void {
  const old = disk.copy();
  save(game('甲', week));
  disk = old;
}

/** Opens the page with a database that doesn't answer, and waits for the timeout. */
async function openInVain(): Promise<Page> {
  const page = await open({ mute: true });
  const goneOn = page.looked();
  await vi.advanceTimersByTimeAsync(6000);
  await goneOn;
  return page;
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  disk = new Disk();
  database = new Map();
  disk.setItem(MAIN, game('甲', 1));
  disk.setItem(`${SLOT}2`, game('乙', 1));
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('what a killed browser has lost is back in its slot, and what lay there is the backup', async () => {
  const page = await play();
  page.save(game('甲', 2));
  killAfter(page, 9);
  const again = await open();
  expect(again.cameBack).toHaveBeenCalledOnce();
  expect(again.found(MAIN, `${SLOT}1`, `${BACKUP}1`, `${SLOT}2`)).toBe('甲9 甲9 甲1 乙1');
  expect((await open()).cameBack).not.toHaveBeenCalled();
});

it('a new game that the browser’s store has never seen comes back beside the one before', async () => {
  const { save, openSlotForNewGame, play: begin } = await play();
  const old = disk.copy();
  save(game('甲', 5));
  openSlotForNewGame(3);
  const { setState } = await import('../../record/state');
  setState({} as never);
  await begin();
  save(game('丙', 1));
  disk = old;
  expect((await open()).found(MAIN, `${SLOT}1`, `${SLOT}2`, `${SLOT}3`)).toBe('丙1 甲5 乙1 丙1');
});

it('what the slots were not told yet is back too; a page that only shows its title keeps nothing', async () => {
  const page = await open();
  expect(page.keep(game('甲', 5))).toBe(false);
  await page.play();
  expect(page.keep(game('甲', 6))).toBe(true);
  expect((await open()).found(MAIN)).toBe('甲6');
});

it.each<[string, (page: Page) => void, string]>([
  ['deleted', (page) => page.clearSlot(1), '- - -'],
  ['reset', (page) => page.removeGame(), '- - 甲4'],
  ['put back to its backup', (page) => page.swapBackup(1), '甲4 甲4 甲9'],
  ['overwritten by a download', (page) => page.fillSlot(1, game('丁', 3)), '丁3 丁3 甲9'],
])(
  'a game that was %s stays so, also when the browser was killed before it had written that',
  async (_, act, now) => {
    disk.setItem(`${SLOT}1`, game('甲', 1));
    disk.setItem(`${BACKUP}1`, game('甲', 4));
    const page = await play();
    page.save(game('甲', 9));
    disk.setItem(`${SLOT}1`, game('甲', 9));
    const old = disk.copy();
    act(page);
    for (disk of [disk.copy(), old]) expect((await open()).found(MAIN, `${SLOT}1`, `${BACKUP}1`)).toBe(now);
  },
);

it('a deleted game does not come back as the backup of the next one in its slot', async () => {
  const page = await play();
  page.save(game('甲', 9));
  disk.setItem(`${SLOT}1`, game('甲', 9));
  const old = disk.copy();
  page.clearSlot(1);
  page.openSlotForNewGame(1);
  (await import('../../record/state')).setState({} as never);
  await page.play();
  page.save(game('新', 1));
  disk = old;
  expect((await open()).found(MAIN, `${SLOT}1`, `${BACKUP}1`)).toBe('新1 新1 -');
});

it('a game for which the full store has no room is played all the same, and the others come back beside it', async () => {
  const page = await play();
  page.save(game('甲', 200));
  const old = disk.copy();
  page.openSlotForNewGame(3);
  (await import('../../record/state')).setState({} as never);
  await page.play();
  page.save(game('丙', 7));
  disk = old;
  disk.full = 201;
  const { slot, moment } = database.get(1) as DatabaseSave;
  database.set(1, { slot, moment: moment + 0.5, text: game('甲', 230) });
  await open();
  const again = await open();
  expect(again.found(`${SLOT}1`, `${SLOT}3`, MAIN)).toBe('甲230 丙7 丙7');
  expect(disk.getItem(`${SLOT}1`)).not.toBe(game('甲', 230));
  disk.full = Number.POSITIVE_INFINITY;
  again.clearSlot(2);
  await again.looked();
  expect(disk.getItem(`${SLOT}1`)).toBe(game('甲', 230));
});

it('whoever goes on finds what another window has played since', async () => {
  const other = await open();
  const { looked, found, cameBack } = other;
  const { keep } = await play();
  keep(game('甲', 30));
  await looked();
  expect([found(MAIN), cameBack.mock.calls.length]).toEqual(['甲30', 1]);
});

it.each([
  ['the main save', { [MAIN]: '{"player"' }, {}, '甲9 甲9 乙1'],
  ['a slot', { [`${SLOT}2`]: '{"player"' }, {}, '甲9 甲8 乙5'],
  ['an entry of the database', {}, { 1: '{"player"' }, '甲9 甲8 乙1'],
  [
    'the main save, with only an older one in the database',
    { [MAIN]: '{"pl' },
    { 1: game('甲', 3) },
    '- 甲8 乙1',
  ],
])('the newest state that can be read wins where %s is damaged', async (_, texts, entries, expected) => {
  disk.setItem(`${SLOT}1`, game('甲', 8));
  const page = await play();
  page.save(game('甲', 9));
  disk.setItem('kexuan_lanqiao_saved_at_v1_2', '7');
  database.set(2, { slot: 2, moment: 7, text: game('乙', 5) });
  for (const [key, text] of Object.entries(texts)) disk.setItem(key, text);
  for (const [slot, text] of Object.entries(entries)) {
    const { moment } = database.get(1) as DatabaseSave;
    database.set(Number(slot), { slot: Number(slot), moment: moment + Number(text.length < 12), text });
  }
  const again = await open();
  const main = (await import('../../record/state')).state ? again.found(MAIN) : '-';
  expect(`${main} ${again.found(`${SLOT}1`, `${SLOT}2`)}`).toBe(expected);
});

it('a game that was deleted before the database answered is not the backup of the next one', async () => {
  killAfter(await play(), 5);
  const silent = await open({ mute: true });
  silent.clearSlot(1);
  silent.openSlotForNewGame(1);
  (await import('../../record/state')).setState({} as never);
  await silent.play();
  silent.save(game('新', 1));
  answer();
  await vi.advanceTimersByTimeAsync(0);
  expect((await open()).found(MAIN, `${BACKUP}1`)).toBe('新1 -');
});

it('a database that does not answer holds nobody up; what it had is the backup once it does', async () => {
  killAfter(await play(), 5);
  const silent = await openInVain();
  await silent.looked();
  await silent.play();
  silent.save(game('甲', 2));
  answer();
  await vi.advanceTimersByTimeAsync(0);
  silent.save(game('甲', 3));
  const again = await open();
  expect([again.found(MAIN, `${BACKUP}1`), silent.cameBack.mock.calls.length]).toEqual(['甲3 甲5', 0]);
});

it('who has only looked at his game when the database answers late goes on with its newest week', async () => {
  killAfter(await play(), 5);
  const silent = await openInVain();
  await silent.play();
  silent.store(game('甲', 1));
  answer();
  await vi.advanceTimersByTimeAsync(0);
  expect([silent.found(MAIN, `${BACKUP}1`), silent.cameBack.mock.calls.length]).toEqual(['甲5 甲1', 1]);
});

it('of several taps before the database answers the last one counts', async () => {
  const silent = await open({ mute: true });
  const taps: string[] = [];
  for (const tap of ['读取存档', '恢复备份']) silent.withNewestSaves(() => taps.push(tap));
  answer();
  await vi.advanceTimersByTimeAsync(0);
  expect(taps).toEqual(['恢复备份']);
});

it('a database that fails in the middle of a game costs it no backup', async () => {
  const page = await play();
  page.save(game('甲', 8));
  disk.setItem(`${BACKUP}1`, game('甲', 5));
  page.keep(game('甲', 9));
  refuse();
  page.save(game('甲', 9));
  expect((await open()).found(MAIN, `${BACKUP}1`)).toBe('甲9 甲5');
});

describe('a database that opens, then doesn’t, then does', () => {
  it.each<[string, (page: Page) => void, string]>([
    [
      'was played on keeps its new weeks; those it was played on without are the backup',
      (page) => page.save(game('甲', 30)),
      '甲30 甲23',
    ],
    ['was only opened has its newest week back', (page) => page.store(game('甲', 20)), '甲23 甲20'],
    ['was deleted stays so', (page) => page.clearSlot(1), '- -'],
    ['was put back to its backup keeps the later one of two', (page) => page.swapBackup(1), '甲18 甲23'],
    [
      'has a later backup keeps that',
      (page) => {
        page.save(game('甲', 30));
        disk.setItem(`${BACKUP}1`, game('甲', 28));
      },
      '甲30 甲28',
    ],
  ])('a game that %s', async (_, act, left) => {
    const first = await play();
    first.save(game('甲', 20));
    disk.setItem(`${SLOT}1`, game('甲', 20));
    disk.setItem(`${BACKUP}1`, game('甲', 18));
    killAfter(first, 23);
    const second = await open({ blocked: true });
    await second.play();
    act(second);
    for (const _start of [3, 4]) expect((await open()).found(MAIN, `${BACKUP}1`)).toBe(left);
  });

  it('a game for which the full store had no room can be taken back', async () => {
    const first = await play();
    first.save(game('甲', 40));
    disk.full = 54;
    expect(() => first.save(game('甲', 54))).toThrow();
    const second = await open({ blocked: true });
    await second.play();
    second.save(game('甲', 41));
    disk.setItem(`${SLOT}1`, game('甲', 41));
    // No other backup is dropped: that wouldn't make enough room.
    disk.setItem(`${BACKUP}2`, game('乙', 1));
    let page = await play();
    expect(page.found(MAIN, `${BACKUP}1`)).toBe('甲41 甲54');
    expect(() => page.swapBackup(1)).toThrow();
    const { swapInDatabase } = await import('./newest');
    await new Promise<void>((done) => swapInDatabase(1, done));
    for (const _start of [4, 5]) {
      expect(page.found(MAIN, `${BACKUP}1`, `${BACKUP}2`)).toBe('甲54 甲41 乙1');
      page = await open();
    }
  });

  it('a game that lies there alone is not lost when an older week of it is taken back', async () => {
    disk.setItem(`${SLOT}2`, game('乙', 9));
    database.set(2, { slot: 2, moment: Date.now(), text: game('乙', 11) });
    disk.full = 10;
    const page = await open();
    expect(page.found(`${SLOT}2`, `${BACKUP}2`)).toBe('乙11 乙9');
    expect(() => page.swapBackup(2)).toThrow();
    const { swapInDatabase } = await import('./newest');
    await new Promise<void>((done) => swapInDatabase(2, done));
    expect(page.found(`${SLOT}2`, `${BACKUP}2`)).toBe('乙9 乙11');
  });
});
