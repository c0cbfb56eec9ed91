import type { AndroidBridge, CloudSaveBridge, KxSaveStore, TapTapBridge } from '../src/host/app';
import type { PageStore } from '../src/host/storage';

/** State of the fake phone app, which a test can read and set. */
export interface Phone {
  /** What the game asked for, oldest first: "put kexuan_…", "exitApp". */
  calls: string[];
  /** Calls that throw, by name. */
  broken: string[];
  /** Sets which calls throw after the next page load. */
  breakLater(...names: string[]): void;
  /** Calls that are never answered, by name. */
  silent: string[];
  /** false: the phone's storage is full, and nothing can be written. */
  room: boolean;
  loggedIn: boolean;
  /** Result of every video: "" if it was watched to the end, else the reason why not. */
  video: string;
}

interface Page {
  phone?: Phone;
  KxSaveStore?: KxSaveStore;
  AndroidBridge?: Partial<AndroidBridge>;
  CloudSaveBridge?: CloudSaveBridge;
  TapTapBridge?: Partial<TapTapBridge>;
  onGameReward260?: (id: string, ok: boolean, reason?: string) => void;
  TapTap?: {
    onCloudResult?: (type: string, ok: boolean, msg?: string, data?: string, more?: string) => void;
    onRankPage?: (type: string, cursor: string, page: string) => void;
    onMyRank?: (type: string, row: string) => void;
  };
}

/**
 * A fake phone app: adds the objects that the real one offers to a page. Its files and its cloud are in `disk`, which
 * outlives the page. Must be self-contained, because the browser tests send its source into the page.
 */
export function phoneApp(page: Page, disk: PageStore): Phone {
  const phone: Phone = {
    calls: [],
    broken: (disk.getItem('broken') ?? '').split(','),
    breakLater: (...names) => disk.setItem('broken', names.join()),
    silent: [],
    room: true,
    loggedIn: true,
    video: '',
  };
  const called = (name: string, detail = '') => {
    phone.calls.push(detail ? `${name} ${detail}` : name);
    if (phone.broken.includes(name)) throw new Error(`${name} 坏了`);
  };
  const names = (folder: string) =>
    Array.from({ length: disk.length }, (_, n) => disk.key(n) ?? '')
      .filter((name) => name.startsWith(folder))
      .map((name) => name.slice(folder.length));

  page.KxSaveStore = {
    loadAll() {
      called('loadAll');
      return JSON.stringify(
        Object.fromEntries(names('file:').map((key) => [key, disk.getItem(`file:${key}`)])),
      );
    },
    put(key, text) {
      called('put', key);
      if (phone.room) disk.setItem(`file:${key}`, text);
      return phone.room;
    },
    remove(key) {
      called('remove', key);
      disk.removeItem(`file:${key}`);
    },
    usedBytes: () => names('file:').reduce((sum, key) => sum + (disk.getItem(`file:${key}`) ?? '').length, 0),
  };

  const answer = (type: string, data?: string, more?: string) => {
    if (phone.silent.includes(type)) return;
    setTimeout(() => page.TapTap?.onCloudResult?.(type, true, '', data, more), 20);
  };
  page.CloudSaveBridge = {
    cloudUpload(name, summary, data) {
      called('cloudUpload', name);
      disk.setItem(`cloud:${name}`, JSON.stringify({ name, summary, modified: 820_454_400_000, data }));
      answer('upload');
    },
    cloudList() {
      called('cloudList');
      answer(
        'list',
        JSON.stringify(names('cloud:').map((name) => JSON.parse(disk.getItem(`cloud:${name}`) ?? ''))),
      );
    },
    cloudDownload(name) {
      called('cloudDownload', name);
      answer('download', name, JSON.parse(disk.getItem(`cloud:${name}`) ?? '{}').data);
    },
    cloudDelete(name) {
      called('cloudDelete', name);
      disk.removeItem(`cloud:${name}`);
      answer('delete');
    },
  };

  page.AndroidBridge = {
    exitApp: () => called('exitApp'),
    copyText: (text) => called('copyText', text),
    showRewardAdFor(id) {
      called('showRewardAdFor', id);
      if (!phone.silent.includes('video'))
        setTimeout(() => page.onGameReward260?.(id, !phone.video, phone.video), 20);
    },
    saveImageBase64: (_picture, name) => called('saveImageBase64', name),
    openTapTap: () => called('openTapTap'),
    cancelRewardAdFor: (id) => called('cancelRewardAdFor', id),
  };
  page.TapTapBridge = {
    initSdk: () => called('initSdk'),
    isLoggedIn: () => String(phone.loggedIn),
    login: () => called('login'),
    unlockAchievement: (id) => called('unlockAchievement', id),
    submitNetWorth: (score) => called('submitNetWorth', String(score)),
    submitCodex: (score) => called('submitCodex', String(score)),
    submitGratitude: (score) => called('submitGratitude', String(score)),
    submitJade: (score) => called('submitJade', String(score)),
    openBoard: (type) => called('openBoard', type),
    loadRank(type, cursor) {
      called('loadRank', `${type} ${cursor}`.trim());
      if (phone.silent.includes('rank')) return;
      // Two pages of two players each.
      const first = cursor ? 3 : 1;
      const list = [first, first + 1].map((rank) => ({ rank, name: `<b>${rank}</b>`, score: 900 / rank }));
      const answer = JSON.stringify({ list, next: cursor ? '' : 'more' });
      setTimeout(() => page.TapTap?.onRankPage?.(type, cursor, answer), 20);
    },
    loadMyRank(type) {
      setTimeout(() => page.TapTap?.onMyRank?.(type, '{"rank":7,"name":"我","score":5}'), 20);
    },
  };
  page.phone = phone;
  return phone;
}
