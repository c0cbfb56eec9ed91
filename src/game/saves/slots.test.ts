// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { type Phone, phoneApp } from '../../../test/phone-app';
import { MemoryStore } from '../../host/memory-store';

const MAIN = 'kexuan_lanqiao_save_v5';
const SLOT = 'kexuan_lanqiao_save_slot_v1_';
const BACKUP = 'kexuan_lanqiao_save_slot_backup_v1_';

/** Keys that the tests ignore: the page that saves, and when a backup was chosen. */
const BESIDES = /_(?:backup_week_v1_\d|page_v1)$/;

/** A localStorage that can stop working or refuse writes. */
class Disk extends MemoryStore {
  /** Number of changes until the phone dies: after that, nothing is written any more, without an error. */
  changesLeft = Number.POSITIVE_INFINITY;
  /** Which of the next writes are refused. */
  refuses: (write: number) => boolean = () => false;
  writes = 0;
  error = new DOMException('full', 'QuotaExceededError');

  override setItem(key: string, text: string): void {
    if (!BESIDES.test(key) && this.refuses(this.writes++)) throw this.error;
    if (--this.changesLeft >= 0) super.setItem(key, text);
  }

  override removeItem(key: string): void {
    if (--this.changesLeft >= 0) super.removeItem(key);
  }

  all(): Record<string, string> {
    return Object.fromEntries([...this.texts].filter(([key]) => !BESIDES.test(key)));
  }

  /** The phone is restarted, and has free space. */
  revive(): void {
    this.changesLeft = Number.POSITIVE_INFINITY;
    this.refuses = () => false;
  }
}

// Each opened page loads the whole game anew, which takes long.
vi.setConfig({ testTimeout: 60_000 });

let disk: Disk;
let inApp = false;

const game = (player: string, day: number) =>
  JSON.stringify({ player, shop: '聚宝斋', day, cash: 1000, whAppr: null });

/** Opens the page: loads all modules anew over the same localStorage, up to the loaded game. */
async function open({ goOn = true, room = true } = {}) {
  vi.resetModules();
  document.body.innerHTML = `<div id="toast"></div><div id="kxSlotDialog"></div>
    <div id="app"><main id="screen-title"></main></div>`;
  for (const name of ['KxSaveStore', 'KxStoreStat', 'kxStoreFlush', 'kxStoreFootprint'] as const) {
    delete window[name];
  }
  window.__kxSlotSwitching = false;
  const session = new MemoryStore();
  Object.defineProperty(window, 'localStorage', { value: disk, configurable: true });
  if (inApp) {
    phoneApp(window as never, disk).room = room;
    Object.defineProperty(window, 'localStorage', { value: new MemoryStore(), configurable: true });
    (await import('../../host/store-shim')).installStoreShim();
  }
  const { setStorage, storage } = await import('../../host/storage');
  setStorage(undefined, session);
  const record = await import('../../record/state');
  const { saveNow: save, played } = await import('../../record/save');
  const slots = await import('./slots');
  const { copySavesToSlot, flushSlotSync, saveRunningGame, makeRoomForSaves } = await import('./slots-copy');
  const { prepareSlots, recoverSave } = await import('./slots-start');
  const { playHere } = await import('./page-life');
  const { warnOfFailedSaves } = await import('./save-warnings');
  const picker = await import('./slots-picker');
  const { continueSlot } = await import('./slots-enter');
  const { fillSlot, keepBrokenText, removeGame } = await import('./slots-switch');
  const { setClock } = await import('../../core/clock');
  setClock(() => Date.now());
  warnOfFailedSaves();
  prepareSlots();
  makeRoomForSaves();
  const main = storage.read(MAIN);
  if (main) {
    record.setState(JSON.parse(main));
    save();
  }
  copySavesToSlot();
  // Makes the copy into the slot now, instead of a moment later.
  flushSlotSync();
  if (goOn) playHere();
  return {
    ...slots,
    ...picker,
    continueSlot,
    fillSlot,
    keepBrokenText,
    removeGame,
    recoverSave,
    flushSlotSync,
    saveRunningGame,
    save,
    storage,
    session,
    record,
    /** Plays on to a game week and saves. */
    play(day: number) {
      Object.assign(record.state ?? {}, { day });
      played.yet = true;
      save();
    },
    toast: () => document.getElementById('toast')?.textContent,
  };
}

const attempt = (step: () => void) => {
  try {
    step();
  } catch {
    // The tests check what it has left behind.
  }
};

type Page = Awaited<ReturnType<typeof open>>;

/** The save under a key: "甲11" is 甲's game in week 11. */
function found(page: Page, prefix: string, i: number | ''): string | undefined {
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

describe('the running game', () => {
  it('reaches its slot at once, then every 4 s, with a backup every 5 minutes', async () => {
    disk.setItem(`${SLOT}1`, game('甲', 1));
    disk.setItem(MAIN, game('甲', 1));
    const page = await open();
    vi.advanceTimersByTime(5000);
    page.play(2);
    vi.advanceTimersByTime(51);
    expect([found(page, SLOT, 1), found(page, BACKUP, 1)]).toEqual(['甲2', '甲1']);
    for (const day of [3, 4, 5]) page.play(day);
    vi.advanceTimersByTime(3900);
    expect(found(page, SLOT, 1)).toBe('甲2');
    vi.advanceTimersByTime(101);
    expect([found(page, SLOT, 1), found(page, BACKUP, 1)]).toEqual(['甲5', '甲1']);
    for (const [ms, day, backup] of [
      [290_000, 6, '甲1'],
      [10_000, 7, '甲6'],
    ] as const) {
      vi.advanceTimersByTime(ms);
      page.play(day);
      vi.advanceTimersByTime(51);
      expect([found(page, SLOT, 1), found(page, BACKUP, 1)]).toEqual([`甲${day}`, backup]);
    }
  });

  it.each([
    ['QuotaExceededError', ''],
    ['NS_ERROR_DOM_QUOTA_REACHED', ''],
    ['UnknownError', 'the quota has been exceeded'],
  ])(
    'tells the player when the store is full (%s), and is kept as soon as there is room',
    async (name, text) => {
      disk.setItem(MAIN, game('甲', 1));
      disk.setItem(`${SLOT}2`, game('乙', 20));
      const page = await open();
      disk.error = new DOMException(text, name);
      disk.refuses = () => true;
      page.play(2);
      expect(page.toast()).toMatch(/^⚠️ 存档写入失败：浏览器存储已满（存档占 0\.0 MB · 总共 0\.0 MB/);
      page.continueSlot(2);
      expect(reload).not.toHaveBeenCalled();
      disk.revive();
      page.continueSlot(2);
      expect(reload).toHaveBeenCalled();
      expect([found(page, SLOT, 1), found(page, MAIN, '')]).toEqual(['甲2', '乙20']);
    },
  );

  it('is gone on with after a restart, however full the store is, with what another window played since', async () => {
    disk.setItem(MAIN, game('甲', 1));
    disk.setItem(`${SLOT}1`, game('甲', 1));
    disk.setItem('kexuan_lanqiao_slot_owner_v1', '1');
    disk.refuses = () => true;
    const page = await open({ goOn: false });
    disk.revive();
    disk.setItem(MAIN, game('甲', 2));
    disk.refuses = () => true;
    page.continueSlot(1);
    // The lazy-loaded parts that the shop needs are loaded first.
    await vi.waitFor(() => expect(document.querySelector('#app.started')).toBeTruthy(), 25_000);
    expect([page.record.state?.day, reload.mock.calls]).toEqual([2, []]);
  });

  it('is named by its newest week where the full store took no copy into its slot', async () => {
    disk.setItem(MAIN, game('甲', 54));
    disk.setItem(`${SLOT}1`, game('甲', 40));
    disk.refuses = () => true;
    const page = await open({ goOn: false });
    page.showContinuePicker();
    expect(document.querySelector('.slot')?.textContent).toContain('第54周');
    page.deleteSlot(1);
    expect(document.querySelector('.slots-ask')?.textContent).toContain('第 54 周');
  });

  it('keeps its slot when the next one begins, also where it has no copy there yet', async () => {
    disk.setItem(MAIN, game('甲', 54));
    disk.setItem('kexuan_lanqiao_slots_migrated_v1', '1');
    disk.refuses = () => true;
    const page = await open({ goOn: false });
    disk.revive();
    page.startNewGameWithSlot();
    expect([found(page, SLOT, 1), page.ownerSlot()]).toEqual(['甲54', 2]);
  });

  it('reaches its slot in a shorter text where the quicker one finds no room', async () => {
    disk.setItem(MAIN, game('甲', 1));
    const page = await open();
    const short = game('甲', 2);
    page.save(short.replace('聚', '\\u805a'));
    disk.writes = 0;
    disk.refuses = (write) => write === 0;
    page.flushSlotSync();
    expect([disk.getItem(`${SLOT}1`), page.toast()]).toEqual([short, '']);
  });

  it('finds the room that a deleted slot leaves at once', async () => {
    disk.setItem(MAIN, game('甲', 1));
    disk.setItem(`${SLOT}2`, game('乙', 20));
    const page = await open();
    disk.refuses = () => disk.getItem(`${SLOT}2`) !== null;
    page.play(2);
    expect(found(page, MAIN, '')).toBe('甲1');
    page.kxSlotConfirmDelete(2);
    expect(found(page, MAIN, '')).toBe('甲2');
  });

  it('loses nothing to a window that is only opened and closed', async () => {
    disk.setItem(MAIN, game('甲', 1));
    const first = await open();
    const ask = vi.fn(() => false);
    vi.stubGlobal('confirm', ask);
    first.play(2);
    const second = await open({ goOn: false });
    first.play(3);
    // What a page does when it is closed.
    second.play(1);
    second.flushSlotSync();
    expect([found(first, MAIN, ''), ask.mock.calls]).toEqual(['甲3', []]);
  });

  it('is not saved over by a window that was left open', async () => {
    disk.setItem(MAIN, game('甲', 1));
    const old = await open();
    const ask = vi.fn(() => false);
    vi.stubGlobal('confirm', ask);
    const next = await open();
    next.play(9);
    old.play(2);
    old.flushSlotSync();
    vi.advanceTimersByTime(4001);
    expect([found(next, MAIN, ''), found(next, SLOT, 1)]).toEqual(['甲9', '甲9']);
    expect(ask).toHaveBeenCalledWith(expect.stringContaining('另一个窗口'));
    expect(ask).toHaveBeenCalledTimes(1);
    old.continueSlot(1);
    expect(ask).toHaveBeenCalledTimes(2);
  });

  it('keeps its last seconds when a window that was opened before it began enters another', async () => {
    disk.setItem(`${SLOT}2`, game('乙', 20));
    const early = await open({ goOn: false });
    for (const [key, text] of [
      [`${SLOT}1`, game('甲', 8)],
      [MAIN, game('甲', 9)],
      ['kexuan_lanqiao_slot_owner_v1', '1'],
    ] as const) {
      disk.setItem(key, text);
    }
    early.continueSlot(2);
    expect([found(early, SLOT, 1), found(early, MAIN, '')]).toEqual(['甲9', '乙20']);
  });

  it('begins in a slot also when another window has meanwhile deleted the game played there', async () => {
    const page = await open({ goOn: false });
    page.startNewGameWithSlot();
    disk.setItem('kexuan_lanqiao_slot_owner_v1', '0');
    expect([page.isRoomForNewGame(), page.ownerSlot()]).toEqual([true, 1]);
  });

  it('stays in its own slot while a downloaded one waits, and the next start takes the download', async () => {
    disk.setItem(MAIN, game('甲', 1));
    const page = await open();
    page.fillSlot(3, game('丙', 30));
    page.play(2);
    page.flushSlotSync();
    expect([found(page, SLOT, 1), found(page, SLOT, 3)]).toEqual(['甲2', '丙30']);
    page.play(3);
    const next = await open();
    expect([found(next, MAIN, ''), found(next, SLOT, 1), found(next, SLOT, 3)]).toEqual([
      '丙30',
      '甲3',
      '丙30',
    ]);
  });

  it('does not come back after its slot was deleted', async () => {
    disk.setItem(MAIN, game('甲', 1));
    disk.setItem(`${SLOT}2`, game('乙', 20));
    let page = await open();
    page.kxSlotConfirmDelete(1);
    page.save();
    page.flushSlotSync();
    page = await open();
    expect([found(page, MAIN, ''), found(page, SLOT, 1), found(page, SLOT, 2)]).toEqual([
      undefined,
      undefined,
      '乙20',
    ]);
  });

  it('takes the copy of an unreadable one along when the last slot is deleted', async () => {
    const broken = `${MAIN}_broken`;
    disk.setItem(MAIN, game('甲', 1));
    disk.setItem(`${SLOT}2`, game('乙', 20));
    disk.setItem(broken, '{"player":');
    const page = await open();
    const left = [2, 1].map((i) => {
      page.kxSlotConfirmDelete(i);
      return disk.getItem(broken);
    });
    expect(left).toEqual(['{"player":', null]);
  });

  it('gets a slot when the phone kept it while its own was emptied', async () => {
    disk.setItem(MAIN, game('甲', 5));
    disk.setItem('kexuan_lanqiao_slots_migrated_v1', '1');
    disk.setItem('kexuan_lanqiao_slot_owner_v1', '0');
    const page = await open();
    expect(found(page, SLOT, 1)).toBe('甲5');
  });
});

describe('a backup', () => {
  it('that the player chose stays until the game has moved on by a week, however often it is opened', async () => {
    disk.setItem(MAIN, game('甲', 9));
    disk.setItem(`${SLOT}1`, game('甲', 9));
    disk.setItem(`${BACKUP}1`, game('甲', 5));
    (await open()).kxSlotRestoreBackup(1);
    for (const [day, backup] of [
      [5, '甲9'],
      [5, '甲9'],
      [6, '甲5'],
    ] as const) {
      vi.advanceTimersByTime(600_000);
      const page = await open();
      page.play(day);
      page.flushSlotSync();
      expect(found(page, BACKUP, 1)).toBe(backup);
    }
  });

  it('that a reset has left can be taken back, and the next game begins where none lies', async () => {
    disk.setItem(MAIN, game('甲', 9));
    disk.setItem(`${SLOT}1`, game('甲', 9));
    disk.setItem(`${BACKUP}1`, game('甲', 5));
    const page = await open();
    page.removeGame();
    page.showContinuePicker();
    expect(document.querySelector('.slot')?.textContent).toContain('恢复备份甲 · 第5周');
    page.startNewGameWithSlot();
    for (const [day, backup] of [
      [1, undefined],
      [7, '乙1'],
    ] as const) {
      page.record.setState(JSON.parse(game('乙', day)));
      vi.advanceTimersByTime(600_000);
      page.play(day);
      page.flushSlotSync();
      expect([found(page, BACKUP, 1), found(page, SLOT, 2), found(page, BACKUP, 2)]).toEqual([
        '甲5',
        `乙${day}`,
        backup,
      ]);
    }
    page.kxSlotRestoreBackup(1);
    expect([SLOT, BACKUP].map((kind) => found(page, kind, 1))).toEqual(['甲5', '甲5']);
  });

  it('of another game stays until the new one is a week on, and never takes its place by itself', async () => {
    disk.setItem(MAIN, game('甲', 9));
    for (const i of [1, 2, 3, 4, 5]) disk.setItem(SLOT + i, game('甲', 9));
    disk.setItem(`${BACKUP}1`, game('甲', 5));
    const page = await open();
    page.removeGame();
    page.startNewGameWithSlot();
    for (const [day, backup, takenBack] of [
      [1, '甲5', false],
      [1, '甲5', false],
      [2, '乙1', true],
    ] as const) {
      page.record.setState(JSON.parse(game('乙', day)));
      vi.advanceTimersByTime(600_000);
      page.play(day);
      page.flushSlotSync();
      expect([found(page, SLOT, 1), found(page, BACKUP, 1)]).toEqual([`乙${day}`, backup]);
      const whole = disk.getItem(`${SLOT}1`) as string;
      disk.setItem(`${SLOT}1`, '{"player"');
      expect(page.recoverSave(() => true)).toBe(takenBack);
      disk.setItem(`${SLOT}1`, whole);
    }
  });

  it('is made again after the mark of a chosen one was damaged', async () => {
    disk.setItem(MAIN, game('甲', 9));
    disk.setItem('kexuan_lanqiao_backup_week_v1_1', '{"9');
    const page = await open();
    page.play(9.5);
    page.flushSlotSync();
    expect(found(page, BACKUP, 1)).toBe('甲9');
  });

  it('is not made by a start that nobody plays after', async () => {
    disk.setItem(MAIN, game('甲', 9));
    disk.setItem(`${SLOT}1`, game('甲', 8));
    disk.setItem(`${BACKUP}1`, game('甲', 5));
    const page = await open();
    page.save();
    page.flushSlotSync();
    expect([found(page, SLOT, 1), found(page, BACKUP, 1)]).toEqual(['甲9', '甲5']);
  });

  it('makes room for the newest week, the played game’s own first and a chosen one never', async () => {
    disk.setItem(MAIN, game('甲', 9));
    disk.setItem(`${SLOT}1`, game('丙', 30));
    for (const whose of ['active_slot', 'slot_owner']) disk.setItem(`kexuan_lanqiao_${whose}_v1`, '3');
    const page = await open();
    page.fillSlot(1, game('丁', 40));
    disk.setItem(`${SLOT}2`, game('乙', 20));
    for (const i of [2, 3]) disk.setItem(BACKUP + i, game('旧', i));
    const backups = () => [1, 2, 3].map((i) => found(page, BACKUP, i));
    for (const [week, left] of [
      [10, ['丙30', '旧2', undefined]],
      [11, ['丙30', undefined, undefined]],
    ] as const) {
      const before = disk.length;
      disk.refuses = () => disk.length === before;
      page.play(week);
      expect([found(page, MAIN, ''), backups(), page.toast()]).toEqual([`甲${week}`, left, '']);
    }
    disk.refuses = () => true;
    page.play(12);
    expect([found(page, MAIN, ''), backups()[0]]).toEqual(['甲11', '丙30']);
    expect(page.toast()).toContain('存档写入失败');
  });
});

describe('in the app, a phone that takes nothing more', () => {
  it.each<[string, (page: Page) => unknown, string]>([
    ['restoring a backup', (page) => page.kxSlotRestoreBackup(2), '恢复备份失败：手机存储写入出错'],
    ['entering a slot', (page) => page.continueSlot(2), '读取失败：手机存储写入出错'],
    ['beginning a game', (page) => page.startNewGameWithSlot(), '存档写入失败：手机存储写入出错'],
    ['a download', (page) => page.fillSlot(2, game('丙', 30)), ''],
    ['putting a broken game aside', (page) => page.keepBrokenText(), ''],
  ])('loses nothing by %s, and says so', async (_what, act, told) => {
    inApp = true;
    for (const [key, text] of [
      [MAIN, game('甲', 9)],
      [`${SLOT}2`, game('乙', 20)],
      [`${BACKUP}2`, game('乙', 19)],
    ]) {
      disk.setItem(`file:${key}`, text as string);
    }
    const page = await open();
    window.kxStoreFlush?.();
    const before = disk.all();
    (window as unknown as { phone: Phone }).phone.room = false;
    if (told) {
      act(page);
      expect(page.toast()).toBe(told);
    } else expect(() => act(page)).toThrow('手机存储写入出错');
    window.kxStoreFlush?.();
    expect([disk.all(), reload.mock.calls]).toEqual([before, []]);
  });
});

it('keeps the third copy of a swap that was cut off until the phone has taken the backup', async () => {
  inApp = true;
  for (const [key, text] of [
    [`${SLOT}1`, game('甲', 5)],
    [`${BACKUP}1`, game('甲', 5)],
    ['kexuan_lanqiao_save_slot_swap_v1_1', game('甲', 9)],
  ]) {
    disk.setItem(`file:${key}`, text as string);
  }
  await open({ room: false });
  expect(found(await open(), BACKUP, 1)).toBe('甲9');
});

describe('a write that is refused in the middle', () => {
  it.each([
    ['entering a slot', (page: Page) => page.continueSlot(2)],
    ['a new game', (page: Page) => page.startNewGameWithSlot()],
    ['a download', (page: Page) => attempt(() => page.fillSlot(2, game('丙', 30)))],
  ])('leaves everything as it was before %s', async (_what, act) => {
    for (let write = 0; ; write++) {
      disk = new Disk();
      disk.setItem(MAIN, game('甲', 1));
      disk.setItem(`${SLOT}2`, game('乙', 20));
      disk.setItem(`${BACKUP}2`, game('乙', 19));
      const page = await open();
      const before = disk.all();
      reload.mockReset();
      disk.writes = 0;
      disk.error = new DOMException('broken', 'UnknownError');
      disk.refuses = (n) => n === write;
      act(page);
      if (disk.writes <= write) break;
      expect(disk.all(), `write ${write}`).toEqual(before);
      expect([reload.mock.calls.length, window.__kxSlotSwitching]).toEqual([0, false]);
    }
  });
});

describe('older saves', () => {
  it('a single one moves into the first slot, once', async () => {
    disk.setItem(MAIN, game('甲', 7));
    let page = await open();
    expect([found(page, SLOT, 1), page.activeSlot()]).toEqual(['甲7', 1]);
    page.storage.remove(`${SLOT}1`);
    page.storage.write('kexuan_lanqiao_active_slot_v1', '2');
    page.storage.write('kexuan_lanqiao_slot_owner_v1', '2');
    page = await open();
    expect([found(page, SLOT, 1), found(page, SLOT, 2)]).toEqual([undefined, '甲7']);
  });

  it('are found in every wrapping that was ever used, four levels deep', async () => {
    const { unwrapSave, validSave } = await open();
    const save = game('甲', 7);
    const bare = JSON.parse(save);
    for (const wrapped of [
      save,
      bare,
      { save },
      { payload: bare },
      { [MAIN]: save, player: '外面的名字' },
      { slots: { 1: bare } },
      { slots: { slot_1: save } },
      { data: { content: { saveData: save } } },
    ]) {
      expect(unwrapSave(wrapped), JSON.stringify(wrapped)).toBe(save);
    }
    for (const wrong of [
      { data: { data: { data: { data: bare } } } },
      '{"player":"甲',
      '{"error":"not found"}',
      { data: { day: 9 } },
      '[1]',
      'null',
      '',
      null,
    ]) {
      expect(validSave(wrong), JSON.stringify(wrong)).toBe(false);
    }
  });
});

describe('the phone dies in the middle', () => {
  /** 甲 plays in slot 1, a minute ahead of the copy there; 乙's game is in slot 2. */
  async function twoGames(): Promise<Page> {
    disk.setItem(`${inApp ? 'file:' : ''}${SLOT}2`, game('乙', 20));
    disk.setItem(`${inApp ? 'file:' : ''}${MAIN}`, game('甲', 10));
    const page = await open();
    page.play(11);
    page.flushSlotSync();
    page.play(12);
    window.kxStoreFlush?.();
    return page;
  }

  const download = (slot: number) => (page: Page) => {
    page.saveRunningGame();
    page.fillSlot(slot, game('丙', 30));
  };

  // Slot 1 and its backup, slot 2 and its backup: either as before, or as they should be.
  const before = /^甲12 甲1[01] 乙20 -$/;
  it.each<[string, (page: Page) => void, RegExp]>([
    ['of entering another slot', (page) => page.continueSlot(2), before],
    ['of beginning a new game', (page) => page.startNewGameWithSlot(), before],
    ['of restoring a backup', (page) => page.kxSlotRestoreBackup(1), /^甲1[01] 甲12 乙20 -$/],
    ['of deleting another slot', (page) => page.kxSlotConfirmDelete(2), /^甲12 甲1[01] - -$/],
    ['of deleting its own slot', (page) => page.kxSlotConfirmDelete(1), /^- (-|甲1[01]) 乙20 -$/],
    ['of a download into another slot', download(2), /^甲12 甲1[01] (丙30|乙20) 乙20$/],
    ['of a download into its own slot', download(1), /^(丙30|甲12) 甲12 乙20 -$/],
  ])('%s: every game is still whole and in its place', async (_when, act, done) => {
    for (inApp of [false, true]) {
      for (const atNextStart of [false, true]) {
        let cut = true;
        for (let changes = 0; cut; changes++) {
          disk = new Disk();
          const page = await twoGames();
          if (!atNextStart) disk.changesLeft = changes;
          act(page);
          window.kxStoreFlush?.();
          if (atNextStart) {
            disk.changesLeft = changes;
            await open();
            window.kxStoreFlush?.();
          }
          cut = disk.changesLeft < 0;
          disk.revive();
          const next = await open();
          const now = [1, 2]
            .flatMap((i) => [SLOT, BACKUP].map((kind) => found(next, kind, i) ?? '-'))
            .join(' ');
          const seen = `app ${inApp}, at the next start ${atNextStart}, after ${changes} changes: ${now}`;
          expect(done.test(now) || (cut && !atNextStart && before.test(now)), seen).toBe(true);
        }
      }
    }
  });
});
