import { getConsent } from './consent';

/** Bridge to the phone app: rewarded videos, clipboard, pictures, exit. */
export interface AndroidBridge {
  /** Starts one rewarded video; the answer arrives through `onGameReward260(id, ok, reason)`. */
  showRewardAdFor(id: string): unknown;
  /** Cancels a request that got no answer. */
  cancelRewardAdFor(id: string): unknown;
  copyText(text: string): unknown;
  /** Saves a PNG picture, given as base64 text; the answer arrives through `__onSaveImage(ok, msg)`. */
  saveImageBase64(picture: string, fileName: string): unknown;
  /** Opens the store platform's community page. */
  openTapTap(): unknown;
  exitApp(): unknown;
}

/** The phone app's files for the saves, a synchronous key-value store. */
export interface KxSaveStore {
  /** The JSON text of an object with every stored key and its text. */
  loadAll(): string;
  /** Returns true only if the text was stored. */
  put(key: string, text: string): unknown;
  remove(key: string): unknown;
  usedBytes(): number | string;
}

/** Cloud save; the answers arrive through `TapTap.onCloudResult`. */
export interface CloudSaveBridge {
  cloudUpload(name: string, summary: string, data: string): unknown;
  cloudList(): unknown;
  cloudDownload(name: string): unknown;
  cloudDelete(name: string): unknown;
}

/** The store platform: login, achievements, leaderboards. */
export interface TapTapBridge {
  initSdk(): unknown;
  /** The text "true" or "false". */
  isLoggedIn(): unknown;
  login(): unknown;
  /** The JSON text of the player's public profile: {name}. */
  getProfile(): unknown;
  unlockAchievement(id: string): unknown;
  openAchievements(): unknown;
  submitNetWorth(score: number): unknown;
  submitCodex(score: number): unknown;
  submitGratitude(score: number): unknown;
  submitJade(score: number): unknown;
  /** Opens the platform's own page of a leaderboard. */
  openBoard(type: string): unknown;
  /** Loads a page of a board, the first for an empty cursor; `TapTap.onRankPage` or `TapTap.onRankError` answers. */
  loadRank(type: string, cursor: string): unknown;
  /** Loads the player's own rank; `TapTap.onMyRank` answers. */
  loadMyRank(type: string): unknown;
}

/** Status of the phone app's file store, for messages about storage. */
export interface KxStoreStat {
  ready: boolean;
  /** Number of keys migrated from localStorage at this start. */
  migrated: number;
  writes: number;
  fails: number;
  lastErr: string;
  bytes: number;
  /** "file", or "localStorage" if that could not be replaced. */
  using: string;
  /** The app's files could not be read: nothing of the game is written to them until a restart. */
  sealed: boolean;
}

/** Set in the phone app's files when they take over from localStorage, until IndexedDB was searched, too. */
export const PENDING_DATABASE_SEARCH_KEY = 'store-database-unasked';

/** Size of the game's keys in the phone app's files. */
export interface KxStoreFootprint {
  kb: number;
  keys: number;
  backups: number;
  fileKB: number;
  using: string;
  quota: number;
}

declare global {
  interface Window {
    AndroidBridge?: Partial<AndroidBridge>;
    KxSaveStore?: Partial<KxSaveStore>;
    /** Exists only in the phone app. */
    KxStoreStat?: KxStoreStat;
    /** These two exist only while the phone app's files replace localStorage. */
    kxStoreFlush?: () => void;
    kxStoreFootprint?: () => KxStoreFootprint;
    /** Callback with the number of writes to the phone app's files that have failed since the page was loaded. */
    __kxStoreFlushWarn?: (count: number) => void;
    CloudSaveBridge?: Partial<CloudSaveBridge>;
    TapTapBridge?: Partial<TapTapBridge>;
  }
}

/** The page's window: an empty one where rules run without a page. */
export const page = (): Partial<Window> => (typeof window === 'undefined' ? {} : window);

// A bridge may be missing, or may lack methods: `androidBridge().copyText?.(text)` covers both. The calls may throw.
export const androidBridge = (): Partial<AndroidBridge> => page().AndroidBridge ?? {};
export const cloudSaveBridge = (): Partial<CloudSaveBridge> => page().CloudSaveBridge ?? {};
/** Whether the store platform may be used: only after the player has agreed to the privacy policy. */
export const isTapTapAvailable = (): boolean => !!page().TapTapBridge && getConsent() === 'granted';
export const tapTapBridge = (): Partial<TapTapBridge> => (isTapTapAvailable() && page().TapTapBridge) || {};
