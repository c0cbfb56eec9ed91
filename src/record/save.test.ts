import { afterEach, beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { freshRecord } from '../game/fresh';
import { load } from '../game/load';
import { MemoryStore } from '../host/memory-store';
import { setStorage } from '../host/storage';
import {
  flushSavesOnLeaving,
  SAVE_KEY,
  save,
  saveDeferred,
  saveFlushDeferred,
  saveNow,
  saveView,
  storeRecordInDatabase,
} from './save';
import { type GameState, setState, state } from './state';
import { untilChanged } from './until-changed';

class Disk extends MemoryStore {
  writes = 0;
  /** Number of writes that are refused before one succeeds again. */
  refusals = 0;

  override setItem(key: string, text: string): void {
    this.writes++;
    if (--this.refusals >= 0) throw new Error('满了');
    super.setItem(key, text);
  }
}

let disk: Disk;
const page = new EventTarget() as Window;
const stored = () => JSON.parse(disk.getItem(SAVE_KEY) as string);
const lines = (count: number) => Array.from({ length: count }, (_, n) => ({ tag: '', text: '', day: n }));

function play(fields: Partial<GameState> = {}): GameState {
  const start = {
    player: '陈三金',
    shop: '聚宝斋',
    bg: 'vet',
    realWorld: false,
    cash: 2000,
    rep: 3,
    level: 1,
  };
  setState({ ...freshRecord(start), ...fields });
  return state as GameState;
}

beforeEach(() => {
  disk = new Disk();
  setStorage(disk);
  vi.stubGlobal('window', page);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.useFakeTimers();
  Object.assign(page, { __kxSaveOK: vi.fn(), __kxSaveFail: vi.fn(), __kxSlotSwitching: false });
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  setStorage();
  setState(null);
});

describe('a save', () => {
  it('writes everything but the open inspection, which goes on', () => {
    const inspection = { item: {}, dims: {}, clueUsed: {} } as never;
    play({ whAppr: inspection });
    saveNow();
    expect(stored()).toMatchObject({ player: '陈三金', whAppr: null });
    expect(state?.whAppr).toBe(inspection);
    expect(page.__kxSaveOK).toHaveBeenCalledOnce();
  });

  it('keeps out of the way without a game and on the way into another slot', () => {
    saveNow();
    play();
    page.__kxSlotSwitching = true;
    saveNow();
    expect(disk.writes).toBe(0);
  });

  it('makes room in a full store by dropping the oldest lines', () => {
    play({ log: lines(300), auctionLog: lines(100) as never, followups: lines(30) as never });
    disk.refusals = 1;
    saveNow();
    const { log, auctionLog, followups } = stored();
    expect([log.length, auctionLog.length, followups.length]).toEqual([120, 60, 20]);
    expect(log[119].day).toBe(299);
    expect(page.__kxSaveOK).toHaveBeenCalledOnce();
  });

  it('says so when even that fails, and the game goes on', () => {
    play({ log: lines(300) });
    disk.refusals = 2;
    saveNow();
    expect(page.__kxSaveFail).toHaveBeenCalledWith(new Error('满了'));
    expect(page.__kxSaveOK).not.toHaveBeenCalled();
    expect(state?.log).toHaveLength(120);
  });

  it.each([
    ['a small shop', 1],
    ['a full warehouse', 150],
  ])('of %s that can not be turned into text is told, and the next one works again', async (_, count) => {
    const loop: { self?: unknown } = {};
    loop.self = loop;
    const name = '青花“缠枝”碗\\🏺\n';
    play({ inv: Array.from({ length: count }, (_, id) => ({ id, name, loop })) as never });
    for (const ask of [save, saveDeferred]) {
      ask();
      await vi.runAllTimersAsync();
    }
    expect(page.__kxSaveFail).toHaveBeenCalledTimes(2);
    delete loop.self;
    save();
    await vi.runAllTimersAsync();
    expect(stored()).toMatchObject({ player: '陈三金', inv: state?.inv });
  });

  it('is tried again after the next change when the store refused it', () => {
    play();
    disk.refusals = 2;
    for (const cash of [5, 6]) {
      Object.assign(state ?? {}, { cash });
      saveDeferred();
      vi.advanceTimersByTime(1300);
    }
    expect([vi.mocked(page.__kxSaveFail)?.mock.calls.length, stored().cash]).toEqual([1, 6]);
  });

  it('joins requests into one save that leaving the page brings forward', () => {
    play();
    for (let n = 0; n < 10; n++) {
      saveDeferred();
      vi.advanceTimersByTime(100);
    }
    expect(disk.writes).toBe(0);
    vi.advanceTimersByTime(201);
    expect(disk.writes).toBe(1);

    Object.assign(state ?? {}, { cash: 1 });
    saveDeferred();
    saveFlushDeferred();
    saveFlushDeferred();
    vi.runAllTimers();
    expect(disk.writes).toBe(2);
  });
});

it('what was worked out from the record is forgotten with each change, but for another view of it', () => {
  play();
  const worked = untilChanged(() => ({}));
  const first = worked();
  saveView();
  expect(worked()).toBe(first);
  saveDeferred();
  const second = worked();
  expect(second).not.toBe(first);
  save();
  expect(worked()).not.toBe(second);
});

describe('what closing must not undo', () => {
  let stringify: MockInstance;

  beforeEach(() => {
    stringify = vi.spyOn(JSON, 'stringify');
    vi.stubGlobal('document', new EventTarget());
    play();
    flushSavesOnLeaving();
  });

  it('is stored once, as soon as it is on the screen', () => {
    const frames: (() => void)[] = [];
    vi.stubGlobal('requestAnimationFrame', (frame: () => void) => frames.push(frame));
    save();
    Object.assign(state ?? {}, { cash: 7 });
    save();
    saveDeferred();
    vi.advanceTimersByTime(100);
    expect(disk.writes).toBe(0);
    frames[0]?.();
    vi.runAllTimers();
    expect([disk.writes, stored().cash]).toEqual([1, 7]);
  });

  it.each([
    ['saveDeferred', saveDeferred],
    ['save', save],
  ])('is whole, also when it changes between the two steps of a save: %s', (_, ask) => {
    vi.stubGlobal('requestAnimationFrame', (frame: () => void) => frame());
    ask();
    // The JSON is prepared, but not stored yet.
    while (!stringify.mock.calls.length) vi.advanceTimersToNextTimer();
    expect(disk.writes).toBe(0);
    Object.assign(state ?? {}, { cash: 7 });
    save();
    vi.runAllTimers();
    expect(stored().cash).toBe(7);
  });

  it.each([0, 1, 2, 3])('is whole with a full warehouse, sold from after step %d of a save', (steps) => {
    vi.stubGlobal('requestAnimationFrame', (frame: () => void) => frame());
    play({ inv: Array.from({ length: 151 }, (_, id) => ({ id: `it${id}` })) as never });
    save();
    while (stringify.mock.calls.length < steps) vi.advanceTimersToNextTimer();
    state?.inv.shift();
    save();
    vi.runAllTimers();
    expect(stored()).toEqual(JSON.parse(JSON.stringify(state)));
    expect(stored().inv).toHaveLength(150);
  });

  it('holds no object twice when one moved without a word between two steps', () => {
    vi.stubGlobal('requestAnimationFrame', (frame: () => void) => frame());
    play({ inv: Array.from({ length: 150 }, (_, id) => ({ id: `it${id}` })) as never });
    save();
    while (!stringify.mock.calls.length) vi.advanceTimersToNextTimer();
    const { inv, gallery } = state as GameState;
    gallery.items.push(...inv.splice(0, 1));
    vi.runAllTimers();
    expect(stored()).toEqual(JSON.parse(JSON.stringify(state)));
  });

  it.each(['pointerdown', 'keydown', 'click', 'pagehide'])('is stored before a %s can change it', (event) => {
    vi.stubGlobal('requestAnimationFrame', vi.fn());
    save();
    const seen = vi.fn();
    page.addEventListener(event, () => seen(stored().cash), { once: true });
    page.dispatchEvent(new Event(event));
    expect(seen).toHaveBeenCalledWith(2000);
  });

  it('is stored before the next tap, not by the click that ends the same one', () => {
    vi.stubGlobal('requestAnimationFrame', vi.fn());
    page.dispatchEvent(new Event('pointerdown'));
    save();
    page.dispatchEvent(Object.assign(new Event('click'), { detail: 1 }));
    expect(disk.writes).toBe(0);
    page.dispatchEvent(new Event('pointerdown'));
    expect(disk.writes).toBe(1);
  });
});

describe('where a game lasts at once without the store', () => {
  let kept: number[];
  let refuses: boolean;

  beforeEach(() => {
    kept = [];
    refuses = false;
    storeRecordInDatabase.extend(
      () =>
        ({ cash }) =>
          !refuses && kept.push(cash) > 0,
    );
    vi.stubGlobal('document', new EventTarget());
    vi.stubGlobal('requestAnimationFrame', (frame: () => void) => frame());
    play();
    flushSavesOnLeaving();
  });
  afterEach(() => {
    refuses = true;
  });

  const spend = (ask: () => void, ms: number) => {
    (state as GameState).cash -= 100;
    ask();
    vi.advanceTimersByTime(ms);
  };

  it('the store follows much later, once for all that was done', () => {
    for (const ask of [save, saveDeferred, save]) spend(ask, 3000);
    expect([kept, disk.writes]).toEqual([[1900, 1800, 1700], 0]);
    vi.advanceTimersByTime(60_000);
    expect([disk.writes, stored().cash]).toEqual([1, 1700]);
  });

  it('the store has everything before the page is left, and at once what is refused elsewhere', () => {
    spend(save, 100);
    page.dispatchEvent(new Event('pagehide'));
    expect(stored().cash).toBe(1900);
    refuses = true;
    spend(save, 100);
    expect(stored().cash).toBe(1800);
  });
});

it('lets a busy hand go first, but not for long', () => {
  vi.stubGlobal('document', new EventTarget());
  flushSavesOnLeaving();
  play();
  saveDeferred();
  for (let tap = 0; tap < 12; tap++) {
    vi.advanceTimersByTime(150);
    page.dispatchEvent(new Event('pointerdown'));
  }
  expect(disk.writes).toBe(0);
  vi.advanceTimersByTime(201);
  expect(disk.writes).toBe(1);
});

describe('load', () => {
  const BROKEN = `${SAVE_KEY}_broken`;

  it('brings back what was saved, unknown fields and counters too, and stores it repaired', () => {
    const { stats } = play();
    play({ day: 12, cash: -300, stats: { ...stats, visitsToThePond: 3 }, pond: { carp: 7 } } as never);
    saveNow();
    setState(null);
    expect(load()).toBe(true);
    expect(state).toMatchObject({ day: 12, cash: -300, pond: { carp: 7 }, stats: { visitsToThePond: 3 } });
    expect(stored()).toEqual(JSON.parse(JSON.stringify(state)));
  });

  it('keeps absent what absence says something about', () => {
    disk.setItem(SAVE_KEY, '{"player":"陈三金"}');
    load();
    for (const field of [
      'realWorld',
      'batchSun',
      'pendingMilestone',
      'weekBook',
      'np',
      'tomb',
      'scamMastered',
    ]) {
      expect(state).not.toHaveProperty(field);
    }
  });

  it.each([
    ['nothing stored', null, null],
    ['a list', '[]', null],
    ['the JSON null', 'null', null],
    ['a text cut off', '{"player":"陈三', '{"player":"陈三'],
    ['an answer in place of a game', '{"error":1}', '{"error":1}'],
    [
      'a record that defies repair',
      '{"player":"陈三金","story":{"due":null},"inv":[{"type":{},"dims":0}],"log":{}}',
      null,
    ],
  ])('%s', (_, text, broken) => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    if (text) disk.setItem(SAVE_KEY, text);
    const readable = !broken && !!text?.endsWith('}');
    expect(load()).toBe(readable);
    expect(state !== null).toBe(readable);
    expect(disk.getItem(BROKEN)).toBe(broken);
    if (!readable) expect(disk.getItem(SAVE_KEY)).toBe(text);
  });

  it('never writes a half-repaired record over the good text', () => {
    const text = '{"player":"陈三金","day":40}';
    disk.setItem(SAVE_KEY, text);
    // A repair fails halfway: the record must not be saved.
    vi.spyOn(Number, 'isInteger').mockImplementationOnce(() => {
      throw new Error('修不动');
    });
    expect(load()).toBe(false);
    saveNow();
    expect(state).toBeNull();
    expect([disk.getItem(SAVE_KEY), disk.getItem(BROKEN)]).toEqual([text, text]);
  });

  it('brings the exhibits of a finished tour home once, however often the game is closed', () => {
    const vase = {
      id: 'a',
      name: '粉彩花鸟瓶',
      type: { name: '粉彩花鸟瓶' },
      authentic: true,
      trueValue: 1000,
    };
    const fan = { ...vase, id: 'b', name: '名家成扇', type: { name: '名家成扇' } };
    play({
      inv: [{ ...vase }],
      pendingTourResult: { route: '古都行', items: [vase, fan] },
    } as never);
    saveNow();
    for (let start = 0; start < 3; start++) expect(load()).toBe(true);
    expect(state?.inv.map(({ id, trueValue, tourCount }) => [id, trueValue, tourCount])).toEqual([
      ['a', 1100, 1],
      ['b', 1100, 1],
    ]);
    const told = state?.log.filter(({ tag }) => tag === '巡展').map(({ text }) => text);
    expect(told).toEqual(['「古都行」已收官：2 件参展藏品自动回仓（含首次【巡展焦点】镀金 +10%）。']);
  });
});
